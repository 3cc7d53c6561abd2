/*
 * Shows the seller a parcel that is under way, in one of two forms. A sale in Japan goes to the
 * office there, so its card only informs. Other parcels go straight to the buyer, and their card
 * lets the seller record progress through the shared `moves`, with an extra question before
 * delivery is recorded.
 */
import { MapPinned } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../../base/lang";
import { focusForm } from "../../../lib/focus";
import { useMediaQuery } from "../../../lib/hooks";
import { mayMove, V4_ORDER_STATUS_LABELS, WITH_COURIER_STATUSES } from "../../../order/status";
import { buttonClass } from "../../../widgets/button-class";
import { sellerStatusLabel } from "../status-words";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";
import { TrackingLine } from "./TrackingLine";

/** The parcel is with the courier. */
export const OnTheWayStep = (props: StepProps) =>
  props.order.japanSale ? <ToOfficeStep {...props} /> : <ToBuyerStep {...props} />;

/**
 * Has no buttons, because the seller has nothing to record here; the title and the text change
 * once the office has dealt with the item.
 */
function ToOfficeStep({ order }: StepProps) {
  const { t } = useLang();
  // The recorded payout decides the wording. OnTheWayStep has already checked that `japanSale` is
  // set; without it the optional chain would give undefined, which differs from any string and
  // would count as arrived.
  const hasArrived = order.japanSale?.payout !== "";
  return (
    <StepCard
      tone="blue"
      Icon={MapPinned}
      title={
        hasArrived
          ? t("Checked by the Zemora Japan office", "Zemora-র জাপান অফিস দেখে নিয়েছে")
          : t("On the way to the Zemora Japan office", "Zemora-র জাপান অফিসে যাচ্ছে")
      }
    >
      <p>
        {hasArrived
          ? t(
              "Your part is done: Zemora Japan sends the item on to the buyer.",
              "আপনার কাজ শেষ। ক্রেতার কাছে এখন Zemora পাঠাবে।",
            )
          : t(
              "Zemora Japan checks the item, pays you and sends it on to the buyer.",
              "Zemora-র জাপান অফিস পণ্যটি দেখে নেবে, আপনাকে টাকা দেবে, তারপর ক্রেতার কাছে পাঠাবে।",
            )}
      </p>
      <TrackingLine order={order} />
    </StepCard>
  );
}

/**
 * "Mark delivered" changes nothing by itself: it swaps the buttons for a question, and only "Yes,
 * it was delivered" sends the new status. This guards the step because the buyer's return window
 * starts with it. The other status buttons act at once.
 */
function ToBuyerStep({ order, moves }: StepProps) {
  const { t, say } = useLang();
  // Kept only in this component, so the question is closed again after the card is mounted anew.
  // "Not yet" closes it without touching the order.
  const [isAsking, setIsAsking] = useState(false);
  // Affects only the words "on the right" or "below". They are true only as long as the page moves
  // the contact card at this same width.
  const isBeside = useMediaQuery("(min-width: 64rem)");
  // Keeps the courier statuses that the order may move to from its present one. The list can be
  // empty; "Mark delivered" is then the only button and gets the "action" style instead of
  // "plain".
  const next = WITH_COURIER_STATUSES.filter((status) => mayMove(order.status, status));
  // The status buttons take their English text from the general labels, in lower case after
  // "Mark", and their Bangla text from the seller's own labels.
  return (
    <StepCard tone="blue" Icon={MapPinned} title={t("On the way to the buyer", "ক্রেতার কাছে যাচ্ছে")}>
      <p>
        {t(
          `The buyer has the tracking number. Keep an eye on the courier app — if the courier cannot reach the buyer, call or WhatsApp them from the card ${isBeside ? "on the right" : "below"}.`,
          `ক্রেতা ট্র্যাকিং নম্বর পেয়েছেন। কুরিয়ারের অ্যাপে খেয়াল রাখুন। কুরিয়ার ক্রেতাকে না পেলে ${isBeside ? "ডানের" : "নিচের"} কার্ড থেকে তাঁকে ফোন বা WhatsApp করুন।`,
        )}
      </p>
      <TrackingLine order={order} />
      {isAsking ? (
        <fieldset
          ref={focusForm}
          className="grid grid-cols-1 gap-3 rounded-card border border-line bg-white p-4"
        >
          <legend className="sr-only">{t("Confirm delivery", "ডেলিভারি কনফার্ম করুন")}</legend>
          <p>
            {t(
              "Only mark delivered after the courier app shows “Delivered”. The buyer’s 7-day return window starts now.",
              "কুরিয়ারের অ্যাপে “Delivered” দেখালে তবেই চাপুন। এখন থেকে ক্রেতা ৭ দিনের মধ্যে ফেরত দিতে পারবেন।",
            )}
          </p>
          <div className="flex flex-wrap gap-2">
            <StepButton moves={moves} to="delivered">
              {t("Yes, it was delivered", "হ্যাঁ, ডেলিভারি হয়েছে")}
            </StepButton>
            <button
              type="button"
              onClick={() => setIsAsking(false)}
              className={`max-sm:w-full ${buttonClass("plain")}`}
            >
              {t("Not yet", "এখনো হয়নি")}
            </button>
          </div>
        </fieldset>
      ) : (
        <div className="flex flex-wrap gap-2">
          {next.map((status) => (
            <StepButton key={status} moves={moves} to={status}>
              {t(
                `Mark ${V4_ORDER_STATUS_LABELS[status].en.toLowerCase()}`,
                say(sellerStatusLabel(status)),
              )}
            </StepButton>
          ))}
          <button
            type="button"
            disabled={moves.busy}
            onClick={() => setIsAsking(true)}
            className={`max-sm:w-full ${buttonClass(next.length > 0 ? "plain" : "action")}`}
          >
            {t("Mark delivered", "ডেলিভারি হয়েছে")}
          </button>
        </div>
      )}
    </StepCard>
  );
}
