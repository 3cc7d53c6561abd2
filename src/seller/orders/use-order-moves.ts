import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { DONE, isUnknown, type Result } from "../../lib/result";
import { advanceV4ShopOrderFulfillment } from "../../order/change-order";
import type { FulfillmentRequest } from "../../order/operations";
import type { Order } from "../../order/order";

type Move = Pick<FulfillmentRequest, "newStatus" | "tracking">;

export type OrderMoves = {
  busy: boolean;
  advance: (move: Move) => void;
  /** The result of the last change; null before the first one and while one is running. */
  outcome: Result | null;
};

/** Changes an order's status, one step at a time. The live order then shows the new status. */
export function useOrderMoves({ id: orderId, status }: Order): OrderMoves {
  const { busy, run } = useBusy();
  const [last, setLast] = useState<{ newStatus: Move["newStatus"]; answer: Result } | null>(null);
  const advance = (move: Move) =>
    run(async () => {
      setLast(null);
      const answer = await advanceV4ShopOrderFulfillment({ orderId, ...move });
      setLast({ newStatus: move.newStatus, answer });
    });

  // The answer may have been lost although the status was changed.
  const isLost = last && isUnknown(last.answer) && last.newStatus === status;
  return { busy, advance, outcome: isLost ? DONE : (last?.answer ?? null) };
}
