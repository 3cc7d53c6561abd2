/*
 * Decides what a seller centre address shows: the page itself, a placeholder, a retry or a card
 * with the visitor's next step. The checks run from session to profile to approval to application
 * status, and each returns early, so their order matters. The profile is followed live, so the
 * view changes when the application does. Addresses outside the seller centre show their content
 * without any of these checks.
 */
import type { ReactNode } from "react";
import { Link, useLocation } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { useAuthUser } from "../../platform/session";
import { applicationRejection } from "../../seller/seller-application";
import { sellerApplyPath } from "../../seller/seller-sections";
import { WelcomeOfferBanner } from "../../seller/WelcomeOfferBanner";
import { buttonClass } from "../../widgets/button-class";
import { FailedState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";

/**
 * Shows a seller centre page to approved sellers only. Everybody else sees how to become a
 * seller.
 */
export function SellerAccessGate({ children }: { children: ReactNode }) {
  const { t, say } = useLang();
  // The path keeps its capitals for the way back after signing in; only the comparison below uses
  // a lower-case copy.
  const { pathname, search } = useLocation();
  const { user, loading } = useAuthUser();
  // The hook runs for visitors without an account too, since React needs the same hooks on every
  // render, before any early return.
  const profile = useV4UserProfile(user?.uid);
  // Routes ignore upper and lower case.
  if (!pathname.toLowerCase().startsWith(sellerPaths.home)) return children;
  // Must come before the sign-in check: while the session loads, a missing user does not yet mean
  // that the visitor is signed out.
  if (loading || profile.loading) return <Waiting />;
  if (!user) {
    return (
      <GateCard
        title={t("Sign in to Seller Center", "Seller Center-এ সাইন ইন করুন")}
        text={t(
          "Sign in with the account you sell with.",
          "যে অ্যাকাউন্টে বিক্রি করেন, সেটি দিয়ে সাইন ইন করুন।",
        )}
      >
        <SignInLink to={pathname + search} className={buttonClass("shop")}>
          {t("Sign In", "সাইন ইন")}
        </SignInLink>
      </GateCard>
    );
  }
  // A failed read has to be caught here. Further down, a missing profile would look like somebody
  // who never applied, and an approved seller could be invited to apply.
  if (profile.failed) return <FailedState onRetry={profile.retry} />;
  // The approval flag alone opens the page; the application status is not consulted.
  if (profile.value?.isSellerApproved) {
    return (
      <>
        <WelcomeOfferBanner approvedAt={profile.value.sellerApprovedAt} />
        {children}
      </>
    );
  }
  // This card has no button, because the applicant can only wait.
  if (profile.value?.sellerApplicationStatus === "pending") {
    return (
      <GateCard
        title={t("Your seller application is being reviewed", "আপনার আবেদন দেখা হচ্ছে")}
        text={t(
          "Zemora is checking your application. You’ll get a notification when your seller account is approved.",
          "Zemora আপনার আবেদন দেখছে। বিক্রেতা অ্যাকাউন্ট চালু হলে নোটিফিকেশন পাবেন।",
        )}
      />
    );
  }
  // Reached without a profile, without an application or after a rejection. The notice appears
  // only when there is a refusal to tell, and all of them get the same link to apply.
  const refusal = applicationRejection(profile.value);
  return (
    <GateCard
      title={t("Start selling on Zem Shop", "Zem Shop-এ বিক্রি শুরু করুন")}
      text={t(
        "Seller Center is for approved Zem Shop sellers. Apply once — after Zemora approves you, you can list products, manage orders and see your earnings here.",
        "Seller Center অনুমোদিত বিক্রেতাদের জন্য। একবার আবেদন করুন। Zemora অনুমোদন দিলে এখানেই পণ্য দেবেন, অর্ডার সামলাবেন আর আয় দেখবেন।",
      )}
    >
      {refusal && (
        <div className="mb-5 text-left">
          <Notice tone="warning">
            {say(refusal)} {t("Fix the details and apply again.", "তথ্য ঠিক করে আবার আবেদন করুন।")}
          </Notice>
        </div>
      )}
      <Link to={sellerApplyPath()} className={buttonClass("shop")}>
        {t("Apply to sell", "আবেদন করুন")}
      </Link>
    </GateCard>
  );
}

const Waiting = () => (
  <div className="grid gap-4">
    <LoadingStatus en="Loading Seller Center…" />
    <Skeleton className="h-12" />
    <Skeleton className="h-72" />
  </div>
);

type GateCardProps = { title: string; text: string; children?: ReactNode };

/**
 * The wrapper is left out when there are no children, so a card without a button has no empty
 * space below its text.
 */
const GateCard = ({ title, text, children }: GateCardProps) => (
  <div className="mx-auto mt-6 max-w-xl rounded-card border border-line p-6 text-center md:mt-12 md:p-10">
    <h1 className="text-xl">{title}</h1>
    <p className="mt-2 text-muted">{text}</p>
    {children && <div className="mt-5">{children}</div>}
  </div>
);
