import { collection } from "firebase/firestore";
import { useMemo } from "react";
import { db } from "../../platform/handles";
import { type LiveState, useLiveQuery } from "../../platform/live";
import { COD_CALLS, COD_CALLS_COLLECTION, type CodCall } from "./cod-calls";

/** All recorded Cash on Delivery calls, by checkout key. */
export function useCodCalls(): LiveState & { calls: ReadonlyMap<string, CodCall[]> } {
  const { rows, ...state } = useLiveQuery(
    collection(db, COD_CALLS_COLLECTION),
    (document) => [document.id, COD_CALLS(document.data()).calls] as const,
    { tag: "[cod desk] the calls could not be read:" },
  );
  const calls = useMemo(() => new Map(rows), [rows]);
  return { calls, ...state };
}
