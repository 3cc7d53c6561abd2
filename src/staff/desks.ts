/*
 * Groups the console's pages into desks and answers which desk a page belongs to, whether a desk
 * includes it and which navigation rows a desk shows. `deskByKey` turns a key into one of the
 * shared desk objects, which the other functions take. They recognize the desk for everything by
 * identity, so pass on these objects and not copies. `deskForPath` builds on `deskAllowsPath` and
 * takes the first match, so the order of `STAFF_DESKS` matters.
 */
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

/**
 * The same keys as `DESK_KEYS` in desk-keys.ts: change the two together. A new key also needs a
 * list in `DESK_CHECKLISTS`, or the types don't match, while a key without a desk in `STAFF_DESKS`
 * falls back to `ALL_PAGES`.
 */
export type DeskKey = "all" | "japan" | "orders" | "customers" | "catalog" | "money" | "settings";

/** An area of staff work. It arranges the console's pages; who may open them is decided elsewhere. */
export type StaffDesk = {
  key: DeskKey;
  label: string;
  short: string;
  icon: LucideIcon;
  color: string;
  /** Whom the desk is for. */
  who: string;
  /** Console paths, some with the first part of their query. */
  paths: string[];
};

/**
 * Has no paths of its own: the functions below compare with this very object and then let every
 * page through. A copy of it would include the console's home and nothing else.
 */
const ALL_PAGES: StaffDesk = {
  key: "all",
  label: "Everything",
  short: "All",
  icon: LayoutGrid,
  color: "#94A3B8",
  who: "Owner — every page",
  paths: [],
};

/** A page that lies on two desks counts for the first of them. */
export const STAFF_DESKS: StaffDesk[] = [
  ALL_PAGES,
  {
    key: "japan",
    label: "Japan desk",
    short: "Japan",
    icon: Plane,
    color: "#F87171",
    who: "Buying, bidding and weighing in Japan",
    paths: [
      "/admin/marketplace/proxy-requests",
      "/admin/marketplace/to-buy",
      "/admin/marketplace/bid-requests",
      "/admin/marketplace/price-watch",
      "/admin/daily-items",
    ],
  },
  {
    key: "orders",
    label: "Orders & delivery",
    short: "Orders",
    icon: Truck,
    color: "#FBBF24",
    who: "Payments, shipping, COD and returns in Bangladesh",
    paths: [
      "/admin/marketplace/all-orders",
      "/admin/marketplace/orders",
      "/admin/marketplace/cod",
      "/admin/marketplace/returns",
      "/admin/search",
    ],
  },
  {
    key: "customers",
    label: "Customers",
    short: "Customers",
    icon: MessagesSquare,
    color: "#60A5FA",
    who: "Chats, quotations and customer questions",
    paths: [
      "/admin/inbox",
      "/admin/marketplace/customers",
      "/admin/marketplace/quote-leads",
      "/admin/marketplace/chat-order",
      "/admin/marketplace/chat-orders",
      "/admin/marketplace/quotation",
      "/admin/support",
      "/admin/moderation",
      "/admin/requests",
      "/admin/chats",
      "/admin/inbox/overview",
      "/admin/inbox/knowledge",
      "/admin/messenger",
    ],
  },
  {
    key: "catalog",
    label: "Catalog & sellers",
    short: "Catalog",
    icon: Store,
    color: "#34D3B4",
    who: "Products, sellers, auctions and the website",
    paths: [
      "/admin/daily-items",
      "/admin/marketplace/products",
      "/admin/marketplace/auctions",
      "/admin/marketplace/sellers",
      "/admin/marketplace/seller-stores",
      "/admin/marketplace/seller-health",
      "/admin/hero",
      "/admin/marketing",
      "/admin/stories",
      "/admin/social",
    ],
  },
  {
    key: "money",
    label: "Money",
    short: "Money",
    icon: Wallet,
    color: "#4ADE80",
    who: "Reports, profit, payouts and affiliates",
    paths: [
      "/admin/marketplace/reports",
      "/admin/finance/tali-khata",
      "/admin/marketplace/affiliates",
      "/admin/marketplace/wallet",
      "/admin/marketplace/payouts",
      "/admin/marketplace/coupons",
      "/admin/marketplace/analytics",
      "/admin/marketplace/quote-leads?view=b2b",
    ],
  },
  {
    key: "settings",
    label: "Team & settings",
    short: "Settings",
    icon: Settings,
    color: "#C4B5FD",
    who: "Prices, team, access and logs",
    paths: [
      "/admin/master-settings",
      "/admin/team",
      "/admin/marketplace/admins",
      "/admin/team-activity",
      "/admin/my-workspace",
      "/admin/pricing",
      "/admin/settings",
      "/admin/notifications",
      "/admin/audit-logs",
      "/admin/activity-log",
      "/admin/users",
      "/admin/reviews",
      "/admin/shop-orders",
      "/admin/orders",
      "/admin/quotation",
    ],
  },
];

