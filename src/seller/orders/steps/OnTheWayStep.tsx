import { MapPinned } from "lucide-react";
import { useState } from "react";
import { focusForm } from "../../../lib/focus";
import { useMediaQuery } from "../../../lib/hooks";
import { mayMove, V4_ORDER_STATUS_LABELS, WITH_COURIER_STATUSES } from "../../../order/status";
import { buttonClass } from "../../../widgets/button-class";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";
import { TrackingLine } from "./TrackingLine";

/** The parcel is with the courier. */
export const OnTheWayStep = (props: StepProps) =>
  props.order.japanSale ? <ToOfficeStep {...props} /> : <ToBuyerStep {...props} />;

function ToOfficeStep({ order }: StepProps) {
  const hasArrived = order.japanSale?.payout !== "";
  return (
    <StepCard
      tone="blue"
      Icon={MapPinned}
      title={
        hasArrived ? "Checked by the Zemora Japan office" : "On the way to the Zemora Japan office"
      }
    >
      <p>
        {hasArrived
          ? "Your part is done: Zemora Japan sends the item on to the buyer."
          : "Zemora Japan checks the item, pays you and sends it on to the buyer."}
      </p>
      <TrackingLine order={order} />
    </StepCard>
  );
}

function ToBuyerStep({ order, moves }: StepProps) {
  const [isAsking, setIsAsking] = useState(false);
  const isBeside = useMediaQuery("(min-width: 64rem)");
  const next = WITH_COURIER_STATUSES.filter((status) => mayMove(order.status, status));
  return (
    <StepCard tone="blue" Icon={MapPinned} title="On the way to the buyer">
      <p>
        The buyer has the tracking number. Keep an eye on the courier app — if the courier cannot
        reach the buyer, call or WhatsApp them from the card {isBeside ? "on the right" : "below"}.
      </p>
      <TrackingLine order={order} />
      {isAsking ? (
        <fieldset
          ref={focusForm}
          className="grid grid-cols-1 gap-3 rounded-card border border-line bg-white p-4"
        >
          <legend className="sr-only">Confirm delivery</legend>
          <p>
            Only mark delivered after the courier app shows <b>Delivered</b>. The buyer’s 7-day
            return window starts now.
          </p>
          <div className="flex flex-wrap gap-2">
            <StepButton moves={moves} to="delivered">
              Yes, it was delivered
            </StepButton>
            <button
              type="button"
              onClick={() => setIsAsking(false)}
              className={`max-sm:w-full ${buttonClass("plain")}`}
            >
              Not yet
            </button>
          </div>
        </fieldset>
      ) : (
        <div className="flex flex-wrap gap-2">
          {next.map((status) => (
            <StepButton key={status} moves={moves} to={status}>
              Mark {V4_ORDER_STATUS_LABELS[status].en.toLowerCase()}
            </StepButton>
          ))}
          <button
            type="button"
            disabled={moves.busy}
            onClick={() => setIsAsking(true)}
            className={`max-sm:w-full ${buttonClass(next.length > 0 ? "plain" : "action")}`}
          >
            Mark delivered
          </button>
        </div>
      )}
    </StepCard>
  );
}
