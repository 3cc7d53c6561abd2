import { ownValue } from "../lib/records";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { unitDeliveryBdtFor } from "../pricing/proxy-delivery";

/** The service that delivers lots from Japan. */
export const AUCTION_DELIVERY_SERVICE_NAME = "Zem Logistics";

/** The days from payment to shipping. */
export const SHIP_DAYS = { "1-2": "1–2 days", "2-3": "2–3 days", "3-7": "3–7 days" } as const;

export type ShipDays = keyof typeof SHIP_DAYS;

export const shipDaysLabel = (stored: string): string =>
  ownValue<string>(SHIP_DAYS, stored) ?? SHIP_DAYS["2-3"];

/** The latest of these days. */
export const shipsWithinDays = (stored: string): number =>
  Number((ownValue(SHIP_DAYS, stored) ? stored : "2-3").split("-")[1]);

/** The delivery cost of a lot from Japan; null when staff have to find it out. */
export const japanLotDeliveryBdt = (
  pricing: MasterPricingConfig,
  itemKind: string,
  priceJpy: number,
  weightKg: number,
): number | null =>
  unitDeliveryBdtFor(
    pricing,
    itemKind,
    Math.max(1, priceJpy),
    weightKg > 0 ? { weightKg } : undefined,
  );
