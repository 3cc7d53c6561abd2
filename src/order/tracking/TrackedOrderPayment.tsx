import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { latinDigits } from "../../lib/numbers";
import { digitsOf } from "../../lib/phone";
import { BusyButton } from "../../widgets/BusyButton";
import { TextField } from "../../widgets/TextField";
import { CustomsHoldNote } from "../CustomsHoldNote";
import type { TrackedOrder } from "../operations";

type TrackedOrderPaymentProps = {
  order: TrackedOrder;
  busy: boolean;
  /** Looks at the order again, with this phone number. */
  onRefresh: (phone: string) => void;
};

/** What stands between the customer of an unpaid order and the payment. */
export function TrackedOrderPayment({ order, busy, onRefresh }: TrackedOrderPaymentProps) {
  if (order.customsPending) return <CustomsHoldNote />;
  return order.totalBdt === undefined && <PhoneForm busy={busy} onSubmit={onRefresh} />;
}

function PhoneForm({ busy, onSubmit }: { busy: boolean; onSubmit: (phone: string) => void }) {
  const { t } = useLang();
  const [typed, setTyped] = useState("");
  const submit = (event: FormEvent) => {
    event.preventDefault();
    const phone = latinDigits(typed).trim();
    if (digitsOf(phone).length >= 10) onSubmit(phone);
  };
  return (
    <form onSubmit={submit} className="rounded-card border border-line bg-alt p-4">
      <p className="font-bold font-display">
        {t("Pay for this order here", "এখানেই এই অর্ডারের পেমেন্ট করুন")}
      </p>
      <div className="mt-2 flex items-end gap-2">
        <div className="min-w-0 flex-1">
          <TextField
            label={t(
              "Type the phone number you ordered with to see the amount.",
              "কত টাকা দিতে হবে দেখতে, যে ফোন নম্বর দিয়ে অর্ডার করেছেন সেটি লিখুন।",
            )}
            type="tel"
            autoComplete="tel"
            placeholder="01XXXXXXXXX"
            maxLength={30}
            value={typed}
            onChange={({ target }) => setTyped(target.value)}
          />
        </div>
        <BusyButton type="submit" busy={busy}>
          {t("Show", "দেখুন")}
        </BusyButton>
      </div>
    </form>
  );
}
