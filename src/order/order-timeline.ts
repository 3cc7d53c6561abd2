/*
 * Turns an order into the list of steps that shows its progress, with the time of each step where
 * it is known. `orderTimeline` chooses between the steps of a Japan purchase and those of a shop
 * order. Both build their steps as short tuples, mostly done or not by how far the order's status
 * has come, and `toTimeline` makes the final objects and marks the current one.
 */
import type { Sentence } from "../lib/sentence";
import type { Order } from "./order";
import { confirmedAtOf, deliveredAtOf, statusReachedAt } from "./order-stage";
import { isCodOrder } from "./payment-methods";
import { type OrderStatus, PAID_ORDER_STATUSES } from "./status";

export type OrderTimelineStep = {
  key: string;
  label: Sentence;
  /** 0 for a future step, or when the time isn't known. */
  atMs: number;
  done: boolean;
  /** True for the last completed step. */
  current: boolean;
};

const PAYMENT_CONFIRMED = { en: "Payment confirmed", bn: "পেমেন্ট কনফার্ম হয়েছে" };
const DELIVERED = { en: "Delivered", bn: "ডেলিভারি হয়েছে" };

type Step = [key: string, label: Sentence, atMs: number, done: boolean];

/**
 * Expects the steps in the order in which they are shown, since the current one is the last that
 * is done, even if one before it isn't. With no step done, none is current.
 */
function toTimeline(steps: Step[]): OrderTimelineStep[] {
  const last = steps.findLast(([, , , done]) => done);
  return steps.map((step) => {
    const [key, label, atMs, done] = step;
    // A stored time is dropped while its step isn't done, so a future step shows no date.
    return { key, label, atMs: done ? atMs : 0, done, current: step === last };
  });
}

/**
 * Compares places in the list of paid statuses. A status outside that list has index -1 and so
 * comes before each one in it. `wanted` has to be in the list: otherwise it would be -1 too, and
 * every order would seem to have reached it.
 */
function hasReached({ status }: Order, wanted: OrderStatus): boolean {
  const way: readonly OrderStatus[] = PAID_ORDER_STATUSES;
  return way.indexOf(status) >= way.indexOf(wanted);
}

/**
 * Uses `||` and not `??`, because a time that was never stored reads as 0 and must also fall back
 * to the time of the status.
 */
const shippedAtOf = (order: Order): number =>
  order.tracking?.shippedAt || statusReachedAt(order, "shipped");

const inTransitAtOf = (order: Order): number =>
  order.tracking?.inTransitAt || statusReachedAt(order, "in_transit");

/** The steps of a shop order from checkout to delivery. */
export function shopOrderTimeline(order: Order): OrderTimelineStep[] {
  const has = (status: OrderStatus) => hasReached(order, status);
  // Cash on delivery is not paid yet at this step, so its label speaks of the order and not of a
  // payment.
  const confirmed = isCodOrder(order)
    ? { en: "Order confirmed", bn: "অর্ডার কনফার্ম হয়েছে" }
    : PAYMENT_CONFIRMED;
  // The first step is done for every order, so a shop timeline has a current step even before the
  // payment.
  return toTimeline([
    ["ordered", { en: "Ordered", bn: "অর্ডার হয়েছে" }, order.createdAt, true],
    ["confirmed", confirmed, confirmedAtOf(order), has("confirmed")],
    [
      "packed",
      { en: "Packed", bn: "প্যাক করা হয়েছে" },
      statusReachedAt(order, "ready_to_ship"),
      has("ready_to_ship"),
    ],
    ["shipped", { en: "Shipped", bn: "পাঠানো হয়েছে" }, shippedAtOf(order), has("shipped")],
    ["transit", { en: "On the way", bn: "আপনার কাছে আসছে" }, inTransitAtOf(order), has("in_transit")],
    ["delivered", DELIVERED, deliveredAtOf(order), has("delivered")],
  ]);
}

/**
 * Auction and deposit orders also get the shop steps; only "proxy" has its own.
 */
export const orderTimeline = (order: Order): OrderTimelineStep[] =>
  order.kind === "proxy" ? japanOrderTimeline(order) : shopOrderTimeline(order);

/** The steps of a Japan purchase after its payment. */
function japanOrderTimeline(order: Order): OrderTimelineStep[] {
  const { japanPurchase, japanArrivedAt } = order;
  const has = (status: OrderStatus) => hasReached(order, status);
  const boughtAt = japanPurchase?.at || statusReachedAt(order, "processing");
  // The arrival in Japan counts as soon as its time is stored, even if the status is still behind.
  // An order that is already "ready_to_ship" without that time shows the step as done with `atMs`
  // 0.
  return toTimeline([
    ["confirmed", PAYMENT_CONFIRMED, confirmedAtOf(order), has("confirmed")],
    ["bought", { en: "Bought in Japan", bn: "জাপানে কেনা হয়েছে" }, boughtAt, has("processing")],
    [
      "arrived",
      { en: "At our office in Japan", bn: "আমাদের জাপান অফিসে পৌঁছেছে" },
      japanArrivedAt,
      japanArrivedAt > 0 || has("ready_to_ship"),
    ],
    [
      "shipped",
      { en: "Shipped from Japan", bn: "জাপান থেকে পাঠানো হয়েছে" },
      shippedAtOf(order),
      has("shipped"),
    ],
    [
      "transit",
      { en: "On the way to you in Bangladesh", bn: "বাংলাদেশে এসেছে, আপনার কাছে আসছে" },
      inTransitAtOf(order),
      has("in_transit"),
    ],
    ["delivered", DELIVERED, deliveredAtOf(order), has("delivered")],
  ]);
}
