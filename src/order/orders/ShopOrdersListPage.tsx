/*
 * Shows the signed-in customer's shop orders inside the account layout. The session decides
 * between three views: a skeleton while it loads, the orders of the user's id, or a prompt to sign
 * in. Each view sets its own page head, while the layout around them stays the same.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { AccountLayout } from "../../chrome/AccountLayout";
import { useAuthUser } from "../../platform/session";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { OrdersSkeleton } from "./OrdersSkeleton";
import { YourOrdersView } from "./YourOrdersView";

/** A customer's shop orders, one card for each checkout. */
export function ShopOrdersListPage() {
  const { t } = useLang();
  // `loading` has to be checked before `user`: until the session is known, a missing user doesn't
  // mean signed out, and a signed-in customer would briefly see the prompt.
  const { user, loading } = useAuthUser();
  return (
    <AccountLayout active="shop-orders" current={t("Shop Orders", "শপ অর্ডার")}>
      {loading ? (
        <>
          <PrivateHead
            title="Loading Orders — Zemora"
            description="Loading your Zem Shop orders."
          />
          <h1 className="sr-only">{t("Shop Orders", "শপ অর্ডার")}</h1>
          <div aria-busy="true">
            <OrdersSkeleton />
          </div>
        </>
      ) : user ? (
        <>
          <PrivateHead title="Shop Orders — Zemora" description="Your Zemora Zem Shop orders." />
          <YourOrdersView uid={user.uid} />
        </>
      ) : (
        <>
          <PrivateHead
            title="Sign In Required — Zemora"
            description="Sign in is required to view your Zem Shop orders."
          />
          <SignInPrompt title="Sign In Required" text="Sign in to view your Zem Shop orders." />
        </>
      )}
    </AccountLayout>
  );
}
