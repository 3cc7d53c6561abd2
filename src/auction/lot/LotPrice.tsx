/*
 * Decides which price stands for a lot and under which label, and renders it with the buy-now
 * price and the shipping text. The choice is made in plain functions apart from the component, so
 * other code can show the same price and wording. Buy-now and the offline warning appear only
 * while the status is open.
 */
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import type { AuctionListing } from "../auction-listing";
import { hasBids } from "../lot-state";
import { shippingText } from "./lot-information";
import { OfflineNote } from "./OfflineNote";

/** The displayed price with its label. */
export function shownPrice(lot: AuctionListing): { label: Sentence; priceBdt: number } {
  // `||` also skips a final price of 0, not just a missing one: with 0 stored and a current bid of
  // 5,200, the result is 5,200.
  if (lot.status === "sold") {
    return {
      label: { en: "Winning price", bn: "জেতার দাম" },
      priceBdt: lot.finalPriceBdt || lot.currentBidBdt,
    };
  }
  return { label: openPriceLabel(lot), priceBdt: lot.currentBidBdt };
}

/**
 * Every status other than sold gets this label, so an ended lot without a sale is labelled by its
 * bids too.
 */
export const openPriceLabel = (lot: AuctionListing): Sentence =>
  hasBids(lot) ? { en: "Current price", bn: "এখনকার দাম" } : { en: "Starting price", bn: "শুরুর দাম" };

export function LotPrice({ lot }: { lot: AuctionListing }) {
  const lang = useLang();
  const { t, say } = lang;
  const { label, priceBdt } = shownPrice(lot);
  return (
    <div>
      <p className="text-muted text-sm">{say(label)}</p>
      {/* The key restarts the highlight when the price changes. */}
      <p
        key={priceBdt}
        className="-mx-1 w-fit rounded px-1 font-bold font-display text-2xl text-auction-ink tabular-nums transition-colors duration-1000 starting:bg-auction-tint-strong"
      >
        {formatTaka(priceBdt)}
      </p>
      {lot.status === "open" && <OfflineNote />}
      {lot.buyNowPriceBdt !== null && lot.status === "open" && (
        <p className="mt-1 text-sm">
          {t("Buy it now", "এখনই কিনুন")}{" "}
          <b className="tabular-nums">{formatTaka(lot.buyNowPriceBdt)}</b>
        </p>
      )}
      <p className="mt-1 text-muted text-sm">
        {t("Shipping:", "ডেলিভারি:")} {say(shippingText(lot, lang))}
      </p>
    </div>
  );
}
