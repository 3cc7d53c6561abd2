/*
 * Checks the rounding of sale prices, the limits of a sale's period, the refusal of invalid stored
 * sales and the texts for the time left.
 */
import { expect, it } from "vitest";
import { effectivePrice, normalizeSale, salePrice, timeLeftLabel } from "./sale";

const SALE = { percentOff: 20, startsAt: 1_000, endsAt: 2_000, promotionId: "p1", label: "Eid" };

// 1250 × 85 / 100 is 1062.5, which rounds up to 1063. 1 at 90% off would be 0.1, but the least
// price is 1.
it.each([
  [999, 15, 849],
  [105, 50, 53],
  [1250, 15, 1063],
  [1, 90, 1],
])("sells ৳%d at %d percent off for ৳%d", (price, percentOff, sold) => {
  expect(salePrice(price, percentOff)).toBe(sold);
});

it("holds from its start until just before its end", () => {
  const price = (now: number) => effectivePrice({ sale: SALE }, 1000, now).price;
  expect([999, 1_000, 1_999, 2_000].map(price)).toEqual([1000, 800, 800, 1000]);
});

it.each([
  null,
  "sale",
  { ...SALE, percentOff: "20" },
  { ...SALE, percentOff: 4 },
  { ...SALE, percentOff: 91 },
  { ...SALE, startsAt: null },
  { ...SALE, endsAt: 1_000 },
])("reads %j as no sale", (stored) => {
  expect(normalizeSale(stored)).toBeNull();
});

it("reads a stored sale", () => {
  // Times may be stored as objects with `toMillis`, not only as numbers.
  const timestamp = { toMillis: () => 2_000 };
  expect(normalizeSale({ ...SALE, endsAt: timestamp })).toEqual(SALE);
});

// 90,061,000 ms is 1 day, 1 hour, 1 minute and 1 second; only the two largest units are shown.
it.each([
  [90_061_000, "1d 1h"],
  [86_400_000, "1d 0h"],
  [3_720_000, "1h 2m"],
  [1, "1m"],
  [0, "ended"],
])("shows %d ms left as %s", (ms, label) => {
  expect(timeLeftLabel(ms)).toBe(label);
});

it("tells the time left in Bengali", () => {
  expect(timeLeftLabel(90_061_000, true)).toBe("1 দিন 1 ঘণ্টা");
});
