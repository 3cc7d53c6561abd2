export type UnknownRecord = Record<string, unknown>;

/** Checks that an unknown value is an object with named fields. */
export const isRecord = (value: unknown): value is UnknownRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Returns an empty record for anything that isn't an object. */
export const asRecord = (value: unknown): UnknownRecord => (isRecord(value) ? value : {});

/** Looks up a key from user input. Inherited keys such as "constructor" return undefined. */
export const ownValue = <T>(table: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Returns an empty text for anything that isn't a text. */
export const asText = (value: unknown): string => (typeof value === "string" ? value : "");

/** Returns 0 for anything that isn't a number. */
export const asNumber = (value: unknown): number =>
  typeof value === "number" && Number.isFinite(value) ? value : 0;

export const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Returns the texts in an unknown list and skips everything else. */
export const asTexts = (value: unknown): string[] =>
  asList(value).filter((entry) => typeof entry === "string");

/** As `Object.entries`, but keeps the type of the keys. */
export const entriesOf = <Key extends string, Row>(
  table: Readonly<Record<Key, Row>>,
): [key: Key, row: Row][] => Object.entries(table) as [Key, Row][];
