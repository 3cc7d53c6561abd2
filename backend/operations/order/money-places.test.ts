/*
 * Follows money between a customer's report, its arrival and the order it ends up on, through the
 * same calls that customers and staff make. A test usually lets money arrive with shop.receive,
 * reports it or has staff act on it, and then reads both sides back: the order with stored and the
 * payment with payment. A new shop with one order of ৳1,080 is opened before each test, and the
 * helpers read shop and orderId when they are called, so they work on the current one. The sums in
 * the tests build on that price.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { HOUR_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { refundDueBdt } from "../../../src/order/refunds-due";
import type { OrderAction } from "../../../src/order/staff-actions";
import { OWNER_EMAILS } from "../../../src/platform/settings";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { alertOfUnclaimedMoney } from "../staff/money-alerts";

const TRX = "9AF3XYZ123";
/**
 * The ID of a stored payment is its method and its transaction ID, as in bkash-SECOND1080 further
 * down.
 */
const PAYMENT = `bkash-${TRX}`;

let shop: TestShop;
let orderId: string;

const member = (name: string) => ({ name, status: "active", permissions: ALL_MANAGE_PERMISSIONS });

beforeEach(async () => {
  // Only Date is faked, so real timers keep running and awaited calls can finish. The date
  // matters: the promise of a refund by 12 Jan is worked out from it.
  vi.useFakeTimers({ now: Date.UTC(2027, 0, 3, 6), toFake: ["Date"] });
  shop = openShop({
    "adminUsers/sadia": member("Sadia"),
    "adminUsers/rumi": member("Rumi"),
    "users/owner": { email: OWNER_EMAILS[0] },
  });
  [orderId = ""] = await order(shop);
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

/**
 * The default is evaluated at each call, so it is the order of the running test. An order that
 * doesn't exist is read as an empty record.
 */
const stored = (id = orderId) => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {});
const payment = () => shop.store.get(`incomingPayments/${PAYMENT}`);
const change = (changes: Plain, id = orderId) =>
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, changes));

const act = (action: OrderAction, uid = "sadia", id = orderId) =>
  shop.call(uid, "adminOrderAction", { orderId: id, ...action });
const report = (id = orderId, trxId = TRX, uid = "mina") =>
  shop.call(uid, "reportPayment", { orderIds: [id], method: "bkash", trxId, sender: "" });
const place = (uid = "sadia", id = orderId) =>
  act({ action: "place_payment", paymentId: PAYMENT }, uid, id);
const sendBack = (uid = "sadia") =>
  shop.call(uid, "incomingPaymentAction", {
    paymentId: PAYMENT,
    action: "sent_back",
    refTrx: "8KQ2M71LXA",
  });
/**
 * Takes the last entry of the order's payments, so it undoes the latest one. It is a function
 * because that ID is known only once a payment has been placed.
 */
const undo = (): OrderAction => ({
  action: "void_payment",
  reason: "Another customer's",
  paymentId: stored().payments.at(-1)?.id ?? "",
});
/**
 * The outbox lists the newest letter first, which is why the tests look at letters()[0].
 */
const letters = () =>
  shop.outbox
    .list()
    .filter(({ to }) => to === "mina@example.com")
    .map(({ html }) => html);
const alerts = () =>
  shop.store.find({ collection: "staffAlerts" }).map(({ data }) => [data.title, data.uids]);

/**
 * Ways in which money reaches an order that is cancelled. They are functions so that they run
 * after beforeEach has opened the shop.
 */
const ROADS: Record<string, () => Promise<unknown>> = {
  "reported after it came": async () => {
    shop.receive(TRX, 1_080);
    await report();
  },
  "reported before it came": async () => {
    await report();
    shop.receive(TRX, 1_080);
  },
  "reported while the order still waited": async () => {
    // This road cancels the order itself, between the report and the arrival. The test must not
    // cancel it beforehand.
    await report();
    await act({ action: "cancel" });
    shop.receive(TRX, 1_080);
  },
  "put there by staff": async () => {
    shop.receive(TRX, 1_080);
    await place();
  },
};

test.each(Object.keys(ROADS))("money for a cancelled order goes back: %s", async (road) => {
  // The road's name decides this, so the words "still waited" have to stay in that name.
  if (!road.includes("still waited")) await act({ action: "cancel" });
  await ROADS[road]?.();
  expect(payment()).toMatchObject({ matched: true, orderIds: [orderId] });
  expect(refundDueBdt(stored())).toBe(1_080);
  expect(alerts()).toContainEqual(["Refund due: ৳1,080", []]);
  expect(letters()[0]).toContain("৳1,080 comes back to you by 12 Jan");

  // These fields are typed as plain strings here, hence the cast to OrderAction below.
  const refund = { action: "refund", amountBdt: 1_080, mode: "manual", refTrx: "8KQ2M71LXA" };
  await act({ ...refund, reason: "Came too late" } as OrderAction, "owner");
  expect(refundDueBdt(stored())).toBe(0);
  expect(letters()[0]).toContain("We have sent ৳1,080 back to you (TrxID 8KQ2M71LXA)");
});

