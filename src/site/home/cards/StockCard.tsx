/*
 * Shows a shop product with its sale price, stock and delivery date, and lets visitors buy it from
 * the card. StockCard works out what to display, and StockActions picks the buttons. Both ask
 * isPurchasable about the same product, so the stock line and the buttons can't disagree. A
 * product with variants sends the visitor to its page, because a choice is needed before it can go
 * into the cart.
 */
import { Check, ShoppingCart } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../../base/lang";
import { shopPaths } from "../../../base/paths";
import { formatShortBengaliDate, formatShortDate } from "../../../lib/dhaka-dates";
import { estimateDelivery } from "../../../order/delivery-estimate";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { ConditionBadge } from "../../../pricing/ItemBadges";
import { conditionBadgeLabel, PRICE_ON_REQUEST } from "../../../pricing/price-words";
import { effectivePrice } from "../../../pricing/sale";
import { AddedToCart } from "../../../shop/buying/AddedToCart";
import { useAddToCart } from "../../../shop/buying/use-add-to-cart";
import { useBuyNow } from "../../../shop/buying/use-buy-now";
import { productTitle } from "../../../shop/product-texts";
import { isPurchasable, type ShopProduct } from "../../../shop/shop-product";
import { hasVariants } from "../../../shop/variants";
import { BusyButton } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { Problem } from "../../../widgets/FormError";
import { CardBadge } from "./CardBadge";
import { CardPrice } from "./CardPrice";
import { GoodsCard } from "./GoodsCard";

type StockCardProps = { product: ShopProduct; now: number };

/** A product from a seller in Bangladesh. */
export function StockCard({ product, now }: StockCardProps) {
  const { bn, t, say, place } = useLang();
  const format = useFormatDisplayPrice();
  // The sale is judged at the given now. The crossed-out price appears only when original is
  // higher: 1,000 against 800 shows both, equal amounts show one. An original below 1 counts as no
  // price and is replaced by the words for a price on request.
  const { price, original } = effectivePrice(product, product.priceBdt, now);
  // For variants English puts "From" before the price, while Bengali adds its word after it. The
  // empty Bengali text for before makes CardPrice leave that element out.
  const [shown, isFrom] = [format(price), hasVariants(product)];
  // The latest estimated day is used, so the note is a "by" date. A sold-out product gets no note.
  const { latest } = estimateDelivery(now);
  const isAvailable = isPurchasable(product);
  const condition = conditionBadgeLabel(product.condition);
  return (
    <GoodsCard
      to={shopPaths.product(product.id)}
      title={productTitle(product)}
      image={product.images[0]}
      badges={
        <>
          <CardBadge service="shop">Zem Shop</CardBadge>
          {condition && <ConditionBadge label={condition} />}
        </>
      }
      facts={
        <>
          {isAvailable ? (
            <span className="inline-flex shrink-0 items-center gap-1 text-success">
              <Check size={14} aria-hidden="true" />
              {t(`In Stock (${product.stock})`, `স্টকে আছে (${product.stock})`)}
            </span>
          ) : (
            <span>{t("Sold out", "স্টক শেষ")}</span>
          )}
          <span className="truncate">{place(product.district)}</span>
        </>
      }
      actions={<StockActions product={product} />}
    >
      <CardPrice
        before={isFrom && t("From", "")}
        price={original < 1 ? say(PRICE_ON_REQUEST) : isFrom ? t(shown, `${shown} থেকে`) : shown}
        was={original > price && format(original)}
        note={
          isAvailable &&
          (bn ? `${formatShortBengaliDate(latest)}-এর মধ্যে` : `By ${formatShortDate(latest)}`)
        }
      />
    </GoodsCard>
  );
}

/**
 * Keeps the cart state for one card: the same cart object drives the busy button, the problem text
 * and the AddedToCart notice.
 */
function StockActions({ product }: { product: ShopProduct }) {
  const { t } = useLang();
  const cart = useAddToCart();
  const buyNow = useBuyNow();
  const title = productTitle(product);
  // The cart button shows only an icon, so this text with the product's title gives it a name for
  // screen readers and tells the cards of a row apart.
  const addToCart = t(`Add ${title} to cart`, `কার্টে যোগ করুন: ${title}`);
  const isAvailable = isPurchasable(product);
  const columns = "grid grid-cols-[auto_1fr] gap-2";

  // This return must stay below the hooks, which have to run in the same order on every render.
  // Both links open the product page. A sold-out product with variants falls through to the
  // disabled buttons instead.
  if (isAvailable && hasVariants(product)) {
    const page = shopPaths.product(product.id);
    return (
      <div className={columns}>
        <Link to={page} aria-label={addToCart} className={buttonClass("plain", "small")}>
          <ShoppingCart size={18} aria-hidden="true" />
        </Link>
        <Link to={page} className={buttonClass("shop", "small")}>
          {t("See options", "অপশন দেখুন")}
        </Link>
      </div>
    );
  }
  // Buy Now is also disabled while an add is under way, so the two actions can't overlap from this
  // card. It buys a quantity of 1.
  return (
    <>
      <div className={columns}>
        <BusyButton
          busy={cart.adding}
          busyText=""
          color="plain"
          size="small"
          disabled={!isAvailable}
          title={t("Add to Cart", "কার্টে যোগ করুন")}
          aria-label={addToCart}
          onClick={() => cart.add(product.id, { product })}
        >
          <ShoppingCart size={18} aria-hidden="true" />
        </BusyButton>
        <button
          type="button"
          disabled={!isAvailable || cart.adding}
          onClick={() => buyNow(product, undefined, 1)}
          className={buttonClass("shop", "small")}
        >
          {t("Buy Now", "এখনই কিনুন")}
        </button>
      </div>
      <Problem text={cart.problem} className="text-xs" />
      <AddedToCart cart={cart} image={product.images[0]} title={title} />
    </>
  );
}
