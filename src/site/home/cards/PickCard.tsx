/*
 * Fits a daily pick into the shared card layout. One call to usePickBuyInfo supplies the offer for
 * the price, the flags for the badges and the item for the buy buttons, so these three parts agree
 * with each other.
 */
import { useLang } from "../../../base/lang";
import { proxyPaths } from "../../../base/paths";
import type { DailyItem } from "../../../picks/daily-item";
import { JapanBuyButtons } from "../../../picks/JapanBuyButtons";
import { usePickBuyInfo } from "../../../picks/use-pick-buy-info";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import { ConditionBadge, SoldOutBadge } from "../../../pricing/ItemBadges";
import { PickPrice } from "../../../pricing/PickPrice";
import { CardBadge } from "./CardBadge";
import { GoodsCard } from "./GoodsCard";

/** An item from a Japanese shop, with its price including delivery. */
export function PickCard({ pick }: { pick: DailyItem }) {
  // Sold wins over used, so a used item that is gone shows only the sold-out badge. Without a
  // first image, the source helper is skipped and GoodsCard shows its "No photo" text.
  const { offer, used, sold, buy } = usePickBuyInfo(pick);
  const { id, name, images, marketplace } = pick;
  const { named } = useLang();
  return (
    <GoodsCard
      to={proxyPaths.pick(id)}
      title={name}
      image={images[0] && dailyItemImageSrc(images[0])}
      badges={
        <>
          <CardBadge service="proxy">
            <span className="truncate">{named(marketplace)}</span>
          </CardBadge>
          {sold ? <SoldOutBadge /> : used && <ConditionBadge />}
        </>
      }
      hasLongPrice
      actions={<JapanBuyButtons item={buy} layout="home" />}
    >
      <PickPrice offer={offer} />
    </GoodsCard>
  );
}
