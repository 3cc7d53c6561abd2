import { collection, doc, serverTimestamp } from "firebase/firestore";
import { useMemo } from "react";
import { attempt, type Result } from "../../../lib/result";
import { REAL_COSTS, type RealCosts } from "../../../order/costs";
import { db } from "../../../platform/handles";
import { type LiveState, useLiveDocument, useLiveQuery } from "../../../platform/live";
import { setNow } from "../../../platform/write-now";
import { storedMarketRate } from "../../../pricing/customer-rate";

const COSTS = "taliKhata";

/** Entered costs by order id. */
export function useRealCosts(): LiveState & { costs: ReadonlyMap<string, RealCosts> } {
  const { rows, ...state } = useLiveQuery(
    collection(db, COSTS),
    (entry) => [entry.id, REAL_COSTS(entry.data())] as const,
    { tag: "[ledger] the real costs could not be read:" },
  );
  return { ...state, costs: useMemo(() => new Map(rows), [rows]) };
}

/** Saves only the changed fields, so that other owners' entries stay. */
export const saveRealCosts = (orderId: string, changes: Partial<RealCosts>): Promise<Result> =>
  attempt(
    () =>
      setNow(
        doc(db, COSTS, orderId),
        { ...changes, updatedAt: serverTimestamp() },
        { merge: true },
      ),
    { tag: "[ledger] the real costs could not be saved:", fallback: "Could not save." },
  );

/** Today's market rate in Taka per Yen; null if unknown. */
export const useMarketRate = () =>
  useLiveDocument(doc(db, "config/fxRate"), (document) => storedMarketRate(document.data()), {
    tag: "[ledger] the market's rate could not be read:",
  });
