/*
 * Decides who may see the account home page and starts the reads that fill it. MemberFrame is
 * given a loading view, a sign-in prompt and a function that takes the user; only that function
 * renders OwnOverview. OwnOverview opens the reads by uid and passes the results on as one object,
 * still carrying their own loading and failed states, so a slow read is dealt with in the
 * dashboard and not here.
 */
import type { User } from "firebase/auth";
import { useV4Addresses } from "../../account/live-addresses";
import { useV4UserProfile } from "../../account/live-profile";
import { useV4Wallet, useV4WalletLedger } from "../../account/live-wallet";
import { useV4Notifications } from "../../account/notifications";
import { useMyAuctionActivity } from "../../auction/bidder-activity";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { useMyV4Orders } from "../../order/live-orders";
import { useMyV4ProxyRequests } from "../../proxy/live-requests";
import { Skeleton } from "../../widgets/ListStates";
import { OverviewDashboard } from "./OverviewDashboard";

/** The account's home page: an overview, with everything that needs attention. */
export const AccountOverviewPage = () => {
  const { t } = useLang();
  return (
    <MemberFrame
      active="overview"
      loading={
        <LoadingAccount
          title="Loading Account — Zemora"
          description="Loading your Zemora account."
          heading={t("Account Overview", "আমার অ্যাকাউন্ট")}
          status="Loading account overview…"
        >
          <div className="grid gap-4">
            <Skeleton className="h-9 w-64" />
            <Skeleton className="h-5 w-48" />
            <Skeleton className="h-11 w-full" />
            <Skeleton className="h-64" />
          </div>
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your Zemora account."
          text={{
            en: "Sign in to view your Zemora account.",
            bn: "আপনার Zemora অ্যাকাউন্ট দেখতে সাইন ইন করুন।",
          }}
        />
      }
    >
      {(user) => <OwnOverview user={user} />}
    </MemberFrame>
  );
};

/**
 * The reads sit in their own component because hooks can't be called conditionally and need a uid.
 * It is rendered only once there is a user, so no read has to cope with a missing id.
 */
function OwnOverview({ user: { uid, displayName } }: { user: User }) {
  // These hooks run in this order on each render, so none of them may be put behind a condition.
  // Firebase gives null for a user without a display name; the empty string lets the dashboard
  // fall through to its general heading.
  const overview = {
    displayName: displayName ?? "",
    profile: useV4UserProfile(uid),
    orders: useMyV4Orders(uid, "shop"),
    japanOrders: useMyV4Orders(uid, "proxy"),
    wins: useMyV4Orders(uid, "auction"),
    proxyRequests: useMyV4ProxyRequests(uid),
    bids: useMyAuctionActivity(uid),
    wallet: useV4Wallet(uid),
    walletLedger: useV4WalletLedger(uid, 3),
    notifications: useV4Notifications(uid),
    addresses: useV4Addresses(uid),
  };
  return (
    <>
      <PrivateHead
        title="Account Overview — Zemora"
        description="Your Zemora account overview — orders, bids, wallet and saved details."
      />
      <OverviewDashboard overview={overview} />
    </>
  );
}
