/** OLDER. Records customers' payments for quotations of the older builder. */
import { doc, serverTimestamp } from "firebase/firestore";
import { roundHalfUp } from "../../lib/money";
import { randomCharacters } from "../../lib/random";
import { attempt, messageOr, Refused, type Result } from "../../lib/result";
import { auth, db } from "../../platform/handles";
import { runTransaction } from "../../platform/transaction";
import {
  computeQuotationBill,
  normalizeQuotationPayments,
  type QuotationPayment,
  quotationPaymentFields,
  validatePaymentAmount,
} from "./bill";
import { QUOTATIONS } from "./quotation";

/** Returns the signed-in user's name, as shown to colleagues. */
function staffShortName(): string {
  const { email, uid } = auth.currentUser ?? {};
  return (email || uid || "admin").split("@")[0] ?? "";
}

export const newPaymentId = (): string => randomCharacters(8);

type Change = (payments: QuotationPayment[], grandTotal: number) => QuotationPayment[];

/** Based on the stored payments: a colleague may have added one meanwhile. */
const savePayments = (quotationId: string, change: Change): Promise<void> =>
  runTransaction(db, async (transaction) => {
    const quotation = await transaction.get(doc(db, QUOTATIONS, quotationId));
    if (!quotation.exists()) throw new Refused("This quotation no longer exists.");
    const grandTotal = Number(quotation.get("grandTotal")) || 0;
    const before = normalizeQuotationPayments(quotation.get("payments"));
    const payments = normalizeQuotationPayments(change(before, grandTotal));
    transaction.update(quotation.ref, {
      payments,
      ...quotationPaymentFields(grandTotal, payments),
      paymentsUpdatedAt: serverTimestamp(),
      paymentsUpdatedBy: staffShortName(),
    });
  });

/**
 * Two colleagues may enter the same payment. A transaction's reference identifies it, but only
 * with these payment methods.
 */
const isSamePayment = (a: QuotationPayment, b: QuotationPayment): boolean =>
  (a.method === "bkash" || a.method === "nagad") &&
  a.method === b.method &&
  a.ref !== "" &&
  a.ref.toUpperCase() === b.ref.toUpperCase();

/**
 * With the same `id`, a payment is added only once, even if it is sent again after a lost answer.
 */
export async function addQuotationPayment(
  quotationId: string,
  typed: Omit<QuotationPayment, "by">,
): Promise<Result<QuotationPayment>> {
  const payment = {
    ...typed,
    amountBDT: roundHalfUp(typed.amountBDT),
    ref: typed.ref.trim(),
    note: typed.note.trim(),
    by: staffShortName(),
  };
  return attempt(
    async () => {
      await savePayments(quotationId, (payments, grandTotal) => {
        if (payments.some(({ id }) => id === payment.id)) return payments;
        const same = payments.find((known) => isSamePayment(known, payment));
        if (same) throw new Refused(`${same.by || "A colleague"} has saved this payment already.`);
        const problem = validatePaymentAmount(
          payment.amountBDT,
          computeQuotationBill(grandTotal, payments),
        );
        if (problem) throw new Refused(problem);
        return [...payments, payment];
      });
      return payment;
    },
    {
      tag: "[quotations] a payment could not be saved:",
      fallback: messageOr("Could not save the payment."),
    },
  );
}

export const removeQuotationPayment = (quotationId: string, paymentId: string): Promise<Result> =>
  attempt(
    () => savePayments(quotationId, (payments) => payments.filter(({ id }) => id !== paymentId)),
    {
      tag: "[quotations] a payment could not be removed:",
      fallback: messageOr("Could not remove it."),
    },
  );
