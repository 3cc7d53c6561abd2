/*
 * Runs the staff's `adminOrderAction` against a test shop and checks what it leaves behind: the
 * stored order, the wallet, the buyer's and seller's notices and the staff notes. Each test starts
 * with one fresh unpaid order of Mina's. `change` brings it into the state a test needs by writing
 * to the store directly, past the rules of the actions, and `act` then sends the action as Sadia
 * unless another member is named. `stored` and `dueBdt` read the order anew each time, so a sum
 * needed for later comparison has to be kept in a variable first.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import type { OrderAction } from "../../../src/order/staff-actions";
import { ORDER_STAFF_NOTES, withStaffReasons } from "../../../src/order/staff-notes";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { cancelForgottenOrders, completeDeliveredOrders } from "./schedules";

let shop: TestShop;
let orderId: string;

const member = (name: string, permissions: Plain) => ({ name, status: "active", permissions });

// Rumi has every permission but may only view the marketplace, which is what the last test needs
// to see him refused.
beforeEach(async () => {
  shop = openShop({
    "adminUsers/sadia": member("Sadia", ALL_MANAGE_PERMISSIONS),
    "adminUsers/rumi": member("Rumi", { ...ALL_MANAGE_PERMISSIONS, marketplace: "view" }),
  });
  [orderId = ""] = await order(shop);
});
afterEach(() => shop.close());

const stored = (id = orderId) => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {});

const change = (changes: Plain, id = orderId) =>
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, changes));

const act = (action: OrderAction, uid = "sadia", id = orderId) =>
  shop.call(uid, "adminOrderAction", { orderId: id, ...action });

const dueBdt = () => orderMoney(stored()).dueBdt;

/** A Japan order for ৳1,000, which starts when half is paid. */
const makeProxy = () => change({ kind: "proxy", totalBdt: 1_000, deliveryFeeBdt: 0 });

const approve = (receivedBdt: number, more = {}): OrderAction => ({
  action: "approve_payment",
  receivedBdt,
  trxId: "SEENINBANK",
  acceptShort: false,
  ...more,
});

const pay = (amountBdt: number, ref: string): OrderAction => ({
  action: "record_payment",
  amountBdt,
  method: "bkash",
  ref,
  note: "",
});

const refund = (amountBdt: number, mode: "wallet" | "manual" = "wallet"): OrderAction => ({
  action: "refund",
  amountBdt,
  mode,
  reason: "Sold out in Japan",
});

it("approves a payment once, however many press", async () => {
  const due = dueBdt();
  // Both calls start before either has answered. Sadia's approval wins, and the owner's is
  // answered as done already, without a second notice or log entry. One taka too much still counts
  // as "exact", and the money is held in `paymentApproval`, so `payments` stays empty.
  const answers = await Promise.all([act(approve(due + 1)), act(approve(due + 1), "owner")]);
  expect(answers).toEqual([
    { ok: true, count: 1 },
    { ok: true, already: true },
  ]);
  expect(stored()).toMatchObject({
    status: "confirmed",
    paymentApproval: { byEmail: "sadia@example.com", receivedBdt: due + 1, verdict: "exact" },
    payments: [],
  });
  expect(dueBdt()).toBe(0);
  expect(shop.noticesOf("mina")).toEqual(["shop_order_created", "shop_payment_confirmed"]);
  expect(shop.store.find({ collection: "adminActivityLog", where: [] })).toHaveLength(1);
});

it("approves together what one payment is for, and takes back one of them", async () => {
  const [second = ""] = await order(shop);
  const report = { orderIds: [orderId, second], method: "bkash", trxId: "9AF3XYZ123", sender: "" };
  // `method` is given again because TypeScript widens it to `string` in `report`, while the call
  // expects the literal.
  await shop.call("mina", "reportPayment", { ...report, method: "bkash" });
  const due = dueBdt();
  // The report named both orders, so one approval of twice the sum confirms both, each with its
  // own `due`.
  expect(await act(approve(2 * due))).toEqual({ ok: true, count: 2 });
  expect([stored(), stored(second)]).toMatchObject([
    { status: "confirmed", paidBdt: due, paymentCheck: { status: "approved" } },
    { status: "confirmed", paidBdt: due, paymentCheck: { status: "approved" } },
  ]);

  // Only this order goes back to waiting. It then expects its own `due` and no longer the sum of
  // both, so the next approval counts one order.
  await act({ action: "undo_approval", reason: "Wrong account" });
  expect(stored(second).status).toBe("confirmed");
  expect(stored()).toMatchObject({ paymentCheck: { status: "waiting", expectedBdt: due } });
  expect(await act(approve(due))).toEqual({ ok: true, count: 1 });
});

