import type { Caller } from "../caller";
import type { Plain } from "./values";

/** What a query's filters prove about every document that it could return. */
export type QueryClaim = {
  /**
   * Collection path, such as "v4Orders" or "v4Wallets/u1/ledger". For a collection group, only
   * its name.
   */
  collection: string;
  allDescendants: boolean;
  /** Filters that hold for every result. "or" filters are left out, since they prove nothing. */
  filters: { field: string; op: string; value: unknown }[];
  limit: number | undefined;
};

export type WriteStep = "create" | "update" | "delete";

export type DocumentChange = {
  path: string;
  before: Plain | null;
  after: Plain | null;
  /** The time of the commit, in milliseconds. */
  now: number;
  /** Other documents before (`read`) and after (`readAfter`) the whole atomic write. */
  read: (path: string) => Plain | null;
  readAfter: (path: string) => Plain | null;
};

/** Decides what a browser may read and write. The server's own code skips these checks. */
export type DocumentAccess = {
  /**
   * A quick check, before any other work: can a browser ever write such a document in this way?
   */
  mayTry: (caller: Caller, path: string, step: WriteStep) => boolean;
  mayRead: (caller: Caller, path: string, document: Plain | null) => boolean;
  mayQuery: (caller: Caller, query: QueryClaim) => boolean;
  mayWrite: (caller: Caller, change: DocumentChange) => boolean;
};
