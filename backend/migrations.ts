import { backfillLotEnds } from "./operations/auction/close-lots";
import { backfillQuotationPayments } from "./operations/older/quotation-payments";
import { backfillAllocations } from "./operations/order/backfill-allocations";
import { backfillTrackingKeys } from "./operations/order/tracking-keys";
import { backfillAskingTimes } from "./operations/picks/price-watch";
import { Time } from "./platform/values";
import type { Store } from "./store";

export type Migration = {
  /** Stays with the migration for good: it is how the data knows which ones have run. */
  id: string;
  run: (store: Store) => void;
};

/** Changes to data that older versions have stored. Each runs once, in this order: append new ones. */
export const migrations: Migration[] = [
  { id: "001-tracking-keys", run: backfillTrackingKeys },
  { id: "002-asking-times", run: backfillAskingTimes },
  { id: "003-quotation-payments", run: backfillQuotationPayments },
  { id: "004-lot-ends", run: backfillLotEnds },
  { id: "005-payment-allocations", run: backfillAllocations },
];

/** Runs the migrations that this data has not had; answers their ids. */
export function migrate(store: Store, all: readonly Migration[] = migrations): string[] {
  const due = all.filter(({ id }) => !store.get(`migrations/${id}`));
  for (const { id, run } of due) {
    // Stored together: a migration that was cut off runs again as a whole.
    store.together(() => {
      run(store);
      store.write((batch) => batch.set(`migrations/${id}`, { ranAt: new Time(Date.now()) }));
    });
  }
  return due.map(({ id }) => id);
}
