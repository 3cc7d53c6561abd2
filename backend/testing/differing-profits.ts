import type { Order } from "../../src/order/order";
import { type BookLine, gainOf } from "../../src/order/order-book";
import { isReturnOpen } from "../../src/order/return-request";
import { isSentBySeller } from "../../src/order/seller-money";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../src/order/status";

type LedgerRow = {
  id: string;
  title: string;
  type: "japan" | "commission";
  counted: boolean;
  customerPaid: number;
  profit: number | null;
};

/** The orders of which the ledger tells another profit than their books leave with Zemora. */
export function differingProfits(
  rows: readonly LedgerRow[],
  orders: readonly Order[],
  linesOf: (order: Order) => readonly BookLine[],
) {
  const orderOf = new Map(orders.map((order) => [order.id, order]));
  return rows.flatMap((row) => {
    const order = row.counted && orderOf.get(row.id);
    // A seller's share is settled once the parcel has come, and an open return may take all back.
    if (!order || isReturnOpen(order.returnStatus) || order.japanSale) return [];
    if (isSentBySeller(order) && !isAt(DELIVERED_ORDER_STATUSES, order)) return [];
    const depositBdt = order.source === "zem_bid" ? order.discountBdt : 0;
    const book = gainOf(linesOf(order), "zemora") + depositBdt;
    const ledger = row.type === "japan" ? row.customerPaid : row.profit;
    return ledger === book ? [] : [{ id: order.id, title: row.title, ledger, book }];
  });
}
