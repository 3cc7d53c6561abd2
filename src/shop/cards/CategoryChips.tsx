/*
 * Draws one scrolling row of department links, ending in a link to all categories. `CategoryChips`
 * looks up each department's count and whether it is the current one, and `DepartmentChip` turns
 * that into colours and a number. The row is scrolled to the current chip through a key that
 * changes with the department and again when the counts arrive.
 */
import { Link } from "react-router";
import {
  departmentPath,
  departmentTint,
  SHOP_DEPARTMENTS,
  type ShopDepartment,
} from "../../base/departments";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import type { CategoryCounts } from "../category-counts";

/**
 * `shrink-0` and `whitespace-nowrap` keep each chip at its full width, so the row scrolls instead
 * of squeezing its chips.
 */
const CHIP =
  "flex min-h-11 shrink-0 items-center gap-1.5 whitespace-nowrap rounded-full border border-line px-3.5 font-medium text-sm";

/**
 * Both are optional: without `current` no chip is marked, and without `counts` the chips show no
 * numbers.
 */
type CategoryChipsProps = {
  /** The slug of the department that the page shows. */
  current?: string;
  /** The number of products for each chip. */
  counts?: CategoryCounts | undefined;
};

/** A row of links to all departments. */
export function CategoryChips({ current, counts }: CategoryChipsProps) {
  const { t } = useLang();
  // Scrolls again when the counts load, because they make the chips wider.
  const row = useScrollToCurrent(current && `${current} ${counts !== undefined}`);
  return (
    <nav
      ref={row}
      aria-label={t("Zem Shop categories", "Zem Shop-এর ক্যাটাগরি")}
      className="relative -mx-4 flex gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:-mx-6 md:px-6"
    >
      {SHOP_DEPARTMENTS.map((department) => (
        <DepartmentChip
          key={department.slug}
          department={department}
          count={counts?.[department.slug] ?? 0}
          isCurrent={department.slug === current}
        />
      ))}
      <Link to={shopPaths.categories} className={`${CHIP} border-ink font-semibold hover:bg-white`}>
        {t("All categories →", "সব ক্যাটাগরি →")}
      </Link>
    </nav>
  );
}

/**
 * A `count` of 0 can mean an empty department or counts that haven't loaded, so the chip leaves
 * the number out rather than show "(0)".
 */
type DepartmentChipProps = { department: ShopDepartment; count: number; isCurrent: boolean };

/**
 * The colours are data of the department, so they are set as inline styles. That is why the hover
 * border needs its `!`: a plain class would lose to the inline border colour.
 */
function DepartmentChip({ department, count, isCurrent }: DepartmentChipProps) {
  // Renamed to `Icon` because JSX takes a lower-case tag for an HTML element.
  const { name, icon: Icon, color } = department;
  const { named } = useLang();
  return (
    <Link
      to={departmentPath(department)}
      aria-current={isCurrent ? "page" : undefined}
      className={`${CHIP} ${isCurrent ? "text-white" : "bg-white hover:border-ink!"}`}
      style={
        isCurrent
          ? { background: color, borderColor: color }
          : { borderColor: departmentTint(color, 35) }
      }
    >
      <Icon size={16} aria-hidden="true" color={isCurrent ? "white" : color} />
      {named(name)}
      {count > 0 && <b className="text-xs tabular-nums">({count})</b>}
    </Link>
  );
}
