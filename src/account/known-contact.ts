import { addressLine } from "./address";
import { useV4Addresses } from "./live-addresses";
import { useV4UserProfile } from "./live-profile";

/** Who somebody is and where they live: as the profile says, else as the first saved address does. */
export function useKnownContact(uid: string | null | undefined) {
  const { value: profile } = useV4UserProfile(uid);
  const [saved] = useV4Addresses(uid).rows;
  return {
    name: profile?.fullName || saved?.recipientName || "",
    phone: profile?.phone || saved?.phone || "",
    address: profile?.address || (saved ? addressLine(saved) : ""),
  };
}
