/*
 * Shows the lot's photo, title and figures, and while the request is open also a countdown and a
 * button that asks for the live price. Everything is drawn from the bid passed in; the only state
 * kept here is the time of opening and the problem of a failed check. Lots with a live key get a
 * box that tells the customer where they stand against others. Whether the request is open decides
 * most of what appears.
 */
import { RefreshCw } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { useBusy } from "../../lib/hooks";
import { formatYenRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { AuctionSourceLink } from "../AuctionSourceLink";
import { BidCountdown } from "../BidCountdown";
import { BidStatusChip } from "../BidStatusChip";
import type { BidRequest } from "../bid-request";
import { isOpenBid } from "../bid-steps";
import { refreshBidRequest } from "../change-bid-request";
import { LotFigure } from "../LotFigure";
import { LotThumb } from "../LotThumb";

/** The lot of a bid request, and its current state in Japan. */
export function BidSummary({ bid }: { bid: BidRequest }) {
  const { bn, t } = useLang();
  const { title, imageUrl, currentPriceJpy, wonPriceJpy, maxBidJpy, bids, endsAtMs } = bid;
  const isOpen = isOpenBid(bid);
  // Given as a function, so the clock is read once, at the first render. For a closed request the
  // end is dated only if it had passed by then: a bid cancelled two days before its lot ends says
  // "Ended" without a date in the future.
  const [openedAt] = useState(Date.now);
  // Tested on any open request, not just on the bidding statuses as in the staff's list. With a
  // maximum of ¥9,000, a price of ¥9,000 gives no warning and ¥9,001 does.
  const isAboveMax = isOpen && currentPriceJpy > maxBidJpy;
  return (
    <section className="grid gap-4 rounded-card border border-line p-4 md:p-5">
      <div className="flex gap-4">
        <LotThumb photo={imageUrl} size={96} />
        <div className="min-w-0">
          <BidStatusChip bid={bid} />
          <h1 lang="ja" className="mt-1.5 font-body font-semibold text-base">
            {title}
          </h1>
          <AuctionSourceLink {...bid} />
        </div>
      </div>
      <dl className="grid grid-cols-2 gap-x-4 gap-y-3 tabular-nums sm:grid-cols-4">
        {wonPriceJpy ? (
          <LotFigure label={t("Won at", "জেতা দাম")}>{formatYenRounded(wonPriceJpy)}</LotFigure>
        ) : (
          <LotFigure label={t("Current price", "এখনকার দাম")}>
            <span className={isAboveMax ? "text-live" : ""}>
              {formatYenRounded(currentPriceJpy)}
            </span>
          </LotFigure>
        )}
        <LotFigure label={t("Your max bid", "আপনার ম্যাক্স বিড")}>
          {formatYenRounded(maxBidJpy)}
        </LotFigure>
        <LotFigure label={t("Bids", "বিড")}>{bids}</LotFigure>
        <LotFigure
          label={t("Ends", "শেষ হবে")}
          note={isOpen || endsAtMs < openedAt ? formatDhakaDateTime24h(endsAtMs, bn) : ""}
        >
          {isOpen ? <BidCountdown endsAtMs={endsAtMs} /> : t("Ended", "শেষ")}
        </LotFigure>
      </dl>
      {isOpen && <LivePrice bid={bid} />}
      {isAboveMax && (
        <p role="alert" className="font-medium text-live text-sm">
          {t(
            "The price is already above your max bid — raise it below to stay in.",
            "দাম আপনার ম্যাক্স বিডের উপরে চলে গেছে — টিকে থাকতে নিচে ম্যাক্স বাড়ান।",
          )}
        </p>
      )}
      {isOpen && bid.liveLotKey && <LiveLotBox bid={bid} lotKey={bid.liveLotKey} />}
    </section>
  );
}

/**
 * Asks for a fresh price on demand. Only a failure is handled here: a new price or time of
 * checking must arrive through the `bid` prop. A lastCheckedAt of 0 means no check to show.
 */
function LivePrice({ bid: { id, lastCheckedAt } }: { bid: BidRequest }) {
  const { bn, t } = useLang();
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const refresh = () =>
    run(async () => {
      // Removes the message of an earlier try, so that it doesn't stand there while the next one
      // runs.
      setProblem("");
      const read = await refreshBidRequest(id);
      if (!read.ok) setProblem(read.reason);
    });
  return (
    <div>
      <div className="flex flex-wrap items-center gap-x-3 gap-y-1">
        <button
          type="button"
          onClick={refresh}
          disabled={busy}
          className={buttonClass("plain", "small")}
        >
          <RefreshCw size={15} aria-hidden="true" className={busy ? "animate-spin" : ""} />
          {t("Check the live price", "লাইভ দাম দেখুন")}
        </button>
        {lastCheckedAt > 0 && (
          <span className="text-muted text-sm">
            {t("Checked", "দেখা হয়েছে")} {formatDhakaDateTime24h(lastCheckedAt, bn)}
          </span>
        )}
      </div>
      <Problem text={problem} className="mt-2" />
    </div>
  );
}

/**
 * The order of the tests matters: the top bid comes first, then a missing deposit, and only then
 * who leads.
 */
function standingOf({ liveWinner, liveLeading, depositPaid }: BidRequest): Sentence {
  if (liveWinner) {
    return { en: "You have the top Zemora bid", bn: "আপনার Zemora বিড সর্বোচ্চ" };
  }
  // Comes before the test for leading, so a customer who hasn't paid is asked for the deposit and
  // isn't told to raise a maximum that doesn't count yet.
  if (!depositPaid) {
    return {
      en: "Live lot — your bid counts after the deposit",
      bn: "লাইভ লট — ডিপোজিট দেওয়ার পর আপনার বিড ধরা হবে",
    };
  }
  return liveLeading
    ? { en: "You are leading on Zem Bid", bn: "Zem Bid-এ আপনি এগিয়ে আছেন" }
    : {
        en: "Another Zemora customer has a higher max — raise yours",
        bn: "Zemora-র আরেকজন কাস্টমারের ম্যাক্স বেশি — আপনারটা বাড়ান",
      };
}

/** Shown when other customers also bid on the lot. */
function LiveLotBox({ bid, lotKey }: { bid: BidRequest; lotKey: string }) {
  const { t, say } = useLang();
  const { liveWinner, liveLeading } = bid;
  // Green for the winner and for whoever leads now; the warning colour for the rest.
  const colors =
    liveWinner || liveLeading
      ? "border-success-line bg-success-tint"
      : "border-warning-line bg-warning-tint";
  // The whole box is the link to the lot's page. The 5 and 30 minutes are written out in both
  // languages and follow no constant, so they must be kept in step with the rules by hand.
  return (
    <Link
      to={auctionPaths.japanLot(lotKey)}
      className={`block rounded-card border px-4 py-3 text-sm ${colors}`}
    >
      <b className="block">{say(standingOf(bid))}</b>
      {liveWinner
        ? t(
            "Zemora is bidding your max in Japan. The price there can still rise — you may raise your max until 5 minutes before the end.",
            "Zemora জাপানে আপনার ম্যাক্স বিড করছে। সেখানে দাম আরও বাড়তে পারে — শেষ হওয়ার ৫ মিনিট আগে পর্যন্ত ম্যাক্স বাড়াতে পারবেন।",
          )
        : t(
            "Bidding on Zemora closes 30 minutes before the auction ends in Japan; the top max is then bid in Japan. See the lot →",
            "জাপানে নিলাম শেষ হওয়ার ৩০ মিনিট আগে Zemora-এ বিড বন্ধ হয়; তারপর সর্বোচ্চ ম্যাক্সটি জাপানে বিড করা হয়। লট দেখুন →",
          )}
    </Link>
  );
}
