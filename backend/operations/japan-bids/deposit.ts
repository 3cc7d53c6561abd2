import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { formatTakaRounded, formatYenRounded } from "../../../src/lib/money";
import { newOrderFields } from "../../../src/order/new-order";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney, walletPartBdt } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { paidByLabel } from "../../../src/order/payments";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "../../../src/order/status";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { sendBack } from "../order/send-back";
import { moveOrder, orderPath, storedOrder } from "../order/stored-orders";
import { storedPricing } from "../pricing/stored-pricing";
import { estimateFields } from "./bid-estimate";
import { bidPath, findBids, moveBid, type Step, storedBid } from "./stored-bids";

const priceFields = (depositBdt: number) => ({
  unitPriceBdt: depositBdt,
  subtotalBdt: depositBdt,
  totalBdt: depositBdt,
});

type Buyer = Pick<BidRequest, "buyerId" | "buyerName" | "buyerPhone" | "buyerAddress">;

/** The order by which a deposit is paid. Its money is kept for the customer, not earned. */
export function depositOrder(
  {
    id,
    title,
    depositBdt,
    depositOrderId,
    ...bid
  }: Buyer & Pick<BidRequest, "id" | "title" | "depositBdt" | "depositOrderId">,
  now: number,
): Plain {
  const { buyerId, buyerName, buyerPhone, buyerAddress } = bid;
  const times = { createdAt: new Time(now), updatedAt: new Time(now) };
  const input = {
    kind: "deposit" as const,
    itemId: id,
    itemTitle: `Zem Bid deposit: ${title}`,
    category: "Zem Bid",
    sellerId: "zemora-bid",
    ...{ buyerId, buyerName, buyerPhone, buyerAddress },
    quantity: 1,
    ...priceFields(depositBdt),
  };
  const nothingEarned = { zemoraFeeBdt: 0, sellerFeeRatePct: 0, sellerPayoutBdt: 0 };
  return { ...newOrderFields(input, depositOrderId, null, now), ...nothingEarned, ...times };
}

/** Another maximum asks for another deposit. */
export const changeDeposit = (batch: Batch, bid: BidRequest, depositBdt: number): void =>
  batch.update(orderPath(bid.depositOrderId), priceFields(depositBdt));

/** "bKash 8KQ2M71LXA", for staff who have to send it back. */
const sourceOf = (order: Order): string =>
  order.paymentMethod === "wallet"
    ? "Zem Wallet"
    : [paidByLabel(order), order.bkashTrxId].filter(Boolean).join(" ");

/** The deposit is paid: Zemora bids. Money that has come too late goes back. */
export function takeDeposit(batch: Batch, bid: BidRequest, order: Order, step: Step): void {
  const paid = { depositPaid: true, depositPaidFrom: sourceOf(order) };
  if (bid.status === "awaiting_deposit") {
    moveBid(batch, bid, "active", step, { ...paid, maxSince: new Time(step.now) });
    return;
  }
  const note = "The deposit came after the end and goes back.";
  moveWithDepositBack(batch, bid, bid.status, { ...step, note }, paid);
}

/** The rest of a higher deposit has come: the maximum that it was for holds now. */
function raiseAsWanted(store: Store, bid: BidRequest, order: Order, maxBidJpy: number): void {
  const now = Date.now();
  const prices = { pricing: storedPricing(store), rate: bid.rate };
  const changes = {
    ...estimateFields(prices, { ...bid, maxBidJpy }),
    ...{ depositBdt: order.totalBdt, wantedMaxJpy: null, maxSince: new Time(now) },
  };
  const note = `Max ${formatYenRounded(maxBidJpy)}`;
  store.write((batch) => moveBid(batch, bid, "active", { by: "system", note, now }, changes));
}

/** All that has come is the deposit: it counts towards the bill, or goes back. */
function countDeposit(store: Store, bid: BidRequest, order: Order): void {
  const { refundableBdt: depositBdt } = orderMoney(order);
  if (depositBdt === bid.depositBdt) return;
  store.write((batch) => batch.update(bidPath(bid.id), { depositBdt }));
}

