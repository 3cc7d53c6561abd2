/*
 * Shows which number an order's latest payment came from, and points out when that is not the
 * buyer's. If no sender is found it shows nothing.
 */
import { isSamePhone } from "../../../lib/phone";
import { usePaymentsWith } from "../../../order/live-payments";
import type { Order } from "../../../order/order";
import { activePayments, normalizeTrxId, paymentMethodKeyLabel } from "../../../order/payments";

/** Money goes back to the number that it came from, whoever asks for it. */
export function WhereItCameFrom({ order }: { order: Order }) {
  const { payments, paymentApproval, bkashTrxId, buyerPhone } = order;
  // Each || skips empty text too: last active payment, then the approval, then the TrxID on the
  // order.
  const last = activePayments(payments).at(-1)?.ref || paymentApproval?.trxId || bkashTrxId;
  const [payment] = usePaymentsWith(normalizeTrxId(last)).rows;
  if (!payment?.sender) return null;
  const { channel, trxId, sender } = payment;
  return (
    <p className="wrap-anywhere">
      It came by {paymentMethodKeyLabel(channel)} {trxId} from <b>{sender}</b>
      {!isSamePhone(sender, buyerPhone) && ", which is not the buyer’s number"}.
    </p>
  );
}
