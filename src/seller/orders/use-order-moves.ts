import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { DONE, type Result } from "../../lib/result";
import { advanceV4ShopOrderFulfillment } from "../../order/change-order";
import type { FulfillmentRequest } from "../../order/operations";
import type { Order } from "../../order/order";

type Move = Pick<FulfillmentRequest, "newStatus" | "tracking">;

export type OrderMoves = {
  busy: boolean;
  advance: (move: Move) => void;
  /** What came of the last one; null before, and while one runs. */
  outcome: Result | null;
};

/** Moves an order on, one step at a time. Its new status comes with the live order. */
export function useOrderMoves({ id: orderId, status }: Order): OrderMoves {
  const { busy, run } = useBusy();
  const [last, setLast] = useState<{ newStatus: Move["newStatus"]; answer: Result } | null>(null);
  const advance = (move: Move) =>
    run(async () => {
      setLast(null);
      const answer = await advanceV4ShopOrderFulfillment({ orderId, ...move });
      setLast({ newStatus: move.newStatus, answer });
    });

  // The call may fail on its way back, and the order has moved all the same.
  const isLost = last && !last.answer.ok && last.answer.code && last.newStatus === status;
  return { busy, advance, outcome: isLost ? DONE : (last?.answer ?? null) };
}
