import { type DocumentReference, doc, serverTimestamp } from "firebase/firestore";
import { record, text, time } from "../lib/record-table";
import { asText, ownValue } from "../lib/records";
import { attempt, Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { runTransaction, type Transaction } from "../platform/transaction";
import { PROFILE } from "./profile";

type Stored = Record<string, unknown>;

/** A kind of record that staff decide about. */
type Reviewed = {
  /** The name in messages, such as "product". */
  name: string;
  /** The status field, and its value while waiting. */
  field: string;
  waiting: string;
  /** What a colleague has done, by the new status, such as "published it". */
  done: Record<string, string>;
};

type Decision = {
  changes: (stored: Stored) => Stored;
  /**
   * False when the record changed after staff saw it: nobody should approve something they
   * haven't seen.
   */
  isAsSeen?: (stored: Stored) => boolean;
  /** Further changes in the same transaction. */
  alsoWrite?: (transaction: Transaction) => void;
};

const DECIDED = record({ reviewedBy: text(), reviewedAt: time, updatedAt: time });

/** The name of the staff member with this user id; empty when unknown. */
export async function staffNameById(transaction: Transaction, uid: string): Promise<string> {
  return uid && PROFILE((await transaction.get(doc(db, "v4Users", uid))).data()).fullName;
}

/**
 * Names the colleague who decided first. If the record changed since, the decision belongs to an
 * earlier version.
 */
async function whoDecided(transaction: Transaction, stored: Stored) {
  const { reviewedBy: uid, reviewedAt, updatedAt } = DECIDED(stored);
  if (!uid || reviewedAt !== updatedAt) return null;
  if (uid === auth.currentUser?.uid) return { isSelf: true, name: "You have" };
  const name = (await staffNameById(transaction, uid)) || "A colleague";
  return { isSelf: false, name: `${name} has` };
}

/**
 * Stores a staff decision about a waiting record. If two people decide, the second one is told
 * who was first. Sending the same decision again, after a lost answer, has no further effect.
 */
export const decide = (
  { name, field, waiting, done }: Reviewed,
  reference: DocumentReference,
  { changes, isAsSeen = () => true, alsoWrite }: Decision,
  saying: Parameters<typeof attempt>[1],
): Promise<Result> =>
  attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const stored = (await transaction.get(reference)).data();
        if (!stored) throw new Refused(`This ${name} is gone.`);
        const next = changes(stored);
        const status = asText(stored[field]);
        if (status !== waiting) {
          const first = await whoDecided(transaction, stored);
          if (first?.isSelf && status === next[field]) return;
          const what = first && ownValue(done, status);
          throw new Refused(
            what ? `${first.name} already ${what}.` : `This ${name} no longer waits for review.`,
          );
        }
        if (!isAsSeen(stored)) {
          throw new Refused(`This ${name} has just been changed. Look at it again.`);
        }
        transaction.update(reference, {
          ...next,
          reviewedBy: auth.currentUser?.uid ?? "",
          reviewedAt: serverTimestamp(),
          updatedAt: serverTimestamp(),
        });
        alsoWrite?.(transaction);
      }),
    saying,
  );
