import type { ReactNode } from "react";
import { Link } from "react-router";
import { auctionPaths, withQuery } from "../../base/paths";
import { formatDayMonthClock } from "../../lib/dhaka-dates";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { useEffectiveYenRate } from "../../pricing/stored-pricing";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Skeleton } from "../../widgets/ListStates";
import { formatAuctionCountdown, formatSecondsAgo } from "../auction-clock";
import type { DailyItem } from "../daily-item";
import { JAPAN_DELIVERY_DAYS } from "../japan-delivery";
import type { LiveAuctionView } from "../live-auction";
import { useLiveAuctionPick } from "./use-live-auction-pick";

const HISTORY_SHOWN = 8;

const bidsOf = (bids: number): string => `${bids} ${bids === 1 ? "bid" : "bids"}`;

type LiveAuctionPanelProps = {
  item: DailyItem;
  /** What it would cost at the door at today's price; null when nobody can tell. */
  estimateBdt: number | null;
};

/** The auction in Japan as it runs, and the way to bid in it. */
export function LiveAuctionPanel({ item, estimateBdt }: LiveAuctionPanelProps) {
  const auction = useLiveAuctionPick(item);
  const { view, hasEnded, isFinal, now, hasFailed } = auction;
  return (
    <section
      aria-label="Live auction"
      className={`grid gap-4 rounded-card border p-4 ${isFinal ? "border-live bg-live-tint" : "border-line"}`}
    >
      <div className="flex flex-wrap items-center justify-between gap-x-3">
        <h2 className="flex items-center gap-2 text-base">
          <span
            aria-hidden="true"
            className={`size-2.5 rounded-full ${hasEnded ? "bg-line-strong" : "animate-pulse bg-live"}`}
          />
          {hasEnded ? "Auction ended" : "Live auction in Japan"}
        </h2>
        {view && (
          <p className="text-muted text-xs tabular-nums">
            Updated {formatSecondsAgo(now - view.live.checkedAtMs)}
          </p>
        )}
      </div>
      {view && <Figures {...auction} view={view} />}
      {isFinal && (
        <p
          role="status"
          className="rounded-card bg-live px-3 py-2 font-semibold text-sm text-white"
        >
          Ending soon — price and bids update every 2 seconds. Late bids can add a few minutes in
          Japan.
        </p>
      )}
      {view && !hasEnded && estimateBdt !== null && (
        <p className="text-sm">
          If you win at today’s price: about <b>{formatTakaRounded(estimateBdt)}</b> delivered to
          Bangladesh (delivery and Zemora fee included).
        </p>
      )}
      {view && view.history.length > 0 && <PriceHistory history={view.history} />}
      {!view &&
        (hasFailed ? (
          <Problem text="We couldn’t read this auction just now. Please refresh in a minute, or ask Zemora on WhatsApp." />
        ) : (
          <div role="status" aria-label="Reading the auction" className="grid grid-cols-3 gap-3">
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
            Bid with Zemora
          </Link>
          <p className="text-muted text-sm">
            Tell Zemora your maximum bid — we bid for you in Japan and never go over it. Delivery{" "}
            {JAPAN_DELIVERY_DAYS} after you win.
          </p>
        </div>
      )}
    </section>
  );
}

type FiguresProps = { view: LiveAuctionView; hasEnded: boolean; leftMs: number };

function Figures({ view: { live }, hasEnded, leftMs }: FiguresProps) {
  const { rate } = useEffectiveYenRate();
  const endsAt = formatDayMonthClock(live.endsAtMs);
  return (
    <div className="grid gap-2">
      <dl className="grid grid-cols-[1.2fr_0.6fr_1.2fr] gap-3 tabular-nums">
        <Figure
          label={hasEnded ? "Final price" : "Current price"}
          note={rate > 0 && `≈ ${formatTakaRounded(live.priceJpy * rate)} item only`}
        >
          {formatYenRounded(live.priceJpy)}
        </Figure>
        <Figure label="Bids">{live.bids}</Figure>
        {hasEnded ? (
          <Figure label="Ended">{endsAt}</Figure>
        ) : (
          <Figure label="Time left" note={`Ends ${endsAt} (BD)`}>
            {leftMs > 0 ? formatAuctionCountdown(leftMs) : "Any moment"}
          </Figure>
        )}
      </dl>
      {live.buyNowJpy > 0 && (
        <p className="text-sm">
          Buy-it-now price: <b>{formatYenRounded(live.buyNowJpy)}</b>
        </p>
      )}
    </div>
  );
}

type FigureProps = { label: string; note?: string | false; children: ReactNode };

const Figure = ({ label, note, children }: FigureProps) => (
  <div className="min-w-0">
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-bold text-base">{children}</dd>
    {note && <dd className="text-muted text-xs">{note}</dd>}
  </div>
);

const PriceHistory = ({ history }: { history: LiveAuctionView["history"] }) => (
  <div className="text-sm">
    <h3 className="font-body font-semibold text-sm">Price history</h3>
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
              {bidsOf(bids)} · {formatDayMonthClock(atMs)}
            </span>
          </li>
        ))}
    </ul>
    <p className="text-muted text-xs">
      As seen by Zemora — checked every 30 minutes, and every 2 seconds in the last 10 minutes.
    </p>
  </div>
);
