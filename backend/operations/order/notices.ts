import { NOTIFICATION_KINDS, type NotificationKind } from "../../../src/account/notification-kinds";
import { buyerOrderPath, sellerPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { ownValue } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { CANCEL_REASON_TEXTS } from "../../../src/order/cancel-reasons";
import { isPaidWithoutAddress } from "../../../src/order/delivery-details";
import { itemWithOption } from "../../../src/order/item-with-option";
import { type Order, toOrder } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { customerRef } from "../../../src/order/order-ref";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isOnWayToOffice } from "../../../src/order/receipt";
import type { FULFILLMENT_STATUSES, TableOf } from "../../../src/order/status";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import type { Notice } from "../account/notifications";
import { type News, tell } from "../account/tell";
import { isFirstOfItsMove, movedTogether, nameInNews } from "./name-in-news";
import { promiseOf } from "./refund-promise";
import { findOrders } from "./stored-orders";

type Words = Pick<Notice, "type" | "title" | "body">;

const isShop = ({ kind }: Order): boolean => kind === "shop";

export const forBuyer = (order: Order, words: Words): News => ({
  ...words,
  userId: order.buyerId,
  link: buyerOrderPath(order),
});

export const forSeller = (order: Order, words: Words): News => ({
  ...words,
  userId: order.sellerId,
  link: sellerPaths.order(order.id),
});

/** What the buyer reads of an order that moves on: the kind of notice, and how its text ends. */
const STEPS: TableOf<typeof FULFILLMENT_STATUSES, [type: NotificationKind, text: string]> = {
  processing: ["shop_order_processing", "is being prepared."],
  ready_to_ship: ["shop_ready_to_ship", "is packed and waits for the courier."],
  shipped: ["shop_shipped", "is on its way."],
  in_transit: ["shop_in_transit", "is on the way to you."],
  delivered: ["shop_delivered", "was delivered. We hope you love it!"],
};

/** The same of what comes from Japan, with a title of its own. */
const STEPS_FROM_JAPAN: TableOf<typeof FULFILLMENT_STATUSES, [title: string, text: string] | null> =
  {
    processing: ["Bought in Japan", "was bought and comes to our office in Japan first."],
    ready_to_ship: ["Ready to leave Japan", "is packed for the trip to Bangladesh."],
    shipped: ["On its way from Japan", "has left Japan for Bangladesh."],
    in_transit: ["Arrived in Bangladesh", "has reached Bangladesh and is on the way to you."],
    delivered: null,
  };

/** A lot that is sold from Japan goes to our office there first. */
const TO_OUR_OFFICE = "is on its way to our office in Japan, which checks it and sends it to you.";

/** Of an advance; nothing when all is paid. */
function restToPay(orders: readonly Order[]): string {
  const restBdt = dueOf(orders);
  return restBdt > 0 ? ` Still to pay before delivery: ${formatTakaRounded(restBdt)}.` : "";
}

function stepNotices(order: Order): News[] {
  const step = STEPS[order.status];
  if (!step) return [];
  const [type, ownText] = step;
  const fromJapan = order.kind === "proxy" ? STEPS_FROM_JAPAN[order.status] : undefined;
  const isToOffice = isOnWayToOffice(order);
  const [title, text] = fromJapan ?? [
    NOTIFICATION_KINDS[type].en,
    isToOffice ? TO_OUR_OFFICE : ownText,
  ];
  const { carrierName, trackingNumber } = order.tracking ?? {};
  const courier =
    order.status === "shipped" && trackingNumber
      ? ` ${[carrierName, trackingNumber].filter(Boolean).join(" · ")}.`
      : "";
  const rest = order.status === "in_transit" && !isCodOrder(order) ? restToPay([order]) : "";
  const body = `${order.itemTitle} ${text}${courier}${rest}`;
  const words = { title, body };
  return [
    {
      ...forBuyer(order, { type: isShop(order) ? type : "order_updated", ...words }),
      byLetter: true,
    },
  ];
}

function confirmedNotices(order: Order, store: Store): News[] {
  const isCod = isCodOrder(order);
  const title = isCod ? "Order confirmed" : "Payment confirmed";
  const next = isPaidWithoutAddress(order)
    ? "Now tell us where to deliver it"
    : order.kind === "proxy"
      ? "Zemora is buying it in Japan now"
      : "The seller prepares it now";
  const rest = isCod ? "" : restToPay(movedTogether(order, store));
  const type = isShop(order) ? "shop_payment_confirmed" : "order_confirmed";
  const toPack = `${itemWithOption(order)}, ${order.quantity} pcs. Pack it and hand it to the courier.`;
  return [
    {
      ...forBuyer(order, { type, title, body: `${nameInNews(order, store)}: ${next}.${rest}` }),
      byLetter: true,
    },
    {
      ...forSeller(order, { type, title: `${title}: start packing`, body: toPack }),
      byLetter: true,
    },
  ];
}

function cancelledNotices(order: Order, store: Store): News[] {
  const type = isShop(order) ? "shop_order_cancelled" : "order_cancelled";
  const why =
    ownValue(CANCEL_REASON_TEXTS, order.cancelReason)?.en ?? "Write to us if you have a question.";
  const promise = promiseOf(movedTogether(order, store));
  const body = [`${nameInNews(order, store)} was cancelled.`, why, promise].join(" ").trim();
  return [
    { ...forBuyer(order, { type, body }), byLetter: true },
    forSeller(order, { type, body: `${itemWithOption(order)}: do not ship it.` }),
  ];
}

