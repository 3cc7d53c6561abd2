import type { UserProfile } from "../../account/profile";
import { registerPath, sellerPaths } from "../../base/paths";

/** What a visitor does next on the way to selling. */
export function sellerWelcomeCta(
  profile: Pick<UserProfile, "isSellerApproved" | "sellerApplicationStatus"> | null,
  isSignedIn: boolean,
): { label: string; to: string } {
  if (profile?.isSellerApproved) return { label: "Open your dashboard", to: sellerPaths.home };
  if (profile?.sellerApplicationStatus === "pending") {
    return { label: "Check your application", to: sellerPaths.apply };
  }
  return {
    label: "Start selling — it’s free",
    to: isSignedIn ? sellerPaths.apply : registerPath(sellerPaths.apply),
  };
}
