import { expect, test } from "vitest";
import { LEDGER_ENTRY, type LedgerType } from "../../../src/account/wallet-ledger";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { sumOf } from "../../../src/lib/numbers";
import { toMillis } from "../../../src/lib/time";
import { INCOMING_PAYMENT, unplacedBdt } from "../../../src/order/incoming-payment";
import { gainOf, orderBook } from "../../../src/order/order-book";
import { orderMoney } from "../../../src/order/order-money";
import { openBusyDays } from "../../testing/busy-days";

type Days = ReturnType<typeof openBusyDays>;

/** What moves between wallets and orders. */
const OF_ORDERS: readonly LedgerType[] = [
  ...(["order_paid", "order_refund", "order_cancel_return", "weigh_in_credit"] as const),
  ...(["bid_deposit_paid", "bid_deposit_refund"] as const),
];

function read({ shop: { store }, orders }: Days) {
  const arrived = store
    .find({ collection: "incomingPayments" })
    .map(({ id, data }) => ({ id, ...INCOMING_PAYMENT(data) }));
  const payouts = store.find({ collection: "v4Payouts" }).map(({ id, data }) => ({
    ...{ id, orderIds: data.orderIds as string[], createdAt: toMillis(data.createdAt) },
    ...{ trxId: String(data.trxId ?? ""), amountBdt: Number(data.amountBdt) },
  }));
  const books = orders().map((order) => ({ order, ...orderBook(order, { arrived, payouts }) }));
  const inWallets = ["mina", "rafi"]
    .flatMap((uid) => store.find({ collection: `v4Wallets/${uid}/ledger` }))
    .map(({ data }) => LEDGER_ENTRY(data))
    .filter(({ type }) => OF_ORDERS.includes(type as LedgerType));
  return {
    arrived,
    payouts,
    books,
    movedToWallets: sumOf(inWallets, ({ amountBdt }) => amountBdt),
  };
}

function check(days: Days, road: string): void {
  const { arrived, payouts, books, movedToWallets } = read(days);
  const lines = books.flatMap(({ moved }) => moved);

  for (const payment of arrived) {
    const record = `incomingPayments/${payment.id}`;
    const onOrders = lines.filter((line) => line.record === record);
    const placedBdt = sumOf(onOrders, ({ amountBdt }) => amountBdt);
    const backBdt = payment.sentBack?.amountBdt ?? 0;
    const bySeller = payouts.find(({ trxId }) => trxId === payment.trxId);
    const sellersBdt = bySeller ? -bySeller.amountBdt : 0;
    const says = { payment, onOrders };
    expect(
      placedBdt + sellersBdt + unplacedBdt(payment) + backBdt,
      `${road}\n${JSON.stringify(says, null, 1)}`,
    ).toBe(payment.amountBdt);
  }

  for (const { record, amountBdt } of lines) {
    expect(amountBdt, record).toBeGreaterThan(0);
    expect(days.shop.store.get(record), record).not.toBeNull();
  }
  for (const { order, moved } of books) {
    expect(gainOf(moved, "buyer", "wallet"), `${road}\n${order.id}`).toBeLessThanOrEqual(0);
  }

  for (const bid of days.bids()) {
    const deposit = books.find(({ order }) => order.id === bid.depositOrderId)?.order;
    if (isOpenBid(bid) || !deposit || bid.status === "won") continue;
    const leftBdt = orderMoney(deposit).refundableBdt;
    expect(bid.refundDue ? bid.depositBdt : 0, `${road}\n${JSON.stringify(bid.history)}`).toBe(
      leftBdt,
    );
  }

  const cameBdt = sumOf(days.transfers, ({ amountBdt }) => amountBdt) + days.purse.cashBdt;
  const withoutOrder = sumOf(arrived, unplacedBdt);
  const onOrders = sumOf(books, ({ moved }) => gainOf(moved, "zemora", "nobody"));
  expect(onOrders + withoutOrder + movedToWallets, road).toBe(cameBdt - days.purse.sentBackBdt);
}

test.each(Array.from({ length: 1500 }, (_, at) => at + 700))(
  "every Taka that came has its place: %i",
  async (seed) => {
    const days = openBusyDays(seed);
    for (let step = 0; step < 400; step++) await days.goOn();
    days.end();
    check(days, days.log.join("\n"));
    days.close();
  },
);
