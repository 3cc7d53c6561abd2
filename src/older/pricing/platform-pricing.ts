/*
 * Builds a complete price record from whatever was stored. The merge follows the shape of the
 * defaults down through each level and takes a stored value where its type fits. The reader runs
 * it on the whole document and passes on the three sections.
 */
import { isRecord } from "../../lib/records";

type ServiceTier = {
  label: string;
  /** Yen. */
  ratePerKg: number;
  description: string;
};

/** `config/pricing`: the travellers' prices by weight, with the fees on them. */
export type PlatformPricingConfig = {
  tiers: Record<string, ServiceTier>;
  fees: {
    /** Percent. */
    platformFeePct: number;
    insuranceRatePct: number;
    /** Yen. */
    pickupSurcharge: number;
    minCharge: number;
    maxPackageValue: number;
  };
  promotions: {
    firstTimeDiscountPct: number;
    referralBonusAmount: number;
    surgeMultiplier: number;
  };
};

export const DEFAULT_PLATFORM_PRICING: PlatformPricingConfig = {
  tiers: {
    basic: {
      label: "Basic",
      ratePerKg: 1500,
      description: "Hand-carry, standard airport meet.",
    },
    standard: {
      label: "Standard",
      ratePerKg: 2500,
      description: "Verified carriers, status updates.",
    },
    express: {
      label: "Express",
      ratePerKg: 3500,
      description: "Next flight priority, real-time proof.",
    },
    premium: {
      label: "Premium",
      ratePerKg: 5000,
      description: "Insured coverage, door-to-door BD.",
    },
  },
  fees: {
    platformFeePct: 20,
    insuranceRatePct: 5,
    pickupSurcharge: 500,
    minCharge: 2000,
    maxPackageValue: 500000,
  },
  promotions: { firstTimeDiscountPct: 10, referralBonusAmount: 1000, surgeMultiplier: 1 },
};

/**
 * Combines stored values with the defaults, so that an incomplete record can be shown and
 * corrected.
 */
const layOver = <T>(standard: T, stored: unknown): T => {
  // For a single value only the type counts: a stored 0 is kept, while the text "20" in place of a
  // number gives the default.
  if (!isRecord(standard)) return typeof stored === typeof standard ? (stored as T) : standard;
  if (!isRecord(stored)) return standard;
  // Going through the defaults ensures that no known key is missing. Stored fees with only
  // platformFeePct 15 give that 15 and the defaults for the other four.
  const known = Object.entries(standard).map(([key, value]) => [key, layOver(value, stored[key])]);
  // Keeps keys that the defaults lack, such as a fifth tier, as they were stored.
  const others = Object.entries(stored).filter(([key]) => !(key in standard));
  return Object.fromEntries([...known, ...others]);
};

export function readPlatformPricing(stored: unknown): PlatformPricingConfig {
  const { tiers, fees, promotions } = layOver(DEFAULT_PLATFORM_PRICING, stored);
  // Drops additional keys at the top level, though those inside a section stay.
  return { tiers, fees, promotions };
}
