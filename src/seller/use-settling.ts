import { collection, doc } from "firebase/firestore";
import { useDraftState } from "../base/use-draft-state";
import { db } from "../platform/handles";
import { PAYOUTS } from "./live-payouts";
import type { SellerPayout } from "./payout";
import type { SellerBalance } from "./seller-balance";
import { beginSettling, SETTLING } from "./settling";

/**
 * The form with which a balance is settled. It is there again after a reload, for phones drop a page
 * while the money is sent from another app; and it closes once its payout is written down, though the
 * answer was lost.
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
