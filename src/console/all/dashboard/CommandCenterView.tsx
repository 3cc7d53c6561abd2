/*
 * Lays out the staff dashboard from one `data` object handed in by the parent. The desk is read
 * from the address, and service, date range and currency come from `useAddressChoice`. The queue
 * tiles are built first, because the waiting totals are taken from them; those totals and the
 * number of act-now items then go to the head panel. A member who may not open the page of all
 * orders gets a shorter layout with the head, any tiles and a list of pages.
 */
import { useMemo } from "react";
import { useLocation } from "react-router";
import { useAddressChoice } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import type { BidRequest } from "../../../japan-bids/bid-request";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { ordersToRefund } from "../../../order/refunds-due";
import type { LiveState } from "../../../platform/live";
import type { ProxyRequest } from "../../../proxy/request";
import type { QuoteLead } from "../../../quotation/quote-lead";
import type { ServiceState } from "../../../staff/operations";
import type { SalesDay } from "../../../staff/orders/daily-sales";
import { isPaymentToCheck } from "../../../staff/orders/on-board";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { AdminBadgeCounts } from "../../counts";
import { deskByKey } from "../../desks";
import { ActNowPanel } from "./ActNowPanel";
import { actNowItems } from "./act-now";
import { ChartPanel } from "./ChartPanel";
import { DeskDay } from "./DeskDay";
import { dailyTrend, shownServices } from "./daily-trend";
import { FunnelPanel } from "./FunnelPanel";
import { HeadPanel } from "./HeadPanel";
import { KeyNumberTile } from "./KeyNumberTile";
import { keyNumbers } from "./key-numbers";
import { LatestOrders } from "./LatestOrders";
import { OutsideTools } from "./OutsideTools";
import { QueueTiles } from "./QueueTiles";
import { activeQueues, type OwedPayouts, queueTiles } from "./queue-tiles";
import { RecentActions } from "./RecentActions";
import type { AdminLogEntry } from "./use-dashboard-records";
import {
  CURRENCY_OPTIONS,
  moneyFormatFor,
  RANGE_OPTIONS,
  SERVICE_FILTER_OPTIONS,
  valuesOf,
} from "./view-choices";
import { WaitingForQuote } from "./WaitingForQuote";
import { YourPages } from "./YourPages";

type CommandCenterData = {
  adminName: string;
  isMaster: boolean;
  counts: AdminBadgeCounts;
  isCounting: boolean;
  /** The latest and those that aren't finished, newest first. */
  orders: readonly Order[];
  /** Of the last 60 days. */
  sales: LiveState & { value: readonly SalesDay[] | null };
  proxyRequests: readonly ProxyRequest[];
  bids: readonly BidRequest[];
  leads: readonly QuoteLead[];
  activity: readonly AdminLogEntry[];
  payouts: OwedPayouts;
  /** Accounts that customers can't pay to yet. */
  unpayable: readonly string[];
  /** Outside services that don't work. */
  broken: readonly ServiceState[];
  liveSellers: number;
  /** Taka per Yen. */
  liveRate: number;
  /**
   * One clock reading for the whole page. The head, funnel, quote, order and action panels get
   * this same number, so their times can't disagree within a render.
   */
  now: number;
  mayOpen: (path: string) => boolean;
};

/**
 * Matched by position with `trends` and with the first two tiles from `keyNumbers`. Later tiles
 * get undefined for both trend and colour and so draw no line. Moving the tiles in `keyNumbers`
 * would put a line under the wrong figure.
 */
const TREND_COLORS = ["#60A5FA", "#4ADE80"];

/**
 * Kept outside the component so that it is the same array on each render. A fresh `[]` would make
 * the memo for `shown` run again every time while there are no sales.
 */
const NO_SALES: readonly SalesDay[] = [];

const PAGE_CLASS = "grid grid-cols-1 gap-4 px-3 pb-6 text-white";

