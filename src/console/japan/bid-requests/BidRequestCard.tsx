/*
 * Draws one bid request as a card: title and status, price and deposit facts, notices for special
 * situations, then the actions and the details that can be unfolded. The card owns the two states
 * its parts share, the note and whether the details are open. BidDetails edits the note,
 * BidActions sends it and has it cleared after success. The notices are worked out from the
 * request on each render, and only the line for a win also looks up the final order.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftText } from "../../../base/use-draft-state";
import { BidCountdown } from "../../../japan-bids/BidCountdown";
import { BidStatusChip } from "../../../japan-bids/BidStatusChip";
import { endsSoon, isAboveMax, isBidding } from "../../../japan-bids/bid-desk";
import {
  type BidRequest,
  bidRequestNeedsStaff,
  isInCustomerBidding,
} from "../../../japan-bids/bid-request";
import { isOpenBid, isRefundHeld } from "../../../japan-bids/bid-steps";
import { LotThumb } from "../../../japan-bids/LotThumb";
import { auctionSourceLabel } from "../../../japan-bids/marketplace";
import { formatTakaRounded, formatYenRounded } from "../../../lib/money";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { useV4Order } from "../../../order/live-orders";
import { orderShortRef } from "../../../order/order-ref";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { QUEUE_TEXT_CLASS, QueueCard } from "../../../staff/kit/QueueCard";
import { PickRow, RowTitle } from "../../../staff/kit/QueueRows";
import { TypedMoneyWarning } from "../../money/TypedMoneyWarning";
import { BidActions } from "./BidActions";
import { BidDetails } from "./BidDetails";

/** Colours of the left edge. The first match applies. */
const EDGES: [color: string, applies: (request: BidRequest) => boolean][] = [
  ["#2563EB", bidRequestNeedsStaff],
  ["#DC2626", isAboveMax],
  ["#B91C1C", ({ status }) => status === "active"],
  ["#10B981", ({ status }) => status === "won"],
  ["#EC4899", ({ refundDue }) => refundDue],
];

/**
 * A won request with a refund due gets the green of "won", because that test stands before the one
 * for refunds. Grey is left for requests that match nothing.
 */
const edgeOf = (request: BidRequest): string =>
  EDGES.find(([, applies]) => applies(request))?.[0] ?? "#D1D5DB";

/**
 * The page uses the same function to find the card a link asks for, so both have to build the
 * element ID here.
 */
export const bidRequestCardId = (requestId: string): string => `bid-${requestId}`;

type BidRequestCardProps = {
  request: BidRequest;
  /** Other customers who want the same lot. */
  rivals: string;
  /** The part of a due refund that only a member of the team has entered. */
  typedBdt: number;
  /**
   * The page's shared clock, used to tell running auctions from ended ones.
   */
  now: number;
  canManage: boolean;
  /** True when a notification links to this card. */
  isFocused: boolean;
  isPicked: boolean;
  /**
   * Takes the ID instead of the request, so the list can pass one function to all cards.
   */
  onPick: (id: string, isPicked: boolean) => void;
  /** Called when staff start working on the request. */
  onUse: (request: BidRequest) => void;
};

/** A customer's bid with the details that staff need, and all actions. */
export function BidRequestCard({
  request,
  rivals,
  typedBdt,
  now,
  canManage,
  isFocused,
  isPicked,
  onPick,
  onUse,
}: BidRequestCardProps) {
  const { id, title, buyerPhone, source, categoryLabel } = request;
  // Kept here and not in BidDetails, which is removed when the card folds. A typed note therefore
  // survives folding and is still sent with the next action.
  const [note, setNote] = useDraftText(`bid note ${id}`);
  // Null means that nobody has used the toggle yet. After the first click the choice of staff
  // counts.
  const [isOpened, setIsOpened] = useState<boolean | null>(null);
  // A card linked from a notification starts unfolded. One click stores false, and it then stays
  // folded although it is still focused.
  const hasDetails = isOpened ?? isFocused;
  return (
    <QueueCard
      id={bidRequestCardId(id)}
      edge={edgeOf(request)}
      isFocused={isFocused}
      isPicked={isPicked}
      isFolded={!hasDetails}
    >
      <div className="flex gap-3">
        {canManage && (
          <PickRow name={title} checked={isPicked} onChange={(checked) => onPick(id, checked)} />
        )}
        <LotThumb photo={request.imageUrl} size={60} />
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <RowTitle title={title} isNew={bidRequestNeedsStaff(request)} />
            <BidStatusChip bid={request} />
          </div>
          <BidFacts request={request} now={now} />
          <p className="mt-1">
            {[buyerPhone || "no phone", auctionSourceLabel(source), categoryLabel]
              .filter(Boolean)
              .join(" · ")}
          </p>
          <BidNotices request={request} typedBdt={typedBdt} />
          {rivals && isBidding(request) && (
            <p className="mt-1 font-medium text-console-heading">
              Wanted by {rivals} as well. Zemora can win it for one of them only.
            </p>
          )}
        </div>
      </div>
      <BidActions
        request={request}
        canManage={canManage}
        onUse={() => onUse(request)}
        note={note}
        onNoteSent={() => setNote("")}
        hasDetails={hasDetails}
        onDetails={() => setIsOpened(!hasDetails)}
      />
      {hasDetails && (
        <BidDetails request={request} canManage={canManage} note={note} onNote={setNote} />
      )}
    </QueueCard>
  );
}

