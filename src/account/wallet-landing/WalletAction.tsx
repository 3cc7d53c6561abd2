import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { useAuthUser } from "../../platform/session";
import { SignInLink } from "../../widgets/SignInLink";

const BUTTON =
  "inline-flex min-h-12 items-center justify-center gap-2 rounded-card border-2 border-wallet-ink px-6 py-2 text-center font-semibold";

const DARK_BUTTON = `${BUTTON} bg-wallet-ink text-white hover:bg-action-hover`;
export const LIGHT_BUTTON = `${BUTTON} bg-white text-wallet-ink hover:bg-wallet-soft`;

/** Opens the visitor's wallet, after signing in if necessary. */
export function WalletAction() {
  const { t } = useLang();
  const { user } = useAuthUser();
  const arrow = <ArrowRight size={20} aria-hidden="true" />;
  return user ? (
    <Link to={accountPaths.wallet} className={DARK_BUTTON}>
      {t("Open my Zem Wallet", "আমার Zem Wallet খুলুন")}
      {arrow}
    </Link>
  ) : (
    <SignInLink to={accountPaths.wallet} className={DARK_BUTTON}>
      {t("Sign in to your wallet", "সাইন ইন করে Wallet খুলুন")}
      {arrow}
    </SignInLink>
  );
}
