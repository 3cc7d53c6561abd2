import {
  MASTER_PRICING_DEFAULTS,
  type MasterPricingConfig,
  type PriceTier,
} from "./master-pricing";

export type ProxySettings = MasterPricingConfig["proxy"];

/** The numbers that proxy prices are made of at this moment. */
export let proxySettings: ProxySettings;

// For forms that explain the rules. Importers see each new value.
export let CAMERA_TIERS: PriceTier[];
export let VALUE_TIERS: PriceTier[];
export let JUNK_CAMERA_FEES: [withoutBox: number, withBox: number];
export let VOLUMETRIC_DIVISOR: number;

export function applyProxyPricing(proxy: ProxySettings): void {
  proxySettings = proxy;
  CAMERA_TIERS = proxy.cameraTiers;
  VALUE_TIERS = proxy.valueTiers;
  JUNK_CAMERA_FEES = [proxy.junkCameraBdt, proxy.junkCameraBoxBdt];
  VOLUMETRIC_DIVISOR = proxy.volumetricDivisor;
}

applyProxyPricing(MASTER_PRICING_DEFAULTS.proxy);
