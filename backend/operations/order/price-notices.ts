import { formatTakaRounded } from "../../../src/lib/money";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import type { News } from "../account/tell";
import { nameInNews } from "./name-in-news";
import { forBuyer, forSeller, send } from "./notices";

/** What has become of an unpaid order's price; null when nothing has. */
function newsOf(order: Order, before: Order): string | null {
  if (before.customsCheck === "pending" && order.customsCheck === "confirmed") {
    const customs = order.customsBdt
      ? `the customs are ${formatTakaRounded(order.customsBdt)}`
      : "there are no customs to pay";
    return `${customs}. You can pay now`;
  }
  const isAdjusted = order.priceAdjustments.length > before.priceAdjustments.length;
  const isUndone = order.undoLog.length > before.undoLog.length;
  return isAdjusted && !isUndone ? `the new total is ${formatTakaRounded(order.totalBdt)}` : null;
}

/** A seller reads what another price leaves. */
const newsForSeller = (order: Order, before: Order): News[] =>
  order.sellerPayoutBdt === before.sellerPayoutBdt
    ? []
    : [
        forSeller(order, {
          type: "order_updated",
          body: `${order.itemTitle}: the buyer pays ${formatTakaRounded(order.totalBdt)} now, and you get ${formatTakaRounded(order.sellerPayoutBdt)}.`,
        }),
      ];

/** Tells of what there is to pay, once the customs are known or staff have changed the price. */
export function notifyOfPrice(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  if (!before || !isAt(UNPAID_ORDER_STATUSES, order)) return;
  const known = toOrder(id, before);
  const news = newsOf(order, known);
  if (!news) return;
  const due = formatTakaRounded(orderMoney(order).dueBdt);
  const body = `${nameInNews(order, store)}: ${news}. To be paid: ${due}.`;
  const toBuyer = { ...forBuyer(order, { type: "order_updated", body }), byLetter: true };
  send([toBuyer, ...newsForSeller(order, known)], store, outbox);
}
