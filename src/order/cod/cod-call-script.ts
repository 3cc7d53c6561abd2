/*
 * Builds the Bengali call text from a checkout: its items, the cash to collect, the parcels and
 * the address.
 */
import { formatNumber } from "../../lib/numbers";
import type { CodCheckout } from "./cod-checkout";

/** The text of the confirmation call, ready to be sent as a message instead. */
export function codCallScript(
  { orders, sellers, totalCollectBdt, buyerAddress }: CodCheckout,
  nameOf: (sellerId: string) => string,
): string {
  // The quantity is written only above one, as in "Kettle, Soap × 2".
  const items = orders
    .filter(({ status }) => status !== "cancelled")
    .map(({ itemTitle, quantity }) => itemTitle + (quantity > 1 ? ` × ${quantity}` : ""))
    .join(", ");
  const shares = sellers
    .map(({ sellerId, collectBdt }) => `${nameOf(sellerId)}: ৳${formatNumber(collectBdt)}`)
    .join(", ");
  // With one seller the total already says it all, so the split is left out.
  const parcels = sellers.length > 1 ? ` ${sellers.length}টি আলাদা পার্সেলে আসবে (${shares})।` : "";
  return `আসসালামু আলাইকুম, আমি Zemora থেকে বলছি। আপনি ${items} অর্ডার করেছেন, ক্যাশ অন ডেলিভারি — মোট ৳${formatNumber(totalCollectBdt)}।${parcels} ঠিকানা: ${buyerAddress}। অর্ডারটি কি কনফার্ম করবো?`;
}
