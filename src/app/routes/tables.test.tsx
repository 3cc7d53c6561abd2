/*
 * Checks the route tables against the addresses that links use, against themselves and against the
 * console's navigation. The first three checks look addresses up with `rowOf`, so they see the row
 * that a visitor would get, and `pageAt` turns that row into a name to compare.
 */
import { expect, it, test } from "vitest";
import * as paths from "../../base/paths";
import { ADMIN_NAV_GROUPS } from "../../console/frame/navigation";
import { CONSOLE_ROUTES } from "./console";
import { MOVED_CONSOLE_ROUTES } from "./moved";
import { type Row, rowOf } from "./rows";
import { mainRoutes, SELLER_HOST_ROUTES } from "./tables";

/**
 * An explicit null keeps the default parameter, which asks for the service of the current host,
 * from being used.
 */
const MAIN_ROUTES = mainRoutes(null);

const pageAt = (rows: Row[], path: string) => {
  const row = rowOf(rows, path);
  return row && "page" in row ? row.page.name : "redirect";
};

/** All addresses of `paths.ts`, with a sample id where one is needed. */
const ADDRESSES = Object.values(paths)
  .filter((group) => typeof group === "object")
  .flatMap((group) => Object.values<unknown>(group))
  .map((path) => String(typeof path === "function" ? path("x1") : path))
  .map((address) => new URL(address, "https://zemora.example").pathname);

it("has a page for every address that links lead to", () => {
  const unknown = (address: string) => {
    // The main table has one wildcard row for the console and accepts any address below it, so the
    // console's own rows must decide: `/admin/orders` is looked up as `/orders`, and `/admin` as
    // `/`.
    const inConsole = address.replace(/^\/admin\b/, "") || "/";
    return pageAt(MAIN_ROUTES, address) === "Console"
      ? !rowOf([...CONSOLE_ROUTES, ...MOVED_CONSOLE_ROUTES], inConsole)
      : pageAt(MAIN_ROUTES, address) === "NotFound";
  };
  expect(ADDRESSES.filter(unknown)).toEqual([]);
});

test.each<[string, Row[]]>([
  ["main site", MAIN_ROUTES],
  ["seller host", SELLER_HOST_ROUTES],
  ["staff console", CONSOLE_ROUTES],
])("on the %s, no address is taken by another row", (_where, rows) => {
  const isTaken = (row: Row) => {
    // Makes an address that this very row must win: `a/:id` becomes `/a/x1`. A path that already
    // starts with a slash would get two, hence the last step.
    const address = row.path.replace(/:\w+/g, "x1").replace("*", "no/such/page");
    return rowOf(rows, `/${address}`.replace("//", "/")) !== row;
  };
  expect(rows.filter(isTaken).map(({ path }) => path)).toEqual([]);
});

test.each([
  [MAIN_ROUTES, "/DEVIVOR/Products/Abc/", "ShopProductDetailPage"],
  [MAIN_ROUTES, "/no/such/page", "NotFound"],
  [mainRoutes("proxy"), "/", "ServiceHome"],
  [SELLER_HOST_ROUTES, "/", "SellerWelcomePage"],
  [SELLER_HOST_ROUTES, "/devivor/cart", "redirect"],
])("of the routes %#, %s opens %s", (rows, path, page) => {
  expect(pageAt(rows, path)).toBe(page);
});

it("shows each console page in the navigation to those who may open it", () => {
  const rows = ADMIN_NAV_GROUPS.flatMap(({ items }) => items);
  // Console rows have paths relative to `/admin/`. A navigation page without a row yields
  // undefined here and so counts as mistaken, unless it has no `access` either.
  const guards = new Map(CONSOLE_ROUTES.map(({ path, guard }) => [`/admin/${path}`, guard]));
  const mistaken = rows
    .filter(({ path }) => !path.includes("?") && path !== "/admin")
    .filter(({ path, access }) => guards.get(path) !== access);
  expect(mistaken).toEqual([]);
});
