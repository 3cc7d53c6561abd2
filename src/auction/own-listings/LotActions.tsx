import { Link } from "react-router";
import { auctionPaths, withQuery } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { useV4Order } from "../../order/live-orders";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ConfirmButton } from "../../widgets/ConfirmButton";
import { Problem } from "../../widgets/FormError";
import type { AuctionListing } from "../auction-listing";
import { acceptAuctionTopBid } from "../place-bid";
import { CancelLot } from "./CancelLot";
import { submitDraft } from "./submit-draft";
import { type RowActions, useRowActions } from "./use-row-actions";

type ActionProps = { lot: AuctionListing; actions: RowActions };

/** The seller's possible actions on a lot, depending on its status. */
export function LotActions({ lot }: { lot: AuctionListing }) {
  const actions = useRowActions();
  const { status, bidCount } = lot;
  const hasBids = status === "open" && bidCount > 0;
  const canCancel = ["draft", "pending_review", "open"].includes(status) && bidCount === 0;
  const hasEnded = status === "expired_unsold" || status === "cancelled";
  return (
    <div className="grid grid-cols-1 gap-2">
      {status === "draft" && <HowToChange lot={lot} />}
      {status === "pending_review" && <HeldBack lot={lot} />}
      {hasEnded && <p className="text-muted">{howEnded(lot)}</p>}
      <div data-step={`${status} ${hasBids}`} className="flex flex-wrap gap-2 empty:hidden">
        {status === "draft" && <SubmitButton lot={lot} actions={actions} />}
        {hasBids && <AcceptButton lot={lot} actions={actions} />}
        {status === "open" && (
          <Link to={auctionPaths.lot(lot.id)} className={buttonClass("plain", "small")}>
            View
          </Link>
        )}
        {canCancel && <CancelLot lot={lot} actions={actions} />}
        {hasEnded && (
          <Link
            to={withQuery(auctionPaths.sell, { relist: lot.id })}
            className={buttonClass("plain", "small")}
          >
            Relist
          </Link>
        )}
        {status === "sold" && <FinishSale lot={lot} actions={actions} />}
      </div>
      <Problem text={actions.problem} />
      {hasBids && !actions.problem && (
        <p className="text-muted text-xs">Has bids — only Zemora can cancel it now.</p>
      )}
    </div>
  );
}

function howEnded({ status, endedReason }: AuctionListing): string {
  if (status === "cancelled") return "Cancelled.";
  return endedReason === "reserve_not_met"
    ? "Bidding ended below your reserve price."
    : "No bids were placed before this lot closed.";
}

/** A draft can't be edited, so the seller creates a new lot from it. */
function HowToChange({ lot: { askSeller, moderationFlags } }: { lot: AuctionListing }) {
  const change = askSeller?.text ?? moderationFlags.join(" ");
  return change ? (
    <p className="rounded-card bg-warning-tint p-3 wrap-anywhere">
      <b>Zemora asks you to change:</b> {change} Cancel this listing, then relist it with the
      change.
    </p>
  ) : (
    <p className="text-muted text-xs">
      To finish or change a draft, cancel it and then relist it: the form is filled in from it.
    </p>
  );
}

/** Why staff have to review the lot first. */
const HeldBack = ({ lot: { moderationFlags } }: { lot: AuctionListing }) =>
  moderationFlags.length > 0 && (
    <p className="rounded-card bg-info-tint p-3 wrap-anywhere">
      <b>Zemora is checking this lot:</b> {moderationFlags.join(" ")}
    </p>
  );

const SubmitButton = ({ lot, actions: { act, stateOf } }: ActionProps) => (
  <BusyButton
    {...stateOf("submit")}
    size="small"
    busyText="Submitting…"
    onClick={() => act("submit", () => submitDraft(lot))}
  >
    Submit for Review
  </BusyButton>
);

const AcceptButton = ({ lot, actions: { act, stateOf } }: ActionProps) => (
  <ConfirmButton
    disabled={stateOf("accept").disabled}
    look={buttonClass("action", "small")}
    keepLook={buttonClass("plain", "small")}
    question="This sells the lot to the highest bidder now. Nobody can bid any more."
    confirmText={`Yes, sell for ${formatTaka(lot.currentBidBdt)}`}
    busyText="Closing…"
    keepText="Keep it open"
    onConfirm={() => act("accept", () => acceptAuctionTopBid(lot))}
  >
    Accept {formatTaka(lot.currentBidBdt)} & close
  </ConfirmButton>
);

/** Offers to create a sold lot's order if it is missing. It has the same id as the lot. */
function FinishSale({ lot, actions: { act, stateOf } }: ActionProps) {
  const { value: order, loading, failed } = useV4Order(lot.id);
  if (order || loading || failed) return null;
  return (
    <BusyButton
      {...stateOf("finish")}
      size="small"
      busyText="Retrying…"
      onClick={() => act("finish", () => acceptAuctionTopBid(lot))}
    >
      Finish this sale (order missing)
    </BusyButton>
  );
}
