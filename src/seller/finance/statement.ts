import { toCsv } from "../../lib/csv";
import { sumOf } from "../../lib/numbers";
import { dhakaDayKey, newestFirst } from "../../lib/time";
import type { Order } from "../../order/order";
import { endedUnpaid } from "../../order/order-money";
import {
  codCollectedBdtFor,
  type HeldSale,
  heldSale,
  isSaleOver,
  type Settlements,
  sellerDueBdt,
  sellerNetPayout,
  settledBdt,
  settlementsOf,
  soldForBdt,
} from "../../order/seller-money";
import { NOT_DELIVERED } from "../orders/status-words";
import type { SellerPayout } from "../payout";
import { type SellerOrderStage, sellerOrderStage } from "../sales-stats";

/** In display order. */
export const STATEMENT_STATE_LABELS = {
  ready: { en: "Ready for payout", bn: "পেআউটের জন্য তৈরি" },
  returnable: {
    en: "On hold — can still be returned",
    bn: "আটকে আছে — ক্রেতা এখনো ফেরত দিতে পারেন",
  },
  in_delivery: { en: "On hold — in delivery", bn: "আটকে আছে — ডেলিভারি চলছে" },
  paid_out: { en: "Settled", bn: "হিসাব শেষ" },
  awaiting_payment: { en: "Buyer not paid yet", bn: "ক্রেতা এখনো পেমেন্ট করেননি" },
  void: { en: "Cancelled / refunded", bn: "বাতিল / রিফান্ড" },
};

