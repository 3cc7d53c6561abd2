/*
 * Plays a simulated shop for eight seeds and checks that the orders still marked open give staff
 * the same work lists and seller balances as all stored orders do. Each run takes its steps, moves
 * the clock on and compares both sets. At the end the backfill must leave the stored orders as
 * they were.
 */
import { afterEach, expect, test, vi } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { missedPayments } from "../../../src/order/late-report";
import { type Order, toOrder } from "../../../src/order/order";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { ordersToRefund } from "../../../src/order/refunds-due";
import { isOwedYen } from "../../../src/order/seller-money";
import { isAt, ORDER_STATUSES_ON_THE_WAY, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { PAYOUT } from "../../../src/seller/payout";
import { sellerBalances } from "../../../src/seller/seller-balance";
import { openSimulation } from "../../testing/simulation/simulation";
import { backfillOpenUntil } from "./open-until";
import { ORDERS, openOrders } from "./stored-orders";

afterEach(() => vi.useRealTimers());

const UNDER_WAY = [...UNPAID_ORDER_STATUSES, ...ORDER_STATUSES_ON_THE_WAY];

const SEEDS = Array.from({ length: 8 }, (_, at) => at);
let finished = 0;

test.each(SEEDS)("staff find all their work among the open orders: %i", async (seed) => {
  const days = openSimulation(seed);
  const { store } = days.shop;
  const readAll = () => store.find({ collection: ORDERS });
  for (let step = 0; step < 400; step++) await days.goOn();
  days.end();
  // Moves past the open time of some orders, so that the open list can be shorter than the stored
  // one.
  vi.setSystemTime(Date.now() + 2 * DAY_MS);

  const stored = readAll();
  const payouts = store.find({ collection: "v4Payouts" }).map(({ data }) => PAYOUT(data));
  const work = (orders: readonly Order[]) => ({
    underWay: orders.filter((order) => isAt(UNDER_WAY, order)),
    unpaid: orders.filter(awaitsMoney),
    refunds: ordersToRefund(orders),
    missed: missedPayments(orders),
    yen: orders.filter(isOwedYen),
  });
  // A missing time becomes NaN and fails the comparison, so such an order counts as finished.
  const open = stored.filter(({ data }) => Number(data.openUntilMs) > Date.now());
  const read = (rows: typeof stored) => rows.map(({ id, data }) => toOrder(id, data));
  finished += stored.length - open.length;
  expect(work(read(open))).toEqual(work(read(stored)));
  expect(sellerBalances(openOrders(store, Date.now()), payouts)).toEqual(
    sellerBalances(read(stored), payouts),
  );

  backfillOpenUntil(store);
  expect(readAll()).toEqual(stored);
  // The count adds up over the seeds. If it stayed at zero, every comparison above would have set
  // a list against itself.
  if (seed === SEEDS.at(-1)) expect(finished).toBeGreaterThan(0);
  days.close();
});
