import { roundHalfUp, roundTo } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { type FieldReader, flag, number, type ReadBy, record, text } from "../../lib/record-table";
import { type B2BTerms, belowMinimumRates, hasMinimumOrder } from "./terms";

export const B2B_LINE = record({
  /** The product's name or model. */
  name: text(),
  url: text(),
  qty: number(),
  /** Per piece. */
  unitJpy: number(),
  /** For all pieces together. */
  weightKg: number(),
});

export type B2BOrderLine = ReadBy<typeof B2B_LINE>;

export const B2B_EXTRA = record({ label: text(), bdt: number() });

/** An additional service. */
export type B2BExtra = ReadBy<typeof B2B_EXTRA>;

/** An order without a price doesn't miss the minimum. */
const unlessMissed: FieldReader<boolean> = (stored) => stored !== false;

export const B2B_QUOTE = record({
  goodsJpy: number(),
  goodsBdt: number(),
  weightKg: number(),
  units: number(),
  meetsMin: unlessMissed,
  hasMin: flag,
  /** In Taka or kilograms, depending on how the minimum is measured. */
  shortBy: number(),
  feePct: number(),
  handlingBdt: number(),
  deliveryPerKgBdt: number(),
  deliveryBdt: number(),
  extrasBdt: number(),
  totalBdt: number(),
  /** The total if the order reached the minimum. */
  atAgreedRatesBdt: number(),
  /** The additional cost for the customer because the order is below the minimum. */
  belowMinCostBdt: number(),
});

/** The price of an order with the agreed terms. */
export type B2BQuote = ReadBy<typeof B2B_QUOTE>;

const positive = (amount: number): number => (Number.isFinite(amount) && amount > 0 ? amount : 0);

/** Replaces negative values with 0, so that they don't reduce the price. */
const positiveTerms = (terms: B2BTerms): B2BTerms =>
  Object.fromEntries(
    Object.entries(terms).map(([name, value]) => [
      name,
      typeof value === "number" ? positive(value) : value,
    ]),
  ) as B2BTerms;

/** How much is missing to the minimum. */
function shortfall(terms: B2BTerms, goodsBdt: number, weightKg: number): number {
  if (!hasMinimumOrder(terms)) return 0;
  const short =
    terms.minBasis === "weight"
      ? roundTo(terms.minOrderKg - weightKg, 2)
      : roundHalfUp(terms.minOrderBdt - goodsBdt);
  return Math.max(0, short);
}

/** Prices a list of products and additional services. */
export function computeB2BQuote(
  agreed: B2BTerms,
  lines: readonly B2BOrderLine[],
  extras: readonly B2BExtra[] = [],
): B2BQuote {
  const terms = positiveTerms(agreed);
  const counted = lines.filter(({ qty }) => positive(qty) > 0);
  const goodsJpy = roundHalfUp(sumOf(counted, ({ qty, unitJpy }) => qty * positive(unitJpy)));
  const goodsBdt = roundHalfUp(goodsJpy * terms.yenRate);
  const weightKg = roundTo(
    sumOf(counted, (line) => positive(line.weightKg)),
    2,
  );
  const extrasBdt = roundHalfUp(sumOf(extras, ({ bdt }) => positive(bdt)));
  const shortBy = shortfall(terms, goodsBdt, weightKg);
  const meetsMin = shortBy === 0;

  const usual = { feePct: terms.handlingFeePct, perKgBdt: terms.deliveryPerKgBdt };
  const applied = meetsMin ? usual : belowMinimumRates(terms);
  const feesAt = ({ feePct, perKgBdt }: typeof usual) => ({
    handlingBdt:
      goodsBdt &&
      Math.max(roundHalfUp((goodsBdt * feePct) / 100), roundHalfUp(terms.handlingFeeMinBdt)),
    deliveryBdt: roundHalfUp(weightKg * perKgBdt),
  });
  const totalWith = ({ handlingBdt, deliveryBdt }: ReturnType<typeof feesAt>) =>
    goodsBdt + handlingBdt + deliveryBdt + extrasBdt;
  const fees = feesAt(applied);
  const totalBdt = totalWith(fees);
  const atAgreedRatesBdt = totalWith(feesAt(usual));

  return {
    goodsJpy,
    goodsBdt,
    weightKg,
    units: sumOf(counted, ({ qty }) => qty),
    meetsMin,
    hasMin: hasMinimumOrder(terms),
    shortBy,
    feePct: applied.feePct,
    deliveryPerKgBdt: applied.perKgBdt,
    ...fees,
    extrasBdt,
    totalBdt,
    atAgreedRatesBdt,
    belowMinCostBdt: Math.max(0, totalBdt - atAgreedRatesBdt),
  };
}
