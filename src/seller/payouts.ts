import { collection } from "firebase/firestore";
import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import { documentOf, number, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { newestFirst } from "../lib/time";
import type { Order } from "../order/order";
import { payableSellerOrders, sellerNetPayout } from "../order/seller-money";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

/** What Zemora has paid a seller, `v4Payouts/{id}`; below 0 for fees that the seller has paid. */
const PAYOUT = record({ sellerId: text(), amountBdt: number(), orderIds: texts, createdAt: time });

export type SellerPayout = ReadBy<typeof PAYOUT> & { id: string };

/** Every payout, newest first, for staff. */
export const useAdminAllV4Payouts = (listening = true): LiveList<SellerPayout> =>
  useLiveQuery(listening && collection(db, "v4Payouts"), documentOf(PAYOUT), {
    tag: "[v4 payouts] useAdminAllV4Payouts failed:",
    sort: newestFirst,
  });

export type SellerOutstanding = {
  sellerId: string;
  unpaidOrders: Order[];
  /** Earnings less the fees that the seller owes. */
  outstandingBdt: number;
  earnedBdt: number;
  codFeesOwedBdt: number;
};

/** The sellers whom Zemora owes money, the largest sum first. Lots sold from Japan are settled there. */
export function computeOutstandingPayouts(
  orders: readonly Order[],
  payouts: readonly Pick<SellerPayout, "sellerId" | "orderIds">[],
): SellerOutstanding[] {
  const payoutsOf = groupBy(payouts, ({ sellerId }) => sellerId);
  const here = orders.filter(({ japanSale }) => !japanSale);
  return [...groupBy(here, ({ sellerId }) => sellerId)]
    .map(([sellerId, own]) => {
      const settled = new Set(payoutsOf.get(sellerId)?.flatMap(({ orderIds }) => orderIds));
      const unpaidOrders = payableSellerOrders(own, settled);
      const earnedBdt = sumOf(unpaidOrders, (order) => Math.max(0, sellerNetPayout(order)));
      const codFeesOwedBdt = sumOf(unpaidOrders, (order) => Math.max(0, -sellerNetPayout(order)));
      const outstandingBdt = earnedBdt - codFeesOwedBdt;
      return { sellerId, unpaidOrders, outstandingBdt, earnedBdt, codFeesOwedBdt };
    })
    .filter(({ outstandingBdt }) => outstandingBdt > 0)
    .sort((a, b) => b.outstandingBdt - a.outstandingBdt);
}
