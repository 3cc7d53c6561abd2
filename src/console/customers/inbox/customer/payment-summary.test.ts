/*
 * Checks the payment message against four orders that cover the ways in which a balance is found:
 * sent as zero, sent as a part of the total, and not sent at all. The first test compares the
 * whole English text, the second the first and last line in each language.
 */
import { expect, test } from "vitest";
import type { Customer360, CustomerOrder } from "../../../../staff/customer-record";
import { paymentSummary, totalDue } from "./payment-summary";

/**
 * The cast allows orders with just the fields that the summary reads.
 */
const order = (ref: string, fields: Partial<CustomerOrder>) =>
  ({ ref, title: "Camera", totalBdt: 1_000, status: "confirmed", ...fields }) as CustomerOrder;

const AWAITING = { status: "awaiting_bkash_confirmation" } as const;

/**
 * PAID and COD owe 0, PART owes 7,000 of its 12,000, and OLD counts with its full 1,000: 8,000 in
 * all.
 */
const ORDERS = [
  order("PAID", { dueBdt: 0 }),
  order("COD", { ...AWAITING, dueBdt: 0 }),
  order("PART", { ...AWAITING, title: "A".repeat(60), totalBdt: 12_000, dueBdt: 7_000 }),
  // An older back end doesn't send the open balance.
  order("OLD", AWAITING),
];

const customer = {
  name: "Mina Rahman",
  orders: ORDERS,
  stats: { spentBdt: 1_000 },
} as Customer360;

test("a customer is asked for what is still to be sent, never for cash at the door", () => {
  expect(totalDue(ORDERS)).toBe(8_000);
  expect(paymentSummary({ lang: "en", name: "" }, customer, "01811555010")).toBe(
    [
      "Hi Mina, here is your Zemora summary:",
      `• #PART ${"A".repeat(50)} — ৳7,000`,
      "• #OLD Camera — ৳1,000",
      "Paid so far: ৳1,000",
      "Due now: ৳8,000",
      "bKash (Send Money): 01811555010 — please send the TrxID after paying.",
    ].join("\n"),
  );
});

test.each([
  ["en", "Hi, here is your Zemora summary:", "Due now: ৳8,000"],
  ["banglish", "Apnar Zemora hishab:", "Baki: ৳8,000"],
  ["bn", "আপনার Zemora হিসাব:", "বাকি: ৳8,000"],
] as const)(
  "in %s without a name or a number, the summary ends with what is due",
  (lang, first, last) => {
    // An empty number leaves out the bKash line, which makes the amount due the last line.
    const lines = paymentSummary({ lang, name: "" }, { ...customer, name: "" }, "").split("\n");
    expect([lines[0], lines.at(-1)]).toEqual([first, last]);
  },
);
