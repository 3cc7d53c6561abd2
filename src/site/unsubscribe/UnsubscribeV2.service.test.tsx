/*
 * Opens the unsubscribe page with unmocked subscribe and unsubscribe calls, and looks at the
 * documents stored in `backend`. Each test signs an address up, opens a link and then checks both
 * the text on the page and the consent that is left in the store.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { subscribeToNewsletter } from "../../documents/newsletter";
import { UnsubscribeV2 } from "./UnsubscribeV2";

afterEach(cleanup);

vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

/**
 * The route matches any path, and the returned router shows where the page moved its link.
 */
function open(search: string) {
  const router = createMemoryRouter([{ path: "*", element: <UnsubscribeV2 /> }], {
    initialEntries: [`/unsubscribe${search}`],
  });
  render(<RouterProvider router={router} />);
  return router;
}

const consent = () => backend.store.get("subscribers/mina@example.com")?.marketingConsent;

test("the link of a letter ends the letters, and leaves the address", async () => {
  await subscribeToNewsletter("Mina@example.com", "newsletter");
  const token = backend.store.get("subscribers/mina@example.com")?.unsubscribeToken;
  const router = open(`?email=Mina%40example.com&token=${token}`);
  expect((await screen.findByRole("heading")).textContent).toBe("You're unsubscribed");
  // The page shows the address as the link spells it, while the document's key is in small
  // letters.
  expect(screen.getByText(/^Mina@example.com won't receive/)).toBeDefined();
  expect(consent()).toBe(false);
  expect(router.state.location).toMatchObject({ search: "", state: { token } });
});

test("any other link says that it changed nothing", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await subscribeToNewsletter("mina@example.com", "newsletter");
  // No data, no token and a wrong token, in this order.
  for (const search of ["", "?email=mina%40example.com", "?email=mina%40example.com&token=00"]) {
    open(search);
    await waitFor(() =>
      expect(screen.getByRole("heading").textContent).toBe("Couldn't process this link"),
    );
    // Two pages at once would give two headings, on which `getByRole` fails.
    cleanup();
  }
  expect(consent()).toBe(true);
});
