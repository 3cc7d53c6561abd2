/*
 * Runs payment reports through a test shop and checks what the orders, notices, mails and incoming
 * payments look like afterwards. Each test starts with a new shop and two unpaid orders of the
 * buyer mina, worth ৳1,530 together. The order of calls chooses the path: money received before
 * the report is settled by the report, and money received after it is settled on arrival. The
 * helpers read the shared `shop` and `orderIds` when they are called, so they follow what
 * beforeEach has set.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import type { PaymentReportRequest } from "../../../src/order/operations";
import { toOrder } from "../../../src/order/order";
import { dueOf, orderMoney } from "../../../src/order/order-money";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { backfillAllocations } from "./backfill-allocations";

let shop: TestShop;
let orderIds: string[];

/** Two orders of one checkout, for ৳1,080 and ৳450. */
beforeEach(async () => {
  shop = openShop();
  // The kettle's order comes first and the lamp's second. Tests take the IDs apart in this order,
  // and `stored()` without an ID reads the kettle's.
  orderIds = await order(shop, {
    items: [
      { productId: "kettle", quantity: 1 },
      { productId: "lamp", quantity: 1 },
    ],
  });
});
afterEach(() => shop.close());

/**
 * Without changes, mina reports both orders with one transaction. A null uid stands for a guest
 * who isn't signed in.
 */
const report = (changes: Partial<PaymentReportRequest> = {}, uid: string | null = "mina") =>
  shop.call(uid, "reportPayment", {
    orderIds,
    method: "bkash",
    trxId: "9AF3XYZ123",
    sender: "01711000001",
    ...changes,
  });

/**
 * An order that isn't there reads as an empty record, so the expectation fails with a readable
 * difference instead of an error on undefined.
 */
const stored = (id = orderIds[0]): Plain => shop.store.get(`v4Orders/${id}`) ?? {};
const statuses = () => orderIds.map((id) => stored(id).status);

const PAID = ["confirmed", "confirmed"];
const WAITING = ["awaiting_bkash_confirmation", "awaiting_bkash_confirmation"];

it("begins what is bought in Japan with half of its price", async () => {
  const [orderId = ""] = orderIds;
  // Half of ৳1,000 is enough to begin a proxy order, so the ৳500 below confirms it although ৳500
  // stays due.
  const change = { kind: "proxy", deliveryFeeBdt: 0, totalBdt: 1_000 };
  shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, change));
  shop.receive("9AF3XYZ123", 500);
  expect(await report({ orderIds: [orderId] })).toMatchObject({ missingBdt: 500 });
  expect(stored()).toMatchObject({ status: "confirmed", paidBdt: 500, dueBdt: 500 });
  expect(shop.noticesOf("mina")).toEqual(["order_confirmed", "shop_order_created"]);
  const bodies = shop.store.find({ collection: "v4Notifications" }).map(({ data }) => data.body);
  expect(bodies).toContainEqual(expect.stringContaining("Still to pay before delivery: ৳500."));
});

