/*
 * Supplies a fixed list of shops, each pairing a home page with a function that turns typed words
 * into that shop's search address. The addresses are plain strings built on each call, and nothing
 * is requested here.
 */
import { encodeTyped } from "../../lib/words";
import { YAHOO_AUCTIONS_HOST } from "../../platform/japanese-sites";

type StoreSearch = { name: string; home: string; search: (words: string) => string };

const byQuery =
  (address: string, key: string) =>
  (words: string): string =>
    `${address}?${key}=${encodeTyped(words)}`;

/** Links to the search pages of shops in Japan. */
export const PROXY_STORE_SEARCHES: readonly StoreSearch[] = [
  {
    name: "Mercari",
    home: "https://jp.mercari.com/",
    search: byQuery("https://jp.mercari.com/search", "keyword"),
  },
  {
    name: "Rakuten",
    home: "https://www.rakuten.co.jp/",
    // The words are a path segment here, not a query parameter, so `byQuery` can't build this
    // address.
    search: (words) => `https://search.rakuten.co.jp/search/mall/${encodeTyped(words)}/`,
  },
  {
    name: "Yahoo! Auctions",
    home: `https://${YAHOO_AUCTIONS_HOST}/`,
    search: byQuery(`https://${YAHOO_AUCTIONS_HOST}/search/search`, "p"),
  },
  {
    name: "Amazon Japan",
    home: "https://www.amazon.co.jp/",
    search: byQuery("https://www.amazon.co.jp/s", "k"),
  },
  {
    name: "Yahoo! Shopping",
    home: "https://shopping.yahoo.co.jp/",
    search: byQuery("https://shopping.yahoo.co.jp/search", "p"),
  },
  {
    name: "ZOZOTOWN",
    home: "https://zozo.jp/",
    search: byQuery("https://zozo.jp/search/", "p_keyv"),
  },
];
