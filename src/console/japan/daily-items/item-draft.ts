import { collection, doc } from "firebase/firestore";
import { asRecord, asText } from "../../../lib/records";
import { db } from "../../../platform/handles";
import { DAILY_ITEM_FORM, type DailyItemForm, emptyDailyItemForm } from "./daily-item-form";

/** A new item that staff are writing. */
export type ItemDraft = {
  /** Changes with each new item. */
  key: number;
  /** Photos are stored under it. */
  id: string;
  /** Only the fields that staff have filled in. */
  typed: Partial<DailyItemForm>;
};

export type FormChange = Partial<DailyItemForm> | ((now: DailyItemForm) => Partial<DailyItemForm>);

let keys = 0;

export const newDraft = (id = doc(collection(db, "dailyItems")).id): ItemDraft => ({
  key: ++keys,
  id,
  typed: {},
});

/** Restores a saved draft; null if there is none. */
export function restoreItemDraft(kept: unknown): ItemDraft | null {
  const { id, typed } = asRecord(kept);
  const fields = asRecord(typed);
  const known = Object.entries(DAILY_ITEM_FORM(fields)).filter(([name]) => name in fields);
  return asText(id) ? { ...newDraft(asText(id)), typed: Object.fromEntries(known) } : null;
}

export const itemFormOf = ({ typed }: ItemDraft): DailyItemForm => ({
  ...emptyDailyItemForm(),
  ...typed,
});

export const changesOf = (change: FormChange, form: DailyItemForm): Partial<DailyItemForm> =>
  typeof change === "function" ? change(form) : change;

/** Ignores late changes, such as an upload, if their item has been added. */
export function changeDraft(draft: ItemDraft, key: number, change: FormChange): ItemDraft {
  if (draft.key !== key) return draft;
  return { ...draft, typed: { ...draft.typed, ...changesOf(change, itemFormOf(draft)) } };
}
