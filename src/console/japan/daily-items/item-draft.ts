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
  /** What staff have changed; all else follows the item. */
  typed: Partial<DailyItemForm>;
};

export type FormChange = Partial<DailyItemForm> | ((now: DailyItemForm) => Partial<DailyItemForm>);

let keys = 0;

/** Of a listed item or, without its id, of a new one. */
export const newDraft = (id = doc(collection(db, "dailyItems")).id): ItemDraft => ({
  key: ++keys,
  id,
  typed: {},
});

/** A draft as it was left; null when none was. */
export function keptDraft(kept: unknown): ItemDraft | null {
  const { id, typed } = asRecord(kept);
  const fields = asRecord(typed);
  const known = Object.entries(DAILY_ITEM_FORM(fields)).filter(([name]) => name in fields);
  return asText(id) ? { ...newDraft(asText(id)), typed: Object.fromEntries(known) } : null;
}

/**
 * The whole form. Where staff have typed nothing, a listed item stays as it is by now: its shop may
 * have changed the price meanwhile, or a colleague the photos.
 */
export const itemFormOf = ({ typed }: ItemDraft, item?: DailyItem): DailyItemForm => ({
  ...(item ? dailyItemToForm(item) : emptyDailyItemForm()),
  ...typed,
});

/** What comes late, such as a photo, may be meant for a form that is closed by now. */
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