export function CommandCenterView({ data }: { data: CommandCenterData }) {
  const { leads, orders, liveRate, now } = data;
  // `FunnelPanel` stands outside `WhenLoaded` and gets the sales even while their value is null,
  // so it needs an array here.
  const sales = data.sales.value ?? NO_SALES;
  // `get` gives null when the address has no desk, and the result is used without a check, so
  // `deskByKey` has to return a desk for null too.
  const desk = deskByKey(new URLSearchParams(useLocation().search).get("desk"));
  const [service, setService] = useAddressChoice("service", valuesOf(SERVICE_FILTER_OPTIONS));
  const [days, setDays] = useAddressChoice("days", valuesOf(RANGE_OPTIONS), 14);
  const [currency, setCurrency] = useAddressChoice("currency", valuesOf(CURRENCY_OPTIONS));

  const money = useMemo(() => moneyFormatFor(currency, liveRate), [currency, liveRate]);
  const services = useMemo(() => shownServices(service), [service]);
  // Keeps the last entries, so the newest day must be at the end. With 60 days and a range of 14,
  // entries 46 to 59 remain; a shorter list is kept whole. A range of 0 would keep every day, as
  // `slice(-0)` starts at the beginning.
  const shown = useMemo(() => sales.slice(-days), [sales, days]);
  const trends = [dailyTrend(shown, services, "orders"), dailyTrend(shown, services, "paidBdt")];

  // Summed over all the given orders. The service and range filters don't change it.
  const toCheckBdt = dueOf(orders.filter(isPaymentToCheck));
  // `data` is spread first, so the values named after it win if a name occurs twice.
  const tiles = queueTiles({ ...data, desk, toCheckBdt, money });
  // Worked out once for both the head panel and the key numbers, so that they state the same
  // totals.
  const waiting = activeQueues(tiles, desk);
  // Refunds become act-now items for masters only; others pass on an empty list.
  const toRefund = data.isMaster ? ordersToRefund(orders) : [];
  const items = actNowItems({ ...data, toRefund, desk });

  const head = (
    <HeadPanel {...data} desk={desk} due={items.length} waiting={waiting} rate={liveRate} />
  );
  // Members without access to the marketplace would see zeros everywhere.
  if (!data.mayOpen(consolePaths.allOrders)) {
    // All hooks have run above this early return, so their order is the same for both layouts.
    // Here the tiles panel is left out when it has no tiles, while the full page shows it
    // regardless.
    return (
      <div className={PAGE_CLASS}>
        {head}
        {tiles.length > 0 && <QueueTiles tiles={tiles} />}
        <YourPages />
      </div>
    );
  }
  // The date range reaches only the key numbers and the charts: the funnel gets the uncut `sales`.
  // `keyNumbers` also gets the uncut list, together with `days`, while the chart and trend lines
  // get the cut one. The currency goes further, through `money`, to the queue tiles and the latest
  // orders.
  return (
    <div className={PAGE_CLASS}>
      {head}
      <div className="grid grid-cols-1 gap-4 xl:grid-cols-[2fr_3fr]">
        <ActNowPanel items={items} />
        <QueueTiles tiles={tiles} />
      </div>
      <DeskDay desk={desk} />
      <div className="flex flex-wrap gap-2">
        <RadioGroup
          onDark
          aria-label="Service"
          value={service}
          options={SERVICE_FILTER_OPTIONS}
          onChange={setService}
        />
        <RadioGroup
          onDark
          aria-label="Date range"
          value={days}
          options={RANGE_OPTIONS}
          onChange={setDays}
        />
        <RadioGroup
          onDark
          aria-label="Currency"
          value={currency}
          options={CURRENCY_OPTIONS}
          onChange={setCurrency}
        />
      </div>
      <WhenLoaded
        of={data.sales}
        skeleton={<div className="min-h-154 rounded-2xl border border-white/10 bg-white/5" />}
        failure="The sales could not be read."
      >
        <section aria-label="Key numbers" className="grid grid-cols-2 gap-3 xl:grid-cols-5">
          {keyNumbers({ orders, sales, service, days, money, waiting }).map((tile, index) => (
            <KeyNumberTile
              key={tile.label}
              {...tile}
              trend={trends[index]}
              trendColor={TREND_COLORS[index]}
            />
          ))}
        </section>
        <ChartPanel sales={shown} services={services} currency={currency} money={money} />
      </WhenLoaded>
      <div className="grid grid-cols-1 gap-4 lg:grid-cols-2 xl:grid-cols-3">
        <FunnelPanel leads={leads} sales={sales} now={now} />
        <WaitingForQuote requests={data.proxyRequests} now={now} />
        <OutsideTools liveSellers={data.liveSellers} />
      </div>
      <LatestOrders orders={orders} money={money} now={now} />
      {data.isMaster && <RecentActions entries={data.activity} now={now} />}
    </div>
  );
}
