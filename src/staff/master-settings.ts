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

/** Where customers send their money, as the owners edit it: what isn't set is an empty text. */
export type PaymentDetails = PhoneNumbers & { bank: BankDetails };

export type MarketRate = {
  /** Taka per Yen; 0 when it is not known. */
  liveRate: number;
  fetchedAt: string | null;
  source: string;
};

/** The numbers that run the service. */
export type MasterSettings = {
  pricing: MasterPricingConfig;
  pricingUpdatedAtMs: number;
  /** The e-mail address of whoever saved last. */
  pricingUpdatedBy: string;
  market: MarketRate;
  payment: PaymentDetails;
};

type Stored = Record<string, unknown> | null | undefined;

const NO_BANK: BankDetails = { bankName: "", accountName: "", accountNumber: "", branch: "" };

/** Reads `config/orderSettings`. A number that only fills the field counts as none. */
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

/** The settings from the three documents that hold them. */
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
