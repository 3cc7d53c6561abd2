/*
 * Checks how URL parameters narrow and order the catalogue, with three stored lots turned into one
 * shared `lots` array. Results are compared as ids joined by spaces, so the sequence counts as
 * well as the selection. The stored values sit on the edges of the rules: a close at midnight,
 * prices equal to a bound, a tie in bids.
 */
import { expect, test } from "vitest";
import { MINUTE_MS } from "../lib/time";
import { toAuctionListing } from "./auction-listing";
import { filterLots, isSearch, SELLER_FILTERS } from "./lot-filters";
import { sortAuctionLots } from "./lot-order";

/** 6 pm in Bangladesh. */
const now = Date.parse("2026-01-05T12:00:00Z");
const midnight = Date.parse("2026-01-05T18:00:00Z");

const shipping = { payer: "seller", fromDistrict: "Dhaka", couriers: [], pickup: true };
/**
 * The pen has only `updatedAt`, which must stand in for a creation time if it is to lead in
 * `newest`. The camera closes 1 ms after midnight, so `today=1` leaves it out.
 */
const STORED = {
  camera: {
    title: "Rangefinder Camera",
    brand: "Kodama",
    category: "Electronics, AV & Cameras",
    subcategory: "Film Cameras",
    location: "Japan",
    condition: "Used",
    currentBidBdt: 9_000,
    bidCount: 4,
    closesAt: midnight + 1,
    createdAt: now - 3 * MINUTE_MS,
  },
  lamp: {
    title: "Paper lamp",
    category: "Home & Interior",
    location: "Bangladesh",
    condition: "Unused",
    currentBidBdt: 500,
    buyNowPriceBdt: 900,
    bidCount: 0,
    shipping,
    closesAt: midnight,
    createdAt: now - 2 * MINUTE_MS,
  },
  pen: {
    title: "Fountain pen for a camera bag",
    category: "Office & Business",
    location: "Bangladesh",
    condition: "Unused",
    currentBidBdt: 3_000,
    bidCount: 4,
    closesAt: now + MINUTE_MS,
    updatedAt: now - MINUTE_MS,
  },
};
const lots = Object.entries(STORED).map(([id, stored]) => toAuctionListing(id, stored));
const idsOf = (found: typeof lots) => found.map(({ id }) => id).join(" ");

// A bound of 0 or a word, and a switch other than "1", become empty in `filterValue` and filter
// nothing. Bounds include their own value: 500 to 3,000 keeps the lamp at 500 and the pen at
// 3,000.
test.each([
  ["", "camera lamp pen"],
  ["q=CAMERA", "camera pen"],
  ["q=camera kodama", "camera"],
  ["q=camera missing", ""],
  ["category=Home %26 Interior", "lamp"],
  ["sub=Film Cameras", "camera"],
  ["min=500&max=3000", "lamp pen"],
  ["min=0&max=0", "camera lamp pen"],
  ["min=cheap", "camera lamp pen"],
  ["min=3000&max=500", ""],
  ["cond=Some scratches or dirt", "camera"],
  ["buynow=1", "lamp"],
  ["buynow=yes", "camera lamp pen"],
  ["free=1", "lamp"],
  ["nobids=1", "lamp"],
  ["today=1", "lamp pen"],
  ["loc=bd", "lamp pen"],
  ["loc=jp", "camera"],
  ["watch=1", "pen"],
])("asked for %j, the catalogue finds %j", (query, ids) => {
  const watched = new Set(["pen"]);
  expect(idsOf(filterLots(lots, new URLSearchParams(query), { now, watched }))).toBe(ids);
});

test("a seller's page doesn't ask what it has no control for", () => {
  // `max` drops the camera at 9,000. If `loc` applied too, nothing would be left, as the camera is
  // the one lot in Japan.
  const address = new URLSearchParams("loc=jp&max=5000");
  expect(idsOf(filterLots(lots, address, { now }, SELLER_FILTERS))).toBe("lamp pen");
});

test.each([
  ["", false],
  ["q= &min=0&free=0&page=2", false],
  ["sort=ending", true],
  ["loc=anywhere", true],
  ["max=5", true],
  ["watch=1", true],
])("%j is a search: %j", (query, expected) => {
  expect(isSearch(new URLSearchParams(query))).toBe(expected);
});

// Camera and pen tie at 4 bids, so `bids` puts the pen first because it closes sooner.
test.each([
  ["ending", "pen lamp camera"],
  ["newest", "pen lamp camera"],
  ["price_asc", "lamp pen camera"],
  ["price_desc", "camera pen lamp"],
  ["bids", "pen camera lamp"],
  ["else", "camera lamp pen"],
])("sorted by %j, the lots stand %j", (order, ids) => {
  expect(idsOf(sortAuctionLots(lots, order))).toBe(ids);
});
