import { Fragment, type MouseEvent, type ReactNode, useState } from "react";
import { EmptyCard } from "./EmptyCard";
import { ShowMore } from "./ShowMore";

export type Column<Row> = {
  /** On a phone it stands beside the content; without it the content has the whole width. */
  head?: string;
  cell: (row: Row) => ReactNode;
  /** Whether it says nothing of a row: it shows as "—", and not at all on a phone. */
  isBlank?: (row: Row) => boolean;
  /** Numbers stand on the right. */
  number?: boolean;
};

type AdminTableProps<Row> = {
  rows: Row[];
  rowKey: (row: Row) => string;
  columns: Column<Row>[];
  /** Shown when there are no rows. */
  empty: string;
  /** Opens a row: by a click anywhere on it, or by its first cell, which becomes a button. */
  onOpen?: (row: Row) => void;
  /** What belongs to a row and needs its whole width, such as a form. */
  below?: (row: Row) => ReactNode;
  /** More rows follow at the press of a button. */
  atOnce?: number;
  /** For many columns: little stands between them, and their heads take several lines. */
  isDense?: boolean;
};

/** A table; on a phone each row is a card. */
export function AdminTable<Row>({
  rows,
  rowKey,
  columns,
  empty,
  onOpen,
  below,
  atOnce = 100,
  isDense = false,
}: AdminTableProps<Row>) {
  const space = isDense ? "md:px-2 md:text-xs" : "md:px-4";
  const [limit, setLimit] = useState(atOnce);
  if (rows.length === 0) {
    return <EmptyCard text={empty} />;
  }

  /** A click on a control in the row, or the end of marking text, doesn't open it. */
  function open(event: MouseEvent<HTMLElement>, row: Row) {
    const control = (event.target as HTMLElement).closest("a, button, input, select, label");
    if (!control && !getSelection()?.toString()) onOpen?.(row);
  }

  return (
    <>
      <div className="md:overflow-x-auto md:rounded-2xl md:border md:border-line md:bg-white">
        <table className="w-full text-left text-console-text text-sm max-md:block md:wrap-break-word">
          <thead className="bg-[#F9FAFB] max-md:hidden">
            <tr>
              {columns.map(({ head, number }, at) => (
                <th
                  // biome-ignore lint/suspicious/noArrayIndexKey: columns have no other name.
                  key={at}
                  className={`py-2 font-semibold text-console-muted text-xs ${space} ${isDense ? "align-bottom" : "whitespace-nowrap"} ${number ? "text-right" : ""}`}
                >
                  {head}
                </th>
              ))}
            </tr>
          </thead>
          <tbody className="max-md:grid max-md:grid-cols-1 max-md:gap-2">
            {rows.slice(0, limit).map((row) => (
              <Fragment key={rowKey(row)}>
                <tr
                  onClick={onOpen && ((event) => open(event, row))}
                  className={`border-line max-md:grid max-md:grid-cols-1 max-md:gap-1 max-md:rounded-2xl max-md:border max-md:bg-white max-md:px-4 max-md:py-3 md:border-t ${onOpen ? "cursor-pointer hover:bg-[#F9FAFB]" : ""}`}
                >
                  {columns.map(({ head, cell, number, isBlank }, at) => {
                    const blank = isBlank?.(row);
                    const content = blank ? "—" : cell(row);
                    return (
                      <td
                        // biome-ignore lint/suspicious/noArrayIndexKey: columns have no other name.
                        key={at}
                        className={`${blank ? "max-md:hidden" : "max-md:flex"} max-md:items-baseline max-md:justify-between max-md:gap-4 md:py-2.5 ${space} ${number ? "tabular-nums md:text-right" : ""}`}
                      >
                        {head && at > 0 && (
                          <span className="shrink-0 text-console-muted md:hidden">{head}</span>
                        )}
                        {onOpen && at === 0 ? (
                          <button
                            type="button"
                            onClick={() => onOpen(row)}
                            className="text-left font-semibold text-console-heading"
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
      <ShowMore left={rows.length - limit} onClick={() => setLimit(limit + atOnce)} />
    </>
  );
}

const RowBelow = ({ columns, children }: { columns: number; children: ReactNode }) =>
  children && (
    <tr className="max-md:block">
      <td colSpan={columns} className="bg-[#F9FAFB] px-4 py-3 max-md:block max-md:rounded-2xl">
        {/* Takes the table's width as it is: no column moves when a row is opened. */}
        <div className="md:w-0 md:min-w-full">{children}</div>
      </td>
    </tr>
  );
