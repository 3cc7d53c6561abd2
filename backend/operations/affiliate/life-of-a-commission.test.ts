/*
 * Follows commissions from an application through click, order, delivery and hold time to a
 * payout, and through the returns and staff decisions that can upset them. Each test has a fresh
 * shop and a fake date that `later` moves forward. Users and staff act through `shop.call`, while
 * `move`, `deliver` and `write` change stored documents directly to reach a state quickly. Results
 * are mostly read back through `me`, so the tests check what the affiliate sees and not how it is
 * stored.
 */
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import type { AffiliateAccount } from "../../../src/affiliate/account";
import type { AffiliateMeResult, AffiliateOverview } from "../../../src/affiliate/operations";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import { coupon, openShop, order, type TestShop } from "../../testing/shop";

/**
 * A complete, valid application that tests spread and then change. The bKash number is typed with
 * a country code and a dash on purpose: payouts must show it as 01811000002.
 */
const APPLICATION = {
  name: "Rafi Islam",
  phone: "01811000002",
  channelUrl: "",
  audience: "",
  payoutMethod: "bkash" as const,
  bkash: "+88 01811-000002",
};

let shop: TestShop;
beforeEach(() => {
  // Fakes the date alone. Real timers keep running, so awaited work does not hang.
  vi.useFakeTimers({ now: Date.UTC(2028, 0, 1, 6), toFake: ["Date"] });
  shop = openShop({
    // After their first months, sellers pay Zemora the fee that commissions come from.
    "v4Users/tanvir": { email: "tanvir@example.com", isSellerApproved: true },
    "v4Users/farzana": { email: "farzana@example.com", isSellerApproved: true },
    "v4Users/rafi": { email: "rafi@example.com" },
    "adminUsers/sadia": { status: "active", name: "Sadia", permissions: ALL_MANAGE_PERMISSIONS },
    "adminUsers/kenta": {
      status: "active",
      name: "Kenta",
      permissions: { ...NO_PERMISSIONS, marketplace: "view" },
    },
  });
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

/**
 * Moves on from the current fake time, so repeated calls add up.
 */
const later = (ms: number) => vi.setSystemTime(Date.now() + ms);
/**
 * Stores an approved affiliate directly, for tests that are not about applying. It sends no
 * notices, which is why later lists of notices hold payouts only.
 */
const join = (changes: Plain = {}) =>
  shop.store.write((batch) =>
    batch.set("affiliates/rafi", {
      ...APPLICATION,
      code: "RAFI",
      status: "approved",
      ...changes,
    }),
  );
const desk = (uid: string, request: Parameters<typeof shop.call<"affiliateAdmin">>[2]) =>
  shop.call(uid, "affiliateAdmin", request);
const me = async (uid = "rafi") =>
  (await shop.call(uid, "affiliateMe", { productKeys: [], brief: false })) as AffiliateMeResult;
/**
 * Fails the test at once when the user is no affiliate, so that callers need no check for null.
 */
const account = async (): Promise<AffiliateAccount> => (await me()).affiliate ?? expect.fail();
const earned = async () => (await me()).commissions;
/**
 * Updates the order in place and keeps its other fields, without the rules that a real change of
 * status would pass through.
 */
const move = (id: string, status: string, changes: Plain = {}) =>
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, { status, ...changes }));
/**
 * The delivery time matters as much as the status, because the hold time before a payout counts
 * from it.
 */
const deliver = (id: string) =>
  move(id, "delivered", { tracking: { deliveredAt: new Time(Date.now()) } });
/**
 * Mina is the buyer in these tests. A commission needs her click to be stored before her order.
 */
const follow = (code = "RAFI") => shop.call("mina", "affiliateTouch", { code });
/**
 * Two pieces for ৳600 together. At 2.5% they earn 15, the figure behind most sums below.
 */
const soap = { items: [{ productId: "soap", variantId: "yuzu___", quantity: 2 }] };

