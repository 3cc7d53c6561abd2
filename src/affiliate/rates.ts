import { roundTo } from "../lib/money";
import { ownValue } from "../lib/records";
import { DEFAULT_FEE_CATEGORIES, type PricingCategory } from "../pricing/categories";

export const MAX_RATE_PCT = 50;

/** Reads a percentage from 0 to 50 with up to two decimals; null when it is invalid. */
export function parseRatePct(value: unknown): number | null {
  const isTyped = typeof value === "string" && value.trim() !== "";
  const pct = isTyped ? Number(value) : value;
  return typeof pct === "number" && pct >= 0 && pct <= MAX_RATE_PCT ? roundTo(pct, 2) : null;
}

/**
 * The rates for products in stock in Bangladesh, by department. They differ because the margins
 * do.
 */
const SHOP_DEPARTMENT_RATES: Record<string, number> = {
  "Mobile Phones & Tablets": 0.5,
  "Computers & Laptops": 0.5,
  "Cameras & Photography": 0.5,
  "TV, Audio & Electronics Accessories": 0.75,
  "Home Appliances": 0.5,
  "Home & Living": 2.5,
  "Fashion & Apparel": 3.5,
  "Health & Beauty": 2.5,
  "Bags, Wallets & Travel": 1.5,
  "Watches & Jewelry": 3.5,
  "Toys, Kids & Baby": 1.5,
  "Books, Stationery & Hobbies": 1.5,
  "Sports & Outdoor": 1.5,
  "Tools & Home Improvement": 2.5,
  "Groceries & Food": 0.5,
  "Automotive & Motorbike": 1.5,
};

export const AFFILIATE_SHOP_DEPARTMENTS = Object.keys(SHOP_DEPARTMENT_RATES);

export const SHOP_OTHER_RATE_KEY = "shop:other";

/** The rate key for auction lots won in Japan. */
export const BID_RATE_KEY = "bid";

/**
 * The rates for purchases in Japan depend on the pricing category. Categories in neither list get
 * 3%.
 */
const JP_TWO_PCT_CATEGORIES: readonly string[] = [
  "mobile",
  "tablet",
  "camera_body",
  "camera_lens",
  "gaming_console",
  "drone",
  "headphones",
  "beauty_device",
  "home_appliance",
] satisfies PricingCategory[];

/** The categories with Zemora's normal fee. */
const isFourPct = (category: string): boolean =>
  category === "default" || DEFAULT_FEE_CATEGORIES.has(category);

function japanRatePct(category: string): number {
  if (category === "cosmetics") return 5;
  if (JP_TWO_PCT_CATEGORIES.includes(category)) return 2;
  return isFourPct(category) ? 4 : 3;
}

/** The built-in rate for a key: "bid", "shop:" with a department, or "jp:" with a category. */
export function defaultRatePct(key: string): number {
  const [, family, name = ""] = /^(shop|jp):(.*)$/s.exec(key) ?? [];
  if (family === "jp") return japanRatePct(name);
  return ownValue(SHOP_DEPARTMENT_RATES, name) ?? 4;
}

/** The current rate. One set by staff replaces the built-in one, even if it is 0. */
export const effectiveRatePct = (
  key: string,
  { categoryRates }: { categoryRates: Record<string, number> },
): number => ownValue(categoryRates, key) ?? defaultRatePct(key);
