/*
 * Writes the new owner onto the order, then copies the order's contact details to the customer's
 * profile.
 */
import { doc } from "firebase/firestore";
import { saveCustomerProfile } from "../../../account/keep-customer-profile";
import { attempt, messageOr, type Result } from "../../../lib/result";
import { db } from "../../../platform/handles";
import { updateNow } from "../../../platform/write-now";
import type { PicksOrder } from "../picks-order";

/** Adds a guest's order to an account, and its address to the customer's profile. */
export async function linkGuestOrder({ id, customer }: PicksOrder, uid: string): Promise<Result> {
  const linked = await attempt(
    () => updateNow(doc(db, "orders", id), { userId: uid, isGuest: false }),
    {
      tag: "[picks orders] link failed:",
      fallback: messageOr("Could not save the order to your account."),
    },
  );
  // The order comes first: if it can't be linked, the profile stays untouched and the caller gets
  // the reason.
  if (!linked.ok) return linked;
  const { name, mobile: phone, address, city } = customer;
  // The order's mobile is stored as phone, the name the profile uses.
  await saveCustomerProfile(uid, { name, phone, address, city });
  return linked;
}
