import { type FieldReader, list, record, text, texts } from "./record-table";
import type { Sentence } from "./sentence";

/** Leads to a value inside a record, such as `["terms", "yenRate"]`. An entry of a list goes by its id. */
export type FieldPath = readonly string[];

/** A field that somebody else has changed as well, with what is stored there by now. */
export type EditConflict = { path: FieldPath; value?: unknown };

/** What somebody else has changed of the same fields; `by` is empty where no record says who it was. */
export type EditConflicts = { by: string; clashes: readonly EditConflict[] };

/** Reads it from a refusal of the back end. */
export const readEditConflicts: FieldReader<EditConflicts> = record({
  by: text(),
  clashes: list(record({ path: texts, value: (stored: unknown) => stored })),
});

/** What people read who have to decide; what was changed stands beside it. */
export const EDIT_CONFLICT: Sentence = {
  en: "Not saved yet: somebody else has changed the same. Choose what stays.",
  bn: "এখনো সেভ হয়নি: এর মধ্যে একই তথ্য অন্য জায়গা থেকে বদলানো হয়েছে। কোনটি থাকবে, বেছে নিন।",
};
