import { useEffect, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { useSignIn } from "../../base/way-back";
import { auth } from "../../platform/handles";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { buyNowCheckoutUrl } from "../checkout-links";
import type { useAddToCart } from "../use-add-to-cart";

type BuyButtonsProps = {
  productId: string;
  variantId: string | undefined;
  quantity: number;
  soldOut: boolean;
  cart: ReturnType<typeof useAddToCart>;
  /** What is bought, and for how much, while the reader doesn't see it. */
  reminder: string;
};

/** Stay at the lower edge of a phone until the reader comes to their place. */
export function BuyButtons({
  productId,
  variantId,
  quantity,
  soldOut,
  cart,
  reminder,
}: BuyButtonsProps) {
  const { say } = useLang();
  const navigate = useNavigate();
  const signIn = useSignIn();
  const { bar, end, isHeld } = useIsHeld();

  async function buyNow() {
    const checkout = buyNowCheckoutUrl(productId, variantId, quantity);
    // The page may have been opened a moment ago.
    await auth.authStateReady();
    if (auth.currentUser) navigate(checkout);
    else signIn({ to: checkout });
  }

  return (
    <>
      <div
        ref={bar}
        className="grid gap-2 max-sm:sticky max-sm:bottom-[calc(3.5rem+env(safe-area-inset-bottom))] max-sm:z-30 max-sm:-mx-4 max-sm:bg-white max-sm:px-4 max-sm:py-2"
      >
        {isHeld && (
          <p
            aria-hidden="true"
            className="keep-clear absolute inset-x-0 bottom-full truncate border-line border-t bg-white px-4 pt-2 font-semibold text-sm tabular-nums sm:hidden"
          >
            {reminder}
          </p>
        )}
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
            onClick={buyNow}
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
      </div>
      {/* Takes back the column's gap, and so no room. */}
      <span ref={end} className="-mt-4 sm:hidden" />
    </>
  );
}

/** Tells that `bar`, which stands before `end`, is held at the window's lower edge, above its own place. */
function useIsHeld() {
  const bar = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLSpanElement>(null);
  const [isHeld, setIsHeld] = useState(false);
  useEffect(() => {
    if (!bar.current || !end.current || !window.IntersectionObserver) return;
    const edge = Number.parseFloat(getComputedStyle(bar.current).bottom) || 0;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (entry) setIsHeld(!entry.isIntersecting && entry.boundingClientRect.top > 0);
      },
      { rootMargin: `0px 0px ${-edge}px` },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  }, []);
  return { bar, end, isHeld };
}
