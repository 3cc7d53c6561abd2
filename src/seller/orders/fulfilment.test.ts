/*
 * Checks the ship-by countdown and the place of each status in the seller's work. Both tables
 * build orders with `paid`, whose fixed payment time makes the expected durations exact.
 */
import { expect, test } from "vitest";
import { toOrder } from "../../order/order";
import { fulfilmentStepIndex, sellerOrderTab, shipByCountdown } from "./fulfilment";

const DAY = 86_400_000;
/** A Sunday morning in Dhaka. */
const PAID_AT = Date.parse("2027-01-03T10:00:00+06:00");
/**
 * The end of Monday, the day after the payment.
 */
const DUE = Date.parse("2027-01-04T23:59:59+06:00");

/**
 * A `createdAt` of 1 lies in 1970, so a deadline wrongly counted from it would show up as late.
 */
const paid = (fields: Record<string, unknown> = {}) =>
  toOrder("o1", { status: "confirmed", paymentConfirmedAt: PAID_AT, createdAt: 1, ...fields });

/**
 * The second entry lies in 1970, so using it would make the order late.
 */
const confirmedIn = {
  paymentConfirmedAt: 0,
  fulfillmentHistory: [
    { newStatus: "confirmed", at: PAID_AT },
    { newStatus: "confirmed", at: 99 * DAY },
  ],
};

/**
 * Friday is skipped, so the deadline is the end of Saturday.
 */
const onThursday = { paymentConfirmedAt: PAID_AT + 4 * DAY };
/**
 * The longer number counts: 7 days from Sunday, which is 6 days after DUE.
 */
const lot = { kind: "auction", shipDays: "3-7" };

// Minutes are rounded but the level isn't: 23h 59m 40s reads "1d 0h" and is still "soon". Half a
// minute late rounds up to "1m".
test.each<[string, Record<string, unknown>, now: number, level: string, text: string]>([
  ["until the end of the next day", {}, PAID_AT, "ok", "1d 14h left to ship"],
  ["nearly a day", {}, DUE - DAY + 20_000, "soon", "1d 0h left to ship"],
  ["59 minutes", {}, DUE - 59 * 60_000, "soon", "59m left to ship"],
  ["the last moment", {}, DUE, "soon", "0m left to ship"],
  ["half a minute later", {}, DUE + 30_000, "late", "Late by 1m — ship today"],
  ["no courier works on Fridays", onThursday, DUE + 4 * DAY, "ok", "1d 0h left to ship"],
  ["a history alone tells of the payment", confirmedIn, DUE, "soon", "0m left to ship"],
  ["nothing does", { paymentConfirmedAt: 0, createdAt: PAID_AT }, DUE, "soon", "0m left to ship"],
  ["a lot has its own days", lot, DUE, "ok", "6d 0h left to ship"],
  ["a lot from before they were stored", { kind: "auction" }, DUE, "ok", "2d 0h left to ship"],
])("counts the time to ship: %s", (_when, fields, now, level, text) => {
  expect(shipByCountdown(paid(fields), now)).toMatchObject({ level, text: { en: text } });
});

// "constructor" is a property of every plain object, so it checks that an unknown status doesn't
// find one by accident. It falls back to "done" as a tab, yet to -1 as a step.
test.each([
  ["awaiting_shurjopay", "unpaid", -1, false],
  ["confirmed", "pack", 1, true],
  ["ready_to_ship", "ship", 2, true],
  ["in_transit", "transit", 3, false],
  ["completed", "done", 5, false],
  ["refunded", "closed", -1, false],
  ["constructor", "done", -1, false],
])("%s stands under %s, with %i steps done", (status, tab, steps, isToShip) => {
  const order = paid({ status });
  expect(sellerOrderTab(order)).toBe(tab);
  expect(fulfilmentStepIndex(order)).toBe(steps);
  expect(shipByCountdown(order, DUE + DAY) !== null).toBe(isToShip);
});