/** Somebody, or a message of the bank, has confirmed the payment of a deposit. */
export function followDeposit({ id, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  if (order.kind !== "deposit" || !isAt(PAID_ORDER_STATUSES, order)) return;
  const bid = storedBid(store, order.itemId);
  if (!bid) return;
  const { depositPaid, wantedMaxJpy, refundDue } = bid;
  if (!depositPaid) {
    const step = { by: "system", now: Date.now() };
    store.write((batch) => takeDeposit(batch, bid, order, step));
  } else if (isOpenBid(bid) && wantedMaxJpy && orderMoney(order).dueBdt === 0) {
    raiseAsWanted(store, bid, order, wantedMaxJpy);
  } else if (isOpenBid(bid) || refundDue) countDeposit(store, bid, order);
}

/** A win that was paid for came to nothing, so the deposit that was taken off its bill is free again. */
export function freeDepositOfWin({ id, before, data }: StoredChange, store: Store): void {
  const order = toOrder(id, data);
  const isOver = isAt(ENDED_ORDER_STATUSES, order) && order.paymentConfirmedAt > 0;
  if (order.source !== "zem_bid" || !isOver || before?.status === data.status) return;
  const [bid] = findBids(store, { field: "finalOrderId", op: "==", value: id });
  if (!bid || bid.refundDue || bid.refundedTo) return;
  const step = { by: "system", note: "The deposit goes back.", now: Date.now() };
  store.write((batch) => moveWithDepositBack(batch, bid, bid.status, step));
}

const DEPOSIT_BACK = "Deposit back";

/** Writes down that a deposit has gone back, wherever to. */
export function closeDeposit(batch: Batch, bid: BidRequest, by: string, now: number): void {
  const order = storedOrder(batch, bid.depositOrderId);
  if (!order) return;
  const amountBdt = orderMoney(order).refundableBdt;
  sendBack(batch, order, { amountBdt, mode: "manual", reason: DEPOSIT_BACK, now });
  moveOrder(batch, order, "refunded", { by, now });
}

/** Puts a deposit, or a part of it, into the customer's wallet; answers how much that was. */
export function depositToWallet(
  batch: Batch,
  bid: BidRequest,
  now: number,
  most = Number.POSITIVE_INFINITY,
): number {
  const order = storedOrder(batch, bid.depositOrderId);
  if (!order) return 0;
  const amountBdt = Math.min(most, orderMoney(order).refundableBdt);
  const why = { type: "bid_deposit_refund", reason: DEPOSIT_BACK } as const;
  sendBack(batch, order, { amountBdt, mode: "wallet", ...why, now });
  return amountBdt;
}

/**
 * What came from the wallet is there again at once; other money waits for staff, or for the customer
 * who would rather have it in the wallet.
 */
function returnDeposit(batch: Batch, bid: BidRequest, now: number): { note: string; back: Plain } {
  const order = storedOrder(batch, bid.depositOrderId);
  const refundableBdt = order ? orderMoney(order).refundableBdt : 0;
  if (!order || refundableBdt === 0) return { note: "", back: {} };
  const walletBdt = walletPartBdt(order);
  const byHandBdt = refundableBdt - walletBdt;
  // Of an order that was cancelled, the wallet gets its part by itself.
  if (!isAt(ENDED_ORDER_STATUSES, order)) {
    depositToWallet(batch, bid, now, walletBdt);
    if (byHandBdt === 0) closeDeposit(batch, bid, "system", now);
  }
  if (byHandBdt === 0) {
    return {
      note: "",
      back: { depositPaid: true, depositBdt: refundableBdt, refundedTo: "wallet" },
    };
  }
  const inWallet = `${formatTakaRounded(walletBdt)} of the deposit is in your Zem Wallet again.`;
  return {
    note: walletBdt > 0 ? inWallet : "",
    back: { depositPaid: true, depositBdt: byHandBdt, refundDue: true },
  };
}

/** The request moves on, or stays where it ended, and its deposit goes back. */
function moveWithDepositBack(
  batch: Batch,
  bid: BidRequest,
  status: BidRequest["status"],
  step: Step,
  changes: Plain = {},
): void {
  const { note, back } = returnDeposit(batch, bid, step.now);
  const told = { ...step, note: [step.note, note].filter(Boolean).join(" ") };
  moveBid(batch, bid, status, told, { ...changes, ...back });
}

/** Ends a request that has won nothing. */
export function endBid(
  batch: Batch,
  bid: BidRequest,
  status: "lost" | "cancelled" | "expired",
  step: Step,
): void {
  const order = storedOrder(batch, bid.depositOrderId);
  // Money that was reported may still come, and has to find its order then.
  if (order && isAt(UNPAID_ORDER_STATUSES, order) && !isPaymentBeingChecked(order)) {
    moveOrder(batch, order, "cancelled", { by: "system", now: step.now });
  }
  // Nothing more is asked for a higher maximum.
  if (order && bid.wantedMaxJpy && !isPaymentBeingChecked(order)) {
    changeDeposit(batch, bid, bid.depositBdt);
  }
  moveWithDepositBack(batch, bid, status, step, { liveLeading: false, liveWinner: false });
}
