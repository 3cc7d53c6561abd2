/*
 * Shows the amount of an offer and what it commits the bidder to, just before the bid is sent. The
 * isPurchase flag switches the heading, the explanation and the button between a purchase and a
 * maximum bid. No state is kept here: BidDialog supplies the busy flag and the error, and both
 * buttons only call back.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import type { BidOffer } from "./bid-amount";

/**
 * The button of the previous step disappears with its form, which would leave the keyboard focus
 * nowhere; moving it to the amount also lets a screen reader start there. The function is defined
 * outside the component so that React calls it only on mount and unmount, not at every tick of the
 * clock. On unmount the box is null.
 */
const focusNow = (box: HTMLElement | null): void => box?.focus();

type ConfirmBidProps = {
  /**
   * BidDialog has already lowered an amount above the buy-it-now price, so the figure shown is the
   * one that gets sent.
   */
  offer: BidOffer;
  busy: boolean;
  error: Sentence;
  /** Returns to the amount; omitted when the amount is fixed. */
  onChange?: (() => void) | undefined;
  onConfirm: () => void;
};

/** Asks the bidder to confirm the binding amount. */
export function ConfirmBid({ offer, busy, error, onChange, onConfirm }: ConfirmBidProps) {
  const { t } = useLang();
  // A tabIndex of -1 lets the script focus the box without adding a stop for the Tab key. The
  // change button is disabled while busy, since going back to the amount would hide a bid that is
  // already on its way.
  return (
    <>
      <div ref={focusNow} tabIndex={-1} className="rounded-card bg-auction-tint p-4 outline-none">
        <p className="text-sm">
          {offer.isPurchase
            ? t("You buy it now for", "এখনই কিনছেন এই দামে")
            : t("Your maximum bid", "আপনার ম্যাক্স বিড")}
        </p>
        <p className="font-bold font-display text-auction-ink text-xl tabular-nums">
          {formatTaka(offer.amountBdt)}
        </p>
      </div>
      <p className="text-sm">
        {offer.isPurchase
          ? t(
              "The auction ends right away and you win it. ",
              "নিলাম সাথে সাথেই শেষ হবে, আর আপনি জিতবেন। ",
            )
          : t(
              "You only pay as much as needed to beat the other bidders — never more than this. ",
              "অন্যদের চেয়ে এগিয়ে থাকতে যতটুকু লাগে, শুধু ততটুকুই দেবেন — এর বেশি কখনোই না। ",
            )}
        {t(
          "A winning bid is a commitment to buy: Zemora will ask for your delivery details and bKash payment within 3 days.",
          "জিতলে পণ্যটি কিনতেই হবে: ৩ দিনের মধ্যে ডেলিভারি ঠিকানা দিয়ে বিকাশে পেমেন্ট করবেন।",
        )}
      </p>
      <Problem text={error} />
      <div className="flex gap-2">
        {onChange && (
          <button type="button" disabled={busy} onClick={onChange} className={buttonClass("plain")}>
            {t("Change", "বদলান")}
          </button>
        )}
        <BusyButton
          busy={busy}
          busyText={t("Placing…", "পাঠানো হচ্ছে…")}
          color="auction"
          onClick={onConfirm}
          className="grow"
        >
          {offer.isPurchase
            ? t("Confirm purchase", "কেনা কনফার্ম করুন")
            : t("Confirm bid", "বিড কনফার্ম করুন")}
        </BusyButton>
      </div>
    </>
  );
}
