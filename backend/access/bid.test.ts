/*
 * Checks who may read bid requests and lots, and that browsers can't change what a bid costs or
 * how it ends. The stored requests differ only in status and in whether a refund is due, so each
 * refused deletion has one clear cause. Every write in the table must be refused.
 */
import { expect, test } from "vitest";
import { type Plain, Time } from "../platform/values";
import { accessTo, PEOPLE, PEOPLE_RECORDS } from "../testing/access";

const { self: mina = null, other: rafi = null, manager = null } = PEOPLE;

const bid = (fields: Plain): Plain => ({ buyerId: "mina", maxBidJpy: 9_000, ...fields });

/**
 * `owed` and `lost` have the same status and differ only in the refund, which alone must keep
 * `owed` from being deleted.
 */
const BIDS: Record<string, Plain> = {
  "v4BidRequests/active": bid({ status: "active" }),
  "v4BidRequests/owed": bid({ status: "lost", refundDue: true }),
  "v4BidRequests/lost": bid({ status: "lost", refundDue: false }),
};

const { mayRead, mayList, mayWrite } = accessTo({
  ...PEOPLE_RECORDS,
  ...BIDS,
  "zemBidLots/live": { status: "live" },
  "zemBidLots/hidden": { status: "hidden" },
});

test("only the customer and staff can read a maximum bid", () => {
  expect(mayRead(mina, "v4BidRequests/active")).toBe(true);
  expect(mayRead(rafi, "v4BidRequests/active")).toBe(false);
  expect(mayList(mina, "v4BidRequests", ["buyerId", "==", "mina"])).toBe(true);
  // The filter is the one mina uses, but it names somebody other than the caller.
  expect(mayList(rafi, "v4BidRequests", ["buyerId", "==", "mina"])).toBe(false);
  expect(mayList(manager, "v4BidRequests")).toBe(true);
});

test("only staff can read hidden lots", () => {
  expect(mayRead(null, "zemBidLots/live")).toBe(true);
  expect(mayRead(mina, "zemBidLots/hidden")).toBe(false);
  // Every status asked for must be a public one. Without a filter the list could include hidden
  // lots, so it is refused.
  expect(mayList(null, "zemBidLots", ["status", "in", ["live", "closed", "ended"]])).toBe(true);
  expect(mayList(null, "zemBidLots")).toBe(false);
});

/**
 * Keeps the stored fields and replaces the given ones, so each write changes one value.
 */
const change = (path: string, fields: Plain) => ({ [path]: { ...BIDS[path], ...fields } });

// A write of `null` deletes the record. Staff may set `staffSeenAt`, so that case fails only
// because its time lies in the year 2255.
test.each([
  ["raise a maximum past the deposit", mina, change("v4BidRequests/active", { maxBidJpy: 90_000 })],
  ["move a bid on", manager, change("v4BidRequests/active", { status: "won" })],
  [
    "look into the future",
    manager,
    change("v4BidRequests/active", { staffSeenAt: new Time(9e12) }),
  ],
  ["delete a bid that runs", manager, { "v4BidRequests/active": null }],
  ["delete a debt", manager, { "v4BidRequests/owed": null }],
  ["delete one's own bid", mina, { "v4BidRequests/lost": null }],
])("nobody may %s", (_what, who, writes) => {
  expect(mayWrite(who, writes)).toBe(false);
});
