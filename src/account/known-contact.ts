import type { User } from "firebase/auth";
import { addressLine } from "./address";
import { useV4Addresses } from "./live-addresses";
import { useV4UserProfile } from "./live-profile";

/** The user's name, phone and address: from the profile, or else from the first saved address. */
export function useKnownContact(user: User | null) {
  const { value: profile } = useV4UserProfile(user?.uid);
  const [saved] = useV4Addresses(user?.uid).rows;
  return {
    name: profile?.fullName || saved?.recipientName || user?.displayName || "",
    phone: profile?.phone || saved?.phone || "",
    address: profile?.address || (saved ? addressLine(saved) : ""),
  };
}
