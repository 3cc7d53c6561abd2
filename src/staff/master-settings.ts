import { asRecord, asText } from "../lib/records";
import { toMillis, toMillisOrNull } from "../lib/time";
import {
  type PaymentDetails as CustomersPaymentDetails,
  mapPhoneNumbers,
  type PhoneNumbers,
  payableNumber,
  toPaymentDetails,
} from "../order/payment-details";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "../pricing/master-pricing";
import { normalizeMasterPricing } from "../pricing/read-master-pricing";

type BankDetails = NonNullable<CustomersPaymentDetails["bank"]>;

/**
 * Numbers and bank account that customers pay to, as the owners edit them. Missing values are
 * empty texts.
 */
export type PaymentDetails = PhoneNumbers & { bank: BankDetails };

export type MarketRate = {
  /** Taka per Yen; 0 if unknown. */
  liveRate: number;
  fetchedAt: string | null;
  source: string;
};

/** Prices, exchange rate and payment details that the owners set. */
export type MasterSettings = {
  pricing: MasterPricingConfig;
  pricingUpdatedAtMs: number;
  /** E-mail address of the owner who saved last. */
  pricingUpdatedBy: string;
  market: MarketRate;
  payment: PaymentDetails;
};

type Stored = Record<string, unknown> | null | undefined;

const NO_BANK: BankDetails = { bankName: "", accountName: "", accountNumber: "", branch: "" };

/** Reads `config/orderSettings`. A placeholder number counts as missing. */
export function toEditedPayment(stored: Stored): PaymentDetails {
  const { bank, ...numbers } = toPaymentDetails(stored ?? undefined);
  return { ...mapPhoneNumbers((field) => payableNumber(numbers[field])), bank: bank ?? NO_BANK };
}

function toMarketRate(stored: Stored): MarketRate {
  const { liveRate, fetchedAt, source } = asRecord(stored);
  const ms = toMillisOrNull(fetchedAt);
  return {
    liveRate: Number(liveRate) || 0,
    fetchedAt:
      typeof fetchedAt === "string" ? fetchedAt : ms === null ? null : new Date(ms).toISOString(),
    source: asText(source),
  };
}

/** Combines the three documents that hold the settings. */
export const toMasterSettings = (
  prices: Stored,
  fxRate: Stored,
  orderSettings: Stored,
): MasterSettings => ({
  pricing: prices ? normalizeMasterPricing(prices.pricing).value : MASTER_PRICING_DEFAULTS,
  pricingUpdatedAtMs: toMillis(prices?.updatedAt),
  pricingUpdatedBy: asText(prices?.updatedBy),
  market: toMarketRate(fxRate),
  payment: toEditedPayment(orderSettings),
});
