import { type FieldReader, list, record, text, texts } from "./record-table";
import type { Sentence } from "./sentence";

/** The path to a value inside a record, such as `["terms", "yenRate"]`. A list entry is named by its id. */
export type FieldPath = readonly string[];

/** A field that two people have changed, with the value that is stored now. */
export type EditConflict = { path: FieldPath; value?: unknown };

/** All conflicts of one edit. `by` is the name of the other person, or empty if nobody knows it. */
export type EditConflicts = { by: string; conflicts: readonly EditConflict[] };

/** What is still to be decided after one of them; null when nothing is. */
export function withoutConflict(
  { by, conflicts }: EditConflicts,
  decided: EditConflict,
): EditConflicts | null {
  const left = conflicts.filter((conflict) => conflict !== decided);
  return left.length > 0 ? { by, conflicts: left } : null;
}

/** Reads the conflicts from a refusal of the back end. */
export const readEditConflicts: FieldReader<EditConflicts> = record({
  by: text(),
  conflicts: list(record({ path: texts, value: (stored: unknown) => stored })),
});

/** The sentence above the list of conflicts. */
export const EDIT_CONFLICT: Sentence = {
  en: "Not saved yet: somebody else has changed the same. Choose what stays.",
  bn: "এখনো সেভ হয়নি: এর মধ্যে একই তথ্য অন্য জায়গা থেকে বদলানো হয়েছে। কোনটি থাকবে, বেছে নিন।",
};
