import { roundHalfUp } from "../../../../lib/money";
import { type B2BQuote, computeB2BQuote } from "../../../../quotation/business/quote";
import { type B2BTerms, hasMinimumOrder } from "../../../../quotation/business/terms";

type WorkedExample = {
  goodsJpy: number;
  weightKg: number;
  /** An order of exactly the minimum value, if the terms have one. */
  full: B2BQuote;
  half: B2BQuote;
};

/** Prices an order at the minimum and one of half that size, to show how the terms work. */
export function workedExample(terms: B2BTerms): WorkedExample {
  const hasMinimum = hasMinimumOrder(terms);
  const isByWeight = terms.minBasis === "weight";
  const goodsJpy =
    hasMinimum && !isByWeight && terms.yenRate > 0
      ? roundHalfUp(terms.minOrderBdt / terms.yenRate)
      : 100_000;
  const weightKg = hasMinimum && isByWeight ? terms.minOrderKg : 10;
  const priceOf = (unitJpy: number, kg: number) =>
    computeB2BQuote(terms, [{ name: "", url: "", qty: 1, unitJpy, weightKg: kg }]);
  return {
    goodsJpy,
    weightKg,
    full: priceOf(goodsJpy, weightKg),
    half: priceOf(roundHalfUp(goodsJpy / 2), weightKg / 2),
  };
}
