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

/** In display order. */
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

/** The seller's earnings from one order. */
export type StatementRow = Pick<Order, "createdAt" | "sku" | "quantity"> & {
  orderId: string;
  title: string;
  salesBdt: number;
  commissionBdt: number;
  earningsBdt: number;
  /** Cash that the seller's courier collected. */
  codCollectedBdt: number;
  /**
   * The seller's final sum or, for a settled order, the remaining one. Below 0 the seller owes
   * it.
   */
  netBdt: number;
  /** The part already paid to the seller. */
  settledBdt: number;
  state: StatementState;
  /** The payout that includes the order. */
  payoutId: string | null;
  /** The order was cancelled or returned. */
  hasEnded: boolean;
  /** The yen paid to the seller of a lot in Japan, instead of the earnings in Taka. */
  netJpy: number | null;
};

function stateOf(order: Order, dueBdt: number, isNamed: boolean): StatementState {
  // An order that was returned after its settlement must be settled again.
  if (dueBdt !== 0) return "ready";
  if (isNamed || order.japanSale?.payout === "paid") return "paid_out";
  const state = STATE_OF_STAGE[sellerOrderStage(order)];
  // The courier collected the seller's full sum, so there will be no payout.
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
  /** The part that the seller's couriers collect in cash. */
  onHoldCashBdt: number;
  /** Below 0 the seller owes Zemora. */
  readyBdt: number;
  /** Deductions: fees of Cash on Delivery orders, and money for returned orders. */
  codFeesOwedBdt: number;
  /** Only the money for returned orders. */
  cameBackBdt: number;
  paidOutBdt: number;
  paidToZemoraBdt: number;
  awaitingPaymentBdt: number;
  /** For lots that buyers in Bangladesh have paid. */
  dueJpy: number;
  lifetimeSalesBdt: number;
  lifetimeCommissionBdt: number;
  lifetimeEarningsBdt: number;
};

export const isSold = ({ state, hasEnded }: StatementRow): boolean =>
  state !== "awaiting_payment" && !hasEnded;

/** The totals of sold orders, for the summary and the page. */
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

/** A seller's orders with their earnings, newest first, and the totals. */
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

/** The statement as a CSV file. */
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
