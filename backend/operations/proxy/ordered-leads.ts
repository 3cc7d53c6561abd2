/*
 * Reacts to a change of a stored request by looking for open leads of the same customer whose
 * quotation contains the same link.
 */
import { isSamePhone } from "../../../src/lib/phone";
import { asText } from "../../../src/lib/records";
import { toProxyQuote } from "../../../src/quotation/quotation";
import { OPEN_LEAD_STATUSES } from "../../../src/quotation/quote-lead";
import type { Store, StoredChange } from "../../store";
import { quotePath } from "./write-quotation";

/**
 * Closes the lead of a quotation when its customer has ordered from it on the site, so that
 * nobody calls them.
 */
export function closeOrderedLeads({ before, data }: StoredChange, store: Store): void {
  const { status, productUrl, buyerId, buyerPhone } = data;
  // Later edits of an accepted request stop here, so only the change to accepted does the search.
  if (status !== "accepted" || before?.status === status || !productUrl) return;
  const where = [{ field: "status", op: "in" as const, value: [...OPEN_LEAD_STATUSES] }];
  const ordered = store
    .find({ collection: "proxyQuoteLeads", where })
    .filter(({ id, data: lead }) => {
      // The first test of `lead.uid` keeps a guest's lead from matching a request that has no
      // buyer id either.
      const isTheirs =
        (lead.uid && lead.uid === buyerId) || isSamePhone(asText(lead.phone), asText(buyerPhone));
      // A lead without a `quoteId` shares its quotation's id.
      const quote = isTheirs
        ? toProxyQuote(id, store.get(quotePath(asText(lead.quoteId) || id)))
        : null;
      return quote?.items.some(({ url }) => url === productUrl);
    });
  if (ordered.length === 0) return;
  store.write((batch) => {
    for (const { path } of ordered) batch.update(path, { status: "ordered" });
  });
}
