/*
 * Runs a staff action on one order: the name in the request picks a handler from a table, and the
 * handler gets the order, the request and the caller's staff name. Permission, action, order and
 * the rule for deposits are checked in that sequence before anything is written. The handler then
 * runs inside `store.together`, followed by the activity log and the work count, so these are kept
 * or lost with the change itself. Two more tables, keyed by the same action names, decide what is
 * logged and what is counted.
 */
import { asText, ownValue } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import type { OrderAction, OrderActionAnswer } from "../../../src/order/staff-actions";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { ActivityAction } from "../../../src/staff/activity";
import type { FinishedWork } from "../../../src/staff/finished-work";
import { reject } from "../../errors";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { DEPOSIT_FOLLOWS_BID } from "./advance-order";
import type { Action, StaffContext } from "./staff-actions/action";
import { approvePayment } from "./staff-actions/approve-payment";
import { markPaymentMissing, recordPayment, voidPayment } from "./staff-actions/payments";
import { placePayment } from "./staff-actions/place-payment";
import { adjustPrice, confirmCustoms } from "./staff-actions/price";
import { refundOrder } from "./staff-actions/refund";
import { addNote, cancelOrder, confirmCash, moveOn } from "./staff-actions/steps";
import { undoApproval, undoStatus } from "./staff-actions/undo";
import { storedOrder } from "./stored-orders";

/**
 * The mapped type ties each action name to a handler for that very request, so a name added to
 * `OrderAction` fails to compile until it has a handler here.
 */
const ACTIONS: { [Name in OrderAction["action"]]: Action<Name> } = {
  approve_payment: approvePayment,
  confirm_payment: confirmCash,
  confirm_customs: confirmCustoms,
  record_payment: recordPayment,
  place_payment: placePayment,
  payment_missing: markPaymentMissing,
  void_payment: voidPayment,
  status: moveOn,
  adjust_price: adjustPrice,
  undo_approval: undoApproval,
  undo_status: undoStatus,
  cancel: cancelOrder,
  refund: refundOrder,
  note: addNote,
};

/**
 * With `never` as the request type, handlers for different requests all fit this one signature; in
 * return, the request has to be cast where the handler is called.
 */
type AnyAction = (order: Order, request: never, context: StaffContext) => OrderActionAnswer;

/** The activity log's entry for each action. Notes are only stored with their order. */
const ACTIVITIES: Partial<Record<OrderAction["action"], [ActivityAction, did: string]>> = {
  approve_payment: ["order.payment_verified", "Approved the payment"],
  confirm_payment: ["order.confirmed", "Confirmed the Cash on Delivery order"],
  confirm_customs: ["order.status_changed", "Confirmed the customs"],
  record_payment: ["order.payment_verified", "Recorded a payment"],
  place_payment: ["order.payment_verified", "Found the order of a payment"],
  payment_missing: ["order.payment_verified", "Did not find a reported payment"],
  void_payment: ["order.payment_verified", "Undid a payment"],
  status: ["order.status_changed", "Moved the order on"],
  adjust_price: ["order.status_changed", "Changed the price"],
  undo_approval: ["order.payment_verified", "Undid the approval of the payment"],
  undo_status: ["order.status_changed", "Undid the last step"],
  cancel: ["order.status_changed", "Cancelled the order"],
  refund: ["order.status_changed", "Refunded money"],
};

/**
 * Actions missing here, such as "refund" or "undo_status", are logged without adding to the
 * caller's finished work.
 */
const COUNTED: Partial<Record<OrderAction["action"], FinishedWork>> = {
  approve_payment: "payment",
  record_payment: "payment",
  place_payment: "payment",
  confirm_payment: "step",
  confirm_customs: "step",
  status: "step",
};

/** Actions that are refused for deposits, which follow their bid. */
const FOR_DEPOSITS: readonly string[] = [
  "approve_payment",
  "record_payment",
  "place_payment",
  "payment_missing",
  "cancel",
  "note",
];

/**
 * Returns early for an action without an entry in `ACTIVITIES`, before the work count is reached.
 * An action in `COUNTED` therefore needs an entry there too, or it is never counted.
 */
function log(order: Order, name: OrderAction["action"], { caller, store, now }: StaffContext) {
  const activity = ACTIVITIES[name];
  if (!activity) return;
  const [action, did] = activity;
  const summary = `${did}: ${orderShortRef(order.id)} ${order.itemTitle}`;
  const entry = { action, entityType: "order", entityId: order.id, summary, now };
  store.write((batch) => {
    logActivity(batch, caller, entry);
    const work = COUNTED[name];
    if (work) countStaffWork(batch, caller.uid, work, now);
  });
}

/** Changes an order for staff. Either the whole change is stored, or nothing. */
export function changeOrder(
  request: OrderAction & { orderId: string },
  context: OperationContext,
): OrderActionAnswer {
  const { caller, store } = context;
  requireManager(caller, "marketplace", "change orders");
  // The cast proves nothing: the name can still be an unknown one until `act` is checked below.
  const name = asText(request.action) as OrderAction["action"];
  // `ACTIONS` pairs each request type with its handler, which the compiler can't see here.
  const act = ownValue<AnyAction>(ACTIONS, name);
  const order = storedOrder(store, asText(request.orderId));
  if (!act) reject("invalid-argument", "Choose what to do with the order.");
  if (!order) reject("not-found", "This order does not exist.");
  // A payment on a deposit that has already ended can still be voided, although "void_payment" is
  // not in `FOR_DEPOSITS`.
  const isSlip = name === "void_payment" && isAt(ENDED_ORDER_STATUSES, order);
  // A deposit passes with a name listed in `FOR_DEPOSITS` or as such a slip: "cancel" goes on to
  // its handler, "refund" is rejected. Other kinds of orders skip this rule.
  if (order.kind === "deposit" && !FOR_DEPOSITS.includes(name) && !isSlip) {
    reject("failed-precondition", DEPOSIT_FOLLOWS_BID);
  }
  const staff = { ...context, by: staffNameOf(caller) };
  return store.together(() => {
    const answer = act(order, request as never, staff);
    // A repeated request that the handler answers with `already` or `alreadyInStatus` gets no
    // second log entry and no second count.
    if (!answer.already && !answer.alreadyInStatus) log(order, name, staff);
    return answer;
  });
}
