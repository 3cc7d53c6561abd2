/*
 * Shows a titled card of records, cut to the first twelve until the reader asks for the rest.
 */
import { Children, type ReactNode, useState } from "react";
import { AdminCard } from "../../staff/kit/AdminCard";
import { ShowMore } from "../../staff/kit/ShowMore";

/** Few enough to keep the next section within reach. */
const FIRST_ROWS = 12;

type RecordListProps = {
  title: string;
  note?: string;
  /** Shown if there are no records. */
  empty?: string | false;
  /** Shows all records at once. */
  isWhole?: boolean;
  children: ReactNode;
};

export function RecordList({ title, note, empty, isWhole = false, children }: RecordListProps) {
  const [isOpen, setIsOpen] = useState(false);
  // `toArray` leaves out null and false children, so a row that is switched off doesn't use up one
  // of the first places.
  const rows = Children.toArray(children);
  // With 15 rows, 12 are shown and `ShowMore` is told that 3 are left. Its click shows all 15, and
  // nothing here closes the list again.
  const shown = isWhole || isOpen ? rows : rows.slice(0, FIRST_ROWS);
  return (
    <AdminCard className="grid grid-cols-1 break-inside-avoid overflow-hidden pt-3 pb-1">
      <h2 className="px-4 text-base text-console-heading">{title}</h2>
      {note && <p className="px-4 text-console-muted text-xs">{note}</p>}
      {empty && <p className="px-4 py-3 text-console-muted">{empty}</p>}
      <ul className="mt-1 divide-y divide-line">{shown}</ul>
      <div className="grid py-2 empty:hidden">
        <ShowMore left={rows.length - shown.length} onClick={() => setIsOpen(true)} />
      </div>
    </AdminCard>
  );
}
