/*
 * Checks how `migrate` resumes after a failure, and that the real list's ids are unique and
 * sorted.
 */
import { expect, test } from "vitest";
import { migrate, migrations } from "./migrations";
import { openShop } from "./testing/shop";

test("each migration runs once, in order, and again when it was cut off", () => {
  const { store } = openShop();
  const ran: string[] = [];
  const first = { id: "1-first", run: () => void ran.push("first") };
  const second = {
    id: "2-second",
    // The first attempt throws with two entries in `ran`; the second makes three and passes.
    run: () => {
      ran.push("second");
      if (ran.length < 3) throw new Error("The power is out.");
    },
  };
  expect(() => migrate(store, [first, second])).toThrow("power");
  expect(migrate(store, [first, second])).toEqual(["2-second"]);
  expect(migrate(store, [first, second])).toEqual([]);
  expect(ran).toEqual(["first", "second", "second"]);
});

test("no two migrations share an id, and their order is that of their numbers", () => {
  const ids = migrations.map(({ id }) => id);
  // `sort` compares text, so numbers need their leading zeros: "10" would come before "9".
  expect(ids).toEqual([...new Set(ids)].sort());
});
