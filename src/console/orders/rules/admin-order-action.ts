import type { Result } from "../../../lib/result";
import { SECOND_MS } from "../../../lib/time";
import type { OrderAction, OrderActionAnswer } from "../../../order/staff-actions";
import { callOperation } from "../../../platform/operations";

/** Safe to send twice. The others move money, so staff check the result before they try again. */
const REPEATABLE: readonly OrderAction["action"][] = [
  "status",
  "undo_status",
  "undo_approval",
  "confirm_payment",
  "confirm_customs",
  "adjust_price",
  "cancel",
  "note",
];

/** Orders that this browser has changed since the page was loaded, and when the last change ended. */
const ownChanges = new Map<string, number>();

/** An order's new state can arrive before the answer, and for a moment after it. */
export const isOwnChange = (orderId: string): boolean =>
  Date.now() - (ownChanges.get(orderId) ?? 0) < 5 * SECOND_MS;

export async function adminOrderAction(
  orderId: string,
  request: OrderAction,
): Promise<Result<OrderActionAnswer>> {
  ownChanges.set(orderId, Number.POSITIVE_INFINITY);
  const answer = await callOperation(
    "adminOrderAction",
    { ...request, orderId },
    {
      fallback: "Could not update this order. Try again.",
      isRepeatable: REPEATABLE.includes(request.action),
    },
  );
  ownChanges.set(orderId, Date.now());
  return answer;
}
