/*
 * Tests the terms, the pricing and the messages together, because the messages print what the
 * pricing returns. The cases share one set of terms and one list of goods, and each changes only
 * the figures it is about. The goods cost ¥27,500 and weigh 1.65 kg, which is below both the value
 * and the weight minimum.
 */
import { describe, expect, test } from "vitest";
import { DAY_MS, endOfDhakaDay } from "../../lib/time";
import { priceSheetMessage, quoteMessage } from "./messages";
import { computeB2BQuote } from "./quote";
import {
  type B2BTerms,
  DEFAULT_B2B_TERMS,
  normaliseB2BTerms,
  rateValidity,
  termsChecklist,
} from "./terms";

const TERMS: B2BTerms = {
  ...DEFAULT_B2B_TERMS,
  yenRate: 0.85,
  handlingFeePct: 8,
  handlingFeeMinBdt: 500,
  deliveryPerKgBdt: 1_200,
  minOrderBdt: 50_000,
  belowMinHandlingFeePct: 12,
  belowMinDeliveryPerKgBdt: 1_500,
};
/**
 * A minimum of 0 means that there is none, so the normal rates always apply.
 */
const WITHOUT_MINIMUM = { ...TERMS, minOrderBdt: 0 };
const BY_WEIGHT: B2BTerms = { ...TERMS, minBasis: "weight", minOrderKg: 5 };

const line = (qty: number, unitJpy: number, weightKg: number, name = "") => ({
  name,
  url: "",
  qty,
  unitJpy,
  weightKg,
});
const CAMERAS = line(2, 12_000, 1.25, "Camera");
const ITEMS = [CAMERAS, line(1, 3_500, 0.4)];
const CHECK = { label: "Photos", bdt: 300 };

test("whatever is stored, complete terms are read", () => {
  // Fields that aren't part of the terms are dropped.
  expect(normaliseB2BTerms({ ...TERMS, spare: 1 })).toEqual(TERMS);
  // A number stored as text, a time of 0 and an unknown basis all fall back to the defaults. The
  // negative fee is kept, so that the checklist can report it.
  const odd = { yenRate: "0.85", handlingFeePct: -1, rateValidUntilMs: 0, minBasis: "Weight" };
  expect(normaliseB2BTerms(odd)).toEqual({ ...DEFAULT_B2B_TERMS, handlingFeePct: -1 });
});

test("a rate ends with its last millisecond", () => {
  // The current time is fixed at day 9, and ms is how long the rate still has to run.
  const left = (ms: number) =>
    rateValidity({ ...TERMS, rateValidUntilMs: 9 * DAY_MS + ms }, 9 * DAY_MS);
  // A rate that ends exactly now still holds, and one with exactly seven days left is no longer
  // "soon".
  expect([-1, 0, 7 * DAY_MS - 1, 7 * DAY_MS].map(left)).toEqual(["expired", "soon", "soon", "ok"]);
  expect(rateValidity(TERMS, 0)).toBe("none");
});

test.each<[string, Partial<B2BTerms>, string[]]>([
  ["agreed terms", {}, []],
  ["usual rates below the minimum", { belowMinHandlingFeePct: 0, belowMinDeliveryPerKgBdt: 0 }, []],
  ["new terms", DEFAULT_B2B_TERMS, ["Set the yen-to-taka rate", "Set the delivery cost per kg"]],
  ["a negative fee", { handlingFeePct: -1 }, ["Set the handling fee"]],
  [
    "a small order that is cheaper",
    { belowMinHandlingFeePct: 5, belowMinDeliveryPerKgBdt: 900 },
    [
      "Below-minimum handling fee should not be lower than the normal fee",
      "Below-minimum delivery should not be lower than the normal rate",
    ],
  ],
  ["the same without a minimum", { belowMinHandlingFeePct: 5, minOrderBdt: 0 }, []],
])("what %s lack", (_terms, changes, missing) => {
  // Each row changes the agreed terms, and the order of the messages counts too. New terms don't
  // list the handling fee, because 0% is accepted and only a negative fee is not.
  expect(termsChecklist({ ...TERMS, ...changes })).toEqual(missing);
});

