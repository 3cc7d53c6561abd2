/*
 * Runs the real rows of NAV_ROWS through visibleGroups for members with different rights, then
 * checks what the current-page, desk, tab, search and total functions make of the result. Rights
 * come from memberWith and addresses from at, so each case is one line of plain data. The
 * expectations name real labels, so adding, renaming or guarding a row differently can call for a
 * change here.
 */
import { expect, test } from "vitest";
import {
  ALL_MANAGE_PERMISSIONS,
  NO_RIGHTS,
  OWNER_RIGHTS,
  type PermissionSection,
  rightsOfRecord,
  type StaffRights,
} from "../../staff/rules";
import { countWaiting, NO_WORK } from "../counts";
import { deskByKey, filterNavForDesk } from "../desks";
import { NAV_ROWS } from "../pages";
import {
  deskOnPage,
  deskTotals,
  matchNavItem,
  rowsOf,
  searchEntries,
  sectionTabs,
  visibleGroups,
} from "./navigation";

const memberWith = (permissions: object, status = "active"): StaffRights =>
  rightsOfRecord({ status, permissions }, 0);

const shopStaff = memberWith({ marketplace: "view" });

const labels = (rights: StaffRights) => rowsOf(visibleGroups(rights)).map(({ label }) => label);

/**
 * The host only lets a relative address be parsed. `/admin/inbox?view=b2b` gives `/admin/inbox`
 * and `?view=b2b`; without a query the second part is an empty string.
 */
const at = (address: string): [pathname: string, search: string] => {
  const { pathname, search } = new URL(address, "https://zemora.example");
  return [pathname, search];
};

test("each sees the pages that they may open", () => {
  // Both sides are sorted because the menu lists open groups before folded ones, while NAV_ROWS
  // has its own order. A row whose menu is in neither list would be missing here.
  expect(labels(OWNER_RIGHTS).sort()).toEqual(NAV_ROWS.map(({ label }) => label).sort());
  expect(labels(memberWith({ hero: "manage" }, "disabled"))).toEqual([]);
  expect(labels(NO_RIGHTS)).toEqual([]);
});

test.each<[PermissionSection, string[]]>([
  ["orders", ["Zemora Picks Orders (old)"]],
  ["products", ["Rudar'u Rovad (Japan items)"]],
  ["quotations", ["Old quotation builder (old prices)"]],
  ["pricing", ["Pricing & Tiers"]],
  ["hero", ["Hero banners"]],
  ["chats", ["Messages (website chat)"]],
  ["reviews", ["Picks reviews & questions (old)"]],
  ["marketing", ["Marketing", "Customer stories"]],
  ["requests", ["Product Requests"]],
  ["support", ["Support Tickets"]],
  ["social", ["Social Media"]],
])("who may only see %s opens %j", (section, pages) => {
  const seen = labels(memberWith({ [section]: "view" }));
  // "My Workspace" needs an active status but no permission, so it would turn up in every case.
  expect(seen.filter((label) => label !== "My Workspace")).toEqual(pages);
});

test("members of the team don't open what is the owners' alone, whatever else they may do", () => {
  const members = new Set(labels(memberWith(ALL_MANAGE_PERMISSIONS)));
  // Compares by label what an owner sees with what a member sees who may manage every section. A
  // new row for owners alone has to join the list below.
  const owners = labels(OWNER_RIGHTS).filter((label) => !members.has(label));
  expect(owners.sort()).toEqual([
    "Activity Log",
    "Admin Access",
    "Audit Logs",
    "B2B desk",
    "Coupons",
    "Master settings",
    "Old Shop Orders",
    "Push & Notifications",
    "Returns",
    "Seller Payouts",
    "Settings",
    "Tali khata (profit & loss)",
    "Team",
    "Team Activity",
    "Users (old list)",
  ]);
});

const leads = "/admin/marketplace/quote-leads";

