import { roundHalfUp } from "./money";
import { asList, asNumber, asRecord, asText, asTexts, isRecord } from "./records";
import { toMillis } from "./time";
import { cutText } from "./words";

/**
 * How a stored value is read. Whatever is stored, a value of the right kind comes out, so that a
 * record's type follows from the table of its fields:
 *
 *     const ADDRESS = record({ label: text(40), isDefault: flag, createdAt: time });
 *     type Address = ReadBy<typeof ADDRESS>;
 */
export type FieldReader<T> = (stored: unknown) => T;

export type ReadBy<F> = F extends FieldReader<infer T> ? T : never;

export type Table = Record<string, FieldReader<unknown>>;

type Row<Fields extends Table> = { [Name in keyof Fields]: ReadBy<Fields[Name]> };

export type RecordField<Fields extends Table> = FieldReader<Row<Fields>> & { fields: Fields };

export function record<Fields extends Table>(fields: Fields): RecordField<Fields> {
  const table = Object.entries(fields);
  const read = (stored: unknown) => {
    const values = asRecord(stored);
    const row: Record<string, unknown> = {};
    for (const [name, readField] of table) row[name] = readField(values[name]);
    return row as Row<Fields>;
  };
  return Object.assign(read, { fields });
}

/** A Firestore document, from the browser's SDK or the back end's tests. */
type StoredDocument = { id: string; data: () => unknown };

/** Creates a reader for documents that adds their id. */
export const documentOf =
  <T extends object>(read: FieldReader<T>) =>
  (document: StoredDocument): T & { id: string } =>
    Object.assign(read(document.data()), { id: document.id });

/** Reads a text and cuts it at the maximum length. */
export const text =
  (longest = Number.POSITIVE_INFINITY): FieldReader<string> =>
  (stored) =>
    cutText(asText(stored), longest);

export const number =
  (least = Number.NEGATIVE_INFINITY, most = Number.POSITIVE_INFINITY): FieldReader<number> =>
  (stored) =>
    Math.min(most, Math.max(least, asNumber(stored)));

/** As `number`, rounded down to a whole number. */
export const whole =
  (least: number, most: number = Number.MAX_SAFE_INTEGER): FieldReader<number> =>
  (stored) =>
    Math.floor(number(least, most)(stored));

/** As `number`, rounded to the nearest whole number. */
export const rounded =
  (least: number, most: number): FieldReader<number> =>
  (stored) =>
    roundHalfUp(number(least, most)(stored));

/** Null when nothing is stored, which may mean something else than 0. */
export const numberOrNull: FieldReader<number | null> = (stored) =>
  typeof stored === "number" && Number.isFinite(stored) ? stored : null;

/** Reads a number that may be stored as text; 0 for anything else. */
export const anyNumber: FieldReader<number> = (stored) => {
  const value = Number(stored);
  return Number.isFinite(value) ? value : 0;
};

/** Null for a missing or empty text. */
export const textOrNull: FieldReader<string | null> = (stored) => asText(stored) || null;

/** Only a stored `true` counts as true. */
export const flag: FieldReader<boolean> = (stored) => stored === true;

/** Milliseconds; 0 while the server's timestamp is pending. */
export const time: FieldReader<number> = toMillis;

/** As `time`, but ignores numbers and texts, which only a browser can have stored. */
export const timestamp: FieldReader<number> = (stored) => (isRecord(stored) ? toMillis(stored) : 0);

/** The last time that somebody looked; Infinity while the server's timestamp is pending. */
export const seenTime: FieldReader<number> = (stored) =>
  stored === null ? Number.POSITIVE_INFINITY : toMillis(stored);

/**
 * Reads a value that only the back end writes, without checking it; empty when nothing is stored.
 */
export const word =
  <Word extends string>(): FieldReader<Word> =>
  (stored) =>
    asText(stored) as Word;

/** Reads one of these values; any other value becomes the first one. */
export const oneOf =
  <const Values extends readonly [string, ...string[]]>(
    ...values: Values
  ): FieldReader<Values[number]> =>
  (stored) =>
    values.find((value) => value === stored) ?? values[0];

export const texts: FieldReader<string[]> = asTexts;

export const list =
  <T>(entry: FieldReader<T>, most = Number.POSITIVE_INFINITY): FieldReader<T[]> =>
  (stored) =>
    asList(stored).slice(0, most).map(entry);

/** Returns null when nothing is stored. */
export const orNull =
  <T>(field: FieldReader<T>): FieldReader<T | null> =>
  (stored) =>
    stored === undefined || stored === null ? null : field(stored);
