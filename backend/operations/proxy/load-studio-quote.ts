/*
 * Collects what the studio needs to reopen a quotation: the editable state, the versions, the
 * message to share and the link of its order. It changes nothing, and its parts come from separate
 * records under the same id.
 */
import { asText } from "../../../src/lib/records";
import type { StudioQuoteRecord } from "../../../src/quotation/operations";
import { isQuoteExpired } from "../../../src/quotation/quotation";
import {
  OPEN_LEAD_STATUSES,
  QUOTE_LEAD_STATUS_LABELS,
  toQuoteLead,
} from "../../../src/quotation/quote-lead";
import type { OperationContext } from "../handlers";
import { quotationMessage } from "./send-quotation";
import { checkMakesQuotations, customerOf, storedQuotation } from "./stored-quotation";
import { storedOrderLink } from "./studio-quote-to-order";
import { STUDIO_RECORD, studioPath } from "./studio-record";
import { storedStudioState } from "./studio-state";
import { leadPath } from "./write-quotation";

export function loadStudioQuote(
  request: { id: string },
  { caller, store, now }: OperationContext,
): StudioQuoteRecord {
  checkMakesQuotations(caller);
  const id = asText(request.id);
  const quote = storedQuotation(store, id);
  const edited = store.get(studioPath(id));
  const customer = customerOf(store, id);
  // A quotation without a readable lead counts as new.
  const status = toQuoteLead(id, store.get(leadPath(id)))?.status ?? "new";
  // Only an open lead can show as expired. One that was ordered keeps its own label after the
  // quotation's last day.
  const isOver = OPEN_LEAD_STATUSES.includes(status) && isQuoteExpired(quote, now);
  const { quoteNumber, revision, createdAtMs } = quote;
  return {
    state: storedStudioState(store, id),
    quoteNumber,
    revision,
    status: isOver ? "expired" : QUOTE_LEAD_STATUS_LABELS[status],
    createdAtMs,
    versions: STUDIO_RECORD(edited).versions,
    share: quotationMessage(quote, customer),
    orderLink: storedOrderLink(store, id),
  };
}
