/*
 * Reads commissions and payouts and combines them into an affiliate's account. Rows become typed
 * records with their id, each commission is paired with its order, and the earned amounts and the
 * balance are worked out from these at a given time. One entry point loads a single affiliate, the
 * other loads both collections for many lookups, and both end in accountOf, so they calculate
 * alike.
 */
import {
  AFFILIATE_PAYOUT,
  type AffiliateCommission,
  affiliateBalance,
  COMMISSION,
  type EarnedCommission,
  earnedCommissions,
  type StoredPayout,
} from "../../../src/affiliate/commission";
import { groupBy } from "../../../src/lib/group-by";
import { newestFirst } from "../../../src/lib/time";
import type { Store, StoredRow } from "../../store";
import { storedOrder } from "../order/stored-orders";

type Read = Pick<Store, "get" | "find">;

const EARNINGS = "affiliateEarnings";
export const AFFILIATE_PAYOUTS = "affiliatePayouts";

/**
 * A commission is stored under its order's id, so an order can have at most one. accountOf relies
 * on this when it uses a commission's id to find the order.
 */
export const earningPath = (orderId: string): string => `${EARNINGS}/${orderId}`;
export const payoutPath = (id: string): string => `${AFFILIATE_PAYOUTS}/${id}`;

const toCommission = ({ id, data }: Pick<StoredRow, "id" | "data">): AffiliateCommission => ({
  ...COMMISSION(data),
  id,
});

const toPayout = ({ id, data }: Pick<StoredRow, "id" | "data">): StoredPayout => ({
  ...AFFILIATE_PAYOUT(data),
  id,
});

export function storedCommission(
  { get }: Pick<Store, "get">,
  orderId: string,
): AffiliateCommission | null {
  const data = get(earningPath(orderId));
  return data && toCommission({ id: orderId, data });
}

export function storedPayout({ get }: Pick<Store, "get">, id: string): StoredPayout | null {
  // An empty id, for example from a missing parameter, gives null without a read.
  const data = id ? get(payoutPath(id)) : null;
  return data && toPayout({ id, data });
}

export type AffiliateRecord = {
  earned: EarnedCommission[];
  payouts: StoredPayout[];
  balance: ReturnType<typeof affiliateBalance>;
};

const accountOf = (
  { get }: Pick<Store, "get">,
  commissions: readonly AffiliateCommission[],
  payouts: readonly StoredPayout[],
  now: number,
): AffiliateRecord => {
  // toSorted copies the list, so the caller's readonly list keeps its order. Each commission costs
  // one read of its order.
  const withOrders = commissions
    .toSorted(newestFirst)
    .map((commission) => ({ commission, order: storedOrder({ get }, commission.id) }));
  // This must come before the balance, which is calculated from the earned list and not from the
  // raw commissions.
  const earned = earnedCommissions(withOrders, payouts, now);
  return {
    earned,
    payouts: payouts.toSorted(newestFirst),
    balance: affiliateBalance(earned, payouts),
  };
};

/** An affiliate's earnings and payouts, newest first. */
export function affiliateAccount({ get, find }: Read, uid: string, now: number): AffiliateRecord {
  // Commissions and payouts both name their owner in affiliateUid, so one query shape serves both
  // collections.
  const own = (collection: string) =>
    find({ collection, where: [{ field: "affiliateUid", op: "==", value: uid }] });
  return accountOf(
    { get },
    own(EARNINGS).map(toCommission),
    own(AFFILIATE_PAYOUTS).map(toPayout),
    now,
  );
}

/** The same for all affiliates, with a single read. */
export function affiliateAccounts(
  { get, find }: Read,
  now: number,
): (uid: string) => AffiliateRecord {
  const ownerOf = ({ affiliateUid }: { affiliateUid: string }) => affiliateUid;
  // Both collections are read once, here. The returned function keeps using these groups and the
  // same now, so rows written later don't appear in it; orders are still read when it is called.
  const commissions = groupBy(find({ collection: EARNINGS }).map(toCommission), ownerOf);
  const payouts = groupBy(find({ collection: AFFILIATE_PAYOUTS }).map(toPayout), ownerOf);
  // An affiliate without commissions or payouts gets empty lists instead of an error.
  return (uid) => accountOf({ get }, commissions.get(uid) ?? [], payouts.get(uid) ?? [], now);
}
