/*
 * Offers the secondary actions below a product: the wishlist heart, sharing and a message to the
 * seller. `useHeart` joins the wishlist and sign-in, so the button needs only a saved flag and a
 * toggle.
 */
import { Heart, MessageCircle } from "lucide-react";
import { Link } from "react-router";
import { ProductShareButton } from "../../affiliate/share/ProductShareButton";
import { serviceOfHost } from "../../base/app-links";
import { useSignIn } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { accountPaths, withQuery } from "../../base/paths";
import { productTitle } from "../product-texts";
import type { ShopProduct } from "../shop-product";
import { isInWishlist, toggleWishlist, useWishlist } from "../wishlist";

/**
 * The saved flag is derived from the wishlist rows on each render and not kept in a state of its
 * own. Reading and toggling must use the same "shop" kind and product id, or the heart would show
 * a different entry from the one it changes.
 */
function useHeart(productId: string) {
  const signIn = useSignIn();
  const isSaved = isInWishlist(useWishlist().rows, "shop", productId);
  return {
    isSaved,
    // On a service's host the click saves nothing itself; it sends the product id along with the
    // sign-in as a pending action.
    toggle() {
      // On a service's own host nobody is signed in, and its list ends with the page; so sign in
      // on the main site.
      if (serviceOfHost()) signIn({ pendingAction: { action: "save", productId } });
      else toggleWishlist("shop", productId);
    },
  };
}

/**
 * A null `userId` means signed out. It differs from the seller's id, so visitors also see "Ask the
 * seller"; only the seller doesn't.
 */
type ProductActionsProps = { product: ShopProduct; userId: string | null };

/** Further actions: save the product, share it, or message its seller. */
export function ProductActions({ product, userId }: ProductActionsProps) {
  const { t } = useLang();
  const { isSaved, toggle } = useHeart(product.id);
  const look = "inline-flex min-h-11 items-center gap-2 font-semibold text-sm hover:underline";
  return (
    <div className="flex flex-wrap gap-x-5 border-line border-t pt-2">
      <button
        type="button"
        aria-pressed={isSaved}
        onClick={toggle}
        className={`${look} ${isSaved ? "text-live" : ""}`}
      >
        <Heart size={16} fill={isSaved ? "currentColor" : "none"} aria-hidden="true" />
        {isSaved ? t("Saved to wishlist", "উইশলিস্টে আছে") : t("Add to wishlist", "উইশলিস্টে রাখুন")}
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
          {t("Ask the seller", "প্রশ্ন করুন")}
        </Link>
      )}
    </div>
  );
}
