import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { oldestFirst } from "../lib/time";
import type { Order } from "./order";
import { orderMoney, toCollectBdt } from "./order-money";
import { isCodOrder } from "./payment-methods";
import { activePayments, type OrderPayment } from "./payments";
import { isReturnOpen } from "./return-request";
import { returnDeadlineMs } from "./return-window";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "./status";
import { endedAtOf, latestStep } from "./status-history";

/** False for purchases in Japan and their deposits, which Zemora sells itself. */
export const hasSeller = ({ kind }: Pick<Order, "kind">): boolean =>
  kind === "shop" || kind === "auction";

/**
 * True when the seller ships to the buyer and the seller's courier collects the cash. Sales from
 * Japan go through Zemora.
 */
export const isSentBySeller = (order: Pick<Order, "kind" | "japanSale">): boolean =>
  hasSeller(order) && !order.japanSale;

/**
 * Money to be recorded before the order can be delivered or completed. Zemora's own parcels have
 * nobody who collects it at the door.
 */
export const dueBeforeDeliveryBdt = (order: Order): number =>
  isSentBySeller(order) || isCodOrder(order) ? 0 : toCollectBdt(order);

/**
 * The price that the seller's payout is based on: with the coupons that Zemora pays, but without
 * the delivery from Japan.
 */
export const soldForBdt = ({
  totalBdt,
  zemoraDiscountBdt,
  deliveryFeeBdt,
  japanSale,
}: Pick<Order, "totalBdt" | "zemoraDiscountBdt" | "deliveryFeeBdt" | "japanSale">): number =>
  totalBdt + zemoraDiscountBdt - (japanSale ? deliveryFeeBdt : 0);

/** The cost in Taka of paying a seller in Japan, at the lot's exchange rate. */
export function yenPayoutBdt({
  japanSale,
  sellerPayoutBdt,
}: Pick<Order, "japanSale" | "sellerPayoutBdt">): number {
  const { sellerNetJpy = 0, sellerDeliveryJpy } = japanSale ?? {};
  const wholeJpy = sellerNetJpy + (sellerDeliveryJpy ?? 0);
  return wholeJpy > 0 ? roundHalfUp((sellerPayoutBdt * sellerNetJpy) / wholeJpy) : 0;
}

const hasEnded = (order: Order): boolean => isAt(ENDED_ORDER_STATUSES, order);

/**
 * True when the sale doesn't count any more. From the moment a return is accepted, the seller owes
 * Zemora the cash that goes back to the buyer.
 */
export const isSaleOver = (order: Order): boolean =>
  hasEnded(order) || order.returnStatus === "approved";

/** True until a seller in Japan is paid, even after the parcel was delivered. */
export const isOwedYen = (order: Order): boolean =>
  order.japanSale !== null &&
  order.japanSale.payout !== "paid" &&
  isAt(PAID_ORDER_STATUSES, order) &&
  !isSaleOver(order);

/**
 * Whether the seller's courier collected a payment: cash between the shipping and the end of the
 * order.
 */
export const isTakenAtDoor = (order: Order, { method, atMs }: OrderPayment): boolean =>
  isSentBySeller(order) &&
  method === "cash" &&
  atMs >= (order.tracking?.shippedAt || Number.POSITIVE_INFINITY) &&
  !(hasEnded(order) && atMs >= endedAtOf(order));

/**
 * The cash that the seller's courier collects and the seller keeps: the total of a Cash on
 * Delivery order, or the rest of a partly paid one.
 */
export function codCollectedBdtFor(order: Order): number {
  if (!isSentBySeller(order)) return 0;
  const totalBdt = Math.max(0, roundHalfUp(order.totalBdt));
  const { receivedBdt } = orderMoney(order);
  // Money sent after the end of the order went to Zemora, not to the courier.
  const sentBdt = sumOf(activePayments(order.payments), ({ amountBdt }) => amountBdt);
  if (isCodOrder(order)) return hasEnded(order) ? receivedBdt - sentBdt : totalBdt;
  if (isAt(UNPAID_ORDER_STATUSES, order)) return 0;
  const atDoor = activePayments(order.payments).filter((entry) => isTakenAtDoor(order, entry));
  const atDoorBdt = sumOf(atDoor, ({ amountBdt }) => amountBdt);
  const cameToZemoraBdt = order.walletAppliedBdt + receivedBdt - atDoorBdt;
  // The buyer may have sent the same money to Zemora too.
  return hasEnded(order) ? atDoorBdt : Math.max(atDoorBdt, totalBdt - cameToZemoraBdt);
}

