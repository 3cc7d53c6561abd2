import { sumOf } from "../../../lib/numbers";
import { computeQuotationBill } from "../../../older/quotation/bill";
import type { Quotation } from "../../../older/quotation/quotation";
import { groupQuotationVersions } from "../../../older/quotation/versions";

/** One version of a quotation as a row of the list. */
export type VersionRow = {
  quotation: Quotation;
  /** Of the current version: how many others there are. Null for one of those. */
  others: number | null;
  /** What has come in for those. */
  paidElsewhereBDT: number;
};

export const paidFor = ({ payments }: Quotation): number =>
  computeQuotationBill(0, payments).paidBDT;

/** Each quotation in its current version; below the open one, its others. */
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
