/*
 * Finds the number that a refund should go to, by looking up the order's latest payment reference
 * among the payments that came in. If a sender turns up, it shows channel, TrxID and number, and
 * says so when that is not the buyer's number. Otherwise it names the buyer and tells staff to
 * ask.
 */
import { isSamePhone } from "../../../lib/phone";
import { usePaymentsWith } from "../../../order/live-payments";
import type { Order } from "../../../order/order";
import { activePayments, normalizeTrxId, paymentMethodKeyLabel } from "../../../order/payments";

/** Refunds go back to the number that paid, no matter who asks for them. */
export function PaymentSender({ order }: { order: Order }) {
  const { payments, paymentApproval, bkashTrxId, buyerName, buyerPhone } = order;
  // Uses || and not ??, so an empty reference on the last active payment also falls through to the
  // approval's TrxID, then to the one on the order.
  const last = activePayments(payments).at(-1)?.ref || paymentApproval?.trxId || bkashTrxId;
  const [payment] = usePaymentsWith(normalizeTrxId(last)).rows;
  if (!payment?.sender) {
    return (
      <p className="wrap-anywhere">
        For <b>{[buyerName || "Guest", buyerPhone].filter(Boolean).join(" · ")}</b>. No message
        tells from which number it came: ask before you send it.
      </p>
    );
  }
  const { channel, trxId, sender } = payment;
  return (
    <p className="wrap-anywhere">
      It came by {paymentMethodKeyLabel(channel)} {trxId} from <b>{sender}</b>, for{" "}
      {buyerName || "Guest"}
      {!isSamePhone(sender, buyerPhone) && ", which is not the buyer’s number"}.
    </p>
  );
}
