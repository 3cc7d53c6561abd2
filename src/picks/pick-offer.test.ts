/*
 * Checks how the price of an item from Japan is built up, through discount and comparison, to
 * whether it can be bought at once. Raw fields pass through toDailyItem first, then into the offer
 * or the buy info under the default pricing. Expected objects name just the fields that a case is
 * about.
 */
import { expect, it, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import { toDailyItem } from "./daily-item";
import { splitProportionally } from "./japan-basket";
import { pickBuyInfo } from "./pick-buy";
import { computePickOffer, pickPricingInputs } from "./pick-offer";

/**
 * A fixed clock lets a discount end exactly now, which already counts as over.
 */
const NOW = 1_000_000;

/** ¥10,000 at a rate of 0.85: ৳8,500 for the item, ৳850 fee, and ৳550 and ৳425 for delivery. */
const offer = (fields: object = {}, quantity = 1, rate = 0.85) => {
  const pick = toDailyItem("pen", { priceJPY: 10_000, category: "stationery", ...fields });
  // The cleaned facts must come last: they replace shipping of ¥60,000, which is over the limit,
  // with null.
  const input = { ...pick, ...pickPricingInputs(pick) };
  return computePickOffer(MASTER_PRICING_DEFAULTS, input, rate, quantity, NOW);
};

const discount = (type: string, value: number, endsAtMs?: number) => ({
  discount: { type, value, endsAtMs },
});

// The regular price of one piece is 10,325. Ten percent is 1,032.5, rounded up to 1,033. Sixty
// percent is over the limit and drops the discount entirely, while ৳8,000 is cut to half the
// price, 5,162. ৳30 is only 0.3%, yet shows as 1. Against the dearer shop the customer saves 1,675
// of 12,000, so 14%.
test.each<[string, object, number, object]>([
  ["no discount", {}, 1, { regularBdt: 10_325, priceBdt: 10_325, percentOff: 0 }],
  ["a percentage", discount("pct", 10), 1, { discountBdt: 1_033, priceBdt: 9_292, percentOff: 10 }],
  ["too high a percentage", discount("pct", 60), 1, { discountBdt: 0 }],
  ["Taka off each piece", discount("bdt", 300), 3, { discountBdt: 900 }],
  ["half of the price at most", discount("bdt", 8_000), 1, { discountBdt: 5_162 }],
  ["a little", discount("bdt", 30), 1, { percentOff: 1 }],
  ["a discount that ends now", discount("pct", 10, NOW), 1, { discountBdt: 0 }],
  ["a dearer shop here", { bdMarketBDT: 12_000 }, 1, { bdMarketBdt: 12_000, saveVsBdPct: 14 }],
  ["a cheaper shop here", { bdMarketBDT: 9_000 }, 1, { bdMarketBdt: null, saveVsBdPct: 0 }],
  ["shipping within Japan, once", { domesticShippingJpy: 800 }, 3, { domesticBdt: 680 }],
  ["absurd shipping", { domesticShippingJpy: 60_000 }, 1, { domesticBdt: 0, priceBdt: 10_325 }],
])("%s", (_what, fields, quantity, expected) => {
  expect(offer(fields, quantity)).toMatchObject(expected);
});

it("can be bought at once only with a price for the delivery", () => {
  expect(offer({ category: "mobile" })).toMatchObject({ instant: false });
  // Delivery set by staff counts per piece, 2 × 1,200, and makes the offer instant.
  const priced = offer({ category: "mobile", teamDeliveryBdt: 1_200 }, 2);
  expect(priced).toMatchObject({ instant: true, line: { deliveryBdt: 2_400 } });
  expect(offer({}, 1, 0)).toBeNull();
  expect(offer({ priceJPY: 0 })).toBeNull();
});

it("divides an amount by weights", () => {
  // The exact shares are 40.4, 40.4 and 20.2. Whole parts must still add up to 101, so the first
  // gets the one left over.
  expect(splitProportionally([1_000, 1_000, 500], 101)).toEqual([41, 40, 20]);
  expect(splitProportionally([1_000, 500], 0)).toEqual([0, 0]);
  expect(splitProportionally([0, 0], 50)).toEqual([0, 0]);
});

// A draft counts as sold yet stays instant, because that flag depends on the price alone.
test.each<[string, object, object]>([
  ["a pen", {}, { used: false, sold: false, buy: { instant: true, auction: false } }],
  ["a used one", { condition: "good" }, { used: true, buy: { used: true } }],
  ["a draft", { status: "draft" }, { sold: true, buy: { sold: true, instant: true } }],
  ["no price", { priceJPY: 0 }, { offer: null, buy: { instant: false } }],
  ["a dearer shop here", { bdMarketBDT: 12_000 }, { offer: { bdMarketBdt: 12_000 } }],
  [
    "a comparison that staff don't show",
    { bdMarketBDT: 12_000, showBdCompare: false },
    { offer: { bdMarketBdt: null } },
  ],
  [
    "an auction",
    { link: "https://page.auctions.yahoo.co.jp/jp/auction/k1" },
    { used: true, buy: { auction: true } },
  ],
])("how to buy %s", (_what, fields, expected) => {
  const pick = toDailyItem("pen", { priceJPY: 10_000, category: "stationery", ...fields });
  expect(pickBuyInfo(MASTER_PRICING_DEFAULTS, pick, 0.85)).toMatchObject(expected);
});
