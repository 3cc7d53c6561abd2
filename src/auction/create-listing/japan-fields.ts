import { roundHalfUp } from "../../lib/money";
import { parseTypedYen } from "../../lib/typed-numbers";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { type JapanDeliveryOffer, type JapanLotDetails, splitJapanDelivery } from "../japan-lot";
import { japanLotDeliveryBdt } from "../lot-delivery";

/** The additional fields of a lot in Japan. Sums are stored as typed. */
export const EMPTY_JAPAN_LOT_FIELDS = {
  startingBidJpy: "",
  buyNowJpy: "",
  prefecture: "",
  weightKg: null as number | null,
  itemKind: "default",
  /** Taka per yen; 0 until today's rate has loaded. */
  rate: 0,
  deliveryOffer: "winner" as JapanDeliveryOffer,
  /** The seller's maximum share of the delivery cost. */
  sellerCoversJpy: "",
};

export type JapanLotFieldValues = typeof EMPTY_JAPAN_LOT_FIELDS;

/** Converts the fields to the input of `validateJapanLot`. */
export const toJapanLotInput = (
  fields: JapanLotFieldValues,
): Record<keyof JapanLotDetails, unknown> => ({
  ...fields,
  startingBidJpy: parseTypedYen(fields.startingBidJpy) ?? 0,
  buyNowJpy: fields.buyNowJpy.trim() ? (parseTypedYen(fields.buyNowJpy) ?? 0) : null,
  sellerCoversJpy:
    fields.deliveryOffer === "part" ? (parseTypedYen(fields.sellerCoversJpy) ?? 0) : null,
});

/** The estimated delivery cost to Bangladesh, and who pays it; null until there is a price. */
export function estimateJapanDelivery(pricing: MasterPricingConfig, fields: JapanLotFieldValues) {
  const startingBidJpy = parseTypedYen(fields.startingBidJpy);
  if (!startingBidJpy) return null;
  const priceJpy = parseTypedYen(fields.buyNowJpy) || startingBidJpy;
  const totalBdt = japanLotDeliveryBdt(pricing, fields.itemKind, priceJpy, fields.weightKg ?? 0);
  const sellerCoversJpy = parseTypedYen(fields.sellerCoversJpy) ?? 0;
  const { winnerBdt, sellerBdt } = splitJapanDelivery(totalBdt, { ...fields, sellerCoversJpy });
  const sellerJpy = roundHalfUp((sellerBdt ?? 0) / (fields.rate || 1));
  return { totalBdt, winnerBdt, sellerBdt, sellerJpy };
}
