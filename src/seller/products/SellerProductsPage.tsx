/*
 * Shows a seller's products with counts by status, a search, a status filter and a sort order.
 * SellerProductsPage fetches the products and hands them to ProductList, which derives the rest on
 * each render: rows with shown statuses, counts over all of them, then the filtered and sorted
 * rows, of which a growing part is drawn. The search, filter and sort order come from
 * useAddressChoices and are changed only through its choose function, so there is no second copy
 * to keep in step.
 */
import { Link, useLocation } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { sellerPaths, shopPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { asRecord, asText } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { useIncrementalRows } from "../../lib/use-incremental-rows";
import { counted } from "../../lib/words";
import { useAuthUser } from "../../platform/session";
import { useSellerV4ShopProducts } from "../../shop/live-products";
import type { ShopProduct } from "../../shop/shop-product";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import {
  countProductsByStatus,
  matchesProductSearch,
  matchesProductStatus,
  PRODUCT_SORT_KEYS,
  PRODUCT_SORT_LABELS,
  PRODUCT_STATUS_FILTER_LABELS,
  PRODUCT_STATUS_FILTERS,
  type ProductSortKey,
  type ProductStatusFilter,
  productStatusLabel,
  sortProductRows,
} from "../product-list";
import { SellerProductRow } from "./SellerProductRow";

/** All of a seller's products. */
export function SellerProductsPage() {
  const { t } = useLang();
  const { user } = useAuthUser();
  // The user may not be there yet. The hook is called all the same, with an undefined id, because
  // hooks can't be called conditionally.
  const products = useSellerV4ShopProducts(user?.uid);
  // History state is null on a direct visit and has no checked type, so it is read through
  // asRecord and asText instead of being cast. A title in it brings up the notice that the product
  // was sent.
  const sentTitle = asText(asRecord(useLocation().state).sentTitle);
  // The heading and the links to add products stand outside WhenLoaded, so they can be used while
  // the products are still loading.
  return (
    <SellerFrame
      title="Seller Products — Zemora"
      description="Manage your Zem Shop product listings on Zemora."
      active="products"
      current={t("Products", "পণ্য")}
    >
      <h1 className="text-xl md:text-2xl">{t("Products", "পণ্য")}</h1>
      <p className="mt-1 max-w-3xl text-muted">
        {t(
          "Everything you sell on Zem Shop. New products and edits are checked by Zemora before they go live; stock changes in Inventory go live straight away.",
          "Zem Shop-এ আপনার সব পণ্য। নতুন বা বদলানো পণ্য শপে দেখানোর আগে Zemora দেখে নেয়। “স্টক” পেজে স্টক বদলালে সাথে সাথেই চালু হয়।",
        )}
      </p>
      <div className="mt-4 mb-5 flex flex-wrap gap-2">
        <Link to={sellerPaths.newProduct} className={`${buttonClass("shop")} order-last`}>
          {t("Add Product", "পণ্য যোগ করুন")}
        </Link>
        <Link to={sellerPaths.bulkUpload} className={buttonClass("plain")}>
          {t("Bulk upload (Excel)", "Excel থেকে তুলুন")}
        </Link>
        <Link to={sellerPaths.addFromLink} className={buttonClass("plain")}>
          {t("Add from link", "লিংক থেকে যোগ")}
        </Link>
      </div>
      {sentTitle && (
        <Notice tone="success" role="status" className="wrap-anywhere mb-5">
          {t(
            `“${sentTitle}” was sent. Zemora checks it, usually within a minute, and then it is live. You get a notification if something has to be changed.`,
            `“${sentTitle}” জমা হয়েছে। Zemora সাধারণত এক মিনিটেই দেখে নেয়, তারপর শপে দেখা যায়। কিছু বদলাতে হলে নোটিফিকেশন পাবেন।`,
          )}
        </Notice>
      )}
      <WhenLoaded
        of={products}
        skeleton={<SellerProductsSkeleton />}
        empty={
          <EmptyState
            title={t("No seller products yet", "এখনো কোনো পণ্য নেই")}
            text={t(
              "Add your first product — paste a Mercari, Amazon or Rakuten link to fill the form for you, or upload many at once from Excel.",
              "প্রথম পণ্য যোগ করুন। Mercari, Amazon বা Rakuten-এর লিংক দিলে ফর্ম নিজে থেকে পূরণ হয়। Excel থেকে একসাথে অনেকগুলোও তুলতে পারেন।",
            )}
          >
            <Link to={sellerPaths.newProduct} className={buttonClass("shop")}>
              {t("Add Your First Product", "প্রথম পণ্য দিন")}
            </Link>
            <Link to={sellerPaths.addFromLink} className={buttonClass("plain")}>
              {t("Add from link", "লিংক থেকে যোগ")}
            </Link>
            <ShopLink />
          </EmptyState>
        }
      >
        <ProductList products={products.rows} />
      </WhenLoaded>
    </SellerFrame>
  );
}

/**
 * Follows the layout of ProductList: a block for the counts, a lower one for the controls, then
 * three for products.
 */
const SellerProductsSkeleton = () => (
  <div className="grid gap-3">
    <Skeleton className="h-20" />
    <Skeleton className="h-12" />
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
  </div>
);

/**
 * The starting choices. Without the casts both values would widen to string, which the filter and
 * sort functions don't accept.
 */
const FIRST_CHOICES = {
  q: "",
  status: "all" as ProductStatusFilter,
  sort: "title-asc" as ProductSortKey,
};

/**
 * The order has to match the cells of SellerProductRow, which are written out separately. A column
 * added here needs a cell there as well.
 */
const COLUMNS: Bilingual[] = [
  { en: "Product", bn: "পণ্য" },
  { en: "Price (BDT)", bn: "দাম (টাকা)" },
  { en: "Stock", bn: "স্টক" },
  { en: "Status", bn: "অবস্থা" },
  { en: "Actions", bn: "যা করতে পারেন" },
];

/**
 * Needs the seller's whole list, since it does the counting, searching and sorting itself.
 */
function ProductList({ products }: { products: readonly ShopProduct[] }) {
  const { t, say } = useLang();
  // Status and sort are passed with the lists of their permitted values; the search is free text
  // and has none.
  const [{ q: search, status: filter, sort }, choose] = useAddressChoices(FIRST_CHOICES, {
    status: PRODUCT_STATUS_FILTERS,
    sort: PRODUCT_SORT_KEYS,
  });

  // Each row carries the shown status for filtering and the whole product for drawing. The title
  // stays as stored, so a product without one sorts first from A to Z, and searching for
  // "Untitled" doesn't find it although its row shows that word.
  const rows = products.map((product) => ({
    key: product.id,
    title: product.title,
    status: productStatusLabel(product.status),
    product,
  }));
  // Counted before filtering, so the tiles and the numbers in the status menu stay the same while
  // the seller searches. With 10 products, 3 of them drafts, "Draft" shows 3 whatever the search
  // is.
  const counts = countProductsByStatus(rows);
  // A row has to pass both the status filter and the search. Sorting comes last and so handles
  // only the rows that are left.
  const found = sortProductRows(
    rows.filter((row) => matchesProductStatus(row, filter) && matchesProductSearch(row, search)),
    sort,
  );
  // The first argument changes whenever a choice does, and the second is how many rows there are
  // to draw at most. The hook answers with the number to draw now and a ref for the marker below
  // the table.
  const { drawn, end } = useIncrementalRows(`${filter} ${sort} ${search}`, found.length);
  // A search of spaces alone matches everything, so it doesn't count as a filter. The sort order
  // doesn't either, as it hides no product.
  const isFiltered = search.trim() !== "" || filter !== "all";
  // Leaves the sort order out, so clearing brings back all products without naming a new order.
  const clear = () => choose({ q: "", status: "all" });
  // One element for two places: beside the controls, and in the empty state when nothing matches.
  const clearButton = (
    <button type="button" disabled={!isFiltered} onClick={clear} className={buttonClass("plain")}>
      {t("Clear Filters", "সব দেখুন")}
    </button>
  );

  // The counts and controls stay when nothing matches, so the seller can still change the choice
  // that emptied the list; only the table gives way to the empty state. The marker stands outside
  // the table and so stays mounted in both cases. The status line counts all matches, not just the
  // rows drawn so far.
  return (
    <>
      <dl className="grid grid-cols-3 gap-2 lg:grid-cols-6">
        {PRODUCT_STATUS_FILTERS.map((key) => (
          <div
            key={key}
            className="flex flex-col justify-between rounded-card border border-line bg-white p-3"
          >
            <dt className="text-muted text-xs sm:text-sm">
              {say(PRODUCT_STATUS_FILTER_LABELS[key])}
            </dt>
            <dd className="font-bold font-display text-xl tabular-nums">{counts[key]}</dd>
          </div>
        ))}
      </dl>
      <div className="mt-4 flex flex-wrap gap-2">
        <TextField
          type="search"
          aria-label={t("Search seller products", "আপনার পণ্য খুঁজুন")}
          placeholder={t("Search by product title", "পণ্যের নাম দিয়ে খুঁজুন")}
          value={search}
          onChange={(q) => choose({ q })}
          className="min-w-0 grow basis-60"
        />
        <Select
          aria-label={t("Product status", "পণ্যের অবস্থা")}
          value={filter}
          onChange={(chosen) => choose({ status: chosen })}
          className="max-sm:grow"
          options={PRODUCT_STATUS_FILTERS.map(
            (key) => [key, `${say(PRODUCT_STATUS_FILTER_LABELS[key])} (${counts[key]})`] as const,
          )}
        />
        <Select
          aria-label={t("Sort seller products", "পণ্য সাজান")}
          value={sort}
          onChange={(chosen) => choose({ sort: chosen })}
          className="max-sm:grow"
          options={PRODUCT_SORT_KEYS.map((key) => [key, say(PRODUCT_SORT_LABELS[key])] as const)}
        />
        {clearButton}
      </div>
      <p role="status" className="my-3 text-muted text-sm">
        {t(
          `Showing ${found.length} of ${counted(products.length, "product")}`,
          `${products.length}টি পণ্যের মধ্যে ${found.length}টি`,
        )}
      </p>
      {found.length > 0 && (
        <table className="w-full text-sm max-md:block">
          <thead className="text-left text-muted max-md:sr-only">
            <tr>
              {COLUMNS.map((column) => (
                <th key={column.en} className="whitespace-nowrap py-2 pr-4 font-semibold">
                  {say(column)}
                </th>
              ))}
            </tr>
          </thead>
          <tbody ref={ignoreDoubleTaps} className="max-md:grid max-md:grid-cols-1 max-md:gap-3">
            {found.slice(0, drawn).map(({ key, product }) => (
              <SellerProductRow key={key} product={product} />
            ))}
          </tbody>
        </table>
      )}
      <div ref={end} />
      {found.length === 0 && (
        <EmptyState
          title={t("No matching seller products", "এমন কোনো পণ্য নেই")}
          text={t("No products match this search or filter.", "এই নামে বা ফিল্টারে কোনো পণ্য পাওয়া যায়নি।")}
        >
          {clearButton}
          <ShopLink />
        </EmptyState>
      )}
    </>
  );
}

/**
 * Shared by the two empty states: no products at all, and none that match.
 */
function ShopLink() {
  const { t } = useLang();
  return (
    <Link to={shopPaths.home} className={buttonClass("plain")}>
      {t("View Zem Shop", "Zem Shop দেখুন")}
    </Link>
  );
}
