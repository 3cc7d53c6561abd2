/*
 * Turns an untyped stored value into a complete pricing configuration and a list of readable error
 * texts. Small readers share one signature (stored value, fallback, error list), and `record`
 * nests them into a tree shaped like the configuration. The defaults enter at the top as the
 * fallback, and each level hands the matching part down to its fields. A bad value is mostly
 * answered with a message in the shared list and its own fallback, so the fields beside it are
 * still read.
 */
import { roundTo } from "../lib/money";
import { asRecord } from "../lib/records";
import {
  type CategoryWords,
  type FeePair,
  FX_RULE_ID,
  MASTER_PRICING_DEFAULTS,
  type MasterPricingConfig,
} from "./master-pricing";

/** Reads a stored configuration. Returns a complete one, with a list of errors. */
export function normalizeMasterPricing(stored: unknown): {
  value: MasterPricingConfig;
  errors: string[];
} {
  const errors: string[] = [];
  // Uses a copy, so that editing the result doesn't change the defaults.
  const value = readConfig(stored, structuredClone(MASTER_PRICING_DEFAULTS), errors);
  return { value, errors };
}

/** Reads a stored field. Missing and invalid values become the fallback. */
type Field<T> = (stored: unknown, fallback: T, errors: string[]) => T;

/**
 * The mapped type asks for a reader for every required key of T, so a field added to the
 * configuration doesn't compile until it has one here.
 */
const record =
  <T extends object>(fields: { [K in keyof T]: Field<T[K]> }): Field<T> =>
  (stored, fallback, errors) => {
    const values = asRecord(stored);
    const names = Object.keys(fields) as (keyof T & string)[];
    // Built from the reader names, not from the stored keys, so unknown stored keys are dropped.
    // The cast is needed because `Object.fromEntries` loses the key names.
    return Object.fromEntries(
      names.map((name) => [name, fields[name](values[name], fallback[name], errors)]),
    ) as T;
  };

const within =
  (label: string, min: number, max: number, decimals?: number): Field<number> =>
  (stored, fallback, errors) => {
    // Only undefined counts as missing. A stored null becomes NaN in `readNumber` and is reported
    // as an error.
    if (stored === undefined) return fallback;
    const number = readNumber(stored);
    // The range is checked before rounding: with a maximum of 0.5 and 4 decimals, 0.50001 is
    // refused, not rounded down to 0.5. Without `decimals`, the number is kept as stored.
    if (isWithin(number, min, max))
      return decimals === undefined ? number : roundTo(number, decimals);
    errors.push(`${label} must be between ${min} and ${max}.`);
    return fallback;
  };

/**
 * Passes 0 decimals, which `within` must keep apart from undefined; a plain truthiness test there
 * would switch the rounding off.
 */
const whole = (label: string, min: number, max: number) => within(label, min, max, 0);

/**
 * Both percentages stand or fall together: [10, 60] falls back as a whole, and the valid 10 is not
 * kept.
 */
const feePair =
  (label: string): Field<FeePair> =>
  (stored, fallback, errors) => {
    if (stored === undefined) return fallback;
    if (!Array.isArray(stored) || stored.length !== 2) {
      errors.push(`${label}: two numbers needed.`);
      return fallback;
    }
    const pair: FeePair = [readNumber(stored[0]), readNumber(stored[1])];
    // Entries that aren't numbers are NaN by now and fail here, so they get the range message.
    if (pair.every((percent) => isWithin(percent, 0, 50))) return pair;
    errors.push(`${label} must be between 0% and 50%.`);
    return fallback;
  };

const MAX_ROW_BDT = 200_000;

/**
 * Reads rows with increasing limits and prices. With one invalid row, the whole default list is
 * used.
 */
