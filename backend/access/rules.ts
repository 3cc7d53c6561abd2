import type { FieldReader, RecordField, Table } from "../../src/lib/record-table";
import { asList, ownValue } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import type { PermissionSection } from "../../src/staff/rules";
import type { QueryClaim } from "../platform/access";
import { compareValues, isMap, type Plain, Time } from "../platform/values";
import type { Store } from "../store";
import type { Read, Visitor } from "./visitor";

/**
 * An access condition. `document` checks one record. `query` holds only if the query's filters
 * prove that `document` holds for every possible result.
 */
export type Rule = {
  document: (visitor: Visitor, data: Plain, path: string) => boolean;
  query: (visitor: Visitor, claim: QueryClaim) => boolean;
  /**
   * The same condition in the hosted platform's rules language, about the record that the
   * expression `data` stands for. `parent` is the path of the document above it.
   */
  text: (data: string, parent: string) => string;
};

export type RequestedWrite = {
  visitor: Visitor;
  uid: string | null;
  id: string;
  path: string;
  /** Empty when the document is being created. */
  before: Plain;
  /** Empty when the document is being deleted. */
  after: Plain;
  /** Names of the changed top-level fields. */
  changed: string[];
  /**
   * The time of the commit, in milliseconds. It is ahead of this machine's clock after that was
   * set back.
   */
  now: number;
  read: Read;
  /** Reads other documents as they will be after the whole atomic write. */
  readAfter: Read;
  find: Store["find"];
};

/** A read rule must hold before and after the change; a function checks the change itself. */
export type WriteRule = Rule | ((change: RequestedWrite) => boolean);

/** Who may do what with a collection. An action without a matching rule is refused. */
export type CollectionAccess = {
  read?: Rule[];
  create?: WriteRule[];
  update?: WriteRule[];
  delete?: WriteRule[];
};

/** Keys are collections ("v4Orders", "chats/*\/messages") or single documents ("config/fxRate"). */
export type AccessTable = Record<string, CollectionAccess>;

const segmentsOf = (path: string) => path.split("/");

const personal = (holds: (visitor: Visitor) => boolean, text: string): Rule => ({
  document: holds,
  query: holds,
  text: () => text,
});

// `tools/platform-rules.ts` defines the functions of these texts.
export const anyone = personal(() => true, "true");
export const signedIn = personal(
  (visitor) => visitor.uid !== null && !visitor.isBlocked,
  "isSignedIn()",
);
export const master = personal((visitor) => visitor.isMaster, "isMaster()");
export const activeStaff = personal((visitor) => visitor.isStaff, "isStaff()");
export const staff = (section: PermissionSection, level: "view" | "manage" = "view"): Rule =>
  personal((visitor) => visitor.may(section, level), `may("${section}", "${level}")`);

/** A seller whom staff have approved. */
export const approvedSeller = ({ uid, read }: RequestedWrite): boolean =>
  read(`v4Users/${uid}`)?.isSellerApproved === true;

const fieldOf = (data: Plain, field: string): unknown =>
  field.split(".").reduce<unknown>((value, name) => (value as Plain | undefined)?.[name], data);

const isOneOf = (value: unknown, values: unknown[]): boolean =>
  values.some((one) => isUnchanged(one, value));

const guaranteesOneOf = (claim: QueryClaim, field: string, values: unknown[]): boolean =>
  claim.filters.some((filter) => {
    if (filter.field !== field) return false;
    if (filter.op === "==") return isOneOf(filter.value, values);
    return (
      filter.op === "in" &&
      Array.isArray(filter.value) &&
      filter.value.every((value) => isOneOf(value, values))
    );
  });

/** Holds if the field contains the visitor's user id. */
export const own = (field: string): Rule => ({
  document: ({ uid, isBlocked }, data) =>
    uid !== null && !isBlocked && fieldOf(data, field) === uid,
  query: ({ uid, isBlocked }, claim) =>
    uid !== null && !isBlocked && guaranteesOneOf(claim, field, [uid]),
  text: (data) => `isSignedIn() && ${data}.${field} == request.auth.uid`,
});

/** Holds if the field is a list of user ids that contains the visitor's. */
export const ownIdIn = (field: string): Rule => ({
  document: ({ uid, isBlocked }, data) =>
    uid !== null && !isBlocked && asList(fieldOf(data, field)).includes(uid),
  query: ({ uid, isBlocked }, { filters }) =>
    uid !== null &&
    !isBlocked &&
    filters.some(
      (filter) => filter.field === field && filter.op === "array-contains" && filter.value === uid,
    ),
  text: (data) => `isSignedIn() && request.auth.uid in ${data}.${field}`,
});

/**
 * Holds if the document, or the parent document of its collection, has the visitor's user id as
 * its name.
 */
export const ownId: Rule = {
  document: ({ uid, isBlocked }, _data, path) =>
    uid !== null && !isBlocked && segmentsOf(path)[1] === uid,
  query: ({ uid, isBlocked }, { collection }) =>
    uid !== null && !isBlocked && segmentsOf(collection)[1] === uid,
  text: () => "isSignedIn() && id == request.auth.uid",
};

/** Applies the rule to the parent document of the collection. */
export function parentMatches(rule: Rule): Rule {
  const parentOf = (path: string) => path.slice(0, path.lastIndexOf("/"));
  const holds = (visitor: Visitor, parent: string) => {
    const data = visitor.read(parent);
    return data !== null && rule.document(visitor, data, parent);
  };
  return {
    document: (visitor, _data, path) => holds(visitor, parentOf(parentOf(path))),
    query: (visitor, { collection }) => holds(visitor, parentOf(collection)),
    text: (_data, parent) => rule.text(`get(${parent}).data`, parent),
  };
}

