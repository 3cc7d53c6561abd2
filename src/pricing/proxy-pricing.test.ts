/*
 * Checks the price of a single line from the item's price to delivery, service fee and customs
 * estimate, mostly with the default settings. Most cases go through the complete line calculation;
 * fee percentages, chargeable weights and some delivery prices are also checked directly. The
 * expected amounts are worked out from the defaults, so they have to change together with them.
 */
import { describe, expect, it } from "vitest";
import { MASTER_PRICING_DEFAULTS as PRICING } from "./master-pricing";
import { baseDeliveryBdtFor, chargeableWeightKg, unitDeliveryBdtFor } from "./proxy-delivery";
import {
  type PricedProxyLine,
  type ProxyLineInput,
  priceProxyLine,
  proxyFeePctFor,
} from "./proxy-pricing";

const RATE = 0.85;

/**
 * The extra fields are spread last, so they can replace the quantity of 1.
 */
const priceOf = (
  category: string,
  priceJpy: number,
  more: Partial<ProxyLineInput> = {},
  pricing = PRICING,
) => priceProxyLine(pricing, { category, priceJpy, quantity: 1, ...more }, RATE);

// Fashion: 3000 × 0.85 = 2550, times 2 is 5100; with 2000 for delivery and a 10% fee of 510 that
// makes 7610. Stationery would owe a fee of 85 and pays the minimum of 450. The console's parcel
// has a volumetric weight of 12000 / 6000 = 2 kg, so its real 2.4 kg count. "constructor" is a
// name that plain objects inherit, so it must not be found among the settings.
it.each<[category: string, priceJpy: number, Partial<ProxyLineInput>, Partial<PricedProxyLine>]>([
  [
    "fashion",
    3000,
    { quantity: 2 },
    { itemBdt: 5100, unitDeliveryBdt: 1000, deliveryBdt: 2000, feeBdt: 510, totalBdt: 7610 },
  ],
  [
    "watch",
    60000,
    {},
    { itemBdt: 51000, deliveryBdt: 4800, feeBdt: 5100, totalBdt: 60900, customsLikely: true },
  ],
  ["watch", 130000, {}, { deliveryMode: "contact", deliveryBdt: null, feePct: 7.5, feeBdt: 8288 }],
  [
    "headphones",
    25000,
    {},
    { itemBdt: 21250, deliveryBdt: 2850, feePct: 7.5, feeBdt: 1594, totalBdt: 25694 },
  ],
  ["stationery", 1000, {}, { itemBdt: 850, deliveryBdt: 550, feeBdt: 450, totalBdt: 1850 }],
  [
    "gaming_console",
    30000,
    {},
    { deliveryMode: "weigh", deliveryBdt: null, feeBdt: 1913, totalBdt: 27413 },
  ],
  [
    "gaming_console",
    30000,
    { parcel: { weightKg: 2.4, lengthCm: 40, widthCm: 30, heightCm: 10 } },
    { deliveryMode: "instant", unitDeliveryBdt: 4800 },
  ],
  ["camera_body", 80000, {}, { deliveryBdt: 4500 }],
  ["camera_body", 120000, {}, { deliveryMode: "contact", deliveryBdt: null }],
  ["camera_body", 8000, { parcel: { junk: true, withBox: true } }, { deliveryBdt: 2000 }],
  ["camera_body", 8000, { parcel: { junk: true } }, { deliveryBdt: 1500 }],
  ["mobile", 30000, {}, { deliveryMode: "contact", deliveryBdt: null, feePct: 7.5 }],
  ["mobile", 100001, {}, { deliveryMode: "contact", feePct: 6 }],
  ["watch", 110000, { source: "https://jp.mercari.com/item/m1" }, { feePct: 15 }],
  ["constructor", 1000, {}, { feePct: 10, deliveryBdt: 2000, totalBdt: 3300 }],
  ["default", 2999.5, {}, { itemBdt: 2550, feePct: 15 }],
])("prices %s at ¥%d with %j", (category, priceJpy, more, expected) => {
  // Compares just the fields a row names. A total with pending delivery holds the item and the
  // fee: 25500 + 1913 = 27413.
  expect(priceOf(category, priceJpy, more)).toMatchObject(expected);
});

