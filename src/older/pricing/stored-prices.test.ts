/*
 * Checks how the older price readers fill the gaps of a stored document with built-in values. The
 * tests hand plain objects straight to the read and merge functions, so no database takes part.
 * Where `toBe` is used, the built-in object itself must come back, not an equal copy.
 */
import { expect, test } from "vitest";
import { DEFAULT_ITEM_PRICING, readItemPricing } from "./item-pricing";
import { DEFAULT_PLATFORM_PRICING, readPlatformPricing } from "./platform-pricing";
import { DEFAULT_TRIP_CUSTOMER_PRICING, mergeTripPricing } from "./trip-pricing";
import { DEFAULT_WEIGHT_PRICING, readWeightPricing, withFullBagValue } from "./weight-pricing";

test("what a stored record lacks is the standard, and what it has more is kept", () => {
  const tourist = { label: "Tourist", ratePerKg: 900, description: "" };
  const { tiers, fees } = readPlatformPricing({
    tiers: { tourist, basic: { ratePerKg: 1_700 } },
    fees: { minCharge: 2_500, platformFeePct: "20" },
  });
  expect(Object.keys(tiers)).toEqual(["basic", "standard", "express", "premium", "tourist"]);
  expect(tiers.basic).toEqual({ ...DEFAULT_PLATFORM_PRICING.tiers.basic, ratePerKg: 1_700 });
  // The text "20" is not a number, so the built-in `platformFeePct` stays.
  expect(fees).toEqual({ ...DEFAULT_PLATFORM_PRICING.fees, minCharge: 2_500 });
});

test("a stored table of items stands alone, unless it is empty", () => {
  expect(readItemPricing({ items: {} })).toBe(DEFAULT_ITEM_PRICING);
  // The missing price becomes 0, and no built-in item joins the stored one.
  const { items } = readItemPricing({ items: { drone: { label: "Drone", unit: "per_kg" } } });
  expect(Object.entries(items)).toMatchObject([["drone", { unit: "per_kg", price: 0 }]]);
});

test("ranges of kinds that are gone are dropped", () => {
  const watch = { min: 5, max: 9 };
  // `laptop` has no `max`, so its whole built-in range stays.
  const merged = mergeTripPricing({ watch, ship: watch, laptop: { min: 1 }, updatedBy: "x" });
  expect(merged).toEqual({ ...DEFAULT_TRIP_CUSTOMER_PRICING, watch });
});

test("the value of a full bag follows its weight until it is typed", () => {
  const lighter = withFullBagValue(DEFAULT_WEIGHT_PRICING, { bagWeightKg: 20 });
  // The built-in value is 23 × 1,900 = 43,700, so it follows the weight: 20 × 1,900 = 38,000.
  expect(lighter.fullBagValue).toBe(38_000);
  const typed = { ...lighter, fullBagValue: 40_000 };
  // 40,000 differs from 20 × 1,900, so it counts as typed, and the new rate doesn't turn it into
  // 50,000.
  expect(withFullBagValue(typed, { perKgRate: 2_500 }).fullBagValue).toBe(40_000);
  expect(readWeightPricing({ bagWeightKg: 9, fullBagValue: "?" })).toBe(DEFAULT_WEIGHT_PRICING);
});
