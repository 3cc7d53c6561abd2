/*
 * Converts the costs of an order to the text of the form and back. An empty box and null stand for
 * each other, while "0" is a real zero. On the way back, text that isn't a number becomes NaN, so
 * that one check can refuse it along with negative figures.
 */
import { Refused } from "../../../lib/result";
import { parseTypedNumber } from "../../../lib/typed-numbers";
import { cutText } from "../../../lib/words";
import type { RealCosts } from "../../../order/costs";

export type CostsForm = Record<keyof RealCosts, string>;

const FIGURES = [
  "actualJpy",
  "marketRate",
  "shippingCostBdt",
  "courierCostBdt",
  "paymentChargeBdt",
  "otherCostBdt",
] as const;

/**
 * Both ends are allowed. A market rate of 0 passes as a figure but is refused here; to remove a
 * rate, the box must be emptied.
 */
const RATES = { least: 0.3, most: 3 };

const MOST_NOTE = 300;

export const toCostsForm = ({ note, ...figures }: RealCosts): CostsForm => {
  const form = { note } as CostsForm;
  for (const name of FIGURES) form[name] = figures[name]?.toString() ?? "";
  return form;
};

/** An empty field means that the order's own figure applies. */
const figureOf = (text: string): number | null =>
  text.trim() === "" ? null : (parseTypedNumber(text) ?? Number.NaN);

const isFigure = (figure: number | null): boolean =>
  figure === null || (Number.isFinite(figure) && figure >= 0);

/** Throws the reason why they can't be saved. */
export function readCostsForm({ note, ...texts }: CostsForm): RealCosts {
  const costs = { note: cutText(note.trim(), MOST_NOTE) } as RealCosts;
  for (const name of FIGURES) costs[name] = figureOf(texts[name]);
  if (!FIGURES.every((name) => isFigure(costs[name]))) {
    throw new Refused("Numbers only, not negative.");
  }
  const { marketRate: rate } = costs;
  if (rate !== null && (rate < RATES.least || rate > RATES.most)) {
    throw new Refused("That rate looks wrong (¥1 is usually ৳0.7–0.9).");
  }
  return costs;
}
