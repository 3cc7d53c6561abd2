import { readFileSync } from "node:fs";
import { PlatformError } from "../errors";
import { completeOrder, type FieldFilter, type Filter, type Query } from "./query";

type Scope = "COLLECTION" | "COLLECTION_GROUP";
type Sorting = { order?: "ASCENDING" | "DESCENDING"; arrayConfig?: "CONTAINS" };
type IndexField = { fieldPath: string } & Sorting;
type Index = { collectionGroup: string; queryScope: Scope; fields: IndexField[] };
type FieldOverride = {
  collectionGroup: string;
  fieldPath: string;
  indexes: (Sorting & { queryScope: Scope })[];
};

/** The format of `firestore.indexes.json`. */
export type IndexFile = { indexes: Index[]; fieldOverrides: FieldOverride[] };

const EQUALITIES = ["==", "in", "is-null", "is-nan"];
const CONTAINS = ["array-contains", "array-contains-any"];

/** Splits a filter with alternatives into simple queries. */
function alternativesOf(filter: Filter): FieldFilter[][] {
  if ("or" in filter) return filter.or.flatMap(alternativesOf);
  if (!("and" in filter)) return [[filter]];
  return filter.and
    .map(alternativesOf)
    .reduce<FieldFilter[][]>(
      (all, next) => all.flatMap((before) => next.map((more) => [...before, ...more])),
      [[]],
    );
}

const isSameField = (a: IndexField, b: IndexField): boolean =>
  a.fieldPath === b.fieldPath && a.arrayConfig === b.arrayConfig;

/** An index can be read in both directions. */
function hasOrder(fields: IndexField[], wanted: IndexField[]): boolean {
  const turns = wanted.map((field, at) => field.order === fields[at]?.order);
  return (
    wanted.every((field, at) => fields[at] && isSameField(field, fields[at])) &&
    (turns.every(Boolean) || !turns.some(Boolean))
  );
}

/**
 * The fields that a simple query needs in an index: first those with one value, then those that
 * it sorts by.
 */
function lookupOf(
  query: Query,
  filters: FieldFilter[],
): [found: IndexField[], sorted: IndexField[]] {
  const equal = filters.filter(({ op }) => EQUALITIES.includes(op)).map(({ field }) => field);
  const contained = filters.filter(({ op }) => CONTAINS.includes(op)).map(({ field }) => field);
  const order = completeOrder({ ...query, where: filters }).filter(
    ({ field }) => !equal.includes(field),
  );
  // Every index ends with the document's name, sorted in the direction of the field before it.
  const last = order.at(-1);
  const before = order.at(-2) ?? last;
  const isUsual = last?.field === "__name__" && last.direction === before?.direction;
  return [
    [
      ...[...new Set(equal)]
        .sort()
        .map((fieldPath) => ({ fieldPath, order: "ASCENDING" as const })),
      ...contained.map((fieldPath) => ({ fieldPath, arrayConfig: "CONTAINS" as const })),
    ],
    (isUsual ? order.slice(0, -1) : order).map(({ field, direction }) => ({
      fieldPath: field,
      order: direction === "desc" ? "DESCENDING" : "ASCENDING",
    })),
  ];
}

/** A missing line of the file, and the list to which it belongs. */
type Missing = { list: keyof IndexFile; line: Index | FieldOverride };

function missingFor(query: Query, filters: FieldFilter[], file: IndexFile): Missing | null {
  const collectionGroup = query.collection.split("/").at(-1) ?? "";
  const queryScope: Scope = query.allDescendants ? "COLLECTION_GROUP" : "COLLECTION";
  const [found, sorted] = lookupOf(query, filters);
  const fields = [...found, ...sorted];

  // Every field has its own index, and several of these can be combined when all values must be
  // equal.
  if (fields.length <= 1 || (sorted.length === 0 && found.every(({ order }) => order))) {
    const unindexed = fields.find(({ fieldPath, ...sorting }) => {
      const override = file.fieldOverrides.find(
        (one) => one.collectionGroup === collectionGroup && one.fieldPath === fieldPath,
      );
      if (!override) return fieldPath !== "__name__" && queryScope === "COLLECTION_GROUP";
      return !override.indexes.some(
        (index) =>
          index.queryScope === queryScope &&
          (sorting.order ? index.order : index.arrayConfig) !== undefined,
      );
    });
    if (!unindexed) return null;
    const { fieldPath, ...sorting } = unindexed;
    const usual: Sorting[] = [
      { order: "ASCENDING" },
      { order: "DESCENDING" },
      { arrayConfig: "CONTAINS" },
    ];
    const indexes = usual.map((index) => ({ ...index, queryScope: "COLLECTION" as const }));
    const line = { collectionGroup, fieldPath, indexes: [...indexes, { ...sorting, queryScope }] };
    return { list: "fieldOverrides", line };
  }

  const usable = file.indexes.filter((index) => {
    if (index.collectionGroup !== collectionGroup || index.queryScope !== queryScope) return false;
    const split = index.fields.length - sorted.length;
    const isFound = (field: IndexField) => found.some((wanted) => isSameField(wanted, field));
    return (
      split >= 0 &&
      index.fields.slice(0, split).every(isFound) &&
      hasOrder(index.fields.slice(split), sorted)
    );
  });
  const isCovered =
    usable.length > 0 &&
    found.every((wanted) =>
      usable.some(({ fields }) => fields.some((field) => isSameField(wanted, field))),
    );
  return isCovered ? null : { list: "indexes", line: { collectionGroup, queryScope, fields } };
}

/** The line that the index file lacks for a query, or null when the query has its index. */
export function missingIndex(query: Query, file: IndexFile): Missing | null {
  for (const filters of alternativesOf({ and: query.where ?? [] })) {
    const missing = missingFor(query, filters, file);
    if (missing) return missing;
  }
  return null;
}

function readIndexFile(path: string): IndexFile {
  try {
    return JSON.parse(readFileSync(path, "utf8"));
  } catch (error) {
    throw new PlatformError(
      "failed-precondition",
      `firestore.indexes.json can't be read: ${error}`,
    );
  }
}

/** Refuses queries that the hosted platform refuses because they lack an index. */
export function createIndexCheck(path: string): (query: Query) => void {
  let file: IndexFile | undefined;
  return (query) => {
    if (file && !missingIndex(query, file)) return;
    // Read the file again, so that a new line works without a restart.
    file = readIndexFile(path);
    const missing = missingIndex(query, file);
    if (!missing) return;
    throw new PlatformError(
      "failed-precondition",
      `The query requires an index. Add this line to "${missing.list}" in firestore.indexes.json: ${JSON.stringify(missing.line)}`,
    );
  };
}
