/*
 * Shows a seller how the shop is selling: totals for three periods, a daily chart or table, orders
 * by stage, best sellers and products to restock. The orders pass once through
 * computeSellerSalesStats, and the tiles, daily box, stage list and ranking all read from that
 * single result, so their figures share one clock reading. The stock box is separate: it works
 * from the products alone. The chart-or-table choice is state of the daily box, so switching it
 * doesn't recompute the statistics.
 */
import { type ReactNode, useMemo, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths, withQuery } from "../../base/paths";
import { formatTakaRounded } from "../../lib/money";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import type { Order } from "../../order/order";
import type { ShopProduct } from "../../shop/shop-product";
import { soldOutOptions, variantOptionLabel } from "../../shop/variants";
import { buttonClass } from "../../widgets/button-class";
import { Table } from "../../widgets/Table";
import { UNTITLED_PRODUCT } from "../product-list";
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

/**
 * Shared by the panel's standalone links; the minimum height gives a short line of text a tap area
 * large enough for a finger.
 */
const LINK =
  "never-covered inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline";

/** Sales, earnings and best-selling products. */
export function SellerSalesPanel({ orders, products }: SellerSalesPanelProps) {
  const { t, say } = useLang();
  // Date.now is passed uncalled, so React runs it once, on mount, and keeps the result. Calling it
  // in the render body would give a new number each time and defeat the memo below. The periods
  // therefore stay anchored to the moment of mounting, however long the panel remains open.
  const [now] = useState(Date.now);
  // Recomputes only when the orders array is a different object, so a parent has to pass a new
  // array for a change to show; editing the old one in place would go unnoticed.
  const stats = useMemo(() => computeSellerSalesStats(orders, now), [orders, now]);
  // The buckets are indexed by stage. The list walks SELLER_ORDER_STAGES to fix the order of its
  // rows, and the to_ship bucket also decides whether the link to the waiting orders appears.
  const { buckets, topProducts } = stats;
  return (
    <section className="mt-8">
      <div className="flex flex-wrap items-center justify-between gap-x-4">
        <h2 className="text-lg">{t("Sales", "বিক্রি")}</h2>
        <Link to={sellerPaths.finance} className={LINK}>
          {t("Earnings & payouts →", "আয় ও পেআউট →")}
        </Link>
      </div>
      <div className="grid gap-3 sm:grid-cols-3">
        <SalesTile label={t("Today", "আজ")} figures={stats.today} />
        <SalesTile label={t("Last 7 days", "গত ৭ দিন")} figures={stats.last7} />
        <SalesTile
          label={t("Last 30 days", "গত ৩০ দিন")}
          figures={stats.last30}
          growth={growthPercent(stats.last30.salesBdt, stats.prev30.salesBdt)}
        />
      </div>
      <DailySalesBox daily={stats.daily} />
      <div className="mt-3 grid gap-3 lg:grid-cols-3">
        <Box title={t("Orders by stage", "কোন ধাপে কয়টি অর্ডার")}>
          <dl className="text-sm">
            {SELLER_ORDER_STAGES.map((stage) => (
              <div key={stage} className="flex justify-between gap-4 py-1.5">
                <dt>{say(SELLER_ORDER_STAGE_LABELS[stage])}</dt>
                <dd className="font-semibold tabular-nums">{buckets[stage]}</dd>
              </div>
            ))}
          </dl>
          {buckets.to_ship > 0 && (
            <Link to={withQuery(sellerPaths.orders, { tab: "todo" })} className={LINK}>
              {t(
                `${counted(buckets.to_ship, "order")} waiting to ship →`,
                `${buckets.to_ship}টি অর্ডার পাঠানোর অপেক্ষায় →`,
              )}
            </Link>
          )}
        </Box>
        <Box title={t("Top products (30 days)", "বেশি বিক্রি হওয়া পণ্য (৩০ দিন)")}>
          {topProducts.length === 0 ? (
            <p className="text-muted text-sm">
              {t("No paid sales in the last 30 days.", "গত ৩০ দিনে কোনো বিক্রি নেই।")}
            </p>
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

/**
 * Growth is a percentage, and null means there is nothing to compare. Leaving it out has the same
 * effect, which is how the first two tiles go without the line.
 */
type SalesTileProps = { label: string; figures: SalesFigures; growth?: number | null };

/**
 * The arrow carries the sign, so the number is printed without it: -12 becomes "▼ 12%" and 12
 * becomes "▲ 12%". Zero isn't below zero, so it is drawn as "▲ 0%" in the success colour. The test
 * is against null rather than for truthiness; otherwise a growth of 0 would hide the line.
 */
function SalesTile({ label, figures, growth = null }: SalesTileProps) {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line bg-white p-4">
      <p className="text-muted text-sm">{label}</p>
      <p className="font-bold font-display text-2xl tabular-nums">
        {formatTakaRounded(figures.salesBdt)}
      </p>
      <p className="mt-1 text-muted text-sm">
        {t(
          `${counted(figures.orders, "order")} · ${counted(figures.units, "unit")} · you earn ${formatTakaRounded(figures.earningsBdt)}`,
          `${figures.orders}টি অর্ডার · ${figures.units}টি পণ্য · আপনার আয় ${formatTakaRounded(figures.earningsBdt)}`,
        )}
      </p>
      {growth !== null && (
        <p className={`font-semibold text-sm ${growth < 0 ? "text-live" : "text-success"}`}>
          {growth < 0 ? "▼" : "▲"}{" "}
          {t(
            `${Math.abs(growth)}% vs previous 30 days`,
            `${Math.abs(growth)}% — আগের ৩০ দিনের তুলনায়`,
          )}
        </p>
      )}
    </div>
  );
}

/**
 * Both views receive the same daily array, so the table is a text equivalent of the chart and not
 * a second calculation.
 */
function DailySalesBox({ daily }: { daily: readonly DailySales[] }) {
  const { t } = useLang();
  // Starts on the chart. The choice lives only as long as this box stays mounted.
  const [asTable, setAsTable] = useState(false);
  return (
    <div className="mt-3 rounded-card border border-line bg-white p-4">
      <div className="mb-2 flex flex-wrap items-center justify-between gap-2">
        <h3 className="text-base">
          {t("Daily sales — last 30 days", "প্রতিদিনের বিক্রি — গত ৩০ দিন")}
        </h3>
        <button
          type="button"
          onClick={() => setAsTable(!asTable)}
          className={buttonClass("plain", "small")}
        >
          {asTable ? t("Show chart", "চার্ট দেখুন") : t("Show as table", "টেবিলে দেখুন")}
        </button>
      </div>
      {asTable ? <DailyTable daily={daily} /> : <SalesChart daily={daily} />}
      <p className="mt-2 text-muted text-xs">
        {t("Paid orders only, by Bangladesh date.", "শুধু পেমেন্ট হওয়া অর্ডার, বাংলাদেশের তারিখে।")}
      </p>
    </div>
  );
}

/**
 * Lists the days in the opposite order to the array it is given. The array is copied first because
 * reverse works in place, and this one belongs to the memoized statistics that the chart reads
 * too: without the copy, the order would flip for both. The day doubles as the row key, so it must
 * be unique in the list. The wrapper scrolls under a sticky header and takes focus so that arrow
 * keys can move it.
 */
function DailyTable({ daily }: { daily: readonly DailySales[] }) {
  const { t } = useLang();
  return (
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
          { head: t("Day", "দিন"), cell: ({ day }) => day },
          { head: t("Orders", "অর্ডার"), number: true, cell: ({ orders }) => orders },
          {
            head: t("Sales", "বিক্রি"),
            number: true,
            cell: ({ salesBdt }) => formatTakaRounded(salesBdt),
          },
        ]}
      />
    </div>
  );
}

/** Such as "● Out", "● Coral out" or "▲ 2 left". */
function alertText(product: Pick<ShopProduct, "stock" | "variants" | "variantStock">): Bilingual {
  // The checks run from worst to mildest, and the first match wins: no stock at all, then sold-out
  // options, then a low total. A product with no stock reads "● Out" even when its options could
  // be named.
  const { stock } = product;
  if (stock <= 0) return { en: "● Out", bn: "● শেষ" };
  // Splits off the first sold-out option; it is undefined when there are none, and the text then
  // falls back to the number left.
  const [option, ...others] = soldOutOptions(product);
  if (!option) return { en: `▲ ${stock} left`, bn: `▲ ${stock}টি বাকি` };
  // The first option was split off, so it is added back: three sold-out options leave two in
  // others and give a count of 3.
  const count = others.length + 1;
  // One option is named, several are only counted: a single "Coral" gives "● Coral out", while
  // three give "● 3 options out". The option's label is the same in both languages.
  const [en, bn] =
    count > 1
      ? [counted(count, "option"), `${count}টি অপশন`]
      : [variantOptionLabel(option), variantOptionLabel(option)];
  return { en: `● ${en} out`, bn: `● ${bn} শেষ` };
}

/**
 * Each product links to the inventory page with its id in the focus parameter, encoded so that
 * special characters can't break the query. The colour follows total stock alone: a product with a
 * sold-out option but units left in others has the "●" text in the warning colour, not the one for
 * zero stock.
 */
function StockAlerts({ products }: Pick<SellerSalesPanelProps, "products">) {
  const { t, say } = useLang();
  // Already filtered, sorted and cut to at most six, so the list is shown as it comes; the
  // inventory link below is the way to the rest.
  const alerts = stockAlerts(products);
  return (
    <Box title={t("Stock alerts", "স্টকের সতর্কতা")}>
      {alerts.length === 0 ? (
        <p className="text-muted text-sm">
          {t("All products have enough stock.", "সব পণ্যের যথেষ্ট স্টক আছে।")}
        </p>
      ) : (
        <ul className="text-sm">
          {alerts.map((product) => (
            <li key={product.id} className="flex gap-3">
              <Link
                to={`${sellerPaths.inventory}?focus=${encodeURIComponent(product.id)}`}
                className="min-w-0 grow truncate py-1.5 underline hover:no-underline pointer-coarse:py-3"
              >
                {say(product.title || UNTITLED_PRODUCT)}
              </Link>
              <span
                className={`shrink-0 py-1.5 font-semibold pointer-coarse:py-3 ${product.stock <= 0 ? "text-live" : "text-warning"}`}
              >
                {say(alertText(product))}
              </span>
            </li>
          ))}
        </ul>
      )}
      <Link to={sellerPaths.inventory} className={LINK}>
        {t("Manage inventory →", "স্টক সামলান →")}
      </Link>
    </Box>
  );
}