it("confirms at once what has arrived already", async () => {
  shop.receive("9AF3XYZ123", 1_530);
  // Spaces and small letters in the typed ID don't matter: it is found and stored as 9AF3XYZ123.
  expect(await report({ trxId: " 9af3 xyz123 " })).toMatchObject({
    matched: true,
    autoConfirmed: true,
  });
  expect(statuses()).toEqual(PAID);
  // The check holds the sum for both orders, ৳1,530, while paidBdt is this order's own share,
  // ৳1,080.
  expect(stored()).toMatchObject({
    bkashTrxId: "9AF3XYZ123",
    paymentReport: { method: "bkash", trxId: "9AF3XYZ123", sender: "01711000001" },
    paymentCheck: { status: "approved", verdict: "exact", expectedBdt: 1_530, orderIds },
    paidBdt: 1_080,
    dueBdt: 0,
    fulfillmentHistory: [{ newStatus: "confirmed", actorRole: "system" }],
  });
  // One notice of the payment covers both orders.
  expect(shop.noticesOf("mina")).toEqual(["shop_order_created", "shop_payment_confirmed"]);
  // The seller's waits for other items of the parcel.
  expect(shop.outbox.list().map(({ to, subject }) => `${to}: ${subject}`)).toEqual([
    expect.stringMatching(/^mina@example.com: Payment confirmed · #\w{8} \| Zemora$/),
    expect.stringMatching(/^mina@example.com: Order placed: pay ৳1,530 by /),
  ]);
  // Sent again after a lost answer.
  expect(await report()).toMatchObject({ matched: true, autoConfirmed: true });
});

it("confirms later what arrives later", async () => {
  expect(await report()).toMatchObject({ matched: false, autoConfirmed: false });
  expect(statuses()).toEqual(WAITING);
  expect(stored()).toMatchObject({ bkashTrxId: "9AF3XYZ123", paymentCheck: { status: "waiting" } });
  // The arrival alone confirms the orders; the buyer doesn't have to report again.
  shop.receive("9AF3XYZ123", 1_530);
  expect(statuses()).toEqual(PAID);
});

it("leaves too much to staff, and asks for nothing meanwhile", async () => {
  // This is ৳70 more than the ৳1,530 due, so nothing is confirmed automatically, and missingBdt
  // stays 0.
  shop.receive("9AF3XYZ123", 1_600);
  expect(await report()).toEqual({ matched: true, autoConfirmed: false, missingBdt: 0 });
  expect(statuses()).toEqual(WAITING);
  const check = { status: "ready", verdict: "over", receivedBdt: 1_600 };
  expect(stored()).toMatchObject({ paymentCheck: check });
  await expect(report({ trxId: "8KQ2M71LXA" })).rejects.toThrow("found your payment already");
  // The refused second report has replaced neither the transaction ID nor the check.
  expect(stored()).toMatchObject({ bkashTrxId: "9AF3XYZ123", paymentCheck: check });
});

it("counts too little, tells of the rest, and confirms once that has come", async () => {
  await report();
  shop.receive("9AF3XYZ123", 1_400);
  expect(statuses()).toEqual(WAITING);
  // A function, so that the money is read again after the second payment.
  const orders = () => orderIds.map((id) => orderMoney(toOrder(id, stored(id))));
  // ৳1,530 less the ৳1,400 received leaves ৳130.
  expect(dueOf(orderIds.map((id) => toOrder(id, stored(id))))).toBe(130);
  expect(stored().paymentCheck).toMatchObject({ verdict: "short", receivedBdt: 1_400 });
  expect(shop.noticesOf("mina")).toEqual(["payment_incomplete", "shop_order_created"]);
  // The newest mail comes first in the outbox.
  expect(shop.outbox.list()[0]?.html).toContain("we found ৳1,400, and ৳130 is still missing");
  // Sent again after a lost answer: nothing is counted twice.
  expect(await report()).toEqual({ matched: true, autoConfirmed: false, missingBdt: 130 });

  shop.receive("8KQ2M71LXA", 130);
  expect(await report({ trxId: "8KQ2M71LXA" })).toMatchObject({ autoConfirmed: true });
  expect(statuses()).toEqual(PAID);
  expect(orders()).toMatchObject([
    { paidBdt: 1_080, dueBdt: 0, refundableBdt: 1_080 },
    { paidBdt: 450, dueBdt: 0, refundableBdt: 450 },
  ]);
  // The kettle's order ends with a part from each transaction, and the two parts add up to its
  // ৳1,080.
  expect(stored().payments).toMatchObject([{ ref: "9AF3XYZ123" }, { ref: "8KQ2M71LXA" }]);
});

it("takes the rest of an advance after the order has begun", async () => {
  const [kettle = "", lamp = ""] = orderIds;
  // Half of ৳1,080 was paid with another transaction, so the order is under way with ৳540 still
  // due.
  const advance = { status: "processing", bkashTrxId: "8KQ2M71LXA", paidBdt: 540 };
  shop.store.write((batch) => batch.update(`v4Orders/${kettle}`, advance));
  expect(await report({ orderIds: [kettle] })).toMatchObject({ matched: false });
  // Sent again after a lost answer.
  expect(await report({ orderIds: [kettle] })).toMatchObject({ matched: false });
  shop.receive("9AF3XYZ123", 540);
  // The second ৳540 completes the price, but the status stays where the work on the order had got
  // to.
  expect(stored()).toMatchObject({ status: "processing", paidBdt: 1_080, dueBdt: 0 });
  expect(statuses()[1]).toBe(WAITING[1]);
  // The transaction now belongs to the kettle's order, so it can't pay for the lamp too.
  await expect(report({ orderIds: [lamp] })).rejects.toThrow("with your order #");
});

it("keeps what was reported before, and finds its money", async () => {
  await report();
  // A stranger who knows one order's number and phone number.
  await report({ orderIds: orderIds.slice(0, 1), trxId: "NONSENSE", phone: "01711000001" }, null);
  // The last report sets bkashTrxId, but the earlier ID stays in the list. That is how the ৳1,530
  // below still finds both orders.
  expect(stored()).toMatchObject({
    bkashTrxId: "NONSENSE",
    reportedTrxIds: ["9AF3XYZ123", "NONSENSE"],
  });
  shop.receive("9AF3XYZ123", 1_530);
  expect(statuses()).toEqual(PAID);
});

it("frees a transaction that was reported for the wrong order", async () => {
  const [kettle = "", lamp = ""] = orderIds;
  await report({ orderIds: [kettle] });
  await report({ orderIds: [kettle], trxId: "8KQ2M71LXA" });
  // The kettle's order has moved on to another ID by now, so the lamp's may claim this one. The
  // older ID stays in the kettle's list, yet only the lamp's ৳450 is expected.
  await report({ orderIds: [lamp] });
  shop.receive("9AF3XYZ123", 450);
  expect(statuses()).toEqual([WAITING[0], PAID[0]]);
});

it("counts nothing again that staff have recorded by hand", async () => {
  await report();
  const payments = [
    { id: "p1", amountBdt: 1_000, method: "bkash", ref: "9af3xyz123", by: "Sadia" },
  ];
  shop.store.write((batch) => batch.update(`v4Orders/${orderIds[0]}`, { payments }));
  // The backfill has to run after the entry by hand and before the money arrives. The transaction
  // then counts as used, even though staff typed its ID in small letters.
  backfillAllocations(shop.store);
  shop.receive("9AF3XYZ123", 1_000);
  expect(stored().payments).toEqual(payments);
  expect(shop.store.get("incomingPayments/bkash-9AF3XYZ123")).toMatchObject({ matched: true });
});

it("leaves the buyer room and the wallet, whatever somebody with the phone number invents", async () => {
  shop.store.write((batch) => batch.set("v4Wallets/mina", { balanceBdt: 450 }));
  // Odd numbers report as a guest and even ones as another customer. Both give the right phone
  // number, so the reports are accepted.
  const invent = (at: number) =>
    report({ phone: "01711000001", trxId: `INVENTED${at}` }, at % 2 ? null : "rafi");
  for (let at = 0; at < 10; at++) await invent(at);
  // Ten invented IDs fit on the order; the eleventh is refused.
  await expect(invent(10)).rejects.toMatchObject({ code: "resource-exhausted" });

  const [kettle = "", lamp = ""] = orderIds;
  // The balance of ৳450 is just the lamp's price. The invented reports don't stop the wallet from
  // paying it.
  await shop.call("mina", "walletPayOrders", { orderIds: [lamp] });
  expect(statuses()).toEqual([WAITING[0], "confirmed"]);
  shop.receive("9AF3XYZ123", 1_080);
  // The buyer's own ID still finds room after ten invented ones.
  expect(await report({ orderIds: [kettle] })).toMatchObject({ autoConfirmed: true });

  // Only a report by the buyer blocks other payments.
  const [other = ""] = await order(shop);
  await report({ orderIds: [other], trxId: "9AF3XYZ124" });
  const pay = shop.call("mina", "walletPayOrders", { orderIds: [other] });
  await expect(pay).rejects.toThrow("already reported");
});

it("takes no endless list of guesses", async () => {
  // GUESS100 to GUESS129 fill the buyer's room, so a further new ID is refused below.
  for (let tries = 0; tries < 30; tries++) await report({ trxId: `GUESS${100 + tries}` });
  await expect(report()).rejects.toMatchObject({ code: "resource-exhausted" });
  // An ID that is on the list already takes no more room and is accepted again.
  expect(await report({ trxId: "GUESS100" })).toMatchObject({ matched: false });
});

it("takes one payment for the longest checkout", async () => {
  const [oldest = ""] = orderIds;
  const many = Array.from({ length: 100 }, (_, at) => `line${at}`);
  // Copies of the kettle's order, each for ৳1,080, so a hundred of them cost ৳108,000.
  shop.documents.setAll(many.map((id) => [`v4Orders/${id}`, { ...stored(oldest), id }]));
  shop.receive("9AF3XYZ123", 108_000);
  expect(await report({ orderIds: many })).toMatchObject({ matched: true, autoConfirmed: true });
});

it("counts a transaction once", async () => {
  shop.receive("9AF3XYZ123", 1_530);
  await report();
  const more = await order(shop);
  await expect(report({ orderIds: more })).rejects.toMatchObject({
    code: "already-exists",
    message: expect.stringMatching(/^This payment is with your order #/),
  });
  // The refusal comes before anything is written to the new order.
  expect(stored(more[0])).not.toHaveProperty("bkashTrxId");
});

it("takes one payment for orders that are reported one after the other", async () => {
  const [first = "", second = ""] = orderIds;
  shop.receive("9AF3XYZ123", 1_530);
  // Alone, this order needs only ৳1,080 of the ৳1,530, which looks like too much and waits for
  // staff. The second report adds ৳450 to the expected sum, and the payment fits exactly.
  expect(await report({ orderIds: [first] })).toMatchObject({
    matched: true,
    autoConfirmed: false,
  });
  expect(stored().paymentCheck).toMatchObject({ verdict: "over" });
  expect(await report({ orderIds: [second] })).toMatchObject({
    matched: true,
    autoConfirmed: true,
  });
  expect(statuses()).toEqual(PAID);
});

it("tells staff of all the orders that one payment is for", async () => {
  const [first = "", second = ""] = orderIds;
  await report({ orderIds: [first] });
  await report({ orderIds: [second] });
  for (const id of orderIds) {
    // The second report also rewrites the check on the first order, so both show the joint sum and
    // both IDs.
    expect(stored(id).paymentCheck).toMatchObject({ expectedBdt: 1_530, orderIds });
  }
});

it("adds nothing to what staff have recorded before", async () => {
  const [, lamp = ""] = orderIds;
  // With ৳100 in cash recorded, the lamp's order lacks ৳350. The payment of ৳350 brings it to
  // ৳450, so the cash is counted once.
  const payments = [{ id: "p1", amountBdt: 100, method: "cash", atMs: 1 }];
  shop.store.write((batch) => batch.update(`v4Orders/${lamp}`, { payments }));
  shop.receive("REST350", 350);
  await report({ orderIds: [lamp], trxId: "REST350" });
  expect(stored(lamp)).toMatchObject({ status: "confirmed", paidBdt: 450, dueBdt: 0 });
});

// A guest needs the complete phone number, in whatever notation, or a chat link that lists these
// orders. Being signed in as somebody else gives no access.
test.each<[who: string, uid: string | null, Partial<PaymentReportRequest>, allowed: boolean]>([
  ["the buyer", "mina", {}, true],
  ["another customer", "rafi", {}, false],
  ["a guest", null, {}, false],
  ["a guest with the orders' phone number", null, { phone: "+880 1711-000001" }, true],
  ["a guest with another number", null, { phone: "01711000002" }, false],
  ["a guest with the end of a number", null, { phone: "000001" }, false],
  ["the holder of the chat's link", null, { token: "link-from-the-chat" }, true],
  ["the holder of another link", null, { token: "link-of-another-one" }, false],
])("looks who reports: %s", async (_who, uid, changes, allowed) => {
  // Both links exist in each case, so the other one is refused for the orders it lists and not for
  // being unknown.
  shop.documents.setAll([
    ["chatOrderLinks/link-from-the-chat", { orderIds }],
    ["chatOrderLinks/link-of-another-one", { orderIds: ["another"] }],
  ]);
  const outcome = report(changes, uid);
  if (allowed) await expect(outcome).resolves.toMatchObject({ matched: false });
  else await expect(outcome).rejects.toMatchObject({ code: "permission-denied" });
});

it("stops those who guess", async () => {
  for (let tries = 0; tries < 8; tries++) {
    // Each try uses a different wrong number. After eight of them even the right number is refused
    // for a while.
    await expect(report({ phone: `0171100${1000 + tries}` }, null)).rejects.toThrow("find these");
  }
  const sentence = "Too many tries. Please wait 15 minutes and try again.";
  await expect(report({ phone: "01711000001" }, null)).rejects.toThrow(sentence);
  // A stranger's report doesn't block the buyer's own.
  expect(await report()).toMatchObject({ matched: false });
});

it("takes no payment while the customs are unknown", async () => {
  const path = `v4Orders/${orderIds[1]}`;
  // Only one of the two orders waits for customs, but that is enough to refuse the report for
  // both.
  shop.store.write((batch) => batch.update(path, { customsCheck: "pending" }));
  await expect(report()).rejects.toThrow("checking the customs");
});

it("takes the extra for the real weight, and the same money for nothing else", async () => {
  const [id = "", other = ""] = orderIds;
  const weighIn = { outcome: "extra", amountBdt: 300, extraStatus: "due" };
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, { status: "processing", weighIn }));
  await report({ orderIds: [id], trxId: "9AF3XYZ124" });
  // A new ID replaces the one reported just before as the extra's current report.
  expect(await report({ orderIds: [id] })).toMatchObject({ matched: false, autoConfirmed: false });
  expect(stored()).toMatchObject({
    status: "processing",
    weighIn: { extraStatus: "reported", extraReport: { trxId: "9AF3XYZ123" } },
  });

  shop.receive("9AF3XYZ123", 250);
  // ৳250 of the ৳300 has come, so the extra is due again, with the part that was paid kept.
  expect(stored()).toMatchObject({ weighIn: { extraStatus: "due", extraPaidBdt: 250 } });
  expect(shop.store.get("incomingPayments/bkash-9AF3XYZ123")).toMatchObject({ orderIds: [id] });
  await expect(report({ orderIds: [other] })).rejects.toThrow("with your order #");
  // Sent again after a lost answer.
  expect(await report({ orderIds: [id] })).toMatchObject({ matched: true, autoConfirmed: false });

  // The corrected transaction had brought money too.
  shop.receive("9AF3XYZ124", 50);
  // Money for the earlier ID still counts: ৳250 and ৳50 make up the ৳300.
  expect(stored()).toMatchObject({ weighIn: { extraStatus: "paid", extraPaidBdt: 300 } });
});
