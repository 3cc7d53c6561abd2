/*
 * Checks what happens to two unpaid orders whose buyer reported a transaction ID for which no
 * payment arrived. The orders are placed and the report is made before each test, and the
 * scheduled functions are then called with later times instead of waiting. The outcome depends on
 * whether another payment has come in since: if so, the buyer has to pay again, and otherwise
 * staff are alerted and the orders are kept.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { mustBePaidNow } from "../../../src/order/payable-orders";
import { Time } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { cancelForgottenOrders } from "./schedules";
import { answerUnfoundReports } from "./unfound-reports";

let shop: TestShop;
let orderIds: string[];

beforeEach(async () => {
  shop = openShop();
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  orderIds = await order(shop, { items });
  await report("9AF3XYZ123");
});
afterEach(() => shop.close());

const report = (trxId: string) =>
  shop.call("mina", "reportPayment", { orderIds, method: "bkash", trxId, sender: "" });

const orders = () => orderIds.map((id) => toOrder(id, shop.store.get(`v4Orders/${id}`) ?? {}));
/**
 * The tests expect the letter sent last at index 0.
 */
const subjects = () => shop.outbox.list().map(({ subject }) => subject);

/** Another customer's payment, so messages about payments do arrive. */
const receiveOther = () => {
  shop.receive("OTHER12345", 70);
  // Dated an hour ahead, so that it is later than the report made before the test.
  const later = { createdAt: new Time(Date.now() + HOUR_MS) };
  shop.store.write((batch) => batch.update("incomingPayments/bkash-OTHER12345", later));
};

test("a mistyped transaction ID is answered within a day, and holds the items no longer than an unpaid order", async () => {
  receiveOther();
  const letters = subjects().length;
  // Nothing is sent after 19 hours, but after 21 it is. The repeated call with the same time must
  // not send a second letter.
  answerUnfoundReports(shop.store, Date.now() + 19 * HOUR_MS);
  expect(subjects()).toHaveLength(letters);
  const answeredAt = Date.now() + 21 * HOUR_MS;
  answerUnfoundReports(shop.store, answeredAt);
  answerUnfoundReports(shop.store, answeredAt);
  expect(subjects()).toHaveLength(letters + 1);
  expect(subjects()[0]).toContain("We could not find your payment");
  expect(orders().map(mustBePaidNow)).toEqual([true, true]);

  // Counted from the answer and not from the order, the items are held for 47 hours and given up
  // by 49.
  cancelForgottenOrders(shop.store, answeredAt + 47 * HOUR_MS);
  expect(orders().map(({ status }) => status)).not.toContain("cancelled");
  cancelForgottenOrders(shop.store, answeredAt + 49 * HOUR_MS);
  expect(orders().map(({ status }) => status)).toEqual(["cancelled", "cancelled"]);
});

test("money that comes later, or under the corrected ID, still confirms the orders", async () => {
  receiveOther();
  answerUnfoundReports(shop.store, Date.now() + DAY_MS);
  // One payment is to confirm both orders. Its ID differs from the one reported first only in the
  // last character.
  shop.receive("9AF3XYZ124", 1_530);
  await report("9AF3XYZ124");
  expect(orders().map(({ status }) => status)).toEqual(["confirmed", "confirmed"]);
});

test("without messages about payments, staff look into the account, and nobody is asked to pay", async () => {
  const letters = subjects().length;
  // Three daily runs send one letter in all, not one a day.
  for (const days of [1, 2, 3]) {
    answerUnfoundReports(shop.store, Date.now() + days * DAY_MS);
    cancelForgottenOrders(shop.store, Date.now() + days * DAY_MS);
  }
  expect(subjects()).toHaveLength(letters + 1);
  expect(subjects()[0]).toContain("We still look for your payment");
  expect(orders().map(mustBePaidNow)).toEqual([false, false]);
  expect(shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data.title)).toContain(
    "A reported payment was not found for a day",
  );

  const [orderId = ""] = orderIds;
  // The action names only the first order, yet both have to be paid afterwards.
  await shop.call("owner", "adminOrderAction", { orderId, action: "payment_missing" });
  expect(orders().map(mustBePaidNow)).toEqual([true, true]);
});
