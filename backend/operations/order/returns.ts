import { asList, asText, asTexts, ownValue } from "../../../src/lib/records";
import type { OrderOperations, ReturnAction } from "../../../src/order/operations";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { orderShortRef } from "../../../src/order/order-ref";
import {
  isReturnOpen,
  RETURN_REASON_LABELS,
  RETURN_STATUS_LABELS,
  type ReturnRequest,
  type ReturnStatus,
  toReturnRequest,
} from "../../../src/order/return-request";
import {
  canRequestReturn,
  isSellerAnswerOverdue,
  MAX_RETURN_DETAILS,
  MAX_RETURN_NOTE,
  MAX_RETURN_PHOTOS,
  MIN_RETURN_DETAILS,
  MIN_RETURN_NOTE,
  SELLER_RETURN_ANSWER_DAYS,
} from "../../../src/order/return-window";
import { storedFilePath } from "../../../src/platform/stored-files";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import { staffNameOf } from "../../staff-name";
import type { Store, StoredChange } from "../../store";
import type { OperationContext } from "../handlers";
import { sendBack } from "./send-back";
import { moveOrder, orderPath, storedOrder } from "./stored-orders";

/** Photos that the buyer has uploaded for it, not any picture of the internet. */
const isOwnPhoto = (address: string, uid: string): boolean =>
  storedFilePath(address)?.startsWith(`v4-listings/${uid}/`) ?? false;

type Wish = Parameters<OrderOperations["requestV4Return"]>[0];

function readWish({ reason, details, photos }: Wish, uid: string) {
  const wish = { reason, details: asText(details).trim(), photos: asTexts(photos) };
  if (!ownValue(RETURN_REASON_LABELS, String(reason))) {
    reject("invalid-argument", { en: "Choose what went wrong.", bn: "কী সমস্যা হয়েছে, বেছে নিন।" });
  }
  if (wish.details.length < MIN_RETURN_DETAILS) {
    reject("invalid-argument", {
      en: "Describe the problem in a few words (at least 10 characters).",
      bn: "সমস্যাটি অল্প কথায় লিখুন (অন্তত ১০ অক্ষর)।",
    });
  }
  if (wish.details.length > MAX_RETURN_DETAILS) {
    reject("invalid-argument", {
      en: "Describe the problem in at most 1,000 characters.",
      bn: "সমস্যাটি ১,০০০ অক্ষরের মধ্যে লিখুন।",
    });
  }
  if (wish.photos.length === 0)
    reject("invalid-argument", {
      en: "Add at least one photo of the item.",
      bn: "পণ্যের অন্তত একটি ছবি দিন।",
    });
  const isFine =
    wish.photos.length <= MAX_RETURN_PHOTOS && wish.photos.every((photo) => isOwnPhoto(photo, uid));
  return isFine
    ? wish
    : reject("invalid-argument", { en: "Choose the photos again.", bn: "ছবিগুলো আবার বেছে নিন।" });
}

function returnableOrder(orderId: string, uid: string, { store, now }: OperationContext): Order {
  const order = storedOrder(store, orderId);
  if (order?.buyerId !== uid)
    reject("not-found", {
      en: "This order is not in your account.",
      bn: "অর্ডারটি আপনার অ্যাকাউন্টে নেই।",
    });
  if (order.returnStatus || store.get(`v4Returns/${orderId}`)) {
    reject("already-exists", {
      en: "You have already asked for a return of this order.",
      bn: "এই অর্ডারের রিটার্ন আগেই চেয়েছেন।",
    });
  }
  return canRequestReturn(order, now)
    ? order
    : reject("failed-precondition", {
        en: "A return can be asked for within 7 days of delivery. Contact Zemora if you need help.",
        bn: "ডেলিভারির ৭ দিনের মধ্যে রিটার্ন চাওয়া যায়। সাহায্য লাগলে Zemora-কে মেসেজ করুন।",
      });
}

/** What goes back by hand, and what into the wallet from which it came. */
function sumsOf(order: Order): Pick<ReturnRequest, "amountBdt" | "walletBdt"> {
  const { refundableBdt } = orderMoney(order);
  const walletBdt = Math.min(order.walletAppliedBdt, refundableBdt);
  return { amountBdt: refundableBdt - walletBdt, walletBdt };
}

