/*
 * Puts a lot on the signed-in member's watch list or takes it off, and sends a signed-out visitor
 * to sign in instead. Whether the lot is watched is read from the list itself, while the public
 * count comes with the lot, so the two can change at different moments.
 */
import { Heart } from "lucide-react";
import { useState } from "react";
import { useSignIn } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import type { AuctionListing } from "../auction-listing";
import { setAuctionWatch, useAuctionWatchlist } from "../watch-list";

/** Adds the lot to the member's watch list, and shows how many members watch it. */
export function LotWatchButton({ lot }: { lot: AuctionListing }) {
  const { t } = useLang();
  const { user } = useAuthUser();
  const signIn = useSignIn();
  // There is no local copy to flip, so label and heart change when the watch list does, and a
  // failed request leaves nothing to undo.
  const isWatched = useAuctionWatchlist(user?.uid).has(lot.id);
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const toggle = () => {
    if (!user) {
      signIn();
      return;
    }
    // The old message goes before the request starts, so a problem on screen belongs to the latest
    // attempt. The request asks for the opposite of the state at the time of the press.
    run(async () => {
      setProblem("");
      const result = await setAuctionWatch(user.uid, lot.id, !isWatched);
      if (!result.ok) setProblem(result.reason);
    });
  };

  return (
    <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
      <BusyButton color="plain" size="small" busy={busy} aria-pressed={isWatched} onClick={toggle}>
        {!busy && (
          <Heart
            size={16}
            aria-hidden="true"
            className={isWatched ? "fill-auction text-auction" : ""}
          />
        )}
        {isWatched ? t("Watching", "নজরে আছে") : t("Watch", "নজরে রাখুন")}
      </BusyButton>
      <span className="text-muted text-sm tabular-nums">
        {t(`${lot.watchCount} watching`, `${lot.watchCount} জন নজর রাখছেন`)}
      </span>
      <Problem text={problem} />
    </div>
  );
}
