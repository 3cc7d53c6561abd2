import { useV4UserProfile } from "../account/live-profile";
import { useUnreadV4NotificationCount } from "../account/notifications";
import { useAuthUser } from "../platform/session";

export type AccountIdentity = {
  /** True until the session has loaded. */
  loading: boolean;
  signedIn: boolean;
  name: string;
  email: string;
  /** The number of unread notifications. */
  unread: number;
  isSeller: boolean;
};

/** What the account's frame shows of the signed-in user, updated live. */
export function useAccountIdentity(): AccountIdentity {
  const { user, loading } = useAuthUser();
  const uid = user?.uid ?? null;
  const { value: profile } = useV4UserProfile(uid);
  const unread = useUnreadV4NotificationCount(uid);
  const email = user?.email ?? "";
  return {
    loading,
    signedIn: user !== null,
    name: profile?.fullName || user?.displayName || email.split("@")[0] || "",
    email,
    unread,
    isSeller: profile?.isSellerApproved ?? false,
  };
}
