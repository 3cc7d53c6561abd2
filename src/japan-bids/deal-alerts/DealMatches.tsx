/*
 * Shows the offers that a search found as a list of cards, or a sentence when there are none.
 * DealMatches reads the time once and hands it to every Match, so all remaining times are counted
 * from the same moment. The list items are keyed by site and id together, since an id needs to be
 * unique only within its own site.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { isOwnPath } from "../../lib/links";
import { formatYenRounded } from "../../lib/money";
import { LotThumb } from "../LotThumb";
import { auctionSourceLabel } from "../marketplace";
import type { DealAlertHit } from "../operations";
import { bidTimeLeft } from "../time-left";

/** The current offers in Japan for a search. */
export function DealMatches({ hits }: { hits: readonly DealAlertHit[] }) {
  const { t } = useLang();
  const now = useNow();
  return (
    <section aria-label={t("Matches", "মিল")}>
      <h2 className="mb-3 text-lg">
        {hits.length > 0
          ? t(`${hits.length} listed now`, `এখন ${hits.length}টি আছে`)
          : t("Nothing listed right now — we will keep watching.", "এখন কিছু নেই — আমরা নজর রাখব।")}
      </h2>
      <ul ref={ignoreDoubleTaps} className="grid gap-3 xl:grid-cols-2">
        {hits.map((hit) => (
          <li key={`${hit.source} ${hit.id}`}>
            <Match hit={hit} now={now} />
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * The link appears only if isOwnPath accepts zemoraLink; otherwise the card is plain information.
 * Its text depends on the kind of offer: bidding for an auction, a price in Taka for a fixed
 * price.
 */
function Match({ hit, now }: { hit: DealAlertHit; now: number }) {
  const { t, say } = useLang();
  const { source, title, imageUrl, priceJpy, isAuction, endsAtMs, zemoraLink } = hit;
  // Parts that don't apply are falsy and are filtered out before joining. A fixed-price offer from
  // Mercari gives just "Mercari"; an auction without an end time gives the site and "auction", but
  // no time left.
  const about = [
    auctionSourceLabel(source),
    isAuction && t("auction", "নিলাম"),
    isAuction && endsAtMs && say(bidTimeLeft(endsAtMs, now)),
  ];
  return (
    <div className="flex h-full gap-3 rounded-card border border-line p-3">
      <LotThumb photo={imageUrl} size={76} />
      <div className="min-w-0 text-sm">
        <p lang="ja" className="line-clamp-2">
          {title}
        </p>
        <p className="font-bold text-base tabular-nums">{formatYenRounded(priceJpy)}</p>
        <p className="text-muted text-xs">{about.filter(Boolean).join(" · ")}</p>
        {isOwnPath(zemoraLink) && (
          <Link
            to={zemoraLink}
            className="inline-flex min-h-9 items-center font-semibold text-auction-ink hover:underline pointer-coarse:min-h-11"
          >
            {isAuction
              ? t("Bid with Zem Bid →", "Zem Bid-এ বিড করুন →")
              : t("Get the Taka price →", "টাকায় দাম দেখুন →")}
          </Link>
        )}
      </div>
    </div>
  );
}
