/*
 * Draws a product as a card with photo, brand, title, price, delivery day and one action.
 * `ShopProductCard` works out the title, the path and whether the product can be bought, and hands
 * them to its parts. `CardAction` then either links to the product page or adds the item to the
 * cart in place. In the second case `useAddToCart` holds the progress, the error and the
 * confirmation, so each card has its own.
 */
import { ShoppingCart, Truck } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { ConditionBadge, SoldOutBadge } from "../../pricing/ItemBadges";
import { ProductPrice } from "../../pricing/ProductPrice";
import { conditionBadgeLabel, variantPricePrefix } from "../../pricing/price-words";
import { BusyButton } from "../../widgets/BusyButton";
import { type ButtonColor, buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { AddedToCart } from "../buying/AddedToCart";
import { useAddToCart } from "../buying/use-add-to-cart";
import { isNearlyOut } from "../catalog-problems";
import { productTitle } from "../product-texts";
import { isPurchasable, type ShopProduct } from "../shop-product";
import { hasVariants } from "../variants";

type ShopProductCardProps = {
  product: ShopProduct;
  /** The latest delivery day in the reader's language, such as "Sat, 20 Dec". */
  deliveryBy?: string;
};

/** The product card of every product list. It fills its grid cell. */
export function ShopProductCard({ product, deliveryBy }: ShopProductCardProps) {
  // `bn` is needed besides `t` because the Bengali wording continues after the date, while the
  // English one ends with it.
  const { bn, t } = useLang();
  const title = productTitle(product);
  const path = shopPaths.product(product.id);
  const { stock, soldCount } = product;
  // Decides both the delivery line and the action, so a sold-out card promises no delivery day.
  const purchasable = isPurchasable(product);
  return (
    <article className="group flex h-full flex-col rounded-card border border-line bg-white transition-shadow hover:shadow-lg">
      <CardPhoto product={product} path={path} />
      <div className="flex flex-1 flex-col gap-1.5 p-3">
        <BrandRow product={product} />
        <h3 className="line-clamp-2 min-h-10 font-body font-medium text-sm">
          <Link to={path} className="hover:underline">
            {title}
          </Link>
        </h3>
        {soldCount > 0 && (
          <p className="text-muted text-xs">
            {t(`${formatNumber(soldCount)} sold`, `${formatNumber(soldCount)}টি বিক্রি`)}
          </p>
        )}
        <ProductPrice product={product} prefix={variantPricePrefix(product)} />
        {purchasable && deliveryBy && (
          <p className="flex items-start gap-1.5 text-muted text-xs">
            <Truck size={16} aria-hidden="true" className="shrink-0" />
            <span>
              <span className="max-sm:hidden">{t("Delivery by ", "ডেলিভারি ")}</span>
              <span className="sm:hidden">{t("By ", "")}</span>
              <b className="whitespace-nowrap text-ink">{deliveryBy}</b>
              {bn && "-এর মধ্যে"}
            </span>
          </p>
        )}
        {isNearlyOut(product) && (
          <p className="font-semibold text-warning text-xs">
            {t(`Only ${stock} left`, `আর মাত্র ${stock}টি আছে`)}
          </p>
        )}
        <CardAction product={product} title={title} path={path} purchasable={purchasable} />
      </div>
    </article>
  );
}

/**
 * Leads to the same page as the title. To keep keyboard and screen reader users from meeting the
 * same link twice, it is left out of the tab order and hidden from assistive technology; the
 * title's link serves them.
 */
function CardPhoto({ product, path }: { product: ShopProduct; path: string }) {
  const { t } = useLang();
  // Undefined if the product has no photos; the card then shows a text in the same square, so the
  // grid keeps its shape.
  const [image] = product.images;
  return (
    <Link
      to={path}
      tabIndex={-1}
      aria-hidden="true"
      className="relative flex aspect-square items-center justify-center overflow-hidden rounded-t-[9px] bg-image-surface"
    >
      {image ? (
        <img
          src={image}
          alt=""
          loading="lazy"
          className="size-full object-contain transition-transform duration-300 group-hover:scale-105"
        />
      ) : (
        <span className="text-muted text-sm">{t("No photo yet", "এখনো ছবি নেই")}</span>
      )}
      {!isPurchasable(product) && (
        <span className="absolute top-2 left-2">
          <SoldOutBadge />
        </span>
      )}
    </Link>
  );
}

function BrandRow({ product }: { product: ShopProduct }) {
  // A brand of nothing but spaces counts as none.
  const brand = product.brand.trim();
  const condition = conditionBadgeLabel(product.condition);
  // Returning null avoids an empty row, which would still take up its minimum height and a gap.
  if (!brand && !condition) return null;
  return (
    <div className="flex min-h-5 items-center gap-2">
      {brand && (
        <span className="truncate font-semibold text-muted text-xs uppercase tracking-wide">
          {brand}
        </span>
      )}
      {condition && (
        <span className="shrink-0 whitespace-nowrap">
          <ConditionBadge label={condition} />
        </span>
      )}
    </div>
  );
}

/**
 * The `!` lets the narrow side padding win over the one from `buttonClass`, so that the text fits
 * a small card.
 */
const actionClass = (color: ButtonColor) => `${buttonClass(color, "small")} w-full px-1!`;

type CardActionProps = { product: ShopProduct; title: string; path: string; purchasable: boolean };

function CardAction({ product, title, path, purchasable }: CardActionProps) {
  const { t } = useLang();
  // Called even for cards that only link, because React needs the same hooks in every render and
  // the product may change between the two cases.
  const cart = useAddToCart();
  const { adding, problem, add } = cart;
  // Two cases go to the product page. A product that can't be bought says "See details". One with
  // variants says "See options", because the buyer must pick one there first: a kettle in red and
  // blue can't be added from the card.
  if (!purchasable || hasVariants(product)) {
    // `mt-auto` pushes the action to the bottom, so that the actions of neighbouring cards line up
    // however long their texts are.
    return (
      <Link to={path} className={`mt-auto ${actionClass("plain")}`}>
        {purchasable ? t("See options", "অপশন দেখুন") : t("See details", "বিস্তারিত দেখুন")}
      </Link>
    );
  }
  // Only products without variants get here, so `add` is called without a variant and with its
  // default quantity of 1, and the confirmation needs no option label. The button's `aria-label`
  // includes the title, because a list holds many buttons with the same visible text.
  // `AddedToCart` draws nothing until an item has been added and the panel's code has loaded.
  return (
    <>
      <Problem text={problem} className="text-xs" />
      <BusyButton
        busy={adding}
        busyText={t("Adding…", "যোগ হচ্ছে…")}
        look={`mt-auto ${actionClass("shop")}`}
        aria-label={t(`Add to cart: ${title}`, `কার্টে যোগ করুন: ${title}`)}
        onClick={() => add(product.id, { product })}
      >
        <ShoppingCart size={16} aria-hidden="true" />
        {t("Add to cart", "কার্টে যোগ করুন")}
      </BusyButton>
      <AddedToCart cart={cart} image={product.images[0]} title={title} />
    </>
  );
}
