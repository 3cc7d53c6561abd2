import type { EditConflict, FieldPath } from "./edit-conflicts";
import { asRecord, asText, isRecord, ownValue, type UnknownRecord } from "./records";

/** The fields that a form has changed, with the values before and after. */
export type Edit<T extends object> = { was: Partial<T>; now: Partial<T> };

type Entry = UnknownRecord & { id: string };

const idOf = (entry: unknown): string => asText(asRecord(entry).id);

const hasIds = (value: unknown): value is Entry[] =>
  Array.isArray(value) && value.every(idOf) && new Set(value.map(idOf)).size === value.length;

const byId = (entries: readonly Entry[]): UnknownRecord =>
  Object.fromEntries(entries.map((entry) => [entry.id, entry]));

/** Returns the existing entries with these ids, without duplicates. */
const entriesOf = (entries: UnknownRecord, ids: readonly string[]): unknown[] =>
  [...new Set(ids)].flatMap((id) => ownValue(entries, id) ?? []);

const namesIn = (...records: object[]): string[] => [...new Set(records.flatMap(Object.keys))];

/**
 * Compares two field values. A missing field equals an empty one, and spaces around a text are
 * ignored because forms trim them.
 */
export function isSame(a: unknown, b: unknown): boolean {
  if (typeof a === "string" && typeof b === "string") return a.trim() === b.trim();
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((entry, at) => isSame(entry, b[at]));
  }
  if (isRecord(a) && isRecord(b)) {
    return namesIn(a, b).every((name) => isSame(ownValue(a, name), ownValue(b, name)));
  }
  return Object.is(a, b);
}

/** Returns the changed fields with their new values. */
export function changedFields<T extends object>(before: T, after: T): Partial<T> {
  const names = namesIn(before, after) as (keyof T & string)[];
  const changed = names.filter((name) => !isSame(before[name], after[name]));
  return Object.fromEntries(changed.map((name) => [name, after[name]])) as Partial<T>;
}

export const editOf = <T extends object>(read: T, typed: T): Edit<T> => ({
  was: changedFields(typed, read),
  now: changedFields(read, typed),
});

type Versions<T = unknown> = { stored: T; was: T; now: T };

function mergeFields(
  { stored, was, now }: Versions<UnknownRecord>,
  path: FieldPath,
  conflicts: EditConflict[],
): UnknownRecord {
  const fields = namesIn(stored, was, now).map((name): [name: string, value: unknown] => {
    const versions = {
      stored: ownValue(stored, name),
      was: ownValue(was, name),
      now: ownValue(now, name),
    };
    return [name, mergeValue(versions, [...path, name], conflicts)];
  });
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
}

function mergeValue(
  { stored, was, now }: Versions,
  path: FieldPath,
  conflicts: EditConflict[],
): unknown {
  if (isSame(was, now) || isSame(stored, now)) return stored;
  if (isSame(stored, was)) return now;
  if (isRecord(stored) && isRecord(was) && isRecord(now)) {
    return mergeFields({ stored, was, now }, path, conflicts);
  }
  if (hasIds(stored) && hasIds(was) && hasIds(now)) {
    const versions = { stored: byId(stored), was: byId(was), now: byId(now) };
    const entries = mergeFields(versions, path, conflicts);
    const [before, after] = [was.map(idOf), now.map(idOf)];
    const isMoved = !isSame(
      before.filter((id) => after.includes(id)),
      after.filter((id) => before.includes(id)),
    );
    return entriesOf(entries, [...(isMoved ? now : stored), ...now, ...stored].map(idOf));
  }
  conflicts.push({ path, value: stored });
  return now;
}

/**
 * Merges an edit into the stored record. Fields that the form hasn't changed keep their stored
 * value. A field that somebody else has changed too is a conflict: `record` then has the form's
 * value, and must not be saved before the author has decided. A list counts as one value, unless
 * its entries have ids.
 */
export function mergeEdit<T extends object>(
  stored: T,
  { was, now }: Edit<T>,
): { record: T; conflicts: EditConflict[] } {
  const conflicts: EditConflict[] = [];
  const versions = { stored: asRecord(stored), was: asRecord(was), now: asRecord(now) };
  return { record: mergeFields(versions, [], conflicts) as T, conflicts };
}

/**
 * Applies an edit to a newer stored version. In a conflict both old values stay, so that saving
 * finds it.
 */
export function rebaseEdit<T extends object>(
  stored: T,
  { read, typed }: { read: T; typed: T },
): { read: T; typed: T } {
  const { record, conflicts } = mergeEdit(stored, editOf(read, typed));
  const seen = conflicts.reduce(
    (all, { path }) => withValueAt(all, path, valueAt(read, path)),
    stored,
  );
  return { read: seen, typed: record };
}

const entriesFor = (names: readonly string[]) => ({ names: names.map((id) => ({ id })) });

/**
 * Merges two edits of a list of names, such as labels: applies the additions and removals of
 * both.
 */
export function mergeNames(
  stored: readonly string[],
  was: readonly string[],
  now: readonly string[],
): string[] {
  const { record } = mergeEdit(entriesFor(stored), { was: entriesFor(was), now: entriesFor(now) });
  return record.names.map(({ id }) => id);
}

export function valueAt(value: unknown, [name, ...rest]: FieldPath): unknown {
  if (name === undefined) return value;
  const fields = hasIds(value) ? byId(value) : asRecord(value);
  return valueAt(ownValue(fields, name), rest);
}

/** Returns a copy with the value at one path replaced, or removed when `next` is undefined. */
export function withValueAt<T>(value: T, [name, ...rest]: FieldPath, next: unknown): T {
  if (name === undefined) return next as T;
  const isList = hasIds(value);
  const fields = isList ? byId(value) : asRecord(value);
  const changed = { ...fields, [name]: withValueAt(ownValue(fields, name), rest, next) };
  if (isList) return entriesOf(changed, [...value.map(idOf), name]) as T;
  return Object.fromEntries(Object.entries(changed).filter(([, its]) => its !== undefined)) as T;
}
