/*
 * Draws the inputs of the form for a new coupon and holds no values itself: each input passes a
 * change of one field to onChange, and the parent merges it. Numbers stay texts, as typed, until
 * readCouponForm converts them. The discount type and the kind decide which inputs are shown.
 */
import { useLang } from "../../base/lang";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import type { CouponForm } from "./coupon-form";
import { type CouponMode, MANAGER_TEXTS, TITLE_HINTS } from "./manager-texts";

type CouponFieldsProps = {
  mode: CouponMode;
  form: CouponForm;
  /**
   * Gets only the changed field, so the receiver must merge it; replacing the form with it would
   * lose the rest.
   */
  onChange: (changes: Partial<CouponForm>) => void;
};

/**
 * Each of these is a text in CouponForm, which lets figure pass form[name] straight to a text
 * field.
 */
type FigureName =
  "value" | "maxDiscountBdt" | "minSubtotalBdt" | "minQuantity" | "usageLimit" | "perUserLimit";

/** The fields for a coupon's discount, conditions and end. */
export function CouponFields({ mode, form, onChange }: CouponFieldsProps) {
  const { t, say } = useLang();
  // Hiding the max discount doesn't empty it. With "500" typed and the type switched to "fixed",
  // the form still holds "500", but readCouponForm passes on undefined; switching back shows the
  // text again.
  const isPercent = form.discountType === "percent";
  // Builds one number input, with name as the key for both reading and changing. Nothing is
  // converted or refused here, so half-typed numbers can stay in the form.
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
          label={t("Code", "কোড")}
          placeholder={say(MANAGER_TEXTS[mode].code)}
          autoComplete="off"
          value={form.code}
          onChange={(text) => onChange({ code: text.toUpperCase() })}
        />
      </div>
      <div className="max-sm:col-span-2">
        <TextField
          label={t("Title buyers see", "ক্রেতারা যে নাম দেখবেন")}
          placeholder={say(TITLE_HINTS[form.kind])}
          maxLength={80}
          value={form.title}
          onChange={(title) => onChange({ title })}
        />
      </div>
      <Select
        label={t("Discount", "ছাড়")}
        value={form.discountType}
        onChange={(chosen) => onChange({ discountType: chosen })}
        options={[
          ["percent", t("Percent off", "শতাংশ")],
          ["fixed", t("Fixed ৳ off", "নির্দিষ্ট টাকা")],
        ]}
      />
      {figure(
        "value",
        isPercent ? t("Percent (1–100)", "কত শতাংশ (1–100)") : t("Amount (৳)", "কত টাকা (৳)"),
      )}
      {isPercent &&
        figure("maxDiscountBdt", t("Max discount ৳ (optional)", "সর্বোচ্চ ছাড় ৳ (না দিলেও চলে)"))}
      {figure("minSubtotalBdt", t("Minimum order ৳ (optional)", "অন্তত কত টাকার অর্ডার (না দিলেও চলে)"))}
      {form.kind === "bundle" &&
        figure("minQuantity", t("Minimum items (2+)", "অন্তত কয়টি পণ্য (2+)"))}
      {figure(
        "usageLimit",
        t("Total uses (optional)", "মোট কতবার চলবে (না দিলেও চলে)"),
        t("Unlimited", "যত খুশি"),
      )}
      {figure("perUserLimit", t("Uses per customer", "একজন কতবার পাবেন"), t("Unlimited", "যত খুশি"))}
      <TextField
        label={t("Last day (optional)", "শেষ দিন (না দিলেও চলে)")}
        type="date"
        value={form.expires}
        onChange={(expires) => onChange({ expires })}
      />
    </div>
  );
}
