export type UnknownRecord = Record<string, unknown>;

/** Whether a value that came from outside is an object with named fields. */
export const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The value's named fields; none when it has none. */
export const asRecord = (value: unknown): UnknownRecord => (isRecord(value) ? value : {});

/** What a table holds under a key that came from outside, such as "constructor". */
export const ownValue = <T>(table: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Text from outside; empty for anything else. */
export const asText = (value: unknown): string => (typeof value === "string" ? value : "");

/** A number from outside; 0 for anything else. */
export const asNumber = (value: unknown): number =>
  typeof value === "number" && Number.isFinite(value) ? value : 0;

export const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** The texts of a list from outside. */
export const asTexts = (value: unknown): string[] =>
  asList(value).filter((entry) => typeof entry === "string");

/** The rows of a table with keys that the compiler knows. */
export const entriesOf = <Key extends string, Row>(
  table: Readonly<Record<Key, Row>>,
): [key: Key, row: Row][] => Object.entries(table) as [Key, Row][];
