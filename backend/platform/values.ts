import { wellFormed } from "../../src/lib/words";
import { PlatformError } from "../errors";

/**
 * A document's fields in the server's own code: null, booleans, numbers, text, `Time`, bytes,
 * `GeoPoint`, `Reference`, and arrays and maps of these.
 */
export type Plain = Record<string, unknown>;

/** One value in the format of the network protocol. */
export type WireValue =
  | { nullValue: "NULL_VALUE" }
  | { booleanValue: boolean }
  | { integerValue: string | number }
  | { doubleValue: number | string }
  | { timestampValue: string }
  | { stringValue: string }
  | { bytesValue: string }
  | { referenceValue: string }
  | { geoPointValue: { latitude?: number; longitude?: number } }
  | { arrayValue: { values?: WireValue[] } }
  | { mapValue: { fields?: Fields } };

export type Fields = { [name: string]: WireValue };

const ISO = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(?:\.(\d{1,9}))?(?:Z|[+-]\d\d:\d\d)$/;

/** A time with nanosecond precision. Memory holds millions, so each is two numbers. */
export class Time {
  private readonly millis: number;
  /** The nanoseconds after that millisecond. */
  private readonly rest: number;

  constructor(from: number | string) {
    const iso = typeof from === "string" ? ISO.exec(from) : null;
    this.millis = iso || typeof from === "number" ? new Date(from).getTime() : Number.NaN;
    this.rest = Number(iso?.[1]?.slice(3).padEnd(6, "0") ?? 0);
    if (Number.isNaN(this.millis))
      throw new PlatformError("invalid-argument", `Not a time: "${from}"`);
  }

  /** ISO text in UTC with nine decimals, so that comparing texts compares times. */
  get text(): string {
    const rest = String(this.rest).padStart(6, "0");
    return `${new Date(this.millis).toISOString().slice(0, -1)}${rest}Z`;
  }

  toMillis(): number {
    return this.millis;
  }

  compareTo(other: Time): number {
    return Math.sign(this.millis - other.millis || this.rest - other.rest);
  }

  toDate(): Date {
    return new Date(this.millis);
  }
}

export class GeoPoint {
  constructor(
    readonly latitude: number,
    readonly longitude: number,
  ) {}
}

/** A reference to another document by its full name, "projects/…/documents/users/u1". */
export class Reference {
  constructor(readonly name: string) {}
}

export const isMap = (value: unknown): value is Plain =>
  typeof value === "object" && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** The result is frozen, because only commits may change documents in memory. */
export function toPlain(fields: Fields = {}): Plain {
  // A copy also has a field called "__proto__", and takes less memory than an object that grows.
  const plain: Plain = { ...fields };
  for (const [name, value] of Object.entries(fields)) plain[name] = toPlainValue(value);
  return Object.freeze(plain);
}

export function toPlainValue(value: WireValue): unknown {
  if ("stringValue" in value) return value.stringValue;
  if ("integerValue" in value) return Number(value.integerValue);
  if ("doubleValue" in value) return Number(value.doubleValue);
  if ("booleanValue" in value) return value.booleanValue;
  if ("nullValue" in value) return null;
  if ("timestampValue" in value) return new Time(value.timestampValue);
  if ("mapValue" in value) return toPlain(value.mapValue.fields);
  if ("arrayValue" in value)
    return Object.freeze((value.arrayValue.values ?? []).map(toPlainValue));
  if ("bytesValue" in value) return new Uint8Array(Buffer.from(value.bytesValue, "base64"));
  if ("referenceValue" in value) return new Reference(value.referenceValue);
  if ("geoPointValue" in value) {
    const { latitude = 0, longitude = 0 } = value.geoPointValue;
    return new GeoPoint(latitude, longitude);
  }
  throw new PlatformError("invalid-argument", `Unknown kind of value: ${Object.keys(value)}`);
}

/**
 * Also accepts a `Date` as a time. Throws for values that the platform can't store, such as
 * `undefined`.
 */
export const toFields = (plain: Plain): Fields =>
  Object.fromEntries(
    Object.entries(plain).map(([name, value]) => [name, toWireValue(value, name)]),
  );

