/*
 * Covers the two decisions that staff rely on here: which order suggestOrder picks for a payment
 * and why, and what allocationPreview says that the money would do. Both run on real orders built
 * by toOrder, with small defaults that each case overrides.
 */
import { expect, test } from "vitest";
import { INCOMING_PAYMENT } from "../../../order/incoming-payment";
import { toOrder } from "../../../order/order";
import { allocationPreview } from "./allocation-preview";
import { suggestOrder } from "./suggest-order";

const order = (id: string, fields: object = {}) =>
  toOrder(id, {
    kind: "proxy",
    status: "awaiting_bkash_confirmation",
    totalBdt: 1_000,
    buyerId: "mina",
    buyerPhone: "+880 1711-000001",
    ...fields,
  });

/**
 * The ৳700 differs from the default total of ৳1000, so an order matches by its sum only if a case
 * arranges that. The sender is the default buyer's number written in another way, which
 * isSamePhone has to see through.
 */
const payment = (fields: object = {}) => ({
  id: "p",
  ...INCOMING_PAYMENT({ trxId: "9AF3XYZ123", amountBdt: 700, sender: "01711000001", ...fields }),
});

/**
 * Two of these make ৳700 together, while neither does alone. They have no phone, so only the sum
 * can speak for them.
 */
const checkout = { checkoutGroupId: "g", buyerPhone: "", totalBdt: 350 };
/**
 * Shares neither phone nor sum with the payment, so it must never be picked.
 */
const others = [order("other", { buyerPhone: "01811000002", totalBdt: 5_000 })];

// Expected is the order's id with its reasons, or null for no match. The reported order wins with
// 9 + 2 = 11 against 3 + 2 = 5 for the same sum and phone. The order that is paid twice wins with
// 3 + 1 = 4 against 2 for an open one with the same phone.
test.each<[string, object, ReturnType<typeof order>[], expected: string | null]>([
  ["nobody's", {}, others, null],
  ["its sender's", {}, [...others, order("hers")], "hers: same phone"],
  [
    "the unpaid one of several of a customer",
    {},
    [order("paid", { status: "processing" }), order("open")],
    "open: same phone",
  ],
  ["an ended one", {}, [...others, order("ended", { status: "cancelled" })], "ended: same phone"],
  [
    "the sum of a whole checkout",
    { sender: "" },
    [order("a", checkout), order("b", checkout)],
    "a: same sum",
  ],
  [
    "the one that was reported for it before all others",
    {},
    [order("hers", { totalBdt: 700 }), order("named", { reportedTrxIds: ["9AF3XYZ123"] })],
    "named: reported for it, same phone",
  ],
  [
    "the order that it pays twice before one with another sum",
    {},
    [
      order("open", { totalBdt: 1_600 }),
      order("paid", {
        status: "processing",
        payments: [{ id: "a", ref: "9AF3XYZ122", amountBdt: 700, atMs: 1 }],
      }),
    ],
    "paid: paid twice?, same phone",
  ],
  ["none that is paid in cash", {}, [order("cash", { payChoice: "cod" })], null],
])("money fits %s", (_what, fields, orders, expected) => {
  const fitting = suggestOrder(payment(fields), orders);
  // A missing match stays null here, so it can be compared with an expected null.
  expect(fitting && `${fitting.order.id}: ${fitting.why}`).toBe(expected);
});

/**
 * Written out again because the preview keeps its own wording private; a change there has to be
 * made here too.
 */
const BACK = "goes on “Refunds due”, and the customer reads that it comes back";

test.each<[amountBdt: number, object, text: string]>([
  [1_000, {}, "Pays the order in full, and begins it. The customer is told."],
  [600, {}, "Pays a part of the order, and begins it. ৳400 stays due. The customer is told."],
  [300, {}, "Pays a part of the order. ৳700 stays due."],
  [
    1_200,
    {},
    `Pays the order in full, and begins it. The customer is told. ৳200 is too much: it ${BACK}.`,
  ],
  [700, { status: "processing" }, `Nothing is due on this order: the money ${BACK}.`],
  [700, { status: "cancelled" }, `This order is cancelled: the money ${BACK}.`],
  [700, { customsCheck: "pending" }, "Confirm the customs of this order first."],
  [
    300,
    {
      status: "processing",
      weighIn: { outcome: "extra", amountBdt: 300, extraStatus: "due" },
    },
    "Pays what the real weight costs more in full.",
  ],
])("what ৳%i would do on an order with %j", (amountBdt, fields, text) => {
  // No other orders are passed, so the texts speak of “the order” and not of several parcels.
  expect(allocationPreview(order("o", fields), [], amountBdt)).toBe(text);
});
