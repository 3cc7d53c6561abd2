import { roundHalfUp } from "../lib/money";
import { isRecord } from "../lib/records";
import { MINUTE_MS, toMillis } from "../lib/time";

export const MIN_SALE_PERCENT = 5;
export const MAX_SALE_PERCENT = 90;

/** A temporary discount in percent. The end time is not included. */
export type ShopSale = {
  percentOff: number;
  startsAt: number;
  endsAt: number;
  promotionId: string;
  label?: string;
};

/** Reads a product's sale; null when there is none or it isn't valid. */
export function normalizeSale(stored: unknown): ShopSale | null {
  if (!isRecord(stored)) return null;
  const { percentOff, promotionId, label } = stored;
  const startsAt = toMillis(stored.startsAt);
  const endsAt = toMillis(stored.endsAt);
  const isUsable =
    typeof percentOff === "number" &&
    percentOff >= MIN_SALE_PERCENT &&
    percentOff <= MAX_SALE_PERCENT &&
    startsAt !== 0 &&
    endsAt > startsAt;
  if (!isUsable) return null;
  return {
    percentOff,
    startsAt,
    endsAt,
    promotionId: typeof promotionId === "string" ? promotionId : "",
    ...(typeof label === "string" && { label }),
  };
}

export const isSaleActive = (sale: ShopSale | null | undefined, now: number): sale is ShopSale =>
  Boolean(sale && sale.startsAt <= now && now < sale.endsAt);

export const salePrice = (price: number, percentOff: number): number =>
  Math.max(1, roundHalfUp((price * (100 - percentOff)) / 100));

export type EffectivePrice = {
  /** The current price for the buyer. */
  price: number;
  original: number;
  /** Both are null without a sale. */
  percentOff: number | null;
  endsAt: number | null;
};

/**
 * Returns the current price of a product or one of its options. A sale applies to all of them.
 */
export function effectivePrice(
  product: { sale?: ShopSale | null },
  unitPrice: number,
  now: number,
): EffectivePrice {
  const { sale } = product;
  if (!isSaleActive(sale, now))
    return { price: unitPrice, original: unitPrice, percentOff: null, endsAt: null };
  const { percentOff, endsAt } = sale;
  return { price: salePrice(unitPrice, percentOff), original: unitPrice, percentOff, endsAt };
}

/** "2d 5h", "1h 30m" or "12m", in Bengali "2 দিন 5 ঘণ্টা"; "ended" when no time is left. */
export function timeLeftLabel(ms: number, bn = false): string {
  if (ms <= 0) return bn ? "শেষ" : "ended";
  const [d, h, m] = bn ? [" দিন", " ঘণ্টা", " মিনিট"] : ["d", "h", "m"];
  const minutes = Math.floor(ms / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (days > 0) return `${days}${d} ${hours % 24}${h}`;
  if (hours > 0) return `${hours}${h} ${minutes % 60}${m}`;
  return `${Math.max(1, minutes)}${m}`;
}
