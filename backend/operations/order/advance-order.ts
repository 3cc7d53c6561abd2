import { safeHttpUrl } from "../../../src/lib/links";
import { latinDigits } from "../../../src/lib/numbers";
import { asRecord, asText, ownValue } from "../../../src/lib/records";
import { type Refusal, refuse } from "../../../src/lib/result";
import { alreadyMovedText } from "../../../src/order/already-moved-text";
import { HAND_DELIVERY } from "../../../src/order/couriers";
import type { FulfillmentRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { isExtraOpen, orderMoney, refundableByHandBdt } from "../../../src/order/order-money";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isReturnOpen } from "../../../src/order/return-request";
import { isSentBySeller } from "../../../src/order/seller-money";
import {
  FULFILLMENT_STATUSES,
  isAt,
  mayMove,
  type OrderStatus,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_LABELS,
} from "../../../src/order/status";
import { latestStep } from "../../../src/order/status-history";
import { isToBuy } from "../../../src/proxy/buy-row";
import type { Visitor } from "../../access/visitor";
import { type Plain, Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import { newId, type Store, type StoredChange } from "../../store";
import type { OperationContext } from "../handlers";
import { RETURN_IS_OPEN } from "./returns";
import { sendBack } from "./send-back";
import { hasArrived, moveOrder, orderPath, storedOrder, updateOrder } from "./stored-orders";

/** Moves that leave a time in the order's tracking. */
export const TIMES: Partial<Record<OrderStatus, string>> = {
  shipped: "shippedAt",
  in_transit: "inTransitAt",
  delivered: "deliveredAt",
};

const isSellerOf = ({ sellerId }: Order, { uid, read }: Visitor): boolean =>
  uid !== null && sellerId === uid && read(`v4Users/${uid}`)?.isSellerApproved === true;

/**
 * The carrier's details as they are stored, or what is wrong with them. Staff may leave out who
 * carries it.
 */
function readTracking(sent: unknown, isByStaff: boolean): Plain | string {
  const { carrierName, trackingNumber, trackingUrl } = asRecord(sent);
  const [carrier, typedNumber, link] = [carrierName, trackingNumber, trackingUrl].map((value) =>
    asText(value).trim().slice(0, 500),
  );
  const number = latinDigits(typedNumber ?? "");
  const isByHand = isByStaff && carrier === HAND_DELIVERY;
  if (!number && isByStaff && !isByHand) return "Type the tracking number.";
  if (!(number || isByHand) || !(carrier || isByStaff))
    return "Type the courier and the tracking number.";
  if (link && !safeHttpUrl(link)) return "The tracking link must begin with https:// or http://.";
  return { carrierName: carrier, trackingNumber: number, ...(link && { trackingUrl: link }) };
}

function obstacle(order: Order, newStatus: OrderStatus): string | null {
  if (isAt(UNPAID_ORDER_STATUSES, order)) return "This order is still waiting for its payment.";
  if (!mayMove(order.status, newStatus)) {
    const [from, to] = [order.status, newStatus].map(
      (status) => ownValue(V4_ORDER_STATUS_LABELS, status)?.en,
    );
    return `An order can’t go from “${from}” to “${to ?? newStatus}”. Refresh and try again.`;
  }
  // Otherwise its buyer would read that it was bought, and nobody would buy it.
  if (newStatus === "processing" && isToBuy(order)) {
    return "This order moves on when its purchase is recorded under “To buy in Japan”.";
  }
  if (newStatus === "refunded" && isReturnOpen(order.returnStatus)) return RETURN_IS_OPEN;
  return newStatus === "shipped" && isExtraOpen(order)
    ? "The extra for the real weight is not paid yet."
    : null;
}

/** What follows from a deposit's payment belongs to its bid. */
export const DEPOSIT_OF_BID = "This is the deposit of a bid. Change the bid itself.";

/** Who has taken a payment that came with a parcel, as the order names them. */
export const COURIER = "Courier";

/** The rest of a part payment, which the seller's courier was told to collect: it has come with the parcel. */
function cashWithParcel(order: Order, now: number): Plain {
  const { dueBdt: amountBdt, receivedBdt } = orderMoney(order);
  if (!isSentBySeller(order) || isCodOrder(order) || amountBdt === 0) return {};
  const entry = { id: newId(), amountBdt, method: "cash", ref: "", note: "", by: COURIER };
  return {
    payments: [...order.payments, { ...entry, atMs: now, voided: null }],
    paidBdt: receivedBdt + amountBdt,
  };
}

/** The buyer says that the parcel has come, before its seller does. */
export function countCashOfReceived(change: StoredChange, store: Store): void {
  const order = storedOrder(store, change.id);
  if (order?.status !== "completed" || !hasArrived(change)) return;
  store.write((batch) => {
    const cash = cashWithParcel(order, Date.now());
    if (cash.payments) updateOrder(batch, order.id, cash);
  });
}

type Step = Omit<FulfillmentRequest, "orderId"> & {
  by: "admin" | "seller";
  /** Who of the team it is. */
  byName: string;
  now: number;
};

/** Moves a paid order on, or tells why it stays where it is. */
export function stepOn(store: Store, order: Order, step: Step): string | null {
  const { newStatus, tracking, note, by, byName, now } = step;
  const reason = obstacle(order, newStatus);
  if (reason) return reason;
  const timeField = TIMES[newStatus];
  const isTracked = newStatus === "shipped" || (timeField && tracking);
  const parcel = isTracked ? readTracking(tracking, by === "admin") : {};
  if (typeof parcel === "string") return parcel;
  store.write((batch) => {
    // Staff have sent back what had come before they say so; Zem Lite goes back by itself.
    if (newStatus === "refunded") {
      const back = { reason: "Marked refunded", now };
      const byHandBdt = refundableByHandBdt(order);
      const liteBdt = orderMoney(order).refundableBdt - byHandBdt;
      sendBack(batch, order, { amountBdt: byHandBdt, mode: "manual", ...back });
      sendBack(batch, order, { amountBdt: liteBdt, mode: "wallet", ...back });
    }
    const stored = asRecord(batch.get(orderPath(order.id))?.tracking);
    moveOrder(batch, order, newStatus, {
      by,
      byName,
      note: by === "admin" ? asText(note).trim().slice(0, 500) : "",
      now,
      changes: {
        ...(newStatus === "delivered" && cashWithParcel(order, now)),
        ...(timeField && { tracking: { ...stored, ...parcel, [timeField]: new Time(now) } }),
      },
    });
  });
  return null;
}

/**
 * Who has taken the same step before, and with which parcel. Null where somebody only presses again,
 * because the answer was lost.
 */
export function doneBefore(
  order: Order,
  { tracking, byName }: Pick<Step, "tracking" | "byName">,
): string | null {
  const typed = latinDigits(asText(asRecord(tracking).trackingNumber)).trim();
  const isOtherParcel = typed !== "" && typed !== order.tracking?.trackingNumber;
  const first = latestStep(order)?.byName;
  const isSame = !isOtherParcel && (!first || first === byName);
  return isSame ? null : alreadyMovedText(order, tracking !== undefined);
}

/** The seller or staff move a paid order on. */
export function advanceOrder(
  { orderId, ...step }: FulfillmentRequest,
  { caller, store, now }: OperationContext,
): { ok: true } | Refusal {
  const order = storedOrder(store, asText(orderId));
  const isByStaff = caller.may("marketplace", "manage");
  if (!order || !(isByStaff || isSellerOf(order, caller))) {
    return refuse("This order is not yours to change.");
  }
  if (!isByStaff && !isAt(FULFILLMENT_STATUSES, { status: step.newStatus })) {
    return refuse("Only Zemora can make this change. Please write to us.");
  }
  if (order.kind === "deposit") return refuse(DEPOSIT_OF_BID);
  const byName = isByStaff ? staffNameOf(caller) : "";
  if (order.status === step.newStatus) {
    const others = doneBefore(order, { ...step, byName });
    return others ? refuse(others) : { ok: true };
  }
  const by = isByStaff ? "admin" : "seller";
  const reason = stepOn(store, order, { ...step, by, byName, now });
  if (reason) return refuse(reason);
  if (isByStaff) store.write((batch) => countStaffWork(batch, caller.uid, "step", now));
  return { ok: true };
}
