/*
 * Shows one waiting lot with the two decisions staff can take: put it live or send it back with a
 * note. Both go through decide, which hands the action to onDecide and shares one busy flag, so
 * the buttons are blocked together. Opening the note form, the preview, the seller or the details
 * marks the lot as seen. The note is kept here and not in the form, so closing the form doesn't
 * lose it.
 */
import { useState } from "react";
import { Link } from "react-router";
import type { AuctionListing } from "../../../auction/auction-listing";
import {
  approveAuctionListing,
  askSellerToChange,
  isListingUnseenByStaff,
} from "../../../auction/change-lot";
import { auctionPaths, consolePaths } from "../../../base/paths";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { DecisionCard } from "../../../staff/kit/DecisionCard";
import type { Decisions } from "../../../staff/kit/use-decisions";
import { BusyButton } from "../../../widgets/BusyButton";
import { AskSellerForm } from "./AskSellerForm";
import { LotDetails } from "./LotDetails";
import { LotReviewFacts } from "./LotReviewFacts";
import { defaultNote } from "./lot-list";
import { markLotsSeen } from "./mark-lots-seen";

type LotReviewCardProps = {
  lot: AuctionListing;
  now: number;
  canManage: boolean;
  isPicked: boolean;
  onPick: (id: string, isPicked: boolean) => void;
  problem: string;
  onDecide: Decisions["decide"];
};

/**
 * The first match wins. An unseen lot is blue even when it has flags; once seen, it turns red with
 * flags and amber without.
 */
const edgeOf = (lot: AuctionListing): string => {
  if (isListingUnseenByStaff(lot)) return "#2563EB";
  return lot.moderationFlags.length > 0 ? "#DC2626" : "#F59E0B";
};

/**
 * Without canManage there is no checkbox, decision button or note form, and opening things leaves
 * the lot marked as new for those who do decide.
 */
export function LotReviewCard({
  lot,
  now,
  canManage,
  isPicked,
  onPick,
  problem,
  onDecide,
}: LotReviewCardProps) {
  const { id, sellerId } = lot;
  const { busy, run } = useBusy();
  const [isAsking, setIsAsking] = useState(false);
  const [hasDetails, setHasDetails] = useState(false);
  // The draft's key contains the lot's ID, so notes for different lots stay apart. The suggested
  // note is the starting text.
  const { typed, type, forget } = useDraftTexts(`lot ${id}`, { note: defaultNote(lot) });
  // Can be called on each click, since markLotsSeen drops lots that are already seen and then
  // writes nothing.
  const see = () => canManage && markLotsSeen([lot]);

  // The outcome of onDecide picks one of two paths. If it is true, the kept note is forgotten. If
  // it is false, the lot and its note stay, so staff can try again without retyping, and the lot
  // counts as seen.
  const decide = (action: () => Promise<Result>, done: string) =>
    run(async () => {
      if (await onDecide(id, lot.title || "Untitled lot", action, done)) forget();
      // Mark the lot as seen only if it stays in the list. After a decision, a second write to
      // the same record would only slow down the first.
      else see();
    });

  return (
    <DecisionCard
      edge={edgeOf(lot)}
      isPicked={isPicked}
      canManage={canManage}
      viewOnly="View-only access — ask a Master Admin for “manage” on Marketplace to approve."
      problem={problem}
      decision={
        canManage && (
          <>
            <BusyButton
              busy={busy}
              name="approve"
              look={BUTTON_PRIMARY_CLASS}
              onClick={() => decide(() => approveAuctionListing(id), "Live.")}
            >
              Go live now
            </BusyButton>
            <button
              type="button"
              name="ask"
              disabled={busy}
              aria-expanded={isAsking}
              onClick={() => {
                // Runs on closing the form as well as on opening it; the second call finds nothing
                // left to mark.
                see();
                setIsAsking(!isAsking);
              }}
              className={BUTTON_SECONDARY_CLASS}
            >
              Ask seller to fix
            </button>
          </>
        )
      }
    >
      <LotReviewFacts
        lot={lot}
        now={now}
        onPick={canManage ? (picked) => onPick(id, picked) : null}
        isPicked={isPicked}
      />
      {canManage && isAsking && (
        <AskSellerForm
          lot={lot}
          note={typed.note}
          onNote={(note) => type({ note })}
          busy={busy}
          onSend={() => decide(() => askSellerToChange(id, typed.note), "Sent to the seller.")}
          onClose={() => setIsAsking(false)}
        />
      )}
      <div className="flex flex-wrap gap-2">
        <ActionLink to={auctionPaths.lot(encodeURIComponent(id))} onUse={see}>
          Preview lot
        </ActionLink>
        {sellerId && (
          <Link
            to={consolePaths.customer(encodeURIComponent(sellerId))}
            onClick={see}
            className={BUTTON_SECONDARY_CLASS}
          >
            Seller
          </Link>
        )}
        <Button
          aria-expanded={hasDetails}
          onClick={() => {
            see();
            setHasDetails(!hasDetails);
          }}
        >
          {hasDetails ? "Less" : "Details & photos"}
        </Button>
      </div>
      {hasDetails && <LotDetails lot={lot} />}
    </DecisionCard>
  );
}
