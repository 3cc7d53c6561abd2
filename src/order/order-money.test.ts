/*
 * Checks the sums of order-money and refundDueBdt against tables of small orders. The rows give
 * just the stored values that matter to the case, and toOrder turns them into a whole order. Where
 * the price counts, the test sets it to 1,000 and spreads the row's fields last, so that a row can
 * replace a default of the test. The first column of the named tables only fills the test's title.
 */
import { expect, test } from "vitest";
import { toOrder } from "./order";
import { extraDueBdt, orderMoney, overpaidBdt } from "./order-money";
import { refundDueBdt } from "./refunds-due";

/**
 * Less than the price of 1,000, so a result of 400 shows that the entry was counted and the full
 * price was not assumed.
 */
const recorded = [{ id: "a", amountBdt: 400, atMs: 1 }];

// Without paidBdt or payments the status decides: processing counts as 1,000 paid, shipped with
// cod as 0. A recorded sum wins over the status, so 500 on a confirmed order leaves 500 due, and
// 1,200 is capped at the price.
test.each<[string, Record<string, unknown>, paid: number, due: number]>([
  ["nothing yet", { status: "awaiting_bkash_confirmation" }, 0, 1_000],
  [
    "a part from the wallet",
    { status: "awaiting_bkash_confirmation", walletAppliedBdt: 300 },
    300,
    700,
  ],
  ["wallet and transfer", { status: "confirmed", walletAppliedBdt: 300, paidBdt: 700 }, 1_000, 0],
  ["half of it, and confirmed", { status: "confirmed", paidBdt: 500 }, 500, 500],
  ["what staff have recorded", { status: "confirmed", payments: recorded }, 400, 600],
  ["more than the price", { status: "confirmed", paidBdt: 1_200 }, 1_000, 0],
  ["all of it, without a record", { status: "processing" }, 1_000, 0],
  ["cash that is still to come", { status: "shipped", payChoice: "cod" }, 0, 1_000],
  ["cash at the door", { status: "delivered", payChoice: "cod" }, 1_000, 0],
  ["nothing before it was cancelled", { status: "cancelled" }, 0, 0],
  ["what was refunded", { status: "refunded", paymentConfirmedAt: 5 }, 1_000, 0],
])("paid: %s", (_what, fields, paidBdt, dueBdt) => {
  const money = orderMoney(toOrder("o1", { totalBdt: 1_000, ...fields }));
  expect(money).toMatchObject({ paidBdt, dueBdt });
});

// Unlike the paid part, this sum isn't capped at the price: 300 + 900 gives 1,200. Earlier refunds
// come off, so 1,000 - 400 leaves 600.
test.each<[string, Record<string, unknown>, refundable: number]>([
  ["nothing before anything has come", { status: "awaiting_bkash_confirmation" }, 0],
  ["an advance", { status: "confirmed", paidBdt: 500 }, 500],
  ["wallet and transfer, also beyond the price", { walletAppliedBdt: 300, paidBdt: 900 }, 1_200],
  ["what wasn't refunded yet", { status: "delivered", refundedBdt: 400 }, 600],
  ["no cash that is still to come", { status: "shipped", payChoice: "cod" }, 0],
  ["what had come before it was cancelled", { status: "cancelled", payments: recorded }, 400],
])("refundable: %s", (_what, fields, refundableBdt) => {
  expect(orderMoney(toOrder("o1", { totalBdt: 1_000, ...fields }))).toMatchObject({
    refundableBdt,
  });
});

// In the weight row 1,000 + 350 came in; the price takes 1,000 and the weight 300, which leaves
// 50.
test.each<[string, Record<string, unknown>, tooMuch: number]>([
  ["the price", { paidBdt: 1_000 }, 0],
  ["more than the price", { paidBdt: 900, walletAppliedBdt: 300 }, 200],
  ["more, which went back", { paidBdt: 1_200, refundedBdt: 200 }, 0],
  ["the weight as well", { paidBdt: 1_000, weighIn: { amountBdt: 300, extraPaidBdt: 350 } }, 50],
  ["an order that has ended", { paidBdt: 1_200, status: "cancelled" }, 0],
])("too much: %s", (_what, fields, tooMuch) => {
  // The status stands before the row's fields so that the last row can end the order.
  const order = toOrder("o1", { totalBdt: 1_000, status: "confirmed", ...fields });
  expect(overpaidBdt(order)).toBe(tooMuch);
});

test.each<[string, Record<string, unknown>, due: number]>([
  ["what was paid before it was cancelled", { status: "cancelled" }, 1_000],
  ["nothing while a return is open", { status: "cancelled", returnStatus: "approved" }, 0],
  ["nothing of a bid's deposit", { status: "cancelled", kind: "deposit" }, 0],
  ["what came beyond the price", { status: "shipped", paidBdt: 1_200 }, 200],
])("to give back: %s", (_what, fields, dueBdt) => {
  // Rows without their own paidBdt count as fully paid; the last one raises it to 1,200.
  expect(refundDueBdt(toOrder("o1", { totalBdt: 1_000, paidBdt: 1_000, ...fields }))).toBe(dueBdt);
});

// A reported extra gets to 0 by subtraction, 300 - 300, but a paid one by its status alone, with
// nothing recorded.
test.each([
  ["due", 0, 300],
  ["due", 250, 50],
  ["reported", 300, 0],
  ["paid", 0, 0],
])("of ৳300 for the real weight, %s with ৳%i paid, ৳%i are due", (extraStatus, paid, due) => {
  const weighIn = { outcome: "extra", amountBdt: 300, extraStatus, extraPaidBdt: paid };
  expect(extraDueBdt(toOrder("o1", { weighIn }))).toBe(due);
});
