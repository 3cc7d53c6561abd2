/*
 * Checks that fetchPage loads a page ahead of rendering, except a seller page on the main domain.
 */
import { afterEach, expect, test, vi } from "vitest";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { fetchPage, page } from "./rows";

afterEach(() => vi.unstubAllGlobals());

// The third value is the expected number of loads; on localhost "/seller" has no other host to go
// to, so it loads.
test.each([
  ["localhost", "/seller", 1],
  [PRODUCT_DOMAIN, "/about", 1],
  [PRODUCT_DOMAIN, "/seller", 0],
])("on %s, %s is fetched %i times before it is drawn", async (hostname, path, times) => {
  vi.stubGlobal("location", { hostname });
  // The export must be called "Orders", the name that page looks up.
  const load = vi.fn(async () => ({ Orders: () => null }));
  const orders = page("Orders", load);
  await fetchPage(
    [
      { path: "/about", page: orders },
      { path: "/seller", page: orders, onSellerHost: true },
    ],
    path,
  );
  expect(load).toHaveBeenCalledTimes(times);
});
