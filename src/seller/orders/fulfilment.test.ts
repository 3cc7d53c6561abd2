import { expect, test } from "vitest";
import { toOrder } from "../../order/order";
import { fulfilmentStepIndex, sellerOrderTab, shipByCountdown } from "./fulfilment";

const DAY = 86_400_000;
const PAID_AT = 10 * DAY;
const DUE = PAID_AT + 3 * DAY;

const paid = (fields: Record<string, unknown> = {}) =>
  toOrder("o1", { status: "confirmed", paymentConfirmedAt: PAID_AT, createdAt: 1, ...fields });

const confirmedIn = {
  paymentConfirmedAt: 0,
  fulfillmentHistory: [
    { newStatus: "confirmed", at: PAID_AT },
    { newStatus: "confirmed", at: 99 * DAY },
  ],
};

test.each<[string, Record<string, unknown>, now: number, level: string, text: string]>([
  ["three days are left", {}, PAID_AT, "ok", "3d 0h left to ship"],
  ["a minute more than a day", {}, DUE - DAY - 60_000, "ok", "1d 0h left to ship"],
  ["nearly a day", {}, DUE - DAY + 20_000, "soon", "1d 0h left to ship"],
  ["59 minutes", {}, DUE - 59 * 60_000, "soon", "59m left to ship"],
  ["the last moment", {}, DUE, "soon", "0m left to ship"],
  ["half a minute later", {}, DUE + 30_000, "late", "Late by 1m — ship today"],
  ["a history alone tells of the payment", confirmedIn, DUE, "soon", "0m left to ship"],
  ["nothing does", { paymentConfirmedAt: 0 }, 1 + 3 * DAY, "soon", "0m left to ship"],
  ["the office in Japan waits for it", { japanSale: {} }, DUE, "ok", "5d 0h left to ship"],
])("counts the time to ship: %s", (_when, fields, now, level, text) => {
  expect(shipByCountdown(paid(fields), now)).toEqual({ level, text });
});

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
