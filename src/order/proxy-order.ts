import { roundHalfUp } from "../lib/money";
import { asNumber, asText } from "../lib/records";
import type { OrderInput } from "./new-order";

/** The order that a customer's proxy request becomes once its quote is accepted. */
export function proxyOrderInput(requestId: string, request: Record<string, unknown>): OrderInput {
  const quantity = asNumber(request.quantity) || 1;
  const subtotalBdt = asNumber(request.subtotalBdt);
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
