import { formatTakaRounded, formatYenRounded, roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { codCollectedBdtFor, isSentBySeller, sellerNetPayout } from "../../order/seller-money";
import { isAt, ORDER_STATUSES_TO_SHIP, WITH_COURIER_STATUSES } from "../../order/status";

/** The cash that the seller's courier collects, and the seller's share of it. */
export type CodSummary = { collectBdt: number; earningBdt: number; owedToZemoraBdt: number };

/** Null for an order that is fully paid before shipping. */
export function codSummary(order: Order): CodSummary | null {
  const collectBdt = codCollectedBdtFor(order);
  if (!isCodOrder(order) && collectBdt === 0) return null;
  return {
    collectBdt,
    earningBdt: roundHalfUp(order.sellerPayoutBdt),
    owedToZemoraBdt: Math.max(0, -sellerNetPayout(order)),
  };
}

/** Other orders of the same checkout from the same seller. */
export type ParcelSiblings = {
  /** Orders that can go into the same parcel. */
  toShip: Order[];
  /** Orders that were already shipped. */
  sent: Order[];
};

export function parcelSiblings(order: Order, orders: readonly Order[]): ParcelSiblings {
  const { id, checkoutGroupId, sellerId } = order;
  const isShared = checkoutGroupId !== "" && isSentBySeller(order);
  const others = orders.filter(
    (other) =>
      isShared &&
      other.id !== id &&
      other.checkoutGroupId === checkoutGroupId &&
      other.sellerId === sellerId &&
      isSentBySeller(other),
  );
  return {
    toShip: others.filter((other) => isAt(ORDER_STATUSES_TO_SHIP, other)),
    sent: others.filter((other) => isAt(WITH_COURIER_STATUSES, other)),
  };
}

/** The order with all others in its parcel: one slip and one label are for all of them. */
export function parcelOf(order: Order, orders: readonly Order[]): [Order, ...Order[]] {
  const { toShip, sent } = parcelSiblings(order, orders);
  if (isAt(ORDER_STATUSES_TO_SHIP, order)) return [order, ...toShip];
  const number = order.tracking?.trackingNumber;
  return [order, ...sent.filter(({ tracking }) => number && tracking?.trackingNumber === number)];
}

/** Such as "−৳100" or "+৳20". */
export function signed(amountBdt: number): string {
  const sign = amountBdt < 0 ? "−" : amountBdt > 0 ? "+" : "";
  return sign + formatTakaRounded(Math.abs(amountBdt));
}

/** The total cash for several orders in one parcel. */
export const parcelCashBdt = (orders: readonly Order[]): number =>
  sumOf(orders, codCollectedBdtFor);

/** Sellers in Japan are paid in yen. */
export const earningText = ({ japanSale, sellerPayoutBdt }: Order): string =>
  japanSale ? formatYenRounded(japanSale.sellerNetJpy) : formatTakaRounded(sellerPayoutBdt);

/** Explains what seller and Zemora owe each other after the cash payment. */
export function cashSettlementText({
  collectBdt,
  earningBdt,
  owedToZemoraBdt,
}: CodSummary): string {
  if (earningBdt > collectBdt) {
    return `Zemora pays you the other ${formatTakaRounded(earningBdt - collectBdt)}.`;
  }
  return owedToZemoraBdt > 0
    ? `the Zemora fee of ${formatTakaRounded(owedToZemoraBdt)} is taken from your next payout.`
    : "Zemora takes no fee for this order.";
}
