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

/** When this browser's last change of each order succeeded; 0 if it was refused. */
const ownChanges = new Map<string, Promise<number>>();

/** An order's new state can arrive before the answer, and for a moment after it. */
export async function isOwnChange(orderId: string): Promise<boolean> {
  const changedAt = (await ownChanges.get(orderId)) ?? 0;
  return Date.now() - changedAt < 5 * SECOND_MS;
}

export function adminOrderAction(
  orderId: string,
  request: OrderAction,
): Promise<Result<OrderActionAnswer>> {
  const answer = callOperation(
    "adminOrderAction",
    { ...request, orderId },
    {
      fallback: "Could not update this order. Try again.",
      isRepeatable: REPEATABLE.includes(request.action),
    },
  );
  ownChanges.set(
    orderId,
    answer.then(({ ok }) => (ok ? Date.now() : 0)),
  );
  return answer;
}
