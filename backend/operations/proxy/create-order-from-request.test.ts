/*
 * Tests how staff turn a customer's request into an order after agreeing on it in a chat. The
 * store starts with an unquoted request, two quoted ones from different customers and one that is
 * sold out. Most tests call the operation through one helper with a valid agreement and change
 * just the part in question, then compare the order with its request. They cover repeated calls,
 * prices that differ from the quote, and payments that were already used.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { AgreedOrder } from "../../../src/proxy/operations";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

const asked = {
  buyerId: "mina",
  buyerName: "Mina",
  buyerPhone: "01711000001",
  productTitle: "Camera",
  jpyPrice: 21_500,
  quantity: 1,
  status: "pending_review",
};
/**
 * The parts add up to the subtotal: 10,000 + 1,000 + 1,448 = 12,448. The helper's default total is
 * the same, so by default nothing has to be spread.
 */
const quote = {
  status: "quoted",
  quoteNote: "",
  productCostBdt: 10_000,
  feeBdt: 1_000,
  shippingBdt: 1_448,
  subtotalBdt: 12_448,
};

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "v4ProxyRequests/asked": asked,
    "v4ProxyRequests/quoted": { ...asked, ...quote },
    "v4ProxyRequests/other": { ...asked, ...quote, buyerId: "rafi" },
    "v4ProxyRequests/gone": { ...asked, status: "unavailable" },
  });
});
afterEach(() => shop.close());

const agree = (changes: Partial<AgreedOrder> = {}, uid = "owner") =>
  shop.call(uid, "createOrderFromRequest", {
    requestId: "quoted",
    channel: "messenger",
    totalBdt: 12_448,
    payment: null,
    name: " Mina Rahman ",
    phone: "01711000009",
    address: "Banani",
    ...changes,
  });
/**
 * The default TrxID is in lower case on purpose; the SMS in a later test carries it in capitals
 * and must still match.
 */
const bkash = (amountBdt: number, ref = "8kq2m71lxa") =>
  ({ amountBdt, method: "bkash", ref, note: "" }) as const;
const orderOf = (id: string): Plain | null => shop.store.get(`v4Orders/${id}`);
const requestOf = (id: string): Plain | null => shop.store.get(`v4ProxyRequests/${id}`);

test("a request becomes one order, regardless of who creates it and how often", async () => {
  const made = { orderId: "quoted", paidBdt: 0, dueBdt: 12_448, status: expect.any(String) };
  expect(await agree()).toEqual(made);
  // The second call names another total, but the existing order wins: the answer still shows
  // 12,448 due.
  expect(await agree({ totalBdt: 9_000 })).toEqual({ ...made, already: true });
  expect(orderOf("quoted")).toMatchObject({
    buyerId: "mina",
    buyerName: "Mina Rahman",
    buyerPhone: "01711000009",
    totalBdt: 12_448,
    source: "chat",
    channel: "messenger",
    status: "awaiting_bkash_confirmation",
  });
  expect(requestOf("quoted")).toMatchObject({
    status: "accepted",
    orderId: "quoted",
    feeBdt: 1_000,
  });
});

test("a request that was reopened after its order was created is closed by that order", async () => {
  await agree();
  // Puts the request back as if staff had reopened it, while its order remains.
  shop.store.write((batch) => batch.update("v4ProxyRequests/quoted", { status: "quoted" }));
  expect(await agree({ totalBdt: 9_000 })).toMatchObject({ already: true, dueBdt: 12_448 });
  expect(requestOf("quoted")).toMatchObject({ status: "accepted", subtotalBdt: 12_448 });
});

test.each([
  ["more than the quote", "quoted", 13_000],
  ["less than the quote", "quoted", 9_500],
  ["without any quote", "asked", 7_000],
])("the request stores the agreed price, and its parts add up: %s", async (_what, id, totalBdt) => {
  await agree({ requestId: id, totalBdt });
  const { productCostBdt, feeBdt, shippingBdt, subtotalBdt } = requestOf(id) ?? {};
  expect(subtotalBdt).toBe(totalBdt);
  // The difference, here +552 or −2,948 for the quoted request, must end up in the parts as well,
  // not just in the subtotal.
  expect(Number(productCostBdt) + Number(feeBdt) + Number(shippingBdt)).toBe(totalBdt);
  expect(orderOf(id)?.totalBdt).toBe(totalBdt);
});

