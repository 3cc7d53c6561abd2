/*
 * Runs the search page in a memory router and checks both what it shows and the address it leaves.
 * The address matters because the page keeps the query, the scope and the visitor's origin there.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { SearchResultsPage } from "./SearchResultsPage";

// The frame gives way to its children, so that lookups by label or role meet just the page's own
// content.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

afterEach(cleanup);

function open(...entries: string[]) {
  // The second route stands in for the request page: its text shows that a pasted link has led
  // there.
  const routes = [
    { path: "/zem-search", element: <SearchResultsPage /> },
    { path: "/zavovado/request", element: "Request" },
  ];
  const router = createMemoryRouter(routes, { initialEntries: entries });
  render(<RouterProvider router={router} />);
  return router;
}

const box = () => screen.getByLabelText(/^Search Zem Shop/);

test("the three catalogues are searched together, or one of them alone", async () => {
  backend.documents.setAll([
    ["v4SellerProducts/strap", { title: "Watch strap", status: "active", stock: 1 }],
    ["dailyItems/diver", { name: "Diver’s watch", active: true, showOnWebsite: true }],
    ["v4AuctionListings/field", { title: "Field watch", status: "open", closesAt: 1 }],
  ]);
  const router = open("/zem-search?q=watch&from=proxy");
  await screen.findByText("Watch strap");
  // Finds the shelves by the count that ends their headings, such as "(1)". They come in page
  // order, so the test also checks that picks go first for a visitor from Zem Proxy.
  const shelves = () =>
    screen.queryAllByRole("heading", { name: /\(\d+\)$/ }).map((h) => h.textContent);
  expect(shelves()).toEqual([
    "In the Zem Proxy shop — priced to your door (1)",
    "On Zem Auction (1)",
  ]);
  await userEvent.click(screen.getByRole("link", { name: "Zem Auction" }));
  await waitFor(() => expect(shelves()).toEqual(["On Zem Auction (1)"]));
  expect(screen.queryByText("Watch strap")).toBeNull();
  // Changing the tab adds `in` and keeps both the query and the origin.
  expect(router.state.location.search).toBe("?q=watch&in=auction&from=proxy");
});

test("a misspelt word is searched as it is, and the right one offered", async () => {
  // This test stores no documents itself, so it counts on the "watch" lot being there already.
  const router = open("/zem-search?q=wacth&in=auction");
  await userEvent.click(await screen.findByRole("link", { name: "Search for “watch”" }));
  await screen.findByRole("heading", { name: "On Zem Auction (1)" });
  expect(router.state.location.search).toBe("?q=watch&in=auction");
});

test("a typed search is one step for Back, and an emptied one forgets where it looked", async () => {
  const router = open("/zem-search?q=watch&in=shop");
  // Emptying the box adds a history entry; the letters and Enter then replace that entry. One step
  // back therefore leads to "watch", not to "te" or "t".
  await userEvent.clear(box());
  await userEvent.type(box(), "tea{Enter}");
  await waitFor(() => expect(router.state.location.search).toBe("?q=tea&in=shop"));
  await router.navigate(-1);
  await waitFor(() => expect(box()).toHaveProperty("value", "watch"));

  await userEvent.clear(box());
  await userEvent.type(box(), "{Enter}");
  // Submitting an empty box opens the bare search address, without the former `in=shop`.
  await waitFor(() => expect(router.state.location.search).toBe(""));
});

test("a link is no search", async () => {
  const router = open("/zem-search?q=https://jp.mercari.com/item/m1");
  await screen.findByText("Request");
  expect(router.state.location.search).toBe("?url=https%3A%2F%2Fjp.mercari.com%2Fitem%2Fm1");
});
