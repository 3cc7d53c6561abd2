/*
 * Decides from an order's state what staff should do next and what they are allowed to do. It
 * supplies the hint, the statuses to move to, the step that can be undone, and the tests for
 * payments, price changes and refunds. These are functions of the order, with a staff right added
 * for refunds; they keep no state, so components can call them on every render. Several build on
 * awaitsPayment and isToBuy, and a change to those shifts hints and buttons together.
 */
import { accountOf } from "../../../order/buyer";
import type { Order } from "../../../order/order";
import { awaitsMoney, isHeldForCustoms } from "../../../order/payable-orders";
import { isCodOrder } from "../../../order/payment-methods";
import { activePayments } from "../../../order/payments";
import { mostToRefundBdt } from "../../../order/refunds-due";
import {
  ENDED_ORDER_STATUSES,
  FULFILLMENT_STATUSES,
  isAt,
  type OrderStatus,
  PAID_ORDER_STATUSES,
  type StatusTable,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_TRANSITIONS,
} from "../../../order/status";
import { recordedPreviousStatus } from "../../../order/status-history";
import { isToBuy } from "../../../proxy/buy-row";
import { orderStatusStyle } from "../../../staff/kit/order-status";
import { sellersTask } from "../../../staff/orders/stages";

/**
 * Stands alone for orders without a payments card, and opens the longer hint for the others.
 */
const CHECK_HINT = "Check bKash/Nagad/bank for the money, then confirm.";

/**
 * The Record type makes the compiler ask for a hint whenever a status is added.
 */
const HINTS: Record<OrderStatus, string> = {
  awaiting_bkash_confirmation: `${CHECK_HINT} Paid only part (e.g. 50% on WhatsApp)? Use Record payment under Payments — half or more lets you buy it.`,
  awaiting_shurjopay: "Waiting for the card/ShurjoPay payment.",
  confirmed: "Paid. Tell the seller, then start processing.",
  processing: "When it is packed and ready to leave, mark it ready to ship.",
  ready_to_ship:
    "Type the tracking number — or who is carrying it (flight / traveler) — to mark it shipped.",
  shipped: "On its way. Mark in transit, or delivered when it reaches the customer.",
  in_transit: "Mark delivered when the customer has it.",
  delivered: "Complete the order once the customer is happy (or after a few days).",
  completed: "Done. Nothing more to do.",
  cancelled: "Cancelled.",
  refunded: "Refunded.",
};

const CALL_HINT = "Call the buyer, then confirm the order. The courier collects the cash.";

const CUSTOMS_HINT =
  "Find out what the customs cost, and confirm that here. The customer can pay after that.";

const BUY_HINT =
  "Paid. Buy it in Japan and record the purchase: that moves the order on and tells the customer.";

const JAPAN_OFFICE_HINT =
  "The seller sends it to the Zemora Japan office. Mark it in transit when it flies to Bangladesh.";

const DEPOSIT_HINT = "Paid. Go on with its bid under Auction bid requests.";

/** True if a paid order needs more money, for example after a higher maximum bid. */
const isRestDue = (order: Order): boolean => !awaitsPayment(order) && awaitsMoney(order);

/** True if money may arrive in parts or late, so that staff record each payment. */
export const hasPaymentsCard = (order: Order): boolean =>
  (!isCodOrder(order) && !["shop", "deposit"].includes(order.kind)) ||
  isRestDue(order) ||
  order.payments.length > 0 ||
  isAt(ENDED_ORDER_STATUSES, order);

/**
 * The first match wins, so special cases must stay above the general hints by status. A cash order
 * that awaits payment, for example, needs a call and must not reach the hint to check bKash.
 */
