/*
 * Checks what orderJournal reports for a delivered order: who gave money to whom, how much, and
 * which record stands behind it. One order is paid in advance, the other in cash, which turns
 * round who owes whom at the end.
 */
import { expect, test } from "vitest";
import { toOrder } from "./order";
import { type JournalLine, orderJournal } from "./order-journal";

const brief = ({ from, to, amountBdt, for: what, record }: JournalLine) =>
  `${what}: ${from} → ${to} ${amountBdt}, ${record}`;

const sale = { kind: "shop", totalBdt: 1_000, sellerPayoutBdt: 900, status: "delivered" };

test("names the records behind an order's money", () => {
  const payments = [{ id: "p", amountBdt: 600, method: "bkash", ref: "9af3xyz123", atMs: 5 }];
  const refunds = [{ at: 9, amountBdt: 50, mode: "manual" }];
  const order = toOrder("o1", {
    ...sale,
    payments,
    refunds,
    refundedBdt: 50,
    paidBdt: 700,
    walletAppliedBdt: 300,
  });
  const { moved, due } = orderJournal(order, {
    arrived: [{ id: "bkash-9AF3XYZ123", trxId: "9AF3XYZ123" }],
    payouts: [{ id: "po1", orderIds: ["o1"], createdAt: 20 }],
    commissions: [{ path: "affiliateEarnings/o1", amountBdt: 12, paidAt: 0 }],
  });
  // Of the 700 paid, 600 has its own entry and finds its arrival although the ref is in lower
  // case. The other 100 names the order itself.
  expect(moved.map(brief)).toEqual([
    "payment: wallet → zemora 300, v4Orders/o1",
    "payment: buyer → zemora 600, incomingPayments/bkash-9AF3XYZ123",
    "payment: buyer → zemora 100, v4Orders/o1",
    "refund: zemora → buyer 50, v4Orders/o1",
    "sale: zemora → seller 900, v4Payouts/po1",
  ]);
  // A paidAt of 0 keeps the commission among what is due.
  expect(due.map(brief)).toEqual(["commission: zemora → affiliate 12, affiliateEarnings/o1"]);
});

test("lets the seller keep the cash, and owe the fee", () => {
  const { moved, due } = orderJournal(toOrder("o1", { ...sale, payChoice: "cod" }));
  expect(moved.map(brief)).toEqual(["cash at the door: buyer → seller 1000, v4Orders/o1"]);
  // The seller took 1,000 and is entitled to 900, so 100 goes back.
  expect(due.map(brief)).toEqual(["sale: seller → zemora 100, v4Orders/o1"]);
});
