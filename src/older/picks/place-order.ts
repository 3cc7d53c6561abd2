import { collection, doc, serverTimestamp } from "firebase/firestore";
import {
  sendOrderAdminNewOrderEmail,
  sendOrderReceivedEmail,
} from "../../documents/customer-notes";
import { messageOf, type Result, refuse, wasForbidden } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { auth, db } from "../../platform/handles";
import { setNow } from "../../platform/write-now";
import { loadAdvancePct } from "./advance-share";
import {
  type NewPicksOrder,
  newPicksOrder,
  newPicksOrderNumber,
  type PicksOrder,
  toPicksOrder,
} from "./picks-order";

type Attempt = { wanted: string; id: string; orderNumber: string };

/**
 * An order that may exist although the answer was lost. Sending it again must not create a second
 * one.
 */
let unanswered: Attempt | null = null;

/** The back end compares each line with the item and its price of this moment. */
const CHANGED: Sentence = {
  en: "A price or an item has just changed. Reload the page, check your order and place it again.",
  bn: "এইমাত্র দাম বা পণ্যে পরিবর্তন হয়েছে। পেজটি রিফ্রেশ করে অর্ডারটি দেখে আবার অর্ডার করুন।",
};

/** Stores an unpaid order and notifies the customer and the team by e-mail. */
export async function createPicksOrder(
  wanted: Omit<NewPicksOrder, "advancePct">,
): Promise<Result<PicksOrder>> {
  const userId = auth.currentUser?.uid ?? null;
  const key = JSON.stringify([userId, wanted]);
  const earlier = unanswered?.wanted === key ? unanswered : null;
  const attempt = earlier ?? {
    wanted: key,
    id: doc(collection(db, "orders")).id,
    orderNumber: newPicksOrderNumber(),
  };
  const { id, orderNumber } = attempt;
  const advancePct = await loadAdvancePct();
  const fields = newPicksOrder({ ...wanted, advancePct }, orderNumber, userId);
  try {
    const now = serverTimestamp();
    await setNow(doc(db, "orders", id), { ...fields, createdAt: now, updatedAt: now });
  } catch (error) {
    // Orders can't be overwritten, so this error means that the first attempt had succeeded.
    if (!(earlier && wasForbidden(error))) {
      console.error("[picks orders] create failed:", error);
      unanswered = wasForbidden(error) ? null : attempt;
      if (wasForbidden(error)) return refuse(CHANGED);
      const reason = messageOf(error).replace(/\.$/, "");
      return refuse(`Could not place your order: ${reason}. Please try again.`);
    }
  }
  unanswered = null;
  const now = Date.now();
  const order = toPicksOrder(id, { ...fields, createdAt: now, updatedAt: now });
  void sendOrderReceivedEmail(order);
  void sendOrderAdminNewOrderEmail(order);
  return { ok: true, data: order };
}
