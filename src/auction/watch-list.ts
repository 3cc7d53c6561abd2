import { useEffect } from "react";
import { useStore } from "../lib/hooks";
import type { Result } from "../lib/result";
import { createStore } from "../lib/store";
import { callOperation } from "../platform/operations";

type Watched = { uid: string; ids: ReadonlySet<string> };

const NOTHING: ReadonlySet<string> = new Set();

/** One member's lots, for as long as the page lives; null until somebody asks. */
const watched = createStore<Watched | null>(null);

async function load(uid: string): Promise<void> {
  // So that other components don't ask as well.
  watched.set((current) => (current?.uid === uid ? current : { uid, ids: NOTHING }));
  const answer = await callOperation(
    "auctionWatch",
    { op: "mine" },
    { tag: "[v4 auction] watch list failed:", fallback: "Couldn't load your watchlist." },
  );
  watched.set((current) => {
    if (current?.uid !== uid) return current;
    // What was chosen meanwhile stays.
    return answer.ok ? { uid, ids: new Set([...(answer.data.ids ?? []), ...current.ids]) } : null;
  });
}

/** The lots that the signed-in member watches. */
export function useAuctionWatchlist(uid: string | null | undefined): ReadonlySet<string> {
  const current = useStore(watched);
  useEffect(() => {
    if (uid && watched.get()?.uid !== uid) load(uid);
  }, [uid]);
  return uid && current?.uid === uid ? current.ids : NOTHING;
}

/** Answers how many members watch the lot now. */
export async function setAuctionWatch(
  uid: string,
  listingId: string,
  on: boolean,
): Promise<Result<{ watchCount: number }>> {
  const answer = await callOperation(
    "auctionWatch",
    { listingId, on },
    {
      tag: "[v4 auction] watch failed:",
      fallback: "Couldn't update your watchlist. Try again.",
    },
  );
  if (!answer.ok) return answer;
  const isListKnown = watched.get()?.uid === uid;
  watched.set((current) => {
    const ids = new Set(current?.uid === uid ? current.ids : NOTHING);
    if (on) ids.add(listingId);
    else ids.delete(listingId);
    return { uid, ids };
  });
  if (!isListKnown) load(uid);
  return { ok: true, data: { watchCount: answer.data.watchCount ?? 0 } };
}
