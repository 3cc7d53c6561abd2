/*
 * Checks the saving for ordering several items and the totals of a basket. The lines come from the
 * real line pricing with the default settings, so a changed default can break the expected amounts
 * here too.
 */
import { expect, it } from "vitest";
import { MASTER_PRICING_DEFAULTS as PRICING } from "./master-pricing";
import { multiItemSaving, summarizeProxyBasket } from "./proxy-basket";
import { priceProxyLine } from "./proxy-pricing";

const line = (category: string, priceJpy: number, quantity = 1) =>
  priceProxyLine(PRICING, { category, priceJpy, quantity }, 0.85);

/**
 * Light goods: delivery is ৳550 a unit, so 10% off two units is ৳110, below the lowest fee of
 * ৳450.
 */
const stationery = (priceJpy: number) => line("stationery", priceJpy);
/**
 * Heavy goods: delivery is ৳6,000 a unit, so 10% off two units is ৳1,200 and the fee of ৳450 is
 * the smaller saving.
 */
const gear = () => line("sports_gear", 5000);

// The dearest unit gets no discount. Four units at ৳550 leave 3 × 550 = 1650; 15% of that is
// 247.5, rounded down to 240. The free fee needs three lines, not three units.
it.each([
  {
    basket: "two different items",
    lines: [line("fashion", 3000), line("headphones", 5000)],
    kind: "delivery",
    amountBdt: 100,
    label: "Multi-item saving (10% off delivery)",
    nextHint: "Add 2 more items and save 15% on delivery.",
  },
  {
    basket: "four of one item",
    lines: [line("stationery", 1000, 4)],
    kind: "delivery",
    amountBdt: 240,
    label: "Multi-item saving (15% off delivery)",
    nextHint: "",
  },
  {
    basket: "three light items, whose delivery saving is the smaller one",
    lines: [stationery(1000), stationery(1000), stationery(7000)],
    kind: "delivery",
    amountBdt: 110,
    label: "Multi-item saving (10% off delivery)",
    nextHint: "Add 1 more item and save 15% on delivery.",
  },
  {
    basket: "three heavy items, whose fee is the smaller saving",
    lines: [gear(), gear(), gear()],
    kind: "fee",
    amountBdt: 450,
    label: "Multi-item saving (one handling fee free)",
    nextHint: "Add 1 more item and save 15% on delivery.",
  },
  {
    basket: "three heavy pieces on two lines, which leave no fee out",
    lines: [line("sports_gear", 5000, 2), gear()],
    kind: "delivery",
    amountBdt: 1_200,
    label: "Multi-item saving (10% off delivery)",
    nextHint: "Add 1 more item and save 15% on delivery.",
  },
  {
    basket: "one item",
    lines: [line("books", 1000)],
    kind: "none",
    amountBdt: 0,
    label: "",
    nextHint: "Add 1 more item and save 10% on its delivery.",
  },
  {
    basket: "items whose delivery is not priced",
    lines: [line("mobile", 50000), line("gaming_console", 30000), null],
    kind: "none",
    amountBdt: 0,
    label: "",
    nextHint: "",
  },
])("saves on $basket", ({ basket, lines, ...saving }) => {
  expect(multiItemSaving(PRICING, lines)).toEqual(saving);
});

// The phone's fee counts although its delivery is pending: 7.5% of 8500 is 637.5, so 638. The null
// line adds nothing, not even to pendingDelivery.
it("sums what is priced and counts what is not", () => {
  const lines = [line("fashion", 3000), null, line("headphones", 5000), line("mobile", 10000)];
  expect(summarizeProxyBasket(PRICING, lines)).toMatchObject({
    itemsBdt: 2550 + 4250 + 8500,
    deliveryBdt: 1000 + 2000,
    feeBdt: 450 + 450 + 638,
    discountBdt: 100,
    totalBdt: 15300 + 3000 + 1538 - 100,
    pendingDelivery: 1,
  });
});
