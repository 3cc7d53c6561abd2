import { useEffect } from "react";
import { useStore } from "../lib/hooks";
import type { Result } from "../lib/result";
import { createStore } from "../lib/store";
import { callOperation } from "../platform/operations";

type Watched = {
  uid: string;
  ids: ReadonlySet<string>;
  /** True once the list was requested; false again if the request failed. */
  isAsked: boolean;
};

const NOTHING: ReadonlySet<string> = new Set();

/** The member's watched lots, cached until the page is closed. */
const watched = createStore<Watched>({ uid: "", ids: NOTHING, isAsked: false });

function knownOf(uid: string): Watched {
  const known = watched.get();
  return known.uid === uid ? known : { uid, ids: NOTHING, isAsked: false };
}

async function load(uid: string): Promise<void> {
  // Prevents other components from sending the same request.
  watched.set({ ...knownOf(uid), isAsked: true });
  const answer = await callOperation(
    "auctionWatch",
    { op: "mine" },
    {
      tag: "[v4 auction] watch list failed:",
      fallback: "Couldn't load your watchlist.",
      isRead: true,
    },
  );
  const { uid: present, ids } = watched.get();
  if (present !== uid) return;
  // Keeps lots that were added in the meantime.
  const all = answer.ok ? new Set([...(answer.data.ids ?? []), ...ids]) : ids;
  watched.set({ uid, ids: all, isAsked: answer.ok });
}

/** The lots that the signed-in member watches. */
export function useAuctionWatchlist(uid: string | null | undefined): ReadonlySet<string> {
  const current = useStore(watched);
  useEffect(() => {
    if (uid && !knownOf(uid).isAsked) load(uid);
  }, [uid]);
  return current.uid === uid ? current.ids : NOTHING;
}

/** Adds or removes a watched lot; returns how many members watch it now. */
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
      fallback: {
        en: "Couldn't update your watchlist. Try again.",
        bn: "লটটি নজরে রাখা যায়নি। আবার চেষ্টা করুন।",
      },
      isRepeatable: true,
    },
  );
  if (!answer.ok) return answer;
  const known = knownOf(uid);
  const ids = new Set(known.ids);
  if (on) ids.add(listingId);
  else ids.delete(listingId);
  watched.set({ ...known, ids });
  if (!known.isAsked) load(uid);
  return { ok: true, data: { watchCount: answer.data.watchCount ?? 0 } };
}
