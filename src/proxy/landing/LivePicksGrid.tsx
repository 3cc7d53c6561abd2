/*
 * Loads a few picks and shows them as tiles that link to their own pages. One result object drives
 * the whole grid: it decides between placeholders, the empty message and the tiles, and it
 * supplies the rows. Each tile then works out for itself what it offers and whether it is used or
 * sold.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import type { DailyItem } from "../../picks/daily-item";
import { useLivePicks } from "../../picks/live-picks";
import { usePickBuyInfo } from "../../picks/use-pick-buy-info";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { ConditionBadge, SoldOutBadge } from "../../pricing/ItemBadges";
import { PickPrice } from "../../pricing/PickPrice";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";

/**
 * The placeholders below are written out one by one, so a change here needs the same number of
 * them.
 */
const SHOWN = 4;
/**
 * Shared by the placeholders and the tiles, so that the layout doesn't shift when the picks
 * arrive.
 */
const GRID = "grid grid-cols-2 gap-3";

/** A selection of items that Zemora found in Japan. */
export function LivePicksGrid() {
  const { t } = useLang();
  const picks = useLivePicks(SHOWN);
  // The tiles are passed as children, so the rows are mapped on each render, even while the
  // placeholders show. They therefore have to be an array before anything is loaded.
  return (
    <WhenLoaded
      of={picks}
      skeleton={
        <div className={GRID}>
          <Skeleton className="h-72" />
          <Skeleton className="h-72" />
          <Skeleton className="h-72" />
          <Skeleton className="h-72" />
        </div>
      }
      empty={
        <p className="text-muted">
          {t(
            "New picks are added every day. Check back soon.",
            "প্রতিদিন নতুন পণ্য যোগ হয়। পরে আবার দেখুন।",
          )}
        </p>
      }
    >
      <div className={GRID}>
        {picks.rows.map((pick) => (
          <PickTile key={pick.id} pick={pick} />
        ))}
      </div>
    </WhenLoaded>
  );
}

/**
 * A component of its own because it calls hooks for each pick, which isn't allowed inside the loop
 * of the grid.
 */
function PickTile({ pick }: { pick: DailyItem }) {
  const { offer, used, sold } = usePickBuyInfo(pick);
  // A pick without pictures has no first image; without a source the tile keeps its square with
  // just the background.
  const image = dailyItemImageSrc(pick.images[0]);
  const { t } = useLang();
  // Being sold takes precedence over being used, so at most one badge shows. A sold pick still has
  // its price and link. The image has an empty description because the name is in the same link.
  return (
    <Link
      to={proxyPaths.pick(pick.id)}
      className="group flex min-w-0 flex-col rounded-card border border-line bg-white hover:border-proxy"
    >
      <span className="block aspect-square overflow-hidden rounded-t-[9px] bg-image-surface">
        {image && <img src={image} alt="" loading="lazy" className="size-full object-contain" />}
      </span>
      <span className="flex flex-1 flex-col gap-1 p-3">
        <span className="truncate font-semibold text-proxy-ink text-xs">{pick.marketplace}</span>
        <span className="line-clamp-2 font-medium text-sm">{pick.name}</span>
        {sold ? (
          <span>
            <SoldOutBadge />
          </span>
        ) : (
          used && (
            <span>
              <ConditionBadge />
            </span>
          )
        )}
        <PickPrice offer={offer} size="line" />
        <span className="mt-auto pt-1 font-semibold text-proxy-ink text-sm group-hover:underline">
          {sold ? t("Sold out — view →", "বিক্রি হয়ে গেছে, দেখুন →") : t("Buy now →", "এখনই কিনুন →")}
        </span>
      </span>
    </Link>
  );
}
