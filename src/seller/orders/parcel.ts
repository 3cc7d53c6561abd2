import { groupBy } from "../../lib/group-by";
import { formatTakaRounded, formatYenRounded, roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
import { oldestFirst } from "../../lib/time";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { codCollectedBdtFor, isSentBySeller, sellerNetPayout } from "../../order/seller-money";
import {
  isAt,
  ORDER_STATUSES,
  ORDER_STATUSES_TO_SHIP,
  SHIPPED_ORDER_STATUSES,
  WITH_COURIER_STATUSES,
} from "../../order/status";

/**
 * Orders that travel together. Orders of one checkout are packed and shipped as one parcel, because the
 * buyer pays delivery once.
 */
export type Parcel = readonly [Order, ...Order[]];

/** The same for all orders of a parcel. */
function parcelKey(order: Order): string {
  const { id, checkoutGroupId, sellerId, tracking } = order;
  if (!checkoutGroupId || !isSentBySeller(order)) return id;
  const parcel = `${checkoutGroupId} ${sellerId}`;
  if (isAt(ORDER_STATUSES_TO_SHIP, order)) return parcel;
  const number = isAt(SHIPPED_ORDER_STATUSES, order) && tracking?.trackingNumber;
  return number ? `${parcel} ${number}` : id;
}

/** Groups a seller's orders by parcel. */
export const parcelsOf = (orders: readonly Order[]): Parcel[] =>
  [...groupBy(orders, parcelKey).values()].map((parcel) => parcel.sort(oldestFirst));

/** The order that the seller has to continue with first. */
export const leastAdvanced = ([first, ...others]: Parcel): Order =>
  others.reduce(
    (least, order) =>
      ORDER_STATUSES.indexOf(order.status) < ORDER_STATUSES.indexOf(least.status) ? order : least,
    first,
  );

/** The order with all others in its parcel: one slip and one label are for all of them. */
export const parcelOf = (order: Order, orders: readonly Order[]): Parcel => [
  order,
  ...orders.filter((other) => other.id !== order.id && parcelKey(other) === parcelKey(order)),
];

/** Orders of the same checkout that have already left, possibly in a parcel with this one. */
export const sentBefore = (order: Order, orders: readonly Order[]): Order[] =>
  orders.filter(
    (other) =>
      order.checkoutGroupId !== "" &&
      other.checkoutGroupId === order.checkoutGroupId &&
      other.sellerId === order.sellerId &&
      isSentBySeller(other) &&
      isAt(WITH_COURIER_STATUSES, other),
  );

/** The cash that the seller's courier collects, and the seller's share of it. */
export type CodSummary = { collectBdt: number; earningBdt: number; owedToZemoraBdt: number };

/** Null for a parcel that is fully paid before shipping. */
export function codSummary(...parcel: Parcel): CodSummary | null {
  const collectBdt = sumOf(parcel, codCollectedBdtFor);
  if (!parcel.some(isCodOrder) && collectBdt === 0) return null;
  return {
    collectBdt,
    earningBdt: sumOf(parcel, ({ sellerPayoutBdt }) => roundHalfUp(sellerPayoutBdt)),
    owedToZemoraBdt: Math.max(0, -sumOf(parcel, sellerNetPayout)),
  };
}

/** Such as "−৳100" or "+৳20". */
export function signed(amountBdt: number): string {
  const sign = amountBdt < 0 ? "−" : amountBdt > 0 ? "+" : "";
  return sign + formatTakaRounded(Math.abs(amountBdt));
}

/** Sellers in Japan are paid in yen. */
export const earningText = (...parcel: Parcel): string =>
  parcel[0].japanSale
    ? formatYenRounded(parcel[0].japanSale.sellerNetJpy)
    : formatTakaRounded(sumOf(parcel, ({ sellerPayoutBdt }) => sellerPayoutBdt));

/** Explains what seller and Zemora owe each other after the cash payment. */
export function cashSettlementText({
  collectBdt,
  earningBdt,
  owedToZemoraBdt,
}: CodSummary): Bilingual {
  if (earningBdt > collectBdt) {
    const rest = formatTakaRounded(earningBdt - collectBdt);
    return { en: `Zemora pays you the other ${rest}.`, bn: `বাকি ${rest} Zemora আপনাকে দেবে।` };
  }
  const fee = formatTakaRounded(owedToZemoraBdt);
  return owedToZemoraBdt > 0
    ? {
        en: `the Zemora fee of ${fee} is taken from your next payout.`,
        bn: `Zemora-র ফি ${fee} আপনার পরের পেআউট থেকে কাটা হবে।`,
      }
    : {
        en: "Zemora takes no fee for this order.",
        bn: "এই অর্ডারে Zemora কোনো ফি নিচ্ছে না।",
      };
}
