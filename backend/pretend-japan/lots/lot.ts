import { MINUTE_MS } from "../../../src/lib/time";
import { bidIncrement } from "../../../src/pricing/bid-pricing";
import type { Lot as PageLot } from "../../japan/item";
import { LOT_SERIES, type LotSeries } from "./series";

/** A lot at a given time. All values are computed from the clock; nothing is stored. */
export type Lot = PageLot & { series: LotSeries };

const EXTENSION_MS = 8 * MINUTE_MS;
const LAST_MINUTES_MS = 10 * MINUTE_MS;

const ID_START = { "yahoo-auctions": "k1", mercari: "m90" };

const lotId = (place: number, round: number): string =>
  `${ID_START[LOT_SERIES[place]?.source ?? "mercari"]}${String(place).padStart(2, "0")}${String(round).padStart(7, "0")}`;

/** Half of the bids are placed in the last minutes. */
function bidTime(number: number, all: number, begin: number, end: number): number {
  const turn = Math.max(begin, end - LAST_MINUTES_MS);
  const early = Math.ceil(all / 2);
  return number <= early
    ? begin + ((turn - begin) * number) / (early + 1)
    : turn + ((end - turn) * (number - early)) / (all - early + 1);
}

function bidsUntil(now: number, series: LotSeries, round: number, begin: number, end: number) {
  const bids: Lot["bids"] = [];
  let priceJpy = series.startJpy;
  for (let number = 1; number <= series.bids; number++) {
    const atMs = Math.round(bidTime(number, series.bids, begin, end));
    if (atMs > now) break;
    bids.push({ priceJpy, atMs });
    priceJpy += bidIncrement(priceJpy) * (1 + ((round + number * number) % 3));
  }
  return bids;
}

const periodOf = ({ lastsMs, isExtended }: LotSeries): number =>
  lastsMs + (isExtended ? EXTENSION_MS : 0);

/** Staggers the lots so that no two end together. */
const delayOf = (place: number): number => place * 17 * MINUTE_MS;

function lotAt(place: number, round: number, now: number): Lot | null {
  const series = LOT_SERIES[place];
  if (!series) return null;
  const period = periodOf(series);
  const begin = round * period + delayOf(place);
  if (begin > now) return null;
  const end = begin + period;
  const planned = begin + series.lastsMs;
  const bids = bidsUntil(now, series, round, begin, end);
  return {
    id: lotId(place, round),
    series,
    priceJpy: bids.at(-1)?.priceJpy ?? series.startJpy,
    bidCount: bids.length,
    bids,
    endsAtMs: now < planned - MINUTE_MS ? planned : end,
    open: now < end,
  };
}

const runningRound = (place: number, now: number): number => {
  const series = LOT_SERIES[place];
  return series ? Math.floor((now - delayOf(place)) / periodOf(series)) : 0;
};

/**
 * Finds a lot by its id. An id that ends with seven zeros means the currently running lot of its
 * series.
 */
export function findLot(id: string, now: number): Lot | null {
  const [, , place, round] = /^(k1|m90)(\d\d)(\d{7})$/.exec(id) ?? [];
  const lot = lotAt(Number(place), Number(round) || runningRound(Number(place), now), now);
  // The prefix of the id depends on the auction site.
  return lot?.id.startsWith(id.slice(0, -7)) ? lot : null;
}

/** The lot of the same series that ended before this one began. */
export const previousLot = ({ id }: Lot, now: number): Lot | null =>
  findLot(id.slice(0, -7) + String(Number(id.slice(-7)) - 1).padStart(7, "0"), now);

/** All lots that are open for bids, ending soonest first. */
export const runningLots = (now: number): Lot[] =>
  LOT_SERIES.flatMap((_series, place) => lotAt(place, runningRound(place, now), now) ?? []).sort(
    (a, b) => a.endsAtMs - b.endsAtMs,
  );
