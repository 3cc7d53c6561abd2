/*
 * Shows the bidding on a lot: the price, the bidders, a clock, and one block at the bottom that
 * depends on the visitor. That block is a skeleton while the session or the visitor's bids load,
 * then their own bid if they have one, then the bid button while bidding is open, and otherwise a
 * note on how it ended. The lot comes in as a prop, while the visitor's bids, the pricing and the
 * yen rate come from hooks, so each can change the panel by itself.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, withQuery } from "../../base/paths";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { SECOND_MS } from "../../lib/time";
import { useAuthUser } from "../../platform/session";
import { estimateBid } from "../../pricing/bid-pricing";
import { useEffectiveYenRate, useMasterPricing } from "../../pricing/stored-pricing";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { BidCountdown } from "../BidCountdown";
import { isOpenBid } from "../bid-steps";
import { useMyBidRequests } from "../live-bid-requests";
import { isOpenForBids, type ZemBidLot } from "../zem-bid-lot";
import { OwnBid } from "./OwnBid";

/** Calculates a price including delivery, in Taka; null when it can't be estimated. */
function useDelivered(lot: ZemBidLot) {
  const { pricing } = useMasterPricing();
  const { rate, ready } = useEffectiveYenRate();
  return (priceJpy: number): string | null => {
    // Until the yen rate is ready this is false, so the caller gets null and leaves the Taka price
    // out instead of showing one from an unfinished rate.
    const estimate =
      ready && estimateBid(pricing, priceJpy, lot.category, rate, lot.winnerPaysShipping);
    return estimate ? formatTakaRounded(estimate.totalBdt) : null;
  };
}

/** The bidding among customers, with the visitor's own bid. */
export function LotBidPanel({ lot }: { lot: ZemBidLot }) {
  const { t } = useLang();
  const { user, loading } = useAuthUser();
  const bids = useMyBidRequests(user?.uid);
  // Openness depends on the time as well as on the status: a lot still marked live counts as shut
  // once its closing time has passed. The time from useNow lets the panel move on without a change
  // to the lot.
  const isOpen = isOpenForBids(lot, useNow(10 * SECOND_MS));
  const delivered = useDelivered(lot);
  const { lotId, source, status, zemPriceJpy, finalPriceJpy } = lot;
  // Both the id and the source must match, because an id is tied to its site. A bid that is
  // neither open nor won is passed over, so that customer gets the bid button again, or the end
  // note after closing.
  const own = bids.rows.find(
    (bid) =>
      bid.lotId === lotId && bid.source === source && (isOpenBid(bid) || bid.status === "won"),
  );
  // False before the end, and falsy when an ended lot has no final price. The panel then falls
  // back to the Zemora price and its label. An ended lot with a final price of 12,000 shows "Won
  // in Japan at" with that sum.
  const wonAtJpy = status === "ended" && finalPriceJpy;
  // False for an ended lot and null when no estimate can be made. Both leave out the line with the
  // delivered price.
  const price = status !== "ended" && delivered(zemPriceJpy);
  return (
    <div className="grid gap-4 rounded-card border border-line p-4 md:p-5">
      <div className="tabular-nums">
        <p className="text-muted text-sm">
          {wonAtJpy ? t("Won in Japan at", "জাপানে জেতা দাম") : t("Zemora price", "Zemora দাম")}
        </p>
        <p className="font-bold font-display text-xl">
          {formatYenRounded(wonAtJpy || zemPriceJpy)}
        </p>
        {price && (
          <p className="text-muted text-sm">
            {t(
              `≈ ${price} delivered to Bangladesh at this price`,
              `≈ ${price} এই দামে বাংলাদেশে ডেলিভারিসহ`,
            )}
          </p>
        )}
      </div>
      <dl className="grid grid-cols-2 gap-2">
        <Tile label={t("Bidders", "বিডার")}>{lot.bidders}</Tile>
        <Tile label={t("Top bidder", "শীর্ষ বিডার")}>{lot.leaderMask || lot.winnerMask || "—"}</Tile>
      </dl>
      <TimeTile lot={lot} isOpen={isOpen} />
      {loading || bids.loading ? (
        <Skeleton className="h-11" />
      ) : own ? (
        <OwnBid bid={own} />
      ) : isOpen ? (
        <div className="grid gap-2">
          <Link
            to={withQuery(auctionPaths.japan, { url: lot.url })}
            className={buttonClass("auction")}
          >
            {t("Place a bid", "বিড করুন")}
          </Link>
          <LowestMax minNextJpy={lot.minNextJpy} delivered={delivered(lot.minNextJpy)} />
        </div>
      ) : (
        <EndNote lot={lot} />
      )}
    </div>
  );
}

