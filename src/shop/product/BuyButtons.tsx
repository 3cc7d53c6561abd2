import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { HeldButtons } from "../../widgets/HeldButtons";
import { Notice } from "../../widgets/Notice";
import type { useAddToCart } from "../buying/use-add-to-cart";
import { useBuyNow } from "../buying/use-buy-now";

type BuyButtonsProps = {
  productId: string;
  variantId: string | undefined;
  quantity: number;
  soldOut: boolean;
  cart: ReturnType<typeof useAddToCart>;
  /** What is bought, and for how much, while the reader doesn't see it. */
  reminder: string;
};

export function BuyButtons({
  productId,
  variantId,
  quantity,
  soldOut,
  cart,
  reminder,
}: BuyButtonsProps) {
  const { say } = useLang();
  const buyNow = useBuyNow();

  return (
    <HeldButtons reminder={reminder}>
      <div className="grid gap-2 max-sm:grid-cols-2">
        <BusyButton
          busy={cart.adding}
          busyText="Adding…"
          color="shop"
          disabled={soldOut}
          className="px-2!"
          onClick={() => cart.add(productId, { quantity, variantId })}
        >
          {soldOut ? "Sold out" : "Add to Cart"}
        </BusyButton>
        <button
          type="button"
          disabled={soldOut}
          onClick={() => buyNow(productId, variantId, quantity)}
          className={`${buttonClass("action")} px-2!`}
        >
          {soldOut ? "Sold out" : "Buy Now"}
        </button>
      </div>
      {cart.problem && (
        <Notice tone="problem" role="status">
          {say(cart.problem)}
        </Notice>
      )}
    </HeldButtons>
  );
}
