import { isRecord } from "../lib/records";

export const isSameValue = (a: unknown, b: unknown): boolean =>
  JSON.stringify(a) === JSON.stringify(b);

/**
 * Returns one line per changed value, such as "fx.spreadBdt: 0.05 → 0.06". A list counts as one
 * value.
 */
export function diffPricing(before: unknown, after: unknown, path = ""): string[] {
  const [was, is] = [before, after].map((value) => JSON.stringify(value));
  if (was === is) return [];
  if (isRecord(before) && isRecord(after)) {
    const keys = new Set([...Object.keys(before), ...Object.keys(after)]);
    return [...keys].flatMap((key) =>
      diffPricing(before[key], after[key], path ? `${path}.${key}` : key),
    );
  }
  return [`${path}: ${was ?? "—"} → ${is ?? "—"}`];
}
