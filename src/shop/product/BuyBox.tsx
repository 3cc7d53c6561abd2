/*
 * Lays out the buying column of a product page: price, delivery, stock, quantity, buttons, sale
 * terms and sharing. It keeps no state of its own: the choice, quantity and cart come from the
 * parent, and a new quantity goes back up through `onQuantity`. The place of dispatch and the
 * subtotal are worked out once here and handed to several children, so these agree with each
 * other.
 */
import { SiteStripe } from "../../affiliate/share/SiteStripe";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { QuantitySelect } from "../buying/QuantitySelect";
import type { useAddToCart } from "../buying/use-add-to-cart";
import { productTitle } from "../product-texts";
import type { SellerStore } from "../seller-store";
import type { ShopProduct } from "../shop-product";
import { hasVariants, variantOptionLabel } from "../variants";
import { BuyButtons } from "./BuyButtons";
import { DeliveryCharge } from "./DeliveryCharge";
import { DeliveryPlan } from "./DeliveryPlan";
import { ProductActions } from "./ProductActions";
import { ProductPriceBlock } from "./ProductPriceBlock";
import type { ProductChoice } from "./product-choice";
import { SaleTerms } from "./SaleTerms";

/**
 * Everything that changes while the buyer chooses is passed in, so the parent must keep price,
 * choice and quantity in step.
 */
type BuyBoxProps = {
  product: ShopProduct;
  /**
   * The selected variant with its stock state; `maxQuantity` caps the quantity selector.
   */
  choice: ProductChoice;
  /** The current price per piece. */
  priceBdt: number;
  quantity: number;
  onQuantity: (quantity: number) => void;
  /**
   * May be null; it is passed on to SaleTerms as it is.
   */
  store: SellerStore | null;
  /**
   * Null when nobody is signed in; the delivery charge then shows a sign-in link.
   */
  userId: string | null;
  now: number;
  /**
   * The parent owns the cart hook, and BuyButtons reads its busy state and problem from this same
   * object.
   */
  cart: ReturnType<typeof useAddToCart>;
  className: string;
};

/**
 * The delivery date, the options and the buttons. On phones its parts are direct children of the
 * page's column, so that the buttons can stay visible on the whole page.
 */
export function BuyBox({
  product,
  choice,
  priceBdt,
  quantity,
  onQuantity,
  store,
  userId,
  now,
  cart,
  className,
}: BuyBoxProps) {
  const { t } = useLang();
  // When sold out, the delivery plan, the charge, the quantity selector and the subtotal are left
  // out. The buttons stay in place but are disabled.
  const { soldOut } = choice;
  // A district of spaces alone counts as empty and falls back to the country.
  const shipsFrom = product.district.trim() || "Bangladesh";
  // Three pieces at 450 give 1,350. The delivery charge compares this amount with the Cash on
  // Delivery limit, and it is shown as a line of its own from two pieces on.
  const subtotalBdt = priceBdt * quantity;
  return (
    <section aria-label={t("Buy this product", "পণ্যটি কিনুন")} className={className}>
      <div className="max-lg:hidden">
        <ProductPriceBlock product={product} choice={choice} size="card" />
      </div>
      {!soldOut && (
        <>
          <DeliveryPlan now={now} shipsFrom={shipsFrom} />
          <DeliveryCharge productId={product.id} userId={userId} subtotalBdt={subtotalBdt} />
        </>
      )}
      <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
        <StockLine choice={choice} hasOptions={hasVariants(product)} />
        {!soldOut && (
          <QuantitySelect
            label={t("Quantity", "পরিমাণ")}
            value={quantity}
            max={choice.maxQuantity}
            onChange={onQuantity}
          />
        )}
        {!soldOut && quantity > 1 && (
          <p className="w-full text-right text-sm tabular-nums">
            {t("Subtotal", "পণ্যের মোট")} <b>{formatTaka(subtotalBdt)}</b>
          </p>
        )}
      </div>
      <BuyButtons
        product={product}
        variantId={choice.variant?.id}
        quantity={quantity}
        soldOut={soldOut}
        cart={cart}
        reminder={[
          priceBdt >= 1 && formatTaka(priceBdt),
          choice.variant && variantOptionLabel(choice.variant),
        ]
          .filter(Boolean)
          .join(" · ")}
      />
      <SaleTerms product={product} store={store} shipsFrom={shipsFrom} subtotalBdt={subtotalBdt} />
      <ProductActions product={product} userId={userId} />
      <SiteStripe
        productKey={`shop:${product.id}`}
        title={productTitle(product)}
        baseBdt={priceBdt}
        imageUrl={product.images[0] ?? null}
      />
    </section>
  );
}

/**
 * Shows one of three states. Sold out is tested first, so it wins even if `isLow` is set as well;
 * with `isLow` and 2 available it reads "Only 2 left in stock".
 */
function StockLine({ choice, hasOptions }: { choice: ProductChoice; hasOptions: boolean }) {
  const { t } = useLang();
  const { soldOut, isLow, available } = choice;
  if (soldOut) {
    return (
      <p className="font-semibold text-live">
        {hasOptions
          ? t("This option is sold out", "এই অপশনের স্টক শেষ")
          : t("Currently sold out", "এখন স্টক শেষ")}
      </p>
    );
  }
  return isLow ? (
    <p className="font-semibold text-warning">
      {t(`Only ${available} left in stock`, `স্টকে আর মাত্র ${available}টি আছে`)}
    </p>
  ) : (
    <p className="font-semibold text-success">{t("In stock", "স্টকে আছে")}</p>
  );
}
