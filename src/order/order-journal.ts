import { sumOf } from "../lib/numbers";
import { oldestFirst } from "../lib/time";
import type { IncomingPayment } from "./incoming-payment";
import type { Order } from "./order";
import { extraDueBdt, orderMoney, tooMuchBdt } from "./order-money";
import { isToCheck } from "./payable-orders";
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

/** Whose hands money of an order can be in. With "nobody" it lies until staff have looked at it. */
export type Side = "buyer" | "wallet" | "seller" | "affiliate" | "zemora" | "nobody";

export type JournalLine = {
  /** 0 for what has still to happen, and where nobody has written it down. */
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
  /** The path of the record that has caused it. */
  record: string;
};

/** What belongs to an order beside its own record. */
export type OrderRecords = {
  /** Money that has arrived with a transaction of the order. */
  arrived?: readonly Pick<IncomingPayment, "id" | "trxId">[];
  payouts?: readonly (OrderPayout & { id: string })[];
  /** What an affiliate earns by it; below 0 for what goes back since the order has. */
  commissions?: readonly { path: string; amountBdt: number; paidAt: number }[];
};

export type OrderJournal = {
  /** Money that has changed hands. */
  moved: JournalLine[];
  /** Money that still has to: what is owed, by whom and to whom. */
  due: JournalLine[];
};

/** What these sides get by the lines, less what they give. */
export const gainOf = (lines: readonly JournalLine[], ...sides: Side[]): number =>
  sumOf(lines, ({ from, to, amountBdt }) =>
    sides.includes(to) === sides.includes(from) ? 0 : sides.includes(to) ? amountBdt : -amountBdt,
  );

type Entry = Omit<JournalLine, "record" | "atMs"> &
  Partial<JournalLine> & {
    /** The transaction that has brought it. */
    trxId?: string | undefined;
  };

const PAID = { from: "buyer", to: "zemora", for: "payment" } as const;
const AT_DOOR = { from: "buyer", to: "seller", for: "cash at the door" } as const;
const WEIGHT = { from: "buyer", to: "zemora", for: "real weight" } as const;

/** What has come for the price, each payment by itself as far as it was written down so. */
function paymentsOf(order: Order): Entry[] {
  const { paymentApproval: approval, paymentConfirmedAt: atMs } = order;
  const recorded = activePayments(order.payments).map((entry) => ({
    ...(isTakenAtDoor(order, entry) ? AT_DOOR : PAID),
    amountBdt: entry.amountBdt,
    atMs: entry.atMs,
    trxId: normalizeTrxId(entry.ref),
  }));
  const restBdt = orderMoney(order).receivedBdt - sumOf(recorded, ({ amountBdt }) => amountBdt);
  // What staff approve has no entry of its own unless it was short, and older payments have none at all.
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

/** What an order has got by transactions, as its own fields name them. */
export const transactionsOf = (
  order: Order,
): { trxId: string; for: JournalLine["for"]; amountBdt: number; atMs: number }[] =>
  [...paymentsOf(order), ...extrasOf(order)]
    .map(({ trxId = "", atMs = 0, ...entry }) => ({ ...entry, trxId, atMs }))
    .filter(({ trxId, amountBdt }) => trxId !== "" && amountBdt > 0);

/** The first of its orders names it. */
function unseenOf(order: Order): Entry[] {
  const { trxId = "", receivedBdt, at = 0, orderIds = [] } = order.paymentCheck ?? {};
  return orderIds[0] === order.id && isToCheck(order)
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

/** What is still to come from the buyer, or to go back. */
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
      amountBdt: isBackDue ? refundableBdt : tooMuchBdt(order),
    },
  ];
}

/** What the service gives to a side; below 0 that side pays the service. */
const given = (to: Side, amountBdt: number): Pick<Entry, "from" | "to" | "amountBdt"> =>
  amountBdt > 0
    ? { from: "zemora", to, amountBdt }
    : { from: to, to: "zemora", amountBdt: -amountBdt };

/** Below 0 the seller holds cash, and owes the service its part. */
const sale = (amountBdt: number, more: Partial<JournalLine> = {}): Entry => ({
  for: "sale",
  ...given("seller", amountBdt),
  ...more,
});

/** A lot from Japan brings its seller Yen, here in Taka, as soon as it is paid and checked. */
function yenSale(order: Order): Entry {
  const { payout, paidAt: atMs = 0 } = order.japanSale ?? {};
  const isSold = payout === "paid" || isOwedYen(order);
  return { ...sale(isSold ? yenPayoutBdt(order) : 0), for: "sale in Yen", atMs };
}

/** What each payout has settled of the order. */
function settledSales(order: Order, payouts: NonNullable<OrderRecords["payouts"]>): Entry[] {
  const inTurn = payouts.toSorted(oldestFirst);
  const settledBy = (count: number) => settledBdt(order, settlementsOf(inTurn.slice(0, count)));
  return inTurn.map(({ id, createdAt }, at) =>
    sale(settledBy(at + 1) - settledBy(at), { record: `v4Payouts/${id}`, atMs: createdAt }),
  );
}

/**
 * All money of an order: what came, what went, and what is owed to whom. Once all of it has moved, what
 * is left with Zemora is what the order has earned.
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
