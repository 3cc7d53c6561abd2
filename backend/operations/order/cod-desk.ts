/*
 * Stores what a call about a Cash on Delivery checkout came to: no answer, confirmed or cancelled.
 * decideCod checks the caller and the action, gathers the checkout's orders and keeps the unpaid
 * ones as waiting. It then hands them over as a Desk to the function for that action, which puts
 * its changes into one shared batch. A repeated request is recognised from the stored state and
 * answered without writing again.
 */
import { asList, asText, ownValue } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import {
  type CallOutcome,
  COD_CALLS,
  COD_CALLS_COLLECTION,
  COD_CANCEL_REASONS,
  COD_MAX_NO_ANSWER,
  type CodCall,
  countNoAnswer,
} from "../../../src/order/cod/cod-calls";
import { mergeCodCalls } from "../../../src/order/cod/cod-checkout";
import type { CodDecision } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isAt, type OrderStatus, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { latestStep } from "../../../src/order/status-history";
import type { ActivityAction } from "../../../src/staff/activity";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { putStockBack } from "./put-stock-back";
import { findOrders, moveOrder, storedOrder } from "./stored-orders";
import { writeStaffNote } from "./write-staff-note";

/**
 * A longer note is cut, not refused.
 */
const MAX_NOTE = 300;

/** A checkout that waits for its call, and the staff member who decides. */
type Desk = {
  /**
   * The checkout group id, or the id of a single order when no group has it. It also names the
   * call document.
   */
  key: string;
  /** The orders that can still be confirmed or cancelled. */
  waiting: Order[];
  /**
   * The calls before this decision; the one being recorded isn't among them.
   */
  calls: CodCall[];
  note: string;
  by: string;
  context: OperationContext;
};

const callsPath = (key: string): string => `${COD_CALLS_COLLECTION}/${key}`;

function writeCall(batch: Batch, { key, note, by, context }: Desk, outcome: CallOutcome): void {
  // The first call finds no document, which counts as an empty list.
  const calls = asList(batch.get(callsPath(key))?.calls);
  const { now } = context;
  batch.set(callsPath(key), {
    calls: [...calls, { atMs: now, outcome, by, note }],
    lastCallMs: now,
  });
}

/**
 * Makes one log entry and counts one step per decision, however many orders it moves. The entry
 * names the first waiting order.
 */
function logWork(batch: Batch, { waiting, context }: Desk, action: ActivityAction, did: string) {
  const { caller, now } = context;
  // The empty default isn't reached from decideCod, which returns earlier when nothing waits.
  const [{ id, itemTitle } = { id: "", itemTitle: "" }] = waiting;
  const summary = `${did} the Cash on Delivery checkout: ${orderShortRef(id)} ${itemTitle}`;
  logActivity(batch, caller, { action, entityType: "order", entityId: id, summary, now });
  countStaffWork(batch, caller.uid, "step", now);
}

function confirm(batch: Batch, desk: Desk): void {
  const { context, by: byName } = desk;
  const { now } = context;
  // One time serves all orders and both fields, so they match exactly.
  const at = new Time(now);
  for (const order of desk.waiting) {
    const changes = { paymentConfirmedAt: at, codConfirmedAt: at };
    moveOrder(batch, order, "confirmed", { by: "admin", byName, now, changes });
  }
  writeCall(batch, desk, "confirmed");
  logWork(batch, desk, "order.confirmed", "Confirmed");
}

/**
 * Both refusals come before the first change to the batch.
 */