/** How an order without earnings ended. */
export const ENDINGS = {
  Returned: { en: "Returned", bn: "পণ্য ফেরত এসেছে" },
  Refunded: { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" },
  "Not delivered": NOT_DELIVERED,
  Cancelled: { en: "Cancelled", bn: "বাতিল" },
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

/**
 * The seller's earnings from one order: sales minus commission. A lot sold from Japan has none of
 * these sums in Taka, because its seller is paid in yen.
 */
export type StatementRow = Pick<Order, "createdAt" | "sku" | "quantity"> & {
  orderId: string;
  title: string;
  /** Such as "Red / M"; may be empty. */
  option: string;
  salesBdt: number;
  commissionBdt: number;
  earningsBdt: number;
  /** Cash that the seller's courier collected. */
  codCollectedBdt: number;
  /**
   * What Zemora pays for the order in total: the earnings that haven't come in cash. Below 0 the
   * seller pays.
   */
  netBdt: number;
  /** The part of it that payouts have settled. */
  settledBdt: number;
  /** The part that the next payout settles. */
  dueBdt: number;
  /** The sale is on hold, because the buyer can still return the goods. */
  held: HeldSale | null;
  state: StatementState;
  /** The payout that includes the order. */
  payoutId: string | null;
  ending: keyof typeof ENDINGS | null;
  /** The money that a payout took back, for an order that came back. */
  takenBackBdt: number;
  japan: { netJpy: number; payout: JapanPayout; paidAt: number } | null;
};

type JapanPayout = NonNullable<Order["japanSale"]>["payout"];

function endingOf(order: Order): StatementRow["ending"] {
  if (!isSaleOver(order)) return null;
  if (order.returnStatus === "refunded" || order.returnStatus === "approved") return "Returned";
  if (endedUnpaid(order)) return "Not delivered";
  return order.status === "refunded" ? "Refunded" : "Cancelled";
}

function stateOf(order: Order, dueBdt: number, isNamed: boolean): StatementState {
  if (isSaleOver(order)) return "void";
  if (dueBdt !== 0) return "ready";
  if (order.japanSale?.payout === "paid") return "paid_out";
  const state = STATE_OF_STAGE[sellerOrderStage(order)];
  // Staff may have set a settled order back, because it hasn't arrived after all.
  if (isNamed && state !== "in_delivery") return "paid_out";
  // The courier collected the seller's full sum, so there will be no payout.
  return state === "ready" && codCollectedBdtFor(order) > 0 ? "paid_out" : state;
}

function rowOf(
  order: Order,
  payoutId: string | null,
  settlements: Settlements,
  now: number,
): StatementRow {
  const { id: orderId, createdAt, itemTitle: title, sku, quantity, japanSale } = order;
  const held = heldSale(order, settlements, now);
  const dueBdt = held ? 0 : sellerDueBdt(order, settlements);
  const inTaka = japanSale
    ? { salesBdt: 0, commissionBdt: 0, earningsBdt: 0, netBdt: 0 }
    : {
        salesBdt: soldForBdt(order),
        commissionBdt: order.zemoraFeeBdt,
        earningsBdt: order.sellerPayoutBdt,
        netBdt: sellerNetPayout(order),
      };
  return {
    orderId,
    createdAt,
    title,
    option: order.variantLabel,
    sku,
    quantity,
    payoutId,
    ...inTaka,
    codCollectedBdt: codCollectedBdtFor(order),
    settledBdt: settledBdt(order, settlements),
    dueBdt,
    held,
    state: held ? "returnable" : stateOf(order, dueBdt, payoutId !== null),
    ending: endingOf(order),
    takenBackBdt: sumOf(settlements.get(orderId) ?? [], ({ amountBdt = 0 }) =>
      Math.max(0, -amountBdt),
    ),
    japan: japanSale && {
      netJpy: japanSale.sellerNetJpy,
      payout: japanSale.payout,
      paidAt: japanSale.paidAt,
    },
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
  /** Cash that the seller's couriers have collected. */
  cashBdt: number;
  awaitingPaymentBdt: number;
  /** For lots that buyers in Bangladesh have paid. */
  dueJpy: number;
  lifetimeSalesBdt: number;
  lifetimeCommissionBdt: number;
  lifetimeEarningsBdt: number;
  lifetimeJpy: number;
};

/** False for orders that earn nothing, or nothing yet. */
export const isSold = ({ state }: StatementRow): boolean =>
  state !== "awaiting_payment" && state !== "void";

/** The totals of sold orders, for the summary and the page. */
export function salesOf(rows: readonly StatementRow[]) {
  const sold = rows.filter(isSold);
  return {
    salesBdt: sumOf(sold, ({ salesBdt }) => salesBdt),
    commissionBdt: sumOf(sold, ({ commissionBdt }) => commissionBdt),
    earningsBdt: sumOf(sold, ({ earningsBdt }) => earningsBdt),
    earningsJpy: sumOf(sold, ({ japan }) => japan?.netJpy ?? 0),
  };
}

const owedFor = (rows: readonly StatementRow[]): number =>
  sumOf(rows, ({ dueBdt }) => Math.max(0, -dueBdt));

function summaryOf(
  rows: readonly StatementRow[],
  payouts: readonly Pick<SellerPayout, "amountBdt">[],
): StatementSummary {
  const inState = (state: StatementState) => rows.filter((row) => row.state === state);
  const onHold = inState("in_delivery");
  const lifetime = salesOf(rows);
  return {
    // A reopened order may be settled already.
    onHoldBdt:
      sumOf(onHold, ({ earningsBdt, settledBdt }) => earningsBdt - settledBdt) +
      sumOf(rows, ({ held }) => held?.dueBdt ?? 0),
    onHoldCashBdt: sumOf(onHold, ({ earningsBdt, codCollectedBdt }) =>
      Math.min(earningsBdt, codCollectedBdt),
    ),
    readyBdt: sumOf(rows, ({ dueBdt }) => dueBdt),
    codFeesOwedBdt: owedFor(rows),
    cameBackBdt: owedFor(inState("void")),
    paidOutBdt: sumOf(payouts, ({ amountBdt }) => Math.max(0, amountBdt)),
    paidToZemoraBdt: sumOf(payouts, ({ amountBdt }) => Math.max(0, -amountBdt)),
    cashBdt: sumOf(
      rows.filter(({ state }) => state !== "in_delivery" && state !== "awaiting_payment"),
      ({ codCollectedBdt }) => codCollectedBdt,
    ),
    awaitingPaymentBdt: sumOf(inState("awaiting_payment"), ({ earningsBdt }) => earningsBdt),
    dueJpy: sumOf(
      rows.filter((row) => isSold(row) && row.japan?.payout !== "paid"),
      ({ japan }) => japan?.netJpy ?? 0,
    ),
    lifetimeSalesBdt: lifetime.salesBdt,
    lifetimeCommissionBdt: lifetime.commissionBdt,
    lifetimeEarningsBdt: lifetime.earningsBdt,
    lifetimeJpy: lifetime.earningsJpy,
  };
}

/** A seller's orders with their earnings, newest first, and the totals. */
export function buildSellerStatement(
  orders: readonly Order[],
  payouts: readonly SellerPayout[],
  now = Date.now(),
): { rows: StatementRow[]; summary: StatementSummary } {
  const settlements = settlementsOf(payouts);
  const payoutOf = new Map(payouts.flatMap(({ id, orderIds }) => orderIds.map((of) => [of, id])));
  const rows = orders
    .filter(({ kind }) => kind !== "proxy")
    .map((order) => rowOf(order, payoutOf.get(order.id) ?? null, settlements, now))
    .sort(newestFirst);
  return { rows, summary: summaryOf(rows, payouts) };
}

const HEAD = [
  ...["Date (BD)", "Order ID", "Item", "SKU", "Qty", "Sales (BDT)", "Zemora commission (BDT)"],
  ...["Your earnings (BDT)", "COD cash you collected (BDT)", "Net to payout (BDT)", "Status"],
  ...["Payout ID", "Settled so far (BDT)", "Paid in Japan (JPY)"],
];

/** An order that ended earns nothing, so that each row and column adds up in a spreadsheet. */
const sumsOf = ({ state, salesBdt, commissionBdt, earningsBdt }: StatementRow): number[] =>
  state === "void" ? [0, 0, 0] : [salesBdt, commissionBdt, earningsBdt];

/** The statement as a CSV file. */
export const statementToCsv = (rows: readonly StatementRow[]): string =>
  toCsv(
    [
      HEAD,
      ...rows.map((row) => [
        ...[row.createdAt ? dhakaDayKey(row.createdAt) : "", row.orderId, row.title, row.sku],
        ...[row.quantity, ...sumsOf(row), row.codCollectedBdt, row.netBdt],
        ...[row.ending ?? STATEMENT_STATE_LABELS[row.state].en, row.payoutId, row.settledBdt],
        row.japan && isSold(row) ? row.japan.netJpy : "",
      ]),
    ],
    "\r\n",
  );
