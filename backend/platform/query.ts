import type { QueryClaim } from "./access";
import { getField, parseFieldPath } from "./field-path";
import type { StoredDocument } from "./stored-document";
import { comparePaths, compareText, compareValues, typeRank } from "./values";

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

/** `field` is a path such as "moderation.status"; "__name__" stands for the document's own path. */
export type FieldFilter = { field: string; op: FilterOp; value?: unknown };
export type Filter = FieldFilter | { and: Filter[] } | { or: Filter[] };
export type Order = { field: string; direction?: "asc" | "desc" };
/** A place in the order, just before or just after everything that has these values. */
export type Cursor = { values: unknown[]; before: boolean };

export type Query = {
  /** Collection path; with `allDescendants` the last name of every collection that is meant. */
  collection: string;
  allDescendants?: boolean;
  /** All of these hold. */
  where?: Filter[];
  orderBy?: Order[];
  startAt?: Cursor;
  endAt?: Cursor;
  offset?: number;
  limit?: number;
};

export type CompiledQuery = {
  /** Whether the document belongs to the result, apart from `offset` and `limit`. */
  matches: (document: StoredDocument) => boolean;
  compare: (a: StoredDocument, b: StoredDocument) => number;
};

export const isWithin = ({ collection, allDescendants }: Query, path: string): boolean =>
  path === collection || (allDescendants === true && path.endsWith(`/${collection}`));

export function compileQuery(query: Query): CompiledQuery {
  const { where = [], startAt, endAt } = query;
  const order = completeOrder(query).map(sortKeyOf);
  const isWanted = compileFilter({ and: where });
  /** Below 0 when the document comes before the cursor's values, 0 when it has them. */
  const distance = (document: StoredDocument, { values }: Cursor) =>
    firstDifference(order.slice(0, values.length), ({ read, compare }, at) =>
      compare(read(document), values[at]),
    );

  return {
    matches(document) {
      if (!isWithin(query, document.collection) || !isWanted(document)) return false;
      if (order.some(({ read }) => read(document) === undefined)) return false;
      const fromStart = startAt ? distance(document, startAt) : 1;
      const fromEnd = endAt ? distance(document, endAt) : -1;
      return (
        (fromStart > 0 || (fromStart === 0 && startAt?.before === true)) &&
        (fromEnd < 0 || (fromEnd === 0 && endAt?.before === false))
      );
    },
    compare: (a, b) => firstDifference(order, ({ read, compare }) => compare(read(a), read(b))),
  };
}

type SortKey = Reader & { sign: 1 | -1 };

const sortKeyOf = ({ field, direction }: Order): SortKey => ({
  ...readerOf(field),
  sign: direction === "desc" ? -1 : 1,
});

function firstDifference(order: SortKey[], compare: (key: SortKey, at: number) => number): number {
  for (const [at, key] of order.entries()) {
    const difference = compare(key, at);
    if (difference !== 0) return key.sign * difference;
  }
  return 0;
}

export function runQuery(query: Query, documents: Iterable<StoredDocument>): StoredDocument[] {
  const { matches, compare } = compileQuery(query);
  const found: StoredDocument[] = [];
  for (const document of documents) if (matches(document)) found.push(document);
  const { offset = 0, limit = found.length } = query;
  return found.sort(compare).slice(offset, offset + limit);
}

export type Aggregation = { kind: "count" } | { kind: "sum" | "average"; field: string };

export function aggregate(documents: StoredDocument[], aggregation: Aggregation): number | null {
  if (aggregation.kind === "count") return documents.length;
  const { read } = readerOf(aggregation.field);
  const numbers = documents.map(read).filter((value) => typeof value === "number");
  const sum = numbers.reduce((total, value) => total + value, 0);
  if (aggregation.kind === "sum") return sum;
  return numbers.length ? sum / numbers.length : null;
}

/** What the query's own filters say about every document it could return. */
export const claimOf = ({ collection, allDescendants, where = [], limit }: Query): QueryClaim => ({
  collection,
  allDescendants: allDescendants === true,
  filters: where.flatMap(provenBy),
  limit,
});

const provenBy = (filter: Filter): QueryClaim["filters"] => {
  if ("and" in filter) return filter.and.flatMap(provenBy);
  if ("or" in filter) return [];
  return [{ value: null, ...filter }];
};

type Reader = {
  read: (document: StoredDocument) => unknown;
  compare: (a: unknown, b: unknown) => number;
};

function readerOf(field: string): Reader {
  if (field === "__name__") {
    return { read: ({ path }) => path, compare: (a, b) => comparePaths(String(a), String(b)) };
  }
  const path = parseFieldPath(field);
  return { read: ({ fields }) => getField(fields, path), compare: compareValues };
}

function compileFilter(filter: Filter): (document: StoredDocument) => boolean {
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
  return (document) => {
    const value = read(document);
    return value !== undefined && accepts(value);
  };
}

function acceptance(
  { op, value: wanted }: FieldFilter,
  compare: Reader["compare"],
): (value: unknown) => boolean {
  const choices = Array.isArray(wanted) ? wanted : [];
  const isChosen = (value: unknown) => choices.some((choice) => compare(value, choice) === 0);
  const isSameType = (value: unknown) => typeRank(value) === typeRank(wanted);
  switch (op) {
    case "==":
      return (value) => compare(value, wanted) === 0;
    case "!=":
      return (value) => value !== null && compare(value, wanted) !== 0;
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

/** The asked order, then every field with an inequality, then the document's name. */
function completeOrder({ where = [], orderBy = [] }: Query): Order[] {
  const direction = orderBy.at(-1)?.direction;
  const implied = where.flatMap(inequalityFields).filter((field) => field !== "__name__");
  const fields = new Set([...implied.sort((a, b) => compareText(a, b)), "__name__"]);
  for (const { field } of orderBy) fields.delete(field);
  return [...orderBy, ...[...fields].map((field) => ({ field, direction }))];
}
