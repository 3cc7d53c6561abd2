import { type Sql, unreadable } from "../data-folder";
import type { CallerAccess } from "./caller-access";
import { Clock } from "./clock";
import { DocumentTable } from "./document-table";
import { isWithin, type Query, runQuery } from "./query";
import { permissionDenied } from "./refusal";
import {
  checkDocumentPath,
  checkExtent,
  collectionOf,
  type StoredDocument,
  storedDocument,
} from "./stored-document";
import { type Plain, toFields } from "./values";
import { applyWrite, conditionFailure, type Write } from "./write";

export type Change = {
  path: string;
  before: StoredDocument | null;
  after: StoredDocument | null;
};

export type Commit = {
  time: string;
  changes: Change[];
  /** For each write the results of its transforms. */
  transformed: unknown[][];
};

/** All documents, in memory for reading. What a commit changes is on disk before it is confirmed. */
export class Documents {
  private readonly collections = new Map<string, Map<string, StoredDocument>>();
  private readonly table: DocumentTable;
  private readonly clock = new Clock();
  private readonly listeners = new Set<(changes: Change[]) => void>();
  private readonly announcements: Change[][] = [];

  constructor(sql: Sql) {
    try {
      this.table = new DocumentTable(sql);
      for (const document of this.table.load()) {
        this.put(document.path, document);
        this.clock.resumeAfter(document.updated);
      }
    } catch (cause) {
      throw unreadable(cause);
    }
  }

  get(path: string): StoredDocument | null {
    return this.collections.get(collectionOf(path))?.get(path) ?? null;
  }

  query(query: Query): StoredDocument[] {
    const within = [...this.collections].filter(([collection]) => isWithin(query, collection));
    return runQuery(
      query,
      within.flatMap(([, documents]) => [...documents.values()]),
    );
  }

  *[Symbol.iterator](): Generator<StoredDocument> {
    for (const documents of this.collections.values()) yield* documents.values();
  }

  /** A time after every commit so far: what is read now is true then. */
  readTime(): string {
    return this.clock.next();
  }

  /** The listener hears what each commit changed, in order. */
  onCommit(listener: (changes: Change[]) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** Puts whole documents in place, thousands at once if need be. */
  setAll(documents: Iterable<readonly [path: string, fields: Plain]>): Commit {
    return this.commit(Array.from(documents, ([path, fields]) => ({ kind: "set", path, fields })));
  }

  /**
   * Does all of the writes or, when one of them is refused, none. A browser's writes come with its
   * `access`; the server's own code is not asked.
   */
  commit(writes: Write[], access?: CallerAccess): Commit {
    const time = this.clock.next();
    const staged = new Map<string, StoredDocument | null>();
    const upcoming = (path: string) => {
      const document = staged.get(path);
      return document === undefined ? this.get(path) : document;
    };

    const transformed = writes.map((write) => {
      const before = upcoming(write.path);
      checkWrite(write, before, access);
      if (write.kind === "verify") return [];
      const { fields, transformed } = applyWrite(write, before?.fields ?? null, time);
      const after =
        fields && storedDocument(write.path, toFields(fields), before?.created ?? time, time);
      if (after && access) checkExtent(after);
      staged.set(write.path, after);
      return transformed;
    });

    const changes = [...staged]
      .map(([path, after]) => ({ path, before: this.get(path), after }))
      .filter(({ before, after }) => before || after);
    const isAllowed = ({ path, before, after }: Change) =>
      access?.mayWrite({
        path,
        before: fieldsOf(before),
        after: fieldsOf(after),
        read: (other) => fieldsOf(this.get(other)),
        readAfter: (other) => fieldsOf(upcoming(other)),
      }) !== false;
    if (!changes.every(isAllowed)) throw permissionDenied();

    this.table.save(staged);
    for (const { path, after } of changes) this.put(path, after);
    this.announce(changes);
    return { time, changes, transformed };
  }

  private put(path: string, document: StoredDocument | null): void {
    const name = collectionOf(path);
    const collection = this.collections.get(name) ?? new Map<string, StoredDocument>();
    if (document) collection.set(path, document);
    else collection.delete(path);
    if (collection.size) this.collections.set(name, collection);
    else this.collections.delete(name);
  }

  private announce(changes: Change[]): void {
    // A listener may commit in its turn: the others hear of this one first, then of that one.
    if (this.announcements.push(changes) > 1) return;
    for (const next of this.announcements) {
      for (const listener of this.listeners) {
        try {
          listener(next);
        } catch (error) {
          console.error("[documents] a listener failed:", error);
        }
      }
    }
    this.announcements.length = 0;
  }
}

const fieldsOf = (document: StoredDocument | null): Plain | null => document?.fields ?? null;

function checkWrite(
  { path, kind, condition }: Write,
  document: StoredDocument | null,
  access: CallerAccess | undefined,
): void {
  checkDocumentPath(path);
  const failure = condition ? conditionFailure(path, condition, document) : null;
  // What a condition tells about a document is only for those who may read it.
  const tells = failure !== null || kind === "verify";
  if (tells && access?.mayRead(path, fieldsOf(document)) === false) throw permissionDenied();
  if (failure) throw failure;
}
