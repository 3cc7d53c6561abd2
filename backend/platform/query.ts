/*
 * Evaluates queries over documents held in memory. `compileQuery` turns the filters, the sort
 * order and the cursors into closures once, so that testing a document needs no more parsing of
 * paths or values. `runQuery` then filters, sorts and finally cuts out the requested page.
 * Filters, sorting and aggregation get their values through `readerOf`, which pairs the way to
 * read a field with the way to compare it. `claimOf` uses the same filters for another purpose: it
 * lists the conditions that results must meet, for the access check.
 */
import type { QueryClaim } from "./access";
import { getField, parseFieldPath } from "./field-path";
import type { StoredDocument } from "./stored-document";
import {
  comparePaths,
  compareText,
  compareValues,
  toPlainValue,
  toWireValue,
  typeRank,
} from "./values";

export type FilterOp =
  | "=="
  | "!="
  | "<"
  | "<="
  | ">"
  | ">="
  | "in"
  | "not-in"
  | "array-contains"
  | "array-contains-any"
  | "is-null"
  | "is-not-null"
  | "is-nan"
  | "is-not-nan";

/** `field` is a path such as "moderation.status"; "__name__" means the document's own path. */
export type FieldFilter = { field: string; op: FilterOp; value?: unknown };
export type Filter = FieldFilter | { and: Filter[] } | { or: Filter[] };
export type SortOrder = { field: string; direction?: "asc" | "desc" };
/** A position in the order: just before or just after all documents with these values. */
export type Cursor = { values: unknown[]; before: boolean };

export type Query = {
  /** Collection path; with `allDescendants`, the name of a collection group. */
  collection: string;
  allDescendants?: boolean;
  /** All filters must hold. */
  where?: Filter[];
  orderBy?: SortOrder[];
  startAt?: Cursor;
  endAt?: Cursor;
  offset?: number;
  limit?: number;
};

export type CompiledQuery = {
  /** Whether the document is in the result, ignoring `offset` and `limit`. */
  matches: (document: StoredDocument) => boolean;
  compare: (a: StoredDocument, b: StoredDocument) => number;
  /** Sorts like `compare`, but faster for thousands of documents. */
  sort: (documents: StoredDocument[]) => StoredDocument[];
};

/**
 * The slash before the name makes a group match whole segments: "items" finds "orders/o1/items"
 * but not "orders/o1/myitems". The first comparison covers a top-level collection of that name.
 */
export const isWithin = ({ collection, allDescendants }: Query, path: string): boolean =>
  path === collection || (allDescendants === true && path.endsWith(`/${collection}`));

export function compileQuery(query: Query): CompiledQuery {
  const { where = [], startAt, endAt } = query;
  const isWanted = compileFilter({ and: where });
  const order = completeOrder(query).map(({ field, direction }) => {
    const { read, compare } = readerOf(field);
    const sign = direction === "desc" ? -1 : 1;
    return { read, compare: (a: unknown, b: unknown) => sign * compare(a, b) };
  });

  /** A document's sort values. A cursor contains the first of them. */
  const placeOf = (document: StoredDocument) => order.map(({ read }) => read(document));
  const comparePlaces = (a: unknown[], b: unknown[]) => {
    // Only the shared length counts. A cursor with one value therefore ties with every document
    // that has this first value, whatever its later sort values are.
    for (let at = 0; at < Math.min(a.length, b.length); at++) {
      const difference = order[at]?.compare(a[at], b[at]);
      if (difference) return difference;
    }
    return 0;
  };

  return {
    matches(document) {
      if (!isWithin(query, document.collection) || !isWanted(document)) return false;
      const place = placeOf(document);
      // A document without one of the sort fields is left out of the result; null counts as a
      // value and stays. Because `completeOrder` adds fields with inequalities, they must exist,
      // too.
      if (place.includes(undefined)) return false;
      // Without a cursor, 1 and -1 stand for "after the start" and "before the end". In ascending
      // order, a start at [5] with `before: true` includes documents with 5, and with `before:
      // false` it begins after them. For the end it is the reverse: `before: false` includes them.
      const fromStart = startAt ? comparePlaces(place, startAt.values) : 1;
      const fromEnd = endAt ? comparePlaces(place, endAt.values) : -1;
      return (
        (fromStart > 0 || (fromStart === 0 && startAt?.before === true)) &&
        (fromEnd < 0 || (fromEnd === 0 && endAt?.before === false))
      );
    },
    compare: (a, b) => comparePlaces(placeOf(a), placeOf(b)),
    // Reads each document's sort values once instead of at every comparison. `map` creates a new
    // array, so the caller's array keeps its order.
    sort: (documents) =>
      documents
        .map((document) => ({ document, place: placeOf(document) }))
        .sort((a, b) => comparePlaces(a.place, b.place))
        .map(({ document }) => document),
  };
}

export function runQuery(query: Query, documents: StoredDocument[]): StoredDocument[] {
  const { matches, sort } = compileQuery(query);
  const found = sort(documents.filter(matches));
  // The default limit is large enough for `slice` to reach the end. Offset 2 with limit 3 returns
  // the positions 2, 3 and 4.
  const { offset = 0, limit = found.length } = query;
  return found.slice(offset, offset + limit);
}

export type Aggregation = { kind: "count" } | { kind: "sum" | "average"; field: string };

/**
 * Values that aren't numbers are skipped and don't count in the average: 2, "x" and 4 give 6 / 2 =
 * 3. Without numbers, the sum is 0 and the average null. A NaN is a number here and makes both
 * NaN.
 */
