/*
 * Gathers the figures of the console's start page, each from its own hook, and hands them to the
 * view as one object. What is asked for depends on rights: marketplace records need the right to
 * view that section, while payouts, activity, missing accounts and broken services are for owners.
 * Hooks must run on every render, so they are told by an argument to stay idle and are never
 * skipped.
 */
import { useEffect, useMemo, useState } from "react";
import { PrivateHead } from "../../../base/PrivateHead";
import { useOpenBidRequests } from "../../../japan-bids/live-bid-requests";
import { useNow } from "../../../lib/hooks";
import { sumOf } from "../../../lib/numbers";
import { allOf } from "../../../lib/words";
import { PHONE_ACCOUNTS, payableNumber } from "../../../order/payment-details";
import { useOrderPaymentSettings } from "../../../order/report-payment";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { useSellerBalances } from "../../../seller/live-payouts";
import { useAdminPublishedSellerStores } from "../../../seller/review-stores";
import { computeOutstandingPayouts } from "../../../seller/seller-balance";
import { useAdminContext } from "../../../staff/context";
import type { ServiceState } from "../../../staff/operations";
import { useSectionAccess } from "../../../staff/section-access";
import { readSecretsStatus } from "../../../staff/stored-settings";
import { LightenBannersNotice } from "../../catalog/banners/LightenBanners";
import { useConsoleWork } from "../../frame/console-work";
import { CommandCenterView } from "./CommandCenterView";
import {
  useDashboardOrders,
  useRecentAdminLogs,
  useRecentQuoteLeads,
} from "./use-dashboard-records";

/**
 * Accounts that a new site lacks, although the checkout offers to pay there. Empty for members,
 * because only owners can add one.
 */
function useMissingAccounts(isMaster: boolean): string[] {
  const { value, loading, failed } = useOrderPaymentSettings(isMaster);
  // Without an answer every account would look missing, so nothing is reported while loading or
  // after a failure.
  if (!isMaster || loading || failed) return [];
  const phones = PHONE_ACCOUNTS.filter(({ field }) => !payableNumber(value?.[field]));
  // These are parts of a sentence: "number for bKash and Nagad" ends up as "Add your number for
  // bKash and Nagad".
  return [
    ...phones.map(({ names }) => `number for ${allOf(names)}`),
    ...(value?.bank?.accountNumber ? [] : ["account for bank transfers"]),
  ];
}

/** Outside services that don't work. Empty for members, because only owners can mend them. */
function useBrokenServices(isMaster: boolean): ServiceState[] {
  const [services, setServices] = useState<ServiceState[]>([]);
  useEffect(() => {
    if (!isMaster) return;
    // Read once per visit, not followed live. If reading fails the list stays empty, so an empty
    // result doesn't prove that every service works.
    readSecretsStatus().then((status) => {
      if (status.ok) setServices(status.data.services);
    });
  }, [isMaster]);
  // Services that work are in the answer too; only those with a problem are passed on.
  return services.filter(({ problem }) => problem);
}

/** The console's start page: current state and most urgent tasks. */
export function CommandCenter() {
  const { user } = useAdminContext();
  const { isMaster, canView } = useSectionAccess("marketplace");
  const { work, counts, loading: isCounting, pages } = useConsoleWork();
  const { proxy: proxyRequests } = work;
  // Needs the right to the marketplace and payments among this person's work.
  const orders = useDashboardOrders(canView && work.payments);
  const { balances, loading, failed } = useSellerBalances({ listening: isMaster });
  // The sum is redone only when the balances change, not on each render. Further down, `payouts`
  // is null while they load or after a failure, so that unknown can be told from nothing owed.
  const owed = useMemo(() => computeOutstandingPayouts(balances), [balances]);
  const name = user?.displayName?.split(" ")[0] || user?.email?.split("@")[0] || "there";

  return (
    <>
      <PrivateHead title="Command Center — Zemora Admin" />
      <CommandCenterView
        data={{
          adminName: name,
          isMaster,
          counts,
          isCounting,
          orders,
          sales: useOrderAnswer("dailySales", canView ? {} : null),
          proxyRequests,
          bids: useOpenBidRequests(canView).rows,
          leads: useRecentQuoteLeads(canView),
          activity: useRecentAdminLogs(isMaster),
          payouts:
            loading || failed
              ? null
              : {
                  sellers: owed.length,
                  owedBdt: sumOf(owed, ({ outstandingBdt }) => outstandingBdt),
                },
          unpayable: useMissingAccounts(isMaster),
          broken: useBrokenServices(isMaster),
          liveSellers: useAdminPublishedSellerStores(canView).rows.length,
          liveRate: useEffectiveYenRate().rate,
          now: useNow(),
          // Compares whole paths with the pages this person has, so a path that carries a query
          // doesn't match a page listed without one.
          mayOpen: (path) => pages.some((page) => page.path === path),
        }}
      />
      {isMaster && (
        <div className="px-3 pb-4 empty:hidden">
          <LightenBannersNotice />
        </div>
      )}
    </>
  );
}
