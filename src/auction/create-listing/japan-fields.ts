import { roundHalfUp } from "../../lib/money";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { type JapanDeliveryOffer, type JapanLotDetails, splitJapanDelivery } from "../japan-lot";
import { japanLotDeliveryBdt } from "../lot-delivery";

/** What only a lot in Japan has. Sums and the weight are kept as they are typed. */
export const EMPTY_JAPAN_LOT_FIELDS = {
  startingBidJpy: "",
  buyNowJpy: "",
  prefecture: "",
  weightKg: "",
  itemKind: "default",
  /** Taka for a Yen; 0 until today's is known. */
  rate: 0,
  deliveryOffer: "winner" as JapanDeliveryOffer,
  /** The most that the seller pays of the delivery. */
  sellerCoversJpy: "",
};

export type JapanLotFieldValues = typeof EMPTY_JAPAN_LOT_FIELDS;

/** In the form that `validateJapanLot` checks. */
export const toJapanLotInput = (
  fields: JapanLotFieldValues,
): Record<keyof JapanLotDetails, unknown> => ({
  ...fields,
  startingBidJpy: Number(fields.startingBidJpy),
  buyNowJpy: fields.buyNowJpy === "" ? null : Number(fields.buyNowJpy),
  weightKg: Number(fields.weightKg),
  sellerCoversJpy: fields.deliveryOffer === "part" ? Number(fields.sellerCoversJpy) : null,
});

/** What the delivery to Bangladesh will cost, and whom; null until there is a price. */
export function estimateJapanDelivery(pricing: MasterPricingConfig, fields: JapanLotFieldValues) {
  const priceJpy = Number(fields.buyNowJpy) || Number(fields.startingBidJpy);
  if (Number(fields.startingBidJpy) === 0) return null;
  const weightKg = Number(fields.weightKg) || 0;
  const totalBdt = japanLotDeliveryBdt(pricing, fields.itemKind, priceJpy, weightKg);
  const sellerCoversJpy = Number(fields.sellerCoversJpy);
  const { winnerBdt, sellerBdt } = splitJapanDelivery(totalBdt, { ...fields, sellerCoversJpy });
  const sellerJpy = roundHalfUp((sellerBdt ?? 0) / (fields.rate || 1));
  return { totalBdt, winnerBdt, sellerBdt, sellerJpy };
}
