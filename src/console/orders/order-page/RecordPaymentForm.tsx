/*
 * Takes down a payment that staff have seen and saves it with the order. The amount is state of
 * this form, while method, reference and note sit in the parent's draft and fall back to what the
 * order already reports. Saving first checks the input and looks for a duplicate, then sends the
 * action. A mistake or a refusal stays in the form as its problem text; success passes the amount
 * and the new totals to onSaved.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { mostToRecordBdt, toPayableOrder } from "../../../order/payable-orders";
import {
  PAYMENT_METHODS,
  type PaymentMethodKey,
  PHONE_METHODS,
} from "../../../order/payment-methods";
import {
  ADVANCE_PERCENT,
  advanceMinimumBdt,
  findDuplicatePayment,
  validateRecordedPayment,
} from "../../../order/payments";
import { MAX_PAYMENT_NOTE, MAX_REF_LENGTH } from "../../../order/staff-actions";
import { isAt, SHIPPED_ORDER_STATUSES } from "../../../order/status";
import { Button } from "../../../staff/kit/Button";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { AmountField } from "../../../widgets/AmountField";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { adminOrderAction } from "../rules/admin-order-action";
import { awaitsPayment } from "./next-step";

/**
 * amountBdt is this one payment as typed. The paid and due sums come from the answer to the save,
 * so they already count it.
 */
export type SavedPayment = {
  amountBdt: number;
  paidBdt: number;
  dueBdt: number;
  /** True if the payment has confirmed the order. */
  confirmed: boolean;
};

/**
 * Built once at load, as pairs of key and English label in the shape that Select takes.
 */
const METHODS = PAYMENT_METHODS.map(({ key, label }) => [key, label.en] as const);

/** Details of a payment, as far as they are typed. */
export type PaymentDraft = { method?: PaymentMethodKey; ref?: string; note?: string };

/**
 * The parent owns the draft, so each edit hands over a whole new one. Typed details can thus
 * outlive this form, but the amount cannot.
 */
type RecordPaymentFormProps = {
  order: Order;
  draft: PaymentDraft;
  onDraft: (draft: PaymentDraft) => void;
  onClose: () => void;
  onSaved: (payment: SavedPayment) => void;
};

