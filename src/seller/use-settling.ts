import { collection, doc } from "firebase/firestore";
import { useDraftState } from "../base/use-draft-state";
import { db } from "../platform/handles";
import { PAYOUTS } from "./live-payouts";
import type { SellerPayout } from "./payout";
import type { SellerBalance } from "./seller-balance";
import { beginSettling, SETTLING } from "./settling";

/**
 * The state of the form that settles a balance. It survives a reload, because phones may unload
 * the page while the money is sent in another app. It closes when its payout is stored, even if
 * the answer gets lost.
 */
export function useSettling(name: string, payouts: readonly SellerPayout[]) {
  const { value, set, forget } = useDraftState(name, (kept) => (kept ? SETTLING(kept) : null));
  const open = payouts.some(({ id }) => id === value?.id) ? null : value;
  return {
    open,
    begin(balance: SellerBalance) {
      const { id } = doc(collection(db, PAYOUTS));
      set(() => beginSettling(id, balance, payouts));
    },
    close() {
      set(() => null);
      forget();
    },
  };
}

export type OpenSettling = ReturnType<typeof useSettling>;
