/*
 * Puts one set of stored records behind `accessTo` and checks which callers may write or read
 * orders, coupons, addresses, returns and payments. Each write is a map from path to the whole
 * record as it would be afterwards, or null for a removal. The helpers copy a stored record and
 * change a few fields, so a refused row usually stays close to an allowed one. All rows start from
 * the same `stored` records, so changing one of those can alter the meaning of several rows.
 */
import { expect, test } from "vitest";
import { toAuctionListing } from "../../src/auction/auction-listing";
import { auctionOrderInput } from "../../src/auction/auction-order";
import { newOrderFields } from "../../src/order/new-order";
import { acceptedQuoteInput } from "../../src/order/proxy-order";
import { OWNER_EMAILS } from "../../src/platform/settings";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const buyer = person("buyer", "buyer@example.com");
const seller = person("seller", "seller@example.com");
const stranger = person("stranger", "stranger@example.com");
const manager = person("manager", "manager@example.com");
const viewer = person("viewer", "viewer@example.com");
const inbox = person("inbox", "inbox@example.com");
/**
 * The owner has no `adminUsers` record below and is known by an address from the settings alone.
 */
const owner = person("owner", OWNER_EMAILS[0] ?? "");
const visitor = null;

/**
 * The table's rows are built before the first test runs, so these times are already slightly past
 * when `isNow` checks them.
 */
const now = () => new Time(Date.now());

/**
 * The base of four stored requests, three of which differ from it in one field. The subtotal of
 * 9,001 is also the `paidBdt` in a refused row, which would claim that the full price has been
 * paid.
 */
const quote: Plain = {
  buyerId: "buyer",
  buyerName: "Mina",
  buyerPhone: "01711000001",
  buyerAddress: "Road 5, Dhaka",
  productTitle: "Camera",
  quantity: 2,
  subtotalBdt: 9_001,
  status: "quoted",
};

/**
 * `changes` comes last, so `kind: "auction"` replaces the shop default.
 */
const order = (status: string, changes: Plain = {}): Plain => ({
  kind: "shop",
  buyerId: "buyer",
  sellerId: "seller",
  itemId: "camera",
  totalBdt: 900,
  status,
  ...changes,
});

/**
 * Several records form pairs that isolate one condition. `won` and `won-and-reported` differ only
 * in the transaction id, `shipped` and `to-office` only in `japanSale`, and `won-and-paid` has the
 * address that `paid-by-phone` lacks. Keep the other fields of a pair equal, or a refusal may come
 * from a different rule than the row's name says.
 */
const stored: Record<string, Plain> = {
  "v4Users/seller": { isSellerApproved: true },
  "v4Users/stranger": { isSellerApproved: false },
  "adminUsers/manager": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  "adminUsers/viewer": {
    status: "active",
    permissions: { ...NO_PERMISSIONS, marketplace: "view" },
  },
  "adminUsers/inbox": {
    status: "active",
    permissions: { ...NO_PERMISSIONS, messenger: "manage" },
  },
  "v4ProxyRequests/quoted": quote,
  "v4ProxyRequests/waiting": { ...quote, status: "pending_review" },
  "v4ProxyRequests/camera": { ...quote, pricingCategory: "camera_body" },
  "v4ProxyRequests/shoes": { ...quote, needsChoice: true },
  "v4Orders/unpaid": order("awaiting_bkash_confirmation"),
  "v4Orders/cash": order("awaiting_bkash_confirmation", { payChoice: "cod" }),
  "v4Orders/paid": order("confirmed"),
  "v4OrderStaffNotes/paid": { notes: [{ text: "Call after 6 pm", by: "Sadia" }] },
  "v4CodCalls/cash": { calls: [{ outcome: "no_answer", note: "Call after 6 pm" }] },
  "v4Orders/shipped": order("shipped", { kind: "auction" }),
  "v4Orders/cash-shipped": order("shipped", { payChoice: "cod" }),
  "v4Orders/to-office": order("shipped", { kind: "auction", japanSale: {} }),
  "v4Orders/refunded": order("refunded"),
  "v4Orders/won": order("awaiting_bkash_confirmation", { kind: "auction" }),
  "v4Orders/won-and-reported": order("awaiting_bkash_confirmation", {
    kind: "auction",
    bkashTrxId: "9AF3XYZ123",
  }),
  "v4Orders/won-and-paid": order("confirmed", {
    kind: "auction",
    buyerName: "Mina",
    buyerPhone: "01711000001",
    buyerAddress: "Road 5, Dhaka",
  }),
  "v4Orders/paid-by-phone": order("confirmed", { kind: "auction" }),
  "v4Orders/sent-blindly": order("shipped", { kind: "auction" }),
  "v4Coupons/store": { sellerId: "seller", code: "STORE10", value: 10, active: true, usedCount: 2 },
  "v4Returns/shipped": { buyerId: "buyer", sellerId: "seller" },
  "v4Addresses/home": { userId: "buyer", street: "Road 5", isDefault: true },
  "incomingPayments/p1": { trxId: "9AF3XYZ123" },
  "config/orderSettings": { bkashNumber: "01811555010" },
};