/**
 * What Zemora owes the seller; below 0 when the seller holds the cash and owes Zemora its share.
 */
export const sellerNetPayout = (order: Order): number =>
  (isSaleOver(order) ? 0 : roundHalfUp(order.sellerPayoutBdt)) - codCollectedBdtFor(order);

/** The fields of a payout that concern orders, `v4Payouts/{id}`. */
export type OrderPayout = {
  orderIds: readonly string[];
  /**
   * The settled sum of each order, in the same sequence. Older payouts don't have it and settled
   * everything.
   */
  orderBdt?: readonly number[];
  createdAt: number;
};

/** The settlements of each order, by order id, oldest first. */
export type Settlements = ReadonlyMap<string, readonly Settlement[]>;

type Settlement = { atMs: number; amountBdt: number | undefined };

export function settlementsOf(payouts: readonly OrderPayout[]): Settlements {
  const settlements = new Map<string, Settlement[]>();
  for (const { orderIds, orderBdt, createdAt } of payouts.toSorted(oldestFirst)) {
    for (const [at, id] of orderIds.entries()) {
      // A payout that was just created has no server time yet.
      const atMs = createdAt || Number.POSITIVE_INFINITY;
      const settlement = { atMs, amountBdt: orderBdt?.[at] };
      const earlier = settlements.get(id);
      if (earlier) earlier.push(settlement);
      else settlements.set(id, [settlement]);
    }
  }
  return settlements;
}

/** The order as it was at the time of a settlement. */
function asSettled(order: Order, atMs: number): Order {
  const payments = order.payments
    .filter((payment) => payment.atMs <= atMs)
    .map((payment) =>
      (payment.voided?.atMs ?? 0) > atMs ? { ...payment, voided: null } : payment,
    );
  const recordedBdt = (entries: Order["payments"]) =>
    sumOf(activePayments(entries), ({ amountBdt }) => amountBdt);
  const sinceBdt = recordedBdt(order.payments) - recordedBdt(payments);
  const cameBackSince = hasEnded(order) && (latestStep(order)?.at ?? 0) > atMs;
  return {
    ...order,
    payments,
    paidBdt: order.paidBdt === null ? null : order.paidBdt - sinceBdt,
    ...(cameBackSince && { status: "delivered" }),
    returnStatus: null,
  };
}

/** The settled sum of an order; below 0 when the seller paid Zemora. */
export const settledBdt = (order: Order, settlements: Settlements): number =>
  (settlements.get(order.id) ?? []).reduce(
    (beforeBdt, { atMs, amountBdt }) =>
      amountBdt === undefined ? sellerNetPayout(asSettled(order, atMs)) : beforeBdt + amountBdt,
    0,
  );

/**
 * What is still to be settled, with the sign of `sellerNetPayout`. A settled order is due again
 * when it is returned later, or when its money arrives in another way.
 */
export function sellerDueBdt(order: Order, settlements: Settlements): number {
  const isDone = isAt(DELIVERED_ORDER_STATUSES, order) || hasEnded(order);
  if (!isDone || !isSentBySeller(order)) return 0;
  return sellerNetPayout(order) - settledBdt(order, settlements);
}

/**
 * The end of the time in which the buyer can return the goods. Infinity while a return is open; 0
 * when there can't be one any more.
 */
const returnableUntilMs = (order: Order): number => {
  if (isReturnOpen(order.returnStatus)) return Number.POSITIVE_INFINITY;
  return hasEnded(order) || order.returnStatus ? 0 : returnDeadlineMs(order);
};

/** An order that is delivered, but may still come back, with the seller's earnings. */
export type HeldSale = { order: Order; dueBdt: number; untilMs: number };

/** The sale, if its seller has to wait for the money; null if it is final. */
export function heldSale(order: Order, settlements: Settlements, now: number): HeldSale | null {
  const untilMs = returnableUntilMs(order);
  const dueBdt = untilMs >= now ? sellerDueBdt(order, settlements) : 0;
  return dueBdt > 0 ? { order, dueBdt, untilMs } : null;
}

/** The orders to settle now. Sellers are paid for final sales only. */
export const payableSellerOrders = (
  orders: readonly Order[],
  settlements: Settlements,
  now: number,
): Order[] =>
  orders.filter(
    (order) => sellerDueBdt(order, settlements) !== 0 && !heldSale(order, settlements, now),
  );
