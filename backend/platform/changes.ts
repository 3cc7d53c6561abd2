import type { StoredDocument } from "./stored-document";

/** A document before and after a write; null when it doesn't exist. */
export type Change = {
  path: string;
  before: StoredDocument | null;
  after: StoredDocument | null;
};

/** Combines the changes of several steps, with one entry per document. */
export function mergeChanges(steps: Iterable<readonly Change[]>): Change[] {
  const joined = new Map<string, Change>();
  for (const changes of steps) {
    for (const change of changes) {
      const before = joined.get(change.path)?.before;
      joined.set(change.path, before === undefined ? change : { ...change, before });
    }
  }
  return [...joined.values()].filter(({ before, after }) => before !== after);
}

const sizeOf = (document: StoredDocument | null): number =>
  document ? document.path.length + document.json.length : 0;

/** By how many characters the stored data has grown. */
export const sizeGrowth = (changes: readonly Change[]): number =>
  changes.reduce((sum, { before, after }) => sum + sizeOf(after) - sizeOf(before), 0);

const MAX_LENGTH = 2_000_000;
/** Size of an entry, in characters, without the old version of its document. */
const ENTRY_LENGTH = 1_000;

/** Recent changes, for browsers that reconnect after a short break. */
export class ChangeHistory {
  private readonly commits: { time: string; changes: Change[]; length: number }[] = [];
  private length = 0;
  /** The history is complete after this time. */
  private start: string;

  constructor(start: string) {
    this.start = start;
  }

  add(time: string, changes: Change[]): void {
    const length = changes.reduce((sum, { before }) => sum + sizeOf(before) + ENTRY_LENGTH, 0);
    this.commits.push({ time, changes, length });
    this.length += length;
    while (this.length > MAX_LENGTH) {
      const forgotten = this.commits.shift();
      if (!forgotten) break;
      this.length -= forgotten.length;
      this.start = forgotten.time;
    }
  }

  /** Returns null when the history doesn't reach back that far. */
  since(time: string): Change[] | null {
    if (time < this.start) return null;
    return mergeChanges(
      this.commits.filter((commit) => commit.time > time).map(({ changes }) => changes),
    );
  }
}
