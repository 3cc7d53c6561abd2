import { roundHalfUp, roundTo } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { type FieldReader, flag, number, type ReadBy, record, text } from "../../lib/record-table";
import { type B2BTerms, belowMinimumRates, hasMinimumOrder } from "./terms";

export const B2B_LINE = record({
  /** Or the model. */
  name: text(),
  url: text(),
  qty: number(),
  /** Of one piece. */
  unitJpy: number(),
  /** Of all pieces together. */
  weightKg: number(),
});

export type B2BOrderLine = ReadBy<typeof B2B_LINE>;

export const B2B_EXTRA = record({ label: text(), bdt: number() });

/** A service beside the goods. */
export type B2BExtra = ReadBy<typeof B2B_EXTRA>;

/** An order without a price misses no minimum. */
const unlessMissed: FieldReader<boolean> = (stored) => stored !== false;

export const B2B_QUOTE = record({
  goodsJpy: number(),
  goodsBdt: number(),
  weightKg: number(),
  units: number(),
  meetsMin: unlessMissed,
  hasMin: flag,
  /** In Taka or in kilograms, as the minimum is measured. */
  shortBy: number(),
  feePct: number(),
  handlingBdt: number(),
  deliveryPerKgBdt: number(),
  deliveryBdt: number(),
  extrasBdt: number(),
  totalBdt: number(),
  /** The total if the minimum were reached. */
  atAgreedRatesBdt: number(),
  /** What it costs the customer to be below. */
  belowMinCostBdt: number(),
});

/** What an order costs on a price sheet. */
export type B2BQuote = ReadBy<typeof B2B_QUOTE>;

const positive = (amount: number): number => (Number.isFinite(amount) && amount > 0 ? amount : 0);

/** Nothing is charged, or taken off, for a negative figure. */
const positiveTerms = (terms: B2BTerms): B2BTerms =>
  Object.fromEntries(
    Object.entries(terms).map(([name, value]) => [
      name,
      typeof value === "number" ? positive(value) : value,
    ]),
  ) as B2BTerms;

/** How far an order is from its minimum. */
function shortfall(terms: B2BTerms, goodsBdt: number, weightKg: number): number {
  if (!hasMinimumOrder(terms)) return 0;
  const short =
    terms.minBasis === "weight"
      ? roundTo(terms.minOrderKg - weightKg, 2)
      : roundHalfUp(terms.minOrderBdt - goodsBdt);
  return Math.max(0, short);
}

/** Prices a list of goods, with whatever else was asked for. */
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
