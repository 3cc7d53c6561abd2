import type { Transaction } from "firebase/firestore";
import { writeNow } from "./write-now";

const MOST_WRITES = 400;

/**
 * Writes something for each row: all together or not at all, as far as the platform takes so much at
 * once. What is more than that follows in steps; `onWritten` hears of each. Rejects when a step fails.
 */
export async function writeMany<Row>(
  rows: readonly Row[],
  write: (transaction: Transaction, row: Row) => void,
  onWritten: (rows: Row[]) => Promise<unknown> | undefined = () => undefined,
): Promise<void> {
  for (let from = 0; from < rows.length; from += MOST_WRITES) {
    const step = rows.slice(from, from + MOST_WRITES);
    await writeNow((transaction) => {
      for (const row of step) write(transaction, row);
    });
    await onWritten(step);
  }
}
