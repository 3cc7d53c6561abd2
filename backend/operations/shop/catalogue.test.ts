/*
 * Seeds a shop with products, auction lots and daily items, puts the catalogue service behind a
 * local HTTP server and reads its answers with `fetch`, as a page would. Each test gets its own
 * shop, service and server through the variables that the hooks fill. Changes are written to the
 * shop's store and reach the service through the commit.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { serve } from "../../testing/serve";
import { openShop, type TestShop } from "../../testing/shop";
import { createCatalogueService } from "./catalogue";

const product = { status: "active", stock: 4, categorySummary: "Home & Living", priceBdt: 900 };

let shop: TestShop;
let catalogue: ReturnType<typeof createCatalogueService>;
let served: Awaited<ReturnType<typeof serve>>;

// The service reads the stored products when it is created, so the shop must be filled before
// that.
beforeEach(async () => {
  shop = openShop({
    "v4SellerProducts/pot": {
      ...product,
      title: "Tea pot",
      subcategory: "Kitchenware",
      soldCount: 3,
      sellerReference: "Shelf 9",
      moderation: { flags: ["Checked by Sadia"] },
    },
    "v4SellerProducts/cup": { ...product, title: "Tea cup", status: "sold_out", stock: 0 },
    "v4SellerProducts/tray": { ...product, title: "Tea tray", status: "draft" },
    "v4SellerProducts/lid": { ...product, title: "Tea lid", status: "delisted" },
    "v4AuctionListings/chest": { title: "Tea chest", status: "open" },
    "v4AuctionListings/caddy": { title: "Tea caddy", status: "sold" },
    "dailyItems/whisk": { name: "Tea whisk", active: true, showOnWebsite: true },
    "dailyItems/bowl": { name: "Tea bowl", active: true, showOnWebsite: true },
    "dailyItems/spoon": { name: "Tea spoon", active: true, showOnWebsite: false },
    "dailyItems/mill": { name: "Coffee mill", active: true, showOnWebsite: true },
  });
  catalogue = createCatalogueService(shop.documents, shop.store);
  served = await serve(catalogue.service);
});
afterEach(() => {
  catalogue.stop();
  served.stop();
  shop.close();
});

const ask = (path: string) => fetch(`http://127.0.0.1:${served.port}/catalogue/${path}`);

/**
 * The first line of the answer is an object with `time`, `count` and `gone`. Each further line is
 * an array of up to 50 products, and `rows` joins them.
 */
async function list(query = "") {
  const [head = "", ...lines] = (await (await ask(`list${query}`)).text()).split("\n");
  return { ...JSON.parse(head), rows: lines.flatMap((line) => JSON.parse(line)) };
}

const idsOf = (rows: { id: string }[]) => rows.map(({ id }) => id).sort();

test("the list has what everybody may read, and later what has changed since", async () => {
  const { time, count, rows } = await list();
  expect(count).toBe(rows.length);
  expect(idsOf(rows)).toEqual(expect.arrayContaining(["cup", "pot"]));
  const text = await (await ask("list")).text();
  // The seller's reference is left out of the packed product, the draft is never noted, and the
  // delisted lid is kept without any JSON.
  expect(text).not.toMatch(/Shelf 9|Sadia|tray|lid/);

  shop.store.write((batch) => {
    batch.update("v4SellerProducts/pot", { stock: 1 });
    batch.update("v4SellerProducts/cup", { status: "delisted" });
  });
  const news = await list(`?since=${time}`);
  // The cup is no longer on sale, so it moves from the rows to `gone` and the count drops by one.
  expect(news).toMatchObject({ count: count - 1, gone: ["cup"], rows: [{ id: "pot", stock: 1 }] });
  expect(await list(`?since=${news.time}`)).toMatchObject({ gone: [], rows: [] });
});

test("a page gets what it shows first, computed from all products", async () => {
  const answer = await ask("view/home-living?q=tea");
  expect(answer.headers.get("cache-control")).toContain("public");
  expect(await answer.json()).toMatchObject({
    results: [{ id: "pot" }, { id: "cup" }],
    total: 2,
    isEmpty: false,
    ownCounts: { "home-living": 2, "home-living/Kitchenware": 1 },
    bestSellers: [{ id: "pot" }],
  });
  expect(await (await ask("view/no-such-place")).json()).toMatchObject({ isEmpty: true });
  // Without a department in the path, a search also counts its neighbours. Only the chest is an
  // open lot; the spoon is hidden from the website, and the mill doesn't match "tea".
  const search = await (await ask("view?q=tea")).json();
  expect(search).toMatchObject({ total: 2, beside: { lots: 1, picks: 2 } });
});
