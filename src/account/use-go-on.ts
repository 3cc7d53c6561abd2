import { useLocation, useNavigate } from "react-router";
import type { EntryState } from "../base/history-state";
import { safeReturnPath, sanitizeReturnTo } from "../base/safe-return-to";
import { asRecord } from "../lib/records";

/**
 * Leads on from the sign-in pages: to where our own pages have sent their visitor from, else to what
 * the address asks for, which anybody can write and which therefore must be on a list.
 */
export function useGoOn(): { hasWayBack: boolean; goOn: () => void } {
  const navigate = useNavigate();
  const { state, search } = useLocation();
  const { wayBack } = asRecord(state) as EntryState;
  const returnTo = new URLSearchParams(search).get("returnTo");
  return {
    hasWayBack: Boolean(wayBack ?? safeReturnPath(returnTo)),
    goOn: () =>
      navigate(wayBack?.to ?? sanitizeReturnTo(returnTo), { replace: true, state: wayBack?.state }),
  };
}
