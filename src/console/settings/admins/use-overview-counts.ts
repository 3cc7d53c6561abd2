import { useMemo } from "react";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { computeOutstandingPayouts, useAdminAllV4Payouts } from "../../../seller/payouts";
import { useAdminPublishedSellerStoreCount } from "../../../seller/published-stores";
import type { AdminUser } from "../../../staff/records";
import { useConsoleWork } from "../../frame/console-work";
import type { OverviewCounts } from "./overview-tiles";

const worksInMarketplace = ({ status, permissions }: AdminUser): boolean =>
  status === "active" && (permissions.marketplace ?? "none") !== "none";

/** What waits in the marketplace, and who works there. */
export function useOverviewCounts(subAdmins: readonly AdminUser[]): OverviewCounts {
  const { orders, proxyRequests, lots, sellers, stores } = useConsoleWork().work;
  const payouts = useAdminAllV4Payouts().rows;
  const published = useAdminPublishedSellerStoreCount();
  const ofOrders = useMemo(
    () => ({
      orders: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)).length,
      owed: computeOutstandingPayouts(orders, payouts).length,
    }),
    [orders, payouts],
  );
  return {
    ...ofOrders,
    proxy: proxyRequests.filter(({ status }) => status === "pending_review").length,
    lots: lots.length,
    sellers: sellers.length,
    stores: stores.length,
    published,
    members: subAdmins.filter(worksInMarketplace).length,
  };
}
