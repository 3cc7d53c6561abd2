/*
 * Lists the customer's orders, and scrolls to one of them if the address names it as "order" in
 * its query. The row is marked as well, and the list is asked to be whole so that the row can be
 * found.
 */
import { useEffect } from "react";
import { useSearchParams } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { formatDateTime } from "../../../lib/time-text";
import { normalizeOrderChannel, ORDER_CHANNEL_LABELS } from "../../../order/channels";
import type { Customer360, CustomerOrder } from "../../../staff/customer-record";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { RecordList } from "../RecordList";
import { RecordRow } from "../RecordRow";

/**
 * Shared by the rows and the scrolling, which must agree on the id.
 */
const rowId = (orderId: string): string => `order-${orderId}`;

function cameBy({ channel, source }: CustomerOrder): string {
  // "web" gives "via Website chat". For "website" or no channel the source is shown, such as
  // "staff".
  if (channel && channel !== "website") {
    return `via ${ORDER_CHANNEL_LABELS[normalizeOrderChannel(channel)]}`;
  }
  return source;
}

/** Orders from all channels. */
export function CustomerOrders({ customer: { orders } }: { customer: Customer360 }) {
  const [query] = useSearchParams();
  const wantedId = query.get("order");
  // Runs after the rows are in the document, and again when the orders have been loaded anew.
  useEffect(() => {
    if (!wantedId || orders.length === 0) return;
    // Null if the order isn't among this customer's rows, and then nothing scrolls.
    const row = document.getElementById(rowId(wantedId));
    row?.scrollIntoView({ behavior: "smooth", block: "center" });
  }, [wantedId, orders]);

  // Kinds other than auction and shop are shown as proxy.
  return (
    <RecordList
      title={`Orders (${orders.length})`}
      empty={orders.length === 0 && "No orders yet."}
      isWhole={wantedId !== null}
    >
      {orders.map((order) => (
        <RecordRow
          key={order.id}
          id={rowId(order.id)}
          isMarked={order.id === wantedId}
          to={consolePaths.order(order.id)}
          title={`#${order.ref} · ${order.title || "—"}`}
          facts={[
            formatDateTime(order.createdAtMs),
            order.trxId && `TrxID ${order.trxId}`,
            cameBy(order),
          ]}
        >
          <KindPill kind={["auction", "shop"].includes(order.kind) ? order.kind : "proxy"} />
          <b>{taka(order.totalBdt)}</b>
          <Pill {...orderStatusStyle(order.status)} />
        </RecordRow>
      ))}
    </RecordList>
  );
}
