/*
 * Drives the tracking page as a visitor does, by the search box, the address or the router's
 * state, against documents seeded before each test. A phone number leads to a list without titles
 * or sums, an order number to a single order, whose sum or courier appears once its phone number
 * is known. The helpers look up the box and the result anew on each call, because the page changes
 * between steps; `open` has to run before them.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { PublicOrderTrackingPage } from "./PublicOrderTrackingPage";

// Shows the page without its surrounding frame. Vitest moves this call above the imports, so the
// page already gets the replacement.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

/**
 * The orders below are copies of this one and share its phone number, which is why a search for it
 * finds three.
 */
const order = {
  kind: "shop",
  status: "awaiting_bkash_confirmation",
  itemTitle: "Kettle",
  buyerName: "Mina",
  buyerPhone: "01711000001",
  totalBdt: 1_080,
  createdAt: Date.now(),
};

// Of the three orders only the kettle can be paid: one waits for customs and one is delivered. The
// tests refer to them by the first eight characters of their ids, such as "kettle00" for
// "kettle00a". Seeding again matters because the first test reports a payment.
beforeEach(() => {
  backend.documents.setAll([
    ["v4Orders/kettle00a", order],
    ["v4Orders/held0000a", { ...order, customsCheck: "pending" }],
    ["v4Orders/lamp0000a", { ...order, itemTitle: "Lamp", status: "delivered" }],
    ["config/orderSettings", { bkashNumber: "01811555010" }],
  ]);
});
afterEach(cleanup);

/**
 * Returns the router, so that tests can read the address or navigate while the page is open.
 */
function open(entry: string | { pathname: string; state: unknown }) {
  const routes = [{ path: "/track-order", element: <PublicOrderTrackingPage /> }];
  const router = createMemoryRouter(routes, { initialEntries: [entry] });
  render(<RouterProvider router={router} />);
  return router;
}

const box = () => screen.getByLabelText<HTMLInputElement>("Phone number or order number");
const search = (text: string) => userEvent.type(box(), `${text}{Enter}`);
/**
 * Limits queries to the result's region, so that the same text elsewhere on the page can't satisfy
 * them.
 */
const result = () => within(screen.getByRole("region", { name: "Search result" }));

it("leads from the orders of a phone number to one order, which can be paid here", async () => {
  const router = open("/track-order?x=1");
  // Bengali digits and a space are read as 01711000001.
  await search("০১৭১১ 000001");
  expect(await result().findByText("3 orders for 01711000001")).toBeTruthy();
  expect(result().queryByText(/Kettle|1,080/)).toBeNull();
  expect(result().getAllByText("Pay now")).toHaveLength(1);
  // A phone number isn't put into the address, and the old query is dropped.
  expect(router.state.location.search).toBe("");

  // The list doesn't open the order itself; it empties and focuses the box for the order number.
  await userEvent.click(result().getAllByRole("button", { name: /^Details/ })[0] as HTMLElement);
  expect(document.activeElement).toBe(box());
  expect(box().value).toBe("");
  await search("#kettle00");
  // The number searched for before still counts, so the sum appears at once. The next test opens
  // the same order directly and is asked for the number first.
  expect(await result().findByText("Pay ৳1,080")).toBeTruthy();
  expect(router.state.location.search).toBe("?ref=kettle00");
  // The focus moves to the result a little later than its text appears, hence the wait.
  await waitFor(() =>
    expect(document.activeElement?.getAttribute("aria-label")).toBe("Search result"),
  );

  await userEvent.type(await result().findByLabelText("Transaction ID (TrxID)"), "9AF3XYZ123");
  await userEvent.click(result().getByRole("button", { name: "I've paid" }));
  expect(await result().findByText("Checking your payment")).toBeTruthy();
  expect(result().getByText(/^Thank you! Zemora confirms it/)).toBeTruthy();
  expect(result().getByText("We are checking 9AF3XYZ123, ৳1,080")).toBeTruthy();
});

