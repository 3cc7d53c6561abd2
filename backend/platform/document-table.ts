import type { StoredDocument } from "./stored-document";

/** Where documents are stored. */
export type DocumentTable = {
  load: () => Iterable<StoredDocument>;
  /** Stores everything that the work saves, or nothing. */
  together: <T>(work: () => T) => T;
  /** Saves the document, or deletes it when there is none. */
  save: (path: string, document: StoredDocument | null) => void;
};
