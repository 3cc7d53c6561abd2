/*
 * Creates the order that a customer pays a deposit with, and keeps the bid in step with it.
 * Changes to that order arrive in updateDepositOfBid, which picks one action from the states of
 * the bid and the order: refund, cancel, activate, raise the maximum or correct the sum. Changes
 * to the order of a won lot arrive in refundDepositOfWin. Sums are taken from the money received
 * on the order, not from the price asked, and refunds run through the helpers for deposit refunds.
 */
import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid } from "../../../src/japan-bids/bid-steps";
import { formatYenRounded } from "../../../src/lib/money";
import type { Bilingual } from "../../../src/lib/sentence";
import { newOrderFields } from "../../../src/order/new-order";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { storedPricing } from "../../stored-pricing";
import { orderPath, storedOrder } from "../order/stored-orders";
import { estimateFields } from "./bid-estimate";
import { moveBidAndRefund, paymentSource, refundLateDeposit } from "./deposit-refund";
import { bidPath, findBids, moveBid, type Step, storedBid } from "./stored-bids";

/**
 * The quantity is 1, so all three prices are the same sum. New and changed deposits both use this,
 * which keeps them equal.
 */
const priceFields = (depositBdt: number) => ({
  unitPriceBdt: depositBdt,
  subtotalBdt: depositBdt,
  totalBdt: depositBdt,
});

type Buyer = Pick<BidRequest, "buyerId" | "buyerName" | "buyerPhone" | "buyerAddress">;

/** The order for paying a deposit. The money belongs to the customer, so it isn't income. */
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
  // The item of this order is the bid itself: updateDepositOfBid finds the bid again through kind
  // and itemId.
  const input = {
    kind: "deposit" as const,
    itemId: id,
    itemTitle: `Zem Bid deposit: ${title}`,
    category: "Zem Bid",
    sellerId: "zemora-bid",
    buyerId,
    buyerName,
    buyerPhone,
    buyerAddress,
    quantity: 1,
    ...priceFields(depositBdt),
  };
  const nothingEarned = { zemoraFeeBdt: 0, sellerFeeRatePct: 0, sellerPayoutBdt: 0 };
  // The order of the spreads matters: the zero fees and the times replace fields of the same name
  // from newOrderFields.
  return { ...newOrderFields(input, depositOrderId, null, now), ...nothingEarned, ...times };
}

/**
 * Changes the deposit after the maximum has changed. The new price replaces what staff took off the
 * old one.
 */
export const changeDeposit = (batch: Batch, bid: BidRequest, depositBdt: number): void =>
  batch.update(orderPath(bid.depositOrderId), {
    ...priceFields(depositBdt),
    adminAdjustmentBdt: 0,
  });

/** All received money counts as deposit: it is deducted from the bill or refunded. */
const depositOf = (order: Order): number => orderMoney(order).refundableBdt;

/** Records the paid deposit, so that Zemora can bid. */
export function recordDeposit(batch: Batch, bid: BidRequest, order: Order, step: Step): void {
  const depositBdt = depositOf(order);
  const paid = { depositPaid: true, depositBdt, depositPaidFrom: paymentSource(order) };
  // A new maxSince starts here, because the maximum counts from the moment the deposit is
  // recorded, not from the request.
  moveBid(batch, bid, "active", step, { ...paid, maxSince: new Time(step.now) });
}

export function maximumNote(maxBidJpy: number): Bilingual {
  const maximum = formatYenRounded(maxBidJpy);
  return { en: `Max ${maximum}`, bn: `ম্যাক্স বিড ${maximum}` };
}

/** Applies a higher maximum once the rest of its deposit is paid. */
function applyWantedMaximum(store: Store, bid: BidRequest, order: Order, maxBidJpy: number): void {
  const now = Date.now();
  const prices = { pricing: storedPricing(store), rate: bid.rate };
  // The estimate is worked out anew with the stored pricing but the bid's own rate. The fields
  // after the spread win over estimated ones, so depositBdt is the money received. Clearing
  // wantedMaxJpy keeps the next change of the order from applying the maximum again.
  const changes = {
    ...estimateFields(prices, { ...bid, maxBidJpy }),
    depositBdt: depositOf(order),
    wantedMaxJpy: null,
    maxSince: new Time(now),
  };
  const note = maximumNote(maxBidJpy);
  store.write((batch) => moveBid(batch, bid, "active", { by: "system", note, now }, changes));
}

function updateDepositSum(store: Store, bid: BidRequest, order: Order): void {
  const depositBdt = depositOf(order);
  if (depositBdt === bid.depositBdt) return;
  store.write((batch) => batch.update(bidPath(bid.id), { depositBdt }));
}

/** Updates the request after a change to its deposit's order. */
export function updateDepositOfBid({ id }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  const bid = order?.kind === "deposit" ? storedBid(store, order.itemId) : null;
  if (!order || !bid) return;
  const { depositPaid, wantedMaxJpy } = bid;
  const step = { by: "system", now: Date.now() };
  // This test comes first, so that money for an ended bid is refunded and can't activate it again,
  // whatever the order's status is.
  if (!isOpenBid(bid)) {
    refundLateDeposit(store, bid, {
      en: "Money for the deposit came after the end and goes back.",
      bn: "ডিপোজিটের টাকা শেষ হওয়ার পরে এসেছে, তাই ফেরত যাচ্ছে।",
    });
  } else if (isAt(ENDED_ORDER_STATUSES, order)) {
    const note = { en: "The deposit was not paid.", bn: "ডিপোজিট দেওয়া হয়নি।" };
    store.write((batch) => endBid(batch, bid, "cancelled", { ...step, note }));
  } else if (!isAt(PAID_ORDER_STATUSES, order)) {
    return;
  } else if (!depositPaid) {
    store.write((batch) => recordDeposit(batch, bid, order, step));
  } else if (wantedMaxJpy && orderMoney(order).dueBdt === 0) {
    // Nothing may be due any more: if the deposit went from 2,000 to 3,000 and 2,000 has come in,
    // 1,000 is open and the old maximum stays.
    applyWantedMaximum(store, bid, order, wantedMaxJpy);
  } else updateDepositSum(store, bid, order);
}

/** Refunds the deposit when the order of a won lot is cancelled or refunded. */
export function refundDepositOfWin({ id }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  if (order?.source !== "zem_bid" || !isAt(ENDED_ORDER_STATUSES, order)) return;
  const [bid] = findBids(store, { field: "finalOrderId", op: "==", value: id });
  // If the bill ended unpaid and its latest step wasn't an admin's, its discount still counts as
  // used, so the deposit it covers stays kept.
  if (bid) {
    refundLateDeposit(store, bid, { en: "The deposit goes back.", bn: "ডিপোজিট ফেরত যাচ্ছে।" });
  }
}

/** Ends a request that hasn't won. */
export function endBid(
  batch: Batch,
  bid: BidRequest,
  status: "lost" | "cancelled" | "expired",
  step: Step,
): void {
  const order = storedOrder(batch, bid.depositOrderId);
  // Drop the extra deposit for a higher maximum.
  if (order && bid.wantedMaxJpy && !isPaymentBeingChecked(order)) {
    // This goes before the refund step, which reads the order again through the batch. While a
    // payment is being checked the higher price stays, as that money may still arrive.
    changeDeposit(batch, bid, bid.depositBdt);
  }
  moveBidAndRefund(batch, bid, status, step, { liveLeading: false, liveWinner: false });
}
