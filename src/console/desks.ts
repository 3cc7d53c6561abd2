import {
  LayoutGrid,
  type LucideIcon,
  MessagesSquare,
  Plane,
  Settings,
  Store,
  Truck,
  Wallet,
} from "lucide-react";
import { consolePaths } from "../base/paths";
import { DESK_KEYS, type DeskKey } from "../staff/desk-keys";
import { NAV_ROWS } from "./pages";

type Desk = {
  label: string;
  short: string;
  icon: LucideIcon;
  color: string;
  /** Describes the desk's tasks. */
  who: string;
};

/**
 * Areas of staff work. Their keys are also the names of the page folders. Desks only group the
 * pages; access is decided in `pages.ts`. A page at two desks counts for the first.
 */
const DESKS: Record<DeskKey, Desk> = {
  all: {
    label: "Everything",
    short: "All",
    icon: LayoutGrid,
    color: "#94A3B8",
    who: "Owner — every page",
  },
  japan: {
    label: "Japan desk",
    short: "Japan",
    icon: Plane,
    color: "#F87171",
    who: "Buying, bidding and weighing in Japan",
  },
  orders: {
    label: "Orders & delivery",
    short: "Orders",
    icon: Truck,
    color: "#FBBF24",
    who: "Payments, shipping, COD and returns in Bangladesh",
  },
  customers: {
    label: "Customers",
    short: "Customers",
    icon: MessagesSquare,
    color: "#60A5FA",
    who: "Chats, quotations and customer questions",
  },
  catalog: {
    label: "Catalog & sellers",
    short: "Catalog",
    icon: Store,
    color: "#34D3B4",
    who: "Products, sellers, auctions and the website",
  },
  money: {
    label: "Money",
    short: "Money",
    icon: Wallet,
    color: "#4ADE80",
    who: "Reports, profit, payouts and affiliates",
  },
  settings: {
    label: "Team & settings",
    short: "Settings",
    icon: Settings,
    color: "#C4B5FD",
    who: "Prices, team, access and logs",
  },
};

export type StaffDesk = Desk & {
  key: DeskKey;
  /** Addresses of its pages, some with the beginning of their query. */
  paths: string[];
};

const deskOf = (key: DeskKey): StaffDesk => ({
  key,
  ...DESKS[key],
  paths: NAV_ROWS.filter(({ desks }) => desks.some((desk) => desk === key)).map(({ path }) => path),
});

export const STAFF_DESKS: StaffDesk[] = DESK_KEYS.map(deskOf);

export const deskByKey = (key: string | null | undefined): StaffDesk =>
  STAFF_DESKS.find((desk) => desk.key === key) ?? deskOf("all");

/** Removes the query and trailing slashes. */
export const normalizeAdminPath = (path: string): string =>
  path.replace(/\?.*$/s, "").replace(/\/+$/, "") || "/";

export function deskAllowsPath(desk: StaffDesk, path: string): boolean {
  const page = normalizeAdminPath(path);
  if (desk.key === "all" || page === consolePaths.home) return true;
  return desk.paths.some((entry) => {
    const [entryPage, query] = entry.split("?");
    if (query) return page === entryPage && path.includes(`?${query}`);
    return page === entry || page.startsWith(`${entry}/`);
  });
}

/** The desk of a page; null for the dashboard and for pages without a desk. */
export function deskForPath(path: string): StaffDesk | null {
  if (normalizeAdminPath(path) === consolePaths.home) return null;
  return STAFF_DESKS.find((desk) => desk.key !== "all" && deskAllowsPath(desk, path)) ?? null;
}

export type NavGroup<Row> = { title: string; items: Row[]; collapsible?: boolean };

/** The navigation of one desk: its own pages and the dashboard. */
export function filterNavForDesk<Row extends { path: string }>(
  groups: NavGroup<Row>[],
  desk: StaffDesk,
): NavGroup<Row>[] {
  if (desk.key === "all") return [...groups];
  return groups
    .map(({ title, items }) => ({
      title: title.replace(/^More /, "").replace(/^./, (letter) => letter.toUpperCase()),
      items: items.filter(({ path }) => path === consolePaths.home || desk.paths.includes(path)),
    }))
    .filter(({ items }) => items.length > 0);
}
