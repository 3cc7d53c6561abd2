import { expect, test } from "vitest";
import { NO_RIGHTS, OWNER_RIGHTS, rightsOfRecord, type StaffRights } from "../../staff/rules";
import { countWaiting, NO_WORK } from "../counts";
import { deskByKey, filterNavForDesk } from "../desks";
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

const at = (address: string): [pathname: string, search: string] => {
  const { pathname, search } = new URL(address, "https://zemora.example");
  return [pathname, search];
};

test("each sees the pages that they may open", () => {
  expect(labels(OWNER_RIGHTS)).toHaveLength(58);
  expect(labels(memberWith({ hero: "view" }))).toEqual(["Hero banners", "My Workspace"]);
  expect(labels(memberWith({ hero: "manage" }, "disabled"))).toEqual([]);
  expect(labels(NO_RIGHTS)).toEqual([]);
  expect(labels(shopStaff)).not.toContain("Returns");
});

const leads = "/admin/marketplace/quote-leads";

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
  expect(tabs(OWNER_RIGHTS, "/admin/inbox")).toBeUndefined();
  expect(tabs(OWNER_RIGHTS, "/admin/inbox/overview")).toContain("Support Tickets");
  expect(tabs(shopStaff, "/admin/marketplace/auctions")).toEqual([
    "Auction bid requests",
    "Live Auction lots review",
  ]);
  expect(tabs(memberWith({ hero: "view" }), "/admin/hero")).toBeUndefined();
});

test("the search finds pages by their words, and leads on to all records", () => {
  const find = (text: string, rights = OWNER_RIGHTS) =>
    searchEntries(visibleGroups(rights), text).map(({ label }) => label);
  expect(find(" ")).toHaveLength(8);
  expect(find("a")).toHaveLength(7);
  expect(find("Traveler")).toEqual(["Bangladesh desk", "Search everything for “Traveler”"]);
  expect(find("banner", memberWith({ hero: "view" }))).toEqual(["Hero banners"]);
  expect(searchEntries(visibleGroups(OWNER_RIGHTS), "#4F & co").at(-1)?.path).toBe(
    "/admin/search?q=%234F%20%26%20co",
  );
});

test("a desk's total counts what its member may see", () => {
  const counts = countWaiting({ ...NO_WORK, stores: ["a"], tickets: ["b", "c"] });
  expect(deskTotals(visibleGroups(OWNER_RIGHTS), counts)).toMatchObject({
    all: 3,
    customers: 2,
    catalog: 1,
    japan: 0,
  });
  expect(deskTotals(visibleGroups(shopStaff), counts).all).toBe(1);
});
