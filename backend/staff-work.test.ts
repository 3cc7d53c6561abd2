/*
 * Checks the counters in a team member's record across the borders of days and weeks, with a new
 * shop for each test.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { dhakaWeekKey } from "../src/staff/finished-work";
import { countStaffWork } from "./staff-work";
import { openShop, type TestShop } from "./testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

test("work is counted per day and week in Bangladesh", () => {
  const count = (kind: "payment" | "photo", time: string) =>
    shop.store.write((batch) => countStaffWork(batch, "sadia", kind, Date.parse(time)));
  // Without this record nothing would be counted.
  shop.store.write((batch) => batch.set("adminUsers/sadia", { status: "active" }));
  count("payment", "2026-12-27T17:59:00Z"); // Sunday, a minute before midnight in Dhaka
  count("payment", "2026-12-27T18:00:00Z");
  count("photo", "2026-12-28T10:00:00Z");
  // Dhaka is six hours ahead of UTC, so the second payment falls on Monday the 28th and starts a
  // new week; the first no longer counts.
  expect(shop.store.get("adminUsers/sadia")).toMatchObject({
    doneDay: "2026-12-28",
    doneToday: 2,
    doneWeek: "2026-12-28",
    doneKinds: { payment: 1, photo: 1 },
  });
  // A new day in the same week: `doneToday` restarts, `doneKinds` goes on.
  count("photo", "2026-12-29T10:00:00Z");
  expect(shop.store.get("adminUsers/sadia")).toMatchObject({
    doneToday: 1,
    doneKinds: { payment: 1, photo: 2 },
  });
  expect(dhakaWeekKey(Date.parse("2027-01-03T17:59:59Z"))).toBe("2026-12-28");
});

test("owners get no work record", () => {
  shop.store.write((batch) => countStaffWork(batch, "owner", "payment", Date.now()));
  expect(shop.store.get("adminUsers/owner")).toBeNull();
});
