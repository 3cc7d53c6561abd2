/*
 * Shows the current desk with its waiting total and opens a list to change it. The choice itself
 * lives with the parent: this component keeps only whether the list is open and reports the picked
 * key through onPick. The parent then passes the new desk back in, which updates the button and
 * the marked entry.
 */
import { ChevronsUpDown } from "lucide-react";
import { useRef, useState } from "react";
import { useDismiss } from "../../lib/hooks";
import type { DeskKey } from "../../staff/desk-keys";
import { STAFF_DESKS, type StaffDesk } from "../desks";
import { NavBadge } from "./NavBadge";
import type { DeskTotals } from "./navigation";

/**
 * The totals need an entry for each key in STAFF_DESKS, since the open list reads one per desk,
 * not just the current one.
 */
type DeskPickerProps = { desk: StaffDesk; totals: DeskTotals; onPick: (key: DeskKey) => void };

export function DeskPicker({ desk, totals, onPick }: DeskPickerProps) {
  const [open, setOpen] = useState(false);
  // Set on the wrapper, so the button and the list count as one area for useDismiss. With the list
  // alone, the button would lie outside it.
  const box = useRef<HTMLDivElement>(null);
  useDismiss(box, open, () => setOpen(false));
  return (
    <div ref={box} className="relative">
      <button
        type="button"
        aria-expanded={open}
        aria-label={`Desk: ${desk.label}. Change desk`}
        onClick={() => setOpen(!open)}
        className="flex min-h-12 w-full items-center gap-3 rounded-card border border-white/15 px-3 py-1.5 text-left hover:bg-console-hover"
      >
        <desk.icon size={20} aria-hidden="true" style={{ color: desk.color }} />
        <span className="min-w-0 grow">
          <span className="block text-white/60 text-xs">Desk</span>
          <span className="block font-semibold">{desk.label}</span>
        </span>
        <NavBadge count={totals[desk.key]} />
        <ChevronsUpDown size={16} aria-hidden="true" className="shrink-0 text-white/60" />
      </button>
      {open && (
        <ul
          aria-label="Desks"
          className="absolute inset-x-0 top-full z-10 mt-1 max-h-[calc(100dvh-10rem)] overflow-y-auto rounded-card border border-white/15 bg-console-hover p-1 shadow-xl"
        >
          {STAFF_DESKS.map(({ key, label, who, icon: Icon, color }) => (
            <li key={key}>
              <button
                type="button"
                aria-current={key === desk.key ? "true" : undefined}
                onClick={() => {
                  // Close before reporting, as nothing else here shuts the list after a choice.
                  // Picking the current desk again also calls onPick.
                  setOpen(false);
                  onPick(key);
                }}
                className="flex min-h-12 w-full items-center gap-3 rounded-card px-2 py-1.5 text-left hover:bg-white/10 aria-current:bg-white/10"
              >
                <Icon size={18} aria-hidden="true" className="shrink-0" style={{ color }} />
                <span className="min-w-0 grow">
                  <span className="block font-semibold">{label}</span>
                  <span className="block text-white/60 text-xs">{who}</span>
                </span>
                <NavBadge count={totals[key]} />
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}
