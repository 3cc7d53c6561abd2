/*
 * Tests the pricing of a staff quotation from a single line up to the summary and the parts that
 * customers see. Most amounts are worked out at one Taka per yen, so the item's 10,000 yen are
 * ৳10,000. Fees are expected relative to the website's own percentage, so a change to the default
 * fee needn't change the table.
 */
import { expect, test } from "vitest";
import { MASTER_PRICING_DEFAULTS as pricing } from "../pricing/master-pricing";
import {
  priceStudioLine,
  priceStudioQuote,
  quotedExtras,
  quotedItems,
  summarizeStudioQuote,
} from "./studio-pricing";
import {
  blankStudioItem,
  defaultStudioState,
  STUDIO_QUOTE,
  type StudioItem,
  type StudioOverrides,
  type StudioQuoteState,
} from "./studio-quote";

/**
 * The typed prices are merged last, so an `overrides` object inside `changes` would be ignored;
 * pass them as the first argument.
 */
const item = (overrides: Partial<StudioOverrides> = {}, changes: Partial<StudioItem> = {}) => {
  const blank = blankStudioItem();
  return {
    ...blank,
    title: "Pen",
    category: "stationery",
    priceJpy: 10_000,
    ...changes,
    overrides: { ...blank.overrides, ...overrides },
  };
};

/** At one Taka per yen, with the item at ৳10,000 and the delivery at ৳2,000. */
const price = (overrides: Partial<StudioOverrides>) =>
  priceStudioLine(pricing, item({ delivery: 2_000, ...overrides }), 1);

const website = price({});

test("the website's price is where it begins", () => {
  const plain = priceStudioLine(pricing, item(), 1);
  expect(plain).toMatchObject({
    itemBdt: 10_000,
    totalBdt: plain?.autoTotalBdt,
    manual: { item: false, delivery: false, fee: false, total: false },
  });
  // Without an exchange rate or a yen price there is no line at all, rather than a line that costs
  // nothing.
  expect(priceStudioLine(pricing, item(), 0)).toBeNull();
  expect(priceStudioLine(pricing, item({}, { priceJpy: 0 }), 1)).toBeNull();
});

const pct = website?.feePct ?? 0;

// The cases check how typed values affect each other. A fee of 500 on 12,000 is 4.17%, shown as
// 4.2. A percentage of 7.55 becomes 7.6 before it is applied, so the fee is 760 and not 755. A
// total of 13,000 less the delivery of 2,000 leaves 11,000: 10,000 for the item and 1,000 for the
// fee. A total of 9,000 leaves 7,000, which is less than the item, so the fee is 0.
test.each<[string, Partial<StudioOverrides>, object]>([
  [
    "the fee follows a typed item",
    { itemBdt: 12_000 },
    { itemBdt: 12_000, feeBdt: 120 * pct, totalBdt: 14_000 + 120 * pct, feePct: pct },
  ],
  [
    "a typed fee tells its percentage",
    { itemBdt: 12_000, feeBdt: 500 },
    { feeBdt: 500, feePct: 4.2, totalBdt: 14_500 },
  ],
  ["a typed percentage tells its fee", { feePct: 7.55 }, { feeBdt: 760, feePct: 7.6 }],
  [
    "a total above the item leaves the rest to the fee",
    { totalBdt: 13_000 },
    { itemBdt: 10_000, feeBdt: 1_000, feePct: 10, totalBdt: 13_000 },
  ],
  [
    "a total below it takes from the item",
    { totalBdt: 9_000 },
    { itemBdt: 7_000, feeBdt: 0, feePct: 0, totalBdt: 9_000, manual: { item: true, fee: true } },
  ],
  ["but not from the delivery", { totalBdt: 1_500 }, { itemBdt: 0, feeBdt: 0, totalBdt: 2_000 }],
  [
    "a delivery to be confirmed is in no total",
    { delivery: "tbc", feeBdt: 0 },
    { deliveryBdt: null, deliveryMode: "contact", totalBdt: 10_000 },
  ],
  ["0 is an amount", { itemBdt: 0, feeBdt: 0 }, { itemBdt: 0, totalBdt: 2_000 }],
])("%s", (_what, overrides, expected) => {
  expect(price(overrides)).toMatchObject(expected);
});

