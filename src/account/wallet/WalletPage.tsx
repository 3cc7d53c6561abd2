/*
 * Wraps the wallet in the member area's frame, which picks between a loading view, a sign-in
 * request and the wallet itself. The dashboard is built inside the function that receives the uid,
 * so its reads don't start before there is a signed-in user.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { useAppManifest } from "../../base/use-app-manifest";
import { LoadingAccount, MemberFrame, SignInRequired } from "../../frame/MemberFrame";
import { WalletDashboard } from "./WalletDashboard";
import { WalletSkeleton } from "./WalletSkeleton";

const NAME = "Zem Wallet & Referrals";

/** The customer's wallet, which can also be installed as a separate app. */
export function WalletPage() {
  const { t } = useLang();
  // Shared by the frame, the loading view and the final heading, so the title doesn't change when
  // loading ends.
  const name = t(NAME, "Zem Wallet ও রেফারেল");
  // Runs outside the frame's choice, so the wallet's manifest applies in the loading and
  // signed-out views too.
  useAppManifest("wallet");
  return (
    <MemberFrame
      active="wallet"
      current={name}
      loading={
        <LoadingAccount
          title="Loading Zem Wallet — Zemora"
          description="Loading your Zem Wallet."
          heading={name}
          status="Loading your Zem Wallet…"
        >
          <WalletSkeleton />
        </LoadingAccount>
      }
      signedOut={
        <SignInRequired
          description="Sign in is required to view your Zem Wallet."
          text={t("Sign in to view your Zem Wallet.", "Zem Wallet দেখতে সাইন ইন করুন।")}
        />
      }
    >
      {({ uid }) => (
        <>
          <PrivateHead
            title="Zem Wallet & Referrals — Zemora"
            description="Your real Zem Wallet balance and referral code."
          />
          <h1 className="text-xl">{name}</h1>
          <p className="mt-1 mb-4 max-w-2xl text-muted text-sm">
            {t(
              "Zem Money is real money you can withdraw to bKash, Nagad, Rocket or bank. Zem Lite is Zemora credit and points — used first when you pay.",
              "Zem Money আসল টাকা, বিকাশ, নগদ, রকেট বা ব্যাংকে তুলতে পারবেন। Zem Lite কেনাকাটার ক্রেডিট ও পয়েন্ট, পেমেন্টে আগে এটি কাটা হয়।",
            )}
          </p>
          <WalletDashboard uid={uid} />
        </>
      )}
    </MemberFrame>
  );
}
