import { type OrderPhase, type OrderStatus, phaseOf } from "../order/status";

export type AuctionDealStep =
  "details" | "payment" | "shipping" | "receive" | "rate" | "done" | "cancelled";

const STEPS: Record<OrderPhase, AuctionDealStep> = {
  verify: "payment",
  pack: "shipping",
  ship: "shipping",
  transit: "receive",
  delivered: "receive",
  done: "rate",
  closed: "cancelled",
};

/** What comes next for the winner of a lot; a status that nobody knows waits for the details. */
export function auctionDealStep(
  status: OrderStatus,
  hasDetails: boolean,
  isReviewed: boolean,
): AuctionDealStep {
  const phase = phaseOf({ status });
  const step = phase ? STEPS[phase] : "details";
  if (step === "payment" && !hasDetails) return "details";
  return step === "rate" && isReviewed ? "done" : step;
}