it("begins with a short payment only when told to, and keeps the rest due", async () => {
  const due = dueBdt();
  // Two refusals come one after the other: first the missing ৳300 has to be accepted, then a
  // reason has to be given for accepting it.
  await expect(act(approve(due - 300))).rejects.toThrow("৳300 is missing");
  await expect(act(approve(due - 300, { acceptShort: true }))).rejects.toThrow("reason");
  shop.receive("SEENINBANK", due - 300);
  change({ payChoice: "" });
  await act(approve(due - 300, { acceptShort: true, note: "Rest on delivery" }));
  // Unlike a full approval, a short one leaves an entry in `payments`, which is how the remaining
  // 300 stays due.
  const payments = [{ amountBdt: due - 300, method: "bkash" }];
  expect(stored()).toMatchObject({ status: "confirmed", payments });
  expect(dueBdt()).toBe(300);
});

it("lowers the price to what was agreed as enough, until the approval is undone", async () => {
  const { totalBdt } = stored();
  // With `isEnough` the missing 50 is taken off the price and isn't kept as a debt: the total
  // falls by 50, the adjustment is -50 and nothing is due. Undoing the approval has to reverse
  // both figures, so the full total is due again.
  await act(approve(totalBdt - 50, { acceptShort: true, isEnough: true, note: "Agreed by phone" }));
  expect(stored()).toMatchObject({
    totalBdt: totalBdt - 50,
    adminAdjustmentBdt: -50,
    payments: [],
  });
  expect(dueBdt()).toBe(0);
  await act({ action: "undo_approval", reason: "Wrong order" });
  expect(stored()).toMatchObject({ totalBdt, adminAdjustmentBdt: 0, paymentApproval: null });
  expect(dueBdt()).toBe(totalBdt);
});

it("keeps the team's reasons where neither buyer nor seller reads them", async () => {
  const why = { reason: "He is the owner’s cousin" };
  await act(approve(dueBdt() - 50, { acceptShort: true, isEnough: true, note: why.reason }));
  // Joins the order with its separate staff notes, as staff see it. The reasons must appear in
  // this joined view and be absent from the order document itself.
  const seen = () => {
    const noted = ORDER_STAFF_NOTES(shop.store.get(`v4OrderStaffNotes/${orderId}`));
    return withStaffReasons(stored(), noted);
  };
  expect(seen()).toMatchObject({
    paymentApproval: { note: why.reason },
    priceAdjustments: [why],
  });
  await act({ action: "undo_approval", ...why });
  // The undo above has restored the full price, so this leaves exactly 100 for the next payment.
  // That one needs another reference, as the same one would be refused as already recorded.
  await act(pay(dueBdt() - 100, "9AF3XYZ123"));
  await act({ ...pay(100, "9AF3XYZ124"), note: why.reason } as OrderAction);
  await act({ action: "void_payment", paymentId: stored().payments[1]?.id ?? "", ...why });
  await act({ ...refund(10), ...why }, "owner");
  expect(seen()).toMatchObject({
    undoLog: [why],
    payments: [{ voided: null }, { note: why.reason, voided: why }],
    refunds: [why],
  });
  // The reason holds no character that JSON escapes, so searching the serialized order for it
  // finds it wherever it might be nested.
  expect(JSON.stringify(shop.store.get(`v4Orders/${orderId}`))).not.toContain(why.reason);
});

it("gives back what came beyond the price, and never more than came", async () => {
  const due = dueBdt();
  await act(approve(due + 500));
  await expect(act(refund(100))).rejects.toThrow("Only the owners");
  await expect(act(refund(due + 501), "owner")).rejects.toThrow("At most");
  // Two equal refunds sent at once must pay out only once, so the wallet ends at 500 and not at
  // 1,000.
  const twice = [act(refund(500), "owner"), act(refund(500), "owner")];
  expect((await Promise.allSettled(twice)).map(({ status }) => status)).toEqual([
    "fulfilled",
    "rejected",
  ]);
  expect(stored()).toMatchObject({ status: "confirmed", refundedBdt: 500 });
  expect(shop.store.get("v4Wallets/mina")).toMatchObject({ balanceBdt: 500 });
  const titles = () =>
    shop.store.find({ collection: "v4Notifications" }).map(({ data }) => data.title);
  expect(titles()).toContain("Part of your money is back");
  expect(titles()).not.toContain("Order refunded");
  // Together with the first 500 this returns all of `due + 500`, which turns the order into
  // "refunded". The "manual" mode leaves the wallet at 500.
  await act(refund(due, "manual"), "owner");
  expect(titles()).toContain("Order refunded");
  expect(stored().status).toBe("refunded");
  expect(orderMoney(stored())).toMatchObject({ dueBdt: 0, refundableBdt: 0 });
  expect(shop.store.get("v4Wallets/mina")).toMatchObject({ balanceBdt: 500 });
});

