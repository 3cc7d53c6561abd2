/*
 * Shows one customer in a side drawer: segment, totals, orders, and links to the profile and
 * WhatsApp. It holds no state and loads nothing; the page hands it the orders together with a
 * summary computed from those same orders, so the tiles and the rows agree. It is open for as long
 * as it is rendered, and closing means that the caller stops rendering it.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { formatTakaRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import type { CustomerSummary } from "../../../staff/customers/customer-summary";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { StatTile } from "../../../staff/kit/StatTile";
import { serviceOf } from "../../../staff/orders/on-board";
import { RecordRow } from "../RecordRow";
import { SEGMENT_STYLES } from "./segments";

type CustomerDrawerProps = {
  customer: CustomerSummary;
  /** Newest first. */
  orders: readonly Order[];
  /**
   * The moment, in milliseconds, against which the age of each order is worded.
   */
  now: number;
  /**
   * Must clear the caller's choice of customer, since the drawer has no open state of its own to
   * change.
   */
  onClose: () => void;
};

/** A customer's orders, shown beside the list. */
export function CustomerDrawer({ customer, orders, now, onClose }: CustomerDrawerProps) {
  const { key, name, phone, segment, firstOrderMs, paidOrders, spendBdt, cancelled } = customer;
  // The key is encoded because it can contain characters such as the colon in "phone:", and it has
  // to fit into one part of the path. The cancelled tile takes the risky colour from 1 upwards; at
  // 0 the colour is left undefined. Rows keep the order in which they were passed.
  return (
    <AdminDrawer
      open
      onClose={onClose}
      title={name || "Customer"}
      footer={
        <>
          <Link
            to={consolePaths.customer(encodeURIComponent(key))}
            className={BUTTON_PRIMARY_CLASS}
          >
            Open full profile
          </Link>
          <ActionLink to={whatsappLink(phone)}>WhatsApp {phone}</ActionLink>
        </>
      }
    >
      <p className="flex flex-wrap items-center gap-2">
        <Pill {...SEGMENT_STYLES[segment]} /> Customer since {formatDateTime(firstOrderMs)}
      </p>
      <div className="my-4 grid grid-cols-2 gap-2 sm:grid-cols-3 *:last:max-sm:col-span-2">
        <StatTile label="Paid orders" value={paidOrders} />
        <StatTile label="Spent" value={formatTakaRounded(spendBdt)} />
        <StatTile
          label="Cancelled"
          value={cancelled}
          color={cancelled > 0 ? SEGMENT_STYLES.risky.color : undefined}
        />
      </div>
      <ul className="-mx-4 divide-y divide-line">
        {orders.map((order) => (
          <RecordRow
            key={order.id}
            to={consolePaths.order(order.id)}
            title={order.itemTitle}
            facts={[orderShortRef(order.id), timeAgo(order.createdAt, now)]}
          >
            <KindPill kind={serviceOf(order)} />
            <b>{formatTakaRounded(order.totalBdt)}</b>
            <Pill {...orderStatusStyle(order.status)} />
          </RecordRow>
        ))}
      </ul>
    </AdminDrawer>
  );
}
