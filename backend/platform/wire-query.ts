/*
 * Translates queries between the browser's structured form and the internal `Query`, in both
 * directions. `parseQuery` takes the structured form apart: filters and cursors both end in
 * `operand`, which makes values plain and turns document names into paths. It also refuses queries
 * that stand for too many simple ones. `toStructuredQuery` goes the opposite way, using the same
 * `OPS` table backwards and turning paths into full names again. Aggregations are translated in
 * one direction only, from the browser's form.
 */
import { PlatformError } from "../errors";
import type { Aggregation, Cursor, Filter, FilterOp, Query } from "./query";
import { Reference, toPlainValue, toWireValue, type WireValue } from "./values";
import { nameOf, pathOf } from "./wire-document";

type FieldReference = { fieldPath: string };

type WireFilter = {
  fieldFilter?: { field: FieldReference; op: string; value: WireValue };
  unaryFilter?: { field: FieldReference; op: string };
  compositeFilter?: { op: "AND" | "OR"; filters: WireFilter[] };
};

type WireCursor = { values?: WireValue[]; before?: boolean };

export type StructuredQuery = {
  from?: { collectionId?: string; allDescendants?: boolean }[];
  where?: WireFilter;
  orderBy?: { field: FieldReference; direction?: "ASCENDING" | "DESCENDING" }[];
  startAt?: WireCursor;
  endAt?: WireCursor;
  offset?: number;
  limit?: number;
};

/**
 * Read in both directions, so each value may occur only once. The "is-" prefix also matters: it
 * tells `toStructuredQuery` which operators take no operand.
 */
const OPS: Record<string, FilterOp> = {
  EQUAL: "==",
  NOT_EQUAL: "!=",
  LESS_THAN: "<",
  LESS_THAN_OR_EQUAL: "<=",
  GREATER_THAN: ">",
  GREATER_THAN_OR_EQUAL: ">=",
  IN: "in",
  NOT_IN: "not-in",
  ARRAY_CONTAINS: "array-contains",
  ARRAY_CONTAINS_ANY: "array-contains-any",
  IS_NULL: "is-null",
  IS_NOT_NULL: "is-not-null",
  IS_NAN: "is-nan",
  IS_NOT_NAN: "is-not-nan",
};

/** `parent` is the full name of the collection's parent document, or the root of the database. */
export function parseQuery(parent: string, query: StructuredQuery): Query {
  // Empty when the parent is the root of the database. Then the collection's own id is its whole
  // path, and only then may `allDescendants` be set.
  const above = pathOf(parent);
  const [from, ...others] = query.from ?? [];
  if (!from?.collectionId || others.length || (above && from.allDescendants)) {
    throw new PlatformError("invalid-argument", "A query needs one collection");
  }
  const order = query.orderBy ?? [];
  const where = query.where && parseFilter(query.where);
  // `alternativesOf` checks the number of filters in each group itself, so only the orders are
  // compared with `MAX_PARTS` here.
  if (order.length > MAX_PARTS || (where && alternativesOf(where) > MAX_ALTERNATIVES)) {
    throw new PlatformError(
      "invalid-argument",
      `A query has ${MAX_ALTERNATIVES} alternatives and ${MAX_PARTS} filters and orders at most`,
    );
  }
  return {
    collection: above ? `${above}/${from.collectionId}` : from.collectionId,
    allDescendants: from.allDescendants,
    where: where && [where],
    orderBy: order.map(({ field, direction }) => ({
      field: field.fieldPath,
      direction: direction === "DESCENDING" ? "desc" : "asc",
    })),
    startAt: parseCursor(query.startAt, order),
    endAt: parseCursor(query.endAt, order),
    offset: query.offset,
    limit: query.limit,
  };
}

/** The hosted platform's limits. */
const MAX_ALTERNATIVES = 30;
const MAX_PARTS = 100;

/**
 * Number of simple queries that a filter stands for. Too many nested parts count as too many
 * queries.
 */
function alternativesOf(filter: Filter): number {
  // A filter on a single field has no parts and falls through to the last line. For groups,
  // alternatives add up under "or" and multiply under "and": an "in" with 5 values and an "or" of
  // 3 comparisons, joined by "and", make 5 × 3 = 15. A further "in" with 3 values makes 45, which
  // is over the limit of 30.
  const parts = "and" in filter ? filter.and : "or" in filter ? filter.or : [];
  // Returns before going down into the parts, so an oversized group costs no further counting.
  if (parts.length > MAX_PARTS) return Number.POSITIVE_INFINITY;
  const counts = parts.map(alternativesOf);
  if ("or" in filter) return counts.reduce((sum, count) => sum + count, 0);
  if ("and" in filter) return counts.reduce((product, count) => product * count, 1);
  // A list counts once per value, and an empty one still counts as 1. With "==" the list is a
  // single value to compare with, so it counts as 1 too, as do filters without an operand.
  return Array.isArray(filter.value) && filter.op !== "==" ? Math.max(1, filter.value.length) : 1;
}

/**
 * Calls itself for the members of a group, so the result has the same nesting as the input. A
 * group whose operator isn't "OR" is read as "and".
 */
