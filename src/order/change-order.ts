/*
 * Holds the changes that people make to an order after it was placed. The two buyer actions first
 * check the order they are given and refuse with a sentence in both languages, then write to the
 * order's document themselves. Moving an order along its fulfillment is left to a backend
 * operation. Callers get a `Result` in each case, so expected refusals and failed writes are
 * handled the same way.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { formatTakaRounded } from "../lib/money";
import { latinDigits, toBengaliDigits } from "../lib/numbers";
import type { Edit } from "../lib/record-edit";
import { attempt, DONE, Refused, type Result, refuse } from "../lib/result";
import { cutText } from "../lib/words";
import { db } from "../platform/handles";
import { callOperation } from "../platform/operations";
import { saveEdit } from "../platform/save-edit";
import { updateNow } from "../platform/write-now";
import {
  type DeliveryDetails,
  detailsOf,
  mayGiveDeliveryDetails,
  validateDeliveryDetails,
} from "./delivery-details";
import { ORDERS } from "./live-orders";
import type { FulfillmentRequest } from "./operations";
import { type Order, toOrder } from "./order";
import { canBeReceived, isOnWayToOffice } from "./receipt";
import { dueBeforeDeliveryBdt } from "./seller-money";
import type { OrderStatus } from "./status";

/** Stores the delivery address of an auction's winner; allowed until the payment is confirmed. */
export async function submitV4AuctionWinnerDetails(
  order: Pick<Order, "id" | "kind" | "status" | "buyerName" | "buyerPhone" | "buyerAddress">,
  edit: Edit<DeliveryDetails>,
): Promise<Result> {
  // Both checks use the caller's copy of the order and come before any access to the store, so
  // these refusals cost no request.
  if (order.kind !== "auction")
    return refuse({ en: "This is not a Zem Auction order.", bn: "এটি Zem Auction-এর অর্ডার নয়।" });
  if (!mayGiveDeliveryDetails(order)) {
    return refuse({
      en: "Delivery details can only be changed before payment is confirmed. Please contact Zemora.",
      bn: "পেমেন্ট কনফার্ম হওয়ার পর ডেলিভারির তথ্য এখানে বদলানো যায় না। Zemora-কে মেসেজ করুন।",
    });
  }
  return attempt(
    () =>
      saveEdit(
        {
          record: doc(db, ORDERS, order.id),
          // Reduces the stored order to the same fields as the form, so that the edit is compared
          // like with like.
          read: (document) => detailsOf(toOrder(document.id, document.data() ?? {})),
          // The check runs here, on the details about to be written. Throwing `Refused` stops the
          // save and lets the buyer read the mistake itself instead of the fallback. Only the
          // first mistake is reported. Names, addresses and notes are trimmed before they are cut,
          // so outer spaces don't use up the limit, and Bengali digits in the phone number are
          // stored as Latin ones.
          write(_changes, details) {
            const [mistake] = Object.values(validateDeliveryDetails(details));
            if (mistake) throw new Refused(mistake);
            return {
              buyerName: cutText(details.name.trim(), 120),
              buyerPhone: latinDigits(details.phone).trim().slice(0, 30),
              buyerAddress: cutText(details.address.trim(), 500),
              buyerNote: cutText(details.note.trim(), 500),
              deliveryDetailsSubmittedAt: serverTimestamp(),
              updatedAt: serverTimestamp(),
            };
          },
          evenUnchanged: true,
        },
        edit,
      ),
    {
      tag: "[v4 orders] submitV4AuctionWinnerDetails failed:",
      fallback: {
        en: "Could not save your delivery details. Refresh and try again.",
        bn: "ডেলিভারির তথ্য সেভ হয়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
      },
    },
  );
}

/** Completes an order: the buyer confirms that the parcel has arrived. */
export async function confirmV4OrderReceived(order: Order): Promise<Result> {
  // The order of the checks decides which sentence the buyer reads: the way to the office first,
  // then money due, then whether the parcel can be received at all. A buyer who still owes money
  // is thus told to pay even if the item hasn't been shipped.
  if (isOnWayToOffice(order)) {
    return refuse({
      en: "Your item is still on its way to our office in Japan. You can confirm receipt once it has come to you.",
      bn: "আপনার পণ্যটি এখনো জাপানে আমাদের অফিসে যাচ্ছে। পণ্যটি হাতে পাওয়ার পর জানাতে পারবেন।",
    });
  }
  // With a total of 3,000 and 2,000 paid, an auction order from Japan in transit gives 1,000:
  // "৳1,000" in English and "৳১,০০০" in Bengali.
  const dueBdt = dueBeforeDeliveryBdt(order);
  if (dueBdt > 0) {
    const due = formatTakaRounded(dueBdt);
    return refuse({
      en: `${due} is still due. Please pay it first.`,
      bn: `${toBengaliDigits(due)} এখনো বাকি। আগে টাকাটা দিন।`,
    });
  }
  if (!canBeReceived(order)) {
    return refuse({
      en: "You can confirm receipt once the seller has shipped the item.",
      bn: "বিক্রেতা পণ্যটি পাঠানোর পর হাতে পাওয়ার কথা জানাতে পারবেন।",
    });
  }
  // The type makes the compiler reject a status that doesn't exist, which a bare string in the
  // update might not.
  const status: OrderStatus = "completed";
  return attempt(
    async () => {
      // The checks above saw the caller's copy, which can be older than the store. If the store
      // rejects the write, the result is a failure and the status stays.
      await updateNow(doc(db, ORDERS, order.id), {
        status,
        receivedAt: serverTimestamp(),
        updatedAt: serverTimestamp(),
      });
    },
    {
      tag: "[v4 orders] confirmV4OrderReceived failed:",
      fallback: {
        en: "Could not confirm receipt. Refresh and try again.",
        bn: "কনফার্ম করা যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
      },
    },
  );
}

/** Moves an order to its next status, for its seller or staff. */
export async function advanceV4ShopOrderFulfillment(move: FulfillmentRequest): Promise<Result> {
  // There are two results, one inside the other: `answer` tells whether the call worked,
  // `answer.data` what the operation decided.
  const answer = await callOperation("advanceV4ShopOrderFulfillment", move, {
    fallback: {
      en: "Could not update this order. Refresh and try again.",
      bn: "অর্ডার আপডেট করা যায়নি। পেজটি আবার লোড করে চেষ্টা করুন।",
    },
    tag: "[v4 orders] advanceV4ShopOrderFulfillment failed:",
    isRepeatable: true,
  });
  if (!answer.ok) return answer;
  // A refusal by the operation is passed on with its own reason; a success is reduced to the plain
  // `DONE`.
  return answer.data.ok ? DONE : answer.data;
}
