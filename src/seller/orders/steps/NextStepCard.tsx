import type { FunctionComponent } from "react";
import { ownValue } from "../../../lib/records";
import type { OrderStatus } from "../../../order/status";
import { HandOverStep } from "./HandOverStep";
import { CompletedStep, DeliveredStep, EndedStep } from "./last-steps";
import { OnTheWayStep } from "./OnTheWayStep";
import { PackStep } from "./PackStep";
import type { StepProps } from "./step-props";
import { ConfirmedStep, UnpaidStep } from "./waiting-steps";

const STEPS: Record<OrderStatus, FunctionComponent<StepProps>> = {
  awaiting_bkash_confirmation: UnpaidStep,
  awaiting_shurjopay: UnpaidStep,
  confirmed: ConfirmedStep,
  processing: PackStep,
  ready_to_ship: HandOverStep,
  shipped: OnTheWayStep,
  in_transit: OnTheWayStep,
  delivered: DeliveredStep,
  completed: CompletedStep,
  cancelled: EndedStep,
  refunded: EndedStep,
};

/** What a seller does with an order at its status: one thing at a time. */
export function NextStepCard(props: StepProps) {
  const Step = ownValue(STEPS, props.order.status);
  return Step && <Step {...props} />;
}
