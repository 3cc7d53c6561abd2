/*
 * Shows one lot as a card that is a link as a whole. The lot's status steers the content: an ended
 * lot is greyed out and shows its winning price if there is one, while others show the current
 * price with an estimate in Taka. The estimate combines the lot with the pricing and the yen rate,
 * which are loaded separately, so the card first appears without it and gains it later.
 */
import { Users } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { proxiedImageUrl } from "../../platform/proxied-image";
import { estimateBid } from "../../pricing/bid-pricing";
import { useEffectiveYenRate, useMasterPricing } from "../../pricing/stored-pricing";
import { BidCountdown } from "../BidCountdown";
import { auctionSourceLabel } from "../marketplace";
import type { ZemBidLot } from "../zem-bid-lot";
import { LiveLotStatusBadge } from "./LiveLotStatusBadge";

/** A lot on which customers bid against each other, with a link to its page. */
export function LiveLotCard({ lot }: { lot: ZemBidLot }) {
  const { t } = useLang();
  const { pricing } = useMasterPricing();
  const { rate, ready } = useEffectiveYenRate();
  const { key, source, title, images, status, finalPriceJpy, zemPriceJpy, bidders } = lot;
  // Undefined for a lot without images; the card then keeps its empty square, so cards in a grid
  // stay aligned.
  const [photo] = images;
  const hasEnded = status === "ended";
  // False before the end, and falsy as well when a lot ended without a final price. In both cases
  // the card falls back to zemPriceJpy and the label "Zemora price". An ended lot with a final
  // price of 12000 shows that amount under "Won at".
  const wonAtJpy = hasEnded && finalPriceJpy;
  // Waits for ready, so no total is shown at a rate that may still change. Ended lots get none,
  // because zemPriceJpy is no longer a price to bid at. The result is falsy as well if estimateBid
  // can't calculate one, and the line with the delivered price is then left out.
  const estimate =
    ready &&
    !hasEnded &&
    estimateBid(pricing, zemPriceJpy, lot.category, rate, lot.winnerPaysShipping);
  const delivered = estimate && formatTakaRounded(estimate.totalBdt);
  // The countdown depends on the status: a live lot counts down to closeAtMs, a closed one to
  // endsAtMs, and with other statuses there is none. Only one of the two can appear at a time. The
  // photo has an empty alt text because the title follows as text within the same link.
  return (
    <Link
      to={auctionPaths.japanLot(key)}
      className="group flex h-full flex-col overflow-hidden rounded-card border border-line bg-white"
    >
      <span className="relative block aspect-square overflow-hidden bg-image-surface">
        {photo && (
          <img
            src={proxiedImageUrl(photo)}
            alt=""
            loading="lazy"
            className={`size-full object-contain transition-transform group-hover:scale-105 ${hasEnded ? "opacity-80 grayscale" : ""}`}
          />
        )}
        <span className="absolute top-2 left-2 rounded-full bg-white px-2 py-0.5 font-semibold text-xs">
          {auctionSourceLabel(source)}
        </span>
      </span>
      <span className="flex grow flex-col items-start gap-1.5 p-3 text-sm">
        <LiveLotStatusBadge lot={lot} />
        <span lang="ja" className="line-clamp-2">
          {title}
        </span>
        <span className="mt-auto w-full pt-1 tabular-nums">
          <span className="block text-muted text-xs">
            {wonAtJpy ? t("Won at", "জেতা দাম") : t("Zemora price", "Zemora দাম")}
          </span>
          <b className="font-display text-lg">{formatYenRounded(wonAtJpy || zemPriceJpy)}</b>
          {delivered && (
            <span className="block text-muted text-xs">
              {t(`≈ ${delivered} delivered`, `≈ ${delivered} ডেলিভারিসহ`)}
            </span>
          )}
          <span className="mt-2 flex flex-wrap items-center justify-between gap-x-2 text-xs">
            <span className="inline-flex items-center gap-1 text-muted">
              <Users size={14} aria-hidden="true" />
              <span className="sr-only">{t("Bidders", "বিডার")}</span>
              {bidders}
            </span>
            {status === "live" && <BidCountdown endsAtMs={lot.closeAtMs} />}
            {status === "closed" && <BidCountdown endsAtMs={lot.endsAtMs} />}
          </span>
        </span>
      </span>
    </Link>
  );
}
