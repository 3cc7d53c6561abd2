import type { ReactNode } from "react";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";

type PickTableProps = {
  /** `stays`: its cells do, too, at the right edge of a window that is narrower than the table. */
  heads: readonly { head: string; number?: boolean; stays?: boolean }[];
  /** Ticks every row, or none; null for those who may only look. */
  all: {
    label: string;
    count: number;
    checked: boolean;
    disabled?: boolean;
    onChange: (checked: boolean) => void;
  } | null;
  /** The rows; on a phone each is a card. */
  children: ReactNode;
};

/** A table whose rows can be ticked. */
export const PickTable = ({ heads, all, children }: PickTableProps) => (
  <div className="md:overflow-x-auto">
    <table className="w-full text-left text-console-text text-sm max-md:block">
      <thead className="bg-[#F9FAFB] max-md:block max-md:bg-transparent">
        <tr className="max-md:block">
          {all && (
            <th className="py-2 pl-4 max-md:block max-md:py-1">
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
              className={`whitespace-nowrap px-3 py-2 font-semibold text-console-muted text-xs max-md:hidden ${number ? "text-right" : ""} ${stays ? "md:sticky md:right-0 md:bg-[#F9FAFB]" : ""}`}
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
