/*
 * Tests how work gets pages of shops and carriers: it stops, the page is fetched, and it starts
 * again. A local server plays the shops and notes each requested address in `asked` before it
 * answers, so the tests can count requests. The shops that are played within the process are
 * switched off meanwhile, because with them no page would be fetched.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS } from "../../src/lib/time";
import { updateParcels } from "../operations/proxy/update-parcels";
import { Time } from "../platform/values";
import { GOODS } from "../pretend-japan/find-item";
import { createPretendShops, readPretendPage } from "../pretend-japan/pages";
import { serve } from "../testing/serve";
import { openShop } from "../testing/shop";
import { findItem, pretendShopsAre, withPages } from "./pages";

const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
const NOW = Date.now();

const asked: string[] = [];
const shop = openShop();
const pretendShops = createPretendShops(shop.store);
const shops = await serve({
  matches: () => true,
  async handle(exchange) {
    asked.push(exchange.url.searchParams.get("url") ?? "");
    await pretendShops.handle(exchange);
  },
});

beforeAll(() => {
  vi.stubEnv("ZEMORA_ORIGIN", `http://127.0.0.1:${shops.port}`);
  pretendShopsAre(null);
});
afterAll(() => {
  vi.unstubAllEnvs();
  pretendShopsAre(readPretendPage);
  shops.stop();
  shop.close();
});
beforeEach(() => {
  // Emptied in place, because the server's handler keeps adding to this same array.
  asked.length = 0;
});

test("work that needs pages starts again when they have come, and sees them unchanged", async () => {
  const links = Object.keys(GOODS).slice(0, 3);
  const work = vi.fn(() => links.map((link) => findItem(link, NOW)?.good.title));
  expect(await withPages(work)).toEqual(links.map((link) => GOODS[link]?.title));
  // Each of the first three runs stops at the next page that is lacking, and the fourth finds all
  // three.
  expect(work).toHaveBeenCalledTimes(4);
  expect(asked).toEqual(links);
});

test("many who need the same page at once ask the shop once", async () => {
  // Not one of the first three links: their pages were read in the test before and are kept for
  // two seconds, so a request for them might not show up.
  const url = Object.keys(GOODS)[5] ?? "";
  await Promise.all([1, 2, 3].map(() => withPages(() => findItem(url, NOW))));
  expect(asked).toEqual([url]);
});

test("a page that isn't an item's is never asked for, and one that fails reads as none", async () => {
  const read = (link: string) => withPages(() => findItem(link, NOW));
  // This link and the next lead to no item number, so `findItem` returns null before it asks for a
  // page. The third link below has one: its page is requested, and still yields no item.
  expect(await read("https://example.com/dp/B0C7KX2M4T")).toBeNull();
  expect(await read("http://169.254.169.254/latest/meta-data")).toBeNull();
  expect(asked).toEqual([]);
  expect(await read("https://jp.mercari.com/item/m83150964227")).toBeNull();
  expect(asked).toHaveLength(1);
});

test("a request is priced from its shop's page, or left to the team when that can't be read", async () => {
  const request = (productUrl: string) => ({
    buyerId: "mina",
    productUrl,
    productTitle: "Pen",
    quantity: 1,
    jpyPrice: 100,
    pricingCategory: "default",
    status: "pending_review",
  });
  // Both requests start with a price of 100, so the 12,400 expected below can't be the buyer's own
  // figure.
  shop.store.write((batch) => {
    batch.set("v4ProxyRequests/pen", request(PEN));
    batch.set("v4ProxyRequests/jug", request("https://jp.mercari.com/item/m83150964227"));
  });
  const priced = (id: string) => shop.store.get(`v4ProxyRequests/${id}`);
  // The price is set some time after the write, so the test polls for it.
  await expect.poll(() => priced("pen")?.jpyPrice).toBe(12_400);
  await expect
    .poll(() => priced("jug")?.autoQuote)
    .toEqual({ status: "needs_admin", reason: "its page can’t be read." });
});

test("a parcel that was sent before this server started is asked for at its carrier", async () => {
  const order = { status: "processing", kind: "proxy" };
  const parcel = { carrier: "yamato", number: "440011112222", status: "waiting" };
  const since = new Time(NOW - 2 * HOUR_MS);
  shop.store.write((batch) =>
    batch.set("v4Orders/pen", {
      ...order,
      japanTracking: { ...parcel, since, lastCheckedAt: since },
    }),
  );
  // Carriers' pages come through `pageAt` as well, so this work also has to run within
  // `withPages`.
  await withPages(() => updateParcels(shop.store, NOW));
  expect(asked).toEqual([expect.stringContaining("440011112222")]);
  expect(shop.store.get("v4Orders/pen")?.japanTracking).toMatchObject({ status: "moving" });
});
