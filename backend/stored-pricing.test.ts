/*
 * Checks that orders follow the stored prices at once, and that the back end loads without the
 * module of a page's settings.
 */
import { expect, it, vi } from "vitest";
import { openShop } from "./testing/shop";

it("uses the prices that staff saved last", async () => {
  const shop = openShop({
    "dailyItems/pen": { name: "Pen", category: "stationery", priceJPY: 10_000 },
    "config/fxRate": { liveRate: 0.95, effectiveRate: 1 },
  });
  // A seen price of 0 differs from the real one, so the call reports the current price as a
  // change.
  const line = { key: "pen", pickId: "pen", quantity: 1, seenPriceBdt: 0 };
  const buyer = { name: "Mina", phone: "01711000001", address: "Dhaka" };
  const priceNow = async () => {
    const request = { lines: [line], buyer, acceptChanges: false };
    const { changed } = await shop.call("mina", "orderJapanItems", request);
    return changed[0]?.nowBdt;
  };
  // 10,000 for the pen, 1,000 fee, 550 delivery, and 500 for its price.
  expect(await priceNow()).toBe(12_050);
  // The fee rises from 1,000 to 3,000, so the total rises by 2,000.
  const pricing = { proxy: { minFeeBdt: 3_000 } };
  shop.documents.setAll([["config/masterPricing", { pricing }]]);
  expect(await priceNow()).toBe(14_050);
  shop.close();
});

it("never changes the settings of a loaded page, not even through shared code", async () => {
  // Modules that are already loaded would be reused and never reach the mock, which throws when
  // imported.
  vi.resetModules();
  vi.doMock("../src/pricing/stored-pricing", () => {
    throw new Error("The back end has imported a page's settings.");
  });
  await expect(import("./backend")).resolves.toHaveProperty("createBackend");
  await expect(import("./sample")).resolves.toHaveProperty("addSampleData");
});
