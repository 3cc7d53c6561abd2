/*
 * Lays out the lines of the quotation with their headings, a button to add one and warnings below.
 * The lines, rate, config and prices come from the builder, and edits go back to it through
 * `editLines`. The table itself keeps one piece of state: which line has its address form open.
 * `COLUMNS` must match the cells of `LineRow` in number and order, as must the `colSpan` of its
 * form row.
 */
import { useState } from "react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { counted } from "../../../lib/words";
import { MAX_QUOTE_ITEMS } from "../../../older/quotation/quotation";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import type { Report } from "../../../staff/kit/DeskNotice";
import { LineRow } from "./LineRow";
import { addLine, isLineListFull } from "./quote-lines";
import type { QuotationBuilderState } from "./use-quotation-builder";

/** Headings and widths. The product's name takes the remaining space. */
const COLUMNS: [head: string, width?: string][] = [
  ["#", "1.75rem"],
  ["Photo", "4.75rem"],
  ["Product"],
  ["Link", "5.5rem"],
  ["Category", "6.25rem"],
  ["Qty", "2.75rem"],
  ["Unit ¥", "4.5rem"],
  ["Auto ৳", "4rem"],
  ["Weight/Size", "5.25rem"],
  ["Delivery ৳", "5rem"],
  ["Subtotal ৳", "4.5rem"],
  ["Row", "2.5rem"],
];

type LinesTableProps = { builder: QuotationBuilderState; report: Report };

/** Lines of the quotation: a table in a wide window, cards on small screens. */
export function LinesTable({ builder, report }: LinesTableProps) {
  // `editLines` goes to the rows as it is. Wrapping it in a new function here would make every
  // memoized row render again with each keystroke.
  const { form, rate, config, editLines } = builder;
  const { lines } = form;
  // Holds a single id, so opening the form under one line closes it under another. The setter is
  // passed down directly because React keeps its identity.
  const [pastingInto, setPastingInto] = useState<string | null>(null);
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4 xl:px-0">
      <div className="flex items-center justify-between gap-3 xl:px-4">
        <h2 className="text-base text-console-heading">
          Product(s) — {lines.length}/{MAX_QUOTE_ITEMS}
        </h2>
        <Button disabled={isLineListFull(lines)} onClick={() => editLines(addLine)}>
          Add item
        </Button>
      </div>
      <table className="w-full table-fixed text-left max-xl:block xl:text-xs">
        <thead className="bg-[#F9FAFB] max-xl:hidden">
          <tr>
            {COLUMNS.map(([head, width]) => (
              <th
                key={head}
                style={{ width }}
                className="px-1 py-2 font-semibold text-console-muted first:pl-3"
              >
                {head}
              </th>
            ))}
          </tr>
        </thead>
        <tbody ref={ignoreDoubleTaps} className="max-xl:grid max-xl:gap-3">
          {lines.map((line, at) => (
            <LineRow
              key={line.id}
              line={line}
              at={at}
              rate={rate}
              config={config}
              mayAdd={!isLineListFull(lines)}
              mayDelete={lines.length > 1}
              isPasting={pastingInto === line.id}
              onPaste={setPastingInto}
              edit={editLines}
              report={report}
            />
          ))}
        </tbody>
      </table>
      <Remarks builder={builder} />
    </AdminCard>
  );
}

/** Warnings about the lines, to read before sending. */
function Remarks({ builder: { form, prices } }: { builder: QuotationBuilderState }) {
  // Relies on `prices` having the same order as the lines. A row with neither name nor link is
  // still blank and isn't counted: with one priced line, one that has just a name and one blank,
  // the result is 1.
  const unpriced = form.lines.filter((line, at) => !prices[at] && (line.name || line.link)).length;
  // Each entry is either a text or exactly false, which is what the filter below removes. A price
  // may be missing, hence the optional access.
  const remarks = [
    unpriced > 0 && `${counted(unpriced, "item")} without a price in Yen will be left out.`,
    prices.some((price) => price?.needsCustoms) &&
      "⚠️ Bangladesh customs may apply on some items — Zemora confirms the amount",
    prices.some((price) => price?.isBig) &&
      "🚚 Delivery cost confirmed after size/weight check on some items",
  ].filter((remark) => remark !== false);
  // Without remarks the list has no children and `empty:hidden` takes it out of the layout, so it
  // leaves no gap. The texts differ from each other and can serve as keys.
  return (
    <ul className="grid gap-1 text-[#92400E] empty:hidden xl:px-4">
      {remarks.map((remark) => (
        <li key={remark}>{remark}</li>
      ))}
    </ul>
  );
}
