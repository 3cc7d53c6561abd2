/*
 * Describes a temporary discount as it is stored, works out which state it is in at a given
 * moment, and checks the seller's form before a promotion starts. The stored record has no state
 * field: the state is derived from the cancelled flag and the two times. The functions get `now`
 * from the caller and don't read the clock. In the form check, each helper returns one bilingual
 * sentence or a falsy value, and validatePromotion keeps the sentences.
 */
import { contactProblem } from "../base/contact-details";
import { parseWholeNumber } from "../lib/numbers";
import { flag, number, type ReadBy, record, text, texts, time } from "../lib/record-table";
import type { Bilingual } from "../lib/sentence";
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

export const PROMOTION_STATE_LABELS: Record<PromotionState, Bilingual> = {
  cancelled: { en: "Ended early", bn: "আগেই শেষ" },
  scheduled: { en: "Scheduled", bn: "শুরু হবে" },
  running: { en: "Running", bn: "চলছে" },
  ended: { en: "Ended", bn: "শেষ" },
};

/**
 * Cancelling wins over the times, so a promotion ended early never reads as scheduled or running.
 * The start belongs to the promotion and the end doesn't: with startsAt 1000 and endsAt 2000, it
 * is scheduled at 999, running at 1000 and 1999, and ended at 2000.
 */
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

export type PromotionErrors = Partial<
  Record<"name" | "percentOff" | "dates" | "products", Bilingual>
>;

/** One sentence for each invalid field; none when the promotion can start. */
export function validatePromotion(form: PromotionForm, now: number): PromotionErrors {
  // Valid fields give null or false here, and the filter below drops them. A valid form therefore
  // yields an empty object, without keys for the valid fields.
  const found = {
    name: nameError(form.name.trim()),
    percentOff: percentError(form.percentOff),
    dates: datesError(form, now),
    products: form.productIds.length === 0 && {
      en: "Choose at least one product.",
      bn: "অন্তত একটি পণ্য বেছে নিন।",
    },
  };
  return Object.fromEntries(Object.entries(found).filter(([, error]) => error));
}

function nameError(name: string): Bilingual | null {
  // Gets the trimmed name, so a name of spaces counts as empty and outer spaces don't use up the
  // length.
  if (!name)
    return {
      en: "Give the promotion a name, e.g. “Eid sale”.",
      bn: "অফারের একটি নাম দিন, যেমন “ঈদ অফার”।",
    };
  if (name.length > MAX_PROMOTION_NAME) {
    return {
      en: `Keep the name under ${MAX_PROMOTION_NAME} characters.`,
      bn: `নাম ${MAX_PROMOTION_NAME} অক্ষরের মধ্যে রাখুন।`,
    };
  }
  return contactProblem(name);
}

function percentError(text: string): Bilingual | false {
  // Text that gives no number counts as 0, so the range check rejects it with the same sentence,
  // as long as MIN_SALE_PERCENT is above 0.
  const percent = parseWholeNumber(text) ?? 0;
  return (
    (percent < MIN_SALE_PERCENT || percent > MAX_SALE_PERCENT) && {
      en: `Discount must be a whole number from ${MIN_SALE_PERCENT} to ${MAX_SALE_PERCENT}%.`,
      bn: `ছাড় ${MIN_SALE_PERCENT} থেকে ${MAX_SALE_PERCENT}%-এর মধ্যে পূর্ণ সংখ্যায় দিন।`,
    }
  );
}

function datesError({ startsAt, endsAt }: PromotionForm, now: number): Bilingual | false {
  // Must come first: 0 stands for a time not selected and would otherwise be compared as a real
  // time.
  if (!startsAt || !endsAt)
    return { en: "Choose when it starts and ends.", bn: "কবে শুরু, কবে শেষ, বেছে নিন।" };
  if (endsAt <= startsAt)
    return { en: "The end must be after the start.", bn: "শেষের সময় শুরুর পরে হতে হবে।" };
  // A start in the past is accepted, as long as the end is still ahead.
  if (endsAt <= now) return { en: "The end must be in the future.", bn: "শেষের সময় পেরিয়ে গেছে।" };
  // Exactly 31 times DAY_MS passes; one millisecond more is refused.
  return (
    endsAt - startsAt > MAX_PROMOTION_DAYS * DAY_MS && {
      en: `A promotion can run for at most ${MAX_PROMOTION_DAYS} days.`,
      bn: `একটি অফার সর্বোচ্চ ${MAX_PROMOTION_DAYS} দিন চলতে পারে।`,
    }
  );
}
