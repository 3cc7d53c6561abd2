/*
 * Tests the archive of the old data from backup to deletion, through calls as the owner. The shop
 * starts with a trip, a booking with a message below it, and one price record. The tests check the
 * file, the stored state and the refusals that protect the data.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "trips/t1": { from: "Tokyo", leavesAt: new Time(0) },
    "bookings/b1": { tripId: "t1" },
    "bookings/b1/messages/m1": { text: "See you at Narita" },
    "config/travelerEarnings": { watch: { min: 1, max: 2 } },
  });
});
afterEach(() => {
  // Done here rather than at the end of the test, so a failed check can't leave the false clock on
  // for the next test.
  vi.useRealTimers();
  shop.close();
});

const archive = (op: "status" | "backup" | "delete", confirm?: string) =>
  shop.call("owner", "p2pArchive", { op, ...(confirm && { confirm }) });

/**
 * The message isn't counted, as the counts cover only the records themselves. Types without
 * records appear with 0, and config is 1 because only one of the two price records exists.
 */
const counts = {
  trips: 1,
  bookings: 1,
  ratings: 0,
  sendRequests: 0,
  carrierVerifications: 0,
  config: 1,
};

test("the old data is backed up with its messages, then deleted once", async () => {
  const { state, json = "" } = await archive("backup");
  expect(state).toMatchObject({ backupCounts: counts, backupBytes: json.length, deletedAtMs: 0 });
  expect(JSON.parse(json).documents).toMatchObject({
    "trips/t1": { from: "Tokyo", leavesAt: "1970-01-01T00:00:00.000000000Z" },
    "bookings/b1/messages/m1": { text: "See you at Narita" },
  });
  expect(shop.files.get(state.backupPath).size).toBe(json.length);

  // The backup is recent, so only the lower-case word can be the reason for this refusal.
  await expect(archive("delete", "delete")).rejects.toMatchObject({ code: "invalid-argument" });
  const deleted = await archive("delete", "DELETE");
  expect(deleted.state).toMatchObject({ deletedCounts: counts, backupPath: state.backupPath });
  expect(shop.store.get("bookings/b1/messages/m1")).toBeNull();
  expect(shop.store.get("config/travelerEarnings")).toBeNull();
  // Other settings in the same collection survive the deletion.
  expect(shop.store.get("config/orderSettings")).not.toBeNull();
  // Repeating the deletion returns the first answer, with the same time and counts.
  expect(await archive("delete", "DELETE")).toEqual(deleted);

  const later = await archive("backup");
  expect(later.state.backupPath).not.toBe(state.backupPath);
  // A backup made after the deletion gets its own file, so the one that holds the data isn't
  // overwritten.
  expect(shop.files.get(state.backupPath).size).toBe(json.length);
});

test("nothing is deleted without a recent backup", async () => {
  const refusal = { code: "failed-precondition" };
  await expect(archive("delete", "DELETE")).rejects.toMatchObject(refusal);
  const { state } = await archive("backup");
  // Only Date is replaced; timers stay real for the asynchronous calls. A backup exactly one day
  // old is already refused.
  vi.useFakeTimers({ now: state.backupAtMs + DAY_MS, toFake: ["Date"] });
  await expect(archive("delete", "DELETE")).rejects.toMatchObject(refusal);
  expect(shop.store.get("trips/t1")).not.toBeNull();
});
