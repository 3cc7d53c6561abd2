/*
 * Offers staff the payments that belong to no order yet and may be the one this order waits for.
 * The live list is narrowed by phone or by sum, and a click hands the whole payment to the parent.
 * Nothing is saved here: the parent decides what to do with the choice, and passes back the ID
 * that marks a button as pressed.
 */
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { isSamePhone } from "../../../lib/phone";
import { timeAgo } from "../../../lib/time-text";
import { type IncomingPayment, unallocatedBdt } from "../../../order/incoming-payment";
import { useUnallocatedPayments } from "../../../order/live-payments";
import type { Order } from "../../../order/order";
import { comparePayment } from "../../../order/payment-verdict";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { Button } from "../../../staff/kit/Button";

/**
 * Further matches are left out; the first ones in the order of the live list are shown.
 */
const SHOWN = 3;

type ArrivedPaymentsProps = {
  order: Order;
  /**
   * The approval form passes the sum of the whole checkout here, not that of one parcel.
   */
  dueBdt: number;
  /** Id of the selected payment. */
  trxId: string;
  onChoose: (payment: IncomingPayment) => void;
};

/** Unassigned payments that look like this order's. A click fills in the form. */
export function ArrivedPayments({ order, dueBdt, trxId, onChoose }: ArrivedPaymentsProps) {
  const now = useNow();
  const { rows } = useUnallocatedPayments();
  // One sign is enough. With ৳4,500 due, ৳2,000 from the buyer's phone is listed, and so is ৳4,500
  // from a stranger's. The sum compared is the part of the payment that is still unassigned.
  const fitting = rows.filter(
    (payment) =>
      isSamePhone(payment.sender, order.buyerPhone) ||
      comparePayment(unallocatedBdt(payment), dueBdt) === "exact",
  );
  if (fitting.length === 0) return null;
  return (
    <div className="grid gap-1.5">
      <p className="font-semibold">Arrived without an order — is it this one?</p>
      <div className="flex flex-wrap gap-2">
        {fitting.slice(0, SHOWN).map((payment) => (
          <Button
            key={payment.id}
            aria-pressed={payment.trxId === trxId}
            onClick={() => onChoose(payment)}
            className="h-auto! min-h-9 whitespace-normal! py-1.5 text-left aria-pressed:border-console"
          >
            <span>
              {formatTakaRounded(unallocatedBdt(payment))} ·{" "}
              {paymentMethodKeyLabel(payment.channel)} {payment.trxId}
              <span className="block font-normal text-console-muted">
                {payment.sender && `from ${payment.sender} · `}
                {timeAgo(payment.atMs, now)}
              </span>
            </span>
          </Button>
        ))}
      </div>
    </div>
  );
}
