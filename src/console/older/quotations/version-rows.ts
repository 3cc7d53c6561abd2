import { sumOf } from "../../../lib/numbers";
import { computeQuotationBill } from "../../../older/quotation/bill";
import type { Quotation } from "../../../older/quotation/quotation";
import { groupQuotationVersions } from "../../../older/quotation/versions";

export type VersionRow = {
  quotation: Quotation;
  /** For the current version, the number of other versions; null for those. */
  others: number | null;
  /** Payments recorded for the other versions. */
  paidElsewhereBDT: number;
};

export const paidFor = ({ payments }: Quotation): number =>
  computeQuotationBill(0, payments).paidBDT;

/** Current versions of all quotations, followed by the other versions of the open one. */
export const toVersionRows = (quotations: readonly Quotation[], openNumber: string): VersionRow[] =>
  groupQuotationVersions(quotations).flatMap(({ current, history }) => [
    {
      quotation: current,
      others: history.length,
      paidElsewhereBDT: sumOf(history, paidFor),
    },
    ...(current.quoteNumber === openNumber
      ? history.map((quotation) => ({ quotation, others: null, paidElsewhereBDT: 0 }))
      : []),
  ]);
