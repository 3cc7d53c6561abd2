/*
 * Moves a paid order to its next status, for its seller or for staff. advanceOrder settles who may
 * do this and answers repeated requests, then advanceStatus looks for an obstacle, reads the
 * parcel's details, and writes money and status in one batch. Refusals are returned as sentences
 * instead of thrown, and they come before anything is written. If the buyer confirms the receipt
 * before the seller marks the delivery, recordCashOnReceipt records the courier's cash.
 */
import { safeHttpUrl } from "../../../src/lib/links";
import { formatTakaRounded } from "../../../src/lib/money";
import { latinDigits } from "../../../src/lib/numbers";
import { asRecord, asText, ownValue } from "../../../src/lib/records";
import { type Refusal, refuse } from "../../../src/lib/result";
import { type Bilingual, type Sentence, untranslated } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import { alreadyMovedText } from "../../../src/order/already-moved-text";
import { HAND_DELIVERY } from "../../../src/order/couriers";
import type { FulfillmentRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { isExtraOpen, orderMoney, refundableByHandBdt } from "../../../src/order/order-money";
import { isCodOrder } from "../../../src/order/payment-methods";
import { isReturnOpen } from "../../../src/order/return-request";
import { dueBeforeDeliveryBdt, isSentBySeller } from "../../../src/order/seller-money";
import {
  DELIVERED_ORDER_STATUSES,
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

/** The tracking field that stores the time of each step. */
export const TRACKING_TIME_FIELDS: Partial<Record<OrderStatus, string>> = {
  shipped: "shippedAt",
  in_transit: "inTransitAt",
  delivered: "deliveredAt",
};

/**
 * The approval is read at each call, so a seller who loses it can't move earlier orders either. A
 * caller without an account is never the seller, whatever the order holds.
 */
const isSellerOf = ({ sellerId }: Order, { uid, read }: Visitor): boolean =>
  uid !== null && sellerId === uid && read(`v4Users/${uid}`)?.isSellerApproved === true;

/**
 * `problem` is declared in both cases, so that checking it tells TypeScript whether there is a
 * parcel.
 */
type Read = { parcel: Plain; problem?: undefined } | { problem: Bilingual };

const NO_NUMBER = { en: "Type the tracking number.", bn: "ট্র্যাকিং নম্বর লিখুন।" };
const NO_COURIER = {
  en: "Type the courier and the tracking number.",
  bn: "কুরিয়ার আর ট্র্যাকিং নম্বর লিখুন।",
};
const BAD_LINK = {
  en: "The tracking link must begin with https:// or http://.",
  bn: "ট্র্যাকিং লিংকের শুরুতে https:// বা http:// থাকতে হবে।",
};

/** Some keyboards type "１２" or "১২" for "12". */
const plainNumber = (typed: unknown): string => latinDigits(asText(typed).normalize("NFKC")).trim();

/** The carrier's details to store, or the problem with them. Staff may leave out the carrier. */
function readTracking(sent: unknown, isByStaff: boolean): Read {
  // Each value is trimmed and cut to 500 characters. The number is also brought to plain digits,
  // so that it can be compared when the step is sent again.
  const { carrierName, trackingNumber, trackingUrl } = asRecord(sent);
  const [carrier, typedNumber, link] = [carrierName, trackingNumber, trackingUrl].map((value) =>
    cutText(asText(value).trim(), 500),
  );
  const number = plainNumber(typedNumber);
  // Only staff can record a delivery by hand, the one case that needs no tracking number.
  const isByHand = isByStaff && carrier === HAND_DELIVERY;
  // Staff who leave out the number are asked for that alone, because they don't need a carrier.
  // With the number "12" and no carrier, staff pass both checks, while a seller is asked for the
  // courier too.
  if (!number && isByStaff && !isByHand) return { problem: NO_NUMBER };
  if (!(number || isByHand) || !(carrier || isByStaff)) return { problem: NO_COURIER };
  // The link is optional, but one such as "javascript:alert(1)" refuses the whole step.
  if (link && !safeHttpUrl(link)) return { problem: BAD_LINK };
  return {
    parcel: { carrierName: carrier, trackingNumber: number, ...(link && { trackingUrl: link }) },
  };
}

/**
 * Gives the first reason against the step, or null if there is none. The missing payment comes
 * first, so that an unpaid order isn't answered with a text about statuses.
 */
function obstacle(order: Order, newStatus: OrderStatus): Sentence | null {
  if (isAt(UNPAID_ORDER_STATUSES, order)) {
    return {
      en: "This order is still waiting for its payment.",
      bn: "এই অর্ডারের পেমেন্ট এখনো হয়নি।",
    };
  }
  if (!mayMove(order.status, newStatus)) {
    const [from, to] = [order.status, newStatus].map(
      (status) => ownValue(V4_ORDER_STATUS_LABELS, status) ?? untranslated(status),
    );
    return {
      en: `An order can’t go from “${from?.en}” to “${to?.en}”. Refresh and try again.`,
      bn: `অর্ডারটি “${from?.bn}” থেকে “${to?.bn}” করা যাবে না। পেজটি আবার লোড করে চেষ্টা করুন।`,
    };
  }
  // Japan purchases only move on when the purchase is recorded: otherwise the buyer would read
  // that the item was bought while nobody buys it.
  if (newStatus === "processing" && isToBuy(order)) {
    return "This order moves on when its purchase is recorded under “To buy in Japan”.";
  }
  // Counts only money that must be in before the parcel is handed over. With ৳300 of it open, the
  // order can become neither "delivered" nor "completed".
  const dueBdt = dueBeforeDeliveryBdt(order);
  if (dueBdt > 0 && isAt(DELIVERED_ORDER_STATUSES, { status: newStatus })) {
    return `${formatTakaRounded(dueBdt)} is still due. Record the payment on the order’s page first.`;
  }
  if (newStatus === "refunded" && isReturnOpen(order.returnStatus)) return RETURN_IS_OPEN;
  // Past this line only shipping can be refused: the extra for the real weight must be settled
  // before the parcel leaves.
  if (newStatus !== "shipped" || !isExtraOpen(order)) return null;
  // A reported extra still blocks the shipping until staff confirm it, so the text asks for that
  // and not for the money.
  return order.weighIn?.extraStatus === "reported"
    ? "The customer has reported the extra for the real weight. Confirm it on the order’s page first."
    : {
        en: "The extra for the real weight is not paid yet.",
        bn: "আসল ওজনের বাড়তি টাকা এখনো দেওয়া হয়নি।",
      };
}

/** A deposit's order follows its bid. */
export const DEPOSIT_FOLLOWS_BID = "This is the deposit of a bid. Change the bid itself.";

/** The recorded author of cash collected on delivery. */
export const COURIER = "Courier";

/**
 * Records the rest of a partly paid order as cash, which the seller's courier collected on
 * delivery.
 */
function cashWithParcel(order: Order, now: number): Plain {
  // With ৳1,000 received and ৳2,000 due, this adds an entry of ৳2,000 and sets the paid amount to
  // ৳3,000. It returns no fields if nothing is due, if the seller doesn't send the parcel, or if
  // the whole order is paid on delivery.
  const { dueBdt: amountBdt, receivedBdt } = orderMoney(order);
  if (!isSentBySeller(order) || isCodOrder(order) || amountBdt === 0) return {};
  const entry = { id: newId(), amountBdt, method: "cash", ref: "", note: "", by: COURIER };
  return {
    payments: [...order.payments, { ...entry, atMs: now, voided: null }],
    paidBdt: receivedBdt + amountBdt,
  };
}

/** Records the collected cash when the buyer confirms the delivery before the seller does. */
export function recordCashOnReceipt(change: StoredChange, store: Store): void {
  // Reads the order as it is stored now: cash that was recorded at "delivered" leaves nothing due,
  // so it isn't added a second time.
  const order = storedOrder(store, change.id);
  if (order?.status !== "completed" || !hasArrived(change)) return;
  store.write((batch) => {
    const cash = cashWithParcel(order, Date.now());
    if (cash.payments) updateOrder(batch, order.id, cash);
  });
}

type Step = Omit<FulfillmentRequest, "orderId"> & {
  by: "admin" | "seller";
  /** The name of the staff member. */
  byName: string;
  now: number;
};

/** Moves a paid order to its next status, or returns the reason why it can't. */
export function advanceStatus(store: Store, order: Order, step: Step): Sentence | null {
  // The caller must have checked already who makes the step: `by` and `byName` are taken as given.
  const { newStatus, tracking, note, by, byName, now } = step;
  const reason = obstacle(order, newStatus);
  if (reason) return reason;
  const timeField = TRACKING_TIME_FIELDS[newStatus];
  // Shipping needs the details, so they are read even when none were sent, and then refused. For
  // the later steps they are optional and only read if sent.
  const isTracked = newStatus === "shipped" || (timeField && tracking);
  const sent: Read = isTracked ? readTracking(tracking, by === "admin") : { parcel: {} };
  if (sent.problem) return sent.problem;
  store.write((batch) => {
    // "Refunded" means that staff have already sent the money back. Only Zem Lite is refunded
    // automatically.
    if (newStatus === "refunded") {
      const back = { reason: "Marked refunded", now };
      const byHandBdt = refundableByHandBdt(order);
      // What can't be refunded by hand was paid with Zem Lite. Of ৳1,000 to refund with ৳700 by
      // hand, ৳300 goes back to the wallet.
      const liteBdt = orderMoney(order).refundableBdt - byHandBdt;
      sendBack(batch, order, { amountBdt: byHandBdt, mode: "manual", ...back });
      sendBack(batch, order, { amountBdt: liteBdt, mode: "wallet", ...back });
    }
    // The tracking field is replaced as a whole, so the stored details are copied first:
    // "deliveredAt" is added beside "shippedAt", and newly sent details win over the stored ones.
    const stored = asRecord(batch.get(orderPath(order.id))?.tracking);
    moveOrder(batch, order, newStatus, {
      by,
      byName,
      note: by === "admin" ? cutText(asText(note).trim(), 500) : "",
      now,
      changes: {
        ...(newStatus === "delivered" && cashWithParcel(order, now)),
        ...(timeField && { tracking: { ...stored, ...sent.parcel, [timeField]: new Time(now) } }),
      },
    });
  });
  return null;
}

/**
 * Tells who already took the same step, and with which parcel. Null when the same person sends it
 * again after a lost answer.
 */
export function stepTakenByOther(
  order: Order,
  { tracking, byName }: Pick<Step, "tracking" | "byName">,
): string | null {
  // Brought to the same form as the stored number, so that "১২" typed again isn't taken for
  // another parcel than "12".
  const typed = plainNumber(asRecord(tracking).trackingNumber);
  const isOtherParcel = typed !== "" && typed !== order.tracking?.trackingNumber;
  const first = latestStep(order)?.byName;
  // A seller's step is stored with an empty name, so repeating it counts as the same step unless
  // the tracking number differs.
  const isSame = !isOtherParcel && (!first || first === byName);
  return isSame ? null : alreadyMovedText(order, tracking !== undefined);
}

export function advanceOrder(
  { orderId, ...step }: FulfillmentRequest,
  { caller, store, now }: OperationContext,
): { ok: true } | Refusal {
  const order = storedOrder(store, asText(orderId));
  // A missing order gets the same answer as someone else's, so the reply doesn't tell whether the
  // order exists.
  const isByStaff = caller.may("marketplace", "manage");
  if (!order || !(isByStaff || isSellerOf(order, caller))) {
    return refuse({
      en: "This order is not yours to change.",
      bn: "এই অর্ডারটি আপনার নয়।",
    });
  }
  // Sellers can only choose the steps of fulfillment; others, such as "refunded", are left to
  // staff.
  if (!isByStaff && !isAt(FULFILLMENT_STATUSES, { status: step.newStatus })) {
    return refuse({
      en: "Only Zemora can make this change. Please write to us.",
      bn: "এই বদল শুধু Zemora করতে পারে। আমাদের লিখুন।",
    });
  }
  if (order.kind === "deposit") return refuse(DEPOSIT_FOLLOWS_BID);
  const byName = isByStaff ? staffNameOf(caller) : "";
  // The order is there already, so a repeated request adds no history, refund or count of work.
  if (order.status === step.newStatus) {
    const others = stepTakenByOther(order, { ...step, byName });
    return others ? refuse(others) : { ok: true };
  }
  const by = isByStaff ? "admin" : "seller";
  return store.together(() => {
    const reason = advanceStatus(store, order, { ...step, by, byName, now });
    if (reason) return refuse(reason);
    // Reached only if the order has moved, so a refused step isn't counted as work.
    if (isByStaff) store.write((batch) => countStaffWork(batch, caller.uid, "step", now));
    return { ok: true };
  });
}
