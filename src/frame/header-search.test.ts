/*
 * Pins down which address a typed text leads to and which suggestions it brings. The tables follow
 * the order of the rules in searchTarget: a link wins over a page's name, and a name wins over a
 * search in the chosen scope. Expected addresses are mostly written out, so a changed route or
 * encoding fails here. The suggestion tests run on the real categories and quick links, so editing
 * that data can change the expected lists.
 */
import { expect, test } from "vitest";
import { type SearchScope, searchTarget } from "./header-search";
import { searchSuggestions, suggestionRows } from "./search-suggestions";

/**
 * Throws on half of a surrogate pair, so the case with half an emoji below has its result written
 * out instead.
 */
const encoded = encodeURIComponent;

// The third value is the kind of form expected, "lot" or "item", and not a path. The scopes vary
// to show that they make no difference for a link.
test.each<[typed: string, scope: SearchScope, path: string]>([
  ["https://page.auctions.yahoo.co.jp/jp/auction/m123", "all", "lot"],
  ["auctions.yahoo.co.jp/jp/auction/m123", "shop", "lot"],
  ["HTTPS://AUCTIONS.YAHOO.CO.JP/jp/auction/m123", "all", "lot"],
  ["https://www.example.org/any?x=1&y=2", "auction", "item"],
  [" jp.example.com/item/m123 ", "all", "item"],
  ["item.example.co.jp/shop/item1/", "all", "item"],
  ["www.example.co.jp/dp/B0X", "all", "item"],
])("the link %s leads to its request page", (typed, scope, kind) => {
  const link = typed.trim();
  const address = /^http/i.test(link) ? link : `https://${link}`;
  const page = kind === "lot" ? "/rudezizuze/japan" : "/zavovado/request";
  expect(searchTarget(typed, scope)).toBe(`${page}?url=${encoded(address)}`);
});

// The two orders take different ways through linkIn. If the link comes first, the text is cut at
// the first space; if the name comes first, extractFirstUrl has to find the link.
test.each([
  "35mmカメラ https://jp.mercari.com/item/m123",
  "https://jp.mercari.com/item/m123 35mmカメラ",
])("a link that a phone shares with the name of its item is a link: %s", (shared) => {
  const item = encoded("https://jp.mercari.com/item/m123");
  expect(searchTarget(shared, "shop")).toBe(`/zavovado/request?url=${item}`);
  expect(suggestionRows(shared)).toEqual([]);
});

// The first three only resemble links: "page." may be followed by just one name before ".co.jp",
// the second has no slash, and "shop." is not an accepted prefix. "নিলাম।" still names a page
// because the closing mark is stripped, while "-" is stripped to nothing, matches no page and is
// searched as typed.
test.each<[typed: string, scope: SearchScope, path: string]>([
  ["page.auctions.yahoo.co.jp/a", "all", `/zem-search?q=${encoded("page.auctions.yahoo.co.jp/a")}`],
  ["example.co.jp", "all", "/zem-search?q=example.co.jp"],
  ["shop.example.co.jp/x", "all", "/zem-search?q=shop.example.co.jp%2Fx"],
  ["Zem Shop", "proxy", "/devivor"],
  ["zem-shop", "all", "/devivor"],
  ["DEVIVOR", "auction", "/devivor"],
  ["bid", "shop", "/rudezizuze"],
  ["নিলাম।", "all", "/rudezizuze"],
  ["sell", "all", "seller:/"],
  ["rice cooker", "proxy", "/zavovado/request?title=rice%20cooker"],
  ["rice cooker", "auction", "/rudezizuze?q=rice%20cooker"],
  ["rice & curry", "shop", "/zem-search?q=rice%20%26%20curry&in=shop"],
  ["rice cooker", "all", "/zem-search?q=rice%20cooker"],
  ["half an emoji \ud83c", "shop", "/zem-search?q=half%20an%20emoji%20&in=shop"],
  ["  ", "shop", "/devivor"],
  ["", "proxy", "/zavovado"],
  ["", "auction", "/rudezizuze"],
  ["-", "all", "/zem-search?q=-"],
  ["", "all", "/zem-search"],
])("“%s” in %s leads to %s", (typed, scope, path) => {
  expect(searchTarget(typed, scope)).toBe(path);
});

const labels = (text: string) => suggestionRows(text).map(({ label }) => label);
/**
 * The rows that close the list for any text that is neither blank nor a link, in this order.
 */
const actions = (text: string) => [
  `“${text}” in Zem Shop`,
  `“${text}” in Zem Auction`,
  `Get “${text}” from Japan`,
];

// One letter brings the actions only. With "ca" and "cam", six matches stand before them.
// "auctionhouse" shows that a text longer than the key "auction" still finds its page.
test.each([
  [
    "ca",
    [
      "All categories",
      "Car Care",
      "Camera Bags",
      "Caps & Hats",
      "Calligraphy",
      "Camera Lenses",
      ...actions("ca"),
    ],
  ],
  [
    "cam",
    [
      "Camera Bags",
      "Camera Lenses",
      "Camping & Hiking",
      "Camera Accessories",
      "Cameras & Photography",
      "DSLR Cameras",
      ...actions("cam"),
    ],
  ],
  ["auctionhouse", ["Zem Auction", ...actions("auctionhouse")]],
  ["c", actions("c")],
  ["  ", []],
  ["https://example.com/x", []],
])("typing “%s” suggests %j", (typed, expected) => {
  expect(labels(typed)).toEqual(expected);
});

test("suggestions lead to their pages", () => {
  const paths = Object.fromEntries(
    [...searchSuggestions("cam", 20), ...searchSuggestions("seller")].map(({ label, path }) => [
      label,
      path,
    ]),
  );
  expect(paths).toMatchObject({
    "Cameras & Photography": "/devivor/category/cameras-photography",
    "Camera Bags": "/devivor/category/cameras-photography/camera-bags",
    "Seller Center": "seller:/",
  });
  // The "&" must be encoded, or it would end the parameter and cut the search down to "a".
  expect(suggestionRows("a&b").map(({ path }) => path)).toEqual([
    "/zem-search?q=a%26b&in=shop",
    "/rudezizuze?q=a%26b",
    "/zavovado/request?title=a%26b",
  ]);
});

test("categories are found by the name that the customer reads", () => {
  // Plays the translation of category names: one has a Bengali name, the others keep theirs. The
  // typed texts cover the start of that name, a later word and the English name. As toMatchObject
  // compares the length of arrays, each must find exactly one row.
  const named = (name: string) => (name === "Camera Bags" ? "ক্যামেরার ব্যাগ" : name);
  for (const typed of ["ক্যাম", "ব্যাগ", "camera b"]) {
    expect(searchSuggestions(typed, 7, named)).toMatchObject([{ label: "Camera Bags" }]);
  }
});
