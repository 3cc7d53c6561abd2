import { type Change, ChangeHistory, mergeChanges, sizeGrowth } from "./changes";
import { Clock } from "./clock";
import type { DocumentTable } from "./document-table";
import { IndexedCollection, type KeyIndex, type WantedKey } from "./indexed-collection";
import { isWithin, type Query, runQuery } from "./query";
import {
  checkDocumentPath,
  collectionOf,
  nextVersion,
  type StoredDocument,
} from "./stored-document";
import { comparePaths, type Plain } from "./values";

export type Write = { kind: "set"; path: string; fields: Plain } | { kind: "delete"; path: string };

type Listener = (changes: Change[]) => void;

/** Throws when the hosted platform would refuse a query, or when a commit isn't allowed. */
export type DocumentGuard = {
  checkQuery?: (query: Query) => void;
  /** Called for every commit, regardless of who writes. */
  checkChanges?: (changes: readonly Change[]) => void;
  /** `length` is the growth of the stored data in characters. */
  checkGrowth?: (length: number) => void;
};

/**
 * All documents, held in memory for reading. A commit is stored before it is confirmed.
 */
export class Documents {
  private readonly collections = new Map<string, IndexedCollection>();
  private readonly table: DocumentTable;
  private readonly guard: DocumentGuard;
  private readonly clock = new Clock();
  private readonly history: ChangeHistory;
  private readonly followers = new Set<Listener>();
  private readonly listeners = new Set<Listener>();
  /** Changes of the current commit, one entry per write. */
  private currentSteps: Change[][] | null = null;

  constructor(table: DocumentTable, guard: DocumentGuard = {}) {
    this.table = table;
    this.guard = guard;
    for (const document of table.load()) {
      this.put(document.path, document);
      this.clock.resumeAfter(document.updated);
    }
    this.history = new ChangeHistory(this.clock.next());
  }

  get(path: string): StoredDocument | null {
    const collection = collectionOf(path);
    const { distant } = this.table;
    if (distant?.holds(collection)) return distant.get(path);
    return this.collections.get(collection)?.get(path) ?? null;
  }

  /** Reads documents that aren't in memory together, before `get` asks for each. */
  prepare(paths: readonly string[]): void {
    this.table.distant?.prepare(paths);
  }

  query(query: Query): StoredDocument[] {
    this.guard.checkQuery?.(query);
    return runQuery(query, this.within(query));
  }

  /** The documents with this key, sorted by path. */
  withKey({ collection, keysOf }: KeyIndex, wanted: WantedKey): StoredDocument[] {
    const found = this.collections.get(collection)?.withKey(keysOf, wanted) ?? [];
    return found.sort((a, b) => comparePaths(a.path, b.path));
  }

  /** The documents in memory. */
  *[Symbol.iterator](): Generator<StoredDocument> {
    for (const documents of this.collections.values()) yield* documents.values();
  }

  /** A time later than every commit so far, to which current reads are correct. */
  readTime(): string {
    return this.clock.next();
  }

  /** Changes since a `readTime`, or null when the history doesn't reach back that far. */
  changesSince(time: string): Change[] | null {
    return this.history.since(time);
  }

  /**
   * Calls the follower within each commit. What the follower writes is stored together with that
   * commit, or neither is.
   */
  follow(follower: Listener): () => void {
    this.followers.add(follower);
    return () => this.followers.delete(follower);
  }

  /** Calls the listener after a commit is final. */
  onCommit(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Stores whole documents, even thousands at once. */
  setAll(documents: Iterable<readonly [path: string, fields: Plain]>): void {
    this.commit(Array.from(documents, ([path, fields]) => ({ kind: "set", path, fields })));
  }

  /** Applies all writes, or none if one is refused. */
  commit(writes: Write[]): void {
    this.together((steps) => this.write(writes, steps));
  }

  /**
   * Stores all commits within `work` and those of their followers at once. If `work` throws,
   * nothing is stored.
   */
  together<T>(work: (steps: Change[][]) => T): T {
    if (this.currentSteps) return work(this.currentSteps);
    const steps: Change[][] = [];
    const result = this.store(steps, work);
    const changes = mergeChanges(steps);
    if (changes.length > 0) {
      this.history.add(this.clock.next(), changes);
      notifyAll(this.listeners, changes);
    }
    return result;
  }

  private store<T>(steps: Change[][], work: (steps: Change[][]) => T): T {
    this.currentSteps = steps;
    try {
      return this.table.together(() => {
        const result = work(steps);
        // A follower's writes are another step, with followers of their own.
        for (const step of steps) notifyAll(this.followers, step);
        const changes = mergeChanges(steps);
        this.guard.checkGrowth?.(sizeGrowth(changes));
        for (const { path, after } of changes) this.table.save(path, after);
        return result;
      });
    } catch (error) {
      for (const { path, before } of steps.flat().reverse()) this.put(path, before);
      throw error;
    } finally {
      this.currentSteps = null;
    }
  }

  /** Writes to memory, and adds the changes to the commit's steps. */
  private write(writes: Write[], steps: Change[][]): void {
    const time = this.clock.next();
    const changes = writes.map((write): Change => {
      checkDocumentPath(write.path);
      const before = this.get(write.path);
      const after = write.kind === "set" ? nextVersion(write, before, time) : null;
      return { path: write.path, before, after };
    });
    const step = mergeChanges([changes]);
    this.guard.checkChanges?.(step);
    for (const { path, after } of step) this.put(path, after);
    if (step.length > 0) steps.push(step);
  }

  private within(query: Query): StoredDocument[] {
    const { distant } = this.table;
    const isDistant = distant && (query.allDescendants || distant.holds(query.collection));
    return isDistant
      ? [...this.inMemory(query), ...distant.candidates(query)]
      : this.inMemory(query);
  }

  private inMemory(query: Query): StoredDocument[] {
    if (!query.allDescendants) {
      return this.collections.get(query.collection)?.candidates(query) ?? [];
    }
    return [...this.collections].flatMap(([collection, documents]) =>
      isWithin(query, collection) ? documents.candidates(query) : [],
    );
  }

  private put(path: string, document: StoredDocument | null): void {
    const name = collectionOf(path);
    const { distant } = this.table;
    if (distant?.holds(name)) {
      distant.put(path, document);
      return;
    }
    const collection = this.collections.get(name) ?? new IndexedCollection();
    if (document) collection.set(path, document);
    else collection.delete(path);
    if (collection.size) this.collections.set(name, collection);
    else this.collections.delete(name);
  }
}

function notifyAll(listeners: Iterable<Listener>, changes: Change[]): void {
  for (const listener of listeners) {
    try {
      listener(changes);
    } catch (error) {
      console.error("[documents] a listener failed:", error);
    }
  }
}
