import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import {
  flag,
  list,
  number,
  type ReadBy,
  record,
  text,
  texts,
  time,
  word,
} from "../lib/record-table";
import { DAY_MS, oldestFirst } from "../lib/time";
import type { Order } from "../order/order";
import { orderMoney } from "../order/order-money";
import { orderRef } from "../order/order-ref";
import { deliveredAtOf } from "../order/order-stage";
import { isReturnOpen } from "../order/return-request";
import { hasSeller } from "../order/seller-money";
import { DELIVERED_ORDER_STATUSES, ENDED_ORDER_STATUSES, isAt } from "../order/status";
import type { PayoutMethod } from "./account";
import type { AffiliateEarning } from "./earnings";
import type { AffiliatePayout } from "./payouts";

const taka = number();

/**
 * What an affiliate earns by an order, `affiliateEarnings/{order's id}`, on the terms of the day on which
 * it was placed. What has become of it follows from the order and from the payouts.
 */
export const COMMISSION = record({
  affiliateUid: text(),
  code: text(),
  buyerId: text(),
  linkId: text(),
  tag: text(),
  productKey: text(),
  title: text(),
  categoryKey: text(),
  categoryLabel: text(),
  baseBdt: taka,
  ratePct: number(),
  commissionBdt: taka,
  capped: flag,
  /** Known once the order has come to its buyer. */
  bonusBdt: taka,
  holdDays: number(),
  createdAt: time,
});

export type AffiliateCommission = ReadBy<typeof COMMISSION> & { id: string };

/** Money that an affiliate has asked for, `affiliatePayouts/{id}`. */
export const AFFILIATE_PAYOUT = record({
  affiliateUid: text(),
  amountBdt: taka,
  method: word<PayoutMethod>(),
  bkash: text(),
  trxId: text(),
  reason: text(),
  status: word<AffiliatePayout["status"]>(),
  /** The orders whose commissions it pays, and how much of each; below 0 for one that came back. */
  orderIds: texts,
  orderBdt: list(taka),
  createdAt: time,
  doneAt: time,
});

export type StoredPayout = ReadBy<typeof AFFILIATE_PAYOUT> & { id: string };

type Settled = { amountBdt: number; status: "requested" | "paid" };

/** What the payouts have brought of each order, and where the last of them is. */
function settledBy(payouts: readonly StoredPayout[]): ReadonlyMap<string, Settled> {
  const settled = new Map<string, Settled>();
  for (const { status, orderIds, orderBdt } of payouts.toSorted(oldestFirst)) {
    if (status === "rejected") continue;
    for (const [at, id] of orderIds.entries()) {
      const amountBdt = (settled.get(id)?.amountBdt ?? 0) + (orderBdt[at] ?? 0);
      settled.set(id, { amountBdt, status });
    }
  }
  return settled;
}

type Stage = { status: "open" | "pending" | "payable" | "cancelled"; payableAtMs: number };

/** Nothing is paid for an order that may still come back. */
function stageOf({ holdDays }: AffiliateCommission, order: Order | null, now: number): Stage {
  if (!order || isAt(ENDED_ORDER_STATUSES, order)) return { status: "cancelled", payableAtMs: 0 };
  if (!isAt(DELIVERED_ORDER_STATUSES, order)) return { status: "open", payableAtMs: 0 };
  if (isReturnOpen(order.returnStatus)) return { status: "pending", payableAtMs: 0 };
  const payableAtMs = (deliveredAtOf(order) || order.updatedAt) + holdDays * DAY_MS;
  return { status: now < payableAtMs ? "pending" : "payable", payableAtMs };
}

/** The price of the goods that the buyer has kept. Money that was sent twice goes back without a loss. */
function keptBaseBdt({ baseBdt }: AffiliateCommission, order: Order | null): number {
  // What goes back for a parcel from Japan is mostly for its weight.
  if (!order || !hasSeller(order)) return baseBdt;
  const { paidBdt, refundableBdt } = orderMoney(order);
  const backBdt = Math.min(order.refundedBdt, Math.max(0, paidBdt - refundableBdt));
  return Math.max(0, baseBdt - backBdt);
}

export type EarnedCommission = {
  earning: AffiliateEarning;
  /** What it is worth now, less what payouts have brought of it: below 0 for one that came back since. */
  restBdt: number;
  /** The rest belongs into the next payout. */
  isReady: boolean;
};

/** What has become of an affiliate's commissions. Each comes with its order, null for one that is gone. */
export function earnedCommissions(
  commissions: readonly { commission: AffiliateCommission; order: Order | null }[],
  payouts: readonly StoredPayout[],
  now: number,
): EarnedCommission[] {
  const settled = settledBy(payouts);
  return commissions.map(({ commission, order }) => {
    const { id, bonusBdt, createdAt } = commission;
    const { status, payableAtMs } = stageOf(commission, order, now);
    const isCancelled = status === "cancelled";
    const before = settled.get(id);
    // An order that came back as a whole shows what it would have brought.
    const baseBdt = isCancelled ? commission.baseBdt : keptBaseBdt(commission, order);
    const keptPart = baseBdt === commission.baseBdt ? 1 : baseBdt / commission.baseBdt;
    const amountBdt = roundHalfUp(commission.commissionBdt * keptPart) + bonusBdt;
    return {
      earning: {
        id,
        orderRef: orderRef(id),
        productKey: commission.productKey,
        title: commission.title,
        categoryKey: commission.categoryKey,
        categoryLabel: commission.categoryLabel,
        status: isCancelled ? status : (before?.status ?? status),
        baseBdt,
        ratePct: commission.ratePct,
        amountBdt,
        bonusBdt,
        capped: commission.capped,
        payableAtMs,
        createdAtMs: createdAt,
        linkId: commission.linkId,
        tag: commission.tag,
      },
      restBdt: (isCancelled ? 0 : amountBdt) - (before?.amountBdt ?? 0),
      isReady: isCancelled || status === "payable",
    };
  });
}

/** What an affiliate has earned in all, by where it is. */
export function affiliateBalance(
  earned: readonly EarnedCommission[],
  payouts: readonly StoredPayout[],
) {
  const restOf = (ready: boolean) =>
    sumOf(earned, ({ isReady, restBdt }) => (isReady === ready ? restBdt : 0));
  const sentAs = (wanted: StoredPayout["status"]) =>
    sumOf(payouts, ({ status, amountBdt }) => (status === wanted ? amountBdt : 0));
  return {
    pendingBdt: restOf(false),
    payableBdt: restOf(true),
    requestedBdt: sentAs("requested"),
    paidBdt: sentAs("paid"),
  };
}
