/*
 * These tests run attentionItems on small made-up accounts and check which items come back, in
 * what order and with what text and link. The helpers send raw fields through toOrder,
 * toProxyRequest and groupShopOrders, so the items are built from converted records instead of
 * hand-written ones. Each test overrides an account that needs nothing, so whatever is found comes
 * from its own changes.
 */
import { expect, test } from "vitest";
import type { AuctionActivityRow, BidPosition } from "../../auction/bidder-activity";
import { inEnglish } from "../../lib/sentence";
import { toOrder } from "../../order/order";
import { groupShopOrders } from "../../order/order-group";
import { toProxyRequest } from "../../proxy/request";
import { attentionItems } from "./attention";

/**
 * Used both as the orders' creation time and as the current time. Being fixed, it keeps a status
 * that depends on time from changing with the day of the run.
 */
const NOW = Date.UTC(2026, 0, 5);

/** Creates an unpaid order of ৳1,000, by bank transfer by default. */
const order = (id: string, fields: object = {}) =>
  toOrder(id, {
    kind: "shop",
    itemTitle: id,
    status: "awaiting_bkash_confirmation",
    createdAt: NOW,
    subtotalBdt: 1_000,
    totalBdt: 1_000,
    paymentMethod: "bkash",
    ...fields,
  });

/**
 * Imitates a stored document, with its id beside a data() function, since that is the shape handed
 * to toProxyRequest.
 */
const request = (id: string, status: string) =>
  toProxyRequest({ id, data: () => ({ status, productTitle: id }) });

const bid = (listingId: string, position: BidPosition): AuctionActivityRow => ({
  listingId,
  listing: null,
  yourBidBdt: 500,
  yourBidCount: 1,
  lastBidAt: NOW,
  position,
});

/**
 * Here hasAddress must be true, because false alone already adds an item.
 */
const nothing = {
  groups: [],
  japanOrders: [],
  proxyRequests: [],
  bids: [],
  wins: [],
  unread: 0,
  hasAddress: true,
};
/**
 * The changes are spread last, so they replace the defaults. The type is taken from the function's
 * parameter because Found isn't exported.
 */
const found = (changes: Partial<Parameters<typeof attentionItems>[0]>) =>
  attentionItems({ ...nothing, ...changes }, NOW);

test("what is urgent comes first, and no kind crowds out the others", () => {
  const items = found({
    groups: groupShopOrders(["a", "b", "c", "d"].map((id) => order(id))),
    proxyRequests: [request("pen", "quoted"), request("cap", "clarification_requested")],
    bids: [bid("x", "outbid"), bid("y", "won"), bid("z", "leading")],
    unread: 1,
    hasAddress: false,
  });
  // Of the four unpaid orders only three remain. The request "cap" and the leading bid "z" give
  // nothing, so eight items are left: 3 payments, 1 quote, 1 win, 1 outbid, 1 notification and 1
  // address.
  expect(items.map(({ title, cta }) => `${inEnglish(title)}: ${inEnglish(cta)}`)).toEqual([
    "Payment needed: Pay now",
    "Payment needed: Pay now",
    "Payment needed: Pay now",
    "Your quote is ready: Review quote",
    "You won a lot: Complete order",
    "You’ve been outbid: Bid again",
    "1 unread notification: Open",
    "Add a delivery address: Add address",
  ]);
  expect(found({ unread: 2 })[0]?.title).toMatchObject({ en: "2 unread notifications" });
  expect(found({})).toEqual([]);
});

test.each([
  ["waits for a transfer", {}, 1],
  ["is paid in cash at the door", { paymentMethod: "cod" }, 0],
  ["has a payment that is being checked", { bkashTrxId: "9AF3XYZ123" }, 0],
  ["is confirmed", { status: "confirmed" }, 0],
])("an order that %s asks %o for %i payment", (_what, fields, count) => {
  expect(found({ groups: groupShopOrders([order("kettle", fields)]) })).toHaveLength(count);
});

/**
 * The additional charge found on weighing. Its ৳300 is the whole sum asked for in the last case
 * below.
 */
const EXTRA = { outcome: "extra", amountBdt: 300, chargedKg: 2 };

// An undefined body means that the list is empty. The same advance of ৳600 gives two results:
// nothing while processing, but ৳1,000 − ৳600 = ৳400 once in transit.
test.each([
  ["unpaid", {}, "৳1,000 · camera"],
  ["held for the customs", { customsCheck: "pending" }, undefined],
  ["reported as paid", { paymentReport: { method: "bkash", trxId: "9AF3XYZ123" } }, undefined],
  ["begun with an advance", { status: "processing", paidBdt: 600 }, undefined],
  ["in Bangladesh with an advance", { status: "in_transit", paidBdt: 600 }, "৳400 · camera"],
  ["heavier than quoted", { status: "processing", weighIn: EXTRA }, "৳300 · camera"],
])("an order from Japan that is %s asks for what can be paid now", (_what, fields, body) => {
  const japanOrders = [order("camera", { kind: "proxy", ...fields })];
  expect(found({ japanOrders })[0]?.body).toBe(body);
});

test.each([
  ["unpaid", {}, 1],
  ["reported as paid", { paymentReport: { method: "bkash", trxId: "9AF3XYZ123" } }, 0],
  ["confirmed", { status: "confirmed" }, 0],
  ["completed", { status: "completed" }, 0],
  ["cancelled", { status: "cancelled" }, 0],
])("a won lot whose order is %s asks %o for %i order to be completed", (_what, fields, count) => {
  // The itemId has to equal the bid's listingId, "lens", or the lot would count as having no order
  // and every case would give 1.
  const wins = [order("deal", { kind: "auction", itemId: "lens", ...fields })];
  expect(found({ bids: [bid("lens", "won")], wins })).toHaveLength(count);
});

test("a checkout is named by its first order, and leads to the first that is unpaid", () => {
  const group = { checkoutGroupId: "ab12cd34" };
  // The confirmed "kettle" is the older order and names the checkout, while the link goes to
  // "lamp". The amount is ৳1,000 and not ৳2,000, as only "lamp" is still to be paid.
  const groups = groupShopOrders([
    order("kettle", { ...group, status: "confirmed", createdAt: NOW - 2 }),
    order("lamp", { ...group, createdAt: NOW - 1 }),
  ]);
  expect(found({ groups })[0]).toMatchObject({
    body: "#AB12CD34 · kettle + 1 more · ৳1,000",
    to: "/account/orders/lamp",
  });
});
