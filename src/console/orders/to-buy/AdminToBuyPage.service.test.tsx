/*
 * Runs the page for buying in Japan against the test backend, from approval and purchase to
 * arrival and weigh-in. Before each test, four orders are stored: Camera waits for approval, Watch
 * is approved, and Bag and Shoes are on their way. The tests act through the visible page and then
 * check the stored orders, or write to the store themselves to play a colleague who works at the
 * same time.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminToBuyPage } from "./AdminToBuyPage";

await signInSadia();

const stored = (id: string) => backend.store.get(`v4Orders/${id}`);

/**
 * Gives the two documents that a proxy order consists of, under the same id. The title equals the
 * id, so the helpers below can find a card by it. Fields in data and request override the
 * defaults.
 */
const order = (id: string, data: Plain, request: Plain = {}): [string, Plain][] => [
  [
    `v4ProxyRequests/${id}`,
    { productUrl: "https://jp.mercari.com/item/m38412075561", jpyPrice: 21_500, ...request },
  ],
  [
    `v4Orders/${id}`,
    {
      id,
      kind: "proxy",
      itemId: id,
      itemTitle: id,
      status: "confirmed",
      totalBdt: 20_000,
      buyerName: "Md. Mina Rahman",
      buyerPhone: "01711000001",
      quantity: 1,
      createdAt: new Time(Date.now() - 7 * HOUR_MS),
      ...data,
    },
  ],
];

const approved = { purchaseApproval: { by: "karim", byName: "Karim", note: "", auto: false } };

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Replaced by a mock whose calls the link test reads.
  Element.prototype.scrollIntoView = vi.fn();
  backend.documents.setAll([
    ["adminUsers/sadia", { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ...order("Camera", {}),
    ...order("Watch", approved, { productUrl: "javascript:alert(1)", jpyPrice: 9_000 }),
    ...order("Bag", { status: "processing" }),
    ...order("Shoes", { status: "processing" }),
  ]);
});
afterEach(cleanup);

/**
 * Waits for Camera's heading, because the orders arrive only after the first render. A test that
 * uses this needs Camera in the list it opens.
 */
async function open(address = "/") {
  openDesk("marketplace", <AdminToBuyPage />, address);
  await screen.findByRole("heading", { level: 2, name: /Camera/ });
}
const heading = (name: string) => ({ level: 2, name: new RegExp(name) });
/**
 * Searches the page anew on each call, since a card may have been drawn again or moved to another
 * list. It throws if the card isn't there.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", heading(name)).closest("li") as HTMLElement);
/**
 * The default scope is evaluated at the call, so it is the Camera card of that moment.
 */
