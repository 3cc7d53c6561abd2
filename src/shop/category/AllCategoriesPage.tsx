/*
 * Shows the departments with their subcategories and narrows them while the visitor types. The
 * typed text is the page's only own state; `findCategories` derives the tiles from it on each
 * render, and `DepartmentTile` draws them. The shop view adds nothing but the counts, so the tiles
 * appear before it has loaded. If nothing matches, the page offers a product search for the same
 * text.
 */
import { useState } from "react";
import { Link } from "react-router";
import { SUBCATEGORY_COUNT, subcategoriesOf } from "../../base/category-tree";
import {
  departmentPath,
  departmentTint,
  SHOP_DEPARTMENTS,
  type ShopDepartment,
} from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths, sitePaths, withQuery } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { comparable } from "../../lib/words";
import { ServiceBand } from "../../widgets/ServiceBand";
import { TextField } from "../../widgets/TextField";
import { useShopView } from "../browse/use-shop-view";
import { type CategoryCounts, categoryKey } from "../category-counts";

/** Without "Other", which nobody searches for. */
const DEPARTMENT_COUNT = SHOP_DEPARTMENTS.length - 1;

/**
 * `subcategories` holds what the tile lists, which can be fewer than the department has.
 */
type Tile = { department: ShopDepartment; subcategories: readonly string[] };

/**
 * The departments that match the typed text. When only subcategories match, the department lists
 * only those.
 */
export function findCategories(typed: string, named = (name: string) => name): Tile[] {
  // An empty `wanted` is part of any name, so all departments then stay with their full lists.
  const wanted = comparable(typed.trim());
  // Compares both the English name and the name in the visitor's language, so either can be typed.
  // Without `named`, as in the tests, both are the same.
  const goesWith = (name: string) =>
    [name, named(name)].some((shown) => comparable(shown).includes(wanted));
  // For “bag”, “Bags, Wallets & Travel” matches by its own name and keeps its full list, while
  // “Cameras & Photography” doesn't and keeps only “Camera Bags”.
  return SHOP_DEPARTMENTS.map((department) => {
    const all = subcategoriesOf(department.name);
    const isWhole = goesWith(department.name);
    // `isWhole` goes along to the filter, so that a department whose own name matches stays even
    // if its list is empty.
    return { department, isWhole, subcategories: isWhole ? all : all.filter(goesWith) };
  }).filter(({ isWhole, subcategories }) => isWhole || subcategories.length > 0);
}

/**
 * Submitting the form does nothing, because each keystroke already filters; without
 * `preventDefault` the Enter key would reload the page.
 */
