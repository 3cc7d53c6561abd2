/*
 * Shows a month's orders with their real costs and profit, together with the expenses of that
 * month. The month, the tab and the open order are kept in the address. Orders and proxy requests
 * are merged into the orders of the month, which are joined with the entered costs and the market
 * rate to give the rows. Tiles, table, CSV file and drawer all work from these rows, so they can't
 * disagree.
 */
import { useMemo } from "react";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { NO_COSTS } from "../../../order/costs";
import { useOrdersSince } from "../../../order/staff-orders";
import { useProxyRequestsSince } from "../../../proxy/live-requests";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CsvButton } from "../../../staff/kit/CsvButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { LedgerTable, rateText } from "./LedgerTable";
import { LedgerTiles } from "./LedgerTiles";
import { ledgerCsv } from "./ledger-csv";
import {
  endOfMonth,
  isMonth,
  ledgerRows,
  monthKey,
  ordersOfMonth,
  startOfMonth,
  sumLedger,
} from "./ledger-month";
import { nextIncomplete } from "./ledger-row";
import { useMarketRate, useRealCosts } from "./live-costs";
import { useExpenses } from "./live-expenses";
import { MonthChoice } from "./MonthChoice";
import { MonthlyExpenses } from "./MonthlyExpenses";
import { RealCostsDrawer } from "./RealCostsDrawer";

/**
 * The tab narrows the table alone: the tiles and the CSV file get all rows of the month.
 */
const SHOWN = ["counted", "all"] as const;

export function AdminTaliKhataPage() {
  const { isMaster } = useSectionAccess("marketplace");
  // The ledger is a component of its own so that its hooks, and with them the reading of orders
  // and costs, don't run for anyone else.
  return (
    <AdminFrame title="Tali khata">
      {isMaster ? <Ledger /> : <p>Only a master admin can open the tali khata.</p>}
    </AdminFrame>
  );
}

function Ledger() {
  const thisMonth = monthKey(useNow());
  // An empty month means the current one, so an address without a month moves on with the
  // calendar.
  const [chosen, choose] = useAddressChoices(
    { month: "", show: "counted" as (typeof SHOWN)[number] },
    { show: SHOWN },
  );
  // The address can be edited by hand. A text that isn't a month falls back to the current month
  // instead of reaching the date functions below.
  const month = isMonth(chosen.month) ? chosen.month : thisMonth;
  const from = startOfMonth(month);
  const [openId, setOpenId] = useAddressText("o");

  // Request the small record first, so that it doesn't wait for thousands of orders.
  const marketRate = useMarketRate();
  const expenses = useExpenses(month);
  // The costs are split from their loading state, so that the state can stand in the list of
  // sources below.
  const { costs, ...costState } = useRealCosts(from);
  const requests = useProxyRequestsSince(from);
  // Orders are requested up to the end of the month, but proxy requests only from its start. That
  // is why ordersOfMonth needs the month as well.
  const orders = useOrdersSince(from, endOfMonth(month));

  // Kept between renders, because the clock renders this component again without new data. The
  // rows below depend on this list staying the same object.
  const ofMonth = useMemo(
    () => ordersOfMonth(orders.rows, requests.rows, month),
    [orders.rows, requests.rows, month],
  );
  const rows = useMemo(
    () => ledgerRows(ofMonth, costs, marketRate.value),
    [ofMonth, costs, marketRate.value],
  );
  // The expenses are left out on purpose: the ledger stays usable while they load or fail, and the
  // net profit tile and the expenses card show that state themselves.
  const sources = [orders, requests, costState, marketRate];
  // Guards against half-loaded data: the CSV button stays disabled until all sources are there,
  // and a rate that is still loading isn't reported as missing.
  const isKnown = sources.every(({ loading, failed }) => !loading && !failed);
  // Searched among this month's orders only. If the address names an order of another month,
  // nothing is found and the drawer stays closed.
  const order = ofMonth.find(({ id }) => id === openId);
  // The drawer needs both the order and its row, and is keyed by the order's id, so going on to
  // the next order starts it with fresh state.
  const row = rows.find(({ id }) => id === openId);

  return (
    <>
      <AdminPageHeader
        title="Tali khata"
        subtitle={
          <>
            Profit and loss for every order. Item cost uses the market (Google) rate of the order
            day with no 4% added; what Zemora earns from its own rate shows as FX gain.
            {marketRate.value !== null &&
              ` Today's market rate: ¥1 = ৳${rateText(marketRate.value)}.`}
            {isKnown && marketRate.value === null && " There is no stored market rate."}
          </>
        }
        actions={
          <>
            <MonthChoice month={month} onChange={(next) => choose({ month: next })} />
            <CsvButton
              file={`zemora-tali-khata-${month}.csv`}
              csv={() => ledgerCsv(rows)}
              disabled={!isKnown}
            />
          </>
        }
      />
      <WhenLoaded
        of={sources}
        failure="Could not load the orders and their costs."
        skeleton={<LoadingQueue text="Loading orders…" />}
      >
        <LedgerTiles sums={sumLedger(rows)} expenses={expenses} />
        <div className="flex flex-wrap items-center justify-between gap-2">
          <h2 className="text-base text-console-heading">Orders in {month}</h2>
          <SegmentedTabs
            label="Which orders"
            value={chosen.show}
            onChange={(show) => choose({ show })}
            options={[
              { key: "counted", label: "Paid" },
              { key: "all", label: "All, incl. unpaid" },
            ]}
          />
        </div>
        <LedgerTable
          rows={chosen.show === "all" ? rows : rows.filter(({ counted }) => counted)}
          onOpen={setOpenId}
        />
        {order && row && (
          <RealCostsDrawer
            key={order.id}
            order={order}
            row={row}
            costs={costs.get(order.id) ?? NO_COSTS}
            others={nextIncomplete(rows, order.id)}
            onOpen={setOpenId}
            onClose={() => setOpenId("")}
          />
        )}
      </WhenLoaded>
      <MonthlyExpenses month={month} expenses={expenses} />
    </>
  );
}
