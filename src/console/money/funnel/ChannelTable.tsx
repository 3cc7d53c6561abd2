/*
 * Shows one table row per channel, with counts, two conversion rates and the paid amount. The rows
 * arrive already counted and sorted; only the percentages and the red mark are worked out here.
 */
import { formatTakaRounded } from "../../../lib/money";
import { Table } from "../../../widgets/Table";
import { channelLabel, type FunnelRow, funnelPercent as percent } from "./funnel";

/** With fewer orders, a percentage says nothing. */
const LEAST_ORDERS = 3;

/**
 * Strictly fewer than half: 1 paid of 3 is marked, 2 of 4 is not, and 0 of 2 is not either because
 * there are too few orders.
 */
const isWeak = ({ orders, paid }: FunnelRow): boolean =>
  orders >= LEAST_ORDERS && paid < orders / 2;

/**
 * The channel serves as row key, so it must not repeat within `rows`. Without chats the two chat
 * columns show a dash, since a 0 would claim that nobody wrote.
 */
type ChannelTableProps = { rows: FunnelRow[]; hasChats: boolean };

/** Conversion by channel. */
export const ChannelTable = ({ rows, hasChats }: ChannelTableProps) => (
  <section className="grid grid-cols-1 gap-2">
    <h2 className="text-base text-console-heading">By channel</h2>
    <Table
      rows={rows}
      rowKey={({ channel }) => channel}
      empty="No chats, quotations or orders in this period."
      columns={[
        {
          head: "Channel",
          cell: ({ channel }) => <b className="text-console-heading">{channelLabel(channel)}</b>,
        },
        { head: "Chats", cell: ({ chats }) => (hasChats ? chats : "—"), number: true },
        { head: "Quotations", cell: ({ quotes }) => quotes, number: true },
        { head: "Orders", cell: ({ orders }) => orders, number: true },
        { head: "Paid", cell: ({ paid }) => paid, number: true },
        { head: "Delivered", cell: ({ delivered }) => delivered, number: true },
        {
          head: "Chat → order",
          // A channel with access but no chats also gets a dash here, from the division by zero;
          // its Chats column then still shows 0.
          cell: ({ chats, chatsOrdered }) => (hasChats ? percent(chatsOrdered, chats) : "—"),
          number: true,
        },
        {
          head: "Order → paid",
          cell: (row) => (
            <span className={isWeak(row) ? "font-bold text-live" : ""}>
              {percent(row.paid, row.orders)}
            </span>
          ),
          number: true,
        },
        { head: "Paid ৳", cell: ({ paidBdt }) => formatTakaRounded(paidBdt), number: true },
      ]}
    />
    <p className="text-console-muted text-xs">
      "Website" also counts Zem Shop and auction checkouts that never chatted. A chat counts as
      ordered only when the order was made from that chat. Red = fewer than half the orders got
      paid.
    </p>
  </section>
);
