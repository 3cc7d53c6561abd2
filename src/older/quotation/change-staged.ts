/**
 * OLDER. Staged items are closed when they are on a quotation, and deleted when nobody needs
 * them.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../../lib/result";
import { db } from "../../platform/handles";
import { writeMany } from "../../platform/write-many";
import { QUOTE_STAGING, type StagedQuoteItem } from "./staged-item";

/**
 * Only the id is read, so a caller can pass whole staged items.
 */
type Items = readonly Pick<StagedQuoteItem, "id">[];

const itemRef = ({ id }: Items[number]) => doc(db, QUOTE_STAGING, id);

/**
 * `step` ends both sentences, so it must be a participle such as "removed".
 */
const saying = (step: string) => ({
  tag: `[quotations] staged items could not be ${step}:`,
  fallback: `The staged items could not be ${step}. Try again.`,
});

/**
 * Firestore's update fails for a document that no longer exists, so an item deleted meanwhile
 * makes this fail. `useStagedItems` hides items with this status.
 */
export const markStagedUsed = (items: Items): Promise<Result> =>
  attempt(
    () =>
      writeMany(items, (batch, item) =>
        batch.update(itemRef(item), { status: "used", usedAt: serverTimestamp() }),
      ),
    saying("marked as used"),
  );

/**
 * Firestore accepts deleting a missing document, so repeating this is no error.
 */
export const deleteStaged = (items: Items): Promise<Result> =>
  attempt(() => writeMany(items, (batch, item) => batch.delete(itemRef(item))), saying("removed"));
