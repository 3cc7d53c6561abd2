import { type FxRate, readFxRate } from "../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "../src/pricing/master-pricing";
import { normalizeMasterPricing } from "../src/pricing/read-master-pricing";
import type { Store } from "./store";

/** The current prices, as staff have set them. */
export const storedPricing = (store: Pick<Store, "get">): MasterPricingConfig => {
  const stored = store.get("config/masterPricing");
  return stored ? normalizeMasterPricing(stored.pricing).value : MASTER_PRICING_DEFAULTS;
};

/** The current market rate of the Yen, and the rate that customers pay. */
export const storedFxRate = (store: Pick<Store, "get">): FxRate =>
  readFxRate(storedPricing(store), store.get("config/fxRate"));
