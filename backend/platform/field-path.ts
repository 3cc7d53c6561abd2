import { PlatformError } from "../errors";
import { isMap, type Plain } from "./values";

// A name as it is, or any text between backticks.
const SEGMENT = /(?:^|\.)(?:([^.`]+)|`((?:[^`\\]|\\.)+)`)/gy;

/** "delivery.`line:1`.to" → ["delivery", "line:1", "to"] */
export function parseFieldPath(text: string): string[] {
  const segments = [...text.matchAll(SEGMENT)];
  const end = segments.reduce((length, [match]) => length + match.length, 0);
  if (!segments.length || end < text.length) {
    throw new PlatformError("invalid-argument", `Not a field path: "${text}"`);
  }
  return segments.map(([, simple, quoted = ""]) => simple ?? quoted.replace(/\\(.)/g, "$1"));
}

export function getField(fields: Plain, path: string[]): unknown {
  let value: unknown = fields;
  for (const name of path) {
    if (!isMap(value) || !Object.hasOwn(value, name)) return undefined;
    value = value[name];
  }
  return value;
}

/** A copy in which the field has the value, or is missing when the value is `undefined`. */
export function withField(fields: Plain, [name = "", ...rest]: string[], value: unknown): Plain {
  if (rest.length) {
    const inner = getField(fields, [name]);
    if (value === undefined && !isMap(inner)) return fields;
    return { ...fields, [name]: withField(isMap(inner) ? inner : {}, rest, value) };
  }
  if (value !== undefined) return { ...fields, [name]: value };
  const { [name]: _removed, ...others } = fields;
  return others;
}
