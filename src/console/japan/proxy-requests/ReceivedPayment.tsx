/*
 * Collects the amount, method, reference and note of a payment, and hands them to the parent as
 * one object. Two buttons fill in the amount from the order's total: the smallest advance or all
 * of it. The typed texts live with the parent, so the pressed button is worked out from the amount
 * on each render.
 */
import { formatTakaRounded } from "../../../lib/money";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { PAYMENT_METHODS, type PaymentMethodKey } from "../../../order/payment-methods";
import { advanceMinimumBdt } from "../../../order/payments";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { AmountField } from "../../../widgets/AmountField";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { AgreedForm } from "./agreed-order";

/**
 * Taken from the agreement form's own type, so a field changed there is checked here too.
 */
type Payment = AgreedForm["payment"];

/**
 * `as const` keeps each entry a pair of key and label instead of a loose array, so the key keeps
 * its exact type for the select.
 */
const METHODS = PAYMENT_METHODS.map(({ key, label }) => [key, label.en] as const);

type ReceivedPaymentProps = {
  totalBdt: number;
  payment: Payment;
  onChange: (payment: Payment) => void;
};

/** Records money that the customer sent before the order existed. */
export function ReceivedPayment({ totalBdt, payment, onChange }: ReceivedPaymentProps) {
  const { amount, method, ref, note } = payment;
  // The parent gets the whole payment, not just the change, so the other three fields must be
  // copied along or they would be lost.
  const change = (changes: Partial<Payment>) => onChange({ ...payment, ...changes });
  // Decides which placeholder the reference field shows: the TrxID hint for methods of kind
  // "phone", the optional one for the rest.
  const byPhone = PAYMENT_METHODS.some(({ key, kind }) => key === method && kind === "phone");
  // Follows the total, but the typed amount does not. If the total goes from 3000 to 3200, an
  // amount of "3000" stays and "Full" is no longer pressed.
  const shares = [
    { label: "50%", shareBdt: advanceMinimumBdt(totalBdt) },
    { label: "Full", shareBdt: totalBdt },
  ];
  return (
    <div className="grid grid-cols-1 gap-3">
      <div className="flex flex-wrap gap-2">
        {shares.map(({ label, shareBdt }) => {
          // Compares numbers, so an amount typed by hand presses the matching button as well. A
          // share of 0 is never shown as chosen.
          const isChosen = parseTypedTaka(amount) === shareBdt && shareBdt > 0;
          return (
            <button
              key={label}
              type="button"
              aria-pressed={isChosen}
              onClick={() => change({ amount: String(shareBdt) })}
              className={isChosen ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
            >
              {label} · {formatTakaRounded(shareBdt)}
            </button>
          );
        })}
      </div>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <AmountField
          label="Amount received (৳)"
          placeholder="Amount ৳"
          value={amount}
          onChange={(amount) => change({ amount })}
        />
        <Select
          label="Paid by"
          value={method}
          onChange={(key: PaymentMethodKey) => change({ method: key })}
          options={METHODS}
        />
        <TextField
          label="TrxID or reference"
          placeholder={byPhone ? "TrxID (from the message) *" : "Reference (optional)"}
          maxLength={60}
          value={ref}
          onChange={(text) => change({ ref: text })}
        />
        <TextField
          label="Note"
          placeholder="Note (optional)"
          maxLength={200}
          value={note}
          onChange={(text) => change({ note: text })}
        />
      </div>
      <p className="text-console-muted text-xs">
        Check the money in the account first — you are the team member approving it. 50% or more →
        the order is Paid (advance) and can be bought in Japan.
      </p>
    </div>
  );
}