it("gives back what is sent for a parcel that nobody has taken at the door", async () => {
  // A Cash on Delivery parcel ends as refunded without any payment, so at first nothing is due
  // back. Money that comes after that is owed in full.
  change({ status: "shipped", payChoice: "cod" });
  const step = { orderId, newStatus: "refunded" } as const;
  await shop.call("owner", "advanceV4ShopOrderFulfillment", step);
  expect(refundDueBdt(stored())).toBe(0);
  shop.receive(TRX, 1_080);
  await report();
  expect(refundDueBdt(stored())).toBe(1_080);
});

it("keeps what was sent twice for its buyer", async () => {
  shop.receive("FIRST1080", 1_080);
  await report(orderId, "FIRST1080");
  expect(stored().status).toBe("confirmed");
  // The first payment has covered the price, so all of the second is too much: 2,160 received for
  // 1,080 leaves 1,080 to give back. The order was confirmed before, so this report confirms
  // nothing.
  shop.receive(TRX, 1_080);
  expect(await report()).toMatchObject({ matched: true, autoConfirmed: false });
  expect(refundDueBdt(stored())).toBe(1_080);
  expect(stored().status).toBe("confirmed");
});

it("gives back what staff still had to look at when its order is cancelled", async () => {
  // ৳2,000 is more than the order costs, so it isn't placed by itself and the list of payments
  // stays empty.
  shop.receive(TRX, 2_000);
  await report();
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation", payments: [] });
  // Once the order has ended, staff no longer have to check the transaction. refreshCheckedPayment
  // then allocates the whole 2,000 to the order, and all of it is due back.
  await act({ action: "cancel" });
  expect(refundDueBdt(stored())).toBe(2_000);
});

it("has staff look at money once, also when the order costs more later", async () => {
  shop.receive(TRX, 2_000);
  await report();
  shop.receive("SECOND1080", 1_080);
  // The second payment covers the price, so the 2,000 belongs to no order and is left as an
  // unmatched payment.
  await act({ action: "place_payment", paymentId: "bkash-SECOND1080" });
  expect(payment()).toMatchObject({ matched: false, orderIds: [] });
  // The price rises by 420 to 1,500, so the order needs money again. The reported transaction is
  // then checked with the order and counts as matched.
  change({ adminAdjustmentBdt: 420, totalBdt: 1_500 });
  expect(payment()).toMatchObject({ matched: true, orderIds: [orderId] });
});

it("pays for a new order with money that was to go back", async () => {
  await act({ action: "cancel" });
  shop.receive(TRX, 1_080);
  await report();
  // The ৳1,080 lies on the cancelled order as a refund. Reporting the same transaction for the new
  // order moves it there, so neither order has a refund due afterwards.
  const [again = ""] = await order(shop);
  expect(await report(again)).toMatchObject({ autoConfirmed: true });
  expect([refundDueBdt(stored()), refundDueBdt(stored(again))]).toEqual([0, 0]);
  expect(payment()).toMatchObject({ orderIds: [again] });
  expect(stored(again)).toMatchObject({ status: "confirmed", paidBdt: 1_080 });
});

// Of ৳1,080 only 1,000 came. Either the price stays and 80 is due, or the 1,000 is agreed as
// enough and the total drops to 1,000 with nothing due.
test.each([
  [false, { totalBdt: 1_080, dueBdt: 80 }],
  [true, { totalBdt: 1_000, dueBdt: 0 }],
])("begins with a payment that came short, agreed as enough: %s", async (isEnough, money) => {
  await report();
  shop.receive(TRX, 1_000);
  expect(stored().status).toBe("awaiting_bkash_confirmation");
  const seen = { action: "approve_payment", acceptShort: true, isEnough } as const;
  // An amount that differs from the 1,000 that came is refused, and so is a short payment accepted
  // without a note.
  await expect(act({ ...seen, receivedBdt: 900, note: "Agreed" })).rejects.toThrow("already");
  await expect(act({ ...seen, receivedBdt: 1_000 })).rejects.toThrow("reason");
  await act({ ...seen, receivedBdt: 1_000, note: "Agreed" });
  // A colleague who approves the same again gets an answer, and the money isn't counted twice:
  // paidBdt stays 1,000.
  expect(await act({ ...seen, receivedBdt: 1_000, note: "Agreed" }, "rumi")).toMatchObject({
    already: true,
  });
  expect(stored()).toMatchObject({ status: "confirmed", paidBdt: 1_000, totalBdt: money.totalBdt });
  expect(orderMoney(stored())).toMatchObject({ receivedBdt: 1_000, dueBdt: money.dueBdt });

  // Undoing the approval also brings back the price of 1,080 where it had been lowered to 1,000.
  await act(undo());
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation", totalBdt: 1_080 });
  expect(orderMoney(stored())).toMatchObject({ receivedBdt: 0, dueBdt: 1_080 });
});

