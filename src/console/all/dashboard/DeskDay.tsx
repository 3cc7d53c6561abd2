/*
 * Shows a desk's checklist as numbered cards, each linking to the page for that task. The numbers
 * follow the position in `DESK_CHECKLISTS`, so reordering a list there renumbers the day.
 */
import { Link } from "react-router";
import type { StaffDesk } from "../../desks";
import { DashboardPanel } from "./DashboardPanel";
import { DESK_CHECKLISTS } from "./desk-checklists";

/** Daily tasks of a desk, in order. */
export function DeskDay({ desk }: { desk: StaffDesk }) {
  // Used without a check, so every desk key needs an entry, if only an empty list. The task texts
  // serve as React keys and must differ within one desk.
  const checklist = DESK_CHECKLISTS[desk.key];
  // Without tasks the whole panel goes, heading included.
  if (checklist.length === 0) return null;
  return (
    <DashboardPanel
      title={`Your day · ${desk.label}`}
      aside="Same order every day keeps the queues short."
    >
      <ol className="grid gap-2 md:grid-cols-2 xl:grid-cols-4">
        {checklist.map(({ when, text, to }, index) => (
          <li key={text}>
            <Link
              to={to}
              className="flex h-full gap-3 rounded-card border border-white/10 p-3 hover:bg-console-hover"
            >
              <span
                className="flex size-7 shrink-0 items-center justify-center rounded-full font-bold text-console text-sm"
                style={{ background: desk.color }}
              >
                {index + 1}
              </span>
              <span className="min-w-0 text-sm">
                <span className="block text-white/60 text-xs uppercase tracking-wide">{when}</span>
                {text}
              </span>
            </Link>
          </li>
        ))}
      </ol>
    </DashboardPanel>
  );
}
