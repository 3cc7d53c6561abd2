import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { isOpenBid, lowestRaiseJpy, mayCustomerCancel } from "../../../src/japan-bids/bid-steps";
import type { BidOperations } from "../../../src/japan-bids/operations";
import { asNumber } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import { orderMoney } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { storedPricing } from "../../stored-pricing";
import type { Handlers, OperationContext } from "../handlers";
import { orderPath, storedOrder } from "../order/stored-orders";
import { estimateFields } from "./bid-estimate";
import { checkMaximum } from "./create-bid-request";
import { changeDeposit, endBid, maximumNote } from "./deposit";
import { storedLiveLot } from "./live-lots";
import { lotFields } from "./new-bid";
import { readLot } from "./read-lot";
import { bidForStaff, bidPath, moveBid, ownBid } from "./stored-bids";

/** Later, Zemora can't be sure to raise the bid in Japan in time. */
const LAST_RAISE_MS = 5 * MINUTE_MS;

/** A paid deposit covers a maximum that would need up to twice this deposit today. */
const COVERS_TIMES = 2;

const DONE = { ok: true } as const;

const ENDED = {
  en: "This bid has ended.",
  bn: "এই বিড শেষ হয়ে গেছে।",
};

function checkMayRaise(store: Store, bid: BidRequest, endsAtMs: number, now: number): void {
  if (endsAtMs - now < LAST_RAISE_MS) {
    reject("failed-precondition", {
      en: "It is too late to raise your max: less than 5 minutes are left.",
      bn: "ম্যাক্স বাড়ানোর সময় আর নেই: ৫ মিনিটের কম বাকি।",
    });
  }
  const lot = storedLiveLot(store, bid.liveLotKey ?? "");
  const isClosed = lot && (lot.status !== "live" || lot.closeAtMs <= now);
  if (isClosed && !bid.liveWinner) {
    reject("failed-precondition", {
      en: "The bidding on Zemora has closed for this lot.",
      bn: "এই লটে Zemora-এ বিড বন্ধ হয়ে গেছে।",
    });
  }
}

/** Whether the paid deposit is enough for this maximum. */
const isCovered = (
  { depositBdt, rate }: BidRequest,
  maxBidJpy: number,
  { bid }: MasterPricingConfig,
): boolean => maxBidJpy * rate * bid.depositPct <= depositBdt * COVERS_TIMES * 100;

/** Asks for the rest of a higher deposit. The new maximum applies once that is paid. */
function requestHigherDeposit(
  store: Store,
  bid: BidRequest,
  raised: ReturnType<typeof estimateFields>,
) {
  if (!bid.depositPaid) {
    reject("failed-precondition", {
      en: "We are still checking your deposit. Please raise your max once it is confirmed.",
      bn: "আপনার ডিপোজিট এখনো যাচাই হচ্ছে। কনফার্ম হলে ম্যাক্স বাড়ান।",
    });
  }
  const order = storedOrder(store, bid.depositOrderId);
  store.write((batch) => {
    changeDeposit(batch, bid, raised.depositBdt);
    // Without this field, a paid order would count as paid at the new price.
    if (order) batch.update(orderPath(order.id), { paidBdt: orderMoney(order).receivedBdt });
    batch.update(bidPath(bid.id), { wantedMaxJpy: raised.maxBidJpy });
  });
  return { ok: true as const, addBdt: raised.depositBdt - bid.depositBdt };
}

/** Drops the wish for a higher maximum, unless a payment for it is being checked. */
function dropWantedMaximum(store: Store, bid: BidRequest): void {
  const order = storedOrder(store, bid.depositOrderId);
  if (!order || isPaymentBeingChecked(order)) return;
  store.write((batch) => {
    changeDeposit(batch, bid, bid.depositBdt);
    batch.update(bidPath(bid.id), { wantedMaxJpy: null });
  });
}

function raise(bid: BidRequest, maxBidJpy: number, { store, now }: OperationContext) {
  if (isOpenBid(bid) && bid.maxBidJpy === maxBidJpy) {
    // Otherwise it is the same request again, because the first answer was lost.
    if (bid.wantedMaxJpy) dropWantedMaximum(store, bid);
    return DONE;
  }
  if (!isOpenBid(bid)) reject("failed-precondition", ENDED);
  const lot = readLot(bid.url, now);
  if (!lot.open) reject("failed-precondition", ENDED);
  checkMayRaise(store, bid, lot.endsAtMs, now);
  checkMaximum(maxBidJpy, lowestRaiseJpy({ ...lot, maxBidJpy: bid.maxBidJpy }));

  const pricing = storedPricing(store);
  const raised = estimateFields({ pricing, rate: bid.rate }, { ...bid, maxBidJpy });
  // If the customer has already sent money, they sent the old amount.
  const isSent = bid.depositPaid || storedOrder(store, bid.depositOrderId)?.bkashTrxId !== "";
  if (isSent && !isCovered(bid, maxBidJpy, pricing))
    return requestHigherDeposit(store, bid, raised);
  const depositBdt = isSent ? bid.depositBdt : raised.depositBdt;
  store.write((batch) => {
    changeDeposit(batch, bid, depositBdt);
    moveBid(
      batch,
      bid,
      bid.depositPaid ? "active" : "awaiting_deposit",
      { by: "customer", note: maximumNote(maxBidJpy), now },
      {
        ...raised,
        depositBdt,
        wantedMaxJpy: null,
        ...lotFields(lot, now),
        maxSince: new Time(now),
      },
    );
  });
  return DONE;
}

function cancel(bid: BidRequest, { store, now }: OperationContext): void {
  if (bid.status === "cancelled") return;
  if (!isOpenBid(bid)) reject("failed-precondition", ENDED);
  if (!mayCustomerCancel(bid)) {
    reject("failed-precondition", {
      en: "Zemora is bidding for you in Japan already, so this bid can’t be cancelled any more.",
      bn: "Zemora জাপানে আপনার হয়ে বিড করছে, তাই এটি আর বাতিল করা যাবে না।",
    });
  }
  store.write((batch) => endBid(batch, bid, "cancelled", { by: "customer", now }));
}

/** Lets the customer raise the maximum or cancel the bid. */
export const updateBidRequest: Handlers<BidOperations>["updateBidRequest"] = (sent, context) => {
  const bid = ownBid(context.store, sent.id, context.caller);
  if (sent.action === "raise") return raise(bid, asNumber(sent.maxBidJpy), context);
  if (sent.action !== "cancel") reject("invalid-argument", "Choose what to do with this bid.");
  cancel(bid, context);
  return DONE;
};

/** Updates the lot's details in a request, for its customer or for staff. */
export const refreshBidRequest: Handlers<BidOperations>["refreshBidRequest"] = (
  { id },
  { caller, store, now },
) => {
  const isForStaff = caller.may("marketplace");
  const bid = isForStaff ? bidForStaff(store, id, caller, "view") : ownBid(store, id, caller);
  const lot = readLot(bid.url, now);
  store.write((batch) => batch.update(bidPath(bid.id), lotFields(lot, now)));
  return { ok: true };
};
