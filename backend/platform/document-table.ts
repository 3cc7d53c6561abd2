import type { Query } from "./query";
import type { StoredDocument } from "./stored-document";

/** Collections that aren't held in memory. */
export type DistantTable = {
  holds: (collection: string) => boolean;
  get: (path: string) => StoredDocument | null;
  /** Reads these documents together, so that `get` needn't ask for each. */
  prepare: (paths: readonly string[]) => void;
  /** Every document that the query could find, and perhaps others. */
  candidates: (query: Query) => StoredDocument[];
  /** Takes a version that the current commit may store. */
  put: (path: string, document: StoredDocument | null) => void;
};

/** Where documents are stored. */
export type DocumentTable = {
  distant?: DistantTable;
  load: () => Iterable<StoredDocument>;
  /** Stores everything that the work saves, or nothing. */
  together: <T>(work: () => T) => T;
  /** Saves the document, or deletes it when there is none. */
  save: (path: string, document: StoredDocument | null) => void;
};
