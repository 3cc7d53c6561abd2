/*
 * Shows one lot to staff: its state, both prices, the top bidder and the buttons that its status
 * allows. The top bidder's request is sought first among the requests passed in, and loaded by id
 * only if it isn't there. Actions go to the parent as steps, and the parent reports how they went.
 */
import { mainSiteUrl } from "../../../../base/app-links";
import { auctionPaths } from "../../../../base/paths";
import { BidCountdown } from "../../../../japan-bids/BidCountdown";
import type { BidRequest } from "../../../../japan-bids/bid-request";
import { LotThumb } from "../../../../japan-bids/LotThumb";
import { useBidRequestsById } from "../../../../japan-bids/live-bid-requests";
import { auctionSourceLabel } from "../../../../japan-bids/marketplace";
import type { LiveLotStep } from "../../../../japan-bids/operations";
import type { ZemBidLot } from "../../../../japan-bids/zem-bid-lot";
import { formatDhakaDateTime24h } from "../../../../lib/dhaka-dates";
import { formatYenRounded } from "../../../../lib/money";
import { cutText } from "../../../../lib/words";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { ActionLink } from "../../../../staff/kit/ActionLink";

/**
 * One label for each status, used as it stands while there is no result to add.
 */
const STATES = { live: "Live", closed: "Closed — bid in Japan", hidden: "Hidden", ended: "Ended" };

/**
 * A result is added only to closed and ended lots; live and hidden ones keep their plain label.
 * Closed lots then lose the call to bid in Japan, as the outcome is known. An ended lot with a
 * result written a_b reads "Ended (a b)"; only the first underscore is replaced.
 */
function lotState({ status, result }: Pick<ZemBidLot, "status" | "result">): string {
  if (!result || status === "live" || status === "hidden") return STATES[status];
  return `${status === "closed" ? "Closed" : STATES.ended} (${result.replace("_", " ")})`;
}

type StaffLotRowProps = {
  lot: ZemBidLot;
  /** The open and recent ones. */
  requests: readonly BidRequest[];
  /**
   * Hides the buttons that change a lot; the link to its page stays for everyone.
   */
  canManage: boolean;
  onStep: (step: LiveLotStep) => Promise<boolean>;
};

export function StaffLotRow({ lot, requests, canManage, onStep }: StaffLotRowProps) {
  const { key, title, source, lotId, status, real, bidders, closeAtMs } = lot;
  // The winner's bid goes before the leader's, so a decided lot shows who won. The empty string
  // stands for a lot with neither.
  const topId = lot.winnerBidId ?? lot.leaderBidId ?? "";
  const current = requests.find(({ id }) => id === topId);
  // A hook has to run on each render, so it gets an empty list, not a skipped call, when the
  // request is already at hand.
  const earlier = useBidRequestsById(current ? [] : [topId]);
  const top = current ?? earlier.get(topId);
  // Both the lot id and the source must match, as an id is only compared within its own
  // marketplace. Only the requests passed in are counted, so one that is missing from them doesn't
  // show up here.
  const waiting = requests.filter(
    (request) =>
      request.lotId === lotId && request.source === source && request.status === "awaiting_deposit",
  ).length;

  // Asks first, because this takes the lot away from customers. If staff decline, no step is sent.
  function takeOff() {
    if (window.confirm(`Take "${cutText(title, 60)}" off Zem Bid?`))
      return onStep({ action: "hide", key });
  }

  return (
    <li className="flex flex-wrap items-center gap-3 py-3 first:pt-0 last:pb-0">
      <LotThumb photo={lot.images[0] ?? ""} size={56} />
      <div className="min-w-0 flex-1 basis-60 tabular-nums">
        <p className="truncate font-semibold text-console-heading">{title}</p>
        <p>
          {auctionSourceLabel(source)} · <b>{lotState(lot)}</b> · Zemora{" "}
          {formatYenRounded(lot.zemPriceJpy)} · Japan {formatYenRounded(real.currentPriceJpy)} (
          {real.bids} bids) · {bidders} bidder{bidders === 1 ? "" : "s"}
          {waiting > 0 && ` · ${waiting} waiting for deposit`}
        </p>
        <p className="wrap-anywhere text-console-muted">
          {top && (
            <>
              Top: <b>{top.buyerName}</b> max <b>{formatYenRounded(top.maxBidJpy)}</b> ·{" "}
            </>
          )}
          {status === "live" ? (
            <>
              Closes <BidCountdown endsAtMs={closeAtMs} /> ({formatDhakaDateTime24h(closeAtMs)})
            </>
          ) : (
            `Ends ${formatDhakaDateTime24h(lot.endsAtMs)}`
          )}
        </p>
      </div>
      <div className="flex flex-wrap gap-2">
        <ActionLink to={mainSiteUrl(auctionPaths.japanLot(key))}>Page</ActionLink>
        {canManage && (status === "live" || status === "closed") && (
          <ActionButton onClick={() => onStep({ action: "refresh", key })}>Re-read</ActionButton>
        )}
        {canManage && status === "live" && <ActionButton onClick={takeOff}>Take off</ActionButton>}
      </div>
    </li>
  );
}
