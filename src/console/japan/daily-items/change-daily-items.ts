/*
 * Carries out what staff do with daily items: adding, editing, the buttons for one or several
 * items, and archiving. Writes to the items run inside `tryTo`, so a failure comes back as a
 * Result with a message, and the code stops there before it logs. Where one item is edited or
 * deleted, the record is written first, then the photos it no longer needs are deleted, then the
 * activity log is told; in another order a failed write could leave a record pointing to missing
 * photos. Single and bulk buttons share the fields in CHANGES, and LOGGED decides which of them
 * are recorded.
 */
import {
  collection,
  type DocumentData,
  doc,
  getDocs,
  query,
  serverTimestamp,
  where,
} from "firebase/firestore";
import type { Edit } from "../../../lib/record-edit";
import { attempt, DONE, messageOf, Refused, type Result, refuse } from "../../../lib/result";
import { todayDateKey } from "../../../lib/time";
import { type DailyItem, toDailyItem } from "../../../picks/daily-item";
import { deleteDailyItemImage } from "../../../picks/daily-item-photos";
import { auth, db } from "../../../platform/handles";
import { saveEdit } from "../../../platform/save-edit";
import { runTransaction } from "../../../platform/transaction";
import { writeMany } from "../../../platform/write-many";
import { deleteNow, updateNow } from "../../../platform/write-now";
import { type ActivityAction, logAdminActivity } from "../../../staff/activity";
import {
  type DailyItemEdit,
  type DailyItemForm,
  dailyItemRecordFields,
  dailyItemToForm,
  fromItemEdit,
  isItemComplete,
  type Prices,
  toItemEdit,
} from "./daily-item-form";

const items = collection(db, "dailyItems");
const itemRef = (id: string) => doc(items, id);

/** Shows the database's own error message after ours. */
const tryTo = <Data>(failure: string, work: () => Promise<Data>): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[daily items] ${failure}:`,
    fallback: (error) => `${failure}: ${messageOf(error)}`,
  });

/**
 * Nothing below waits for the entry, so an action's result doesn't depend on it.
 */
const log = (action: ActivityAction, summary: string, more: object = {}) =>
  logAdminActivity({ action, entityType: "dailyItem", summary, ...more });

const deletePhotos = (paths: readonly string[]) => Promise.all(paths.map(deleteDailyItemImage));

/**
 * Stores a new item and returns its id. Sending again after a lost answer updates the same item.
 * If another item has the id already, a new one is used.
 */
const store = (id: string, fields: DocumentData & { link: string }): Promise<string> =>
  runTransaction(db, async (transaction) => {
    // The read and the write are in one transaction, so no other item can take the id between
    // them.
    const earlier = await transaction.get(itemRef(id));
    // The link tells a repeat from a clash: if the id holds the same link, this is the same item
    // sent again and is overwritten; with a different link, `doc(items)` makes up a fresh id.
    const isAnother = earlier.exists() && earlier.get("link") !== fields.link;
    const place = isAnother ? doc(items) : earlier.ref;
    // Without merge, this replaces the whole record. For an unused id, `earlier.ref` still points
    // to the place to write.
    transaction.set(place, fields);
    return place.id;
  });

/** Adds an item to the site. Returns a message for staff. */
export async function addDailyItem(
  id: string,
  form: DailyItemForm,
  prices: Prices,
): Promise<Result<string>> {
  if (!isItemComplete(form)) return refuse("Fill in link, name and price.");
  const fields = dailyItemRecordFields(form, prices);
  const added = await tryTo("Could not save item", () =>
    store(id, {
      ...fields,
      addedAt: serverTimestamp(),
      // Everybody can read items, so don't store the member's e-mail address.
      addedBy: auth.currentUser?.uid ?? "admin",
      source: "admin",
      postDate: todayDateKey(),
      active: true,
      showOnWebsite: true,
      status: "available",
      soldAt: null,
      soldBy: null,
      lastCheckedAt: null,
      postedToFacebook: false,
      postedToInstagram: false,
      facebookPostId: null,
      instagramPostId: null,
      postedAt: null,
    }),
  );
  if (!added.ok) return added;
  // `store` may have picked another id, so the log takes the one it returned.
  log("item.created", `Item "${fields.name}" created`, { entityId: added.data });
  return { ok: true, data: `${fields.name} added to rudar'u rovad.` };
}

/** Saves an edited item with today's prices. */
export async function saveDailyItemEdit(
  id: string,
  edit: Edit<DailyItemEdit>,
  prices: Prices,
): Promise<Result> {
  const read = (stored: DocumentData = {}) => toDailyItem(id, stored);
  // Both are filled in by `write`, so the photo clean-up and the log go by the record that `write`
  // was given, not by what the form showed when it was opened.
  let before = read();
  let fields: Pick<DailyItem, "name" | "priceJPY" | "category" | "imagePaths"> = before;
  const saved = await tryTo("Could not save changes", () =>
    saveEdit(
      {
        record: itemRef(id),
        read: (document) => toItemEdit(dailyItemToForm(read(document.data()))),
        write(_changes, whole, document) {
          const form = fromItemEdit(whole);
          // The check covers the whole item, since the changes alone may lack the required fields.
          if (!isItemComplete(form)) throw new Refused("Link, name and price are required.");
          before = read(document.data());
          // Prices are worked out anew here, so the record can change even if staff have typed
          // nothing new, which `evenUnchanged` allows for.
          fields = dailyItemRecordFields(form, prices);
          return fields;
        },
        evenUnchanged: true,
      },
      edit,
    ),
  );
  if (!saved.ok) return saved;
  const { name, imagePaths } = fields;
  // With [a, b] before and [b, c] after, only a is deleted. Photos still in use must stay.
  await deletePhotos(before.imagePaths.filter((path) => !imagePaths.includes(path)));
  const told = ({ priceJPY, category }: Pick<DailyItem, "priceJPY" | "category">) => ({
    priceJPY,
    category,
  });
  log("item.updated", `Item "${name}" updated`, {
    entityId: id,
    before: told(before),
    after: told(fields),
  });
  return DONE;
}

