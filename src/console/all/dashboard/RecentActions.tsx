/*
 * Lists the admin log entries it is given, each with who acted and how long ago. It neither sorts
 * nor shortens the list, so both are up to the caller.
 */
import { consolePaths } from "../../../base/paths";
import { DashboardPanel, EmptyLine, PanelLink } from "./DashboardPanel";
import { agoText } from "./dashboard-time";
import type { AdminLogEntry } from "./use-dashboard-records";

type RecentActionsProps = { entries: readonly AdminLogEntry[]; now: number };

export const RecentActions = ({ entries, now }: RecentActionsProps) => (
  <DashboardPanel
    title="Recent admin actions"
    aside={<PanelLink to={consolePaths.auditLogs}>Audit log</PanelLink>}
  >
    {entries.length === 0 && <EmptyLine>No admin actions logged yet.</EmptyLine>}
    <ul className="divide-y divide-white/10">
      {entries.map(({ id, action, adminEmail, timestamp }) => {
        // Only the part before the @ is shown, and a text without @ is shown whole. If that part
        // is empty, the circle shows “?” and the line says “admin”.
        const who = adminEmail.split("@")[0] ?? "";
        return (
          <li key={id} className="flex items-center gap-3 py-2 text-sm">
            <span
              aria-hidden="true"
              className="flex size-8 shrink-0 items-center justify-center rounded-full bg-white/10 font-bold"
            >
              {who.charAt(0).toUpperCase() || "?"}
            </span>
            <p className="min-w-0 grow">
              <b>{who || "admin"}</b> · {action}
            </p>
            <span className="shrink-0 text-white/60 text-xs">{agoText(timestamp, now)}</span>
          </li>
        );
      })}
    </ul>
  </DashboardPanel>
);
