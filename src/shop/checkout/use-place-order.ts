import { useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useBusy } from "../../lib/hooks";
import { refuse } from "../../lib/result";
import { clearCart } from "../cart";
import { newRequestId, placeV4ShopCartOrder } from "../checkout";
import { orderPlacedUrl } from "../checkout-links";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "../operations";

type Checkout = Omit<ShopCheckoutRequest, "requestId">;

export type CheckoutFailure = Extract<ShopCheckoutResult, { ok: false }> & {
  /** What was sent, if anything was. */
  sent?: Checkout;
};

const FALLBACK = "Could not place your order. Please try again.";

/**
 * Sends a checkout. Every try of one checkout has the same request id, so that an order whose answer
 * was lost isn't placed twice.
 */
export function usePlaceOrder({ fromCart }: { fromCart: boolean }) {
  const navigate = useNavigate();
  const requestId = useRef(newRequestId());
  const { busy, run } = useBusy();
  const [failure, setFailure] = useState<CheckoutFailure | null>(null);
  const [placed, setPlaced] = useState(false);

  async function send(checkout: Checkout) {
    setFailure(null);
    const { seenTotalBdt } = checkout;
    // A refusal that names a new total has told the buyer, until the order itself changes.
    const toldTotalBdt = failure?.sent?.seenTotalBdt === seenTotalBdt && failure?.grandTotalBdt;
    const result = await placeV4ShopCartOrder({
      ...checkout,
      seenTotalBdt: toldTotalBdt || seenTotalBdt,
      requestId: requestId.current,
    });
    if (!result.ok) {
      setFailure({ ...result, reason: result.reason || FALLBACK, sent: checkout });
      return;
    }
    setPlaced(true);
    requestId.current = newRequestId();
    if (fromCart) clearCart();
    navigate(orderPlacedUrl(result.orderIds ?? []), { replace: true });
  }

  const place = (checkout: Checkout) => run(() => send(checkout));
  const unanswered = failure?.itemIssues ? undefined : failure?.sent;
  return {
    placing: busy,
    /** The next page is on its way. */
    placed,
    failure,
    fail: (reason: string) => setFailure(refuse(reason)),
    place,
    /** Sends the same again, unless the back end has said what is wrong with it. */
    retry: unanswered && (() => place(unanswered)),
  };
}
