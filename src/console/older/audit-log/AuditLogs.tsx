/*
 * Shows the audit log as a searchable table, with a filter for the event type. The rows come from
 * useAuditLog, and the search text and type from useAddressChoices; filterAuditLog combines them
 * into the rows shown. The fixed columns stand outside the component, while the details column is
 * built inside it because it needs to know which row is open.
 */
import { useMemo, useState } from "react";
import { useAddressChoices } from "../../../base/address-choices";
import { formatDateTime } from "../../../lib/time-text";
import {
  type AuditLogEntry,
  auditorName,
  filterAuditLog,
  MOST_AUDIT_ENTRIES,
  useAuditLog,
} from "../../../older/audit-log";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { Select } from "../../../widgets/Select";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { StoredValue } from "../../settings/activity-log/ChangedValues";
import { EVENT_CHOICES, eventType } from "./event-types";

/**
 * An entry without a type is captioned “action” and gets the grey fallback icon. Otherwise the
 * stored type is the caption, so trip_update reads “trip update”, in capitals through the style.
 * The resource ID is cut to its first eight characters.
 */
function EventCell({ type, action, resourceId }: AuditLogEntry) {
  const { tone, Icon } = eventType(type);
  return (
    <span className="flex min-w-0 items-start gap-3">
      <span
        className="flex size-9 shrink-0 items-center justify-center rounded-[9px]"
        style={{ background: tone.bg, color: tone.color }}
      >
        <Icon size={17} aria-hidden="true" />
      </span>
      <span className="wrap-anywhere min-w-0">
        <b className="block text-console-heading">{action}</b>
        <span className="text-[11px] text-console-muted uppercase">
          {(type || "action").replaceAll("_", " ")}
        </span>
        {resourceId && (
          <span className="text-[11px] text-console-muted"> • ID: {resourceId.slice(0, 8)}</span>
        )}
      </span>
    </span>
  );
}

const COLUMNS: Column<AuditLogEntry>[] = [
  { head: "Event", cell: EventCell },
  {
    head: "Administrator",
    // The name and the email are separate lines, so the account stays visible whatever name
    // auditorName picks.
    cell: (entry) => (
      <span className="wrap-anywhere max-md:text-right">
        <b className="block text-console-heading">{auditorName(entry)}</b>
        <span className="text-xs">{entry.adminEmail}</span>
      </span>
    ),
  },
  {
    head: "Timestamp",
    // A timestamp of 0 leaves the cell blank instead of showing a date in 1970.
    cell: ({ timestamp }) => (
      <time className="whitespace-nowrap tabular-nums">
        {timestamp > 0 && formatDateTime(timestamp)}
      </time>
    ),
  },
];

/** Owners see here what was done on the older settings pages. */
export function AuditLogs() {
  const log = useAuditLog();
  // The starting type “all” has to match the key of the first entry in EVENT_CHOICES, or the
  // select would start on a value it doesn't offer.
  const [filter, choose] = useAddressChoices({ q: "", type: "all" });
  // Holds one id, so opening the details of a row closes those of the row opened before.
  const [openId, setOpenId] = useState<string | null>(null);
  const shown = useMemo(() => filterAuditLog(log.rows, filter), [log.rows, filter]);

  // Entries whose details are null get no button. Pressing the button of the open row sets openId
  // back to null, and the table's below function shows the stored value under the row whose id
  // matches.
  const details: Column<AuditLogEntry> = {
    cell: ({ id, details: kept }) =>
      kept !== null && (
        <Button aria-expanded={id === openId} onClick={() => setOpenId(id === openId ? null : id)}>
          Details
        </Button>
      ),
  };

  return (
    <AdminFrame title="Audit Logs">
      <AdminPageHeader
        title="Audit Logs"
        subtitle="Immutable record of all administrative operations"
      />
      <div className="flex flex-wrap items-center gap-2">
        <QueueSearch
          q={filter.q}
          onQ={(q) => choose({ q })}
          placeholder="Search by admin email, action, or resource ID..."
        />
        <div className="min-w-0 grow md:max-w-56">
          <Select
            aria-label="Event type"
            value={filter.type}
            options={EVENT_CHOICES}
            onChange={(type) => choose({ type })}
          />
        </div>
      </div>
      <WhenLoaded of={log}>
        <Table
          rows={shown}
          rowKey={({ id }) => id}
          columns={[...COLUMNS, details]}
          below={(entry) =>
            entry.id === openId && <StoredValue name="What was written" value={entry.details} />
          }
          atOnce={MOST_AUDIT_ENTRIES}
          empty="No audit logs recorded yet"
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
