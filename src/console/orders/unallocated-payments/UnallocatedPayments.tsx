/*
 * Gathers the money that still needs a decision in one box: payments without an order, then orders
 * with a late report, then payments that were sent back. Each row saves its own steps and passes
 * the outcome up through report, and a single notice above the lists shows it. The parent owns
 * whether the box is open. A closed box with nothing to settle isn't shown at all.
 */
import { useNow } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { counted } from "../../../lib/words";
import { unallocatedBdt } from "../../../order/incoming-payment";
import { missedPayments } from "../../../order/late-report";
import { useSentBackPayments, useUnallocatedPayments } from "../../../order/live-payments";
import type { Order } from "../../../order/order";
import { DeskNotice, type Report, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { WorkBox } from "../../../staff/kit/WorkBox";
import { MissedPayment } from "./MissedPayment";
import { SentBackPayment } from "./SentBackPayment";
import { UnallocatedPayment } from "./UnallocatedPayment";

type UnallocatedPaymentsProps = {
  orders: readonly Order[];
  canManage: boolean;
  /**
   * Also decides whether the box stays on the page when nothing is left in it.
   */
  isOpen: boolean;
  onToggle: () => void;
};

/** Payments without an order, and late payment reports without a payment. */
export function UnallocatedPayments({
  orders,
  canManage,
  isOpen,
  onToggle,
}: UnallocatedPaymentsProps) {
  const now = useNow();
  const { rows: payments } = useUnallocatedPayments();
  // Worked out from the orders that were passed in, so a late report on an order outside them
  // doesn't appear.
  const missed = missedPayments(orders);
  // Kept here and not in the rows: a row can leave the list once its step is saved, and its
  // message would go with it.
  const [message, report] = useDeskMessage();
  // Two payments and one late report count as 3, but the sum beside the count covers the two
  // payments only. Sent-back payments don't count, so they alone don't bring up a closed box.
  const count = payments.length + missed.length;
  // Stay open after the last one, so that staff can still undo it.
  if (count === 0 && !isOpen) return null;
  return (
    <WorkBox
      summary={
        <>
          <b>{count === 0 ? "No money" : counted(count, "payment")} without an order</b>
          {payments.length > 0 && ` · ${taka(sumOf(payments, unallocatedBdt))}`}
        </>
      }
      isOpen={isOpen}
      onToggle={onToggle}
    >
      <DeskNotice message={message} onClose={() => report(null)} />
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2 empty:hidden">
        {payments.map((payment) => (
          <UnallocatedPayment
            key={payment.id}
            payment={payment}
            orders={orders}
            now={now}
            canManage={canManage}
            report={report}
          />
        ))}
        {missed.map((order) => (
          <MissedPayment
            key={order.id}
            order={order}
            now={now}
            canManage={canManage}
            report={report}
          />
        ))}
      </ul>
      <SentBackPayments now={now} canManage={canManage} report={report} />
    </WorkBox>
  );
}

type SentBackPaymentsProps = Pick<UnallocatedPaymentsProps, "canManage"> & {
  now: number;
  report: Report;
};

/**
 * A component of its own, so that its hook isn't run while the box above returns null.
 */
function SentBackPayments(props: SentBackPaymentsProps) {
  const { rows } = useSentBackPayments();
  // Without rows this is false, which React draws as nothing, so no empty list remains.
  return (
    rows.length > 0 && (
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-1 text-console-muted">
        {rows.map((payment) => (
          <SentBackPayment key={payment.id} payment={payment} {...props} />
        ))}
      </ul>
    )
  );
}
