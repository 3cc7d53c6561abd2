/**
 * OLDER. Describes changes between versions of a quotation, and groups the versions for a list.
 */
import type { QuotationData } from "../../documents/quotation";
import { groupBy } from "../../lib/group-by";
import { formatTakaSigned, roundHalfUp } from "../../lib/money";
import type { Quotation } from "./quotation";

/** The quotation when it was opened or last saved. */
export type QuotationBaseline = { items: number; grandTotal: number };

/** "items 2→3, total ৳900→৳1,400 — “added a lens”" */
export function quotationChangeSummary(
  { items, grandTotalBDT }: Pick<QuotationData, "items" | "grandTotalBDT">,
  before: QuotationBaseline | null,
  revisionNote: string,
): string {
  const [from, to] = [before?.grandTotal ?? grandTotalBDT, grandTotalBDT].map(roundHalfUp);
  const changes = [
    before && items.length !== before.items && `items ${before.items}→${items.length}`,
    from !== to && `total ${formatTakaSigned(from ?? 0)}→${formatTakaSigned(to ?? 0)}`,
  ].filter(Boolean);
  const note = revisionNote.trim();
  return (changes.join(", ") || "minor edits") + (note && ` — “${note}”`);
}

export type QuotationChain = {
  current: Quotation;
  /** The other versions, latest first. */
  history: Quotation[];
};

/** Returns one row per quotation, newest first. */
export function groupQuotationVersions(quotations: readonly Quotation[]): QuotationChain[] {
  const byNumber = groupBy(quotations, ({ quoteNumber, id }) => quoteNumber || id);
  return [...byNumber.values()]
    .map((group) => {
      const versions = group.toSorted((a, b) => b.versionNumber - a.versionNumber);
      const current = (versions.find(({ supersededBy }) => !supersededBy) ??
        versions[0]) as Quotation;
      return { current, history: versions.filter((version) => version !== current) };
    })
    .sort((a, b) => b.current.createdAt - a.current.createdAt);
}