it("records an advance, the rest, and takes back what was entered twice", async () => {
  makeProxy();
  // Half of 1,000 is enough for a proxy order to start, so 500 confirms it at once.
  expect(await act(pay(500, "8AAA111"))).toEqual({
    ok: true,
    amountBdt: 500,
    paidBdt: 500,
    dueBdt: 500,
    confirmed: true,
  });
  // References are compared without regard to case or spaces, so all three spellings are the same
  // payment.
  await expect(act(pay(500, "8aaa111"))).rejects.toThrow("already recorded");
  await expect(act(pay(500, "8AAA 111"))).rejects.toThrow("already recorded");
  await expect(act(pay(501, "8BBB222"))).rejects.toThrow("more than the ৳500 still due");
  await act(pay(100, "8BBB222"));
  const [first, second] = stored().payments;
  const undo = (paymentId = ""): OrderAction => ({
    action: "void_payment",
    paymentId,
    reason: "Entered twice",
  });
  // Without the 100 the order still has 500, exactly half, and stays confirmed. Without the 500 it
  // has nothing and goes back to waiting.
  expect(await act(undo(second?.id))).toMatchObject({ statusNow: "confirmed" });
  expect(await act(undo(first?.id))).toMatchObject({ statusNow: "awaiting_bkash_confirmation" });
  await expect(act(undo(first?.id))).rejects.toThrow("Sadia has undone this payment already");
  expect(dueBdt()).toBe(1_000);
  expect(shop.noticesOf("mina")).toEqual(["order_confirmed", "shop_order_created"]);
});

it("frees a payment that was recorded for the wrong customer", async () => {
  makeProxy();
  shop.receive("8AAA111", 600);
  await act(pay(600, "8aaa 111"));
  const paymentId = stored().payments[0]?.id ?? "";
  await act({ action: "void_payment", paymentId, reason: "Another customer's" });
  // The order must forget the transaction entirely, in the report as well as in the lists of
  // references. Then the buyer it belongs to can report it and have it matched.
  expect(stored()).toMatchObject({ paymentReport: null, bkashTrxId: "", reportedTrxIds: [] });

  const [ofRafiq = ""] = await order(shop);
  change({ buyerId: "rafiq" }, ofRafiq);
  const report = { orderIds: [ofRafiq], method: "bkash" as const, trxId: "8AAA111", sender: "" };
  expect(await shop.call("rafiq", "reportPayment", report)).toMatchObject({ matched: true });
});

it("gives money to whom it belongs when another customer had claimed it", async () => {
  const due = dueBdt();
  const [ofRafiq = ""] = await order(shop);
  // `order` places orders for Mina, so the second one is handed to Rafiq here.
  change({ buyerId: "rafiq" }, ofRafiq);
  const report = { orderIds: [orderId], method: "bkash" as const, trxId: "8AAA111", sender: "" };
  await shop.call("mina", "reportPayment", report);
  shop.receive("8AAA111", due);
  expect(stored().status).toBe("confirmed");
  // Mina's report has already matched the money to her order. Staff can't give it to Rafiq until
  // that payment is undone.
  await expect(act(pay(due, "8AAA111"), "sadia", ofRafiq)).rejects.toThrow("another customer");

  const paymentId = stored().payments[0]?.id ?? "";
  await act({ action: "void_payment", paymentId, reason: "Rafiq has sent it" });
  expect(stored().status).toBe("awaiting_bkash_confirmation");
  expect(await act(pay(due, "8AAA111"), "sadia", ofRafiq)).toMatchObject({ confirmed: true });
  // Mina's old report must not claim the money again once it has gone to Rafiq.
  expect(stored().status).toBe("awaiting_bkash_confirmation");
});