export function aggregate(documents: StoredDocument[], aggregation: Aggregation): number | null {
  if (aggregation.kind === "count") return documents.length;
  const { read } = readerOf(aggregation.field);
  const numbers = documents.map(read).filter((value) => typeof value === "number");
  const sum = numbers.reduce((total, value) => total + value, 0);
  if (aggregation.kind === "sum") return sum;
  return numbers.length ? sum / numbers.length : null;
}

/** What the query's filters prove about every document that it could return. */
export const claimOf = ({ collection, allDescendants, where = [], limit }: Query): QueryClaim => ({
  collection,
  allDescendants: allDescendants === true,
  filters: where.flatMap(provenBy),
  limit,
});

/**
 * The parts of an "and" all hold, so each is proven. Of an "or", it is unknown which part holds,
 * so it proves nothing. Leaving a filter out is harmless to correctness; adding one that may not
 * hold would make the claim false.
 */
const provenBy = (filter: Filter): QueryClaim["filters"] => {
  if ("and" in filter) return filter.and.flatMap(provenBy);
  if ("or" in filter) return [];
  // The default comes first so that the filter's own value replaces it. Operators without a value,
  // such as "is-null", keep null.
  return [{ value: null, ...filter }];
};

type Reader = {
  read: (document: StoredDocument) => unknown;
  compare: (a: unknown, b: unknown) => number;
};

/**
 * Document paths need their own comparison, segment by segment; fields use the sort order of
 * values. The path is parsed here, once per reader and not per document.
 */
function readerOf(field: string): Reader {
  if (field === "__name__") {
    return { read: ({ path }) => path, compare: (a, b) => comparePaths(String(a), String(b)) };
  }
  const path = parseFieldPath(field);
  return { read: ({ fields }) => getField(fields, path), compare: compareValues };
}

function compileFilter(filter: Filter): (document: StoredDocument) => boolean {
  // An empty "and" accepts every document, which is why a query without filters works. An empty
  // "or" accepts none.
  if ("and" in filter) {
    const parts = filter.and.map(compileFilter);
    return (document) => parts.every((holds) => holds(document));
  }
  if ("or" in filter) {
    const parts = filter.or.map(compileFilter);
    return (document) => parts.some((holds) => holds(document));
  }
  const { read, compare } = readerOf(filter.field);
  const accepts = acceptance(filter, compare);
  // A missing field fails every operator, even "!=" and "is-null".
  return (document) => {
    const value = read(document);
    return value !== undefined && accepts(value);
  };
}

function acceptance(
  { field, op, value }: FieldFilter,
  compare: Reader["compare"],
): (value: unknown) => boolean {
  // Converts values from the server's own code, such as a `Date`, to the stored form.
  const wanted = op.startsWith("is-") ? null : toPlainValue(toWireValue(value, field));
  // With a value that isn't an array, "in" finds nothing.
  const choices = Array.isArray(wanted) ? wanted : [];
  // Null is never chosen, even if the list contains it.
  const isChosen = (value: unknown) =>
    value !== null && choices.some((choice) => compare(value, choice) === 0);
  // NaN is neither less nor greater than any number.
  const isSameType = (value: unknown) =>
    typeRank(value) === typeRank(wanted) && Number.isNaN(value) === Number.isNaN(wanted);
  // Equality follows `compareValues`, so unlike in JavaScript, "==" with NaN finds NaN.
  switch (op) {
    case "==":
      return (value) => compare(value, wanted) === 0;
    case "!=":
      return (value) => value !== null && compare(value, wanted) !== 0;
    // Ordering alone would mix types: false sorts before 5, so "< 5" would accept it without the
    // type check.
    case "<":
      return (value) => isSameType(value) && compare(value, wanted) < 0;
    case "<=":
      return (value) => isSameType(value) && compare(value, wanted) <= 0;
    case ">":
      return (value) => isSameType(value) && compare(value, wanted) > 0;
    case ">=":
      return (value) => isSameType(value) && compare(value, wanted) >= 0;
    case "in":
      return isChosen;
    // One null in the list makes this refuse every document.
    case "not-in":
      return (value) => value !== null && !choices.includes(null) && !isChosen(value);
    case "array-contains":
      return (value) => Array.isArray(value) && value.some((item) => compare(item, wanted) === 0);
    case "array-contains-any":
      return (value) => Array.isArray(value) && value.some(isChosen);
    case "is-null":
      return (value) => value === null;
    case "is-not-null":
      return (value) => value !== null;
    case "is-nan":
      return (value) => Number.isNaN(value);
    case "is-not-nan":
      return (value) => value !== null && !Number.isNaN(value);
  }
}

/**
 * Operators whose field `completeOrder` adds to the sort order.
 */
const INEQUALITIES: FilterOp[] = [
  "<",
  "<=",
  ">",
  ">=",
  "!=",
  "not-in",
  "is-not-null",
  "is-not-nan",
];

const inequalityFields = (filter: Filter): string[] => {
  if ("and" in filter) return filter.and.flatMap(inequalityFields);
  if ("or" in filter) return filter.or.flatMap(inequalityFields);
  return INEQUALITIES.includes(filter.op) ? [filter.field] : [];
};

/** The requested order, then every field with an inequality, then the document's name. */
export function completeOrder({ where = [], orderBy = [] }: Query): SortOrder[] {
  // Added fields take the last requested direction: ordering by "a" descending with a filter "b" >
  // 1 gives "a", "b" and "__name__", all descending.
  const direction = orderBy.at(-1)?.direction;
  const implied = where.flatMap(inequalityFields).filter((field) => field !== "__name__");
  // The set removes duplicates and keeps the insertion order, so the name stays last. As the final
  // criterion, it separates documents whose other values are equal.
  const fields = new Set([...implied.sort((a, b) => compareText(a, b)), "__name__"]);
  for (const { field } of orderBy) fields.delete(field);
  return [...orderBy, ...[...fields].map((field) => ({ field, direction }))];
}
