import { latinDigits } from "../../../lib/numbers";
import { type Result, refuse } from "../../../lib/result";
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

const RATES = { least: 0.3, most: 3 };

const MOST_NOTE = 300;

export const toCostsForm = ({ note, ...figures }: RealCosts): CostsForm => {
  const form = { note } as CostsForm;
  for (const name of FIGURES) form[name] = figures[name]?.toString() ?? "";
  return form;
};

/** Fields whose text has changed. */
export const changedTexts = (before: CostsForm, typed: CostsForm): Partial<CostsForm> =>
  Object.fromEntries(
    Object.entries(typed).filter(([name, text]) => text !== before[name as keyof CostsForm]),
  );

/** An empty field means that the order's own figure applies. */
const figureOf = (text: string): number | null =>
  text.trim() === "" ? null : Number(latinDigits(text));

const isFigure = (figure: number | null): boolean =>
  figure === null || (Number.isFinite(figure) && figure >= 0);

/** The changed costs, or the reason why they can't be saved. */
export function changedCosts(before: CostsForm, typed: CostsForm): Result<Partial<RealCosts>> {
  const figures = FIGURES.map((name) => [name, figureOf(typed[name])] as const);
  if (!figures.every(([, figure]) => isFigure(figure))) {
    return refuse("Numbers only, not negative.");
  }
  const rate = figureOf(typed.marketRate);
  if (rate !== null && (rate < RATES.least || rate > RATES.most)) {
    return refuse("That rate looks wrong (¥1 is usually ৳0.7–0.9).");
  }
  const changed = changedTexts(before, typed);
  const changes: Partial<RealCosts> = Object.fromEntries(
    figures.filter(([name]) => name in changed),
  );
  if (changed.note !== undefined) changes.note = changed.note.slice(0, MOST_NOTE);
  return { ok: true, data: changes };
}