/**
 * Sums up people, prices, time and deposit in one wrapping line. An auction whose end equals now
 * counts as ended. The countdown gets only the end time, so it doesn't depend on the page's clock.
 */
function BidFacts({ request, now }: { request: BidRequest; now: number }) {
  const { buyerName, endsAtMs, depositBdt, depositPaid } = request;
  // Used twice: it colours the current price and adds the warning at the end of the line.
  const isTooHigh = isAboveMax(request);
  // The refund is the whole deposit, so one formatted sum serves for both texts.
  const deposit = formatTakaRounded(depositBdt);
  return (
    <p className="mt-1 flex flex-wrap gap-x-4 gap-y-1 tabular-nums">
      <span>{buyerName || "Customer"}</span>
      <span>
        Max <b className="text-console-heading">{formatYenRounded(request.maxBidJpy)}</b>
      </span>
      <span>
        Now{" "}
        <b className={isTooHigh ? "text-live" : "text-console-heading"}>
          {formatYenRounded(request.currentPriceJpy)}
        </b>{" "}
        ({request.bids} bids)
      </span>
      {endsAtMs > now ? (
        <span className={endsSoon(request, now) ? "font-extrabold text-live" : ""}>
          <BidCountdown endsAtMs={endsAtMs} />
        </span>
      ) : (
        <span>Ended {timeAgo(endsAtMs, now)}</span>
      )}
      <span>
        Deposit {deposit} {depositPaid ? "✅" : "— not paid"}
      </span>
      {request.refundDue && <b className="text-[#9D174D]">Refund {deposit} due</b>}
      {isTooHigh && <b className="text-live">Above the max — ask to raise</b>}
    </p>
  );
}

/**
 * Each notice has its own condition, so several can show together. The one about a held refund
 * keeps staff from sending money that the customer has already moved to the wallet.
 */
function BidNotices({ request, typedBdt }: Pick<BidRequestCardProps, "request" | "typedBdt">) {
  // A wanted max is only a wish until the rest of the deposit has come. Until then BidFacts goes
  // on showing maxBidJpy as the limit, and the link leads to the deposit's order.
  const { status, depositBdt, depositOrderId, wantedMaxJpy } = request;
  return (
    <>
      <TypedMoneyWarning typedBdt={typedBdt} before="refund it" />
      {isRefundHeld(request) && (
        <p className="mt-1 font-medium text-console-heading">
          The customer has taken {formatTakaRounded(depositBdt)} into the wallet: don’t send it any
          more. Have you sent it already? The customer can use it when you say no, or from{" "}
          {formatDateTime(request.heldUntilMs)}.
        </p>
      )}
      {isBidding(request) && isInCustomerBidding(request) && (
        <p className="mt-1 font-medium text-console-heading">
          Customers still bid on this lot here. The highest of them goes to Japan after that.
        </p>
      )}
      {wantedMaxJpy && isOpenBid(request) && (
        <p className="mt-1 font-medium text-console-heading tabular-nums">
          Wants a max of {formatYenRounded(wantedMaxJpy)}, once{" "}
          <Link to={consolePaths.order(depositOrderId)} className="underline">
            the rest of the deposit
          </Link>{" "}
          has come.
        </p>
      )}
      {status === "won" && <WonLine request={request} />}
    </>
  );
}

/**
 * Shows the price, the total and what is still to pay. The sums come from the request itself and
 * fall back to 0; the order only decides whether the debt is mentioned.
 */
function WonLine({ request }: { request: BidRequest }) {
  const { wonPriceJpy, finalTotalBdt, finalDueBdt, finalOrderId } = request;
  const { value: order } = useV4Order(finalOrderId);
  // Without a loaded order the customer is taken to owe the money, so the debt isn't hidden by
  // mistake. With a total of 25,000 and 20,000 due, the line names both until the order is loaded
  // and has left the unpaid statuses; then only the total remains.
  const isOwed = !order || isAt(UNPAID_ORDER_STATUSES, order);
  return (
    <p className="mt-1 font-medium text-success tabular-nums">
      Won at {formatYenRounded(wonPriceJpy ?? 0)} — total {formatTakaRounded(finalTotalBdt ?? 0)}
      {isOwed && `, customer owes ${formatTakaRounded(finalDueBdt ?? 0)}`}
      {finalOrderId && ` (order ${orderShortRef(finalOrderId)})`}.
    </p>
  );
}
