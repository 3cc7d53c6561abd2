/*
 * Checks how orders are sorted into the Bangladesh desk: which step they stand at, how long they
 * have waited, what is still to be collected and in what order they are listed. Orders are built
 * by a small factory relative to one fixed moment, and that same moment is handed to the grouping,
 * so the day counts don't depend on when the tests run.
 */
import { expect, it, test } from "vitest";
import { DAY_MS, HOUR_MS } from "../../../lib/time";
import { toOrder } from "../../../order/order";
import { BD_DESK_STEPS, bdDeskStep, groupBdDesk, groupByTraveler } from "./desk-steps";

const now = Date.parse("2026-11-20T08:00:00Z");

/** An order from Japan that reached its status some days ago. */
const parcel = (id: string, status: string, days: number, more: Record<string, unknown> = {}) => {
  // The age is turned into a history entry, which is where the time of reaching a status comes
  // from. The creation date stays 60 days back and must not affect the count.
  const at = now - days * DAY_MS;
  return toOrder(id, {
    kind: "proxy",
    status,
    totalBdt: 1_000,
    createdAt: now - 60 * DAY_MS,
    fulfillmentHistory: [{ newStatus: status, at }],
    ...more,
  });
};

const weighIn = (more = {}) => ({ chargedKg: 1, at: now - 2 * DAY_MS, outcome: "same", ...more });

/**
 * Puts one order through the whole grouping and tells where it came out, or null if no step took
 * it.
 */
function placeOf(order: ReturnType<typeof parcel>) {
  const desk = groupBdDesk([order], now);
  const key = BD_DESK_STEPS.find((step) => desk[step.key].length > 0)?.key;
  const row = key && desk[key][0];
  return row ? { key, days: row.days, isLate: row.isLate } : null;
}

// The cases sit on both sides of the limits. The weighed parcel has been processing for 9 days but
// counts 2, from its weigh-in. Seven days less an hour rounds down to 6, one short of the 7 that
// make a handover late. Delivered parcels drop out between 13 and 15 days.
it.each([
  ["not weighed yet", parcel("a", "processing", 9), null],
  [
    "weighed two days ago",
    parcel("a", "processing", 9, { weighIn: weighIn() }),
    { key: "pack", days: 2, isLate: false },
  ],
  [
    "packed a week ago",
    parcel("a", "ready_to_ship", 7),
    { key: "handover", days: 7, isLate: true },
  ],
  [
    "packed an hour less ago",
    parcel("a", "ready_to_ship", 7 - HOUR_MS / DAY_MS),
    { key: "handover", days: 6, isLate: false },
  ],
  ["of the shop", parcel("a", "shipped", 1, { kind: "shop" }), null],
  [
    "delivered 13 days ago",
    parcel("a", "delivered", 13),
    { key: "delivered", days: 13, isLate: false },
  ],
  ["delivered 15 days ago", parcel("a", "delivered", 15), null],
])("an order that is %s", (_what, order, place) => {
  expect(placeOf(order)).toEqual(place);
});

// The last step has no button and is left out. The index is that of the following step: "pack" at
// 0 leads to ready_to_ship, which must land at 1, "handover".
test.each(BD_DESK_STEPS.slice(0, -1).map(({ key, next }, at) => [key, next, at + 1] as const))(
  "the button of “%s” brings a parcel to the next step",
  (_key, next, at) => {
    expect(next && bdDeskStep(parcel("a", next.status, 0))).toBe(BD_DESK_STEPS[at]?.key);
  },
);

// The total is 1,000, so 400 paid leaves 600. A reported extra of 300 still counts as due, while
// without payment records the total itself is not asked for.
it.each([
  ["nothing without records of payments", {}, 0, 0],
  ["the rest of an advance", { paidBdt: 400 }, 600, 0],
  ["an extra that was only reported, too", { extraStatus: "reported" }, 300, 300],
  ["no extra that is paid", { extraStatus: "paid" }, 0, 0],
  ["no extra that is not charged", { extraStatus: "waived" }, 0, 0],
])("collects %s", (_what, { extraStatus, ...fields }: Record<string, unknown>, due, extra) => {
  const more = extraStatus
    ? { weighIn: weighIn({ outcome: "extra", amountBdt: 300, extraStatus }) }
    : {};
  const [row] = groupBdDesk([parcel("a", "in_transit", 1, { ...fields, ...more })], now).courier;
  expect(row).toMatchObject({ dueBdt: due, extraDueBdt: extra });
});

test("the longest waiting comes first, and the last delivered", () => {
  const orders = [1, 5, 3].flatMap((days) => [
    parcel(`s${days}`, "in_transit", days),
    parcel(`d${days}`, "delivered", days),
  ]);
  const { courier, delivered } = groupBdDesk(orders, now);
  expect(courier.map(({ id }) => id)).toEqual(["s5", "s3", "s1"]);
  expect(delivered.map(({ id }) => id)).toEqual(["d1", "d3", "d5"]);
});

test("one traveller's parcels stand together, however the name was typed", () => {
  const by = (carrierName: string) => ({ tracking: { carrierName }, weighIn: weighIn() });
  const { flying } = groupBdDesk(
    [
      parcel("a", "shipped", 1, by("Traveler: Karim")),
      parcel("b", "shipped", 2, by(" traveler: KARIM ")),
      parcel("c", "shipped", 3),
    ],
    now,
  );
  // The unnamed parcel has waited 3 days and leads. The other two share a name apart from case and
  // spaces; the older one, b, gives the group its spelling, and 1 kg each makes 2.
  expect(groupByTraveler(flying)).toMatchObject([
    { name: "Traveler not written", rows: [{ id: "c" }], kg: 0, days: 3 },
    { name: "traveler: KARIM", rows: [{ id: "b" }, { id: "a" }], kg: 2, days: 2 },
  ]);
});
