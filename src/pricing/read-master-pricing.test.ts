/*
 * Checks how stored settings of unknown shape become a complete configuration plus a list of
 * messages, and how two configurations are compared. Most cases store one field, read it back at
 * the same path and compare the messages with it. A value that can't be used gives way to its
 * default, in some cases without a message.
 */
import { describe, expect, it } from "vitest";
import { FX_RULE_ID, MASTER_PRICING_DEFAULTS } from "./master-pricing";
import { diffPricing } from "./pricing-changes";
import { normalizeMasterPricing } from "./read-master-pricing";

const DEFAULTS = MASTER_PRICING_DEFAULTS;

/** Returns the value at a path such as "proxy.feePct.value". */
const at = (record: unknown, path: string): unknown =>
  path.split(".").reduce((value, key) => (value as Record<string, unknown>)[key], record);

/**
 * Builds the object from the last key outwards: "fx.manualLiveRate" with 2 becomes { fx: {
 * manualLiveRate: 2 } }.
 */
const stored = (path: string, value: unknown): unknown =>
  path.split(".").reduceRight((inner, key) => ({ [key]: inner }), value);

/**
 * Limits and prices are unknown, so that rows can also hold texts, as in ["0.1234", 99.5].
 */
const rows = (size: string, ...pairs: [unknown, unknown][]) =>
  pairs.map(([limit, bdt]) => ({ [size]: limit, bdt }));

// A whole section of the wrong type counts as absent and gives no message, unlike a single bad
// number inside a section.
it.each([undefined, null, "broken", 7, [], {}, { proxy: null, bid: "x", shop: [] }])(
  "takes every default from %j without a word",
  (nothing) => {
    expect(normalizeMasterPricing(nothing)).toEqual({ value: DEFAULTS, errors: [] });
  },
);

describe("one stored field", () => {
  const standard = (path: string) => at(DEFAULTS, path);
  // Without a message, the value was accepted, perhaps after rounding: 550.5 becomes 551, and a
  // weight of 0.1234 becomes 0.123. Pairs and lists stand or fall as a whole: [10, 60] goes back
  // to [10, 8] although 10 is valid, and one bad row restores the default list. An empty manual
  // rate means null and is no mistake, while null for the minimum delivery is one. The text "no"
  // doesn't switch cash on delivery off; the default stays, silently.
  it.each<[path: string, value: unknown, read: unknown, message?: string]>([
    ["fx.manualLiveRate", "0.812345", 0.8123],
    ["fx.manualLiveRate", "", null],
    ["fx.manualLiveRate", 2, 2],
    [
      "fx.manualLiveRate",
      0.25,
      null,
      "Manual market rate must be between 0.30 and 2.00 taka per yen.",
    ],
    ["proxy.minDeliveryBdt", 550.5, 551],
    ["proxy.minDeliveryBdt", " 600 ", 600],
    ["proxy.minDeliveryBdt", null, 550, "Minimum delivery must be between 0 and 20000."],
    ["proxy.minDeliveryBdt", true, 550, "Minimum delivery must be between 0 and 20000."],
    ["proxy.minDeliveryBdt", "12 taka", 550, "Minimum delivery must be between 0 and 20000."],
    ["proxy.deliveryPerKgBdt", 99, 2000, "Delivery per kg must be between 100 and 20000."],
    ["proxy.auctionFeePct", 12.345, 12.345],
    ["proxy.perKgBdt.drone", Number.NaN, 3500, "Drones per kg must be between 100 and 20000."],
    ["proxy.feePct.value", ["9", 7.25], [9, 7.25]],
    ["proxy.feePct.everyday", [10], [10, 10], "Fee % everyday items: two numbers needed."],
    [
      "proxy.feePct.value",
      [10, 60],
      [10, 8],
      "Fee % watches/cards/jewellery must be between 0% and 50%.",
    ],
    ["proxy.weightBands", rows("maxKg", ["0.1234", 99.5]), rows("maxKg", [0.123, 100])],
    [
      "proxy.weightBands",
      rows("maxKg", ...Array.from({ length: 11 }, (_, i): [number, number] => [i + 1, 100])),
      standard("proxy.weightBands"),
      "Weight bands: 1–10 rows needed.",
    ],
    [
      "proxy.weightBands",
      rows("maxKg", [1, 100], [51, 200]),
      standard("proxy.weightBands"),
      "Weight bands: every row needs a size and a taka price.",
    ],
    [
      "proxy.valueTiers",
      rows("maxJpy", [5000, 600], [5000, 700]),
      standard("proxy.valueTiers"),
      "Value tiers: each row must be bigger than the one above, and not cheaper.",
    ],
    [
      "proxy.cameraTiers",
      [null],
      standard("proxy.cameraTiers"),
      "Camera price tiers: every row needs a size and a taka price.",
    ],
    ["bid.winPayDays", 15, 2, "Days to pay after winning must be between 1 and 14."],
    ["shop.codEnabled", "no", true],
    ["shop.codEnabled", false, false],
  ])("%s %j is read as %j", (path, value, read, message) => {
    const result = normalizeMasterPricing(stored(path, value));
    // Looks at the one field, but the comparison of messages below covers the whole result, so a
    // complaint about another field fails the test.
    expect(at(result.value, path)).toEqual(read);
    expect(result.errors).toEqual(message ? [message] : []);
  });
});

