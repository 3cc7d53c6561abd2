/*
 * Pins down which source of a category wins: the title before the description and, within each,
 * the staff's words before the built-in rules. The default settings contain no staff words, so the
 * table tests the built-in rules alone.
 */
import { expect, it } from "vitest";
import { detectCategory } from "./detect-category";
import { MASTER_PRICING_DEFAULTS as PRICING } from "./master-pricing";

// "handbag" stays "default" because the built-in pattern wants "bag" at the start of a word.
it.each([
  ["iPhone 15 ケース 手帳型", "accessories"],
  ["ケース iPhone 15 用", "accessories"],
  ["iPhone 15 本体 128GB", "mobile"],
  ["Nintendo Switch ソフト マリオ", "accessories"],
  ["Nintendo Switch 本体", "gaming_console"],
  ["PS5 DualSense controller", "headphones"],
  ["ジャンク カメラ まとめ 5台", "junk_lot"],
  ["ジャンク カメラ 12 台", "junk_lot"],
  ["ジャンク カメラ 1台", "camera_body"],
  ["junk camera lot", "junk_lot"],
  ["50mm lens", "camera_lens"],
  ["lens cap 58mm", "accessories"],
  ["GUCCI ショルダーバッグ", "luxury_bags"],
  ["GUCCI T-shirt", "fashion"],
  ["GUCCI\nbag", "bags"],
  ["RTX 4090", "pc_parts"],
  ["Yu-Gi-Oh 25th", "trading_cards"],
  ["POKÉMON CARD 151", "trading_cards"],
  ["children's wear 90cm", "kids_fashion"],
  ["handbag", "default"],
  ["", "default"],
])("%s is of the category %s", (title, category) => {
  expect(detectCategory(PRICING, title)).toBe(category);
});

it("reads the first 600 characters of a description when the title says nothing", () => {
  // 597 + 3 characters end exactly at the limit, so 腕時計 is still read whole.
  expect(detectCategory(PRICING, "美品", `${"。".repeat(597)}腕時計`)).toBe("watch");
  expect(detectCategory(PRICING, "美品", `${"。".repeat(600)}腕時計`)).toBe("default");
  expect(detectCategory(PRICING, "スニーカー", "腕時計")).toBe("shoes");
});

it("tries the staff's words first, but a title before any description", () => {
  const pricing = { ...PRICING, categoryWords: [{ words: ["bag"], category: "bags" }] };
  // Staff words also match inside a longer word, unlike the built-in `\bbag`.
  expect(detectCategory(pricing, "Handbag")).toBe("bags");
  // Without the staff's row this would be "luxury_bags".
  expect(detectCategory(pricing, "Xylophone, GUCCI bag")).toBe("bags");
  expect(detectCategory(pricing, "腕時計", "handbag")).toBe("watch");
});
