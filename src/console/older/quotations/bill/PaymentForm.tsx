/*
 * Records a payment that a customer has made on a quotation. Typed values stay as text in the form
 * until it is submitted; then the amount is parsed and checked against the bill, the payment is
 * stored and the activity log gets an entry. Each payment carries an id made in the browser, which
 * changes with every edit but stays the same for a plain retry. The outcome is shown through tell,
 * and only a success clears the form.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../../lib/hooks";
import { formatTakaRounded } from "../../../../lib/money";
import { refuse } from "../../../../lib/result";
import { dhakaDayKey, dhakaDayStart, HOUR_MS } from "../../../../lib/time";
import { parseTypedTaka } from "../../../../lib/typed-numbers";
import {
  advanceAmountFor,
  QUOTATION_PAYMENT_METHODS,
  type QuotationBill,
  type QuotationPaymentMethod,
  validatePaymentAmount,
} from "../../../../older/quotation/bill";
import { addQuotationPayment, newPaymentId } from "../../../../older/quotation/change-payments";
import type { Quotation } from "../../../../older/quotation/quotation";
import { logAdminActivity } from "../../../../staff/activity";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { panelClass } from "../../../../staff/kit/panel-class";
import { AmountField } from "../../../../widgets/AmountField";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Select } from "../../../../widgets/Select";
import { TextField } from "../../../../widgets/TextField";
import type { Tell } from "./AdvanceBox";

/**
 * Object.entries types its keys as plain strings, so the cast restores the method type that Select
 * hands back.
 */
const METHODS = Object.entries(QUOTATION_PAYMENT_METHODS) as [QuotationPaymentMethod, string][];

/**
 * A function and not a constant, so that today's date is worked out when a form opens and not once
 * when the module loads.
 */
const newPayment = () => ({
  amount: "",
  method: "bkash" as QuotationPaymentMethod,
  ref: "",
  day: dhakaDayKey(Date.now()),
  note: "",
});

/**
 * Noon in Bangladesh, so that colleagues in Japan see the same date. Without a day, the current
 * time.
 */
const timeOf = (day: string): number => (day ? dhakaDayStart(day) + 12 * HOUR_MS : Date.now());

/** Records a payment and adds an entry to the activity log. */
async function saveQuotationPayment(
  { id, quoteNumber }: Quotation,
  bill: QuotationBill,
  paymentId: string,
  { amount, day, ...typed }: ReturnType<typeof newPayment>,
) {
  // Unreadable text becomes NaN and not 0, so the check below is given something that is plainly
  // not an amount.
  const sum = parseTypedTaka(amount) ?? Number.NaN;
  const problem = validatePaymentAmount(sum, bill);
  // Stops before anything is stored. The refusal is returned as a failed result, so the caller
  // shows it like any other failure.
  if (problem) return refuse(problem);
  // "typed" holds what is left after taking out the amount and the day: method, ref and note. The
  // day is replaced by a time; noon in Dhaka is 15:00 in Japan, hence the same date in both
  // places.
  const payment = { ...typed, id: paymentId, amountBDT: sum, atMs: timeOf(day) };
  const saved = await addQuotationPayment(id, payment);
  if (saved.ok) {
    // The log entry is written from the stored payment and not from the form, so it describes what
    // was really recorded. The reference appears in brackets only if there is one.
    const { amountBDT, method, ref } = saved.data;
    logAdminActivity({
      action: "quotation_payment_added",
      entityType: "quotation",
      entityId: id,
      summary: `${quoteNumber}: ${formatTakaRounded(amountBDT)} by ${QUOTATION_PAYMENT_METHODS[method]}${ref && ` (${ref})`}`,
      after: saved.data,
    });
  }
  return saved;
}

type PaymentFormProps = { quotation: Quotation; bill: QuotationBill; tell: Tell };

export function PaymentForm({ quotation, bill, tell }: PaymentFormProps) {
  // The function itself is passed, so React calls it for the first render only.
  const [typed, setTyped] = useState(newPayment);
  // Reused if the answer is lost, so that a payment is recorded only once.
  const [id, setId] = useState(newPaymentId);
  const { busy, run } = useBusy();
  // Used only to label and fill the 50% button; pressing it changes the amount field and saves
  // nothing.
  const half = advanceAmountFor(bill, { pct: 50 });

  // All edits pass through here, including the two buttons that fill in an amount. A changed form
  // is a different payment and must not go out under the id of an earlier try.
  function change(changes: Partial<typeof typed>) {
    setTyped({ ...typed, ...changes });
    setId(newPaymentId());
  }

  const save = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Built before saving, as the amount is cleared afterwards. The fallback of 0 never reaches
      // the screen for an unreadable amount unless the payment is accepted, because this text is
      // for success only.
      const done = `Saved ${formatTakaRounded(parseTypedTaka(typed.amount) ?? 0)}. Download the receipt below.`;
      const isSaved = await tell(() => saveQuotationPayment(quotation, bill, id, typed), done);
      // Method and day are kept for the next entry. Going through change also gives a new id, so a
      // second payment is not taken for the first. After a failure nothing changes, and pressing
      // the button again sends the same id.
      if (isSaved) change({ amount: "", ref: "", note: "" });
    });
  };

  return (
    <form onSubmit={save} className={panelClass()}>
      <h4 className="font-semibold text-console-heading">Payment received</h4>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <AmountField
          label="Amount (৳)"
          placeholder={String(bill.dueBDT)}
          value={typed.amount}
          onChange={(amount) => change({ amount })}
        />
        <Select
          label="Method"
          value={typed.method}
          options={METHODS}
          onChange={(method) => change({ method })}
        />
        <TextField
          label="TrxID / reference"
          placeholder="e.g. BK7Q2X91AB"
          maxLength={60}
          value={typed.ref}
          onChange={(ref) => change({ ref })}
        />
        <TextField
          label="Date"
          type="date"
          max={dhakaDayKey(Date.now())}
          value={typed.day}
          onChange={(day) => change({ day })}
        />
      </div>
      <TextField
        label="Note (optional, printed on the receipt)"
        maxLength={200}
        value={typed.note}
        onChange={(note) => change({ note })}
      />
      <div className="flex flex-wrap gap-2">
        <Button onClick={() => change({ amount: String(half) })}>
          50% ({formatTakaRounded(half)})
        </Button>
        <Button onClick={() => change({ amount: String(bill.dueBDT) })}>
          All due ({formatTakaRounded(bill.dueBDT)})
        </Button>
        <BusyButton
          type="submit"
          busy={busy}
          busyText="Saving…"
          disabled={!typed.amount}
          look={BUTTON_PRIMARY_CLASS}
        >
          Save payment
        </BusyButton>
      </div>
    </form>
  );
}
