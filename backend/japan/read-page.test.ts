/*
 * Tests `readPage` in two ways. The pretended shops' pages are read back and compared with the
 * items they were made for, and short handwritten pages check single forms of shop data and of
 * parcel states.
 */
import { expect, test } from "vitest";
import { findItem, GOODS } from "../pretend-japan/find-item";
import { runningLots } from "../pretend-japan/lots/lot";
import { readPretendPage } from "../pretend-japan/pages";
import type { JapanItem } from "./item";
import { readPage } from "./read-page";

/**
 * A fixed time, so that the running lots and the prices that change with time are the same for the
 * page and for the expected item.
 */
const NOW = Date.UTC(2027, 0, 1, 6);

/** Without what only the pretended shops know. */
function shown({ good, lot, ...item }: JapanItem): object {
  // Fields are picked by name, so a new field of `Description` is compared only once it is added
  // here and below.
  const { title, description, trail, brand, used, options, terms, ban, english, place } = good;
  const { buyNowJpy, source, winnerPaysShipping, limitsBidders, sellerRating } = lot?.series ?? {};
  return {
    ...item,
    good: { title, description, trail, brand, used, options, terms, ban, english, place },
    lot: lot && {
      ...lot,
      series: { buyNowJpy, source, winnerPaysShipping, limitsBidders, sellerRating },
    },
  };
}

test("a page tells all that is sold there, its price, stock, choices and terms", () => {
  const links = Object.keys(GOODS).filter((link) => GOODS[link]?.state !== "silent");
  const lots = runningLots(NOW).map(({ id }) => `https://auctions.yahoo.co.jp/jp/auction/${id}`);
  for (const link of [...links, ...lots]) {
    const item = findItem(link, NOW);
    const [read] = readPretendPage(link, NOW).items;
    // The link serves as the message, so a failure within this loop names its page. Where no item
    // is expected, none may be read.
    expect(read && shown(read), link).toEqual(item ? shown(item) : undefined);
  }
});

const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
/**
 * The additional attribute stands before `type`, so the reader can't rely on `type` coming first.
 */
const data = (json: unknown) =>
  `<html><script data-x type="application/ld+json">${JSON.stringify(json)}</script></html>`;

// Each row holds a name, a page and the part of the item that must match; undefined means no item.
// In the row with sizes, red is "in" although its M is sold out, because its L is in stock.
test.each<[string, string, object | undefined]>([
  [
    "several blocks, a price as text, pictures as objects",
    `${data({ "@type": "Organization" })}<script type='application/ld+json'>{broken</script>${data([
      {
        "@type": ["Thing", "Product"],
        name: "Pen &amp; Ink",
        image: [{ url: "/pen.jpg" }],
        offers: [{ price: "12,400", availability: "http://schema.org/InStock" }],
      },
    ])}`,
    { priceJpy: 12_400, isGone: false, images: ["https://www.amazon.co.jp/pen.jpg"] },
  ],
  [
    "sizes and colours, of which one is sold out",
    data({
      "@type": "ProductGroup",
      name: "Shirt",
      hasVariant: [
        { color: "Red", size: "M", offers: { availability: "https://schema.org/OutOfStock" } },
        { color: "Red", size: "L", offers: { availability: "https://schema.org/InStock" } },
      ],
    }),
    { good: { options: { Colour: { Red: "in" }, Size: { M: "out", L: "in" } } } },
  ],
  [
    "Open Graph alone",
    `<meta content="Pen &#39;R&#39;" property="og:title"><meta property='product:price:amount' content='980'>`,
    { good: { title: "Pen 'R'" }, priceJpy: 980, isGone: false },
  ],
  ["no price", `<meta property="og:title" content="Pen">`, { priceJpy: 0 }],
  ["no data at all", "<h1>Are you a robot?</h1>", undefined],
])("reads a page with %s", (_what, html, expected) => {
  // The handwritten pages name no address of their own, so the shop and the item number come from
  // `PEN`.
  const [item] = readPage(html, PEN).items;
  if (expected) expect(item).toMatchObject({ shop: "amazon", id: "B0C7KX2M4T", ...expected });
  else expect(item).toBeUndefined();
});

// Menu entries such as 配達状況 must not count, only a step that fills its element alone. The first
// page shows both 引受 and 到着, and the later step wins.
test.each([
  ["<nav>配達状況</nav><td>引受</td><td>到着</td>", "moving"],
  ["<li><a>再配達のご依頼・配達</a></li><b> 荷物受付 </b>", "waiting"],
  ["<nav>配達状況</nav><p>お問い合わせ番号が見つかりません。</p>", "not_found"],
  ["<h1>ただいまメンテナンス中です</h1>", "unknown"],
])("reads a parcel's state from its carrier's page: %s", (html, state) => {
  expect(readPage(html, "https://toi.kuronekoyamato.co.jp/").parcel).toBe(state);
});
