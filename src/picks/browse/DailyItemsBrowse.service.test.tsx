/*
 * Drives the catalogue page through its own controls, in a real browser router and on a test
 * backend that is filled again before each test. The checks look at three results of a click: the
 * cards on screen, the query in the address and the documents that were written. Helpers open the
 * page at an address and read the filter column and the card titles.
 */
import { act, cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createBrowserRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { DAY_MS } from "../../lib/time";
import { DailyItemsBrowse } from "./DailyItemsBrowse";

// The frame is reduced to its children, so the queries below meet only what the page itself
// renders.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

const daysAgo = (days: number) => new Time(Date.now() - days * DAY_MS);

/**
 * Gives a pair of document path and data; "Blue ink" is stored at dailyItems/Blue-ink. The extra
 * fields are spread last, so they replace the defaults.
 */
const pick = (name: string, days: number, fields: object = {}): [string, object] => [
  `dailyItems/${name.replaceAll(" ", "-")}`,
  {
    name,
    link: `https://shop.example/${name}`,
    marketplace: "Rakuten",
    priceJPY: 2_000,
    category: "stationery",
    condition: "new",
    weightKg: 0.2,
    // From the day on which it was saved; customers pay and filter by today's price.
    totalBDT: 1_900,
    status: "available",
    active: true,
    showOnWebsite: true,
    addedAt: daysAgo(days),
    ...fields,
  },
];

beforeEach(() => {
  // 27 notebooks, 5 to 31 days old, and three special items make 30. The tests rely on these sums:
  // 29 are stationery (all but the camera), 29 are from the default marketplace (all but the ink),
  // and the ink is the only one in used condition.
  backend.documents.setAll([
    ...Array.from({ length: 27 }, (_, at) => pick(`Notebook ${at + 1}`, at + 5)),
    pick("Blue ink", 1, { marketplace: "Mercari", condition: "good", priceJPY: 700 }),
    pick("Camera", 2, { category: "camera_body", priceJPY: 30_000 }),
    pick("Brush", 0, { status: "sold", soldAt: daysAgo(10) }),
  ] as never);
});
afterEach(cleanup);

function open(address: string) {
  const routes = [
    { path: "/picks", element: <DailyItemsBrowse /> },
    { path: "*", element: "Elsewhere" },
  ];
  // The address has to be set before the router is created, because the router reads its first
  // location from it.
  history.replaceState(null, "", address);
  const router = createBrowserRouter(routes);
  render(<RouterProvider router={router} />);
  return router;
}

const filters = () => within(screen.getByRole("complementary", { name: "Filters" }));
const names = () =>
  screen.getAllByRole("article").map((card) => card.querySelector("h2")?.textContent);

test("the list is narrowed step by step, and comes back as it was left", async () => {
  const router = open("/picks");
  expect(await screen.findByText("30 items")).toBeDefined();
  // The brush was added today and would lead by date, but it is sold, so the ink from yesterday
  // comes first.
  expect(names().slice(0, 2)).toEqual(["Blue ink", "Camera"]);
  expect(screen.getAllByRole("article")).toHaveLength(24);
  await userEvent.click(screen.getByRole("button", { name: "Load 6 more" }));
  // Sold items come last, even new ones.
  expect(names()).toHaveLength(30);
  expect(names().at(-1)).toBe("Brush");

  await userEvent.click(filters().getByRole("radio", { name: /Stationery \(29\)/ }));
  await waitFor(() => expect(location.search).toBe("?category=stationery"));
  // All 30 cards were open a moment ago. A changed filter is a different list, so it starts again
  // with 24 of its 29 items.
  expect(screen.getAllByRole("article")).toHaveLength(24);
  await userEvent.click(filters().getByRole("radio", { name: "Used" }));
  await waitFor(() => expect(names()).toEqual(["Blue ink"]));
  await waitFor(() => expect(location.search).toBe("?category=stationery&condition=used"));
  // Every item of this marketplace is new, so together with "Used" nothing is left. The label
  // still says 29, because the counts ignore the chosen filters.
  await userEvent.click(filters().getByRole("checkbox", { name: "Rakuten (29)" }));
  expect(await screen.findByText("No items match these filters")).toBeDefined();
  // This adds a second marketplace to the first one, and an item from either may now pass.
  await userEvent.click(filters().getByRole("checkbox", { name: "Mercari (1)" }));
  await userEvent.click(filters().getByRole("radio", { name: "Under ৳2,000" }));
  await waitFor(() => expect(names()).toEqual(["Blue ink"]));

  // Going elsewhere unmounts the page, so the filters that return with the back button can't come
  // from its component state.
  await act(() => router.navigate("/elsewhere"));
  await screen.findByText("Elsewhere");
  history.back();
  expect(await screen.findByText("1 item")).toBeDefined();
  expect(filters().getByRole("radio", { name: "Under ৳2,000" })).toHaveProperty("checked", true);

  await userEvent.click(filters().getByRole("button", { name: "Clear all filters" }));
  expect(await screen.findByText("30 items")).toBeDefined();
  await waitFor(() => expect(location.search).toBe(""));
});

test("a search that finds nothing becomes a request", async () => {
  const _router = open("/picks");
  await userEvent.type(await screen.findByLabelText("Search items"), "zither");
  await waitFor(() => expect(location.search).toBe("?q=zither"));
  const heading = await screen.findByRole("heading", { name: `Can't find "zither"?` });
  // The newsletter form on the same page also has a field called "Email address", so the search is
  // limited to this section.
  const box = within(heading.closest("section") as HTMLElement);
  const notify = box.getByRole("button", { name: "Notify me" });
  expect(notify).toHaveProperty("disabled", true);
  await userEvent.type(box.getByLabelText("Email address"), "mina@example.com");
  await userEvent.click(notify);
  expect(await box.findByText("We'll email you if we add it — thanks!")).toBeDefined();

  // The spaces around the link are deliberate: the address checked below must hold it without
  // them.
  await userEvent.type(box.getByLabelText("Japanese product link"), " https://shop.example/z ");
  await userEvent.click(box.getByRole("button", { name: "Get a Quote →" }));
  await screen.findByText("Elsewhere");
  expect(location.pathname + location.search).toBe(
    "/zavovado/request?title=zither&url=https%3A%2F%2Fshop.example%2Fz",
  );
  const requests = () =>
    backend.store.find({ collection: "productRequests" }).map(({ data }) => data);
  // Two documents are expected, one from "Notify me" with the email and one from the quote button
  // with the link. The page has already changed by now, so the second write may still be on its
  // way. Their order doesn't matter.
  await waitFor(() => expect(requests()).toHaveLength(2));
  expect(requests()).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ searchTerm: "zither", link: null, email: "mina@example.com" }),
      expect.objectContaining({ link: "https://shop.example/z", email: null }),
    ]),
  );
});

