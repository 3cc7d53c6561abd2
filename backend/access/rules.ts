import type { FieldReader, RecordField, Table } from "../../src/lib/record-table";
import { asList, ownValue } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import type { PermissionSection } from "../../src/staff/rules";
import type { QueryClaim } from "../platform/access";
import { compareValues, isMap, type Plain, Time } from "../platform/values";
import type { Read, Visitor } from "./visitor";

/**
 * One condition for access. `document` judges a single record; `query` holds only when the query's
 * own filters prove that `document` would hold for everything it could return.
 */
export type Rule = {
  document: (visitor: Visitor, data: Plain, path: string) => boolean;
  query: (visitor: Visitor, claim: QueryClaim) => boolean;
};

export type RequestedWrite = {
  visitor: Visitor;
  uid: string | null;
  id: string;
  path: string;
  /** Empty for a document that is being created. */
  before: Plain;
  /** Empty for a document that is being deleted. */
  after: Plain;
  /** Names of the top-level fields that differ. */
  changed: string[];
  read: Read;
  /** Other documents as they will be once the whole atomic write has happened. */
  readAfter: Read;
};

/** A read rule must hold before and after a change; a function looks at the change itself. */
export type WriteRule = Rule | ((change: RequestedWrite) => boolean);

/** Who may do what with a collection; without a rule that holds, nobody may. */
export type CollectionAccess = {
  read?: Rule[];
  create?: WriteRule[];
  update?: WriteRule[];
  delete?: WriteRule[];
};

/** Keys are collections ("v4Orders", "chats/*\/messages") or single documents ("config/fxRate"). */
export type AccessTable = Record<string, CollectionAccess>;

const segmentsOf = (path: string) => path.split("/");

const personal = (holds: (visitor: Visitor) => boolean): Rule => ({
  document: holds,
  query: holds,
});

export const anyone = personal(() => true);
export const signedIn = personal((visitor) => visitor.uid !== null && !visitor.isBlocked);
export const master = personal((visitor) => visitor.isMaster);
export const activeStaff = personal((visitor) => visitor.isStaff);
/** Whoever the team lets sell. */
export const approvedSeller = personal(
  ({ uid, read }) => read(`v4Users/${uid}`)?.isSellerApproved === true,
);
export const staff = (section: PermissionSection, level: "view" | "manage" = "view"): Rule =>
  personal((visitor) => visitor.may(section, level));

const fieldOf = (data: Plain, field: string): unknown =>
  field.split(".").reduce<unknown>((value, name) => (value as Plain | undefined)?.[name], data);

const isOneOf = (value: unknown, values: unknown[]): boolean =>
  values.some((one) => isUnchanged(one, value));

const provesOneOf = (claim: QueryClaim, field: string, values: unknown[]): boolean =>
  claim.filters.some((filter) => {
    if (filter.field !== field) return false;
    if (filter.op === "==") return isOneOf(filter.value, values);
    return (
      filter.op === "in" &&
      Array.isArray(filter.value) &&
      filter.value.every((value) => isOneOf(value, values))
    );
  });

/** The field holds the visitor's own user id. */
export const own = (field: string): Rule => ({
  document: ({ uid, isBlocked }, data) =>
    uid !== null && !isBlocked && fieldOf(data, field) === uid,
  query: ({ uid, isBlocked }, claim) =>
    uid !== null && !isBlocked && provesOneOf(claim, field, [uid]),
});

/** The list of user ids holds the visitor's own. */
export const among = (field: string): Rule => ({
  document: ({ uid, isBlocked }, data) =>
    uid !== null && !isBlocked && asList(fieldOf(data, field)).includes(uid),
  query: ({ uid, isBlocked }, { filters }) =>
    uid !== null &&
    !isBlocked &&
    filters.some(
      (filter) => filter.field === field && filter.op === "array-contains" && filter.value === uid,
    ),
});

/** The document, or the one that its collection lies under, is named by the visitor's user id. */
export const ownId: Rule = {
  document: ({ uid, isBlocked }, _data, path) =>
    uid !== null && !isBlocked && segmentsOf(path)[1] === uid,
  query: ({ uid, isBlocked }, { collection }) =>
    uid !== null && !isBlocked && segmentsOf(collection)[1] === uid,
};

/** The rule holds for the document that the collection lies under. */
export function underOne(rule: Rule): Rule {
  const parentOf = (path: string) => path.slice(0, path.lastIndexOf("/"));
  const holds = (visitor: Visitor, parent: string) => {
    const data = visitor.read(parent);
    return data !== null && rule.document(visitor, data, parent);
  };
  return {
    document: (visitor, _data, path) => holds(visitor, parentOf(parentOf(path))),
    query: (visitor, { collection }) => holds(visitor, parentOf(collection)),
  };
}

/** The field holds one of these values. */
export const where = (field: string, ...values: unknown[]): Rule => ({
  document: (_visitor, data) => isOneOf(fieldOf(data, field), values),
  query: (_visitor, claim) => provesOneOf(claim, field, values),
});

