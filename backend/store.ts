import { randomBytes } from "node:crypto";
import { PlatformError } from "./errors";
import type { Documents } from "./platform/documents";
import { FieldDraft, parseFieldPath } from "./platform/field-path";
import type { KeyIndex, WantedKey } from "./platform/indexed-collection";
import type { Query } from "./platform/query";
import type { StoredDocument } from "./platform/stored-document";
import type { Plain } from "./platform/values";

export type StoredRow = { id: string; path: string; data: Plain };

/** A document after a write; `before` is null when it is new. */
export type StoredChange = { path: string; id: string; before: Plain | null; data: Plain };

export type Batch = {
  /** The document, including what this batch has written so far. */
  get: (path: string) => Plain | null;
  set: (path: string, data: Plain) => void;
  /** Merges fields into an existing document. Keys may be field paths such as "payment.state". */
  update: (path: string, changes: Plain) => void;
  delete: (path: string) => void;
  /** Creates a document and returns its id. */
  add: (collection: string, data: Plain) => string;
};

/**
 * Documents for the server's own code, without access rules. Reads are synchronous and nothing
 * interrupts `write`, so what is read inside it is still true when it is stored.
 */
export type Store = {
  get: (path: string) => Plain | null;
  /** Makes `get` faster for many documents, of which some may not be in memory. */
  prepare: (paths: readonly string[]) => void;
  find: (query: Query) => StoredRow[];
  /** The documents with this key, sorted by path. The index must be a constant. */
  withKey: (index: KeyIndex, wanted: WantedKey) => StoredRow[];
  /** Stores everything that `work` writes at once. If `work` throws, nothing is stored. */
  write: <T>(work: (batch: Batch) => T) => T;
  /** The same for several writes, each of which sees what the earlier ones have stored. */
  together: <T>(work: () => T) => T;
};

export const idOf = (path: string): string => path.slice(path.lastIndexOf("/") + 1);

/** A random document id. */
export function newId(): string {
  const id = randomBytes(15).toString("base64url").replace(/[-_]/g, "x");
  unusedIds.add(id);
  const [oldest] = unusedIds;
  if (unusedIds.size > MAX_UNUSED && oldest) unusedIds.delete(oldest);
  return id;
}

const MAX_UNUSED = 1_000;
const unusedIds = new Set<string>();

/** Whether no document can have this id yet, so that nobody has to look for one. */
export const isUnusedId = (id: string): boolean => unusedIds.has(id);

export const markIdAsUsed = (id: string): void => void unusedIds.delete(id);

const toRow = ({ path, fields }: StoredDocument): StoredRow => ({
  id: idOf(path),
  path,
  data: fields,
});

export function createStore(documents: Documents): Store {
  const get = (path: string) => documents.get(path)?.fields ?? null;
  return {
    get,
    prepare: (paths) => documents.prepare(paths),
    together: (work) => documents.together(work),
    find: (query) => documents.query(query).map(toRow),
    withKey: (index, wanted) => documents.withKey(index, wanted).map(toRow),
    write(work) {
      const staged = new Map<string, Plain | null>();
      const read = (path: string) => (staged.has(path) ? (staged.get(path) ?? null) : get(path));
      const batch: Batch = {
        get: read,
        set: (path, data) => staged.set(path, data),
        update(path, changes) {
          const current = read(path);
          if (!current) throw new PlatformError("not-found", `There is no document "${path}"`);
          const draft = new FieldDraft(current);
          for (const [field, value] of Object.entries(changes)) {
            draft.set(parseFieldPath(field), value);
          }
          staged.set(path, draft.fields);
        },
        delete: (path) => staged.set(path, null),
        add(collection, data) {
          const id = newId();
          staged.set(`${collection}/${id}`, data);
          return id;
        },
      };
      const result = work(batch);
      const writes = [...staged].map(([path, fields]) =>
        fields ? ({ kind: "set", path, fields } as const) : ({ kind: "delete", path } as const),
      );
      if (writes.length > 0) documents.commit(writes);
      return result;
    },
  };
}
