/*
 * Drives staff price watches from start to finish. Commands go through the simulated shop's
 * priceWatchAction, the pretend Japanese shop changes the pen's price or stock, and
 * checkWatchedPrices turns the difference into watch data and staff alerts. Every test opens a new
 * shop, but the pretend goods are shared by the whole module, so their price and stock must be put
 * back after each test.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { HOUR_MS } from "../../../src/lib/time";
import type { WatchAction } from "../../../src/proxy/operations";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { findItem, GOODS } from "../../pretend-japan/find-item";
import { changePrice, changeStock } from "../../pretend-japan/price";
import { openShop, type TestShop } from "../../testing/shop";
import { checkWatchedPrices } from "./check-watched-prices";

const URL = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
const PEN = GOODS[URL];
/**
 * Read before any test changes the price, so that afterEach can restore it.
 */
const PRICE_JPY = findItem(URL, 0)?.priceJpy ?? 0;
const ID = "amazon-B0C7KX2M4T";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "adminUsers/sadia": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  });
});
afterEach(() => {
  shop.close();
  if (!PEN) return;
  changePrice(PEN, PRICE_JPY);
  changeStock(PEN, true);
});

const act = (request: WatchAction, uid = "sadia") => shop.call(uid, "priceWatchAction", request);
const add = (targetJpy: number | null = null, url = URL) => act({ action: "add", url, targetJpy });
const watch = () => shop.store.get(`priceWatch/${ID}`);
const alerts = () => shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data.title);

/** The shop is checked every six hours. */
let checks = 0;
/**
 * Each call pretends to run six hours after the one before: with `checks` at 3, the time passed on
 * is 18 hours from now.
 */
function check(priceJpy: number, isThere = true) {
  if (!PEN) return;
  changePrice(PEN, priceJpy);
  changeStock(PEN, isThere);
  checks += 1;
  checkWatchedPrices(shop.store, Date.now() + checks * 6 * HOUR_MS);
}

// The first link has spaces around it and a query, yet it leads to the same watch. Adding it again
// with the same target is accepted without effect, while another target is refused.
test("different links to an item create one watch, until staff remove it", async () => {
  await add(10_000, ` ${URL}?th=1 `);
  await add(10_000);
  expect(watch()).toMatchObject({
    url: URL,
    marketplace: "Amazon Japan",
    priceJpy: PRICE_JPY,
    available: true,
    targetJpy: 10_000,
    active: true,
    history: [{ priceJpy: PRICE_JPY }],
  });
  await expect(add(9_000)).rejects.toThrow("watched already");
  await act({ action: "target", id: ID, targetJpy: null });
  expect(watch()?.targetJpy).toBeNull();
  await act({ action: "remove", id: ID });
  expect(watch()?.active).toBe(false);
  const again = act({ action: "remove", id: ID });
  await expect(again).rejects.toThrow("not watched any more");
  // Removal only clears `active`, so the document is still there. Adding the item again starts it
  // over, without the old target.
  await add();
  expect(watch()).toMatchObject({ active: true, targetJpy: null });
});

test.each([
  ["another site", "https://example.com/dp/B0C7KX2M4T", "can’t read pages of this site"],
  ["this machine", "http://localhost:5173/", "can’t read pages of this site"],
  [
    "a page that isn't there",
    "https://jp.mercari.com/item/m10000000000",
    "couldn’t read this page",
  ],
])("refuses a link to %s", async (_what, url, sentence) => {
  await expect(add(null, url)).rejects.toThrow(sentence);
  // A refused link must leave nothing behind, not even an inactive watch.
  expect(shop.store.find({ collection: "priceWatch" })).toEqual([]);
});

test("only staff who manage the marketplace can watch prices", async () => {
  const request = act({ action: "add", url: URL, targetJpy: null }, "mina");
  await expect(request).rejects.toMatchObject({ code: "permission-denied" });
});

test("staff get alerts about price drops, reached targets and restocked items", async () => {
  checks = 0;
  await add(9_000);
  check(12_000);
  expect(alerts()).toEqual([]);
  // Two small drops add up to a reported one.
  check(11_700);
  expect(alerts()).toEqual(["Price drop: ¥11,700"]);
  // Exactly 9,000 is still reported as a plain price drop. The title changes to the target only at
  // 8,900, below it.
  check(9_000);
  expect(alerts()).toEqual(["Price drop: ¥9,000"]);
  // None of the later steps may replace the alert of 8,900: neither a further drop to 8,800, nor
  // selling out, nor a lower price while the item is sold out.
  for (const [price, isThere] of [[8_900], [8_800], [8_800, false], [8_000, false]] as const) {
    check(price, isThere);
    expect(alerts()).toEqual(["Under your target: ¥8,900"]);
  }
  check(8_000);
  expect(alerts()).toEqual(["Back in stock: ¥8,000"]);
  // One entry from adding the item and one from each of the eight checks, including those that
  // found the same price again.
  expect(watch()?.history).toHaveLength(9);
});

test("prices aren't checked too early", async () => {
  await add();
  if (PEN) changePrice(PEN, 1_000);
  // Just short of the six hours between checks, so the new price of 1,000 must not be read yet.
  checkWatchedPrices(shop.store, Date.now() + 5.9 * HOUR_MS);
  expect(watch()?.priceJpy).toBe(PRICE_JPY);
});
