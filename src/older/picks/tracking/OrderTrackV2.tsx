/*
 * Shows one order by the number in the address, or asks for the phone digits when no order is open
 * yet. Once there is an order, its status and payment status decide whether the payment form, a
 * banner or neither appears. A reported payment comes back through onPaid, which updates the shown
 * order and hides the form.
 */
import { useState } from "react";
import { useParams } from "react-router";
import { Notice } from "../../../widgets/Notice";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { PicksFrame } from "../PicksFrame";
import { PicksHelp } from "../PicksHelp";
import { isPayable, isReportedPaid, type PicksOrder } from "../picks-order";
import { OrderSummary } from "./OrderSummary";
import { PayBox } from "./PayBox";
import { PhoneCheck } from "./PhoneCheck";
import { PicksOrderChat } from "./PicksOrderChat";
import { PicksOrderTimeline } from "./PicksOrderTimeline";
import { useTrackedOrder } from "./use-tracked-order";

/** The page for tracking and paying an order of the older checkout. */
export function OrderTrackV2() {
  const { orderNumber = "" } = useParams();
  // The key remounts the page when the number changes, so isSubmitted can't carry over from one
  // order to the next.
  return <TrackedOrder key={orderNumber} orderNumber={orderNumber} />;
}

function TrackedOrder({ orderNumber }: { orderNumber: string }) {
  const { order, isOwner, loading, setOpened } = useTrackedOrder(orderNumber);
  // Keeps the form hidden after a report even while the order shown still says "payment_pending".
  const [isSubmitted, setIsSubmitted] = useState(false);
  function onPaid(changes: Partial<PicksOrder>) {
    setIsSubmitted(true);
    // The changes hold the new amounts, method, plan and status, and they replace those of the
    // order on screen.
    if (order) setOpened({ ...order, ...changes });
  }
  return (
    <PicksFrame title={`Track Order ${orderNumber}`} description="Track your Zemora order.">
      {order ? (
        <>
          <header>
            <h1 className="text-lg">Order {order.orderNumber}</h1>
            <p className="text-muted">
              {[order.customer.name, order.customer.mobile].filter(Boolean).join(" · ")}
            </p>
          </header>
          <PicksOrderTimeline status={order.orderStatus} />
          {isPayable(order) && !isSubmitted && <PayBox order={order} onPaid={onPaid} />}
          <PaymentBanner order={order} isSubmitted={isSubmitted} />
          <PicksOrderChat order={order} isOwner={isOwner} />
          <OrderSummary order={order} />
          <PicksHelp />
        </>
      ) : loading ? (
        <WhenLoaded of={{ loading, failed: false }}>{null}</WhenLoaded>
      ) : (
        <PhoneCheck orderNumber={orderNumber} onOpen={setOpened} />
      )}
    </PicksFrame>
  );
}

function PaymentBanner({ order, isSubmitted }: { order: PicksOrder; isSubmitted: boolean }) {
  // The payment status counts as well as isSubmitted, so the banner is still there after a reload.
  if (!isSubmitted && !isReportedPaid(order)) return null;
  // Comes before the success notice, since a cancelled order must not promise that its payment
  // will be verified.
  if (order.orderStatus === "cancelled") {
    return (
      <Notice tone="warning" role="status">
        You reported a payment for this order. Message us below about your money.
      </Notice>
    );
  }
  return (
    <Notice tone="success" role="status">
      {order.paymentStatus === "verified"
        ? "✅ Payment verified."
        : "✅ Payment submitted — we'll verify it shortly."}
    </Notice>
  );
}
