import { ownValue } from "../lib/records";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { unitDeliveryBdtFor } from "../pricing/proxy-delivery";

/** Who brings a lot from Japan to its winner. */
export const AUCTION_DELIVERY_SERVICE_NAME = "Zem Logistics";

/** How soon after the payment a seller ships. */
export const SHIP_DAYS = { "1-2": "1–2 days", "2-3": "2–3 days", "3-7": "3–7 days" } as const;

export type ShipDays = keyof typeof SHIP_DAYS;

export const shipDaysLabel = (stored: string): string =>
  ownValue<string>(SHIP_DAYS, stored) ?? SHIP_DAYS["2-3"];

/** What the delivery of a lot in Japan costs; null when staff have to look at it first. */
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
