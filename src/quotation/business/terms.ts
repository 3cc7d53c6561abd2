import { type FieldReader, number, oneOf, type ReadBy, record, text } from "../../lib/record-table";
import { DAY_MS } from "../../lib/time";

/** Reads a missing time as null. */
const lastMoment: FieldReader<number | null> = (stored) => number()(stored) || null;

const B2B_TERMS = record({
  /** Taka per yen. */
  yenRate: number(),
  rateValidUntilMs: lastMoment,
  /** As a percentage of the goods' value in Taka. */
  handlingFeePct: number(),
  /** The minimum for each order, even below the minimum order. */
  handlingFeeMinBdt: number(),
  deliveryPerKgBdt: number(),
  /** Which of the two minimums applies. */
  minBasis: oneOf("value", "weight"),
  minOrderBdt: number(),
  minOrderKg: number(),
  /** 0 for the normal fee; the delivery price below works the same way. */
  belowMinHandlingFeePct: number(),
  belowMinDeliveryPerKgBdt: number(),
  paymentTerms: text(),
  /** Private: never sent to the customer. */
  notes: text(),
});

/** The price sheet agreed with a business customer. */
export type B2BTerms = ReadBy<typeof B2B_TERMS>;

export const normaliseB2BTerms: FieldReader<B2BTerms> = B2B_TERMS;

/** The terms of a new account. */
export const DEFAULT_B2B_TERMS = normaliseB2BTerms(null);

export const hasMinimumOrder = ({ minBasis, minOrderKg, minOrderBdt }: B2BTerms): boolean =>
  (minBasis === "weight" ? minOrderKg : minOrderBdt) > 0;

/** The rates for an order below the minimum. */
export const belowMinimumRates = (terms: B2BTerms) => ({
  feePct: terms.belowMinHandlingFeePct || terms.handlingFeePct,
  perKgBdt: terms.belowMinDeliveryPerKgBdt || terms.deliveryPerKgBdt,
});

export type RateValidity = "expired" | "soon" | "ok" | "none";

export function rateValidity({ rateValidUntilMs }: B2BTerms, now: number): RateValidity {
  if (!rateValidUntilMs) return "none";
  if (rateValidUntilMs < now) return "expired";
  return rateValidUntilMs - now < 7 * DAY_MS ? "soon" : "ok";
}

/** The terms still to be agreed, most important first; empty when orders can be priced. */
export function termsChecklist(terms: B2BTerms): string[] {
  const { yenRate, handlingFeePct, deliveryPerKgBdt } = terms;
  const isBelow = (special: number, usual: number) =>
    hasMinimumOrder(terms) && special > 0 && special < usual;
  const checks: [missing: boolean, text: string][] = [
    [yenRate <= 0, "Set the yen-to-taka rate"],
    [handlingFeePct < 0, "Set the handling fee"],
    [deliveryPerKgBdt <= 0, "Set the delivery cost per kg"],
    [
      isBelow(terms.belowMinHandlingFeePct, handlingFeePct),
      "Below-minimum handling fee should not be lower than the normal fee",
    ],
    [
      isBelow(terms.belowMinDeliveryPerKgBdt, deliveryPerKgBdt),
      "Below-minimum delivery should not be lower than the normal rate",
    ],
  ];
  return checks.flatMap(([missing, text]) => (missing ? text : []));
}
