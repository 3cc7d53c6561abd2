/*
 * Checks the seller's statement, its totals and its CSV against orders and payouts made by small
 * helpers. Unless a test overrides fields, an order is a delivered sale of 1,000 with a fee of 100
 * and earnings of 900, so expected sums can be worked out by hand. The table of cases also
 * compares the statement with sellerBalances, which gets the same orders and payouts, so that the
 * two can't drift apart.
 */
import { expect, test } from "vitest";
import { expectStatementAddsUp } from "../../../backend/testing/adds-up";
import { toOrder } from "../../order/order";
import { PAYOUT, type SellerPayout } from "../payout";
import { computeOutstandingPayouts, sellerBalances, sellerCodFeesOwed } from "../seller-balance";
import { buildSellerStatement, type StatementRow, statementToCsv } from "./statement";

/**
 * The given fields are spread last and win over the defaults. Orders share createdAt 10 unless a
 * test sets another, so they tie when sorted by date.
 */
const order = (id: string, fields: Record<string, unknown> = {}) =>
  toOrder(id, {
    kind: "shop",
    status: "delivered",
    sellerId: "tanvir",
    itemTitle: id,
    quantity: 1,
    totalBdt: 1_000,
    zemoraFeeBdt: 100,
    sellerPayoutBdt: 900,
    createdAt: 10,
    ...fields,
  });

const payout = (fields: Partial<SellerPayout>): SellerPayout => ({
  ...PAYOUT({ sellerId: "tanvir", createdAt: 100 }),
  id: "po1",
  ...fields,
});

/** Settles the order "a". */
const settles = (amountBdt: number, id = "po1") =>
  payout({ id, orderIds: ["a"], orderBdt: [amountBdt], amountBdt });

/**
 * The seller's courier collects the full 1,000, which is 100 more than the earnings of 900. The
 * net is therefore -100: the seller owes the fee.
 */
const cash = { payChoice: "cod" };
/** ৳1,000 minus the coupon; the seller's coupon lowers the earnings, Zemora's doesn't. */
const zemoraCoupon = { totalBdt: 800, discountBdt: 200, zemoraDiscountBdt: 200 };
/**
 * The fee is 80 on a price of 800, which leaves 720. Paid in cash, that gives 720 - 800 = -80,
 * while the other coupon gives 900 - 800 = 100.
 */
const ownCoupon = { totalBdt: 800, discountBdt: 200, zemoraFeeBdt: 80, sellerPayoutBdt: 720 };
/**
 * The history shows a delivery before the refund, as for goods that reached the buyer and came
 * back.
 */
const back = {
  status: "refunded",
  returnStatus: "refunded",
  fulfillmentHistory: [{ previousStatus: "delivered", newStatus: "refunded", at: 200 }],
};
/** The courier brought the cash before the return. */
const cashBack = { ...cash, ...back, paidBdt: 1_000 };
/**
 * The Taka fee and earnings of the default order stay in place, yet rows with a japanSale are
 * expected to show 0 for both net and due.
 */
const lot = { kind: "auction", totalBdt: 5_000, deliveryFeeBdt: 4_000 };
const inJapan = (payout: string) => ({ ...lot, japanSale: { sellerNetJpy: 1_100, payout } });

/**
 * The net covers the whole order and stays the same after a payout, while the due sum is what
 * remains. An order settled in full has a net of 900 and 0 due.
 */
type Seen = [state: StatementRow["state"], netBdt: number, dueBdt: number];