it("pays an affiliate for orders from their short link", async () => {
  const typed = { phone: "০১৮১১-০০০০০২", channelUrl: "facebook.com/rafi" };
  await shop.call("rafi", "affiliateApply", { ...APPLICATION, ...typed });
  expect(await account()).toMatchObject({ status: "pending", code: "", phone: "01811-000002" });
  expect(shop.store.get("staffAlerts/affiliate-rafi")).toMatchObject({
    body: "https://facebook.com/rafi",
  });
  await desk("sadia", { action: "approve", uid: "rafi" });
  expect(shop.noticesOf("rafi")).toEqual(["affiliate_approved"]);
  expect(shop.outbox.list()[0]?.html).toContain("Your code is RAFI.");

  // The tag inside the pasted address is dropped from the path, and the label is brought into the
  // form used in addresses: "My Page" becomes "my-page".
  const made = await shop.call("rafi", "affiliateLinks", {
    action: "create",
    url: "/devivor/products/soap?tag=other",
    tag: "My Page",
    title: "Soap",
  });
  const { link } = made as { link: { id: string } };
  expect(link).toMatchObject({ path: "/devivor/products/soap", kind: "product", tag: "my-page" });
  const click = { code: "RAFI", tag: "my-page", link: link.id };
  // The click is counted for a visitor who is not signed in. Two days later Mina's account reports
  // the same click with its original time. That second call ties it to her but must not count it
  // again, so `clicks` stays 1.
  await shop.call(null, "affiliateClick", click);
  const atMs = Date.now();
  later(2 * DAY_MS);
  await shop.call("mina", "affiliateTouch", { ...click, atMs });
  const [id = ""] = await order(shop, soap);
  // 2.5% of 600 is 15. An open order shows its commission as pending, without the bonus.
  expect(await me()).toMatchObject({
    affiliate: { clicks: 1, orders: 1, pendingBdt: 15 },
    commissions: [
      {
        id,
        status: "open",
        productKey: "shop:soap",
        categoryLabel: "Health & Beauty",
        baseBdt: 600,
        ratePct: 2.5,
        amountBdt: 15,
        linkId: link.id,
        tag: "my-page",
      },
    ],
    links: [{ id: link.id, clicks: 1 }],
    tags: [{ tag: "my-page", clicks: 1 }],
  });

  // Delivery adds the new customer's bonus: 15 + 100 = 115. The money stays pending for seven days
  // more.
  await deliver(id);
  const [delivered] = await earned();
  expect(delivered).toMatchObject({ status: "pending", amountBdt: 115, bonusBdt: 100 });
  expect(delivered?.payableAtMs).toBe(Date.now() + 7 * DAY_MS);
  // Exactly seven days are enough: the commission is payable from the moment `payableAtMs` is
  // reached, not just after it.
  later(7 * DAY_MS);
  expect(await account()).toMatchObject({ pendingBdt: 0, payableBdt: 115 });
  // The same call is tried three times: below the minimum of 500, then with the minimum lowered to
  // 100, then with nothing left. The last one shows that a payout cannot be repeated for the same
  // earnings.
  const withdraw = () => shop.call("rafi", "affiliateWithdraw", { method: "wallet" });
  await expect(withdraw()).rejects.toThrow("You can withdraw from ৳500. You have ৳115 ready.");
  shop.store.write((batch) => batch.set("config/affiliate", { minPayoutBdt: 100 }));
  expect(await withdraw()).toEqual({ amountBdt: 115 });
  expect(shop.store.get("v4Wallets/rafi")).toMatchObject({ balanceBdt: 115 });
  await expect(withdraw()).rejects.toThrow("Nothing is ready to withdraw yet.");
  expect(await me()).toMatchObject({
    affiliate: { payableBdt: 0, paidBdt: 115 },
    commissions: [{ status: "paid" }],
    payouts: [{ status: "paid", amountBdt: 115 }],
  });
});

