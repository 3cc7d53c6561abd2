import { randomBytes } from "node:crypto";
import { PlatformError } from "./errors";
import type { Documents } from "./platform/documents";
import { FieldDraft, parseFieldPath } from "./platform/field-path";
import type { Query } from "./platform/query";
import type { Plain } from "./platform/values";

export type StoredRow = { id: string; path: string; data: Plain };

/** A document that somebody has just written; `before` is null when it is new. */
export type StoredChange = { path: string; id: string; before: Plain | null; data: Plain };

export type Batch = {
  /** A document as it will be after what has been written so far. */
  get: (path: string) => Plain | null;
  set: (path: string, data: Plain) => void;
  /** Lays fields over an existing document; keys may be field paths such as "payment.state". */
  update: (path: string, changes: Plain) => void;
  delete: (path: string) => void;
  /** A new document; answers its id. */
  add: (collection: string, data: Plain) => string;
};

/**
 * The documents as the server's own code uses them, without access rules. Reads answer at once and
 * `write` runs to its end undisturbed, so what is read inside it still holds when it is stored.
 */
export type Store = {
  get: (path: string) => Plain | null;
  find: (query: Query) => StoredRow[];
  /** All that `work` writes is stored at once or, when it throws, not at all. */
  write: <T>(work: (batch: Batch) => T) => T;
  /** The same for several writes, of which each finds stored what the last one has written. */
  together: <T>(work: () => T) => T;
};

export const idOf = (path: string): string => path.slice(path.lastIndexOf("/") + 1);

/** A name that no other document has. */
export const newId = (): string => randomBytes(15).toString("base64url").replace(/[-_]/g, "x");

export function createStore(documents: Documents): Store {
  const get = (path: string) => documents.get(path)?.fields ?? null;
  return {
    get,
    together: (work) => documents.together(work),
    find: (query) =>
      documents.query(query).map(({ path, fields }) => ({ id: idOf(path), path, data: fields })),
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
