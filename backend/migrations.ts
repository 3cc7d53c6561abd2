import { backfillBengali } from "./operations/account/backfill-bengali";
import { backfillLotEnds } from "./operations/auction/close-lots";
import { backfillQuotationPayments } from "./operations/older/quotation-payments";
import { backfillAllocations } from "./operations/order/backfill-allocations";
import { backfillLastCalls } from "./operations/order/cod-desk";
import { backfillOpenUntil } from "./operations/order/open-until";
import { backfillTrackingKeys } from "./operations/order/tracking-keys";
import { backfillAskingTimes } from "./operations/picks/price-watch";
import { backfillPurchaseCosts } from "./operations/proxy/buy-action";
import { Time } from "./platform/values";
import type { Store } from "./store";

export type Migration = {
  /** Never change it: the data stores it to know which migrations have run. */
  id: string;
  run: (store: Store) => void;
};

/**
 * Changes to data that older versions have stored. Each runs once, in this order. Append new ones
 * at the end.
 */
export const migrations: Migration[] = [
  { id: "001-tracking-keys", run: backfillTrackingKeys },
  { id: "002-asking-times", run: backfillAskingTimes },
  { id: "003-quotation-payments", run: backfillQuotationPayments },
  { id: "004-lot-ends", run: backfillLotEnds },
  { id: "005-payment-allocations", run: backfillAllocations },
  { id: "006-bengali-notices", run: backfillBengali },
  { id: "007-open-orders", run: backfillOpenUntil },
  { id: "008-purchase-costs", run: backfillPurchaseCosts },
  { id: "009-last-cod-calls", run: backfillLastCalls },
  { id: "010-orders-due-to-sellers", run: backfillOpenUntil },
];

/** Runs the migrations that this data hasn't had, and returns their ids. */
export function migrate(store: Store, all: readonly Migration[] = migrations): string[] {
  const due = all.filter(({ id }) => !store.get(`migrations/${id}`));
  for (const { id, run } of due) {
    // One transaction, so that an interrupted migration runs again from its start.
    store.together(() => {
      run(store);
      store.write((batch) => batch.set(`migrations/${id}`, { ranAt: new Time(Date.now()) }));
    });
  }
  return due.map(({ id }) => id);
}
