/*
 * Condenses the live lot and the visitor's standing into a bar that exists only below the lg
 * breakpoint. It keeps no state: the lot, the clock and the reader arrive as props, and a tap is
 * reported through onBid. Without a user id the button gives way to a sign-in link that carries
 * the lot's path.
 */
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { MINUTE_MS } from "../../lib/time";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import type { AuctionListing } from "../auction-listing";
import { lotTimeLeft } from "../lot-state";
import { shownPrice } from "./LotPrice";
import type { LotReader } from "./lot-reader";

/**
 * Both now and lot.closesAt are in milliseconds, as the comparison with MINUTE_MS requires.
 */
type BidBarProps = { lot: AuctionListing; now: number; reader: LotReader; onBid: () => void };

/** Keeps the price, the time left and the button visible at the bottom of a phone's screen. */
export function BidBar({ lot, now, reader, onBid }: BidBarProps) {
  const { bn, t, say } = useLang();
  // BidOutcome compares against the same shownPrice, so its message and this bar agree on the
  // price.
  const { label, priceBdt } = shownPrice(lot);
  // Worked out even without a closing time, but shown only when closesAt is above 0. With 59,999
  // ms left the text turns bold; with exactly 60,000 it doesn't yet.
  const timeLeft = lotTimeLeft(lot.closesAt, now, bn);
  // An ownMaxBdt of null means the visitor has no bid, so neither the leading nor the outbid label
  // appears. The bottom padding is at least 0.5rem and grows to the safe-area inset where that is
  // larger.
  return (
    <div className="never-covered sticky bottom-0 z-30 flex items-center justify-between gap-4 border-line border-t bg-white px-4 pt-2 pb-[max(0.5rem,env(safe-area-inset-bottom))] lg:hidden">
      <p className="min-w-0 text-sm tabular-nums">
        <span className="block text-muted text-xs">
          {say(label)}
          {lot.closesAt > 0 && (
            <>
              {" · "}
              <span className={lot.closesAt - now < MINUTE_MS ? "font-bold text-auction-ink" : ""}>
                {t(`${timeLeft} left`, `${timeLeft} বাকি`)}
              </span>
            </>
          )}
        </span>
        <b className="text-auction-ink text-lg">{formatTaka(priceBdt)}</b>{" "}
        {reader.ownMaxBdt !== null && (
          <b className={reader.isLeading ? "text-success" : "text-live"}>
            {reader.isLeading ? t("You lead", "এগিয়ে আছেন") : t("Outbid", "পিছিয়ে আছেন")}
          </b>
        )}
      </p>
      {reader.userId ? (
        <button type="button" onClick={onBid} className={`${buttonClass("auction")} min-w-32`}>
          {reader.isLeading ? t("Raise max", "ম্যাক্স বাড়ান") : t("Bid", "বিড করুন")}
        </button>
      ) : (
        <SignInLink to={auctionPaths.lot(lot.id)} className={buttonClass("auction")}>
          {t("Sign in to bid", "বিড করতে সাইন ইন করুন")}
        </SignInLink>
      )}
    </div>
  );
}
