/*
 * Draws a table whose heads come from a list, while the caller supplies the body rows as children.
 * It keeps no state: the "select all" box shows what `all` says and hands the new value to its
 * `onChange`. Below the `md` width the table turns into stacked blocks, the column heads are
 * hidden and the box gets a visible text with the count.
 */
import type { ReactNode } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";

/**
 * Each `head` is also the React key of its column, so the texts within one table must differ.
 */
type PickTableProps = {
  /** `stays` keeps the column visible at the right edge while a wide table scrolls. */
  heads: readonly { head: string; number?: boolean; stays?: boolean }[];
  /** The "select all" box; null for members who may only view. */
  all: {
    /**
     * Accessible name of the box; screen readers get it instead of the visible text.
     */
    label: string;
    count: number;
    checked: boolean;
    disabled?: boolean;
    onChange: (checked: boolean) => void;
  } | null;
  children: ReactNode;
};

/**
 * When `all` is null the first head cell is missing too. Rows therefore need a leading box cell
 * exactly when `all` is given, or their cells shift against the heads.
 */
export const PickTable = ({ heads, all, children }: PickTableProps) => (
  <div className="md:overflow-x-auto">
    <table className="w-full text-left text-console-text text-sm max-md:block">
      <thead className="bg-[#F9FAFB] max-md:block max-md:bg-transparent">
        <tr className="max-md:block">
          {all && (
            <th className="py-2 pl-4 lg:py-1 max-md:block max-md:py-1">
              <label className="flex items-center gap-3 font-semibold text-xs max-md:min-h-11">
                <input
                  type="checkbox"
                  aria-label={all.label}
                  checked={all.checked}
                  disabled={all.disabled}
                  onChange={({ target }) => all.onChange(target.checked)}
                  className="size-5 accent-console"
                />
                <span className="md:hidden">Select all {all.count}</span>
              </label>
            </th>
          )}
          {heads.map(({ head, number, stays }) => (
            <th
              key={head}
              className={`whitespace-nowrap px-3 py-2 font-semibold lg:py-1 text-console-muted text-xs max-md:hidden ${number ? "text-right" : ""} ${stays ? "md:sticky md:right-0 md:bg-[#F9FAFB]" : ""}`}
            >
              {head}
            </th>
          ))}
        </tr>
      </thead>
      <tbody ref={ignoreDoubleTaps} className="max-md:grid max-md:gap-2">
        {children}
      </tbody>
    </table>
  </div>
);