// Titles such as "Md." are skipped. "Ali" is too short alone and gets ZEM added, and a name
// without Latin letters gets ZEM and some digits. The name in the first test, Rafi, is long enough
// as it is.
test.each([
  ["Md. Rafiqul Islam", /^RAFIQUL$/],
  ["Ali Khan", /^ALIZEM$/],
  ["রফিকুল ইসলাম", /^ZEM\d{2,4}$/],
])("%s gets a code that is easy to say", async (name, code) => {
  await shop.call("rafi", "affiliateApply", { ...APPLICATION, name });
  await desk("sadia", { action: "approve", uid: "rafi" });
  expect((await account()).code).toMatch(code);
});

it("names a pasted link after its product", async () => {
  join();
  const pasted = { action: "create", url: "/devivor/products/soap", tag: "", title: "" } as const;
  expect(await shop.call("rafi", "affiliateLinks", pasted)).toMatchObject({
    link: { title: shop.store.get("v4SellerProducts/soap")?.title },
  });
});

it("deducts a paid commission when the order is returned later", async () => {
  join();
  shop.store.write((batch) => batch.set("config/affiliate", { minPayoutBdt: 10 }));
  await follow();
  const [first = ""] = await order(shop, soap);
  await deliver(first);
  later(7 * DAY_MS);
  // An open return request puts the money back to pending, although the hold time is over.
  // Cancelling the request releases it again.
  move(first, "delivered", { returnStatus: "requested" });
  expect(await account()).toMatchObject({ pendingBdt: 115, payableBdt: 0 });
  move(first, "delivered", { returnStatus: "cancelled" });
  await shop.call("rafi", "affiliateWithdraw", { method: "wallet" });
  // The payout cannot be undone, so the loss appears as a negative payable amount, and the order
  // no longer counts.
  move(first, "refunded");
  expect(await account()).toMatchObject({ payableBdt: -115, paidBdt: 115, orders: 0 });

  await follow();
  // Ten kettles at 0.5% earn 50. As the first order was refunded, this one gets the new customer's
  // bonus of 100. Both orders are now worth 150, of which 115 was paid before, so 35 remain.
  const kettles = { items: [{ productId: "kettle", quantity: 10 }] };
  const [second = ""] = await order(shop, kettles);
  await deliver(second);
  later(7 * DAY_MS);
  // ৳50 of it, minus the bonus that the first order has lost.
  expect(await account()).toMatchObject({ payableBdt: 35 });
  expect(await shop.call("rafi", "affiliateWithdraw", { method: "wallet" })).toEqual({
    amountBdt: 35,
  });
});

it("pays a commission on the part of an order that the buyer keeps", async () => {
  join();
  await follow();
  const [id = ""] = await order(shop, soap);
  await deliver(id);
  // Half of the goods' price is refunded, so the base falls from 600 to 300. 2.5% of that is 7.5,
  // rounded to 8, and the bonus stays whole: 108.
  move(id, "delivered", { refundedBdt: 300 });
  expect(await earned()).toMatchObject([{ baseBdt: 300, amountBdt: 108, bonusBdt: 100 }]);
  // A refund counts against what was paid, not against the order's price. Here the buyer has still
  // paid the full total once, so the commission must not shrink.
  const totalBdt = Number(shop.store.get(`v4Orders/${id}`)?.totalBdt);
  // Paid twice, then one payment was refunded.
  move(id, "delivered", { paidBdt: 2 * totalBdt, refundedBdt: totalBdt });
  expect(await earned()).toMatchObject([{ baseBdt: 600, amountBdt: 115 }]);
});

