/*
 * Draws one auction lot as a single large link to the lot's page, with its picture, badges,
 * prices, number of bids and time left. Everything that depends on time is worked out from the
 * `now` that the parent passes in, because the tile has no clock of its own. The parent must
 * therefore render it again with a later `now` for the remaining time to move on. Texts come in
 * English or Bengali through `useLang`.
 */
import { Clock, Gavel } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { auctionPaths } from "../base/paths";
import { formatTaka } from "../lib/money";
import { DAY_MS, HOUR_MS } from "../lib/time";
import { type AuctionListing, lotTimeLeftText } from "./auction-listing";

const BADGE = "rounded-full px-2 py-0.5 font-semibold text-xs";

/** The tile of an open lot in every list of lots. */
export function AuctionLotTile({ lot, now }: { lot: AuctionListing; now: number }) {
  const { bn, t } = useLang();
  // Only the first of `images` is shown. An empty list gives the "No photo" text in the same
  // square, so tiles in a row keep their shape.
  const { title, images, currentBidBdt, buyNowPriceBdt, bidCount, closesAt, createdAt } = lot;
  // Zero or negative once the lot's closing time has been reached.
  const timeLeft = closesAt - now;
  // A `createdAt` of 0 never counts as new. One slightly ahead of `now` does, because the
  // difference is then negative.
  const isNew = createdAt > 0 && now - createdAt < DAY_MS;
  // Both limits are needed: without the first, a lot that has already closed would stay
  // highlighted. With 20 minutes left it is true, with exactly `HOUR_MS` left or at zero it is
  // false.
  const isClosing = timeLeft > 0 && timeLeft < HOUR_MS;
  // The title keeps a minimum height and the last row is pushed to the bottom, so prices and bids
  // line up between tiles with short and long titles. The icons are hidden from screen readers,
  // which get the words " bids" and " left" instead.
  return (
    <Link
      to={auctionPaths.lot(lot.id)}
      className="group flex h-full flex-col rounded-card border border-line bg-white transition-shadow hover:shadow-lg"
    >
      <span className="relative flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface">
        {images[0] ? (
          <img
            src={images[0]}
            alt=""
            loading="lazy"
            className="size-full object-contain transition-transform duration-300 group-hover:scale-105"
          />
        ) : (
          <span className="text-muted text-sm">{t("No photo", "ছবি নেই")}</span>
        )}
        <span className="absolute top-2 left-2 flex flex-wrap gap-1">
          {isNew && <span className={`${BADGE} bg-ink text-white`}>{t("NEW", "নতুন")}</span>}
          {buyNowPriceBdt && (
            <span className={`${BADGE} bg-auction text-auction-on`}>
              {t("Buy it now", "এখনই কিনুন")}
            </span>
          )}
        </span>
      </span>
      <span className="flex flex-1 flex-col gap-1.5 p-3">
        <span className="line-clamp-2 min-h-10 font-medium text-sm group-hover:underline">
          {title || t("Untitled lot", "নাম ছাড়া লট")}
        </span>
        <span>
          <span className="block text-muted text-xs">{t("Current", "এখন")}</span>
          <span className="font-bold text-auction-ink text-lg tabular-nums">
            {formatTaka(currentBidBdt)}
          </span>
        </span>
        {buyNowPriceBdt && (
          <span className="text-muted text-xs">
            {t("Buy it now", "এখনই কিনুন")} {formatTaka(buyNowPriceBdt)}
          </span>
        )}
        <span className="mt-auto flex justify-between gap-2 border-line border-t pt-2 text-muted text-xs">
          <span title={t("Bids", "বিড")} className="inline-flex items-center gap-1 tabular-nums">
            <Gavel size={14} aria-hidden="true" />
            {bidCount}
            <span className="sr-only">{t(" bids", "টি বিড")}</span>
          </span>
          <span
            title={t("Time left", "সময় বাকি")}
            className={`inline-flex items-center gap-1 ${isClosing ? "font-bold text-auction-ink" : ""}`}
          >
            <Clock size={14} aria-hidden="true" />
            {lotTimeLeftText(closesAt, now, bn)}
            <span className="sr-only">{t(" left", " বাকি")}</span>
          </span>
        </span>
      </span>
    </Link>
  );
}
