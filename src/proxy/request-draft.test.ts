/*
 * Checks the customer's list before it is sent: reading typed prices and quantities, naming the
 * shop, filling an item from its page, telling what it lacks, and storing and restoring the list.
 * The functions are called directly with plain values and the default pricing, without a browser
 * tab or a real shop page.
 */
import { describe, expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { MASTER_PRICING_DEFAULTS as pricing } from "../pricing/master-pricing";
import { requestMarketplaceFromName, requestMarketplaceFromUrl } from "./marketplaces";
import type { ProductFromLink } from "./product-from-link";
import {
  applyReadProduct,
  clampQuantity,
  draftItemProblem,
  markReadFailed,
  newManualItem,
  newReadingItem,
  parseRequestDraft,
  parseYen,
  prefillFromParams,
  serializeRequestDraft,
} from "./request-draft";

const MERCARI = "https://jp.mercari.com/item/m1";

/**
 * A product as read from a page. It leaves out `available`, which counts as in stock, because only
 * an explicit false marks an item as sold out.
 */
const product = (changes: Partial<ProductFromLink> = {}): ProductFromLink => ({
  url: MERCARI,
  title: "腕時計",
  priceJpy: 9_000,
  description: "",
  images: ["a.jpg"],
  brand: "",
  condition: "New",
  conditionText: "",
  categoryPath: [],
  source: "mercari",
  sourceLabel: "Mercari",
  ...changes,
});

// The limit of 100,000,000 is itself refused, so 99,999,999 is the highest price. The point and
// the minus sign aren't stripped, so "12.5" gives null and not 125. Bengali digits are converted,
// full-width ones are not.
test.each([
  ["¥12,800", 12_800],
  ["12800 円", 12_800],
  ["১২৮০০", 12_800],
  ["99,999,999", 99_999_999],
  ["12.5", null],
  ["-5", null],
  ["0", null],
  ["100000000", null],
  ["１２８００", null],
  ["", null],
])("reads %j as yen", (text, yen) => {
  expect(parseYen(text)).toBe(yen);
});

test.each([
  [0, 1],
  [35, 20],
  ["3", 3],
  ["many", 1],
])("takes %j pieces as %i", (value, quantity) => {
  expect(clampQuantity(value)).toBe(quantity);
});

// Three Yahoo shops share one domain, so the subdomain decides. An address that merely ends in a
// known name, such as notmercari.com, must not match.
test.each([
  [MERCARI, "Mercari"],
  ["https://merc.li/abc", "Mercari"],
  ["https://a.r10.to/abc", "Rakuten"],
  ["https://fleamarket.rakuten.co.jp/1", "Rakuten"],
  ["https://page.auctions.yahoo.co.jp/jp/auction/k1", "Yahoo! Auctions"],
  ["https://store.shopping.yahoo.co.jp/a/b.html", "Yahoo! Shopping"],
  ["https://paypayfleamarket.yahoo.co.jp/item/z1", "Yahoo! Flea Market"],
  ["https://notmercari.com/1", "Other Japanese shop"],
  ["nonsense", "Other Japanese shop"],
])("knows the shop of %s", (link, label) => {
  expect(requestMarketplaceFromUrl(link)).toBe(label);
});

// "Yahoo shopping" also contains "yahoo", so the more specific name has to win. An unknown name is
// kept if it looks like one; an overlong one or one with markup is not.
test.each([
  ["the amazon shop", "Amazon Japan"],
  ["Yahoo shopping", "Yahoo! Shopping"],
  ["yahoo", "Yahoo! Auctions"],
  ["PayPay Flea Market", "Yahoo! Flea Market"],
  ["Suruga-ya", "Suruga-ya"],
  ["Other", "Other Japanese shop"],
  ["x".repeat(40), "Other Japanese shop"],
  ["<b>", "Other Japanese shop"],
  ["", "Other Japanese shop"],
])("knows the shop called %j", (name, label) => {
  expect(requestMarketplaceFromName(name)).toBe(label);
});

describe("an item", () => {
  // The quantity and note differ from the defaults, to prove that reading the page doesn't reset
  // them.
  const reading = { ...newReadingItem(MERCARI), quantity: 3, notes: "Size M" };

  test("is filled with what its page says", () => {
    expect(applyReadProduct(pricing, reading, product())).toMatchObject({
      key: reading.key,
      state: "ready",
      title: "腕時計",
      priceJpy: 9_000,
      category: "watch",
      condition: "New",
      quantity: 3,
      notes: "Size M",
      imageUrl: "a.jpg",
      soldOut: false,
    });
    // "Online shop" counts as no name, so the shop is looked up from the link instead.
    const unnamed = product({ sourceLabel: "Online shop", url: "https://example.jp/1" });
    expect(applyReadProduct(pricing, reading, unnamed).marketplace).toBe("Other Japanese shop");
  });

  // Only the first problem is reported. The failed item lacks both name and price, and is asked
  // for its name; the wording for a missing price depends on whether there is a link.
  test.each([
    ["Still reading this link…", reading],
    [
      "Sold out on the shop — remove it, or send another link.",
      applyReadProduct(pricing, reading, product({ available: false })),
    ],
    ["Add the item name.", markReadFailed(reading, "No page.")],
    ["Add the price in yen shown on the shop.", newManualItem({ title: "Pen", url: MERCARI })],
    ["Add the price, or your budget, in yen.", newManualItem({ title: "Pen" })],
    [
      "Write the size or colour you want.",
      newManualItem({ title: "Shoes", priceJpy: 900, hasChoices: true }),
    ],
    [null, newManualItem({ title: "Shoes", priceJpy: 900, hasChoices: true, notes: "26 cm" })],
    [null, newManualItem({ title: "Pen", priceJpy: 900 })],
  ])("lacks: %s", (problem, item) => {
    const found = draftItemProblem(item);
    expect(found && inEnglish(found)).toEqual(problem);
  });
});

test("a list survives in its tab, whatever is kept there", () => {
  const item = newReadingItem(MERCARI);
  // An unfinished read comes back as manual; left as "reading", the item would be reported as
  // still being read.
  expect(parseRequestDraft(serializeRequestDraft([item]))).toEqual([{ ...item, state: "manual" }]);

  // Each field has a wrong type or an unusable value. "constructor" is a name that plain objects
  // inherit, so a careless lookup would accept it as a category.
  const odd = { key: 5, category: "constructor", quantity: 0, priceJpy: "9", marketplace: "" };
  const list = [odd, null, ...Array(12).fill({ title: "Pen", notes: "n".repeat(1_200) })];
  const restored = parseRequestDraft(JSON.stringify(list));
  // The list is cut to 10 entries before the invalid ones are dropped: one odd item, one null and
  // eight pens leave 9.
  expect(restored).toHaveLength(9);
  expect(restored[0]).toMatchObject({
    category: "default",
    quantity: 1,
    priceJpy: null,
    marketplace: "Other Japanese shop",
  });
  expect(restored[1]?.notes).toHaveLength(1_000);
  // The pens are stored without keys. The counter in a new key keeps them distinct even within one
  // millisecond.
  expect(new Set(restored.map(({ key }) => key)).size).toBe(9);
  for (const text of [null, "", "{", "5"]) expect(parseRequestDraft(text)).toEqual([]);
});

describe("what another page sends along", () => {
  const prefill = (query: string) => prefillFromParams(pricing, new URLSearchParams(query));

  test("is a link to read", () => {
    // The price is ignored here, because a link without a title is left to be read from its page.
    expect(prefill(`url=${MERCARI}&jpy=900`)).toEqual({ links: [MERCARI], manual: null });
    expect(prefill(`url=${MERCARI} a camera`).links).toEqual([MERCARI]);
  });

  // "jpy" wins over "price", and a link wins over a named shop. A link that isn't http or https is
  // dropped, but the price of 900 is enough to keep the item.
  test.each([
    ["title=Seiko watch&jpy=9000&price=5", { category: "watch", priceJpy: 9_000 }],
    ["title=Pen&marketplace=my mercari", { marketplace: "Mercari", priceJpy: null }],
    [`title=Pen&url=${MERCARI}&price=5`, { marketplace: "Mercari", url: MERCARI, priceJpy: 5 }],
    ["jpy=900&url=javascript:alert(1)", { title: "", url: "", priceJpy: 900 }],
  ])("is an item: %s", (query, item) => {
    expect(prefill(query).manual).toMatchObject({ state: "manual", ...item });
  });

  test("is nothing", () => expect(prefill("utm=x")).toEqual({ links: [], manual: null }));
});
