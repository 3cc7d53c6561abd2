/*
 * Checks the figures on receipts and invoices by reading raw data with `toQuotation` and passing
 * the result to `toReceipt` or `toInvoice`. No PDF is drawn and nothing is downloaded or logged.
 */
import { expect, test } from "vitest";
import { toQuotation } from "../../../../older/quotation/quotation";
import { toInvoice, toReceipt } from "./bill-documents";

const payment = (id: string, amountBDT: number, day: number) => ({
  id,
  amountBDT,
  method: "nagad",
  ref: "",
  note: "",
  by: "sadia",
  atMs: Date.UTC(2026, 0, day),
});

const [first, second, third] = [
  payment("a", 2_000, 3),
  payment("b", 3_000, 5),
  payment("c", 1_000, 9),
];

/**
 * Imitates a stored document, with an `id` and a `data` method, so the tests also cover how
 * payments are put in order on reading.
 */
const billed = (grandTotal: number, ...payments: object[]) =>
  toQuotation({
    id: "q",
    data: () => ({ quoteNumber: "ZR-1", productName: "Pen", grandTotal, payments }),
  });

test("receipts tell how the bill stood with each payment, also after one was removed", () => {
  const totals = (...payments: object[]) =>
    payments.map((_payment, at) => {
      const { receiptNumber, totals } = toReceipt(billed(6_000, ...payments), at);
      return [receiptNumber, totals.paidToDateBDT, totals.balanceBDT];
    });
  // The payments go in as third, first, second and come out by date. Paid to date grows from 2,000
  // to 5,000 to 6,000, which leaves 4,000, 1,000 and 0.
  expect(totals(third, first, second)).toEqual([
    ["RCPT-ZR-1-1", 2_000, 4_000],
    ["RCPT-ZR-1-2", 5_000, 1_000],
    ["RCPT-ZR-1-3", 6_000, 0],
  ]);
  // Receipt numbers follow the position, so they start at 1 again without the first payment.
  expect(totals(second, third)).toEqual([
    ["RCPT-ZR-1-1", 3_000, 3_000],
    ["RCPT-ZR-1-2", 4_000, 2_000],
  ]);
});

// 5,000 of 6,000 is 83.3%, shown as 83%. Paying 7,000 leaves 0 due, not minus 1,000; the excess
// goes into the notes.
test.each([
  [[], null, 6_000, "Awaiting payment", undefined],
  [[first, second], "partial", 1_000, "Partly paid (83%)", undefined],
  [[first, second, third], "paid", 0, "Paid in full", undefined],
  [[payment("a", 7_000, 3)], "paid", 0, "Paid in full", "Tk 1,000 has been paid beyond the total."],
])(
  "an invoice after the payments %#",
  (payments, stamp, amountDueBDT, paymentStatusLabel, notes) => {
    const invoice = toInvoice(billed(6_000, ...payments), {});
    expect(invoice).toMatchObject({ stamp, amountDueBDT, paymentStatusLabel });
    expect(invoice.notes).toBe(notes);
    expect(invoice.payments).toHaveLength(payments.length);
  },
);
