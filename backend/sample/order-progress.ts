import { createHash } from "node:crypto";
import { asNumber } from "../../src/lib/records";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { orderMoney } from "../../src/order/order-money";
import { REF_LENGTH } from "../../src/order/order-ref";
import { isCodOrder, type PaymentMethod } from "../../src/order/payment-methods";
import type { OrderStatus } from "../../src/order/status";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { type Plain, Time } from "../platform/values";

/** Derives a random-looking id from a name. It is the same at every start. */
export const sampleId = (name: string): string =>
  createHash("sha256").update(name).digest("base64url").replace(/[-_]/g, "x").slice(0, 20);

/** Orders of one checkout share their number. */
export const sampleOrderId = (checkout: string, at: number): string =>
  sampleId(checkout).slice(0, REF_LENGTH) + sampleId(`${checkout} ${at}`).slice(REF_LENGTH);

/** A checkout, with its current state. */
export type Checkout = {
  /** Determines the ids of its orders. */
  name: string;
  pieces: [product: string, quantity: number][];
  daysAgo: number;
  status: OrderStatus;
  /** Pieces with a later status than the others. */
  ahead?: Record<string, OrderStatus>;
  paymentMethod?: PaymentMethod;
  /** By default, the sample customer's home. */
  address?: Plain;
  /** The seller's free months are over, so the order has a fee. */
  hasFee?: true;
  more?: Plain;
};

/** How long after the checkout an order reaches each status. */
export type Pace = Partial<Record<OrderStatus, number>>;

export const SHOP_PACE: Pace = {
  confirmed: 2 * HOUR_MS,
  processing: 5 * HOUR_MS,
  ready_to_ship: 22 * HOUR_MS,
  shipped: 26 * HOUR_MS,
  in_transit: 34 * HOUR_MS,
  delivered: 58 * HOUR_MS,
  completed: 9 * DAY_MS,
};

export const PROXY_PACE: Pace = {
  confirmed: 3 * HOUR_MS,
  processing: 1 * DAY_MS,
  ready_to_ship: 13 * DAY_MS,
  shipped: 14 * DAY_MS,
  in_transit: 18 * DAY_MS,
  delivered: 26 * DAY_MS,
  completed: 30 * DAY_MS,
};

/** All statuses up to this one. Cancelled orders end before their payment. */
function wayTo(status: OrderStatus, pace: Pace): [OrderStatus, number][] {
  if (status === "cancelled") return [[status, 2 * DAY_MS]];
  const steps = Object.entries(pace) as [OrderStatus, number][];
  if (status !== "refunded") {
    return steps.slice(0, steps.findIndex(([step]) => step === status) + 1);
  }
  const delivered = steps.filter(([step]) => step !== "completed");
  return [...delivered, [status, (pace.delivered ?? 0) + 5 * DAY_MS]];
}

const COURIER = { carrierName: "Zem Logistics", trackingNumber: "ZL-4471-2086" };

/** The fields of a full refund. */
export const refundedFields = (totalBdt: number, at: unknown, reason: string): Plain => ({
  refunds: [{ at, amountBdt: totalBdt, mode: "manual", reason, refTrx: "", by: "" }],
  refundedBdt: totalBdt,
});

/** By default, whoever sends the order takes its steps. */
const OTHER_ACTORS: Partial<Record<OrderStatus, string>> = {
  confirmed: "system",
  cancelled: "system",
  completed: "buyer",
  refunded: "admin",
};

/** Moves a new order to a status, and adds the history of all steps in between. */
export function advanceSampleOrder(
  order: Plain,
  status: OrderStatus,
  pace: Pace,
  more: Plain = {},
): Plain {
  const { id, kind, createdAt, totalBdt } = toOrder(String(order.id), order);
  const way = wayTo(status, pace).map(
    ([step, after]) => [step, new Time(createdAt + after)] as const,
  );
  const timeOf = (step: OrderStatus) => way.find(([name]) => name === step)?.[1];
  const confirmedAt = timeOf("confirmed");
  const mover = kind === "proxy" ? "admin" : "seller";
  const trxId = `9${sampleId(`${id} payment`).slice(0, 9).toUpperCase()}`;
  const payment = {
    bkashTrxId: trxId,
    paymentReport: { method: "bkash", trxId, sender: order.buyerPhone },
    paidBdt: totalBdt - asNumber(more.walletAppliedBdt),
  };
  const times = {
    shippedAt: timeOf("shipped"),
    inTransitAt: timeOf("in_transit"),
    deliveredAt: timeOf("delivered"),
  };
  const tracking = Object.fromEntries(Object.entries(times).filter(([, time]) => time));
  const after = {
    ...order,
    status,
    fulfillmentHistory: way.map(([newStatus, at], step) => ({
      previousStatus: way[step - 1]?.[0] ?? order.status,
      newStatus,
      at,
      actorRole: OTHER_ACTORS[newStatus] ?? mover,
      note: "",
    })),
    ...(confirmedAt && { paymentConfirmedAt: confirmedAt }),
    ...(confirmedAt && !isCodOrder(order) && payment),
    ...(confirmedAt && kind === "proxy" && { marketRate: DEFAULT_FX_RATE.liveRate }),
    ...(timeOf("shipped") && { tracking: { ...COURIER, ...tracking } }),
    ...(status === "completed" && { receivedAt: timeOf("completed") }),
    ...(status === "cancelled" && { cancelReason: "payment_not_received_48h" }),
    ...(status === "refunded" && refundedFields(totalBdt, timeOf("refunded"), "Return")),
    updatedAt: way.at(-1)?.[1] ?? order.updatedAt,
    ...more,
  };
  return { ...after, dueBdt: orderMoney(toOrder(id, after)).dueBdt };
}
