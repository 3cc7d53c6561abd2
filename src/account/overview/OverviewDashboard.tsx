/*
 * Lays out the account's start page from one bundle of live data. Shop orders are grouped once,
 * and the groups feed the attention list, the tiles and the recent orders, so the three agree. The
 * attention items are worked out before anything is drawn because the greeting's sentence needs
 * their number. The other panels get their own live lists and can load or fail separately.
 */
import { type ReactNode, useId, useMemo } from "react";
import { Link } from "react-router";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import { firstNameOf } from "../../lib/names";
import { groupShopOrders } from "../../order/order-group";
import { joinStates } from "../../platform/live";
import { buttonClass } from "../../widgets/button-class";
import { Skeleton } from "../../widgets/ListStates";
import { countUnread } from "../notifications";
import { AccountLinks } from "./AccountLinks";
import { AttentionList } from "./AttentionList";
import { attentionItems } from "./attention";
import { GlanceTiles } from "./GlanceTiles";
import { BidsPanel, QuotesPanel } from "./ListPanel";
import { type Overview, plural } from "./overview";
import { RecentOrdersPanel } from "./RecentOrdersPanel";
import { WalletSummaryPanel } from "./WalletSummaryPanel";

export function OverviewDashboard({ overview }: { overview: Overview }) {
  const { displayName, profile, orders, japanOrders, proxyRequests, bids, wins } = overview;
  const { notifications, addresses } = overview;
  // Regroups only when the rows array is replaced by another one; a change inside the same array
  // would go unnoticed.
  const groups = useMemo(() => groupShopOrders(orders.rows), [orders.rows]);
  // Read once per render and handed down, so that everything that depends on time uses the same
  // moment. It moves on only when something causes a new render.
  const now = Date.now();
  // The state is joined from the seven lists that the items are drawn from, while the rows use
  // whatever those lists hold so far. Wallet and profile are left out, so they do not delay the
  // count. An address list that is loading or has failed counts as having an address; only a
  // loaded, empty list leads to the prompt to add one.
  const attention = {
    ...joinStates(orders, japanOrders, proxyRequests, bids, wins, notifications, addresses),
    rows: attentionItems(
      {
        groups,
        japanOrders: japanOrders.rows,
        proxyRequests: proxyRequests.rows,
        bids: bids.rows,
        wins: wins.rows,
        unread: countUnread(notifications.rows),
        hasAddress: addresses.loading || addresses.failed || addresses.rows.length > 0,
      },
      now,
    ),
  };
  // Counts items, not what is behind them: 12 unread notifications and one ready quote make 2.
  // When a list has failed and the count is 0, the sentence is left out, since nothing shows that
  // everything is up to date.
  const count = attention.rows.length;
  // An empty full name also falls back to the display name. The heading's skeleton appears only
  // while the profile loads and neither name is there.
  const name = profile.value?.fullName || displayName;
  const firstName = firstNameOf(name);
  return (
    <div className="grid grid-cols-1 gap-6 sm:gap-8">
      <section>
        <h1 className="text-xl">
          {profile.loading && !name ? (
            <Skeleton className="h-9 w-64" />
          ) : firstName ? (
            `Welcome back, ${firstName}`
          ) : (
            "Your Zemora account"
          )}
        </h1>
        {attention.loading ? (
          <Skeleton className="mt-1 h-5 w-48" />
        ) : (
          !(attention.failed && count === 0) && (
            <p className="text-muted">
              {count > 0
                ? `You have ${count} thing${plural(count)} to look at.`
                : "Everything is up to date."}
            </p>
          )
        )}
        {/* On phones the tab bar leads there. */}
        <div className="mt-4 flex flex-wrap gap-2 max-sm:hidden">
          <Link to={proxyPaths.request} className={buttonClass("proxy")}>
            Paste a Japanese link
          </Link>
          <Link to={shopPaths.home} className={buttonClass("shop")}>
            Shop ready stock
          </Link>
          <Link to={auctionPaths.home} className={buttonClass("auction")}>
            Live auctions
          </Link>
        </div>
      </section>
      <Section title="Needs your attention">
        <AttentionList attention={attention} />
      </Section>
      <Section title="At a glance" isHidden>
        <GlanceTiles overview={overview} groups={groups} now={now} />
      </Section>
      <Section title="Recent activity">
        <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-2">
          <RecentOrdersPanel orders={orders} groups={groups} now={now} />
          <WalletSummaryPanel wallet={overview.wallet} ledger={overview.walletLedger} />
          <QuotesPanel requests={proxyRequests} />
          <BidsPanel bids={bids} />
        </div>
      </Section>
      <Section title="Your account">
        <AccountLinks profile={profile} addresses={addresses} />
      </Section>
    </div>
  );
}

type SectionProps = { title: string; isHidden?: boolean; children: ReactNode };

/**
 * Hiding affects the heading alone: it stays available to screen readers as the section's label,
 * and the children are shown as usual.
 */
function Section({ title, isHidden = false, children }: SectionProps) {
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
