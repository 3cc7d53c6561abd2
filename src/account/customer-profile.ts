import { doc, getDoc, serverTimestamp, setDoc } from "firebase/firestore";
import { type ReadBy, record, text } from "../lib/record-table";
import { db } from "../platform/handles";

const profileOf = (uid: string) => doc(db, "customerProfiles", uid);

export const CUSTOMER_PROFILE = record({
  name: text(),
  phone: text(),
  address: text(),
  city: text(),
});

/** Where the older checkout pages deliver to, `customerProfiles/{uid}`. */
export type CustomerProfile = ReadBy<typeof CUSTOMER_PROFILE>;

/** Null when there is none, and when it can't be read. */
export async function loadCustomerProfile(
  uid: string,
): Promise<(CustomerProfile & { updatedAt: unknown }) | null> {
  try {
    const stored = await getDoc(profileOf(uid));
    if (!stored.exists()) return null;
    return { ...CUSTOMER_PROFILE(stored.data()), updatedAt: stored.data().updatedAt ?? null };
  } catch (error) {
    console.error("[customerProfile] load failed:", error);
    return null;
  }
}

export async function saveCustomerProfile(
  uid: string,
  { name, phone, address, city }: CustomerProfile,
): Promise<void> {
  try {
    await setDoc(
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

export const isCustomerProfileComplete = (profile: CustomerProfile | null): boolean =>
  profile !== null &&
  [profile.name, profile.phone, profile.address, profile.city].every((part) => part.trim() !== "");
