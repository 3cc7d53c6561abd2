/*
 * Pins the older price calculations with worked cases: the tiered fee of a category, the full cost
 * of an order, the category key for a label and the share of a bag. The last group covers how
 * stored documents are accepted and laid over the built-in values. The expected amounts are mostly
 * written out, so a changed built-in rate shows up here as a failure.
 */
import { describe, expect, it } from "vitest";
import { CATEGORY_PRICE_RANGES, isValidPriceRanges, mergePriceRanges } from "./price-ranges";
import { calculateShippingCost, categoryKeyForLabel } from "./shipping-costs";
import {
  isValidTierConfig,
  LEGACY_TIER_CONFIG,
  legacyTieredPrice,
  mergeTierConfig,
} from "./tiered-pricing";
import {
  bagSharePrice,
  DEFAULT_WEIGHT_PRICING,
  isWeightPricingConfig,
  mergeWeightPricing,
} from "./weight-pricing";

// The four watch rows show the fee rising with the price. The last row shows that a made-up key
// gets a fee and not an error.
it.each([
  ["watch", 9999, 800],
  ["watch", 15000, 1500],
  ["watch", 20000, 2200],
  ["watch", 50000, 3000],
  ["cosmetics", 12000, 1000],
  ["drone", 3000, 9000],
  ["kimono", 3000, 2500],
  ["xyz", 3000, 2500],
])("carries %s of ¥%d for ৳%d", (key, yen, carrierBDT) => {
  const price = legacyTieredPrice(yen, key);
  expect(price.carrierBDT).toBe(carrierBDT);
  expect(price.totalBDT).toBe(price.itemBDT + carrierBDT + price.handlingBDT);
});

it("adds item, carrier and handling", () => {
  // 15000 yen at 0.85 are 12750 taka, and 10% of that is 1275 for handling. With the carrier's
  // 1500 the total is 15525.
  expect(legacyTieredPrice(15000, "watch")).toMatchObject({
    itemBDT: 12750,
    handlingBDT: 1275,
    totalBDT: 15525,
  });
});

it("sums up an order with its delivery inside Bangladesh", () => {
  const order = {
    itemPriceYen: 15000,
    itemCategory: "Smartwatch",
    bdDeliveryMethod: "courier_dhaka",
    jpyToBdt: 0.85,
  };
  const cost = calculateShippingCost(order);
  // The total is the 15525 of the test above plus 120 for delivery. The serviceFee is in yen: 1500
  // at 0.85 are the 1275 taka in the breakdown.
  expect(cost).toMatchObject({
    totalBdt: 15645,
    serviceFee: 1500,
    serviceTier: "10%",
    breakdown: [
      { label: "Product Price", yen: 15000, bdt: 12750 },
      { label: "Carrier Fee", yen: 0, bdt: 1500 },
      { label: "Zemora Handling (10%)", yen: 0, bdt: 1275 },
      { label: "BD Delivery", yen: 0, bdt: 120 },
    ],
  });
  // The carrier's 1500 taka divided by 0.85, which is not a whole number of yen.
  expect(cost.carrierFee).toBeCloseTo(1764.71, 2);
  expect(calculateShippingCost({ ...order, bdDeliveryMethod: "__none__" }).bdDelivery).toBe(0);
});

it.each([
  ["Medicine", "supplements"],
  ["drone", "drone"],
  ["", "default"],
])("finds for the label %j the key %s", (label, key) => {
  expect(categoryKeyForLabel(label)).toBe(key);
});

// In the third case 25 kg exceed 23, and in the fourth 80 + 60 + 30 make 170 cm, above 158. Both
// still get a price along with the warning.
it.each([
  [5, [40, 30, 20], "volume", 23300, null],
  [0.5, [10, 10, 10], "volume", 1000, null],
  [
    25,
    [30, 20, 10],
    "weight",
    47500,
    "⚠️ Over 23kg — exceeds one bag's weight limit. Request a manual quote.",
  ],
  [
    10,
    [80, 60, 30],
    "volume",
    139800,
    "⚠️ Too large — exceeds standard luggage size (max 158cm total). Request a manual quote.",
  ],
] as const)(
  "prices %d kg of %j cm by its share of a bag",
  (actualKg, size, winningShare, price, warning) => {
    const [lengthCm, widthCm, heightCm] = size;
    expect(bagSharePrice({ actualKg, lengthCm, widthCm, heightCm })).toMatchObject({
      winningShare,
      price,
      warning,
      allowed: warning === null,
    });
  },
);

describe("stored documents", () => {
  it("lay their usable fees over the built-in ones", () => {
    const drone = { carrierBDT: 1, needsCustoms: false, isBig: false };
    // The malformed watch and the empty books must fall back to the built-in fees, while drone and
    // the rate of 12 are taken over.
    const stored = {
      ...LEGACY_TIER_CONFIG,
      watch: { tiers: [1] },
      categories: { drone, books: {} },
      handlingRatePct: 12,
    };
    if (!isValidTierConfig(stored)) throw new Error("expected a valid document");
    const merged = mergeTierConfig(stored);
    expect(merged.categories).toEqual({ ...LEGACY_TIER_CONFIG.categories, drone });
    expect(merged).toMatchObject({ watch: LEGACY_TIER_CONFIG.watch, handlingRatePct: 12 });
    expect(isValidTierConfig({ ...stored, handlingRatePct: "12" })).toBe(false);
  });

  it("replace price ranges that have both ends", () => {
    // One complete range is enough to accept the document. In the merge, books keeps its default
    // for want of a max, and unknown is dropped.
    const stored = { watch: { min: 1, max: 2 }, books: { min: 1 }, unknown: { min: 1, max: 2 } };
    expect(isValidPriceRanges(stored)).toBe(true);
    expect(isValidPriceRanges({ books: { min: 1 } })).toBe(false);
    expect(mergePriceRanges(stored)).toEqual({ ...CATEGORY_PRICE_RANGES, watch: stored.watch });
  });

  it("replace the numbers of the bag", () => {
    expect(isWeightPricingConfig({ fullBagValue: "43700" })).toBe(false);
    // The text for minPrice and the unfamiliar key must both leave the result untouched.
    expect(mergeWeightPricing({ fullBagValue: 50000, minPrice: "x", other: 1 })).toEqual({
      ...DEFAULT_WEIGHT_PRICING,
      fullBagValue: 50000,
    });
  });
});
