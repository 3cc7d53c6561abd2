/*
 * Shows an auction in Japan as it was last read: price, bids, time left, recent price history and
 * the button to bid. One hook supplies the reading together with the clock and the flags for
 * ended, final phase and failure, and the panel picks its parts from these. Without a reading it
 * shows either a problem text or placeholders. The button to bid doesn't wait for a reading; it
 * goes away once the auction has ended. Yen amounts are turned into taka here with the effective
 * rate, apart from the delivered estimate, which the caller passes in.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, withQuery } from "../../base/paths";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { counted } from "../../lib/words";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Skeleton } from "../../widgets/ListStates";
import { formatAuctionCountdown, formatSecondsAgo } from "../auction-clock";
import type { DailyItem } from "../daily-item";
import { JAPAN_DELIVERY_DAYS } from "../japan-delivery";
import type { LiveAuctionView } from "../live-auction";
import { useLiveAuctionPick } from "./use-live-auction-pick";

/**
 * The number of history entries shown, counted from the end of the list. A shorter history is
 * shown whole.
 */
const HISTORY_SHOWN = 8;

type LiveAuctionPanelProps = {
  /**
   * Its link is passed on to the bidding page as the url parameter.
   */
  item: DailyItem;
  /** The current price including delivery; null when it can't be estimated. */
  estimateBdt: number | null;
};

/** The live state of the auction in Japan, with the button to bid. */
export function LiveAuctionPanel({ item, estimateBdt }: LiveAuctionPanelProps) {
  // Kept as a whole besides being destructured below, because Figures gets it spread as props and
  // takes hasEnded and leftMs from there.
  const auction = useLiveAuctionPick(item);
  // hasFailed matters just while there is no view. If a later reading fails and the view is still
  // there, the last figures stay on the screen, and the "Updated" text shows how old they are: now
  // minus checkedAtMs, so 12,000 ms stands for 12 seconds.
  const { view, hasEnded, isFinal, now, hasFailed } = auction;
  const { t, bn } = useLang();
  // The estimate needs a reading, a running auction and an amount that isn't null; the explicit
  // comparison means that an amount of 0 would still be shown. In the call of Figures, view comes
  // after the spread on purpose: the checked, non-null view has to override the possibly empty one
  // from the hook's result. The message for the final phase has the status role, so screen readers
  // announce it when it appears.
  return (
    <section
      aria-label={t("Live auction", "চলমান নিলাম")}
      className={`grid gap-4 rounded-card border p-4 ${isFinal ? "border-live bg-live-tint" : "border-line"}`}
    >
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h2 className="flex items-center gap-2 text-base">
          <span
            aria-hidden="true"
            className={`size-2.5 rounded-full ${hasEnded ? "bg-line-strong" : "animate-pulse bg-live"}`}
          />
          {hasEnded ? t("Auction ended", "নিলাম শেষ") : t("Live auction in Japan", "জাপানে নিলাম চলছে")}
        </h2>
        {view && (
          <p className="text-muted text-xs tabular-nums">
            {t("Updated", "আপডেট")} {formatSecondsAgo(now - view.live.checkedAtMs, bn)}
          </p>
        )}
      </div>
      {view && <Figures {...auction} view={view} />}
      {isFinal && (
        <p
          role="status"
          className="rounded-card bg-live px-3 py-2 font-semibold text-sm text-white"
        >
          {t(
            "Ending soon — price and bids update every 2 seconds. Late bids can add a few minutes in Japan.",
            "শেষ হতে চলেছে। দাম ও বিড ২ সেকেন্ড পরপর আপডেট হয়। শেষ মুহূর্তে বিড এলে কয়েক মিনিট বাড়তে পারে।",
          )}
        </p>
      )}
      {view && !hasEnded && estimateBdt !== null && (
        <p className="text-sm">
          {t("If you win at today’s price: about", "এখনকার দামে জিতলে: প্রায়")}{" "}
          <b>{formatTakaRounded(estimateBdt)}</b>
          {t(
            " delivered to Bangladesh (delivery and Zemora fee included).",
            ", বাংলাদেশে ডেলিভারি ও Zemora ফি সহ।",
          )}
        </p>
      )}
      {view && view.history.length > 0 && <PriceHistory history={view.history} />}
      {!view &&
        (hasFailed ? (
          <Problem
            text={{
              en: "We couldn’t read this auction just now. Please refresh in a minute, or ask Zemora on WhatsApp.",
              bn: "দুঃখিত, এখন নিলামটির খবর পাইনি। এক মিনিট পর আবার দেখুন, অথবা WhatsApp-এ Zemora-কে জিজ্ঞেস করুন।",
            }}
          />
        ) : (
          <div
            role="status"
            aria-label={t("Reading the auction", "নিলামের খবর আসছে")}
            className="grid grid-cols-3 gap-3"
          >
            <Skeleton className="h-16" />
            <Skeleton className="h-16" />
            <Skeleton className="h-16" />
          </div>
        ))}
      {!hasEnded && (
        <div className="grid gap-2">
          <Link
            to={withQuery(auctionPaths.japan, { url: item.link })}
            className={buttonClass("auction")}
          >
            {t("Bid with Zemora", "বিড করুন")}
          </Link>
          <p className="text-muted text-sm">
            {t(
              `Tell Zemora your maximum bid — we bid for you in Japan and never go over it. Delivery ${JAPAN_DELIVERY_DAYS.en} after you win.`,
              `আপনার ম্যাক্স বিড জানান। জাপানে আপনার হয়ে বিড করব, কখনোই এর বেশি নয়। জেতার পর ডেলিভারি ${JAPAN_DELIVERY_DAYS.bn}ে।`,
            )}
          </p>
        </div>
      )}
    </section>
  );
}