export function toWireValue(value: unknown, field = "value"): WireValue {
  if (typeof value === "string") return { stringValue: wellFormed(value) };
  if (typeof value === "number") return toWireNumber(value);
  if (typeof value === "boolean") return { booleanValue: value };
  if (value === null) return { nullValue: "NULL_VALUE" };
  if (value instanceof Time) return { timestampValue: value.text };
  if (value instanceof Date) return { timestampValue: new Time(value.getTime()).text };
  if (Array.isArray(value)) {
    return { arrayValue: { values: value.map((item) => toWireValue(item, field)) } };
  }
  if (value instanceof Uint8Array) return { bytesValue: Buffer.from(value).toString("base64") };
  if (value instanceof Reference) return { referenceValue: value.name };
  if (value instanceof GeoPoint) {
    return { geoPointValue: { latitude: value.latitude, longitude: value.longitude } };
  }
  if (isMap(value)) return { mapValue: { fields: toFields(value) } };
  throw new PlatformError("invalid-argument", `"${field}" can't be ${value}`);
}

function toWireNumber(value: number): WireValue {
  if (Object.is(value, -0)) return { doubleValue: "-0" };
  if (Number.isSafeInteger(value)) return { integerValue: String(value) };
  return { doubleValue: Number.isFinite(value) ? value : String(value) };
}

/** The position of a value's type in the platform's sort order. */
export function typeRank(value: unknown): number {
  if (value === null) return 0;
  if (typeof value === "boolean") return 1;
  if (typeof value === "number") return 2;
  if (value instanceof Time) return 3;
  if (typeof value === "string") return 4;
  if (value instanceof Uint8Array) return 5;
  if (value instanceof Reference) return 6;
  if (value instanceof GeoPoint) return 7;
  if (Array.isArray(value)) return 8;
  return 9;
}

/** Compares any two values in the platform's sort order; 0 means equal. */
export function compareValues(a: unknown, b: unknown): number {
  const rank = typeRank(a);
  const difference = rank - typeRank(b);
  if (difference !== 0) return difference;
  switch (rank) {
    case 0:
      return 0;
    case 1:
    case 2:
      return compareNumbers(Number(a), Number(b));
    case 3:
      return (a as Time).compareTo(b as Time);
    case 4:
      return compareText(a as string, b as string);
    case 5:
      return Buffer.compare(a as Uint8Array, b as Uint8Array);
    case 6:
      return comparePaths((a as Reference).name, (b as Reference).name);
    case 7: {
      const [left, right] = [a as GeoPoint, b as GeoPoint];
      return (
        compareNumbers(left.latitude, right.latitude) ||
        compareNumbers(left.longitude, right.longitude)
      );
    }
    case 8:
      return compareLists(a as unknown[], b as unknown[]);
    default:
      return compareLists(sortedEntries(a as Plain), sortedEntries(b as Plain));
  }
}

/** The same text for equal values only, regardless of the order of their fields. */
export const identityOf = (value: unknown): string =>
  JSON.stringify(toWireValue(value), (_name, part) =>
    isMap(part) ? Object.fromEntries(Object.entries(part).sort()) : part,
  );

/** NaN sorts before all numbers and equals itself. */
function compareNumbers(a: number, b: number): number {
  if (a < b) return -1;
  if (a > b) return 1;
  return Number(Number.isNaN(b)) - Number(Number.isNaN(a));
}

function compareLists(a: unknown[], b: unknown[]): number {
  for (let i = 0; i < Math.min(a.length, b.length); i++) {
    const difference = compareValues(a[i], b[i]);
    if (difference !== 0) return difference;
  }
  return a.length - b.length;
}

const sortedEntries = (map: Plain): unknown[] =>
  Object.entries(map)
    .sort(([a], [b]) => compareText(a, b))
    .flat();

// Texts sort by their UTF-8 bytes, so characters with two UTF-16 units (emoji) come last.
const unitWeight = (unit: number): number => (unit >= 0xd800 && unit <= 0xdfff ? unit << 1 : unit);

export function compareText(a: string, b: string, weight = unitWeight): number {
  if (a === b) return 0;
  const length = Math.min(a.length, b.length);
  for (let i = 0; i < length; i++) {
    const left = a.charCodeAt(i);
    const right = b.charCodeAt(i);
    if (left !== right) return weight(left) - weight(right);
  }
  return a.length - b.length;
}

/** Sorts documents by name, segment by segment: "a/b" comes before "a-b/a". */
export const comparePaths = (a: string, b: string): number =>
  compareText(a, b, (unit) => (unit === 0x2f ? 0 : unitWeight(unit)));
