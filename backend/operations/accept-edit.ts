import { EDIT_CONFLICT } from "../../src/lib/edit-conflicts";
import { type Edit, mergeEdit } from "../../src/lib/record-edit";
import { reject } from "../errors";

/**
 * The record with what was changed in a form. It refuses where somebody else has changed the same, `by`
 * says who: the form's author reads to what, and decides.
 */
export function acceptEdit<T extends object>(stored: T, edit: Edit<T>, by = ""): T {
  const { record, conflicts } = mergeEdit(stored, edit);
  if (conflicts.length > 0) reject("aborted", EDIT_CONFLICT, { meanwhile: { by, conflicts } });
  return record;
}
