/*
 * Shows what the current choice costs without working it out: the choice brings the base price and
 * tells whether the combination exists. A missing combination gets the range label of the whole
 * product, an existing one goes to ProductPrice with its price before any sale.
 */
import { useLang } from "../../base/lang";
import { ProductPrice } from "../../pricing/ProductPrice";
import type { ShopProduct } from "../shop-product";
import { priceRangeLabel } from "../variants";
import type { ProductChoice } from "./product-choice";

type ProductPriceBlockProps = {
  product: ShopProduct;
  choice: ProductChoice;
  /**
   * "page" also adds the line about stock and delivery; "card" leaves it out.
   */
  size: "page" | "card";
};

/** The price of the selected option, or a price range when the combination doesn't exist. */
export function ProductPriceBlock({ product, choice, size }: ProductPriceBlockProps) {
  const { t } = useLang();
  return (
    <div>
      {choice.isMissing ? (
        <p className={`font-bold tabular-nums ${size === "page" ? "text-xl" : "text-lg"}`}>
          {priceRangeLabel(product)}
        </p>
      ) : (
        <ProductPrice product={product} basePrice={choice.basePriceBdt} size={size} />
      )}
      {size === "page" && (
        <p className="mt-1 text-muted text-xs">
          {t(
            "Ready stock in Bangladesh · no Zem Proxy fee · delivery charge shown at checkout",
            "বাংলাদেশে রেডি স্টক · Zem Proxy ফি নেই · চেকআউটে ডেলিভারি চার্জ দেখবেন",
          )}
        </p>
      )}
    </div>
  );
}
