/*
 * Times how long it takes to find the category and the price of 100,000 generated items, in one
 * loop without waiting. The items are built before the clock starts. Each category found goes
 * straight into the pricing of its line, with the same default settings for both steps.
 */
import { detectCategory } from "../src/pricing/detect-category";
import { MASTER_PRICING_DEFAULTS } from "../src/pricing/master-pricing";
import { priceProxyLine } from "../src/pricing/proxy-pricing";
import { type Measure, pick } from "./measure";

const LINES = 100_000;

const TITLES = [
  "iPhone 15 ケース 手帳型 ブラック",
  "Nintendo Switch 本体 有機EL ホワイト 美品",
  "GUCCI ショルダーバッグ GGマーモント",
  "UNIQLO U クルーネックTシャツ Lサイズ",
  "Zojirushi stainless steel kettle 1.0 l, white, new in box",
  "SEIKO 5 自動巻き 腕時計 メンズ",
  "東京マルイ M4A1 電動ガン おもちゃ 18歳以上",
  "資生堂 アネッサ パーフェクトUV 60ml",
];

const SOURCES = ["https://jp.mercari.com/item/m", "https://www.amazon.co.jp/dp/B0"];

const DESCRIPTION = "新品未使用です。暗所で保管しておりました。即日発送いたします。".repeat(20);

/** Different items. Every tenth has a useless title and a long description. */
const items = () =>
  Array.from({ length: LINES }, (_, index) => ({
    title: index % 10 === 0 ? `美品 ${index}` : `${pick(TITLES, index)} ${index}`,
    description: DESCRIPTION,
    priceJpy: 500 + ((index * 37) % 150_000),
    source: `${pick(SOURCES, index)}${index}`,
  }));

export function benchPricing(): Measure[] {
  const lines = items();
  const start = performance.now();
  let total = 0;
  for (const { title, description, priceJpy, source } of lines) {
    const category = detectCategory(MASTER_PRICING_DEFAULTS, title, description);
    const line = { priceJpy, quantity: 1, category, source };
    // A line that gets no price adds 0 and doesn't stop the run.
    total += priceProxyLine(MASTER_PRICING_DEFAULTS, line, 0.85)?.totalBdt ?? 0;
  }
  const value = Math.round(performance.now() - start);
  // Written this way round, the check also fails for NaN, which `total <= 0` would let through.
  if (!(total > 0)) throw new Error("No line was priced.");
  return [
    { name: "100,000 proxy lines, category found and priced", value, limit: 1000, unit: "ms" },
  ];
}
