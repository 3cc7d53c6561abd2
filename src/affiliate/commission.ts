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
 * An affiliate's commission for an order, `affiliateEarnings/{orderId}`, with the terms of the
 * order's date. Its current state is calculated from the order and the payouts.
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
  /** Known after the delivery. */
  bonusBdt: taka,
  holdDays: number(),
  createdAt: time,
});

export type AffiliateCommission = ReadBy<typeof COMMISSION> & { id: string };

/** An affiliate's withdrawal, `affiliatePayouts/{id}`. */
export const AFFILIATE_PAYOUT = record({
  affiliateUid: text(),
  amountBdt: taka,
  method: word<PayoutMethod>(),
  bkash: text(),
  trxId: text(),
  reason: text(),
  status: word<AffiliatePayout["status"]>(),
  /** The orders whose commissions it pays, with the sum of each; below 0 for a returned order. */
  orderIds: texts,
  orderBdt: list(taka),
  createdAt: time,
  doneAt: time,
});

export type StoredPayout = ReadBy<typeof AFFILIATE_PAYOUT> & { id: string };

type Settled = { amountBdt: number; status: "requested" | "paid" };

/** The sum that payouts settled for each order, and the status of the latest payout. */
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

/** A commission is only paid when its order can no longer be returned. */
function stageOf({ holdDays }: AffiliateCommission, order: Order | null, now: number): Stage {
  if (!order || isAt(ENDED_ORDER_STATUSES, order)) return { status: "cancelled", payableAtMs: 0 };
  if (!isAt(DELIVERED_ORDER_STATUSES, order)) return { status: "open", payableAtMs: 0 };
  if (isReturnOpen(order.returnStatus)) return { status: "pending", payableAtMs: 0 };
  const payableAtMs = (deliveredAtOf(order) || order.updatedAt) + holdDays * DAY_MS;
  return { status: now < payableAtMs ? "pending" : "payable", payableAtMs };
}

/** The price of the goods that the buyer kept. Refunds of overpayments don't reduce it. */
function keptBaseBdt({ baseBdt }: AffiliateCommission, order: Order | null): number {
  // Refunds for parcels from Japan are mostly for their weight.
  if (!order || !hasSeller(order)) return baseBdt;
  const { paidBdt, refundableBdt } = orderMoney(order);
  const backBdt = Math.min(order.refundedBdt, Math.max(0, paidBdt - refundableBdt));
  return Math.max(0, baseBdt - backBdt);
}

export type EarnedCommission = {
  earning: AffiliateEarning;
  /**
   * The current commission minus what payouts settled; below 0 if the order was returned since.
   */
  restBdt: number;
  /** The remaining sum is due with the next payout. */
  isReady: boolean;
};

/**
 * The current state of an affiliate's commissions. Each comes with its order, or null if that was
 * deleted.
 */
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
    // A fully returned order shows its original commission.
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

/** An affiliate's total earnings by state. */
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
