/*
 * Checks how addresses are matched to staff desks, how the navigation is narrowed to one desk, and
 * that page folders carry the keys of desks. The expectations rest on the console's real page
 * rows, so giving a page to another desk can change them.
 */
import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import { deskAllowsPath, deskByKey, deskForPath, filterNavForDesk, STAFF_DESKS } from "./desks";

const leads = "/admin/marketplace/quote-leads";

// Pages below an entry count only after a slash: `orders/4711` belongs to "orders",
// `orders-archive` to no desk.
test.each([
  [leads, "customers"],
  [`${leads}?view=b2b`, "customers"],
  ["/admin/daily-items", "japan"],
  ["/admin/marketplace/orders/4711?tab=notes", "orders"],
  ["/admin/marketplace/orders-archive", undefined],
  ["/admin/marketplace/funnel", undefined],
  ["/admin", undefined],
  ["/admin/?desk=money", undefined],
])("%s belongs to the desk %s", (path, key) => {
  expect(deskForPath(path)?.key).toBe(key);
});

// An entry with a query matches only if the address's query begins with it, so `page=2&view=b2b`
// fails although it holds the same value.
test.each([
  [`${leads}?view=b2b`, true],
  [`${leads}/?view=b2b&page=2`, true],
  [`${leads}?page=2&view=b2b`, false],
  [leads, false],
  ["/admin/", true],
  ["/admin?desk=japan", true],
])("the money desk covers %s: %s", (path, covered) => {
  expect(deskAllowsPath(deskByKey("money"), path)).toBe(covered);
  expect(deskAllowsPath(deskByKey("no such desk"), path)).toBe(true);
});

test("a desk's navigation has its own pages and the console's home", () => {
  const row = (path: string) => ({ path });
  const groups = [
    { title: "Today", items: [row("/admin")] },
    {
      title: "More orders & money",
      collapsible: true,
      items: [row(leads), row(`${leads}?view=b2b`), row("/admin/marketplace/payouts")],
    },
    { title: "Website", items: [row("/admin/hero")] },
  ];
  // "Website" disappears because none of its rows remain, and "More " is cut from the other title.
  expect(filterNavForDesk(groups, deskByKey("money"))).toEqual([
    { title: "Today", items: [row("/admin")] },
    {
      title: "Orders & money",
      items: [row(`${leads}?view=b2b`), row("/admin/marketplace/payouts")],
    },
  ]);
  expect(filterNavForDesk(groups, deskByKey("all"))).toEqual(groups);
});

test("the console's pages lie in folders named for their desks, beside frame and older ones", () => {
  const folders = readdirSync("src/console", { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => name)
    .filter((name) => !["frame", "older"].includes(name));
  // Checks one direction only: each folder needs a desk, but a desk may lack a folder.
  expect(STAFF_DESKS.map(({ key }) => key)).toEqual(expect.arrayContaining(folders));
});
