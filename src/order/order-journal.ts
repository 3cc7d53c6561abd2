import { sumOf } from "../lib/numbers";
import { oldestFirst } from "../lib/time";
import type { IncomingPayment } from "./incoming-payment";
import type { Order } from "./order";
import { extraDueBdt, orderMoney, overpaidBdt } from "./order-money";
import { hasPaymentToCheck } from "./payable-orders";
import { isCodOrder } from "./payment-methods";
import { activePayments, normalizeTrxId } from "./payments";
import { isReturnOpen } from "./return-request";
import {
  isOwedYen,
  isSentBySeller,
  isTakenAtDoor,
  type OrderPayout,
  sellerDueBdt,
  settledBdt,
  settlementsOf,
  yenPayoutBdt,
} from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";

/** Who can hold an order's money. "nobody" is money that staff still have to check. */
export type Side = "buyer" | "wallet" | "seller" | "affiliate" | "zemora" | "nobody";

export type JournalLine = {
  /** 0 for a future movement, and for one without a recorded time. */
  atMs: number;
  from: Side;
  to: Side;
  /** Always above 0. */
  amountBdt: number;
  for:
    | "payment"
    | "cash at the door"
    | "real weight"
    | "refund"
    | "sale"
    | "sale in Yen"
    | "commission";
  /** The path of the record that caused the movement. */
  record: string;
};

/** Records about an order's money that are stored outside the order. */
export type OrderRecords = {
  /** Payments that arrived with one of the order's transactions. */
  arrived?: readonly Pick<IncomingPayment, "id" | "trxId">[];
  payouts?: readonly (OrderPayout & { id: string })[];
  /** Affiliate commissions on the order; below 0 when taken back after a refund. */
  commissions?: readonly { path: string; amountBdt: number; paidAt: number }[];
};

export type OrderJournal = {
  /** Money that has changed hands. */
  moved: JournalLine[];
  /** Money still owed: by whom and to whom. */
  due: JournalLine[];
};

/** What these sides receive minus what they pay. */
export const gainOf = (lines: readonly JournalLine[], ...sides: Side[]): number =>
  sumOf(lines, ({ from, to, amountBdt }) =>
    sides.includes(to) === sides.includes(from) ? 0 : sides.includes(to) ? amountBdt : -amountBdt,
  );

type Entry = Omit<JournalLine, "record" | "atMs"> &
  Partial<JournalLine> & {
    /** The transaction of the payment. */
    trxId?: string | undefined;
  };

const PAID = { from: "buyer", to: "zemora", for: "payment" } as const;
const AT_DOOR = { from: "buyer", to: "seller", for: "cash at the door" } as const;
const WEIGHT = { from: "buyer", to: "zemora", for: "real weight" } as const;

/** Payments for the price, one line each where they were recorded separately. */
function paymentsOf(order: Order): Entry[] {
  const { paymentApproval: approval, paymentConfirmedAt: atMs } = order;
  const recorded = activePayments(order.payments).map((entry) => ({
    ...(isTakenAtDoor(order, entry) ? AT_DOOR : PAID),
    amountBdt: entry.amountBdt,
    atMs: entry.atMs,
    trxId: normalizeTrxId(entry.ref),
  }));
  const restBdt = orderMoney(order).receivedBdt - sumOf(recorded, ({ amountBdt }) => amountBdt);
  // An approval has its own payment entry only when too little arrived; older payments have no
  // entry at all.
  const approvedBdt = Math.min(restBdt, approval?.countedBdt ?? 0);
  const reported = order.paymentCheck?.trxId || order.bkashTrxId;
  const trxId = recorded.some((entry) => entry.trxId === reported) ? "" : reported;
  return [
    ...recorded,
    { ...PAID, amountBdt: approvedBdt, atMs, trxId: approval?.trxId || reported },
    {
      ...(isCodOrder(order) ? AT_DOOR : { ...PAID, trxId }),
      atMs,
      amountBdt: restBdt - approvedBdt,
    },
  ];
}

function extrasOf({ weighIn }: Order): Entry[] {
  if (!weighIn) return [];
  const { extraPayments, extraTrxIds, extraPaidBdt } = weighIn;
  const knownBdt = sumOf(extraPayments, ({ amountBdt }) => amountBdt);
  return [
    ...extraPayments.map((payment) => ({ ...WEIGHT, ...payment })),
    { ...WEIGHT, amountBdt: extraPaidBdt - knownBdt, trxId: extraTrxIds.at(-1) ?? "" },
  ];
}

/** The transactions recorded on an order, with their sums. */
export const transactionsOf = (
  order: Order,
): { trxId: string; for: JournalLine["for"]; amountBdt: number; atMs: number }[] =>
  [...paymentsOf(order), ...extrasOf(order)]
    .map(({ trxId = "", atMs = 0, ...entry }) => ({ ...entry, trxId, atMs }))
    .filter(({ trxId, amountBdt }) => trxId !== "" && amountBdt > 0);

