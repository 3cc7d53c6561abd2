/*
 * Follows one auction by merging the state stored on the item with the reads this hook makes
 * itself, showing whichever was checked later. A read starts on mounting if the shown state is
 * stale, and then every two seconds in the final phase.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useNow } from "../../lib/hooks";
import { MINUTE_MS, SECOND_MS } from "../../lib/time";
import type { DailyItem } from "../daily-item";
import { liveAuctionPick } from "../japan-items";
import { auctionViewOf, isAuctionOver, type LiveAuctionView } from "../live-auction";

const AUCTION_STALE_MS = 5 * MINUTE_MS;
const AUCTION_FINAL_PHASE_MS = 10 * MINUTE_MS;
const AUCTION_FINAL_POLL_MS = 2 * SECOND_MS;

/** The live state of an item's auction, updated more often in its last minutes. */
export function useLiveAuctionPick(item: DailyItem) {
  const stored = auctionViewOf(item);
  const [read, setRead] = useState<LiveAuctionView | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const isReading = useRef(false);
  const now = useNow(SECOND_MS);

  const isReadNewer = (read?.live.checkedAtMs ?? 0) > (stored?.live.checkedAtMs ?? 0);
  const view = isReadNewer ? read : stored;
  const hasEnded = view !== null && isAuctionOver(view, now);
  const leftMs = (view?.live.endsAtMs ?? 0) - now;
  // Also true after the planned end: late bids may have extended the auction, which only the next
  // update shows.
  const isFinal = view !== null && !hasEnded && leftMs <= AUCTION_FINAL_PHASE_MS;

  const look = useEffectEvent(async () => {
    // Skips a poll while the previous read is pending. A read has a timeout of 15 seconds, so with
    // polls every 2 seconds several would otherwise overlap.
    if (isReading.current) return;
    isReading.current = true;
    const answer = await liveAuctionPick(item.id);
    isReading.current = false;
    setHasFailed(!answer.ok);
    // A failed read leaves the last good state on show and only sets `hasFailed`.
    if (answer.ok) setRead(answer.data);
  });

  const lookIfStale = useEffectEvent(() => {
    // Without a view the check time counts as 0, so the first read starts at once.
    if (Date.now() - (view?.live.checkedAtMs ?? 0) > AUCTION_STALE_MS) look();
  });
  useEffect(() => lookIfStale(), []);

  useEffect(() => {
    if (!isFinal) return;
    const timer = setInterval(() => {
      if (document.visibilityState === "visible") look();
    }, AUCTION_FINAL_POLL_MS);
    return () => clearInterval(timer);
  }, [isFinal]);

  return { view, hasEnded, isFinal, leftMs, now, hasFailed };
}
