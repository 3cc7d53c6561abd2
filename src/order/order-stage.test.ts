/*
 * Checks the texts that a buyer reads about an order's state, and the steps of its timeline.
 * Orders are built from a few stored fields, and the current time is passed in as a fixed moment
 * in December 2026, so the expected dates don't depend on the day of the run. The last tests tie
 * the timeline to the list of statuses.
 */
import { expect, it, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { toOrder } from "./order";
import { shopOrderStatus } from "./order-stage";
import { orderTimeline, shopOrderTimeline } from "./order-timeline";
import { PAID_ORDER_STATUSES } from "./status";

const at = (time: string) => Date.parse(`2026-12-${time}`);
/**
 * The kind comes first so that a test can replace it, as the last one does with "proxy".
 */
const order = (fields: object) => toOrder("o1", { kind: "shop", ...fields });
const step = (newStatus: string, time: number) => ({ newStatus, at: time });

const unpaid = { status: "awaiting_bkash_confirmation" };

// "constructor" is a property that plain objects inherit, so it must not be found as a cancel
// reason. The step at 18:30Z on the 15th falls at 00:30 on the 16th in Dhaka. A refunded cod order
// counts as paid only if refundedBdt is above 0, which separates "Refunded" from "Not delivered".
test.each<[object, tone: string, headline: string, detail: RegExp]>([
  [unpaid, "pay", "Waiting for payment", /^Pay with bKash/],
  [{ ...unpaid, bkashTrxId: "9AF3XYZ123" }, "wait", "Checking your payment", /matching/],
  [{ ...unpaid, paymentMethod: "cod" }, "wait", "Confirming your order", /call you/],
  [{ status: "cancelled", cancelReason: "cod_declined" }, "ended", "Cancelled", /no longer want/],
  [{ status: "cancelled", cancelReason: "constructor" }, "ended", "Cancelled", /was cancelled\.$/],
  [{ status: "refunded" }, "ended", "Refunded", /returned/],
  [{ status: "refunded", paymentMethod: "cod" }, "ended", "Not delivered", /paid nothing/],
  [
    { status: "refunded", paymentMethod: "cod", refundedBdt: 900, totalBdt: 900 },
    "ended",
    "Refunded",
    /returned/,
  ],
  [
    { status: "completed", fulfillmentHistory: [step("completed", at("15T18:30Z"))] },
    "done",
    "Delivered Wed, 16 Dec",
    /handed to you/,
  ],
  [{ status: "delivered" }, "done", "Delivered", /handed to you/],
  // A Thursday in Dhaka; nobody delivers on Fridays.
  [
    { status: "shipped", paymentConfirmedAt: at("17T06:00Z"), tracking: { carrierName: "Zem" } },
    "shipped",
    "Arriving Sun, 20 Dec – Mon, 21 Dec",
    /^Shipped with Zem\.$/,
  ],
])("%o reads %s: “%s”", (fields, tone, headline, detail) => {
  const stage = shopOrderStatus(order(fields), at("18T06:00Z"));
  expect([stage.tone, inEnglish(stage.headline)]).toEqual([tone, headline]);
  expect(inEnglish(stage.detail)).toMatch(detail);
});

// The dates stay up to and including 12:00Z on the 22nd and are gone a minute later, which pins
// the limit of one day after the latest arrival.
it("names the days of arrival until the day after the last of them", () => {
  const paid = order({ status: "processing", paymentConfirmedAt: at("17T06:00Z") });
  const headlineAt = (time: string) => shopOrderStatus(paid, at(time)).headline;
  expect(headlineAt("22T12:00Z")).toEqual({
    en: "Arriving Sun, 20 Dec – Mon, 21 Dec",
    bn: "ডেলিভারি: রবি, ২০ ডিসে – সোম, ২১ ডিসে",
  });
  expect(headlineAt("22T12:01Z")).toMatchObject({ en: "Arriving soon" });
});

it("tells the time of each step that is done", () => {
  // The history says 4 for shipped and the tracking says 5; the timeline is expected to prefer the
  // tracking.
  const history = [step("confirmed", 2), step("ready_to_ship", 3), step("shipped", 4)];
  const fields = { createdAt: 1, fulfillmentHistory: history, tracking: { shippedAt: 5 } };
  const timesOf = (status: string) =>
    shopOrderTimeline(order({ ...fields, status })).map(({ atMs }) => atMs);
  const currentOf = (status: string) =>
    shopOrderTimeline(order({ ...fields, status })).find(({ current }) => current)?.key;

  expect(timesOf("shipped")).toEqual([1, 2, 3, 5, 0, 0]);
  // The history still holds later steps, but an unpaid order shows no times for them.
  expect(timesOf("awaiting_shurjopay")).toEqual([1, 0, 0, 0, 0, 0]);
  expect(["awaiting_shurjopay", "processing", "completed"].map(currentOf)).toEqual([
    "ordered",
    "confirmed",
    "delivered",
  ]);
});

// The silent statuses add no step of their own: for a shop order, processing still shows the step
// of confirmed, and completed that of delivered.
test.each([
  ["shop", ["processing", "completed"]],
  ["proxy", ["completed"]],
])("shows the buyer of a %s order a step for each status but %j", (kind, silent) => {
  // Relies on PAID_ORDER_STATUSES being listed in the order that a parcel goes through them.
  const way = ["awaiting_shurjopay", ...PAID_ORDER_STATUSES];
  const steps = way.map(
    (status) => orderTimeline(order({ kind, status })).findLast(({ done }) => done)?.key,
  );
  // A status is silent if its last finished step is the same as that of the status before it. The
  // first has none before it and is left out.
  expect(way.filter((_status, at) => at > 0 && steps[at] === steps[at - 1])).toEqual(silent);
});
