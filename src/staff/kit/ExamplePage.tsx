/*
 * A sample staff page with status tabs, two figures, a table and a drawer for one order. The
 * address hooks hold the chosen tab and the id of the open order; the rows come from
 * `useExampleOrders`, and the rest is derived from these on each render. Opening a row only sets
 * the id, which finds the order, which in turn opens the drawer.
 */
import { useAddressChoice, useAddressText } from "../../base/address-choices";
import { formatTakaRounded } from "../../lib/money";
import { Table } from "../../widgets/Table";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { ActionButton } from "./ActionButton";
import { AdminDrawer } from "./AdminDrawer";
import { AdminPageHeader } from "./AdminPageHeader";
import { DetailRow } from "./DetailRow";
import { useExampleOrders } from "./example-orders";
import { orderStatusStyle } from "./order-status";
import { KindPill, Pill } from "./Pill";
import { SegmentedTabs } from "./SegmentedTabs";
import { StatTile } from "./StatTile";

/**
 * Each key is compared with an order's `status`, so it must match that status exactly or its tab
 * stays empty.
 */
const TABS = [
  { key: "awaiting_bkash_confirmation", label: "Waiting" },
  { key: "confirmed", label: "Paid" },
  { key: "refunded", label: "Refunded" },
];

export function ExamplePage() {
  const orders = useExampleOrders();
  const [tab, setTab] = useAddressChoice(
    "tab",
    TABS.map(({ key }) => key),
  );
  const [openId, setOpenId] = useAddressText("o");
  // Searches all rows, not only those of the tab, so the drawer stays open when its order moves to
  // another status. An id that matches no row, such as "" after closing, gives undefined and keeps
  // the drawer shut.
  const open = orders.rows.find(({ id }) => id === openId);

  const shown = orders.rows.filter(({ status }) => status === tab);
  // Follows the tab: orders of 300 and 200 give 500, and a tab without orders gives 0.
  const total = shown.reduce((sum, order) => sum + order.total, 0);

  // The drawer's title and rows are built even while no order is open, hence `?.` and `?? 0` on
  // `open`.
  return (
    <div className="space-y-4">
      <AdminPageHeader
        title="Payments"
        subtitle="Check what came in, then approve."
        actions={<ActionButton onClick={orders.retry}>Refresh</ActionButton>}
      />
      <div className="grid grid-cols-2 gap-2 md:grid-cols-4">
        <StatTile label="Orders" value={shown.length} />
        <StatTile label="Together" value={formatTakaRounded(total)} note="without delivery" />
      </div>
      <SegmentedTabs value={tab} onChange={setTab} options={TABS} />
      <WhenLoaded of={orders}>
        <Table
          rows={shown}
          rowKey={(order) => order.id}
          empty="No order is here."
          onOpen={({ id }) => setOpenId(id)}
          columns={[
            { head: "Order", cell: (order) => order.id },
            { head: "Service", cell: (order) => <KindPill kind={order.kind} /> },
            { head: "Status", cell: (order) => <Pill {...orderStatusStyle(order.status)} /> },
            { head: "Total", cell: (order) => formatTakaRounded(order.total), number: true },
          ]}
        />
      </WhenLoaded>
      <AdminDrawer
        open={open !== undefined}
        onClose={() => setOpenId("")}
        title={`Order ${open?.id}`}
        footer={
          <ActionButton primary busyText="Approving…" onClick={() => open?.approve()}>
            Approve payment
          </ActionButton>
        }
      >
        <DetailRow label="Buyer" value={open?.buyer} />
        <DetailRow label="Total" value={formatTakaRounded(open?.total ?? 0)} strong />
      </AdminDrawer>
    </div>
  );
}
