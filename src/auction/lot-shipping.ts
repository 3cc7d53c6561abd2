import { BD_DISTRICTS } from "../lib/districts";
import { formatTaka, roundHalfUp, roundTo } from "../lib/money";
import { asList, asRecord } from "../lib/records";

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

/** The most that a seller may ask of the buyer. */
export const MAX_COURIER_FEE_BDT = 5_000;

export const MAX_COURIERS = 4;
const MAX_WEIGHT_KG = 500;

/** How a lot in Bangladesh comes to its winner. */
export type LotShipping = {
  payer: "buyer" | "seller";
  fromDistrict: string;
  /** The fee is 0 when the seller pays. */
  couriers: { name: string; feeBdt: number }[];
  /** The winner may collect the item. */
  pickup: boolean;
  /** Packed; null when the seller hasn't said. */
  weightKg: number | null;
};

/** Lacks what only the seller knows: the district and the fee. */
export const DEFAULT_LOT_SHIPPING: LotShipping = {
  payer: "buyer",
  fromDistrict: "",
  couriers: [{ name: "Pathao", feeBdt: 0 }],
  pickup: false,
  weightKg: null,
};

/** Details that were checked: `value` is null as soon as there is an error. */
export type Checked<T> = { value: T | null; errors: string[] };

const isOneOf = (names: readonly string[], name: unknown): name is string =>
  names.includes(name as string);

export const weightWithin = (stored: unknown, most: number): number | null => {
  const weight = Number(stored);
  return weight > 0 && weight <= most ? roundTo(weight, 2) : null;
};

/** Cleans what a seller has typed, or what is stored. */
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
    !fromDistrict && "Choose the district the item ships from.",
    couriers.length === 0 && !pickup && "Add at least one courier, or allow pickup.",
    payer === "buyer" &&
      !couriers.every(isFee) &&
      `Enter each courier fee (৳1–${formatTaka(MAX_COURIER_FEE_BDT)}).`,
  ].filter((error) => error !== false);
  const weightKg = weightWithin(given.weightKg, MAX_WEIGHT_KG);
  const value = { payer, fromDistrict, couriers, pickup, weightKg } as const;
  return { value: errors.length > 0 ? null : value, errors };
}
