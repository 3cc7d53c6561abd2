/*
 * Chooses the sections below the progress bar for the winner's current step. `DealStepSections`
 * switches on the step it is given and passes the live order down, so a change in the order can
 * swap the sections without any state kept here. From shipping onwards, whatever is left to pay
 * comes before the other sections, since a cost can still be added after the first payment.
 * Opening and closing the address form is left to the parent through `onEdit`.
 */
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { hasDeliveryDetails, isPaidWithoutAddress } from "../../order/delivery-details";
import type { Order } from "../../order/order";
import { paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { WeighInNotice } from "../../order/paying/WeighInNotice";
import { canBeReceived } from "../../order/receipt";
import { OrderReturnControl } from "../../order/returns/OrderReturnControl";
import { OrderReviewBox } from "../../shop/reviews/OrderReviewBox";
import type { AuctionDealStep } from "../deal-step";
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
  /**
   * Null when there is no deadline to show, which includes a payment that is being checked.
   */
  dueAt: number | null;
  /** Opens or closes the form for the delivery details. */
  onEdit: (open: boolean) => void;
};

/**
 * The step can differ from the order's own: the parent passes "details" while the winner edits the
 * address of an unpaid order.
 */
export function DealStepSections({ order, title, step, dueAt, onEdit }: DealStepSectionsProps) {
  const { t, say } = useLang();
  switch (step) {
    case "cancelled":
      return (
        <DealSection title={t("This win was cancelled", "এই কেনাটি বাতিল হয়েছে")}>
          <p>{say(whyCancelled(order))}</p>
        </DealSection>
      );
    // Cancelling is possible only when details are already saved. Without them there is no later
    // step to go back to, so the form gets no cancel handler.
    case "details":
      return (
        <DeliveryDetailsForm
          order={order}
          onSaved={() => onEdit(false)}
          onCancel={hasDeliveryDetails(order) ? () => onEdit(false) : undefined}
        />
      );
    // This is the one step in which the address card gets a change handler. After payment the card
    // is shown without one.
    case "payment":
      return (
        <>
          <DeliveryDetailsCard order={order} onChange={() => onEdit(true)} />
          <PaySection order={order} title={title} dueAt={dueAt} />
        </>
      );
    case "shipping":
      // The step function doesn't send a paid order back to "details", so the missing address is
      // caught here, before the text that says the seller is preparing the item.
      if (isPaidWithoutAddress(order)) return <AddressMissing order={order} />;
      return (
        <>
          <RestToPay order={order} />
          <DealSection
            title={t(
              "Payment confirmed — the seller is preparing your item",
              "পেমেন্ট কনফার্ম হয়েছে — বিক্রেতা প্যাক করছেন",
            )}
          >
            <p>
              {t(
                "Zemora has confirmed your payment and asked the seller to ship. You'll get a notification here as soon as it is shipped.",
                "আপনার পেমেন্ট পেয়েছি, বিক্রেতাকে পণ্য পাঠাতে বলেছি। পাঠানো হলেই এখানে নোটিফিকেশন পাবেন।",
              )}
            </p>
          </DealSection>
          <DeliveryDetailsCard order={order} />
        </>
      );
    // The parcel is shown as soon as this step is reached, but the receipt section waits for
    // `canBeReceived`. A lot from Japan that is still on its way to the office there has the first
    // without the second.
    case "receive":
      return (
        <>
          <RestToPay order={order} />
          <ShipmentSection order={order} />
          {canBeReceived(order) && <ReceiptSection order={order} />}
        </>
      );
    // Takes the two remaining steps, "rate" and "done". They share one section and differ only in
    // its wording.
    default:
      return (
        <>
          <RestToPay order={order} />
          <Completed order={order} isRated={step === "done"} />
        </>
      );
  }
}

/** The form for a missing address. The normal sections return once it is saved. */
function AddressMissing({ order }: { order: Order }) {
  // The save handler below does nothing, because this form isn't opened by `isEditing`. It
  // disappears when the live order arrives with an address and `isPaidWithoutAddress` turns false.
  const { t } = useLang();
  return (
    <>
      <RestToPay order={order} />
      <DealSection
        title={t(
          "Payment confirmed — where should the seller send it?",
          "পেমেন্ট কনফার্ম হয়েছে — কোথায় পাঠাব?",
        )}
      >
        <p>
          {t(
            "Your item can't be shipped yet: we still need your delivery details.",
            "ডেলিভারি ঠিকানা পেলেই পণ্যটি পাঠানো যাবে।",
          )}
        </p>
      </DealSection>
      <DeliveryDetailsForm order={order} onSaved={() => {}} onCancel={undefined} />
    </>
  );
}

function whyCancelled({ cancelReason, status }: Order): Sentence {
  // The reason is tested before the status, so an overdue payment gets its own explanation
  // whatever the status says.
  if (cancelReason === "payment_overdue") {
    return {
      en: "Payment was not completed by the deadline, so Zemora cancelled this win. The lot may go to the next bidder.",
      bn: "সময়মতো পেমেন্ট না হওয়ায় কেনাটি বাতিল হয়েছে। লটটি পরের বিডারকে দেওয়া হতে পারে।",
    };
  }
  // Any status other than "refunded" ends in the general text, so the winner reads a sentence even
  // when the reason is unknown.
  return status === "refunded"
    ? {
        en: "This order was refunded. Contact Zemora if you have any questions about the refund.",
        bn: "এই অর্ডারের টাকা ফেরত দেওয়া হয়েছে। রিফান্ড নিয়ে প্রশ্ন থাকলে আমাদের জানান।",
      }
    : {
        en: "Zemora cancelled this order. Contact Zemora if you have any questions.",
        bn: "অর্ডারটি বাতিল হয়েছে। প্রশ্ন থাকলে আমাদের জানান।",
      };
}

/** The rest due, for instance a delivery cost that staff added after the payment. */
const RestToPay = ({ order }: { order: Order }) => (
  <>
    {paymentsFor(splitUnpaidOrders([order]).begun).map((payment) => (
      <PayReportBox key={payment.orderIds[0]} {...payment} />
    ))}
    <WeighInNotice order={order} />
  </>
);

/**
 * The review box and the return control are rendered both before and after rating, so a rated
 * order keeps them.
 */
function Completed({ order, isRated }: { order: Order; isRated: boolean }) {
  const { t } = useLang();
  return (
    <DealSection
      title={
        isRated
          ? t("Deal complete", "কেনা সম্পন্ন")
          : t("Deal complete — please rate the seller", "কেনা সম্পন্ন — বিক্রেতাকে রেটিং দিন")
      }
    >
      <p>
        {isRated
          ? t(
              "You received the item and rated the seller. Thank you for using Zem Auction.",
              "পণ্য পেয়েছেন, বিক্রেতাকে রেটিংও দিয়েছেন। Zem Auction থেকে কেনার জন্য ধন্যবাদ।",
            )
          : t(
              "Thank you for confirming you received the item. Your rating helps other bidders trust this seller.",
              "পণ্য পেয়েছেন জানানোর জন্য ধন্যবাদ। আপনার রেটিং দেখে অন্যরাও এই বিক্রেতাকে চিনতে পারবেন।",
            )}
      </p>
      <MessageSellerLink order={order} />
      <OrderReviewBox order={order} />
      <OrderReturnControl order={order} />
    </DealSection>
  );
}
