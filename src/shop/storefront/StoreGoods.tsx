/*
 * Shows a store's products with a search field, a sort menu and department chips. Each control
 * hands `choose` the one field it changes, and the resulting choices come back as `wanted`. From
 * there the data goes one way: the departments are counted from the products, the choices are
 * checked against those departments, and `findStoreGoods` filters and sorts by the checked
 * choices. The grid then draws only the first `drawn` matches.
 */
import { useMemo } from "react";
import { Link } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useIncrementalRows } from "../../lib/use-incremental-rows";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import { ShopProductCard } from "../cards/ShopProductCard";
import type { ShopProduct } from "../shop-product";
import {
  ALL_DEPARTMENTS,
  departmentsOf,
  findStoreGoods,
  STORE_SORT_KEYS,
  STORE_SORTS,
  type StoreChoices,
  type StoreDepartment,
  type StoreSort,
  validStoreChoices,
} from "./store-goods";

const START: StoreChoices = { q: "", department: ALL_DEPARTMENTS, sort: "popular" };

/**
 * `products` must arrive newest first: `findStoreGoods` relies on that order, and nothing here
 * sorts the list beforehand.
 */
type StoreGoodsProps = { storeName: string; products: readonly ShopProduct[] };

/** All products of a store, with search and filters. */
export function StoreGoods({ storeName, products }: StoreGoodsProps) {
  const departments = useMemo(() => departmentsOf(products), [products]);
  // `wanted` is what was asked for, which can name a department this store has no products in.
  // Filter and mark controls by `chosen` instead.
  const [wanted, choose] = useAddressChoices<StoreChoices>(START, { sort: STORE_SORT_KEYS });
  // If `wanted` names a department without products here, `chosen` falls back to
  // `ALL_DEPARTMENTS`, so the All chip is pressed rather than no chip at all.
  const chosen = useMemo(() => validStoreChoices(wanted, departments), [wanted, departments]);
  const found = useMemo(() => findStoreGoods(products, chosen), [products, chosen]);
  const { t, say } = useLang();
  // `found.length` counts all matches, not just those drawn. The `end` element stands after the
  // list and is rendered even when nothing matches.
  const { drawn, end } = useIncrementalRows(wanted, found.length);
  return (
    <>
      <div className="grid grid-cols-[minmax(0,1fr)_minmax(0,9.5rem)] gap-2 sm:grid-cols-[minmax(0,1fr)_auto]">
        <TextField
          type="search"
          aria-label={t("Search this store", "এই স্টোরে খুঁজুন")}
          placeholder={t(
            `Search in ${storeName || "this store"}`,
            storeName ? `${storeName}: খুঁজুন` : "এই স্টোরে খুঁজুন",
          )}
          value={chosen.q}
          onChange={(q) => choose({ q })}
        />
        <Select
          aria-label={t("Sort products", "পণ্য সাজান")}
          value={chosen.sort}
          options={STORE_SORT_KEYS.map((key) => [key, say(STORE_SORTS[key].label)] as const)}
          onChange={(sort) => choose({ sort: sort as StoreSort })}
        />
      </div>
      <DepartmentChips
        departments={departments}
        total={products.length}
        chosen={chosen.department}
        onChoose={(department) => choose({ department })}
      />
      {found.length === 0 ? (
        <NoGoods hasProducts={products.length > 0} />
      ) : (
        <ul className="mt-4 grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 lg:grid-cols-4 xl:grid-cols-5">
          {found.slice(0, drawn).map((product) => (
            <li key={product.id} className="min-w-0">
              <ShopProductCard product={product} />
            </li>
          ))}
        </ul>
      )}
      <div ref={end} />
    </>
  );
}

/**
 * `hasProducts` is taken from the unfiltered list, so it tells a search without matches from a
 * store that is still empty. Only the empty store gets a link away.
 */
function NoGoods({ hasProducts }: { hasProducts: boolean }) {
  const { t } = useLang();
  return hasProducts ? (
    <EmptyState
      title={t("No products match", "এমন কিছু পাওয়া যায়নি")}
      text={t("Try another word or category.", "অন্য শব্দ বা ক্যাটাগরি দিয়ে দেখুন।")}
    />
  ) : (
    <EmptyState
      title={t("No products yet", "এখনো কোনো পণ্য নেই")}
      text={t(
        "This seller hasn’t listed anything yet — check back soon.",
        "এই বিক্রেতা এখনো কিছু দেননি। কয়েক দিন পর আবার দেখুন।",
      )}
    >
      <Link to={shopPaths.home} className={buttonClass("shop")}>
        {t("Browse all of Zem Shop", "পুরো Zem Shop দেখুন")}
      </Link>
    </EmptyState>
  );
}

type DepartmentChipsProps = {
  departments: readonly StoreDepartment[];
  /** The number of products in all departments. */
  total: number;
  /**
   * Must be the checked slug, otherwise it's possible that no chip appears pressed.
   */
  chosen: string;
  onChoose: (slug: string) => void;
};

function DepartmentChips({ departments, total, chosen, onChoose }: DepartmentChipsProps) {
  const { t, named } = useLang();
  // With a single department, its chip and All would show the same products. The check stands
  // after `useLang` because hooks must run on every render.
  if (departments.length < 2) return null;
  // Departments of 5 and 3 products give All · 8, then 5, then 3; the order comes from
  // `departmentsOf`.
  const chips = [
    { slug: ALL_DEPARTMENTS, name: t("All", "সব"), color: "#191919", count: total },
    ...departments.map(({ department: { slug, name, color }, count }) => ({
      slug,
      name: named(name),
      color,
      count,
    })),
  ];
  // The white text of a pressed chip comes from `aria-pressed` and its background from `style`, so
  // both must test the same slug.
  return (
    <div className="-mx-4 mt-3 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] sm:mx-0 sm:flex-wrap sm:px-0">
      {chips.map(({ slug, name, color, count }) => (
        <button
          key={slug}
          type="button"
          aria-pressed={slug === chosen}
          onClick={() => onChoose(slug)}
          className="min-h-11 shrink-0 whitespace-nowrap rounded-full border border-line-strong bg-white px-4 font-medium text-sm hover:border-ink aria-pressed:text-white md:min-h-9"
          style={slug === chosen ? { background: color, borderColor: color } : undefined}
        >
          {name} · {count}
        </button>
      ))}
    </div>
  );
}
