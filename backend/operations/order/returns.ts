/*
 * Moves a return from one status to the next and pays the refund at the last step. updateReturn
 * looks the action up in STEPS, which decides who may take it and from which status. Repeated
 * calls, the seller's time to answer, cash the seller still holds and missing reasons are dealt
 * with before the final batch, which changes the return and the order together.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import { asList, asText, ownValue } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import type { OrderOperations, ReturnAction } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { findTrxId } from "../../../src/order/payments";
import {
  RETURN_STATUS_LABELS,
  type ReturnRequest,
  type ReturnStatus,
  toReturnRequest,
} from "../../../src/order/return-request";
import {
  isSellerAnswerOverdue,
  MAX_RETURN_NOTE,
  MIN_RETURN_NOTE,
  SELLER_RETURN_ANSWER_DAYS,
} from "../../../src/order/return-window";
import { cashToBringBdt, sellerBalances } from "../../../src/seller/seller-balance";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { payoutsOf } from "../seller/settle-orders";
import { checkSentOnce, storeHandPayment } from "./hand-payments";
import { sendBack } from "./send-back";
import { findOrders, moveOrder, orderPath, storedOrder } from "./stored-orders";

type Party = "buyer" | "seller" | "admin";

/**
 * For each step: who can take it, the status before and after, and whether it needs a reason for
 * the buyer.
 */
const STEPS: Record<
  ReturnAction,
  { by: Party; from: ReturnStatus[]; to: ReturnStatus; needsNote?: boolean }
> = {
  cancel: { by: "buyer", from: ["requested", "zemora_review"], to: "cancelled" },
  accept: { by: "seller", from: ["requested"], to: "approved" },
  reject: { by: "seller", from: ["requested"], to: "zemora_review", needsNote: true },
  approve: { by: "admin", from: ["requested", "zemora_review"], to: "approved" },
  deny: { by: "admin", from: ["requested", "zemora_review"], to: "denied", needsNote: true },
  refund: { by: "admin", from: ["approved"], to: "refunded" },
};

/** A refund outside the return would pay the same money twice. */
export const RETURN_IS_OPEN =
  "A return of this order is open. Finish it at the returns desk, so that no money goes back twice.";

/**
 * The buyer has no field here, so a buyer's note goes only into the history.
 */
const NOTE_FIELDS: Partial<Record<Party, string>> = { seller: "sellerNote", admin: "adminNote" };

const isParty = (by: Party, { buyerId, sellerId }: ReturnRequest, { uid, isMaster }: Visitor) => {
  if (by === "admin") return isMaster;
  // A visitor without an ID is neither party, whatever the record holds.
  return uid !== null && uid === (by === "buyer" ? buyerId : sellerId);
};

/**
 * In “zemora_review” the seller has answered or was never asked, so staff need not wait.
 */
const isSellersTurn = ({ status, createdAt }: ReturnRequest, now: number): boolean =>
  status === "requested" && !isSellerAnswerOverdue(createdAt, now);

/** With Cash on Delivery, the seller has the money, and Zemora can't refund what it never got. */
function checkCashArrived(store: Store, { id, sellerId }: Order, now: number): void {
  // The balance is worked out from the seller's orders and payouts together, and the cash missing
  // for this one order is then read from it. Zero or less lets the refund go on.
  const own = findOrders(store, { field: "sellerId", op: "==", value: sellerId });
  const missingBdt = cashToBringBdt(id, sellerBalances(own, payoutsOf(store, sellerId), now));
  if (missingBdt > 0) {
    reject(
      "failed-precondition",
      `The seller still has ${formatTakaRounded(missingBdt)} of the buyer’s cash. Record its payment at the Cash on Delivery desk first.`,
    );
  }
}

