/*
 * Builds the list of pages that can carry banners, once when the module loads: the homepage, the
 * service pages, and the shop departments with their subcategories. Each page's key links it to
 * the banners placed there. `findDepartments` searches only the department pages and decides which
 * of them stand open.
 */
import {
  categoryPlacement,
  HOME_BANNER_PLACEMENT,
  serviceBannerPlacement,
  subcategoryPlacement,
} from "../../../banners/placements";
import { categorySlug } from "../../../base/category-slug";
import { subcategoriesOf } from "../../../base/category-tree";
import { departmentPath, SHOP_DEPARTMENTS } from "../../../base/departments";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../../base/paths";

export type BannerPage = {
  /** The page's placement key in banner records. */
  key: string;
  label: string;
  path: string;
  /** The department that a subcategory belongs to. */
  parent?: BannerPage;
};

type DepartmentPages = { page: BannerPage; subpages: BannerPage[] };

/**
 * Compared by identity elsewhere, so hand on this object rather than a copy.
 */
export const HOME_PAGE: BannerPage = {
  key: HOME_BANNER_PLACEMENT,
  label: "Homepage",
  path: sitePaths.home,
};

export const SERVICE_PAGES: BannerPage[] = [
  { key: serviceBannerPlacement("shop"), label: "Zem Shop main page", path: shopPaths.home },
  { key: serviceBannerPlacement("proxy"), label: "Zem Proxy main page", path: proxyPaths.home },
  {
    key: serviceBannerPlacement("auction"),
    label: "Zem Auction main page",
    path: auctionPaths.home,
  },
];

/**
 * Subcategories are looked up by the department's name, while keys are built from slugs. Every
 * subpage points to the same `page` object as its parent, which `fullLabel` needs.
 */
export const DEPARTMENT_PAGES: DepartmentPages[] = SHOP_DEPARTMENTS.map((department) => {
  const { name, slug } = department;
  const page = { key: categoryPlacement(slug), label: name, path: departmentPath(department) };
  const subpages = subcategoriesOf(name).map((label) => ({
    key: subcategoryPlacement(slug, categorySlug(label)),
    label,
    path: departmentPath(department, label),
    parent: page,
  }));
  return { page, subpages };
});

/**
 * Each department is followed directly by its subcategories.
 */
export const BANNER_PAGES: BannerPage[] = [
  HOME_PAGE,
  ...SERVICE_PAGES,
  ...DEPARTMENT_PAGES.flatMap(({ page, subpages }) => [page, ...subpages]),
];

/** "Home & Living › Bedding" */
export const fullLabel = ({ label, parent }: BannerPage): string =>
  parent ? `${parent.label} › ${label}` : label;

/**
 * Departments that match the search, with the subcategories to show below them: only the matching
 * ones, if there are any.
 */
export function findDepartments(
  search: string,
  isOpened: (department: DepartmentPages) => boolean,
): (DepartmentPages & { isOpen: boolean })[] {
  const text = search.trim().toLowerCase();
  const isFound = ({ label }: BannerPage) => label.toLowerCase().includes(text);
  return DEPARTMENT_PAGES.flatMap((department) => {
    const { page, subpages } = department;
    // An empty search must find nothing here: `includes("")` is true for every label and would
    // open all departments.
    const found = text ? subpages.filter(isFound) : [];
    // A department is dropped only if neither its name nor any subcategory matches.
    if (text && found.length === 0 && !isFound(page)) return [];
    const isOpen = found.length > 0 || isOpened(department);
    // Matching subcategories win over the full list, even in a department opened by hand.
    // "electronics" thus shows only "Car Electronics" below the automotive department, while a
    // department that matches by name alone stays closed until it is opened, and then shows all
    // its subcategories.
    return { page, isOpen, subpages: isOpen ? (found.length > 0 ? found : subpages) : [] };
  });
}
