/*
 * Shows how much work waits in each part of the marketplace, with a link to the place where it is
 * done. The counts combine the console's shared work, seller balances, published stores and the
 * members passed in. A separate read of one order decides whether they may be shown: until it
 * answers the tiles show dots, and if it fails they all show an error.
 */
import { collection, getDocs, limit, query } from "firebase/firestore";
import { useEffect, useMemo, useState } from "react";
import { Link } from "react-router";
import { ORDERS } from "../../../order/live-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../order/status";
import { db } from "../../../platform/handles";
import type { LiveList } from "../../../platform/live";
import { useSellerBalances } from "../../../seller/live-payouts";
import { useAdminPublishedSellerStores } from "../../../seller/review-stores";
import { computeOutstandingPayouts } from "../../../seller/seller-balance";
import type { AdminUser } from "../../../staff/records";
import { Notice } from "../../../widgets/Notice";
import { useConsoleWork } from "../../frame/console-work";
import { isSubAdmin } from "../team/members/SubAdmins";
import { MEMBERS_ANCHOR, OVERVIEW_TILES, type OverviewCounts } from "./overview-tiles";

/**
 * A missing marketplace permission counts as "none". An active member with "view" is counted; one
 * with no entry, or with any other status, is not.
 */
const worksInMarketplace = ({ status, permissions }: AdminUser): boolean =>
  status === "active" && (permissions.marketplace ?? "none") !== "none";

/** Open tasks and number of members; null until everything has loaded. */
function useOverviewCounts(members: LiveList<AdminUser>): OverviewCounts | null {
  const { work, loading } = useConsoleWork();
  const { payments: orders, proxy, lots, sellers, stores } = work;
  const payouts = useSellerBalances();
  const published = useAdminPublishedSellerStores();
  // Kept between renders because it goes through all orders and balances; the remaining counts are
  // short filters or lengths.
  const ofOrders = useMemo(
    () => ({
      orders: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)).length,
      owed: computeOutstandingPayouts(payouts.balances).length,
    }),
    [orders, payouts.balances],
  );
  // Balances can't be calculated without the payouts.
  if (loading || payouts.failed) return null;
  // One unfinished list holds back all the counts, so the tiles fill in together and not with
  // passing zeros.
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

type Check = "waiting" | "answered" | "failed";

/**
 * Reads a single order. Lists that fail to load count as empty, so this read shows whether a 0 is
 * real.
 */
function useCheckRead(): Check {
  const [check, setCheck] = useState<Check>("waiting");
  useEffect(() => {
    // The read may finish after the component is gone. The cleanup clears this flag, and the late
    // answer then leaves the state alone; a failure is still logged.
    let isCurrent = true;
    // Only success or failure matters here. An empty collection also counts as answered, since a 0
    // is then genuine.
    getDocs(query(collection(db, ORDERS), limit(1))).then(
      () => isCurrent && setCheck("answered"),
      (error) => {
        console.error("[master admin] operational overview canary read failed:", error);
        if (isCurrent) setCheck("failed");
      },
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  return check;
}

const FAILED = "border-warning-line bg-warning-tint text-warning";
const WAITING = "border-accent/30 bg-accent-surface text-accent";
const QUIET = "border-line bg-white text-console-heading hover:bg-alt";

type OperationalOverviewProps = { members: LiveList<AdminUser>; onShowMembers: () => void };

export function OperationalOverview({ members, onShowMembers }: OperationalOverviewProps) {
  const counts = useOverviewCounts(members);
  const check = useCheckRead();
  const isFailed = check === "failed";
  // Counts that are ready early stay hidden until the check read has answered.
  const known = check === "answered" ? counts : null;
  // A count of 3 gives a highlighted tile with "3". A count of 0 is falsy and gets the quiet look,
  // but ?? still prints the "0". An unknown count is quiet too and prints "…".
  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-base text-console-heading">Operational overview</h2>
      {isFailed && (
        <Notice tone="warning" role="alert">
          Couldn't confirm these numbers right now (a query failed) — showing “Couldn't load” rather
          than a possibly-wrong 0. Try reloading.
        </Notice>
      )}
      <div className="grid grid-cols-2 gap-3 lg:grid-cols-4">
        {OVERVIEW_TILES.map(({ key, label, to }) => (
          <Link
            key={key}
            to={to}
            onClick={to === MEMBERS_ANCHOR ? onShowMembers : undefined}
            className={`rounded-2xl border px-4 py-3 ${isFailed ? FAILED : known?.[key] ? WAITING : QUIET}`}
          >
            <span className="block font-extrabold text-lg tabular-nums">
              {isFailed ? "Couldn't load" : (known?.[key] ?? "…")}
            </span>
            <span className="block text-console-muted text-xs">{label}</span>
          </Link>
        ))}
      </div>
    </section>
  );
}