it("confirms no second order by a payment that staff approved on the phone", async () => {
  const seen = { action: "approve_payment", receivedBdt: 1_080, acceptShort: false } as const;
  await expect(act(seen)).rejects.toThrow("transaction ID");
  // Typed in small letters and with a space, the ID still has to be recognised as the one in TRX.
  await act({ ...seen, trxId: "9af3 xyz123" });
  const [second = ""] = await order(shop);
  const [ofRafi = ""] = await order(shop);
  // Orders are placed for the usual test customer, so the buyer is changed afterwards.
  change({ buyerId: "rafi" }, ofRafi);
  // The approval has used up the whole 1,080. The same customer is told which order has it, while
  // another customer only learns that it is used.
  await expect(report(second)).rejects.toThrow("with your order #");
  await expect(report(ofRafi, TRX, "rafi")).rejects.toThrow("already used");
  await expect(act({ ...seen, trxId: TRX }, "rumi", second)).rejects.toThrow("৳0 is left");
  await expect(act({ ...seen, trxId: TRX }, "rumi", ofRafi)).rejects.toThrow("another customer");
  // The payment's message comes last. It finds the allocation that staff made and counts as
  // matched at once.
  shop.receive(TRX, 1_080);
  expect(payment()).toMatchObject({ matched: true, orderIds: [orderId] });
});

it("shows what of a payment is more than staff have recorded of it", async () => {
  await act({ action: "approve_payment", receivedBdt: 1_080, acceptShort: false, trxId: TRX });
  // Staff recorded 1,080 and 1,500 came, so 420 is without a place and the payment stays
  // unmatched.
  shop.receive(TRX, 1_500);
  expect(payment()).toMatchObject({ matched: false, placedBdt: 1_080, orderIds: [orderId] });
  vi.setSystemTime(Date.now() + HOUR_MS);
  // Placing puts the remaining 420 on the same order. Its price is already paid, so the 420
  // becomes a refund.
  await place();
  expect(payment()).toMatchObject({ matched: true });
  expect(refundDueBdt(stored())).toBe(420);
});

// The two parcels cost ৳1,530 together. From 3,240 that leaves 1,710 to give back, 1,080 confirms
// only the first, and 500 confirms neither.
test.each([
  [3_240, ["confirmed", "confirmed"], 1_710],
  [1_530, ["confirmed", "confirmed"], 0],
  [1_080, ["confirmed", "awaiting_bkash_confirmation"], 0],
  [500, ["awaiting_bkash_confirmation", "awaiting_bkash_confirmation"], 0],
])("%i for a checkout of two parcels, which nobody has reported", async (sum, statuses, back) => {
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  const ids = await order(shop, { items });
  shop.receive(TRX, sum);
  await place("sadia", ids[0]);
  expect(ids.map((id) => stored(id).status)).toEqual(statuses);
  expect(refundDueBdt(stored(ids[0]))).toBe(back);
  // Also a sum too small for any parcel is matched, because staff have given it a place.
  expect(payment()).toMatchObject({ matched: true });
});

it("tells the second of two colleagues who was first", async () => {
  const [other = ""] = await order(shop);
  shop.receive(TRX, 1_080);
  await place();
  // Repeating a step that is already done is no error. Only a different step with the same money
  // is refused, with the name of the colleague who was first.
  expect(await place()).toEqual({ ok: true, alreadyInStatus: true });
  await expect(place("rumi", other)).rejects.toThrow("Sadia has put it on order #");
  await expect(sendBack("rumi")).rejects.toThrow("Sadia has put it on order #");

  // Undoing sets the money free, so it can be sent back. After that neither staff nor the customer
  // can use it for an order.
  await act(undo());
  expect(payment()).toMatchObject({ matched: false, orderIds: [] });
  await sendBack("rumi");
  expect(await sendBack("rumi")).toEqual({ ok: true });
  await expect(place()).rejects.toThrow("Rumi has sent this payment back already");
  await expect(report()).rejects.toThrow("We sent this ৳1,080 back");
});