it("leaves an order on its way where it is when a payment was wrong", async () => {
  makeProxy();
  await act(pay(1_000, "8AAA111"));
  // The parcel has left, so undoing the payment brings back the debt of 1,000 but not the earlier
  // status.
  change({ status: "shipped" });
  const paymentId = stored().payments[0]?.id ?? "";
  await act({ action: "void_payment", paymentId, reason: "Another customer's" });
  expect(stored().status).toBe("shipped");
  expect(dueBdt()).toBe(1_000);
});

it("moves an order on and back, and tells the buyer of each step once", async () => {
  await act(approve(dueBdt()));
  const move = (newStatus: "processing" | "ready_to_ship" | "shipped", more = {}): OrderAction => ({
    action: "status",
    newStatus,
    ...more,
  });
  await act(move("processing"));
  // The same member pressing twice gets a quiet answer, while a colleague is told who was first.
  expect(await act(move("processing"))).toEqual({ ok: true, alreadyInStatus: true });
  await expect(act(move("processing"), "owner")).rejects.toThrow(
    "Sadia has already marked this order",
  );
  await act(move("ready_to_ship"));
  await expect(act(move("shipped"))).rejects.toThrow("tracking number");
  const tracking = { carrierName: "", trackingNumber: "PT-7" };
  await act(move("shipped", { tracking }));
  const undo = { action: "undo_status", reason: "Clicked by mistake" } as const;
  // `from` names the status to be undone. A repeated undo from "shipped" therefore changes
  // nothing, and the late one from "processing" is refused because the order has moved on to
  // "Ready to ship".
  const undoShipped = { ...undo, from: "shipped" } as const;
  expect(await act(undoShipped)).toMatchObject({ statusNow: "ready_to_ship" });
  expect(await act(undoShipped)).toEqual({ ok: true, alreadyInStatus: true });
  const late = act({ ...undo, from: "processing" });
  await expect(late).rejects.toThrow("Sadia has already marked this order “Ready to ship”.");
  // The tracking number is kept for the next handover, but the time of shipping is cleared.
  expect(stored()).toMatchObject({
    tracking: { trackingNumber: "PT-7", shippedAt: 0 },
    undoLog: [{ what: "Ready to ship → Shipped", by: "Sadia" }],
  });
  // Shipping a second time adds no second `shop_shipped` to Mina's notices.
  await act(move("shipped", { tracking }));
  expect(shop.noticesOf("mina")).toEqual([
    "shop_order_created",
    "shop_order_processing",
    "shop_payment_confirmed",
    "shop_ready_to_ship",
    "shop_shipped",
  ]);
});

it("tells the second of two who hand over one parcel who was first, and with what", async () => {
  change({ status: "ready_to_ship" });
  const give = (carrierName: string, trackingNumber: string): OrderAction => ({
    action: "status",
    newStatus: "shipped",
    tracking: { carrierName, trackingNumber },
  });
  const karim = give("Traveler: Karim", "BG373");
  await act(karim);
  // The same member with the same parcel counts as a repeat. Other details from someone else are
  // refused, and the message names the carrier and number that were stored, so nobody hands over a
  // second parcel unaware.
  expect(await act(karim)).toEqual({ ok: true, alreadyInStatus: true });
  await expect(act(give("Traveler: Rana", "BG381"), "owner")).rejects.toThrow(
    "Sadia has already marked this order “Shipped”: Traveler: Karim · BG373.",
  );
  expect(stored()).toMatchObject({
    tracking: { trackingNumber: "BG373" },
    fulfillmentHistory: [{ newStatus: "shipped", byName: "Sadia" }],
  });
});

it("moves what is to be bought in Japan on through its purchase alone", async () => {
  change({ kind: "proxy", status: "confirmed" });
  const start: OrderAction = { action: "status", newStatus: "processing" };
  await expect(act(start)).rejects.toThrow("“To buy in Japan”");
  expect(stored().status).toBe("confirmed");
});

it("leaves open what somebody has reopened, though its time for a return is over", async () => {
  // Nine days after delivery the scheduled job completes the order. After the undo the date is
  // still as old, so the second run has to recognise the reopening and leave the order alone.
  const tracking = { deliveredAt: new Time(Date.now() - 9 * DAY_MS) };
  change({ status: "delivered", tracking });
  completeDeliveredOrders(shop.store);
  expect(stored().status).toBe("completed");
  await act({ action: "undo_status", reason: "To be refunded" });
  completeDeliveredOrders(shop.store);
  expect(stored().status).toBe("delivered");
});