/** Lets the buyer withdraw a return, the seller answer it, or staff decide and refund it. */
export function updateReturn(
  { orderId, action, note, requestId }: Parameters<OrderOperations["updateV4Return"]>[0],
  context: OperationContext,
): { ok: true } {
  const { caller, store, now } = context;
  const step = ownValue(STEPS, asText(action));
  const stored = store.get(`v4Returns/${asText(orderId)}`);
  const order = storedOrder(store, asText(orderId));
  if (!step || !stored || !order)
    reject("not-found", {
      en: "There is no such return request.",
      bn: "এই রিটার্ন রিকোয়েস্টটি পাওয়া যায়নি।",
    });
  const { by, from, to, needsNote } = step;
  const current = toReturnRequest(order.id, stored);
  // Comes before the checks of the status, so that others don't learn how far the return has got.
  if (!isParty(by, current, caller)) {
    reject("permission-denied", {
      en: "This return request is not yours to answer.",
      bn: "এই রিটার্ন রিকোয়েস্টটি আপনার নয়।",
    });
  }
  // A long note is cut, not refused. The transaction ID of a refund has no field of its own but is
  // found in the note, such as “8KQ2M71LXA”.
  const text = cutText(asText(note).trim(), MAX_RETURN_NOTE);
  const payment = { requestId: asText(requestId), refTrx: findTrxId(text) };
  // Sent again after a lost answer, or by two people at once.
  if (current.status === to) {
    const { amountBdt } = current;
    // A repeated refund may mean a second transfer, so checkSentOnce can still refuse the call, as
    // when it names another transaction than the recorded one. If the whole refund went to the
    // wallet, there is no transfer to compare.
    if (to === "refunded" && amountBdt > 0) {
      const amount = formatTakaRounded(amountBdt);
      checkSentOnce(order, payment, { amount, to: "buyer" }, context);
    }
    return { ok: true };
  }
  // Must come after the check for repeats: a repeated refund finds “refunded”, which is not in its
  // from list, and would be refused here.
  if (!from.includes(current.status)) {
    const { en, bn } = RETURN_STATUS_LABELS[current.status];
    reject("failed-precondition", {
      en: `This return request has moved on: “${en}”.`,
      bn: `এই রিটার্ন রিকোয়েস্ট এখন অন্য ধাপে আছে: “${bn}”।`,
    });
  }
  // The from lists of approve and deny include “requested”, but staff can use it only when the
  // seller's days are over.
  if (by === "admin" && isSellersTurn(current, now)) {
    reject(
      "failed-precondition",
      `The seller has ${SELLER_RETURN_ANSWER_DAYS} days to answer. After that, Zemora can decide.`,
    );
  }
  if (to === "refunded") checkCashArrived(store, order, now);
  if (needsNote && text.length < MIN_RETURN_NOTE)
    reject("invalid-argument", "Please write a short reason for the buyer.");

  const at = new Time(now);
  // Without text no field is written, so an earlier note stays. A later note by the same party
  // replaces the field, but the history keeps both.
  const noteField = text && NOTE_FIELDS[by];
  store.write((batch) => {
    const changes: Plain = { status: to, updatedAt: at, ...(noteField && { [noteField]: text }) };
    const history = [...asList(stored.history), { by, status: to, at, note: text }];
    batch.update(`v4Returns/${order.id}`, { ...changes, history });
    if (to === "refunded") {
      const back = { reason: "Return", by: staffNameOf(caller), now };
      const { refTrx } = payment;
      // The refund goes back in two parts, with the sums stored on the return: the transfer with
      // its transaction ID here, and the wallet part below.
      sendBack(batch, order, { amountBdt: current.amountBdt, mode: "manual", refTrx, ...back });
      storeHandPayment(batch, order, payment, context);
      sendBack(batch, order, { amountBdt: current.walletBdt, mode: "wallet", ...back });
      const changes = { returnStatus: to };
      moveOrder(batch, order, "refunded", { by, note: text, now, changes });
    } else {
      // The other steps leave the order's own status as it is.
      batch.update(orderPath(order.id), { returnStatus: to, updatedAt: at });
    }
    // Steps by the buyer or seller stay out of the staff's activity log.
    if (by === "admin") {
      logActivity(batch, caller, {
        action: "order.status_changed",
        entityType: "order",
        entityId: order.id,
        now,
        summary: `Return “${RETURN_STATUS_LABELS[to].en}”: ${orderShortRef(order.id)} ${order.itemTitle}`,
      });
    }
  });
  return { ok: true };
}
