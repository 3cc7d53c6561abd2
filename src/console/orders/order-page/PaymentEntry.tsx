/*
 * Shows one recorded payment and, where allowed, the form to undo it. The parent decides which
 * entry has its form open and is told when that changes; the form keeps its own reason and problem
 * text. Undoing checks the reason, asks the server to void the payment, and closes the form and
 * passes the result up when that succeeded.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import {
  type OrderPayment,
  paymentMethodKeyLabel,
  validateUndoPaymentReason,
} from "../../../order/payments";
import { MAX_REASON_LENGTH } from "../../../order/staff-actions";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { Problem } from "../../../widgets/FormError";
import { TextField } from "../../../widgets/TextField";
import { adminOrderAction } from "../rules/admin-order-action";

/**
 * The entry doesn't hold its own open state. It asks through onUndoing, and the parent answers
 * with isUndoing, which keeps a single form open across the list.
 */
type PaymentEntryProps = {
  orderId: string;
  payment: OrderPayment;
  number: number;
  canUndo: boolean;
  isUndoing: boolean;
  onUndoing: (isUndoing: boolean) => void;
  onUndone: (text: string) => void;
};

/** A payment. A mistaken one stays in the list, crossed out. */
export function PaymentEntry(props: PaymentEntryProps) {
  const { orderId, payment, number, canUndo, isUndoing, onUndoing, onUndone } = props;
  const { amountBdt, method, atMs, ref, by, note, voided } = payment;
  // Missing facts are dropped before joining, so no stray dots appear between the others.
  const facts = [formatDateTime(atMs), ref, by && `by ${by}`, note];
  const look = voided ? "border-dashed text-console-muted" : "";
  return (
    <li className={`grid grid-cols-1 gap-1 rounded-[9px] border border-line p-2.5 ${look}`}>
      <p className="flex justify-between gap-3 font-semibold">
        <span>
          Payment {number} · {paymentMethodKeyLabel(method)}
        </span>
        <span className={`tabular-nums ${voided ? "line-through" : ""}`}>{taka(amountBdt)}</span>
      </p>
      <p className="break-words text-console-muted text-xs">{facts.filter(Boolean).join(" · ")}</p>
      {voided && (
        <p className="break-words text-xs">
          Undone by {voided.by} · {formatDateTime(voided.atMs)} — {voided.reason}
        </p>
      )}
      {canUndo && !isUndoing && (
        <button
          type="button"
          onClick={() => onUndoing(true)}
          className="min-h-9 justify-self-start text-xs underline underline-offset-2"
        >
          Undo — entered by mistake
        </button>
      )}
      {canUndo && isUndoing && (
        <UndoPayment
          orderId={orderId}
          payment={payment}
          onClose={() => onUndoing(false)}
          onUndone={onUndone}
        />
      )}
    </li>
  );
}

/**
 * Takes its types from the entry's props, so the two can't drift apart. Closing is reduced to a
 * call without arguments.
 */
type UndoPaymentProps = Pick<PaymentEntryProps, "orderId" | "payment" | "onUndone"> & {
  onClose: () => void;
};

function UndoPayment({ orderId, payment, onClose, onUndone }: UndoPaymentProps) {
  // The draft is keyed by payment id, so a reason typed for one payment doesn't turn up under
  // another.
  const [reason, setReason] = useDraftText(`undo ${payment.id}`);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const undo = () =>
    run(async () => {
      // The reason is checked before anything is sent. Setting the problem in both cases also
      // clears the text of an earlier failed try.
      const mistake = validateUndoPaymentReason(reason);
      setProblem(mistake ?? "");
      if (mistake) return;
      // Spaces around the reason are removed just for the request; the field keeps what was typed.
      const request = { paymentId: payment.id, reason: reason.trim() };
      const answer = await adminOrderAction(orderId, { action: "void_payment", ...request });
      // On failure the form stays open with the reason in it, so staff can try again.
      if (!answer.ok) return setProblem(answer.reason);
      const { undone = "Payment undone", statusNow = "" } = answer.data;
      // The server's answer tells whether the undo moved the order back. Any status that begins
      // with "awaiting" adds the sentence; an answer without a status adds none.
      const isBack = statusNow.startsWith("awaiting");
      const back = isBack
        ? " Less than half is paid now, so the order is back to “waiting for payment”."
        : "";
      // Close before reporting, so the form is already on its way out when the parent shows the
      // result.
      onClose();
      onUndone(`${undone}.${back} The customer was not messaged.`);
    });

  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and reload the page.
        event.preventDefault();
        undo();
      }}
      className="grid grid-cols-1 gap-2"
    >
      <TextField
        aria-label="Why undo"
        placeholder='Why? e.g. "entered twice — customer paid once"'
        autoFocus
        maxLength={MAX_REASON_LENGTH}
        value={reason}
        onChange={setReason}
      />
      <Problem text={problem} />
      <FormButtons busy={busy} onClose={onClose} closeText="Keep it">
        Undo {taka(payment.amountBdt)}
      </FormButtons>
    </form>
  );
}
