/*
 * Switches a price alert for one item on and off, and keeps the button in step with what the
 * server answers. On load it asks for the current status, or turns the alert on at once if the
 * visitor asked for it before signing in. A press while signed out goes to the sign-in with that
 * request attached, which closes the circle.
 */
import { Bell } from "lucide-react";
import { useEffect, useState } from "react";
import { usePendingAction, useSignIn } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { BusyButton } from "../../widgets/BusyButton";
import { priceWatch } from "../price-watch";

const TURNED_ON = { en: "We will email you if the price drops.", bn: "দাম কমলে ইমেইলে জানাব।" };

/** Turns on an email alert for a lower price. */
export function PriceDropAlertButton({ itemId }: { itemId: string }) {
  const { user, loading } = useAuthUser();
  const signIn = useSignIn();
  const { t, say } = useLang();
  const { busy, run } = useBusy();
  /** Null while it loads. */
  const [isWatching, setIsWatching] = useState<boolean | null>(null);
  const [message, setMessage] = useState<Sentence>("");
  // The effect depends on the id rather than the user object, so a new object for the same account
  // doesn't ask the server again.
  const userId = user?.uid;
  // Completes the request that was made before signing in.
  const isWanted = usePendingAction()?.action === "watch price";

  useEffect(() => {
    // Until the session is known isWatching stays null, which keeps the button disabled.
    if (loading) return;
    // Belongs to this run of the effect. After a change of account or item, a late answer to the
    // old question is dropped instead of overwriting the new state.
    let isCurrent = true;
    // Signed-out visitors get false rather than null, so the button works and can lead them to
    // sign in.
    setIsWatching(userId ? null : false);
    if (userId) {
      priceWatch(isWanted ? "watch" : "status", itemId).then((answer) => {
        if (!isCurrent) return;
        setIsWatching(answer.ok && answer.data.watching);
        if (isWanted) setMessage(answer.ok ? TURNED_ON : answer.reason);
      });
    }
    return () => {
      isCurrent = false;
    };
  }, [userId, loading, itemId, isWanted]);

  function press() {
    if (!user) return signIn({ pendingAction: { action: "watch price" } });
    run(async () => {
      setMessage("");
      // The new state is taken from the answer, not flipped locally. If the request fails,
      // isWatching keeps its value and only the reason is shown.
      const answer = await priceWatch(isWatching ? "unwatch" : "watch", itemId);
      if (!answer.ok) return setMessage(answer.reason);
      setIsWatching(answer.data.watching);
      setMessage(
        answer.data.watching
          ? TURNED_ON
          : { en: "Price alert removed.", bn: "দাম কমার খবর বন্ধ হয়েছে।" },
      );
    });
  }

  return (
    <div>
      <BusyButton
        busy={busy}
        disabled={isWatching === null}
        aria-pressed={isWatching === true}
        color="plain"
        size="small"
        onClick={press}
        className="aria-pressed:border-info-line aria-pressed:bg-info-tint"
      >
        {!busy && <Bell size={16} aria-hidden="true" />}
        {isWatching
          ? t("Price alert on — stop", "দাম কমার খবর চালু, বন্ধ করুন")
          : t("Tell me if the price drops", "দাম কমলে জানান")}
      </BusyButton>
      <p role="status" className="mt-1 text-muted text-sm empty:hidden">
        {say(message)}
      </p>
    </div>
  );
}
