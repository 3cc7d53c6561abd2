/*
 * Drives staff quotations through a complete test shop, from saving and reopening to emailing and
 * ordering. Each test gets a new shop, and its helpers act as "owner" through the same operations
 * that the app calls. Two further helpers read the stored documents directly, which lets a test
 * compare the quotation behind the customer's link with the lead that holds the customer's
 * details. Calls run in sequence within a test, because revisions, versions and order links depend
 * on what was saved before.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../../../src/pricing/master-pricing";
import { defaultStudioState, type StudioQuoteState } from "../../../src/quotation/studio-quote";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

const customer = {
  name: "Shila Akter",
  phone: "01712345678",
  email: "shila-studio@example.com",
  address: "Road 11, Banani, Dhaka",
};
/**
 * The cast promises that the default state has a first item, which destructuring would otherwise
 * type as possibly undefined. Spreading this item gives the others valid values for the fields
 * that a test doesn't care about.
 */
const [blank] = defaultStudioState(0.9).items as [StudioQuoteState["items"][number]];
const pen = { ...blank, title: "Pen", category: "stationery", priceJpy: 9_000 };
const phone = { ...blank, title: "Phone", category: "mobile", priceJpy: 60_000 };

/**
 * One priced item and one blank row by default, so ordinary saves also show that a row without a
 * price is left out: the lead then counts 1 item, not 2.
 */
const state = (changes: Partial<StudioQuoteState> = {}): StudioQuoteState => ({
  ...defaultStudioState(0.9),
  customer,
  items: [pen, blank],
  internalNote: "A friend of Rafi",
  ...changes,
});

/**
 * Without an id this makes a new quotation, under newId where a test chooses one. With an id it
 * revises that quotation.
 */
const save = (changes: Partial<StudioQuoteState> = {}, id: string | null = null, newId = "") =>
  shop.call("owner", "saveStudioQuote", { id, newId, state: state(changes) });
const load = (id: string) => shop.call("owner", "loadStudioQuote", { id });
const order = (id: string) => shop.call("owner", "studioQuoteToOrder", { id });
const quote = (id: string) => shop.store.get(`proxyQuotes/${id}`);
const lead = (id: string) => shop.store.get(`proxyQuoteLeads/${id}`);

test("each save creates a version for the customer's link, without staff details", async () => {
  const first = await save();
  expect(first).toMatchObject({ revision: 1, versions: [] });
  expect(first.url).toMatch(new RegExp(`/zavovado/quote/${first.id}$`));
  expect(decodeURIComponent(first.waUrl)).toContain(first.url);
  expect(lead(first.id)).toMatchObject({ name: "Shila Akter", source: "staff", itemCount: 1 });

  // The typed total of 7,777 replaces the calculated one, and the extra line of 223 is added on
  // top, which gives the 8,000 expected in the stored summary.
  const typed = { ...pen, overrides: { ...pen.overrides, totalBdt: 7_777 } };
  const extras = [{ label: "Customs duty", amountBdt: 223 }];
  const second = await save({ items: [typed], extras }, first.id);
  expect(second).toMatchObject({ id: first.id, quoteNumber: first.quoteNumber, revision: 2 });
  // The list holds earlier versions only, so after the second save it has revision 1 with its old
  // total, and the current revision stands beside it.
  expect(second.versions).toMatchObject([{ revision: 1, totalBdt: first.totalBdt }]);
  expect(quote(first.id)).toMatchObject({ summary: { totalBdt: 8_000 }, extras, revision: 2 });
  // Everyone with the link can read this document, so neither the customer, the internal note nor
  // a trace of how prices were set may get into it. The phone number is searched without its
  // leading zero, to find it with a country code too.
  expect(JSON.stringify(quote(first.id))).not.toMatch(
    /Shila|1712345678|Banani|friend|overrides|manual|auto/,
  );

  // Staff get back what the public document leaves out: the typed overrides and the internal note.
  expect(await load(first.id)).toMatchObject({
    state: { items: [typed], internalNote: "A friend of Rafi" },
    revision: 2,
    versions: second.versions,
    status: "New",
    orderLink: null,
  });
});

