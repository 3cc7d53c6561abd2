/*
 * Provides two cards that edit a minimum and maximum per category, one for traveler earnings and
 * one for customer trip prices. They work alike but are stored in separate documents, with their
 * own reader, defaults and labels. The rows themselves come from RangeRows.
 */
import { CATEGORY_PRICE_RANGES, mergePriceRanges } from "../../../older/pricing/price-ranges";
import {
  DEFAULT_TRIP_CUSTOMER_PRICING,
  mergeTripPricing,
  TRIP_CATEGORY_LABELS,
} from "../../../older/pricing/trip-pricing";
import { PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import { useStoredForm } from "../use-stored-form";
import { PriceCard, type PriceCardProps } from "./PriceCard";
import { RangeRows } from "./RangeRows";

const RESTORE = "Restore Defaults";

/**
 * The same merge function loads the form and is passed on for saving, so both steps read a stored
 * document alike. Categories missing from it are filled in.
 */
export function TravelerEarnings({ report }: PriceCardProps) {
  const form = useStoredForm("config/travelerEarnings", mergePriceRanges);
  return (
    <PriceCard
      name="travelerEarnings"
      read={mergePriceRanges}
      title="Traveler Earnings"
      text="¥min~¥max per category, shown on the trip-posting & earn pages — separate from customer delivery cost above"
      form={form}
      report={report}
      saveText="SAVE EARNINGS"
      savedText="Traveler earnings saved!"
      standard={{ text: RESTORE, value: CATEGORY_PRICE_RANGES }}
    >
      <RangeRows labels={PRICING_CATEGORY_LABELS} form={form} />
    </PriceCard>
  );
}

/**
 * The rows follow TRIP_CATEGORY_LABELS, so this card's categories are set independently of the
 * earnings card.
 */
export function CustomerTripPrices({ report }: PriceCardProps) {
  const form = useStoredForm("config/tripCustomerPricing", mergeTripPricing);
  return (
    <PriceCard
      name="tripCustomerPricing"
      read={mergeTripPricing}
      title="Customer Trip Pricing"
      text="¥min~¥max per category, shown on the Find-a-Traveler (/trips) page — separate from traveler earnings above"
      form={form}
      report={report}
      saveText="SAVE PRICING"
      savedText="Customer trip pricing saved!"
      standard={{ text: RESTORE, value: DEFAULT_TRIP_CUSTOMER_PRICING }}
    >
      <RangeRows labels={TRIP_CATEGORY_LABELS} form={form} />
    </PriceCard>
  );
}
