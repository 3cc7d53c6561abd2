/*
 * Keeps a user's wallet, its ledger and their withdrawals live. The hooks only read; each accepts
 * a missing user id, and the two lists then pass it on instead of a query. Each document goes
 * through its record reader before a page gets it.
 */
import { collection, limit, orderBy, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { WALLET, type Wallet, type WalletWithdrawal, WITHDRAWAL } from "./wallet";
import { LEDGER_ENTRY, type WalletLedgerEntry } from "./wallet-ledger";

export const useV4Wallet = (uid: string | null | undefined): LiveDocument<Wallet> =>
  useLiveDocument(documentRefOrNull("v4Wallets", uid), (document) => WALLET(document.data()), {
    tag: "[v4 wallet] useV4Wallet failed:",
  });

/** The latest entries of both balances, newest first. */
export const useV4WalletLedger = (
  uid: string | null | undefined,
  most = 120,
): LiveList<WalletLedgerEntry> =>
  useLiveQuery(
    uid &&
      query(collection(db, "v4Wallets", uid, "ledger"), orderBy("createdAt", "desc"), limit(most)),
    documentOf(LEDGER_ENTRY),
    { tag: "[v4 wallet] useV4WalletLedger failed:" },
  );

/**
 * The query must filter by `uid`, since this collection holds the withdrawals of all users, while
 * the ledger lies under its owner's wallet. Older withdrawals beyond this number are left out.
 */
const MOST_WITHDRAWALS = 50;

/** The user's latest withdrawals, newest first. */
export const useMyWalletWithdrawals = (
  uid: string | null | undefined,
): LiveList<WalletWithdrawal> =>
  useLiveQuery(
    uid &&
      query(
        collection(db, "v4WalletWithdrawals"),
        where("uid", "==", uid),
        orderBy("createdAt", "desc"),
        limit(MOST_WITHDRAWALS),
      ),
    documentOf(WITHDRAWAL),
    { tag: "[v4 wallet] useMyWalletWithdrawals failed:" },
  );