// Zero and NaN fall back to 1, negative numbers are raised to 1, fractions are rounded and 20 is
// the ceiling.
it.each([
  [0, 1],
  [-3, 1],
  [25, 20],
  [3.6, 4],
  ["2", 2],
  [Number.NaN, 1],
])("counts a quantity of %s as %d", (quantity, units) => {
  expect(priceOf("books", 500, { quantity })?.quantity).toBe(units);
});

// An infinite rate is above zero, so it takes the separate check for a finite product to refuse
// it.
it.each([
  [0, RATE],
  [-5, RATE],
  [Number.NaN, RATE],
  [1000, 0],
  [1000, Number.NaN],
  [1000, Number.POSITIVE_INFINITY],
])("gives no price for ¥%d at a rate of %d", (priceJpy, rate) => {
  expect(priceProxyLine(PRICING, { category: "books", quantity: 1, priceJpy }, rate)).toBeNull();
});

// The exact product is 3757.5; rounding a value slightly below it would give 3757.
it("rounds an exact half up also where binary fractions fall short of it", () => {
  const line = { category: "books", quantity: 1, priceJpy: 12500 };
  expect(priceProxyLine(PRICING, line, 0.3006)?.itemBdt).toBe(3758);
});

// The limit itself still pays the normal percentage: ¥100,000 is charged the first number and
// ¥100,001 the second. An unknown key pays the everyday fee.
it.each<[keys: string[], upToLimit: number, aboveLimit: number]>([
  [["default", "kimono", "media", "car_parts"], 15, 15],
  [["cosmetics"], 15, 10],
  [["watch", "laptop"], 10, 7.5],
  [["trading_cards", "jewelry", "luxury_bags"], 10, 8],
  [["mobile", "camera_lens", "home_appliance"], 7.5, 6],
  [["fashion", "junk_lot", "no such key"], 10, 10],
])(
  "charges %j %d percent, and %d percent above the expensive-item limit",
  (keys, upToLimit, aboveLimit) => {
    for (const key of keys) {
      expect([100000, 100001].map((yen) => proxyFeePctFor(PRICING, key, yen, false))).toEqual([
        upToLimit,
        aboveLimit,
      ]);
    }
  },
);

// 60 × 40 × 30 / 6000 = 12 kg outweighs the real 1 kg. One missing side makes the volume 0, which
// leaves the weight, rounded to two decimals.
it.each([
  [{ weightKg: 1, lengthCm: 60, widthCm: 40, heightCm: 30 }, 12],
  [{ weightKg: 1.234, widthCm: 40, heightCm: 30 }, 1.23],
  [{ weightKg: -2, lengthCm: Number.NaN }, 0],
  [null, 0],
])("charges %j as %d kg", (parcel, kilograms) => {
  expect(chargeableWeightKg(PRICING, parcel)).toBe(kilograms);
});

describe("staff settings", () => {
  // Copies both levels, so the shared defaults stay as they are for the other tests.
  const withProxy = (proxy: Partial<typeof PRICING.proxy>) => ({
    ...PRICING,
    proxy: { ...PRICING.proxy, ...proxy },
  });

  // Headphones at ¥1,000 cost ৳850: 12.5% of that is 106.25, shown as 106, and delivery is 2000 +
  // 300. Books aren't electronics, so they get no customs estimate.
  it("hold for every price", () => {
    const pricing = withProxy({
      cameraTiers: [{ maxJpy: 5000, bdt: 900 }],
      electronicsDeliveryExtraBdt: 300,
      electronicsCustomsPct: 12.5,
    });
    expect(priceOf("camera_body", 5001, {}, pricing)?.deliveryMode).toBe("contact");
    expect(priceOf("headphones", 1000, {}, pricing)).toMatchObject({
      deliveryBdt: 2300,
      customsEstimateBdt: 106,
    });
    expect(priceOf("books", 1000, {}, pricing)?.customsEstimateBdt).toBeNull();
  });

  // Sports gear is assumed to weigh 3 kg, far above the single band of 0.25 kg.
  it("price a weight above every band as the last band", () => {
    const pricing = withProxy({ weightBands: [{ maxKg: 0.25, bdt: 800 }] });
    expect(baseDeliveryBdtFor(pricing, "sports_gear", 1000)).toBe(800);
  });
});

// 2.5 kg × 2000 = 5000. The rate falls back to 0, which leaves out the surcharge by price.
it("prices a known weight without a rate", () => {
  expect(unitDeliveryBdtFor(PRICING, "shoes", 20000, { weightKg: 2.5 })).toBe(5000);
});
