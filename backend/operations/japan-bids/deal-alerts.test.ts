/*
 * Runs saved searches for offers in Japan through a test shop: saving, checking, pausing and
 * deleting them, and the limits on their number. Time is passed to the check as an argument, so
 * days go by without waiting. The tests look at the stored alerts and at the customer's notices.
 */
import { afterEach, expect, it, vi } from "vitest";
import type { DealSearch } from "../../../src/japan-bids/operations";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import { openShop } from "../../testing/shop";
import { runDealAlerts } from "./deal-alerts";

const NOW = Date.UTC(2027, 0, 1, 6);

let shop: ReturnType<typeof openShop>;
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const alerts = () => shop.store.find({ collection: "v4DealAlerts" });

const CAMERAS: DealSearch = { keyword: "カメラ", maxPriceJpy: 90_000, sources: ["yahoo"] };

const save = (changes: Partial<DealSearch> = {}) =>
  shop.call("mina", "saveDealAlert", { ...CAMERAS, ...changes });

it("reports each new offer in Japan once while the alert is active", async () => {
  // Just the date is faked, so the awaited calls to the shop still finish normally.
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
  shop = openShop();
  const { hits } = await save();
  expect(hits.length).toBeGreaterThan(0);
  // Saving the same search again must not create a second alert.
  await save();
  const [alert] = alerts();
  expect(alerts()).toHaveLength(1);

  // Returns the number of all notices so far, not of new ones, so an unchanged 1 means that the
  // run sent nothing.
  const run = (after: number) => {
    vi.setSystemTime(NOW + after);
    runDealAlerts(shop.store, NOW + after);
    return shop.noticesOf("mina").length;
  };
  // Offers that existed when the alert was saved cause no notice.
  expect(run(HOUR_MS)).toBe(0);
  expect(run(10 * DAY_MS)).toBe(1);
  expect(run(10 * DAY_MS + 2 * HOUR_MS)).toBe(1);
  expect(alerts()[0]?.data.hitsSent).toBeGreaterThan(0);

  const step = (uid: string, action: "pause" | "delete") =>
    shop.call(uid, "updateDealAlert", { id: alert?.id ?? "", action });
  // Another customer gets the same error as for an alert that does not exist.
  await expect(step("rafi", "delete")).rejects.toThrow("not there any more");
  await step("mina", "pause");
  expect(run(20 * DAY_MS)).toBe(1);
  await step("mina", "delete");
  // A repeated deletion succeeds, since the alert is gone as wished.
  await step("mina", "delete");
  expect(alerts()).toEqual([]);
});

it("finds offers in Japan for Bengali words", async () => {
  shop = openShop();
  const { hits } = await save({ keyword: "ফিল্ম ক্যামেরা" });
  expect(hits.length).toBeGreaterThan(0);
});

it("checks the oldest alerts first, and the others a minute later", () => {
  shop = openShop();
  // A higher number means an older run, by one millisecond each. Of the 60 alerts, the first pass
  // takes the 50 oldest, numbers 59 down to 10, and leaves 0 to 9.
  const lastRunOf = (at: number) => new Time(NOW - DAY_MS - at);
  shop.store.write((batch) => {
    for (let at = 0; at < 60; at++) {
      const times = { lastRunAt: lastRunOf(at), createdAt: lastRunOf(at) };
      batch.add("v4DealAlerts", { uid: "mina", ...CAMERAS, active: true, seen: [], ...times });
    }
  });
  const waiting = () => alerts().filter(({ data }) => (data.lastRunAt as Time).toMillis() < NOW);
  runDealAlerts(shop.store, NOW);
  expect(waiting().map(({ data }) => data.lastRunAt)).toEqual(
    expect.arrayContaining([lastRunOf(0), lastRunOf(9)]),
  );
  expect(waiting()).toHaveLength(10);
  runDealAlerts(shop.store, NOW);
  expect(waiting()).toEqual([]);
});

it("allows five alerts per customer", async () => {
  shop = openShop();
  // Each price makes a different search, so none is taken for a repeat; the sixth, at 90,000 yen,
  // exceeds the limit.
  for (const maxPriceJpy of [100, 200, 300, 400, 500]) await save({ maxPriceJpy });
  await expect(save()).rejects.toThrow("5 alerts already");
});
