import { PlatformError } from "../errors";
import { getField, parseFieldPath, withField } from "./field-path";
import type { StoredDocument } from "./stored-document";
import { compareValues, type Plain, Time } from "./values";

/** What must be true of the stored document; otherwise the whole commit is refused. */
export type Condition = { exists: boolean } | { updated: string };

export type Transform =
  | { field: string; kind: "server-time" }
  | { field: string; kind: "increment" | "minimum" | "maximum"; by: number }
  | { field: string; kind: "append-missing" | "remove-all"; items: unknown[] };

export type Write = { path: string; condition?: Condition } & (
  | {
      kind: "set";
      fields: Plain;
      /** Only these fields change; the ones that `fields` lacks are removed. Without it all do. */
      mask?: string[];
      transforms?: Transform[];
    }
  | { kind: "delete" }
  | { kind: "verify" }
);

export function conditionFailure(
  path: string,
  condition: Condition,
  document: StoredDocument | null,
): PlatformError | null {
  if ("updated" in condition) {
    if (document?.updated === condition.updated) return null;
    return new PlatformError("failed-precondition", `"${path}" has changed in the meantime`);
  }
  if (condition.exists === (document !== null)) return null;
  return document
    ? new PlatformError("already-exists", `There is a document "${path}" already`)
    : new PlatformError("not-found", `There is no document "${path}"`);
}

export type Outcome = {
  /** `null` when the document is gone. */
  fields: Plain | null;
  /** The result of each transform, as the browser is told it. */
  transformed: unknown[];
};

export function applyWrite(write: Write, before: Plain | null, time: string): Outcome {
  if (write.kind === "verify") return { fields: before, transformed: [] };
  if (write.kind === "delete") return { fields: null, transformed: [] };

  let fields = write.mask ? (before ?? {}) : write.fields;
  for (const field of write.mask ?? []) {
    const path = parseFieldPath(field);
    fields = withField(fields, path, getField(write.fields, path));
  }
  const transformed = (write.transforms ?? []).map((transform) => {
    const path = parseFieldPath(transform.field);
    const value = transformValue(transform, getField(fields, path), time);
    fields = withField(fields, path, value);
    return Array.isArray(value) ? null : value;
  });
  return { fields, transformed };
}

function transformValue(transform: Transform, current: unknown, time: string): unknown {
  if (transform.kind === "server-time") return new Time(time);
  if ("items" in transform) {
    const list = Array.isArray(current) ? current : [];
    return transform.kind === "remove-all"
      ? list.filter((value) => !includes(transform.items, value))
      : transform.items.reduce<unknown[]>(withItem, list);
  }
  const { kind, by } = transform;
  if (typeof current !== "number") return by;
  if (kind === "increment") return current + by;
  return kind === "minimum" ? Math.min(current, by) : Math.max(current, by);
}

const includes = (list: unknown[], value: unknown): boolean =>
  list.some((item) => compareValues(item, value) === 0);

const withItem = (list: unknown[], item: unknown): unknown[] =>
  includes(list, item) ? list : list.concat([item]);
