/*
 * Tells in words how far an order has come: the shop check before buying, then the purchase, the
 * parcel, the arrival or the reason it left. ToBuyState writes the lines under the card's heading,
 * and WaitingMarks puts lateness and price problems into the heading itself. Both are given the
 * stage by the card, so they agree with its buttons. Smaller parts return nothing when they lack
 * data.
 */
import { formatYenRounded as yen } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { useOrderStaffNotes } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { purchaseJpyOf, purchaseNoteOf } from "../../../order/staff-notes";
import { isWonLot, type JapanBuyRow, paymentProof } from "../../../proxy/buy-row";
import { carrierLabel, japanTrackingUrl } from "../../../proxy/japan-carriers";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { buyableSince, isPriceProblem, type ToBuyStage } from "./to-buy-list";
import { checkStyle, parcelStyle } from "./to-buy-styles";

type ToBuyStateProps = { row: JapanBuyRow; stage: ToBuyStage; now: number };

/**
 * ToBuyState adds "empty:hidden" to this: if none of its parts apply, the paragraph has no
 * children and its margin goes too.
 */
const LINE = "mt-1 flex flex-wrap items-center gap-x-2 gap-y-1 text-console-muted tabular-nums";

/** Progress of the purchase in Japan, and any problems. */
export function ToBuyState({ row, stage, now }: ToBuyStateProps) {
  const { order } = row;
  const { japanPurchase, japanArrivedAt } = order;
  // Splits the view in two: before the purchase the shop's state counts, afterwards the parcel's.
  const isInShop = stage === "approve" || stage === "buy";
  // The notes supply the cost of a purchase and the note of an approval. Neither is expected while
  // approval is pending, so the id is held back then; the hook itself must still run.
  const noted = useOrderStaffNotes(stage === "approve" ? "" : order.id).value;
  return (
    <>
      <p className={`${LINE} empty:hidden`}>
        {isWonLot(order) && <span>Won auction — pay the seller</span>}
        {isInShop && !isWonLot(order) && <ShopCheck row={row} now={now} />}
        {japanPurchase && (
          <span>
            Bought{costText(purchaseJpyOf(order, noted))}
            {japanPurchase.byName && ` by ${japanPurchase.byName}`} {timeAgo(japanPurchase.at, now)}
          </span>
        )}
        {japanArrivedAt > 0 && <span>Arrived {timeAgo(japanArrivedAt, now)}</span>}
      </p>
      {stage === "left" && (
        <p className="mt-1 font-semibold text-console-heading">{endOf(order)}</p>
      )}
      {!isInShop && <ParcelLine order={order} now={now} />}
      {stage === "buy" && (
        <ApprovalLine order={order} note={purchaseNoteOf(order, noted)} now={now} />
      )}
      {isPriceProblem(row) && (
        <p className="mt-1 font-semibold text-live">
          {order.japanBuy?.check === "sold_out"
            ? "Sold out. Find the same item elsewhere, or end the order: its money then goes back."
            : "Dearer than when the customer paid. Decide before buying: absorb it, or ask the customer."}
        </p>
      )}
    </>
  );
}

/** How long an order has been waiting here, and whether its price has changed. */
export const WaitingMarks = ({ row, stage, now }: ToBuyStateProps) => (
  <>
    {stage === "approve" && <LateBadge since={row.order.createdAt} nowMs={now} />}
    {stage === "buy" && <LateBadge since={buyableSince(row)} nowMs={now} />}
    {isPriceProblem(row) && <Pill {...checkStyle(row.order.japanBuy?.check)} />}
  </>
);

/**
 * Brings its own leading space, so that an unknown cost of 0 leaves "Bought by …" without a gap.
 */
const costText = (costJpy: number): string => (costJpy > 0 ? ` for ${yen(costJpy)}` : "");

/** Why the order has left this desk while staff were working on it. */
function endOf({ weighIn, status }: Order): string {
  // With no weigh-in the order ended in another way, so its status has to explain why it left.
  if (!weighIn) return `This order is ${orderStatusStyle(status).label.toLowerCase()}.`;
  // An empty name yields "" here, and the text ends after the weight.
  return `Weighed ${weighIn.chargedKg} kg${weighIn.byName && ` by ${weighIn.byName}`}`;
}

type PartProps = { order: Order; now: number };

function ShopCheck({ row, now }: Pick<ToBuyStateProps, "row" | "now">) {
  const { japanBuy } = row.order;
  // An order that hasn't been checked has no japanBuy. The zeros then hide price, difference and
  // time, and just the pill is left.
  const { livePriceJpy = 0, diffJpy = 0, checkedAt = 0 } = japanBuy ?? {};
  // The sign is written separately and the amount made positive: -300 becomes "−" followed by the
  // yen text for 300. Zero would get a "+", but the difference isn't shown then.
  const difference = `${diffJpy < 0 ? "−" : "+"}${yen(Math.abs(diffJpy))}`;
  // On a price problem the pill is left out here, because WaitingMarks already shows the same one
  // in the heading.
  return (
    <>
      {!isPriceProblem(row) && <Pill {...checkStyle(japanBuy?.check)} />}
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
  // The link needs a number, so a record without one draws no line.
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

function ApprovalLine({ order, note, now }: PartProps & { note: string }) {
  const { purchaseApproval } = order;
  // Tests "by", as toBuyStage does. A won auction lot reaches "buy" without approval and so has no
  // line here.
  if (!purchaseApproval?.by) return null;
  const { byName, at, auto } = purchaseApproval;
  // Used just for an automatic approval that has no note.
  const proof = paymentProof(order) === "wallet" ? "paid from the wallet" : "SMS matched";
  const ago = timeAgo(at, now);
  // The note plays two parts. In an automatic approval it replaces the whole reason, which
  // otherwise reads, for a wallet payment, "paid from the wallet, still for sale". In one by staff
  // it is added in quotation marks, or left out if empty, and a missing name becomes "Staff".
  return (
    <p className="mt-1 text-success">
      {auto
        ? `Approved automatically ${ago} — ${note || `${proof}, still for sale`}.`
        : `Approved by ${byName || "Staff"} ${ago}${note && ` — “${note}”`}.`}
    </p>
  );
}
