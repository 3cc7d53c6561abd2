import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";
import type { Order } from "../order/order";
import type { ReportMethod } from "../order/payment-methods";
import { payableSellerOrders, type Settlements, sellerDueBdt } from "../order/seller-money";

/** How a seller may send it. */
export const FEE_PAYMENT_METHODS = {
  bkash: "bKash",
  nagad: "Nagad",
  bank: "bank transfer",
} as const satisfies Record<ReportMethod, string>;

export type FeePaymentMethod = keyof typeof FEE_PAYMENT_METHODS;

export const MIN_FEE_TRX_LENGTH = 6;

/** A seller who took the cash of orders at the door and still owes the fee for them. */
export type SellerCodFee = {
  sellerId: string;
  owedBdt: number;
  /** From orders that were paid to Zemora, and not paid out yet. */
  earnedBdt: number;
  /** Earnings less fees: below 0 the seller has to send money. */
  netBdt: number;
  /** How many orders the fees are for. */
  codOrders: number;
  /** All that is settled with it, however it was paid. */
  orderIds: string[];
};

function feeOf(sellerId: string, orders: readonly Order[], settlements: Settlements): SellerCodFee {
  const nets = orders.map((order) => sellerDueBdt(order, settlements));
  const owedBdt = sumOf(nets, (net) => Math.max(0, -net));
  const earnedBdt = sumOf(nets, (net) => Math.max(0, net));
  return {
    sellerId,
    owedBdt,
    earnedBdt,
    netBdt: earnedBdt - owedBdt,
    codOrders: nets.filter((net) => net < 0).length,
    orderIds: orders.map(({ id }) => id),
  };
}

/** The sellers who owe fees, whoever owes most first. */
export const sellerCodFeesOwed = (
  orders: readonly Order[],
  settlements: Settlements,
): SellerCodFee[] =>
  [...groupBy(payableSellerOrders(orders, settlements), ({ sellerId }) => sellerId)]
    .map(([sellerId, own]) => feeOf(sellerId, own, settlements))
    .filter(({ owedBdt }) => owedBdt > 0)
    .sort((a, b) => a.netBdt - b.netBdt);