function cancel(batch: Batch, desk: Desk, typedReason: unknown): void {
  const { waiting, calls, note, by, context } = desk;
  const cancelReason = asText(typedReason);
  // Looks only at the table's own keys, so a typed “constructor” finds no reason.
  const reason = ownValue<{ outcome: CallOutcome | null }>(COD_CANCEL_REASONS, cancelReason);
  if (!reason) reject("invalid-argument", "Choose why the order is cancelled.");
  // The buyer is told how many calls weren't answered.
  const unanswered = countNoAnswer(calls);
  // With 2 unanswered calls and a limit of 3 this refuses; other reasons need no earlier calls.
  if (cancelReason === "cod_no_answer" && unanswered < COD_MAX_NO_ANSWER) {
    reject(
      "failed-precondition",
      `Only ${unanswered} of ${COD_MAX_NO_ANSWER} calls went unanswered so far.`,
    );
  }
  const { now } = context;
  for (const order of waiting) {
    moveOrder(batch, order, "cancelled", {
      by: "admin",
      byName: by,
      now,
      changes: { cancelReason },
    });
    putStockBack(batch, order, now);
    // A reason with an outcome keeps the note in the call record below. One without, such as
    // cod_no_answer, writes no call, so each order gets the note.
    if (note && !reason.outcome) writeStaffNote(batch, order.id, { text: note, by, now });
  }
  if (reason.outcome) writeCall(batch, desk, reason.outcome);
  logWork(batch, desk, "order.status_changed", "Cancelled");
}

/**
 * Also serves as the list of valid actions: decideCod refuses one that has no sentence here.
 */
const NOTHING_LEFT: Record<CodDecision["action"], string> = {
  no_answer: "Nobody to call — this checkout was already confirmed or cancelled.",
  confirm: "Nothing to confirm — this checkout was already confirmed or cancelled.",
  cancel: "Nothing to cancel — this checkout was already confirmed or cancelled.",
};

/**
 * no_answer is missing because it moves no order, so no status can show that it was done before.
 */
const ENDS_AT: Partial<Record<CodDecision["action"], OrderStatus>> = {
  confirm: "confirmed",
  cancel: "cancelled",
};

/** Stores the outcome of the call about a Cash on Delivery checkout. */
export function decideCod(
  decision: CodDecision,
  context: OperationContext,
): { ok: true; already?: true } {
  const { caller, store } = context;
  requireManager(caller, "marketplace", "confirm or cancel Cash on Delivery orders");
  const nothingLeft = ownValue<string>(NOTHING_LEFT, asText(decision.action));
  if (!nothingLeft) reject("invalid-argument", "Choose what the call has come to.");

  const key = asText(decision.checkout);
  // If no order has the key as its group, the key is tried as the id of a single order.
  const together = key ? findOrders(store, { field: "checkoutGroupId", op: "==", value: key }) : [];
  const orders = (together.length > 0 ? together : [storedOrder(store, key)]).filter(
    (order) => order !== null && isCodOrder(order),
  ) as Order[];
  // Orders that have moved on stay untouched, while the rest of the checkout can still be decided.
  const waiting = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  const by = staffNameOf(caller);
  if (waiting.length === 0) {
    // Sent again after a lost answer.
    const isOwn = orders.some(
      (order) => order.status === ENDS_AT[decision.action] && latestStep(order)?.byName === by,
    );
    // Succeeds only if the same person brought an order to this same end; a colleague's decision
    // or a different outcome is refused.
    return isOwn ? { ok: true } : reject("failed-precondition", nothingLeft);
  }

  const calls = mergeCodCalls(orders, COD_CALLS(store.get(callsPath(key))).calls);
  const note = cutText(asText(decision.note).trim(), MAX_NOTE);
  const desk = { key, waiting, calls, note, by, context };
  // A colleague recorded a call in the meantime, or the answer to this one was lost.
  if (decision.action === "no_answer" && calls.length > decision.callsKnown) {
    // If the sender knew of 1 call and 2 are stored, nothing is written; already says that a
    // colleague was faster.
    return calls[0]?.by === by ? { ok: true } : { ok: true, already: true };
  }
  store.write((batch) => {
    if (decision.action === "no_answer") writeCall(batch, desk, "no_answer");
    else if (decision.action === "confirm") confirm(batch, desk);
    else cancel(batch, desk, decision.reason);
  });
  return { ok: true };
}

/** Adds the time of the last call to older records. */
export function backfillLastCalls(store: Store): void {
  store.write((batch) => {
    // Covers records that have the field too; with unchanged calls they get the same value again.
    for (const { path, data } of store.find({ collection: COD_CALLS_COLLECTION })) {
      const { calls } = COD_CALLS(data);
      // The 0 gives a record without calls the time 0; Math.max of nothing would be -Infinity.
      batch.update(path, { lastCallMs: Math.max(0, ...calls.map(({ atMs }) => atMs)) });
    }
  });
}