/** Shown on the first of the orders that the payment is for. */
function unseenOf(order: Order): Entry[] {
  const { trxId = "", receivedBdt, at = 0, orderIds = [] } = order.paymentCheck ?? {};
  return orderIds[0] === order.id && hasPaymentToCheck(order)
    ? [{ ...PAID, to: "nobody", amountBdt: receivedBdt ?? 0, atMs: at, trxId }]
    : [];
}

function refundsOf({ refunds, refundedBdt }: Order): Entry[] {
  const refund = { from: "zemora", for: "refund" } as const;
  const knownBdt = sumOf(refunds, ({ amountBdt }) => amountBdt);
  return [
    ...refunds.map(({ at: atMs, amountBdt, mode }) => ({
      ...refund,
      atMs,
      amountBdt,
      to: mode === "wallet" ? ("wallet" as const) : ("buyer" as const),
    })),
    { ...refund, to: "buyer", amountBdt: refundedBdt - knownBdt },
  ];
}

/** What the buyer still owes, or gets back. */
function buyerDues(order: Order): Entry[] {
  const { dueBdt, refundableBdt } = orderMoney(order);
  const isForCourier =
    isSentBySeller(order) && (isCodOrder(order) || !isAt(UNPAID_ORDER_STATUSES, order));
  const isBackDue = isAt(ENDED_ORDER_STATUSES, order) || isReturnOpen(order.returnStatus);
  return [
    { ...(isForCourier ? AT_DOOR : PAID), amountBdt: dueBdt },
    { ...WEIGHT, amountBdt: extraDueBdt(order) },
    {
      from: "zemora",
      to: "buyer",
      for: "refund",
      amountBdt: isBackDue ? refundableBdt : overpaidBdt(order),
    },
  ];
}

/** A payment from Zemora to a side; a negative sum goes the other way. */
const given = (to: Side, amountBdt: number): Pick<Entry, "from" | "to" | "amountBdt"> =>
  amountBdt > 0
    ? { from: "zemora", to, amountBdt }
    : { from: to, to: "zemora", amountBdt: -amountBdt };

/** Below 0 the seller holds the cash and owes Zemora its share. */
const sale = (amountBdt: number, more: Partial<JournalLine> = {}): Entry => ({
  for: "sale",
  ...given("seller", amountBdt),
  ...more,
});

/**
 * The seller of a lot from Japan is paid in yen, here converted to Taka, once the lot is paid and
 * checked.
 */
function yenSale(order: Order): Entry {
  const { payout, paidAt: atMs = 0 } = order.japanSale ?? {};
  const isSold = payout === "paid" || isOwedYen(order);
  return { ...sale(isSold ? yenPayoutBdt(order) : 0), for: "sale in Yen", atMs };
}

/** The part of the order that each payout settled. */
function settledSales(order: Order, payouts: NonNullable<OrderRecords["payouts"]>): Entry[] {
  const inTurn = payouts.toSorted(oldestFirst);
  const settledBy = (count: number) => settledBdt(order, settlementsOf(inTurn.slice(0, count)));
  return inTurn.map(({ id, createdAt }, at) =>
    sale(settledBy(at + 1) - settledBy(at), { record: `v4Payouts/${id}`, atMs: createdAt }),
  );
}

/**
 * All money of an order: received, sent, and still owed. Once everything is settled, the money
 * left with Zemora is what the order earned.
 */
export function orderJournal(order: Order, records: OrderRecords = {}): OrderJournal {
  const recordOf = (wanted: string | undefined): string => {
    const found = wanted && records.arrived?.find(({ trxId }) => trxId === wanted);
    return found ? `incomingPayments/${found.id}` : `v4Orders/${order.id}`;
  };
  const lines = (entries: Entry[]): JournalLine[] =>
    entries
      .filter(({ amountBdt }) => amountBdt > 0)
      .map(({ trxId, ...entry }) => ({ atMs: 0, record: recordOf(trxId), ...entry }));
  const payouts = records.payouts?.filter(({ orderIds }) => orderIds.includes(order.id)) ?? [];
  const isPaidInYen = order.japanSale?.payout === "paid";
  const commissions = (records.commissions ?? []).map(({ path, paidAt, amountBdt }) => ({
    ...({ for: "commission", record: path, atMs: paidAt } as const),
    ...given("affiliate", amountBdt),
  }));
  return {
    moved: lines([
      {
        ...PAID,
        from: "wallet",
        amountBdt: order.walletAppliedBdt,
        atMs: order.paymentConfirmedAt,
      },
      ...paymentsOf(order),
      ...extrasOf(order),
      ...unseenOf(order),
      ...refundsOf(order),
      ...settledSales(order, payouts),
      ...(isPaidInYen ? [yenSale(order)] : []),
      ...commissions.filter(({ atMs }) => atMs > 0),
    ]),
    due: lines([
      ...buyerDues(order),
      sale(sellerDueBdt(order, settlementsOf(payouts))),
      ...(isPaidInYen ? [] : [yenSale(order)]),
      ...commissions.filter(({ atMs }) => atMs === 0),
    ]),
  };
}
