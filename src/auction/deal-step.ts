/*
 * Turns an order's status into the step the winner sees: the status gives a phase, the phase looks
 * up a step, and the two flags then adjust that step.
 */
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

/** The winner's next step. For an unknown status it is the delivery details. */
export function auctionDealStep(
  status: OrderStatus,
  hasDetails: boolean,
  isReviewed: boolean,
): AuctionDealStep {
  const phase = phaseOf({ status });
  const step = phase ? STEPS[phase] : "details";
  // Only payment falls back to details, so an order paid without an address stays at shipping.
  if (step === "payment" && !hasDetails) return "details";
  return step === "rate" && isReviewed ? "done" : step;
}
