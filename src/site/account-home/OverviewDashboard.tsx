/*
 * Lays out the account home page and works out what needs attention. The order rows are grouped
 * once, and the groups feed the attention items, the recent orders and the tiles, which keeps
 * their numbers in agreement. The greeting and the attention list come first; the sections below
 * wait until the combined read has finished loading. From then on each panel handles the state of
 * its own reads.
 */
import { type ReactNode, useId, useMemo } from "react";
import { Link } from "react-router";
import { countUnreadNotifications } from "../../account/notifications";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import { firstNameOf } from "../../lib/names";
import { counted } from "../../lib/words";
import { groupShopOrders } from "../../order/order-group";
import { combineStates } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { AccountLinks } from "./AccountLinks";
import { AttentionList } from "./AttentionList";
import { attentionItems } from "./attention";
import { GlanceTiles } from "./GlanceTiles";
import { BidsPanel, QuotesPanel } from "./ListPanel";
import type { Overview } from "./overview";
import { RecentOrdersPanel } from "./RecentOrdersPanel";
import { WalletSummaryPanel } from "./WalletSummaryPanel";

export function OverviewDashboard({ overview }: { overview: Overview }) {
  const { t } = useLang();
  const { displayName, profile, orders, japanOrders, proxyRequests, bids, wins } = overview;
  const { notifications, addresses } = overview;
  // Regroups only when the rows array itself changes, so other renders reuse the same groups.
  const groups = useMemo(() => groupShopOrders(orders.rows), [orders.rows]);
  // One timestamp per render, shared by everything that depends on time, so a group can't be
  // payable in one section and expired in another. It moves on only when the component renders
  // again.
  const now = Date.now();
  // Combines seven reads into one state, then adds the rows. Profile, wallet and ledger are left
  // out, so a slow or failed wallet read doesn't hold up the list. hasAddress counts as true while
  // the addresses are loading or after they failed: zero rows then prove nothing, and only a
  // finished read with zero rows reports a missing address.
  const attention = {
    ...combineStates(orders, japanOrders, proxyRequests, bids, wins, notifications, addresses),
    rows: attentionItems(
      {
        groups,
        japanOrders: japanOrders.rows,
        proxyRequests: proxyRequests.rows,
        bids: bids.rows,
        wins: wins.rows,
        unread: countUnreadNotifications(notifications.rows),
        hasAddress: addresses.loading || addresses.failed || addresses.rows.length > 0,
      },
      now,
    ),
  };
  const count = attention.rows.length;
  // Uses || and not ??, so an empty full name also falls back to the display name.
  const name = profile.value?.fullName || displayName;
  const firstName = firstNameOf(name);
  // The heading shows a placeholder only if the profile is loading and the sign-in gave no name
  // either. The line below it is dropped when a read failed and no item was found, since it would
  // otherwise claim that everything is up to date. With a failure and two items it still says that
  // there are two things to look at.
  return (
    <div className="grid grid-cols-1 gap-6 sm:gap-8">
      <section className="flex flex-wrap items-center justify-between gap-x-6 gap-y-3">
        <div>
          <h1 className="text-xl">
            {profile.loading && !name ? (
              <Skeleton className="h-9 w-64" />
            ) : firstName ? (
              t(`Welcome back, ${firstName}`, `স্বাগতম, ${firstName}`)
            ) : (
              t("Your Zemora account", "আপনার Zemora অ্যাকাউন্ট")
            )}
          </h1>
          {attention.loading ? (
            <Skeleton className="mt-1 h-5 w-48" />
          ) : (
            !(attention.failed && count === 0) && (
              <p className="text-muted">
                {count > 0
                  ? t(
                      `You have ${counted(count, "thing")} to look at.`,
                      `${count}টি বিষয় দেখা দরকার।`,
                    )
                  : t("Everything is up to date.", "এখন কিছু বাকি নেই।")}
              </p>
            )
          )}
        </div>
        {/* Phones have these links in the tab bar. */}
        <div className="flex flex-wrap gap-2 max-sm:hidden">
          <Link to={proxyPaths.request} className={buttonClass("proxy", "small")}>
            {t("Paste a Japanese link", "জাপানি লিংক দিন")}
          </Link>
          <Link to={shopPaths.home} className={buttonClass("shop", "small")}>
            {t("Shop ready stock", "রেডি স্টক দেখুন")}
          </Link>
          <Link to={auctionPaths.home} className={buttonClass("auction", "small")}>
            {t("Live auctions", "চলতি নিলাম")}
          </Link>
        </div>
      </section>
      <OverviewSection title={t("Needs your attention", "আপনার যা করা দরকার")}>
        <AttentionList attention={attention} />
      </OverviewSection>
      {/* The number of items isn't known yet, so the content below waits. */}
      {attention.loading ? (
        <LoadingRest />
      ) : (
        <>
          <OverviewSection title={t("Recent activity", "সাম্প্রতিক")}>
            <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-2">
              <RecentOrdersPanel orders={orders} groups={groups} now={now} />
              <WalletSummaryPanel wallet={overview.wallet} ledger={overview.walletLedger} />
              <QuotesPanel requests={proxyRequests} />
              <BidsPanel bids={bids} />
            </div>
          </OverviewSection>
          <OverviewSection title={t("At a glance", "এক নজরে")} isHidden>
            <GlanceTiles overview={overview} groups={groups} now={now} />
          </OverviewSection>
          <OverviewSection title={t("Your account", "আপনার অ্যাকাউন্ট")}>
            <AccountLinks profile={profile} addresses={addresses} />
          </OverviewSection>
        </>
      )}
    </div>
  );
}

/**
 * Uses the same grid columns as GlanceTiles, with one tall block for the rest. The strings serve
 * only as React keys.
 */
const LoadingRest = () => (
  <div className="grid grid-cols-2 gap-3 xl:grid-cols-4">
    {["orders", "requests", "bids", "wallet"].map((tile) => (
      <Skeleton key={tile} className="h-32" />
    ))}
    <Skeleton className="col-span-full h-96" />
  </div>
);

/**
 * isHidden affects the heading alone; the content stays visible.
 */
type OverviewSectionProps = { title: string; isHidden?: boolean; children: ReactNode };

/**
 * A hidden title is still rendered for screen readers, because the section takes its accessible
 * name from it. Removing the heading would leave aria-labelledby pointing at nothing.
 */
function OverviewSection({ title, isHidden = false, children }: OverviewSectionProps) {
  // Unique for each section on the page, so each one is labelled by its own heading.
  const id = useId();
  return (
    <section aria-labelledby={id} className="min-w-0">
      <h2 id={id} className={isHidden ? "sr-only" : "mb-3 text-lg"}>
        {title}
      </h2>
      {children}
    </section>
  );
}
