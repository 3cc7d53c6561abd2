import { Fragment, type MouseEvent, type ReactNode, use, useState } from "react";
import { useLang } from "../base/lang";
import { ignoreDoubleTaps } from "../lib/ignore-double-taps";
import { buttonClass } from "./button-class";
import { LookContext } from "./look";

export type Column<Row> = {
  /** The column's heading, shown beside the content on phones. Columns of buttons need none. */
  head?: string;
  cell: (row: Row) => ReactNode;
  /** True when the cell has no information: it shows "—", and is hidden on phones. */
  isBlank?: (row: Row) => boolean;
  /** Aligns numbers to the right. */
  number?: boolean;
  /** Uses the full width on phones, without the heading: at the top, or below as the last column. */
  wide?: boolean;
};

type TableProps<Row> = {
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  columns: readonly Column<Row>[];
  /** Shown when there are no rows. */
  empty?: string;
  /** Opens a row on a click anywhere in it. The first cell becomes a button for the keyboard. */
  onOpen?: (row: Row) => void;
  /** Content below a row over the full width, such as a form. */
  below?: (row: Row) => ReactNode;
  /** The number of rows shown first; a button shows more. */
  atOnce?: number;
  /** Shows a row in grey, such as a cancelled order. */
  isMuted?: (row: Row) => boolean;
  /** For many columns: smaller gaps, and headings that wrap. */
  isDense?: boolean;
  /** Keeps the table layout on phones, for a few short columns. */
  isNarrow?: boolean;
};

const LOOKS = {
  /** On phones each row becomes a small block with three columns. */
  site: {
    frame: "",
    table: "max-md:block md:wrap-break-word",
    head: "text-muted max-md:hidden",
    space: "md:py-2.5 md:pr-4 md:last:pr-0",
    body: "max-md:block",
    row: "border-t align-top max-md:grid max-md:grid-cols-3 max-md:gap-x-3 max-md:gap-y-2 max-md:py-3 max-md:first:border-0 max-md:first:pt-0",
    openable: "cursor-pointer hover:bg-alt",
    cell: "",
    number: "md:text-right",
    name: "block text-muted text-xs md:hidden",
    wide: "max-md:col-span-3 max-md:not-last:order-first",
    buttons: "max-md:col-start-3 max-md:justify-self-end",
  },
  /** On phones each row becomes a card. */
  staff: {
    frame: "md:overflow-x-auto md:rounded-2xl md:border md:border-line md:bg-white",
    table: "text-console-text max-md:block md:wrap-break-word",
    head: "bg-[#F9FAFB] text-console-muted text-xs max-md:hidden",
    space: "md:px-4 md:py-2.5 lg:py-1.5",
    body: "max-md:grid max-md:grid-cols-1 max-md:gap-2",
    row: "max-md:grid max-md:grid-cols-1 max-md:gap-1 max-md:rounded-2xl max-md:border max-md:bg-white max-md:px-4 max-md:py-3 md:border-t",
    openable: "cursor-pointer hover:bg-[#F9FAFB]",
    cell: "max-md:flex max-md:items-baseline max-md:justify-between max-md:gap-4",
    number: "md:text-right",
    name: "shrink-0 text-console-muted md:hidden",
    wide: "",
    buttons: "",
  },
  /** Stays a table on phones. */
  narrow: {
    frame: "",
    table: "wrap-break-word max-[22rem]:text-xs max-[22rem]:[&_:is(td,th)]:pr-1.5",
    head: "text-muted",
    space: "py-2.5 pr-4 last:pr-0",
    body: "",
    row: "border-t align-top",
    openable: "cursor-pointer hover:bg-alt",
    cell: "",
    number: "text-right",
    name: "hidden",
    wide: "",
    buttons: "",
  },
};

const DENSE = "md:text-xs md:[&_:is(td,th)]:px-2 [&_th]:whitespace-normal [&_th]:align-bottom";

