import { X } from "lucide-react";
import type { ReactNode } from "react";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { Button } from "../../../../staff/kit/Button";

type QuoteRowEditorProps<Row> = {
  rows: readonly Row[];
  blank: Row;
  onChange: (rows: Row[]) => void;
  /** Name of a row in the buttons: "item" gives "Remove item 2". */
  unit: string;
  addText: string;
  /** Number of rows that can't be removed. */
  least?: number;
  fields: (row: Row, change: (changes: Partial<Row>) => void) => ReactNode;
};

/** Rows of fields, with buttons to add and remove them. */
export function QuoteRowEditor<Row>({
  rows,
  blank,
  onChange,
  unit,
  addText,
  least = 0,
  fields,
}: QuoteRowEditorProps<Row>) {
  return (
    <>
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-3 empty:hidden">
        {rows.map((row, at) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no id.
            key={at}
            className="relative rounded-card border border-line p-3 pr-12"
          >
            {fields(row, (changes) =>
              onChange(rows.map((one, other) => (other === at ? { ...one, ...changes } : one))),
            )}
            <button
              type="button"
              aria-label={`Remove ${unit} ${at + 1}`}
              disabled={rows.length <= least}
              onClick={() => onChange(rows.filter((_one, other) => other !== at))}
              className="absolute top-0 right-0 flex size-11 items-center justify-center text-console-muted hover:text-live disabled:opacity-40"
            >
              <X size={18} aria-hidden="true" />
            </button>
          </li>
        ))}
      </ul>
      <Button onClick={() => onChange([...rows, blank])} className="mt-3">
        {addText}
      </Button>
    </>
  );
}
