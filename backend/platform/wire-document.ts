/*
 * Converts between a document's full name and its path inside the database, and builds the JSON
 * text of a document from its stored parts.
 */
import { PlatformError } from "../errors";
import type { StoredDocument } from "./stored-document";

const ROOT = /^(projects\/[^/]+\/databases\/[^/]+)\/documents(?:\/|$)/;

/** "projects/p/databases/(default)/documents/users/u1" → "users/u1" */
export function pathOf(name: string): string {
  if (!ROOT.test(name)) throw new PlatformError("invalid-argument", `Not a full name: "${name}"`);
  // The root itself has an empty path: "projects/p/databases/d/documents" gives "".
  return name.replace(ROOT, "");
}

/** `database` is "projects/p/databases/(default)", as the browser sends it. */
export const nameOf = (database: string, path: string): string => `${database}/documents/${path}`;

/** The document as JSON text. */
export const toWireDocument = (database: string, document: StoredDocument): string => {
  const { path, json, created, updated } = document;
  const name = JSON.stringify(nameOf(database, path));
  // `json` is inserted as it is, so it must already be valid JSON.
  return `{"name":${name},"fields":${json},"createTime":"${created}","updateTime":"${updated}"}`;
};
