import { useDeferredValue, useEffect, useMemo, useState } from "react";
import { useSellerNames } from "../../../account/live-people";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { downloadCsv } from "../../../lib/download";
import { useNow } from "../../../lib/hooks";
import { useOrdersSince } from "../../../order/staff-orders";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import {
  ALLOWED_ORDER_FILTERS,
  DEFAULT_ORDER_FILTERS,
  firstMoment,
  ordersToShow,
} from "../../../staff/orders/order-filters";
import { orderSearch } from "../../../staff/orders/order-list";
import { ordersToCsv } from "../../../staff/orders/orders-csv";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OrderBulkBar } from "./OrderBulkBar";
import { OrderFilters } from "./OrderFilters";
import { OrderSummaryDrawer } from "./OrderSummaryDrawer";
import { OrderTable } from "./OrderTable";

const NOBODY: ReadonlySet<string> = new Set();

export function AdminAllOrdersPage() {
  const { canManage } = useSectionAccess("marketplace");
  const sellerName = useSellerNames();
  const now = useNow();
  const [filters, change] = useAddressChoices(DEFAULT_ORDER_FILTERS, ALLOWED_ORDER_FILTERS);
  const orders = useOrdersSince(firstMoment(filters.days, now));
  const { rows } = orders;
  // Typing stays fast; the list follows a moment later.
  const wanted = useDeferredValue(filters);
  const { found, valueBdt, tabs } = useMemo(
    () => ordersToShow(rows, wanted, now),
    [rows, wanted, now],
  );
  useEffect(() => orderSearch.prepare(rows), [rows]);

  const [pickedIds, setPickedIds] = useState(NOBODY);
  const picked = useMemo(
    () => (pickedIds.size > 0 ? found.filter(({ id }) => pickedIds.has(id)) : []),
    [found, pickedIds],
  );
  // Deselect orders that have left the list: staff can't see them any more.
  if (picked.length < pickedIds.size) setPickedIds(new Set(picked.map(({ id }) => id)));
  const [openId, setOpenId] = useAddressText("o");
  const open = openId && rows.find(({ id }) => id === openId);

  const today = new Date(now).toISOString().slice(0, 10);

  return (
    <AdminFrame title="All Orders">
      <AdminPageHeader
        title="All Orders"
        subtitle="Every Zem Shop, Zem Proxy and Zem Auction order in one place. Click an order for the details, packing slip and buyer contact."
        actions={
          <Button
            disabled={found.length === 0}
            onClick={() => downloadCsv(`zemora-orders-${today}.csv`, ordersToCsv(found))}
          >
            Export CSV ({found.length})
          </Button>
        }
      />
      <OrderFilters filters={filters} onChange={change} />
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <SegmentedTabs
          label="Orders"
          value={filters.group}
          onChange={(group) => change({ group })}
          options={tabs}
        />
        {canManage && (
          <OrderBulkBar
            picked={picked}
            all={rows}
            today={today}
            onClear={() => setPickedIds(NOBODY)}
          />
        )}
        <OrderTable
          found={found}
          valueBdt={valueBdt}
          hasOrders={rows.length > 0}
          view={wanted}
          now={now}
          sellerName={sellerName}
          pickedIds={canManage ? pickedIds : null}
          onPick={setPickedIds}
          onOpen={setOpenId}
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
