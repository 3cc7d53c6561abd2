/*
 * Renders one order as a slip, reading everything from the order it is given and keeping no state
 * of its own. The top shows what was bought and how far it has come, MoneyBox shows the amounts,
 * and address and shipping follow. Missing text mostly becomes a dash, so the layout stays the
 * same for an order that has not been shipped or has no category. The amounts shown are stored on
 * the order or worked out by the shared order helpers; nothing is summed here.
 */
import { formatTakaSigned, formatTakaRounded as taka } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import { itemWithOption } from "../../../order/item-with-option";
import type { Order } from "../../../order/order";
import { feeOf } from "../../../order/order-money";
import { orderPaymentLabel } from "../../../order/payment-methods";
import { hasSeller } from "../../../order/seller-money";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { orderStyle, RETURN_STYLE } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { serviceOf } from "../../../staff/orders/on-board";
import { priceAdditions } from "../rules/price-additions";

type OrderSlipProps = { order: Order; sellerName: (sellerId: string) => string };

/** Contents, address and progress of an order. */
export function OrderSlip({ order, sellerName }: OrderSlipProps) {
  // Tracking may be absent before shipping, which is why each read below uses optional chaining.
  // Return status and buyer note get no placeholder: their elements are left out when empty.
  const { returnStatus, tracking, buyerNote } = order;
  // The hasSeller check comes first because sellerId is looked up just for orders that have one.
  // The rest are named after the kind: "proxy" gives "Zemora (Proxy)" and every other kind gives
  // "Zemora (Bid)".
  const seller = hasSeller(order)
    ? sellerName(order.sellerId)
    : `Zemora (${order.kind === "proxy" ? "Proxy" : "Bid"})`;
  return (
    <>
      <div>
        <p className="flex flex-wrap items-center gap-2">
          <KindPill kind={serviceOf(order)} />
          <Pill {...orderStyle(order)} />
          {returnStatus && <Pill label={`Return: ${returnStatus}`} {...RETURN_STYLE} />}
          <span className="text-console-muted">Placed {formatDateTime(order.createdAt)}</span>
        </p>
        <p className="mt-2 font-bold text-base text-console-heading">{itemWithOption(order)}</p>
        <p className="text-console-muted">
          {order.category || "—"} · Qty {order.quantity} · Seller: {seller}
        </p>
      </div>
      <MoneyBox order={order} />
      <section>
        <h3 className="text-console-heading">Deliver to</h3>
        <p className="font-semibold">{order.buyerName || "—"}</p>
        <p>{order.buyerPhone}</p>
        <p className="whitespace-pre-line">
          {order.buyerAddress || "No address on this order yet."}
        </p>
        {buyerNote && (
          <p className="mt-1 rounded-[9px] bg-warning-tint px-3 py-2">Note: {buyerNote}</p>
        )}
      </section>
      <section>
        <h3 className="text-console-heading">Shipping</h3>
        <DetailRow label="Shipped" value={formatDateTime(tracking?.shippedAt)} />
        <DetailRow label="Delivered" value={formatDateTime(tracking?.deliveredAt)} />
        <DetailRow
          label="Carrier / tracking"
          value={
            tracking?.trackingNumber
              ? `${tracking.carrierName} ${tracking.trackingNumber}`.trim()
              : "—"
          }
        />
      </section>
    </>
  );
}

function MoneyBox({ order }: { order: Order }) {
  const { sellerDiscountBdt, zemoraDiscountBdt, discountBdt, couponCodes } = order;
  // The general discount gets a row just when neither coupon amount is set. With a store coupon of
  // 50 and discountBdt also 50, this is 0 and the slip shows one row of 50; with both coupons at 0
  // and discountBdt 30, it shows "Discount" with 30.
  const otherDiscountBdt = sellerDiscountBdt || zemoraDiscountBdt ? 0 : discountBdt;
  // The label doubles as the React key, so labels must stay distinct. Rows whose amount is not
  // above zero are dropped when drawn.
  const discounts: [string, number][] = [
    ["Store coupon", sellerDiscountBdt],
    ["Zemora coupon", zemoraDiscountBdt],
    ["Discount", otherDiscountBdt],
  ];
  // Null means there is no fee to show and hides the row. A fee of 0 still gets its row, so
  // compare with null and not by truthiness.
  const feeBdt = feeOf(order);
  return (
    <section className="rounded-2xl border border-line px-4 py-2">
      <DetailRow label="Item subtotal" value={taka(order.subtotalBdt)} />
      {discounts.map(
        ([label, amountBdt]) =>
          amountBdt > 0 && <DetailRow key={label} label={label} value={`−${taka(amountBdt)}`} />,
      )}
      {priceAdditions(order).map(([label, amountBdt]) => (
        <DetailRow key={label} label={label} value={formatTakaSigned(amountBdt)} />
      ))}
      <DetailRow label="Buyer pays" value={taka(order.totalBdt)} strong />
      <hr className="my-1 border-line" />
      {/* Not printed: the slip goes to the buyer, and these amounts are between Zemora and the seller. */}
      <div className="print:hidden">
        {feeBdt !== null && <DetailRow label="Zemora fee" value={taka(feeBdt)} />}
        {hasSeller(order) && (
          <DetailRow label="Seller payout" value={taka(order.sellerPayoutBdt)} />
        )}
      </div>
      {couponCodes.length > 0 && <DetailRow label="Coupons" value={couponCodes.join(", ")} />}
      <DetailRow label="Payment" value={inEnglish(orderPaymentLabel(order))} />
    </section>
  );
}
