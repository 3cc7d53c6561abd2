import { PlatformError } from "../errors";
import { type Fields, isMap, type Plain, toPlain } from "./values";

/** One version of a document. It never changes: the next commit puts another in its place. */
export type StoredDocument = {
  readonly path: string;
  /** "v4Orders" for "v4Orders/abc" */
  readonly collection: string;
  readonly fields: Plain;
  /** The same fields as they are sent and saved. */
  readonly wire: Fields;
  /** ISO texts with nine decimals; each commit has a later one. */
  readonly created: string;
  readonly updated: string;
};

export const collectionOf = (path: string): string => path.slice(0, path.lastIndexOf("/"));

export const storedDocument = (
  path: string,
  wire: Fields,
  created: string,
  updated: string,
): StoredDocument => ({
  path,
  collection: collectionOf(path),
  fields: toPlain(wire),
  wire,
  created,
  updated,
});

const MAX_NAME_LENGTH = 1_500;

/** Documents have an even number of names in their path, collections an odd one. */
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

function isDeeper(value: unknown, levels: number): boolean {
  if (!isMap(value) && !Array.isArray(value)) return false;
  return levels === 0 || Object.values(value).some((inner) => isDeeper(inner, levels - 1));
}

/** What one person stores has to be loaded by all who list it. The hosted platform's limits. */
export function checkExtent({ path, fields }: StoredDocument): void {
  if (isDeeper(fields, MAX_DEPTH) || Buffer.byteLength(JSON.stringify(fields)) > MAX_BYTES) {
    throw new PlatformError("invalid-argument", `"${path}" is too large or too deeply nested`);
  }
}
