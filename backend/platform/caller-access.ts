import type { Caller } from "../caller";
import type { DocumentAccess, DocumentChange, QueryClaim, WriteStep } from "./access";
import type { Plain } from "./values";

/** The access rules for one caller. */
export type CallerAccess = {
  /** Whether this document decides about the caller's rights. */
  decidesRights: (path: string) => boolean;
  mayTry: (path: string, step: WriteStep) => boolean;
  mayRead: (path: string, document: Plain | null) => boolean;
  mayQuery: (query: QueryClaim) => boolean;
  mayWrite: (change: DocumentChange) => boolean;
};

export const accessFor = (caller: Caller, access: DocumentAccess): CallerAccess => ({
  decidesRights: (path) => path === `users/${caller?.uid}` || path === `adminUsers/${caller?.uid}`,
  mayTry: (path, step) => access.mayTry(caller, path, step),
  mayRead: (path, document) => access.mayRead(caller, path, document),
  mayQuery: (query) => access.mayQuery(caller, query),
  mayWrite: (change) => access.mayWrite(caller, change),
});
