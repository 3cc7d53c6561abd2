import * as bid from "./bid-pricing";
import { currentPricing } from "./current-pricing";
import { customerRateFor } from "./customer-rate";
import * as category from "./detect-category";
import type { MasterPricingConfig } from "./master-pricing";
import * as basket from "./proxy-basket";
import * as delivery from "./proxy-delivery";
import * as proxy from "./proxy-pricing";

/**
 * The calculations by the settings that hold in this page. Rules that the back end shares take the
 * settings as an argument instead, as these calculations themselves do.
 */
const byCurrent =
  <Input extends unknown[], Output>(
    calculate: (pricing: MasterPricingConfig, ...input: Input) => Output,
  ) =>
  (...input: Input): Output =>
    calculate(currentPricing(), ...input);

export const priceProxyLine = byCurrent(proxy.priceProxyLine);
export const proxyFeePctFor = byCurrent(proxy.proxyFeePctFor);
export const proxyFeeBdtFor = byCurrent(proxy.proxyFeeBdtFor);
export const customsEstimateBdtFor = byCurrent(proxy.customsEstimateBdtFor);

export const chargeableWeightKg = byCurrent(delivery.chargeableWeightKg);
export const perKgRateFor = byCurrent(delivery.perKgRateFor);
export const deliveryModeFor = byCurrent(delivery.deliveryModeFor);
export const baseDeliveryBdtFor = byCurrent(delivery.baseDeliveryBdtFor);
export const priceExtraBdtFor = byCurrent(delivery.priceExtraBdtFor);
export const unitDeliveryBdtFor = byCurrent(delivery.unitDeliveryBdtFor);

export const multiItemSaving = byCurrent(basket.multiItemSaving);
export const summarizeProxyBasket = byCurrent(basket.summarizeProxyBasket);

export const bidDeposit = byCurrent(bid.bidDeposit);
export const estimateBid = byCurrent(bid.estimateBid);

export const detectCategory = byCurrent(category.detectCategory);

/** Taka per Yen that customers pay at a market rate. */
export const customerRate = (marketRate: number): number =>
  customerRateFor(marketRate, currentPricing());
