import type { OrderStatus } from "../order/status";

export type AuctionDealStep =
  "details" | "payment" | "shipping" | "receive" | "rate" | "done" | "cancelled";

const STEPS: Record<OrderStatus, AuctionDealStep> = {
  awaiting_bkash_confirmation: "payment",
  awaiting_shurjopay: "payment",
  confirmed: "shipping",
  processing: "shipping",
  ready_to_ship: "shipping",
  shipped: "receive",
  in_transit: "receive",
  delivered: "receive",
  completed: "rate",
  cancelled: "cancelled",
  refunded: "cancelled",
};

/** What comes next for the winner of a lot; a status that nobody knows waits for the details. */
export function auctionDealStep(
  status: OrderStatus,
  hasDetails: boolean,
  isReviewed: boolean,
): AuctionDealStep {
  const step = STEPS[status] ?? "details";
  if (step === "payment" && !hasDetails) return "details";
  return step === "rate" && isReviewed ? "done" : step;
}
