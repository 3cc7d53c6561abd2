import { BadgeCheck, Hourglass } from "lucide-react";
import { CONTACT_INFO } from "../../../base/contact-info";
import { formatShortDate } from "../../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatWeekdayTime } from "../../../lib/time-text";
import { auctionPaymentDueAt } from "../../../order/delivery-details";
import { isCodOrder } from "../../../order/payment-methods";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { shipByDeadline } from "../fulfilment";
import { codSummary } from "../parcel";
import { StepButton } from "./StepButton";
import { StepCard } from "./StepCard";
import type { StepProps } from "./step-props";

/** The payment isn't confirmed, so the seller must not ship yet. */
export function UnpaidStep({ order }: StepProps) {
  const isCod = isCodOrder(order);
  const dueAt = auctionPaymentDueAt(order);
  return (
    <StepCard
      tone="amber"
      Icon={Hourglass}
      title={
        isCod
          ? "Do not ship yet — Zemora is confirming by phone"
          : "Do not ship yet — waiting for payment"
      }
    >
      {isCod ? (
        <p>
          This is a <b>Cash on Delivery</b> order. Zemora calls the buyer first to make sure the
          order is real. You get an email and a notification once it is confirmed, and the buyer’s
          delivery details appear here.
        </p>
      ) : (
        <p>
          Zemora is collecting the buyer’s payment. You get an email and a notification the moment
          it is confirmed, and the buyer’s delivery details appear here.
        </p>
      )}
      {dueAt && (
        <p>
          The winner must pay by <b>{formatWeekdayTime(dueAt)}</b>. If they don’t, Zemora can offer
          the lot to the next bidder.
        </p>
      )}
      <p>
        <b>Meanwhile:</b> make sure the item is on your shelf and in good condition. If it is out of
        stock, tell Zemora now on{" "}
        <ExternalLink href={CONTACT_INFO.bdWhatsAppHref} className="underline">
          WhatsApp
        </ExternalLink>
        .
      </p>
    </StepCard>
  );
}

/** The seller can start packing. */
export function ConfirmedStep({ order, parcel, moves }: StepProps) {
  const isCod = isCodOrder(order);
  const cash = codSummary(...parcel);
  const shipBy = <b>{formatShortDate(shipByDeadline(order))}</b>;
  return (
    <StepCard
      tone="green"
      Icon={BadgeCheck}
      title={isCod ? "Order confirmed — start packing" : "Payment confirmed — start packing"}
    >
      {isCod && cash ? (
        <p>
          Zemora confirmed this order with the buyer by phone. The buyer pays the courier{" "}
          <b>{taka(cash.collectBdt)}</b> in cash on delivery. Please pack and hand it to the courier
          by {shipBy}.
        </p>
      ) : (
        <p>
          {cash ? (
            <>
              The buyer has paid a part and pays the courier the rest,{" "}
              <b>{taka(cash.collectBdt)}</b>, in cash.
            </>
          ) : (
            "Zemora has the buyer’s money."
          )}{" "}
          Please pack and hand this order to the courier by {shipBy}. Shipping on time keeps your
          Seller Health green.
        </p>
      )}
      <ol className="ml-5 grid list-decimal gap-1">
        <li>
          Tap <b>Start packing</b> — the buyer sees you are working on it.
        </li>
        <li>Follow the packing checklist that appears.</li>
        <li>
          Book the courier with <b>{cash ? `COD ${taka(cash.collectBdt)}` : "৳0"}</b>
          {isCod && " (the full order total)"} and add the tracking number.
        </li>
      </ol>
      <StepButton moves={moves} to="processing">
        Start packing
      </StepButton>
    </StepCard>
  );
}
