import { collection } from "firebase/firestore";
import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import { documentOf, number, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { newestFirst } from "../lib/time";
import type { Order } from "../order/order";
import {
  isSentBySeller,
  payableSellerOrders,
  sellerDueBdt,
  settlementsOf,
} from "../order/seller-money";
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
  /** Earnings less what the seller owes. */
  outstandingBdt: number;
  earnedBdt: number;
  /** Fees of cash orders, and cash that belongs to the service or its buyers. */
  codFeesOwedBdt: number;
};

/** The sellers whom Zemora owes money, the largest sum first. Lots sold from Japan are settled there. */
export function computeOutstandingPayouts(
  orders: readonly Order[],
  payouts: readonly Pick<SellerPayout, "orderIds" | "createdAt">[],
): SellerOutstanding[] {
  const settlements = settlementsOf(payouts);
  const unsettled = payableSellerOrders(orders.filter(isSentBySeller), settlements);
  return [...groupBy(unsettled, ({ sellerId }) => sellerId)]
    .map(([sellerId, unpaidOrders]) => {
      const dues = unpaidOrders.map((order) => sellerDueBdt(order, settlements));
      const earnedBdt = sumOf(dues, (due) => Math.max(0, due));
      const codFeesOwedBdt = sumOf(dues, (due) => Math.max(0, -due));
      const outstandingBdt = earnedBdt - codFeesOwedBdt;
      return { sellerId, unpaidOrders, outstandingBdt, earnedBdt, codFeesOwedBdt };
    })
    .filter(({ outstandingBdt }) => outstandingBdt > 0)
    .sort((a, b) => b.outstandingBdt - a.outstandingBdt);
}