it("begins no bid with half of its deposit, and takes the rest", async () => {
  change({ kind: "deposit", totalBdt: 1_000, deliveryFeeBdt: 0 });
  // 600 of 1,000 is more than half, which would start a proxy order. A deposit needs the full sum,
  // so only the further 400 confirms it.
  expect(await act(pay(600, "8AAA111"))).toMatchObject({ confirmed: false });
  expect(await act(pay(400, "8BBB222"))).toMatchObject({ confirmed: true });
});

it("takes no step with the deposit of a bid", async () => {
  change({ kind: "deposit", status: "confirmed" });
  const move: OrderAction = { action: "status", newStatus: "processing" };
  await expect(act(move)).rejects.toThrow("deposit of a bid");
});

it("gives the buyer of an undone approval time to pay", async () => {
  // The order is made nine days old, and the undo has to give the buyer new time to pay. Judged by
  // `createdAt` alone, it would look long forgotten.
  change({ createdAt: new Time(Date.now() - 9 * DAY_MS) });
  await act(approve(dueBdt()));
  await act({ action: "undo_approval", reason: "Wrong order" });
  cancelForgottenOrders(shop.store);
  expect(stored().status).toBe("awaiting_bkash_confirmation");
});

it("adds the customs once, and tells the buyer to pay", async () => {
  change({ customsCheck: "pending" });
  const { totalBdt } = stored();
  await expect(act(approve(totalBdt))).rejects.toThrow("customs");
  const customs: OrderAction = { action: "confirm_customs", customsBdt: 350 };
  await act(customs);
  // Repeating the same sum is harmless, but another sum is refused once Sadia has confirmed hers.
  // The total therefore rises by 350 only once.
  expect(await act(customs)).toMatchObject({ alreadyInStatus: true });
  await expect(act({ ...customs, customsBdt: 0 })).rejects.toThrow("Sadia has confirmed");
  expect(stored()).toMatchObject({ totalBdt: totalBdt + 350, customsConfirmedBy: "Sadia" });
  expect(shop.noticesOf("mina")).toContain("order_updated");
});

