import type { Caller } from "../caller";
import type { DocumentAccess, QueryClaim } from "./access";
import type { Plain } from "./values";

/** The access rules for one caller. */
export type CallerAccess = {
  /** Whether this document decides about the caller's rights. */
  decidesRights: (path: string) => boolean;
  mayRead: (path: string, document: Plain | null) => boolean;
  mayQuery: (query: QueryClaim) => boolean;
};

export const accessFor = (caller: Caller, access: DocumentAccess): CallerAccess => ({
  decidesRights: (path) => path === `users/${caller?.uid}` || path === `adminUsers/${caller?.uid}`,
  mayRead: (path, document) => access.mayRead(caller, path, document),
  mayQuery: (query) => access.mayQuery(caller, query),
});
