import { useLocation, useNavigate } from "react-router";
import type { EntryState } from "../base/history-state";
import { safeReturnPath, sanitizeReturnTo } from "../base/safe-return-to";
import { asRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";

/**
 * Leaves the sign-in page: returns to the page that sent the visitor here, or else opens the page
 * in the URL. Anybody can write that URL, so only listed targets are allowed.
 */
export function useReturnAfterSignIn(): {
  hasWayBack: boolean;
  promise: Sentence | undefined;
  goOn: () => void;
} {
  const navigate = useNavigate();
  const { state, search } = useLocation();
  const { returnTarget } = asRecord(state) as EntryState;
  const returnTo = new URLSearchParams(search).get("returnTo");
  return {
    hasWayBack: Boolean(returnTarget ?? safeReturnPath(returnTo)),
    promise: returnTarget?.promise,
    goOn: () =>
      navigate(returnTarget?.to ?? sanitizeReturnTo(returnTo), {
        replace: true,
        state: returnTarget?.state,
      }),
  };
}
