import { EDIT_CONFLICT } from "../../src/lib/edit-conflicts";
import { type Edit, mergeEdit } from "../../src/lib/record-edit";
import { reject } from "../errors";

/**
 * Applies a form's changes to the stored record. Throws if another person has changed the same
 * fields meanwhile: the author then sees their changes and decides. `by` is that person's name.
 */
export function acceptEdit<T extends object>(stored: T, edit: Edit<T>, by = ""): T {
  const { record, conflicts } = mergeEdit(stored, edit);
  if (conflicts.length > 0) reject("aborted", EDIT_CONFLICT, { meanwhile: { by, conflicts } });
  return record;
}
