/*
 * Checks the counting, filtering, searching and sorting of requests on one shared list of seven,
 * against a fixed present moment so that their ages are exact. Several ages sit right on the edge
 * of a time rule, so moving one changes what more than one test expects.
 */
import { describe, expect, it, test } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../lib/time";
import { type ProxyRequest, toProxyRequest } from "./request";
import {
  countRequests,
  findProxyRequests,
  type RequestFilter,
  type RequestSort,
  sortRequests,
} from "./request-desk";

const now = Date.UTC(2026, 5, 3, 12);

const request = (id: string, status: string, agoMs: number, more: object = {}): ProxyRequest => {
  const time = now - agoMs;
  const data = { status, createdAt: time, updatedAt: time, quantity: 1, ...more };
  return toProxyRequest({ id, data: () => data });
};

/**
 * "almost" is one minute short of 12 hours and "late" is exactly 12 hours old, which already
 * counts. "bought" is exactly 7 days old, the last moment that still falls in the week.
 */
const requests = [
  request("fresh", "pending_review", HOUR_MS, { buyerPhone: "+880 1712-345678" }),
  request("almost", "pending_review", 12 * HOUR_MS - MINUTE_MS, { staffSeenAt: now, jpyPrice: 9 }),
  request("late", "clarification_requested", 12 * HOUR_MS, { productTitle: "Film Camera" }),
  request("asked", "clarification_requested", 3 * DAY_MS, { jpyPrice: 5, quantity: 2 }),
  request("quoted", "quoted", 5 * DAY_MS),
  request("bought", "accepted", 7 * DAY_MS),
  request("long ago", "accepted", 8 * DAY_MS),
];

const none = new Set<string>();
const shown = (filter: RequestFilter, search = "", held: ReadonlySet<string> = none) =>
  findProxyRequests(requests, { filter, search, now, held }).map(({ id }) => id);

it("counts what is new, late and lately bought over all requests", () => {
  expect(countRequests(requests, now)).toMatchObject({
    all: 7,
    new: 3,
    late: 2,
    acceptedWeek: 1,
    accepted: 2,
    pending_review: 2,
    declined: 0,
  });
});

test.each<[RequestFilter, string[]]>([
  ["new", ["fresh", "late", "asked"]],
  ["late", ["late", "asked"]],
  ["accepted", ["bought", "long ago"]],
  ["declined", []],
])("the tab %s shows %j", (filter, ids) => {
  expect(shown(filter)).toEqual(ids);
});

it("keeps on a tab what staff are working on, unless something else is searched", () => {
  const held = new Set(["quoted"]);
  // A quoted request isn't late, so only the held set keeps it here. Holding overrides the tab but
  // not the search, which is why "camera" drops it.
  expect(shown("late", "", held)).toEqual(["late", "asked", "quoted"]);
  expect(shown("late", "camera", held)).toEqual(["late"]);
});

describe("a search", () => {
  // The phone number is matched by its digits, so "0171-2 34" and Bengali digits both reach +880
  // 1712-345678. The digits 171 occur in it too, yet find nothing.
  it.each([
    [" CAMERA ", ["late"]],
    ["0171-2 34", ["fresh"]],
    ["০১৭১২", ["fresh"]],
    ["171", []],
  ])("for %j finds %j", (search, ids) => {
    expect(shown("all", search)).toEqual(ids);
  });
});

// By price, 5 yen × 2 pieces = 10 comes before 9 × 1.
test.each<[RequestSort, string[]]>([
  ["newest", ["fresh", "almost", "late"]],
  ["oldest", ["long ago", "bought", "quoted"]],
  ["waiting", ["asked", "late", "almost", "fresh", "quoted"]],
  ["price", ["asked", "almost"]],
])("in the order %s, %j come first", (sort, ids) => {
  const sorted = sortRequests(requests, sort).map(({ id }) => id);
  expect(sorted.slice(0, ids.length)).toEqual(ids);
});
