/*
 * Lists the team members with their presence and the devices on which alerts reach them. The dot
 * and the line below the name tell who is online, while the pill tells who has alerts, so a member
 * can be online and still read "No alerts".
 */
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { formatDateTime } from "../../../../lib/time-text";
import { counted } from "../../../../lib/words";
import { Pill } from "../../../../staff/kit/Pill";
import { GREEN, RED } from "../../../../staff/kit/pill-colors";
import type { TeamAlertStaffRow } from "../../../../staff/operations";
import { useTeamAlertStatus } from "../../../../staff/team-alerts";
import { StatusDot } from "./StatusDot";

/** "2 phones · 1 iPhone", or only the number if the kinds are unknown. */
function devicesText({ devices, android, ios, web }: TeamAlertStaffRow): string {
  // A kind with a count of zero gives false and is filtered out. If no kind is left, the joined
  // text is empty and the total is used: three devices of unknown kind give the counted total of
  // 3.
  const kinds = [
    android > 0 && counted(android, "phone"),
    ios > 0 && `${ios} iPhone`,
    web > 0 && counted(web, "browser"),
  ].filter(Boolean);
  return kinds.join(" · ") || counted(devices, "device");
}

function lastSeen({ online, lastSeenMs }: TeamAlertStaffRow): string {
  // Being online wins over the stored time, which may be old.
  if (online) return "Online now";
  return lastSeenMs ? `Seen ${formatDateTime(lastSeenMs)}` : "Not seen yet";
}

/** Members who would receive an alert. Reads again when the key changes. */
export function TeamDevices({ refreshKey }: { refreshKey: unknown }) {
  const { rows, error } = useTeamAlertStatus(refreshKey);
  // An error is shown only while there are no rows; rows that are already loaded stay visible.
  if (rows.length === 0) {
    return <p className="text-console-muted">{error || "Loading…"}</p>;
  }
  return (
    <ul ref={ignoreDoubleTaps} className="divide-y divide-line">
      {rows.map((row) => (
        <li key={row.uid} className="flex items-center gap-3 py-2">
          <StatusDot isOn={row.online} off="#9CA3AF" />
          <span className="min-w-0 grow">
            <span className="block font-medium text-console-heading">{row.name}</span>
            <span className="text-console-muted text-xs">{lastSeen(row)}</span>
          </span>
          {row.devices > 0 ? (
            <Pill label={devicesText(row)} {...GREEN} />
          ) : (
            <Pill label="No alerts" {...RED} />
          )}
        </li>
      ))}
    </ul>
  );
}
