import { hasDeliveryDetails, isPaidWithoutAddress } from "../../order/delivery-details";
import type { Order } from "../../order/order";
import { paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { WeighInNotice } from "../../order/paying/WeighInNotice";
import { canBeReceived } from "../../order/receipt";
import { OrderReturnControl } from "../../order/returns/OrderReturnControl";
import { OrderReviewBox } from "../../order/reviews/OrderReviewBox";
import type { AuctionDealStep } from "../deal-step";
import { AUCTION_DELIVERY_SERVICE_NAME } from "../lot-delivery";
import { DealSection } from "./DealSection";
import { DeliveryDetailsCard } from "./DeliveryDetailsCard";
import { DeliveryDetailsForm } from "./DeliveryDetailsForm";
import { MessageSellerLink } from "./MessageSellerLink";
import { ReceiptSection, ShipmentSection } from "./ParcelSections";
import { PaySection } from "./PaySection";

type DealStepSectionsProps = {
  order: Order;
  title: string;
  step: AuctionDealStep;
  dueAt: number | null;
  /** Opens the delivery details, or closes them again. */
  onEdit: (open: boolean) => void;
};

export function DealStepSections({ order, title, step, dueAt, onEdit }: DealStepSectionsProps) {
  switch (step) {
    case "cancelled":
      return (
        <DealSection title="This win was cancelled">
          <p>{whyCancelled(order)}</p>
        </DealSection>
      );
    case "details":
      return (
        <DeliveryDetailsForm
          order={order}
          onSaved={() => onEdit(false)}
          onCancel={hasDeliveryDetails(order) ? () => onEdit(false) : undefined}
        />
      );
    case "payment":
      return (
        <>
          <DeliveryDetailsCard order={order} onChange={() => onEdit(true)} />
          <PaySection order={order} title={title} dueAt={dueAt} />
        </>
      );
    case "shipping":
      if (isPaidWithoutAddress(order)) return <AddressMissing order={order} />;
      return (
        <>
          <RestToPay order={order} />
          <DealSection title="Payment confirmed — the seller is preparing your item">
            <p>
              Zemora has confirmed your payment and asked the seller to ship. Your item travels
              through the {AUCTION_DELIVERY_SERVICE_NAME}. You'll get a notification here as soon as
              it is shipped.
            </p>
          </DealSection>
          <DeliveryDetailsCard order={order} />
        </>
      );
    case "receive":
      return (
        <>
          <RestToPay order={order} />
          <ShipmentSection order={order} />
          {canBeReceived(order) && <ReceiptSection order={order} />}
        </>
      );
    default:
      return (
        <>
          <RestToPay order={order} />
          <Completed order={order} isRated={step === "done"} />
        </>
      );
  }
}

/** The form gives way to the usual sections as soon as the address is there. */
const AddressMissing = ({ order }: { order: Order }) => (
  <>
    <RestToPay order={order} />
    <DealSection title="Payment confirmed — where should the seller send it?">
      <p>Your item can't be shipped yet: we still need your delivery details.</p>
    </DealSection>
    <DeliveryDetailsForm order={order} onSaved={() => {}} onCancel={undefined} />
  </>
);

function whyCancelled({ cancelReason, status }: Order): string {
  if (cancelReason === "payment_overdue") {
    return "Payment was not completed by the deadline, so Zemora cancelled this win. The lot may go to the next bidder.";
  }
  return status === "refunded"
    ? "This order was refunded. Contact Zemora if you have any questions about the refund."
    : "Zemora cancelled this order. Contact Zemora if you have any questions.";
}

/** Staff may have added what the delivery costs after the lot was paid. */
const RestToPay = ({ order }: { order: Order }) => (
  <>
    {paymentsFor(splitUnpaidOrders([order]).begun).map((payment) => (
      <PayReportBox key={payment.orderIds[0]} {...payment} />
    ))}
    <WeighInNotice order={order} />
  </>
);

const Completed = ({ order, isRated }: { order: Order; isRated: boolean }) => (
  <DealSection title={isRated ? "Deal complete" : "Deal complete — please rate the seller"}>
    <p>
      {isRated
        ? "You received the item and rated the seller. Thank you for using Zem Auction."
        : "Thank you for confirming you received the item. Your rating helps other bidders trust this seller."}
    </p>
    <MessageSellerLink order={order} />
    <OrderReviewBox order={order} />
    <OrderReturnControl order={order} />
  </DealSection>
);
