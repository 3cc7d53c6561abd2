import { toCsv } from "../../lib/csv";
import { sumOf } from "../../lib/numbers";
import { dhakaDayKey, newestFirst } from "../../lib/time";
import type { Order } from "../../order/order";
import {
  codCollectedBdtFor,
  isSentBySeller,
  type Settlements,
  sellerDueBdt,
  sellerNetPayout,
  settledBdt,
  settlementsOf,
  soldForBdt,
} from "../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";
import type { SellerPayout } from "../payout";
import { type SellerOrderStage, sellerOrderStage } from "../sales-stats";

/** In the order in which a seller asks for them. */
export const STATEMENT_STATE_LABELS = {
  ready: "Ready for payout",
  in_delivery: "On hold — in delivery",
  paid_out: "Settled",
  awaiting_payment: "Buyer not paid yet",
  void: "Cancelled / refunded",
};

export type StatementState = keyof typeof STATEMENT_STATE_LABELS;

export const STATEMENT_STATES = Object.keys(STATEMENT_STATE_LABELS) as StatementState[];

const STATE_OF_STAGE: Record<SellerOrderStage, StatementState> = {
  awaiting_payment: "awaiting_payment",
  to_ship: "in_delivery",
  shipping: "in_delivery",
  delivered: "ready",
  cancelled: "void",
};

/** What an order brings its seller. */
export type StatementRow = Pick<Order, "createdAt" | "sku" | "quantity"> & {
  orderId: string;
  title: string;
  salesBdt: number;
  commissionBdt: number;
  earningsBdt: number;
  /** Cash that the seller's courier took. */
  codCollectedBdt: number;
  /** What the seller gets in the end or, of one that was settled, still gets; below 0 the seller pays. */
  netBdt: number;
  /** What the seller has got. */
  settledBdt: number;
  state: StatementState;
  /** The payout that names the order. */
  payoutId: string | null;
  /** It was cancelled, or came back. */
  hasEnded: boolean;
  /** What the seller of a lot in Japan is paid there, in place of the earnings. */
  netJpy: number | null;
};

function stateOf(order: Order, dueBdt: number, isNamed: boolean): StatementState {
  // One that came back after it was settled is to settle again.
  if (dueBdt !== 0) return "ready";
  if (isNamed || order.japanSale?.payout === "paid") return "paid_out";
  const state = STATE_OF_STAGE[sellerOrderStage(order)];
  // The seller has got all of it at the door, and no payout will ever name it.
  return state === "ready" && codCollectedBdtFor(order) > 0 ? "paid_out" : state;
}

function rowOf(order: Order, payoutId: string | null, settlements: Settlements): StatementRow {
  const { id: orderId, createdAt, itemTitle: title, sku, quantity } = order;
  const dueBdt = sellerDueBdt(order, settlements);
  const paidBdt = settledBdt(order, settlements);
  const toComeBdt = isSentBySeller(order) ? sellerNetPayout(order) - paidBdt : 0;
  return {
    orderId,
    createdAt,
    title,
    sku,
    quantity,
    payoutId,
    salesBdt: soldForBdt(order),
    commissionBdt: order.zemoraFeeBdt,
    earningsBdt: order.sellerPayoutBdt,
    codCollectedBdt: codCollectedBdtFor(order),
    netBdt: payoutId && dueBdt === 0 ? paidBdt : toComeBdt,
    settledBdt: paidBdt,
    state: stateOf(order, dueBdt, payoutId !== null),
    hasEnded: isAt(ENDED_ORDER_STATUSES, order),
    netJpy: order.japanSale?.sellerNetJpy ?? null,
  };
}

export type StatementSummary = {
  onHoldBdt: number;
  /** What of it the seller's couriers bring in cash. */
  onHoldCashBdt: number;
  /** Below 0 the seller owes Zemora. */
  readyBdt: number;
  /** What is taken off it: fees of cash orders, and money of orders that came back. */
  codFeesOwedBdt: number;
  /** The second of these alone. */
  cameBackBdt: number;
  paidOutBdt: number;
  paidToZemoraBdt: number;
  awaitingPaymentBdt: number;
  /** For lots that buyers in Bangladesh have paid for. */
  dueJpy: number;
  lifetimeSalesBdt: number;
  lifetimeCommissionBdt: number;
  lifetimeEarningsBdt: number;
};

