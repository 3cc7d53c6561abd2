/*
 * Draws one catalogue pick as a card whose parts depend on the `offer`, `used`, `sold` and `buy`
 * values of one hook call. A sold pick is greyed out and gets a sold-out badge instead of a
 * discount. `UsedBadge` appears only when the hook reports `used`, and turns the condition into
 * text in two languages. Because `memo` compares `pick` by identity, an equal but newly built
 * object still renders again.
 */
import { memo } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { dailyItemImageSrc } from "../../platform/daily-item-image";
import { ConditionBadge, SoldOutBadge } from "../../pricing/ItemBadges";
import { PickPrice } from "../../pricing/PickPrice";
import { CONDITION_LABELS, type DailyItem } from "../daily-item";
import { JapanBuyButtons } from "../JapanBuyButtons";
import { usePickBuyInfo } from "../use-pick-buy-info";

/**
 * Also handles a pick with condition "new" that the hook counts as used, which then reads "Unused
 * · resale". For "like_new" the English text is "Pre-owned · Like New". For "used" the Bangla text
 * is the label alone, since the prefix already means used.
 */
function UsedBadge({ pick: { condition } }: { pick: DailyItem }) {
  const { t, named } = useLang();
  const label = CONDITION_LABELS[condition] ?? "Used";
  const text =
    condition === "new"
      ? t("Unused · resale", "অব্যবহৃত · রিসেল")
      : t(`Pre-owned · ${label}`, condition === "used" ? named(label) : `ব্যবহৃত · ${named(label)}`);
  return <ConditionBadge label={text} />;
}

/**
 * Holds no position, so each badge adds its own `top` with `left` or `right`.
 */
const CORNER = "absolute rounded-full px-2 py-0.5 font-semibold text-xs";

/** An item of the catalogue. Memoized, because most cards stay the same when a filter changes. */
export const PicksGridCard = memo(({ pick }: { pick: DailyItem }) => {
  const { offer, used, sold, buy } = usePickBuyInfo(pick);
  const { id, name, images, marketplace, needsCustoms } = pick;
  const { t, named } = useLang();
  // Undefined when there are no photos; the square above the text then keeps its size and shows
  // only its background.
  const [photo] = images;
  return (
    <article className="group relative flex h-full flex-col rounded-card border border-line bg-white">
      <div className="relative aspect-square overflow-hidden rounded-t-[9px] bg-image-surface">
        {photo && (
          <img
            src={dailyItemImageSrc(photo)}
            alt={name}
            loading="lazy"
            className={`size-full object-contain ${sold ? "opacity-60 grayscale" : ""}`}
          />
        )}
        <span className={`${CORNER} top-2 left-2 max-w-3/4 truncate bg-white/90 text-proxy-ink`}>
          {named(marketplace)}
        </span>
        {offer && offer.discountBdt > 0 && !sold && (
          <span className={`${CORNER} top-2 right-2 bg-live text-white tabular-nums`}>
            −{offer.percentOff}%
          </span>
        )}
        {sold && (
          <span className="absolute bottom-2 left-2">
            <SoldOutBadge />
          </span>
        )}
      </div>
      <div className="flex flex-1 flex-col gap-1.5 p-2.5 sm:p-3">
        <h2
          className={`line-clamp-2 min-h-10 font-body font-medium text-sm ${sold ? "text-muted" : ""}`}
        >
          {/* Makes the whole card a link. */}
          <Link
            to={proxyPaths.pick(id)}
            className="after:absolute after:inset-0 group-hover:underline"
          >
            {name}
          </Link>
        </h2>
        {used && (
          <p>
            <UsedBadge pick={pick} />
          </p>
        )}
        <PickPrice offer={offer} needsCustoms={needsCustoms} />
        {needsCustoms && (
          <p className="text-warning text-xs">{t("Customs may apply", "কাস্টমস চার্জ লাগতে পারে")}</p>
        )}
        <div className="mt-auto pt-1">
          <JapanBuyButtons item={buy} compact />
        </div>
      </div>
    </article>
  );
});
