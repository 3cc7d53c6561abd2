/*
 * Shows staff how sellers perform and which products have catalog problems, both taken from one
 * `sellerHealth` answer. The names and contact details come from a second source, `useSellers`,
 * and `WhenLoaded` gets the states of both. The tiles are totals worked out here from the seller
 * rows, while the tab, kept in the page address, picks between the seller cards and the problem
 * lists.
 */
import { useSellers } from "../../../account/live-people";
import { useAddressChoice } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { sumOf } from "../../../lib/numbers";
import { useOrderAnswer } from "../../../order/use-order-answer";
import type { SellerHealth } from "../../../seller/seller-health";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { StatTile } from "../../../staff/kit/StatTile";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { CatalogProblemList } from "./CatalogProblemList";
import { SELLER_HEALTH_STYLES } from "./health-styles";
import { SellerHealthCard } from "./SellerHealthCard";

/**
 * These values must match the `key` of the options given to `SegmentedTabs` and the comparisons
 * with `tab` below.
 */
const TABS = ["sellers", "catalog"] as const;

/** Sellers who serve buyers badly, and products that can't be sold. */
export function AdminSellerHealthPage() {
  // `value` is split off because `WhenLoaded` needs just the remaining load state.
  const { value, ...state } = useOrderAnswer("sellerHealth", {});
  // Without an answer the rows are an empty list, so the totals below still work, but `problems`
  // stays undefined. The catalog tab then has no count instead of a misleading 0, and its list is
  // not rendered.
  const { sellers = [], problems } = value ?? {};
  const people = useSellers();
  const now = useNow();
  const [tab, setTab] = useAddressChoice("tab", TABS);

  // Counts the rows by the status they arrive with; no rate is judged again here.
  const count = (wanted: SellerHealth): number =>
    sellers.filter(({ status }) => status === wanted).length;
  // A tile gets its warning colour from one seller upwards; at 0 it gets undefined, so that "At
  // risk 0" does not look like an alarm.
  const colorOf = (wanted: SellerHealth): string | undefined =>
    count(wanted) > 0 ? SELLER_HEALTH_STYLES[wanted].color : undefined;

  return (
    <AdminFrame title="Seller Health">
      <AdminPageHeader
        title="Seller Health"
        subtitle="How each seller is doing against Zemora targets: cancellations under 5%, late shipping under 10% (after the day that buyers were promised), returns under 10%."
      />
      <WhenLoaded
        of={[state, people]}
        failure="Could not load how the sellers do."
        skeleton={<LoadingQueue />}
      >
        <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
          <StatTile label="Sellers" value={sellers.length} />
          <StatTile
            label="At risk"
            value={count("at_risk")}
            note="Needs a call today"
            color={colorOf("at_risk")}
          />
          <StatTile label="Watch" value={count("watch")} color={colorOf("watch")} />
          <StatTile
            label="Orders not shipped in time"
            value={sumOf(sellers, ({ lateNow }) => lateNow)}
            color={SELLER_HEALTH_STYLES.watch.color}
          />
        </div>
        <SegmentedTabs
          label="Show"
          value={tab}
          onChange={setTab}
          options={[
            { key: "sellers", label: "Sellers", count: sellers.length },
            {
              key: "catalog",
              label: "Catalog problems",
              count: problems && sumOf(Object.values(problems), ({ found }) => found),
            },
          ]}
        />
        {tab === "catalog" && problems && (
          <CatalogProblemList problems={problems} people={people.people} now={now} />
        )}
        {tab === "sellers" && sellers.length === 0 && (
          <EmptyCard text="No sellers with listings or orders yet." />
        )}
        {tab === "sellers" && (
          <ul className="grid grid-cols-1 gap-4 empty:hidden lg:grid-cols-2 xl:grid-cols-3">
            {sellers.map((seller) => (
              <SellerHealthCard key={seller.sellerId} seller={seller} people={people.people} />
            ))}
          </ul>
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}
