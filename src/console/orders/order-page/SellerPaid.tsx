/*
 * Shows the seller's payment in one of two ways. An order with a Japan sale gets a single row in
 * yen, taken from the sale and the staff notes; other orders get a row in taka for each payout
 * that includes them. Both drop empty facts before joining the rest with dots, and show nothing if
 * there is no payment.
 */
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { useOrderStaffNotes } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { usePayoutsOfOrder } from "../../../seller/live-payouts";
import { isCodFeeCollection } from "../../../seller/payout";
import { DetailRow } from "../../../staff/kit/DetailRow";

/** When the seller was paid for the order, and with which reference. */
export const SellerPaid = ({ order }: { order: Order }) =>
  order.japanSale ? <PaidInYen order={order} /> : <PaidInTaka order={order} />;

function PaidInYen({ order: { id, japanSale } }: { order: Order }) {
  const isPaid = japanSale?.payout === "paid";
  // A hook must run on every render, so an unpaid sale passes an empty id instead of skipping the
  // call. The early return has to stay below it.
  const noted = useOrderStaffNotes(isPaid ? id : "").value;
  if (!isPaid) return null;
  const [payment] = noted?.handPayments ?? [];
  const facts = [
    formatYenRounded(japanSale.sellerNetJpy),
    japanSale.paidAt > 0 && formatDateTime(japanSale.paidAt),
    payment?.by && `by ${payment.by}`,
    payment?.refTrx,
  ];
  return <DetailRow label="Seller paid" value={facts.filter(Boolean).join(" · ")} />;
}

/**
 * The amount is shown without its sign; the label tells in which direction the money went.
 */
const PaidInTaka = ({ order: { id } }: { order: Order }) =>
  usePayoutsOfOrder(id).rows.map((payout) => (
    <DetailRow
      key={payout.id}
      label={isCodFeeCollection(payout) ? "Seller paid its fees" : "Seller paid"}
      value={[
        formatTakaRounded(Math.abs(payout.amountBdt)),
        payout.orderIds.length > 1 && `for ${payout.orderIds.length} orders`,
        payout.createdAt > 0 && formatDateTime(payout.createdAt),
        payout.trxId || payout.note,
      ]
        .filter(Boolean)
        .join(" · ")}
    />
  ));
