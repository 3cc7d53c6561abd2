import { addressLine } from "./address";
import { useV4Addresses } from "./live-addresses";
import { useV4UserProfile } from "./live-profile";

/** The user's name, phone and address: from the profile, or else from the first saved address. */
export function useKnownContact(uid: string | null | undefined) {
  const { value: profile } = useV4UserProfile(uid);
  const [saved] = useV4Addresses(uid).rows;
  return {
    name: profile?.fullName || saved?.recipientName || "",
    phone: profile?.phone || saved?.phone || "",
    address: profile?.address || (saved ? addressLine(saved) : ""),
  };
}
