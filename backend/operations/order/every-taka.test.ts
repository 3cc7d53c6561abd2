/*
 * Plays random-looking but seeded days in a shop and then checks that no money got lost or was
 * counted twice. readRecords collects payments, order journals and wallet entries, and placesOf
 * adds up where each payment went. check compares these with the allocations, the bids' deposits
 * and the money in hand. The seeds share one set of taken steps, from which the last one tells
 * whether every step occurred.
 */
import { expect, test } from "vitest";
import { LEDGER_ENTRY, type LedgerType } from "../../../src/account/wallet-ledger";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { sumOf } from "../../../src/lib/numbers";
import { unallocatedBdt } from "../../../src/order/incoming-payment";
import { gainOf, orderJournal } from "../../../src/order/order-journal";
import { orderMoney } from "../../../src/order/order-money";
import { PAYMENT_TOLERANCE_BDT } from "../../../src/order/payment-verdict";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { openSimulation } from "../../testing/simulation/simulation";
import { allocatedBdt, findAllocations } from "./allocations";

type Days = ReturnType<typeof openSimulation>;

/** Movements between wallets and orders. */
const OF_ORDERS: readonly LedgerType[] = [
  "order_paid",
  "order_refund",
  "order_cancel_return",
  "weigh_in_credit",
  "bid_deposit_paid",
  "bid_deposit_refund",
];

/** All records about money. */
function readRecords({ shop: { store }, orders, payments }: Days) {
  // Read before the journals, because orderJournal needs the payments for each order.
  const arrived = payments();
  const journals = orders().map((order) => ({ order, ...orderJournal(order, { arrived }) }));
  const inWallets = ["mina", "rafi"]
    .flatMap((uid) => store.find({ collection: `v4Wallets/${uid}/ledger` }))
    .map(({ data }) => LEDGER_ENTRY(data))
    .filter(({ type }) => OF_ORDERS.some((own) => own === type));
  return { arrived, journals, inWalletsBdt: sumOf(inWallets, ({ amountBdt }) => amountBdt) };
}

type Records = ReturnType<typeof readRecords>;

/** Each payment is allocated to orders, sent back, or listed as unallocated. */
function placesOf({ arrived, journals }: Records) {
  const lines = journals.flatMap(({ moved }) => moved);
  return arrived.map((payment) => {
    // One payment may be split over several orders, so all journal lines that name its document
    // are added up.
    const named = lines.filter(({ record }) => record === `incomingPayments/${payment.id}`);
    const placedBdt =
      sumOf(named, ({ amountBdt }) => amountBdt) +
      unallocatedBdt(payment) +
      (payment.sentBack?.amountBdt ?? 0);
    return { payment, named, placedBdt };
  });
}

function check(days: Days): void {
  const records = readRecords(days);
  const { arrived, journals, inWalletsBdt } = records;
  // Passed to the expectations as their message, so a failing seed shows the steps that led there.
  const steps = days.log.join("\n");
  const places = placesOf(records);
  const lost = places.filter(
    ({ payment, placedBdt }) => Math.abs(placedBdt - payment.amountBdt) > PAYMENT_TOLERANCE_BDT,
  );
  expect(lost, steps).toEqual([]);

  for (const { order, moved } of journals) {
    expect(gainOf(moved, "buyer", "wallet"), `${order.id}\n${steps}`).toBeLessThanOrEqual(0);
    // A movement must name a document that exists.
    for (const { record } of moved) expect(days.shop.store.get(record), record).not.toBeNull();
  }

  // The rest of a deposit is visible to staff or the customer.
  for (const bid of days.bids().filter((each) => !isOpenBid(each))) {
    const deposit = journals.find(({ order }) => order.id === bid.depositOrderId)?.order;
    const bill = journals.find(({ order }) => order.id === bid.finalOrderId)?.order;
    // A cancelled final order may have kept its part of the deposit.
    if (bill && isAt(ENDED_ORDER_STATUSES, bill)) continue;
    // If 5,000 of the deposit is refundable and the final order took 3,000 off, 2,000 must be
    // left. Without a final order, the whole refundable sum is left.
    const leftBdt = (deposit ? orderMoney(deposit).refundableBdt : 0) - (bill?.discountBdt ?? 0);
    // A bid without a refund due counts as 0, so any rest that isn't shown as due fails here.
    expect(bid.refundDue ? bid.depositBdt : 0, `${bid.id}\n${steps}`).toBe(leftBdt);
  }

  // Zemora only bids for customers who paid the deposit.
  for (const bid of days.bids().filter(isOpenBid)) {
    const deposit = journals.find(({ order }) => order.id === bid.depositOrderId)?.order;
    // For an open bid, a paid deposit must still be refundable in full; an unpaid one must leave
    // 0.
    const paidBdt = deposit && isAt(PAID_ORDER_STATUSES, deposit) ? bid.depositBdt : 0;
    const leftBdt = deposit && bid.depositPaid ? orderMoney(deposit).refundableBdt : 0;
    expect(leftBdt, `${bid.id}\n${steps}`).toBe(paidBdt);
  }

  // Everything outside that list is allocated once, with the same sums as on the orders.
  for (const { payment, named } of places) {
    const allocations = findAllocations(days.shop.store, payment.trxId);
    // What neither the allocations nor the unallocated rest explain; only a rounding difference
    // may remain.
    const restBdt = payment.amountBdt - allocatedBdt(allocations) - unallocatedBdt(payment);
    expect(Math.abs(restBdt), `${payment.trxId}\n${steps}`).toBeLessThanOrEqual(
      PAYMENT_TOLERANCE_BDT,
    );
    // Money that was sent back is on no order, so it is left out before comparing with the journal
    // lines.
    const onOrders = allocations.filter(({ purpose }) => purpose !== "sent back");
    expect(allocatedBdt(onOrders), `${payment.trxId}\n${steps}`).toBe(allocatedBdt(named));
  }

  // The money that Zemora received and didn't pay out equals the sum of all records.
  const roundedBdt = sumOf(places, ({ payment, placedBdt }) => placedBdt - payment.amountBdt);
  const inHandBdt = sumOf(days.transfers, ({ amountBdt }) => amountBdt) + days.purse.gainBdt;
  const onOrdersBdt = sumOf(journals, ({ moved }) => gainOf(moved, "zemora", "nobody"));
  const withoutOrderBdt = sumOf(arrived, unallocatedBdt);
  // Rounding is added to the money in hand, because the records hold the placed sums: a payment of
  // 1,000 placed as 1,001 adds 1.
  expect(onOrdersBdt + withoutOrderBdt + inWalletsBdt, steps).toBe(inHandBdt + roundedBdt);
}

/**
 * Lives outside the tests so that it grows from seed to seed. The last seed therefore depends on
 * the earlier ones having run in the same process.
 */
const taken = new Set<string>();

/** Together these seeds cover every step. */
const SEEDS = Array.from({ length: 24 }, (_, at) => at);

test.each(SEEDS)("every Taka that came has its place: %i", async (seed) => {
  const days = openSimulation(seed);
  // Steps run one after another, since each acts on the state that the previous ones left.
  for (let step = 0; step < 400; step++) await days.goOn();
  days.end();
  check(days);
  for (const step of days.taken) taken.add(step);
  // Only the last seed, 23, checks the coverage, and it lists the names of steps that no seed
  // took.
  if (seed === SEEDS.at(-1)) expect(days.allSteps.filter((name) => !taken.has(name))).toEqual([]);
  days.close();
});
