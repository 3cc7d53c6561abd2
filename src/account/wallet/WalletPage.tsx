import { PrivateHead } from "../../base/PrivateHead";
import { useAppManifest } from "../../base/use-app-manifest";
import { AccountLayout } from "../../chrome/AccountLayout";
import { useAuthUser } from "../../platform/session";
import { SignInPrompt } from "../../widgets/SignInPrompt";
import { WalletDashboard } from "./WalletDashboard";
import { WalletSkeleton } from "./WalletSkeleton";

const WALLET_PAGE_HEADS = {
  signedIn: {
    title: "Zem Wallet & Referrals — Zemora",
    description: "Your real Zem Wallet balance and referral code.",
  },
  signedOut: {
    title: "Sign In Required — Zemora",
    description: "Sign in is required to view your Zem Wallet.",
  },
  loading: {
    title: "Loading Zem Wallet — Zemora",
    description: "Loading your Zem Wallet.",
  },
};

/** A customer's money with Zemora. It can be installed as an app of its own. */
export function WalletPage() {
  useAppManifest("wallet");
  const { user, loading } = useAuthUser();
  return (
    <AccountLayout active="wallet" current="Zem Wallet & Referrals">
      {loading ? (
        <>
          <PrivateHead {...WALLET_PAGE_HEADS.loading} />
          <h1 className="sr-only">Zem Wallet & Referrals</h1>
          <p role="status" className="sr-only">
            Loading your Zem Wallet…
          </p>
          <WalletSkeleton />
        </>
      ) : user ? (
        <>
          <PrivateHead {...WALLET_PAGE_HEADS.signedIn} />
          <h1 className="text-xl">Zem Wallet & Referrals</h1>
          <p className="mt-1 mb-4 max-w-2xl text-muted text-sm">
            Zem Money is real money you can withdraw to bKash, Nagad, Rocket or bank. Zem Lite is
            Zemora credit and points — used first when you pay.
          </p>
          <WalletDashboard key={user.uid} uid={user.uid} />
        </>
      ) : (
        <>
          <PrivateHead {...WALLET_PAGE_HEADS.signedOut} />
          <SignInPrompt title="Sign In Required" text="Sign in to view your Zem Wallet." />
        </>
      )}
    </AccountLayout>
  );
}