describe("a quote", () => {
  test("below the minimum costs more, and says how much", () => {
    // ¥27,500 × 0.85 is ৳23,375, which is ৳26,625 short of ৳50,000. The fee is 12% of that,
    // ৳2,805, and delivery is 1.65 × 1,500 = ৳2,475. At the normal rates they would be ৳1,870 and
    // ৳1,980, hence the difference of ৳1,430.
    expect(computeB2BQuote(TERMS, ITEMS, [CHECK])).toEqual({
      goodsJpy: 27_500,
      goodsBdt: 23_375,
      weightKg: 1.65,
      units: 3,
      hasMin: true,
      meetsMin: false,
      shortBy: 26_625,
      feePct: 12,
      handlingBdt: 2_805,
      deliveryPerKgBdt: 1_500,
      deliveryBdt: 2_475,
      extrasBdt: 300,
      totalBdt: 28_955,
      atAgreedRatesBdt: 27_525,
      belowMinCostBdt: 1_430,
    });
  });

  test.each([
    [
      "the least fee",
      WITHOUT_MINIMUM,
      [line(1, 2_000, 0.3)],
      { handlingBdt: 500, totalBdt: 2_560 },
    ],
    [
      "a minimum just reached",
      { ...TERMS, minOrderBdt: 23_375 },
      ITEMS,
      { meetsMin: true, feePct: 8 },
    ],
    ["a minimum weight", BY_WEIGHT, ITEMS, { shortBy: 3.35, meetsMin: false }],
    [
      "nothing but a weight",
      TERMS,
      [line(0, 9_000, 5)],
      { weightKg: 0, handlingBdt: 0, totalBdt: 0 },
    ],
    [
      "negative figures",
      { ...WITHOUT_MINIMUM, handlingFeePct: -8 },
      [line(1, -5, -2)],
      { totalBdt: 0 },
    ],
  ])("with %s", (_case, terms, lines, expected) => {
    // In the first case 8% of ৳1,700 is only ৳136, so the least fee of ৳500 applies; with ৳360 for
    // delivery the total is ৳2,560. A line with a quantity of 0 is left out with its weight, and
    // without goods there is no least fee either.
    expect(computeB2BQuote(terms, lines)).toMatchObject(expected);
  });
});

test("the price sheet leaves out what isn't agreed, and private notes", () => {
  // The last millisecond of the day in Dhaka must still be printed as that day.
  const lastDay = endOfDhakaDay("2025-03-05");
  const full = { ...TERMS, rateValidUntilMs: lastDay, paymentTerms: "50% first", notes: "Haggles" };
  expect(priceSheetMessage("Akash Traders", full)).toBe(
    [
      "Zemora B2B — price sheet for Akash Traders",
      "",
      "• Yen to Taka rate: ৳0.85 per ¥1 (valid until 5 Mar 2025)",
      "• Handling fee: 8% of goods value (minimum ৳500 per order)",
      "• Delivery Japan → Bangladesh: ৳1,200 per kg",
      "• Minimum order: ৳50,000 goods value per order",
      "• Below the minimum: handling fee 12%, delivery ৳1,500 per kg",
      "• Payment: 50% first",
      "",
      "Reply here to confirm, or send your first product list. — Zemora B2B",
    ].join("\n"),
  );
  // Skips the title, the blank line, and the rate, fee and delivery lines, as well as the closing
  // sentence.
  const end = (terms: B2BTerms) => priceSheetMessage("", terms).split("\n").slice(5, -1);
  expect(end(WITHOUT_MINIMUM)).toEqual(["• Minimum order: none", ""]);
  const paid = { ...WITHOUT_MINIMUM, paymentTerms: "Cash" };
  // The omitted below-minimum line leaves its blank line, because it follows a line with text.
  expect(end(paid)).toEqual(["• Minimum order: none", "", "• Payment: Cash", ""]);
});

test("a quote's message names its goods, and what a larger order would save", () => {
  // The message gets an item with quantity 0 and an extra of ৳0 that the quote was not priced
  // with; neither may appear.
  const message = (terms: B2BTerms) => {
    const quote = computeB2BQuote(terms, ITEMS, [CHECK]);
    return quoteMessage({
      company: "",
      ref: "B2B-7K2A",
      terms,
      lines: [...ITEMS, line(0, 5, 1)],
      extras: [CHECK, { label: "Gift", bdt: 0 }],
      quote,
    }).split("\n");
  };
  // The money is the same as with the minimum by value, since the same below-minimum rates apply;
  // only the missing amount is in kilograms: 5 − 1.65 = 3.35.
  expect(message({ ...BY_WEIGHT, paymentTerms: "Cash" })).toEqual([
    "Zemora B2B — quote B2B-7K2A for your business",
    "• Camera × 2 — ¥24,000",
    "• Item × 1 — ¥3,500",
    "Goods: ¥27,500 × ৳0.85 = ৳23,375",
    "Handling fee (12%): ৳2,805",
    "Delivery (1.65 kg × ৳1,500): ৳2,475",
    "Photos: ৳300",
    "Total: ৳28,955",
    "",
    "This order is below your minimum (3.35 kg short), so the below-minimum rates apply. Reaching the minimum would save ৳1,430.",
    "Payment: Cash",
    "Reply here to confirm. — Zemora B2B",
  ]);
  // Index 9 is the sentence after the total and the blank line.
  expect(message(TERMS)[9]).toContain("(৳26,625 short)");
  expect(message(WITHOUT_MINIMUM).slice(7)).toEqual([
    "Total: ৳27,525",
    "Reply here to confirm. — Zemora B2B",
  ]);
});
