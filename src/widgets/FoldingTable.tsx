import { type ReactNode, useState } from "react";
import { useLang } from "../base/lang";
import { keepFocusInRows } from "../lib/focus";
import { buttonClass } from "./button-class";

type Column<Row> = {
  /** On a phone it stands above the content. Buttons need none. */
  head: string;
  cell: (row: Row) => ReactNode;
  /** Numbers stand on the right. */
  number?: boolean;
  /** Has the whole width of a phone to itself, and says there by itself what it is. */
  wide?: boolean;
};

type FoldingTableProps<Row> = {
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  columns: readonly Column<Row>[];
  /** Few short columns fit a phone as they are. */
  isNarrow?: boolean;
  /** More rows follow at the press of a button. */
  atOnce?: number;
};

/** What makes a block of each row on a phone. */
const FOLDED = {
  table: "max-md:block",
  head: "max-md:hidden",
  body: "max-md:block",
  row: "max-md:grid max-md:grid-cols-3 max-md:gap-x-3 max-md:gap-y-2 max-md:py-3 max-md:first:border-0 max-md:first:pt-0",
  cell: "max-md:py-0 max-md:pr-0 max-md:text-left",
  wide: "max-md:order-first max-md:col-span-3",
  button: "max-md:col-start-3 max-md:justify-self-end",
};

const WHOLE = {
  table: "max-[22rem]:text-xs max-[22rem]:[&_:is(td,th)]:pr-1.5",
  head: "",
  body: "",
  row: "",
  cell: "",
  wide: "",
  button: "",
};

/** A table whose rows are small blocks on a phone. */
export function FoldingTable<Row>({
  rows,
  rowKey,
  columns,
  isNarrow = false,
  atOnce = 12,
}: FoldingTableProps<Row>) {
  const { t } = useLang();
  const [limit, setLimit] = useState(atOnce);
  const left = rows.length - limit;
  const look = isNarrow ? WHOLE : FOLDED;
  return (
    <div>
      <table className={`w-full text-left text-sm wrap-break-word ${look.table}`}>
        <thead className={`text-muted ${look.head}`}>
          <tr>
            {columns.map(({ head, number }) => (
              <th
                key={head}
                className={`whitespace-nowrap py-2 pr-4 font-semibold last:pr-0 ${number ? "text-right" : ""}`}
              >
                {head}
              </th>
            ))}
          </tr>
        </thead>
        <tbody ref={keepFocusInRows} className={look.body}>
          {rows.slice(0, limit).map((row) => (
            <tr key={rowKey(row)} className={`border-line border-t align-top ${look.row}`}>
              {columns.map(({ head, cell, number, wide }) => (
                <td
                  key={head}
                  className={`min-w-0 py-2.5 pr-4 last:pr-0 ${number ? "whitespace-nowrap text-right tabular-nums" : ""} ${look.cell} ${wide ? `wrap-anywhere ${look.wide}` : ""} ${head ? "" : look.button}`}
                >
                  {head && !wide && !isNarrow && (
                    <span className="block text-muted text-xs md:hidden">{head}</span>
                  )}
                  {cell(row)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
      {left > 0 && (
        <button
          type="button"
          onClick={() => setLimit(limit + 2 * atOnce)}
          className={`${buttonClass("plain", "small")} mt-3 w-full`}
        >
          {t(`Show more (${left} left)`, `আরও দেখুন (${left}টি বাকি)`)}
        </button>
      )}
    </div>
  );
}