/** Single documents only: whoever knows the id may read, and nobody may list. */
export const byIdOnly = (rule: Rule): Rule => ({ document: rule.document, query: () => false });

/** All of the conditions together. */
export function all(...rules: Rule[]): Rule;
export function all(...rules: WriteRule[]): (change: RequestedWrite) => boolean;
export function all(...rules: WriteRule[]): WriteRule {
  if (rules.every((rule) => typeof rule === "object")) {
    return {
      document: (...asked) => rules.every((rule) => rule.document(...asked)),
      query: (...asked) => rules.every((rule) => rule.query(...asked)),
    };
  }
  return (change) => rules.every((rule) => allows(rule, change));
}

/** Only these fields differ, and the time of the last change is the present one. */
export const changesOnly =
  (...fields: string[]) =>
  ({ changed, after }: RequestedWrite): boolean =>
    changed.every((field) => fields.includes(field)) &&
    (!changed.includes("updatedAt") || isNow(after.updatedAt));

const MOMENT = new Time(Date.UTC(2000, 0));
const readsTime = (field: FieldReader<unknown>): boolean => field(MOMENT) === MOMENT.toMillis();

/** Nobody types more into one field, and others have to load it. */
const LONGEST_TEXT = 20_000;

/** Whether the table has read the value as it is. Maps may lack what their table has. */
function isReadAs(read: unknown, value: unknown): boolean {
  if (typeof value === "string" && value.length > LONGEST_TEXT) return false;
  if (Array.isArray(value)) {
    return (
      Array.isArray(read) &&
      read.length === value.length &&
      value.every((entry, at) => isReadAs(read[at], entry))
    );
  }
  return isMap(value) && isMap(read)
    ? Object.keys(value).every((name) => isReadAs(ownValue(read, name), value[name]))
    : isUnchanged(read, value);
}

/**
 * Only these fields of the record differ (any of them when none is named), and each holds what its
 * table would read: the right kind of value, and no more of it than is shown. Times are the present
 * one. Every record may hold its own id and the time of its last change as well.
 */
export const fits =
  <Fields extends Table>({ fields }: RecordField<Fields>, ...names: (keyof Fields & string)[]) =>
  ({ id, after, changed }: RequestedWrite): boolean =>
    changed.every((name) => {
      const value = ownValue(after, name);
      if (name === "id") return value === id;
      if (name === "updatedAt") return isNow(value);
      const field = ownValue<FieldReader<unknown>>(fields, name);
      if (!field || (names.length > 0 && !names.includes(name))) return false;
      if (value === undefined) return true;
      return readsTime(field) ? isNow(value) : isReadAs(field(value), value);
    });

/** The field stays as it is. */
export const keeps =
  (field: string) =>
  ({ changed }: RequestedWrite): boolean =>
    !changed.includes(field);

/** The rule for all fields but these. */
export const besides =
  (fields: readonly string[], rule: (change: RequestedWrite) => boolean) =>
  (change: RequestedWrite): boolean =>
    rule({ ...change, changed: change.changed.filter((name) => !fields.includes(name)) });

/** Staff sign what they decide, so that the next one learns who was first. */
export const signed =
  (decision: (change: RequestedWrite) => boolean) =>
  (change: RequestedWrite): boolean =>
    change.after.reviewedBy === change.uid &&
    isNow(change.after.reviewedAt) &&
    besides(["reviewedBy", "reviewedAt"], decision)(change);

/** The field goes from one of these values to one of those; unchanged counts only when listed. */
export const moves =
  (field: string, from: unknown[], to: unknown[]) =>
  ({ before, after }: RequestedWrite): boolean =>
    from.includes(before[field]) && to.includes(after[field]);

/**
 * Whether a time that a browser writes is the present one. A text or a map could name it too, but
 * lists put those before every time.
 */
export const isNow = (time: unknown): boolean =>
  time instanceof Time && Math.abs(time.toMillis() - Date.now()) < MINUTE_MS;

/** What is sold gets an order under its own id, so that no new id may be that of somebody's order. */
export const leavesOrdersAlone = ({ id, read }: RequestedWrite): boolean =>
  !id.includes("_") &&
  ["v4Orders", "v4AuctionListings", "v4ProxyRequests"].every(
    (collection) => read(`${collection}/${id}`) === null,
  );

/** Lists show the newest first, so nobody may date a record ahead. */
export const startsNow = ({ after }: RequestedWrite): boolean => isNow(after.createdAt);

/** Whether two stored values are equal, in whatever order their fields were written. */
export const isUnchanged = (a: unknown, b: unknown): boolean =>
  a === b || (a !== undefined && b !== undefined && compareValues(a, b) === 0);

/** Whether the rule holds for a change. */
export function allows(rule: WriteRule, change: RequestedWrite): boolean {
  if (typeof rule === "function") return rule(change);
  const { visitor, path, before, after } = change;
  const sides = [before, after].filter((data) => Object.keys(data).length > 0);
  return (sides.length ? sides : [{}]).every((data) => rule.document(visitor, data, path));
}
