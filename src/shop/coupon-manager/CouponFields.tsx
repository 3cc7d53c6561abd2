import { Field, fieldClass } from "../../widgets/Field";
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

/** What a coupon takes off, for whom, and until when. */
export function CouponFields({ mode, form, onChange }: CouponFieldsProps) {
  const isPercent = form.discountType === "percent";
  const figure = (name: FigureName, label: string, placeholder?: string) => (
    <TextField
      label={label}
      inputMode="decimal"
      autoComplete="off"
      placeholder={placeholder}
      value={form[name]}
      onChange={({ target }) => onChange({ [name]: target.value })}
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
          onChange={({ target }) => onChange({ code: target.value.toUpperCase() })}
        />
      </div>
      <div className="max-sm:col-span-2">
        <TextField
          label="Title buyers see"
          placeholder={TITLE_HINTS[form.kind]}
          maxLength={80}
          value={form.title}
          onChange={({ target }) => onChange({ title: target.value })}
        />
      </div>
      <Field label="Discount">
        {(ties) => (
          <select
            {...ties}
            value={form.discountType}
            onChange={({ target }) =>
              onChange({ discountType: target.value as CouponForm["discountType"] })
            }
            className={fieldClass}
          >
            <option value="percent">Percent off</option>
            <option value="fixed">Fixed ৳ off</option>
          </select>
        )}
      </Field>
      {figure("value", isPercent ? "Percent (1–100)" : "Amount (৳)")}
      {isPercent && figure("maxDiscountBdt", "Max discount ৳ (optional)")}
      {figure("minSubtotalBdt", "Minimum order ৳ (optional)")}
      {form.kind === "bundle" && figure("minQuantity", "Minimum items (2+)")}
      {figure("usageLimit", "Total uses (optional)", "Unlimited")}
      {figure("perUserLimit", "Uses per customer", "Unlimited")}
      <Field label="Last day (optional)">
        {(ties) => (
          <input
            {...ties}
            type="date"
            value={form.expires}
            onChange={({ target }) => onChange({ expires: target.value })}
            className={fieldClass}
          />
        )}
      </Field>
    </div>
  );
}
