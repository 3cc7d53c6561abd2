/*
 * Runs the guest quotation operation from request to letter against a shop opened by the test
 * helper, and checks what reaches the store, the answer and the outbox. The helper `ask` sends a
 * valid English request and each test changes only the part it is about. The tests share one shop
 * and one contact, so letters and limit counts can carry over from one test to the next. The last
 * test goes further and changes stored requests, to see that the lead of a quotation follows them.
 */
import { afterAll, expect, test } from "vitest";
import { escapeHtml } from "../../../src/documents/email-blocks";
import type { QuotationRequest } from "../../../src/quotation/operations";
import { GOODS } from "../../pretend-japan/find-item";
import { openShop } from "../../testing/shop";

const shop = openShop();
afterAll(() => shop.close());

const contact = {
  name: "Shila",
  phone: "01712-345678",
  address: "Road 11, Banani, Dhaka",
  email: "shila@example.com",
  marketingOptIn: true,
};

const item = (changes: Partial<QuotationRequest["items"][number]> = {}) => ({
  title: "Pen <b>",
  url: "https://example.jp/1",
  marketplace: "Other Japanese shop",
  imageUrl: "",
  condition: "",
  notes: "",
  category: "stationery",
  priceJpy: 9_000,
  quantity: 2,
  ...changes,
});

const ask = (changes: Partial<QuotationRequest> = {}) =>
  shop.call(null, "createProxyQuote", { language: "en", contact, items: [item()], ...changes });

test("a guest gets a quotation by email, and its link doesn't reveal their details", async () => {
  // One ordinary item, one whose delivery can't be priced yet, and one whose link isn't a web
  // address. They lead to the label “Stationery”, to a delivery of null with `pendingDelivery` 1,
  // and to an empty link.
  const items = [
    item(),
    item({ title: "Laptop", category: "laptop" }),
    item({ url: "javascript:1" }),
  ];
  const { id, emailSent, quote } = await ask({ items });
  expect(emailSent).toBe(true);
  expect(quote).toMatchObject({
    id,
    revision: 1,
    source: "website",
    extras: [],
    summary: { pendingDelivery: 1 },
    items: [
      { quantity: 2, categoryLabel: "Stationery" },
      { line: { deliveryBdt: null } },
      { url: "" },
    ],
  });
  expect(quote?.validUntilMs).toBeGreaterThan(quote?.createdAtMs ?? 0);
  expect(JSON.stringify(shop.store.get(`proxyQuotes/${id}`))).not.toMatch(/Shila|345678|Banani/);
  // The contact details are kept here, apart from the quotation. The count is of lines, 3, not of
  // pieces, which would be 6, and the two stationery lines give one category.
  expect(shop.store.get(`proxyQuoteLeads/${id}`)).toMatchObject({
    name: "Shila",
    status: "new",
    itemCount: 3,
    marketingOptIn: true,
    categories: ["Stationery", "Laptop"],
  });

  // The same request again: the first answer was lost.
  expect((await ask({ items })).id).toBe(id);
  // Two requests, but one letter: the repeated one returns before anything is counted or sent.
  const letters = shop.outbox.list();
  expect(letters).toHaveLength(1);
  expect(letters[0]).toMatchObject({ to: "shila@example.com" });
  expect(letters[0]?.html).toContain("Stationery × 2");
});

test("the letter names items as their shops do, because it may go to a stranger", async () => {
  const url = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  const title = "Your refund waits: zemora-refund.example";
  const { quote } = await ask({ items: [item({ title }), item({ title, url })] });
  // The quotation keeps the typed titles; only the letter replaces them.
  expect(quote?.items.map((line) => line.title)).toEqual([title, title]);
  const html = shop.outbox.list()[0]?.html;
  expect(html).toContain(escapeHtml(GOODS[url]?.title.slice(0, 20)));
  expect(html).not.toContain("refund waits");
});

