/*
 * Renders a department's subcategories as a row of links, with a first link to the whole
 * department. The page's own chip is filled with the department's colour and marked for screen
 * readers. The row scrolls sideways on narrow screens and wraps on wider ones.
 */
import { Link } from "react-router";
import { subcategoriesOf } from "../../base/category-tree";
import { departmentPath, type ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import { type CategoryCounts, categoryKey } from "../category-counts";

type SubcategoryChipsProps = {
  department: ShopDepartment;
  /** The name of the subcategory that the page shows. */
  current?: string;
  counts: CategoryCounts | undefined;
};

export function SubcategoryChips({ department, current, counts }: SubcategoryChipsProps) {
  const { name, slug, color } = department;
  // The key changes with the page and again when the counts arrive, for example from "Lenses
  // false" to "Lenses true", because the numbers make the chips wider and move the current one.
  const row = useScrollToCurrent(current && `${current} ${counts !== undefined}`);
  const { t, named } = useLang();
  const subcategories = subcategoriesOf(name);
  // This return has to stay below the hooks, since React needs the same hooks in each render.
  if (subcategories.length === 0) return null;

  // A count that is missing or 0 shows no number, so chips look the same while counts load.
  const chip = (label: string, to: string, isCurrent: boolean, count = 0) => (
    <Link
      key={to}
      to={to}
      aria-current={isCurrent ? "page" : undefined}
      className={`flex min-h-11 shrink-0 items-center gap-1 whitespace-nowrap rounded-full border px-3.5 text-sm md:min-h-9 ${isCurrent ? "font-semibold text-white" : "border-line-strong bg-white hover:border-ink"}`}
      style={isCurrent ? { background: color, borderColor: color } : undefined}
    >
      {label}
      {count > 0 && <span className="text-xs tabular-nums">({count})</span>}
    </Link>
  );
  return (
    <nav
      ref={row}
      aria-label={t(`${name} subcategories`, `${named(name)}: সব ধরন`)}
      className="relative -mx-4 mb-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] md:mx-0 md:flex-wrap md:px-0"
    >
      {chip(t(`All ${name}`, "সব"), departmentPath(department), !current)}
      {subcategories.map((subcategory) =>
        chip(
          named(subcategory),
          departmentPath(department, subcategory),
          subcategory === current,
          counts?.[categoryKey(slug, subcategory)],
        ),
      )}
    </nav>
  );
}
