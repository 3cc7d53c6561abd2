/*
 * Checks the invoice data of a whole checkout: amounts, status label and stamp, item and payment
 * rows, delivery date and notes. Every case goes through invoiceOf, which stores the given orders
 * under one checkout id, groups them and builds the invoice at a fixed time. The expected dates
 * and clock times follow from that one moment.
 */
import { expect, it, test } from "vitest";
import { toOrder } from "./order";
import { groupShopOrders, type ShopOrderGroup } from "./order-group";
import { buildShopInvoiceData } from "./order-invoice";

/**
 * This is 14:05 in Dhaka, the time that generatedLabel has to show.
 */
const now = Date.parse("2026-12-20T08:05:00Z");

function invoiceOf(...orders: object[]) {
  // Each order is placed 1 ms after the one before, so sorting by age keeps them as given, and the
  // id ending in 0 is the oldest.
  const stored = orders.map((fields, at) =>
    toOrder(`ab12cd34-${at}`, {
      checkoutGroupId: "ab12cd34ef",
      status: "confirmed",
      itemTitle: "Teapot",
      subtotalBdt: 900,
      deliveryFeeBdt: 100,
      totalBdt: 1_000,
      createdAt: now + at,
      ...fields,
    }),
  );
  return buildShopInvoiceData(groupShopOrders(stored)[0] as ShopOrderGroup, now);
}

const unpaid = { status: "awaiting_bkash_confirmation" };

// In "half", 400 of the first order and all 1,000 of the second make 1,400 paid and 600 due. Cash
// to come counts as due here, though the group's own dueBdt leaves it out. With every order ended
// nothing is due, yet there is no "paid" stamp.
test.each<[string, object[], paid: number, due: number, label: string, stamp: string | null]>([
  ["unpaid", [unpaid], 0, 1_000, "Payment pending", null],
  ["paid without a record", [{}], 1_000, 0, "Paid", "paid"],
  ["from wallet and bKash", [{ walletAppliedBdt: 300, paidBdt: 700 }], 1_000, 0, "Paid", "paid"],
  ["half", [{ ...unpaid, paidBdt: 400 }, {}], 1_400, 600, "Part paid", "partial"],
  ["held", [{ ...unpaid, customsCheck: "pending" }], 0, 1_000, "Checking the customs", null],
  ["cash to come", [{ payChoice: "cod" }], 0, 1_000, "Cash on Delivery", null],
  ["cancelled", [{ status: "cancelled" }], 0, 0, "Cancelled", null],
  ["refunded", [{ status: "refunded" }, { status: "cancelled" }], 0, 0, "Refunded", null],
])("the money of a checkout: %s", (_case, orders, paid, due, label, stamp) => {
  const invoice = invoiceOf(...orders);
  expect(invoice).toMatchObject({
    amountPaidBDT: paid,
    amountDueBDT: due,
    paymentStatusLabel: label,
    isPaid: stamp === "paid",
    stamp,
  });
});

it("lists what was bought and what was received, and leaves out what was cancelled", () => {
  const entry = { id: "p", amountBdt: 400, method: "bkash", ref: "12345678", atMs: now };
  const invoice = invoiceOf(
    { variantLabel: "Blue", quantity: 2, unitPriceBdt: 450, totalBdt: 1_200 },
    { status: "cancelled" },
    {
      status: "shipped",
      paidBdt: 400,
      payments: [entry, { ...entry, id: "wrong", voided: { by: "staff" } }],
    },
  );
  // Arrays must match in length, so two items and one payment prove that the cancelled order and
  // the voided payment are gone. The discount is 900 + 100 − 1,200 = −200 from the first order and
  // 0 from the shipped one.
  expect(invoice).toMatchObject({
    invoiceNumber: "ZS-AB12CD34",
    orderRef: "#AB12CD34",
    dateLabel: "20 December 2026",
    items: [
      { name: "Teapot (Blue)", qty: 2, unitBDT: 450, deliveryBDT: 100, lineTotalBDT: 1_000 },
      { name: "Teapot", detail: expect.stringMatching(/^Status: Arriving .* · Shipped\.$/) },
    ],
    discountBDT: -200,
    grandTotalBDT: 2_200,
    payments: [
      { dateLabel: "20 December 2026", methodLabel: "bKash", ref: "••••5678", amountBDT: 400 },
    ],
    generatedLabel: "Made from your live order on 20 December 2026, 14:05 (Dhaka time).",
  });
  // The link is written only while money is due, and leads to the oldest order.
  expect(invoice.notes).toContain("/account/orders/ab12cd34-0.");
  // The slowest order determines the progress of the checkout.
  expect(invoice.progress?.find(({ current }) => current)?.label).toBe("Payment confirmed");
});

it("says when everything was delivered", () => {
  // A deliveredAt of 0 stands for a delivery without a known time, which gives "Yes" in place of a
  // date. Otherwise the latest delivery counts, and one undelivered order removes the label.
  const delivered = (deliveredAt: number) => ({ status: "delivered", tracking: { deliveredAt } });
  const label = (...orders: object[]) => invoiceOf(...orders).deliveredLabel;
  expect(label(delivered(now), delivered(now - 1e9))).toBe("20 December 2026");
  expect(label(delivered(0))).toBe("Yes");
  expect(label(delivered(now), {})).toBeUndefined();
});

it("lists what the wallet paid beside what was sent", () => {
  const payments = [{ id: "p", amountBdt: 700, method: "bkash", ref: "12345678", atMs: now }];
  // The wallet row takes its time from paymentConfirmedAt, 1 ms after the transfer, so it is
  // listed second.
  const order = { walletAppliedBdt: 300, paidBdt: 700, payments, paymentConfirmedAt: now + 1 };
  const paid = invoiceOf(order).payments?.map((row) => [row.methodLabel, row.amountBDT]);
  expect(paid).toEqual([
    ["bKash", 700],
    ["Zem Wallet", 300],
  ]);
});

it("tells of money that went back for a part of the order", () => {
  const refunds = [{ at: now, amountBdt: 300, mode: "manual", refTrx: "9AF3XYZ123" }];
  const payments = [{ id: "p", amountBdt: 1_000, method: "bkash", ref: "12345678", atMs: now - 1 }];
  // The order stays "delivered", so it is still on the invoice; a fully refunded one would be left
  // out along with its rows.
  const invoice = invoiceOf({ status: "delivered", paidBdt: 1_000, payments, refunds });
  expect(invoice.payments?.map(({ methodLabel, amountBDT }) => [methodLabel, amountBDT])).toEqual([
    ["bKash", 1_000],
    ["Refund to you", -300],
  ]);
});
