/*
 * Shows the owners' page for older shop requests: tiles with counts, status tabs, a table, and a
 * drawer for the request being worked on. One live query feeds them all, so a saved step returns
 * through it and updates counts, row and drawer without a reload. The tab and the open request are
 * kept in the address, which lets a link lead straight to a request. Steps started in the drawer
 * come back as promises of a message, and the page holds that message and decides where it
 * appears.
 */
import { orderBy, query } from "firebase/firestore";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { formatTaka } from "../../../lib/money";
import { useShopJpyRate } from "../../../older/shop-jpy-rate";
import {
  type ShopRequest,
  shopRequestStyle,
  shopRequests,
  toShopRequest,
} from "../../../older/shop-request";
import { useZemoraNumber } from "../../../older/use-zemora-number";
import { orderShortRef } from "../../../order/order-ref";
import { useLiveQuery } from "../../../platform/live";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { StatTile } from "../../../staff/kit/StatTile";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { HighValue } from "./HighValue";
import { RequestDrawer } from "./RequestDrawer";
import { isShown, requestTimeAgo, SHOP_ORDER_FILTERS, TILES } from "./request-list";

/**
 * Built once outside the component, so each render hands the hook the same query object. Firestore
 * leaves documents without a createdAt field out of such an ordering.
 */
const newest = query(shopRequests, orderBy("createdAt", "desc"));

/**
 * A function of now, because the Age column must be worked out again as time passes.
 */
const columnsAt = (now: number): Column<ShopRequest>[] => [
  {
    head: "Order",
    cell: (request) => (
      <span className="flex flex-wrap items-center gap-1.5">
        🛒 {orderShortRef(request.id)} <HighValue request={request} />
      </span>
    ),
  },
  {
    head: "Product",
    cell: ({ productName }) => <span className="wrap-anywhere">{productName}</span>,
  },
  {
    head: "Customer",
    cell: ({ customerName, customerPhone }) => (
      <span className="wrap-anywhere">
        {customerName}
        <span className="block whitespace-nowrap text-console-muted text-xs">{customerPhone}</span>
      </span>
    ),
  },
  {
    head: "Total",
    number: true,
    // A total of 0 reads as "Not quoted", just like null.
    cell: ({ totalAmountBdt }) => (totalAmountBdt ? formatTaka(totalAmountBdt) : "Not quoted"),
  },
  { head: "Status", cell: ({ status }) => <Pill {...shopRequestStyle(status)} /> },
  { head: "Age", cell: (request) => requestTimeAgo(request, now) },
];

/** Owners quote older shop requests and manage them until delivery. */
export function ShopOrders() {
  const requests = useLiveQuery(newest, toShopRequest, { tag: "[ShopOrders]" });
  const zemoraNumber = useZemoraNumber();
  const rate = useShopJpyRate();
  const now = useNow();
  const [{ filter }, choose] = useAddressChoices({ filter: "all" });
  // An empty text means that no drawer is open; closing the drawer writes that.
  const [openId, setOpenId] = useAddressText("request");
  const [message, report] = useDeskMessage();
  // Looks through all rows, not just those of the chosen tab, so the drawer stays open when a step
  // moves its request out of the tab. An unknown id finds nothing and leaves the drawer closed.
  const open = requests.rows.find(({ id }) => id === openId);

  // This one element goes either into the page or into the drawer, depending on whether a request
  // is open, so a message never shows twice.
  const notice = <DeskNotice message={message} onClose={() => report(null)} />;
  // The tiles count the whole list regardless of the tab. While it loads or after it failed they
  // show a dash, since a 0 would look like a real count.
  return (
    <AdminFrame title="Shop Orders">
      <AdminPageHeader
        title="Shop Orders"
        subtitle="Zemora Shop — Japan to Bangladesh shopping service"
      />
      <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
        {TILES.map(({ label, counts }) => (
          <StatTile
            key={label}
            label={label}
            value={
              requests.loading || requests.failed
                ? "–"
                : requests.rows.filter((request) => counts(request, now)).length
            }
          />
        ))}
      </div>
      <SegmentedTabs
        label="Status"
        value={filter}
        options={SHOP_ORDER_FILTERS}
        onChange={(next) => choose({ filter: next })}
      />
      {!open && notice}
      <WhenLoaded of={requests} skeleton={<LoadingQueue />}>
        <Table
          rows={requests.rows.filter((request) => isShown(request, filter))}
          rowKey={({ id }) => id}
          columns={columnsAt(now)}
          onOpen={({ id }) => {
            // Clears the last result first; otherwise the drawer would open with a message about
            // another request.
            report(null);
            setOpenId(id);
          }}
          empty="No orders in this category"
        />
      </WhenLoaded>
      {open && (
        <RequestDrawer
          request={open}
          zemoraNumber={zemoraNumber}
          rate={rate}
          notice={notice}
          onStep={async (step) => report(await step)}
          onClose={() => setOpenId("")}
        />
      )}
    </AdminFrame>
  );
}
