import { type WriteBatch, writeBatch } from "firebase/firestore";
import { db } from "./handles";

const MOST_WRITES = 400;

/**
 * Writes something for each row: all together or not at all, as far as the platform takes so much at
 * once. What is more than that follows in steps; `onWritten` hears of each. Rejects when a step fails.
 */
export async function writeMany<Row>(
  rows: readonly Row[],
  write: (batch: WriteBatch, row: Row) => void,
  onWritten: (rows: Row[]) => Promise<unknown> | undefined = () => undefined,
): Promise<void> {
  for (let from = 0; from < rows.length; from += MOST_WRITES) {
    const step = rows.slice(from, from + MOST_WRITES);
    const batch = writeBatch(db);
    for (const row of step) write(batch, row);
    await batch.commit();
    await onWritten(step);
  }
}
