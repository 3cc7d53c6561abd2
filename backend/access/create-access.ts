import { ownValue } from "../../src/lib/records";
import type { DocumentAccess, DocumentChange } from "../platform/access";
import {
  type AccessTable,
  allows,
  type CollectionAccess,
  isUnchanged,
  type RequestedWrite,
} from "./rules";
import { type Read, Visitor } from "./visitor";

const collectionOf = (path: string) => path.slice(0, path.lastIndexOf("/"));

/** Creates the access check that the document service uses from the table. */
export function createAccess(table: AccessTable, read: Read): DocumentAccess {
  const patterns = Object.entries(table).map(([key, access]) => ({
    names: key.split("/"),
    access,
  }));
  const find = (collection: string): CollectionAccess | undefined => {
    const names = collection.split("/");
    return patterns.find(
      (pattern) =>
        pattern.names.length === names.length &&
        pattern.names.every((name, at) => name === "*" || name === names[at]),
    )?.access;
  };
  const forDocument = (path: string) => table[path] ?? find(collectionOf(path));

  return {
    mayTry: (caller, path, step) =>
      forDocument(path)?.[step] !== undefined && !new Visitor(caller, read).isBlocked,

    mayRead(caller, path, document) {
      const rules = forDocument(path)?.read;
      // A missing document reveals nothing about anyone.
      if (!rules || !document) return rules !== undefined;
      const visitor = new Visitor(caller, read);
      return rules.some((rule) => rule.document(visitor, document, path));
    },

    mayQuery(caller, claim) {
      const rules = claim.allDescendants
        ? table[`**/${claim.collection}`]?.read
        : find(claim.collection)?.read;
      const visitor = new Visitor(caller, read);
      return rules?.some((rule) => rule.query(visitor, claim)) ?? false;
    },

    mayWrite(caller, { path, before, after, now, read: readBefore, readAfter }: DocumentChange) {
      const access = forDocument(path);
      const rules = before ? (after ? access?.update : access?.delete) : access?.create;
      const visitor = new Visitor(caller, readBefore);
      if (!rules || visitor.isBlocked) return false;
      const old = before ?? {};
      const next = after ?? {};
      const fields = new Set([...Object.keys(old), ...Object.keys(next)]);
      const change: RequestedWrite = {
        visitor,
        uid: visitor.uid,
        id: path.slice(path.lastIndexOf("/") + 1),
        path,
        before: old,
        after: next,
        changed: [...fields].filter(
          (field) => !isUnchanged(ownValue(old, field), ownValue(next, field)),
        ),
        now,
        read: readBefore,
        readAfter,
      };
      return rules.some((rule) => allows(rule, change));
    },
  };
}
