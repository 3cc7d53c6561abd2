/*
 * Shows one auction as it was read from Japan: photo, title, price, number of bids and end time.
 * Below these comes either the reason why it is too late to bid or, as children, whatever the page
 * offers for bidding. If the lot is also live on Zem Bid and still open there, a warning with the
 * local price and closing time comes in between. The card keeps no state and fetches nothing
 * itself; the page passes in the auction and the current time, and the card only decides which
 * parts to show.
 */
import { AlertTriangle } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { conditionFromJapan } from "../../auction/lot-condition";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { formatYenRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { Notice } from "../../widgets/Notice";
import { AuctionSourceLink } from "../AuctionSourceLink";
import { BidCountdown } from "../BidCountdown";
import { LotFigure } from "../LotFigure";
import { LotThumb } from "../LotThumb";
import { isOpenForBids } from "../zem-bid-lot";
import type { ReadAuction } from "./use-lot-reader";

type LotCardProps = {
  /**
   * Holds the auction in Japan as `lot` and its counterpart on Zem Bid as `live`, which is null if
   * there is none.
   */
  auction: ReadAuction;
  /** Why the lot is no longer available for requests. */
  obstacle: Sentence | null;
  /**
   * The page gives the same moment to tooLateReason, so the obstacle and the notice about the live
   * lot are judged by one clock.
   */
  now: number;
  /** The fields of the bid. */
  children: ReactNode;
};

/** The auction's details and current state in Japan. */
export function LotCard({ auction, obstacle, now, children }: LotCardProps) {
  const { bn, t, say, named } = useLang();
  const { lot, live } = auction;
  // The list of images may be empty; the thumbnail then gets an empty string. `open` alone chooses
  // between the countdown and the word "Ended", while the end time is printed as a note in both
  // cases.
  const { title, images, conditionText, sellerRating, open, endsAtMs } = lot;
  return (
    <section
      aria-label={t("Auction lot", "নিলামের পণ্য")}
      className="grid gap-4 rounded-card border border-line p-4 md:p-5"
    >
      <div className="flex gap-4">
        <LotThumb photo={images[0] ?? ""} size={96} />
        <div className="min-w-0">
          <h2 lang="ja" className="font-body font-semibold text-base">
            {title}
          </h2>
          <p className="flex flex-wrap items-center gap-x-3 text-muted text-sm">
            <AuctionSourceLink url={lot.url} source={lot.source} />
            {conditionText && <span>{named(conditionFromJapan(conditionText))}</span>}
            {sellerRating && (
              <span>
                {t("Seller", "বিক্রেতা")} {sellerRating} 👍
              </span>
            )}
          </p>
        </div>
      </div>
      <dl className="grid grid-cols-[auto_auto_minmax(0,1fr)] gap-x-5 tabular-nums sm:gap-x-10">
        <LotFigure label={t("Current price", "এখনকার দাম")}>
          {formatYenRounded(lot.currentPriceJpy)}
        </LotFigure>
        <LotFigure label={t("Bids", "বিড")}>{lot.bids}</LotFigure>
        <LotFigure label={t("Ends", "শেষ হবে")} note={formatDhakaDateTime24h(endsAtMs, bn)}>
          {open ? (
            <BidCountdown endsAtMs={endsAtMs} />
          ) : (
            <span className="text-live">{t("Ended", "শেষ")}</span>
          )}
        </LotFigure>
      </dl>
      {live && isOpenForBids(live, now) && <LiveLotNotice {...auction} live={live} />}
      {lot.winnerPaysShipping && (
        <p className="text-muted text-sm">
          {t(
            "The winner pays shipping inside Japan — the estimate adds about ¥1,000; the real cost is used if you win.",
            "জাপানের ভিতরের শিপিং বিজয়ীকে দিতে হয় — হিসাবে প্রায় ¥1,000 ধরা আছে; জিতলে আসল খরচ ধরা হবে।",
          )}
        </p>
      )}
      {obstacle ? (
        <Notice tone="problem" role="alert" Icon={AlertTriangle}>
          {say(obstacle)}
        </Notice>
      ) : (
        children
      )}
    </section>
  );
}

/**
 * LotCard checks `live` for null and passes it once more after spreading the auction. The spread
 * alone would still carry the nullable type, which this type refuses.
 */
type LiveLotNoticeProps = Pick<ReadAuction, "lot"> & { live: NonNullable<ReadAuction["live"]> };

/** Shown when other customers also bid on the lot. */
function LiveLotNotice({ lot, live }: LiveLotNoticeProps) {
  const { bn, t } = useLang();
  // closeAtMs is when bidding ends on Zem Bid. It is separate from the lot's endsAtMs, which the
  // card shows as the end in Japan. An empty leaderMask drops the part about the top bidder from
  // the sentence.
  const { key, zemPriceJpy, bidders, leaderMask, closeAtMs } = live;
  const price = formatYenRounded(zemPriceJpy);
  // Taken from the lot, not from the live price: it is the same minimum that the page hands to the
  // bid fields and to SendBid, so the notice and the button agree.
  const least = formatYenRounded(lot.minMaxBidJpy);
  const closes = formatDhakaDateTime24h(closeAtMs, bn);
  // Used in the English sentence only; the Bengali one puts the bare number before its own word.
  const count = counted(bidders, "bidder");
  return (
    <Notice tone="warning">
      <b className="block">
        {t(
          "Live on Zem Bid — other Zemora customers are bidding on this lot",
          "Zem Bid-এ লাইভ — Zemora-র অন্য কাস্টমাররাও এই লটে বিড করছেন",
        )}
      </b>
      <p className="mt-1">
        {t(
          `Zemora price ${price} · ${count}${leaderMask && ` · top: ${leaderMask}`}. Bidding here closes ${closes}. To lead, your max must be at least ${least}. If Zemora wins, you pay the real winning price + fees — not your max.`,
          `Zemora দাম ${price} · ${bidders} জন বিডার${leaderMask && ` · শীর্ষে: ${leaderMask}`}। এখানে বিড বন্ধ হবে ${closes}। এগিয়ে থাকতে ম্যাক্স কমপক্ষে ${least} দিন। Zemora জিতলে আপনি আসল জেতা দাম + ফি দেবেন — আপনার ম্যাক্স নয়।`,
        )}
      </p>
      <Link
        to={auctionPaths.japanLot(key)}
        className="inline-flex min-h-11 items-center font-semibold underline underline-offset-2"
      >
        {t("See the lot page", "লটের পেজ দেখুন")}
      </Link>
    </Notice>
  );
}
