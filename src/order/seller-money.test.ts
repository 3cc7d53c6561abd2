/*
 * Checks the money rules of shop sales: delivery fees, the cash limit, the commission and its
 * waiver, and above all what is due between Zemora and a seller. Small builders make an order from
 * a few fields, and tables of cases run it through settlements and the choice of payable orders.
 * The times in the settlement cases are tiny numbers of milliseconds, where only their order
 * counts. A positive sum is owed to the seller, a negative one by the seller.
 */
import { expect, it, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import {
  commissionFor,
  commissionRateFor,
  zeroCommissionDaysLeft,
  zeroCommissionEndsAt,
} from "../pricing/seller-commission";
import { codAvailabilityMessage, shopDeliveryFee } from "../pricing/shop-delivery";
import { toOrder } from "./order";
import { payableSellerOrders, sellerDueBdt, settlementsOf } from "./seller-money";

/**
 * The fixed offset keeps the results the same in whatever time zone the tests run.
 */
const dhaka = (time: string) => Date.parse(`${time}:00+06:00`);

// Spaces around the district don't matter, and a missing district pays the higher fee.
it.each([
  [" Dhaka ", 80],
  ["Gazipur", 150],
  ["", 150],
  [undefined, 150],
])("delivers to %j for ৳%d", (district, fee) => {
  expect(shopDeliveryFee(district, MASTER_PRICING_DEFAULTS)).toBe(fee);
});

// The limit itself is still allowed: 10,000 gives no message, 10,001 does. Switched off, even ৳1
// is refused.
it("offers cash on delivery up to the limit", () => {
  const { shop } = MASTER_PRICING_DEFAULTS;
  expect(codAvailabilityMessage(10000, { shop })).toBe("");
  expect(codAvailabilityMessage(10001, { shop })).toEqual(
    "Cash on Delivery is available for orders up to ৳10,000.",
  );
  expect(codAvailabilityMessage(1, { shop: { ...shop, codEnabled: false } })).toEqual(
    "Cash on Delivery is not available right now.",
  );
});

// Names match by exact case. "constructor" is there because plain objects inherit a property of
// that name, so a careless lookup would return a function instead of the default rate.
it.each([
  ["Fashion & Apparel", 0.086],
  ["fashion & apparel", 0.1],
  ["Electronics", 0.1],
  ["constructor", 0.1],
])("takes from %s a share of %f", (department, rate) => {
  expect(commissionRateFor(department)).toBe(rate);
});

// An early approval and a missing one share a fixed end. A late one gets its own: 183 days after
// the approval, to the hour.
it.each<[approved: string | null, end: string]>([
  ["2026-03-15T09:00", "2027-04-02T00:00"],
  [null, "2027-04-02T00:00"],
  ["2027-01-01T10:00", "2027-07-03T10:00"],
])("waives the commission of a seller approved at %s until %s", (approved, end) => {
  const time = approved ? dhaka(approved) : null;
  const endsAt = dhaka(end);
  expect(zeroCommissionEndsAt(time)).toBe(endsAt);
  // The end is exclusive: one millisecond earlier the rate is 0, at the end itself it is charged.
  expect(commissionFor(0.086, time, endsAt - 1)).toEqual({ rate: 0, waived: true });
  expect(commissionFor(0.086, time, endsAt)).toEqual({ rate: 0.086, waived: false });
  // Days are rounded up, so one hour left counts as 1, and they don't go below 0.
  expect(zeroCommissionDaysLeft(time, endsAt - 3_600_000)).toBe(1);
  expect(zeroCommissionDaysLeft(time, endsAt + 1)).toBe(0);
});

/**
 * Shipped at 50, so cash recorded at 20 was paid before, and cash at 60 at the door. The fields
 * come last and replace whole values: a case with its own `tracking` loses this shipping time.
 */
const sold = (fields: Record<string, unknown>) =>
  toOrder("o1", {
    kind: "shop",
    status: "delivered",
    totalBdt: 1_000,
    sellerPayoutBdt: 900,
    tracking: { shippedAt: 50 },
    ...fields,
  });

const paid = (amountBdt: number, method: string, atMs: number) => ({
  id: `${method}-${atMs}`,
  amountBdt,
  method,
  atMs,
});

/**
 * The history gives the time of the refund, which decides whether a settlement came before it
 * (100) or after it (300).
 */
const refunded = (at: number) => ({
  status: "refunded",
  refundedBdt: 1_000,
  fulfillmentHistory: [{ previousStatus: "delivered", newStatus: "refunded", at }],
});

/**
 * Half of the ৳1,000, sent before the shipping. The courier collects the other 500, so 900 - 500 =
 * 400 is due.
 */
const half = { payments: [paid(500, "bkash", 10)], paidBdt: 500 };

/** Without a time, nothing is settled yet. */
test.each<[string, Record<string, unknown>, settledAt: number | null, due: number]>([
  ["prepaid", {}, null, 900],
  ["prepaid, and settled", {}, 100, 0],
  ["still on its way", { status: "shipped" }, null, 0],
  ["cancelled", { status: "cancelled" }, null, 0],
  ["cash at the door", { payChoice: "cod" }, null, -100],
  ["cash, settled", { payChoice: "cod" }, 100, 0],
  ["returned", refunded(200), null, 0],
  ["returned after the seller got the money", refunded(200), 100, -900],
  ["returned, and settled again", refunded(200), 300, 0],
  ["cash, refunded by Zemora", { payChoice: "cod", ...refunded(200) }, null, -1_000],
  ["cash, refunded after its fee was paid", { payChoice: "cod", ...refunded(200) }, 100, -900],
  ["half paid, the rest to the courier", half, null, 400],
  ["the rest recorded as cash", { payments: [...half.payments, paid(500, "cash", 60)] }, null, 400],
  [
    "the rest to the courier, and then to Zemora, too",
    { payments: [...half.payments, paid(500, "cash", 60), paid(500, "bkash", 70)] },
    ...([null, 400] as const),
  ],
  ["cash in the office before", { payments: [...half.payments, paid(500, "cash", 20)] }, null, 900],
  [
    "cash in the office after its refund",
    { payments: [...half.payments, paid(500, "cash", 300)], ...refunded(200) },
    ...([null, 0] as const),
  ],
  [
    "the rest sent to Zemora after all",
    { payments: [...half.payments, paid(500, "bkash", 200)], paidBdt: 1_000 },
    ...([100, 500] as const),
  ],
  ["sold from Japan", { japanSale: { sellerNetJpy: 900 } }, null, 0],
  ["bought in Japan", { kind: "proxy" }, null, 0],
])("to settle with a seller: %s", (_what, fields, settledAt, due) => {
  const orderIds = ["o1"];
  // No `orderBdt` is given, so the settled sum is worked out from the order as it was at that
  // time. With the last 500 sent at 200 and a settlement at 100, 900 is right now, 400 was settled
  // then, and 500 is due.
  const settlements = settlementsOf(settledAt ? [{ orderIds, createdAt: settledAt }] : []);
  const order = sold(fields);
  expect(sellerDueBdt(order, settlements)).toBe(due);
  // A debt of the seller has to be settled as well, so -100 is listed just like 900.
  expect(payableSellerOrders([order], settlements, Date.now())).toHaveLength(due === 0 ? 0 : 1);
});

/**
 * A fixed clock, so that the return window doesn't depend on the day of the run.
 */
const DAY = 86_400_000;
const NOW = 100 * DAY;
const deliveredAgo = (days: number) => ({ tracking: { deliveredAt: NOW - days * DAY } });

// The window closes between 6 and 8 days. An open return holds the money beyond that, and a
// refusal releases it at once. The refunded order is left out because nothing is due, not because
// it is held. The seller who owes is listed after 1 day, as only sums above 0 are held back.
test.each<[string, Record<string, unknown>, boolean]>([
  ["can still be returned", deliveredAgo(6), false],
  ["can't be returned any more", deliveredAgo(8), true],
  ["is being returned", { ...deliveredAgo(8), returnStatus: "zemora_review" }, false],
  ["had its return refused", { ...deliveredAgo(1), returnStatus: "denied" }, true],
  ["has come back", { ...deliveredAgo(1), status: "refunded", payChoice: "cod" }, false],
  ["was paid at the door, so that the seller owes", { ...deliveredAgo(1), payChoice: "cod" }, true],
])("whether a seller is paid for an order that %s", (_what, fields, isPayable) => {
  const payable = payableSellerOrders([sold(fields)], settlementsOf([]), NOW);
  expect(payable).toHaveLength(isPayable ? 1 : 0);
});
