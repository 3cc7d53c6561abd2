/*
 * Lays the given items out as a table and swaps the row being edited for its form. Selection and
 * edited id belong to the parent; this component looks them up for each row and passes the
 * handlers on unchanged, so that the memoized rows can skip renders. On wide screens head and rows
 * line up through the shared COLUMNS, below that the head shrinks to the "select all" box.
 */
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import type { Refusal } from "../../../lib/result";
import type { DailyItem } from "../../../picks/daily-item";
import { DailyItemEditor } from "./DailyItemEditor";
import type { Prices } from "./daily-item-form";
import { COLUMNS, ItemRow, type RowHandlers } from "./ItemRow";

type ItemsTableProps = RowHandlers & {
  /**
   * The rows to show, already filtered, sorted and cut by the parent.
   */
  items: DailyItem[];
  flags: ReadonlyMap<string, string[]>;
  /**
   * May hold ids that aren't listed here. The head checkbox asks whether each listed item is
   * selected, so 49 of 50 leaves it unticked. An empty list would tick it, but ItemList shows a
   * card instead of the table then.
   */
  selected: ReadonlySet<string>;
  /**
   * Gets the wanted state; the parent applies it to the rows it passed in.
   */
  onSelectAll: (isSelected: boolean) => void;
  canManage: boolean;
  prices: Prices;
  /** The row of this item shows the form. */
  editedId: string;
  onClose: () => void;
  /**
   * Goes to the form alone. Rows report through the parent's `onAct`.
   */
  onRefusal: (refusal: Refusal | null) => void;
};

/** These rows render at once, the others right afterwards. */
const ROWS_IN_VIEW = 16;

/**
 * One entry for each column after the checkbox, in the order of the cells in ItemRow. The twelve
 * entries plus the checkbox give the form its column span of 13. The text is the React key, so it
 * must be unique. `number` merely aligns right, which is why "Actions" has it too.
 */
const HEADS: { head: string; number?: boolean; note?: string }[] = [
  { head: "Photo" },
  { head: "Name" },
  { head: "Source" },
  { head: "Marketplace" },
  { head: "Cond." },
  { head: "¥ Price", number: true },
  {
    head: "Customer price",
    number: true,
    note: "What the customer sees on the item page today (live rate, discount, delivery)",
  },
  { head: "Flags" },
  { head: "Status" },
  { head: "Posted" },
  { head: "On Site" },
  { head: "Actions", number: true },
];

/**
 * Rows 0 to 15 are complete on their first render, and row 16 is the first to start as a
 * placeholder. The form row has a key of its own, so opening or closing the form mounts a fresh
 * row.
 */
export function ItemsTable({
  items,
  flags,
  selected,
  onSelectAll,
  editedId,
  onClose,
  onRefusal,
  ...row
}: ItemsTableProps) {
  // `row` is spread into each ItemRow, so a new prop that isn't taken out above ends up there as
  // well. `canManage` is also needed here: without it an edited id is ignored and the normal row
  // stays.
  const { canManage, prices } = row;
  return (
    <div className="2xl:overflow-hidden 2xl:rounded-2xl 2xl:border 2xl:border-line 2xl:bg-white">
      <table className="block text-left">
        <thead className="block 2xl:bg-[#F9FAFB]">
          <tr className={`block ${COLUMNS}`}>
            <th className="block px-2 py-2 lg:py-1">
              <label className="flex items-center gap-3 font-semibold">
                <input
                  type="checkbox"
                  aria-label="Select all visible"
                  checked={items.every(({ id }) => selected.has(id))}
                  onChange={({ target }) => onSelectAll(target.checked)}
                  className="size-5 accent-console"
                />
                <span className="2xl:hidden">Select all visible</span>
              </label>
            </th>
            {HEADS.map(({ head, number, note }) => (
              <th
                key={head}
                title={note}
                className={`whitespace-nowrap px-2 py-2 font-semibold text-console-muted text-xs max-2xl:hidden ${number ? "text-right" : ""}`}
              >
                {head}
              </th>
            ))}
          </tr>
        </thead>
        <tbody ref={ignoreDoubleTaps} className="block max-2xl:space-y-2 lg:max-2xl:space-y-1">
          {items.map((item, at) =>
            editedId === item.id && canManage ? (
              <tr key={`edit ${item.id}`} className="block 2xl:border-t 2xl:border-line">
                <td
                  colSpan={HEADS.length + 1}
                  className="block bg-white p-4 max-2xl:rounded-2xl max-2xl:border max-2xl:border-console"
                >
                  <DailyItemEditor
                    item={item}
                    prices={prices}
                    onClose={onClose}
                    onRefusal={onRefusal}
                  />
                </td>
              </tr>
            ) : (
              <ItemRow
                key={item.id}
                item={item}
                flags={flags.get(item.id)}
                isSelected={selected.has(item.id)}
                isFirst={at < ROWS_IN_VIEW}
                {...row}
              />
            ),
          )}
        </tbody>
      </table>
    </div>
  );
}