test("a colleague's new terms and prices survive another person's note", async () => {
  const { id } = await save();
  const { state: before } = await load(id);
  // Both changes below send the same earlier state, as two people do who opened the quotation at
  // the same moment. The operation can then tell what each of them really changed.
  const change = (changes: Partial<StudioQuoteState>) =>
    shop.call("owner", "saveStudioQuote", { id, before, state: { ...before, ...changes } });
  await change({ terms: "Half now.", extras: [{ label: "Customs duty", amountBdt: 223 }] });
  // This state still carries the old terms and no extra line, but they equal the earlier state.
  // They count as untouched and must not overwrite the colleague's.
  await change({ internalNote: "Calls back on Friday" });
  expect((await load(id)).state).toMatchObject({
    terms: "Half now.",
    extras: [{ amountBdt: 223 }],
    internalNote: "Calls back on Friday",
  });
  // Now the terms differ both from the earlier state and from the stored ones, so neither side can
  // win silently. The error names the field and its stored value.
  await expect(change({ terms: "All now." })).rejects.toMatchObject({
    details: { meanwhile: { conflicts: [{ path: ["terms"], value: "Half now." }] } },
  });
});

test("a repeated request creates one quotation with one version", async () => {
  const id = "chosen-by-the-page";
  await save({}, null, id);
  // The same content under the same id is a repeated request, so the revision stays at 1. Changed
  // content, as in the next call, is a real edit and makes revision 2 even though it arrives as a
  // new quotation.
  expect(await save({}, null, id)).toMatchObject({ id, revision: 1 });
  expect(await save({ terms: "Half now." }, null, id)).toMatchObject({ id, revision: 2 });
});

test("it opens at the customer's prices, even if current ones differ", async () => {
  const { id, totalBdt } = await save({ items: [pen, { ...pen, quantity: 3 }] });
  const { proxy } = MASTER_PRICING_DEFAULTS;
  // Doubles each numeric fee, so that pricing the same items again would no longer give the saved
  // total.
  const fees = Object.entries(proxy).map(([name, value]) => [
    name,
    typeof value === "number" ? value * 2 : value,
  ]);
  const changed = { ...MASTER_PRICING_DEFAULTS, proxy: Object.fromEntries(fees) };
  shop.documents.setAll([["config/masterPricing", { pricing: changed }]]);
  const opened = await load(id);
  // The opened item now carries overrides that nobody typed: they hold the old price against the
  // doubled fees. Saving that state unchanged must therefore give the old total.
  expect(opened.state.items[0]?.overrides).not.toEqual(pen.overrides);
  const saved = await shop.call("owner", "saveStudioQuote", { id, state: opened.state });
  expect(saved.totalBdt).toBe(totalBdt);
});

test("a quotation requested by a customer becomes an agreed one", async () => {
  const asked = {
    title: "Fridge",
    url: "",
    marketplace: "Mercari",
    imageUrl: "",
    condition: "Used",
    notes: "White",
    category: "home_interior",
    priceJpy: 20_000,
    quantity: 1,
  };
  const { id, quote: made } = await shop.call(null, "createProxyQuote", {
    language: "en",
    contact: { ...customer, marketingOptIn: true },
    items: [asked],
  });
  const opened = await load(id);
  // The three days aren't stored as a number. They are worked out from the dates of the quotation,
  // which the website makes valid for three days.
  expect(opened.state).toMatchObject({ customer, channel: "website", validDays: 3 });
  const saved = await shop.call("owner", "saveStudioQuote", { id, state: opened.state });
  expect(saved).toMatchObject({ totalBdt: made?.summary.totalBdt, revision: 2 });
  // The quotation now counts as agreed with staff, while the lead keeps where it came from and the
  // customer's consent, because stored lead fields win over the defaults of a new write.
  expect(quote(id)?.source).toBe("staff");
  expect(lead(id)).toMatchObject({ source: "website", marketingOptIn: true, revision: 2 });
});

// Each case spoils one thing in a state that could otherwise be saved. The blank first row in the
// fourth case is allowed, yet it counts in the numbering, so the message speaks of item 2.
test.each<[string, Partial<StudioQuoteState>]>([
  ["Type the customer’s name.", { customer: { ...customer, name: " " } }],
  ["Check the customer’s email address.", { customer: { ...customer, email: "shila" } }],
  ["Add the yen price of at least one item.", { items: [blank] }],
  ["Type the name of item 2.", { items: [blank, { ...pen, title: "" }] }],
  ["More is taken off than the items cost.", { extras: [{ label: "", amountBdt: -99_999 }] }],
])("refuses: %s", async (message, changes) => {
  await expect(save(changes)).rejects.toMatchObject({ code: "invalid-argument", message });
});

