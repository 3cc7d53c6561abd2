/*
 * Exercises the staff alerts end to end: a test stores documents or calls an operation as a
 * customer or member, then reads what has landed in the `staffAlerts` collection. A fresh shop
 * with the same staff, devices and presence is opened before each test and closed after it, so
 * alerts don't leak between tests. An alert is stored under its tag, so a later one with the same
 * tag replaces it, and many expectations of a single alert rest on this. `toMatchObject` also
 * compares the length of an array, so an extra alert fails these lists.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { HOUR_MS } from "../../../src/lib/time";
import { OWNER_EMAILS } from "../../../src/platform/settings";
import { type Plain, Time } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
  shop.store.write((batch) => {
    // The base record may manage the marketplace, and each variant below fails for one reason:
    // writer manages another section, reader may only view, and gone is disabled. Marketplace
    // alerts must therefore name `sadia` alone.
    const member = { status: "active", name: "Sadia", permissions: { marketplace: "manage" } };
    batch.set("adminUsers/sadia", member);
    batch.set("adminUsers/writer", { ...member, name: "Rumi", permissions: { social: "manage" } });
    batch.set("adminUsers/reader", { ...member, permissions: { marketplace: "view" } });
    batch.set("adminUsers/gone", { ...member, status: "disabled" });
    // Two tokens on different platforms make the expected `devices: 2`. No other account here has
    // a token, so a different sum means that the wrong people were counted.
    batch.set("users/sadia", { fcmTokens: { a: { platform: "web" }, b: { platform: "android" } } });
    batch.set("staffPresence/sadia", { at: Date.now(), name: "Sadia" });
    batch.set("staffPresence/gone", { at: Date.now(), name: "Gone" });
    // Presence without a record in `adminUsers`: this person must not appear in the team list, and
    // neither must the disabled member above.
    batch.set("staffPresence/removed", { at: Date.now(), name: "Removed" });
    // An owner is recognised by the email of the account and has no member record. Without tokens,
    // the owner adds 0 to `devices`.
    batch.set("users/owner", { email: OWNER_EMAILS[0] });
    batch.set("staffPresence/owner", { at: Date.now(), name: "Haruka" });
  });
});
afterEach(() => shop.close());

const alerts = () => shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data);

test("a payment for several orders causes one alert, for staff who may check it", async () => {
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  // Both orders name the same payment. Only the first id in the payment's `orderIds` causes the
  // alert, and its title shows the sum expected for the two together.
  const orderIds = await order(shop, { items });
  const report = { orderIds, method: "bkash", trxId: "9AF3XYZ123", sender: "" } as const;
  await shop.call("mina", "reportPayment", report);
  const [alert, ...others] = alerts();
  expect(alert).toMatchObject({ title: "Payment to check: ৳1,530", uids: ["sadia"], devices: 2 });
  expect(others).toEqual([]);
  // Reporting the same transaction id again isn't new, so the first alert must stay as it was.
  // `toEqual` compares its `createdAt` too.
  await shop.call("mina", "reportPayment", report);
  expect(alerts()).toEqual([alert]);
});

test("an order by an older link causes an alert, and again once its payment is reported", () => {
  const placed = {
    orderNumber: "ZR-ORD-20270102-4351",
    customer: { name: "Mina" },
    grandTotalBDT: 13_736,
    paymentStatus: "awaiting_confirmation",
    createdAt: new Time(Date.now()),
  };
  shop.documents.setAll([["orders/whisk", placed]]);
  expect(alerts()).toMatchObject([
    { title: "Order by an older link: ৳13,736", body: "Mina · ZR-ORD-20270102-4351" },
  ]);
  // The order is now an update with an earlier state, so its age no longer matters, only the step
  // to paid. The tag `older-order-whisk` is the same as before, which is why one alert with a new
  // title remains.
  shop.documents.setAll([["orders/whisk", { ...placed, paymentStatus: "paid" }]]);
  expect(alerts()).toMatchObject([{ title: "Payment to check: ৳13,736" }]);
});

test("an order with unknown customs causes one alert", () => {
  const held = { kind: "proxy", status: "awaiting_bkash_confirmation", customsCheck: "pending" };
  const order = { ...held, buyerName: "Mina", itemTitle: "Camera", checkoutGroupId: "both" };
  // The first two share a checkout group and so the tag `customs-both`; the second finds the alert
  // of the first and adds none. The last would get a tag of its own, but a new record made an hour
  // ago is past the limit of one minute.
  shop.documents.setAll([
    ["v4Orders/one", { ...order, createdAt: new Time(Date.now()) }],
    ["v4Orders/two", { ...order, createdAt: new Time(Date.now()) }],
    ["v4Orders/old", { ...held, createdAt: new Time(Date.now() - HOUR_MS) }],
  ]);
  expect(alerts()).toMatchObject([{ title: "Customs to confirm", body: "Mina: Camera" }]);
});

test("a won lot from Japan without a delivery price causes an alert", () => {
  const won = { kind: "auction", itemTitle: "Phone", status: "awaiting_bkash_confirmation" };
  const createdAt = new Time(Date.now());
  // Both lots are recent and differ only in `japanDeliveryPending`, so the flag alone decides.
  shop.documents.setAll([
    ["v4Orders/priced", { ...won, japanDeliveryPending: false, createdAt }],
    ["v4Orders/phone", { ...won, japanDeliveryPending: true, createdAt }],
  ]);
  expect(alerts()).toMatchObject([{ title: "Delivery from Japan to set", body: "Phone" }]);
});

test("a payment causes an alert however its transaction id is typed", async () => {
  // The slashes would split the document's path into more segments. They become hyphens there, as
  // in `payment-9AF-3XYZ-123`, while the body keeps the id as the customer typed it.
  const report = { method: "bkash", trxId: "9AF/3XYZ/123", sender: "" } as const;
  await shop.call("mina", "reportPayment", { ...report, orderIds: await order(shop) });
  expect(alerts()).toMatchObject([{ body: expect.stringContaining("9AF/3XYZ/123") }]);
});

test("a customer's request causes one alert, but imported old records don't", () => {
  const withdrawal = { status: "requested", amountBdt: 500, accountMasked: "••••0001" };
  const request = { status: "pending_review", buyerName: "Mina", productTitle: "Camera" };
  const enquiry = { company: "Akash Traders", item: "Forty cameras", status: "new" };
  const at = (ms: number) => ({ createdAt: new Time(ms) });
  // The shared `batchId` gives both requests the tag `request-first`, so the second one finds an
  // alert and stops. `batchSize` plays no part in the tag.
  const together = { ...request, ...at(Date.now()), batchId: "first", batchSize: 2 };
  // The old request is exactly one hour old, and the check is a strict "less than an hour", so it
  // counts as old. The old enquiry fails the shorter limit of one minute, and the paid withdrawal
  // has nothing left to send.
  shop.documents.setAll([
    ["v4ProxyRequests/old", { ...request, ...at(Date.now() - HOUR_MS) }],
    ["v4ProxyRequests/first", together],
    ["v4ProxyRequests/second", together],
    ["v4WalletWithdrawals/paid", { ...withdrawal, status: "paid", ...at(Date.now()) }],
    ["v4WalletWithdrawals/new", { ...withdrawal, ...at(Date.now()) }],
    ["consultRequests/old", { ...enquiry, ...at(Date.now() - HOUR_MS) }],
    ["consultRequests/new", { ...enquiry, ...at(Date.now()) }],
  ]);
  // The alerts come in the order of their tags, `enquiry-new`, `request-first`, `withdrawal-new`,
  // and not in the order of the writes. The enquiry goes to `OWNERS_ONLY`, an empty list of
  // sections, so no member matches and `uids` is empty.
  expect(alerts()).toMatchObject([
    { title: "Business enquiry: Akash Traders", body: "Forty cameras", uids: [], masters: true },
    { title: "Zem Proxy request to price", tag: "request-first" },
    { title: "Money to send: ৳500" },
  ]);
});

test("repeated requests by one customer cause a limited number of alerts", () => {
  const request = { status: "pending_review", productTitle: "Camera" };
  // Each call stores a request under the buyer's name and an enquiry under `guest`, so two
  // separate limits are filled at once.
  const ask = (buyerId: string, number: number) =>
    shop.store.write((batch) => {
      const createdAt = new Time(Date.now());
      batch.set(`v4ProxyRequests/${buyerId}-${number}`, { ...request, buyerId, createdAt });
      const enquiry = { customerId: "guest", company: "Akash", item: "Pens", createdAt };
      batch.set(`consultRequests/${buyerId}-${number}`, enquiry);
    });
  for (let number = 0; number < 30; number++) ask("mina", number);
  // Of 30 requests by mina, 20 cause an alert, and so do 20 of the 30 enquiries by guest: 40
  // together.
  expect(alerts()).toHaveLength(40);
  ask("rafi", 1);
  // The request by rafi is the first under that name and adds one. The enquiry that comes with it
  // is again by guest, whose limit is used up, so the total is 41 and not 42.
  expect(alerts()).toHaveLength(41);
});

test("an automatically priced request causes no alert", () => {
  const productUrl = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";
  const request = { status: "pending_review", quantity: 1, pricingCategory: "food_snacks" };
  const createdAt = new Time(Date.now());
  shop.documents.setAll([["v4ProxyRequests/tea", { ...request, productUrl, createdAt }]]);
  // Shows that the price was really set. Without this check, an empty list of alerts could also
  // mean that the request had never been looked at.
  expect(shop.store.get("v4ProxyRequests/tea")?.status).toBe("quoted");
  expect(alerts()).toEqual([]);
});

test("a question about a price causes an alert, even for an old request", () => {
  const asked = {
    buyerName: "Mina",
    status: "quoted",
    createdAt: new Time(Date.now() - 9 * HOUR_MS),
  };
  const change = (changes: Plain) =>
    shop.store.write((batch) => batch.update("v4ProxyRequests/lens", changes));
  // Stored as quoted first, because the alert depends on the change of status. Questions have no
  // age limit, so nine hours don't matter.
  shop.documents.setAll([["v4ProxyRequests/lens", asked]]);
  change({ status: "clarification_requested", customerQuestion: "Is it new?" });
  expect(alerts()).toMatchObject([{ body: "Mina: Is it new?", tag: "question-lens" }]);
});

test("owners get an alert about a leave request, and the member about the decision", () => {
  const leave = {
    adminUid: "sadia",
    adminName: "Sadia",
    reason: "Eid",
    status: "pending",
    startDate: "2027-03-04",
    endDate: "2027-03-05",
    requestedAt: new Time(Date.now()),
  };
  // Leave requests are dated by `requestedAt`, which is passed to the age check in place of
  // `createdAt`.
  const old = { ...leave, requestedAt: new Time(Date.now() - HOUR_MS) };
  shop.documents.setAll([
    ["leaveRequests/old", old],
    ["leaveRequests/eid", leave],
  ]);
  expect(alerts()).toMatchObject([
    {
      title: "Sadia asks for leave",
      body: "2027-03-04 → 2027-03-05: Eid",
      uids: [],
      masters: true,
    },
  ]);
  // The decision reuses the tag `leave-eid`, so it replaces the owners' alert. It goes to the
  // member alone, and the 2 devices are Sadia's.
  shop.store.write((batch) => batch.update("leaveRequests/eid", { status: "approved" }));
  expect(alerts()).toMatchObject([
    { title: "Your leave was approved", uids: ["sadia"], masters: false, devices: 2 },
  ]);
});

test("owners get an alert about each answer that waits for them", () => {
  const draft = { title: "Instalments?", body: "Yes, in three.", tags: [], by: "mitu" };
  const entry = { status: "draft", createdAt: new Time(Date.now()), version: 0, history: [] };
  const alert = { title: "Answer to check, taught by mitu", uids: [], masters: true };
  // The draft's own time, one second after the epoch, doesn't make it old: the age check uses the
  // entry's `createdAt`. The draft's `at` only tells one draft from the next.
  shop.documents.setAll([
    ["agentKnowledge/emi", { ...entry, draft: { ...draft, at: new Time(1_000) } }],
  ]);
  expect(alerts()).toMatchObject([{ ...alert, body: "Instalments?: Yes, in three." }]);
  const change = (changes: Plain) =>
    shop.store.write((batch) => batch.update("agentKnowledge/emi", changes));
  // Removing the draft keeps the alert but marks it as done.
  change({ status: "active", draft: null });
  expect(alerts()).toMatchObject([{ ...alert, done: true }]);
  // A different `at` makes this a new draft, which alerts again under the same tag. The change of
  // version after it leaves `at` alone and so isn't a new draft.
  change({ draft: { ...draft, body: "In six.", at: new Time(2_000) } });
  change({ version: 2 });
  expect(alerts()).toMatchObject([{ ...alert, body: "Instalments?: In six." }]);
});

test("staff see who is online and can get alerts; customers can't", async () => {
  const { staff } = await shop.call("sadia", "teamAlertStatus", {});
  // The reader is matched by `uid`, because that record inherits the name Sadia from the base
  // record.
  expect(staff).toMatchObject([
    { name: "Haruka", online: true, devices: 0 },
    { uid: "reader", online: false, devices: 0 },
    { name: "Sadia", online: true, devices: 2, android: 1, ios: 0, web: 1 },
    { name: "Rumi", online: false, devices: 0 },
  ]);
  expect(await shop.call("sadia", "sendTestAlert", {})).toEqual({ devices: 2 });
  await expect(shop.call("mina", "teamAlertStatus", {})).rejects.toMatchObject({
    code: "permission-denied",
  });
});
