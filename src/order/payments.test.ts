/*
 * Checks how recorded payments are cleaned, summed up, compared for duplicates and validated. The
 * `payment` helper builds stored entries, whose amount may have any type because stored data is
 * not trusted to be well formed. Times are fixed numbers, so the results do not depend on the
 * clock.
 */
import { expect, it, test } from "vitest";
import {
  findDuplicatePayment,
  normalizeOrderPayments,
  summarizeOrderPayments,
  validateRecordedPayment,
  validateUndoPaymentReason,
} from "./payments";

const NOW = 1_800_000_000_000;
const SECOND = 1_000;

const payment = (amountBdt: unknown, more: object = {}) => ({
  id: "p",
  amountBdt,
  atMs: 1,
  ...more,
});
/**
 * Spread into a payment to mark it as undone, which takes it out of sums and duplicate checks.
 */
const voided = { by: "Sadia", atMs: 2, reason: "entered twice" };

it("cleans stored payments, the oldest first", () => {
  // The entry without an id, the one with amount "0" and the null are dropped. In the last one,
  // 99.6 rounds to 100, the unknown method becomes "other" and the numeric reference becomes text.
  const stored = [
    payment(50, { id: "late", atMs: 9 }),
    payment(100, { id: "" }),
    payment("0"),
    null,
    payment(99.6, { method: "upay", ref: 1234 }),
  ];
  expect(normalizeOrderPayments(stored)).toEqual([
    {
      id: "p",
      amountBdt: 100,
      method: "other",
      ref: "1234",
      note: "",
      by: "",
      atMs: 1,
      voided: null,
    },
    expect.objectContaining({ id: "late" }),
  ]);
  expect(normalizeOrderPayments("none")).toEqual([]);
});

// The rows sit on the borders. With 9,000 due, 4,499 rounds to 50 percent but misses the advance
// of 4,500; with 9,001 due, half is rounded down, so 4,500 is enough. 8,999 of 9,000 would round
// to 100 percent and is held at 99.
test.each([
  [10_000, 1_000, [payment(4_500), payment(2_000, { voided })], 4_500, 50, "advance"],
  [10_000, 1_000, [payment(4_499)], 4_501, 50, "part"],
  [9_001, 0, [payment(4_500)], 4_501, 50, "advance"],
  [9_000, 0, [payment(8_999)], 1, 99, "advance"],
  [9_000, 0, [payment(9_000)], 0, 100, "paid"],
  [9_000, 0, [], 9_000, 0, "unpaid"],
  [0, 0, [], 0, 0, "unpaid"],
  [0, 0, [payment(500)], 0, 100, "paid"],
])("of ৳%i with ৳%i from the wallet", (totalBdt, walletAppliedBdt, payments, due, pct, state) => {
  expect(summarizeOrderPayments({ totalBdt, walletAppliedBdt, payments })).toMatchObject({
    dueBdt: due,
    pctPaid: pct,
    state,
  });
});

// A typed reference decides alone, even if amount and method differ. Without one, amount, method
// and time count: 179 seconds is within the three minutes, 180 is not.
test.each<[string, object, { ref: string; amountBdt: number; method: string }, string | null]>([
  [
    "the same reference, written in another way",
    { ref: "9af3x", by: "Sadia", method: "bkash" },
    { ref: " ৯AF 3X ", amountBdt: 7, method: "nagad" },
    "TrxID / reference 9AF3X is already recorded (৳500 by Sadia). If that one was wrong, undo it first.",
  ],
  [
    "the same amount 2:59 later",
    { method: "cash", by: "Sadia", atMs: NOW - 179 * SECOND },
    { ref: "", amountBdt: 500, method: "cash" },
    "Sadia recorded the same ৳500 a moment ago, so it isn’t counted again. If the customer really paid twice, type the reference.",
  ],
  [
    "the same amount 3 minutes later",
    { method: "cash", atMs: NOW - 180 * SECOND },
    { ref: "", amountBdt: 500, method: "cash" },
    null,
  ],
  [
    "what was undone",
    { ref: "9AF3X", method: "bkash", voided },
    { ref: "9AF3X", amountBdt: 500, method: "bkash" },
    null,
  ],
])("warns of a payment that is there already: %s", (_what, recorded, next, warning) => {
  expect(findDuplicatePayment([payment(500, recorded)], next, NOW)).toBe(warning);
});

// The rows follow the order of the checks: amount, remaining debt, method, reference. Cash passes
// without a reference, while a phone method needs at least 4 characters.
test.each([
  ["", 500, "cash", "", "Type the amount that arrived, in taka."],
  ["-5", 500, "cash", "", "Type the amount that arrived, in taka."],
  ["5", 0, "cash", "", "This order is already fully paid."],
  [
    "600",
    500,
    "cash",
    "",
    "That is more than the ৳500 still due. Check the amount (or change the order price first).",
  ],
  ["500", 500, "upay", "", "Pick how it was paid."],
  ["500", 500, "nagad", "abc", "Type the TrxID from the bKash / Nagad message."],
  ["500", 500, "cash", "", null],
])("checks ৳%s of %i by %s with reference %j", (amount, dueBdt, method, ref, error) => {
  expect(validateRecordedPayment(amount, { dueBdt }, method, ref)).toBe(error);
});

it("asks why a payment is undone", () => {
  // Only 2 characters remain after trimming, one fewer than required.
  expect(validateUndoPaymentReason(" no ")).toBe(
    'Write why you are undoing it (e.g. "entered twice").',
  );
  expect(validateUndoPaymentReason("wrong order")).toBeNull();
});
