import { ProductPrice } from "../../pricing/ProductPrice";
import type { ShopProduct } from "../shop-product";
import { priceRangeLabel } from "../variants";
import type { ProductChoice } from "./product-choice";

type ProductPriceBlockProps = {
  product: ShopProduct;
  choice: ProductChoice;
  size: "page" | "card";
};

/** The price of the option chosen, or the range of prices while there is no such option. */
export const ProductPriceBlock = ({ product, choice, size }: ProductPriceBlockProps) => (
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
        Ready stock in Bangladesh · no Zem Proxy fee · delivery charge shown at checkout
      </p>
    )}
  </div>
);
