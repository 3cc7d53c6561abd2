/*
 * Follows orders that staff make for chat customers, from the request to the link, the claim by an
 * account and the cancellation when nobody pays. A test shop is opened and closed around each
 * test, and item and request build a valid request of which a test changes only the part it is
 * about. Links are opened through their token, as the customer's page would do. The last test
 * covers quotes, which take the same kind of request but must not show whom they are for.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import type { ChatOrderRequest } from "../../../src/order/operations";
import { openShop, type TestShop } from "../../testing/shop";
import { cancelForgottenOrders } from "./schedules";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

/**
 * The image address is a script, which must not reach the customer; the link test expects an empty
 * text in its place.
 */
const item = (changes: Partial<ChatOrderRequest["items"][number]> = {}) => ({
  title: "Scarf",
  url: "https://shop.example/scarf",
  imageUrl: "javascript:alert(1)",
  marketplace: "Rakuten",
  priceJpy: 5_000,
  quantity: 1,
  category: "fashion",
  deliveryBdt: null,
  notes: "",
  ...changes,
});

/**
 * Three lines become three orders, which the counts of 3 and 6 below rely on.
 */
const request = (changes: Partial<ChatOrderRequest> = {}): ChatOrderRequest => ({
  customer: { name: "Shila Akter", phone: "01712345678", address: "Banani, Dhaka" },
  channel: "messenger",
  items: [item(), item({ title: "Hat", quantity: 2 }), item({ title: "Phone", deliveryBdt: 900 })],
  ...changes,
});

const create = (changes?: Partial<ChatOrderRequest>) =>
  shop.call("owner", "createChatOrder", request(changes));

/**
 * The token is the last part of the link's path.
 */
const tokenOf = ({ url }: { url: string }) => url.slice(url.lastIndexOf("/") + 1);
/**
 * Without a uid, the link is opened by somebody who isn't signed in.
 */
const open = (token: string, uid: string | null = null) =>
  shop.call(uid, "getChatOrderLink", { token });

it("makes orders that their link opens, and whose parts add up", async () => {
  const made = await create();
  expect(made.message).toContain(made.url);
  expect(decodeURIComponent(made.waUrl)).toContain(made.url);
  // These characters need no escaping in a web address.
  expect(tokenOf(made)).toMatch(/^[\w-]{16,64}$/);

  const link = await open(tokenOf(made));
  expect(link).toMatchObject({ name: "Shila Akter", claimed: false, yours: false });
  // The customer must see the same total and the same orders that staff were told.
  expect(link.totalBdt).toBe(made.totalBdt);
  expect(link.payment.bkashNumber).toBe("01811555010");
  expect(link.orders.map(({ id }) => id)).toEqual(made.orderIds);
  for (const { itemBdt, feeBdt, shippingBdt, totalBdt, payment, imageUrl } of link.orders) {
    expect(itemBdt + feeBdt + shippingBdt).toBe(totalBdt);
    // Nothing has been paid yet, so the whole total is due.
    expect(payment.dueBdt).toBe(totalBdt);
    expect(imageUrl).toBe("");
  }
  expect(made.message).toMatch(/^Hello Shila,/);
  // Only the script of the name differs here, and the greeting follows it.
  const inBengali = await create({ customer: { ...request().customer, name: "শিলা আক্তার" } });
  expect(inBengali.message).toMatch(/^হ্যালো শিলা,/);

  // Two hats and a scarf in one parcel cost less than in separate ones.
  const alone = await create({ items: [item()] });
  expect(link.orders[0]?.totalBdt).toBeLessThan(alone.totalBdt);
  expect(shop.store.get(`v4Orders/${made.orderIds[0]}`)).toMatchObject({
    kind: "proxy",
    source: "chat",
    channel: "messenger",
    buyerId: expect.stringMatching(/^chat_/),
  });
});

it("orders once, however often the same is asked for", async () => {
  // All attempts share one request id, by which a repeat is recognised.
  const ask = (changes?: Partial<ChatOrderRequest>) =>
    shop.call("owner", "createChatOrder", { ...request(changes), requestId: "request-1" });
  const made = await ask();
  expect(await ask()).toEqual(made);
  // Another basket under the same id orders nothing new: the first result comes back, marked as
  // earlier.
  expect(await ask({ items: [item()] })).toEqual({ ...made, isEarlier: true });
  expect(shop.store.find({ collection: "v4Orders" })).toHaveLength(3);
});

it("tells a colleague who orders from the same chat what was ordered, and lets them go on", async () => {
  // The conversation has to exist, because createChatOrder skips its check when it finds none.
  shop.store.write((batch) => batch.set("inboxThreads/chat", { name: "Shila" }));
  const order = (isAnother?: boolean) =>
    shop.call("owner", "createChatOrder", { ...request(), threadId: "chat", isAnother });
  const { totalBdt } = await order();
  // Groups digits the Indian way, as in 1,23,456, to match the sentence.
  const sum = totalBdt.toLocaleString("en-IN");
  // The clock is real in this file, so the time since the first order may be worded in either way.
  await expect(order()).rejects.toThrow(
    new RegExp(`made an order from this chat (just now|1m ago): ৳${sum}\\.`),
  );
  expect(shop.store.find({ collection: "v4Orders" })).toHaveLength(3);
  // isAnother skips the check, so three more orders join the first three.
  await order(true);
  expect(shop.store.find({ collection: "v4Orders" })).toHaveLength(6);
});

