import { useEffect, useEffectEvent, useState } from "react";
import { useNavigate } from "react-router";
import { useBusy } from "../../lib/hooks";
import { isUnknown, NOT_SENT, refuse } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { type CartLine, getCartLines, removeCartLines } from "../cart";
import { placeV4ShopCartOrder } from "../checkout";
import { orderPlacedUrl } from "../checkout-links";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "../operations";
import { openOrderRequest, useStoredResult } from "../order-request";

type Checkout = Omit<ShopCheckoutRequest, "requestId">;

type Placed = Extract<ShopCheckoutResult, { ok: true }>;

export type CheckoutFailure = Extract<ShopCheckoutResult, { ok: false }> & {
  /** The request, if one was sent. */
  sent?: Checkout;
};

const FALLBACK = {
  en: "Could not place your order. Please try again.",
  bn: "দুঃখিত, অর্ডার করা যায়নি। আবার চেষ্টা করুন।",
};

type PlaceOrderOptions = {
  buyerId: string | undefined;
  /** Identifies the checkout among others in the same browser. */
  name: string;
  fromCart: boolean;
  onPlaced: () => void;
};

/** Places the order of a checkout, with retries, and opens its confirmation page. */
export function usePlaceOrder({ buyerId, name, fromCart, onPlaced }: PlaceOrderOptions) {
  const navigate = useNavigate();
  const [request] = useState(() => openOrderRequest<Checkout>(name));
  const { busy, run } = useBusy();
  const [interrupted, setInterrupted] = useState(request.unanswered);
  const [failure, setFailure] = useState<CheckoutFailure | null>(null);
  const [placed, setPlaced] = useState(false);

  function finish({ orderIds = [], items, isEarlier = false }: Placed, inCart?: CartLine[]) {
    setPlaced(true);
    request.finish();
    onPlaced();
    if (fromCart) removeCartLines((!isEarlier && inCart) || items);
    navigate(orderPlacedUrl(orderIds), { replace: true, state: { isEarlier } });
  }

  async function send(checkout: Checkout) {
    const earlier = request.unanswered();
    setInterrupted(undefined);
    setFailure(null);
    const { seenTotalBdt } = checkout;
    // An earlier error already told the buyer the new total, so a retry of the same order accepts
    // it.
    const toldTotalBdt = failure?.sent?.seenTotalBdt === seenTotalBdt && failure?.grandTotalBdt;
    request.begin(checkout);
    // The buyer may leave this page before the answer, and put something else into the cart.
    const inCart = getCartLines();
    const result = await placeV4ShopCartOrder({
      ...checkout,
      fromCart,
      seenTotalBdt: toldTotalBdt || seenTotalBdt,
      requestId: request.id(),
    });
    if (result.ok) return finish(result, inCart);
    if (isUnknown(result)) return setInterrupted(checkout);
    const stillOpen = result.code === NOT_SENT ? earlier : undefined;
    request.settle(stillOpen);
    setInterrupted(stillOpen);
    setFailure({ ...result, reason: result.reason || FALLBACK, sent: checkout });
  }

  // The answer was lost, but the order was placed.
  const found = useStoredResult<Placed>(
    "checkoutRequests",
    buyerId,
    interrupted !== undefined && !placed && request.id(),
  );
  const finishFound = useEffectEvent((result: Placed) => {
    // The cart may have changed meanwhile.
    if (!placed) finish({ ...result, isEarlier: true });
  });
  useEffect(() => {
    if (found) finishFound(found);
  }, [found]);

  const place = (checkout: Checkout) => run(() => send(checkout));
  const unanswered = failure?.itemIssues ? undefined : (failure?.sent ?? interrupted);
  return {
    placing: busy,
    /** True until the next page opens. */
    placed,
    /** Nobody knows whether the last order was placed. */
    interrupted: interrupted !== undefined,
    failure,
    fail: (reason: Sentence) => setFailure(refuse(reason)),
    place,
    /** Sends the same request again, unless the back end found problems with its items. */
    retry: unanswered && (() => place(unanswered)),
  };
}
