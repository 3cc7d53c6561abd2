import { ownValue } from "../../../lib/records";
import type { Order } from "../../../order/order";

/**
 * "system" stands for automatic steps, such as a payment that was confirmed by its text message.
 */
const ACTORS = { admin: "Zemora", system: "By itself", buyer: "Customer" };

/** The name of the person who took a step, or else their role. */
export const stepActor = ({ byName, actorRole }: Order["fulfillmentHistory"][number]): string =>
  byName || (ownValue(ACTORS, actorRole) ?? "Seller");

/** The name of the person who approved the payment. */
export function approverOf({ fulfillmentHistory, paymentApproval }: Order): string {
  const step = fulfillmentHistory.findLast(({ newStatus }) => newStatus === "confirmed");
  return step?.byName || (paymentApproval?.byEmail.split("@", 1)[0] ?? "");
}
