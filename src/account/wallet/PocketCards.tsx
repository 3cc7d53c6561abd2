import { ArrowUpRight, Banknote, Coins, Gift } from "lucide-react";
import type { MouseEventHandler, ReactNode } from "react";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { heldMoneyText } from "../held-money";
import type { Wallet } from "../wallet";

type ToggleProps = {
  /** True when the card's panel is open. */
  isOpen: boolean;
  onToggle: MouseEventHandler<HTMLButtonElement>;
};

type WalletPocketCardProps = ToggleProps & {
  title: string;
  tagline: string;
  icon: ReactNode;
  balanceBdt: number;
  note?: ReactNode;
  source: string;
  action: ReactNode;
  look: string;
  buttonLook: string;
};

function WalletPocketCard(props: WalletPocketCardProps) {
  const { title, tagline, icon, balanceBdt, note, source, action, look, buttonLook } = props;
  return (
    <section
      aria-label={title}
      className={`flex flex-col rounded-card border-2 border-wallet-ink p-4 md:p-5 ${look}`}
    >
      <div className="flex items-start justify-between gap-3">
        <div className="min-w-0">
          <h2 className="text-lg">{title}</h2>
          <p className="text-sm">{tagline}</p>
        </div>
        {icon}
      </div>
      <p className="mt-4 font-bold font-display text-2xl tabular-nums">
        {formatTakaRounded(balanceBdt)}
      </p>
      {note}
      <p className="mt-2 mb-4 text-sm">{source}</p>
      <button
        type="button"
        aria-expanded={props.isOpen}
        onClick={props.onToggle}
        className={`never-covered mt-auto inline-flex min-h-11 items-center justify-center gap-2 self-start rounded-card px-5 py-2 font-semibold ${buttonLook}`}
      >
        {action}
      </button>
    </section>
  );
}

type CardProps = ToggleProps & { wallet: Wallet };

export function ZemMoneyCard({ wallet, ...toggle }: CardProps) {
  const { t, say } = useLang();
  const { balanceBdt, pendingWithdrawBdt } = wallet;
  const held = heldMoneyText(wallet, useNow());
  return (
    <WalletPocketCard
      {...toggle}
      title="Zem Money"
      tagline={t("Real money — withdraw any time", "আসল টাকা — যেকোনো সময় তুলুন")}
      icon={<Banknote aria-hidden="true" className="shrink-0 text-wallet" />}
      balanceBdt={balanceBdt}
      note={
        <>
          {pendingWithdrawBdt > 0 && (
            <p className="mt-1 font-semibold text-sm text-wallet">
              {formatTakaRounded(pendingWithdrawBdt)} {t("on its way to you", "আপনার কাছে পাঠানো হচ্ছে")}
            </p>
          )}
          {held && <p className="mt-1 text-sm text-wallet">{say(held)}</p>}
        </>
      }
      source={t(
        "Refunds, Zem Affiliate earnings and referral income.",
        "রিফান্ড, Zem Affiliate আয় আর রেফারেল আয়।",
      )}
      action={
        <>
          <ArrowUpRight size={18} aria-hidden="true" />
          {t("Withdraw", "টাকা তুলুন")}
        </>
      }
      look="bg-wallet-ink text-white"
      buttonLook="bg-wallet text-wallet-ink hover:bg-white"
    />
  );
}

export function ZemLiteCard({ wallet, ...toggle }: CardProps) {
  const { t } = useLang();
  return (
    <WalletPocketCard
      {...toggle}
      title="Zem Lite"
      tagline={t("For Zemora shopping — or send to a friend", "Zemora-এ কেনাকাটার জন্য — বা বন্ধুকে পাঠান")}
      icon={<Coins aria-hidden="true" className="shrink-0" />}
      balanceBdt={wallet.liteBdt}
      source={t(
        "Points, welcome credit and Zemora gifts. Used first when you pay.",
        "পয়েন্ট, ওয়েলকাম ক্রেডিট আর Zemora উপহার। পেমেন্টে আগে এটি কাটা হয়।",
      )}
      action={
        <>
          <Gift size={18} aria-hidden="true" />
          {t("Send to a friend", "বন্ধুকে পাঠান")}
        </>
      }
      look="bg-wallet text-wallet-ink"
      buttonLook="bg-wallet-ink text-white hover:bg-action-hover"
    />
  );
}
