/*
 * Opens old addresses in an in-memory router and compares the address where the visitor ends up.
 * The real route tables are used, but ordinary pages are swapped for empty elements, so nothing
 * has to load their modules. `follow` renders a table inside `Site`, which prints the current
 * location, and reads that text once the redirects have run. It reads at once, so the lazy
 * redirects have to be fetched before the tests start.
 */
import { cleanup, render } from "@testing-library/react";
import { MemoryRouter, type RouteObject, useLocation, useRoutes } from "react-router";
import { afterEach, describe, expect, it } from "vitest";
import { fetchPage, type Row, toRoutes } from "./routes/rows";
import { mainRoutes, SELLER_HOST_ROUTES } from "./routes/tables";

/**
 * A page counts as a redirect by the end of its name. A redirect page named otherwise would be
 * replaced by an empty element, and `follow` would return the old address.
 */
const isPage = (row: Row) => "page" in row && !row.page.name.endsWith("Redirect");

/** The real routes with empty pages: these tests check only the redirects. */
const emptyPages = (rows: Row[]) =>
  toRoutes(rows.map((row) => (isPage(row) ? { path: row.path, redirect: <i /> } : row)));

// Loads the lazy redirects first.
await Promise.all(
  ["/browse/anime", "/zemora-v4-preview"].map((path) => fetchPage(mainRoutes(null), path)),
);

const mainTable = emptyPages(mainRoutes(null));
const sellerTable = emptyPages(SELLER_HOST_ROUTES);

/**
 * The location is printed next to the routes, so it is still shown when a route renders nothing,
 * and it changes with each redirect.
 */
function Site({ table }: { table: RouteObject[] }) {
  const { pathname, search, hash } = useLocation();
  return (
    <>
      <output>{pathname + search + hash}</output>
      {useRoutes(table)}
    </>
  );
}

/** Returns the final address after all redirects. */
function follow(address: string, table = mainTable): string | undefined {
  const { container } = render(
    <MemoryRouter initialEntries={[address]}>
      <Site table={table} />
    </MemoryRouter>,
  );
  // Looks inside its own container, because a test that calls `follow` twice has two trees in the
  // document until `cleanup` runs.
  return container.querySelector("output")?.textContent;
}

afterEach(cleanup);

describe("older addresses", () => {
  // Some rows pin down details. An empty `redirect=` is still present, so `??` doesn't fall back
  // to `returnTo`, and the empty value is then dropped. The `/shop` query comes out in the order
  // of `FORWARDED_QUERY_KEYS`, whatever order it came in. For `/ZEM-AUCTION/items/7`, the prefix
  // is cut by its length, 12 characters, so its case doesn't matter. `constructor` exists on every
  // plain object, so a careless lookup would take it for a category.
  it.each([
    ["/cart?buy=1", "/devivor/cart"],
    ["/trips", "/"],
    ["/trips/12/edit", "/"],
    ["/zavovado/products/9", "/picks"],

    // Sign-in redirects keep only the return address.
    ["/signin?redirect=/account/orders&from=mail", "/sign-in?returnTo=%2Faccount%2Forders"],
    ["/signin?returnTo=/picks&redirect=/account", "/sign-in?returnTo=%2Faccount"],
    ["/signin?redirect=&returnTo=/account", "/sign-in"],
    ["/signup", "/register"],
    [
      "/shop?price=9&jpy=1200&title=Red+cup&url=https://a.jp/1&x=2",
      "/zavovado/request?url=https%3A%2F%2Fa.jp%2F1&title=Red+cup&jpy=1200&price=9",
    ],
    ["/search?q=camera", "/zem-search?q=camera"],

    // Renamed services keep the rest of the path.
    ["/zem-proxy", "/zavovado"],
    ["/zem-shop/products/a?v=1#reviews", "/devivor/products/a?v=1#reviews"],
    ["/ZEM-AUCTION/items/7#bids", "/rudezizuze/items/7#bids"],

    ["/browse/anime", "/devivor/category/toys-kids-baby/anime-figures-collectibles"],
    ["/browse/Anime", "/devivor/categories"],
    ["/browse/constructor", "/devivor/categories"],
    ["/category/camera", "/devivor/category/cameras-photography"],
    ["/category/a%2Fb", "/devivor/categories"],

    ["/zemora-v4-preview", "/"],
    ["/ZEMORA-V4-PREVIEW/devivor/cart?buy=1#japan", "/devivor/cart?buy=1"],
    ["/zemora-v4-preview/account-design", "/"],
    ["/zemora-v4-preview/seller/orders/detail-preview", "/"],
  ])("%s opens %s", (old, current) => {
    expect(follow(old)).toBe(current);
  });

  it("never leave the site", () => {
    // Browsers read an address that starts with two slashes as another host, and treat a backslash
    // like a slash. Both must shrink to one slash, which makes the host name an ordinary path.
    expect(follow("/zemora-v4-preview//other.example/page")).toBe("/other.example/page");
    expect(follow("/zemora-v4-preview/\\other.example")).toBe("/other.example");
  });

  it("open the seller centre's own pages on its host", () => {
    // The seller table replaces the default one here, as the seller host has its own routes.
    expect(follow("/devivor/sell", sellerTable)).toBe("/apply");
    expect(follow("/seller/payouts", sellerTable)).toBe("/seller/finance");
  });
});
