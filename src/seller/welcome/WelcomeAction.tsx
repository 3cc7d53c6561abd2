/*
 * Decides which step brings a visitor closer to selling and shows it as one button-styled link.
 * The decision is a pure function of profile and sign-in state, so it can be tested without
 * rendering; the component only translates the label and draws the link.
 */
import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import type { UserProfile } from "../../account/profile";
import { useLang } from "../../base/lang";
import { registerPath, sellerPaths } from "../../base/paths";
import type { Bilingual } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";

/** The visitor's next step to become a seller. */
export function sellerWelcomeCta(
  profile: Pick<UserProfile, "isSellerApproved" | "sellerApplicationStatus"> | null,
  isSignedIn: boolean,
): { label: Bilingual; to: string } {
  // Approval is tested first, so a profile that is approved but still says "pending" goes to the
  // dashboard.
  if (profile?.isSellerApproved)
    return { label: { en: "Open your dashboard", bn: "ড্যাশবোর্ড খুলুন" }, to: sellerPaths.home };
  if (profile?.sellerApplicationStatus === "pending") {
    return {
      label: { en: "Check your application", bn: "আবেদনের অবস্থা দেখুন" },
      to: sellerPaths.apply,
    };
  }
  // Catches a null profile and every status but "pending". Signed-out visitors register first,
  // with the application as the page to return to.
  return {
    label: { en: "Start selling — it’s free", bn: "ফ্রি বিক্রি শুরু করুন" },
    to: isSignedIn ? sellerPaths.apply : registerPath(sellerPaths.apply),
  };
}

export type Reader = { profile: UserProfile | null; isSignedIn: boolean };

export function WelcomeAction({ profile, isSignedIn }: Reader) {
  const { say } = useLang();
  const { label, to } = sellerWelcomeCta(profile, isSignedIn);
  return (
    <Link to={to} className={buttonClass()}>
      {say(label)}
      <ArrowRight size={18} aria-hidden="true" />
    </Link>
  );
}