const rows =
  <Size extends "maxKg" | "maxJpy">(
    label: string,
    size: Size,
    maxSize: number,
    maxRows: number,
  ): Field<(Record<Size, number> & { bdt: number })[]> =>
  (stored, fallback, errors) => {
    if (stored === undefined) return fallback;
    // Each use returns from the reader at once, so a list reports only its first problem and the
    // rows read so far are dropped.
    const refuse = (reason: string) => {
      errors.push(`${label}: ${reason}`);
      return fallback;
    };
    if (!Array.isArray(stored) || stored.length < 1 || stored.length > maxRows)
      return refuse(`1–${maxRows} rows needed.`);

    const read: typeof fallback = [];
    for (const row of stored.map(asRecord)) {
      const limit = readNumber(row[size]);
      const bdt = readNumber(row.bdt);
      // Written as a negated condition so that NaN is refused too; `limit <= 0` would let it
      // through. A price of 0 is allowed, a size of 0 isn't.
      if (!(limit > 0 && limit <= maxSize && isWithin(bdt, 0, MAX_ROW_BDT)))
        return refuse("every row needs a size and a taka price.");
      // Undefined for the first row, which has nothing to be compared with. After a row of 1 at
      // 500 taka, 2 at 500 passes, but a second 1 or a price of 450 is refused.
      const above = read.at(-1);
      if (above && (limit <= above[size] || bdt < above.bdt))
        return refuse("each row must be bigger than the one above, and not cheaper.");
      read.push({ [size]: roundTo(limit, 3), bdt: roundTo(bdt, 0) } as (typeof fallback)[number]);
    }
    return read;
  };

/**
 * Anything but a real boolean, even the text "true", becomes the fallback without an error
 * message.
 */
const trueOrFalse: Field<boolean> = (stored, fallback) =>
  typeof stored === "boolean" ? stored : fallback;

const readMarginAndSpread = record<Pick<MasterPricingConfig["fx"], "marginPct" | "spreadBdt">>({
  marginPct: within("Rate margin %", 0, 30, 2),
  spreadBdt: within("Extra taka per yen", 0, 0.5, 4),
});

/**
 * The stored margin and spread count only if they were saved under the current rule. Otherwise an
 * empty object is read in their place, so both become the fallback without a message. The manual
 * rate is kept under any rule.
 */
const readFx: Field<MasterPricingConfig["fx"]> = (stored, fallback, errors) => {
  const { manualLiveRate, rule } = asRecord(stored);
  // Read before the object below is built, so its error is listed ahead of those for margin and
  // spread.
  const manual = readManualRate(manualLiveRate, errors);
  return {
    ...readMarginAndSpread(rule === FX_RULE_ID ? stored : {}, fallback, errors),
    manualLiveRate: manual,
    rule: FX_RULE_ID,
  };
};

/**
 * Null means that no manual rate is set. A cleared field gives null silently; a rate out of range,
 * such as 85 for 0.85, gives null with an error. The fallback plays no part.
 */
function readManualRate(stored: unknown, errors: string[]): number | null {
  if (stored === undefined || stored === null || stored === "") return null;
  const rate = readNumber(stored);
  if (isWithin(rate, 0.3, 2)) return roundTo(rate, 4);
  errors.push("Manual market rate must be between 0.30 and 2.00 taka per yen.");
  return null;
}

/**
 * More rows than this refuse the whole list, whereas surplus words and letters beyond the two
 * limits below are cut off silently.
 */
const MAX_WORD_ROWS = 100;
const MAX_WORDS = 20;
const MAX_WORD_LENGTH = 40;

/** Reads the staff's keywords for categories. With one invalid row, the list is empty. */
function normalizeCategoryWords(stored: unknown, errors: string[]): CategoryWords[] {
  if (stored === undefined || stored === null) return [];
  if (!Array.isArray(stored) || stored.length > MAX_WORD_ROWS) {
    errors.push(`Sub-category words: up to ${MAX_WORD_ROWS} rows.`);
    return [];
  }
  const read = stored.map(asRecord).map(({ category, words }) => ({
    words: readWords(words),
    category: typeof category === "string" ? category.trim().slice(0, MAX_WORD_LENGTH) : "",
  }));
  // Checks the cleaned values. Categories aren't lowercased, so "Bags" is refused while "bags"
  // passes. An empty list is valid.
  if (read.every(({ words, category }) => words.length > 0 && /^[a-z_]{2,}$/.test(category)))
    return read;
  errors.push("Sub-category words: every row needs a category and at least one word (2+ letters).");
  return [];
}

