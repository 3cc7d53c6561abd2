/*
 * Provides the two settings documents that prices are calculated from, filled with the defaults of
 * the pricing code.
 */
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { Time } from "../platform/values";
import { PEOPLE } from "./people";

/**
 * Shared by both documents, so their times are equal.
 */
const now = new Time(Date.now());

/** The default prices and the current exchange rate. */
export const pricingDocuments: Record<string, Record<string, unknown>> = {
  "config/masterPricing": {
    pricing: MASTER_PRICING_DEFAULTS,
    updatedAt: now,
    updatedBy: PEOPLE.owner.name,
  },
  "config/fxRate": {
    liveRate: DEFAULT_FX_RATE.liveRate,
    effectiveRate: DEFAULT_FX_RATE.effectiveRate,
    fetchedAt: now,
    source: "google",
  },
};
