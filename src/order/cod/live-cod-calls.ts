import { collection, query, where } from "firebase/firestore";
import { useMemo, useState } from "react";
import { DAY_MS } from "../../lib/time";
import { db } from "../../platform/handles";
import { type LiveState, useLiveQuery } from "../../platform/live";
import { COD_CALLS, COD_CALLS_COLLECTION, type CodCall } from "./cod-calls";

/** Long after the last call, a checkout is confirmed or cancelled. */
const RECENT_MS = 60 * DAY_MS;

/** The recent Cash on Delivery calls, by checkout key. */
export function useCodCalls(): LiveState & { calls: ReadonlyMap<string, CodCall[]> } {
  const [recent] = useState(() =>
    query(collection(db, COD_CALLS_COLLECTION), where("lastCallMs", ">", Date.now() - RECENT_MS)),
  );
  const { rows, ...state } = useLiveQuery(
    recent,
    (document) => [document.id, COD_CALLS(document.data()).calls] as const,
    { tag: "[cod desk] the calls could not be read:" },
  );
  const calls = useMemo(() => new Map(rows), [rows]);
  return { calls, ...state };
}
