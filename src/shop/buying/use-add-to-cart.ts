import { useState } from "react";
import { useSignIn } from "../../base/history-state";
import { useBusy, useLazyModule } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { auth } from "../../platform/handles";
import { addToCart } from "../change-cart";

const loadPanel = () => import("./AddedToCartPanel");

/**
 * A button that adds to the cart: it sends visitors to sign in first, tells what went wrong, and has
 * the panel ready that confirms what was added: hand its answer to `AddedToCart`.
 * `fallback` is told when nobody knows what went wrong.
 */
export function useAddToCart(
  fallback: Sentence = { en: "Could not add this to your cart.", bn: "কার্টে যোগ করা যায়নি।" },
) {
  const signIn = useSignIn();
  const { busy: adding, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");
  const [added, setAdded] = useState<{ quantity: number } | null>(null);
  const panel = useLazyModule(loadPanel, adding || added !== null);

  async function add(
    productId: string,
    { quantity = 1, variantId }: { quantity?: number; variantId?: string | undefined } = {},
  ) {
    setProblem("");
    // The page may have been opened a moment ago.
    await auth.authStateReady();
    if (!auth.currentUser) {
      return signIn({ pendingAction: { action: "add to cart", productId, quantity, variantId } });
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
