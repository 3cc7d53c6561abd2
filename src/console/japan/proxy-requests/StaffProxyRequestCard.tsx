/*
 * Draws one request as a card: picture, title, status, a line of facts, the outcome of automatic
 * pricing and the customer's open question. Actions sit below, with the details under them when
 * unfolded. The card itself holds just the unfolded state; picking and use are passed up to the
 * list, and the clock comes in as `now`.
 */
import { useState } from "react";
import { formatTaka, formatYen } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { proxiedImageUrl } from "../../../platform/proxied-image";
import {
  isUnseenProxyRequest,
  isWaitingForStaff,
  type ProxyRequest,
  quotedPrice,
} from "../../../proxy/request";
import { lastActivityMs } from "../../../proxy/request-desk";
import { sampleOf } from "../../../proxy/shop-listing";
import { LateBadge } from "../../../staff/kit/LateBadge";
import { Pill } from "../../../staff/kit/Pill";
import { QUEUE_TEXT_CLASS, QueueCard } from "../../../staff/kit/QueueCard";
import { PickRow, RowTitle } from "../../../staff/kit/QueueRows";
import { RequestActions } from "./RequestActions";
import { RequestDetails } from "./RequestDetails";
import { NEW_REQUEST_COLOR, REQUEST_STATUS_STYLES } from "./request-status-styles";

type StaffProxyRequestCardProps = {
  request: ProxyRequest;
  now: number;
  canManage: boolean;
  isPicked: boolean;
  /**
   * Gets the state wanted after the click, not a request to flip it.
   */
  onPick: (id: string, isPicked: boolean) => void;
  /** Called when staff start working on the request. */
  onUse: (request: ProxyRequest) => void;
};

/** A customer's request with all staff actions. */
export function StaffProxyRequestCard({
  request,
  now,
  canManage,
  isPicked,
  onPick,
  onUse,
}: StaffProxyRequestCardProps) {
  // Kept here because three parts need it: the card's fold, the label of the actions' button and
  // the details. Folding unmounts the details, along with the state of the order panel inside.
  const [hasDetails, setHasDetails] = useState(false);
  const { imageUrl, status, customerQuestion } = request;
  // A title from `sampleOf` goes first, and the request's own title is used if there is none. The
  // same title names the checkbox.
  const title = sampleOf(request)?.title ?? request.productTitle;
  const isNew = isUnseenProxyRequest(request);
  // The edge colour is split off, because the card uses it and the pill gets the remaining style.
  // A new request overrides the edge but keeps its status pill.
  const { edge, ...pill } = REQUEST_STATUS_STYLES[status];
  return (
    <QueueCard edge={isNew ? NEW_REQUEST_COLOR : edge} isPicked={isPicked} isFolded={!hasDetails}>
      <div className="flex gap-3">
        {canManage && (
          <PickRow
            name={title}
            checked={isPicked}
            onChange={(checked) => onPick(request.id, checked)}
          />
        )}
        <span
          data-thumb
          className="size-16 shrink-0 overflow-hidden rounded-[9px] bg-image-surface"
        >
          {imageUrl && (
            <img
              src={proxiedImageUrl(imageUrl)}
              alt=""
              loading="lazy"
              className="size-full object-contain"
            />
          )}
        </span>
        <div className={QUEUE_TEXT_CLASS}>
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <RowTitle title={title} isNew={isNew} />
            <Pill {...pill} />
            {isWaitingForStaff(request) && (
              <LateBadge since={lastActivityMs(request)} nowMs={now} />
            )}
          </div>
          <p className="mt-1 tabular-nums">
            {askedText(request)}
            <span className="text-console-muted"> · {timeAgo(request.createdAt, now)}</span>
          </p>
          <p className="text-console-muted">
            <PricedByItself request={request} />
          </p>
          {status === "clarification_requested" && customerQuestion && (
            <p className="mt-2 rounded-[9px] bg-[#FFF1F2] px-3 py-2">
              <b className="text-console-heading">Customer asks:</b> {customerQuestion}
            </p>
          )}
        </div>
      </div>
      <RequestActions
        request={request}
        canManage={canManage}
        onUse={() => onUse(request)}
        hasDetails={hasDetails}
        onDetails={() => setHasDetails(!hasDetails)}
      />
      {hasDetails && <RequestDetails request={request} now={now} canManage={canManage} />}
    </QueueCard>
  );
}

/**
 * Builds one line from parts that may be missing. Empty texts and `false` are filtered out before
 * joining, so no double dots appear. A `batchSize` of 3 adds "1 of 3 sent together", while 1 adds
 * nothing.
 */
function askedText(request: ProxyRequest): string {
  const { buyerName, buyerPhone, marketplace, jpyPrice, quantity, batchSize } = request;
  return [
    buyerName || "Customer",
    buyerPhone || "no phone",
    marketplace,
    `${formatYen(jpyPrice)} × ${quantity}`,
    priceText(request),
    batchSize > 1 && `1 of ${batchSize} sent together`,
  ]
    .filter(Boolean)
    .join(" · ");
}

function priceText(request: ProxyRequest): string {
  const { estimate } = request;
  const quote = quotedPrice(request);
  // A real quote hides the estimate, so staff see the price that counts now.
  if (quote) return `Quoted ${formatTaka(quote.subtotalBdt)}`;
  if (!estimate) return "";
  // With a null delivery the total shown to the customer was not final, and the line says so.
  const open = estimate.deliveryBdt === null ? " (delivery to confirm)" : "";
  return `Customer saw ${formatTaka(estimate.totalBdt)}${open}`;
}

/** Result of the automatic pricing. */
function PricedByItself({ request: { autoQuote, status } }: { request: ProxyRequest }) {
  // Depends on the automatic result alone, so it stays as the status moves on.
  if (autoQuote?.status === "quoted") return <span>Quoted automatically</span>;
  // The call for help shows only while the request is still pending review; after any other status
  // there is nothing left to price by hand here. A missing `autoQuote` also ends here.
  if (autoQuote?.status !== "needs_admin" || status !== "pending_review") return null;
  return (
    <span className="font-medium text-warning">
      Needs you: {autoQuote.reason || "could not be priced automatically"}
    </span>
  );
}
