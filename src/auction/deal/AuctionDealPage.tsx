/*
 * Decides what a visitor to a win's address gets to see: a redirect to sign in, a placeholder, the
 * deal itself or a "not found" message. The order and its review are loaded for the id in the
 * path, and `DealView` is rendered only with an auction order that belongs to the signed-in user.
 */
import { Link, Navigate, useParams } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { accountPaths, signInPath } from "../../base/paths";
import { AccountLayout } from "../../frame/AccountLayout";
import { useV4Order } from "../../order/live-orders";
import { useV4Review } from "../../order/live-reviews";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { DealView } from "./DealView";

/** The page on which a lot's winner enters an address, pays and tracks the parcel. */
export function AuctionDealPage() {
  const { t } = useLang();
  const { orderId = "" } = useParams();
  const { user, loading } = useAuthUser();
  // Both hooks run on every render, ahead of the redirect below, because React needs the same
  // hooks in the same order. Without a user they get no order id.
  const order = useV4Order(user && orderId);
  const review = useV4Review(user ? orderId : "");
  // Waits for the session to load, as a signed-in user would otherwise be sent away on the first
  // render.
  if (!user && !loading) return <Navigate replace to={signInPath(accountPaths.bids)} />;
  const { value } = order;
  // Another buyer's order and an order of another kind both end as "not found", so the page
  // doesn't reveal that they exist.
  const own = value?.kind === "auction" && value.buyerId === user?.uid ? value : null;
  // The review matters only for the user's own win, so "not found" doesn't wait for it.
  const isWaiting = loading || order.loading || (own !== null && review.loading);
  return (
    <AccountLayout
      active="auction"
      current={t("Your win", "আপনার জেতা লট")}
      parent={{ label: t("Auction Bids & Wins", "বিড ও জেতা নিলাম"), to: accountPaths.bids }}
    >
      <WhenLoaded of={{ loading: isWaiting, failed: false }} skeleton={<LoadingDeal />}>
        {own ? (
          <DealView key={own.id} order={own} isReviewed={review.value !== null} />
        ) : (
          <WinNotFound />
        )}
      </WhenLoaded>
    </AccountLayout>
  );
}

const LoadingDeal = () => (
  <div className="grid gap-4">
    <PrivateHead title="Loading — Zemora" />
    <LoadingStatus />
    <Skeleton className="h-20" />
    <Skeleton className="h-14" />
    <Skeleton className="h-72" />
  </div>
);

function WinNotFound() {
  const { t } = useLang();
  return (
    <div className="px-4 py-12 text-center">
      <PrivateHead title="Win not found — Zemora" />
      <h1 className="text-xl">{t("Win not found", "জেতা লটটি পাওয়া যায়নি")}</h1>
      <p className="mt-1 mb-4 text-muted">
        {t("We couldn't find this auction win on your account.", "আপনার অ্যাকাউন্টে এই জেতা লটটি পাইনি।")}
      </p>
      <Link to={accountPaths.bids} className={buttonClass("plain")}>
        {t("Back to Auction Bids & Wins", "বিড ও জেতা নিলামে ফিরুন")}
      </Link>
    </div>
  );
}
