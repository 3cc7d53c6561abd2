/*
 * Tests price alerts from the customer's request to the email, each time in a new shop with one
 * pen for 10,000 yen. Changes to the stored pen set off the letters, while checkWatchedPicks is
 * called directly, with its own clock where the timing matters.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { MINUTE_MS, toMillis } from "../../../src/lib/time";
import type { PriceWatchAction } from "../../../src/picks/operations";
import { openShop, type TestShop } from "../../testing/shop";
import { backfillAskingTimes, checkWatchedPicks } from "./price-watch";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "dailyItems/pen": {
      name: "Pen",
      category: "stationery",
      priceJPY: 10_000,
      status: "available",
    },
  });
});
afterEach(() => shop.close());

const alert = (action: PriceWatchAction, itemId = "pen", uid: string | null = "mina") =>
  shop.call(uid, "priceWatch", { action, itemId });
/**
 * Writes through the store, so that the trigger for lower prices runs as it does for any other
 * change.
 */
const change = (fields: object) =>
  shop.store.write((batch) => batch.update("dailyItems/pen", { ...fields }));
const subjects = () => shop.outbox.list().map(({ to, subject }) => `${to}: ${subject}`);

it("emails customers whenever a watched item gets cheaper", async () => {
  expect(await alert("status")).toEqual({ watching: false });
  expect(await alert("watch")).toEqual({ watching: true });
  change({ priceJPY: 11_000 });
  expect(subjects()).toEqual([]);
  change({ priceJPY: 9_000 });
  // A discount lowers the price as well, so this is the second drop after the one from 11,000 to
  // 9,000 yen.
  change({ discount: { type: "pct", value: 10, endsAtMs: null } });
  const letter = "mina@example.com: Price drop: Pen | Zemora";
  expect(subjects()).toEqual([letter, letter]);
  expect(shop.outbox.list()[0]?.links?.[0]).toMatch(/\/item\/pen$/);

  // A sold item has no price to compare, so falling to 5,000 yen sends nothing.
  change({ status: "sold", priceJPY: 5_000 });
  expect(await alert("unwatch")).toEqual({ watching: false });
  change({ status: "available" });
  // This would be a drop from 5,000 yen, but the alert is gone, so the count stays at two.
  change({ priceJPY: 4_000 });
  expect(subjects()).toHaveLength(2);
});

it("checks the shop regularly", async () => {
  const link = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  change({ link, priceJPY: 20_000 });
  // Nobody watches the pen yet, so its shop isn't asked and the price stays.
  checkWatchedPicks(shop.store);
  expect(shop.store.get("dailyItems/pen")?.priceJPY).toBe(20_000);
  await alert("watch");
  // A new alert is due at once. The shop's 12,400 yen replaces the stored 20,000, and that drop
  // sends the letter.
  checkWatchedPicks(shop.store);
  expect(shop.store.get("dailyItems/pen")?.priceJPY).toBe(12_400);
  expect(subjects()).toHaveLength(1);
  change({ priceJPY: 20_000 });
  // The alert was asked about a moment ago, so the shop isn't asked again and the typed price
  // stays.
  checkWatchedPicks(shop.store);
  expect(shop.store.get("dailyItems/pen")?.priceJPY).toBe(20_000);
});

it("limits checks per minute, and repeats each after half an hour", () => {
  const link = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  const ids = Array.from({ length: 60 }, (_, at) => `pen${at}`);
  shop.store.write((batch) => {
    for (const itemId of ids) {
      batch.set(`dailyItems/${itemId}`, { name: "Pen", link, priceJPY: 1, status: "available" });
      // Written without askedAt, like an older alert, so that the backfill below has something to
      // fill in.
      batch.set(`pickPriceAlerts/mina_${itemId}`, { userId: "mina", itemId });
    }
  });
  backfillAskingTimes(shop.store);
  const now = Date.now();
  const askedAfter = (minutes: number) => {
    const at = now + minutes * MINUTE_MS;
    checkWatchedPicks(shop.store, at);
    return ids.filter((id) => toMillis(shop.store.get(`dailyItems/${id}`)?.lastCheckedAt) === at)
      .length;
  };
  // The first minute takes 50 of the 60 alerts and the second the other 10, which leaves none for
  // the third. After 30 minutes the first 50 are due again, and a minute later the 10.
  expect([0, 1, 2, 30, 31].map(askedAfter)).toEqual([50, 10, 0, 50, 10]);
});

it("refuses visitors and unknown items", async () => {
  await expect(alert("watch", "pen", null)).rejects.toMatchObject({ code: "unauthenticated" });
  await expect(alert("watch", "none")).rejects.toMatchObject({ code: "not-found" });
  await expect(alert("watch", "../v4Users")).rejects.toMatchObject({ code: "not-found" });
});
