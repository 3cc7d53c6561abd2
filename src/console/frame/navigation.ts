/*
 * Turns the list of pages into the menu of one member and answers questions about it: which row is
 * the current page, which desk fits, which tabs stand beside it, how much work waits and what a
 * search finds. Rights are checked in visibleGroups alone; the other functions take the groups or
 * rows they are given, so callers have to pass filtered ones. matchNavItem and deskOnPage share
 * covers, so both read an address by the same rule. Nothing here keeps state between calls.
 */
import { consolePaths } from "../../base/paths";
import type { DeskKey } from "../../staff/desk-keys";
import { hasPermission, type StaffRights } from "../../staff/rules";
import { type AdminBadgeCounts, badgeCount } from "../counts";
import {
  deskForPath,
  filterNavForDesk,
  type NavGroup,
  STAFF_DESKS,
  type StaffDesk,
} from "../desks";
import { FOLDED_MENUS, NAV_ROWS, type NavRow, OPEN_MENUS } from "../pages";

type NavGroups = readonly NavGroup<NavRow>[];

const rowsUnder = (menu: NavRow["menu"]) => NAV_ROWS.filter((row) => row.menu === menu);

/**
 * Built once, when the module loads. A group may be empty here; visibleGroups drops those.
 */
export const ADMIN_NAV_GROUPS: NavGroups = [
  ...OPEN_MENUS.map((title) => ({ title, items: rowsUnder(title) })),
  ...FOLDED_MENUS.map((title) => ({ title, collapsible: true, items: rowsUnder(title) })),
];

const isVisible = ({ access }: NavRow, rights: StaffRights): boolean => {
  if (access === "master") return rights.isMaster;
  if (access === "active member") return rights.isMaster || rights.status === "active";
  // Any other access value is the name of a permission section.
  return hasPermission(rights, access, "view");
};

/** Pages that a member may open, without empty groups. */
export const visibleGroups = (rights: StaffRights): NavGroup<NavRow>[] =>
  ADMIN_NAV_GROUPS.map((group) => ({
    ...group,
    items: group.items.filter((row) => isVisible(row, rights)),
  })).filter(({ items }) => items.length > 0);

export const rowsOf = (groups: NavGroups): NavRow[] => groups.flatMap(({ items }) => items);

function covers({ path, end }: NavRow, pathname: string, search: string): boolean {
  const [route, wanted] = path.split("?") as [string, string?];
  // The added slash keeps `/admin/team` from covering `/admin/team-activity`. A row with `end`
  // covers its exact path only.
  if (pathname !== route && (end || !pathname.startsWith(`${route}/`))) return false;
  const given = new URLSearchParams(search);
  // Only parameters named in the row's own path count: `?view=b2b` also covers `?view=b2b&page=2`,
  // and a row without a query covers any search.
  return [...new URLSearchParams(wanted)].every(([key, value]) => given.get(key) === value);
}

/** The row of the current page. The most specific path wins. */
export const matchNavItem = (
  rows: readonly NavRow[],
  pathname: string,
  search: string,
): NavRow | undefined =>
  rows
    .filter((row) => covers(row, pathname, search))
    .reduce<NavRow | undefined>(
      (best, row) => (best && best.path.length >= row.path.length ? best : row),
      undefined,
    );

/** Keeps the current desk if it includes the page; otherwise switches to a desk that does. */
export function deskOnPage(
  desk: StaffDesk,
  groups: NavGroups,
  pathname: string,
  search: string,
): StaffDesk {
  if (desk.key === "all") return desk;
  const rows = rowsOf(filterNavForDesk([...groups], desk));
  if (rows.some((row) => covers(row, pathname, search))) return desk;
  // The search is passed on too, since a view of a page can belong to another desk than the page.
  // If no desk has the page, the current one stays.
  return deskForPath(pathname + search) ?? desk;
}

export const deskHome = (key: DeskKey): string =>
  key === "all" ? consolePaths.home : `${consolePaths.home}?desk=${key}`;

export const sumWaiting = (rows: readonly NavRow[], counts: AdminBadgeCounts): number => {
  // Keyed by path, so a page that stands in several rows is counted once, with the badge of the
  // last of them.
  const byPath = new Map(rows.map(({ path, badge }) => [path, badgeCount(badge, counts)]));
  return [...byPath.values()].reduce((sum, count) => sum + count, 0);
};

/**
 * The cast in deskTotals holds only while STAFF_DESKS has an entry for each DeskKey. A page on
 * several desks counts in each, so the totals need not add up to that of "all".
 */
export type DeskTotals = Record<DeskKey, number>;

/** Open tasks by desk, as far as the member may see them. */
export const deskTotals = (groups: NavGroups, counts: AdminBadgeCounts): DeskTotals =>
  Object.fromEntries(
    STAFF_DESKS.map((desk) => [
      desk.key,
      sumWaiting(rowsOf(filterNavForDesk([...groups], desk)), counts),
    ]),
  ) as DeskTotals;

/** Tabs of the current page's group; null without any. */
export function sectionTabs(rows: readonly NavRow[], pathname: string, search: string) {
  const current = matchNavItem(rows, pathname, search);
  if (!current || current.path === consolePaths.inbox) return null;
  const title = current.tabs;
  const tabs = rows.filter((row) => row.tabs === title);
  // Without a title the filter above has gathered all rows that have no tabs, so that result must
  // not be used.
  if (!title || tabs.length < 2) return null;
  // Place a view of a page next to that page.
  const pageAt = ({ path }: NavRow) => tabs.findIndex((tab) => tab.path === path.split("?")[0]);
  // A view such as `/x?view=b2b` ranks with the index of `/x`, and the stable sort keeps it behind
  // that page if it was listed later. The filter made a new array, so sorting leaves the caller's
  // rows alone.
  return { title, tabs: tabs.sort((a, b) => pageAt(a) - pageAt(b)), current };
}

type SearchEntry = { path: string; label: string; hint: string };

/** Search results: matching pages, and a search in all records. */
export function searchEntries(groups: NavGroups, typed: string): SearchEntry[] {
  const query = typed.trim();
  // Lower case serves the comparison only; the label and address of the record search keep the
  // text as typed.
  const wanted = query.toLowerCase();
  const pages = groups.flatMap(({ title, items }) =>
    items.map(({ path, label, keywords = "" }) => ({
      entry: { path, label, hint: title },
      text: `${label} ${title} ${keywords}`.toLowerCase(),
    })),
  );
  const found = pages.filter(({ text }) => text.includes(wanted)).map(({ entry }) => entry);
  if (!query) return found.slice(0, 8);
  // Looks at all pages rather than those found, because it asks whether the member may open the
  // search page, not whether the text matches it.
  const maySearchRecords = pages.some(({ entry }) => entry.path === consolePaths.search);
  if (query.length < 2 || !maySearchRecords) return found.slice(0, 7);
  return [
    ...found.slice(0, 7),
    {
      path: `${consolePaths.search}?q=${encodeURIComponent(query)}`,
      label: `Search everything for “${query}”`,
      hint: "Customers · orders · TrxID",
    },
  ];
}
