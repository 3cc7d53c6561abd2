import { Heart, MessageCircle } from "lucide-react";
import { Link } from "react-router";
import { ProductShareButton } from "../../affiliate/ProductShareButton";
import { accountPaths, withQuery } from "../../base/paths";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";
import { isInWishlist, toggleWishlist, useWishlist } from "../wishlist";

type ProductActionsProps = { product: ShopProduct; userId: string | null };

/** What else one can do with a product: keep it for later, send it to a friend, ask its seller. */
export function ProductActions({ product, userId }: ProductActionsProps) {
  const isSaved = isInWishlist(useWishlist().rows, "shop", product.id);
  const look = "inline-flex min-h-11 items-center gap-2 font-semibold text-sm hover:underline";
  return (
    <div className="flex flex-wrap gap-x-5 border-line border-t pt-2">
      <button
        type="button"
        aria-pressed={isSaved}
        onClick={() => toggleWishlist("shop", product.id)}
        className={`${look} ${isSaved ? "text-live" : ""}`}
      >
        <Heart size={16} fill={isSaved ? "currentColor" : "none"} aria-hidden="true" />
        {isSaved ? "Saved to wishlist" : "Add to wishlist"}
      </button>
      <ProductShareButton
        productKey={`shop:${product.id}`}
        title={productTitle(product)}
        className="hover:underline"
      />
      {userId !== product.sellerId && (
        <Link
          to={withQuery(accountPaths.messages, { to: product.sellerId, product: product.id })}
          className={look}
        >
          <MessageCircle size={16} aria-hidden="true" />
          Ask the seller
        </Link>
      )}
    </div>
  );
}
