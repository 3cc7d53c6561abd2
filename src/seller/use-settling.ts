import { collection, doc } from "firebase/firestore";
import { useDraftState } from "../base/use-draft-state";
import { db } from "../platform/handles";
import { PAYOUTS, useV4PayoutsForSeller } from "./live-payouts";
import type { SellerBalance } from "./seller-balance";
import { beginSettling, isSettledMeanwhile, SETTLING } from "./settling";

/**
 * The state of the form that settles a balance. It survives a reload, because phones may unload
 * the page while the money is sent in another app. It closes when its payout is stored, even if
 * the answer gets lost.
 */
export function useSettling(name: string) {
  const { value, set, forget } = useDraftState(name, (kept) => (kept ? SETTLING(kept) : null));
  const payouts = useV4PayoutsForSeller(value?.sellerId).rows;
  const open = payouts.some(({ id }) => id === value?.id) ? null : value;
  return {
    open,
    /** True when a colleague has settled the balance since the form was opened. */
    isMissed: open !== null && isSettledMeanwhile(open, payouts),
    begin(balance: SellerBalance) {
      const { id } = doc(collection(db, PAYOUTS));
      set(() => beginSettling(id, balance));
    },
    close() {
      set(() => null);
      forget();
    },
  };
}

export type OpenSettling = ReturnType<typeof useSettling>;