const { mayRead, mayList, mayWrite } = accessTo(stored);

/**
 * Fields that aren't named keep their stored values, so the rules see only the intended change.
 * For an unknown path the record would consist of `changes` alone.
 */
const change = (path: string, changes: Plain) => ({ [path]: { ...stored[path], ...changes } });
const moved = (id: string, changes: Plain) => change(`v4Orders/${id}`, changes);

/** Accepting a quote creates an order and closes the request. */
function acceptance(id: string, changes: Plain = {}): Record<string, Plain> {
  const request = stored[`v4ProxyRequests/${id}`] ?? {};
  // The rule computes the expected order with the same two functions. These rows therefore check
  // that the order matches the quote, not that the price formula is right.
  const order = newOrderFields(acceptedQuoteInput(id, request), id, null, Date.now());
  // `changes` touches only the order. With `totalBdt: 1` the request is still accepted properly,
  // but the order no longer equals the one that the rule computes. Both records share one id,
  // because the rule looks up the request by the order's id.
  return {
    [`v4Orders/${id}`]: { ...order, createdAt: now(), updatedAt: now(), ...changes },
    ...change(`v4ProxyRequests/${id}`, { status: "accepted", orderId: id, updatedAt: now() }),
  };
}

/**
 * Keeps only the order from an acceptance. The request then stays `quoted`, and the rule, which
 * looks for `accepted` after the write, refuses.
 */
const orderAlone = ({ "v4Orders/quoted": order = {} } = acceptance("quoted")) => ({
  "v4Orders/quoted": order,
});

/**
 * Writes two records: the missed order `of` with the fields in `missed`, and the new order for the
 * next bidder. The rule needs both, since it checks that the old order was unpaid or cancelled
 * before and is cancelled after. An empty `missed` leaves the winner's order open, and
 * `won-and-paid` starts as `confirmed`, so both are refused. The listing is built from an empty
 * record because `stored` has none for `camera`.
 */
const secondChance = (
  changes: Plain = {},
  missed: Plain = { status: "cancelled" },
  of = "won",
) => ({
  ...moved(of, missed),
  "v4Orders/camera_offer2": {
    ...newOrderFields(
      auctionOrderInput(toAuctionListing("camera", {}), { bidderId: "stranger", amountBdt: 900 }),
      ...(["camera_offer2", null, Date.now()] as const),
    ),
    secondChanceOf: of,
    createdAt: now(),
    updatedAt: now(),
    ...changes,
  },
});

/**
 * The phone number has a hyphen on purpose of the format check: the first winner's row passes with
 * it, while an empty number is refused.
 */
const address = {
  buyerName: "Mina",
  buyerPhone: "01711-000001",
  buyerAddress: "House 12, Road 5",
  buyerNote: "",
};