it("asks for the phone number before it shows a sum, and says when it is another's", async () => {
  open("/track-order?ref=kettle00");
  const phone = await result().findByLabelText(/phone number you ordered with/);
  expect(result().queryByText(/1,080/)).toBeNull();
  await userEvent.type(phone, "01811000002{Enter}");
  expect(await result().findByText(/isn't the one on this order/)).toBeTruthy();
  // The refused number stays in the field and would otherwise precede the new one.
  await userEvent.clear(result().getByLabelText(/phone number you ordered with/));
  await userEvent.type(result().getByLabelText(/phone number you ordered with/), "01711000001");
  await userEvent.click(result().getByRole("button", { name: "Show" }));
  expect(await result().findByText("Pay ৳1,080")).toBeTruthy();
  expect(result().queryByText(/isn't the one on this order/)).toBeNull();
});

it("leaves visitors where they type when a result has just appeared", async () => {
  // Collects the callbacks instead of running them, so that the page's delayed focus can be
  // released after the visitor has clicked into the field.
  const frame = vi.spyOn(globalThis, "requestAnimationFrame").mockReturnValue(0);
  open("/track-order?ref=kettle00");
  const phone = await result().findByLabelText(/phone number you ordered with/);
  await userEvent.click(phone);
  // Runs the delayed callbacks now; they must not take the focus from the field.
  for (const [show] of frame.mock.calls) show(0);
  expect(document.activeElement).toBe(phone);
});

it("names the courier of a parcel to those who know its phone number", async () => {
  const tracking = { carrierName: "Pathao", trackingNumber: "PT-77" };
  backend.documents.setAll([["v4Orders/sent0000a", { ...order, status: "shipped", tracking }]]);
  open("/track-order?ref=sent0000");
  const phone = await result().findByLabelText(/to see the courier and the tracking number/);
  expect(result().queryByText(/Pathao|PT-77/)).toBeNull();
  await userEvent.type(phone, "01711000001{Enter}");
  expect(await result().findByText("PT-77")).toBeTruthy();
  expect(result().queryByLabelText(/to see the courier/)).toBeNull();
  // This order has the same phone number as the others. Left in place, it could turn the "3
  // orders" of a later test into four.
  backend.documents.commit([{ kind: "delete", path: "v4Orders/sent0000a" }]);
});

it("asks nobody to pay while the customs are checked", async () => {
  open("/track-order?ref=held0000");
  expect(await result().findByText(/Please don’t pay yet/)).toBeTruthy();
  expect(result().queryByText("Pay for this order here")).toBeNull();
});

it("leads from a request whose price is known to where it is answered", async () => {
  // A request is found by the start of its id through the same `ref` as an order.
  const request = { buyerId: "mina", productTitle: "Lens", status: "quoted", createdAt: 1 };
  backend.documents.setAll([["v4ProxyRequests/wish0000a", request]]);
  open("/track-order?ref=wish0000");
  expect(await result().findByText("Your price is ready")).toBeTruthy();
  const link = result().getByRole("link", { name: "See the price in your account" });
  expect(link.getAttribute("href")).toBe("/account/quotes");
});

it("looks up what other pages send here, also while it is open", async () => {
  const router = open({ pathname: "/track-order", state: { q: "01711000001" } });
  expect(await result().findByText("3 orders for 01711000001")).toBeTruthy();
  // The phone number must not survive a reload.
  expect(router.state.location.state).not.toHaveProperty("q");
  // The page is already mounted, so it has to notice the new address and replace the phone
  // number's result.
  await router.navigate("/track-order?ref=lamp0000");
  expect(await result().findByText("Lamp")).toBeTruthy();
  await userEvent.click(screen.getByRole("button", { name: "Clear" }));
  expect(result().queryByText("Lamp")).toBeNull();
  expect(router.state.location.search).toBe("");
});

// An unknown phone number reads the same as an unknown order number. The 60 letters are too long
// for either, and the box keeps 40 of them.
test.each([
  ["nobody00", "No order found"],
  ["01999999999", "No order found"],
  ["x".repeat(60), "That doesn’t look like a phone or order number"],
])("a search for %s reads %s", async (query, title) => {
  open(`/track-order?q=${query}`);
  expect(await result().findByText(title)).toBeTruthy();
  expect(box().value).toBe(query.slice(0, 40));
});

it("says that Zemora can't be reached, and looks again when asked", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // `fetch` rejects with a TypeError when the network fails, so the page must tell this from an
  // order that doesn't exist.
  const offline = vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("offline"));
  open("/track-order?ref=lamp0000");
  expect(await result().findByText("Couldn’t reach Zemora")).toBeTruthy();
  offline.mockRestore();
  // The search is unchanged, so this checks that the same order number is looked up again rather
  // than the failure kept.
  await userEvent.click(screen.getByRole("button", { name: "Track" }));
  expect(await result().findByText("Lamp")).toBeTruthy();
});