// Two rows cover the b2b address for an owner and the longer path wins; shop staff don't see that
// row, so the plain page is matched instead. Further parameters such as `page=2` change nothing.
test.each([
  [leads, OWNER_RIGHTS, "Quotations"],
  [`${leads}?view=b2b&page=2`, OWNER_RIGHTS, "B2B desk"],
  [`${leads}?view=b2b`, shopStaff, "Quotations"],
  ["/admin/marketplace/orders/4711", OWNER_RIGHTS, "Payments & Fulfilment"],
  ["/admin/marketplace/quotation/4711", OWNER_RIGHTS, undefined],
  ["/admin/inbox/overview", OWNER_RIGHTS, "Inbox overview"],
  ["/admin/team-activity", OWNER_RIGHTS, "Team Activity"],
])("%s is the page %#", (address, rights, label) => {
  expect(matchNavItem(rowsOf(visibleGroups(rights)), ...at(address))?.label).toBe(label);
});

test.each([
  ["japan", "/admin/marketplace/cod", "orders"],
  ["japan", "/admin/marketplace/to-buy", "japan"],
  ["japan", "/admin/marketplace/bangladesh", "japan"],
  ["money", `${leads}?view=b2b`, "money"],
  ["money", `${leads}?view=b2b&tab=enquiries`, "money"],
  ["all", "/admin/marketplace/cod", "all"],
])("from the desk %s, %s leads to the desk %s", (desk, address, next) => {
  const groups = visibleGroups(OWNER_RIGHTS);
  // A desk stays while one of its rows covers the page: "japan" keeps to-buy but gives way to
  // "orders" for cod. The desk "all" stays on any page.
  expect(deskOnPage(deskByKey(desk), groups, ...at(address)).key).toBe(next);
});

test("a desk opens its further pages at once", () => {
  const groups = filterNavForDesk(visibleGroups(OWNER_RIGHTS), deskByKey("customers"));
  expect(groups.at(-1)).toMatchObject({ title: "Customers & inbox" });
  expect(groups.every(({ collapsible }) => !collapsible)).toBe(true);
});

test("tabs show the pages beside this one, as far as they may be opened", () => {
  const tabs = (rights: StaffRights, address: string) =>
    sectionTabs(rowsOf(visibleGroups(rights)), ...at(address))?.tabs.map(({ label }) => label);
  // sectionTabs gives null for the inbox, which the optional chaining in tabs turns into
  // undefined.
  expect(tabs(OWNER_RIGHTS, "/admin/inbox")).toBeUndefined();
  expect(tabs(OWNER_RIGHTS, "/admin/inbox/overview")).toContain("Support Tickets");
  expect(tabs(shopStaff, "/admin/marketplace/auctions")).toEqual([
    "Auction bid requests",
    "Live Auction lots review",
  ]);
  // This member sees one page of its group, and a single tab is not worth showing.
  expect(tabs(memberWith({ hero: "view" }), "/admin/hero")).toBeUndefined();
});

test("the search finds pages by their words, and leads on to all records", () => {
  const find = (text: string, rights = OWNER_RIGHTS) =>
    searchEntries(visibleGroups(rights), text).map(({ label }) => label);
  // Blank text lists the first 8 pages. A single letter finds at most 7 and adds no search in all
  // records.
  expect(find(" ")).toHaveLength(8);
  expect(find("a")).toHaveLength(7);
  expect(find("Traveler")).toEqual(["Bangladesh desk", "Search everything for “Traveler”"]);
  // No entry for all records follows, because this member doesn't see the search page.
  expect(find("banner", memberWith({ hero: "view" }))).toEqual(["Hero banners"]);
  expect(searchEntries(visibleGroups(OWNER_RIGHTS), "#4F & co").at(-1)?.path).toBe(
    "/admin/search?q=%234F%20%26%20co",
  );
});

test("a desk's total counts what its member may see", () => {
  // One store and two tickets wait: 3 in all, 2 for customers and 1 for the catalog. Shop staff
  // may not see tickets, so their total is 1.
  const counts = countWaiting({ ...NO_WORK, stores: ["a"], tickets: ["b", "c"] });
  expect(deskTotals(visibleGroups(OWNER_RIGHTS), counts)).toMatchObject({
    all: 3,
    customers: 2,
    catalog: 1,
    japan: 0,
  });
  expect(deskTotals(visibleGroups(shopStaff), counts).all).toBe(1);
});
