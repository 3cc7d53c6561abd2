/*
 * Shows how the customer's yen rate comes about and lets owners change its parts. The market rate
 * is read from the saved settings, while the two Zemora rates are worked out by the form, before
 * and after the edits. The sentence at the top follows the edited values, so it changes while the
 * owner types.
 */
import { roundTo } from "../../../lib/money";
import { toMillisOrNull } from "../../../lib/time";
import { formatDateTime } from "../../../lib/time-text";
import { DEFAULT_FX_RATE } from "../../../pricing/customer-rate";
import { StatTile } from "../../../staff/kit/StatTile";
import { SettingNumber } from "./SettingNumber";
import { NumberRows, type NumberSetting, SettingRow } from "./SettingRow";
import { SettingsCard } from "./SettingsCard";
import type { SettingsForm } from "./use-settings-form";

/**
 * These paths start below `pricing`, as `setPrice` expects them; only `isChanged` takes the full
 * path with "pricing." in front.
 */
export const RATE_SETTINGS: NumberSetting[] = [
  {
    path: "fx.spreadBdt",
    label: "Added per yen",
    note: "Taka added to Google's rate for every ¥1 (bank conversion cost). Standard ৳0.05 (5 poisha).",
    before: "+ ৳",
    after: "per ¥1",
  },
  {
    path: "fx.marginPct",
    label: "Extra %",
    note: "Optional % on top. Usually 0.",
    before: "+",
    after: "%",
  },
];

/**
 * A fixed sample for the explanation, so the text doesn't move with the market.
 */
const EXAMPLE_RATE = 0.78;

/**
 * The percentage is applied first and the spread is added after it, so the spread isn't raised by
 * the margin. With a spread of 0.05 and a margin of 2: 0.78 × 1.02 + 0.05 = 0.8456, shown as 0.85.
 * With no margin it is 0.83, and the "%" part is left out.
 */
function ruleOf({ edited }: SettingsForm): string {
  // An emptied field counts as 0, so the example stays a number.
  const spread = edited.pricing.fx.spreadBdt || 0;
  const margin = edited.pricing.fx.marginPct || 0;
  const example = roundTo(EXAMPLE_RATE * (1 + margin / 100) + spread, 2).toFixed(2);
  const extra = margin === 0 ? "" : ` + ${margin}%`;
  return `Zemora rate = Google's JPY→BDT rate + ৳${spread} per yen${extra} (Google ${EXAMPLE_RATE} → Zemora ${example}). Every Zem Proxy price, quotation, chat quote, Zem Bid estimate and Rudar'u Rovad price uses it.`;
}

/**
 * Four decimals keep small changes visible; a rate of 0.8312 also reads as ৳83.12 per ¥100.
 */
const RateTile = ({ label, rate }: { label: string; rate: number }) => (
  <StatTile label={label} value={rate.toFixed(4)} note={`৳${(rate * 100).toFixed(2)} per ¥100`} />
);

export function RateTab({ form }: { form: SettingsForm }) {
  const { liveRate, fetchedAt, source } = form.saved.market;
  // Another source is shown by its raw name, and an empty one as "automatic".
  const sourceName = source === "google" ? "Google" : source || "automatic";
  const fetchedMs = toMillisOrNull(fetchedAt);
  return (
    <SettingsCard title="Exchange rate (yen → taka)" text={ruleOf(form)}>
      <div className="mb-4 grid gap-2 sm:grid-cols-3">
        <StatTile
          label={`Market rate (${sourceName}, hourly)`}
          value={liveRate === 0 ? "—" : liveRate.toFixed(4)}
          note={fetchedMs !== null && `updated ${formatDateTime(fetchedMs)}`}
        />
        <RateTile label="Zemora rate now" rate={form.rateNow} />
        <RateTile label="After saving" rate={form.rateAfter} />
      </div>
      <NumberRows form={form} settings={RATE_SETTINGS} />
      <MarketRateRow form={form} />
    </SettingsCard>
  );
}

/**
 * The choice has no state of its own: `manualLiveRate` is null for automatic and a number for
 * fixed. Setting it to null, from the radio or from the number field, therefore returns to
 * automatic and hides the field.
 */
function MarketRateRow({ form }: { form: SettingsForm }) {
  const { manualLiveRate } = form.edited.pricing.fx;
  const set = (rate: number | null) => form.setPrice("fx.manualLiveRate", rate);
  // With a null rate, `false === false` ticks Automatic; with a number, `true === true` ticks
  // Fixed. The shared name makes the two one group.
  const radio = (isFixed: boolean) => ({
    type: "radio",
    name: "market-rate",
    checked: isFixed === (manualLiveRate !== null),
    // Fixed starts from the saved market rate. A rate of 0 means there is none, so the default
    // takes its place.
    onChange: () => set(isFixed ? form.saved.market.liveRate || DEFAULT_FX_RATE.liveRate : null),
    className: "size-5 shrink-0 accent-console",
  });
  return (
    <SettingRow
      label="Market rate"
      note="Leave on automatic. Use a fixed rate only if the daily update is wrong or the market jumps."
      changed={form.isChanged("pricing.fx.manualLiveRate")}
    >
      <div className="flex flex-wrap items-center gap-x-4">
        <label className="flex min-h-11 items-center gap-2">
          <input {...radio(false)} />
          Automatic
        </label>
        <label className="flex min-h-11 items-center gap-2">
          <input {...radio(true)} />
          Fixed:
        </label>
        {manualLiveRate !== null && (
          <SettingNumber
            label="Fixed market rate"
            after="৳ per ¥1"
            value={manualLiveRate}
            onChange={set}
          />
        )}
      </div>
    </SettingRow>
  );
}
