import type { Caller } from "../caller";
import type { Plain } from "./values";

/** What a query says about every document it could return. */
export type QueryClaim = {
  /** Collection path, such as "v4Orders" or "v4Wallets/u1/ledger"; only the last name for a group query. */
  collection: string;
  allDescendants: boolean;
  /** Filters that hold for every result (an "or" proves nothing). */
  filters: { field: string; op: string; value: unknown }[];
  limit: number | undefined;
};

export type WriteStep = "create" | "update" | "delete";

export type DocumentChange = {
  path: string;
  before: Plain | null;
  after: Plain | null;
  /** Other documents as they were before, and as they will be after, the whole atomic write. */
  read: (path: string) => Plain | null;
  readAfter: (path: string) => Plain | null;
};

/** Decides what a browser may read and write. The server's own code is not asked. */
export type DocumentAccess = {
  /** Whether such a document can be written so by a browser at all. Asked before any work is done. */
  mayTry: (caller: Caller, path: string, step: WriteStep) => boolean;
  mayRead: (caller: Caller, path: string, document: Plain | null) => boolean;
  mayQuery: (caller: Caller, query: QueryClaim) => boolean;
  mayWrite: (caller: Caller, change: DocumentChange) => boolean;
};
