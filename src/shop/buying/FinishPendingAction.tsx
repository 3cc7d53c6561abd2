/*
 * Carries out a wish-list or cart action once, when the component appears, without another click.
 * The kind of action decides which inner component is mounted, and that component acts in an
 * effect. Saving renders nothing, while adding to the cart shows either the confirmation panel or
 * a dialog with the problem.
 */
import { useEffect, useEffectEvent } from "react";
import type { PendingAction } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { Modal } from "../../widgets/Modal";
import { useV4ShopProduct } from "../live-products";
import { productTitle } from "../product-texts";
import { variantById, variantOptionLabel } from "../variants";
import { addToWishlist } from "../wishlist";
import { AddedToCart } from "./AddedToCart";
import { useAddToCart } from "./use-add-to-cart";

/**
 * Completes the action that a visitor started before signing in, with the same result as the
 * button.
 */
export function FinishPendingAction({ pendingAction }: { pendingAction: PendingAction }) {
  // Comparing `action` also narrows the type, so the spread props fit the component.
  if (pendingAction.action === "save") return <Save {...pendingAction} />;
  if (pendingAction.action === "add to cart") return <AddToCart {...pendingAction} />;
  // The page's own button handles the other actions.
  return null;
}

function Save({ productId }: { productId: string }) {
  useEffect(() => addToWishlist("shop", productId), [productId]);
  return null;
}

type AddToCartProps = Extract<PendingAction, { action: "add to cart" }>;

function AddToCart({ productId, quantity, variantId }: AddToCartProps) {
  const { t, say } = useLang();
  const cart = useAddToCart();
  // Needed only for the confirmation. The adding doesn't wait for it, and the panel appears once
  // both are done.
  const { value: product } = useV4ShopProduct(productId);
  const add = useEffectEvent(() => cart.add(productId, { quantity, variantId }));
  // The empty dependency list makes this run on mount only. With `add` as an effect event, later
  // renders can't add the item a second time.
  useEffect(() => void add(), []);

  const variant = product && variantById(product, variantId);
  return (
    <>
      <Modal
        open={cart.problem !== ""}
        onClose={cart.clearProblem}
        title={t("Not added to your cart", "কার্টে যোগ হয়নি")}
      >
        <p>{say(cart.problem)}</p>
      </Modal>
      {product && (
        <AddedToCart
          cart={cart}
          image={product.images[0]}
          title={productTitle(product)}
          optionLabel={variant ? variantOptionLabel(variant) : undefined}
        />
      )}
    </>
  );
}
