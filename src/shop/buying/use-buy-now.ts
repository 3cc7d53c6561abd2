import { useNavigate } from "react-router";
import { useSignIn } from "../../base/history-state";
import { auth } from "../../platform/handles";
import { buyNowCheckoutUrl } from "../checkout-links";
import type { ShopProduct } from "../shop-product";
import { signInPromise } from "./sign-in-promise";

/** Opens a checkout for a single product, after signing in if necessary. */
export function useBuyNow() {
  const navigate = useNavigate();
  const signIn = useSignIn();

  return async (product: ShopProduct, variantId: string | undefined, quantity: number) => {
    const checkout = buyNowCheckoutUrl(product.id, variantId, quantity);
    // The page may have just been opened, with the sign-in state still loading.
    await auth.authStateReady();
    if (auth.currentUser) navigate(checkout);
    else {
      signIn({
        to: checkout,
        promise: signInPromise(product, { quantity, variantId }, "checkout"),
      });
    }
  };
}
