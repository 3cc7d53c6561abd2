/*
 * Looks up an auction from typed text and keeps the progress for the page. `read` clears the old
 * result, awaits `readAuctionLot`, then passes a success to `onRead` and stores it, or stores the
 * reason in `problem`. Blank text changes nothing, so a reading under way goes on.
 */
import { useRef, useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { readAuctionLot } from "../change-bid-request";
import type { BidOperations } from "../operations";

export type ReadAuction = ReturnType<BidOperations["readAuctionLot"]>;

type Reading = { isReading: boolean; problem: Sentence; auction: ReadAuction | null };

/** Reads auctions by link. Only the result of the latest link counts. */
export function useLotReader(onRead: (auction: ReadAuction) => void) {
  const [state, setState] = useState<Reading>({ isReading: false, problem: "", auction: null });
  const latest = useRef(0);

  async function read(text: string) {
    if (!text.trim()) return;
    latest.current += 1;
    const turn = latest.current;
    setState({ isReading: true, problem: "", auction: null });
    const answer = await readAuctionLot(text);
    // A later call has raised the counter by now, so this older answer is dropped; `isReading`
    // stays true until the latest one arrives.
    if (turn !== latest.current) return;
    if (answer.ok) onRead(answer.data);
    setState(
      answer.ok
        ? { isReading: false, problem: "", auction: answer.data }
        : { isReading: false, problem: answer.reason, auction: null },
    );
  }

  return { ...state, read };
}
