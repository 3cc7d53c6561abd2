import { sumOf } from "../../../lib/numbers";
import { orderRef } from "../../../order/order-ref";
import {
  buyPriceJpy,
  isInBuyQueue,
  isWonLot,
  type JapanBuyRow,
  trxIdOf,
} from "../../../proxy/buy-row";
import { queueSearch } from "../../../staff/kit/queue-search";

/**
 * "left" is for orders that have been weighed or cancelled while staff were working on them here.
 */
export type ToBuyStage = "approve" | "buy" | "way" | "weigh" | "left";

export function toBuyStage({ order }: JapanBuyRow): ToBuyStage {
  if (!isInBuyQueue(order)) return "left";
  if (order.status !== "confirmed") return order.japanArrivedAt > 0 ? "weigh" : "way";
  return order.purchaseApproval?.by || isWonLot(order) ? "buy" : "approve";
}

/** True if the item can't be bought for the price that the customer paid. */
export const isPriceProblem = ({ order: { status, japanBuy } }: JapanBuyRow): boolean =>
  status === "confirmed" && ["sold_out", "price_up"].includes(japanBuy?.check ?? "");

type Filter = { label: string; has: (row: JapanBuyRow) => boolean };

const at = (stage: ToBuyStage) => (row: JapanBuyRow) => toBuyStage(row) === stage;

const FILTERS = {
  tobuy: { label: "To buy", has: ({ order }) => order.status === "confirmed" },
  approve: { label: "Needs approval", has: at("approve") },
  buy: { label: "Buy now", has: at("buy") },
  problem: { label: "Price up / sold out", has: isPriceProblem },
  way: { label: "On the way", has: at("way") },
  weigh: { label: "Weigh", has: at("weigh") },
  /** Shows a list of its own, so no order matches. */
  jp: { label: "Japan sellers", has: () => false },
  all: { label: "All", has: (row) => !at("left")(row) },
} satisfies Record<string, Filter>;

export type ToBuyFilter = keyof typeof FILTERS;

export const TO_BUY_FILTERS = Object.keys(FILTERS) as ToBuyFilter[];

const matchesToBuyFilter = (row: JapanBuyRow, filter: ToBuyFilter): boolean =>
  FILTERS[filter].has(row);

type ToBuyCounts = Record<ToBuyFilter, number>;

export const countToBuy = (rows: readonly JapanBuyRow[], sellerParcels: number): ToBuyCounts => ({
  ...(Object.fromEntries(
    TO_BUY_FILTERS.map((key) => [key, rows.filter(FILTERS[key].has).length]),
  ) as ToBuyCounts),
  jp: sellerParcels,
});

export const toBuyTabs = (counts: ToBuyCounts) =>
  TO_BUY_FILTERS.map((key) => ({ key, label: FILTERS[key].label, count: counts[key] }));

type Sort = { label: string; by: (a: JapanBuyRow, b: JapanBuyRow) => number };

const SORTS = {
  oldest: {
    label: "Paid longest ago first",
    by: (a, b) => a.order.createdAt - b.order.createdAt,
  },
  newest: { label: "Newest first", by: (a, b) => b.order.createdAt - a.order.createdAt },
  yen: { label: "Most expensive first", by: (a, b) => buyPriceJpy(b) - buyPriceJpy(a) },
} satisfies Record<string, Sort>;

export type ToBuySort = keyof typeof SORTS;

export const TO_BUY_SORTS = Object.entries(SORTS).map(([key, { label }]) => ({
  key: key as ToBuySort,
  label,
}));

export const toBuySearch = queueSearch(({ order, request }: JapanBuyRow) => {
  const { id, itemTitle, buyerName, buyerPhone, japanTracking } = order;
  const parcel = japanTracking?.number ?? "";
  return {
    texts: [
      id,
      orderRef(id),
      itemTitle,
      buyerName,
      request?.marketplace ?? "",
      parcel,
      trxIdOf(order),
    ],
    numbers: [buyerPhone, parcel],
  };
});

type Choice = {
  filter: ToBuyFilter;
  sort: ToBuySort;
  search: string;
  /**
   * Orders that stay in the list although they no longer match the filter, because staff are
   * working on them.
   */
  held?: ReadonlySet<string>;
};

export function findToBuy(
  rows: readonly JapanBuyRow[],
  { filter, sort, search, held }: Choice,
): JapanBuyRow[] {
  const isFound = toBuySearch.matcher(search);
  return rows
    .filter((row) => (matchesToBuyFilter(row, filter) || held?.has(row.id)) && isFound(row))
    .sort(SORTS[sort].by);
}

/** When the order became ready to buy. */
export const buyableSince = ({ order }: JapanBuyRow): number =>
  order.purchaseApproval?.at || order.createdAt;

/** Total cost of the orders that can be bought now; null if there are none. */
export function sumPurchases(rows: readonly JapanBuyRow[]) {
  const toBuy = rows.filter(at("buy"));
  if (toBuy.length === 0) return null;
  return {
    count: toBuy.length,
    sumJpy: sumOf(toBuy, buyPriceJpy),
    oldestAt: Math.min(...toBuy.map(buyableSince)),
  };
}