export const isSold = ({ state, hasEnded }: StatementRow): boolean =>
  state !== "awaiting_payment" && !hasEnded;

/** The sums of what is sold, as the summary and the page have them. */
export function salesOf(rows: readonly StatementRow[]) {
  const sold = rows.filter(isSold);
  return {
    salesBdt: sumOf(sold, ({ salesBdt }) => salesBdt),
    commissionBdt: sumOf(sold, ({ commissionBdt }) => commissionBdt),
    earningsBdt: sumOf(sold, ({ earningsBdt }) => earningsBdt),
  };
}

const owedFor = (rows: readonly StatementRow[]): number =>
  sumOf(rows, ({ netBdt }) => Math.max(0, -netBdt));

function summaryOf(
  rows: readonly StatementRow[],
  payouts: readonly Pick<SellerPayout, "amountBdt">[],
): StatementSummary {
  const inState = (...states: StatementState[]) =>
    rows.filter(({ state }) => states.includes(state));
  const inTaka = (state: StatementState) => inState(state).filter(({ netJpy }) => netJpy === null);
  const ready = inState("ready");
  const lifetime = salesOf(rows);
  return {
    onHoldBdt: sumOf(inTaka("in_delivery"), ({ earningsBdt }) => earningsBdt),
    onHoldCashBdt: sumOf(inTaka("in_delivery"), ({ earningsBdt, codCollectedBdt }) =>
      Math.min(earningsBdt, codCollectedBdt),
    ),
    readyBdt: sumOf(ready, ({ netBdt }) => netBdt),
    codFeesOwedBdt: owedFor(ready),
    cameBackBdt: owedFor(ready.filter(({ hasEnded }) => hasEnded)),
    paidOutBdt: sumOf(payouts, ({ amountBdt }) => Math.max(0, amountBdt)),
    paidToZemoraBdt: sumOf(payouts, ({ amountBdt }) => Math.max(0, -amountBdt)),
    awaitingPaymentBdt: sumOf(inTaka("awaiting_payment"), ({ earningsBdt }) => earningsBdt),
    dueJpy: sumOf(inState("in_delivery", "ready"), ({ netJpy }) => netJpy ?? 0),
    lifetimeSalesBdt: lifetime.salesBdt,
    lifetimeCommissionBdt: lifetime.commissionBdt,
    lifetimeEarningsBdt: lifetime.earningsBdt,
  };
}

/** A seller's orders with what each brings, the newest first, and what they come to. */
export function buildSellerStatement(
  orders: readonly Order[],
  payouts: readonly SellerPayout[],
): { rows: StatementRow[]; summary: StatementSummary } {
  const settlements = settlementsOf(payouts);
  const payoutOf = new Map(payouts.flatMap(({ id, orderIds }) => orderIds.map((of) => [of, id])));
  const rows = orders
    .filter(({ kind }) => kind !== "proxy")
    .map((order) => rowOf(order, payoutOf.get(order.id) ?? null, settlements))
    .sort(newestFirst);
  return { rows, summary: summaryOf(rows, payouts) };
}

const HEAD = [
  ...["Date (BD)", "Order ID", "Item", "SKU", "Qty", "Sales (BDT)", "Zemora commission (BDT)"],
  ...["Your earnings (BDT)", "COD cash you collected (BDT)", "Net to payout (BDT)", "Status"],
  "Payout ID",
];

/** Rows of the statement as a file for spreadsheets. */
export const statementToCsv = (rows: readonly StatementRow[]): string =>
  toCsv(
    [
      HEAD,
      ...rows.map((row) => [
        ...[row.createdAt ? dhakaDayKey(row.createdAt) : "", row.orderId, row.title, row.sku],
        ...[row.quantity, row.salesBdt, row.commissionBdt, row.earningsBdt, row.codCollectedBdt],
        ...[row.netBdt, STATEMENT_STATE_LABELS[row.state], row.payoutId],
      ]),
    ],
    "\r\n",
  );
