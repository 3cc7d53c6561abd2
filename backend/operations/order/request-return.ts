/*
 * Opens a return for an order and keeps its refund sums up to date while it is open. requestReturn
 * checks the caller, then the order, then the typed wish, and only then writes the return and the
 * order's returnStatus in one batch. The return is stored under the order's ID, so an order has
 * one at most. updateReturnSums later works out the sums with the same sumsOf that set them at the
 * start.
 */
import { asText, asTexts, ownValue } from "../../../src/lib/records";
import { itemWithOption } from "../../../src/order/item-with-option";
import type { OrderOperations } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { orderMoney, walletPartBdt } from "../../../src/order/order-money";
import {
  isReturnOpen,
  RETURN_REASON_LABELS,
  type ReturnRequest,
  toReturnRequest,
} from "../../../src/order/return-request";
import {
  canRequestReturn,
  MAX_RETURN_DETAILS,
  MAX_RETURN_PHOTOS,
  MIN_RETURN_DETAILS,
} from "../../../src/order/return-window";
import { hasSeller } from "../../../src/order/seller-money";
import { isListingPhotoOf } from "../../../src/platform/stored-files";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import type { OperationContext } from "../handlers";
import { orderPath, storedOrder } from "./stored-orders";

type Wish = Parameters<OrderOperations["requestV4Return"]>[0];

function readWish({ reason, details, photos }: Wish, uid: string) {
  // Lengths are measured after trimming, so spaces don't help to reach the minimum: “ It broke  ”
  // counts as 8 characters, not 11.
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
  // One photo that isn't the buyer's, or one too many, refuses the whole list. The empty list has
  // to be refused above, since every() would accept it.
  const isFine =
    wish.photos.length <= MAX_RETURN_PHOTOS &&
    wish.photos.every((photo) => isListingPhotoOf(uid, photo));
  return isFine
    ? wish
    : reject("invalid-argument", { en: "Choose the photos again.", bn: "ছবিগুলো আবার বেছে নিন।" });
}

function returnableOrder(orderId: string, uid: string, { store, now }: OperationContext): Order {
  const order = storedOrder(store, orderId);
  // A missing order gives undefined here, so it gets the same answer as another buyer's order, and
  // the caller can't tell which it was.
  if (order?.buyerId !== uid)
    reject("not-found", {
      en: "This order is not in your account.",
      bn: "অর্ডারটি আপনার অ্যাকাউন্টে নেই।",
    });
  // A cancelled or denied return still blocks a new one, because its record and its status on the
  // order both stay.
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

/** Splits the refund into the part sent by transfer and the part returned to the wallet. */
function sumsOf(order: Order): Pick<ReturnRequest, "amountBdt" | "walletBdt"> {
  // Example: with 1,000 refundable and a wallet part of 200, 800 goes by transfer and 200 to the
  // wallet.
  const { refundableBdt } = orderMoney(order);
  const walletBdt = walletPartBdt(order);
  return { amountBdt: refundableBdt - walletBdt, walletBdt };
}

/** Updates the refund sums of an open return when a payment is added or voided. */
export function updateReturnSums({ id }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  // The ID of the change serves for both the order and the return. A return that is no longer open
  // keeps its sums, and an order without one stops here.
  const stored = order && isReturnOpen(order.returnStatus) && store.get(`v4Returns/${id}`);
  if (!stored) return;
  const [known, sums] = [toReturnRequest(id, stored), sumsOf(order)];
  // A change to the order that leaves the money alone does not touch the return.
  if (known.amountBdt === sums.amountBdt && known.walletBdt === sums.walletBdt) return;
  store.write((batch) => batch.update(`v4Returns/${id}`, sums));
}

export function requestReturn(request: Wish, context: OperationContext): { ok: true } {
  const { caller, store, now } = context;
  if (!caller.uid)
    reject("unauthenticated", { en: "Sign in to ask for a return.", bn: "রিটার্ন চাইতে সাইন ইন করুন।" });
  const order = returnableOrder(asText(request.orderId), caller.uid, context);
  const wish = readWish(request, caller.uid);
  const at = new Time(now);
  // Zemora itself sold Japan purchases, so no seller answers first.
  const status = hasSeller(order) ? "requested" : "zemora_review";
  const { id: orderId, buyerId, sellerId, kind, itemId, quantity } = order;
  store.write((batch) => {
    batch.set(`v4Returns/${orderId}`, {
      orderId,
      buyerId,
      sellerId,
      kind,
      itemId,
      itemTitle: itemWithOption(order),
      quantity,
      ...sumsOf(order),
      ...wish,
      status,
      history: [{ by: "buyer", status, at, note: "" }],
      createdAt: at,
      updatedAt: at,
    });
    // Written with the return, because returnableOrder and updateReturnSums read this status from
    // the order.
    batch.update(orderPath(orderId), { returnStatus: status, updatedAt: at });
  });
  return { ok: true };
}
