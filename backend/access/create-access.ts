import { ownValue } from "../../src/lib/records";
import type { DocumentAccess, QueryClaim } from "../platform/access";
import type { Plain } from "../platform/values";
import type { Store } from "../store";
import {
  type AccessTable,
  allows,
  type CollectionAccess,
  isUnchanged,
  type RequestedWrite,
} from "./rules";
import { type Read, Visitor } from "./visitor";

const collectionOf = (path: string) => path.slice(0, path.lastIndexOf("/"));

/** One document of an atomic write. */
export type DocumentChange = {
  path: string;
  before: Plain | null;
  after: Plain | null;
  /** The time of the write, in milliseconds. */
  now: number;
  /** Reads other documents as they will be after the whole write. */
  readAfter: Read;
  find: Store["find"];
};

/** Decides what a visitor may read and write. The server's own code skips these checks. */
export function accessRules(table: AccessTable) {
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
    mayRead(visitor: Visitor, path: string, document: Plain | null): boolean {
      const rules = forDocument(path)?.read;
      // A missing document reveals nothing about anyone.
      if (!rules || !document) return rules !== undefined;
      return rules.some((rule) => rule.document(visitor, document, path));
    },

    mayQuery(visitor: Visitor, claim: QueryClaim): boolean {
      const rules = claim.allDescendants
        ? table[`**/${claim.collection}`]?.read
        : find(claim.collection)?.read;
      return rules?.some((rule) => rule.query(visitor, claim)) ?? false;
    },

    mayWrite(
      visitor: Visitor,
      { path, before, after, now, readAfter, find }: DocumentChange,
    ): boolean {
      const access = forDocument(path);
      const rules = before ? (after ? access?.update : access?.delete) : access?.create;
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
        read: visitor.read,
        readAfter,
        find,
      };
      return rules.some((rule) => allows(rule, change));
    },
  };
}

/** The check of the document service, which gives every request a fresh look at the records. */
export function createAccess(table: AccessTable, read: Read): DocumentAccess {
  const { mayRead, mayQuery } = accessRules(table);
  return {
    mayRead: (caller, ...document) => mayRead(new Visitor(caller, read), ...document),
    mayQuery: (caller, claim) => mayQuery(new Visitor(caller, read), claim),
  };
}
