/*
 * Lists the pages a member may open as large links with their waiting counts, to give the
 * console's home some content when the dashboard is not available to them.
 */
import { Link } from "react-router";
import { type AdminBadgeCounts, badgeCount } from "../counts";
import type { NavRow } from "../pages";
import { NavBadge } from "./NavBadge";

type OwnPagesProps = { rows: readonly NavRow[]; counts: AdminBadgeCounts };

/** Links for members without access to the dashboard. */
export function OwnPages({ rows, counts }: OwnPagesProps) {
  // Leaves out the heading as well, so a member with no pages does not see an empty list.
  if (rows.length === 0) return null;
  return (
    <nav
      aria-label="Your pages"
      className="mx-auto grid w-full max-w-md grid-cols-1 gap-2 px-4 pt-10"
    >
      <h2 className="text-base text-console-heading">Your pages</h2>
      {rows.map(({ path, label, icon: Icon, color, badge }) => (
        <Link
          key={path}
          to={path}
          className="flex min-h-11 items-center gap-3 rounded-card border border-line bg-white px-4 font-semibold text-console-heading text-sm hover:bg-alt"
        >
          <Icon size={18} aria-hidden="true" style={{ color }} />
          <span className="min-w-0 grow">{label}</span>
          <NavBadge count={badgeCount(badge, counts)} badge={badge} />
        </Link>
      ))}
    </nav>
  );
}
