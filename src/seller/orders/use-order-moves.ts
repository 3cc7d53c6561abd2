import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { DONE, isUnknown, type Result } from "../../lib/result";
import { advanceV4ShopOrderFulfillment } from "../../order/change-order";
import type { FulfillmentRequest } from "../../order/operations";
import type { Order } from "../../order/order";
import {
  FULFILLMENT_STATUSES,
  mayMove,
  ORDER_STATUSES,
  type OrderStatus,
} from "../../order/status";
import type { Parcel } from "./parcel";

type Move = Pick<FulfillmentRequest, "newStatus" | "tracking">;

export type OrderMoves = {
  busy: boolean;
  advance: (move: Move) => void;
  /** The result of the last change; null before the first one and while one is running. */
  outcome: Result | null;
};

/** The steps that an order still has to take; none if it is already there. */
function stepsTo(wanted: OrderStatus, from: OrderStatus): OrderStatus[] {
  if (ORDER_STATUSES.indexOf(from) >= ORDER_STATUSES.indexOf(wanted)) return [];
  if (mayMove(from, wanted)) return [wanted];
  const next = FULFILLMENT_STATUSES.find((step) => mayMove(from, step));
  return next ? [next, ...stepsTo(wanted, next)] : [];
}

async function moveOrder({ id, status }: Order, { newStatus, tracking }: Move): Promise<Result> {
  for (const step of stepsTo(newStatus, status)) {
    const answer = await advanceV4ShopOrderFulfillment({
      orderId: id,
      newStatus: step,
      ...(step === "shipped" && tracking && { tracking }),
    });
    if (!answer.ok) return answer;
  }
  return DONE;
}

/**
 * Changes the status of a parcel's orders, one step at a time. The live orders then show the new
 * status.
 */
export function useOrderMoves(parcel: Parcel): OrderMoves {
  const { busy, run } = useBusy();
  const [last, setLast] = useState<{ newStatus: Move["newStatus"]; answer: Result } | null>(null);
  const advance = (move: Move) =>
    run(async () => {
      setLast(null);
      // At once, so that leaving the page doesn't divide the parcel.
      const answers = await Promise.all(parcel.map((order) => moveOrder(order, move)));
      const answer = answers.find(({ ok }) => !ok) ?? DONE;
      setLast({ newStatus: move.newStatus, answer });
    });

  // The answer may have been lost although the status was changed.
  const isLost = last && isUnknown(last.answer) && last.newStatus === parcel[0].status;
  return { busy, advance, outcome: isLost ? DONE : (last?.answer ?? null) };
}
