/*
 * Lists the points where sales get stuck, with a count, a hint and a link for each. `moneyLeaks`
 * decides which ones appear and where they lead; this component only lays them out.
 */
import { Link } from "react-router";
import { formatTakaRounded as taka } from "../../../lib/money";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { EmptyState } from "../../../staff/kit/EmptyState";
import type { FunnelCounts } from "./funnel";
import { moneyLeaks } from "./money-leaks";

/**
 * Without chats the leak that depends on them is left out of the list instead of being shown as
 * zero.
 */
type MoneyLeaksProps = { total: FunnelCounts; hasChats: boolean };

/** Steps where customers drop out, with links to the desks that can help. */
export function MoneyLeaks({ total, hasChats }: MoneyLeaksProps) {
  // An empty result shows the message, and `empty:hidden` removes the childless list below it. A
  // null amount means that the leak has no sum to show, so only its link appears. The label is
  // both list key and part of the link's accessible name, as several links reading "Open" could
  // not be told apart.
  const leaks = moneyLeaks(total, hasChats);
  return (
    <AdminCard title="Where money is stopping">
      {leaks.length === 0 && <EmptyState text="Nothing stuck in this period." />}
      <ul className="divide-y divide-line empty:hidden">
        {leaks.map(({ label, count, amountBdt, hint, to }) => (
          <li key={label} className="flex items-center gap-4 py-3">
            <span className="min-w-0 grow">
              <b className="text-console-heading">
                {label} · {count}
              </b>
              <span className="block text-console-muted text-xs">{hint}</span>
            </span>
            <span className="grid shrink-0 justify-items-end gap-1.5">
              {amountBdt !== null && <b className="tabular-nums">{taka(amountBdt)}</b>}
              <Link to={to} aria-label={`Open: ${label}`} className={BUTTON_SECONDARY_CLASS}>
                Open
              </Link>
            </span>
          </li>
        ))}
      </ul>
    </AdminCard>
  );
}
