import { isRecord } from "./records";

/**
 * Returns `next` with every part that is equal in `before` taken from there, so that React doesn't
 * render unchanged rows again. Rows are compared by their `id`, else by their place.
 */
export function reuseEqual<T>(before: unknown, next: T): T {
  if (Object.is(before, next)) return next;
  if (Array.isArray(next) && Array.isArray(before)) {
    const byId = new Map(before.filter(hasId).map((row) => [row.id, row]));
    const rows = next.map((row, at) => reuseEqual(hasId(row) ? byId.get(row.id) : before[at], row));
    const isSame = rows.length === before.length && rows.every((row, at) => row === before[at]);
    return (isSame ? before : rows) as T;
  }
  if (isRecord(next) && isRecord(before) && !Array.isArray(next)) {
    const names = Object.keys(next);
    const parts = names.map((name) => [name, reuseEqual(before[name], next[name])] as const);
    const isSame =
      names.length === Object.keys(before).length &&
      parts.every(([name, part]) => Object.is(part, before[name]));
    return (isSame ? before : Object.fromEntries(parts)) as T;
  }
  return next;
}

const hasId = (row: unknown): row is { id: unknown } => isRecord(row) && "id" in row;
