import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import type { CouponForm } from "./coupon-form";
import { type CouponMode, MANAGER_TEXTS, TITLE_HINTS } from "./manager-texts";

type CouponFieldsProps = {
  mode: CouponMode;
  form: CouponForm;
  onChange: (changes: Partial<CouponForm>) => void;
};

type FigureName =
  "value" | "maxDiscountBdt" | "minSubtotalBdt" | "minQuantity" | "usageLimit" | "perUserLimit";

/** The fields for a coupon's discount, conditions and end. */
export function CouponFields({ mode, form, onChange }: CouponFieldsProps) {
  const isPercent = form.discountType === "percent";
  const figure = (name: FigureName, label: string, placeholder?: string) => (
    <TextField
      label={label}
      inputMode="decimal"
      autoComplete="off"
      placeholder={placeholder}
      value={form[name]}
      onChange={(text) => onChange({ [name]: text })}
    />
  );
  return (
    <div className="grid grid-cols-2 items-end gap-x-3 gap-y-4 lg:grid-cols-4">
      <div className="max-sm:col-span-2">
        <TextField
          label="Code"
          placeholder={MANAGER_TEXTS[mode].code}
          autoComplete="off"
          value={form.code}
          onChange={(text) => onChange({ code: text.toUpperCase() })}
        />
      </div>
      <div className="max-sm:col-span-2">
        <TextField
          label="Title buyers see"
          placeholder={TITLE_HINTS[form.kind]}
          maxLength={80}
          value={form.title}
          onChange={(title) => onChange({ title })}
        />
      </div>
      <Select
        label="Discount"
        value={form.discountType}
        onChange={(chosen) => onChange({ discountType: chosen })}
        options={[
          ["percent", "Percent off"],
          ["fixed", "Fixed ৳ off"],
        ]}
      />
      {figure("value", isPercent ? "Percent (1–100)" : "Amount (৳)")}
      {isPercent && figure("maxDiscountBdt", "Max discount ৳ (optional)")}
      {figure("minSubtotalBdt", "Minimum order ৳ (optional)")}
      {form.kind === "bundle" && figure("minQuantity", "Minimum items (2+)")}
      {figure("usageLimit", "Total uses (optional)", "Unlimited")}
      {figure("perUserLimit", "Uses per customer", "Unlimited")}
      <TextField
        label="Last day (optional)"
        type="date"
        value={form.expires}
        onChange={(expires) => onChange({ expires })}
      />
    </div>
  );
}
