import { collection, doc } from "firebase/firestore";
import { asRecord, asText } from "../../../lib/records";
import type { DailyItem } from "../../../picks/daily-item";
import { db } from "../../../platform/handles";
import {
  DAILY_ITEM_FORM,
  type DailyItemForm,
  dailyItemToForm,
  emptyDailyItemForm,
} from "./daily-item-form";

/** An item in the hands of staff. */
export type ItemDraft = {
  /** Tells one opening of a form from the next. */
  key: number;
  /** Of the item, also before there is one: its photos are kept under it. */
  id: string;
  form: DailyItemForm;
};

export type FormChange = Partial<DailyItemForm> | ((now: DailyItemForm) => Partial<DailyItemForm>);

let keys = 0;

export const newDraft = (): ItemDraft => ({
  key: ++keys,
  id: doc(collection(db, "dailyItems")).id,
  form: emptyDailyItemForm(),
});

export const draftOf = (item: DailyItem): ItemDraft => ({
  key: ++keys,
  id: item.id,
  form: dailyItemToForm(item),
});

/** A form as it was left; null when none was. */
export function keptDraft(kept: unknown): ItemDraft | null {
  const { id, form } = asRecord(kept);
  return asText(id) ? { key: ++keys, id: asText(id), form: DAILY_ITEM_FORM(form) } : null;
}

/** What comes late, such as a photo, may be meant for a form that is closed by now. */
export const changeDraft = <Draft extends ItemDraft | null>(
  draft: Draft,
  key: number,
  change: FormChange,
): Draft =>
  draft?.key === key
    ? {
        ...draft,
        form: { ...draft.form, ...(typeof change === "function" ? change(draft.form) : change) },
      }
    : draft;
