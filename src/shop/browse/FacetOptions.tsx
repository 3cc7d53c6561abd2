/*
 * Draws the options of a filter as rows with a tick, a label and a result count. `FacetOptionRow`
 * is one such button, and `FacetOptionList` builds rows from facet data and shortens a long list.
 * Which options are on is decided by the caller through `on` or `isOn`; the only state here is
 * whether a list has been expanded.
 */
import { Check } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { formatNumber } from "../../lib/numbers";
import type { FacetOption } from "./browse-products";

type FacetOptionRowProps = {
  label: string;
  /**
   * The number of results for this option. At 0 the row is normally disabled.
   */
  count: number;
  on: boolean;
  onPress: () => void;
  /** Only one option can be selected (radio button); otherwise several can (checkbox). */
  single?: boolean;
  /** Enabled even when it has no results. */
  always?: boolean;
};

export function FacetOptionRow({
  label,
  count,
  on,
  onPress,
  single = false,
  always = false,
}: FacetOptionRowProps) {
  // A selected row stays enabled even at a count of 0, because otherwise the visitor couldn't
  // switch it off again. `single` changes just the look of the mark; keeping to one choice is up
  // to `onPress`.
  return (
    <button
      type="button"
      aria-pressed={on}
      disabled={!on && count === 0 && !always}
      onClick={onPress}
      className="group flex min-h-11 w-full items-center gap-2.5 rounded-card py-1 text-left text-sm disabled:text-muted disabled:opacity-60 lg:min-h-8"
    >
      <span
        aria-hidden="true"
        className={`flex size-4.5 shrink-0 items-center justify-center border transition-colors ${single ? "rounded-full" : "rounded"} ${on ? "border-ink bg-ink text-white" : "border-line-strong bg-white group-enabled:group-hover:border-ink"}`}
      >
        {on &&
          (single ? (
            <span className="size-1.5 rounded-full bg-white" />
          ) : (
            <Check size={14} strokeWidth={3} />
          ))}
      </span>
      <span className={`min-w-0 flex-1 ${on ? "font-bold" : ""}`}>{label}</span>
      <span className="text-muted text-xs tabular-nums">{formatNumber(count)}</span>
    </button>
  );
}

type FacetOptionListProps = {
  options: readonly FacetOption[];
  /** Translates a label that comes from the site's own lists. */
  named?: (label: string) => string;
  /** How many options are shown before "See all". */
  first?: number;
  /**
   * Asked for each option on each render, also to keep selected options visible in the shortened
   * list.
   */
  isOn: (value: string) => boolean;
  onPress: (value: string) => void;
  single?: boolean;
};

/** Shows the most frequent options and every selected one, with a button for the rest. */
export function FacetOptionList({
  options,
  named = (label) => label,
  first = 8,
  isOn,
  onPress,
  single,
}: FacetOptionListProps) {
  const { t } = useLang();
  // Nothing sets this back to false, so an expanded list stays expanded as long as it is mounted.
  const [showsAll, setShowsAll] = useState(false);
  // Keeps the order of `options`, whose start is taken as the most important part. With `first` at
  // 8 and ten options of which the tenth is selected, nine rows are shown and the button still
  // offers “See all 10”.
  const shown = showsAll ? options : options.filter(({ value }, at) => at < first || isOn(value));
  return (
    <>
      {shown.map(({ value, label, count }) => (
        <FacetOptionRow
          key={value}
          label={named(label)}
          count={count}
          on={isOn(value)}
          onPress={() => onPress(value)}
          single={single}
        />
      ))}
      {shown.length < options.length && (
        <button
          type="button"
          onClick={() => setShowsAll(true)}
          className="min-h-11 rounded-card font-semibold text-sm underline underline-offset-4 hover:no-underline lg:min-h-8"
        >
          {t(`See all ${options.length}`, `সব ${options.length}টি দেখুন`)}
        </button>
      )}
    </>
  );
}
