import { collection, doc, serverTimestamp } from "firebase/firestore";
import { useMemo } from "react";
import { attempt, Refused, type Result } from "../../../lib/result";
import { toMillisOrNull } from "../../../lib/time";
import { auth, db } from "../../../platform/handles";
import { type LiveState, useLiveQuery } from "../../../platform/live";
import { setNow } from "../../../platform/write-now";
import { winbackMarkId } from "../../../staff/customers/winback";

export const FAILED = "Could not do that. Check your connection and try again.";

const MARKS = "winbackMarks";

/** When each customer last received a win-back message, by `winbackMarkId`. */
export function useWinbackMarks(): LiveState & { marks: ReadonlyMap<string, number> } {
  const { rows, ...state } = useLiveQuery(
    collection(db, MARKS),
    // A mark that was just written has no server time yet.
    (mark) => ({ id: mark.id, at: toMillisOrNull(mark.data()?.at) ?? Date.now() }),
    { tag: "[admin ops] win back marks failed:" },
  );
  const marks = useMemo(() => new Map(rows.map(({ id, at }) => [id, at])), [rows]);
  return { marks, ...state };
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
