import type { DistantTable } from "../platform/document-table";
import { isWithin, type Query } from "../platform/query";
import { collectionOf, type StoredDocument } from "../platform/stored-document";
import { toStructuredQuery } from "../platform/wire-query";
import { idOf, isUnusedId, markIdAsUsed } from "../store";
import type { Ask } from "./ask-now";
import { type Firestore, fromWire, readAnswer, type WireDocument } from "./firestore";

/** What orders leave behind: many documents that the back end rarely needs again. */
const COLLECTIONS = new Set([
  "adminActivityLog",
  "adminLogs",
  "agentNews",
  "checkoutRequests",
  "mail",
  "marketingLetters",
  "notifications",
  "staffAlerts",
  "trackingKeys",
  "v4Notifications",
]);

/** Messages and ledgers belong to a document, and stay on the platform, too. */
export const isDistant = (collection: string): boolean =>
  collection.includes("/") || COLLECTIONS.has(collection);

const MAX_RECENT = 5_000;

type Versions = Map<string, StoredDocument | null>;

/** Documents that stay on the platform and are read when the back end asks for them. */
export class DistantDocuments implements DistantTable {
  private readonly firestore: Firestore;
  private readonly ask: Ask;
  /** Written since the last batch, and in the batch that is being stored. */
  private written: Versions = new Map();
  private storing: Versions = new Map();
  private readonly recent: Versions = new Map();
  /** The first failed read since `forgetFailure`. */
  failure: unknown = null;

  constructor(firestore: Firestore, ask: Ask) {
    this.firestore = firestore;
    this.ask = ask;
  }

  readonly holds = isDistant;

  get(path: string): StoredDocument | null {
    this.prepare([path]);
    return this.known(path) ?? null;
  }

  prepare(paths: readonly string[]): void {
    const missing = paths.filter(
      (path) =>
        isDistant(collectionOf(path)) && this.known(path) === undefined && !isUnusedId(idOf(path)),
    );
    if (missing.length === 0) return;
    const names = missing.map((path) => `${this.firestore.database}/documents/${path}`);
    const answers = this.read<{ found?: WireDocument }[]>(
      "batchGet",
      JSON.stringify({ documents: names }),
    );
    for (const path of missing) this.keep(path, null);
    for (const { found } of answers) {
      const document = found && fromWire(found);
      if (document) this.keep(document.path, document);
    }
  }

  /** `undefined` when only the platform knows. */
  private known(path: string): StoredDocument | null | undefined {
    return [this.written, this.storing, this.recent]
      .find((versions) => versions.has(path))
      ?.get(path);
  }

  /** Every document that the query could find, and perhaps others. */
  candidates(query: Query): StoredDocument[] {
    const changed = [...this.storing, ...this.written].filter(([path]) =>
      isWithin(query, collectionOf(path)),
    );
    const { offset = 0, limit } = query;
    const parent = query.collection.replace(/\/?[^/]+$/, "");
    const structuredQuery = toStructuredQuery(this.firestore.database, {
      ...query,
      offset: undefined,
      // Each change can take one document out of the result.
      limit: limit && offset + limit + changed.length,
    });
    const answers = this.read<{ document?: WireDocument }[]>(
      "runQuery",
      JSON.stringify({ structuredQuery }),
      parent,
    );
    const found: Versions = new Map();
    for (const { document } of answers) {
      if (document) {
        const stored = fromWire(document);
        found.set(stored.path, stored);
      }
    }
    for (const [path, version] of changed) found.set(path, version);
    return [...found.values()].filter((document) => document !== null);
  }

  put(path: string, document: StoredDocument | null): void {
    this.written.set(path, document);
    markIdAsUsed(idOf(path));
  }

  /** Called with a batch that contains all commits so far. */
  beginStoring(): void {
    this.storing = this.written;
    this.written = new Map();
  }

  endStoring(): void {
    for (const [path, document] of this.storing) this.keep(path, document);
    this.storing = new Map();
  }

  private keep(path: string, document: StoredDocument | null): void {
    this.recent.delete(path);
    this.recent.set(path, document);
    const [oldest] = this.recent.keys();
    if (this.recent.size > MAX_RECENT && oldest !== undefined) this.recent.delete(oldest);
  }

  private read<Answer>(method: string, body: string, parent?: string): Answer {
    try {
      const { status, text } = this.ask(this.firestore.request(method, body, parent));
      return readAnswer(status, text) as Answer;
    } catch (error) {
      this.failure ??= error;
      throw error;
    }
  }
}
