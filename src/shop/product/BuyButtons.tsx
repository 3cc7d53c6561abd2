/*
 * Offers the two ways to buy, into the cart or straight on, in a bar that can stay in view. Both
 * send the same product, variant and quantity, but only the cart button has a busy state and a
 * problem to show, both read from the `cart` object passed in.
 */
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { StickyButtons } from "../../widgets/StickyButtons";
import type { useAddToCart } from "../buying/use-add-to-cart";
import { useBuyNow } from "../buying/use-buy-now";
import type { ShopProduct } from "../shop-product";

type BuyButtonsProps = {
  product: ShopProduct;
  /**
   * Undefined when no variant is selected; both actions receive it unchanged.
   */
  variantId: string | undefined;
  quantity: number;
  /**
   * Disables both buttons and changes their text, so neither action can start.
   */
  soldOut: boolean;
  cart: ReturnType<typeof useAddToCart>;
  /** The selected option and price, shown while they are scrolled out of view. */
  reminder: string;
};

export function BuyButtons({
  product,
  variantId,
  quantity,
  soldOut,
  cart,
  reminder,
}: BuyButtonsProps) {
  // The cart's problem is put into words by `say` at render, so it follows a change of language.
  const { t, say } = useLang();
  const buyNow = useBuyNow();

  return (
    <StickyButtons reminder={reminder}>
      <div className="grid gap-2 max-sm:grid-cols-2">
        <BusyButton
          busy={cart.adding}
          busyText={t("Adding…", "যোগ হচ্ছে…")}
          color="shop"
          disabled={soldOut}
          className="px-2!"
          onClick={() => cart.add(product.id, { quantity, variantId, product })}
        >
          {soldOut ? t("Sold out", "স্টক শেষ") : t("Add to Cart", "কার্টে যোগ করুন")}
        </BusyButton>
        <button
          type="button"
          disabled={soldOut}
          onClick={() => buyNow(product, variantId, quantity)}
          className={`${buttonClass("action")} px-2!`}
        >
          {soldOut ? t("Sold out", "স্টক শেষ") : t("Buy Now", "এখনই কিনুন")}
        </button>
      </div>
      {cart.problem && (
        <Notice tone="problem" role="status">
          {say(cart.problem)}
        </Notice>
      )}
    </StickyButtons>
  );
}