// For cash that came back, the seller holds 1,000 and has earned nothing, so the net is -1,000. If
// the fee of 100 was paid before, -1,000 + 100 leaves -900 due. Cash without a fee counts as paid
// out with no payout at all, because the courier already brought the full earnings of 1,000.
test.each<[string, Record<string, unknown>, SellerPayout[], Seen]>([
  ["not paid yet", { status: "awaiting_shurjopay" }, [], ["awaiting_payment", 900, 0]],
  ["on its way", { status: "in_transit" }, [], ["in_delivery", 900, 0]],
  ["delivered", {}, [], ["ready", 900, 900]],
  ["delivered today", { tracking: { deliveredAt: Date.now() } }, [], ["returnable", 900, 0]],
  ["coming back", { returnStatus: "approved" }, [settles(900)], ["void", 0, -900]],
  ["with Zemora's coupon", zemoraCoupon, [], ["ready", 900, 900]],
  ["with the seller's coupon", ownCoupon, [], ["ready", 720, 720]],
  ["paid out", {}, [settles(900)], ["paid_out", 900, 0]],
  ["paid in part, not there yet", { status: "shipped" }, [settles(450)], ["in_delivery", 900, 0]],
  ["cash at the door", cash, [], ["ready", -100, -100]],
  ["cash, with Zemora's coupon", { ...cash, ...zemoraCoupon }, [], ["ready", 100, 100]],
  ["cash, with the seller's coupon", { ...cash, ...ownCoupon }, [], ["ready", -80, -80]],
  ["cash without a fee", { ...cash, zemoraFeeBdt: 0, sellerPayoutBdt: 1_000 }, [], paidOut(0)],
  ["cash, its fee paid", cash, [settles(-100)], paidOut(-100)],
  ["cancelled", { status: "cancelled" }, [], ["void", 0, 0]],
  ["back before a payout", back, [], ["void", 0, 0]],
  ["back after a payout", back, [settles(900)], ["void", 0, -900]],
  ["back, and the money too", back, [settles(900), settles(-900, "po2")], ["void", 0, 0]],
  ["cash, and back", cashBack, [], ["void", -1_000, -1_000]],
  ["cash, its fee paid, and back", cashBack, [settles(-100)], ["void", -1_000, -900]],
  ["on its way from Japan", { ...inJapan(""), status: "shipped" }, [], ["in_delivery", 0, 0]],
  ["delivered from Japan", inJapan("checked"), [], ["ready", 0, 0]],
  ["paid in Japan", inJapan("paid"), [], paidOut(0)],
])("an order in the statement: %s", (_what, fields, payouts, [state, netBdt, dueBdt]) => {
  // Order "b" is due 900 in each case, so the balance covers more than the order under test: with
  // "a" at -100, 800 is ready. Both have the same date, and the stable sort keeps "a" first.
  const sold = [order("a", fields), order("b")];
  const { rows, summary } = buildSellerStatement(sold, payouts);
  expect(rows[0]).toMatchObject({ orderId: "a", state, netBdt, dueBdt });
  expectStatementAddsUp(sold, payouts);
  const [balance] = sellerBalances(sold, payouts);
  expect(summary.readyBdt).toBe(balance?.outstandingBdt);
});

/**
 * A function declaration, because it is hoisted: the table above calls it while the module is
 * still loading.
 */
function paidOut(netBdt: number): Seen {
  return ["paid_out", netBdt, 0];
}

test("adds up what is on hold, ready, paid and owed", () => {
  const { rows, summary } = buildSellerStatement(
    [
      order("ready"),
      order("cash", { ...cash, createdAt: 30 }),
      order("sent", { status: "shipped" }),
      order("new", { status: "awaiting_bkash_confirmation" }),
      order("quote", { kind: "proxy" }),
      order("a"),
    ],
    [settles(900), payout({ id: "po2", amountBdt: -300 })],
  );
  // Only "cash" has a later date, so it leads and the others keep the given order. The proxy order
  // is left out.
  expect(rows.map(({ orderId }) => orderId)).toEqual(["cash", "ready", "sent", "new", "a"]);
  // Ready is 900 for "ready" minus the fee of 100 for "cash". The lifetime sums count four orders,
  // as "new" isn't paid yet. The second payout is negative, so its 300 counts as paid to the
  // marketplace.
  expect(summary).toEqual({
    onHoldBdt: 900,
    onHoldCashBdt: 0,
    awaitingPaymentBdt: 900,
    readyBdt: 800,
    codFeesOwedBdt: 100,
    cameBackBdt: 0,
    dueJpy: 0,
    paidOutBdt: 900,
    paidToZemoraBdt: 300,
    cashBdt: 1_000,
    lifetimeSalesBdt: 4_000,
    lifetimeCommissionBdt: 400,
    lifetimeEarningsBdt: 3_600,
    lifetimeJpy: 0,
  });
});