/**
 * The part of the hook's result that the figures need. The other spread values arrive too but are
 * ignored. leftMs is in milliseconds.
 */
type FiguresProps = { view: LiveAuctionView; hasEnded: boolean; leftMs: number };

/**
 * The third figure depends on the state: an ended auction shows its end time, a running one the
 * countdown with the end time as a note. When leftMs has reached 0 but hasEnded is still false,
 * "Any moment" stands in for a countdown of zero or less. A buy-it-now price of 0 means there is
 * none to show, so that line is left out.
 */
function Figures({ view: { live }, hasEnded, leftMs }: FiguresProps) {
  // Taka per yen. At a rate of 0.8, a price of 12,000 yen passes 9,600 to formatTakaRounded.
  // Without a positive rate the note becomes false and Figure leaves it out, so that no price of 0
  // taka appears.
  const { rate } = useEffectiveYenRate();
  const { t, bn } = useLang();
  const endsAt = formatDayMonthClock(live.endsAtMs, bn);
  return (
    <div className="grid gap-2">
      <dl className="grid grid-cols-[1.2fr_0.6fr_1.2fr] gap-3 tabular-nums">
        <Figure
          label={hasEnded ? t("Final price", "শেষ দাম") : t("Current price", "এখনকার দাম")}
          note={
            rate > 0 &&
            t(
              `≈ ${formatTakaRounded(live.priceJpy * rate)} item only`,
              `≈ ${formatTakaRounded(live.priceJpy * rate)} শুধু পণ্য`,
            )
          }
        >
          {formatYenRounded(live.priceJpy)}
        </Figure>
        <Figure label={t("Bids", "বিড")}>{live.bids}</Figure>
        {hasEnded ? (
          <Figure label={t("Ended", "শেষ হয়েছে")}>{endsAt}</Figure>
        ) : (
          <Figure
            label={t("Time left", "বাকি সময়")}
            note={t(`Ends ${endsAt} (BD)`, `শেষ: ${endsAt} (বাংলাদেশ)`)}
          >
            {leftMs > 0 ? formatAuctionCountdown(leftMs, bn) : t("Any moment", "যেকোনো মুহূর্তে")}
          </Figure>
        )}
      </dl>
      {live.buyNowJpy > 0 && (
        <p className="text-sm">
          {t("Buy-it-now price:", "এখনই কেনার দাম:")} <b>{formatYenRounded(live.buyNowJpy)}</b>
        </p>
      )}
    </div>
  );
}

/**
 * The note may be false so that a caller can write "condition && text" directly in the prop.
 */
type FigureProps = { label: string; note?: string | false; children: ReactNode };

/**
 * The div groups a term with its values, which HTML allows inside a dl, and makes them one cell of
 * the grid. min-w-0 lets the cell shrink below the width of its content.
 */
const Figure = ({ label, note, children }: FigureProps) => (
  <div className="min-w-0">
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-bold text-base">{children}</dd>
    {note && <dd className="text-muted text-xs">{note}</dd>}
  </div>
);

/**
 * Expects the history with the oldest entry first, and shows the newest on top. Of 11 entries,
 * slice(-8) keeps the 4th to the 11th, and reverse puts the 11th first. The slice also makes a
 * copy, which matters because reverse changes its array in place and would otherwise turn round
 * the list owned by the view. The key joins time and bids, so two entries of the same moment stay
 * distinct as long as their bid counts differ.
 */
function PriceHistory({ history }: { history: LiveAuctionView["history"] }) {
  const { bn, t } = useLang();
  return (
    <div className="text-sm">
      <h3 className="font-body font-semibold text-sm">{t("Price history", "দাম যেভাবে বেড়েছে")}</h3>
      <ul className="my-1 tabular-nums">
        {history
          .slice(-HISTORY_SHOWN)
          .reverse()
          .map(({ atMs, priceJpy, bids }) => (
            <li
              key={`${atMs} ${bids}`}
              className="flex justify-between gap-3 border-line border-b py-1.5 last:border-0"
            >
              <b>{formatYenRounded(priceJpy)}</b>
              <span className="text-muted">
                {t(counted(bids, "bid"), `${bids}টি বিড`)} · {formatDayMonthClock(atMs, bn)}
              </span>
            </li>
          ))}
      </ul>
      <p className="text-muted text-xs">
        {t(
          "As seen by Zemora — checked every 30 minutes, and every 2 seconds in the last 10 minutes.",
          "Zemora যেমন দেখেছে: ৩০ মিনিট পরপর, শেষ ১০ মিনিটে ২ সেকেন্ড পরপর।",
        )}
      </p>
    </div>
  );
}
