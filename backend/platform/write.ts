/*
 * Defines the writes that a commit consists of and works out what each does to one document.
 * `conditionFailure` tells whether the stored document meets a write's condition, and returns the
 * error instead of throwing it. `applyWrite` then takes the document's draft and returns the next
 * one, setting fields first and running transforms on the result. Neither function stores
 * anything.
 */
import { PlatformError } from "../errors";
import { FieldDraft, getField, parseFieldPath } from "./field-path";
import { identityOf, type Plain, Time } from "./values";

/** What must be true of the stored document. Otherwise the whole commit is refused. */
export type Condition = { exists: boolean } | { updated: string };

export type Transform =
  | { field: string; kind: "server-time" }
  | { field: string; kind: "increment" | "minimum" | "maximum"; by: number }
  | { field: string; kind: "append-missing" | "remove-all"; items: unknown[] };

export type Write = { path: string; condition?: Condition } & (
  | {
      kind: "set";
      fields: Plain;
      /**
       * Changes only these fields, and removes those that `fields` lacks. Without a mask, all
       * fields are replaced.
       */
      mask?: string[];
      transforms?: Transform[];
    }
  | { kind: "delete" }
  | { kind: "verify" }
);

export function conditionFailure(
  path: string,
  condition: Condition,
  document: { updated: string } | null,
): PlatformError | null {
  // A missing document fails this condition too, as it has no update time to match.
  if ("updated" in condition) {
    if (document?.updated === condition.updated) return null;
    return new PlatformError("failed-precondition", `"${path}" has changed in the meantime`);
  }
  if (condition.exists === (document !== null)) return null;
  return document
    ? new PlatformError("already-exists", `There is a document "${path}" already`)
    : new PlatformError("not-found", `There is no document "${path}"`);
}

/**
 * Applies a write to a document's draft; null means that the document doesn't exist. Returns the
 * transform results for the browser.
 */
export function applyWrite(
  write: Write,
  before: FieldDraft | null,
  time: string,
): { draft: FieldDraft | null; transformed: unknown[] } {
  if (write.kind === "verify") return { draft: before, transformed: [] };
  if (write.kind === "delete") return { draft: null, transformed: [] };

  // With a mask, an existing draft is changed in place and returned. If the document doesn't
  // exist, it starts empty, so only masked fields get in. An empty mask keeps all fields as they
  // are and leaves just the transforms to run.
  const draft = (write.mask && before) || new FieldDraft(write.mask ? {} : write.fields);
  for (const field of write.mask ?? []) {
    const path = parseFieldPath(field);
    draft.set(path, getField(write.fields, path));
  }
  // Transforms run in order, and each sees the outcome of those before it: increments by 1 and 2
  // on a field set to 5 return 6 and 8.
  const transformed = (write.transforms ?? []).map((transform) => {
    const path = parseFieldPath(transform.field);
    const value = transformValue(transform, getField(draft.fields, path), time);
    draft.set(path, value);
    // List transforms report null instead of the new list.
    return Array.isArray(value) ? null : value;
  });
  return { draft, transformed };
}

function transformValue(transform: Transform, current: unknown, time: string): unknown {
  if (transform.kind === "server-time") return new Time(time);
  if ("items" in transform) {
    const list = Array.isArray(current) ? current : [];
    return transform.kind === "remove-all"
      ? withoutItems(list, transform.items)
      : withItems(list, transform.items);
  }
  const { kind, by } = transform;
  // A missing field or one that isn't a number is replaced by `by`, whichever the kind.
  if (typeof current !== "number") return by;
  if (kind === "increment") return current + by;
  return kind === "minimum" ? Math.min(current, by) : Math.max(current, by);
}

function withoutItems(list: unknown[], items: unknown[]): unknown[] {
  const unwanted = new Set(items.map(identityOf));
  return list.filter((value) => !unwanted.has(identityOf(value)));
}

function withItems(list: unknown[], items: unknown[]): unknown[] {
  // Keyed by identity, so an item given twice is appended once: [1, 2] with items [2, 3, 3]
  // becomes [1, 2, 3]. Duplicates already in the list stay.
  const missing = new Map(items.map((item) => [identityOf(item), item]));
  for (const value of list) missing.delete(identityOf(value));
  return [...list, ...missing.values()];
}
