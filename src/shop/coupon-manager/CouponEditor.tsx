/*
 * Edits the changeable fields of one coupon as texts. textsOfCoupon fills the record form, each
 * field passes its text to form.change, and form.save hands the edit to updateV4Coupon. Success
 * closes the editor through onDone; a failure keeps it open and shows the reason.
 */
import { type FormEvent, useState } from "react";
import { useRecordForm } from "../../base/use-record-form";
import { focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { updateV4Coupon } from "../change-coupons";
import type { Coupon } from "../coupon";
import { type CouponTexts, textsOfCoupon } from "../coupon-input";

/**
 * The Record over CouponTexts makes the type check demand a label when textsOfCoupon gains a
 * field. The label for value is replaced in the component, where the discount type is known.
 */
const LABELS: Record<keyof CouponTexts, string> = {
  title: "Title",
  value: "Discount",
  maxDiscountBdt: "Max discount ৳",
  minSubtotalBdt: "Minimum spend ৳",
  usageLimit: "Total uses",
  perUserLimit: "Uses per customer",
  expires: "Last day",
};

type CouponEditorProps = { coupon: Coupon; onDone: () => void };

export function CouponEditor({ coupon, onDone }: CouponEditorProps) {
  // The coupon's id keeps the form names of two coupons apart.
  const form = useRecordForm(textsOfCoupon(coupon), `coupon ${coupon.id}`);
  const [reason, setReason] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // One set of labels serves both the fields and the conflict notice, so a field has the same name
  // in both places.
  const labels = {
    ...LABELS,
    value: coupon.discountType === "percent" ? "Discount %" : "Discount ৳",
  };

  const save = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      const answer = await form.save((edit) => updateV4Coupon(coupon.id, edit));
      if (answer.ok) onDone();
      else setReason(answer.reason);
    });
  };
  // The name picks both the text that is shown and the field that changes. inputMode only suggests
  // a keyboard, so letters can still be typed into the number fields.
  const ask = (name: keyof CouponTexts, placeholder?: string) => (
    <TextField
      label={labels[name]}
      placeholder={placeholder}
      inputMode={name === "title" ? "text" : "decimal"}
      type={name === "expires" ? "date" : "text"}
      maxLength={80}
      value={form.typed[name]}
      onChange={(text) => form.change({ [name]: text })}
    />
  );

  return (
    <form onSubmit={save} className="mt-3 grid gap-3 rounded-card border border-line bg-alt p-3">
      <div className="grid grid-cols-2 items-end gap-3 lg:grid-cols-4">
        {ask("title")}
        {ask("value")}
        {ask("maxDiscountBdt", "no max")}
        {ask("minSubtotalBdt")}
        {ask("usageLimit", "no limit")}
        {ask("perUserLimit", "no limit")}
        {ask("expires")}
      </div>
      <p className="text-muted text-sm">
        Used {counted(coupon.usedCount, "time")} so far. Changes apply to the next order; placed
        orders keep their discount.
      </p>
      <EditConflictNotice form={form} names={labels} />
      <Problem text={reason} />
      <div ref={focusForm} className="flex flex-wrap gap-2">
        <BusyButton type="submit" color="proxy" size="small" busy={busy} busyText="Saving…">
          Save
        </BusyButton>
        <button
          type="button"
          disabled={busy}
          onClick={() => {
            // Runs before onDone, because onDone closes this editor in CouponRow.
            form.discard();
            onDone();
          }}
          className={buttonClass("plain", "small")}
        >
          Cancel
        </button>
      </div>
    </form>
  );
}
