import type { StoredDocument } from "./stored-document";

/** A document before and after; null stands for one that isn't there. */
export type Change = {
  path: string;
  before: StoredDocument | null;
  after: StoredDocument | null;
};

/** What several steps have changed in the end, each document once. */
export function joinChanges(steps: Iterable<readonly Change[]>): Change[] {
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

/** How many characters there are more than before. */
export const growthOf = (changes: readonly Change[]): number =>
  changes.reduce((sum, { before, after }) => sum + sizeOf(after) - sizeOf(before), 0);

const MAX_LENGTH = 2_000_000;
/** What an entry takes up besides the old version of its document. */
const ENTRY_LENGTH = 1_000;

/** The last changes, for browsers that were away for a moment. */
export class ChangeHistory {
  private readonly commits: { time: string; changes: Change[]; length: number }[] = [];
  private length = 0;
  /** Everything after this time is known. */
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

  /** Null when it is too long ago to say. */
  since(time: string): Change[] | null {
    if (time < this.start) return null;
    return joinChanges(
      this.commits.filter((commit) => commit.time > time).map(({ changes }) => changes),
    );
  }
}