const received = () => ({ status: "completed", receivedAt: now(), updatedAt: now() });
/**
 * One day is 86,400,000 ms. A later `receivedAt` would also move the start of the return window,
 * so the rule accepts only the present.
 */
const tomorrow = new Time(Date.now() + 86_400_000);

/**
 * A complete coupon that its seller may create, so each refused row needs to spoil only a field or
 * two. The discount is a percentage, which is why a value of 101 would take off more than the
 * whole price.
 */
const coupon = (changes: Plain) => ({
  "v4Coupons/new": {
    id: "new",
    sellerId: "seller",
    scope: "seller",
    code: "TEN",
    title: "",
    isPublic: true,
    discountType: "percent",
    value: 10,
    minSubtotalBdt: 0,
    active: true,
    usedCount: 0,
    createdAt: now(),
    updatedAt: now(),
    ...changes,
  },
});

// Many names continue the row above, so moving a row can make its name misleading. Similar
// refusals have different causes: `won-and-reported` is still unpaid but has a payment being
// checked, while `unpaid` is a shop order and fails the `auction` condition. For receipts,
// `totalBdt` isn't among the fields that a buyer may change, even when the status and time are
// right.
test.each<[string, Caller, Record<string, Plain | null>, boolean]>([
  ["a buyer accepts a quote", buyer, acceptance("quoted"), true],
  ["not at another price", buyer, acceptance("quoted", { totalBdt: 1 }), false],
  ["not as paid", buyer, acceptance("quoted", { status: "confirmed" }), false],
  ["not with wallet money", buyer, acceptance("quoted", { walletAppliedBdt: 9_000 }), false],
  ["not with a payment", buyer, acceptance("quoted", { paidBdt: 9_001 }), false],
  ["not past the customs", buyer, acceptance("camera", { customsCheck: "confirmed" }), false],
  ["not without the size", buyer, acceptance("shoes"), false],
  ["not before there is one", buyer, acceptance("waiting"), false],
  ["not another's", stranger, acceptance("quoted"), false],
  ["not without using it up", buyer, orderAlone(), false],
  ["nobody writes a shop order", buyer, { "v4Orders/new": order("confirmed") }, false],

  ["a buyer confirms receipt", buyer, moved("shipped", received()), true],
  ["not of what is paid at the door", buyer, moved("cash-shipped", received()), false],
  ["not of a refunded order", buyer, moved("refunded", received()), false],
  ["not of an order still here", buyer, moved("paid", received()), false],
  ["not on its way to the office in Japan", buyer, moved("to-office", received()), false],
  ["not from tomorrow", buyer, moved("shipped", { ...received(), receivedAt: tomorrow }), false],
  ["not with a discount", buyer, moved("shipped", { ...received(), totalBdt: 1 }), false],
  ["a seller doesn't", seller, moved("shipped", received()), false],

  ["a winner gives an address", buyer, moved("won", address), true],
  ["not another one after paying", buyer, moved("won-and-paid", address), false],
  ["but the missing one", buyer, moved("paid-by-phone", address), true],
  ["until it is sent", buyer, moved("sent-blindly", address), false],
  ["not a buyer in the shop", buyer, moved("unpaid", address), false],
  ["not without a phone", buyer, moved("won", { ...address, buyerPhone: "" }), false],

  ["staff end what a winner missed", manager, moved("won", { status: "cancelled" }), true],
  ["and sign it", manager, moved("won", { status: "cancelled", cancelledBy: "manager" }), true],
  ["not for others", manager, moved("won", { status: "cancelled", cancelledBy: "viewer" }), false],
  ["not what was paid", manager, moved("won-and-paid", { status: "cancelled" }), false],
  ["nor what is reported", manager, moved("won-and-reported", { status: "cancelled" }), false],
  ["nor what holds stock", manager, moved("unpaid", { status: "cancelled" }), false],
  ["nor confirm by hand", manager, moved("cash", { status: "confirmed" }), false],
  ["who may only look doesn't", viewer, moved("won", { status: "cancelled" }), false],
  ["buyers don't cancel", buyer, moved("unpaid", { status: "cancelled" }), false],
  ["sellers don't move orders by hand", seller, moved("paid", { status: "processing" }), false],

  ["staff pass a lot on", manager, secondChance(), true],
  ["not while the winner may pay", manager, secondChance({}, {}), false],
  ["not as paid", manager, secondChance({ status: "confirmed" }), false],
  [
    "nor one that the winner has paid",
    manager,
    secondChance({}, { status: "cancelled" }, "won-and-paid"),
    false,
  ],

  ["a seller makes a coupon", seller, coupon({}), true],
  ["not one that is used", seller, coupon({ usedCount: -5 }), false],
  ["not below nothing", seller, coupon({ value: 101 }), false],
  ["not without end", seller, coupon({ title: "x".repeat(81) }), false],
  ["not in the service's name", seller, coupon({ sellerId: null, scope: "platform" }), false],
  ["not as others", stranger, coupon({ sellerId: "stranger", scope: "seller" }), false],
  ["a seller pauses it", seller, change("v4Coupons/store", { active: false }), true],
  ["not changes it", seller, change("v4Coupons/store", { value: 50 }), false],
  ["an owner does", owner, change("v4Coupons/store", { value: 50 }), true],
  ["nobody resets its uses", owner, change("v4Coupons/store", { usedCount: 0 }), false],

  ["people keep addresses", buyer, change("v4Addresses/home", { street: "Road 6" }), true],
  ["and remove them", buyer, { "v4Addresses/home": null }, true],
  ["nobody takes another's", stranger, change("v4Addresses/home", { userId: "stranger" }), false],

  ["nobody writes a return", buyer, change("v4Returns/shipped", { status: "approved" }), false],
  ["nobody lets money arrive", manager, { "incomingPayments/p2": { amountBdt: 9 } }, false],
  ["or allocates it", manager, { "paymentAllocations/a1": { amountBdt: 9 } }, false],
])("%s", (_what, caller, write, allowed) => {
  // The whole map is judged as one write, which lets a rule for one record see what the same write
  // does to another.
  expect(mayWrite(caller, write)).toBe(allowed);
});

