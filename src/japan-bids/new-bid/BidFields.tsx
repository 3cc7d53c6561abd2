import { useLang } from "../../base/lang";
import { formatYenRounded } from "../../lib/money";
import { parseTypedYen, UNCLEAR_YEN } from "../../lib/typed-numbers";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../pricing/categories";
import { fieldClass } from "../../widgets/Field";
import type { BidChoice } from "./bid-choice";

type BidFieldsProps = {
  choice: BidChoice;
  onChange: (change: Partial<BidChoice>) => void;
  /** The lowest maximum that Zemora accepts. */
  leastJpy: number;
  /** True after the customer tried to send the form. */
  showErrors: boolean;
};

/** The fields for the maximum bid and the item's category. */
export function BidFields({ choice, onChange, leastJpy, showErrors }: BidFieldsProps) {
  const { t, say, named } = useLang();
  const { max, category } = choice;
  const maxBidJpy = parseTypedYen(max);
  const isUnclear = max.trim() !== "" && maxBidJpy === null;
  const isTooLow = (maxBidJpy ?? 0) < leastJpy;
  const least = formatYenRounded(leastJpy);
  return (
    <div className="grid gap-4 sm:grid-cols-2">
      <div>
        <label htmlFor="zembid-max" className="mb-1.5 block font-semibold text-sm">
          {t("Your max (top) bid (¥)", "আপনার সর্বোচ্চ বিড (¥)")}
          <span aria-hidden="true" className="text-live">
            {" "}
            *
          </span>
        </label>
        <input
          id="zembid-max"
          type="text"
          inputMode="numeric"
          autoComplete="off"
          required
          value={max}
          onChange={({ target }) => onChange({ max: target.value })}
          aria-invalid={isUnclear || (showErrors && isTooLow) ? true : undefined}
          aria-describedby="zembid-max-help"
          className={`${fieldClass} font-semibold tabular-nums`}
        />
        <p
          id="zembid-max-help"
          className={`mt-1.5 text-sm ${isTooLow ? "font-medium text-live" : "text-muted"}`}
        >
          {isUnclear
            ? say(UNCLEAR_YEN)
            : t(
                `At least ${least}. Zemora bids only as much as needed to win, never more than this.`,
                `কমপক্ষে ${least}। জিততে যতটুকু লাগে Zemora ততটুকুই বিড করবে, আপনার ম্যাক্সের বেশি কখনো না।`,
              )}
        </p>
      </div>
      <div>
        <label htmlFor="zembid-category" className="mb-1.5 block font-semibold text-sm">
          {t("Kind of item", "পণ্যের ধরন")}
        </label>
        <select
          id="zembid-category"
          value={category}
          onChange={({ target }) => onChange({ category: target.value })}
          aria-describedby="zembid-category-help"
          className={fieldClass}
        >
          {PRICING_CATEGORIES.map((key) => (
            <option key={key} value={key}>
              {named(pricingCategoryLabel(key))}
            </option>
          ))}
        </select>
        <p id="zembid-category-help" className="mt-1.5 text-muted text-sm">
          {t("Sets the delivery and Zemora fee.", "এতে ডেলিভারি আর Zemora ফি ঠিক হয়।")}
        </p>
      </div>
    </div>
  );
}
