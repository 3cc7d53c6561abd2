/*
 * Reads and saves the real costs of orders, and reads today's market rate. Each order's costs are
 * a document under the order's id, so a save needs no search, and the ledger can look costs up by
 * order.
 */
import { collection, doc, query, serverTimestamp, Timestamp, where } from "firebase/firestore";
import { useMemo } from "react";
import type { Edit } from "../../../lib/record-edit";
import { attempt, type Result } from "../../../lib/result";
import { REAL_COSTS, type RealCosts } from "../../../order/costs";
import { db } from "../../../platform/handles";
import { type LiveState, useLiveDocument, useLiveQuery } from "../../../platform/live";
import { saveEdit } from "../../../platform/save-edit";
import { storedMarketRate } from "../../../pricing/customer-rate";
import { type CostsForm, readCostsForm, toCostsForm } from "./costs-form";

const COSTS = "taliKhata";

/** Costs by order id, entered since `from`. They include those of all orders placed since. */
export function useRealCosts(from: number): LiveState & { costs: ReadonlyMap<string, RealCosts> } {
  // Costs can't be entered before their order exists, so filtering by the time of entry misses
  // none of the later orders. It may also bring costs of older orders that were edited since.
  const { rows, ...state } = useLiveQuery(
    query(collection(db, COSTS), where("updatedAt", ">=", Timestamp.fromMillis(from))),
    (entry) => [entry.id, REAL_COSTS(entry.data())] as const,
    { tag: "[ledger] the real costs could not be read:" },
  );
  return { ...state, costs: useMemo(() => new Map(rows), [rows]) };
}

export const saveRealCosts = (orderId: string, edit: Edit<CostsForm>): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: doc(db, COSTS, orderId),
          // The stored record is put into the same text form as the drawer's, so that the two can
          // be compared field by field.
          read: (document) => toCostsForm(REAL_COSTS(document.data())),
          // Checks and writes the whole form, not just the changes. The new updatedAt is what
          // keeps the record within reach of the query above.
          write: (_changes, whole) => ({ ...readCostsForm(whole), updatedAt: serverTimestamp() }),
          mayBeNew: true,
        },
        edit,
      ),
    { tag: "[ledger] the real costs could not be saved:", fallback: "Could not save." },
  );

/** Today's market rate in Taka per Yen; null if unknown. */
export const useMarketRate = () =>
  useLiveDocument(doc(db, "config/fxRate"), (document) => storedMarketRate(document.data()), {
    tag: "[ledger] the market's rate could not be read:",
  });
