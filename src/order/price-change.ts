import { roundHalfUp } from "../lib/money";
import type { Order } from "./order";
import { hasSeller, isSentBySeller } from "./seller-money";

type PriceQuestion = { text: string; answers: { [Share in PriceShare]?: string } };

/** Who pays or receives a price difference, or what it is for. */
export type PriceShare = "delivery" | "item" | "seller" | "zemora";

const WHAT_FOR: PriceQuestion = {
  text: "The difference is for:",
  answers: { delivery: "the delivery from Japan", item: "the item or the fee" },
};

const WHOSE: PriceQuestion = {
  text: "Who bears the difference, or gets it?",
  answers: { seller: "The seller, less the commission", zemora: "Zemora" },
};

/**
 * The question that staff answer when they change a price; null when there is none. For Japan
 * purchases a new delivery price must be known, because the weighing compares with it; a seller's
 * payout depends on the item's price.
 */
export const priceQuestion = (order: Pick<Order, "kind" | "japanSale">): PriceQuestion | null => {
  if (order.kind === "proxy") return WHAT_FOR;
  return isSentBySeller(order) ? WHOSE : null;
};

type Sale = Pick<
  Order,
  "kind" | "japanSale" | "sellerPayoutBdt" | "zemoraFeeBdt" | "sellerFeeRatePct"
>;

/**
 * The seller's and Zemora's shares after a price change. The part that isn't the seller's goes to
 * Zemora.
 */
export function splitPriceChange(
  order: Sale,
  moreBdt: number,
  share: PriceShare | null | undefined,
): Partial<Pick<Order, "sellerPayoutBdt" | "zemoraFeeBdt">> {
  if (!hasSeller(order)) return {};
  const { sellerPayoutBdt, zemoraFeeBdt, sellerFeeRatePct } = order;
  // The yen for a seller in Japan never change.
  const isShared = share === "seller" && isSentBySeller(order);
  const sellerBdt = isShared ? roundHalfUp(moreBdt * (1 - sellerFeeRatePct / 100)) : 0;
  return {
    sellerPayoutBdt: sellerPayoutBdt + sellerBdt,
    zemoraFeeBdt: zemoraFeeBdt + moreBdt - sellerBdt,
  };
}
