/*
 * Draws the leave requests as a table once their live list has loaded. COLUMNS decides what each
 * cell shows, and the component only limits the number of rows. Nothing can be changed from here.
 */
import type { LiveList } from "../../../platform/live";
import type { LeaveRequest } from "../../../staff/leave";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { StatusTag } from "../StatusTag";

/**
 * The table takes the first rows as the list has them and doesn't sort, so the order of the list
 * decides which requests are left out.
 */
const MOST_ROWS = 60;

const COLUMNS: Column<LeaveRequest>[] = [
  {
    head: "Member",
    // Without a short ID its separating dot is left out too.
    cell: ({ adminShortId, adminName }) => (
      <span className="wrap-anywhere md:block md:min-w-24">
        {adminShortId && `${adminShortId} · `}
        {adminName}
      </span>
    ),
  },
  {
    head: "Dates",
    cell: ({ startDate, endDate }) => (
      <span className="whitespace-nowrap font-mono text-xs">
        {startDate} → {endDate}
      </span>
    ),
  },
  {
    head: "Reason",
    // From medium screens up, a long reason is cut to one line, and the title gives the full text.
    cell: ({ reason }) => (
      <span
        title={reason}
        className="wrap-anywhere block max-md:text-right md:max-w-36 md:truncate xl:max-w-60"
      >
        {reason}
      </span>
    ),
  },
  { head: "Status", cell: ({ status }) => <StatusTag status={status} /> },
  {
    head: "Reviewed by",
    cell: ({ reviewedBy }) => (
      <span className="wrap-anywhere md:block md:min-w-28">{reviewedBy || "—"}</span>
    ),
  },
];

export const LeaveTable = ({ requests }: { requests: LiveList<LeaveRequest> }) => (
  <>
    <h2 className="text-base text-console-heading">All leave requests</h2>
    <WhenLoaded of={requests}>
      <Table
        rows={requests.rows.slice(0, MOST_ROWS)}
        rowKey={({ id }) => id}
        columns={COLUMNS}
        empty="None yet."
      />
    </WhenLoaded>
  </>
);