it("tells staff when they have counted a payment for two orders before its message came", async () => {
  const [other = ""] = await order(shop);
  const money = { action: "record_payment", amountBdt: 1_080, method: "bkash", note: "" } as const;
  // No message has come yet, so nothing limits what is recorded: twice 1,080 makes 2,160. The
  // alert goes to both who recorded it.
  await act({ ...money, ref: TRX });
  await act({ ...money, ref: TRX }, "rumi", other);
  shop.receive(TRX, 1_080);
  expect(alerts()).toContainEqual(["৳2,160 counted, and ৳1,080 came", ["rumi", "sadia"]]);
});

it("takes a slip back, also on an order that has ended", async () => {
  await act({ action: "cancel" });
  shop.receive(TRX, 1_080);
  await place();
  // Without its payment the cancelled order owes nothing, and the money can be sent back instead.
  await act(undo());
  expect(refundDueBdt(stored())).toBe(0);
  await sendBack();
  await shop.call("rumi", "incomingPaymentAction", {
    paymentId: PAYMENT,
    action: "undo_sent_back",
  });
  expect(payment()).toMatchObject({ matched: false });
  // After the sending back is undone, the payment can be reported as if it had just come.
  expect(await report()).toMatchObject({ matched: true });
});

it("keeps what an approval has counted when a later payment is undone", async () => {
  shop.receive(TRX, 450);
  const enough = { acceptShort: true, isEnough: true, note: "As agreed by phone" };
  // ৳450 is agreed as enough for an order of 1,080, so the order needs nothing more when the next
  // 250 is placed.
  await act({ action: "approve_payment", receivedBdt: 450, trxId: TRX, ...enough });
  shop.receive("SECOND250", 250);
  await act({ action: "place_payment", paymentId: "bkash-SECOND250" });
  // Only the 250 is taken off. The price returns to 1,080 and the approved 450 still counts, which
  // leaves 630 due.
  await act(undo());
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation", totalBdt: 1_080 });
  expect(orderMoney(stored())).toMatchObject({ receivedBdt: 450, dueBdt: 630 });
  expect(payment()).toMatchObject({ matched: true, placedBdt: 450, orderIds: [orderId] });
});

it("alerts staff once of what nobody has claimed for a while", async () => {
  shop.receive(TRX, 1_080);
  // Money that has just come raises no alert. An hour later it does.
  alertOfUnclaimedMoney(shop.store);
  expect(alerts()).toEqual([]);
  vi.setSystemTime(Date.now() + HOUR_MS);
  alertOfUnclaimedMoney(shop.store);
  expect(alerts()).toEqual([["Money without an order: ৳1,080", ["rumi", "sadia"]]]);
});

it("looks for a late transfer that no message tells of", async () => {
  await act({ action: "cancel" });
  const bank = { method: "bank", trxId: "NPSB98765", sender: "" } as const;
  await shop.call("mina", "reportPayment", { ...bank, orderIds: [orderId] });
  expect(alerts()).toContainEqual(["Late payment to look for", ["rumi", "sadia"]]);
  // Staff found nothing, and the customer is told so. This doesn't close the matter: a transfer
  // recorded later is still booked, and is due back because the order was cancelled.
  await act({ action: "payment_missing" });
  expect(letters()[0]).toContain("no money has come with the transaction ID NPSB98765");
  const came = { action: "record_payment", amountBdt: 1_080, method: "bank", note: "" } as const;
  await act({ ...came, ref: "NPSB98765" });
  expect(refundDueBdt(stored())).toBe(1_080);
});

it("books no fraction", async () => {
  const pay = { action: "record_payment", method: "cash", ref: "", note: "" } as const;
  await expect(act({ ...pay, amountBdt: 0.5 })).rejects.toThrow("whole taka");
});

it("lets staff share one transfer out over a customer's separate orders from a chat", async () => {
  const [second = ""] = await order(shop);
  const [ofAnother = ""] = await order(shop);
  // Each chat order has a buyer ID of its own, so the ID can't show that two belong to one
  // customer. The third also gets another phone number and has to be refused.
  change({ buyerId: "chat_1" });
  change({ buyerId: "chat_2" }, second);
  change({ buyerId: "chat_3", buyerPhone: "01911000003" }, ofAnother);
  shop.receive(TRX, 2_160);
  const record = (id: string) =>
    act(
      { action: "record_payment", amountBdt: 1_080, method: "bkash", ref: TRX, note: "" },
      "sadia",
      id,
    );
  await record(orderId);
  // Half of the 2,160 is still free here, so the refusal is about the customer and not the sum.
  await expect(record(ofAnother)).rejects.toThrow("another customer");
  expect(await record(second)).toMatchObject({ confirmed: true });
  // The order of the IDs doesn't matter, but an additional ID would pass unnoticed.
  const orderIds = expect.arrayContaining([orderId, second]);
  expect(payment()).toMatchObject({ matched: true, orderIds });
});
