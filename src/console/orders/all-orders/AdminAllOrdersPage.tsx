/*
 * Shows staff every order that fits the filters, with tabs, bulk actions, a CSV export and a
 * drawer for one order. The filters and the open order's id live in the page address; the filters
 * and a row count form the request, and its answer supplies the rows, the totals and the tabs.
 * Selected ids are kept here and handed to both the table and the bulk bar, so the two agree.
 * Without the right to manage, there is no bulk bar and the table gets null instead of a
 * selection.
 */
import { useMemo, useState } from "react";
import { useSellerNames } from "../../../account/live-people";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { uniqueById } from "../../../lib/unique-by-id";
import { useV4Order } from "../../../order/live-orders";
import { useOpenOrders } from "../../../order/staff-orders";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { callOperation } from "../../../platform/operations";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EXPORT, ExportButton } from "../../../staff/kit/ExportButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import {
  ALLOWED_ORDER_FILTERS,
  DEFAULT_ORDER_FILTERS,
  isFiltered,
} from "../../../staff/orders/order-filters";
import { useAnsweredView, useRowCount } from "../../../staff/orders/use-row-count";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OrderBulkBar } from "./OrderBulkBar";
import { OrderFilters } from "./OrderFilters";
import { OrderSummaryDrawer } from "./OrderSummaryDrawer";
import { OrderTable } from "./OrderTable";

const NOBODY: ReadonlySet<string> = new Set();
/**
 * One shared object, so that orders keeps its identity between renders without an answer and the
 * memo below isn't recomputed each time.
 */
const NO_ORDERS = { orders: [], found: 0, valueBdt: 0, tabs: [] };

export function AdminAllOrdersPage() {
  const { canManage } = useSectionAccess("marketplace");
  const sellerName = useSellerNames();
  const now = useNow();
  const [filters, change] = useAddressChoices(DEFAULT_ORDER_FILTERS, ALLOWED_ORDER_FILTERS);
  // Stands for the filters by content: two separate filter objects with equal values give the same
  // string.
  const wanted = JSON.stringify(filters);
  const { count, onEnd } = useRowCount(wanted);
  // The count comes from useRowCount, which also supplies the onEnd handler that the table
  // receives.
  const answer = useOrderAnswer("listOrders", { ...filters, count });
  const { orders, found, valueBdt, tabs } = answer.value ?? NO_ORDERS;
  const view = useAnsweredView(wanted, answer.isCurrent);
  // Joined with the listed orders for the bulk bar, as the label button there is given more orders
  // than the selected ones.
  const { rows: openOrders } = useOpenOrders();

  const [pickedIds, setPickedIds] = useState(NOBODY);
  // Keeps the list's order, not the order of ticking. Its length drives the check that follows:
  // with A and B ticked and only B still listed, 1 < 2 cuts the set to B, then 1 < 1 is false and
  // the updates during render stop. An empty list, as when there is no answer, empties the
  // selection too.
  const picked = useMemo(
    () => (pickedIds.size > 0 ? orders.filter(({ id }) => pickedIds.has(id)) : []),
    [orders, pickedIds],
  );
  // Deselect orders that have left the list: staff can't see them any more.
  if (picked.length < pickedIds.size) setPickedIds(new Set(picked.map(({ id }) => id)));
  const [openId, setOpenId] = useAddressText("o");
  const chosen = useV4Order(openId).value;
  // The separately read order comes first, so the drawer stays open when a filter or a status
  // change takes the order out of the list. The list's row fills in while that read has no value.
  const open = chosen ?? orders.find(({ id }) => id === openId);

  // The UTC day as year-month-day, used in the file names of the full export and of the export of
  // selected orders.
  const today = new Date(now).toISOString().slice(0, 10);

  return (
    <AdminFrame title="All Orders">
      <AdminPageHeader
        title="All Orders"
        subtitle="Every Zem Shop, Zem Proxy and Zem Auction order in one place. Click an order for the details, packing slip and buyer contact."
        actions={
          <ExportButton
            fileName={`zemora-orders-${today}.csv`}
            disabled={found === 0}
            load={() => callOperation("listOrdersAsCsv", filters, EXPORT)}
          >
            Export CSV ({found})
          </ExportButton>
        }
      />
      <OrderFilters filters={filters} onChange={change} />
      <WhenLoaded of={answer} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <SegmentedTabs
          label="Orders"
          value={filters.group}
          onChange={(group) => change({ group })}
          options={tabs}
        />
        {canManage && (
          <OrderBulkBar
            picked={picked}
            all={uniqueById([...orders, ...openOrders])}
            today={today}
            onClear={() => setPickedIds(NOBODY)}
          />
        )}
        <OrderTable
          orders={orders}
          found={found}
          valueBdt={valueBdt}
          view={view}
          isFiltered={isFiltered(filters)}
          now={now}
          sellerName={sellerName}
          pickedIds={canManage ? pickedIds : null}
          onPick={setPickedIds}
          onOpen={setOpenId}
          onEnd={onEnd}
        />
      </WhenLoaded>
      {open && (
        <OrderSummaryDrawer
          key={open.id}
          order={open}
          canManage={canManage}
          sellerName={sellerName}
          onClose={() => setOpenId("")}
        />
      )}
    </AdminFrame>
  );
}
