/*
 * Condenses all orders, balances, profiles, products and lots into one object of totals and
 * counts. Money figures and the top sellers come from paid orders only, whereas the counts by
 * status cover every record given.
 */
import type { PROFILE } from "../account/profile";
import { sumOf } from "../lib/numbers";
import type { ReadBy } from "../lib/record-table";
import type { Order } from "../order/order";
import { isAt, PAID_ORDER_STATUSES } from "../order/status";
import { orderTotals, topSellers } from "./order-totals";
import { computeOutstandingPayouts, type SellerBalance } from "./seller-balance";

type Stated = { status: string };

type Market = {
  orders: readonly Order[];
  balances: readonly SellerBalance[];
  profiles: readonly ReadBy<typeof PROFILE>[];
  products: readonly Stated[];
  lots: readonly Stated[];
};

/**
 * A status that no row has is absent from the result, not 0: two "live" rows and one "sold" row
 * give { live: 2, sold: 1 }.
 */
function countByStatus(rows: readonly Stated[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const { status } of rows) counts[status] = (counts[status] ?? 0) + 1;
  return counts;
}

/** The figures of the whole business since its beginning. Revenue counts confirmed payments. */
export function marketFigures({ orders, balances, profiles, products, lots }: Market) {
  const paid = orders.filter((order) => isAt(PAID_ORDER_STATUSES, order));
  // Serves both the total owed and the ranking of sellers, so the two agree.
  const owed = computeOutstandingPayouts(balances);
  return {
    paid: orderTotals(paid),
    ofShop: orderTotals(paid.filter(({ kind }) => kind === "shop")),
    ofAuction: orderTotals(paid.filter(({ kind }) => kind === "auction")),
    owedBdt: sumOf(owed, ({ outstandingBdt }) => outstandingBdt),
    topSellers: topSellers(paid, owed),
    accounts: profiles.length,
    sellers: profiles.filter(({ isSellerApproved }) => isSellerApproved).length,
    applying: profiles.filter(({ sellerApplicationStatus: its }) => its === "pending").length,
    /** The number of records with each status. */
    orders: countByStatus(orders),
    products: countByStatus(products),
    lots: countByStatus(lots),
  };
}

/**
 * Taken from the function itself, so a figure added there also reaches the type of the staff's
 * marketFigures operation.
 */
export type MarketFigures = ReturnType<typeof marketFigures>;
