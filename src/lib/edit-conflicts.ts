import { type FieldReader, list, record, text, texts } from "./record-table";
import type { Sentence } from "./sentence";

/**
 * The path to a value inside a record, such as `["terms", "yenRate"]`. List entries are addressed
 * by their id.
 */
export type FieldPath = readonly string[];

/** A field that two people have changed. `value` is the stored one. */
export type EditConflict = { path: FieldPath; value?: unknown };

/** All conflicts of one edit. `by` is the other person's name, or empty when unknown. */
export type EditConflicts = { by: string; conflicts: readonly EditConflict[] };

/** Removes a conflict that has been decided; null when none is left. */
export function withoutConflict(
  { by, conflicts }: EditConflicts,
  decided: EditConflict,
): EditConflicts | null {
  const left = conflicts.filter((conflict) => conflict !== decided);
  return left.length > 0 ? { by, conflicts: left } : null;
}

/** Reads the conflicts from an error of the back end. */
export const readEditConflicts: FieldReader<EditConflicts> = record({
  by: text(),
  conflicts: list(record({ path: texts, value: (stored: unknown) => stored })),
});

export const EDIT_CONFLICT: Sentence = {
  en: "Not saved yet. Choose what stays, then save again.",
  bn: "এখনো সেভ হয়নি। কোনটি থাকবে বেছে নিয়ে আবার সেভ করুন।",
};
