import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { formatTakaRounded } from "../../../src/lib/money";
import { asList, asRecord } from "../../../src/lib/records";
import { type Bilingual, joinSentences } from "../../../src/lib/sentence";
import type { Order } from "../../../src/order/order";
import { orderMoney, walletPartBdt } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { paidByLabel } from "../../../src/order/payments";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { latestStep } from "../../../src/order/status-history";
import type { Plain } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { moveWalletMoney, releaseMoney } from "../account/wallet";
import { sendBack } from "../order/send-back";
import { moveOrder, orderPath, storedOrder, updateOrder } from "../order/stored-orders";
import { moveBid, type Step } from "./stored-bids";

/** "bKash 8KQ2M71LXA", for the staff who send the refund. */
export const paymentSource = (order: Order): string =>
  order.paymentMethod === "wallet"
    ? "Zem Wallet"
    : [paidByLabel(order), order.bkashTrxId].filter(Boolean).join(" ");

const hasEnded = (order: Order): boolean => isAt(ENDED_ORDER_STATUSES, order);

/**
 * The part of a deposit that pays for the won lot. If the customer doesn't pay the rest of the
 * bill, this part isn't refunded, unless staff cancel the order.
 */
function usedBdt({ get }: Pick<Store, "get">, { finalOrderId }: BidRequest): number {
  const bill = storedOrder({ get }, finalOrderId ?? "");
  const isVoid =
    bill !== null &&
    hasEnded(bill) &&
    (bill.paymentConfirmedAt > 0 || latestStep(bill)?.actorRole === "admin");
  return bill && !isVoid ? bill.discountBdt : 0;
}

type FreeDeposit = {
  /** Paid from the wallet, and refunded there. */
  walletBdt: number;
  /** Refunded by staff, unless the customer chooses the wallet. */
  byHandBdt: number;
};

/** The part of a deposit that must be refunded. */
export function refundableDeposit(store: Pick<Store, "get">, bid: BidRequest): FreeDeposit {
  const order = storedOrder(store, bid.depositOrderId);
  if (!order) return { walletBdt: 0, byHandBdt: 0 };
  const freeBdt = Math.max(0, orderMoney(order).refundableBdt - usedBdt(store, bid));
  const walletBdt = Math.min(freeBdt, walletPartBdt(order));
  return { walletBdt, byHandBdt: freeBdt - walletBdt };
}

/** Records a refund of the deposit. When nothing is left, its order ends. */
export function recordDepositRefund(
  batch: Batch,
  { depositOrderId }: BidRequest,
  { amountBdt, mode }: { amountBdt: number; mode: "wallet" | "manual" },
  now: number,
): void {
  const order = storedOrder(batch, depositOrderId);
  if (!order || amountBdt === 0) return;
  const why = { type: "bid_deposit_refund", reason: "Deposit back" } as const;
  sendBack(batch, order, { amountBdt, mode, ...why, now });
  const isRest = amountBdt < orderMoney(order).refundableBdt;
  if (!isRest && !hasEnded(order)) moveOrder(batch, order, "refunded", { by: "system", now });
}

/** Staff had already sent the refund when the customer took it into the wallet. */
export function takeRefundOutAgain(
  batch: Batch,
  { id, buyerId, depositOrderId }: BidRequest,
  now: number,
): void {
  const refunds = asList(batch.get(orderPath(depositOrderId))?.refunds).map((entry) => ({
    ...asRecord(entry),
  }));
  for (const amountBdt of releaseMoney(batch, buyerId, id)) {
    const note = { en: "Sent to you by hand", bn: "সরাসরি আপনাকে পাঠানো হয়েছে" };
    moveWalletMoney(batch, buyerId, { money: -amountBdt, type: "bid_deposit_refund", note, now });
    const entry = refunds.findLast(
      (each) => each.mode === "wallet" && each.amountBdt === amountBdt,
    );
    if (entry) entry.mode = "manual";
  }
  updateOrder(batch, depositOrderId, { refunds });
}

/**
 * Cancels the deposit's order if it is unpaid. A reported payment may still arrive, so its order
 * stays open.
 */
function cancelUnpaid(batch: Batch, { depositOrderId }: BidRequest, now: number): void {
  const order = storedOrder(batch, depositOrderId);
  const isOpen = order && isAt(UNPAID_ORDER_STATUSES, order) && !isPaymentBeingChecked(order);
  if (isOpen) moveOrder(batch, order, "cancelled", { by: "system", now });
}

/**
 * Changes the request's status and refunds the rest of its deposit. The wallet's part is refunded
 * at once.
 */
export function moveBidAndRefund(
  batch: Batch,
  bid: BidRequest,
  status: BidRequest["status"],
  step: Step,
  changes: Plain = {},
): void {
  const { now } = step;
  cancelUnpaid(batch, bid, now);
  const { walletBdt, byHandBdt } = refundableDeposit(batch, bid);
  const order = storedOrder(batch, bid.depositOrderId);
  // Cancelling an order already refunds the wallet's part.
  if (order && !hasEnded(order)) {
    recordDepositRefund(batch, bid, { amountBdt: walletBdt, mode: "wallet" }, now);
  }
  const back = formatTakaRounded(walletBdt);
  const inWallet = walletBdt > 0 &&
    byHandBdt > 0 && {
      en: `${back} of the deposit is in your Zem Wallet again.`,
      bn: `ডিপোজিটের ${back} আপনার Zem Wallet-এ ফেরত এসেছে।`,
    };
  moveBid(
    batch,
    bid,
    status,
    { ...step, note: joinSentences(step.note ?? "", inWallet || "") },
    {
      ...changes,
      ...(walletBdt > 0 && { depositPaid: true, depositBdt: walletBdt, refundedTo: "wallet" }),
      refundDue: byHandBdt > 0,
      heldUntilMs: 0,
      ...(byHandBdt > 0 && { depositPaid: true, depositBdt: byHandBdt }),
      ...(order && byHandBdt > 0 && { depositPaidFrom: paymentSource(order) }),
    },
  );
}

/** Refunds money that arrives after the request has ended, or that becomes free later. */
export function refundLateDeposit(store: Store, bid: BidRequest, note: Bilingual): void {
  const { walletBdt, byHandBdt } = refundableDeposit(store, bid);
  const order = storedOrder(store, bid.depositOrderId);
  const isWalletDone = walletBdt === 0 || (order !== null && hasEnded(order));
  const knownBdt = bid.refundDue ? bid.depositBdt : 0;
  if (isWalletDone && byHandBdt === knownBdt) return;
  // The amount shrinks when staff find that a payment was for another order.
  const isMore = walletBdt + byHandBdt > knownBdt;
  const step = { by: "system", note: isMore ? note : "", now: Date.now() };
  store.write((batch) => moveBidAndRefund(batch, bid, bid.status, step));
}
