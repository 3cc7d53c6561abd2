/*
 * Puts one entry into the batch it is given, so the log entry travels with the other writes of the
 * step. The caller is the one it is logged for.
 */
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { logActivity } from "../../staff-activity";
import type { Batch } from "../../store";
import type { OperationContext } from "../handlers";

/** Adds a staff member's step with a parcel to the team's activity log. */
export function logStep(
  batch: Batch,
  { id, itemTitle }: Pick<Order, "id" | "itemTitle">,
  did: string,
  { caller, now }: Pick<OperationContext, "caller" | "now">,
): void {
  const summary = `${did}: ${orderShortRef(id)} ${itemTitle}`;
  // The action stays the same whatever was done; only the summary tells steps apart.
  const entry = { action: "order.status_changed", entityType: "order", entityId: id } as const;
  logActivity(batch, caller, { ...entry, summary, now });
}
