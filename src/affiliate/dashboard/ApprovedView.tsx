import { Link, useLocation } from "react-router";
import { affiliatePaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { formatTakaRounded as taka } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { Panel } from "../../widgets/Panel";
import { AffiliateToolsShowcase } from "../AffiliateToolsShowcase";
import type { AffiliateAccount } from "../account";
import { ApiKeysPanel } from "../api/ApiKeysPanel";
import type { AffiliateMeResult } from "../operations";
import { DayChart } from "./DayChart";
import { EarningsReport } from "./EarningsReport";
import { EarningsTable } from "./EarningsTable";
import { lastDays, totalsOf } from "./figures";
import { LinkMaker } from "./LinkMaker";
import { LinksTable } from "./LinksTable";
import { PayoutsList } from "./PayoutsList";
import { StatTile } from "./StatTile";
import { TagsList } from "./TagsList";
import { WithdrawPanel } from "./WithdrawPanel";

type ApprovedViewProps = {
  me: AffiliateMeResult;
  affiliate: AffiliateAccount;
  onEdit: () => void;
  reload: () => Promise<void>;
};

/** What an affiliate works with: links, clicks, earnings and payouts. */
export function ApprovedView({ me, affiliate, onEdit, reload }: ApprovedViewProps) {
  const { config, commissions, payouts } = me;
  const { windowDays, holdDays } = config;
  const days = lastDays(me.daily, useNow());
  const { clicks, orders, earnedBdt } = totalsOf(days);
  const { search } = useLocation();
  return (
    <div className="grid grid-cols-1 gap-4">
      <header className="flex items-start justify-between gap-3">
        <div className="min-w-0">
          <h1 className="text-xl">Zem Affiliate</h1>
          <p className="mt-1 text-muted">
            Your code <b className="font-mono text-ink">{affiliate.code}</b> · {affiliate.name}
          </p>
        </div>
        <button
          type="button"
          onClick={onEdit}
          className={`shrink-0 ${buttonClass("plain", "small")}`}
        >
          My details
        </button>
      </header>
      {affiliate.status === "paused" && (
        <Notice tone="warning">
          Your account is paused by Zemora — new clicks don't count right now. You can still
          withdraw what you earned.
        </Notice>
      )}
      {!config.enabled && (
        <Notice tone="warning">
          Zem Affiliate is paused for everyone for now. What you earned is safe.
        </Notice>
      )}
      <div className="grid grid-cols-2 gap-3 xl:grid-cols-4">
        <StatTile
          strong
          label="Ready to withdraw"
          value={taka(affiliate.payableBdt)}
          note={`From ${taka(config.minPayoutBdt)}`}
        />
        <StatTile
          label="Waiting"
          value={taka(affiliate.pendingBdt)}
          note={`Payable ${holdDays} days after delivery`}
        />
        <StatTile
          label="Clicks · 30 days"
          value={formatNumber(clicks)}
          note={`${formatNumber(affiliate.clicks)} all time`}
        />
        <StatTile
          label="Orders · 30 days"
          value={formatNumber(orders)}
          note={`${formatNumber(affiliate.orders)} all time · paid ${taka(affiliate.paidBdt)}`}
        />
      </div>
      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-[minmax(0,3fr)_minmax(0,2fr)]">
        <Panel title="Make a link">
          <p className="mb-4 text-muted text-sm">
            A short link for a product, a category, a page or a Japanese shop item — with its own QR
            code and numbers. Every product page also shows your SiteStripe bar.
          </p>
          <LinkMaker code={affiliate.code} sharedText={sharedLinkOf(search)} onMade={reload} />
        </Panel>
        <WithdrawPanel me={me} affiliate={affiliate} reload={reload} />
      </div>
      <section aria-labelledby="link-tools">
        <h2 id="link-tools" className="mb-3 text-base">
          Your link tools
        </h2>
        <AffiliateToolsShowcase compact />
      </section>
      <Panel
        title="Last 30 days"
        aside={
          <p className="text-muted text-sm">
            {counted(clicks, "click")} · {counted(orders, "order")} · {taka(earnedBdt)} earned
          </p>
        }
      >
        <DayChart days={days} />
      </Panel>
      <Panel title="My links">
        <LinksTable me={me} reload={reload} />
      </Panel>
      <div className="grid grid-cols-1 items-start gap-4 xl:grid-cols-2">
        <Panel title="By tag">
          <TagsList me={me} />
        </Panel>
        <Panel title="Zemora API">
          <ApiKeysPanel me={me} reload={reload} />
        </Panel>
      </div>
      <EarningsReport me={me} />
      <EarningsTable commissions={commissions} windowDays={windowDays} />
      {payouts.length > 0 && <PayoutsList payouts={payouts} />}
      <p className="text-muted text-sm">
        Rules: you earn on orders placed within {windowDays} days of a click on your link (the last
        link clicked counts). The % is set by Zemora per product and taken from the item price — not
        delivery or fees. Buying with your own link doesn't count. Earnings become ready {holdDays}{" "}
        days after delivery; cancelled or returned orders don't pay.{" "}
        <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
          Full rules
        </Link>
      </p>
    </div>
  );
}

/** What a phone's "Share" has handed over: the first address in it. Most apps put that into the text. */
function sharedLinkOf(search: string): string {
  const query = new URLSearchParams(search);
  const shared = `${query.get("url") ?? ""} ${query.get("text") ?? ""}`;
  return /https?:\/\/\S+/.exec(shared)?.[0] ?? "";
}
