/*
 * Shows the pages next to the current one as a scrolling row of tabs, and keeps the selected tab
 * in view. sectionTabs finds the group from the address; without a result nothing is drawn.
 */
import { Link, useLocation } from "react-router";
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import { type AdminBadgeCounts, badgeCount } from "../counts";
import type { NavRow } from "../pages";
import { NavBadge } from "./NavBadge";
import { sectionTabs } from "./navigation";

type SectionTabsProps = { rows: readonly NavRow[]; counts: AdminBadgeCounts };

/** Tabs of the current page's group. */
export function SectionTabs({ rows, counts }: SectionTabsProps) {
  const { pathname, search } = useLocation();
  const found = sectionTabs(rows, pathname, search);
  const countOf = ({ badge }: NavRow) => badgeCount(badge, counts);
  // Counts that load later make the tabs wider, which could push the selected one out of view.
  const counted = found?.tabs.map((tab) => countOf(tab) > 0);
  // The string changes with the page or when a badge appears or goes, so counts of 0 and 2 end in
  // "false,true". A change from 2 to 3 leaves it the same. The call must stay above the early
  // return, since hooks may not be skipped between renders, hence the optional chaining.
  const row = useScrollToCurrent<HTMLElement>(`${found?.current.path} ${counted}`);
  if (!found) return null;
  return (
    <nav
      ref={row}
      aria-label={`${found.title} pages`}
      className="relative flex items-center gap-1 overflow-x-auto px-3 pb-2 text-sm text-white [scrollbar-width:none] print:hidden"
    >
      <span className="shrink-0 pr-2 font-semibold text-white/60 text-xs">{found.title}</span>
      {found.tabs.map((tab) => {
        // The badge sets the colour here, while countOf supplies the number.
        const { path, label, icon: Icon, badge } = tab;
        return (
          <Link
            key={path}
            to={path}
            aria-current={path === found.current.path ? "page" : undefined}
            className="flex min-h-9 shrink-0 items-center gap-2 whitespace-nowrap rounded-full px-3 text-white/75 hover:bg-console-hover hover:text-white aria-[current=page]:bg-white aria-[current=page]:font-semibold aria-[current=page]:text-console pointer-coarse:min-h-11"
          >
            <Icon size={15} aria-hidden="true" />
            {label}
            <NavBadge count={countOf(tab)} badge={badge} />
          </Link>
        );
      })}
    </nav>
  );
}
