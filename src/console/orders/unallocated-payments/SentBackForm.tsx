/*
 * Records the TrxID of money that staff have already returned outside this form; nothing is
 * transferred from here. The typed text is kept as a draft, and the save goes through
 * recordPaymentSentBack. A failed save leaves the form open.
 */
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { type IncomingPayment, unallocatedBdt } from "../../../order/incoming-payment";
import { MIN_REF_LENGTH } from "../../../order/staff-actions";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { TextField } from "../../../widgets/TextField";
import { recordPaymentSentBack } from "./payment-steps";

type SentBackFormProps = { payment: IncomingPayment; report: Report; onClose: () => void };

/** Records that a payment was returned to its sender because nobody knows what it was for. */
export function SentBackForm({ payment, report, onClose }: SentBackFormProps) {
  // The payment's id is part of the key, so a TrxID typed for one payment doesn't turn up in the
  // form of another.
  const [refTrx, setRefTrx] = useDraftText(`sent back ${payment.id}`);
  const { busy, run } = useBusy();
  // Counts what is still without an order, as a part of the payment may already be placed.
  const sum = taka(unallocatedBdt(payment));
  const save = () =>
    run(async () => {
      // Without “as const” TypeScript would widen the action to any string.
      const step = { paymentId: payment.id, action: "sent_back", refTrx } as const;
      const answer = await recordPaymentSentBack(step);
      // Reported in both cases, but closed only on success, so that staff can try again with the
      // same TrxID.
      report(toMessage(answer, `${sum} recorded as sent back.`));
      if (answer.ok) onClose();
    });
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        save();
      }}
      className={panelClass()}
    >
      <p>
        Send {sum} back to {payment.sender || "the account that it came from"} first. Whoever asks
        for this payment then reads when it went back.
      </p>
      <TextField
        label="TrxID of what you sent"
        placeholder="e.g. 8KQ2M71LXA"
        autoFocus
        maxLength={60}
        value={refTrx}
        onChange={setRefTrx}
      />
      <FormButtons busy={busy} disabled={refTrx.trim().length < MIN_REF_LENGTH} onClose={onClose}>
        {sum} was sent back
      </FormButtons>
    </form>
  );
}
