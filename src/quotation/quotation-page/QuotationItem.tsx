/*
 * Draws one row of the quotation's list: picture, title, total in Taka, and the parts that make up
 * that total. The sums are printed as they were stored, and nothing is added up here.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { proxiedImageUrl } from "../../platform/proxied-image";
import type { ProxyQuoteItem } from "../quotation";

export function QuotationItem({ item }: { item: ProxyQuoteItem }) {
  const { title, marketplace, imageUrl, priceJpy, quantity, categoryLabel, notes, line } = item;
  const { t, named } = useLang();
  // The yen price is per piece, so the quantity stands beside it and isn't multiplied in: "¥10,000
  // × 2". A single piece shows the price alone.
  const price = `${formatYenRounded(priceJpy)}${quantity > 1 ? ` × ${quantity}` : ""}`;
  // Compares with null because 0 is a real delivery price and must be printed as a sum; only null
  // means that it is still unknown.
  const delivery =
    line.deliveryBdt === null
      ? t("confirmed by Zemora", "Zemora জানাবে")
      : formatTakaRounded(line.deliveryBdt);
  // Empty parts are filtered out before joining, so an item without a marketplace or category
  // leaves no stray dot in the line.
  return (
    <li className="flex gap-3 p-3 sm:gap-4 sm:p-4">
      <div className="size-16 shrink-0 overflow-hidden rounded-card bg-image-surface sm:size-20">
        {imageUrl && (
          <img
            src={proxiedImageUrl(imageUrl)}
            alt=""
            loading="lazy"
            className="size-full object-contain p-1"
          />
        )}
      </div>
      <div className="min-w-0 grow">
        <div className="flex flex-wrap items-baseline justify-between gap-x-4">
          <p className="line-clamp-2 min-w-0 flex-1 basis-44 font-semibold">{title}</p>
          <p className="font-bold font-display tabular-nums">{formatTakaRounded(line.totalBdt)}</p>
        </div>
        <p className="mt-0.5 text-muted text-sm">
          {[marketplace, price, named(categoryLabel)].filter(Boolean).join(" · ")}
        </p>
        {notes && <p className="wrap-anywhere text-sm">{notes}</p>}
        <p className="text-muted text-sm tabular-nums">
          {t("Item", "পণ্য")} {formatTakaRounded(line.itemBdt)} · {t("Delivery", "ডেলিভারি")}{" "}
          {delivery} · {t("Fee", "ফি")} {formatTakaRounded(line.feeBdt)}
        </p>
      </div>
    </li>
  );
}
