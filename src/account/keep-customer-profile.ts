/*
 * Loads and saves a customer's delivery profile, one document per user id. Both functions log
 * their errors instead of throwing, so a checkout goes on without the profile.
 */
import { doc, getDoc, serverTimestamp } from "firebase/firestore";
import { db } from "../platform/handles";
import { setNow } from "../platform/write-now";
import { CUSTOMER_PROFILE, type CustomerProfile } from "./customer-profile";

const profileOf = (uid: string) => doc(db, "customerProfiles", uid);

/** Null when there is no profile, or when it can't be read. */
export async function loadCustomerProfile(
  uid: string,
): Promise<(CustomerProfile & { updatedAt: unknown }) | null> {
  try {
    const stored = await getDoc(profileOf(uid));
    if (!stored.exists()) return null;
    // `updatedAt` isn't part of `CUSTOMER_PROFILE`, so it is added separately, as null when
    // missing.
    return { ...CUSTOMER_PROFILE(stored.data()), updatedAt: stored.data().updatedAt ?? null };
  } catch (error) {
    console.error("[customerProfile] load failed:", error);
    return null;
  }
}

/**
 * Resolves even when saving failed, so a caller can't tell. `merge` keeps the document's other
 * fields.
 */
export async function saveCustomerProfile(
  uid: string,
  { name, phone, address, city }: CustomerProfile,
): Promise<void> {
  try {
    await setNow(
      profileOf(uid),
      {
        name: name.trim(),
        phone: phone.trim(),
        address: address.trim(),
        city: city.trim(),
        updatedAt: serverTimestamp(),
      },
      { merge: true },
    );
  } catch (error) {
    console.error("[customerProfile] save failed:", error);
  }
}
