/*
 * Checks how the customers' rate follows from the market rate and the settings, and when a stored
 * rate is rejected. The cases start from the default margin of 0% and spread of 0.05.
 */
import { expect, it } from "vitest";
import { customerRateFor, DEFAULT_FX_RATE, readFxRate } from "./customer-rate";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";

const withFx = (fx: Partial<MasterPricingConfig["fx"]>): MasterPricingConfig => ({
  ...MASTER_PRICING_DEFAULTS,
  fx: { ...MASTER_PRICING_DEFAULTS.fx, ...fx },
});

// The spread is added after the margin: 0.8 × 1.02 + 0.05 = 0.866. A manual rate makes even a
// market rate of 0 usable.
it.each<[marketRate: number, fx: Partial<MasterPricingConfig["fx"]>, rate: number]>([
  [0.78, {}, 0.83],
  [0.8, {}, 0.85],
  [0.8, { marginPct: 2 }, 0.866],
  [0.81235, { spreadBdt: 0 }, 0.8124],
  [0, { manualLiveRate: 0.79 }, 0.84],
  [0, {}, 0],
  [-1, {}, 0],
  [Number.NaN, {}, 0],
  [Number.POSITIVE_INFINITY, {}, 0],
])("at a market rate of %f with %j customers pay %f", (marketRate, fx, rate) => {
  expect(customerRateFor(marketRate, withFx(fx))).toBe(rate);
});

it("works out the customer's rate from the stored market rate alone", () => {
  // The stored effectiveRate of 5 only has to be above zero; the result is 0.81 + 0.05 = 0.86
  // regardless.
  const stored = { liveRate: 0.81, effectiveRate: 5, fetchedAt: "2026-10-01T00:00:00Z" };
  expect(readFxRate(MASTER_PRICING_DEFAULTS, stored)).toEqual({ ...stored, effectiveRate: 0.86 });
  expect(readFxRate(withFx({ manualLiveRate: 0.79 }), stored)).toMatchObject({
    liveRate: 0.81,
    effectiveRate: 0.84,
  });
});

// One bad field rejects the whole document, even beside a usable liveRate of 0.9.
it.each([
  undefined,
  null,
  {},
  { liveRate: 0.9, effectiveRate: 0 },
  { liveRate: "0.9", effectiveRate: 0.9 },
  { liveRate: Number.NaN, effectiveRate: 0.9 },
])("falls back to the default rate for %j", (stored) => {
  expect(readFxRate(MASTER_PRICING_DEFAULTS, stored)).toEqual(DEFAULT_FX_RATE);
  expect(DEFAULT_FX_RATE).toEqual({ liveRate: 0.8, effectiveRate: 0.85, fetchedAt: null });
});
