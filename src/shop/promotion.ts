import { parseWholeNumber } from "../lib/numbers";
import { DAY_MS } from "../lib/time";
import { MAX_SALE_PERCENT, MIN_SALE_PERCENT } from "../pricing/sale";

export const MAX_PROMOTION_DAYS = 31;
const MAX_NAME_LENGTH = 60;

export type PromotionState = "cancelled" | "scheduled" | "running" | "ended";

export function promotionState(
  promotion: { cancelled: boolean; startsAt: number; endsAt: number },
  now: number,
): PromotionState {
  if (promotion.cancelled) return "cancelled";
  if (now < promotion.startsAt) return "scheduled";
  return now < promotion.endsAt ? "running" : "ended";
}

export type PromotionForm = {
  name: string;
  /** As typed. */
  percentOff: string;
  /** Milliseconds; 0 while not chosen. */
  startsAt: number;
  endsAt: number;
  productIds: readonly string[];
};

export type PromotionErrors = Partial<Record<"name" | "percentOff" | "dates" | "products", string>>;

/** One sentence for each part of the form at fault; none when the promotion may start. */
export function validatePromotion(form: PromotionForm, now: number): PromotionErrors {
  const found = {
    name: nameError(form.name.trim()),
    percentOff: percentError(form.percentOff),
    dates: datesError(form, now),
    products: form.productIds.length === 0 && "Choose at least one product.",
  };
  return Object.fromEntries(Object.entries(found).filter(([, error]) => error));
}

function nameError(name: string): string | false {
  if (!name) return "Give the promotion a name, e.g. “Eid sale”.";
  return name.length > MAX_NAME_LENGTH && `Keep the name under ${MAX_NAME_LENGTH} characters.`;
}

function percentError(text: string): string | false {
  const percent = parseWholeNumber(text) ?? 0;
  return (
    (percent < MIN_SALE_PERCENT || percent > MAX_SALE_PERCENT) &&
    `Discount must be a whole number from ${MIN_SALE_PERCENT} to ${MAX_SALE_PERCENT}%.`
  );
}

function datesError({ startsAt, endsAt }: PromotionForm, now: number): string | false {
  if (!startsAt || !endsAt) return "Choose when it starts and ends.";
  if (endsAt <= startsAt) return "The end must be after the start.";
  if (endsAt <= now) return "The end must be in the future.";
  return (
    endsAt - startsAt > MAX_PROMOTION_DAYS * DAY_MS &&
    `A promotion can run for at most ${MAX_PROMOTION_DAYS} days.`
  );
}
