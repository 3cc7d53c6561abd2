/*
 * Tests the Japan cart through its exported functions: keys, quantities, the line limit, removal
 * and changes from other tabs. The cart lives in module memory as well as in localStorage, so
 * lines would carry over from one test to the next. Each test therefore ends with an empty list
 * written as if by another tab, which resets both.
 */
import { act, renderHook } from "@testing-library/react";
import { afterEach, describe, expect, it } from "vitest";
import {
  addToJapanCart,
  type JapanCartItem,
  japanCartLineKey,
  japanCartLines,
  japanCartQuantity,
  removeJapanCartItems,
  setJapanCartQuantity,
  useJapanCart,
} from "./japan-cart";

const STORAGE_KEY = "zemora_japan_cart_v1";

const cup: JapanCartItem = {
  url: "https://shop.example/cup",
  title: "Tea cup",
  image: "",
  marketplace: "Rakuten",
  category: "home",
  priceJpy: 1200,
  used: false,
};

const stored = () => JSON.parse(localStorage.getItem(STORAGE_KEY) ?? "null");

/** Simulates the browser's event for a change in another tab. */
function writeInAnotherTab(text: string) {
  localStorage.setItem(STORAGE_KEY, text);
  // A browser sends no storage event to the tab that writes, so it is dispatched by hand. Without
  // it the cart would keep its old lines in memory.
  window.dispatchEvent(new StorageEvent("storage", { key: STORAGE_KEY }));
}

afterEach(() => writeInAnotherTab("[]"));

describe("a line's key", () => {
  // The long link keeps only its last 120 characters, all "b" here, so the host drops out of the
  // key. The plain note gets no hash because cleaning leaves it unchanged.
  it.each<[string, Partial<JapanCartItem>, string]>([
    ["a pick", { pickId: "7" }, "pick_7"],
    ["a link", { url: "https://a.example/1?utm_id=1#y" }, "url_https://a.example/1"],
    [
      "a query that names the item",
      { url: "https://a.example/?no=7&ref=x" },
      "url_https://a.example/?no=7",
    ],
    ["a long link", { url: `https://a.example/${"b".repeat(130)}` }, `url_${"b".repeat(120)}`],
    ["a plain note", { pickId: "7", note: "Size_M-2.5" }, "pick_7__Size_M-2.5"],
  ])("%s", (_, item, key) => expect(japanCartLineKey({ ...cup, ...item })).toBe(key));

  it("tells every two notes apart", () => {
    // Both colour notes are cleaned to "_", and the 41 and 42 letters are cut to the same 40, so
    // only the hash tells these pairs apart.
    const notes = ["", "色: 赤", "色: 青", "Size: S", "Size: S+", "x".repeat(41), "x".repeat(42)];
    const keys = notes.map((note) => japanCartLineKey({ ...cup, pickId: "7", note }));
    expect(new Set(keys).size).toBe(notes.length);
  });
});

// Going over the limit caps the quantity and still succeeds: six adds end at 5, and a used item
// stays at 1. A pick and its bare link make two lines, because one key comes from the id and the
// other from the URL.
it.each<[string, Partial<JapanCartItem>[], number[]]>([
  ["the same pick twice", [{ pickId: "1" }, { pickId: "1" }], [2]],
  ["six times", Array(6).fill({ pickId: "1" }), [5]],
  ["too many at once", [{ quantity: 9 }], [5]],
  ["a used one twice", Array(2).fill({ used: true, quantity: 3 }), [1]],
  ["one link from a letter", [{ url: `${cup.url}?utm_source=a` }, { url: `${cup.url}#b` }], [2]],
  ["two items of one page", [{ url: `${cup.url}?no=1` }, { url: `${cup.url}?no=2` }], [1, 1]],
  ["two notes", [{ note: "色: 赤" }, { note: "色: 青" }], [1, 1]],
  ["a pick and its bare link", [{ pickId: "1" }, {}], [1, 1]],
])("adds %s", (_, items, quantities) => {
  for (const item of items) expect(addToJapanCart({ ...cup, ...item }).ok).toBe(true);
  expect(japanCartLines().map(({ quantity }) => quantity)).toEqual(quantities);
  expect(stored()).toEqual(japanCartLines());
});

it("buys the chosen pieces, however often that is pressed", () => {
  const buy = (item: object) => addToJapanCart({ ...cup, ...item }, { buysNow: true });
  for (let pressed = 0; pressed < 3; pressed++) buy({ quantity: 2 });
  expect(japanCartQuantity(japanCartLines())).toBe(2);
  // Without a quantity, buying now keeps the 2 already in the line and doesn't fall back to 1.
  buy({});
  expect(japanCartQuantity(japanCartLines())).toBe(2);
});

it("refuses an eleventh item, and takes more of one that is there", () => {
  for (let n = 1; n <= 10; n++) addToJapanCart({ ...cup, pickId: `${n}` });
  expect(addToJapanCart({ ...cup, pickId: "11" })).toEqual({
    ok: false,
    key: "pick_11",
    reason: "Up to 10 Japan items per order.",
  });
  // The limit counts lines, not pieces. Pick 10 goes from 1 to 2, which makes 11 pieces on 10
  // lines.
  expect(addToJapanCart({ ...cup, pickId: "10" }).ok).toBe(true);
  expect(japanCartLines()).toHaveLength(10);
  expect(japanCartQuantity(japanCartLines())).toBe(11);
});

// Asking for 0 gives 1, so a line leaves the cart only by removal.
it.each([
  [false, 0, 1],
  [false, 9, 5],
  [false, 3, 3],
  [true, 3, 1],
])("holds a quantity (used: %s): %i becomes %i", (used, asked, quantity) => {
  const { key } = addToJapanCart({ ...cup, used });
  setJapanCartQuantity(key, asked);
  expect(japanCartLines()).toMatchObject([{ quantity }]);
});

it("removes one line or several", () => {
  const [a, b, c] = ["a", "b", "c"].map((pickId) => addToJapanCart({ ...cup, pickId }).key);
  removeJapanCartItems(b as string);
  expect(japanCartLines().map(({ key }) => key)).toEqual([a, c]);
  removeJapanCartItems([a as string, c as string]);
  expect(stored()).toEqual([]);
});

it("shows what another tab adds, and starts afresh from a damaged list", () => {
  const { result } = renderHook(useJapanCart);
  // The first entry is no record and the second lacks a `url`, so both are dropped. The third
  // passes without a quantity, since only `key` and `url` are checked.
  act(() => writeInAnotherTab(JSON.stringify([null, { key: "k" }, { ...cup, key: "k" }])));
  expect(result.current).toEqual([{ ...cup, key: "k" }]);
  // The first text parses but is no list, and the second doesn't parse. Both must load as an empty
  // cart.
  for (const text of ["{}", "{broken"]) {
    act(() => writeInAnotherTab(text));
    expect(result.current).toEqual([]);
  }
  act(() => void addToJapanCart(cup));
  expect(result.current).toEqual(stored());
});
