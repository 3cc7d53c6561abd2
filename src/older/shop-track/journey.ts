/*
 * Describes the stages of an older shop request as customers see them, and works out how far a
 * request has come. Each step lists the statuses during which it is current, and stepState
 * compares a request's status with that list, leaving the order of statuses to isPast.
 */
import { isPast, type ShopRequestStatus } from "../shop-request";

type TrackStep = {
  key: string;
  icon: string;
  title: string;
  text: string;
  /** The statuses in which this is the current step. With a later status, the step is done. */
  active: ShopRequestStatus[];
};

/**
 * Listed from first to last. No status stands in two steps, so at most one step is active at a
 * time; a new status needs a place in one of them.
 */
export const SHOP_TRACK_STEPS: TrackStep[] = [
  {
    key: "submitted",
    icon: "📝",
    title: "Order Submitted",
    text: "Your request is being reviewed",
    active: ["pending_quote", "quote_sent", "payment_pending"],
  },
  {
    key: "payment",
    icon: "💳",
    title: "Payment Confirmed",
    text: "Your payment has been received",
    active: ["payment_confirmed", "finding_traveler"],
  },
  {
    key: "traveler",
    icon: "📦",
    title: "Being Prepared",
    text: "Zemora is buying your item in Japan",
    active: ["traveler_assigned"],
  },
  {
    key: "purchased",
    icon: "🛒",
    title: "Item Purchased",
    text: "Zemora bought and checked your item in Japan",
    active: ["item_purchased"],
  },
  {
    key: "transit",
    icon: "🚀",
    title: "On the Way",
    text: "Your item is on its way to Bangladesh",
    active: ["in_transit"],
  },
  {
    key: "hub",
    icon: "🏢",
    title: "At Zemora Dhaka Hub",
    text: "Item arrived at our Dhaka office",
    active: ["arrived_at_hub"],
  },
  {
    key: "delivery",
    icon: "🚚",
    title: "Out for Delivery",
    text: "Being delivered to you",
    active: ["out_for_delivery"],
  },
  {
    key: "delivered",
    icon: "🎉",
    title: "Delivered!",
    text: "Your item has arrived",
    active: ["delivered", "completed"],
  },
];

export type JourneyStepState = "done" | "active" | "waiting";

/**
 * With the status item_purchased, the step of the same name is active, those before it are done
 * and transit is still waiting.
 */
export function stepState({ active }: TrackStep, status: string): JourneyStepState {
  // Checked first, because a step may cover several statuses: quote_sent keeps the first step
  // active although pending_quote is behind it.
  if (active.some((at) => at === status)) return "active";
  return active.every((at) => isPast(status, at)) ? "done" : "waiting";
}
