/*
 * Holds the two inputs of a new bid, the max and the kind of item. It keeps no state: the values
 * come in through choice, and each edit goes out through onChange. The max stays as typed text,
 * and the number is read from it on each render only to check it against the lowest accepted bid.
 */
import { useLang } from "../../base/lang";
import { formatYenRounded } from "../../lib/money";
import { parseTypedYen } from "../../lib/typed-numbers";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../../pricing/categories";
import { AmountField } from "../../widgets/AmountField";
import { Select } from "../../widgets/Select";
import type { BidChoice } from "./bid-choice";

type BidFieldsProps = {
  choice: BidChoice;
  /**
   * Gets only the field that changed, so the owner has to merge it into the choice and not replace
   * the whole.
   */
  onChange: (change: Partial<BidChoice>) => void;
  /** The lowest maximum that Zemora accepts. */
  leastJpy: number;
  /** True after the customer tried to send the form. */
  showErrors: boolean;
};

/** The fields for the maximum bid and the item's category. */
export function BidFields({ choice, onChange, leastJpy, showErrors }: BidFieldsProps) {
  const { t, named } = useLang();
  const { max, category } = choice;
  const maxBidJpy = parseTypedYen(max);
  // Text that gives no number counts as 0. With a least bid of 9,250, an empty field and 9,000 are
  // both too low, while 9,250 itself passes. The error still waits for showErrors, so nobody is
  // corrected while first typing.
  const isTooLow = (maxBidJpy ?? 0) < leastJpy;
  const least = formatYenRounded(leastJpy);
  return (
    <div className="grid gap-4 sm:grid-cols-2">
      <AmountField
        label={t("Your max (top) bid (¥)", "আপনার সর্বোচ্চ বিড (¥)")}
        optional={false}
        currency="yen"
        required
        value={max}
        onChange={(text) => onChange({ max: text })}
        error={
          showErrors &&
          isTooLow && { en: `At least ${least}, please.`, bn: `কমপক্ষে ${least} লিখুন।` }
        }
        hint={t(
          `At least ${least}. Zemora bids only as much as needed to win, never more than this.`,
          `কমপক্ষে ${least}। জিততে যতটুকু লাগে Zemora ততটুকুই বিড করবে, আপনার ম্যাক্সের বেশি কখনো না।`,
        )}
        className="[&_input]:font-semibold [&_input]:tabular-nums"
      />
      <Select
        label={t("Kind of item", "পণ্যের ধরন")}
        value={category}
        options={PRICING_CATEGORIES.map((key) => [key, named(pricingCategoryLabel(key))])}
        onChange={(key) => onChange({ category: key })}
        hint={t("Sets the delivery and Zemora fee.", "এতে ডেলিভারি আর Zemora ফি ঠিক হয়।")}
      />
    </div>
  );
}
