/*
 * Chooses between two links that both lead to the wallet page, depending on whether someone is
 * signed in.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";

/** Opens the visitor's wallet, after signing in if necessary. */
export function WalletAction() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // Without a user, the link goes to the sign-in page and carries the wallet path along as
  // returnTo, so that the visitor can be led on from there.
  return user ? (
    <Link to={accountPaths.wallet} className={buttonClass("wallet")}>
      {t("Open my Zem Wallet", "আমার Zem Wallet খুলুন")}
    </Link>
  ) : (
    <SignInLink to={accountPaths.wallet} className={buttonClass("wallet")}>
      {t("Sign in to your wallet", "সাইন ইন করে Wallet খুলুন")}
    </SignInLink>
  );
}