it("sends a payout to bKash once, or returns it", async () => {
  join();
  shop.store.write((batch) => batch.set("config/affiliate", { minPayoutBdt: 10 }));
  await follow();
  const [id = ""] = await order(shop, soap);
  await deliver(id);
  later(7 * DAY_MS);
  // The newest payout comes first in the list, so this is the id of the one just requested.
  const ask = async () => {
    await shop.call("rafi", "affiliateWithdraw", { method: "bkash" });
    return (await me()).payouts[0]?.id ?? "";
  };
  const lost = await ask();
  expect(await account()).toMatchObject({ payableBdt: 0, requestedBdt: 115 });
  const reject = {
    action: "payoutReject",
    payoutId: lost,
    reason: "The number is closed",
  } as const;
  // Sadia may manage everything that a permission covers, but payouts need the owner.
  await expect(desk("sadia", reject)).rejects.toMatchObject({ code: "permission-denied" });
  await desk("owner", reject);
  // Rejecting twice must give the money back once. The account shows 115 and not 230, and the
  // notices at the end contain a single return.
  await desk("owner", reject);
  expect(await account()).toMatchObject({ payableBdt: 115, requestedBdt: 0 });

  // An hour apart, the two payouts have a definite order in the list.
  later(HOUR_MS);
  const payoutId = await ask();
  // Spaces around the TrxID are removed but its small letters are kept. A second, different TrxID
  // is refused, with the first one named, so that staff notice a double transfer.
  await desk("owner", { action: "payoutPaid", payoutId, trxId: " 9af3xyz123 " });
  await expect(
    desk("owner", { action: "payoutPaid", payoutId, trxId: "8BK2M71LXA" }),
  ).rejects.toThrow("paid already, with TrxID 9af3xyz123");
  expect(await me()).toMatchObject({
    payouts: [{ status: "paid", bkash: "01811000002" }, { status: "rejected" }],
  });
  expect(shop.noticesOf("rafi")).toEqual(["affiliate_payout_returned", "affiliate_payout_sent"]);
});

it("deducts a payout that was sent after a colleague had rejected it", async () => {
  join();
  shop.store.write((batch) => batch.set("config/affiliate", { minPayoutBdt: 10 }));
  await follow();
  const [id = ""] = await order(shop, soap);
  await deliver(id);
  later(7 * DAY_MS);
  await shop.call("rafi", "affiliateWithdraw", { method: "bkash" });
  const payoutId = (await me()).payouts[0]?.id ?? "";
  // The rejection makes 115 payable again, and the affiliate takes it to the wallet. When the
  // owner then records that the bKash transfer did go out, 230 have been paid for a commission of
  // 115, so the account owes 115.
  await desk("owner", { action: "payoutReject", payoutId, reason: "No answer" });
  later(HOUR_MS);
  await shop.call("rafi", "affiliateWithdraw", { method: "wallet" });
  await desk("owner", { action: "payoutPaid", payoutId, trxId: "9AF3XYZ123" });
  expect(await account()).toMatchObject({ payableBdt: -115, paidBdt: 230 });
  // The way back is closed: a payout marked as paid cannot be rejected, as that would credit money
  // that has left.
  const again = { action: "payoutReject", payoutId, reason: "No answer" } as const;
  await expect(desk("owner", again)).rejects.toThrow("marked this paid already");
});

// Each change comes after a valid click and before the order, so it alone is the reason for
// earning nothing. The last row writes the affiliate's number in another form, which must still be
// recognised. `write` is declared further down, which works because these functions run after the
// whole module has loaded.
test.each<[what: string, change: () => unknown]>([
  ["after the window", () => later(7 * DAY_MS + HOUR_MS)],
  ["while the programme is off", () => write("config/affiliate", { enabled: false })],
  ["of their own goods", () => write("v4SellerProducts/soap", { sellerId: "rafi" })],
  ["to their own phone", () => write("v4Addresses/dhaka", { phone: "+880 1811 000002" })],
])("an affiliate earns nothing from orders %s", async (_what, change) => {
  join();
  await follow();
  await change();
  await order(shop, soap);
  expect(await earned()).toEqual([]);
});

