/*
 * Sends a saved quotation to its customer on behalf of a staff member. The checks come first, so a
 * refused call sends and writes nothing; then the letter goes out, its lead is marked as emailed
 * and the work is counted for the caller.
 */
import { asText } from "../../../src/lib/records";
import type { QuotationOperations } from "../../../src/quotation/operations";
import { reject } from "../../errors";
import { countStaffWork } from "../../staff-work";
import { readerLanguage } from "../documents/reader-language";
import type { OperationContext } from "../handlers";
import { mailQuotation } from "./send-quotation";
import {
  checkMakesQuotations,
  checkShownTotal,
  customerOf,
  storedQuotation,
} from "./stored-quotation";
import { leadPath } from "./write-quotation";

export function emailStudioQuote(
  request: Parameters<QuotationOperations["emailStudioQuote"]>[0],
  { caller, store, outbox, now }: OperationContext,
): { ok: true } {
  checkMakesQuotations(caller);
  const id = asText(request.id);
  const quote = storedQuotation(store, id);
  // Compares with the total on the caller's screen before anything is sent.
  checkShownTotal(quote, request.shownBdt);
  const customer = customerOf(store, id);
  // A quotation can be stored without an address, so this can't be assumed.
  if (!customer.email) reject("failed-precondition", "Save the customer’s email address first.");
  store.together(() => {
    mailQuotation(outbox, quote, customer.email, readerLanguage(store, customer));
    store.write((batch) => {
      batch.update(leadPath(id), { emailSent: true });
      countStaffWork(batch, caller.uid, "quotation", now);
    });
  });
  return { ok: true };
}
