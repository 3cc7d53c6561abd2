/*
 * Builds the quotation to print from the draft and its calculated lines, so that the PDF shows
 * what is on screen. An unsaved one is numbered "DRAFT" at revision 1.
 */
import { DAY_MS } from "../../../lib/time";
import type { StudioQuoteRecord } from "../../../quotation/operations";
import type { ProxyQuote } from "../../../quotation/quotation";
import {
  type priceStudioQuote,
  quotedExtras,
  quotedItems,
} from "../../../quotation/studio-pricing";
import type { StudioQuoteState } from "../../../quotation/studio-quote";

/** The quotation in its current state, saved or not, for printing. */
export function toPrintedQuote(
  { items, rate, extras, terms, validDays }: StudioQuoteState,
  { lines, summary }: ReturnType<typeof priceStudioQuote>,
  stored: Pick<StudioQuoteRecord, "quoteNumber" | "revision" | "createdAtMs"> | undefined,
): ProxyQuote {
  // Read once, so that a draft's creation and validity count from the same moment. Validity runs
  // from printing even for a stored quotation: 7 days means 7 days from now, not from its
  // creation.
  const now = Date.now();
  return {
    id: "",
    quoteNumber: stored?.quoteNumber ?? "DRAFT",
    rate,
    items: quotedItems(items, lines),
    summary,
    extras: quotedExtras(extras),
    terms,
    revision: stored?.revision ?? 1,
    source: "staff",
    createdAtMs: stored?.createdAtMs ?? now,
    validUntilMs: now + validDays * DAY_MS,
    revisedAtMs: 0,
  };
}
