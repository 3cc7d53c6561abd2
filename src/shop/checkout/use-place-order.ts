import { useState } from "react";
import { useNavigate } from "react-router";
import { useBusy } from "../../lib/hooks";
import { refuse } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { clearCart, removeCartLines } from "../cart";
import { CHECKOUT_UNANSWERED, placeV4ShopCartOrder } from "../checkout";
import { orderPlacedUrl } from "../checkout-links";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "../operations";
import { openOrderRequest } from "../order-request";

type Checkout = Omit<ShopCheckoutRequest, "requestId">;

export type CheckoutFailure = Extract<ShopCheckoutResult, { ok: false }> & {
  /** The request, if one was sent. */
  sent?: Checkout;
};

const FALLBACK = {
  en: "Could not place your order. Please try again.",
  bn: "দুঃখিত, অর্ডার করা যায়নি। আবার চেষ্টা করুন।",
};

type PlaceOrderOptions = {
  /** Identifies the checkout among others in the same tab. */
  name: string;
  fromCart: boolean;
  onPlaced: () => void;
};

/** Places the order of a checkout, with retries, and opens its confirmation page. */
export function usePlaceOrder({ name, fromCart, onPlaced }: PlaceOrderOptions) {
  const navigate = useNavigate();
  const [request] = useState(() => openOrderRequest<Checkout>(name));
  const { busy, run } = useBusy();
  const [interrupted, setInterrupted] = useState(request.unanswered);
  const [failure, setFailure] = useState<CheckoutFailure | null>(null);
  const [placed, setPlaced] = useState(false);

  async function send(checkout: Checkout) {
    setInterrupted(undefined);
    setFailure(null);
    const { seenTotalBdt } = checkout;
    // An earlier error already told the buyer the new total, so a retry of the same order accepts
    // it.
    const toldTotalBdt = failure?.sent?.seenTotalBdt === seenTotalBdt && failure?.grandTotalBdt;
    request.begin(checkout);
    const result = await placeV4ShopCartOrder({
      ...checkout,
      seenTotalBdt: toldTotalBdt || seenTotalBdt,
      requestId: request.id(),
    });
    if (!result.ok) {
      if (result.reason !== CHECKOUT_UNANSWERED) request.settle();
      setFailure({ ...result, reason: result.reason || FALLBACK, sent: checkout });
      return;
    }
    setPlaced(true);
    request.finish();
    onPlaced();
    const { orderIds = [], items, isEarlier = false } = result;
    if (fromCart) isEarlier ? removeCartLines(items) : clearCart();
    navigate(orderPlacedUrl(orderIds), { replace: true, state: { isEarlier } });
  }

  const place = (checkout: Checkout) => run(() => send(checkout));
  const unanswered = failure?.itemIssues ? undefined : (failure?.sent ?? interrupted);
  return {
    placing: busy,
    /** True until the next page opens. */
    placed,
    /** The page was reloaded before the order's answer arrived. */
    interrupted: interrupted !== undefined,
    failure,
    fail: (reason: Sentence) => setFailure(refuse(reason)),
    place,
    /** Sends the same request again, unless the back end found problems with its items. */
    retry: unanswered && (() => place(unanswered)),
  };
}
