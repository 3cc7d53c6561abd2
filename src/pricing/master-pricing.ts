/** Percentages of the item's price: up to the limit for expensive items, and above it. */
export type FeePair = [upToLimit: number, aboveLimit: number];

export type WeightBand = { maxKg: number; bdt: number };
export type PriceTier = { maxJpy: number; bdt: number };
export type CategoryWords = { words: string[]; category: string };

/**
 * All numbers for converting prices from Yen to Taka. Staff edit them in the field `pricing` of
 * `config/masterPricing`.
 */
export type MasterPricingConfig = {
  fx: {
    marginPct: number;
    /** Taka added per Yen. */
    spreadBdt: number;
    /** A rate in Taka per Yen that replaces the market rate. */
    manualLiveRate: number | null;
    rule: string;
  };
  proxy: {
    /** The minimum delivery price of one unit. */
    minDeliveryBdt: number;
    /** The minimum service fee of one line. */
    minFeeBdt: number;
    deliveryPerKgBdt: number;
    weightBands: WeightBand[];
    valueTiers: PriceTier[];
    feePct: { everyday: FeePair; value: FeePair; electronics: FeePair };
    specialFeePct: { cosmetics: FeePair; watch: FeePair; laptop: FeePair; default: FeePair };
    /** Above this unit price, the second number of a fee pair applies. */
    highValueJpy: number;
    auctionFeePct: number;
    multiDeliveryPct2to3: number;
    multiDeliveryPct4plus: number;
    cameraTiers: PriceTier[];
    junkCameraBdt: number;
    junkCameraBoxBdt: number;
    perKgBdt: { gaming_console: number; drone: number; junk_lot: number };
    /** The volume that counts as one kilogram, in cubic centimetres. */
    volumetricDivisor: number;
    /** For each full step of the unit price, `priceExtraJpy` is added to the delivery price. */
    priceStepJpy: number;
    priceExtraJpy: number;
    electronicsDeliveryExtraBdt: number;
    /** 0 hides the estimate. */
    electronicsCustomsPct: number;
  };
  categoryWords: CategoryWords[];
  bid: {
    depositPct: number;
    minDepositBdt: number;
    winPayDays: number;
  };
  shop: {
    deliveryInsideDhakaBdt: number;
    deliveryOutsideDhakaBdt: number;
    codEnabled: boolean;
    codMaxBdt: number;
  };
};

/** Stored margins and spreads with another rule id are ignored. */
export const FX_RULE_ID = "google+paisa-2026-10";

export const MASTER_PRICING_DEFAULTS: MasterPricingConfig = {
  fx: { marginPct: 0, spreadBdt: 0.05, manualLiveRate: null, rule: FX_RULE_ID },
  proxy: {
    minDeliveryBdt: 550,
    minFeeBdt: 450,
    deliveryPerKgBdt: 2000,
    weightBands: [
      { maxKg: 0.25, bdt: 550 },
      { maxKg: 0.5, bdt: 1000 },
      { maxKg: 1, bdt: 2000 },
      { maxKg: 2, bdt: 4000 },
      { maxKg: 3, bdt: 6000 },
    ],
    valueTiers: [
      { maxJpy: 5000, bdt: 550 },
      { maxJpy: 10000, bdt: 990 },
      { maxJpy: 20000, bdt: 1650 },
      { maxJpy: 30000, bdt: 2300 },
      { maxJpy: 50000, bdt: 3300 },
      { maxJpy: 80000, bdt: 4800 },
      { maxJpy: 120000, bdt: 6600 },
    ],
    feePct: { everyday: [10, 10], value: [10, 8], electronics: [7.5, 6] },
    specialFeePct: { cosmetics: [15, 10], watch: [10, 7.5], laptop: [10, 7.5], default: [15, 15] },
    highValueJpy: 100000,
    auctionFeePct: 15,
    multiDeliveryPct2to3: 10,
    multiDeliveryPct4plus: 15,
    cameraTiers: [
      { maxJpy: 30000, bdt: 2500 },
      { maxJpy: 60000, bdt: 3500 },
      { maxJpy: 100000, bdt: 4500 },
    ],
    junkCameraBdt: 1500,
    junkCameraBoxBdt: 2000,
    perKgBdt: { gaming_console: 2000, drone: 3500, junk_lot: 2000 },
    volumetricDivisor: 6000,
    priceStepJpy: 10000,
    priceExtraJpy: 500,
    electronicsDeliveryExtraBdt: 0,
    electronicsCustomsPct: 0,
  },
  categoryWords: [],
  bid: { depositPct: 20, minDepositBdt: 1000, winPayDays: 2 },
  shop: {
    deliveryInsideDhakaBdt: 80,
    deliveryOutsideDhakaBdt: 150,
    codEnabled: true,
    codMaxBdt: 10000,
  },
};
