import { number, type ReadBy, record } from "../lib/record-table";
import { type LiveDocument, recordAt, useLiveDocument } from "../platform/live";

/** A person's money with Zemora, `v4Wallets/{uid}`. Only the back end changes it. */
const WALLET = record({
  /** Zem Money, which can be paid out. */
  balanceBdt: number(),
  /** Zem Lite, which is for shopping here. */
  liteBdt: number(),
});

export type Wallet = ReadBy<typeof WALLET>;

export const useV4Wallet = (uid: string | null | undefined): LiveDocument<Wallet> =>
  useLiveDocument(recordAt("v4Wallets", uid), (document) => WALLET(document.data()), {
    tag: "[v4 wallet] useV4Wallet failed:",
  });

export const walletSpendableBdt = (wallet: Wallet | null): number =>
  wallet ? Math.max(0, wallet.balanceBdt) + Math.max(0, wallet.liteBdt) : 0;
