import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { formatTakaRounded } from "../../../src/lib/money";
import { type Bilingual, joinSentences } from "../../../src/lib/sentence";
import type { Order } from "../../../src/order/order";
import { orderMoney, walletPartBdt } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { paidByLabel } from "../../../src/order/payments";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { latestStep } from "../../../src/order/step-before";
import type { Plain } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { sendBack } from "../order/send-back";
import { moveOrder, storedOrder } from "../order/stored-orders";
import { moveBid, type Step } from "./stored-bids";

/** "bKash 8KQ2M71LXA", for staff who have to send it back. */
export const sourceOf = (order: Order): string =>
  order.paymentMethod === "wallet"
    ? "Zem Wallet"
    : [paidByLabel(order), order.bkashTrxId].filter(Boolean).join(" ");

const hasEnded = (order: Order): boolean => isAt(ENDED_ORDER_STATUSES, order);

/** What of a deposit pays for the won lot. A bill that nobody pays keeps it, unless staff cancel that. */
function usedBdt({ get }: Pick<Store, "get">, { finalOrderId }: BidRequest): number {
  const bill = storedOrder({ get }, finalOrderId ?? "");
  const isVoid =
    bill !== null &&
    hasEnded(bill) &&
    (bill.paymentConfirmedAt > 0 || latestStep(bill)?.actorRole === "admin");
  return bill && !isVoid ? bill.discountBdt : 0;
}

type FreeDeposit = {
  /** It came out of the wallet, and goes back there. */
  walletBdt: number;
  /** Staff send it, unless its customer would rather have it in the wallet. */
  byHandBdt: number;
};

/** What of a deposit is its customer's again. */
export function freeDeposit(store: Pick<Store, "get">, bid: BidRequest): FreeDeposit {
  const order = storedOrder(store, bid.depositOrderId);
  if (!order) return { walletBdt: 0, byHandBdt: 0 };
  const freeBdt = Math.max(0, orderMoney(order).refundableBdt - usedBdt(store, bid));
  const walletBdt = Math.min(freeBdt, walletPartBdt(order));
  return { walletBdt, byHandBdt: freeBdt - walletBdt };
}

/** Writes down that a part of a deposit has gone back. Without a rest, its order is over. */
export function giveBackDeposit(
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

/** Money that was reported may still come, and has to find its order then. */
function cancelUnpaid(batch: Batch, { depositOrderId }: BidRequest, now: number): void {
  const order = storedOrder(batch, depositOrderId);
  const isOpen = order && isAt(UNPAID_ORDER_STATUSES, order) && !isPaymentBeingChecked(order);
  if (isOpen) moveOrder(batch, order, "cancelled", { by: "system", now });
}

/**
 * The request ends, or stays where it ended, and what is left of its deposit goes back. What came from
 * the wallet is there again at once.
 */
export function moveWithDepositBack(
  batch: Batch,
  bid: BidRequest,
  status: BidRequest["status"],
  step: Step,
  changes: Plain = {},
): void {
  const { now } = step;
  cancelUnpaid(batch, bid, now);
  const { walletBdt, byHandBdt } = freeDeposit(batch, bid);
  const order = storedOrder(batch, bid.depositOrderId);
  // Of an order that was cancelled, the wallet gets its part by itself.
  if (order && !hasEnded(order)) {
    giveBackDeposit(batch, bid, { amountBdt: walletBdt, mode: "wallet" }, now);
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
      ...(byHandBdt > 0 && { depositPaid: true, depositBdt: byHandBdt }),
      ...(order && byHandBdt > 0 && { depositPaidFrom: sourceOf(order) }),
    },
  );
}

/** Money can come for a deposit that nobody needs any more, or be free again: it goes back as well. */
export function keepDepositBack(store: Store, bid: BidRequest, note: Bilingual): void {
  const { walletBdt, byHandBdt } = freeDeposit(store, bid);
  const order = storedOrder(store, bid.depositOrderId);
  const isWalletDone = walletBdt === 0 || (order !== null && hasEnded(order));
  const knownBdt = bid.refundDue ? bid.depositBdt : 0;
  if (isWalletDone && byHandBdt === knownBdt) return;
  // Less is left when staff have found that it was for something else.
  const isMore = walletBdt + byHandBdt > knownBdt;
  const step = { by: "system", note: isMore ? note : "", now: Date.now() };
  store.write((batch) => moveWithDepositBack(batch, bid, bid.status, step));
}
