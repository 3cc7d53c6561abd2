/*
 * Renders a two-column table of names and prices. Callers pass finished strings in the reader's
 * language, and the table neither formats nor sorts them.
 */
import { PANEL } from "./info-look";

type PriceTableProps = { columns: [string, string]; rows: [what: string, price: string][] };

/**
 * The name is the row's React key, so two rows must not share one. Prices use equal-width digits
 * and align right, which lines them up for comparison.
 */
export const PriceTable = ({ columns: [what, price], rows }: PriceTableProps) => (
  <div className={`mt-4 overflow-hidden ${PANEL}`}>
    <table className="w-full text-left">
      <thead className="border-page-line border-b bg-page-low text-sm">
        <tr>
          <th className="px-4 py-3 md:px-6">{what}</th>
          <th className="px-4 py-3 text-right md:px-6">{price}</th>
        </tr>
      </thead>
      <tbody className="divide-y divide-page-line">
        {rows.map(([name, cost]) => (
          <tr key={name} className="break-inside-avoid">
            <td className="wrap-break-word px-4 py-2.5 md:px-6">{name}</td>
            <td className="px-4 py-2.5 text-right font-semibold tabular-nums max-sm:w-2/5 sm:whitespace-nowrap md:px-6">
              {cost}
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
