import { BD_DISTRICTS } from "../lib/districts";
import { formatTaka, roundHalfUp, roundTo } from "../lib/money";
import { asList, asRecord } from "../lib/records";
import type { Bilingual } from "../lib/sentence";

export const BD_COURIERS = [
  "Pathao",
  "RedX",
  "Steadfast",
  "Sundarban Courier",
  "SA Paribahan",
  "Paperfly",
  "eCourier",
  "Other courier",
] as const;

/** The highest fee that a seller can charge the buyer. */
export const MAX_COURIER_FEE_BDT = 5_000;

export const MAX_COURIERS = 4;
const MAX_WEIGHT_KG = 500;

/** The shipping options of a lot in Bangladesh. */
export type LotShipping = {
  payer: "buyer" | "seller";
  fromDistrict: string;
  /** The fee is 0 when the seller pays. */
  couriers: { name: string; feeBdt: number }[];
  /** The winner can pick up the item. */
  pickup: boolean;
  /** Including the packaging; null when unknown. */
  weightKg: number | null;
};

/** The district and the fee are missing, because only the seller knows them. */
export const DEFAULT_LOT_SHIPPING: LotShipping = {
  payer: "buyer",
  fromDistrict: "",
  couriers: [{ name: "Pathao", feeBdt: 0 }],
  pickup: false,
  weightKg: null,
};

/** The result of a validation; `value` is null when there are errors. */
export type Checked<T> = { value: T | null; errors: Bilingual[] };

const isOneOf = (names: readonly string[], name: unknown): name is string =>
  names.includes(name as string);

export const weightWithin = (stored: unknown, most: number): number | null => {
  const weight = Number(stored);
  return weight > 0 && weight <= most ? roundTo(weight, 2) : null;
};

/** Validates and normalizes details that a seller typed or that are stored. */
export function validateLotShipping(details: unknown): Checked<LotShipping> {
  const given = asRecord(details);
  const payer = given.payer === "seller" ? "seller" : "buyer";
  const fromDistrict = isOneOf(BD_DISTRICTS, given.fromDistrict) ? given.fromDistrict : "";
  const couriers = asList(given.couriers)
    .map(asRecord)
    .flatMap(({ name, feeBdt }) => {
      if (!isOneOf(BD_COURIERS, name)) return [];
      return { name, feeBdt: payer === "seller" ? 0 : roundHalfUp(Number(feeBdt) || 0) };
    })
    .slice(0, MAX_COURIERS);
  const pickup = given.pickup === true;
  const isFee = ({ feeBdt }: { feeBdt: number }) => feeBdt > 0 && feeBdt <= MAX_COURIER_FEE_BDT;

  const errors = [
    !fromDistrict && {
      en: "Choose the district the item ships from.",
      bn: "পণ্য কোন জেলা থেকে পাঠাবেন বেছে নিন।",
    },
    couriers.length === 0 &&
      !pickup && {
        en: "Add at least one courier, or allow pickup.",
        bn: "অন্তত একটি কুরিয়ার যোগ করুন, অথবা নিজে এসে নেওয়ার সুযোগ দিন।",
      },
    payer === "buyer" &&
      !couriers.every(isFee) && {
        en: `Enter each courier fee (৳1–${formatTaka(MAX_COURIER_FEE_BDT)}).`,
        bn: `প্রতিটি কুরিয়ারের চার্জ লিখুন (৳1–${formatTaka(MAX_COURIER_FEE_BDT)})।`,
      },
  ].filter((error) => error !== false);
  const weightKg = weightWithin(given.weightKg, MAX_WEIGHT_KG);
  const value = { payer, fromDistrict, couriers, pickup, weightKg } as const;
  return { value: errors.length > 0 ? null : value, errors };
}
