/*
 * Follows computed lots through time: enough of them run at any tested moment, bids rise properly,
 * some ends move once, and a new round follows an ended one. Since a lot depends only on its id
 * and the time, the tests ask for the same id at several times instead of waiting.
 */
import { expect, it } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import { bidIncrement } from "../../../src/pricing/bid-pricing";
import { findLot, type Lot, runningLots } from "./lot";

const NOW = Date.UTC(2027, 0, 1, 6);

/** The same lot at several times, from now until it has ended. */
function lifeOf({ id, endsAtMs }: Lot, step: number): Lot[] {
  // Ten minutes past the announced end cover the eight of an extension. For a lot that ends in two
  // hours, steps of 10 seconds give 780 moments, plus the one at the start.
  const moments = Math.ceil((endsAtMs + 10 * MINUTE_MS - NOW) / step);
  return Array.from({ length: moments + 1 }, (_, at) => findLot(id, NOW + at * step)).filter(
    (lot) => lot !== null,
  );
}

// The later starts show that lots keep coming and that the mix of short and long ones doesn't run
// dry.
it.each([0, 11 * HOUR_MS, 400 * DAY_MS])(
  "always has lots that end soon and late, %i ms on",
  (on) => {
    const now = NOW + on;
    const left = runningLots(now).map(({ endsAtMs }) => endsAtMs - now);
    expect(left.length).toBeGreaterThanOrEqual(20);
    expect(Math.min(...left)).toBeGreaterThan(0);
    expect(left.filter((ms) => ms < HOUR_MS).length).toBeGreaterThanOrEqual(2);
    expect(left.filter((ms) => ms > HOUR_MS && ms < DAY_MS).length).toBeGreaterThanOrEqual(5);
    expect(left.filter((ms) => ms > DAY_MS).length).toBeGreaterThanOrEqual(3);
  },
);

it("raises prices by valid steps, and stays below the buy-it-now price", () => {
  for (const day of [0, 1, 2, 5, 9, 30]) {
    for (const running of runningLots(NOW + day * DAY_MS)) {
      // The id contains the round, so it still finds this lot after its end. An hour is longer
      // than an extension, so the lot is closed and all bids are in.
      const lot = findLot(running.id, running.endsAtMs + HOUR_MS);
      expect(lot?.open).toBe(false);
      expect(lot?.bids.length).toBe(running.series.bids);
      for (const [at, { priceJpy, atMs }] of lot?.bids.entries() ?? []) {
        const before = lot?.bids[at - 1];
        // The first bid has none before it to compare with.
        if (!before) continue;
        const raise = priceJpy - before.priceJpy;
        expect(raise).toBeGreaterThanOrEqual(bidIncrement(before.priceJpy));
        expect(atMs).toBeGreaterThan(before.atMs);
      }
      expect(lot?.priceJpy).toBeLessThan(running.series.buyNowJpy ?? Number.POSITIVE_INFINITY);
    }
  }
});

it("extends some lots once near the end", () => {
  // More than an hour before the end, the lot still announces its planned end. The later end
  // appears only in the last minute before that, so both ends fall into the life below.
  const lot = runningLots(NOW).find(
    ({ series, endsAtMs }) => series.isExtended && endsAtMs > NOW + HOUR_MS,
  );
  if (!lot) throw new Error("No lot is extended");
  const life = lifeOf(lot, 10 * SECOND_MS);
  const ends = [...new Set(life.map(({ endsAtMs }) => endsAtMs))];
  expect(ends).toHaveLength(2);
  expect((ends[1] ?? 0) - (ends[0] ?? 0)).toBe(8 * MINUTE_MS);
  // A bid later than the first end, on a lot still open, proves that bidding really went on.
  expect(life.some(({ open, bids }) => open && (bids.at(-1)?.atMs ?? 0) > (ends[0] ?? 0))).toBe(
    true,
  );
  expect(life.at(-1)?.open).toBe(false);
});

it("starts a new lot when one has ended", () => {
  const [first] = runningLots(NOW);
  if (!first) throw new Error("Nothing runs");
  // The last seven digits are the round; zeros ask for whichever round is running.
  const standing = `${first.id.slice(0, -7)}0000000`;
  expect(findLot(standing, NOW)?.id).toBe(first.id);
  // Nine minutes outlast the extension of eight, so the next round has begun even if the first lot
  // was extended.
  const next = findLot(standing, first.endsAtMs + 9 * MINUTE_MS);
  expect(next).toMatchObject({ open: true, series: first.series });
  expect(next?.id).not.toBe(first.id);
  // Future lots don't exist yet.
  expect(findLot(next?.id ?? "", NOW)).toBeNull();
});
