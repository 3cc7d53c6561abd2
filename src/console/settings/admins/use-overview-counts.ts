/*
 * Turns live lists into the numbers shown for the marketplace. The console's shared work lists
 * come from one hook, payouts and published stores from two more, and the team list from the
 * caller. The result is all or nothing: as long as one source is still loading, or payouts have
 * failed, the caller gets null and not a partial count.
 */
import { useMemo } from "react";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import type { LiveList } from "../../../platform/live";
import { useSellerBalances } from "../../../seller/live-payouts";
import { useAdminPublishedSellerStores } from "../../../seller/review-stores";
import { computeOutstandingPayouts } from "../../../seller/seller-balance";
import type { AdminUser } from "../../../staff/records";
import { useConsoleWork } from "../../frame/console-work";
import { isSubAdmin } from "../team/members/SubAdmins";
import type { OverviewCounts } from "./overview-tiles";

/**
 * An active member whose permissions have no marketplace entry counts as "none" and is left out.
 */
const worksInMarketplace = ({ status, permissions }: AdminUser): boolean =>
  status === "active" && (permissions.marketplace ?? "none") !== "none";

/** What waits in the marketplace, and who works there; null until all of it has come. */
export function useOverviewCounts(members: LiveList<AdminUser>): OverviewCounts | null {
  // All hooks run before the first return below, because React needs the same hooks in the same
  // order on each render.
  const { work, loading } = useConsoleWork();
  const { payments: orders, proxy, lots, sellers, stores } = work;
  const payouts = useSellerBalances();
  const published = useAdminPublishedSellerStores();
  const ofOrders = useMemo(
    () => ({
      orders: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)).length,
      owed: computeOutstandingPayouts(payouts.balances).length,
    }),
    [orders, payouts.balances],
  );
  // What is owed can't be told without every payout.
  if (loading || payouts.failed) return null;
  if ([members, payouts, published].some((list) => list.loading)) return null;
  return {
    ...ofOrders,
    proxy: proxy.filter(({ status }) => status === "pending_review").length,
    lots: lots.length,
    sellers: sellers.length,
    stores: stores.length,
    published: published.rows.length,
    members: members.rows.filter(isSubAdmin).filter(worksInMarketplace).length,
  };
}
