/*
 * Keeps on each quotation a list of the transaction ids in its payments, and refreshes the
 * payments behind them when either changes. Writing the list changes the quotation again, but then
 * list and payments are both the same as before, so the work ends there.
 */
import { isDeepStrictEqual } from "node:util";
import { asTexts } from "../../../src/lib/records";
import { normalizeQuotationPayments } from "../../../src/older/quotation/bill";
import { QUOTATIONS } from "../../../src/older/quotation/quotation";
import { normalizeTrxId } from "../../../src/order/payments";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { isTransfer } from "../order/record-payment";
import { refreshPayment } from "../order/refresh-payment";

const transactionsOf = ({ payments }: Plain): string[] => [
  ...new Set(
    normalizeQuotationPayments(payments)
      .filter(({ method, ref }) => isTransfer(method) && ref)
      .map(({ ref }) => normalizeTrxId(ref)),
  ),
];

/**
 * Indexes a quotation by its transaction ids, so that its payments aren't treated as unclaimed.
 */
export function indexQuotationPayments(
  { path, before, data }: Pick<StoredChange, "path" | "before" | "data">,
  store: Store,
): void {
  const paymentTrxIds = transactionsOf(data);
  const isKept = isDeepStrictEqual(asTexts(data.paymentTrxIds), paymentTrxIds);
  // Both must be unchanged: a payment's amount can change while its id stays the same.
  if (isKept && isDeepStrictEqual(before?.payments, data.payments)) return;
  if (!isKept) store.write((batch) => batch.update(path, { paymentTrxIds }));
  // Takes the old ids too, so that a payment whose id was removed from the quotation is refreshed
  // as well.
  for (const trxId of new Set([...transactionsOf(before ?? {}), ...paymentTrxIds])) {
    refreshPayment(store, trxId);
  }
}

/** Adds the index to quotations that were paid before it existed. */
export function backfillQuotationPayments(store: Store): void {
  store.together(() => {
    for (const { path, data } of store.find({ collection: QUOTATIONS })) {
      // With the data as its own `before`, the payments look unchanged, so a quotation whose index
      // is right already is skipped.
      indexQuotationPayments({ path, before: data, data }, store);
    }
  });
}
