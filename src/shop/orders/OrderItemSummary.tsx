/*
 * Shows what was ordered and from whom, for both the list and the details page. Title, option,
 * quantity and price come from the order itself, so they remain when the product is gone. Only the
 * photo needs the product, and only the seller's name needs the store.
 */
import { ShoppingBag } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import type { Order } from "../../order/order";
import type { ShopProduct } from "../shop-product";
import { useV4PublicSellerStore } from "../store";

type OrderItemSummaryProps = { order: Order; product: ShopProduct | null | undefined };

/**
 * The item, its quantity and its seller. The photo comes from the product, if it still exists.
 */
export function OrderItemSummary({ order, product }: OrderItemSummaryProps) {
  const { t } = useLang();
  const { itemId, itemTitle, variantLabel, quantity, unitPriceBdt, sellerId } = order;
  const each = formatTaka(unitPriceBdt);
  const path = shopPaths.product(itemId);
  // Undefined when the product is missing or has no images; a bag icon then fills the same frame.
  const image = product?.images[0];
  // The photo and the title link to the same page. The photo's link is therefore taken out of the
  // tab order and hidden from screen readers, so it isn't met twice.
  return (
    <div className="flex gap-3 sm:gap-4">
      <Link
        to={path}
        tabIndex={-1}
        aria-hidden="true"
        className="flex size-20 shrink-0 items-center justify-center rounded-card bg-image-surface text-muted sm:size-24"
      >
        {image ? (
          <img src={image} alt="" loading="lazy" className="size-full object-contain p-1.5" />
        ) : (
          <ShoppingBag />
        )}
      </Link>
      <div className="min-w-0 text-muted text-sm">
        <Link to={path} className="line-clamp-2 font-semibold text-base text-ink hover:underline">
          {itemTitle || t("Item", "পণ্য")}
        </Link>
        {variantLabel && <p>{t(`Option: ${variantLabel}`, `অপশন: ${variantLabel}`)}</p>}
        <p className="tabular-nums">
          {t(`Qty ${quantity} · ${each} each`, `পরিমাণ ${quantity} · প্রতিটি ${each}`)}
        </p>
        <SellerByline sellerId={sellerId} />
      </div>
    </div>
  );
}

/** The seller's name, if the store is public. */
function SellerByline({ sellerId }: { sellerId: string }) {
  const { t } = useLang();
  // The line is left out as long as there is no store with a display name, so the item shows
  // without waiting for it.
  const { value: store } = useV4PublicSellerStore(sellerId);
  if (!store?.displayName) return null;
  return (
    <p>
      {t("Sold by", "বিক্রেতা:")}{" "}
      <Link to={shopPaths.storefront(sellerId)} className="text-ink underline hover:no-underline">
        {store.displayName}
      </Link>
    </p>
  );
}
