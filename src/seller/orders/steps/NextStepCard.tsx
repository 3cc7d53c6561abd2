/*
 * Chooses the card for the seller's next task from the order's phase and passes its own props on
 * unchanged.
 */
import type { FunctionComponent } from "react";
import { type OrderPhase, phaseOf } from "../../../order/status";
import { HandOverStep } from "./HandOverStep";
import { CompletedStep, DeliveredStep, EndedStep } from "./last-steps";
import { OnTheWayStep } from "./OnTheWayStep";
import { PackStep } from "./PackStep";
import type { StepProps } from "./step-props";
import { ConfirmedStep, UnpaidStep } from "./waiting-steps";

/**
 * Typed by phase, so a new phase doesn't compile until it has a card here.
 */
const STEPS: Record<OrderPhase, FunctionComponent<StepProps>> = {
  verify: UnpaidStep,
  pack: PackStep,
  ship: HandOverStep,
  transit: OnTheWayStep,
  delivered: DeliveredStep,
  done: CompletedStep,
  closed: EndedStep,
};

/** The seller's next step for an order, depending on its status. */
export function NextStepCard(props: StepProps) {
  const phase = phaseOf(props.order);
  // Without a phase there is no task to show, and STEPS could not be indexed.
  if (!phase) return null;
  // A confirmed order gets its own card in place of the one for its phase, so the status is
  // compared before STEPS is read.
  const Step = props.order.status === "confirmed" ? ConfirmedStep : STEPS[phase];
  return <Step {...props} />;
}
