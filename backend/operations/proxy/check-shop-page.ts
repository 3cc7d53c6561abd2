import { formatYen } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import type { ShopState } from "../../../src/order/japan-steps";
import type { Order } from "../../../src/order/order";
import { isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { isToBuy, isWonLot, paymentProof } from "../../../src/proxy/buy-row";
import { findItem } from "../../japan/pages";
import { soldOutOption } from "../../japan/sold-out-option";
import { type Plain, Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { findOrders, orderPath, storedOrder } from "../order/stored-orders";
import { findOrdersOfItem } from "./earlier-orders";

type ShopPage = { check: ShopState; livePriceJpy: number; diffJpy: number };

/** The state of the shop's page, compared with the price that the customer paid. */
function readShopPage({ variantLabel }: Order, request: Plain, now: number): ShopPage {
  const url = asText(request.productUrl);
  const item = url ? findItem(url, now) : null;
  const livePriceJpy = item?.priceJpy ?? 0;
  const paidJpy = asNumber(request.jpyPrice);
  const wish = variantLabel || asText(request.variant);
  const isGone =
    item?.isGone ||
    item?.good.terms?.some(({ blocks }) => blocks) ||
    (item && soldOutOption(item, wish));
  if (isGone) return { check: "sold_out", livePriceJpy, diffJpy: 0 };
  // The final price of an auction is unknown until it ends.
  if (!livePriceJpy || !paidJpy || item?.lot) return { check: "unknown", livePriceJpy, diffJpy: 0 };
  const diffJpy = livePriceJpy - paidJpy;
  const check = diffJpy > 0 ? "price_up" : diffJpy < 0 ? "price_down" : "ok";
  return { check, livePriceJpy, diffJpy };
}

/** Why staff must approve the purchase; empty if they needn't. */
function obstacleOf(order: Order, { check, diffJpy }: ShopPage): string {
  if (paymentProof(order) === "staff") return "the payment was not matched with an SMS";
  const difference = formatYen(Math.abs(diffJpy));
  const obstacles: Record<ShopState, string> = {
    ok: "",
    sold_out: "it is sold out",
    price_up: `it costs ${difference} more now`,
    price_down: `it costs ${difference} less now`,
    unknown: "the shop’s page can’t be read",
  };
  return obstacles[check];
}

/**
 * Checks whether a paid item is still available at its price. If so, and if the payment is
 * certain, the purchase is approved automatically.
 */
function checkShopPage(store: Store, order: Order, now: number): void {
  const request = store.get(`v4ProxyRequests/${order.itemId || order.id}`) ?? {};
  const page = readShopPage(order, request, now);
  const at = new Time(now);
  const isTaken = findOrdersOfItem(store, asText(request.productUrl), now).some(
    (other) =>
      other.id !== order.id && isAt(PAID_ORDER_STATUSES, other) && other.purchaseApproval?.by,
  );
  const reason = isTaken
    ? "somebody else has paid for it, and there is only one"
    : obstacleOf(order, page);
  const approval = { by: "system", byName: "Zemora", at, auto: true };
  store.write((batch) =>
    batch.update(orderPath(order.id), {
      japanBuy: { ...page, checkedAt: at },
      ...(!order.purchaseApproval?.by && {
        autoBuyCheck: { ok: reason === "", reason },
        ...(!reason && { purchaseApproval: approval }),
      }),
    }),
  );
}

/** Runs the check as soon as an order is paid. */
export function checkPaidOrder({ id, before, data }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  const isPaidNow = before ? before.status !== data.status : !order?.japanBuy;
  if (order && isToBuy(order) && !isWonLot(order) && isPaidNow)
    checkShopPage(store, order, Date.now());
}

const LOOK_AGAIN_MS = HOUR_MS;

/** Repeats the check for orders that wait to be bought, because prices and stock change. */
export function checkWaitingOrders(store: Store, now = Date.now()): void {
  const paid = findOrders(store, { field: "status", op: "==", value: "confirmed" });
  for (const order of paid) {
    const isOld = now - (order.japanBuy?.checkedAt ?? 0) >= LOOK_AGAIN_MS;
    if (isToBuy(order) && !isWonLot(order) && isOld) checkShopPage(store, order, now);
  }
}