export function AllCategoriesPage() {
  const [typed, setTyped] = useState("");
  // `view` may still be undefined here; the tiles then get no counts and show no numbers.
  const { view } = useShopView();
  const { t, named } = useLang();
  // `named` must be passed, or Bengali visitors couldn't find categories by the names they see.
  const tiles = findCategories(typed, named);
  useSuppressAmbientRobotsMeta();
  return (
    <PageFrame activeService="shop">
      <SeoHead
        title="All categories — Zem Shop | Zemora"
        description={`Browse every Zem Shop category: ${DEPARTMENT_COUNT} departments and ${SUBCATEGORY_COUNT} subcategories of Japanese and imported products in Bangladesh — skincare, electronics, cameras, watches, fashion, toys and more.`}
        canonical={shopPaths.categories}
      />
      <ServiceBand
        service="shop"
        crumbs={[
          { label: t("Home", "হোম"), to: sitePaths.home },
          { label: "Zem Shop", to: shopPaths.home },
          { label: t("All categories", "সব ক্যাটাগরি") },
        ]}
        title={t("All categories", "সব ক্যাটাগরি")}
        subtitle={t(
          `${DEPARTMENT_COUNT} departments · ${SUBCATEGORY_COUNT} subcategories`,
          `${DEPARTMENT_COUNT}টি বড় ক্যাটাগরি, ভিতরে আরও ${SUBCATEGORY_COUNT}টি`,
        )}
      >
        <form onSubmit={(event) => event.preventDefault()} className="mt-4 max-w-xl">
          <TextField
            type="search"
            aria-label={t("Find a category", "ক্যাটাগরি খুঁজুন")}
            placeholder={t(
              "Find a category — e.g. sunscreen, rice cooker, sneakers",
              "ক্যাটাগরি খুঁজুন, যেমন সানস্ক্রিন, রাইস কুকার",
            )}
            value={typed}
            onChange={setTyped}
          />
        </form>
      </ServiceBand>

      <div className="mx-auto w-full max-w-content px-4 py-6 md:px-6 md:py-8">
        {tiles.length > 0 ? (
          <ul className="grid gap-3 md:grid-cols-2 md:gap-4 xl:grid-cols-3">
            {tiles.map((tile) => (
              <DepartmentTile key={tile.department.slug} {...tile} counts={view?.activeCounts} />
            ))}
          </ul>
        ) : (
          <div className="rounded-card border border-line-strong border-dashed px-4 py-12 text-center">
            <p className="font-bold font-display">
              {t(`No category called “${typed}”`, `“${typed}” নামে ক্যাটাগরি নেই`)}
            </p>
            <p className="mt-2 text-muted text-sm">
              {t("Try a simpler word, or", "আরও সহজ শব্দ লিখুন, অথবা")}{" "}
              <Link
                to={withQuery(sitePaths.search, { q: typed })}
                className="font-semibold text-ink underline underline-offset-4"
              >
                {t("search all products", "সব পণ্যে খুঁজুন")}
              </Link>
              {t(".", "।")}
            </p>
          </div>
        )}
      </div>
    </PageFrame>
  );
}

/**
 * Draws one department with links to its page and to those of the listed subcategories. `counts`
 * covers the whole shop, so the tile picks its own entries by key.
 */
function DepartmentTile({
  department,
  subcategories,
  counts,
}: Tile & { counts: CategoryCounts | undefined }) {
  const { name, slug, icon: Icon, color, tagline } = department;
  // The bare slug is the key that `categoryKey` makes for a department without a subcategory. Both
  // a missing count and 0 leave the stock text out, and the tagline stands alone.
  const inStock = counts?.[slug];
  const { t, named } = useLang();
  return (
    <li
      className="rounded-card border border-line bg-white p-4"
      style={{ borderColor: departmentTint(color, 30) }}
    >
      <Link to={departmentPath(department)} className="group flex items-center gap-3 rounded-card">
        <span
          className="flex size-11 shrink-0 items-center justify-center rounded-card text-white"
          style={{ background: color }}
        >
          <Icon size={22} aria-hidden="true" />
        </span>
        <span className="min-w-0">
          <span className="block font-bold font-display group-hover:underline">{named(name)}</span>
          <span className="block text-muted text-xs">
            {inStock ? t(`${inStock} in stock · `, `স্টকে ${inStock}টি · `) : ""}
            {named(tagline)}
          </span>
        </span>
      </Link>
      {subcategories.length > 0 && (
        <ul className="mt-2 flex flex-wrap gap-x-4">
          {subcategories.map((subcategory) => {
            // Needs the same key as `countByCategory`, which creates an entry only when it counts
            // a product. An empty subcategory thus gives undefined and shows nothing, whereas
            // React would print a 0 before `&&`.
            const count = counts?.[categoryKey(slug, subcategory)];
            return (
              <li key={subcategory}>
                <Link
                  to={departmentPath(department, subcategory)}
                  className="-mx-2 inline-flex min-h-9 items-center gap-1 px-2 text-sm hover:underline max-md:min-h-11"
                >
                  {named(subcategory)}
                  {count && <span className="text-muted tabular-nums">({count})</span>}
                </Link>
              </li>
            );
          })}
        </ul>
      )}
    </li>
  );
}
