import { isWonLot, type JapanBuyRow } from "../../../japan/buy-row";
import { carrierLabel, japanTrackingUrl } from "../../../japan/carriers";
import { formatYenRounded as yen } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { Pill } from "../../../staff/kit/Pill";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { buyableSince, isPriceProblem, type ToBuyStage } from "./to-buy-list";
import { checkStyle, parcelStyle } from "./to-buy-styles";

type ToBuyStateProps = { row: JapanBuyRow; stage: ToBuyStage; now: number };

const LINE = "mt-1 flex flex-wrap items-center gap-x-2 gap-y-1 text-console-muted tabular-nums";

/** What has happened to an order in Japan so far, and what stands in its way. */
export function ToBuyState({ row, stage, now }: ToBuyStateProps) {
  const { order, request } = row;
  const { japanPurchase, japanArrivedAt, createdAt, quantity } = order;
  const isBought = stage === "way" || stage === "weigh";
  const wish = [
    quantity > 1 && `${quantity} pieces`,
    order.variantLabel || request?.variant,
    request?.notes && `“${request.notes}”`,
  ].filter(Boolean);
  return (
    <>
      {wish.length > 0 && (
        <p className="mt-1 font-semibold text-console-heading">{wish.join(" · ")}</p>
      )}
      <p className={LINE}>
        <span>
          {isWonLot(order) ? "Won auction — pay the seller" : `Ordered ${timeAgo(createdAt, now)}`}
        </span>
        {stage === "approve" && <LateBadge since={createdAt} nowMs={now} />}
        {stage === "buy" && <LateBadge since={buyableSince(row)} nowMs={now} />}
        {!isBought && !isWonLot(order) && <ShopCheck order={order} now={now} />}
        {japanPurchase && (
          <span>
            Bought for {yen(japanPurchase.costJpy)} {timeAgo(japanPurchase.at, now)}
          </span>
        )}
        {japanArrivedAt > 0 && <span>Arrived {timeAgo(japanArrivedAt, now)}</span>}
      </p>
      {isBought && <ParcelLine order={order} now={now} />}
      {stage === "buy" && <ApprovalLine order={order} now={now} />}
      {isPriceProblem(row) && (
        <p className="mt-1 font-semibold text-live">
          {order.japanBuy?.check === "sold_out"
            ? "Sold out. Find the same item elsewhere, or refund the customer from the order page."
            : "Dearer than when the customer paid. Decide before buying: absorb it, or ask the customer."}
        </p>
      )}
    </>
  );
}

type PartProps = { order: Order; now: number };

function ShopCheck({ order: { japanBuy }, now }: PartProps) {
  const { livePriceJpy = 0, diffJpy = 0, checkedAt = 0 } = japanBuy ?? {};
  const difference = `${diffJpy < 0 ? "−" : "+"}${yen(Math.abs(diffJpy))}`;
  return (
    <>
      <Pill {...checkStyle(japanBuy?.check)} />
      {livePriceJpy > 0 && (
        <span>
          now {yen(livePriceJpy)}
          {diffJpy !== 0 && ` (${difference})`}
        </span>
      )}
      {checkedAt > 0 && <span>checked {timeAgo(checkedAt, now)}</span>}
    </>
  );
}

function ParcelLine({ order: { japanTracking }, now }: PartProps) {
  if (!japanTracking?.number) return null;
  const { carrier, number, status, lastCheckedAt } = japanTracking;
  return (
    <p className={LINE}>
      <span>{carrierLabel(carrier)}</span>
      <ExternalLink href={japanTrackingUrl(carrier, number)} className="font-semibold underline">
        {number}
      </ExternalLink>
      <Pill {...parcelStyle(status)} />
      {lastCheckedAt > 0 && <span>checked {timeAgo(lastCheckedAt, now)}</span>}
    </p>
  );
}

function ApprovalLine({ order: { purchaseApproval }, now }: PartProps) {
  if (!purchaseApproval?.by) return null;
  const { byName, at, note, auto } = purchaseApproval;
  const ago = timeAgo(at, now);
  return (
    <p className="mt-1 text-success">
      {auto
        ? `Approved automatically ${ago} — ${note || "SMS matched, still for sale"}.`
        : `Approved by ${byName || "Staff"} ${ago}${note && ` — “${note}”`}.`}
    </p>
  );
}
