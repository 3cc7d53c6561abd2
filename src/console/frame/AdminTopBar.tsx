/*
 * Draws the bar above the page: menu button, page name, search, and a link to the public site that
 * opens in a new tab.
 */
import { ExternalLink, Menu } from "lucide-react";
import type { ReactNode } from "react";
import { sitePaths } from "../../base/paths";
import type { NavGroup } from "../desks";
import type { NavRow } from "../pages";
import { PageSearch } from "./PageSearch";

type AdminTopBarProps = {
  /**
   * Used only by the search, which covers all these groups and not just those of the current desk.
   */
  groups: readonly NavGroup<NavRow>[];
  /** Name of the current page. */
  label: string | undefined;
  /**
   * Its button is hidden from the lg width up, where the sidebar is permanently visible.
   */
  onOpenMenu: () => void;
  /**
   * Placed at the right end, after the site link; the layout puts the alerts bell here.
   */
  children?: ReactNode;
};

export const AdminTopBar = ({ groups, label, onOpenMenu, children }: AdminTopBarProps) => (
  <header className="sticky top-0 z-30 flex h-14 items-center gap-2 bg-console px-3 text-sm text-white print:hidden">
    <button
      type="button"
      aria-label="Open menu"
      onClick={onOpenMenu}
      className="flex size-11 shrink-0 items-center justify-center rounded-card hover:bg-console-hover lg:hidden"
    >
      <Menu size={22} aria-hidden="true" />
    </button>
    {label && <p className="hidden max-w-56 truncate pr-2 font-semibold 2xl:block">{label}</p>}
    <PageSearch groups={groups} />
    <a
      href={sitePaths.home}
      target="_blank"
      rel="noreferrer"
      className="ml-auto flex min-h-11 min-w-11 shrink-0 items-center justify-center gap-2 rounded-card text-white/75 hover:bg-console-hover hover:text-white md:px-3"
    >
      <span className="max-md:sr-only">View site</span>
      <ExternalLink aria-hidden="true" className="size-4.5 md:size-3.5" />
    </a>
    {children}
  </header>
);
