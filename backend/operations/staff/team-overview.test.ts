/*
 * Checks the table of the team that owners see, on a shop with two active members, a disabled one
 * and an owner. Finished work is counted through the same function as in the server, then read
 * back through teamOverview, so the tests cover both sides of the weekly counts. The last test
 * changes desks and looks at the stored member.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { OWNER_EMAILS } from "../../../src/platform/settings";
import { countStaffWork } from "../../staff-work";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  // The short IDs are stored out of order, and the disabled member has the lowest, so that sorting
  // by ID alone would give another result.
  const member = { status: "active", email: "sadia@example.com", permissions: {} };
  shop = openShop({
    "adminUsers/sadia": { ...member, name: "Sadia", shortId: "SA-010" },
    "adminUsers/gone": { ...member, shortId: "SA-001", status: "disabled" },
    "adminUsers/first": { ...member, shortId: "SA-009", desk: "no such desk" },
    "adminUsers/owner": { ...member, email: OWNER_EMAILS[0], isMaster: true },
    "users/sadia": { fcmTokens: { a: { platform: "web" }, b: { platform: "android" } } },
    "staffPresence/sadia": { at: Date.now(), name: "Sadia" },
  });
});
afterEach(() => shop.close());

const count = (kind: "payment" | "photo", now: number) =>
  shop.store.write((batch) => countStaffWork(batch, "sadia", kind, now));

test("the owner sees who is online and what each member has finished", async () => {
  const now = Date.now();
  count("payment", now);
  count("payment", now);
  count("photo", now);
  const { rows, labels } = await shop.call("owner", "teamOverview", {});
  expect(labels.photo).toBe("Photos");
  // The disabled member comes last despite SA-001, and the owner has no row.
  expect(rows.map(({ shortId }) => shortId)).toEqual(["SA-009", "SA-010", "SA-001"]);
  // This member has no name, no presence and an unknown desk: each becomes an empty text or zero
  // instead of an error.
  expect(rows[0]).toMatchObject({ name: "", desk: "", doneToday: 0, online: false, lastSeenMs: 0 });
  expect(rows[1]).toMatchObject({
    name: "Sadia",
    devices: 2,
    online: true,
    doneToday: 3,
    doneWeek: 3,
    doneKinds: { payment: 2, photo: 1 },
  });
});

test("work from last week doesn't count", async () => {
  // Seven days back is always in another week, whatever day the test runs on.
  count("photo", Date.now() - 7 * DAY_MS);
  const { rows } = await shop.call("owner", "teamOverview", {});
  expect(rows[1]).toMatchObject({ doneToday: 0, doneWeek: 0, doneKinds: {} });
});

test("only owners choose a member's desk", async () => {
  const choose = (by: string, uid: string, desk: "money" | "") =>
    shop.call(by, "teamOverview", { action: "setDesk", uid, desk });
  const deskOf = (uid: string) => shop.store.get(`adminUsers/${uid}`)?.desk;

  await choose("owner", "sadia", "money");
  expect(deskOf("sadia")).toBe("money");
  await choose("owner", "sadia", "");
  expect(deskOf("sadia")).toBe("");
  await expect(choose("sadia", "sadia", "money")).rejects.toMatchObject({
    code: "permission-denied",
  });
  // The cast gets an unknown desk past the compiler, to reach the check at run time.
  await expect(choose("owner", "sadia", "vault" as "money")).rejects.toMatchObject({
    code: "invalid-argument",
  });
  // Choosing a desk for an unknown ID must not create a member.
  await expect(choose("owner", "nobody", "money")).rejects.toMatchObject({ code: "not-found" });
  expect(shop.store.get("adminUsers/nobody")).toBeNull();
});
