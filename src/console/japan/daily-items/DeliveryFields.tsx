/*
 * Shows the part of an item's form from which the delivery price and the customs hold follow. It
 * keeps no state: values come from the form, and each edit goes up as a partial change. Category
 * and price decide whether the rules or the staff set the delivery, so hints and highlighting are
 * worked out again on every render.
 */
import { numberText } from "../../../lib/numbers";
import { MAX_DOMESTIC_JPY } from "../../../picks/pick-offer";
import { CAMERA_BODY_CATEGORY } from "../../../pricing/categories";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { deliveryModeFor } from "../../../pricing/proxy-delivery";
import { AmountField } from "../../../widgets/AmountField";
import { Checkbox } from "../../../widgets/Checkbox";
import { TextField } from "../../../widgets/TextField";
import { type DailyItemForm, defaultNeedsCustoms, takaOf, yenOf } from "./daily-item-form";
import { chargedWeight, deliveryHint } from "./delivery-texts";

/**
 * Form field, label and placeholder. The const assertion keeps the field names literal, so the
 * compiler can check them against the form.
 */
const PARCEL = [
  ["weightKg", "Packed kg", "0.5"],
  ["lengthCm", "Box length (cm)", "40"],
  ["widthCm", "Box width (cm)", "30"],
  ["heightCm", "Box height (cm)", "20"],
] as const;

type DeliveryFieldsProps = {
  form: DailyItemForm;
  pricing: MasterPricingConfig;
  /**
   * Receives only the fields that change; the parent has to merge them into the form.
   */
  onChange: (changes: Partial<DailyItemForm>) => void;
};

const TEAM_DELIVERY_NOTE =
  "Delivery per unit decided by the Zemora team. Replaces the rules. Needed for Buy now on phones, laptops, tablets, cameras over the camera limit and watches/jewellery over the value limit.";

const SHOP_DELIVERY_NOTE =
  "The shop's own delivery inside Japan to the Zemora warehouse (送料). Added to the item cost at today's rate. Empty = free / included.";

/** Fields that decide the delivery price and possible customs costs. */
export function DeliveryFields({ form, pricing, onChange }: DeliveryFieldsProps) {
  // withBox can only be ticked together with junk, so unticking junk sends false for both. customs
  // is empty until staff choose, and the category's default shows until then; a deliberate false
  // is kept, because ?? replaces only null and undefined.
  const { category, customs, teamDelivery, domesticJpy, junk, withBox } = form;
  // The form holds amounts as typed text, so they are converted before any comparison. The shop's
  // delivery is treated alike: exactly MAX_DOMESTIC_JPY gives no hint, one yen more does.
  const priceJpy = yenOf(form.priceJPY);
  // In "contact" mode the delivery is set by staff, not by the rules. Typing another price can
  // switch the mode.
  const isStaffs = deliveryModeFor(pricing, category, priceJpy) === "contact";
  // An amount that comes to 0 taka counts as not entered. This only highlights the field and
  // blocks nothing.
  const isMissing = isStaffs && takaOf(teamDelivery) === 0;
  // Makes a change handler for one text field. The checkboxes hold booleans and have their own
  // handlers.
  const write = (field: keyof DailyItemForm) => (text: string) => onChange({ [field]: text });
  return (
    <div className="grid grid-cols-1 gap-3 rounded-[9px] border border-line p-3">
      <p>
        <b className="text-console-heading">Delivery</b> —{" "}
        {deliveryHint(pricing, category, priceJpy)}
      </p>
      <div className="grid grid-cols-2 items-start gap-3 sm:grid-cols-3 xl:grid-cols-6">
        {PARCEL.map(([name, label, placeholder]) => (
          <TextField
            key={name}
            label={label}
            placeholder={placeholder}
            inputMode="decimal"
            clean={numberText}
            value={form[name]}
            onChange={write(name)}
          />
        ))}
        <AmountField
          label="Team delivery ৳"
          title={TEAM_DELIVERY_NOTE}
          placeholder={isStaffs ? "needed for Buy now" : "auto"}
          value={teamDelivery}
          onChange={write("teamDelivery")}
          className={
            isMissing ? "[&_input]:border-amber-500 [&_input]:ring-1 [&_input]:ring-amber-500" : ""
          }
        />
        <AmountField
          currency="yen"
          label="Japan shop 送料 ¥"
          title={SHOP_DELIVERY_NOTE}
          placeholder="free"
          value={domesticJpy}
          onChange={write("domesticJpy")}
          hint={yenOf(domesticJpy) > MAX_DOMESTIC_JPY && "Above ¥50,000 it is not in the price."}
        />
      </div>
      <ChargedWeight form={form} pricing={pricing} />
      <div className="flex flex-wrap gap-x-6">
        {category === CAMERA_BODY_CATEGORY && (
          <>
            <Checkbox
              checked={junk}
              onChange={(isJunk) => onChange({ junk: isJunk, withBox: isJunk && withBox })}
            >
              Junk / for parts
            </Checkbox>
            <Checkbox
              checked={withBox}
              disabled={!junk}
              onChange={(withBox) => onChange({ withBox })}
            >
              With its box
            </Checkbox>
          </>
        )}
        <Checkbox
          checked={customs ?? defaultNeedsCustoms(category)}
          title="Ticked: Buy now orders wait until Zemora confirms the customs (or none) before the customer can pay."
          onChange={(customs) => onChange({ customs })}
        >
          Customs may apply — hold payment until Zemora confirms
        </Checkbox>
      </div>
    </div>
  );
}

function ChargedWeight({ form, pricing }: Pick<DeliveryFieldsProps, "form" | "pricing">) {
  // Without a result the paragraph is left out. The source is printed directly after "kg" and
  // followed by a full stop, so it must bring its own leading space or punctuation.
  const charged = chargedWeight(pricing, form);
  return (
    charged && (
      <p>
        Charged weight <b className="text-console-heading">{charged.kg} kg</b>
        {charged.source}.
      </p>
    )
  );
}