it("names the item in news that isn't for all that was ordered together", async () => {
  change({ checkoutGroupId: "together", customsCheck: "pending", itemTitle: "Camera" });
  const camera = shop.store.get(`v4Orders/${orderId}`) ?? {};
  // The teapot copies the camera's document after the change above, so both share
  // `checkoutGroupId`. The notice then needs the item's title beside the common reference, since
  // the customs concern the camera alone.
  shop.store.write((batch) => batch.set("v4Orders/teapot", { ...camera, itemTitle: "Teapot" }));
  await act({ action: "confirm_customs", customsBdt: 350 });
  const news = shop.store.find({ collection: "v4Notifications" }).map(({ data }) => data.body);
  expect(news).toContainEqual(
    expect.stringMatching(/^Order #TOGETHER \(Camera\): the customs are ৳350\./),
  );
});

it("agrees on another price, and begins when enough has come for it", async () => {
  makeProxy();
  await act(pay(400, "8AAA111"));
  const price = (newTotalBdt: number): OrderAction => ({
    action: "adjust_price",
    newTotalBdt,
    reason: "Lighter than quoted",
    share: "item",
  });
  // The price can't fall below the 400 already paid. At 900 half would be 450, so the order keeps
  // waiting; at 800 half is 400, and the new price itself confirms it. The adjustment adds up to
  // -200 from the original 1,000.
  await expect(act(price(399))).rejects.toThrow("has paid ৳400");
  await act(price(900));
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation", totalBdt: 900 });
  await act(price(800));
  expect(stored()).toMatchObject({ status: "confirmed", adminAdjustmentBdt: -200 });
});

test("a price that was typed beside an older one takes no colleague's change back", async () => {
  makeProxy();
  const price = { action: "adjust_price", reason: "Weighed", share: "item" } as const;
  await act({ ...price, newTotalBdt: 1_300, seenTotalBdt: 1_000 });
  // `seenTotalBdt` is the price the member had on screen. It still says 1,000 while 1,300 is
  // stored, so the change is refused and the conflict shows the current value. Sent again with
  // 1,300 it goes through.
  await expect(act({ ...price, newTotalBdt: 980, seenTotalBdt: 1_000 })).rejects.toMatchObject({
    details: { meanwhile: { by: expect.any(String), conflicts: [{ value: "1300" }] } },
  });
  expect(stored()).toMatchObject({ totalBdt: 1_300 });
  await act({ ...price, newTotalBdt: 980, seenTotalBdt: 1_300 });
  expect(stored()).toMatchObject({ totalBdt: 980 });
});

// The price falls from 1,000 to 800. If the seller bears it, the 10% fee is taken from the new
// price: 80, leaving 720. Otherwise the payout stays at 900 and the fee becomes 800 - 900 = -100.
// The seller gets a notice only when the payout changes.
test.each([
  ["seller", { sellerPayoutBdt: 720, zemoraFeeBdt: 80 }, true],
  ["zemora", { sellerPayoutBdt: 900, zemoraFeeBdt: -100 }, false],
] as const)(
  "a price that is lowered after the sale is borne by whom staff name: %s",
  async (share, sums, isTold) => {
    const sale = { sellerPayoutBdt: 900, zemoraFeeBdt: 100, sellerFeeRatePct: 10 };
    change({ kind: "auction", totalBdt: 1_000, deliveryFeeBdt: 0, ...sale });
    const price = { action: "adjust_price", newTotalBdt: 800, reason: "A scratch" } as const;
    await expect(act(price)).rejects.toThrow("Who bears the difference");
    await act({ ...price, share });
    expect(stored()).toMatchObject({ totalBdt: 800, ...sums });
    expect(shop.noticesOf("tanvir").includes("order_updated")).toBe(isTold);
  },
);

it("cancels an unpaid order, with what it held back on sale and the wallet's money back", async () => {
  shop.store.write((batch) => batch.set("v4Wallets/mina", { balanceBdt: 0, liteBdt: 0 }));
  change({ walletAppliedBdt: 200 });
  await act({ action: "cancel", note: "Changed her mind" });
  // The second cancellation must not return anything again: the wallet ends at 200, the sum
  // applied once.
  expect(await act({ action: "cancel" })).toMatchObject({ alreadyInStatus: true });
  expect(stored()).toMatchObject({ status: "cancelled", cancelNote: "Changed her mind" });
  expect(shop.store.get("v4SellerProducts/kettle")).toMatchObject({ stock: 10 });
  expect(shop.store.get("v4Wallets/mina")).toMatchObject({ balanceBdt: 200 });
});

it("gives back what a cancelled order had received", async () => {
  makeProxy();
  await act(pay(300, "8AAA111"));
  await act({ action: "cancel" });
  // A refund after cancelling leaves the status "cancelled" and doesn't turn it into "refunded".
  // With all 300 returned, even 1 more is refused.
  await act(refund(300), "owner");
  expect(stored()).toMatchObject({ status: "cancelled", refundedBdt: 300 });
  await expect(act(refund(1), "owner")).rejects.toThrow("nothing to refund");
});

it("confirms cash at the door after the call, and keeps the team's notes", async () => {
  await expect(act({ action: "confirm_payment" })).rejects.toThrow("Cash on Delivery");
  // `confirm_payment` is only for cash on delivery and `approve_payment` only for orders awaiting
  // a payment, so each is refused for the other kind. Confirming by phone brings in no money,
  // hence nothing to refund.
  change({ paymentMethod: "cod" });
  await expect(act(approve(dueBdt()))).rejects.toThrow("not waiting for a payment");
  await act({ action: "confirm_payment" });
  expect(stored().status).toBe("confirmed");
  await expect(act(refund(100), "owner")).rejects.toThrow("nothing to refund");
  await act({ action: "note", text: "Call after 6 pm" });
  // The same note sent twice is kept once. Notes live in the separate staff document and never in
  // the order.
  await act({ action: "note", text: "Call after 6 pm" });
  await act({ action: "note", text: "She called back" }, "owner");
  const { notes } = shop.store.get(`v4OrderStaffNotes/${orderId}`) ?? {};
  expect(notes).toMatchObject([
    { text: "Call after 6 pm", by: "Sadia" },
    { text: "She called back" },
  ]);
  expect(JSON.stringify(shop.store.get(`v4Orders/${orderId}`))).not.toContain("after 6 pm");
});

// Nobody signed in, the buyer, the seller and a staff member with view rights only. The first is
// asked to sign in, and the others are told they may not change orders.
test.each([null, "mina", "tanvir", "rumi"])("is not for everybody: %s", async (uid) => {
  const call = shop.call(uid, "adminOrderAction", { orderId, action: "note", text: "Hello" });
  await expect(call).rejects.toThrow(uid ? "may not change orders" : "Sign in");
});
