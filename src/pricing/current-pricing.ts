import { createStore, type Store } from "../lib/store";
import {
  type CategoryWords,
  MASTER_PRICING_DEFAULTS,
  type MasterPricingConfig,
} from "./master-pricing";

const current = createStore(MASTER_PRICING_DEFAULTS);

/** Tells components when other settings hold. */
export const pricingInUse: Pick<Store<MasterPricingConfig>, "get" | "subscribe"> = current;

/** The settings that hold in this page: the defaults until the staff's have been loaded. */
export const currentPricing = (): MasterPricingConfig => current.get();

const { proxy: standard } = MASTER_PRICING_DEFAULTS;

// For forms that explain the rules. Importers see each new value.
export let CAMERA_TIERS = standard.cameraTiers;
export let VALUE_TIERS = standard.valueTiers;
export let JUNK_CAMERA_FEES = [standard.junkCameraBdt, standard.junkCameraBoxBdt] as const;
export let VOLUMETRIC_DIVISOR = standard.volumetricDivisor;

/** Makes settings hold for every price in this page from now on. */
export function applyMasterPricing(pricing: MasterPricingConfig): void {
  const { proxy } = pricing;
  CAMERA_TIERS = proxy.cameraTiers;
  VALUE_TIERS = proxy.valueTiers;
  JUNK_CAMERA_FEES = [proxy.junkCameraBdt, proxy.junkCameraBoxBdt];
  VOLUMETRIC_DIVISOR = proxy.volumetricDivisor;
  current.set(pricing);
}

// Staff may try a section before they save it, and then bring the saved one back.

export const applyProxyPricing = (proxy: MasterPricingConfig["proxy"]): void =>
  applyMasterPricing({ ...current.get(), proxy });

export const applyBidSettings = (bid: Partial<MasterPricingConfig["bid"]>): void =>
  applyMasterPricing({ ...current.get(), bid: { ...current.get().bid, ...bid } });

export const applyFxSettings = (fx: Partial<MasterPricingConfig["fx"]>): void =>
  applyMasterPricing({ ...current.get(), fx: { ...current.get().fx, ...fx } });

export function applyCategoryWords(rows: readonly CategoryWords[]): void {
  const categoryWords = rows
    .map(({ words, category }) => ({
      words: words.map((word) => word.toLowerCase()).filter((word) => word.length >= 2),
      category,
    }))
    .filter(({ words }) => words.length > 0);
  applyMasterPricing({ ...current.get(), categoryWords });
}
