import { Link } from "react-router";
import type { LiveList } from "../../../platform/live";
import type { AdminUser } from "../../../staff/records";
import { Notice } from "../../../widgets/Notice";
import { MEMBERS_ANCHOR, OVERVIEW_TILES } from "./overview-tiles";
import { useCheckRead } from "./use-check-read";
import { useOverviewCounts } from "./use-overview-counts";

const FAILED = "border-warning-line bg-warning-tint text-warning";
const WAITING = "border-accent/30 bg-accent-surface text-accent";
const QUIET = "border-line bg-white text-console-heading hover:bg-alt";

type OperationalOverviewProps = { members: LiveList<AdminUser>; onShowMembers: () => void };

/** What waits in the marketplace at this moment. */
export function OperationalOverview({ members, onShowMembers }: OperationalOverviewProps) {
  const counts = useOverviewCounts(members);
  const check = useCheckRead();
  const isFailed = check === "failed";
  const known = check === "answered" ? counts : null;
  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-base text-console-heading">Operational overview</h2>
      {isFailed && (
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
            className={`rounded-2xl border px-4 py-3 ${isFailed ? FAILED : known?.[key] ? WAITING : QUIET}`}
          >
            <span className="block font-extrabold text-lg tabular-nums">
              {isFailed ? "Couldn't load" : (known?.[key] ?? "…")}
            </span>
            <span className="block text-console-muted text-xs">{label}</span>
          </Link>
        ))}
      </div>
    </section>
  );
}