// The odd amounts can't be split evenly over three orders: 101 leaves 2 over, and so does 1,001.
// Rounding each share by itself would miss the total by a few Taka.
test.each<[string, Partial<StudioQuoteState>]>([
  ["extra lines", { extras: [{ label: "Packing", amountBdt: 101 }] }],
  ["a reduction", { extras: [{ label: "Thanks", amountBdt: -1_001 }] }],
  ["a discount", { discount: { mode: "pct", value: 33, label: "" } }],
  ["everything taken off", { discount: { mode: "pct", value: 100, label: "" } }],
  ["the multi-item saving", {}],
])("its orders add up exactly to its total, with %s", async (_what, changes) => {
  const { id, totalBdt } = await save({ items: [pen, { ...pen, quantity: 3 }, pen], ...changes });
  const made = await order(id);
  // Ordering again must return the first link, not make a second set of orders.
  expect(await order(id)).toEqual(made);
  expect(await load(id)).toMatchObject({ orderLink: made, status: "Ordered" });
  const token = made.url.slice(made.url.lastIndexOf("/") + 1);
  // Opened without an account, with the token that ends the link, as a customer would.
  const link = await shop.call(null, "getChatOrderLink", { token });
  expect(link.orders).toHaveLength(3);
  expect(link.totalBdt).toBe(totalBdt);
  for (const { itemBdt, feeBdt, shippingBdt, totalBdt: its } of link.orders) {
    expect(itemBdt + feeBdt + shippingBdt).toBe(its);
    // Even when everything is taken off, no part of an order may fall below zero to make the sum
    // fit.
    expect(Math.min(itemBdt, feeBdt, shippingBdt)).toBeGreaterThanOrEqual(0);
  }
});

test("prices of ordered items are fixed, but notes can change", async () => {
  const { id } = await save();
  await order(id);
  // New terms leave the prices alone, so the save goes through and makes revision 2. The discount
  // below would change the total of items already ordered; its refusal must leave the revision at
  // 2.
  expect(await save({ terms: "Half now." }, id)).toMatchObject({ revision: 2 });
  const cheaper = save({ discount: { mode: "fixed", value: 100, label: "" } }, id);
  await expect(cheaper).rejects.toMatchObject({ code: "failed-precondition" });
  expect(quote(id)?.revision).toBe(2);
});

test("items can't be ordered without a delivery price or a phone number", async () => {
  // Saving works without a delivery price, as it does without a phone number below. Only ordering
  // insists on them.
  const { id } = await save({ items: [phone] });
  await expect(order(id)).rejects.toThrow("Type the delivery of “Phone” first.");
  const nameless = await save({ customer: { ...customer, phone: "" } });
  await expect(order(nameless.id)).rejects.toThrow("Type the customer’s phone number first.");
});

test("staff can email it", async () => {
  const { id, url } = await save();
  // Saving alone must not send a letter.
  expect(shop.outbox.list()).toEqual([]);
  await shop.call("owner", "emailStudioQuote", { id });
  expect(shop.outbox.list()).toMatchObject([{ to: customer.email, links: [url] }]);
  expect(lead(id)?.emailSent).toBe(true);
  // The account's language counts before the letters of the name.
  shop.store.write((batch) =>
    batch.set("v4Users/shila", { email: customer.email, language: "bn" }),
  );
  await shop.call("owner", "emailStudioQuote", { id });
  expect(shop.outbox.list()[0]?.subject).toContain("আপনার Zemora কোটেশন");
  // A quotation may be saved without an email address, but sending it is then refused.
  const silent = await save({ customer: { ...customer, email: "" } });
  const sending = shop.call("owner", "emailStudioQuote", { id: silent.id });
  await expect(sending).rejects.toMatchObject({ code: "failed-precondition" });
});

test("it is neither sent nor ordered at a total that staff haven't seen", async () => {
  const { id, totalBdt } = await save();
  await save({ extras: [{ label: "Packing", amountBdt: 100 }] }, id);
  for (const name of ["emailStudioQuote", "studioQuoteToOrder"] as const) {
    // Passes the total that staff see on their page. After the extra line of 100, the first total
    // is outdated and refused, and the one that is 100 higher is accepted.
    const call = (shownBdt: number) => shop.call("owner", name, { id, shownBdt });
    await expect(call(totalBdt)).rejects.toMatchObject({ code: "failed-precondition" });
    await call(totalBdt + 100);
  }
});

test("only staff can open, save, send and order it", async () => {
  const { id } = await save();
  const denied = { code: "permission-denied" };
  // Mina has an account but isn't staff, which is a different refusal from that for an unknown id
  // at the end.
  await expect(shop.call("mina", "saveStudioQuote", { id, state: state() })).rejects.toMatchObject(
    denied,
  );
  for (const name of ["loadStudioQuote", "emailStudioQuote", "studioQuoteToOrder"] as const) {
    await expect(shop.call("mina", name, { id })).rejects.toMatchObject(denied);
  }
  await expect(load("nobody")).rejects.toMatchObject({ code: "not-found" });
});