/** Records money that staff have seen in the account. */
export function RecordPaymentForm(props: RecordPaymentFormProps) {
  const { order, draft, onDraft, onClose, onSaved } = props;
  const { dueBdt, receivedBdt } = orderMoney(order);
  // The advance is reckoned without the wallet part and never exceeds what is due. If the minimum
  // is 2500 but only 2000 is due, this is 2000, and the percentage button is left out because it
  // would equal the full one.
  const halfBdt = Math.min(advanceMinimumBdt(order.totalBdt - order.walletAppliedBdt), dueBdt);
  // Changes the starting amount and the button labels: "Full" for the first money, "The rest"
  // after that.
  const isFirst = receivedBdt === 0;
  const { report, isFound } = toPayableOrder(order);
  // A shipped order is taken to be paid in cash on arrival, but a method that was reported or
  // chosen comes first.
  const usual = isAt(SHIPPED_ORDER_STATUSES, order) ? "cash" : "bkash";
  // These defaults apply only to undefined. A reference that staff have emptied is "" and stays
  // empty, instead of jumping back to the reported TrxID.
  const { method = report?.method ?? usual, ref = report?.trxId ?? "", note = "" } = draft;
  // Depends on the reference, so it is worked out again as staff type one. The starting amount
  // below does not follow, since useState keeps its first value. It may be infinite, so its quick
  // button needs a finite number.
  const mostBdt = mostToRecordBdt(order, ref);
  // An ended order has no expected amount.
  const [typed, setTyped] = useState(
    dueBdt === 0 ? "" : String(isFirst && !isFound ? halfBdt : mostBdt),
  );
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const amountBdt = parseTypedTaka(typed) ?? 0;
  // With nothing received, 5000 due, an advance of 2500 and at most 6000 to record, the buttons
  // are 2500, 5000 and 6000. With nothing due, the first two are left out.
  const quick: [label: string, amount: number][] = [
    ...(isFirst && halfBdt < dueBdt ? [[`${ADVANCE_PERCENT}%`, halfBdt] as [string, number]] : []),
    ...(dueBdt > 0 ? [[isFirst ? "Full" : "The rest", dueBdt] as [string, number]] : []),
    ...(mostBdt > dueBdt && Number.isFinite(mostBdt)
      ? [["All that came", mostBdt] as [string, number]]
      : []),
  ];
  // Only changes the placeholder, which marks the TrxID as required. The check itself happens on
  // saving.
  const isByPhone = PHONE_METHODS.some(({ key }) => key === method);

  const save = () =>
    run(async () => {
      const payment = { amountBdt, method, ref: ref.trim(), note: note.trim() };
      // The validation is given the most that can be recorded in place of the due sum, so that
      // "All that came" may exceed the due. The search for a duplicate runs only if the validation
      // finds nothing.
      const mistake =
        validateRecordedPayment(amountBdt, { dueBdt: mostBdt }, method, ref) ??
        findDuplicatePayment(order.payments, payment, Date.now());
      // Also clears the problem left by an earlier try.
      setProblem(mistake ?? "");
      // Must return before the request, or a payment with a mistake would still be sent.
      if (mistake) return;
      const answer = await adminOrderAction(order.id, { action: "record_payment", ...payment });
      if (!answer.ok) return setProblem(answer.reason);
      // Figures that the answer leaves out count as 0, and the order as not confirmed.
      const { paidBdt = 0, dueBdt: leftBdt = 0, confirmed = false } = answer.data;
      onSaved({ amountBdt, paidBdt, dueBdt: leftBdt, confirmed });
    });

  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and reload the page.
        event.preventDefault();
        save();
      }}
      className="grid grid-cols-1 gap-3"
    >
      <p className="font-semibold">
        Money that arrived
        {awaitsPayment(order) &&
          order.kind === "proxy" &&
          ` — ${ADVANCE_PERCENT}% or more lets you buy it in Japan`}
        {dueBdt === 0 && " — it goes on “Refunds due”"}
      </p>
      <div className="flex flex-wrap gap-2">
        {quick.map(([label, amount]) => (
          <Button
            key={label}
            aria-pressed={amount === amountBdt}
            onClick={() => setTyped(String(amount))}
            className="aria-pressed:border-console"
          >
            {label} · {taka(amount)}
          </Button>
        ))}
      </div>
      <AmountField
        label="Amount received (৳)"
        placeholder="Amount ৳"
        value={typed}
        onChange={setTyped}
      />
      <Select
        label="Paid by"
        value={method}
        onChange={(method) => onDraft({ ...draft, method })}
        options={METHODS}
      />
      <TextField
        aria-label="TrxID or reference"
        placeholder={isByPhone ? "TrxID (from the message) *" : "Reference (optional)"}
        maxLength={MAX_REF_LENGTH}
        value={ref}
        onChange={(ref) => onDraft({ ...draft, ref })}
      />
      <TextField
        aria-label="Note"
        placeholder="Note (optional) — e.g. sent from 017…, screenshot in WhatsApp"
        maxLength={MAX_PAYMENT_NOTE}
        value={note}
        onChange={(note) => onDraft({ ...draft, note })}
      />
      <p className="text-console-muted text-xs">
        Check the money in the bKash / Nagad / bank account first. Your name is saved as the team
        member who approved it.
      </p>
      <Problem text={problem} />
      <FormButtons busy={busy} onClose={onClose} closeText="Close">
        Save{amountBdt > 0 && ` ${taka(amountBdt)}`}
      </FormButtons>
    </form>
  );
}
