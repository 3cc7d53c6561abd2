/*
 * Draws the customers as a table in which opening a row reports that customer's key to the caller.
 * Rows are shown as given, with no sorting or filtering here. Who and WhatsAppIcon are cells that
 * receive the whole customer, and both cope with a missing phone.
 */
import { MessageCircle } from "lucide-react";
import { formatTakaRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { timeAgo } from "../../../lib/time-text";
import type { CustomerSummary } from "../../../staff/customers/customer-summary";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { Table } from "../../../widgets/Table";
import { SEGMENT_STYLES } from "./segments";

/** For more rows, staff search or download a spreadsheet. */
export const MOST_SHOWN = 300;

type CustomerTableProps = {
  customers: readonly CustomerSummary[];
  now: number;
  onOpen: (key: string) => void;
};

/**
 * A list of exactly MOST_SHOWN rows is taken as cut off, so the note below it points to search and
 * export; 299 rows show no note. Who is a const declared further down, which works because the
 * columns are built on render, after the module has loaded.
 */
export const CustomerTable = ({ customers, now, onOpen }: CustomerTableProps) => (
  <>
    <Table
      rows={customers}
      rowKey={({ key }) => key}
      empty="No customers yet."
      onOpen={({ key }) => onOpen(key)}
      columns={[
        { head: "Customer", cell: Who },
        { head: "Segment", cell: ({ segment }) => <Pill {...SEGMENT_STYLES[segment]} /> },
        {
          head: "Orders",
          // Paid orders stand before all orders. With 2 paid out of 5 and 1 awaiting payment, the
          // cell reads "2 / 5" with "1 unpaid" beneath it.
          cell: ({ paidOrders, orders, unpaidNow }) => (
            <span>
              {paidOrders} / {orders}
              {unpaidNow > 0 && (
                <span className="block text-warning text-xs">{unpaidNow} unpaid</span>
              )}
            </span>
          ),
          number: true,
        },
        { head: "Spent", cell: ({ spendBdt }) => formatTakaRounded(spendBdt), number: true },
        {
          head: "Services",
          // The kind serves as the key, so a customer's kinds must not contain the same one twice.
          cell: ({ kinds }) => (
            <span className="flex flex-wrap gap-1">
              {kinds.map((kind) => (
                <KindPill key={kind} kind={kind} />
              ))}
            </span>
          ),
        },
        { head: "Last order", cell: ({ lastOrderMs }) => timeAgo(lastOrderMs, now) },
        { cell: WhatsAppIcon },
      ]}
    />
    {customers.length === MOST_SHOWN && (
      <p className="text-center text-console-muted">
        Showing the first {MOST_SHOWN} — search, or export CSV for all.
      </p>
    )}
  </>
);

/**
 * Without a phone, the start of the key tells customers apart: a "phone:" prefix is dropped and 8
 * characters are kept, so "abcdefghijkl" reads "Account abcdefgh… · no phone".
 */
const Who = ({ key, name, phone }: CustomerSummary) => (
  <span className="wrap-anywhere">
    {name || <i className="font-normal text-console-muted">No name saved</i>}
    <span className="block font-normal text-console-muted text-xs">
      {phone || `Account ${key.replace(/^phone:/, "").slice(0, 8)}… · no phone`}
    </span>
  </span>
);

function WhatsAppIcon({ name, phone }: CustomerSummary) {
  const link = whatsappLink(phone);
  // Without a link the cell stays empty. On narrow screens the word is shown beside the icon; from
  // the md width up the icon stands alone, so the aria-label has to name the action.
  return (
    link && (
      <a
        href={link}
        target="_blank"
        rel="noopener noreferrer"
        aria-label={`WhatsApp ${name}`}
        className="flex min-h-11 min-w-11 items-center gap-2 font-semibold text-success md:-m-3 md:justify-center"
      >
        <MessageCircle size={18} aria-hidden="true" />
        <span className="md:hidden">WhatsApp</span>
      </a>
    )
  );
}
