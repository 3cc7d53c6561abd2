import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { extraDueBdt, orderMoney } from "./order-money";
import { isCodOrder } from "./payment-methods";
import { activePayments, normalizeTrxId } from "./payments";
import { isReturnOpen } from "./return-request";
import { payableSellerOrders, sellerNetPayout } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Whose hands money of an order can be in. With "nobody" it lies until somebody says what it is for. */
export type Side = "buyer" | "wallet" | "seller" | "affiliate" | "zemora" | "nobody";

export type BookLine = {
  /** 0 for what has not happened yet, and where nobody has written it down. */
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
  /** `incomingPayments` that name it. */
  arrived?: readonly { id: string; trxId: string }[];
  /** `v4Payouts` that name it. */
  payouts?: readonly { id: string; createdAt: number }[];
  /** What an affiliate earns by it. */
  commissions?: readonly { path: string; amountBdt: number; paidAt: number }[];
};

export type OrderBook = {
  /** Money that has changed hands. */
  moved: BookLine[];
  /** Money that still has to: what is owed, and by whom. */
  due: BookLine[];
};

/** What these sides get by the lines, less what they give. */
export const gainOf = (lines: readonly BookLine[], ...sides: Side[]): number =>
  sumOf(lines, ({ from, to, amountBdt }) =>
    sides.includes(to) === sides.includes(from) ? 0 : sides.includes(to) ? amountBdt : -amountBdt,
  );

type Entry = Omit<BookLine, "record" | "atMs"> & { record?: string; atMs?: number };

/** What has come for the price, each payment by itself as far as it was written down so. */
function paymentsOf(order: Order, arrived: OrderRecords["arrived"] = []): Entry[] {
  const { receivedBdt } = orderMoney(order);
  if (isCodOrder(order)) {
    const cash = { from: "buyer", to: "seller", for: "cash at the door" } as const;
    return [{ ...cash, amountBdt: receivedBdt }];
  }
  const payment = { from: "buyer", to: "zemora", for: "payment" } as const;
  const recordOf = (ref: string) => {
    const found = arrived.find(({ trxId }) => trxId === normalizeTrxId(ref));
    return found && { record: `incomingPayments/${found.id}` };
  };
  const recorded = activePayments(order.payments);
  const restBdt = receivedBdt - sumOf(recorded, ({ amountBdt }) => amountBdt);
  const { paymentCheck, bkashTrxId, paymentConfirmedAt: atMs } = order;
  return [
    ...recorded.map(({ amountBdt, ref, atMs }) => ({
      ...{ ...payment, amountBdt, atMs },
      ...recordOf(ref),
    })),
    // Approved, and never written down by itself.
    {
      ...{ ...payment, amountBdt: restBdt, atMs },
      ...recordOf(paymentCheck?.trxId || bkashTrxId),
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
function duesOf(order: Order): Entry[] {
  const { dueBdt, refundableBdt } = orderMoney(order);
  const seller = isCodOrder(order) ? "seller" : "zemora";
  const isBackDue = isAt(ENDED_ORDER_STATUSES, order) || isReturnOpen(order.returnStatus);
  return [
    { from: "buyer", to: seller, for: "payment", amountBdt: dueBdt },
    { from: "buyer", to: "zemora", for: "real weight", amountBdt: extraDueBdt(order) },
    { from: "zemora", to: "buyer", for: "refund", amountBdt: isBackDue ? refundableBdt : 0 },
  ];
}

/** What the service owes the seller for the sale, or the seller who holds its cash. */
function saleOf(order: Order): Entry[] {
  const netBdt = sellerNetPayout(order);
  const sale = { for: "sale", amountBdt: Math.abs(netBdt) } as const;
  return netBdt > 0
    ? [{ ...sale, from: "zemora", to: "seller" }]
    : [{ ...sale, from: "seller", to: "zemora" }];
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
  const { arrived, payouts = [], commissions = [] } = records;
  const { walletAppliedBdt, weighIn, paymentConfirmedAt: atMs } = order;
  const [payout] = payouts;
  const isSaleDue = !order.japanSale && payableSellerOrders([order], new Set()).length > 0;
  const earned = commissions.map(({ path: record, paidAt, amountBdt }) => ({
    ...({ from: "zemora", to: "affiliate", for: "commission" } as const),
    ...{ record, atMs: paidAt, amountBdt },
  }));
  return {
    moved: lines([
      { from: "wallet", to: "zemora", for: "payment", amountBdt: walletAppliedBdt, atMs },
      ...paymentsOf(order, arrived),
      { from: "buyer", to: "zemora", for: "real weight", amountBdt: weighIn?.extraPaidBdt ?? 0 },
      ...refundsOf(order),
      ...(payout
        ? saleOf(order).map((sale) => ({
            ...{ ...sale, record: `v4Payouts/${payout.id}`, atMs: payout.createdAt },
          }))
        : []),
      ...earned.filter((entry) => entry.atMs > 0),
    ]),
    due: lines([
      ...duesOf(order),
      ...(isSaleDue && !payout ? saleOf(order) : []),
      ...earned.filter((entry) => entry.atMs === 0),
    ]),
  };
}
