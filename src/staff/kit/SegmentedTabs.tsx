/*
 * Shows a scrollable row of tabs, of which the caller holds the selected one. A click reports the
 * key of a tab, the keyboard is handled for the whole row by `moveTabFocus`, and the row is tied
 * to a hook that keeps the current tab in view.
 */
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import { moveTabFocus } from "../../widgets/tab-focus";

/**
 * A `count` of 0 is shown; only a missing one leaves out the badge.
 */
type SegmentedTabsProps<Key extends string> = {
  value: Key;
  onChange: (key: Key) => void;
  options: readonly { key: Key; label: string; count?: number }[];
  /** Accessible name of the group. */
  label?: string;
};

/**
 * `label` is renamed because the options have a `label` of their own in the loop below.
 */
export function SegmentedTabs<Key extends string>({
  value,
  onChange,
  options,
  label: name,
}: SegmentedTabsProps<Key>) {
  // Counts that load later make the tabs wider, which could push the selected one out of view.
  const counted = options.filter(({ count }) => count !== undefined).length;
  // The text changes with the selection and with the number of tabs that have a count: "new 0"
  // becomes "new 4" once four counts arrive.
  const row = useScrollToCurrent<HTMLDivElement>(`${value} ${counted}`);
  return (
    <div
      ref={row}
      role="tablist"
      aria-label={name}
      onKeyDown={moveTabFocus}
      className="zm-admin-scroll relative -mx-1 flex gap-1.5 overflow-x-auto p-1"
    >
      {options.map(({ key, label, count }) => {
        // Only the selected tab can be reached with the Tab key; the others have -1 and rely on
        // the arrow keys. `value` should therefore match one of the options.
        const selected = key === value;
        return (
          <button
            key={key}
            type="button"
            role="tab"
            aria-selected={selected}
            tabIndex={selected ? 0 : -1}
            onClick={() => onChange(key)}
            className={`relative inline-flex h-8 shrink-0 items-center gap-1.5 rounded-full border px-3.5 font-semibold text-[12.5px] transition-colors pointer-coarse:after:absolute pointer-coarse:after:-inset-y-1.5 pointer-coarse:after:inset-x-0 ${
              selected
                ? "border-console bg-console text-white"
                : "border-line bg-white text-console-text hover:bg-[#F9FAFB]"
            }`}
          >
            {label}
            {count !== undefined && (
              <span
                className={`inline-flex h-5 min-w-5 items-center justify-center rounded-full px-1 text-[11px] tabular-nums ${
                  selected ? "bg-white/20" : "bg-[#F3F4F6] text-console-muted"
                }`}
              >
                {count}
              </span>
            )}
          </button>
        );
      })}
    </div>
  );
}
