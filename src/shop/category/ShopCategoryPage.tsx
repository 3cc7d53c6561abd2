/*
 * Shows a department or one of its subcategories, chosen by the slugs in the address, or a list of
 * categories if the department is unknown. `DepartmentView` loads the products once and shares
 * that result between the counts, the best sellers and `ShopBrowse`. Banners load separately and
 * decide the top of the page: live ones take the place of the best sellers. Until they are known,
 * the page either stays invisible for a moment or, on a visitor's first page, keeps placeholders.
 */
import { useState } from "react";
import { Link, useParams } from "react-router";
import { BannerPlaceholder, HeroBannerCarousel } from "../../banners/HeroBannerCarousel";
import { selectLiveBanners } from "../../banners/hero-banner";
import { useLiveBanners } from "../../banners/live-banners";
import { categoryPlacements } from "../../banners/placements";
import { categorySlug } from "../../base/category-slug";
import { subcategoriesOf, subcategoryBySlug } from "../../base/category-tree";
import {
  departmentBySlug,
  departmentPath,
  departmentTint,
  type ShopDepartment,
} from "../../base/departments";
import { isFirstPage } from "../../base/is-first-page";
import { useLang } from "../../base/lang";
import { proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { useElapsed, useNow } from "../../lib/hooks";
import { SECOND_MS } from "../../lib/time";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { type Crumb, ServiceBand } from "../../widgets/ServiceBand";
import { ShopBrowse } from "../browse/ShopBrowse";
import { useShopView } from "../browse/use-shop-view";
import { CategoryChips } from "../cards/CategoryChips";
import { categoryKey } from "../category-counts";
import { BestSellerSpotlight } from "./BestSellerSpotlight";
import { SubcategoryChips } from "./SubcategoryChips";

/**
 * The crumbs that both the department view and the not-found view start with; each adds its own
 * last crumb.
 */
function useWayHere(): Crumb[] {
  const { t } = useLang();
  return [
    { label: t("Home", "হোম"), to: sitePaths.home },
    { label: "Zem Shop", to: shopPaths.home },
  ];
}

/** The page of a department or subcategory. */
export function ShopCategoryPage() {
  // `slug` names the department and `sub`, if present, a subcategory within it. The subcategory is
  // looked up by department, so the department must be found first.
  const { slug, sub } = useParams();
  const department = departmentBySlug(slug);
  useSuppressAmbientRobotsMeta();
  return (
    <PageFrame activeService="shop">
      {department ? (
        <DepartmentView
          department={department}
          subcategory={sub && subcategoryBySlug(department.name, sub)}
        />
      ) : (
        <DepartmentNotFound />
      )}
    </PageFrame>
  );
}

/**
 * Asks for the shop view without a department, just to put counts on the chips. `noindex` keeps
 * search engines from listing addresses of categories that don't exist.
 */
function DepartmentNotFound() {
  const { view } = useShopView();
  const { t } = useLang();
  const wayHere = useWayHere();
  return (
    <>
      <SeoHead
        title="Category not found — Zem Shop"
        description="Browse Zem Shop categories."
        noindex
      />
      <ServiceBand
        service="shop"
        crumbs={[...wayHere, { label: t("Categories", "ক্যাটাগরি") }]}
        title={t("Shop by category", "ক্যাটাগরি দেখে কিনুন")}
        subtitle={t(
          "That category doesn’t exist. Pick one below.",
          "এই ক্যাটাগরিটি নেই। নিচ থেকে একটি বেছে নিন।",
        )}
      >
        <div className="mt-4">
          <CategoryChips counts={view?.activeCounts} />
        </div>
      </ServiceBand>
    </>
  );
}

/**
 * Shared by the carousel and its placeholder, so that both take the same place on the page.
 */
const BANNER_BOX = "mx-auto w-full max-w-content md:px-6 md:py-4";

/**
 * `subcategory` is the English name, not the slug from the address. Without it, the view shows the
 * whole department.
 */
type DepartmentViewProps = { department: ShopDepartment; subcategory?: string };

function DepartmentView({ department, subcategory }: DepartmentViewProps) {
  const shop = useShopView({ department, subcategory });
  // Until both products and banners have loaded, the best sellers show a placeholder, because a
  // live banner would replace them. If the products failed, `failed` ends the wait for the
  // banners.
  const { view, loading, failed } = shop;
  const { name, slug, tagline, color, icon: Icon } = department;
  const { t, named } = useLang();
  const wayHere = useWayHere();
  // The translated name of the narrowest category shown. It serves as heading, last crumb, banner
  // label and text of the empty state.
  const title = named(subcategory ?? name);

  // Placements go by slugs, so the subcategory's name is turned back into one.
  const placements = categoryPlacements(slug, subcategory && categorySlug(subcategory));
  const banners = useLiveBanners(placements);
  // Selects again by the current time, since a loaded row isn't necessarily live now.
  const live = selectLiveBanners(banners.rows, placements, useNow());
  // Everything below the banners would move when they load. So the page waits for them briefly,
  // except on a visitor's first page.
  const path = departmentPath(department, subcategory);
  // Limits the wait to one second, so that slow banners can't keep the page hidden.
  const isPatient = !useElapsed(SECOND_MS, path);
  // Holds the path of the first page, or false if the visitor came from another page. The view can
  // stay mounted between categories, so the path is compared below: opened at path a, `isFirst` is
  // true there and becomes false on moving to b.
  const [firstPath] = useState(() => isFirstPage() && path);
  const isFirst = path === firstPath;
  // On a later page, after 0.4 seconds with banners still loading, this is true and the page is
  // invisible. It turns false as soon as they arrive or the second is over. On the first page it
  // is false throughout.
  const isAwaited = banners.loading && isPatient && !isFirst;

  // A key without products has no entry and counts as 0. The heading prints the number only once
  // `view` exists, so visitors don't read “0” during loading.
  const count = view?.ownCounts[categoryKey(slug, subcategory)] ?? 0;

  // `invisible` hides the page but keeps its layout and its components mounted, so loading goes on
  // behind it.
  return (
    <div className={isAwaited ? "invisible" : undefined}>
      <DepartmentHead department={department} subcategory={subcategory} />
      {live.length > 0 && (
        <div className={BANNER_BOX}>
          <HeroBannerCarousel banners={live} label={title} isInKeptPlace={isFirst} />
        </div>
      )}
      {banners.loading && isFirst && (
        // The page shell shows it if there is a banner.
        <div hidden className={BANNER_BOX}>
          <BannerPlaceholder />
        </div>
      )}
      <ServiceBand
        service="shop"
        crumbs={[
          ...wayHere,
          ...(subcategory ? [{ label: named(name), to: departmentPath(department) }] : []),
          { label: title },
        ]}
      >
        <CategoryChips current={slug} counts={view?.activeCounts} />
      </ServiceBand>

      <div className="mx-auto w-full max-w-content px-4 py-4 md:px-6">
        {live.length === 0 && !subcategory && (
          <BestSellerSpotlight
            department={department}
            bestSellers={view?.bestSellers ?? []}
            loading={loading || (banners.loading && !failed)}
          />
        )}
        <section id="category-products" className="scroll-mt-4 pt-4 first:pt-0 md:scroll-mt-40">
          <div className="mb-4 flex items-center gap-3">
            <span
              className="flex size-11 shrink-0 items-center justify-center rounded-card text-white"
              style={{ background: color }}
            >
              <Icon size={24} aria-hidden="true" />
            </span>
            <div className="min-w-0">
              <h1 className="text-lg md:text-xl">{title}</h1>
              {/* Phones show only the count, so that the products are in view at once. */}
              <p className="min-h-5 text-muted text-sm">
                <span className="max-md:hidden">
                  {named(subcategory ? name : tagline)}
                  {view && " · "}
                </span>
                {view && t(counted(count, "product"), `${count}টি পণ্য`)}
              </p>
            </div>
          </div>
          <SubcategoryChips
            department={department}
            current={subcategory}
            counts={view?.ownCounts}
          />
          <h2 className="sr-only">{t("Products", "পণ্য")}</h2>
          <ShopBrowse
            shop={shop}
            emptyAll={<NothingHere title={title} department={department} />}
          />
        </section>
      </div>
    </div>
  );
}

/**
 * Subcategories get their own title, description and canonical address, so that search engines can
 * tell them from their department.
 */
function DepartmentHead({
  department,
  subcategory,
}: Pick<DepartmentViewProps, "department" | "subcategory">) {
  const { name, tagline } = department;
  const canonical = departmentPath(department, subcategory);
  if (subcategory) {
    return (
      <SeoHead
        title={`${subcategory} — ${name} | Zem Shop, Zemora`}
        description={`Buy ${subcategory.toLowerCase()} on Zem Shop — Japanese and imported ${name.toLowerCase()} in ready stock in Bangladesh, or sourced from Japan with Zem Proxy.`}
        canonical={canonical}
      />
    );
  }
  // Names at most six subcategories. For a department without any, the text is empty and the
  // description goes straight from the tagline to the full stop.
  const examples = subcategoriesOf(name).slice(0, 6).join(", ");
  return (
    <SeoHead
      title={`${name} — Zem Shop | Zemora`}
      description={`${tagline}${examples && `: ${examples} and more`}. Ready stock in Bangladesh on Zem Shop, or sourced from Japan with Zem Proxy.`}
      canonical={canonical}
    />
  );
}

type NothingHereProps = { title: string; department: ShopDepartment };

/**
 * Passed to `ShopBrowse` as `emptyAll`. `title` arrives already translated, so it goes into both
 * texts as it is.
 */
function NothingHere({ title, department: { color, icon: Icon } }: NothingHereProps) {
  const { t } = useLang();
  return (
    <div
      className="rounded-card border border-line border-dashed"
      style={{ background: departmentTint(color, 5), borderColor: departmentTint(color, 40) }}
    >
      <EmptyState
        icon={<Icon size={40} color={color} />}
        title={t(`No ${title} in Zem Shop stock yet`, `Zem Shop-এ এখনো নেই: ${title}`)}
        text={t(
          "We can still get it for you from Japan, or you can be the first seller in this category.",
          "তবু আপনার জন্য জাপান থেকে এনে দিতে পারি। অথবা এই ক্যাটাগরির প্রথম বিক্রেতা হতে পারেন আপনি।",
        )}
      >
        <Link to={proxyPaths.request} className={buttonClass("proxy")}>
          {t("Get it from Japan", "জাপান থেকে আনুন")}
        </Link>
        <Link to={shopPaths.sell} className={buttonClass("plain")}>
          {t("Sell in this category", "এই ক্যাটাগরিতে বিক্রি করুন")}
        </Link>
        <Link to={shopPaths.home} className={buttonClass("plain")}>
          {t("All Zem Shop", "পুরো Zem Shop দেখুন")}
        </Link>
      </EmptyState>
    </div>
  );
}
