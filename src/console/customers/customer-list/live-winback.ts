import { collection, doc, serverTimestamp } from "firebase/firestore";
import { useMemo } from "react";
import { attempt, Refused, type Result } from "../../../lib/result";
import { toMillisOrNull } from "../../../lib/time";
import { auth, db } from "../../../platform/handles";
import { type LiveState, useLiveQuery } from "../../../platform/live";
import { setNow } from "../../../platform/write-now";
import { winbackMarkId } from "./winback";

export const FAILED = "Could not do that. Check your connection and try again.";

const MARKS = "winbackMarks";

/** When each customer was last asked back, by `winbackMarkId`. */
export function useWinbackMarks(): LiveState & { marks: ReadonlyMap<string, number> } {
  const { rows, ...state } = useLiveQuery(
    collection(db, MARKS),
    // What was just written has no time from the server yet.
    (mark) => ({ id: mark.id, at: toMillisOrNull(mark.data()?.at) ?? Date.now() }),
    { tag: "[admin ops] win back marks failed:" },
  );
  const marks = useMemo(() => new Map(rows.map(({ id, at }) => [id, at])), [rows]);
  return { marks, ...state };
}

/** Writes down that somebody of the team has written to a customer. */
export const markWinbackMessaged = (key: string): Promise<Result> =>
  attempt(
    async () => {
      const by = auth.currentUser?.uid;
      if (!by) throw new Refused("Not signed in");
      await setNow(doc(db, MARKS, winbackMarkId(key)), { at: serverTimestamp(), by });
    },
    { tag: "[admin ops] win back mark failed:", fallback: FAILED },
  );
