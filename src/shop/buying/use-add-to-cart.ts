import { useState } from "react";
import { useSignIn } from "../../base/history-state";
import { useBusy, useLazyModule } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { auth } from "../../platform/handles";
import { addToCart } from "../change-cart";
import type { ShopProduct } from "../shop-product";
import { signInPromise } from "./sign-in-promise";

const loadPanel = () => import("./AddedToCartPanel");

type AddOptions = {
  quantity?: number;
  variantId?: string | undefined;
  /** Lets the sign-in page name the item. */
  product?: ShopProduct;
};

/**
 * The logic of an "Add to cart" button: it asks visitors to sign in first, shows errors, and
 * prepares the confirmation panel. Pass the result to `AddedToCart`. `fallback` is the message
 * for unknown errors.
 */
export function useAddToCart(
  fallback: Sentence = { en: "Could not add this to your cart.", bn: "কার্টে যোগ করা যায়নি।" },
) {
  const signIn = useSignIn();
  const { busy: adding, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const [added, setAdded] = useState<{ quantity: number } | null>(null);
  const panel = useLazyModule(loadPanel, adding || added !== null);

  async function add(productId: string, { quantity = 1, variantId, product }: AddOptions = {}) {
    setProblem("");
    // The page may have just been opened, with the sign-in state still loading.
    await auth.authStateReady();
    if (!auth.currentUser) {
      return signIn({
        pendingAction: { action: "add to cart", productId, quantity, variantId },
        promise: product && signInPromise(product, { quantity, variantId }, "cart"),
      });
    }
    const result = await addToCart(productId, quantity, variantId);
    if (result.ok) setAdded({ quantity: result.data.added });
    else setProblem(result.reason || fallback);
  }

  return {
    adding,
    problem,
    clearProblem: () => setProblem(""),
    add: (...asked: Parameters<typeof add>) => run(async () => void (await add(...asked))),
    added,
    panel,
    closePanel: () => setAdded(null),
  };
}
