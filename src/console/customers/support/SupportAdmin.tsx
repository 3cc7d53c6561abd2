/*
 * Lists the support tickets with a count per status, a status filter and one ticket open at a time
 * below its row. The rows come from `useSupportTickets`; the filter and the open ticket are kept
 * in the page address, so a link or a reload brings back the same view. Counting and filtering
 * happen here on the loaded rows. Replies and status changes are left to `SupportTicketDetail`.
 */
import { ChevronDown, Ticket } from "lucide-react";
import { useAddressChoice, useAddressText } from "../../../base/address-choices";
import { useSupportTickets } from "../../../chat/support/live-tickets";
import {
  type SupportTicket,
  TICKET_STATUS_LABELS,
  TICKET_STATUSES,
  ticketStatusLabel,
} from "../../../chat/support/support-ticket";
import { formatAmericanTime } from "../../../lib/time-text";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREY, TEAL } from "../../../staff/kit/pill-colors";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { StatTile } from "../../../staff/kit/StatTile";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { SupportTicketDetail } from "./SupportTicketDetail";

/**
 * Keyed by ticket status and read for every entry of `TICKET_STATUSES`, by the tiles and the
 * pills. A status added there needs a colour here.
 */
const COLORS = { open: AMBER, in_progress: BLUE, resolved: TEAL, closed: GREY };

/**
 * "all" comes first, as the first tab, and is not a status: code that looks up a label has to
 * handle it separately.
 */
const FILTERS = ["all", ...TICKET_STATUSES] as const;

/** Customers' support tickets. */
export function SupportAdmin() {
  const tickets = useSupportTickets();
  const [filter, setFilter] = useAddressChoice("filter", FILTERS);
  // An empty text means that no ticket is open.
  const [openId, setOpenId] = useAddressText("ticket");
  const { rows, loading } = tickets;
  // Counts over all rows, so the tiles keep their numbers when a filter is chosen. While loading
  // they show a dash, as a 0 would look like a real count.
  const countOf = (status: string) => rows.filter((ticket) => ticket.status === status).length;
  // A ticket with an unknown status appears under "All" and under no other tab, and no tile counts
  // it.
  const shown = filter === "all" ? rows : rows.filter(({ status }) => status === filter);

  return (
    <AdminFrame title="Support Tickets">
      <AdminPageHeader
        title={
          <span className="inline-flex items-center gap-2">
            <Ticket size={20} aria-hidden="true" />
            Support Tickets
          </span>
        }
        subtitle="Customer support requests from /account-preview, optionally linked to an order."
      />
      <div className="grid grid-cols-2 gap-2 md:grid-cols-4">
        {TICKET_STATUSES.map((status) => (
          <StatTile
            key={status}
            label={TICKET_STATUS_LABELS[status]}
            value={loading ? "–" : countOf(status)}
            color={COLORS[status].color}
          />
        ))}
      </div>
      <h2 className="font-body font-bold text-base text-console-heading">
        Tickets{!loading && ` (${shown.length})`}
      </h2>
      <SegmentedTabs
        label="Status"
        value={filter}
        onChange={setFilter}
        options={FILTERS.map((key) => ({
          key,
          label: key === "all" ? "All" : TICKET_STATUS_LABELS[key],
        }))}
      />
      <WhenLoaded of={tickets} failure="Could not load the tickets.">
        <Table
          rows={shown}
          rowKey={({ id }) => id}
          empty={`No tickets${filter === "all" ? "" : ` with status "${TICKET_STATUS_LABELS[filter]}"`}.`}
          columns={[
            { head: "Customer", cell: Customer },
            {
              head: "Subject",
              // A long subject is cut to one line, and may break inside a word, so that it can't
              // stretch the table.
              cell: ({ subject }) => <span className="line-clamp-1 break-all">{subject}</span>,
            },
            { head: "Order", cell: ({ orderNumber }) => orderNumber || "—" },
            { head: "Status", cell: ({ status }) => <StatusPill status={status} /> },
            {
              head: "Last Updated",
              cell: ({ updatedAt }) => (
                <span className="whitespace-nowrap">{formatAmericanTime(updatedAt)}</span>
              ),
            },
            {
              // This column has no heading; its button names itself.
              cell: ({ id }) => {
                // With one id in the address, opening a second ticket closes the first, and
                // pressing the button of the open one clears the id. If the filter hides the open
                // ticket's row, its details go too, but the id stays and they return with the row.
                const isOpen = id === openId;
                return (
                  <Button aria-expanded={isOpen} onClick={() => setOpenId(isOpen ? "" : id)}>
                    Details
                    <ChevronDown
                      size={15}
                      aria-hidden="true"
                      className={isOpen ? "rotate-180" : ""}
                    />
                  </Button>
                );
              },
            },
          ]}
          below={(ticket) =>
            ticket.id === openId && <SupportTicketDetail key={ticket.id} ticket={ticket} />
          }
        />
      </WhenLoaded>
    </AdminFrame>
  );
}

/**
 * Used directly as a table cell, so it receives the whole ticket. Long names and addresses may
 * wrap anywhere instead of widening the column.
 */
const Customer = ({ customerName, customerEmail }: SupportTicket) => (
  <span className="wrap-anywhere block">
    <b className="font-semibold text-console-heading">{customerName}</b>
    <span className="block text-console-muted text-xs">{customerEmail}</span>
  </span>
);

function StatusPill({ status }: Pick<SupportTicket, "status">) {
  // The stored status may be one that this code doesn't know, such as "lost". Looking it up first
  // avoids spreading a missing colour; the cell then stays empty.
  const known = TICKET_STATUSES.find((one) => one === status);
  return known ? <Pill label={ticketStatusLabel(known)} {...COLORS[known]} /> : null;
}
