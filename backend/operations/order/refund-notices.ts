import { formatTakaRounded } from "../../../src/lib/money";
import { type Order, toOrder } from "../../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Outbox } from "../../outbox";
import type { Store, StoredChange } from "../../store";
import { nameInNews } from "./name-in-news";
import { forBuyer, send } from "./notices";
import { promiseOf, toSendBackBdt } from "./refund-promise";

/** Money has come for an order that waits for none. Of an order that is cancelled, that notice tells. */
export function notifyOfRefundDue(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  if (!before || (order.status === "cancelled" && before.status !== data.status)) return;
  const moreBdt = toSendBackBdt(order) - toSendBackBdt(toOrder(id, before));
  if (moreBdt <= 0) return;
  const came = `${nameInNews(order, store)}: ${formatTakaRounded(moreBdt)} has arrived that was not due any more.`;
  const body = `${came} ${promiseOf([order])}`;
  send([{ ...forBuyer(order, { type: "refund_due", body }), byLetter: true }], store, outbox);
}

/** Staff have found nothing with the transaction that was reported. */
export function notifyOfMissedPayment(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const order = toOrder(id, data);
  const { status, trxId } = order.paymentCheck ?? {};
  const wasMissing = before && toOrder(id, before).paymentCheck?.status === "missing";
  if (!before || status !== "missing" || wasMissing) return;
  const title = "We could not find your payment";
  const body = `${nameInNews(order, store)}: no money has come with the transaction ID ${trxId}. Please compare it with your payment message, and type it again on the order's page.`;
  send(
    [{ ...forBuyer(order, { type: "payment_incomplete", title, body }), byLetter: true }],
    store,
    outbox,
  );
}

const wayBack = ({ amountBdt, mode, refTrx }: Order["refunds"][number]): string => {
  const sum = formatTakaRounded(amountBdt);
  if (mode === "wallet") return `${sum} is in your Zem Wallet.`;
  return `We have sent ${sum} back to you${refTrx && ` (TrxID ${refTrx})`}.`;
};

/** Tells the buyer of money that has gone back, and how. Of a parcel's weight there is other news. */
export function notifyOfRefund(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  const [order, old] = [toOrder(id, data), toOrder(id, before ?? {})];
  const sent = order.refunds.slice(old.refunds.length);
  const isForWeight = order.weighIn !== null && old.weighIn === null;
  if (!before || sent.length === 0 || isForWeight || order.kind === "deposit") return;
  const type = order.kind === "shop" ? "shop_order_refunded" : "order_refunded";
  // Whoever paid too much, say, still gets the parcel.
  const title = isAt(ENDED_ORDER_STATUSES, order) ? undefined : "Part of your money is back";
  const body = [`${order.itemTitle}:`, ...sent.map(wayBack)].join(" ");
  send([{ ...forBuyer(order, { type, title, body }), byLetter: true }], store, outbox);
}
