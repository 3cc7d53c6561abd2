/*
 * Draws one line of the Japan cart and offers only the actions that its state allows. The entry
 * arrives already worked out, so nothing is priced or checked here. Ticks go up to the parent
 * through `onTick`, while quantity changes and removal go straight to the Japan cart by the line's
 * key. A sold line loses its price, stepper and request link but keeps its Remove button, so the
 * buyer can still clear it away.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, withQuery } from "../../base/paths";
import {
  JAPAN_CART_MAX_QTY,
  removeJapanCartItems,
  setJapanCartQuantity,
} from "../../picks/japan-cart";
import { ConditionBadge, SoldOutBadge } from "../../pricing/ItemBadges";
import { PickPrice } from "../../pricing/PickPrice";
import { QuantityStepper } from "../../widgets/QuantityStepper";
import type { JapanEntry } from "./use-japan-basket";

type JapanCartLineRowProps = {
  /**
   * The line together with what is currently known about it: `line` is what the cart holds, the
   * other fields describe its title, offer and state.
   */
  entry: JapanEntry;
  /**
   * Called with the line's key and the new state of the checkbox. The row keeps no tick of its
   * own: the box shows `entry.ticked`, so it changes only once the parent passes a new entry.
   */
  onTick: (key: string, on: boolean) => void;
};

export function JapanCartLineRow({ entry, onTick }: JapanCartLineRowProps) {
  const { t } = useLang();
  // `orderable` alone decides whether there is a checkbox, and `sold` picks between the sold
  // message and the price. A line that isn't sold but whose offer is missing or not `instant` gets
  // a link to send it as a request. The customs note is hidden for sold lines, even when
  // `needsCustoms` is set.
  const { line, title, image, offer, sold, orderable, ticked, needsCustoms } = entry;
  // `key` identifies the line in the cart, while `pickId` may be empty, and then the title is
  // plain text instead of a link. A `used` line has no quantity stepper; the others can go up to
  // `JAPAN_CART_MAX_QTY`. `url` is handed to the request page in its query.
  const { key, pickId, url, note, used, quantity } = line;
  return (
    <li className="flex gap-3 py-4">
      <span className="flex w-6 shrink-0 justify-center pt-1">
        {orderable && (
          <input
            type="checkbox"
            aria-label={t(`Buy ${title} in this order`, `এই অর্ডারে ${title} কিনুন`)}
            checked={ticked}
            onChange={({ target }) => onTick(key, target.checked)}
            className="size-5 accent-action"
          />
        )}
      </span>
      <span className="size-20 shrink-0 rounded-card bg-image-surface sm:size-24">
        {image && (
          <img
            src={image}
            alt=""
            className={`size-full rounded-card object-contain p-1 ${sold ? "opacity-50 grayscale" : ""}`}
          />
        )}
      </span>
      <div className="grid min-w-0 flex-1 content-start gap-1.5 text-sm">
        {pickId ? (
          <Link
            to={proxyPaths.pick(pickId)}
            className="line-clamp-2 font-semibold text-base hover:underline"
          >
            {title}
          </Link>
        ) : (
          <p className="line-clamp-2 font-semibold text-base">{title}</p>
        )}
        <p className="flex flex-wrap items-center gap-x-2 gap-y-1 text-muted">
          <span>
            {t("Ships from Japan", "জাপান থেকে আসবে")}
            {note && ` · ${note}`}
          </span>
          {used && <ConditionBadge />}
          {needsCustoms && !sold && (
            <span className="font-medium text-warning">
              {t("Customs may apply", "কাস্টমস চার্জ লাগতে পারে")}
            </span>
          )}
          {sold && <SoldOutBadge />}
        </p>
        {sold ? (
          <p className="font-medium text-live">
            {t(
              "Sold in Japan — it can't be bought any more. Please remove it.",
              "জাপানে বিক্রি হয়ে গেছে, আর কেনা যাবে না। কার্ট থেকে সরান।",
            )}
          </p>
        ) : (
          <PickPrice offer={offer} size="line" needsCustoms={needsCustoms} />
        )}
        {!sold && !offer?.instant && (
          <Link
            to={withQuery(proxyPaths.request, { url })}
            className="font-medium text-proxy-ink underline hover:no-underline"
          >
            {t(
              "Zemora needs to price the delivery first — send it as a request",
              "আগে ডেলিভারির দাম দেখতে হবে, রিকোয়েস্ট পাঠান",
            )}
          </Link>
        )}
        <div className="flex flex-wrap items-center gap-x-3">
          {!sold && !used && (
            <QuantityStepper
              value={quantity}
              max={JAPAN_CART_MAX_QTY}
              labels={{ less: t("One less", "একটি কম"), more: t("One more", "একটি বেশি") }}
              onChange={(next) => setJapanCartQuantity(key, next)}
            />
          )}
          <button
            type="button"
            aria-label={t(`Remove ${title}`, `${title} সরান`)}
            onClick={() => removeJapanCartItems(key)}
            className="min-h-11 rounded-card text-muted underline hover:text-ink hover:no-underline"
          >
            {t("Remove", "সরান")}
          </button>
        </div>
      </div>
    </li>
  );
}
