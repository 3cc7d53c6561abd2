import { PlatformError } from "../errors";
import { isMap, type Plain } from "./values";

// A plain name, or any text between backticks.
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

/** A copy of a document's fields for many changes. It copies each nested map only once. */
export class FieldDraft {
  readonly fields: Plain;
  private readonly copies = new Set<Plain>();

  constructor(fields: Plain) {
    this.fields = this.copy(fields);
  }

  /** `undefined` removes the field. */
  set([...path]: string[], value: unknown): void {
    const last = path.pop() ?? "";
    let map = this.fields;
    for (const name of path) {
      const inner = getField(map, [name]);
      if (value === undefined && !isMap(inner)) return;
      const next = isMap(inner) ? this.ownCopy(inner) : this.copy({});
      define(map, name, next);
      map = next;
    }
    if (value === undefined) delete map[last];
    else define(map, last, value);
  }

  private ownCopy(map: Plain): Plain {
    return this.copies.has(map) ? map : this.copy(map);
  }

  private copy(map: Plain): Plain {
    const copy = { ...map };
    this.copies.add(copy);
    return copy;
  }
}

/** Unlike an assignment, this also works for a field called "__proto__". */
const define = (map: Plain, name: string, value: unknown) =>
  Object.defineProperty(map, name, { value, configurable: true, enumerable: true, writable: true });
