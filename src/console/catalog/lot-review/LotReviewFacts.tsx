/*
 * Draws the summary of a lot on its review card: title, place, prices, waiting time, and the
 * reasons why it is held. The wording and the rules for lateness come from lot-list, so the card
 * agrees with the views and tiles built there. Lines about flags, the AI check and an earlier
 * request to the seller appear only when the lot has them.
 */
import type { AuctionListing } from "../../../auction/auction-listing";
import { isListingUnseenByStaff } from "../../../auction/change-lot";
import { LotThumb } from "../../../japan-bids/LotThumb";
import { formatTakaRounded } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { counted, cutText } from "../../../lib/words";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER } from "../../../staff/kit/pill-colors";
import { PickRow, RowTitle } from "../../../staff/kit/QueueRows";
import { flagsText, heldBy, isLate, scheduleText, waitingSince } from "./lot-list";

type LotReviewFactsProps = {
  lot: AuctionListing;
  now: number;
  isPicked: boolean;
  /** Null for members who may only view. */
  onPick: ((isPicked: boolean) => void) | null;
};

/**
 * The checkbox is left out when onPick is null. Ages are measured against the now that is passed
 * in, so the late mark and the times on one card agree.
 */
export function LotReviewFacts({ lot, now, isPicked, onPick }: LotReviewFactsProps) {
  const { title, category, location, condition, images, buyNowPriceBdt } = lot;
  const photos = counted(images.length, "photo");
  // An empty text when the lot has no flags, which also hides the red box and its heading.
  const flags = flagsText(lot);
  // A missing category is spelled out as “No category”, while an empty location or condition
  // simply drops out of the line. A lot without photos passes an empty string to the thumbnail.
  return (
    <>
      <div className="flex gap-3">
        {onPick && (
          <PickRow
            name={title}
            label={title ? `Select ${title}` : "Select lot"}
            checked={isPicked}
            onChange={onPick}
          />
        )}
        <LotThumb photo={images[0] ?? ""} />
        <div className="min-w-0 flex-1">
          <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
            <RowTitle title={title || "Untitled lot"} isNew={isListingUnseenByStaff(lot)} />
            <Pill label="Waiting for review" {...AMBER} />
          </div>
          <p className="mt-1">
            {[category || "No category", location, condition, photos].filter(Boolean).join(" · ")}
          </p>
          <p className="mt-1 flex flex-wrap gap-x-4 gap-y-1 tabular-nums">
            <span>
              Starting bid{" "}
              <b className="text-console-heading">{formatTakaRounded(lot.startingBidBdt)}</b>
            </span>
            {buyNowPriceBdt && <span>Buy-it-now {formatTakaRounded(buyNowPriceBdt)}</span>}
            <span>{scheduleText(lot)}</span>
            <span className={isLate(lot, now) ? "font-bold text-live" : ""}>
              Sent {timeAgo(waitingSince(lot), now)}
            </span>
          </p>
        </div>
      </div>
      {flags && (
        <p className="rounded-card border border-live-line bg-live-tint px-3 py-2 text-live">
          <b>{heldBy(lot)}:</b> {flags}
        </p>
      )}
      <AiLine lot={lot} now={now} />
      {lot.askSeller && (
        <p className="text-console-muted">
          Seller was asked {timeAgo(lot.askSeller.atMs, now)}: “{cutText(lot.askSeller.text, 140)}”
        </p>
      )}
    </>
  );
}

/**
 * Each text finishes the phrase “AI check: …”, so hold reads “AI check: held it”.
 */
const VERDICTS = { approve: "passed", hold: "held it", no_answer: "could not answer" };

function AiLine({ lot: { moderationAi: ai }, now }: { lot: AuctionListing; now: number }) {
  // A lot without an AI check gets no line at all.
  if (!ai) return null;
  // Parts that don't apply become false and are filtered out before joining. A held lot with
  // photosChecked set and checkedAtMs 0 reads “AI check: held it · photos + text”. With no_answer,
  // nothing is said about what was checked.
  const facts = [
    `AI check: ${VERDICTS[ai.verdict]}`,
    ai.verdict !== "no_answer" && (ai.photosChecked ? "photos + text" : "text only"),
    ai.checkedAtMs > 0 && timeAgo(ai.checkedAtMs, now),
  ];
  return <p className="text-console-muted">{facts.filter(Boolean).join(" · ")}</p>;
}
