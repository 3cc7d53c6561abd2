import { REAL_COSTS, type RealCosts } from "../../src/order/costs";
import type { Order } from "../../src/order/order";
import { gainOf, type JournalLine } from "../../src/order/order-journal";
import { isReturnOpen } from "../../src/order/return-request";
import { isSentBySeller, yenPayoutBdt } from "../../src/order/seller-money";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../src/order/status";
import type { Store } from "../store";

type LedgerRow = {
  id: string;
  title: string;
  type: "japan" | "commission";
  counted: boolean;
  customerPaid: number;
  profit: number | null;
};

/** What an order leaves with Zemora by its journal, before it has cost anything; null while nobody can tell. */
function keptBdt(order: Order, lines: readonly JournalLine[]): number | null {
  // A seller's share is settled once the parcel has come, and an open return may take all back.
  const isOnWay = isSentBySeller(order) && !isAt(DELIVERED_ORDER_STATUSES, order);
  if (isOnWay || isReturnOpen(order.returnStatus)) return null;
  const depositBdt = order.source === "zem_bid" ? order.discountBdt : 0;
  // The way of a lot from Japan costs what winner and seller pay for it.
  const sellersWayBdt = order.japanSale ? order.sellerPayoutBdt - yenPayoutBdt(order) : 0;
  const wayBdt = order.japanSale ? order.deliveryFeeBdt + sellersWayBdt : 0;
  return gainOf(lines, "zemora") + depositBdt - wayBdt;
}

/** What the owners have entered of each order, by its id. */
export const enteredCosts = ({ find }: Pick<Store, "find">): Map<string, RealCosts> =>
  new Map(find({ collection: "taliKhata" }).map(({ id, data }) => [id, REAL_COSTS(data)]));

/** All that was spent for an order; null where nobody has said what its item has cost in Japan. */
function spentBdt(isJapan: boolean, costs: RealCosts | undefined): number | null {
  const { actualJpy = null, marketRate = null, shippingCostBdt = null } = costs ?? {};
  const { courierCostBdt, paymentChargeBdt, otherCostBdt } = costs ?? {};
  const localBdt = (courierCostBdt ?? 0) + (paymentChargeBdt ?? 0) + (otherCostBdt ?? 0);
  if (!isJapan) return localBdt;
  if (actualJpy === null || marketRate === null || shippingCostBdt === null) return null;
  return Math.round(actualJpy * marketRate) + shippingCostBdt + localBdt;
}

/**
 * What the ledger and the journals say that orders have left with Zemora. Of an order from Japan whose costs
 * nobody has entered, that is all that was paid for it.
 */
export function compareProfits(
  rows: readonly LedgerRow[],
  orders: readonly Order[],
  linesOf: (order: Order) => readonly JournalLine[],
  costs: ReadonlyMap<string, RealCosts> = new Map(),
) {
  const orderOf = new Map(orders.map((order) => [order.id, order]));
  return rows.flatMap((row) => {
    const order = row.counted && orderOf.get(row.id);
    const kept = order ? keptBdt(order, linesOf(order)) : null;
    if (!order || kept === null) return [];
    const spent = spentBdt(row.type === "japan", costs.get(row.id));
    const [ledger, journal] =
      spent === null ? [row.customerPaid, kept] : [row.profit, kept - spent];
    return [{ id: order.id, title: row.title, ledger, journal, hasCosts: spent !== null }];
  });
}

/** The orders of which the ledger tells another profit than their journals leave with Zemora. */
export const differingProfits = (...compared: Parameters<typeof compareProfits>) =>
  compareProfits(...compared).filter(({ ledger, journal }) => ledger !== journal);
