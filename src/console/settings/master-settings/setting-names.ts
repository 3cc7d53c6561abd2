/*
 * Builds one table from setting path to label out of the lists that also describe the form's
 * fields, so a label is written in one place only.
 */
import { BID_SETTINGS } from "./BidSettingsTab";
import { PAYMENT_FIELDS } from "./PaymentDetailsTab";
import * as PROXY_SETTINGS from "./proxy-settings";
import { RATE_SETTINGS } from "./RateTab";
import { COD_LIMIT, SHOP_DELIVERY } from "./ShopSettingsTab";

/**
 * The paths in these lists start inside the prices, so "pricing." is put in front of them below.
 */
const PRICES = [
  ...Object.values(PROXY_SETTINGS).flat(),
  ...RATE_SETTINGS,
  ...BID_SETTINGS,
  ...SHOP_DELIVERY,
  ...COD_LIMIT,
];

/** The names of the settings by their path, such as "pricing.bid.depositPct". */
export const SETTING_NAMES: Record<string, string> = {
  pricing: "Prices",
  "pricing.shop.codEnabled": "Cash on Delivery",
  ...Object.fromEntries(PRICES.map(({ path, label }) => [`pricing.${path}`, label])),
  ...Object.fromEntries(PAYMENT_FIELDS.map(({ path, label }) => [`payment.${path}`, label])),
};
