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

/** An item that staff are editing. */
export type ItemDraft = {
  /** Changes each time a form is opened. */
  key: number;
  /** Item id. A new item has one as well, because photos are stored under it. */
  id: string;
  /** Only the fields that staff have changed. The others follow the item. */
  typed: Partial<DailyItemForm>;
};

export type FormChange = Partial<DailyItemForm> | ((now: DailyItemForm) => Partial<DailyItemForm>);

let keys = 0;

/** For a listed item, or for a new one if there is no id. */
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

/**
 * All form fields. Those that staff haven't changed show the item's latest values, which the shop
 * or a colleague may have updated.
 */
export const itemFormOf = ({ typed }: ItemDraft, item?: DailyItem): DailyItemForm => ({
  ...(item ? dailyItemToForm(item) : emptyDailyItemForm()),
  ...typed,
});

/** Ignores late changes, such as an upload, if their form has been closed. */
export function changeDraft<Draft extends ItemDraft | null>(
  draft: Draft,
  key: number,
  change: FormChange,
  item?: DailyItem,
): Draft {
  if (draft?.key !== key) return draft;
  const changes = typeof change === "function" ? change(itemFormOf(draft, item)) : change;
  return { ...draft, typed: { ...draft.typed, ...changes } };
}
