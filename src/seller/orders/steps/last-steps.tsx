import { CircleCheckBig, CircleX, PartyPopper } from "lucide-react";
import { Link } from "react-router";
import { olderPaths, sellerPaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { endedUnpaid } from "../../../order/order-money";
import { isReturnOpen } from "../../../order/return-request";
import { cashSettlementText, codSummary, earningText } from "../parcel";
import { YenPayout } from "../YenPayout";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";
import { TrackingLine } from "./TrackingLine";

/** The buyer has the parcel, and can still request a return. */
export function DeliveredStep({ order, parcel }: StepProps) {
  const cash = codSummary(...parcel);
  return (
    <StepCard tone="green" Icon={PartyPopper} title="Delivered — great job">
      {order.japanSale ? (
        <p>
          The buyer has the item. <YenPayout order={order} />
        </p>
      ) : cash ? (
        <p>
          The courier pays you the <b>{taka(cash.collectBdt)}</b> cash they collected. Your earning
          is <b>{taka(cash.earningBdt)}</b>; {cashSettlementText(cash)}
        </p>
      ) : (
        <p>
          The buyer has 7 days to report a problem. If nothing comes up, the order completes and{" "}
          <b>{earningText(...parcel)}</b> is added to your earnings.
        </p>
      )}
      <TrackingLine order={order} />
      {parcel.some(({ returnStatus }) => isReturnOpen(returnStatus)) ? (
        <p>
          The buyer wants to send something back. See{" "}
          <Link to={sellerPaths.returns} className="underline">
            Returns
          </Link>
          .
        </p>
      ) : (
        <p className="text-muted text-sm">
          Tip: a short thank-you message in chat is the easiest way to get a 5-star review.
        </p>
      )}
    </StepCard>
  );
}

export const CompletedStep = ({ order }: StepProps) => (
  <StepCard tone="green" Icon={CircleCheckBig} title={`Completed — ${earningText(order)} earned`}>
    <p>
      This order is finished. See the money in{" "}
      <Link to={sellerPaths.finance} className="underline">
        Finance
      </Link>{" "}
      and payouts in{" "}
      <Link to={olderPaths.payouts} className="underline">
        Payouts
      </Link>
      .
    </p>
  </StepCard>
);

export const EndedStep = ({ order }: StepProps) =>
  endedUnpaid(order) ? (
    <StepCard tone="red" Icon={CircleX} title="Not delivered">
      <p>
        The buyer has paid nothing. Once you have the item back, put it on the shelf and update your
        stock.
      </p>
    </StepCard>
  ) : order.status === "refunded" ? (
    <StepCard tone="red" Icon={CircleX} title="Refunded to the buyer">
      <p>
        Zemora refunded the buyer. If the item is coming back to you, Zemora will tell you when.
      </p>
    </StepCard>
  ) : (
    <StepCard tone="red" Icon={CircleX} title="Cancelled — do not ship">
      <p>
        If you have not shipped it, put the item back on the shelf and update your stock. Already
        shipped? WhatsApp Zemora right away with the tracking number.
      </p>
    </StepCard>
  );
