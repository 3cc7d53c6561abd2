/*
 * A form with one field that hands a plausible phone number to its parent. It only keeps the typed
 * text; the parent looks the number up and sets `busy`.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { latinDigits } from "../../lib/numbers";
import { digitsOf } from "../../lib/phone";
import { BusyButton } from "../../widgets/BusyButton";
import { TextField } from "../../widgets/TextField";

type OrderPhoneFormProps = {
  title: string;
  /** The field's label. */
  label: string;
  busy: boolean;
  onSubmit: (phone: string) => void;
};

/** Asks for the order's phone number before showing its private details. */
export function OrderPhoneForm({ title, label, busy, onSubmit }: OrderPhoneFormProps) {
  const { t } = useLang();
  const [typed, setTyped] = useState("");
  const submit = (event: FormEvent) => {
    // Without this the browser would send the form itself and reload the page.
    event.preventDefault();
    // Bengali digits are accepted: "০১৭১১" becomes "01711".
    const phone = latinDigits(typed).trim();
    // Only digits count, so "01711-000001" has 11 and passes. With fewer than ten, nothing is
    // submitted and the text stays for correction.
    if (digitsOf(phone).length >= 10) onSubmit(phone);
  };
  return (
    <form onSubmit={submit} className="rounded-card border border-line bg-alt p-4">
      <p className="font-bold font-display">{title}</p>
      <div className="mt-2 flex items-end gap-2">
        <div className="min-w-0 flex-1">
          <TextField
            label={label}
            type="tel"
            autoComplete="tel"
            placeholder="01XXXXXXXXX"
            maxLength={30}
            value={typed}
            onChange={setTyped}
          />
        </div>
        <BusyButton type="submit" busy={busy}>
          {t("Show", "দেখুন")}
        </BusyButton>
      </div>
    </form>
  );
}
