/*
 * Draws a row of tab buttons whose selection is held by the parent: a click passes the tab's key
 * to onChange, and the new value marks that tab as selected. Key presses anywhere in the row go to
 * one shared handler, because only the selected tab can be reached with the Tab key.
 */
import { useScrollToCurrent } from "../base/use-scroll-to-current";
import { moveTabFocus } from "./tab-focus";

type TabsProps<Key extends string> = {
  /** The accessible name of the tab list. */
  label: string;
  tabs: readonly { key: Key; label: string }[];
  /**
   * Must be the key of one of the tabs; otherwise every button has tabIndex -1.
   */
  value: Key;
  onChange: (key: Key) => void;
  /**
   * Called for each tab on every render; a count of 0 is shown too.
   */
  countOf?: (key: Key) => number;
};

/** Tabs that filter a list, with counts, or switch between versions of something. */
export function Tabs<Key extends string>({
  label,
  tabs,
  value,
  onChange,
  countOf,
}: TabsProps<Key>) {
  const row = useScrollToCurrent<HTMLDivElement>(value);
  return (
    <div
      ref={row}
      role="tablist"
      aria-label={label}
      onKeyDown={moveTabFocus}
      className="relative -mx-4 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:mx-0 md:px-0"
    >
      {tabs.map((tab) => (
        <button
          key={tab.key}
          type="button"
          role="tab"
          aria-selected={tab.key === value}
          tabIndex={tab.key === value ? 0 : -1}
          onClick={() => onChange(tab.key)}
          className="min-h-11 shrink-0 rounded-full border border-line-strong px-4 font-medium text-sm hover:bg-alt aria-selected:border-ink aria-selected:bg-ink aria-selected:text-white"
        >
          {tab.label}
          {countOf && " "}
          {countOf && <span className="tabular-nums">{countOf(tab.key)}</span>}
        </button>
      ))}
    </div>
  );
}
