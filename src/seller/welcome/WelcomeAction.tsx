import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import type { UserProfile } from "../../account/profile";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { sellerWelcomeCta } from "./welcome-action";

export type Reader = { profile: UserProfile | null; isSignedIn: boolean };

export function WelcomeAction({ profile, isSignedIn }: Reader) {
  const { t } = useLang();
  const { label, to } = sellerWelcomeCta(profile, isSignedIn);
  return (
    <Link to={to} className={buttonClass()}>
      {t(...label)}
      <ArrowRight size={18} aria-hidden="true" />
    </Link>
  );
}
