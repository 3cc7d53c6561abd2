import { asNumber } from "../lib/records";
import type { OrderInput } from "../order/new-order";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { AuctionListing } from "./auction-listing";
import { bdtToJpy, type JapanLotDetails, splitJapanDelivery } from "./japan-lot";
import { japanLotDeliveryBdt } from "./lot-delivery";

/** The first winner's order has the lot's id. Those after a winner who didn't pay are numbered. */
export const winnersOrderId = (lotId: string, passedOverIds: readonly string[]): string =>
  passedOverIds.length > 0 ? `${lotId}_offer${passedOverIds.length + 1}` : lotId;

/** What the order of a won lot says. Its buyer adds where the parcel is to go. */
export const auctionOrderInput = (
  { id, title, category, sellerId }: Pick<AuctionListing, "id" | "title" | "category" | "sellerId">,
  { bidderId, amountBdt }: { bidderId: string; amountBdt: number },
): OrderInput => ({
  kind: "auction",
  itemId: id,
  itemTitle: title,
  category,
  sellerId,
  buyerId: bidderId,
  buyerName: "",
  buyerPhone: "",
  quantity: 1,
  unitPriceBdt: amountBdt,
  subtotalBdt: amountBdt,
});

/**
 * What else the order of a lot in Japan says. Its winner pays the way to Bangladesh on top of the
 * price, as far as the seller doesn't; the seller's part is taken off the Yen that the seller gets
 * once the item has come. Where nobody can tell yet what the way costs, staff add it.
 */
export function japanSaleFields(
  { japan }: Pick<AuctionListing, "japan">,
  order: Record<string, unknown>,
  pricing: MasterPricingConfig,
): Record<string, unknown> {
  if (!japan) return {};
  const { rate, itemKind, weightKg, deliveryOffer } = japan;
  const priceBdt = asNumber(order.totalBdt);
  const wayBdt = japanLotDeliveryBdt(pricing, itemKind, bdtToJpy(priceBdt, rate), weightKg);
  const sellerNetJpy = bdtToJpy(asNumber(order.sellerPayoutBdt), rate);
  const terms = { deliveryOffer, payout: "" };
  if (wayBdt === null) {
    return { japanSale: { sellerNetJpy, ...terms }, japanDeliveryPending: true };
  }
  const { winnerBdt, ...seller } = sharesOfWay(japan, wayBdt, sellerNetJpy);
  return {
    deliveryFeeBdt: winnerBdt,
    totalBdt: priceBdt + winnerBdt,
    japanSale: { ...seller, ...terms },
    japanDeliveryPending: false,
  };
}

/** What winner and seller pay of the way to Bangladesh, and what that leaves of the seller's Yen. */
export function sharesOfWay(japan: JapanLotDetails, wayBdt: number, sellerJpy: number) {
  const { winnerBdt, sellerBdt } = splitJapanDelivery(wayBdt, japan);
  const sellerDeliveryJpy = Math.min(sellerJpy, bdtToJpy(sellerBdt ?? 0, japan.rate));
  return {
    winnerBdt: winnerBdt ?? 0,
    sellerNetJpy: sellerJpy - sellerDeliveryJpy,
    sellerDeliveryJpy,
  };
}
