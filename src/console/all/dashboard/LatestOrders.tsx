/*
 * Shows the first few orders in a table, with totals in the chosen currency and a link to each
 * order's page. It doesn't sort: the caller must pass the newest first. The service pill follows
 * from the order's kind, and the status pill from `orderStatusPill`, which mixes the label for
 * customers with console colours. Without any orders, the panel offers two ways to get something
 * to sell.
 */
import { Link } from "react-router";
import { consolePaths, sellerPaths } from "../../../base/paths";
import { ownValue } from "../../../lib/records";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isHeldForCustoms } from "../../../order/payable-orders";
import { isAt, V4_ORDER_STATUS_LABELS, WITH_COURIER_STATUSES } from "../../../order/status";
import { orderStatusStyle, orderStyle, type PillStyle } from "../../../staff/kit/order-status";
import { Pill } from "../../../staff/kit/Pill";
import { customerPageOf } from "../../orders/rules/customer-page";
import { DashboardPanel, EmptyLine, PanelLink } from "./DashboardPanel";
import { agoText } from "./dashboard-time";
import { serviceStyle } from "./service-styles";
import type { MoneyFormat } from "./view-choices";

/** The label that customers see, with the console's colours. */
function orderStatusPill(order: Order): PillStyle {
  const { status } = order;
  // Checked before the status, because a customs hold replaces the whole pill, label included.
  if (isHeldForCustoms(order)) return orderStyle(order);
  // All statuses with the courier share the colours of “processing”, but each keeps its own label
  // below.
  const isOnTheWay = isAt(WITH_COURIER_STATUSES, { status });
  // The spread comes first so that `label` replaces the one from the console's style. A status
  // without an English label shows its raw value rather than an empty pill.
  return {
    ...orderStatusStyle(isOnTheWay ? "processing" : status),
    label: ownValue(V4_ORDER_STATUS_LABELS, status)?.en ?? status,
  };
}

/**
 * With 20 orders, those at index 0 to 7 are shown; the rest are reached through the link to all
 * orders.
 */
export const SHOWN_ORDERS = 8;

type LatestOrdersProps = { orders: readonly Order[]; money: MoneyFormat; now: number };

/**
 * Must stay in the same order as the cells of a row below; a new column needs a change in both
 * places. The names are also the React keys, so they must differ.
 */
const COLUMNS = ["Order", "Service", "Buyer", "Total", "Status", "When"];

/**
 * An empty list may also mean that the orders are still on their way. `EmptyLine` covers this by
 * showing “Loading…” while the console loads. An empty buyer name is shown as “Guest”.
 */
export const LatestOrders = ({ orders, money, now }: LatestOrdersProps) => (
  <DashboardPanel
    title="Latest orders"
    aside={<PanelLink to={consolePaths.allOrders}>All orders</PanelLink>}
  >
    {orders.length === 0 ? (
      <EmptyLine>
        No marketplace orders yet. To have something to sell,{" "}
        <Link to={consolePaths.dailyItems} className="underline">
          add an item from Japan
        </Link>{" "}
        or{" "}
        <Link to={sellerPaths.home} className="underline">
          open a store of your own
        </Link>
        .
      </EmptyLine>
    ) : (
      <div className="overflow-x-auto">
        <table className="w-full min-w-[36rem] md:min-w-[44rem] text-left text-sm">
          <thead className="text-white/60 text-xs">
            <tr>
              {COLUMNS.map((column) => (
                <th key={column} className="py-2 pr-4 font-medium">
                  {column}
                </th>
              ))}
            </tr>
          </thead>
          <tbody className="divide-y divide-white/10">
            {orders.slice(0, SHOWN_ORDERS).map((order) => {
              // `color` must be a hex colour of six digits, since `33` is appended as its opacity:
              // 51 of 255, or 20%. The text has its own colour, to be read on that pale ground.
              const { label, color, text } = serviceStyle(order.kind);
              return (
                <tr key={order.id}>
                  <td className="min-w-36 max-w-36 py-2 pr-4 md:max-w-80">
                    <Link to={customerPageOf(order)} className="block hover:underline">
                      <span className="line-clamp-1 font-semibold">{order.itemTitle}</span>
                      <span className="font-mono text-white/60 text-xs">
                        {orderShortRef(order.id)}
                      </span>
                    </Link>
                  </td>
                  <td className="pr-4">
                    <Pill label={label} bg={`${color}33`} color={text} />
                  </td>
                  <td className="max-w-32 pr-4 md:max-w-52">
                    <span className="line-clamp-2">{order.buyerName || "Guest"}</span>
                  </td>
                  <td className="whitespace-nowrap pr-4 font-semibold tabular-nums">
                    {money(order.totalBdt)}
                  </td>
                  <td className="pr-4">
                    <Pill {...orderStatusPill(order)} />
                  </td>
                  <td className="whitespace-nowrap text-white/60">
                    {agoText(order.createdAt, now)}
                  </td>
                </tr>
              );
            })}
          </tbody>
        </table>
      </div>
    )}
  </DashboardPanel>
);
