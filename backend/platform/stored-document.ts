import { PlatformError } from "../errors";
import { identityOf, isMap, type Plain, Time, toFields, toPlain } from "./values";

/** One version of a document. It is never modified: the next commit replaces it. */
export type StoredDocument = {
  readonly path: string;
  /** "v4Orders" for "v4Orders/abc" */
  readonly collection: string;
  readonly fields: Plain;
  /** The same fields as JSON, ready to send and save. */
  readonly json: string;
  /** ISO texts with nine decimals. Each commit has a later time. */
  readonly created: string;
  readonly updated: string;
};

export const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf("/"));

export const storedDocument = (
  path: string,
  json: string,
  created: string,
  updated: string,
  fields = toPlain(JSON.parse(json)),
): StoredDocument => ({
  path,
  collection: collectionOf(path),
  fields,
  json,
  created,
  updated,
});

/** Holds no JSON, because memory has no room for both forms of a million documents. */
export class LoadedDocument implements StoredDocument {
  constructor(
    readonly path: string,
    readonly fields: Plain,
    private readonly createTime: string,
    private readonly updateTime: string,
  ) {}

  get collection(): string {
    return collectionOf(this.path);
  }

  get json(): string {
    return JSON.stringify(toFields(this.fields));
  }

  get created(): string {
    return new Time(this.createTime).text;
  }

  get updated(): string {
    return new Time(this.updateTime).text;
  }
}

/** Returns the stored version when these fields are the same. */
export function nextVersion(
  { path, fields }: { path: string; fields: Plain },
  before: StoredDocument | null,
  time: string,
): StoredDocument {
  const json = JSON.stringify(toFields(fields));
  const isSame =
    before?.json.length === json.length &&
    (before.json === json || identityOf(before.fields) === identityOf(fields));
  return isSame ? before : storedDocument(path, json, before?.created ?? time, time);
}

const MAX_NAME_LENGTH = 1_500;

/** Document paths have an even number of names, collection paths an odd one. */
export function checkDocumentPath(path: string): void {
  const names = path.split("/");
  const isName = (name: string) =>
    name.length <= MAX_NAME_LENGTH && !/^(|\.|\.\.|__.*__)$/.test(name);
  if (names.length % 2 || !names.every(isName)) {
    throw new PlatformError("invalid-argument", `Not the path of a document: "${path}"`);
  }
}

const MAX_BYTES = 1024 * 1024;
const MAX_DEPTH = 20;
const MAX_INDEX_ENTRIES = 40_000;

type Extent = { bytes: number; depth: number; entries: number };

/**
 * Counts as the hosted platform does: 8 bytes for numbers and times, two index entries per field.
 */
function measure(value: unknown, extent: Extent, depth = 0): void {
  extent.depth = Math.max(extent.depth, depth);
  if (depth > MAX_DEPTH) return;
  if (Array.isArray(value)) {
    extent.entries += value.length;
    for (const item of value) measure(item, extent, depth + 1);
  } else if (isMap(value)) {
    for (const [name, inner] of Object.entries(value)) {
      extent.bytes += Buffer.byteLength(name) + 1;
      extent.entries += 2;
      measure(inner, extent, depth + 1);
    }
  } else if (typeof value === "string") extent.bytes += Buffer.byteLength(value) + 1;
  else extent.bytes += value instanceof Uint8Array ? value.length : 8;
}

/**
 * Enforces the hosted platform's limits, because everyone who lists a document has to load it.
 */
export function checkDocumentSize(path: string, fields: Plain): void {
  const extent = { bytes: 0, depth: 0, entries: 0 };
  measure(fields, extent);
  const { bytes, depth, entries } = extent;
  if (bytes > MAX_BYTES || depth > MAX_DEPTH || entries > MAX_INDEX_ENTRIES) {
    throw new PlatformError("invalid-argument", `"${path}" is too large or too deeply nested`);
  }
}