/** Holds if the field has one of these values. */
export const where = (field: string, ...values: unknown[]): Rule => ({
  document: (_visitor, data) => isOneOf(fieldOf(data, field), values),
  query: (_visitor, claim) => guaranteesOneOf(claim, field, values),
  text: (data) => `${data}.${field} in ${JSON.stringify(values)}`,
});

/** Allows reading a single document by its id, but no lists. */
export const byIdOnly = (rule: Rule): Rule => ({
  document: rule.document,
  query: () => false,
  text: (...record) => `request.method == "get" && ${rule.text(...record)}`,
});

/** Holds if all conditions hold. */
export function all(...rules: Rule[]): Rule;
export function all(...rules: WriteRule[]): (change: RequestedWrite) => boolean;
export function all(...rules: WriteRule[]): WriteRule {
  if (rules.every((rule) => typeof rule === "object")) {
    return {
      document: (...asked) => rules.every((rule) => rule.document(...asked)),
      query: (...asked) => rules.every((rule) => rule.query(...asked)),
      text: (...record) => rules.map((rule) => rule.text(...record)).join(" && "),
    };
  }
  return (change) => rules.every((rule) => allows(rule, change));
}

/** Only these fields change, and `updatedAt` is the present time. */
export const changesOnly =
  (...fields: string[]) =>
  ({ changed, after, now }: RequestedWrite): boolean =>
    changed.every((field) => fields.includes(field)) &&
    (!changed.includes("updatedAt") || isNow(after.updatedAt, now));

const MOMENT = new Time(Date.UTC(2000, 0));
const readsTime = (field: FieldReader<unknown>): boolean => field(MOMENT) === MOMENT.toMillis();

/** Longer than anything that people type. Others have to load these texts. */
const LONGEST_TEXT = 20_000;

/** Whether parsing left the value unchanged. Maps may lack optional fields. */
function isParsedUnchanged(read: unknown, value: unknown): boolean {
  if (typeof value === "string" && value.length > LONGEST_TEXT) return false;
  if (Array.isArray(value)) {
    return (
      Array.isArray(read) &&
      read.length === value.length &&
      value.every((entry, at) => isParsedUnchanged(read[at], entry))
    );
  }
  return isMap(value) && isMap(read)
    ? Object.keys(value).every((name) => isParsedUnchanged(ownValue(read, name), value[name]))
    : isUnchanged(read, value);
}

/**
 * Only these fields change (any field when none is named), and each value is valid: parsing the
 * record leaves it unchanged. Times must be the present time. Every record may also contain its
 * own id and `updatedAt`.
 */
export const validFields =
  <Fields extends Table>({ fields }: RecordField<Fields>, ...names: (keyof Fields & string)[]) =>
  ({ id, after, changed, now }: RequestedWrite): boolean =>
    changed.every((name) => {
      const value = ownValue(after, name);
      if (name === "id") return value === id;
      if (name === "updatedAt") return isNow(value, now);
      const field = ownValue<FieldReader<unknown>>(fields, name);
      if (!field || (names.length > 0 && !names.includes(name))) return false;
      if (value === undefined) return true;
      return readsTime(field) ? isNow(value, now) : isParsedUnchanged(field(value), value);
    });

/** The field doesn't change. */
export const keepsField =
  (field: string) =>
  ({ changed }: RequestedWrite): boolean =>
    !changed.includes(field);

/** Applies the rule to all fields except these. */
export const ignoringFields =
  (fields: readonly string[], rule: (change: RequestedWrite) => boolean) =>
  (change: RequestedWrite): boolean =>
    rule({ ...change, changed: change.changed.filter((name) => !fields.includes(name)) });

/** The record must name the staff member who decides, so that colleagues see who was first. */
export const signed =
  (decision: (change: RequestedWrite) => boolean) =>
  (change: RequestedWrite): boolean =>
    change.after.reviewedBy === change.uid &&
    isNow(change.after.reviewedAt, change.now) &&
    ignoringFields(["reviewedBy", "reviewedAt"], decision)(change);

/**
 * The field changes from one of the first values to one of the second. An unchanged value must be
 * in both lists.
 */
export const moves =
  (field: string, from: unknown[], to: unknown[]) =>
  ({ before, after }: RequestedWrite): boolean =>
    from.includes(before[field]) && to.includes(after[field]);

/**
 * Whether a time written by a browser is the time of the commit. Only real times count: a text or
 * a map would sort before all times.
 */
export const isNow = (time: unknown, now: number): boolean =>
  time instanceof Time && Math.abs(time.toMillis() - now) < MINUTE_MS;

/**
 * Orders reuse the id of what is sold, so a new record can't take the id of an existing order.
 */
export const hasUnusedOrderId = ({ id, read }: RequestedWrite): boolean =>
  !id.includes("_") &&
  ["v4Orders", "v4AuctionListings", "v4ProxyRequests"].every(
    (collection) => read(`${collection}/${id}`) === null,
  );

/** Lists show the newest records first, so a record can't have a future date. */
export const isCreatedNow = ({ after, now }: RequestedWrite): boolean =>
  isNow(after.createdAt, now);

/** Whether two stored values are equal, regardless of the order of their fields. */
export const isUnchanged = (a: unknown, b: unknown): boolean =>
  a === b || (a !== undefined && b !== undefined && compareValues(a, b) === 0);

/** Whether the rule allows this change. */
export function allows(rule: WriteRule, change: RequestedWrite): boolean {
  if (typeof rule === "function") return rule(change);
  const { visitor, path, before, after } = change;
  const sides = [before, after].filter((data) => Object.keys(data).length > 0);
  return (sides.length ? sides : [{}]).every((data) => rule.document(visitor, data, path));
}
