/*
 * Edits the service tiers, fees and promotions held in one form that the parent supplies. Number
 * fields and sliders turn their input into a number, and the handlers copy the surrounding group
 * before calling form.change, so values without a field on the page stay in the form. Tier rates
 * and fees are cut to whole numbers, while the surge multiplier keeps its decimal. PriceCard does
 * the saving and offers a reset to the default prices.
 */
import type { ReactNode } from "react";
import {
  DEFAULT_PLATFORM_PRICING,
  type PlatformPricingConfig,
  readPlatformPricing,
} from "../../../older/pricing/platform-pricing";
import { NumberField } from "../../../widgets/NumberField";
import type { StoredForm } from "../use-stored-form";
import { PriceCard, type PriceCardProps } from "./PriceCard";

/**
 * Key in fees, label and unit. The literal keys from as const let TypeScript check fees[name]
 * against the configuration type.
 */
const FEES = [
  ["platformFeePct", "Zemora Commission %", "%"],
  ["insuranceRatePct", "Insurance Rate %", "%"],
  ["pickupSurcharge", "Pickup Surcharge", "¥"],
] as const;

/**
 * The children are laid straight into the grid, which is why a Slider can span two of its columns.
 */
const PlatformSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h2 className="mb-3 text-base text-console-heading">{title}</h2>
    <div className="grid grid-cols-1 gap-4 sm:grid-cols-2 xl:grid-cols-4">{children}</div>
  </section>
);

/**
 * The caller formats shown, so the text can carry a sign such as % or × that the numeric value
 * lacks.
 */
type SliderProps = {
  label: string;
  shown: string;
  min: number;
  max: number;
  step: number;
  value: number;
  onChange: (value: number) => void;
};

/**
 * The rest properties min, max, step and value go to the input unchanged. A range input reports
 * its value as a string, so it is converted with Number before the caller stores it.
 */
const Slider = ({ label, shown, onChange, ...range }: SliderProps) => (
  <label className="grid gap-2 font-semibold sm:col-span-2">
    <span className="flex justify-between gap-4">
      {label} <output className="tabular-nums">{shown}</output>
    </span>
    <input
      type="range"
      {...range}
      onChange={({ target }) => onChange(Number(target.value))}
      className="h-6 w-full accent-console"
    />
  </label>
);

/**
 * The form comes from the parent because the parent also needs its loading state; opening a second
 * one here would split the edits from that state.
 */
type PlatformPricesProps = PriceCardProps & { form: StoredForm<PlatformPricingConfig> };

/** Tiers, fees and incentives share one document, so they are saved together. */
export function PlatformPrices({ form, report }: PlatformPricesProps) {
  // The three groups are spread again in the handlers below, since form.change receives a whole
  // group: changing the discount alone has to carry surgeMultiplier and any other promotion value
  // along.
  const { tiers, fees, promotions } = form.typed;
  // Replaces the rate of one tier and keeps its label and description. A key without a tier is
  // ignored, so no half-filled tier is created. The caller truncates first: 1700.9 arrives as
  // 1700.
  const setTier = (key: string, ratePerKg: number) => {
    const tier = tiers[key];
    if (tier) form.change({ tiers: { ...tiers, [key]: { ...tier, ratePerKg } } });
  };
  // Reset fills the form with the defaults through form.change. The discount slider runs from 0 to
  // 50 in whole steps, the surge slider from 1 to 3 in tenths, and toFixed(1) shows a multiplier
  // of 1 as ×1.0.
  return (
    <PriceCard
      name="pricing"
      read={readPlatformPricing}
      form={form}
      report={report}
      saveText="SAVE CHANGES"
      savedText="Pricing updated successfully!"
      standard={{ text: "Reset", value: DEFAULT_PLATFORM_PRICING }}
    >
      <PlatformSection title="Service Tier Rates (¥/kg)">
        {Object.entries(tiers).map(([key, { label, ratePerKg, description }]) => (
          <NumberField
            decimals
            empty={0}
            key={key}
            label={`${label} Tier`}
            unit="¥"
            hint={description}
            value={ratePerKg}
            onChange={(rate) => setTier(key, Math.trunc(rate))}
          />
        ))}
      </PlatformSection>
      <PlatformSection title="Fees & Surcharges">
        {FEES.map(([name, label, unit]) => (
          <NumberField
            decimals
            empty={0}
            key={name}
            label={label}
            unit={unit}
            value={fees[name]}
            onChange={(fee) => form.change({ fees: { ...fees, [name]: Math.trunc(fee) } })}
          />
        ))}
      </PlatformSection>
      <PlatformSection title="Incentives & Scaling">
        <Slider
          label="First-Time Discount (%)"
          shown={`${promotions.firstTimeDiscountPct}%`}
          min={0}
          max={50}
          step={1}
          value={promotions.firstTimeDiscountPct}
          onChange={(firstTimeDiscountPct) =>
            form.change({ promotions: { ...promotions, firstTimeDiscountPct } })
          }
        />
        <Slider
          label="Seasonal Surge Multiplier"
          shown={`×${promotions.surgeMultiplier.toFixed(1)}`}
          min={1}
          max={3}
          step={0.1}
          value={promotions.surgeMultiplier}
          onChange={(surgeMultiplier) =>
            form.change({ promotions: { ...promotions, surgeMultiplier } })
          }
        />
      </PlatformSection>
    </PriceCard>
  );
}
