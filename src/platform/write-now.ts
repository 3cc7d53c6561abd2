import { runTransaction, type Transaction } from "firebase/firestore";
import { db } from "./handles";

/**
 * Writes all at once and now, or fails. Any other write would wait for the network, and be lost
 * without a word when the page is closed before.
 */
export const writeNow = (work: (transaction: Transaction) => void): Promise<void> =>
  runTransaction(
    db,
    async (transaction) => {
      work(transaction);
    },
    { maxAttempts: 1 },
  );
