/*
 * Draws the console's main menu, as a full list or as a narrow rail of icons. The groups it
 * receives are cut down to the current desk, and the address then decides which row is active.
 * That row also forces its group open, on top of what useOpenGroups remembers. Waiting counts
 * appear on the rows, or on the group's heading while the group is closed. The same component
 * serves the fixed column and the drawer, which differ only in the optional props.
 */
import { ChevronDown, PanelLeftClose, PanelLeftOpen } from "lucide-react";
import { Link, useLocation } from "react-router";
import { LogoMark } from "../../base/Logo";
import { consolePaths } from "../../base/paths";
import type { DeskKey } from "../../staff/desk-keys";
import { type AdminBadgeCounts, badgeCount } from "../counts";
import { filterNavForDesk, type NavGroup, type StaffDesk } from "../desks";
import type { NavRow } from "../pages";
import { AdminLogo } from "./AdminLogo";
import { DeskPicker } from "./DeskPicker";
import { NavBadge } from "./NavBadge";
import { NavItemLink } from "./NavItemLink";
import { type DeskTotals, matchNavItem, rowsOf, sumWaiting } from "./navigation";
import { StaffCard } from "./StaffCard";
import { useOpenGroups } from "./use-open-groups";

type AdminSidebarProps = {
  /**
   * Groups the member may open, across desks; the cut to one desk happens here.
   */
  groups: readonly NavGroup<NavRow>[];
  counts: AdminBadgeCounts;
  desk: StaffDesk;
  /**
   * Only handed on to DeskPicker, so it has no effect in the rail, where the picker is absent.
   */
  totals: DeskTotals;
  onPickDesk: (key: DeskKey) => void;
  /** Shows icons only. */
  rail?: boolean;
  /** Switches between icons and the full list. Without it, there is no button. */
  onToggleRail?: () => void;
  /** Called when a page is chosen. */
  onOpen?: () => void;
};

export function AdminSidebar(props: AdminSidebarProps) {
  const { groups, counts, desk, totals, onPickDesk, rail = false, onToggleRail, onOpen } = props;
  const { pathname, search } = useLocation();
  const { isOpen, toggle } = useOpenGroups();
  // The spread gives the filter an array of its own, since the prop is readonly.
  const shown = filterNavForDesk([...groups], desk);
  // Looked up among the desk's rows only, so a page that belongs to another desk marks nothing
  // here. The result is compared by identity below, so it must be one of the row objects in shown,
  // not a copy.
  const active = matchNavItem(rowsOf(shown), pathname, search);
  const ToggleIcon = rail ? PanelLeftOpen : PanelLeftClose;

  return (
    <div className="flex h-full flex-col bg-console text-sm text-white">
      <div className="grid gap-3 p-3">
        <div className={`flex items-center justify-between ${rail ? "flex-col gap-2" : ""}`}>
          <Link
            to={consolePaths.home}
            onClick={onOpen}
            aria-label="Zemora Admin"
            className="flex min-h-11 items-center"
          >
            {rail ? <LogoMark size={36} /> : <AdminLogo tone="light" />}
          </Link>
          {onToggleRail && (
            <button
              type="button"
              aria-label={rail ? "Expand menu" : "Collapse menu"}
              onClick={onToggleRail}
              className="flex size-11 items-center justify-center rounded-card text-white/60 hover:bg-console-hover hover:text-white"
            >
              <ToggleIcon size={18} aria-hidden="true" />
            </button>
          )}
        </div>
        {!rail && <DeskPicker desk={desk} totals={totals} onPick={onPickDesk} />}
      </div>

      <nav
        aria-label="Admin pages"
        className="relative min-h-0 grow overflow-y-auto overscroll-contain px-3 pb-4 [scrollbar-color:#4B5563_transparent] [scrollbar-width:thin]"
      >
        {shown.map(({ title, items, collapsible }) => {
          // The rail has no headings to click, so it must show every group. In the full list a
          // group with the active row stays open even if its heading is toggled; the remembered
          // state takes effect once the member moves to a page elsewhere.
          const isShown =
            rail ||
            !collapsible ||
            isOpen(title) ||
            (active !== undefined && items.includes(active));
          // An open group passes 0, which makes NavBadge render nothing, because its rows already
          // carry their own counts. A closed group hides those rows, so the heading shows their
          // sum instead.
          const waiting = isShown ? 0 : sumWaiting(items, counts);
          return (
            <section key={title} aria-label={title} className="mt-3 first:mt-0">
              {rail && <hr className="mx-2 mb-2 border-white/10" />}
              {!rail && collapsible && (
                <button
                  type="button"
                  aria-expanded={isShown}
                  onClick={() => toggle(title)}
                  className="flex min-h-9 w-full items-center gap-2 rounded-card px-3 text-left font-semibold text-white/60 text-xs hover:text-white pointer-coarse:min-h-11"
                >
                  <span className="grow">{title}</span>
                  <NavBadge count={waiting} />
                  <ChevronDown
                    size={14}
                    aria-hidden="true"
                    className={isShown ? "rotate-180" : ""}
                  />
                </button>
              )}
              {!rail && !collapsible && (
                <h2 className="px-3 py-1.5 font-body font-semibold text-white/60 text-xs">
                  {title}
                </h2>
              )}
              {isShown &&
                items.map((row) => (
                  <NavItemLink
                    key={row.path}
                    row={row}
                    count={badgeCount(row.badge, counts)}
                    active={row === active}
                    rail={rail}
                    onOpen={onOpen}
                  />
                ))}
            </section>
          );
        })}
      </nav>
      <StaffCard rail={rail} />
    </div>
  );
}
