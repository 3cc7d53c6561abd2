/*
 * Edits the figures behind the share-of-a-bag price in config/weightPricing and explains that
 * model with the form's current values. The fields are described by a list that is rebuilt on
 * every render, since one label contains a calculation. Edits go through one function, which cuts
 * them to whole numbers and treats the two factors of the full bag value differently from the
 * rest.
 */
import { formatNumber } from "../../../lib/numbers";
import {
  DEFAULT_WEIGHT_PRICING,
  readWeightPricing,
  type WeightPricingConfig,
  withFullBagValue,
} from "../../../older/pricing/weight-pricing";
import { NumberField } from "../../../widgets/NumberField";
import { useStoredForm } from "../use-stored-form";
import { PriceCard, type PriceCardProps } from "./PriceCard";

/**
 * The name is both the field's key and the property it edits; the note becomes the hint and may be
 * left out.
 */
type FigureField = [name: keyof WeightPricingConfig, label: string, note?: string];

/**
 * The product in the third label comes from the current weight and rate, not from the stored
 * fullBagValue. With 20 kg and 1,900 per kg it reads 38,000, even while the field holds an
 * override of 40,000.
 */
const fieldsOf = ({ bagWeightKg, perKgRate }: WeightPricingConfig): FigureField[] => [
  ["bagWeightKg", "Bag Weight (kg)", "Weight-share denominator (actualKg ÷ this)"],
  ["perKgRate", "Rate per kg (¥)", "Used only to derive Full Bag Value below"],
  [
    "fullBagValue",
    `Full Bag Value (¥) — derived: ${bagWeightKg}×${perKgRate}=${formatNumber(bagWeightKg * perKgRate)}`,
    "Override directly, or leave it tracking bagWeightKg × perKgRate",
  ],
  ["bagVolumeCm3", "Bag Volume (cm³)", "Volume-share denominator ((L×W×H cm) ÷ this)"],
  ["minPrice", "Minimum Price (¥)"],
  ["maxWeightKg", "Max Weight (kg)", 'Above this → "over weight limit", routed to manual quote'],
  [
    "maxTotalDimCm",
    "Max Total Dimension (cm)",
    'L+W+H sum above this (airline limit) → "too large", routed to manual quote',
  ],
];

export function WeightPrices({ report }: PriceCardProps) {
  const form = useStoredForm("config/weightPricing", readWeightPricing);
  // By the rule in the paragraph below, a bag of 20 kg worth ¥38,000 gives a 5 kg item a weight
  // share of one quarter, or ¥9,500, unless its volume share is greater.
  const { bagWeightKg, bagVolumeCm3, fullBagValue } = form.typed;

  function set(name: keyof WeightPricingConfig, figure: number) {
    // Fractions are dropped, not rounded: 31.6 becomes 31.
    const changes = { [name]: Math.trunc(figure) };
    // Bag weight and rate per kg are the factors of the full bag value, so a change to either is
    // passed through withFullBagValue along with the current figures. Any other change goes in as
    // it is, which is what lets a directly typed fullBagValue stand as an override.
    const isOfBag = name === "bagWeightKg" || name === "perKgRate";
    form.change(isOfBag ? withFullBagValue(form.typed, changes) : changes);
  }

  return (
    <PriceCard
      name="weightPricing"
      read={readWeightPricing}
      title="Weight & Size Pricing"
      text="Delivery cost calculator for unlisted items — used by the /shop calculators, not the fixed category prices above"
      form={form}
      report={report}
      saveText="SAVE WEIGHT PRICING"
      savedText="Weight & size pricing saved!"
      standard={{ text: "Restore Defaults", value: DEFAULT_WEIGHT_PRICING }}
    >
      <p className="max-w-prose">
        Share-of-a-bag model: a standard checked bag holds <b>{bagWeightKg}kg</b> and{" "}
        <b>{formatNumber(bagVolumeCm3)}cm³</b>, worth <b>¥{formatNumber(fullBagValue)}</b> of
        selling capacity. An item is charged its weight-share or volume-share of the bag, whichever
        is greater.
      </p>
      <div className="grid grid-cols-1 items-start gap-4 sm:grid-cols-2 xl:grid-cols-3">
        {fieldsOf(form.typed).map(([name, label, note]) => (
          <NumberField
            decimals
            empty={0}
            key={name}
            label={label}
            hint={note}
            value={form.typed[name]}
            onChange={(figure) => set(name, figure)}
          />
        ))}
      </div>
      <p className="text-console-muted text-xs">
        Applies only to "Other / unlisted" items with no fixed category price — every listed
        category above keeps its own flat carrier fee.
      </p>
    </PriceCard>
  );
}
