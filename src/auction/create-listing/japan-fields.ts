import { roundHalfUp } from "../../lib/money";
import { parseTypedYen } from "../../lib/typed-numbers";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import { type JapanDeliveryOffer, type JapanLotDetails, splitJapanDelivery } from "../japan-lot";
import { japanLotDeliveryBdt } from "../lot-delivery";

/** What only a lot in Japan has. Sums are kept as they are typed. */
export const EMPTY_JAPAN_LOT_FIELDS = {
  startingBidJpy: "",
  buyNowJpy: "",
  prefecture: "",
  weightKg: null as number | null,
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
  startingBidJpy: parseTypedYen(fields.startingBidJpy) ?? 0,
  buyNowJpy: fields.buyNowJpy.trim() ? (parseTypedYen(fields.buyNowJpy) ?? 0) : null,
  sellerCoversJpy:
    fields.deliveryOffer === "part" ? (parseTypedYen(fields.sellerCoversJpy) ?? 0) : null,
});

/** What the delivery to Bangladesh will cost, and whom; null until there is a price. */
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
