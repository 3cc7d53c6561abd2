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

/** Decides what a browser may read. The server's own code skips these checks. */
export type DocumentAccess = {
  mayRead: (caller: Caller, path: string, document: Plain | null) => boolean;
  mayQuery: (caller: Caller, query: QueryClaim) => boolean;
};