/** A table whose rows become blocks or cards on phones. */
export function Table<Row>({
  rows,
  rowKey,
  columns,
  empty,
  onOpen,
  below,
  atOnce = 100,
  isMuted,
  isDense,
  isNarrow,
}: TableProps<Row>) {
  const { t } = useLang();
  const usual = use(LookContext);
  const look = LOOKS[isNarrow ? "narrow" : usual];
  const [limit, setLimit] = useState(atOnce);
  const left = rows.length - limit;
  // Otherwise the first column is the title on phones, and needs no heading there.
  const hasWideTitle = columns.some(({ wide }) => wide);
  if (rows.length === 0) {
    return (
      <p className="rounded-2xl border border-line bg-white px-4 py-10 text-center text-muted text-sm">
        {empty}
      </p>
    );
  }

  /** Ignores clicks on controls in the row, and the end of a text selection. */
  function open(event: MouseEvent<HTMLElement>, row: Row) {
    const control = (event.target as HTMLElement).closest("a, button, input, select, label");
    if (!control && !getSelection()?.toString()) onOpen?.(row);
  }

  return (
    <>
      <div className={look.frame}>
        <table className={`w-full text-left text-sm ${look.table} ${isDense ? DENSE : ""}`}>
          <thead className={look.head}>
            <tr>
              {columns.map(({ head, number }, at) => (
                <th
                  // biome-ignore lint/suspicious/noArrayIndexKey: columns have no other name.
                  key={at}
                  className={`whitespace-nowrap font-semibold ${look.space} ${number ? "text-right" : ""}`}
                >
                  {head}
                </th>
              ))}
            </tr>
          </thead>
          <tbody ref={ignoreDoubleTaps} className={look.body}>
            {rows.slice(0, limit).map((row) => (
              <Fragment key={rowKey(row)}>
                <tr
                  onClick={onOpen && ((event) => open(event, row))}
                  className={`border-line ${look.row} ${onOpen ? look.openable : ""} ${isMuted?.(row) ? "text-muted" : ""}`}
                >
                  {columns.map(({ head, cell, isBlank, number, wide }, at) => {
                    const blank = isBlank?.(row);
                    const content = blank ? "—" : cell(row);
                    const opens = onOpen && at === 0;
                    return (
                      <td
                        // biome-ignore lint/suspicious/noArrayIndexKey: columns have no other name.
                        key={at}
                        className={`min-w-0 ${look.space} ${blank ? "max-md:hidden" : look.cell} ${number ? `tabular-nums ${look.number}` : ""} ${wide ? `wrap-anywhere ${look.wide}` : ""} ${head ? "" : look.buttons}`}
                      >
                        {head && !wide && (at > 0 || hasWideTitle) && (
                          <span className={look.name}>{head}</span>
                        )}
                        {opens ? (
                          <button
                            type="button"
                            onClick={() => onOpen(row)}
                            className="text-left font-semibold"
                          >
                            {content}
                          </button>
                        ) : (
                          content
                        )}
                      </td>
                    );
                  })}
                </tr>
                <RowBelow columns={columns.length}>{below?.(row)}</RowBelow>
              </Fragment>
            ))}
          </tbody>
        </table>
      </div>
      {left > 0 && (
        <button
          type="button"
          onClick={() => setLimit(limit + atOnce)}
          className={`${buttonClass("plain", "small")} mt-3 w-full`}
        >
          {t(`Show more (${left} left)`, `আরও দেখুন (${left}টি বাকি)`)}
        </button>
      )}
    </>
  );
}

const RowBelow = ({ columns, children }: { columns: number; children: ReactNode }) =>
  children && (
    <tr className="max-md:block">
      <td colSpan={columns} className="bg-alt px-4 py-3 max-md:block max-md:rounded-2xl">
        {/* Doesn't affect the table's width, so that no column moves when a row opens. */}
        <div className="md:w-0 md:min-w-full">{children}</div>
      </td>
    </tr>
  );