it("shows sellers no commission on their own goods", async () => {
  join();
  write("v4SellerProducts/soap", { sellerId: "rafi" });
  // The kettle belongs to someone else and keeps its 0.5, which shows that the zero is tied to the
  // product's seller and not to the affiliate.
  const asked = { productKeys: ["shop:soap", "shop:kettle"], brief: true };
  const { rates } = await shop.call("rafi", "affiliateMe", asked);
  expect(rates).toEqual({ "shop:soap": 0, "shop:kettle": 0.5 });
  const search = { action: "search", q: "soap", type: "all" } as const;
  const found = () => shop.call("rafi", "affiliateLinks", search);
  const none = { items: [{ key: "shop:soap", commissionPct: 0 }] };
  expect(await found()).toMatchObject(none);

  // With another seller the soap earns again, until both accounts have the same phone number. They
  // then count as one person, and the commission is 0 once more.
  write("v4SellerProducts/soap", { sellerId: "farzana" });
  expect(await found()).not.toMatchObject(none);
  for (const uid of ["rafi", "farzana"]) write(`v4Users/${uid}`, { phone: "01811000002" });
  expect(await found()).toMatchObject(none);
});

/**
 * Changes some fields of a document and keeps the rest, or creates the document. `set` alone would
 * drop the fields that are not named.
 */
const write = (path: string, fields: Plain) =>
  shop.store.write((batch) => batch.set(path, { ...batch.get(path), ...fields }));

it("recognises buyers whose phone number or account is added later", async () => {
  join();
  await follow();
  const bought = {
    kind: "auction",
    itemId: "camera",
    itemTitle: "Camera",
    subtotalBdt: 3_000,
    totalBdt: 3_000,
  };
  const at = { status: "awaiting_bkash_confirmation", createdAt: new Time(Date.now()) };
  // The first order has Mina's account but no phone number, the second a buyer id that never
  // clicked. Then the second gets her account, and the first gets the affiliate's own number,
  // which makes it a purchase of their own. So the commission moves from "won" to "chat".
  write("v4Orders/won", { ...bought, ...at, buyerId: "mina", buyerPhone: "" });
  write("v4Orders/chat", { ...bought, ...at, buyerId: "chat_1", buyerPhone: "01711000001" });
  expect((await earned()).map(({ id }) => id)).toEqual(["won"]);
  write("v4Orders/chat", { buyerId: "mina" });
  write("v4Orders/won", { buyerPhone: "01811000002" });
  expect((await earned()).map(({ id }) => id)).toEqual(["chat"]);
});

it("pays an affiliate no more than Zemora earns by a seller's product", async () => {
  join();
  await follow();
  // A new seller pays no fee yet.
  write("v4Users/tanvir", { sellerApprovedAt: new Time(Date.now()) });
  await order(shop);
  // The commission keeps its rate of 0.5 but its amount is held at 0. The rates that the affiliate
  // sees before a sale show 0 at once, and the soap, not affected by this seller, stays at 2.5.
  expect(await earned()).toMatchObject([{ ratePct: 0.5, amountBdt: 0 }]);
  const { rates } = await shop.call("rafi", "affiliateMe", {
    productKeys: ["shop:kettle", "shop:soap"],
    brief: true,
  });
  expect(rates).toEqual({ "shop:kettle": 0, "shop:soap": 2.5 });
});

it("calculates the commission from the sale price, up to a maximum per piece", async () => {
  join();
  shop.documents.setAll([coupon("new100")]);
  // The rate is rounded to two decimals, 7.13. It is set for this product, so it still applies
  // after the kettle's category changes below.
  await desk("owner", { action: "setRate", key: "shop:kettle", pct: 7.125 });
  const { config } = (await desk("owner", { action: "overview" })) as AffiliateOverview;
  // `setConfig` takes the whole configuration, so the current one is read first and a single field
  // replaced.
  await desk("owner", { action: "setConfig", config: { ...config, capPerItemBdt: 30 } });
  await follow();
  write("v4SellerProducts/kettle", { categorySummary: "Watches & Jewelry" });
  await order(shop, {
    items: [{ productId: "kettle", quantity: 3 }],
    couponCodes: ["NEW100"],
  });
  // Makes the next order newer, so that it comes first in the list.
  later(HOUR_MS);
  // For goods from Japan the base is the product's cost of 4,000, not the 6,000 that the buyer
  // pays.
  const request = { productCostBdt: 4_000, pricingCategory: "cosmetics", subtotalBdt: 6_000 };
  write("v4ProxyRequests/serum", request);
  const fromJapan = {
    kind: "proxy",
    buyerId: "mina",
    quantity: 10,
    subtotalBdt: 6_000,
    totalBdt: 6_000,
  };
  write("v4Orders/serum", { ...fromJapan, createdAt: new Time(Date.now()) });
  // A deposit is no purchase. It must be absent from the result, and the comparison of the lists
  // also checks their length.
  write("v4Orders/deposit", { ...fromJapan, kind: "deposit", createdAt: new Time(Date.now()) });
  // Serum: 5% of 4,000 is 200, below the limit of 10 × 30 = 300. Kettles: the coupon leaves 2,900,
  // and 7.13% of that would be about 207, but three pieces allow 3 × 30 = 90.
  expect(await earned()).toMatchObject([
    { baseBdt: 4_000, ratePct: 5, amountBdt: 200, capped: false, categoryKey: "jp:cosmetics" },
    { baseBdt: 2_900, ratePct: 7.13, amountBdt: 90, capped: true },
  ]);
});

