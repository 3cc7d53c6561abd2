/*
 * Tests the renewal of the stored Yen rate and the warnings about it, with a small local server in
 * place of the outside service. That server replies with whatever `answer` holds at the time, so a
 * test sets it before renewing. `keep` stores a rate of a chosen age, and the stored rate is
 * deleted after each test.
 */
import { afterAll, afterEach, expect, test, vi } from "vitest";
import { HOUR_MS } from "../../src/lib/time";
import { sendJson } from "../http";
import { Time } from "../platform/values";
import { serve } from "../testing/serve";
import { openShop } from "../testing/shop";
import { exchangeRateProblem, renewMarketRate } from "./exchange-rate";

let answer: unknown;
const service = await serve({
  matches: () => true,
  handle: ({ response }) => sendJson(response, answer),
});
const shop = openShop();
vi.stubEnv("EXCHANGE_RATE_URL", `http://127.0.0.1:${service.port}/latest/JPY?key=secret`);
afterAll(() => {
  vi.unstubAllEnvs();
  service.stop();
  shop.close();
});
afterEach(() => shop.store.write((batch) => batch.delete("config/fxRate")));

/**
 * A fixed time is passed in place of the clock, so that ages are exact to the millisecond.
 */
const NOW = Date.UTC(2027, 0, 2);
const stored = () => shop.store.get("config/fxRate");
const keep = (liveRate: number, hours: number) =>
  shop.store.write((batch) =>
    batch.set("config/fxRate", {
      liveRate,
      effectiveRate: liveRate,
      fetchedAt: new Time(NOW - hours * HOUR_MS),
    }),
  );

test("stores the market rate, and asks again after an hour", async () => {
  answer = { rates: { BDT: 0.8123 } };
  await renewMarketRate(shop.store, NOW);
  // The effective rate lies 0.05 above the market rate here: 0.8123 + 0.05 = 0.8623.
  expect(stored()).toMatchObject({ liveRate: 0.8123, effectiveRate: 0.8623 });
  answer = { rates: { BDT: 0.82 } };
  await renewMarketRate(shop.store, NOW + HOUR_MS - 1);
  expect(stored()?.liveRate).toBe(0.8123);
  await renewMarketRate(shop.store, NOW + HOUR_MS);
  expect(stored()?.liveRate).toBe(0.82);
});

test.each([
  ["no rate", { rates: {} }],
  ["a rate of 0", { rates: { BDT: 0 } }],
  ["a rate for 100 Yen", { rates: { BDT: 81 } }],
  ["an error", "down"],
])("keeps the last rate when the service gives %s", async (_what, given) => {
  // At two hours the rate is due for renewal, yet recent enough for the 20% limit: 81 / 0.8 - 1 is
  // about 100, so that answer is refused.
  keep(0.8, 2);
  answer = given;
  // The pattern fails if the message contains "secret", the key in the stubbed address.
  await expect(renewMarketRate(shop.store, NOW)).rejects.toThrow(/^(?!.*secret)/);
  expect(stored()?.liveRate).toBe(0.8);
});

test("accepts what the market has done in weeks without a rate", async () => {
  // 0.8 / 0.6 - 1 is about 0.33, above the limit of 0.2, but the comparison is skipped once the
  // stored rate is seven days old.
  keep(0.6, 24 * 30);
  answer = { rates: { BDT: 0.8 } };
  await renewMarketRate(shop.store, NOW);
  expect(stored()?.liveRate).toBe(0.8);
});

test("tells the owners of a missing or old rate, unless they have set one", () => {
  expect(exchangeRateProblem(shop.store, NOW)).toContain("no market rate");
  keep(0.8, 5);
  expect(exchangeRateProblem(shop.store, NOW)).toBe("");
  keep(0.8, 50);
  expect(exchangeRateProblem(shop.store, NOW)).toBe("The market rate is 50 hours old.");
  shop.store.write((batch) =>
    batch.set("config/masterPricing", { pricing: { fx: { manualLiveRate: 0.79 } } }),
  );
  expect(exchangeRateProblem(shop.store, NOW)).toBe("");
});
