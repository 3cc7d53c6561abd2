import { roundHalfUp } from "../lib/money";
import { asNumber, asText } from "../lib/records";
import { CUSTOMS_CATEGORIES } from "../pricing/categories";
import type { OrderInput } from "./new-order";

/** The order made from a proxy request once its quote is accepted. */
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
 * The order when a customer accepts an automatic quote on the site. Items that may be charged
 * customs can't be paid until staff have found out the charge, as with direct purchases.
 */
export const acceptedQuoteInput = (
  requestId: string,
  request: Record<string, unknown>,
): OrderInput => ({
  ...proxyOrderInput(requestId, request),
  ...(CUSTOMS_CATEGORIES.has(asText(request.pricingCategory)) && { customsCheck: "pending" }),
});
