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
export type Field<T> = (stored: unknown) => T;

export type ReadBy<F> = F extends Field<infer T> ? T : never;

export type Table = Record<string, Field<unknown>>;

type Row<Fields extends Table> = { [Name in keyof Fields]: ReadBy<Fields[Name]> };

export type RecordField<Fields extends Table> = Field<Row<Fields>> & { fields: Fields };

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
  <T extends object>(read: Field<T>) =>
  (document: StoredDocument): T & { id: string } =>
    Object.assign(read(document.data()), { id: document.id });

/** A text; longer ones are cut. */
export const text =
  (longest = Number.POSITIVE_INFINITY): Field<string> =>
  (stored) =>
    cutText(asText(stored), longest);

export const number =
  (least = Number.NEGATIVE_INFINITY, most = Number.POSITIVE_INFINITY): Field<number> =>
  (stored) =>
    Math.min(most, Math.max(least, asNumber(stored)));

/** A whole number that can be counted with. */
export const whole =
  (least: number, most: number = Number.MAX_SAFE_INTEGER): Field<number> =>
  (stored) =>
    Math.floor(number(least, most)(stored));

/** Null where none is stored, which says something else than 0. */
export const numberOrNull: Field<number | null> = (stored) =>
  typeof stored === "number" && Number.isFinite(stored) ? stored : null;

/** A number, however it was written down; 0 for what is none. */
export const anyNumber: Field<number> = (stored) => {
  const value = Number(stored);
  return Number.isFinite(value) ? value : 0;
};

/** Null for an empty text as well. */
export const textOrNull: Field<string | null> = (stored) => asText(stored) || null;

/** True only when it is stored so. */
export const flag: Field<boolean> = (stored) => stored === true;

/** Milliseconds; 0 until the server's time has come back. */
export const time: Field<number> = toMillis;

/** When somebody last looked: Infinity from when it is written until the server's time has come back. */
export const seenTime: Field<number> = (stored) =>
  stored === null ? Number.POSITIVE_INFINITY : toMillis(stored);

/** A word that the back end alone writes, taken as it is; empty where nothing is stored. */
export const word =
  <Word extends string>(): Field<Word> =>
  (stored) =>
    asText(stored) as Word;

/** One of these values; the first stands for all others. */
export const oneOf =
  <const Values extends readonly [string, ...string[]]>(...values: Values): Field<Values[number]> =>
  (stored) =>
    values.find((value) => value === stored) ?? values[0];

export const texts: Field<string[]> = asTexts;

export const list =
  <T>(entry: Field<T>, most = Number.POSITIVE_INFINITY): Field<T[]> =>
  (stored) =>
    asList(stored).slice(0, most).map(entry);

/** Null where nothing is stored. */
export const orNull =
  <T>(field: Field<T>): Field<T | null> =>
  (stored) =>
    stored === undefined || stored === null ? null : field(stored);
