/*
 * Turns a visitor's profile and sign-in state into the label and path of the next step, as plain
 * data without rendering. Labels are pairs, English first.
 */
import type { UserProfile } from "../../account/profile";
import { registerPath, sellerPaths } from "../../base/paths";
import type { Both } from "../../lib/sentence";

/** What a visitor does next on the way to selling. */
export function sellerWelcomeCta(
  profile: Pick<UserProfile, "isSellerApproved" | "sellerApplicationStatus"> | null,
  isSignedIn: boolean,
): { label: Both; to: string } {
  // Comes before the status check, so approval outweighs a status that is still "pending".
  if (profile?.isSellerApproved)
    return { label: ["Open your dashboard", "ড্যাশবোর্ড খুলুন"], to: sellerPaths.home };
  if (profile?.sellerApplicationStatus === "pending") {
    return { label: ["Check your application", "আবেদনের অবস্থা দেখুন"], to: sellerPaths.apply };
  }
  // Also the answer for a null profile.
  return {
    label: ["Start selling — it’s free", "ফ্রি বিক্রি শুরু করুন"],
    to: isSignedIn ? sellerPaths.apply : registerPath(sellerPaths.apply),
  };
}