/**
 * `when` is free text and isn't read as a time here. `to` is a console path, mostly on the same
 * desk, but not always: the Monday item of "money" leads to "/admin/team", a page of the settings
 * desk.
 */
export type DeskChecklistItem = { when: string; text: string; to: string };

/** What each desk does every day. */
export const DESK_CHECKLISTS: Record<DeskKey, DeskChecklistItem[]> = {
  all: [],
  japan: [
    {
      when: "Morning · Japan time",
      text: "Quote every new Zem Proxy request — none older than 12 hours",
      to: "/admin/marketplace/proxy-requests",
    },
    {
      when: "Midday",
      text: "Buy everything in To buy and add the tracking number",
      to: "/admin/marketplace/to-buy",
    },
    {
      when: "Afternoon",
      text: "Weigh and photo the parcels that arrived",
      to: "/admin/marketplace/to-buy",
    },
    {
      when: "Before you finish",
      text: "Check the Zem Bids that end tomorrow",
      to: "/admin/marketplace/bid-requests",
    },
  ],
  orders: [
    {
      when: "Morning · Dhaka time",
      text: "Check and approve the payments waiting (bKash, Nagad, bank)",
      to: "/admin/marketplace/all-orders",
    },
    {
      when: "Midday",
      text: "Move orders to the next step and print the 4×6 labels",
      to: "/admin/marketplace/orders",
    },
    { when: "Afternoon", text: "COD calls and returns", to: "/admin/marketplace/cod" },
    {
      when: "Before you finish",
      text: "No order stuck in one step for more than 3 days",
      to: "/admin/marketplace/all-orders",
    },
  ],
  customers: [
    {
      when: "Morning · Dhaka time",
      text: "Inbox to zero — answer every new chat",
      to: "/admin/inbox",
    },
    {
      when: "Midday",
      text: "Send the quotations; close the ones with no reply after 14 days",
      to: "/admin/marketplace/quote-leads",
    },
    {
      when: "Afternoon",
      text: "Turn the ready chats into orders",
      to: "/admin/marketplace/chat-order",
    },
    { when: "Before you finish", text: "Answer the support tickets", to: "/admin/support" },
  ],
  catalog: [
    {
      when: "Morning",
      text: "Check new products waiting for review",
      to: "/admin/marketplace/products",
    },
    {
      when: "Midday",
      text: "Approve or reject auction listings",
      to: "/admin/marketplace/auctions",
    },
    { when: "Afternoon", text: "Update the daily items and banners", to: "/admin/daily-items" },
    {
      when: "Before you finish",
      text: "Seller health: late shipping and low ratings",
      to: "/admin/marketplace/seller-health",
    },
  ],
  money: [
    {
      when: "Morning",
      text: "Payouts due today — sellers and affiliates",
      to: "/admin/marketplace/payouts",
    },
    {
      when: "Morning",
      text: "Zem Wallet withdrawals to send (bKash / Nagad / Rocket / bank)",
      to: "/admin/marketplace/wallet",
    },
    { when: "Midday", text: "Yesterday's sales and profit", to: "/admin/marketplace/reports" },
    { when: "Afternoon", text: "Coupons that end soon", to: "/admin/marketplace/coupons" },
    { when: "Every Monday", text: "Team totals for last week", to: "/admin/team" },
  ],
  settings: [
    { when: "Morning", text: "Read the activity log for anything odd", to: "/admin/activity-log" },
    { when: "Midday", text: "Prices and the live rate are right", to: "/admin/master-settings" },
    { when: "Afternoon", text: "Access: remove people who left", to: "/admin/team" },
    { when: "Every Monday", text: "Who did what last week (Team → Today)", to: "/admin/team" },
  ],
};

