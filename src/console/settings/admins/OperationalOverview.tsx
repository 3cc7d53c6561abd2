import { Link } from "react-router";
import type { AdminUser } from "../../../staff/records";
import { Notice } from "../../../widgets/Notice";
import { MEMBERS_ANCHOR, OVERVIEW_TILES } from "./overview-tiles";
import { type Check, useCheckRead } from "./use-check-read";
import { useOverviewCounts } from "./use-overview-counts";

type OperationalOverviewProps = { subAdmins: readonly AdminUser[]; onShowMembers: () => void };

/** What waits in the marketplace at this moment. */
export function OperationalOverview({ subAdmins, onShowMembers }: OperationalOverviewProps) {
  const counts = useOverviewCounts(subAdmins);
  const check = useCheckRead();
  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="font-bold text-base text-console-heading">Operational overview</h2>
      {check === "failed" && (
        <Notice tone="warning" role="alert">
          Couldn't confirm these numbers right now (a query failed) — showing “Couldn't load” rather
          than a possibly-wrong 0. Try reloading.
        </Notice>
      )}
      <div className="grid grid-cols-2 gap-3 lg:grid-cols-4">
        {OVERVIEW_TILES.map(({ key, label, to }) => (
          <Link
            key={key}
            to={to}
            onClick={to === MEMBERS_ANCHOR ? onShowMembers : undefined}
            className={`rounded-2xl border px-4 py-3 ${tileClass(check, counts[key])}`}
          >
            <span className="block font-extrabold text-lg tabular-nums">
              {shown(check, counts[key])}
            </span>
            <span className="block text-console-muted text-xs">{label}</span>
          </Link>
        ))}
      </div>
    </section>
  );
}

const shown = (check: Check, count: number) =>
  ({ waiting: "…", answered: count, failed: "Couldn't load" })[check];

function tileClass(check: Check, count: number): string {
  if (check === "failed") return "border-warning-line bg-warning-tint text-warning";
  return check === "answered" && count > 0
    ? "border-accent/30 bg-accent-surface text-accent"
    : "border-line bg-white text-console-heading hover:bg-alt";
}
