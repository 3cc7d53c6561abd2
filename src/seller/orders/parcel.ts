import { formatTakaRounded, formatYenRounded, roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { codCollectedBdtFor, sellerNetPayout } from "../../order/seller-money";
import { isAt, ORDER_STATUSES_TO_SHIP, WITH_COURIER_STATUSES } from "../../order/status";

/** Cash that the seller's courier takes from the buyer, and what of it is the seller's. */
export type CodSummary = { collectBdt: number; earningBdt: number; owedToZemoraBdt: number };

/** Null for an order that is paid whole before it is sent. */
export function codSummary(order: Order): CodSummary | null {
  const collectBdt = codCollectedBdtFor(order);
  if (!isCodOrder(order) && collectBdt === 0) return null;
  return {
    collectBdt,
    earningBdt: roundHalfUp(order.sellerPayoutBdt),
    owedToZemoraBdt: Math.max(0, -sellerNetPayout(order)),
  };
}

/** What one buyer has ordered together from one seller, apart from an order itself. */
export type ParcelSiblings = {
  /** Can still go into the same parcel. */
  toShip: Order[];
  /** Has left already. */
  sent: Order[];
};

export function parcelSiblings(order: Order, orders: readonly Order[]): ParcelSiblings {
  const others = orders.filter(
    ({ id, checkoutGroupId }) => id !== order.id && checkoutGroupId === order.checkoutGroupId,
  );
  return {
    toShip: others.filter((other) => isAt(ORDER_STATUSES_TO_SHIP, other)),
    sent: others.filter((other) => isAt(WITH_COURIER_STATUSES, other)),
  };
}

/** "−৳100"; "+৳20" where Zemora pays a part of the price itself. */
export const feeText = (feeBdt: number): string =>
  `${feeBdt < 0 ? "+" : "−"}${formatTakaRounded(Math.abs(feeBdt))}`;

/** The cash for several orders in one parcel. */
export const parcelCashBdt = (orders: readonly Order[]): number =>
  sumOf(orders, codCollectedBdtFor);

/** Whoever sells from Japan is paid there. */
export const earningText = ({ japanSale, sellerPayoutBdt }: Order): string =>
  japanSale ? formatYenRounded(japanSale.sellerNetJpy) : formatTakaRounded(sellerPayoutBdt);

/** How seller and service settle what the cash leaves open. */
export function restAfterCash({ collectBdt, earningBdt, owedToZemoraBdt }: CodSummary): string {
  if (earningBdt > collectBdt) {
    return `Zemora pays you the other ${formatTakaRounded(earningBdt - collectBdt)}.`;
  }
  return owedToZemoraBdt > 0
    ? `the Zemora fee of ${formatTakaRounded(owedToZemoraBdt)} is taken from your next payout.`
    : "Zemora takes no fee for this order.";
}
