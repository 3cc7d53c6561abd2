/*
 * Puts the whole wallet together for one signed-in user. It reads the wallet and the withdrawals,
 * and passes parts of them down to the cards, panels and lists. The open state lets the withdraw
 * and send panels take turns, and the opener ref remembers which card button opened the current
 * one. Both panels get the same close function, which uses that ref.
 */
import { type MouseEvent, useEffect, useRef, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { ensureV4Wallet } from "../change-wallet";
import { useMyWalletWithdrawals, useV4Wallet } from "../live-wallet";
import { EMPTY_WALLET, isWaiting, liteSentTodayBdt } from "../wallet";
import { LiteSendPanel } from "./LiteSendPanel";
import { ZemLiteCard, ZemMoneyCard } from "./PocketCards";
import { PointsPanel } from "./PointsPanel";
import { ReferralPanel } from "./ReferralPanel";
import { WalletActivity } from "./WalletActivity";
import { WalletSkeleton } from "./WalletSkeleton";
import { WithdrawalsList } from "./WithdrawalsList";
import { WithdrawPanel } from "./WithdrawPanel";

/** The wallet's balances, actions and history. */
export function WalletDashboard({ uid }: { uid: string }) {
  const { t } = useLang();
  const now = useNow();
  const walletRead = useV4Wallet(uid);
  const withdrawals = useMyWalletWithdrawals(uid);
  const [open, setOpen] = useState<"withdraw" | "send" | null>(null);
  const opener = useRef<HTMLButtonElement>(null);
  // Lets everything below read plain fields when no wallet is stored yet; the balances then show
  // as ৳0.
  const wallet = walletRead.value ?? EMPTY_WALLET;

  // Nothing waits for this call. A wallet it creates reaches the page through useV4Wallet.
  useEffect(() => {
    // If this fails, the page shows an empty wallet until the next visit.
    ensureV4Wallet();
  }, []);

  // Builds the isOpen and onToggle props for one card. There is a single open value, so opening
  // one panel closes the other.
  const toggle = (panel: "withdraw" | "send") => ({
    isOpen: open === panel,
    onToggle({ currentTarget }: MouseEvent<HTMLButtonElement>) {
      opener.current = currentTarget;
      // With "withdraw" open, pressing its own button gives null, and pressing the other card's
      // button gives "send".
      setOpen(open === panel ? null : panel);
    },
  });
  const close = () => {
    setOpen(null);
    // The closing panel may hold the focus, which would be lost when it is removed, so it goes
    // back to the button that opened it.
    opener.current?.focus();
  };

  // The withdrawals read hands over just its loading flag. Its failed is fixed to false, so a
  // failure there isn't reported to WhenLoaded and doesn't count against the wallet's own read.
  return (
    <WhenLoaded
      of={[walletRead, { loading: withdrawals.loading, failed: false }]}
      skeleton={
        <>
          <p role="status" className="sr-only">
            {t("Loading your Zem Wallet…", "Zem Wallet লোড হচ্ছে…")}
          </p>
          <WalletSkeleton />
        </>
      }
    >
      <div className="grid grid-cols-1 gap-4">
        <div className="grid gap-4 md:grid-cols-2">
          <ZemMoneyCard wallet={wallet} {...toggle("withdraw")} />
          <ZemLiteCard wallet={wallet} {...toggle("send")} />
        </div>
        {open === "withdraw" && (
          <WithdrawPanel
            moneyBdt={wallet.balanceBdt}
            waiting={withdrawals.rows.filter(isWaiting)}
            saved={wallet.payoutAccount}
            onClose={close}
          />
        )}
        {open === "send" && (
          <LiteSendPanel
            wallet={wallet}
            sentTodayBdt={liteSentTodayBdt(wallet, now)}
            onClose={close}
          />
        )}
        <PointsPanel boughtBdt={wallet.lifetimePurchaseBdt} />
        {withdrawals.rows.length > 0 && <WithdrawalsList withdrawals={withdrawals.rows} />}
        <ReferralPanel wallet={wallet} />
        <WalletActivity uid={uid} />
        <Link
          to={sitePaths.walletLanding}
          className="inline-flex min-h-11 items-center justify-self-start font-semibold text-sm underline hover:no-underline"
        >
          {t("How Zem Wallet works", "Zem Wallet কীভাবে কাজ করে")}
        </Link>
      </div>
    </WhenLoaded>
  );
}
