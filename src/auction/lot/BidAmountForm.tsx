/*
 * Takes a maximum bid as text or from a quick amount, checks it against the minimum and passes the
 * parsed number on. The parent owns the text, so it survives while BidDialog swaps this form for
 * the confirmation and back. Only the mistake found by the check is kept here, and nothing is sent
 * from here.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { AmountField } from "../../widgets/AmountField";
import { buttonClass } from "../../widgets/button-class";
import type { AuctionListing } from "../auction-listing";
import { auctionBidIncrement } from "../bid-steps";
import { quickAmounts, readBid } from "./bid-amount";

/** Marks the input that a dialog focuses when it opens. */
const focusFirst = (input: HTMLInputElement | null): void => {
  // React calls focus() for its autoFocus prop without writing the attribute, but a native dialog
  // looks for the attribute when it opens. The direct focus() call covers a form that returns
  // inside a dialog already open. The function lives outside the component so that the ref stays
  // the same; an inline one would run again on every render and pull the focus back.
  input?.setAttribute("autofocus", "");
  input?.focus();
};

type BidAmountFormProps = {
  lot: AuctionListing;
  minimum: number;
  /**
   * The raw text of the field, not yet checked.
   */
  typed: string;
  onType: (text: string) => void;
  /**
   * Called only with an amount that readBid has accepted.
   */
  onReview: (amountBdt: number) => void;
  /** Why the last bid was refused. */
  error: Sentence;
};

/** The form for a member's maximum bid. */
export function BidAmountForm({
  lot,
  minimum,
  typed,
  onType,
  onReview,
  error,
}: BidAmountFormProps) {
  const { t } = useLang();
  // A mistake found here hides the parent's error. It stays until another failed check replaces it
  // or the form unmounts, which BidDialog does as soon as an amount is accepted.
  const [mistake, setMistake] = useState<Sentence>("");
  // The step belongs to the current price, not to the typed amount, so the hint changes as the
  // price rises.
  const step = formatTaka(auctionBidIncrement(lot.currentBidBdt));

  const review = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    const bid = readBid(typed, minimum);
    if ("error" in bid) setMistake(bid.error);
    else onReview(bid.amountBdt);
  };

  return (
    <form onSubmit={review} className="grid gap-3">
      <AmountField
        label={t("Your maximum bid", "আপনার ম্যাক্স বিড")}
        error={mistake || error}
        hint={t(
          `Minimum ${formatTaka(minimum)}. Enter the most you are willing to pay — Zemora bids for you automatically, one step (${step} at this price) at a time, and never above your maximum. Nobody else sees it.`,
          `কমপক্ষে ${formatTaka(minimum)}। সর্বোচ্চ যত দিতে রাজি, তা লিখুন। Zemora আপনার হয়ে ধাপে ধাপে বিড করবে (এই দামে প্রতি ধাপ ${step}), কখনোই এর বেশি নয়। অন্য কেউ এটি দেখবেন না।`,
        )}
        ref={focusFirst}
        enterKeyHint="next"
        value={typed}
        onChange={onType}
        className="[&_input]:font-semibold [&_input]:tabular-nums"
      />
      <div className="grid grid-cols-3 gap-2">
        {quickAmounts(minimum).map((amount) => (
          <button
            key={amount}
            type="button"
            onClick={() => onType(String(amount))}
            className={`${buttonClass("plain", "small")} tabular-nums`}
          >
            {formatTaka(amount)}
          </button>
        ))}
      </div>
      <button type="submit" className={buttonClass("auction")}>
        {t("Review bid", "বিড দেখে নিন")}
      </button>
    </form>
  );
}
