import {
  type DocumentReference,
  doc,
  runTransaction,
  serverTimestamp,
  type Transaction,
} from "firebase/firestore";
import { record, text, time } from "../lib/record-table";
import { asText, ownValue } from "../lib/records";
import { attempt, Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { PROFILE } from "./profile";

type Stored = Record<string, unknown>;

/** A kind of record that waits for staff. */
type Reviewed = {
  /** As people call it, such as "product". */
  name: string;
  /** The field that says how it stands, and its value while it waits. */
  field: string;
  waiting: string;
  /** By what it stands like afterwards: what a colleague has done, such as "published it". */
  done: Record<string, string>;
};

type Decision = {
  changes: (stored: Stored) => Stored;
  /** Whether it is still what staff have seen: nothing may pass that nobody has looked at. */
  isAsSeen?: (stored: Stored) => boolean;
  /** What belongs to the same write. */
  alsoWrite?: (transaction: Transaction) => void;
};

const DECIDED = record({ reviewedBy: text(), reviewedAt: time, updatedAt: time });

/** How colleagues know somebody who has signed a record with an id; empty for who isn't known. */
export async function nameOfSigner(transaction: Transaction, uid: string): Promise<string> {
  return uid && PROFILE((await transaction.get(doc(db, "v4Users", uid))).data()).fullName;
}

/** Who was first. Where something has changed since, the last decision was another one. */
async function whoDecided(transaction: Transaction, stored: Stored) {
  const { reviewedBy: uid, reviewedAt, updatedAt } = DECIDED(stored);
  if (!uid || reviewedAt !== updatedAt) return null;
  if (uid === auth.currentUser?.uid) return { isSelf: true, name: "You have" };
  const name = (await nameOfSigner(transaction, uid)) || "A colleague";
  return { isSelf: false, name: `${name} has` };
}

/**
 * Staff decide about something that waits for them. Of two people the second one learns who was first;
 * whoever presses again, because the answer was lost, has decided once.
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
