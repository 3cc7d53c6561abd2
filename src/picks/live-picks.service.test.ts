/*
 * Runs `useLivePicks` against a backend store filled with items in different states and compares
 * the resulting ids, which covers the query, the visibility filter, the order and the limit
 * together.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { Time } from "../../backend/platform/values";
import { DAY_MS } from "../lib/time";
import { useLivePicks } from "./live-picks";

const daysAgo = (days: number) => new Time(Date.now() - days * DAY_MS);

test("what can be had comes first, and what was sold a month ago is gone", async () => {
  const picks = {
    old: { addedAt: daysAgo(9) },
    new: { addedAt: daysAgo(1) },
    "sold lately": { status: "sold", addedAt: daysAgo(0), soldAt: daysAgo(29) },
    "sold long ago": { status: "sold", soldAt: daysAgo(30) },
    "not found any more": { status: "unavailable", addedAt: daysAgo(2), lastCheckedAt: daysAgo(3) },
    draft: { status: "draft" },
    hidden: { showOnWebsite: false },
  };
  backend.store.write((batch) => {
    for (const [id, fields] of Object.entries(picks)) {
      // An item's own fields come last so that they override the defaults, as `hidden` does with
      // `showOnWebsite`.
      batch.set(`dailyItems/${id}`, { active: true, showOnWebsite: true, ...fields });
    }
  });
  const { result, rerender } = renderHook(useLivePicks, { initialProps: 10 });
  expect(result.current.loading).toBe(true);
  await waitFor(() => expect(result.current.loading).toBe(false));
  const ids = () => result.current.rows.map(({ id }) => id);
  // "sold lately" was added today but follows "old" from nine days ago, because availability
  // counts before the date. Sold 29 days ago still shows; 30 days ago doesn't.
  expect(ids()).toEqual(["new", "old", "sold lately", "not found any more"]);
  rerender(3);
  expect(ids()).toEqual(["new", "old", "sold lately"]);
});
