import { doc } from "firebase/firestore";
import { asNumber, asRecord } from "../lib/records";
import { db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";

/** A person's money with Zemora, `v4Wallets/{uid}`. Only the back end changes it. */
export type Wallet = {
  /** Zem Money, which can be paid out. */
  balanceBdt: number;
  /** Zem Lite, which is for shopping here. */
  liteBdt: number;
};

export function useV4Wallet(uid: string | null | undefined): {
  wallet: Wallet | null;
  loading: boolean;
} {
  const { value, loading } = useLiveDocument(
    uid && doc(db, "v4Wallets", uid),
    (document): Wallet => {
      const { balanceBdt, liteBdt } = asRecord(document.data());
      return { balanceBdt: asNumber(balanceBdt), liteBdt: asNumber(liteBdt) };
    },
    { tag: "[v4 wallet] useV4Wallet failed:" },
  );
  return { wallet: value, loading };
}

export const walletSpendableBdt = (wallet: Wallet | null): number =>
  wallet ? Math.max(0, wallet.balanceBdt) + Math.max(0, wallet.liteBdt) : 0;
