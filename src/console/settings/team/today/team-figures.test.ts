/*
 * Checks the pure figure and text functions with hand-made rows, without rendering anything.
 */
import { expect, test } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../../../lib/time";
import type { TeamOverviewRow } from "../../../../staff/operations";
import { lastOnline, mostWork, teamFigures, weekStart } from "./team-figures";

/**
 * `changes` is spread last, so a test names just the fields it is about.
 */
const row = (changes: Partial<TeamOverviewRow>): TeamOverviewRow => ({
  uid: "",
  name: "",
  email: "",
  shortId: "",
  status: "active",
  desk: "",
  doneToday: 0,
  doneWeek: 0,
  doneKinds: {},
  devices: 0,
  online: false,
  lastSeenMs: 0,
  ...changes,
});

test("the tiles leave out whoever is disabled", () => {
  const busy = { doneToday: 2, doneWeek: 9, devices: 1, online: true };
  // The disabled row carries the same figures as the busy one: if it counted, the sums would be 4
  // and 18. The blank row raises only `active`.
  expect(teamFigures([row(busy), row({ status: "disabled", ...busy }), row({})])).toEqual({
    doneToday: 2,
    doneWeek: 9,
    active: 2,
    online: 1,
    withApp: 1,
  });
  expect(weekStart("2026-12-28")).toBe("12/28");
});

// In the last case step and photo tie at 2. The sort is stable, so photo, listed first, takes the
// second place, and without a label its key is shown.
test.each([
  [{}, "—"],
  [{ photo: 0 }, "—"],
  [{ photo: 2, step: 2, payment: 5 }, "Payments 5 · photo 2"],
])("most work of %j: %s", (doneKinds, text) => {
  expect(mostWork({ doneKinds }, { payment: "Payments" })).toBe(text);
});

test.each([
  [0, "1 min ago"],
  [59.4 * MINUTE_MS, "59 min ago"],
  [59.6 * MINUTE_MS, "1 h ago"],
  [23.4 * HOUR_MS, "23 h ago"],
  [23.5 * HOUR_MS, "Yesterday"],
  [36 * HOUR_MS, "2 days ago"],
])("%i ms ago was %s", (age, text) => {
  const now = Date.now();
  expect(lastOnline(now - age, now)).toBe(text);
  expect(lastOnline(0, now)).toBe("Never");
});
