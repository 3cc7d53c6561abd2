/*
 * Checks the money rules of an order and the documents made from it, without a database or a page.
 * One placed order of 6,320 Taka serves as the base, and each case lays its own changes over it
 * before calling the function under test. The cases follow an order from placing through payment
 * to its invoice and receipt, including cancellation.
 */
import { expect, test } from "vitest";
import { toDailyItem } from "../../picks/daily-item";
import { buildPicksInvoiceData, buildPicksReceiptData } from "./picks-documents";
import {
  isPayable,
  newPicksOrder,
  newPicksOrderNumber,
  offersAdvance,
  splitPayment,
  toPicksLine,
  toPicksOrder,
} from "./picks-order";

/**
 * Only the pen is ordered twice, so the lines are 2 × 1,500 = 3,000 and 1 × 3,200, which gives the
 * subtotal of 6,200.
 */
const item = (id: string, totalBDT: number) =>
  toPicksLine(toDailyItem(id, { name: id, totalBDT }), id === "pen" ? 2 : 1);

const placed = newPicksOrder(
  {
    customer: { name: "Mina", mobile: "01711000077", email: "", address: "Road 5", city: "Dhaka" },
    items: [item("pen", 1_500), item("ink", 3_200)],
    deliveryMethod: "courier_dhaka",
    advancePct: 50,
  },
  "ZR-ORD-20250305-4821",
  null,
);
/**
 * The changes are spread last, so they win over the placed order. Passing through toPicksOrder
 * gives the builders the same shape as a record that was read from storage.
 */
const order = (changes: object) => toPicksOrder("o1", { ...placed, createdAt: 0, ...changes });

test("an order begins with all of its money due", () => {
  expect(placed).toMatchObject({
    subtotalBDT: 6_200,
    deliveryFeeBDT: 120,
    grandTotalBDT: 6_320,
    isGuest: true,
    amountDueNowBDT: 6_320,
    amountOnDeliveryBDT: 0,
    paymentStatus: "awaiting_confirmation",
  });
  // Months count from 0 in a Date, so 2 is March. The last part runs from 1000 to 9999 and never
  // begins with 0.
  expect(newPicksOrderNumber(new Date(2025, 2, 5))).toMatch(/^ZR-ORD-20250305-[1-9]\d{3}$/);
});

test("an advance is a part, in whole Taka", () => {
  // Half of 1,001 is 500.5, which rounds up to 501. The rest is found by subtraction, so both
  // parts still add up to 1,001.
  expect(splitPayment(order({ grandTotalBDT: 1_001 }), "advance")).toEqual({
    amountDueNowBDT: 501,
    amountOnDeliveryBDT: 500,
  });
  // 0 and 100 percent leave nothing to split, so neither is offered as an advance.
  expect([0, 1, 50, 99.5, 100].map((advancePct) => offersAdvance({ advancePct }))).toEqual([
    ...[false, true, true, true, false],
  ]);
});

test("nobody is asked to pay before staff have confirmed, after paying, or once it is cancelled", () => {
  const asked = (paymentStatus: string, orderStatus = "confirmed") =>
    isPayable({ paymentStatus, orderStatus });
  expect(asked("payment_pending")).toBe(true);
  expect(asked("payment_pending", "cancelled")).toBe(false);
  // The arrow function matters: if asked were passed directly, the array index would arrive as its
  // orderStatus.
  expect(["awaiting_confirmation", "paid", "verified"].some((status) => asked(status))).toBe(false);
});

/**
 * Half of 6,320, so 3,160 now and 3,160 on delivery.
 */
const advance = { ...splitPayment(placed, "advance"), paymentPlan: "advance" };

// The columns are the payment status, the changes, the amount paid, the amount due and whether the
// invoice counts as paid. A verified advance doesn't count, because 3,160 is still open.
test.each([
  ["payment_pending", {}, 0, 6_320, false],
  ["paid", advance, 3_160, 3_160, false],
  ["paid", {}, 6_320, 0, false],
  ["verified", advance, 3_160, 3_160, false],
  ["verified", {}, 6_320, 0, true],
])("the invoice of an order that is %s", (paymentStatus, changes, paid, due, isPaid) => {
  const invoice = buildPicksInvoiceData(order({ paymentStatus, ...changes }), null);
  expect(invoice).toMatchObject({ amountPaidBDT: paid, amountDueBDT: due, isPaid });
});

test("an invoice names no number that only fills the field", () => {
  const instructionsOf = (bkashNumber: string) =>
    buildPicksInvoiceData(order({}), { bkashNumber, bank: null }).paymentInstructions;
  // The order still owes 6,320, so instructions are due, and the empty object comes from the
  // rejected number alone.
  expect(instructionsOf("01700000000")).toEqual({});
  expect(instructionsOf("01811555010")).toEqual({ bkashNumber: "01811555010" });
});

test("the invoice of a cancelled order asks for no money", () => {
  // Without the cancellation this status would leave 6,320 due and print the bKash number.
  const cancelled = order({ orderStatus: "cancelled", paymentStatus: "payment_pending" });
  const payment = { bkashNumber: "01811555010", bank: null };
  expect(buildPicksInvoiceData(cancelled, payment)).toMatchObject({
    amountDueBDT: 0,
    isPaid: false,
    paymentStatusLabel: "Cancelled",
    paymentInstructions: {},
  });
});

test("the invoice of an order that was reported as paid asks for no money", () => {
  const payment = { bkashNumber: "01811555010", bank: null };
  expect(buildPicksInvoiceData(order({ paymentStatus: "paid" }), payment)).toMatchObject({
    amountPaidBDT: 6_320,
    isPaid: false,
    moneyBoxes: true,
    paymentInstructions: {},
  });
});

test("a receipt says what is still to be paid", () => {
  const paid = { ...advance, paymentMethod: "bkash", bkashTrxId: "9AF3XYZ123" };
  expect(buildPicksReceiptData(order(paid))).toMatchObject({
    amountPaidBDT: 3_160,
    paymentMethodLabel: "bKash",
    transactionRef: "9AF3XYZ123",
    summaryLabel: "2 items — Order ZR-ORD-20250305-4821",
    totals: { balanceBDT: 3_160 },
  });
});
