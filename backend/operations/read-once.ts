import type { Plain } from "../platform/values";
import type { StoredRow } from "../store";

/** Reads each document only once until it changes: reading all of a collection takes a second. */
export function readOnce<T>(read: (row: StoredRow) => T): (row: StoredRow) => T {
  const known = new WeakMap<Plain, T>();
  return (row) => {
    const value = known.get(row.data) ?? read(row);
    known.set(row.data, value);
    return value;
  };
}
