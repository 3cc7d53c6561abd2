/*
 * Draws the admin page of the affiliate programme from one overview, which `useAffiliateDesk`
 * loads. The address names the open tab, `TABS` gives the panel for it, and that panel gets the
 * overview together with the desk's remaining state and actions. Totals and tab counts are worked
 * out from the same overview, so they change with it. Until it is there, the page shows a
 * placeholder or the problem.
 */
import type { AffiliateOverview } from "../../../affiliate/operations";
import { useAddressChoices } from "../../../base/address-choices";
import { affiliatePaths } from "../../../base/paths";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { useAdminContext } from "../../../staff/context";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { DeskNotice } from "../../../staff/kit/DeskNotice";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import { Problem } from "../../../widgets/FormError";
import { Skeleton } from "../../../widgets/ListStates";
import { Notice } from "../../../widgets/Notice";
import { AffiliateList } from "./AffiliateList";
import { AffiliateOrders } from "./AffiliateOrders";
import { AffiliateRatesEditor } from "./AffiliateRatesEditor";
import { PayoutsPanel } from "./PayoutsPanel";
import { ProductRates } from "./ProductRates";
import { SettingsPanel } from "./SettingsPanel";
import { type AffiliateDesk, useAffiliateDesk } from "./use-affiliate-desk";

/**
 * The order of the keys is the order of the tabs. Each `Panel` gets the same props, so a new tab
 * needs just an entry here.
 */
const TABS = {
  requests: {
    label: "Requests",
    // The same list as in the next tab; `waiting` turns it to the requests.
    Panel: (desk: AffiliateDesk) => <AffiliateList {...desk} waiting />,
  },
  affiliates: { label: "Affiliates", Panel: AffiliateList },
  categories: { label: "Category rates", Panel: CategoryRates },
  rates: { label: "Product rates", Panel: ProductRates },
  payouts: { label: "Payouts", Panel: PayoutsPanel },
  orders: { label: "Orders", Panel: AffiliateOrders },
  settings: { label: "Settings", Panel: SettingsPanel },
};

type Tab = keyof typeof TABS;

/**
 * Serves as the order of the tabs and as the list of values that the address may name.
 * `Object.keys` returns plain strings, hence the cast.
 */
const TAB_KEYS = Object.keys(TABS) as Tab[];

/**
 * Whoever isn't pending counts as an affiliate, the rejected included: of 5 people with 2 pending,
 * the tabs show 2 and 3. A tab without a key here shows no number.
 */
const countsOf = ({
  affiliates,
  rates,
  payouts,
}: AffiliateOverview): Partial<Record<Tab, number>> => {
  const waiting = affiliates.filter(({ status }) => status === "pending").length;
  return {
    requests: waiting,
    affiliates: affiliates.length - waiting,
    rates: rates.length,
    payouts: payouts.filter(({ status }) => status === "requested").length,
  };
};

/** Staff manage the affiliate programme. */
export function AdminAffiliatesPage() {
  // `work` holds what the page itself doesn't use, such as `busy` and `changeConfig`, and goes on
  // to the panel.
  const { overview, problem, load, message, report, ...work } = useAffiliateDesk();
  const [{ tab }, choose] = useAddressChoices<{ tab: Tab }>({ tab: "requests" }, { tab: TAB_KEYS });
  const counts = overview ? countsOf(overview) : {};
  // Each tab has a component of its own, so React unmounts the old panel on a change of tab, and
  // what it kept in local state is lost.
  const { Panel } = TABS[tab];
  return (
    <AdminFrame title="Zem Affiliate">
      <AdminPageHeader
        title="Zem Affiliate"
        subtitle="People who share Zemora products and earn a % on the orders. Approve requests, set the % per category or product and send payouts."
        actions={
          <>
            <ActionLink to={affiliatePaths.home}>Landing page</ActionLink>
            <ActionButton onClick={load}>Refresh</ActionButton>
          </>
        }
      />
      <Problem text={problem} />
      {!overview && !problem && (
        <div aria-busy="true" className="grid gap-3">
          <p role="status" className="sr-only">
            Loading…
          </p>
          <Skeleton className="h-20" />
          <Skeleton className="h-40" />
        </div>
      )}
      {overview && (
        <>
          <Totals overview={overview} counts={counts} />
          {!overview.config.enabled && (
            <Notice tone="warning">
              The program is switched off in Settings — new clicks and orders are not counted.
            </Notice>
          )}
          <SegmentedTabs
            label="Parts of the programme"
            value={tab}
            onChange={(next) => choose({ tab: next })}
            options={TAB_KEYS.map((key) => {
              // Compared with undefined, so that a count of 0 is still passed on.
              const count = counts[key];
              return { key, label: TABS[key].label, ...(count !== undefined && { count }) };
            })}
          />
          <DeskNotice message={message} onClose={() => report(null)} />
          <Panel overview={overview} {...work} />
        </>
      )}
    </AdminFrame>
  );
}

type TotalsProps = { overview: AffiliateOverview; counts: Partial<Record<Tab, number>> };

function Totals({ overview: { affiliates }, counts }: TotalsProps) {
  const total = (field: "clicks" | "orders" | "pendingBdt" | "paidBdt") =>
    sumOf(affiliates, (affiliate) => affiliate[field]);
  // Money that an affiliate has asked for is owed until it is paid, so both sums count: 300
  // payable and 700 requested make 1,000.
  const owedBdt = sumOf(affiliates, ({ payableBdt, requestedBdt }) => payableBdt + requestedBdt);
  return (
    <div className={`${STAT_LINE_CLASS} max-md:order-last`}>
      <StatTile label="Affiliates" value={counts.affiliates} note={`${counts.requests} waiting`} />
      <StatTile label="Clicks" value={total("clicks")} note="all time" />
      <StatTile label="Orders" value={total("orders")} note="all time" />
      <StatTile
        label="To pay later"
        value={taka(total("pendingBdt"))}
        note="not delivered / return days"
      />
      <StatTile
        label="Owed now"
        value={taka(owedBdt)}
        note={`paid so far ${taka(total("paidBdt"))}`}
        color="#146B52"
      />
    </div>
  );
}

/**
 * Has to stay a function declaration: `TABS` refers to it further up while the module loads, and a
 * `const` would not be ready by then. Members of the team other than the master admin get a
 * sentence instead of the editor.
 */
function CategoryRates({ overview: { config }, busy, changeConfig }: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  return (
    <AdminCard>
      {isMaster ? (
        <AffiliateRatesEditor
          config={config}
          busy={busy}
          onSave={(edit) => changeConfig(edit, "Category rates saved.")}
        />
      ) : (
        <p>Only the master admin can change the category rates.</p>
      )}
    </AdminCard>
  );
}
