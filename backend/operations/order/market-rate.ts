import { storedMarketRate } from "../../../src/pricing/customer-rate";
import type { Store, StoredChange } from "../../store";
import { orderPath, storedOrder } from "./stored-orders";

/**
 * Stores the yen's market rate on the day of payment, which determines the real cost of a Japan
 * purchase.
 */
export function storeMarketRate({ id, data }: StoredChange, store: Store): void {
  const { kind, marketRate: known } = storedOrder(store, id) ?? {};
  if (kind !== "proxy" || data.status !== "confirmed" || known !== null) return;
  const marketRate = storedMarketRate(store.get("config/fxRate"));
  if (marketRate) store.write((batch) => batch.update(orderPath(id), { marketRate }));
}
