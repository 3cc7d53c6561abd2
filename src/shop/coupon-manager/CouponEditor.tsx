import { type FormEvent, useState } from "react";
import { focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { dhakaDayKey, endOfDhakaDay } from "../../lib/time";
import { counted } from "../../lib/words";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { updateV4Coupon } from "../change-coupons";
import type { Coupon } from "../coupon";
import { figure } from "./coupon-form";

/** As it is typed; nothing typed is no limit. */
const textsOf = (coupon: Coupon) => ({
  title: coupon.title,
  value: String(coupon.value),
  maxDiscountBdt: String(coupon.maxDiscountBdt ?? ""),
  minSubtotalBdt: String(coupon.minSubtotalBdt ?? 0),
  usageLimit: String(coupon.usageLimit ?? ""),
  perUserLimit: String(coupon.perUserLimit ?? ""),
  expires: coupon.expiresAtMs ? dhakaDayKey(coupon.expiresAtMs) : "",
});

type Texts = ReturnType<typeof textsOf>;

const updateOf = ({ title, expires, ...figures }: Texts) => ({
  title,
  value: figure(figures.value) ?? 0,
  minSubtotalBdt: figure(figures.minSubtotalBdt) ?? 0,
  maxDiscountBdt: figure(figures.maxDiscountBdt) ?? null,
  usageLimit: figure(figures.usageLimit) ?? null,
  perUserLimit: figure(figures.perUserLimit) ?? null,
  expiresAtMs: expires ? endOfDhakaDay(expires) : null,
});

type CouponEditorProps = { coupon: Coupon; onDone: () => void };

/** Changes what a coupon takes off, and its limits. */
export function CouponEditor({ coupon, onDone }: CouponEditorProps) {
  const [texts, setTexts] = useState(() => textsOf(coupon));
  const [reason, setReason] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const save = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      const answer = await updateV4Coupon(coupon, updateOf(texts));
      if (answer.ok) onDone();
      else setReason(answer.reason);
    });
  };
  const ask = (name: keyof Texts, label: string, placeholder?: string) => (
    <TextField
      label={label}
      placeholder={placeholder}
      inputMode={name === "title" ? "text" : "decimal"}
      type={name === "expires" ? "date" : "text"}
      maxLength={80}
      value={texts[name]}
      onChange={({ target }) => setTexts({ ...texts, [name]: target.value })}
    />
  );

  return (
    <form onSubmit={save} className="mt-3 grid gap-3 rounded-card border border-line bg-alt p-3">
      <div className="grid grid-cols-2 items-end gap-3 lg:grid-cols-4">
        {ask("title", "Title")}
        {ask("value", coupon.discountType === "percent" ? "Discount %" : "Discount ৳")}
        {ask("maxDiscountBdt", "Max discount ৳", "no max")}
        {ask("minSubtotalBdt", "Minimum spend ৳")}
        {ask("usageLimit", "Total uses", "no limit")}
        {ask("perUserLimit", "Uses per customer", "no limit")}
        {ask("expires", "Last day")}
      </div>
      <p className="text-muted text-sm">
        Used {counted(coupon.usedCount, "time")} so far. Changes apply to the next order; placed
        orders keep their discount.
      </p>
      <Problem text={reason} />
      <div ref={focusForm} className="flex flex-wrap gap-2">
        <BusyButton type="submit" color="proxy" size="small" busy={busy} busyText="Saving…">
          Save
        </BusyButton>
        <button
          type="button"
          disabled={busy}
          onClick={onDone}
          className={buttonClass("plain", "small")}
        >
          Cancel
        </button>
      </div>
    </form>
  );
}
