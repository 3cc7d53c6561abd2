import { OWNER_EMAILS } from "../../src/platform/settings";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import { accessTable } from "../access/access-table";
import { accessRules } from "../access/create-access";
import type { AccessTable } from "../access/rules";
import { Visitor } from "../access/visitor";
import type { Caller } from "../caller";
import { isWithin, runQuery } from "../platform/query";
import { nextVersion } from "../platform/stored-document";
import type { Plain } from "../platform/values";
import { idOf, type Store } from "../store";

type Documents = Record<string, Plain>;
type Filter = [field: string, op: string, value: unknown];

/** Checks the access table with these stored documents. */
export function accessTo(documents: Documents, table: AccessTable = accessTable) {
  const read = (path: string) => documents[path] ?? null;
  const access = accessRules(table);
  const find: Store["find"] = (query) =>
    runQuery(
      query,
      Object.entries(documents)
        .filter(([path]) => isWithin(query, path))
        .map(([path, fields]) => nextVersion({ path, fields }, null, "")),
    ).map(({ path, fields }) => ({ id: idOf(path), path, data: fields }));
  const visitor = (caller: Caller) => new Visitor(caller, read);
  return {
    mayRead: (caller: Caller, path: string) => access.mayRead(visitor(caller), path, read(path)),

    mayList: (caller: Caller, collection: string, ...filters: Filter[]) =>
      access.mayQuery(visitor(caller), {
        collection,
        allDescendants: false,
        filters: filters.map(([field, op, value]) => ({ field, op, value })),
        limit: undefined,
      }),

    /** One atomic write: each document as it would be afterwards, null for one that is deleted. */
    mayWrite(caller: Caller, after: Record<string, Plain | null>) {
      const readAfter = (path: string) => (path in after ? (after[path] ?? null) : read(path));
      return Object.keys(after).every((path) =>
        access.mayWrite(visitor(caller), {
          path,
          before: read(path),
          after: readAfter(path),
          now: Date.now(),
          readAfter,
          find,
        }),
      );
    },
  };
}

export const person = (uid: string, email: string, emailVerified = true): NonNullable<Caller> => ({
  uid,
  email,
  emailVerified,
  name: "",
  signedInAt: 0,
});

/** One person of each kind. "self" is Mina, who owns the records that are tested. */
export const PEOPLE: Record<string, Caller> = {
  visitor: null,
  self: person("mina", "mina@example.com"),
  other: person("rafi", "rafi@example.com"),
  seller: person("seller", "seller@example.com"),
  member: person("member", "member@example.com"),
  manager: person("manager", "manager@example.com"),
  owner: person("owner", OWNER_EMAILS[0] ?? ""),
};

/** The records that give them their rights. A member has no rights at any desk, a manager has all. */
export const PEOPLE_RECORDS: Documents = {
  "v4Users/seller": { isSellerApproved: true },
  "adminUsers/member": { status: "active", permissions: NO_PERMISSIONS },
  "adminUsers/manager": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
};

/** The names of the people who may do this. */
export const peopleWho = (may: (caller: Caller) => boolean): string =>
  Object.keys(PEOPLE)
    .filter((name) => may(PEOPLE[name] ?? null))
    .join(" ");
