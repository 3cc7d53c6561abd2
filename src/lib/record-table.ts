import { asList, asNumber, asRecord, asText, asTexts } from "./records";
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

/** A document as the platform hands it over, in the browser and in the back end's tests alike. */
type StoredDocument = { id: string; data: () => unknown };

/** Reads documents by their table, with their id. */
export const documentOf =
  <T extends object>(read: FieldReader<T>) =>
  (document: StoredDocument): T & { id: string } =>
    Object.assign(read(document.data()), { id: document.id });

/** A text; longer ones are cut. */
export const text =
  (longest = Number.POSITIVE_INFINITY): FieldReader<string> =>
  (stored) =>
    cutText(asText(stored), longest);

export const number =
  (least = Number.NEGATIVE_INFINITY, most = Number.POSITIVE_INFINITY): FieldReader<number> =>
  (stored) =>
    Math.min(most, Math.max(least, asNumber(stored)));

/** A whole number that can be counted with. */
export const whole =
  (least: number, most: number = Number.MAX_SAFE_INTEGER): FieldReader<number> =>
  (stored) =>
    Math.floor(number(least, most)(stored));

/** Null where none is stored, which says something else than 0. */
export const numberOrNull: FieldReader<number | null> = (stored) =>
  typeof stored === "number" && Number.isFinite(stored) ? stored : null;

/** A number, however it was written down; 0 for what is none. */
export const anyNumber: FieldReader<number> = (stored) => {
  const value = Number(stored);
  return Number.isFinite(value) ? value : 0;
};

/** Null for an empty text as well. */
export const textOrNull: FieldReader<string | null> = (stored) => asText(stored) || null;

/** True only when it is stored so. */
export const flag: FieldReader<boolean> = (stored) => stored === true;

/** Milliseconds; 0 until the server's time has come back. */
export const time: FieldReader<number> = toMillis;

/** When somebody last looked: Infinity from when it is written until the server's time has come back. */
export const seenTime: FieldReader<number> = (stored) =>
  stored === null ? Number.POSITIVE_INFINITY : toMillis(stored);

/** A word that the back end alone writes, taken as it is; empty where nothing is stored. */
export const word =
  <Word extends string>(): FieldReader<Word> =>
  (stored) =>
    asText(stored) as Word;

/** One of these values; the first stands for all others. */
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

/** Null where nothing is stored. */
export const orNull =
  <T>(field: FieldReader<T>): FieldReader<T | null> =>
  (stored) =>
    stored === undefined || stored === null ? null : field(stored);