it("lets only authorised staff change the programme", async () => {
  await shop.call("rafi", "affiliateApply", APPLICATION);
  await expect(desk("mina", { action: "overview" })).rejects.toMatchObject({
    code: "permission-denied",
  });
  // Kenta may only view, so he can read the overview but decide nothing.
  const overview = (await desk("kenta", { action: "overview" })) as AffiliateOverview;
  expect(overview.affiliates).toMatchObject([{ uid: "rafi", status: "pending" }]);
  const approve = { action: "approve", uid: "rafi" } as const;
  await expect(desk("kenta", approve)).rejects.toMatchObject({ code: "permission-denied" });
  await desk("sadia", { action: "reject", uid: "rafi", reason: "No page yet" });
  // An affiliate who was not approved cannot be paused, but a rejected application can still be
  // approved later.
  await expect(desk("sadia", { action: "pause", uid: "rafi" })).rejects.toThrow(
    "Rafi Islam was not approved.",
  );
  expect(await account()).toMatchObject({ status: "rejected", rejectReason: "No page yet" });
  await desk("sadia", approve);
  // Zero days is out of range. Sadia is refused for her permissions before the value matters, and
  // the owner for the value.
  const config = { ...overview.config, windowDays: 0 };
  await expect(desk("sadia", { action: "setConfig", config })).rejects.toMatchObject({
    code: "permission-denied",
  });
  await expect(desk("owner", { action: "setConfig", config })).rejects.toThrow(
    "“Days a click counts” must be from 1 to 90.",
  );
  await expect(
    desk("owner", { action: "setRate", key: "shop:nothing", pct: 5 }),
  ).rejects.toMatchObject({ code: "not-found" });
});

// A name of spaces counts as empty, and the page must be a web address. The bKash number has the
// right length, but 010 is not an accepted start.
test.each([
  [{ name: " " }, "Write your name."],
  [{ phone: "12" }, "Write your phone number (01XXXXXXXXX)."],
  [{ channelUrl: "javascript:alert(1)" }, "Paste the link of your page"],
  [{ bkash: "01011000002" }, "Write your bKash number (01XXXXXXXXX)."],
])("an application with %j is refused", async (changes, reason) => {
  await expect(shop.call("rafi", "affiliateApply", { ...APPLICATION, ...changes })).rejects.toThrow(
    reason,
  );
});

// Each order alone would qualify as the customer's first. Both are created in one purchase and
// delivered in one write, so neither is clearly earlier, yet the bonus may be given once. Which
// order gets it is left open, hence the sorting.
it("gives one bonus when a new customer's first two orders arrive together", async () => {
  join();
  await follow();
  later(HOUR_MS);
  const ids = await order(shop, {
    items: ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 })),
  });
  shop.store.write((batch) => {
    for (const id of ids) batch.update(`v4Orders/${id}`, { status: "delivered" });
  });
  const bonuses = (await earned()).map(({ bonusBdt }) => bonusBdt).sort();
  expect(bonuses).toEqual([0, 100]);
});
