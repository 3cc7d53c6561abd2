/*
 * Checks the filters, search, sorting, counts and rivals of the staff's bid list against one fixed
 * set of requests. Times are offsets from a fixed `now`, so results don't depend on the day the
 * tests run. The names of the requests tell what each one stands for.
 */
import { expect, it, test } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../lib/time";
import { type BidFilter, type BidSort, countBids, findBidRequests, rivalsOf } from "./bid-desk";
import { type BidRequest, parseBidRequest } from "./bid-request";

const now = Date.UTC(2026, 5, 3, 12);

const bid = (id: string, status: string, endsInMs: number, more: object = {}): BidRequest =>
  parseBidRequest(id, {
    status,
    endsAtMs: now + endsInMs,
    createdAt: now - DAY_MS,
    staffSeenAt: now,
    ...more,
  });

/**
 * An undefined staffSeenAt overrides the one set by the helper. `placed` is unseen too, yet the
 * filter `new` must leave it out.
 */
const requests = [
  bid("later", "active", 2 * HOUR_MS, { buyerPhone: "+880 1712-345678", maxBidJpy: 9 }),
  bid("soon", "active", HOUR_MS, { staffSeenAt: undefined }),
  bid("placed", "bid_placed", 5 * MINUTE_MS, { staffSeenAt: undefined }),
  bid("unpaid", "awaiting_deposit", 10 * MINUTE_MS, { title: "Film Camera", maxBidJpy: 10 }),
  bid("owed", "lost", -HOUR_MS, { refundDue: true, staffSeenAt: undefined }),
  bid("lost", "lost", -MINUTE_MS),
  bid("won", "won", -7 * DAY_MS, { history: [{ at: now - 7 * DAY_MS }], createdAt: 1 }),
  bid("won long ago", "won", -8 * DAY_MS, { createdAt: now - 8 * DAY_MS }),
];

const shown = (filter: BidFilter, search = "", sort: BidSort = "ending") =>
  findBidRequests(requests, { filter, sort, search, now, held: new Set() }).map(({ id }) => id);

// `soon` ends exactly one hour from now, so it also checks that the limit of that filter is
// inclusive.
test.each<[BidFilter, string[]]>([
  ["open", ["placed", "unpaid", "soon", "later", "owed"]],
  ["new", ["soon", "owed"]],
  ["tobid", ["soon", "later"]],
  ["soon", ["placed", "soon"]],
  ["refund", ["owed"]],
  ["finished", ["lost"]],
  ["won", ["won", "won long ago"]],
])("the filter %s shows %j, what ends soonest first", (filter, ids) => {
  expect(shown(filter)).toEqual(ids);
});

// `won` was last active exactly 7 days ago and still counts as late news; its createdAt of 1 shows
// that the history decides, not the creation.
it("counts what was won lately apart from all that was won", () => {
  expect(countBids(requests, now)).toMatchObject({ wonLately: 1, won: 2, all: 8, new: 2 });
});

// Three digits find nothing although the phone number contains them; four do, with a dash or in
// Bengali digits.
test.each([
  ["CAMERA", ["unpaid"]],
  ["12-34", ["later"]],
  ["123", []],
  ["১২৩৪৫", ["later"]],
])("the search %j finds %j", (search, ids) => {
  expect(shown("all", search)).toEqual(ids);
});

it("names who else wants a lot, unless customers bid against each other on it", () => {
  // Wishes share one lot and source unless `more` changes that.
  const wish = (id: string, status: string, more: object = {}) =>
    bid(id, status, HOUR_MS, { lotId: "lens", buyerName: id, maxBidJpy: 9_000, ...more });
  const rivals = rivalsOf([
    ...[wish("Mina", "active"), wish("Rafi", "won"), wish("Tuli", "awaiting_deposit")],
    ...[wish("Joy", "active", { source: "mercari" }), wish("Nila", "active", { lotId: "cup" })],
    ...[wish("Asif", "active", { liveLotKey: "k" }), wish("Babu", "active", { liveLotKey: "k" })],
  ]);
  // A request without rivals has an empty text in the map, which the filter drops.
  expect([...rivals].filter(([, names]) => names)).toEqual([
    ["Mina", "Rafi (¥9,000)"],
    ["Rafi", "Mina (¥9,000)"],
  ]);
});

it("puts the highest maximum first", () => {
  expect(shown("open", "", "max").slice(0, 2)).toEqual(["unpaid", "later"]);
});

it("keeps what staff work on, and what a notice leads to however long the list is", () => {
  const held = new Set(["lost"]);
  const choice = { sort: "ending", search: "", now } as const;
  expect(findBidRequests(requests, { ...choice, filter: "refund", held })).toHaveLength(2);

  // Request "0" ends exactly now, so it counts as ended and sorts behind the 304 running ones. It
  // follows the first 300 only because it is held.
  const many = Array.from({ length: 305 }, (_, at) => bid(`${at}`, "active", at));
  const list = findBidRequests(many, { ...choice, filter: "all", held: new Set("0") });
  expect(list).toHaveLength(301);
  expect(list.at(-1)?.id).toBe("0");
});
