import { applyBidSettings } from "./bid-pricing";
import { applyFxSettings } from "./customer-rate";
import { applyCategoryWords } from "./detect-category";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";
import { applyProxyPricing } from "./proxy-settings";

let current: MasterPricingConfig = MASTER_PRICING_DEFAULTS;

/** The configuration that prices are made of at this moment; the defaults until one is applied. */
export const currentPricing = (): MasterPricingConfig => current;

/** Makes a configuration hold for every calculation from now on, all of it at once. */
export function applyMasterPricing(config: MasterPricingConfig): void {
  current = config;
  applyProxyPricing(config.proxy);
  applyCategoryWords(config.categoryWords);
  applyBidSettings(config.bid);
  applyFxSettings(config.fx);
}
