/*
 * Shows the shop settings in one card: the delivery charges, the switch for Cash on Delivery and
 * the COD limit. NumberRows draws the number settings from plain lists, while the switch is a
 * boolean and so gets a row written out here. All of them read from and write to the same form.
 * The lists are exported because setting-names.ts takes its labels from them too.
 */
import { Checkbox } from "../../../widgets/Checkbox";
import { NumberRows, type NumberSetting, SettingRow } from "./SettingRow";
import { SettingsCard } from "./SettingsCard";
import type { SettingsForm } from "./use-settings-form";

export const SHOP_DELIVERY: NumberSetting[] = [
  {
    path: "shop.deliveryInsideDhakaBdt",
    label: "Delivery inside Dhaka",
    note: "Addresses whose district is Dhaka.",
    before: "৳",
  },
  {
    path: "shop.deliveryOutsideDhakaBdt",
    label: "Delivery outside Dhaka",
    note: "Every other district.",
    before: "৳",
  },
];

/**
 * A list of its own, so that the switch can stand between the delivery charges and this limit.
 */
export const COD_LIMIT: NumberSetting[] = [
  {
    path: "shop.codMaxBdt",
    label: "COD limit",
    note: "Orders above this total (items + delivery − coupons) must pay by bKash, Nagad or bank.",
    before: "৳",
  },
];

export function ShopSettingsTab({ form }: { form: SettingsForm }) {
  // Ticking the box changes just this value. The limit below stays visible and editable while COD
  // is off.
  const { codEnabled } = form.edited.pricing.shop;
  return (
    <SettingsCard
      title="Zem Shop delivery & payment"
      text="Ready-stock orders from Bangladeshi sellers. The delivery charge is added once per seller parcel at checkout and goes to the seller, who books the courier. Zemora commission is on items only."
    >
      <NumberRows form={form} settings={SHOP_DELIVERY} />
      <SettingRow
        label="Cash on Delivery"
        note="When on, buyers can choose to pay the courier in cash. Zemora calls to confirm every COD order."
        changed={form.isChanged("pricing.shop.codEnabled")}
      >
        <Checkbox
          aria-label="Cash on Delivery"
          checked={codEnabled}
          onChange={(isTicked) => form.setPrice("shop.codEnabled", isTicked)}
        >
          {codEnabled ? "On" : "Off"}
        </Checkbox>
      </SettingRow>
      <NumberRows form={form} settings={COD_LIMIT} />
    </SettingsCard>
  );
}
