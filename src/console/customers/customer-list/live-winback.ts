import { collection, doc, limit, orderBy, query, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result } from "../../../lib/result";
import { toMillisOrNull } from "../../../lib/time";
import { auth, db } from "../../../platform/handles";
import { type LiveState, useLiveQuery } from "../../../platform/live";
import { setNow } from "../../../platform/write-now";
import { winbackMarkId } from "../../../staff/customers/winback";

export const FAILED = "Could not do that. Check your connection and try again.";

const MARKS = "winbackMarks";

const LATEST = query(collection(db, MARKS), orderBy("at", "desc"), limit(1));

/** When the team last wrote to somebody to win them back; 0 for never. */
export function useLatestWinback(): LiveState & { markedAtMs: number } {
  const { rows, ...state } = useLiveQuery(
    LATEST,
    // A mark that was just written has no server time yet.
    (mark) => toMillisOrNull(mark.data().at) ?? Date.now(),
    { tag: "[admin ops] win back marks failed:" },
  );
  return { markedAtMs: rows[0] ?? 0, ...state };
}

/** Records that somebody on the team has sent the message. */
export const markWinbackMessaged = (key: string): Promise<Result> =>
  attempt(
    async () => {
      const by = auth.currentUser?.uid;
      if (!by) throw new Refused("Not signed in");
      await setNow(doc(db, MARKS, winbackMarkId(key)), { at: serverTimestamp(), by });
    },
    { tag: "[admin ops] win back mark failed:", fallback: FAILED },
  );