test("offers go to those alone who have agreed", async () => {
  open("/picks");
  await screen.findByText("30 items");
  const subscribe = screen.getByRole("button", { name: "Subscribe" });
  // An email alone leaves the button disabled until the box for consent is ticked. The capitals
  // show that the document's path uses lower case while the email field keeps what was typed.
  await userEvent.type(filters().getByLabelText("Email address"), "Mina@Example.com");
  expect(subscribe).toHaveProperty("disabled", true);
  await userEvent.click(screen.getByRole("checkbox", { name: /^Email me offers/ }));
  await userEvent.click(subscribe);
  expect(await screen.findByText(/^You're subscribed/)).toBeDefined();
  expect(backend.store.get("subscribers/mina@example.com")).toMatchObject({
    email: "Mina@Example.com",
    marketingConsent: true,
    source: "newsletter",
    unsubscribeToken: expect.stringMatching(/^[\da-f]{32}$/),
  });
});

test("before the first find nobody is told to clear a filter", async () => {
  backend.store.write((batch) => {
    // The spread takes a copy of the list first, so the loop doesn't walk over a collection that
    // it is emptying.
    for (const { path } of [...backend.documents]) batch.delete(path);
  });
  open("/picks");
  expect(await screen.findByText("No finds from Japan right now")).toBeDefined();
  expect(screen.queryByText("No items match these filters")).toBeNull();
});
