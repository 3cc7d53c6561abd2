/*
 * Checks the sums of a quotation's bill, the advance a customer may be asked for, the limits of a
 * payment and the reading of stored payments. The functions are called directly with plain values.
 * The bill `partly` is shared by the tests of advances and payments.
 */
import { expect, test } from "vitest";
import {
  advanceAmountFor,
  billStatusLabel,
  computeQuotationBill,
  normalizeQuotationPayments,
  validatePaymentAmount,
} from "./bill";

const paid = (...amounts: number[]) => amounts.map((amountBDT) => ({ amountBDT }));

// Each row has the total, the payments, the due amount and the label. Without a payment the status
// is unpaid even when nothing is due, and a total that isn't a number counts as 0.
test.each([
  [10_000, [], 10_000, "Awaiting payment"],
  [10_000, [3_000], 7_000, "Partly paid (30%)"],
  [10_000, [3_000, 7_000], 0, "Paid in full"],
  // A revision has lowered the total after the payment.
  [2_000, [3_000], 0, "Paid in full"],
  [0, [], 0, "Awaiting payment"],
  [-500, [], 0, "Awaiting payment"],
  [Number.NaN, [100], 0, "Paid in full"],
])("of ৳%s with %j paid, ৳%i are due", (total, amounts, dueBDT, label) => {
  const bill = computeQuotationBill(total, paid(...amounts));
  expect(bill.dueBDT).toBe(dueBDT);
  expect(billStatusLabel(bill)).toBe(label);
});

/**
 * 7,000 of 10,000 Taka are still due.
 */
const partly = computeQuotationBill(10_000, paid(3_000));

// A percentage is taken of the whole total, not of the rest: 50 % is 5,000, not 3,500. 250 % is
// first limited to 100 %, then to the 7,000 due.
test.each([
  [{ pct: 50 }, 5_000],
  [{ pct: 70 }, 7_000],
  [{ pct: 250 }, 7_000],
  [{ pct: Number.NaN }, 0],
  [{ amountBDT: 4_000.4 }, 4_000],
  [{ amountBDT: 9_000 }, 7_000],
])("an advance of %j", (asked, amount) => {
  expect(advanceAmountFor(partly, asked)).toBe(amount);
});

test("an advance in percent is rounded up to whole Taka", () => {
  // 33 % of 999 is 329.67.
  expect(advanceAmountFor(computeQuotationBill(999, []), { pct: 33 })).toBe(330);
});

test.each([
  [0, "Enter the amount received."],
  [Number.NaN, "Enter the amount received."],
  [10.5, "Use whole taka."],
  [8_000, "That is more than what is due (Tk 7,000)."],
  [7_000, null],
])("a payment of %s", (amount, problem) => {
  expect(validatePaymentAmount(amount, partly)).toBe(problem);
  // This doesn't depend on the row: with nothing due, even 1 Taka gets its own message.
  expect(validatePaymentAmount(1, computeQuotationBill(5, paid(5)))).toMatch(/already fully paid/);
});

test("payments are read whatever is stored, the earliest first", () => {
  const stored = [
    { id: "late", amountBDT: "1200.4", method: "cheque", atMs: 9, ref: "x".repeat(80) },
    { id: "early", amountBDT: 500, method: "cash", atMs: 3 },
    { id: "", amountBDT: 500 },
    { id: "nothing", amountBDT: 0 },
    null,
  ];
  // The entries without an id or an amount are dropped, and the unknown method "cheque" becomes
  // "other".
  const payments = normalizeQuotationPayments(stored);
  expect(payments.map(({ id, amountBDT, method }) => [id, amountBDT, method])).toEqual([
    ["early", 500, "cash"],
    ["late", 1_200, "other"],
  ]);
  expect(payments[1]?.ref).toHaveLength(60);
  expect(normalizeQuotationPayments("none")).toEqual([]);
});
