import { sumOf } from "../../src/lib/numbers";
import { getField, parseFieldPath } from "./field-path";
import { claimOf, type Query } from "./query";
import type { StoredDocument } from "./stored-document";
import type { Plain } from "./values";

/** Looking through fewer documents is faster than keeping an index. */
const LEAST_INDEXED = 100;

type Documents = Set<StoredDocument>;

/** The keys by which an index finds a document. */
type KeysOf = (fields: Plain, id: string) => readonly unknown[];

/** One key, or a test for keys. */
export type WantedKey = string | ((key: string) => boolean);

/** An index by keys that no field contains, such as a phone number without spaces. */
export type KeyIndex = { collection: string; keysOf: KeysOf };

class Index {
  private readonly documents = new Map<unknown, Documents>();
  private readonly keysOf: KeysOf;

  constructor(keysOf: KeysOf) {
    this.keysOf = keysOf;
  }

  private keysFor({ fields, path }: StoredDocument): readonly unknown[] {
    return this.keysOf(fields, path.slice(path.lastIndexOf("/") + 1));
  }

  add(document: StoredDocument): void {
    for (const key of this.keysFor(document)) {
      const documents = this.documents.get(key);
      if (documents) documents.add(document);
      else this.documents.set(key, new Set([document]));
    }
  }

  remove(document: StoredDocument): void {
    for (const key of this.keysFor(document)) {
      const documents = this.documents.get(key);
      documents?.delete(document);
      if (documents?.size === 0) this.documents.delete(key);
    }
  }

  find(keys: readonly unknown[]): Documents[] {
    return keys.flatMap((key) => this.documents.get(key) ?? []);
  }

  findWhere(isWanted: (key: string) => boolean): Documents[] {
    return [...this.documents].flatMap(([key, found]) => (isWanted(String(key)) ? [found] : []));
  }
}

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

/** Indexes the value of a field, or each value of the list in that field. */
function fieldKeys(field: string, isList: boolean): KeysOf {
  const path = parseFieldPath(field);
  return (fields) => {
    const value = getField(fields, path);
    const values = isList ? (Array.isArray(value) ? value : []) : [value];
    return values.filter(isIndexable);
  };
}

/** Without those that are in several sets twice. */
const listOf = (sets: readonly Documents[]): StoredDocument[] => [
  ...new Set(sets.flatMap((documents) => [...documents])),
];

const countOf = (sets: readonly Documents[]): number => sumOf(sets, ({ size }) => size);

/**
 * The documents of a collection by path. Large collections get an index for each field that
 * queries compare with single values.
 */
export class IndexedCollection extends Map<string, StoredDocument> {
  private readonly indexes = new Map<KeysOf | string, Index>();

  override set(path: string, document: StoredDocument): this {
    this.removeFromIndexes(path);
    for (const index of this.indexes.values()) index.add(document);
    return super.set(path, document);
  }

  override delete(path: string): boolean {
    this.removeFromIndexes(path);
    return super.delete(path);
  }

  withKey(keysOf: KeysOf, wanted: WantedKey): StoredDocument[] {
    const index = this.indexFor(keysOf, () => keysOf);
    return listOf(typeof wanted === "string" ? index.find([wanted]) : index.findWhere(wanted));
  }

  /** Every document that the query could find, and perhaps others. */
  candidates(query: Query): StoredDocument[] {
    const found = this.size < LEAST_INDEXED ? [] : this.lookUp(query);
    if (found.length === 0) return [...this.values()];
    const fewest = found.reduce((best, next) => (countOf(next) < countOf(best) ? next : best));
    return listOf(fewest);
  }

  /** For each filter with an index, the documents that it accepts. */
  private lookUp(query: Query): Documents[][] {
    return claimOf(query).filters.flatMap((filter) => {
      const values = acceptedValues(filter);
      if (!values) return [];
      const { field, op } = filter;
      const isList = isContains(op);
      const index = this.indexFor(`${isList} ${field}`, () => fieldKeys(field, isList));
      return [index.find(values)];
    });
  }

  private indexFor(name: KeysOf | string, createKeys: () => KeysOf): Index {
    const known = this.indexes.get(name);
    if (known) return known;
    const index = new Index(createKeys());
    for (const document of this.values()) index.add(document);
    this.indexes.set(name, index);
    return index;
  }

  private removeFromIndexes(path: string): void {
    const document = this.get(path);
    if (document) for (const index of this.indexes.values()) index.remove(document);
  }
}
