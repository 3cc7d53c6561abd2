import { roundHalfUp } from "../../../../lib/money";
import { type B2BQuote, computeB2BQuote } from "../../../../quotation/business/quote";
import { type B2BTerms, hasMinimumOrder } from "../../../../quotation/business/terms";

type WorkedExample = {
  goodsJpy: number;
  weightKg: number;
  /** An order that just reaches the minimum, where there is one. */
  full: B2BQuote;
  half: B2BQuote;
};

/** What terms come to, for an order that they were made for, and for half of it. */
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