/**
 * Never fails: null, undefined and unknown keys give the desk with every page. The result is the
 * shared object, as the identity checks below need.
 */
export const deskByKey = (key: string | null | undefined): StaffDesk =>
  STAFF_DESKS.find((desk) => desk.key === key) ?? ALL_PAGES;

/** The path alone: without its query, and without slashes at its end. */
export const normalizeAdminPath = (path: string): string =>
  path.replace(/\?.*$/s, "").replace(/\/+$/, "") || "/";

/**
 * `deskAllowsPath` and `deskForPath` compare this with a normalized path, so "/admin/" and
 * "/admin?tab=new" count as the home too. `filterNavForDesk` compares a row's path as it is
 * written.
 */
const CONSOLE_HOME = "/admin";

/**
 * Tells whether a page is part of a desk, subpages included. This is about arrangement only and
 * gives nobody a right to open the page.
 */
export function deskAllowsPath(desk: StaffDesk, path: string): boolean {
  const page = normalizeAdminPath(path);
  // The home is on every desk, though no desk lists it.
  if (desk === ALL_PAGES || page === CONSOLE_HOME) return true;
  return desk.paths.some((entry) => {
    // `query` is undefined for an entry without "?", and the entry is then compared by its path
    // alone.
    const [entryPage, query] = entry.split("?");
    // The query has to come first in the address: "?view=b2b&page=2" matches the entry with
    // "?view=b2b", but "?page=2&view=b2b" doesn't. Without the query, the quote leads aren't on
    // the money desk.
    if (query) return page === entryPage && path.includes(`?${query}`);
    // The slash keeps out pages that merely begin alike: "/admin/team/5" belongs to "/admin/team",
    // but "/admin/team-activity" needs its own entry. Write entries without a slash at the end,
    // since `page` has none.
    return page === entry || page.startsWith(`${entry}/`);
  });
}

/** The desk that a page belongs to; null for the console's home and for pages on no desk. */
export function deskForPath(path: string): StaffDesk | null {
  // Has to come first: every desk allows the home, so the search below would give it to the Japan
  // desk.
  if (normalizeAdminPath(path) === CONSOLE_HOME) return null;
  // `ALL_PAGES` is first in the list and allows everything, so it is left out here. Of the others
  // the first match wins: "/admin/daily-items" is on two desks and gives "japan", and the quote
  // leads give "customers" even with "?view=b2b", because that desk comes before "money".
  return STAFF_DESKS.find((desk) => desk !== ALL_PAGES && deskAllowsPath(desk, path)) ?? null;
}

export type NavGroup<Row> = { title: string; items: Row[]; collapsible?: boolean };

/** The navigation as one desk sees it: its own pages and the console's home. */
export function filterNavForDesk<Row extends { path: string }>(
  groups: NavGroup<Row>[],
  desk: StaffDesk,
): NavGroup<Row>[] {
  // The groups stay as they are, `collapsible` included; only the outer array is new.
  if (desk === ALL_PAGES) return [...groups];
  // Rows are compared exactly, unlike in `deskAllowsPath`: a subpage such as
  // "/admin/inbox/overview" needs its own entry to appear. Groups are built anew without
  // `collapsible`, a title like "More tools" becomes "Tools", and groups left without rows are
  // dropped.
  return groups
    .map(({ title, items }) => ({
      title: title.replace(/^More /, "").replace(/^./, (letter) => letter.toUpperCase()),
      items: items.filter(({ path }) => path === CONSOLE_HOME || desk.paths.includes(path)),
    }))
    .filter(({ items }) => items.length > 0);
}
