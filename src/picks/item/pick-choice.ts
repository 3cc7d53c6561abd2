import { asRecord, asText } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { type DailyItem, isReserved, type SellerCondition } from "../daily-item";
import type { JapanItemCheck } from "../operations";

/** The selected values by option name. */
export type PickedOptions = Record<string, string>;

export const readPicked = (kept: unknown): PickedOptions =>
  Object.fromEntries(Object.entries(asRecord(kept)).map(([name, value]) => [name, asText(value)]));

/** Undefined when the seller doesn't show the stock. */
type Stock = "in" | "out" | undefined;

export type OptionValue = { value: string; stock: Stock };

export type OptionGroup = {
  name: string;
  values: OptionValue[];
  /** The selected value, or the only one available. */
  chosen: OptionValue | undefined;
};

type OptionsOf = Pick<DailyItem, "options">;

/** The options with their selected values and the seller's stock. */
export const readOptions = (
  { options }: OptionsOf,
  picked: PickedOptions,
  sizes: JapanItemCheck["sizes"] = {},
): OptionGroup[] =>
  options
    .filter(({ values }) => values.length > 0)
    .map(({ name, values }) => {
      const withStock = values.map((value): OptionValue => {
        const known = Object.hasOwn(sizes, value) ? sizes[value] : undefined;
        return { value, stock: known === "unknown" ? undefined : known };
      });
      const chosen =
        withStock.length === 1
          ? withStock[0]
          : withStock.find(({ value }) => Object.hasOwn(picked, name) && picked[name] === value);
      return { name, values: withStock, chosen };
    });

/** Such as "Size: M · Colour: Blue". */
export const choiceNote = (groups: readonly OptionGroup[]): string =>
  groups.flatMap(({ name, chosen }) => (chosen ? [`${name}: ${chosen.value}`] : [])).join(" · ");

/**
 * Whether the selected options are in stock; empty when nothing is selected or one is sold out.
 */
export function stockLine(groups: readonly OptionGroup[]): Sentence {
  const decided = groups.filter(({ chosen }) => chosen);
  if (decided.length === 0 || decided.some(({ chosen }) => chosen?.stock === "out")) return "";
  const untold = decided.find(({ chosen }) => !chosen?.stock);
  return untold
    ? {
        en: `The seller doesn't show stock per ${untold.name.toLowerCase()} — Zemora confirms it before you pay.`,
        bn: "কোনটি স্টকে আছে বিক্রেতা লেখেননি। পেমেন্টের আগে Zemora জেনে নেবে।",
      }
    : { en: `${choiceNote(groups)} is in stock.`, bn: `${choiceNote(groups)}: স্টকে আছে।` };
}

/** The first reason why this selection can't be bought; empty when it can. */
export function blockedReason(
  groups: readonly OptionGroup[],
  conditions: readonly SellerCondition[],
): Sentence {
  if (isReserved(conditions)) {
    return {
      en: "The seller in Japan has reserved this item for another buyer right now.",
      bn: "দুঃখিত, জাপানের বিক্রেতা এটি অন্য একজনের জন্য রেখেছেন।",
    };
  }
  const undecided = groups.find(({ chosen }) => !chosen);
  if (undecided) {
    return {
      en: `Choose a ${undecided.name.toLowerCase()} first.`,
      bn: "আগে উপরের অপশনগুলো বেছে নিন।",
    };
  }
  const gone = groups.find(({ chosen }) => chosen?.stock === "out");
  const name = gone?.chosen?.value;
  return name
    ? {
        en: `${name} is sold out — choose another.`,
        bn: `দুঃখিত, ${name} স্টকে নেই। অন্যটি বেছে নিন।`,
      }
    : "";
}
