/*
 * Hands the list its buyer: MemberFrame gets one element for loading, one for signed out, and a
 * function for the signed-in member. YourOrdersView is created only inside that function, so it
 * can count on a uid and needs no session check of its own.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { OrdersSkeleton } from "./OrdersSkeleton";
import { YourOrdersView } from "./YourOrdersView";

/** A customer's shop orders, one card per checkout. */
export function ShopOrdersListPage() {
  const { t } = useLang();
  // Shared by the frame and the loading heading, so the two can't drift apart.
  const name = t("Shop Orders", "শপ অর্ডার");
  return (
    <MemberFrame
      active="shop-orders"
      current={name}
      loading={
        <LoadingAccount
          title="Loading Orders — Zemora"
          description="Loading your Zem Shop orders."
          heading={name}
        >
          <OrdersSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your Zem Shop orders."
          text={t("Sign in to view your Zem Shop orders.", "আপনার অর্ডার দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead title="Shop Orders — Zemora" description="Your Zemora Zem Shop orders." />
          <YourOrdersView uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}
