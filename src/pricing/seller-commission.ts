import { ownValue } from "../lib/records";
import { DAY_MS } from "../lib/time";

/** The commission on a sale by shop department. The last six are older department names. */
export const CATEGORY_COMMISSION_RATES: Record<string, number> = {
  "Mobile Phones & Tablets": 0.01475,
  "Computers & Laptops": 0.015,
  "Cameras & Photography": 0.017,
  "TV, Audio & Electronics Accessories": 0.019,
  "Home Appliances": 0.0125,
  "Home & Living": 0.0645,
  "Fashion & Apparel": 0.086,
  "Health & Beauty": 0.0645,
  "Bags, Wallets & Travel": 0.043,
  "Watches & Jewelry": 0.086,
  "Toys, Kids & Baby": 0.043,
  "Books, Stationery & Hobbies": 0.043,
  "Sports & Outdoor": 0.043,
  "Tools & Home Improvement": 0.0645,
  "Groceries & Food": 0.017,
  "Automotive & Motorbike": 0.043,
  Watches: 0.086,
  "Cameras & Lenses": 0.017,
  "Japanese Skincare & Beauty": 0.0645,
  "Gaming & Hobbies": 0.043,
  "Tools & Fishing": 0.0645,
  "Audio & Electronics": 0.0255,
};

/** For sales without a department, such as auction lots. */
export const DEFAULT_COMMISSION_RATE = 0.1;

export const commissionRateFor = (departmentName: string): number =>
  ownValue(CATEGORY_COMMISSION_RATES, departmentName) ?? DEFAULT_COMMISSION_RATE;

/** New sellers pay no commission for this time. Texts for sellers use the months. */
export const ZERO_COMMISSION_DAYS = 183;
export const ZERO_COMMISSION_MONTHS = 6;

/** The period without commission starts at the marketplace's opening at the earliest. */
export const MARKETPLACE_LAUNCH_AT = Date.parse("2026-10-01T00:00:00+06:00");

export const zeroCommissionEndsAt = (approvedAt: number | null | undefined): number =>
  Math.max(approvedAt ?? 0, MARKETPLACE_LAUNCH_AT) + ZERO_COMMISSION_DAYS * DAY_MS;

const isZeroCommissionActive = (approvedAt: number | null | undefined, now: number): boolean =>
  now < zeroCommissionEndsAt(approvedAt);

export const zeroCommissionDaysLeft = (
  approvedAt: number | null | undefined,
  now: number,
): number => Math.max(0, Math.ceil((zeroCommissionEndsAt(approvedAt) - now) / DAY_MS));

export type CommissionDecision = { rate: number; waived: boolean };

export function commissionFor(
  rate: number,
  approvedAt: number | null | undefined,
  now: number,
): CommissionDecision {
  const waived = isZeroCommissionActive(approvedAt, now);
  return { rate: waived ? 0 : rate, waived };
}
