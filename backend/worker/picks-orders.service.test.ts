/*
 * Runs the site's own calls for tracking, paying and chatting about an order against the worker,
 * and checks the results in the store behind it. Each test first writes order o1 with addOrder,
 * adding the state that it needs, because a new order can't be paid until it is confirmed.
 * Refusals are checked on both sides: the reason in the answer and the unchanged state in the
 * store.
 */
import { expect, test } from "vitest";
import { sendOrderChatMessage } from "../../src/chat/support/guest-chat";
import { newPicksOrder } from "../../src/older/picks/picks-order";
import {
  type PicksPayment,
  submitPicksOrderPayment,
  trackPicksOrder,
} from "../../src/older/picks/track-order";
import { Time } from "../platform/values";

const orderNumber = "ZR-ORD-20270101-1234";

/**
 * The changes are spread last, so a test can override any field. The odd price of 1,001 makes the
 * rounding of a 50% advance visible.
 */
function addOrder(changes: object) {
  const line = { itemId: "pen", name: "Pen", link: "", imageUrl: "", qty: 1, unitBDT: 1_001 };
  const order = newPicksOrder(
    {
      customer: { name: "Mina", mobile: "01711000077", email: "", address: "", city: "" },
      items: [{ ...line, lineBDT: 1_001, needsCustoms: false, isBig: false }],
      deliveryMethod: "hub_collect",
      advancePct: 50,
    },
    orderNumber,
    null,
  );
  const createdAt = new Time("2027-01-01T00:00:00Z");
  backend.store.write((batch) =>
    batch.set("orders/o1", { ...order, createdAt, updatedAt: createdAt, ...changes }),
  );
}

/**
 * The phone is the last four digits of the customer's mobile, 01711000077.
 */
const bkash: PicksPayment = {
  orderNumber,
  phone: "0077",
  paymentPlan: "advance",
  paymentMethod: "bkash",
  bkashTrxId: "9AF3XYZ123",
};
const CONFIRMED = { orderStatus: "confirmed", paymentStatus: "payment_pending" };
const stored = () => backend.store.get("orders/o1");

test("a guest opens an order with its digits, and sees its times", async () => {
  addOrder({});
  // The time comes back as milliseconds: Date.UTC(2027, 0) is the same midnight that addOrder
  // stores.
  expect(await trackPicksOrder(orderNumber, "0077")).toMatchObject({
    ok: true,
    data: { id: "o1", createdAt: Date.UTC(2027, 0), grandTotalBDT: 1_001 },
  });
  const refused = { ok: false, reason: "Order not found." };
  // Wrong digits for a real order and a number that doesn't exist get the same refusal, so the
  // answer doesn't reveal which orders exist.
  const wrong = [trackPicksOrder(orderNumber, "1234"), trackPicksOrder("ZR-ORD-1", "0077")];
  for (const answer of await Promise.all(wrong)) {
    expect(answer).toMatchObject({
      ...refused,
      reason: expect.objectContaining({ en: refused.reason }),
    });
  }
});

test("a repeated payment report counts once", async () => {
  addOrder(CONFIRMED);
  expect(await submitPicksOrderPayment(bkash)).toMatchObject({ ok: true });
  // Half of 1,001 is 500.5. The advance is rounded up to 501 and the delivery gets the remaining
  // 500, so the two still add up to the total.
  const paid = { paymentStatus: "paid", amountDueNowBDT: 501, amountOnDeliveryBDT: 500 };
  expect(stored()).toMatchObject({ ...paid, paymentMethod: "bkash", bkashTrxId: "9AF3XYZ123" });

  // Once the payment is verified, the same report still succeeds but must not set the status back
  // to paid. A different transaction ID is refused.
  backend.store.write((batch) => batch.update("orders/o1", { paymentStatus: "verified" }));
  expect(await submitPicksOrderPayment(bkash)).toMatchObject({ ok: true });
  expect(await submitPicksOrderPayment({ ...bkash, bkashTrxId: "OTHER1" })).toMatchObject({
    ok: false,
    reason: "A payment was already reported for this order.",
  });
  expect(stored()).toMatchObject({ ...paid, paymentStatus: "verified" });
});

// Each row holds the end of the test's name, the order's state, the changes to the bKash report
// and the expected reason. The first order is new and so not confirmed, and the last slip lies in
// the folder of order o2 while the payment is for o1.
test.each([
  ["before it is confirmed", {}, {}, "This order is not ready for payment yet."],
  [
    "after it was cancelled",
    { ...CONFIRMED, orderStatus: "cancelled" },
    {},
    "This order was cancelled. Please contact Zemora support.",
  ],
  [
    "in part where it has to be whole",
    { ...CONFIRMED, advancePct: 0 },
    {},
    "This order can only be paid in full.",
  ],
  ["without an id", CONFIRMED, { bkashTrxId: " 12 " }, "Please enter your bKash Transaction ID."],
  [
    "with another order's slip",
    CONFIRMED,
    { paymentMethod: "bank", slipPath: "orders/o2/slip.jpg" },
    "Please upload your deposit slip.",
  ],
] as const)("nobody pays %s", async (_when, state, changes, reason) => {
  addOrder(state);
  // Comparing the whole record shows that a refused report leaves every field as it was.
  const before = stored();
  expect(await submitPicksOrderPayment({ ...bkash, ...changes })).toMatchObject({
    ok: false,
    reason,
  });
  expect(stored()).toEqual(before);
});

test("a payment used by another order can't pay for an older one", async () => {
  addOrder(CONFIRMED);
  // The other order is verified with this transaction, and the incoming payment is already
  // matched, so its 501 taka are spent.
  backend.documents.setAll([
    ["orders/o0", { bkashTrxId: "9AF3XYZ123", amountDueNowBDT: 501, paymentStatus: "verified" }],
    ["incomingPayments/p1", { trxId: "9AF3XYZ123", amountBdt: 501, matched: true }],
  ]);
  // Lower case and spaces must not make the ID look new: it still has to be recognised as
  // 9AF3XYZ123.
  const typed = { ...bkash, bkashTrxId: " 9af3 xyz123" };
  expect(await submitPicksOrderPayment(typed)).toMatchObject({
    ok: false,
    reason: "This transaction ID was already used for another order.",
  });
  expect(stored()).toMatchObject(CONFIRMED);
});

test("a guest's chat moves to the account that takes over the order", async () => {
  addOrder({});
  // The order has no chat yet, so this first message creates it, while the order still belongs to
  // a guest.
  const { data } = (await sendOrderChatMessage(orderNumber, "0077", "Any news?")) as {
    data: { chatId: string };
  };
  backend.store.write((batch) => batch.update("orders/o1", { userId: "mina", isGuest: false }));
  // Only the order was changed above, and the chat follows on its own a little later, so the test
  // polls instead of reading once.
  await expect
    .poll(() => backend.store.get(`chats/${data.chatId}`))
    .toMatchObject({ customer: { uid: "mina", name: "Mina" } });
});
