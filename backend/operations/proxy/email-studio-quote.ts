import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { countStaffWork } from "../../staff-work";
import { readerLanguage } from "../documents/reader-language";
import type { OperationContext } from "../handlers";
import { mailQuotation } from "./send-quotation";
import { checkMakesQuotations, customerOf, storedQuotation } from "./stored-quotation";
import { leadPath } from "./write-quotation";

export function emailStudioQuote(
  request: { id: string },
  { caller, store, outbox, now }: OperationContext,
): { ok: true } {
  checkMakesQuotations(caller);
  const id = asText(request.id);
  const quote = storedQuotation(store, id);
  const customer = customerOf(store, id);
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
