/*
 * Shows an open lot as a large card with its photo, title and current bid, for a search of Zem
 * Auction alone.
 */
import { Link } from "react-router";
import type { AuctionListing } from "../../auction/auction-listing";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";

/**
 * The whole card is one link, so it holds no other link or button. The photo has an empty `alt`
 * because the title in the same link already names the lot. The title keeps room for two lines and
 * the last line is pushed to the bottom, so that cards in a row line up.
 */
export function SearchLotCard({ lot }: { lot: AuctionListing }) {
  const { t } = useLang();
  return (
    <Link
      to={auctionPaths.lot(lot.id)}
      className="flex h-full flex-col rounded-card border border-line bg-white transition-shadow hover:shadow-lg"
    >
      <span className="flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface">
        {lot.images[0] ? (
          <img src={lot.images[0]} alt="" loading="lazy" className="size-full object-contain" />
        ) : (
          <span className="text-muted text-sm">{t("No photo", "ছবি নেই")}</span>
        )}
      </span>
      <span className="flex flex-1 flex-col gap-1 p-3">
        <span className="line-clamp-2 min-h-10 font-medium text-sm">
          {lot.title || t("Untitled lot", "নাম ছাড়া লট")}
        </span>
        <span className="text-muted text-xs">{t("Current bid", "এখনকার বিড")}</span>
        <b className="text-lg tabular-nums">{formatTaka(lot.currentBidBdt)}</b>
        <span className="mt-auto pt-1 font-semibold text-auction-ink text-xs">
          {t("View lot & place a bid →", "দেখুন ও বিড করুন →")}
        </span>
      </span>
    </Link>
  );
}
