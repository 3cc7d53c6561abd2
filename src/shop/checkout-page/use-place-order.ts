import { useRef, useState } from "react";
import { useNavigate } from "react-router";
import { useBusy } from "../../lib/hooks";
import { clearCart } from "../cart";
import { newRequestId, placeV4ShopCartOrder } from "../checkout";
import { orderPlacedUrl } from "../checkout-addresses";
import type { ShopCheckoutRequest, ShopCheckoutResult } from "../operations";

export type CheckoutFailure = Extract<ShopCheckoutResult, { ok: false }>;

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

  async function send(request: Omit<ShopCheckoutRequest, "requestId">) {
    setFailure(null);
    // After a refusal that named a new total, that is the one that the buyer has read last.
    const seenTotalBdt = Math.max(request.seenTotalBdt ?? 0, failure?.grandTotalBdt ?? 0);
    const result = await placeV4ShopCartOrder({
      ...request,
      seenTotalBdt,
      requestId: requestId.current,
    });
    if (!result.ok) {
      setFailure({ ...result, reason: result.reason || FALLBACK });
      return;
    }
    setPlaced(true);
    requestId.current = newRequestId();
    if (fromCart) clearCart();
    navigate(orderPlacedUrl(result.orderIds ?? []), { replace: true });
  }

  return {
    placing: busy,
    /** The next page is on its way. */
    placed,
    failure,
    fail: (reason: string) => setFailure({ ok: false, reason }),
    place: (request: Omit<ShopCheckoutRequest, "requestId">) => run(() => send(request)),
  };
}
