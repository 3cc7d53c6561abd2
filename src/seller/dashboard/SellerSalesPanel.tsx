import { type ReactNode, useMemo, useState } from "react";
import { Link } from "react-router";
import { sellerPaths, withQuery } from "../../base/paths";
import { formatTakaRounded } from "../../lib/money";
import { counted } from "../../lib/words";
import type { Order } from "../../order/order";
import type { ShopProduct } from "../../shop/shop-product";
import { soldOutOptions, variantOptionLabel } from "../../shop/variants";
import { buttonClass } from "../../widgets/button-class";
import { Table } from "../../widgets/Table";
import {
  computeSellerSalesStats,
  type DailySales,
  growthPercent,
  type SalesFigures,
  SELLER_ORDER_STAGE_LABELS,
  SELLER_ORDER_STAGES,
} from "../sales-stats";
import { SalesChart } from "./SalesChart";
import { stockAlerts } from "./stock-alerts";

type SellerSalesPanelProps = { orders: readonly Order[]; products: readonly ShopProduct[] };

const LINK =
  "never-covered inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline";

/** Sales, earnings and best-selling products. */
export function SellerSalesPanel({ orders, products }: SellerSalesPanelProps) {
  const [now] = useState(Date.now);
  const stats = useMemo(() => computeSellerSalesStats(orders, now), [orders, now]);
  const { buckets, topProducts } = stats;
  return (
    <section className="mt-8">
      <div className="flex flex-wrap items-center justify-between gap-x-4">
        <h2 className="text-lg">Sales</h2>
        <Link to={sellerPaths.finance} className={LINK}>
          Earnings & payouts →
        </Link>
      </div>
      <div className="grid gap-3 sm:grid-cols-3">
        <SalesTile label="Today" figures={stats.today} />
        <SalesTile label="Last 7 days" figures={stats.last7} />
        <SalesTile
          label="Last 30 days"
          figures={stats.last30}
          growth={growthPercent(stats.last30.salesBdt, stats.prev30.salesBdt)}
        />
      </div>
      <DailySalesBox daily={stats.daily} />
      <div className="mt-3 grid gap-3 lg:grid-cols-3">
        <Box title="Orders by stage">
          <dl className="text-sm">
            {SELLER_ORDER_STAGES.map((stage) => (
              <div key={stage} className="flex justify-between gap-4 py-1.5">
                <dt>{SELLER_ORDER_STAGE_LABELS[stage]}</dt>
                <dd className="font-semibold tabular-nums">{buckets[stage]}</dd>
              </div>
            ))}
          </dl>
          {buckets.to_ship > 0 && (
            <Link to={withQuery(sellerPaths.orders, { tab: "todo" })} className={LINK}>
              {counted(buckets.to_ship, "order")} waiting to ship →
            </Link>
          )}
        </Box>
        <Box title="Top products (30 days)">
          {topProducts.length === 0 ? (
            <p className="text-muted text-sm">No paid sales in the last 30 days.</p>
          ) : (
            <ol className="text-sm">
              {topProducts.map(({ itemId, title, units, salesBdt }, at) => (
                <li key={itemId} className="flex gap-2 py-1.5">
                  <span className="shrink-0 text-muted">{at + 1}.</span>
                  <span className="min-w-0 grow truncate">{title}</span>
                  <span className="shrink-0 text-muted tabular-nums">{units}×</span>
                  <span className="shrink-0 font-semibold tabular-nums">
                    {formatTakaRounded(salesBdt)}
                  </span>
                </li>
              ))}
            </ol>
          )}
        </Box>
        <StockAlerts products={products} />
      </div>
    </section>
  );
}

const Box = ({ title, children }: { title: string; children: ReactNode }) => (
  <div className="min-w-0 rounded-card border border-line bg-white p-4">
    <h3 className="mb-2 text-base">{title}</h3>
    {children}
  </div>
);

