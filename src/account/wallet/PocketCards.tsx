/*
 * Draws the two balance cards at the top of the wallet, one for real money and one for shopping
 * credit. Both exported cards pick their texts, icon and colours, and hand them to one shared
 * layout, WalletPocketCard, which holds no state. Whether a card's panel is open is decided by the
 * parent: isOpen and onToggle pass through untouched to the card's button. The panel itself is
 * drawn elsewhere, so a card just reports the press.
 */
import { ArrowUpRight, Banknote, Coins, Gift } from "lucide-react";
import type { MouseEventHandler, ReactNode } from "react";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded } from "../../lib/money";
import { type ButtonColor, buttonClass } from "../../widgets/button-class";
import { heldMoneyText } from "../held-money";
import type { Wallet } from "../wallet";

type ToggleProps = {
  /** True when the card's panel is open. */
  isOpen: boolean;
  /**
   * Takes the whole mouse event because WalletDashboard reads currentTarget from it, to give focus
   * back to this button later.
   */
  onToggle: MouseEventHandler<HTMLButtonElement>;
};

type WalletPocketCardProps = ToggleProps & {
  title: string;
  tagline: string;
  icon: ReactNode;
  balanceBdt: number;
  /**
   * Extra lines between the balance and the source text. The Zem Lite card leaves it out, and then
   * nothing is drawn there.
   */
  note?: ReactNode;
  source: string;
  action: ReactNode;
  /** The background of the line on top. */
  line: string;
  button: ButtonColor;
};

/**
 * The section's aria-label makes it a region named after the pocket, which is how the tests find a
 * card. The button sits at the bottom through mt-auto, so two cards side by side line up even when
 * one has a longer note.
 */
function WalletPocketCard(props: WalletPocketCardProps) {
  const { title, tagline, icon, balanceBdt, note, source, action, line, button } = props;
  return (
    <section
      aria-label={title}
      className="flex flex-col overflow-hidden rounded-card border border-line"
    >
      <div aria-hidden="true" className={`h-1 ${line}`} />
      <div className="flex grow flex-col p-4 md:p-5">
        <div className="flex items-start justify-between gap-3">
          <div className="min-w-0">
            <h2 className="text-base">{title}</h2>
            <p className="text-muted text-sm">{tagline}</p>
          </div>
          {icon}
        </div>
        <p className="mt-3 font-bold font-display text-xl tabular-nums">
          {formatTakaRounded(balanceBdt)}
        </p>
        {note}
        <p className="mt-2 mb-4 text-muted text-sm">{source}</p>
        <button
          type="button"
          aria-expanded={props.isOpen}
          onClick={props.onToggle}
          className={`mt-auto self-start ${buttonClass(button)}`}
        >
          {action}
        </button>
      </div>
    </section>
  );
}

type CardProps = ToggleProps & { wallet: Wallet };

/**
 * Takes wallet out of the props and spreads the rest, so isOpen and onToggle reach the shared card
 * without being named here.
 */
export function ZemMoneyCard({ wallet, ...toggle }: CardProps) {
  const { t, say } = useLang();
  const { balanceBdt, pendingWithdrawBdt } = wallet;
  // Depends on the current time as well as the wallet. A falsy result means there is nothing to
  // tell, and the line is left out of the note.
  const held = heldMoneyText(wallet, useNow());
  return (
    <WalletPocketCard
      {...toggle}
      title="Zem Money"
      tagline={t("Real money — withdraw any time", "আসল টাকা — যেকোনো সময় তুলুন")}
      icon={<Banknote aria-hidden="true" className="shrink-0" />}
      balanceBdt={balanceBdt}
      note={
        <>
          {pendingWithdrawBdt > 0 && (
            <p className="mt-1 font-semibold text-sm text-wallet-green">
              {formatTakaRounded(pendingWithdrawBdt)} {t("on its way to you", "আপনার কাছে পাঠানো হচ্ছে")}
            </p>
          )}
          {held && <p className="mt-1 text-sm">{say(held)}</p>}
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
      line="bg-wallet-ink"
      button="wallet"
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
      line="bg-wallet"
      button="plain"
    />
  );
}