// Another rule resets margin and spread without a message but keeps the manual rate, which doesn't
// depend on the rule. Under the present rule the margin of 3 is kept, and the spread of 0.6 is
// refused for being above 0.5.
it("forgets margin and spread that were set under another rule", () => {
  const fx = { rule: "", marginPct: 3, spreadBdt: 0.1, manualLiveRate: 0.79 };
  const older = normalizeMasterPricing({ fx });
  expect(older).toMatchObject({ value: { fx: { ...DEFAULTS.fx, manualLiveRate: 0.79 } } });
  expect(older.errors).toEqual([]);

  const present = normalizeMasterPricing({ fx: { ...fx, rule: FX_RULE_ID, spreadBdt: 0.6 } });
  expect(present.value.fx).toMatchObject({ marginPct: 3, spreadBdt: 0.05 });
  expect(present.errors).toEqual(["Extra taka per yen must be between 0 and 0.5."]);
});

// The input names its sections in reverse, and the margin before the manual rate, so the order of
// the messages can't come from the order of the stored keys.
it("gives its messages in the order of the fields", () => {
  const { errors } = normalizeMasterPricing({
    shop: { codMaxBdt: -1 },
    categoryWords: "x",
    proxy: { electronicsCustomsPct: 101, minFeeBdt: -1 },
    fx: { rule: FX_RULE_ID, marginPct: 31, manualLiveRate: 3 },
  });
  expect(errors).toEqual([
    "Manual market rate must be between 0.30 and 2.00 taka per yen.",
    "Rate margin % must be between 0 and 30.",
    "Minimum handling fee must be between 0 and 20000.",
    "Electronics customs estimate % must be between 0 and 100.",
    "Sub-category words: up to 100 rows.",
    "Cash on Delivery limit must be between 0 and 1000000.",
  ]);
});

it("reads category words from lists and from texts, and drops all rows for one bad one", () => {
  // The text is split at the comma, the Japanese comma and the line break. "x" is too short, and
  // "TOTE" repeats "tote" once it is in lower case.
  const good = { category: " bags ", words: "Bag, tote、x\nTOTE" };
  const { value, errors } = normalizeMasterPricing({ categoryWords: [good] });
  expect(value.categoryWords).toEqual([{ category: "bags", words: ["bag", "tote"] }]);
  expect(errors).toEqual([]);

  // The word is fine here; the capital letter in the category is what gets the row refused.
  const bad = { category: "Bags", words: ["tote"] };
  const refused = normalizeMasterPricing({ categoryWords: [good, good, good, bad] });
  expect(refused.value.categoryWords).toEqual([]);
  expect(refused.errors).toEqual([
    "Sub-category words: every row needs a category and at least one word (2+ letters).",
  ]);
});

it("never hands out the defaults themselves", () => {
  // Empties a list of one result. If results shared their lists with the defaults, the next call
  // would return no bands.
  normalizeMasterPricing({}).value.proxy.weightBands.length = 0;
  expect(normalizeMasterPricing({}).value.proxy.weightBands).toHaveLength(5);
});

it("lists what changed, one line for each value", () => {
  // A deep copy, so the changes below can't reach the defaults they are compared with.
  const after = structuredClone(DEFAULTS);
  expect(diffPricing(DEFAULTS, after)).toEqual([]);
  after.fx.spreadBdt = 0.06;
  after.proxy.cameraTiers = [{ maxJpy: 1, bdt: 2 }];
  expect(diffPricing(DEFAULTS, after)).toEqual([
    "fx.spreadBdt: 0.05 → 0.06",
    'proxy.cameraTiers: [{"maxJpy":30000,"bdt":2500},{"maxJpy":60000,"bdt":3500},{"maxJpy":100000,"bdt":4500}] → [{"maxJpy":1,"bdt":2}]',
  ]);
});
