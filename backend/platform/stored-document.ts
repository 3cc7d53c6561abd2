import { PlatformError } from "../errors";
import { type Fields, type Plain, toPlain } from "./values";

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

/** Documents have an even number of names in their path, collections an odd one. */
export function checkDocumentPath(path: string): void {
  const names = path.split("/");
  const isName = (name: string) => !/^(|\.|\.\.|__.*__)$/.test(name);
  if (names.length % 2 || !names.every(isName)) {
    throw new PlatformError("invalid-argument", `Not the path of a document: "${path}"`);
  }
}