const press = async (name: string | RegExp, scope = card("Camera")) =>
  pressReady(await scope.findByRole("button", { name }));
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("staff approve a purchase, buy it, and send it on to the next list", async () => {
  await open();
  // Only Watch counts here, as Camera still lacks its approval.
  expect(screen.getByText("1 to buy now")).toBeDefined();
  const approve = card("Camera").getByRole<HTMLButtonElement>("button", { name: /^Approve/ });
  await userEvent.click(card("Camera").getByLabelText(/^I checked the payment arrived \(৳20,000/));
  // One ticked box isn't enough: the payment and the product both have to be confirmed.
  expect(approve.disabled).toBe(true);
  await userEvent.click(card("Camera").getByLabelText(/^I checked the product/));
  await userEvent.click(approve);
  expect(await card("Camera").findByText(/^Approved by Sadia just now\.$/)).toBeDefined();

  await press("Bought…");
  const cost = card("Camera").getByLabelText<HTMLInputElement>("You paid (¥)");
  // Filled in beforehand with the jpyPrice of the request.
  expect(cost.value).toBe("21500");
  await userEvent.clear(cost);
  // The yen sign and the comma are accepted as typed; 22,000 − 21,500 gives the ¥500 in the next
  // check.
  await userEvent.type(cost, "¥22,000");
  expect(card("Camera").getByText("¥500 more than the customer’s price")).toBeDefined();
  await userEvent.type(card("Camera").getByLabelText("Japanese tracking number"), "1234");
  await press("Save — bought");
  expect((await card("Camera").findByRole("alert")).textContent).toContain("at least 10 digits");
  // The refused save leaves "1234" in the field, so this adds to it: 1234-5678-9012. It is stored
  // as 12 digits without hyphens.
  await userEvent.type(card("Camera").getByLabelText("Japanese tracking number"), "-5678-9012");
  await press("Save — bought");
  await waitFor(() => expect(screen.queryByRole("heading", heading("Camera"))).toBeNull());
  expect(stored("Camera")).toMatchObject({
    status: "processing",
    japanTracking: { carrier: "yamato", number: "123456789012" },
  });

  await choose(/^On the way/);
  const parcel = await card("Camera").findByRole("link", { name: "123456789012" });
  expect(parcel.getAttribute("href")).toContain("number01=123456789012");
  expect(await card("Camera").findByText(/^Bought for ¥22,000 by .* just now$/)).toBeDefined();
  await press("Stop tracking");
  expect(await card("Camera").findByText("Tracking stopped")).toBeDefined();
});

test("what is sold out ends its order, and the money is due back", async () => {
  // Stores Camera again with a payment recorded, so that there is money to give back.
  backend.documents.setAll(order("Camera", { paidBdt: 20_000 }));
  await open();
  await press("Sold out…");
  expect(await card("Camera").findByText(/৳20,000 has come for it/)).toBeDefined();
  await press("End the order and give the money back");
  await waitFor(() => expect(stored("Camera")?.status).toBe("cancelled"));
  expect(stored("Camera")?.cancelReason).toBe("japan_sold_out");
  // Ending the order must also leave an alert for staff; its tag carries the order's id.
  const [alert] = backend.store
    .find({ collection: "staffAlerts" })
    .filter(({ data }) => data.tag === "refund-Camera");
  expect(alert?.data.title).toBe("Refund due: ৳20,000");
});

test("whoever comes second reads that it is bought already", async () => {
  await open();
  // The product address of Watch is no web address, so the card must not offer it as a link.
  expect(card("Watch").queryByRole("link", { name: /^Open/ })).toBeNull();
  await press("Bought…", card("Watch"));
  const purchase = { costJpy: 9_000, by: "karim", byName: "Karim" };
  const { store } = backend;
  // Bound before the spy takes the place of store.get, so the mock can call the real lookup
  // instead of itself.
  const get = store.get.bind(store);
  // Return an old record: this page hasn't received the colleague's change yet.
  vi.spyOn(store, "get").mockImplementation((path) => {
    const data = get(path);
    return path === "v4Orders/Watch" && data ? { ...data, japanPurchase: purchase } : data;
  });
  await press("Save — bought", card("Watch"));
  expect((await card("Watch").findByRole("alert")).textContent).toBe(
    "Karim has bought this already, for ¥9,000.",
  );
  // From here on the store answers normally, and the write brings the colleague's purchase to the
  // open page.
  vi.mocked(store.get).mockRestore();
  store.write((batch) =>
    batch.update("v4Orders/Watch", { status: "processing", japanPurchase: purchase }),
  );
  // An order in processing no longer belongs in this list, but the card stays while somebody is
  // working on it.
  expect(await card("Watch").findByText("On the way to Japan office")).toBeDefined();
  // The typed values stay visible beside the message.
  expect(card("Watch").getByText(/^Bought by Karim\./)).toBeDefined();
  expect(card("Watch").getByLabelText<HTMLInputElement>("You paid (¥)").value).not.toBe("");
});

test("a van's parcels arrive together, and are weighed", async () => {
  await open();
  await choose(/^On the way/);
  await userEvent.click(screen.getByLabelText("Select all 2 on the way"));
  // Takes Bag out of the selection of two, which leaves only Shoes to be marked as arrived.
  await userEvent.click(screen.getByLabelText("Select order BAG"));
  expect(screen.getByText("1 parcel selected")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Arrived at Japan office (1)" }));
  const said = "1 marked arrived — weigh them on the Weigh tab.";
  expect(await screen.findByText(said)).toBeDefined();
  await choose(/^Weigh ?1/);
  await userEvent.type(await card("Shoes").findByLabelText(/^Packed kg/), "1.2");
  await press("Save weigh-in", card("Shoes"));
  await press("Yes, save it", card("Shoes"));
  // Looked up on the whole page, because the result stands above the list and the card itself goes
  // away.
  expect(await screen.findByText(/^#SHOES: Saved — /)).toBeDefined();
  await waitFor(() => expect(screen.queryByRole("heading", heading("Shoes"))).toBeNull());
  // Bag was deselected, so its arrival must not have been written.
  expect(stored("Bag")?.japanArrivedAt).toBeUndefined();
});

test("a parcel stays under the hands of who weighs it when a colleague was faster", async () => {
  const { store } = backend;
  const arrived = { japanArrivedAt: new Time(Date.now()) };
  store.write((batch) => {
    for (const id of ["Bag", "Shoes"]) batch.update(`v4Orders/${id}`, arrived);
  });
  await open();
  await choose(/^Weigh ?2/);
  // Typing marks the card as being worked on, before the colleague's weigh-in arrives.
  await userEvent.type(await card("Bag").findByLabelText(/^Packed kg/), "1.2");
  const weighIn = { chargedKg: 1.3, byName: "Karim", outcome: "same" };
  store.write((batch) => batch.update("v4Orders/Bag", { weighIn }));
  expect(await card("Bag").findByText("Weighed 1.3 kg by Karim")).toBeDefined();
  expect(card("Bag").queryByLabelText(/^Packed kg/)).toBeNull();
  // The tab counts only Shoes, although the card of Bag is still on display.
  expect(screen.getByRole("tab", { name: /^Weigh ?1/ })).toBeDefined();
  // Changing the tab lets go of the held card, and a weighed order isn't listed even under All.
  await choose(/^All/);
  await waitFor(() => expect(screen.queryByRole("heading", heading("Bag"))).toBeNull());
});

test("a link leads to its order, and the search has a way back", async () => {
  // Bag is on its way and so isn't part of the list that opens first; the link has to lead to it
  // all the same.
  await open("/?order=Bag");
  expect(await screen.findByRole("heading", heading("Bag"))).toBeDefined();
  const isLedThere = expect.objectContaining({ behavior: "smooth" });
  await waitFor(() => expect(Element.prototype.scrollIntoView).toHaveBeenCalledWith(isLedThere));
  await userEvent.type(screen.getByLabelText("Search"), "nothing like it");
  expect(await screen.findByText("No order matches that search.")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Show everything" }));
  expect(await screen.findByRole("heading", heading("Camera"))).toBeDefined();
  // The way back ends at the first list, which has Camera but not Bag.
  expect(screen.queryByRole("heading", heading("Bag"))).toBeNull();
});