function parseFilter({ fieldFilter, unaryFilter, compositeFilter }: WireFilter): Filter {
  if (compositeFilter) {
    const filters = compositeFilter.filters.map(parseFilter);
    return compositeFilter.op === "OR" ? { or: filters } : { and: filters };
  }
  const filter = fieldFilter ?? unaryFilter;
  // A missing filter looks up the empty name, which `OPS` lacks, so it ends in the same error as
  // an unknown operator.
  const op = OPS[filter?.op ?? ""];
  if (!filter || !op) throw new PlatformError("invalid-argument", "Unknown kind of filter");
  const field = filter.field.fieldPath;
  // A unary filter gets no `value` key at all, because its operator says everything.
  return fieldFilter ? { field, op, value: operand(field, fieldFilter.value) } : { field, op };
}

/**
 * Cursor values have no field names of their own: the first belongs to the first order, the second
 * to the second. The field is needed because values for `__name__` must become paths. A missing
 * `before` counts as false.
 */
const parseCursor = (
  cursor: WireCursor | undefined,
  order: NonNullable<StructuredQuery["orderBy"]>,
): Cursor | undefined =>
  cursor && {
    values: (cursor.values ?? []).map((value, at) => operand(order[at]?.field.fieldPath, value)),
    before: cursor.before === true,
  };

/** Document names are compared as paths. */
function operand(field: string | undefined, wire: WireValue): unknown {
  const value = toPlainValue(wire);
  if (field !== "__name__") return value;
  // Anything but a reference becomes an empty name, which `pathOf` refuses with
  // "invalid-argument". Lists, as "in" takes them, are converted item by item.
  const toPath = (item: unknown) => pathOf(item instanceof Reference ? item.name : "");
  return Array.isArray(value) ? value.map(toPath) : toPath(value);
}

/** The query as the platform takes it. Its parent is part of the address. */
export function toStructuredQuery(database: string, query: Query): StructuredQuery {
  const { collection, allDescendants, where = [], orderBy = [], startAt, endAt } = query;
  // The reverse of `operand`: paths compared with `__name__` become references with full names
  // again, also inside lists.
  const wire = (field: string | undefined, value: unknown): WireValue => {
    if (field !== "__name__") return toWireValue(value, field);
    if (Array.isArray(value))
      return { arrayValue: { values: value.map((one) => wire(field, one)) } };
    return { referenceValue: nameOf(database, String(value)) };
  };
  const toFilter = (filter: Filter): WireFilter => {
    if ("and" in filter) {
      return { compositeFilter: { op: "AND", filters: filter.and.map(toFilter) } };
    }
    if ("or" in filter) return { compositeFilter: { op: "OR", filters: filter.or.map(toFilter) } };
    const field = { fieldPath: filter.field };
    // Finds the wire name by its value, for example "not-in" gives "NOT_IN".
    const [op = ""] = Object.entries(OPS).find(([, own]) => own === filter.op) ?? [];
    if (filter.op.startsWith("is-")) return { unaryFilter: { field, op } };
    return { fieldFilter: { field, op, value: wire(filter.field, filter.value) } };
  };
  // A value beyond the last order is taken as a document's path, since `__name__` stands in for
  // the missing field.
  const toCursor = (cursor: Cursor | undefined): WireCursor | undefined =>
    cursor && {
      values: cursor.values.map((value, at) => wire(orderBy[at]?.field ?? "__name__", value)),
      before: cursor.before,
    };
  // Only the last part of the collection's path is its id: "users/u1/posts" gives "posts". Without
  // a slash, `lastIndexOf` returns -1, so the slice starts at 0 and keeps the whole name. The
  // filters in `where` must all hold, so they are wrapped in one "AND", even if there is just one.
  return {
    from: [{ collectionId: collection.slice(collection.lastIndexOf("/") + 1), allDescendants }],
    where: where.length > 0 ? toFilter({ and: where }) : undefined,
    orderBy: orderBy.map(({ field, direction }) => ({
      field: { fieldPath: field },
      direction: direction === "desc" ? "DESCENDING" : "ASCENDING",
    })),
    startAt: toCursor(startAt),
    endAt: toCursor(endAt),
    offset: query.offset,
    limit: query.limit,
  };
}

export type WireAggregation = {
  alias: string;
  count?: object;
  sum?: { field: FieldReference };
  avg?: { field: FieldReference };
};

const MAX_AGGREGATIONS = 5;

/**
 * Keeps the order of the request and pairs each aggregation with its alias, by which the caller
 * can name the result.
 */
export function parseAggregations(
  wanted: WireAggregation[],
): { alias: string; aggregation: Aggregation }[] {
  if (wanted.length > MAX_AGGREGATIONS) {
    throw new PlatformError("invalid-argument", `Ask for ${MAX_AGGREGATIONS} sums at most`);
  }
  return wanted.map((one) => ({ alias: one.alias, aggregation: parseAggregation(one) }));
}

function parseAggregation({ count, sum, avg }: WireAggregation): Aggregation {
  // `count` may be an empty object, which is still truthy. Its content is ignored.
  if (count) return { kind: "count" };
  if (sum) return { kind: "sum", field: sum.field.fieldPath };
  if (avg) return { kind: "average", field: avg.field.fieldPath };
  throw new PlatformError("invalid-argument", "Unknown kind of aggregation");
}