test("an item with sizes needs one to be ordered", async () => {
  shop.store.write((batch) => batch.update("v4ProxyRequests/quoted", { needsChoice: true }));
  await expect(agree()).rejects.toMatchObject({ code: "invalid-argument" });
  // The refusal must leave no order behind, so the same request can be sent again with a size.
  expect(orderOf("quoted")).toBeNull();
  await agree({ variant: " 26.5 cm " });
  expect(requestOf("quoted")).toMatchObject({ status: "accepted", variant: "26.5 cm" });
});

test("half of the price starts the order and notifies its customer", async () => {
  // Half of 12,448 is 6,224. One taka less leaves the order waiting, without a notice; exactly
  // half confirms it.
  expect(await agree({ payment: bkash(6_223) })).toMatchObject({
    paidBdt: 6_223,
    dueBdt: 6_225,
    status: "awaiting_bkash_confirmation",
  });
  expect(shop.noticesOf("mina")).toEqual([]);
  expect(await agree({ requestId: "asked", payment: bkash(6_224, "9AAA11BB22") })).toMatchObject({
    paidBdt: 6_224,
    dueBdt: 6_224,
    status: "confirmed",
  });
  expect(shop.noticesOf("mina")).toEqual(["order_confirmed"]);
});

test("a payment counts once, regardless of who reports it", async () => {
  // The SMS brought 15,000. The first order uses 12,448, so 2,552 is left for another order of the
  // same customer, and 3,000 is too much. Another customer can't use this TrxID at all.
  shop.receive("8KQ2M71LXA", 15_000);
  await agree({ payment: bkash(12_448) });
  await expect(agree({ requestId: "other", payment: bkash(1_000) })).rejects.toMatchObject({
    code: "already-exists",
  });
  // The order is written before its payment is recorded, so this shows that a refused payment
  // takes back both the order and the change to the request.
  expect([orderOf("other"), requestOf("other")?.status]).toEqual([null, "quoted"]);
  await expect(agree({ requestId: "asked", payment: bkash(3_000) })).rejects.toThrow("৳2,552");
  await agree({ requestId: "asked", payment: bkash(2_552) });

  await agree({ requestId: "other" });
  // The same rule holds when the customer reports the TrxID instead of staff.
  const reported = shop.call("rafi", "reportPayment", {
    orderIds: ["other"],
    method: "bkash",
    trxId: "8KQ2M71LXA",
    sender: "",
  });
  await expect(reported).rejects.toMatchObject({ code: "already-exists" });
});

test.each<[string, Partial<AgreedOrder>, string?]>([
  ["a customer", {}, "mina"],
  ["no total", { totalBdt: 0 }],
  ["no phone", { phone: " " }],
  ["more money than the price", { payment: bkash(12_449) }],
  ["bKash without its TrxID", { payment: bkash(500, "12") }],
  ["what is sold out", { requestId: "gone" }],
  ["what isn't there", { requestId: "nothing" }],
])("refuses %s", async (_what, changes, uid) => {
  // The message must contain a space, so a bare error code would not pass: staff need a sentence
  // they can read.
  await expect(agree(changes, uid)).rejects.toThrow(/ /);
  expect(shop.store.find({ collection: "v4Orders" })).toEqual([]);
});

test("the activity log shows who answered a request", async () => {
  const done = (id: string) => shop.call("owner", "staffDone", { kind: "proxy_quote", id });
  await done("quoted");
  // Reporting the same answer twice leaves one line in the log. A request that has no quote yet
  // can't be reported as answered.
  await done("quoted");
  await expect(done("asked")).rejects.toMatchObject({ code: "failed-precondition" });
  const log = shop.store.find({ collection: "adminActivityLog" }).map(({ data }) => data);
  expect(log).toMatchObject([{ adminUid: "owner", summary: 'Quoted ৳12,448 for "Camera"' }]);
});