/** Fields that each button changes. */
const CHANGES = {
  // Spreading `false` adds nothing, so a review other than "pending" is left as it is.
  publish: ({ review }: DailyItem): DocumentData => ({
    status: "available",
    showOnWebsite: true,
    // An archived item becomes visible again.
    active: true,
    ...(review === "pending" && { review: "approved" }),
  }),
  sell: (): DocumentData => ({ status: "sold", soldAt: serverTimestamp(), soldBy: "manual" }),
  undo: (): DocumentData => ({ status: "available", soldAt: null, soldBy: null }),
  show: (): DocumentData => ({ showOnWebsite: true }),
  hide: (): DocumentData => ({ showOnWebsite: false }),
};

type Change = keyof typeof CHANGES;

/** Changes that are recorded in the activity log, with texts for one item and for several. */
const LOGGED: { [Key in Change]?: [ActivityAction, one: string, several: string] } = {
  publish: ["item.published", "published to website", "published"],
  sell: ["item.marked_sold", "marked sold", "marked sold"],
};

export type RowAction = Change | "delete";

/**
 * Cancelling the question also gives DONE, so the caller can't tell it from a deletion.
 */
export async function applyDailyItemRowAction(item: DailyItem, action: RowAction): Promise<Result> {
  const { id, name, imagePaths } = item;
  if (action === "delete") {
    if (!window.confirm(`Delete "${name}"? This cannot be undone.`)) return DONE;
    const deleted = await tryTo(`Could not delete "${name}"`, () => deleteNow(itemRef(id)));
    if (!deleted.ok) return deleted;
    await deletePhotos(imagePaths);
    log("item.deleted", `Item "${name}" deleted`, { entityId: id });
    return DONE;
  }
  const changed = await tryTo(`Could not change "${name}"`, () =>
    updateNow(itemRef(id), CHANGES[action](item)),
  );
  // Undo, show and hide have no entry in LOGGED; `logged` is then undefined and nothing is
  // recorded.
  const [logged, what] = LOGGED[action] ?? [];
  if (changed.ok && logged) log(logged, `Item "${name}" ${what}`, { entityId: id });
  return changed;
}

export type DailyItemsAction = Exclude<Change, "undo"> | "delete" | { category: string };

/** Applies an action to all these items. Resolves to true if it succeeded. */
export async function applyDailyItemBulkAction(
  chosen: readonly DailyItem[],
  action: DailyItemsAction,
): Promise<Result<boolean>> {
  const count = `${chosen.length} item(s)`;
  // Data is false here and on cancelling: nothing failed, but nothing was changed either.
  if (chosen.length === 0) return { ok: true, data: false };
  if (action === "delete") {
    if (!window.confirm(`Delete ${count}? This cannot be undone.`))
      return { ok: true, data: false };
    const deleted = await tryTo("Bulk delete failed", () =>
      writeMany(
        chosen,
        (batch, { id }) => batch.delete(itemRef(id)),
        (gone) => deletePhotos(gone.flatMap(({ imagePaths }) => imagePaths)),
      ),
    );
    if (!deleted.ok) return deleted;
    log("item.deleted", `${count} deleted`);
    return { ok: true, data: true };
  }
  // A category choice is itself the set of fields to write: { category: "books" } goes into each
  // record as it stands.
  const change = typeof action === "string" ? CHANGES[action] : () => action;
  const changed = await tryTo("Bulk action failed", () =>
    writeMany(chosen, (batch, item) => batch.update(itemRef(item.id), change(item))),
  );
  if (!changed.ok) return changed;
  if (typeof action === "object") {
    log("item.updated", `${count} changed to category "${action.category}"`);
  } else {
    const [logged, , what] = LOGGED[action] ?? [];
    if (logged) log(logged, `${count} ${what}`);
  }
  return { ok: true, data: true };
}

/**
 * Archives all items added before today, after staff have confirmed their number. Returns a
 * message, or an empty one if staff cancel.
 */
export const archiveOldDailyItems = (): Promise<Result<string>> =>
  tryTo("Archive failed", async () => {
    const { docs } = await getDocs(query(items, where("active", "==", true)));
    const today = todayDateKey();
    // Day keys sort as text, so "2025-01-09" is before "2025-01-10". An item without a day becomes
    // "", which comes before today too, and is archived.
    const old = docs.filter((item) => String(item.get("postDate") ?? "") < today);
    if (old.length === 0) return "No old items to archive — pool is already fresh.";
    const question = `Archive ${old.length} old item(s)? They leave the site until somebody publishes them again.`;
    if (!window.confirm(question)) return "";
    // Only `active` changes, so `publish` can bring the item back by setting it again.
    await writeMany(old, (batch, { ref }) => batch.update(ref, { active: false }));
    return `Archived ${old.length} old item(s).`;
  });
