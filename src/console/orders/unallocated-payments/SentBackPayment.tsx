/*
 * Shows one returned payment, with who sent it back and when, and lets staff who may manage
 * payments take that record back. Undoing changes the record only, and the outcome goes to the
 * desk's notice.
 */
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import type { IncomingPayment } from "../../../order/incoming-payment";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { recordPaymentSentBack } from "./payment-steps";

type SentBackPaymentProps = {
  payment: IncomingPayment;
  now: number;
  canManage: boolean;
  report: Report;
};

/** Shown for a day, so that staff can undo a mistake. */
export function SentBackPayment({ payment, now, canManage, report }: SentBackPaymentProps) {
  const { busy, run } = useBusy();
  const { id, trxId, sentBack } = payment;
  // The rest reads sentBack, so a payment without it shows nothing. The check follows useBusy
  // because hooks must run on every render.
  if (!sentBack) return null;
  const undo = () =>
    run(async () => {
      // The line isn't removed here; it goes when the parent no longer passes this payment.
      const answer = await recordPaymentSentBack({ paymentId: id, action: "undo_sent_back" });
      report(toMessage(answer, `${trxId} is back in this list.`));
    });
  return (
    <li className="flex flex-wrap items-center justify-between gap-x-3">
      <span className="wrap-anywhere min-w-0">
        {taka(sentBack.amountBdt)} of {trxId} sent back by {sentBack.by} · {sentBack.refTrx} ·{" "}
        {timeAgo(sentBack.at, now)}
      </span>
      {canManage && (
        <button type="button" disabled={busy} onClick={undo} className="min-h-9 underline">
          Undo — it was not sent
        </button>
      )}
    </li>
  );
}
