import { sumOf } from "../../src/lib/numbers";
import { getField, parseFieldPath } from "./field-path";
import { claimOf, type Query } from "./query";
import type { StoredDocument } from "./stored-document";

/** Looking through fewer documents is faster than keeping an index. */
const LEAST_INDEXED = 100;

type Documents = Set<StoredDocument>;

const isIndexable = (value: unknown): boolean =>
  value === null || ["string", "number", "boolean"].includes(typeof value);

const isContains = (op: string): boolean => op.startsWith("array-contains");

/** The single values that the filter accepts, or null when an index can't find them. */
function acceptedValues({ field, op, value }: { field: string; op: string; value: unknown }) {
  const values = op === "==" || op === "array-contains" ? [value] : value;
  const isFound = op === "==" || op === "in" || isContains(op);
  if (!isFound || field === "__name__" || !Array.isArray(values)) return null;
  return values.every(isIndexable) ? values : null;
}

/** The documents by the value of one field, or by each value of the list in that field. */
class FieldIndex {
  private readonly documents = new Map<unknown, Documents>();
  private readonly path: string[];
  private readonly isList: boolean;

  constructor(field: string, isList: boolean) {
    this.path = parseFieldPath(field);
    this.isList = isList;
  }

  private keysOf({ fields }: StoredDocument): unknown[] {
    const value = getField(fields, this.path);
    const values = this.isList ? (Array.isArray(value) ? value : []) : [value];
    return values.filter(isIndexable);
  }

  add(document: StoredDocument): void {
    for (const key of this.keysOf(document)) {
      const documents = this.documents.get(key);
      if (documents) documents.add(document);
      else this.documents.set(key, new Set([document]));
    }
  }

  remove(document: StoredDocument): void {
    for (const key of this.keysOf(document)) {
      const documents = this.documents.get(key);
      documents?.delete(document);
      if (documents?.size === 0) this.documents.delete(key);
    }
  }

  find(values: unknown[]): Documents[] {
    return values.flatMap((value) => this.documents.get(value) ?? []);
  }
}

const countOf = (sets: readonly Documents[]): number => sumOf(sets, ({ size }) => size);

/**
 * The documents of a collection by path. Large collections get an index for each field that
 * queries compare with single values.
 */
export class IndexedCollection extends Map<string, StoredDocument> {
  private readonly indexes = new Map<string, FieldIndex>();

  override set(path: string, document: StoredDocument): this {
    this.removeFromIndexes(path);
    for (const index of this.indexes.values()) index.add(document);
    return super.set(path, document);
  }

  override delete(path: string): boolean {
    this.removeFromIndexes(path);
    return super.delete(path);
  }

  /** Every document that the query could find, and perhaps others. */
  candidates(query: Query): StoredDocument[] {
    const found = this.size < LEAST_INDEXED ? [] : this.lookUp(query);
    if (found.length === 0) return [...this.values()];
    const fewest = found.reduce((best, next) => (countOf(next) < countOf(best) ? next : best));
    return [...new Set(fewest.flatMap((documents) => [...documents]))];
  }

  /** For each filter with an index, the documents that it accepts. */
  private lookUp(query: Query): Documents[][] {
    return claimOf(query).filters.flatMap((filter) => {
      const values = acceptedValues(filter);
      return values ? [this.indexOf(filter.field, isContains(filter.op)).find(values)] : [];
    });
  }

  private indexOf(field: string, isList: boolean): FieldIndex {
    const name = `${isList} ${field}`;
    const known = this.indexes.get(name);
    if (known) return known;
    const index = new FieldIndex(field, isList);
    for (const document of this.values()) index.add(document);
    this.indexes.set(name, index);
    return index;
  }

  private removeFromIndexes(path: string): void {
    const document = this.get(path);
    if (document) for (const index of this.indexes.values()) index.remove(document);
  }
}
