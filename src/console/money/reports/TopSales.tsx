/*
 * Draws the numbered lists of top products and top sellers. Both map their part of the report to
 * the same plain shape and leave the layout to one shared list, which differs only in title, empty
 * text and the small facts under each name.
 */
import type { ReactNode } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { KindPill } from "../../../staff/kit/Pill";
import type { SalesReport } from "../../../staff/orders/sales-report";

/**
 * The facts are ready-made elements, so the shared list needn't know whether it shows products or
 * sellers.
 */
type Place = { key: string; name: string; facts: ReactNode; gmvBdt: number };

type TopListProps = { title: string; places: readonly Place[]; empty: string };

/**
 * The number shown is the position in the array plus one, so places must arrive in ranking order;
 * equal sums still get different numbers.
 */
const TopList = ({ title, places, empty }: TopListProps) => (
  <AdminCard title={title}>
    {places.length === 0 && <EmptyState text={empty} />}
    <ol className="mt-2 divide-y divide-line empty:hidden">
      {places.map(({ key, name, facts, gmvBdt }, at) => (
        <li key={key} className="flex items-baseline gap-3 py-2 tabular-nums">
          <span className="w-5 shrink-0 text-right text-console-muted">{at + 1}</span>
          <span className="wrap-anywhere min-w-0 grow">
            {name}
            <span className="mt-0.5 flex flex-wrap items-center gap-2 text-console-muted text-xs">
              {facts}
            </span>
          </span>
          <b className="whitespace-nowrap text-console-heading">{taka(gmvBdt)}</b>
        </li>
      ))}
    </ol>
  </AdminCard>
);

/**
 * The kind is part of the key, so the same id under two kinds stays distinct. A product without an
 * item id is identified by its title instead.
 */
export const TopProducts = ({ topProducts }: SalesReport) => (
  <TopList
    title="Top products"
    empty="No sales yet."
    places={topProducts.map(({ itemId, title, kind, units, gmvBdt }) => ({
      key: `${kind} ${itemId || title}`,
      name: title,
      gmvBdt,
      facts: (
        <>
          <KindPill kind={kind} />
          <span>{units} pcs</span>
        </>
      ),
    }))}
  />
);

type TopSellersProps = { report: SalesReport; sellerName: (sellerId: string) => string };

/**
 * The seller id is the key, not the name, so sellers who share a name keep separate rows and a row
 * stays the same when its name changes.
 */
export const TopSellers = ({ report, sellerName }: TopSellersProps) => (
  <TopList
    title="Top sellers"
    empty="No seller sales yet."
    places={report.topSellers.map(({ sellerId, orders, feeBdt, gmvBdt }) => ({
      key: sellerId,
      name: sellerName(sellerId),
      gmvBdt,
      facts: (
        <>
          <span>{orders} orders</span>
          <span>fee {taka(feeBdt)}</span>
        </>
      ),
    }))}
  />
);
