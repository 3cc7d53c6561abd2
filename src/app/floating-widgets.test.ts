/*
 * Checks which floating elements a path gets, on the main site and on the seller host. Several
 * rows are near misses: "/administration" is not under "/admin", and "/zavovado/requests" is not
 * the focused "/zavovado/request".
 */
import { expect, test } from "vitest";
import { floatingWidgetsOf } from "./floating-widgets";

test.each([
  ["/", "full", true],
  ["/account/orders", "full", true],
  ["/administration", "full", true],
  ["/admin", null, false],
  ["/admin/orders", null, false],
  ["/devivor/products/abc", "compact", true],
  ["/devivor/cart", "compact", true],
  ["/store/tokyo-finds", "compact", true],
  ["/devivor/storefront-preview", "compact", true],
  ["/devivor/checkout", "wide", false],
  ["/zavovado/request", "wide", false],
  ["/zavovado/requests", "full", true],
  ["/rudezizuze/items/42", "wide", false],
  ["/rudezizuze/japan", "full", true],
])("%s: launcher %s, phone chrome %s", (path, launcher, phoneChrome) => {
  expect(floatingWidgetsOf(path, false)).toEqual({ launcher, phoneChrome });
});

// The host is checked before the focused paths, so checkout gets "full" here, but after the staff
// pages, which stay empty.
test("the seller centre has the launcher alone, its staff pages nothing", () => {
  const sellerPage = { launcher: "full", phoneChrome: false };
  expect(floatingWidgetsOf("/", true)).toEqual(sellerPage);
  expect(floatingWidgetsOf("/devivor/checkout", true)).toEqual(sellerPage);
  expect(floatingWidgetsOf("/admin/orders", true).launcher).toBeNull();
});
