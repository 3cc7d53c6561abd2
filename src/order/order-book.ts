import { sumOf } from "../lib/numbers";
import type { IncomingPayment } from "./incoming-payment";
import type { Order } from "./order";
import { extraDueBdt, orderMoney } from "./order-money";
import { isCodOrder } from "./payment-methods";
import { activePayments, normalizeTrxId } from "./payments";
import { isReturnOpen } from "./return-request";
import {
  isSentBySeller,
  isTakenAtDoor,
  sellerDueBdt,
  settledBdt,
  settlementsOf,
} from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";

/** Whose hands money of an order can be in. With "nobody" it lies until staff have looked at it. */
export type Side = "buyer" | "wallet" | "seller" | "affiliate" | "zemora" | "nobody";

export type BookLine = {
  /** 0 for what has still to happen, and where nobody has written it down. */
  atMs: number;
  from: Side;
  to: Side;
  /** Always above 0. */
  amountBdt: number;
  for: "payment" | "cash at the door" | "real weight" | "refund" | "sale" | "commission";
  /** The path of the record that has caused it. */
  record: string;
};

/** What belongs to an order beside its own record. */
export type OrderRecords = {
  /** Money that has arrived with a transaction of the order. */
  arrived?: readonly Pick<IncomingPayment, "id" | "trxId" | "amountBdt">[];
  payouts?: readonly { id: string; orderIds: readonly string[]; createdAt: number }[];
  /** What an affiliate earns by it. */
  commissions?: readonly { path: string; amountBdt: number; paidAt: number }[];
};

export type OrderBook = {
  /** Money that has changed hands. */
  moved: BookLine[];
  /** Money that still has to: what is owed, by whom and to whom. */
  due: BookLine[];
};

/** What these sides get by the lines, less what they give. */
export const gainOf = (lines: readonly BookLine[], ...sides: Side[]): number =>
  sumOf(lines, ({ from, to, amountBdt }) =>
    sides.includes(to) === sides.includes(from) ? 0 : sides.includes(to) ? amountBdt : -amountBdt,
  );

type Entry = Omit<BookLine, "record" | "atMs"> & Partial<BookLine>;

const PAID = { from: "buyer", to: "zemora", for: "payment" } as const;
const AT_DOOR = { from: "buyer", to: "seller", for: "cash at the door" } as const;
const WEIGHT = { from: "buyer", to: "zemora", for: "real weight" } as const;

/** Names the money that has arrived with a transaction. */
const arrivedBy =
  ({ arrived = [] }: OrderRecords) =>
  (ref: string) => {
    const found = arrived.find(({ trxId }) => trxId !== "" && trxId === normalizeTrxId(ref));
    return found && { record: `incomingPayments/${found.id}` };
  };

/** What has come for the price, each payment by itself as far as it was written down so. */
function paymentsOf(order: Order, records: OrderRecords): Entry[] {
  const { paymentCheck: check, bkashTrxId, paymentConfirmedAt, walletAppliedBdt } = order;
  const { receivedBdt } = orderMoney(order);
  const recordOf = arrivedBy(records);
  const recorded = activePayments(order.payments);
  const trxId = check?.trxId || bkashTrxId;
  const isUnseen =
    check?.status === "ready" &&
    check.orderIds[0] === order.id &&
    !order.payments.some(({ ref }) => normalizeTrxId(ref) === trxId);
  return [
    { ...PAID, from: "wallet", amountBdt: walletAppliedBdt, atMs: paymentConfirmedAt },
    ...recorded.map((entry) => ({
      ...(isTakenAtDoor(order, entry) ? AT_DOOR : PAID),
      ...{ amountBdt: entry.amountBdt, atMs: entry.atMs },
      ...recordOf(entry.ref),
    })),
    // Approved, or taken at the door, and never written down by itself.
    {
      ...(isCodOrder(order) ? AT_DOOR : { ...PAID, atMs: paymentConfirmedAt, ...recordOf(trxId) }),
      amountBdt: receivedBdt - sumOf(recorded, ({ amountBdt }) => amountBdt),
    },
    {
      ...{ ...PAID, to: "nobody", atMs: check?.at ?? 0, ...recordOf(trxId) },
      amountBdt: isUnseen ? (check.receivedBdt ?? 0) : 0,
    },
  ];
}