test("buyers and sellers read their own orders, staff all of them", () => {
  // `filter` keeps the order of this list, so the expected lists below must follow it too.
  const seenBy = (caller: Caller) =>
    [
      "v4Orders/paid",
      "v4OrderStaffNotes/paid",
      "v4CodCalls/cash",
      "v4Returns/shipped",
      "v4Coupons/store",
      "v4Addresses/home",
      "incomingPayments/p1",
      "config/orderSettings",
    ].filter((path) => mayRead(caller, path));
  expect(seenBy(buyer)).toEqual([
    "v4Orders/paid",
    "v4Returns/shipped",
    "v4Addresses/home",
    "config/orderSettings",
  ]);
  expect(seenBy(seller)).toEqual([
    "v4Orders/paid",
    "v4Returns/shipped",
    "v4Coupons/store",
    "config/orderSettings",
  ]);
  // Viewing the marketplace opens the team's notes and payments, but not a seller's coupon or a
  // buyer's address.
  expect(seenBy(viewer)).toEqual([
    "v4Orders/paid",
    "v4OrderStaffNotes/paid",
    "v4CodCalls/cash",
    "v4Returns/shipped",
    "incomingPayments/p1",
    "config/orderSettings",
  ]);
  // Staff who answer customers see their orders but not incoming payments.
  expect(seenBy(inbox)).toEqual(["v4Orders/paid", "config/orderSettings"]);
  expect(seenBy(visitor)).toEqual(["config/orderSettings"]);
  // A list is judged by its filters. Asking for another buyer's orders is refused, while a further
  // filter on `kind` doesn't spoil a query for one's own.
  expect(mayList(stranger, "v4Orders", ["buyerId", "==", "buyer"])).toBe(false);
  expect(mayList(buyer, "v4Orders", ["buyerId", "==", "buyer"], ["kind", "==", "shop"])).toBe(true);
});
