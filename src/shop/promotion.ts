import { contactProblem } from "../base/contact-details";
import { parseWholeNumber } from "../lib/numbers";
import { flag, number, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { inEnglish } from "../lib/sentence";
import { DAY_MS } from "../lib/time";
import { MAX_SALE_PERCENT, MIN_SALE_PERCENT } from "../pricing/sale";

export const MAX_PROMOTION_DAYS = 31;
export const MAX_PROMOTION_NAME = 60;

/** A temporary discount on a seller's products, `v4Promotions/{id}`. */
export const PROMOTION = record({
  sellerId: text(),
  /** Shown to buyers next to the price. */
  name: text(MAX_PROMOTION_NAME),
  percentOff: number(),
  startsAt: time,
  endsAt: time,
  /**
   * The products discounted by this promotion. A later promotion may have replaced the discount
   * of some.
   */
  productIds: texts,
  /** Ended early. */
  cancelled: flag,
  cancelledAt: time,
  createdAt: time,
});

export type Promotion = ReadBy<typeof PROMOTION> & { id: string };

export type PromotionState = "cancelled" | "scheduled" | "running" | "ended";

export const PROMOTION_STATE_LABELS: Record<PromotionState, string> = {
  cancelled: "Ended early",
  scheduled: "Scheduled",
  running: "Running",
  ended: "Ended",
};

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
  /** In milliseconds; 0 while not selected. */
  startsAt: number;
  endsAt: number;
  productIds: readonly string[];
};

export type PromotionErrors = Partial<Record<"name" | "percentOff" | "dates" | "products", string>>;

/** One sentence for each invalid field; none when the promotion can start. */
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
  if (name.length > MAX_PROMOTION_NAME) {
    return `Keep the name under ${MAX_PROMOTION_NAME} characters.`;
  }
  return inEnglish(contactProblem(name) ?? "") || false;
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