function refundsOf({ refunds, refundedBdt }: Order): Entry[] {
  const refund = { from: "zemora", for: "refund" } as const;
  const knownBdt = sumOf(refunds, ({ amountBdt }) => amountBdt);
  return [
    ...refunds.map(({ at: atMs, amountBdt, mode }) => ({
      ...{ ...refund, atMs, amountBdt },
      to: mode === "wallet" ? ("wallet" as const) : ("buyer" as const),
    })),
    { ...refund, to: "buyer", amountBdt: refundedBdt - knownBdt },
  ];
}

/** What is still to come from the buyer, or to go back. */
function buyerDues(order: Order): Entry[] {
  const { dueBdt, refundableBdt } = orderMoney(order);
  const isForCourier =
    isSentBySeller(order) && (isCodOrder(order) || !isAt(UNPAID_ORDER_STATUSES, order));
  const isBackDue = isAt(ENDED_ORDER_STATUSES, order) || isReturnOpen(order.returnStatus);
  return [
    { ...(isForCourier ? AT_DOOR : PAID), amountBdt: dueBdt },
    { ...WEIGHT, amountBdt: extraDueBdt(order) },
    { from: "zemora", to: "buyer", for: "refund", amountBdt: isBackDue ? refundableBdt : 0 },
  ];
}

/** Below 0 the seller holds cash, and pays the service. */
const sale = (amountBdt: number, more: Partial<BookLine> = {}): Entry => ({
  ...{ from: amountBdt > 0 ? "zemora" : "seller", to: amountBdt > 0 ? "seller" : "zemora" },
  ...{ for: "sale", amountBdt: Math.abs(amountBdt), ...more },
});

/** What each payout has settled of the order. */
function settledSales(order: Order, payouts: NonNullable<OrderRecords["payouts"]>): Entry[] {
  let beforeBdt = 0;
  return [...payouts]
    .sort((a, b) => a.createdAt - b.createdAt)
    .map(({ id, createdAt }) => {
      const nowBdt = settledBdt(order, createdAt);
      const entry = sale(nowBdt - beforeBdt, { record: `v4Payouts/${id}`, atMs: createdAt });
      beforeBdt = nowBdt;
      return entry;
    });
}

/**
 * All money of an order: what came, what went, and what is owed to whom. Once all of it has moved, what
 * is left with Zemora is what the order has earned.
 */
export function orderBook(order: Order, records: OrderRecords = {}): OrderBook {
  const lines = (entries: Entry[]): BookLine[] =>
    entries
      .filter(({ amountBdt }) => amountBdt > 0)
      .map((entry) => ({ atMs: 0, record: `v4Orders/${order.id}`, ...entry }));
  const payouts = records.payouts?.filter(({ orderIds }) => orderIds.includes(order.id)) ?? [];
  const commissions = (records.commissions ?? []).map(({ path, paidAt, amountBdt }) => ({
    ...({ from: "zemora", to: "affiliate", for: "commission" } as const),
    ...{ record: path, atMs: paidAt, amountBdt },
  }));
  return {
    moved: lines([
      ...paymentsOf(order, records),
      { ...WEIGHT, amountBdt: order.weighIn?.extraPaidBdt ?? 0 },
      ...refundsOf(order),
      ...settledSales(order, payouts),
      ...commissions.filter(({ atMs }) => atMs > 0),
    ]),
    due: lines([
      ...buyerDues(order),
      sale(sellerDueBdt(order, settlementsOf(payouts))),
      ...commissions.filter(({ atMs }) => atMs === 0),
    ]),
  };
}
