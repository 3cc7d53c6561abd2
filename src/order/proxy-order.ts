import { roundHalfUp } from "../lib/money";
import { asNumber, asText } from "../lib/records";
import { CUSTOMS_CATEGORIES } from "../pricing/categories";
import type { OrderInput } from "./new-order";

/** The order that a customer's proxy request becomes once its quote is accepted. */
export function proxyOrderInput(requestId: string, request: Record<string, unknown>): OrderInput {
  const quantity = asNumber(request.quantity) || 1;
  const subtotalBdt = roundHalfUp(asNumber(request.subtotalBdt));
  return {
    kind: "proxy",
    itemId: requestId,
    itemTitle: asText(request.productTitle),
    category: "Zem Proxy",
    sellerId: "zemora-proxy",
    buyerId: asText(request.buyerId),
    buyerName: asText(request.buyerName),
    buyerPhone: asText(request.buyerPhone),
    buyerAddress: asText(request.buyerAddress),
    quantity,
    unitPriceBdt: roundHalfUp(subtotalBdt / quantity),
    subtotalBdt,
  };
}

/**
 * The same where the customer accepts a price that nobody has agreed with them. As with what is bought at
 * once, nobody pays for an item on which customs may come before staff have found them out.
 */
export const acceptedQuoteInput = (
  requestId: string,
  request: Record<string, unknown>,
): OrderInput => ({
  ...proxyOrderInput(requestId, request),
  ...(CUSTOMS_CATEGORIES.has(asText(request.pricingCategory)) && { customsCheck: "pending" }),
});
