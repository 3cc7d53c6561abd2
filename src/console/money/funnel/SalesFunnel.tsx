/*
 * Loads chats, quotations and orders, counts them for the chosen period and shows the result as
 * tiles, stages, leaks, cancel reasons and a table by channel. One `buildFunnel` result feeds all
 * of these and the CSV, so they cannot disagree. Chats are optional: if they fail to load, the
 * page stays usable and `hasChats` tells the parts below to show them as unknown.
 */
import { useMemo } from "react";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { dhakaDayKey } from "../../../lib/time";
import { useOrdersSince } from "../../../order/staff-orders";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CsvButton } from "../../../staff/kit/CsvButton";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { AMBER, GREEN } from "../../../staff/kit/pill-colors";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { StatTile } from "../../../staff/kit/StatTile";
import { lastDays } from "../../../staff/orders/period";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { usePeriod } from "../reports/PeriodTabs";
import { ChannelTable } from "./ChannelTable";
import { FunnelStages } from "./FunnelStages";
import { buildFunnel, type FunnelCounts, funnelPercent as percent } from "./funnel";
import { funnelCsv } from "./funnel-csv";
import { useFunnelRecords } from "./live-funnel";
import { MoneyLeaks } from "./MoneyLeaks";

/** Conversion from the first message to delivery, and where customers drop out. */
export function SalesFunnel() {
  const now = useNow();
  const { chats, quotes } = useFunnelRecords(now);
  const { days, tabs } = usePeriod([7, 30, 90]);
  // The same `from` limits the loading of orders and the counting, so switching the period changes
  // both together.
  const { from, to } = lastDays(now, days);
  const orders = useOrdersSince(from);
  // Members without access to the inbox see the page without chats.
  const hasChats = !chats.failed;
  // Runs on each change of the rows or the period, also while sources are still loading, because a
  // hook cannot be skipped; `WhenLoaded` and `isKnown` deal with the unfinished result. The
  // dependencies are the row arrays, not the objects around them, so a change of a loading flag
  // alone causes no recount.
  const { rows, total, reasons } = useMemo(
    () => buildFunnel({ chats: chats.rows, quotes: quotes.rows, orders: orders.rows }, from, to),
    [chats.rows, quotes.rows, orders.rows, from, to],
  );
  // A failure of the chats is overwritten, as it may only hide their figures. Their loading state
  // is kept, so the page still waits until it is clear whether they are available.
  const sources = [orders, quotes, { ...chats, failed: false }];
  // Guards the export: a file saved halfway through loading would look complete but hold too few
  // rows. Failed orders or quotations block it too, failed chats do not.
  const isKnown = sources.every(({ loading, failed }) => !loading && !failed);

  return (
    <AdminFrame title="Sales funnel">
      <AdminPageHeader
        title="Sales funnel"
        subtitle="From the first message to delivered — and where customers stop. Counted by the day each chat, quotation or order started."
        actions={
          <CsvButton
            file={`zemora-sales-funnel-${days}d-${dhakaDayKey(now)}.csv`}
            csv={() => funnelCsv(rows, hasChats)}
            disabled={!isKnown || rows.length === 0}
          />
        }
      />
      {tabs}
      <WhenLoaded
        of={sources}
        failure="Could not load the orders and quotations."
        skeleton={<LoadingQueue text="Loading…" />}
      >
        <FunnelTiles total={total} hasChats={hasChats} />
        <div className="grid items-start gap-4 lg:grid-cols-2">
          <FunnelStages total={total} hasChats={hasChats} />
          <div className="lg:row-span-2">
            <MoneyLeaks total={total} hasChats={hasChats} />
          </div>
          <AdminCard title="Why orders were cancelled">
            {reasons.length === 0 && <EmptyState text="No cancelled orders in this period." />}
            {reasons.map(({ reason, orders: count }) => (
              <DetailRow key={reason} label={reason} value={count} />
            ))}
          </AdminCard>
        </div>
        <ChannelTable rows={rows} hasChats={hasChats} />
      </WhenLoaded>
    </AdminFrame>
  );
}

/**
 * The open money adds quotations without an order and orders without a payment. A quotation that
 * was ordered no longer counts as open, so one sale is not in both: 10 in open quotations and 100
 * unpaid give 110. Percentages with nothing to divide by show a dash.
 */
const FunnelTiles = ({ total, hasChats }: { total: FunnelCounts; hasChats: boolean }) => (
  <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
    <StatTile
      label="Paid sales"
      value={taka(total.paidBdt)}
      note={`${total.paid} paid of ${total.orders} orders (${percent(total.paid, total.orders)})`}
      color={GREEN.color}
    />
    <StatTile
      label="Chat → order"
      value={hasChats ? percent(total.chatsOrdered, total.chats) : "—"}
      note={
        hasChats
          ? `${total.chatsOrdered} of ${total.chats} new chats ordered`
          : "Needs Inbox access to count chats"
      }
    />
    <StatTile
      label="Quotation → order"
      value={percent(total.quotesOrdered, total.quotes)}
      note={`${total.quotesOrdered} of ${total.quotes} quotations ordered`}
    />
    <StatTile
      label="Money still open"
      value={taka(total.quotesOpenBdt + total.unpaidBdt)}
      note={`Open quotations ${taka(total.quotesOpenBdt)} · unpaid orders ${taka(total.unpaidBdt)}`}
      color={AMBER.color}
    />
  </div>
);