/** The buyer hears of the money itself. */
function refundedNotices(order: Order): News[] {
  const type = isShop(order) ? "shop_order_refunded" : "order_refunded";
  // Such as a parcel to be paid in cash that nobody has taken.
  const body =
    order.refundedBdt > 0
      ? `Zemora refunded the buyer of ${order.itemTitle}.`
      : `${order.itemTitle}: this order has ended, and nothing was paid for it.`;
  return [forSeller(order, { type, body })];
}

function noticesOf(order: Order, store: Store): News[] {
  switch (order.status) {
    case "confirmed":
      return confirmedNotices(order, store);
    case "cancelled":
      return cancelledNotices(order, store);
    case "refunded":
      return refundedNotices(order);
    case "completed":
      return order.receivedAt
        ? [forSeller(order, { type: "order_received", body: order.itemTitle })]
        : [];
    default:
      return stepNotices(order);
  }
}

export const send = (notices: News[], store: Store, outbox: Outbox): void =>
  tell(notices, { badge: "YOUR ORDER", button: "VIEW ORDER" }, store, outbox);

/** What happens after the checkout. */
function afterOrdering(order: Order): string {
  if (order.customsCheck === "pending") {
    return "We check first whether it may be brought to Bangladesh. Please don't pay yet.";
  }
  if (isCodOrder(order)) return "Zemora calls you to confirm it.";
  const next = isShop(order) ? "the seller can ship it" : "we can buy it in Japan";
  return `Pay for it now, so that ${next}.`;
}

/** Accounts are made with any address, whose owner is not to find a letter of each checkout. */
const MOST_LETTERS = 20;

function hasOrderedOften({ buyerId, createdAt }: Order, store: Store): boolean {
  const own = findOrders(store, { field: "buyerId", op: "==", value: buyerId });
  const latest = own.filter((order) => createdAt - order.createdAt < HOUR_MS);
  return new Set(latest.map(customerRef)).size > MOST_LETTERS;
}

/** Tells buyer and seller of a new order; samples and imports are no news. */
export function notifyOfNewOrder({ id, data }: StoredChange, store: Store, outbox: Outbox): void {
  const order = toOrder(id, data);
  // What staff have made in a chat is spoken of there.
  const isOrdered = isShop(order) || (order.kind === "proxy" && order.source === "");
  if (!isOrdered || Date.now() - order.createdAt > MINUTE_MS) return;
  const toBuyer = {
    ...forBuyer(order, {
      type: "shop_order_created",
      body: `Order #${customerRef(order)}. ${afterOrdering(order)}`,
    }),
    byLetter: !hasOrderedOften(order, store),
  };
  const toSeller = forSeller(order, {
    type: "shop_new_order",
    body: `${itemWithOption(order)}, ${order.quantity} pcs. Wait with the parcel until Zemora confirms it.`,
  });
  const notices = [
    ...(isFirstOfItsMove(order, store) ? [toBuyer] : []),
    ...(isShop(order) ? [toSeller] : []),
  ];
  send(notices, store, outbox);
}

/** Staff have taken a step back, or take one again that they took back before. */
const isOldNews = (order: Order, before: Order): boolean =>
  order.undoLog.length > before.undoLog.length ||
  before.fulfillmentHistory.some(({ newStatus }) => newStatus === order.status);

/** Tells buyer and seller that an order has moved on, whoever moved it. */
export function notifyOfMove(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  // Of a deposit, its bid tells.
  if (before?.status === data.status || order.kind === "deposit") return;
  if (before && isOldNews(order, toOrder(id, before))) return;
  const isRepeat =
    ["confirmed", "cancelled"].includes(order.status) && !isFirstOfItsMove(order, store);
  const notices = noticesOf(order, store);
  send(
    isRepeat ? notices.filter(({ userId }) => userId !== order.buyerId) : notices,
    store,
    outbox,
  );
}

/** What is weighed at the same moment has its own news. */
export function notifyOfArrival(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  if (!before || before.japanArrivedAt || !order.japanArrivedAt || order.weighIn) return;
  const title = "Arrived at our office in Japan";
  const body = `${order.itemTitle} has arrived. We weigh it and pack it for Bangladesh next.`;
  send([forBuyer(order, { type: "order_updated", title, body })], store, outbox);
}

/**
 * Tells the buyer that too little money has come. It may be for several orders: the first of them
 * brings the news.
 */
export function notifyOfMissingMoney(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  const { paymentCheck: check } = order;
  const known = before && toOrder(id, before).paymentCheck;
  const isKnown = known?.verdict === "short" && known.trxId === check?.trxId;
  if (check?.verdict !== "short" || check.orderIds[0] !== id || isKnown) return;
  // It was enough to begin with.
  if (before?.status !== data.status) return;
  const received = check.receivedBdt ?? 0;
  const [found, missing] = [received, check.expectedBdt - received].map(formatTakaRounded);
  const body = `Order #${customerRef(order)}: we found ${found}, and ${missing} is still missing. Please send the rest and report it on the order's page.`;
  send(
    [{ ...forBuyer(order, { type: "payment_incomplete", body }), byLetter: true }],
    store,
    outbox,
  );
}