function readWords(stored: unknown): string[] {
  // Text is split at commas, Japanese commas and line breaks; a list is taken as it is. "Bag,
  // bag,x" gives ["bag"].
  const words: unknown = typeof stored === "string" ? stored.split(/[,、\r\n]/) : stored;
  if (!Array.isArray(words)) return [];
  // Null entries become empty text, not the word "null", and are then dropped as too short.
  const usable = words
    .map((word) => `${word ?? ""}`.trim().toLowerCase().slice(0, MAX_WORD_LENGTH))
    .filter((word) => word.length >= 2);
  return [...new Set(usable.slice(0, MAX_WORDS))];
}

// Fields are read, and errors listed, in this order.
const readConfig = record<MasterPricingConfig>({
  fx: readFx,
  proxy: record({
    minDeliveryBdt: whole("Minimum delivery", 0, 20000),
    minFeeBdt: whole("Minimum handling fee", 0, 20000),
    deliveryPerKgBdt: whole("Delivery per kg", 100, 20000),
    weightBands: rows("Weight bands", "maxKg", 50, 10),
    valueTiers: rows("Value tiers", "maxJpy", 10000000, 15),
    feePct: record({
      everyday: feePair("Fee % everyday items"),
      value: feePair("Fee % watches/cards/jewellery"),
      electronics: feePair("Fee % electronics"),
    }),
    specialFeePct: record({
      cosmetics: feePair("Fee % cosmetics"),
      watch: feePair("Fee % watches"),
      laptop: feePair("Fee % laptops"),
      default: feePair("Fee % other items"),
    }),
    highValueJpy: whole("Expensive item limit", 1000, 10000000),
    auctionFeePct: within("Fee % auction & flea-market links", 0, 50),
    multiDeliveryPct2to3: within("Multi-item saving (2–3 items)", 0, 50),
    multiDeliveryPct4plus: within("Multi-item saving (4+ items)", 0, 50),
    cameraTiers: rows("Camera price tiers", "maxJpy", 10000000, 10),
    junkCameraBdt: whole("Junk camera delivery", 0, 50000),
    junkCameraBoxBdt: whole("Junk camera with box delivery", 0, 50000),
    perKgBdt: record({
      gaming_console: whole("Consoles per kg", 100, 20000),
      drone: whole("Drones per kg", 100, 20000),
      junk_lot: whole("Junk lots per kg", 100, 20000),
    }),
    volumetricDivisor: whole("Box size divisor", 1000, 10000),
    priceStepJpy: whole("Price extra: every ¥", 1000, 1000000),
    priceExtraJpy: whole("Price extra: ¥ more", 0, 100000),
    electronicsDeliveryExtraBdt: whole("Electronics extra delivery", 0, 50000),
    electronicsCustomsPct: within("Electronics customs estimate %", 0, 100),
  }),
  // Ignores the fallback: missing or invalid words give an empty list, not the default one.
  categoryWords: (stored, _, errors) => normalizeCategoryWords(stored, errors),
  bid: record({
    depositPct: within("Zem Bid deposit %", 5, 100),
    minDepositBdt: whole("Zem Bid minimum deposit", 0, 100000),
    winPayDays: whole("Days to pay after winning", 1, 14),
  }),
  shop: record({
    deliveryInsideDhakaBdt: whole("Zem Shop delivery inside Dhaka", 0, 5000),
    deliveryOutsideDhakaBdt: whole("Zem Shop delivery outside Dhaka", 0, 5000),
    codEnabled: trueOrFalse,
    codMaxBdt: whole("Cash on Delivery limit", 0, 1000000),
  }),
});

/** Reads a number that may be stored as text; NaN for anything else. */
function readNumber(value: unknown): number {
  // `Number` alone would turn null, blank text and false into 0, which many of the ranges accept.
  const isNumeric = typeof value === "number" || (typeof value === "string" && value.trim() !== "");
  return isNumeric ? Number(value) : Number.NaN;
}

/**
 * Both ends are included. NaN fails both comparisons, so it is never within a range.
 */
const isWithin = (number: number, min: number, max: number) => number >= min && number <= max;
