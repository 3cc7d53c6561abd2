import type { Transaction } from "./transaction";
import { writeNow } from "./write-now";

const MOST_WRITES = 400;

/**
 * Writes something for each row, in one atomic batch if the platform allows that many writes.
 * More rows are written in several batches; `onWritten` is called after each. Rejects when a
 * batch fails.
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
