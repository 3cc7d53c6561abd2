import { roundHalfUp } from "../lib/money";
import type { Order } from "./order";
import { hasSeller, isSentBySeller } from "./seller-money";

type PriceQuestion = { text: string; answers: { [Share in PriceShare]?: string } };

/** Whose a difference to the price is, or what it is for. */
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
 * What staff have to say of another price: the scales in Japan compare with the delivery that was agreed,
 * and the seller is paid what the item was sold for. Null when there is nothing to say.
 */
export const priceQuestion = (order: Pick<Order, "kind" | "japanSale">): PriceQuestion | null => {
  if (order.kind === "proxy") return WHAT_FOR;
  return isSentBySeller(order) ? WHOSE : null;
};

type Sale = Pick<
  Order,
  "kind" | "japanSale" | "sellerPayoutBdt" | "zemoraFeeBdt" | "sellerFeeRatePct"
>;

/** What seller and service get when an item is sold for more or less; what isn't the seller's is Zemora's. */
export function soldFor(
  order: Sale,
  moreBdt: number,
  share: PriceShare | null | undefined,
): Partial<Pick<Order, "sellerPayoutBdt" | "zemoraFeeBdt">> {
  if (!hasSeller(order)) return {};
  const { sellerPayoutBdt, zemoraFeeBdt, sellerFeeRatePct } = order;
  // The Yen of a lot in Japan stay as they were agreed.
  const isShared = share === "seller" && isSentBySeller(order);
  const sellerBdt = isShared ? roundHalfUp(moreBdt * (1 - sellerFeeRatePct / 100)) : 0;
  return {
    sellerPayoutBdt: sellerPayoutBdt + sellerBdt,
    zemoraFeeBdt: zemoraFeeBdt + moreBdt - sellerBdt,
  };
}
