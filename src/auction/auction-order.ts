import { asNumber } from "../lib/records";
import type { OrderInput } from "../order/new-order";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { AuctionListing } from "./auction-listing";
import { bdtToJpy, type JapanLotDetails, splitJapanDelivery } from "./japan-lot";
import { japanLotDeliveryBdt } from "./lot-delivery";

/**
 * The order id of a lot's current winner. The first winner's order has the lot's id; later ones
 * have a number added.
 */
export const winnersOrderId = (lotId: string, passedOverIds: readonly string[]): string =>
  passedOverIds.length > 0 ? `${lotId}_offer${passedOverIds.length + 1}` : lotId;

/** The order of a won lot. The buyer adds the delivery address later. */
export const auctionOrderInput = (
  {
    id,
    title,
    category,
    sellerId,
    shipDays,
  }: Pick<AuctionListing, "id" | "title" | "category" | "sellerId" | "shipDays">,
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
  shipDays,
});

/**
 * Additional order fields for a lot in Japan. The winner pays the delivery to Bangladesh on top
 * of the price, except for the part that the seller offered to pay, which is deducted from the
 * seller's yen. If the delivery cost isn't known yet, staff add it later.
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
  const { winnerBdt, ...seller } = splitJapanDeliveryCost(japan, wayBdt, sellerNetJpy);
  return {
    deliveryFeeBdt: winnerBdt,
    totalBdt: priceBdt + winnerBdt,
    japanSale: { ...seller, ...terms },
    japanDeliveryPending: false,
  };
}

/** Splits the delivery cost between winner and seller; includes the seller's remaining yen. */
export function splitJapanDeliveryCost(japan: JapanLotDetails, wayBdt: number, sellerJpy: number) {
  const { winnerBdt, sellerBdt } = splitJapanDelivery(wayBdt, japan);
  const sellerDeliveryJpy = Math.min(sellerJpy, bdtToJpy(sellerBdt ?? 0, japan.rate));
  return {
    winnerBdt: winnerBdt ?? 0,
    sellerNetJpy: sellerJpy - sellerDeliveryJpy,
    sellerDeliveryJpy,
  };
}
