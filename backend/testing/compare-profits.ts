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

/** What Zemora keeps of an order according to its journal, before costs; null while that is open. */
function keptBdt(order: Order, lines: readonly JournalLine[]): number | null {
  // The seller's share is settled after delivery, and an open return may reverse everything.
  const isOnWay = isSentBySeller(order) && !isAt(DELIVERED_ORDER_STATUSES, order);
  if (isOnWay || isReturnOpen(order.returnStatus)) return null;
  const depositBdt = order.source === "zem_bid" ? order.discountBdt : 0;
  // Shipping a lot from Japan costs exactly what its winner and its seller pay for it.
  const sellersWayBdt = order.japanSale ? order.sellerPayoutBdt - yenPayoutBdt(order) : 0;
  const wayBdt = order.japanSale ? order.deliveryFeeBdt + sellersWayBdt : 0;
  return gainOf(lines, "zemora") + depositBdt - wayBdt;
}

/** The costs that owners have entered, by order id. */
export const enteredCosts = ({ find }: Pick<Store, "find">): Map<string, RealCosts> =>
  new Map(find({ collection: "taliKhata" }).map(({ id, data }) => [id, REAL_COSTS(data)]));

/** The sum of an order's costs; null if nobody has entered the price in Japan. */
function spentBdt(isJapan: boolean, costs: RealCosts | undefined): number | null {
  const { actualJpy = null, marketRate = null, shippingCostBdt = null } = costs ?? {};
  const { courierCostBdt, paymentChargeBdt, otherCostBdt } = costs ?? {};
  const localBdt = (courierCostBdt ?? 0) + (paymentChargeBdt ?? 0) + (otherCostBdt ?? 0);
  if (!isJapan) return localBdt;
  if (actualJpy === null || marketRate === null || shippingCostBdt === null) return null;
  return Math.round(actualJpy * marketRate) + shippingCostBdt + localBdt;
}

/**
 * Pairs the profit of each order in the ledger with the one in its journal. For an order from Japan
 * without entered costs, both are all that the customer paid.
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

/** Orders whose profit in the ledger differs from the profit in their journal. */
export const differingProfits = (...compared: Parameters<typeof compareProfits>) =>
  compareProfits(...compared).filter(({ ledger, journal }) => ledger !== journal);
