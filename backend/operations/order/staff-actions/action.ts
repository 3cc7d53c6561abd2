/*
 * Shared parts of the staff actions on orders: the shape of an action, the cleaning of typed input
 * and the adding of list entries. The input helpers throw through reject, so an action should call
 * them before it opens a write.
 */
import { asList, asNumber, asText } from "../../../../src/lib/records";
import { cutText } from "../../../../src/lib/words";
import type { Order } from "../../../../src/order/order";
import { ONLY_WHOLE_TAKA } from "../../../../src/order/payments";
import {
  MAX_REASON_LENGTH,
  MIN_REASON_LENGTH,
  type OrderAction,
  type OrderActionAnswer,
} from "../../../../src/order/staff-actions";
import { reject } from "../../../errors";
import type { Plain } from "../../../platform/values";
import type { Batch } from "../../../store";
import type { OperationContext } from "../../handlers";
import { orderPath } from "../stored-orders";

/** `by` is the staff member's name in the records. */
export type StaffContext = OperationContext & { by: string };

/**
 * The name picks the matching member of the request union, so an action sees only the fields of
 * its own request.
 */
export type Action<Name extends OrderAction["action"]> = (
  order: Order,
  request: Extract<OrderAction, { action: Name }>,
  context: StaffContext,
) => OrderActionAnswer;

export const ALREADY_DONE: OrderActionAnswer = { ok: true, alreadyInStatus: true };

/** Rejects fractions as typing errors: rounding would record money that nobody sent. */
export function taka(typed: unknown): number {
  const amountBdt = asNumber(typed);
  // Zero and negative whole numbers pass, so callers check the range themselves; 100.5 is
  // rejected.
  return Number.isSafeInteger(amountBdt) ? amountBdt : reject("invalid-argument", ONLY_WHOLE_TAKA);
}

export const line = (typed: unknown, longest = MAX_REASON_LENGTH): string =>
  cutText(asText(typed).trim(), longest);

/**
 * The length counts after trimming, so spaces can't fill up a short reason.
 */
export const reasonOf = ({ reason }: { reason: unknown }): string =>
  line(reason).length < MIN_REASON_LENGTH
    ? reject("invalid-argument", "Write a short reason (at least 3 characters).")
    : line(reason);

/** One of the order's stored lists with a new entry added. */
export const withEntry = (batch: Batch, { id }: Order, field: string, entry: Plain): unknown[] => [
  ...asList(batch.get(orderPath(id))?.[field]),
  entry,
];