type SalesTileProps = { label: string; figures: SalesFigures; growth?: number | null };

const SalesTile = ({ label, figures, growth = null }: SalesTileProps) => (
  <div className="rounded-card border border-line bg-white p-4">
    <p className="text-muted text-sm">{label}</p>
    <p className="font-bold font-display text-2xl tabular-nums">
      {formatTakaRounded(figures.salesBdt)}
    </p>
    <p className="mt-1 text-muted text-sm">
      {counted(figures.orders, "order")} · {counted(figures.units, "unit")} · you earn{" "}
      {formatTakaRounded(figures.earningsBdt)}
    </p>
    {growth !== null && (
      <p className={`font-semibold text-sm ${growth < 0 ? "text-live" : "text-success"}`}>
        {growth < 0 ? "▼" : "▲"} {Math.abs(growth)}% vs previous 30 days
      </p>
    )}
  </div>
);

function DailySalesBox({ daily }: { daily: readonly DailySales[] }) {
  const [asTable, setAsTable] = useState(false);
  return (
    <div className="mt-3 rounded-card border border-line bg-white p-4">
      <div className="mb-2 flex flex-wrap items-center justify-between gap-2">
        <h3 className="text-base">Daily sales — last 30 days</h3>
        <button
          type="button"
          onClick={() => setAsTable(!asTable)}
          className={buttonClass("plain", "small")}
        >
          {asTable ? "Show chart" : "Show as table"}
        </button>
      </div>
      {asTable ? <DailyTable daily={daily} /> : <SalesChart daily={daily} />}
      <p className="mt-2 text-muted text-xs">Paid orders only, by Bangladesh date.</p>
    </div>
  );
}

const DailyTable = ({ daily }: { daily: readonly DailySales[] }) => (
  <div
    className="max-h-72 overflow-y-auto [&_thead]:sticky [&_thead]:top-0 [&_thead]:bg-white"
    // biome-ignore lint/a11y/noNoninteractiveTabindex: a keyboard scrolls it as well.
    tabIndex={0}
  >
    <Table
      isNarrow
      rows={[...daily].reverse()}
      rowKey={({ day }) => day}
      columns={[
        { head: "Day", cell: ({ day }) => day },
        { head: "Orders", number: true, cell: ({ orders }) => orders },
        { head: "Sales", number: true, cell: ({ salesBdt }) => formatTakaRounded(salesBdt) },
      ]}
    />
  </div>
);

/** Such as "● Coral out"; null when all options are in stock. */
function soldOutText(product: Pick<ShopProduct, "variants" | "variantStock">): string | null {
  const [option, ...others] = soldOutOptions(product);
  if (!option) return null;
  return `● ${others.length > 0 ? counted(others.length + 1, "option") : variantOptionLabel(option)} out`;
}

function StockAlerts({ products }: Pick<SellerSalesPanelProps, "products">) {
  const alerts = stockAlerts(products);
  return (
    <Box title="Stock alerts">
      {alerts.length === 0 ? (
        <p className="text-muted text-sm">All products have enough stock.</p>
      ) : (
        <ul className="text-sm">
          {alerts.map(({ id, title, stock, ...product }) => (
            <li key={id} className="flex gap-3">
              <Link
                to={`${sellerPaths.inventory}?focus=${encodeURIComponent(id)}`}
                className="min-w-0 grow truncate py-1.5 underline hover:no-underline pointer-coarse:py-3"
              >
                {title || "Untitled product"}
              </Link>
              <span
                className={`shrink-0 py-1.5 font-semibold pointer-coarse:py-3 ${stock <= 0 ? "text-live" : "text-warning"}`}
              >
                {stock <= 0 ? "● Out" : (soldOutText(product) ?? `▲ ${stock} left`)}
              </span>
            </li>
          ))}
        </ul>
      )}
      <Link to={sellerPaths.inventory} className={LINK}>
        Manage inventory →
      </Link>
    </Box>
  );
}
