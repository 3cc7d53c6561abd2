/*
 * Shows an order from top to bottom as a customer needs it: status, amounts, ways to pay,
 * tracking, photos and money that goes back. The order is read live by its id, and the payment
 * boxes are derived from its current state on each render. The helpers for unpaid orders work on
 * lists, so the single order is wrapped in one.
 */
import { ownValue } from "../../lib/records";
import { useV4Order } from "../../order/live-orders";
import { moneyBack } from "../../order/money-back";
import { isOpenToWallet, paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { OrderMoneyLine } from "../../order/paying/OrderMoneyLine";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { WalletPayBox } from "../../order/paying/WalletPayBox";
import { WeighInNotice } from "../../order/paying/WeighInNotice";
import { CustomsHoldNote } from "../../order/progress/CustomsHoldNote";
import { OrderTrackingSteps } from "../../order/progress/OrderTracking";
import { PhotosOfYourParcel } from "../../order/progress/ParcelPhotos";
import { isAt, PAID_ORDER_STATUSES, V4_ORDER_STATUS_LABELS } from "../../order/status";

/** The order that a quote has become: how to pay for it, then where it stands. */
export function AcceptedOrderBox({ orderId }: { orderId: string }) {
  const { value: order } = useV4Order(orderId);
  // Renders nothing as long as there is no order to show, whether it is still loading or can't be
  // read.
  if (!order) return null;
  const { status } = order;
  const money = moneyBack(order);
  // Such an order is paid through a payment service, not by hand.
  const byHand = status === "awaiting_shurjopay" ? [] : [order];
  // An empty list leaves no order to pay here, while the status and amounts above still appear.
  const { held, payable, begun } = splitUnpaidOrders(byHand);
  // Narrows only what the wallet box gets. The same orders stay in `payable`, so one order can be
  // offered for both wallet payment and a reported payment.
  const fromWallet = payable.filter(isOpenToWallet);
  return (
    <div className="grid gap-3">
      {status !== "awaiting_bkash_confirmation" && (
        <p role="status" className="font-semibold">
          Order status: {ownValue(V4_ORDER_STATUS_LABELS, status) ?? status}
        </p>
      )}
      <OrderMoneyLine order={order} />
      {held.length > 0 && <CustomsHoldNote count={held.length} />}
      <WalletPayBox orders={fromWallet} />
      {paymentsFor([...payable, ...begun]).map((payment) => (
        <PayReportBox key={payment.orderIds[0]} {...payment} />
      ))}
      {isAt(PAID_ORDER_STATUSES, order) && <OrderTrackingSteps order={order} />}
      <WeighInNotice order={order} />
      <PhotosOfYourParcel order={order} />
      {money && <MoneyBackBox money={money} />}
    </div>
  );
}
