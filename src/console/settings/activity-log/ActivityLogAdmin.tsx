/*
 * Shows the activity log as a filterable table with expandable details. Loaded entries pass
 * through the filter, then through a limit on how many rows are drawn, and then into the table.
 * The filter controls and the two empty messages use the full loaded list, while the table gets
 * the narrowed one. One open id ties the Detail button to the panel below its row.
 */
import { ChevronDown } from "lucide-react";
import { useMemo, useState } from "react";
import { useAddressChoices } from "../../../base/address-choices";
import { formatAmericanDateTime } from "../../../lib/time-text";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { Pill } from "../../../staff/kit/Pill";
import { INDIGO } from "../../../staff/kit/pill-colors";
import { type ActivityLogEntry, useActivityLog } from "../../../staff/live-activity";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ActivityFilters } from "./ActivityFilters";
import { actionLabel, filterActivity, NO_FILTER } from "./activity-filter";
import { ChangedValues } from "./ChangedValues";

/**
 * Used for the request, for the text that tells the reader how far the log goes back, and for the
 * table's atOnce. Filters therefore search these entries and not the whole history.
 */
const MOST_ENTRIES = 500;

/**
 * Kept outside the component because these cells depend on their entry alone. The Detail column
 * needs the open id, so it is built during rendering.
 */
const COLUMNS: Column<ActivityLogEntry>[] = [
  {
    head: "Timestamp",
    cell: ({ timestamp }) => (
      <span className="block min-w-24 tabular-nums">{formatAmericanDateTime(timestamp)}</span>
    ),
  },
  {
    head: "Admin",
    cell: ({ adminName, adminShortId }) => (
      <span className="wrap-anywhere block min-w-24 max-md:text-right">
        <b className="text-console-heading">{adminName}</b>
        {adminShortId && <span className="block font-mono text-xs">{adminShortId}</span>}
      </span>
    ),
  },
  {
    head: "Action",
    cell: ({ action }) => <Pill label={actionLabel(action)} {...INDIGO} />,
  },
  {
    head: "Entity",
    // Cuts the id to its first 10 characters, so "Order-1234567" shows as "Order-1234". The search
    // still matches the full id.
    cell: ({ entityType, entityId }) => (
      <span className="wrap-anywhere block min-w-28 max-md:text-right">
        {entityType}
        {entityId && (
          <>
            {" · "}
            <span className="font-mono text-xs">{entityId.slice(0, 10)}</span>
          </>
        )}
      </span>
    ),
  },
  {
    head: "Summary",
    cell: ({ summary }) => (
      <span
        title={summary}
        className="wrap-anywhere block max-md:text-right md:w-60 md:truncate 2xl:w-96"
      >
        {summary}
      </span>
    ),
  },
];

/** Owners see here what the team has done. */
export function ActivityLogAdmin() {
  const log = useActivityLog(MOST_ENTRIES);
  // NO_FILTER supplies the fields and their neutral values.
  const [filter, setFilter] = useAddressChoices(NO_FILTER);
  // Holds one id, so opening an entry closes the one that was open; null means that none is.
  const [openId, setOpenId] = useState<string | null>(null);
  const shown = useMemo(() => filterActivity(log.rows, filter), [log.rows, filter]);
  // The first "drawn" rows of the filtered list are rendered. The end ref sits on an empty div
  // after the table, so that div must stay below the rows.
  const { drawn, end } = useIncrementalRows(filter, shown.length);

  // An entry with neither a before nor an after value gets no button. One value is enough: with
  // before null and after set, the panel shows a dash beside the new value.
  const detail: Column<ActivityLogEntry> = {
    cell: ({ id, before, after }) =>
      (before !== null || after !== null) && (
        <Button aria-expanded={id === openId} onClick={() => setOpenId(id === openId ? null : id)}>
          Detail
          <ChevronDown
            size={14}
            aria-hidden="true"
            className={`transition-transform ${id === openId ? "rotate-180" : ""}`}
          />
        </Button>
      ),
  };

  return (
    <AdminFrame title="Activity Log">
      <AdminPageHeader
        title="Activity Log"
        subtitle="Immutable record of admin actions across orders, pricing, products, quotations, tickets, and team — master-only."
      />
      <ActivityFilters entries={log.rows} filter={filter} onChange={setFilter} />
      <WhenLoaded of={log} skeleton={<EmptyState text="Loading…" />}>
        <p className="text-console-muted text-xs">
          Showing {shown.length} of {log.rows.length} {log.rows.length === 1 ? "entry" : "entries"}{" "}
          (most recent {MOST_ENTRIES} loaded)
        </p>
        <Table
          rows={shown.slice(0, drawn)}
          rowKey={({ id }) => id}
          columns={[...COLUMNS, detail]}
          below={(entry) => entry.id === openId && <ChangedValues {...entry} />}
          atOnce={MOST_ENTRIES}
          empty={
            log.rows.length === 0
              ? "Nothing recorded yet. What the team decides and changes appears here."
              : "No activity matches these filters."
          }
        />
        <div ref={end} />
      </WhenLoaded>
    </AdminFrame>
  );
}