/**
 * A fully priced line, one whose delivery is unconfirmed and one without a price. The second adds
 * its item and fee to the subtotal but no delivery, and the null adds nothing.
 */
const lines = [website, price({ delivery: "tbc" }), null];
const subtotal = (website?.totalBdt ?? 0) + 10_000 + (website?.feeBdt ?? 0);

const summarize = (
  discount: Partial<StudioQuoteState["discount"]>,
  extras: StudioQuoteState["extras"] = [],
) =>
  summarizeStudioQuote(pricing, lines, {
    discount: { mode: "auto", value: 0, label: "", ...discount },
    extras,
  });

// Discounts larger than the subtotal are cut to it, so the total ends at 0. The label names the
// percentage that was applied, 100 instead of the typed 150.
test.each<[Partial<StudioQuoteState["discount"]>, number, string]>([
  [{ mode: "fixed", value: 1e9 }, subtotal, "Special discount"],
  [{ mode: "fixed", value: 300, label: " Eid " }, 300, "Eid"],
  [{ mode: "pct", value: 150 }, subtotal, "Special discount (100%)"],
  [{ mode: "pct", value: 7.5 }, Math.round(subtotal * 0.075), "Special discount (7.5%)"],
  [{ mode: "none", value: 300 }, 0, ""],
  // A typed or unconfirmed delivery price gets no discount.
  [{ mode: "auto" }, 0, ""],
])("the discount %j", (discount, amountBdt, label) => {
  const summary = summarize(discount);
  expect(summary).toMatchObject({
    subtotalBdt: subtotal,
    discountBdt: amountBdt,
    pendingDelivery: 1,
  });
  expect(summary.discount.label).toBe(label);
  expect(summary.totalBdt).toBe(subtotal - amountBdt);
});

test("several items at the website's price save on their delivery", () => {
  // No discount is given, so the state falls back to the "auto" mode, in which the saving is
  // calculated from the lines.
  const state = { ...defaultStudioState(1), items: [item(), item({}, { quantity: 2 })] };
  expect(priceStudioQuote(pricing, state).summary.discount.kind).toBe("delivery");
});

test("extra lines come on top, and customers read a name for each amount", () => {
  const extras = [
    { label: "Packing", amountBdt: 0 },
    { label: "", amountBdt: -500 },
    { label: " ", amountBdt: 0 },
  ];
  // A negative extra lowers the subtotal itself and isn't counted as a discount.
  expect(summarize({}, extras)).toMatchObject({ extrasBdt: -500, subtotalBdt: subtotal - 500 });
  expect(quotedExtras(extras)).toEqual([
    { label: "Packing", amountBdt: 0 },
    { label: "Other", amountBdt: -500 },
  ]);
});

test("an item without a price is not in the quotation", () => {
  const items = [item(), blankStudioItem()];
  // Lines belong to items by position, so the null drops the second item.
  const quoted = quotedItems(items, [website, null]);
  expect(quoted).toMatchObject([{ title: "Pen", categoryLabel: "Stationery", line: website }]);
  expect(quoted[0]).not.toHaveProperty("overrides");
});

test("whatever is sent, a quotation of the right shape is read", () => {
  const read = STUDIO_QUOTE({
    items: Array(40).fill({ quantity: 90 }),
    validDays: 900,
    channel: 1,
  });
  // Too many items are cut off and numbers out of range are moved to the nearest limit, so a bad
  // field doesn't reject the quotation.
  expect(read.items).toHaveLength(30);
  expect(read).toMatchObject({ validDays: 60, channel: "whatsapp", rate: 0 });
  expect(read.items[0]).toMatchObject({ quantity: 20, category: "default" });
});