// Each row spoils one part of a valid request, so the sentence has to come from that part.
test.each<[what: string, changes: Partial<ChatOrderRequest>, sentence: string]>([
  ["nothing", { items: [] }, "Add at least one item."],
  ["no price", { items: [item({ priceJpy: 0 })] }, "Type the price in Yen of “Scarf”."],
  [
    "a delivery that nobody can know",
    { items: [item({ category: "mobile" })] },
    "Type the delivery of “Scarf”.",
  ],
  ["half a phone number", { customer: { ...request().customer, phone: "0171" } }, "phone number"],
])("refuses an order with %s", async (_what, changes, sentence) => {
  await expect(create(changes)).rejects.toThrow(sentence);
});

test.each(["createChatOrder", "createStaffQuote"] as const)("only staff may %s", async (name) => {
  // The request itself is valid, so only the caller can be the reason for the refusal.
  await expect(shop.call("mina", name, request())).rejects.toMatchObject({
    code: "permission-denied",
  });
});

it("puts the orders into one account, and into no other", async () => {
  const made = await create();
  const token = tokenOf(made);
  const claim = (uid: string | null) => shop.call(uid, "claimChatOrders", { token });
  await expect(claim(null)).rejects.toMatchObject({ code: "unauthenticated" });
  expect(await claim("mina")).toEqual({ ok: true });
  // Claiming again from the same account succeeds, so a customer can repeat it after a lost
  // answer.
  expect(await claim("mina")).toEqual({ ok: true });
  await expect(claim("rafi")).rejects.toMatchObject({ code: "already-exists" });
  expect(shop.ordersOf("mina")).toHaveLength(3);
  // The request document under the order's id has to change its buyer too.
  expect(shop.store.get(`v4ProxyRequests/${made.orderIds[0]}`)?.buyerId).toBe("mina");
  // claimed is the same for everybody, while yours depends on who opens the link.
  expect(await open(token, "mina")).toMatchObject({ claimed: true, yours: true });
  expect(await open(token, "rafi")).toMatchObject({ claimed: true, yours: false });
  expect(await open(token)).toMatchObject({ claimed: true, yours: false });
});

it("is in nobody's account, whoever has paid for the same phone number before", async () => {
  // The same number as in the request, but with the country code: +8801712345678 and 01712345678.
  const paid = { buyerPhone: "+8801712345678", kind: "shop", buyerId: "mina", status: "delivered" };
  shop.documents.setAll([["v4Orders/paid", paid]]);
  const made = await create();
  // This is the paid order from above; the three new ones must not join it.
  expect(shop.ordersOf("mina")).toHaveLength(1);
  expect(await open(tokenOf(made), "mina")).toMatchObject({ claimed: false, yours: false });
});

it("gives the customer three days to pay", async () => {
  const { orderIds } = await create();
  const status = () => shop.store.get(`v4Orders/${orderIds[0]}`)?.status;
  // The time is passed in, so 2.9 and 3.1 days test both sides of the limit without a faked clock.
  cancelForgottenOrders(shop.store, Date.now() + 2.9 * DAY_MS);
  expect(status()).toBe("awaiting_bkash_confirmation");
  cancelForgottenOrders(shop.store, Date.now() + 3.1 * DAY_MS);
  expect(status()).toBe("cancelled");
});

// The first is too short for a token, the second has the right form but no orders, and the third
// tries to reach another collection through its path.
test.each(["short", "link-that-nobody-made", "../v4Orders/one-of-them"])(
  "the link %j opens nothing",
  async (token) => {
    await expect(open(token)).rejects.toMatchObject({ code: "not-found" });
  },
);

it("quotes without telling whom the quotation is for", async () => {
  const customer = { ...request().customer, email: "shila@example.com" };
  // The tablet's delivery price isn't known. A quote counts it as pending, where an order would be
  // refused.
  const items = [item(), item({ title: "Tablet", category: "tablet" })];
  const quote = await shop.call("owner", "createStaffQuote", request({ customer, items }));
  expect(quote).toMatchObject({ pendingDelivery: 1, emailSent: true });
  expect(quote.url).toMatch(new RegExp(`/zavovado/quote/${quote.id}$`));
  expect(shop.outbox.list()[0]).toMatchObject({ to: customer.email, links: [quote.url] });

  const shown = shop.store.get(`proxyQuotes/${quote.id}`);
  expect(shown).toMatchObject({
    quoteNumber: quote.quoteNumber,
    source: "staff",
    summary: { totalBdt: quote.totalBdt, pendingDelivery: 1 },
    items: [{ title: "Scarf", categoryLabel: "Fashion" }, { line: { deliveryBdt: null } }],
  });
  // Whoever has the link can read this document, so the customer's details belong in the separate
  // lead.
  expect(JSON.stringify(shown)).not.toMatch(/Shila|01712345678|Banani/);
  expect(shop.store.get(`proxyQuoteLeads/${quote.id}`)).toMatchObject({ phone: "01712345678" });
});
