import { asText } from "../../../src/lib/records";
import type { StudioQuoteRecord } from "../../../src/quotation/operations";
import { isQuoteExpired } from "../../../src/quotation/quotation";
import {
  OPEN_LEAD_STATUSES,
  QUOTE_LEAD_STATUS_LABELS,
  toQuoteLead,
} from "../../../src/quotation/quote-lead";
import { storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { quotationMessage } from "./send-quotation";
import { checkMakesQuotations, customerOf, storedQuotation } from "./stored-quotation";
import { storedOrderLink } from "./studio-quote-to-order";
import { STUDIO_RECORD, studioPath } from "./studio-record";
import { atSavedPrices, toStudioState } from "./studio-state";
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
  const state = edited ? STUDIO_RECORD(edited).state : toStudioState(quote, customer);
  const status = toQuoteLead(id, store.get(leadPath(id)))?.status ?? "new";
  const isOver = OPEN_LEAD_STATUSES.includes(status) && isQuoteExpired(quote, now);
  const { quoteNumber, revision, createdAtMs } = quote;
  return {
    state: atSavedPrices(storedPricing(store), state, quote),
    quoteNumber,
    revision,
    status: isOver ? "expired" : QUOTE_LEAD_STATUS_LABELS[status],
    createdAtMs,
    versions: STUDIO_RECORD(edited).versions,
    share: quotationMessage(quote, customer),
    orderLink: storedOrderLink(store, id),
  };
}
