/*
 * Shows one order in a drawer, with the slip as its body and the actions in its footer. A payment
 * check comes above the slip while an order that is not cash on delivery still has to be paid and
 * the member may manage. Both places that act on the order report through the same message state,
 * which the status line in the footer reads out.
 */
import { useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { orderShortRef } from "../../../order/order-ref";
import { isCodOrder } from "../../../order/payment-methods";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { PaymentToApprove } from "../payment-check/PaymentToApprove";
import { useColleaguesMoney } from "../rules/use-colleagues-money";
import { DrawerActions } from "./DrawerActions";
import { OrderSlip } from "./OrderSlip";

type OrderSummaryDrawerProps = {
  order: Order;
  /**
   * When false, the payment check is left out and DrawerActions gets mayCancel as false; the slip
   * itself stays the same.
   */
  canManage: boolean;
  sellerName: (sellerId: string) => string;
  onClose: () => void;
};

/** Summary of an order. Printed, it is the slip for the parcel. */
export function OrderSummaryDrawer({
  order,
  canManage,
  sellerName,
  onClose,
}: OrderSummaryDrawerProps) {
  // Shared by DrawerActions and PaymentToApprove, so the later report replaces the earlier one. It
  // wins over the news below, which appears while this is still an empty string.
  const [message, setMessage] = useState("");
  const news = useColleaguesMoney(order);
  // Decides two things at once: whether cancelling is offered and whether the payment check can
  // appear. An unpaid cash on delivery order can therefore be cancelled here but shows no payment
  // check.
  const mustBePaidNow = isAt(UNPAID_ORDER_STATUSES, order);
  return (
    <AdminDrawer
      open
      onClose={onClose}
      title={
        <span>
          Order <span className="font-mono">{orderShortRef(order.id)}</span>
        </span>
      }
      footer={
        <>
          <DrawerActions order={order} mayCancel={canManage && mustBePaidNow} onDone={setMessage} />
          <p role="status" className="wrap-anywhere w-full empty:hidden">
            {message || news}
          </p>
        </>
      }
    >
      <div className="wrap-anywhere grid grid-cols-1 gap-4">
        {canManage && mustBePaidNow && !isCodOrder(order) && (
          <section className="grid grid-cols-1 gap-2 print:hidden">
            <h3 className="text-console-heading">
              Payment check — {taka(orderMoney(order).dueBdt)} due
            </h3>
            <PaymentToApprove order={order} onDone={setMessage} />
          </section>
        )}
        <OrderSlip order={order} sellerName={sellerName} />
      </div>
    </AdminDrawer>
  );
}
