/*
 * Shows one item from Japan as a card with its picture, shop, condition, name, price and buy
 * buttons. A single hook derives the offer, the badges' flags and the data for the buttons from
 * the item, so these parts agree with each other.
 */
import { Link } from "react-router";
import { proxyPaths } from "../../base/paths";
import type { DailyItem } from "../../picks/daily-item";
import { dailyItemImageSrc } from "../../picks/daily-item-image";
import { JapanBuyButtons } from "../../picks/JapanBuyButtons";
import { usePickBuyInfo } from "../../picks/use-pick-buy-info";
import { ConditionBadge, SoldOutBadge } from "../../pricing/ItemBadges";
import { PickPrice } from "../../pricing/PickPrice";

/** One item from a shop in Japan, priced to the customer's door. */
export function PickCard({ pick }: { pick: DailyItem }) {
  // Being sold takes precedence: a used item that is sold shows only the sold-out badge.
  const { offer, used, sold, buy } = usePickBuyInfo(pick);
  const { id, name, images, marketplace } = pick;
  // Only the first picture is used. An empty list gives undefined here, and the card shows a short
  // text in a square of the same size. The picture has an empty description because the name
  // follows as a heading.
  const [image] = images;
  return (
    <article className="group relative flex h-full flex-col rounded-card border border-line bg-white transition-shadow hover:shadow-lg">
      <div className="flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface">
        {image ? (
          <img
            src={dailyItemImageSrc(image)}
            alt=""
            loading="lazy"
            className="size-full object-contain p-2 transition-transform duration-300 group-hover:scale-105"
          />
        ) : (
          <span className="text-muted text-sm">No photo</span>
        )}
      </div>
      <div className="flex flex-1 flex-col gap-1.5 p-3">
        <div className="flex min-h-5 items-center gap-2">
          <span className="truncate font-semibold text-proxy-ink text-xs">{marketplace}</span>
          {sold ? <SoldOutBadge /> : used && <ConditionBadge />}
        </div>
        <h3 className="line-clamp-2 min-h-10 font-body font-medium text-sm">
          {/* The whole card leads there. */}
          <Link
            to={proxyPaths.pick(id)}
            className="after:absolute after:inset-0 group-hover:underline"
          >
            {name}
          </Link>
        </h3>
        <PickPrice offer={offer} />
        <div className="mt-auto pt-1">
          <JapanBuyButtons item={buy} layout="home" />
        </div>
      </div>
    </article>
  );
}