test("the letter is written in the language of the visitor's page", async () => {
  // Its own address keeps this letter out of the count for the shared one, for which this file
  // already makes five counted requests, the whole limit for an hour. The one refused for its
  // price of 0 is among them, because counting comes before pricing.
  const own = { ...contact, email: "shila-bn@example.com" };
  await ask({
    language: "bn",
    contact: own,
    items: [item(), item({ title: "Laptop", category: "laptop" })],
  });
  // The letter counts lines: 2, although each has a quantity of 2. The laptop is the one item
  // whose delivery is still to be added.
  const [letter] = shop.outbox.list();
  expect(letter?.subject).toContain("আপনার Zemora কোটেশন");
  expect(letter?.html).toContain("জাপান থেকে 2টি পণ্য");
  expect(letter?.html).toContain("ল্যাপটপ");
  expect(letter?.html).toContain("1টি পণ্যের ডেলিভারি চার্জ জানার পর যোগ হবে।");
});

test("the price comes from the shop's page, not from the browser", async () => {
  const url = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  // Reads the expected price through the operation that visitors use, so no figure from the shop's
  // page is repeated here.
  const { priceJpy } = await shop.call(null, "readJapanLink", { text: url });
  const laptop = "https://www.amazon.co.jp/dp/B0D1H6YPX3";
  // Both items lie about something the page knows: the first says 1 yen, the second calls a laptop
  // a book.
  const items = [item({ url, priceJpy: 1 }), item({ url: laptop, category: "books" })];
  const { quote } = await ask({ items });
  // Without this, a page price of 1 would let the browser's price pass the next check.
  expect(priceJpy).toBeGreaterThan(1);
  expect(quote?.items).toMatchObject([{ priceJpy }, { category: "laptop" }]);
});

// The first value is both the test's name and the English message expected. The price of 0 is
// refused only because no shop page supplies another one for that link.
test.each<[string, Partial<QuotationRequest>]>([
  ["Add at least one item.", { items: [] }],
  ["One quotation can hold up to 10 items.", { items: Array(11).fill(item()) }],
  ["Add the price in yen of “Pen”.", { items: [item({ title: "Pen", priceJpy: 0 })] }],
  ["Please enter a valid email address.", { contact: { ...contact, email: "shila" } }],
  ["Please enter a valid phone number.", { contact: { ...contact, phone: "call me 017123456" } }],
])("refuses: %s", async (message, changes) => {
  await expect(ask(changes)).rejects.toMatchObject({ code: "invalid-argument", message });
});

test("the number of letters per address is limited", async () => {
  const email = "victim@example.com";
  const more = (priceJpy: number) =>
    ask({ contact: { ...contact, email }, items: [item({ priceJpy })] });
  // The prices differ, 100 to 500 yen, because an identical request would return the earlier
  // quotation and not be counted. The sixth letter, at 900, is the first one refused.
  for (let price = 1; price <= 5; price++) await more(price * 100);
  await expect(more(900)).rejects.toMatchObject({ code: "resource-exhausted" });
});

test("ordering from a quotation closes its lead", async () => {
  const url = "https://example.jp/lamp";
  const { id } = await ask({ items: [item(), item({ url })] });
  const status = () => shop.store.get(`proxyQuoteLeads/${id}`)?.status;
  const wish = { buyerId: "shila", productUrl: url, status: "quoted" };
  // The guest's lead has no user id, so only the phone can connect it to a request. The first
  // number is the contact's own in international form; the second belongs to somebody else who
  // wants the same item.
  const requests = { own: "+880 1712 345678", other: "01811000002" };
  // The requests are stored as quoted first, because a lead closes only when the status changes to
  // accepted.
  shop.store.write((batch) => {
    for (const [name, buyerPhone] of Object.entries(requests)) {
      batch.set(`v4ProxyRequests/${name}`, { ...wish, buyerPhone });
    }
  });
  const accept = (name: string) =>
    shop.store.write((batch) => batch.update(`v4ProxyRequests/${name}`, { status: "accepted" }));
  accept("other");
  expect(status()).toBe("new");
  accept("own");
  expect(status()).toBe("ordered");
});