test("tells cash that a courier brings, and what came back, from other money", () => {
  const sent = order("sent", { ...cash, status: "shipped" });
  // The cash on hold is capped at the earnings: the courier will bring 1,000, but only 900 of it
  // is the seller's. The returned order was settled, so its 900 is owed back and appears in both
  // deduction sums.
  const { summary } = buildSellerStatement([sent, order("a", back)], [settles(900)]);
  expect(summary).toMatchObject({ onHoldBdt: 900, onHoldCashBdt: 900 });
  expect(summary).toMatchObject({ readyBdt: -900, codFeesOwedBdt: 900, cameBackBdt: 900 });
});

test("says how an order without earnings ended", () => {
  // Has the same status as the plain refund in the list below; only the payment in cash makes it
  // "Not delivered".
  const refused = { ...cash, status: "refunded" };
  const ended = [{ status: "cancelled" }, { status: "refunded" }, back, refused];
  const { rows } = buildSellerStatement(
    ended.map((fields, at) => order(String(at), fields)),
    [],
  );
  const endings = Object.fromEntries(rows.map(({ orderId, ending }) => [orderId, ending]));
  expect(endings).toEqual({ 0: "Cancelled", 1: "Refunded", 2: "Returned", 3: "Not delivered" });
});

test("what is sold from Japan is counted in Yen only", () => {
  const { summary } = buildSellerStatement(
    [
      order("new", { ...inJapan(""), status: "awaiting_bkash_confirmation" }),
      order("sent", { ...inJapan("checked"), status: "shipped" }),
      order("there", inJapan("")),
      order("paid", { ...inJapan("paid"), status: "shipped" }),
      order("back", { ...inJapan(""), status: "refunded" }),
    ],
    [],
  );
  // Due are "sent" and "there", 1,100 each; the lifetime sum adds "paid". The unpaid "new" and the
  // refunded "back" count in neither.
  expect(summary).toMatchObject({ dueJpy: 2_200, lifetimeJpy: 3_300 });
  expect(summary).toMatchObject({ onHoldBdt: 0, awaitingPaymentBdt: 0, readyBdt: 0 });
  expect(summary).toMatchObject({ lifetimeSalesBdt: 0, lifetimeEarningsBdt: 0 });
});

test("who is owed money, and who owes fees, the largest sums first", () => {
  const balances = sellerBalances(
    [
      order("a", cash),
      order("b", { sellerPayoutBdt: 450 }),
      order("c", { ...cash, sellerId: "farzana" }),
      order("d", { sellerId: "mahmud" }),
      order("e", { sellerId: "mahmud", sellerPayoutBdt: 0 }),
    ],
    [],
  );
  // Order "e" earns 0 and so isn't listed as unpaid. The second seller gets 450 - 100 = 350, and
  // the one who only owes a fee is left out.
  expect(computeOutstandingPayouts(balances)).toMatchObject([
    { sellerId: "mahmud", outstandingBdt: 900, unpaidOrders: [{ id: "d", dueBdt: 900 }] },
    { sellerId: "tanvir", outstandingBdt: 350, earnedBdt: 450, codFeesOwedBdt: 100 },
  ]);
  // Owing fees doesn't depend on the balance: the seller with 350 to come is listed too, for the
  // fee of order "a".
  expect(sellerCodFeesOwed(balances).map(({ sellerId }) => sellerId)).toEqual([
    "farzana",
    "tanvir",
  ]);
});

test("writes the statement for spreadsheets", () => {
  // 23:30 UTC is 05:30 on the next day in Dhaka, so the date column must show the later day. The
  // leading = and - could make a spreadsheet read the texts as formulas.
  const fields = { itemTitle: '=Lamp, 5" red', createdAt: Date.parse("2027-03-01T23:30:00Z") };
  const { rows } = buildSellerStatement([order("o1", { ...cash, ...fields, sku: "-L5" })], []);
  const lines = statementToCsv(rows).split("\r\n");
  expect(lines).toHaveLength(2);
  expect(lines[0]).toMatch(/^Date \(BD\),Order ID,Item,SKU,Qty,.*,Status,Payout ID,/);
  // Texts that start with = or - get an apostrophe, but the number -100 stays a number. The comma
  // and the quote in the title force quoting, with the inner quote doubled. The yen column at the
  // end is empty.
  expect(lines[1]).toBe(
    `2027-03-02,o1,"'=Lamp, 5"" red",'-L5,1,1000,100,900,1000,-100,Ready for payout,,0,`,
  );
});