export function nextStepHint(order: Order): string {
  const { status, cancelNote } = order;
  if (isCodOrder(order) && awaitsPayment(order)) return CALL_HINT;
  if (isHeldForCustoms(order)) return CUSTOMS_HINT;
  if (status === "confirmed" && order.kind === "deposit") return DEPOSIT_HINT;
  // An order still to be bought would otherwise get the general "confirmed" hint, which speaks of
  // telling the seller.
  if (isToBuy(order)) return BUY_HINT;
  // For a Japan sale, shipped means on the way to the Japan office, so the usual hint about
  // reaching the customer would mislead.
  if (status === "shipped" && order.japanSale) return JAPAN_OFFICE_HINT;
  const task = sellersTask(order);
  if (task) return `${task}, and tells Zemora here. Remind the seller if it takes too long.`;
  // The longer hint sends staff to Record payment under Payments, which is no help when that card
  // is not shown.
  if (status === "awaiting_bkash_confirmation" && !hasPaymentsCard(order)) return CHECK_HINT;
  return status === "cancelled" && cancelNote
    ? `Cancelled — ${cancelNote}.`
    : (HINTS[status] ?? "");
}

/**
 * The statuses that need a label below; StatusTable ties the two together.
 */
const MOVED_TO = [...FULFILLMENT_STATUSES, "completed"] as const;

/**
 * Also works as a filter: movesOf keeps only targets with a label here. A transition to
 * "cancelled" has none and is dropped, and removing a label would take that move away from staff.
 */
export const MOVE_LABELS: StatusTable<typeof MOVED_TO, string> = {
  processing: "Start processing",
  ready_to_ship: "Packed — ready to ship",
  shipped: "Mark shipped",
  in_transit: "In transit to Bangladesh",
  delivered: "Mark delivered",
  completed: "Complete the order",
};

/**
 * Statuses that staff can choose. Paying, cancelling and refunding have buttons of their own, and
 * purchases in Japan move with their own desk.
 */
export const movesOf = (order: Order): OrderStatus[] =>
  order.kind === "deposit" || isToBuy(order)
    ? []
    : (V4_ORDER_STATUS_TRANSITIONS[order.status] ?? []).filter((target) => MOVE_LABELS[target]);

/**
 * Used by functions further up. That works because they are called only after the module has
 * loaded; a call at the top level above this line would throw.
 */
export const awaitsPayment = (order: Order): boolean => isAt(UNPAID_ORDER_STATUSES, order);

export const staffLabel = (status: string): string => orderStatusStyle(status).label;

/**
 * label is for the button. backTo completes the form's title and is empty if the earlier status is
 * unknown.
 */
type Undo = { action: "undo_approval" | "undo_status"; label: string; backTo: string };

/** The latest step that staff can undo; null if there is none. */
export function lastUndoableStep(order: Order): Undo | null {
  if (order.kind === "deposit") return null;
  // A confirmed order goes back only by withdrawing its approval, and only while no active payment
  // is recorded. It must return here even with null, or it could fall through to the status undo.
  if (order.status === "confirmed") {
    return order.paymentApproval && activePayments(order.payments).length === 0
      ? { action: "undo_approval", label: "Undo payment approval", backTo: "waiting for payment" }
      : null;
  }
  if (!isAt(PAID_ORDER_STATUSES, order)) return null;
  // If no earlier status is recorded, the step can still be undone, but the label does not say
  // where it leads.
  const before = recordedPreviousStatus(order);
  const label = before ? `Undo last step (back to ${staffLabel(before)})` : "Undo last step";
  return { action: "undo_status", label, backTo: before ? staffLabel(before) : "" };
}

/**
 * Once an order is paid its price is fixed here, and other kinds cannot be changed at all.
 */
export const canAdjustPrice = (order: Order): boolean =>
  awaitsPayment(order) && ["proxy", "auction"].includes(order.kind);

/**
 * Needs both the master right and money left to refund, by the same limit that the refund form
 * uses.
 */
export const canRefund = (order: Order, isMaster: boolean): boolean =>
  isMaster && mostToRefundBdt(order) > 0;

/** Only customers with an account have a wallet. */
export const hasAccount = (order: Order): boolean => accountOf(order) !== "";