const Tile = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className="rounded-card bg-alt p-3">
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-bold tabular-nums">{children}</dd>
  </div>
);

/** The back end may close a lot slightly late. */
const isClosed = ({ status }: ZemBidLot): boolean => status === "closed" || status === "live";

/**
 * Shows one of three times. With closing in 1.5 hours and the end in Japan in 2 hours, it first
 * counts down the 1.5 hours, then the remaining half hour to the end in Japan, and after the
 * status has changed to ended it shows the fixed end time.
 */
function TimeTile({ lot, isOpen }: { lot: ZemBidLot; isOpen: boolean }) {
  const { bn, t } = useLang();
  // Must be checked before isClosed, which also accepts the status live and would take an open lot
  // for a closed one.
  if (isOpen) {
    return (
      <p className="rounded-card bg-warning-tint p-3 text-sm">
        <span className="block text-muted text-xs">
          {t("Zemora bidding closes in", "Zemora-এ বিড বন্ধ হবে")}
        </span>
        <BidCountdown endsAtMs={lot.closeAtMs} />
      </p>
    );
  }
  return (
    <p className="rounded-card bg-alt p-3 text-sm">
      <span className="block text-muted text-xs">
        {isClosed(lot) ? t("Auction in Japan ends in", "জাপানে নিলাম শেষ হবে") : t("Ended", "শেষ")}
      </span>
      {isClosed(lot) ? (
        <BidCountdown endsAtMs={lot.endsAtMs} />
      ) : (
        <b>{formatDhakaDateTime24h(lot.endsAtMs, bn)}</b>
      )}
    </p>
  );
}

type LowestMaxProps = { minNextJpy: number; delivered: string | null };

/**
 * Shows minNextJpy, the amount needed to lead, and not the current price. The part in brackets is
 * dropped when there is no Taka estimate.
 */
function LowestMax({ minNextJpy, delivered }: LowestMaxProps) {
  const { t } = useLang();
  return (
    <p className="text-center text-muted text-sm tabular-nums">
      {t("Lowest max to lead", "এগিয়ে থাকতে সর্বনিম্ন ম্যাক্স")}:{" "}
      <b className="text-ink">{formatYenRounded(minNextJpy)}</b>
      {delivered && ` (≈ ${delivered})`}
    </p>
  );
}

/**
 * Picks the closing sentence. It is meant for lots that are no longer open, because isClosed also
 * holds for a live one; LotBidPanel renders EndNote only after ruling out isOpen.
 */
function endOf(lot: ZemBidLot): Sentence {
  // Comes before the general closed case, whose sentence speaks of a top bidder that a lot with no
  // bidders doesn't have.
  if (isClosed(lot) && lot.bidders === 0) {
    return {
      en: "Zemora bidding has closed. Nobody here has bid on this lot.",
      bn: "Zemora-এ বিড বন্ধ হয়েছে। এখানে এই লটে কেউ বিড করেননি।",
    };
  }
  if (isClosed(lot)) {
    return {
      en: "Zemora bidding has closed — the top bidder’s max is being bid in Japan.",
      bn: "Zemora-এ বিড বন্ধ হয়েছে — শীর্ষ বিডারের ম্যাক্স জাপানে বিড করা হচ্ছে।",
    };
  }
  return lot.result === "won"
    ? {
        en: `Zemora won this lot for ${lot.winnerMask || "a customer"}.`,
        bn: `Zemora এই লটটি ${lot.winnerMask || "একজন কাস্টমার"}-এর জন্য জিতেছে।`,
      }
    : { en: "This lot has ended.", bn: "এই লট শেষ।" };
}

function EndNote({ lot }: { lot: ZemBidLot }) {
  const { say } = useLang();
  return <p className="text-muted text-sm">{say(endOf(lot))}</p>;
}
