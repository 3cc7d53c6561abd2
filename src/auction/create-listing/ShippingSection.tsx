/*
 * Asks where an item is, how soon it ships and how it is delivered. The location decides which
 * further fields appear: the yen fields for Japan, the shipping fields for Bangladesh, or neither.
 * Both groups keep their values in the shared form and hand back a whole new object when something
 * changes.
 */
import { Truck } from "lucide-react";
import { useLang } from "../../base/lang";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { AUCTION_DELIVERY_SERVICE_NAME } from "../lot-delivery";
import { BangladeshShipping } from "./BangladeshShipping";
import { JapanLotFields } from "./JapanLotFields";
import { ListingSection } from "./ListingSection";
import { japanErrors, shippingErrors } from "./listing-checks";
import { LISTING_LOCATIONS, SHIP_DAYS_OPTIONS } from "./listing-form";
import { DELIVERY_NOTES_HINT, ZEM_LOGISTICS_TEXT } from "./listing-texts";
import type { ListingForm } from "./use-listing-form";

/**
 * The wrappers of the two groups carry `data-field` names that match the keys `japan` and
 * `shipping` in the form's values and errors, so these names should change together.
 */
export function ShippingSection({ form }: { form: ListingForm }) {
  // For the two groups an entry in `errors` serves only as a switch. Once it is set, the messages
  // are worked out again from the current values, so the list can shrink as the seller corrects
  // the fields, and it stays empty before a check has found something.
  const { values, errors } = form;
  // An empty location counts as not Bangladesh, so the delivery service card is already visible
  // before a choice is made.
  const { location, japan, shipping } = values;
  const { t, say, place } = useLang();
  return (
    <ListingSection title={t("Shipping", "ডেলিভারি")}>
      {location !== "Bangladesh" && (
        <div className="flex gap-3 rounded-card border border-action p-4 text-sm ring-1 ring-action">
          <Truck size={22} aria-hidden="true" className="shrink-0" />
          <p>
            <b className="block text-base">{AUCTION_DELIVERY_SERVICE_NAME}</b>
            {say(ZEM_LOGISTICS_TEXT)}
          </p>
        </div>
      )}
      <div className="grid grid-cols-1 gap-5 sm:grid-cols-2 sm:gap-4">
        <Select
          {...form.bind("location")}
          label={t("Ships from", "পণ্য কোথায় আছে")}
          optional={false}
          options={[
            ["", t("Choose where the item is", "বেছে নিন")],
            ...LISTING_LOCATIONS.map((name) => [name, place(name)] as const),
          ]}
        />
        <Select
          {...form.bind("shipDays")}
          label={t("Ships within (after payment)", "পেমেন্টের পর কত দিনে পাঠাবেন")}
          optional={false}
          options={SHIP_DAYS_OPTIONS.map(([days, label]) => [
            days,
            t(label, `${days.replace("-", "–")} দিন`),
          ])}
        />
      </div>
      {location === "Japan" && (
        <div data-field="japan" className="scroll-mt-24">
          <JapanLotFields
            values={japan}
            onChange={(next) => form.change({ japan: next })}
            errors={errors.japan ? japanErrors(values) : []}
          />
        </div>
      )}
      {location === "Bangladesh" && (
        <div data-field="shipping" className="scroll-mt-24">
          <BangladeshShipping
            shipping={shipping}
            onChange={(next) => form.change({ shipping: next })}
            errors={errors.shipping ? shippingErrors(values) : []}
          />
        </div>
      )}
      <TextArea
        {...form.bind("deliveryNotes")}
        label={t("Delivery notes", "ডেলিভারি নিয়ে নোট")}
        optional
        hint={say(DELIVERY_NOTES_HINT)}
        rows={2}
      />
    </ListingSection>
  );
}