/** Money can come, or be found to be missing, while a return is open. */
export function keepReturnSums({ id, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const stored = isReturnOpen(order.returnStatus) && store.get(`v4Returns/${id}`);
  if (!stored) return;
  const [known, sums] = [toReturnRequest(id, stored), sumsOf(order)];
  if (known.amountBdt === sums.amountBdt && known.walletBdt === sums.walletBdt) return;
  store.write((batch) => batch.update(`v4Returns/${id}`, sums));
}

/** A buyer asks to send an order back. */
export function requestReturn(request: Wish, context: OperationContext): { ok: true } {
  const { caller, store, now } = context;
  if (!caller.uid)
    reject("unauthenticated", { en: "Sign in to ask for a return.", bn: "রিটার্ন চাইতে সাইন ইন করুন।" });
  const order = returnableOrder(asText(request.orderId), caller.uid, context);
  const wish = readWish(request, caller.uid);
  const at = new Time(now);
  const { id: orderId, buyerId, sellerId, kind, itemId, itemTitle, quantity } = order;
  store.write((batch) => {
    batch.set(`v4Returns/${orderId}`, {
      ...{ orderId, buyerId, sellerId, kind, itemId, itemTitle, quantity },
      ...sumsOf(order),
      ...wish,
      status: "requested",
      history: [{ by: "buyer", status: "requested", at, note: "" }],
      createdAt: at,
      updatedAt: at,
    });
    batch.update(orderPath(orderId), { returnStatus: "requested", updatedAt: at });
  });
  return { ok: true };
}

type Party = "buyer" | "seller" | "admin";

/** Who takes a step, from where to where, and whether the buyer has to learn why. */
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

/** What the order's refund outside of its return would do: the return pays back the same money. */
export const RETURN_IS_OPEN =
  "A return of this order is open. Finish it at the returns desk, so that no money goes back twice.";

const NOTE_FIELDS: Partial<Record<Party, string>> = { seller: "sellerNote", admin: "adminNote" };

const isParty = (by: Party, { buyerId, sellerId }: ReturnRequest, { uid, isMaster }: Visitor) => {
  if (by === "admin") return isMaster;
  return uid !== null && uid === (by === "buyer" ? buyerId : sellerId);
};

const isSellersTurn = ({ status, createdAt }: ReturnRequest, now: number): boolean =>
  status === "requested" && !isSellerAnswerOverdue(createdAt, now);

/** The buyer withdraws a return, the seller answers it, or staff decide and refund it. */
export function updateReturn(
  { orderId, action, note }: { orderId: string; action: ReturnAction; note: string },
  { caller, store, now }: OperationContext,
): { ok: true } {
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
  if (!isParty(by, current, caller)) {
    reject("permission-denied", {
      en: "This return request is not yours to answer.",
      bn: "এই রিটার্ন রিকোয়েস্টটি আপনার নয়।",
    });
  }
  // Pressed again because the answer was lost, or by two people at once.
  if (current.status === to) return { ok: true };
  if (!from.includes(current.status)) {
    reject("failed-precondition", {
      en: "This return request has moved on. Refresh to see where it stands.",
      bn: "এই রিটার্ন রিকোয়েস্ট এখন অন্য ধাপে আছে। পেজটি রিফ্রেশ করে দেখুন।",
    });
  }
  if (by === "admin" && isSellersTurn(current, now)) {
    reject(
      "failed-precondition",
      `The seller has ${SELLER_RETURN_ANSWER_DAYS} days to answer. After that, Zemora can decide.`,
    );
  }
  const text = asText(note).trim().slice(0, MAX_RETURN_NOTE);
  if (needsNote && text.length < MIN_RETURN_NOTE)
    reject("invalid-argument", "Please write a short reason for the buyer.");

  const at = new Time(now);
  const noteField = text && NOTE_FIELDS[by];
  store.write((batch) => {
    const changes: Plain = { status: to, updatedAt: at, ...(noteField && { [noteField]: text }) };
    const history = [...asList(stored.history), { by, status: to, at, note: text }];
    batch.update(`v4Returns/${order.id}`, { ...changes, history });
    if (to === "refunded") {
      const back = { reason: "Return", by: staffNameOf(caller), now };
      sendBack(batch, order, { amountBdt: current.amountBdt, mode: "manual", ...back });
      sendBack(batch, order, { amountBdt: current.walletBdt, mode: "wallet", ...back });
      const changes = { returnStatus: to };
      moveOrder(batch, order, "refunded", { by, note: text, now, changes });
    } else {
      batch.update(orderPath(order.id), { returnStatus: to, updatedAt: at });
    }
    if (by === "admin") {
      logActivity(batch, caller, {
        ...{ action: "order.status_changed", entityType: "order", entityId: order.id, now },
        summary: `Return “${RETURN_STATUS_LABELS[to]}”: ${orderShortRef(order.id)} ${order.itemTitle}`,
      });
    }
  });
  return { ok: true };
}
