/*
 * Records the steps that staff take on a bid request, from placing the bid in Japan to sending
 * back the deposit. The handler loads the request, checks that the step fits its status, and runs
 * `win` or the matching entry of `STEPS` in one write. A step that is already recorded succeeds
 * without writing again. A win creates a final order as the bill; undoing it cancels that order
 * and takes the earlier status from the history.
 */
import type { BidRequest } from "../../../src/japan-bids/bid-request";
import {
  BIDDING_STATUSES,
  isOpenBid,
  isTooEarly,
  mayStaffRecord,
  type StaffBidAction,
} from "../../../src/japan-bids/bid-steps";
import { finalBill } from "../../../src/japan-bids/final-bill";
import type { BidOperations, StaffBidStep } from "../../../src/japan-bids/operations";
import { formatTakaRounded, formatYenRounded } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { type Bilingual, inBoth } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import { type Batch, newId } from "../../store";
import { storedPricing } from "../../stored-pricing";
import { releaseMoney } from "../account/wallet";
import type { Handlers } from "../handlers";
import { moveOrder, storedOrder } from "../order/stored-orders";
import { changeDeposit, endBid } from "./deposit";
import {
  moveBidAndRefund,
  recordDepositRefund,
  refundableDeposit,
  takeRefundOutAgain,
} from "./deposit-refund";
import { writeFinalOrder } from "./final-order";
import { bidForStaff, bidPath, moveBid, type Step } from "./stored-bids";

type Won = Extract<StaffBidStep, { action: "won" }>;

function readWin({ wonPriceJpy, jpShippingJpy, deliveryBdt }: Won) {
  // A delivery that wasn't typed passes the check as 0 but is returned as null, so `win` can tell
  // it from free delivery.
  const sums = [wonPriceJpy, asNumber(jpShippingJpy), deliveryBdt ?? 0];
  // Written as `!(… > 0)` so that NaN is refused too. Shipping and delivery may be 0, the winning
  // price may not.
  if (!(wonPriceJpy > 0) || !sums.every((sum) => Number.isSafeInteger(sum) && sum >= 0)) {
    reject("invalid-argument", "Type the winning price, shipping and delivery as whole numbers.");
  }
  return { wonPriceJpy, jpShippingJpy: asNumber(jpShippingJpy), deliveryBdt: deliveryBdt ?? null };
}

/**
 * "Won at ¥12,000" with the note "paid" becomes "Won at ¥12,000 · paid"; an empty note adds no
 * separator.
 */
const withNote = (what: Bilingual, { note = "" }: Step): Bilingual =>
  inBoth((say) => [say(what), say(note)].filter(Boolean).join(" · "));

/** Records a win and creates the bill. */
function win(batch: Batch, bid: BidRequest, sent: Won, step: Step): void {
  const won = readWin(sent);
  const pricing = storedPricing(batch);
  const bill =
    finalBill(pricing, bid, won) ??
    reject("failed-precondition", "This request has no exchange rate, so it can’t be billed.");
  // Null means that neither staff nor the pricing gave a delivery price.
  if (bill.deliveryBdt === null) {
    reject("failed-precondition", "Type the delivery: this kind of item has no fixed price.");
  }
  const { wonPriceJpy } = won;
  const finalOrderId = newId();
  if (bid.wantedMaxJpy) changeDeposit(batch, bid, bid.depositBdt);
  writeFinalOrder(batch, bid, { id: finalOrderId, wonPriceJpy, bill, pricing }, step.now);
  const price = formatYenRounded(wonPriceJpy);
  const note = withNote({ en: `Won at ${price}`, bn: `${price} দামে জিতেছেন` }, step);
  // `bid` was read before this win, so the new order's id goes into the stored changes and also
  // into the copy passed to the refund.
  const final = { finalTotalBdt: bill.totalBdt, finalDueBdt: bill.dueBdt, finalOrderId };
  const changes = { wonPriceJpy, ...final };
  // The part of the deposit above the bill is refunded.
  moveBidAndRefund(batch, { ...bid, finalOrderId }, "won", { ...step, note }, changes);
}

/** Whether the bill is still unpaid and unused. */
function mayTakeBack(bill: Order): boolean {
  // A bill of 0 is confirmed with nothing to pay, so that status alone doesn't block the undo.
  // Other bills must be unpaid, with no money received and no payment being checked.
  const isFree = bill.status === "confirmed" && bill.totalBdt === 0;
  const isOpen = isAt(UNPAID_ORDER_STATUSES, bill) && !isPaymentBeingChecked(bill);
  return isFree || (isOpen && orderMoney(bill).receivedBdt === 0);
}

/**
 * Undoes a win that was recorded by mistake: cancels the bill and restores the bid with its
 * deposit.
 */
function takeBackWin(batch: Batch, bid: BidRequest, step: Step): void {
  const bill = storedOrder(batch, bid.finalOrderId ?? "");
  // A missing bill is refused as well, since there is nothing to cancel.
  if (!bill || !mayTakeBack(bill)) {
    reject(
      "failed-precondition",
      "The order for this win has moved on, so the win can’t be taken back. Open its order.",
    );
  }
  const { by, now } = step;
  moveOrder(batch, bill, "cancelled", { by: "admin", byName: by, note: "The win was a slip", now });
  const deposit = storedOrder(batch, bid.depositOrderId);
  // Searches from the newest entry backwards for the last status in which the request was bidding.
  // If there is none, it becomes "active".
  const before = bid.history.findLast(({ status }) =>
    BIDDING_STATUSES.some((its) => its === status),
  );
  // Clears everything the win and its refund stored, so the request can be won again. The deposit
  // amount comes from the deposit's order; without that order it stays as it is.
  moveBid(batch, bid, (before?.status as BidRequest["status"]) ?? "active", step, {
    wonPriceJpy: null,
    finalTotalBdt: null,
    finalDueBdt: null,
    finalOrderId: null,
    refundDue: false,
    refundedTo: "",
    heldUntilMs: 0,
    ...(deposit && { depositBdt: orderMoney(deposit).refundableBdt }),
  });
}

/** All steps except a win. */
const STEPS: Record<
  Exclude<StaffBidAction, "won">,
  (batch: Batch, bid: BidRequest, step: Step) => void
> = {
  // This step and the next only change the status and history.
  bid_placed: (batch, bid, step) => moveBid(batch, bid, "bid_placed", step),
  outbid: (batch, bid, step) => moveBid(batch, bid, "outbid", step),
  undo_won: takeBackWin,
  lost: (batch, bid, step) => endBid(batch, bid, "lost", step),
  cancel: (batch, bid, step) => endBid(batch, bid, "cancelled", step),
  refund_sent(batch, bid, step) {
    if (bid.refundDue) {
      // Money that has come since is due separately.
      const amountBdt = Math.min(refundableDeposit(batch, bid).byHandBdt, bid.depositBdt);
      // With 3,000 refundable by hand and a `depositBdt` of 2,000, 2,000 is recorded.
      recordDepositRefund(batch, bid, { amountBdt, mode: "manual" }, step.now);
    } else takeRefundOutAgain(batch, bid, step.now);
    // Never empty, because `isSentBy` takes an empty `refundedTo` to mean that nothing was sent.
    const refundedTo = bid.depositPaidFrom || "customer";
    const note = withNote({ en: "Deposit sent back", bn: "ডিপোজিট ফেরত পাঠানো হয়েছে" }, step);
    // The status stays the same, but the new history entry matters: `isSentBy` reads from it who
    // sent the refund.
    moveBid(
      batch,
      bid,
      bid.status,
      { ...step, note },
      { refundDue: false, refundedTo, heldUntilMs: 0 },
    );
  },
  // Adds no history entry, as nothing was sent; it releases the held money and clears the hold.
  refund_not_sent(batch, { id, buyerId }) {
    releaseMoney(batch, buyerId, id);
    batch.update(bidPath(id), { heldUntilMs: 0 });
  },
};

/**
 * Whether this person has already recorded the refund. Throws if a colleague or the customer's
 * wallet was first.
 */
function isSentBy(name: string, { refundedTo, history }: BidRequest): boolean {
  // Comes first because a refund to the wallet blocks sending by hand, whoever recorded it.
  if (refundedTo === "wallet") {
    reject(
      "failed-precondition",
      "This deposit is in the customer’s Zem Wallet already. Don’t send it, or ask for it back.",
    );
  }
  // Takes the author of the newest history entry as the sender.
  const by = history.at(-1)?.by;
  if (refundedTo && by !== name) {
    reject("already-exists", `${by} has sent this deposit back already.`);
  }
  return refundedTo !== "";
}

/** Whether the step is already recorded, by a repeated request or a colleague. */
function isDone(sent: StaffBidStep, bid: BidRequest, name: string): boolean {
  const { status, wonPriceJpy } = bid;
  if (sent.action === "refund_sent") return isSentBy(name, bid);
  if (sent.action === "refund_not_sent") return bid.refundedTo === "wallet";
  // The price must match too. Repeating a win at 12,000 succeeds, but sending 13,000 afterwards is
  // refused.
  if (sent.action === "won") return status === "won" && wonPriceJpy === sent.wonPriceJpy;
  // An open request means that the win is already undone.
  if (sent.action === "undo_won") return isOpenBid(bid);
  // "cancel" is the only remaining action whose name differs from the status it leads to.
  return status === (sent.action === "cancel" ? "cancelled" : sent.action);
}

/** Names the colleague who was first, and their step. */
function movedOnText({ history }: BidRequest): string {
  // Steps by the customer or the system name nobody, so the text then only asks staff to look
  // again.
  const { by = "", note = "" } = history.at(-1) ?? {};
  const isOfTeam = by !== "" && by !== "customer" && by !== "system";
  const first = isOfTeam ? ` ${by} was first${note && `: ${note}`}.` : "";
  return `This request has moved on.${first} Look at it again.`;
}

/** Records what happened in Japan and which refunds staff have sent. */
export const adminBidAction: Handlers<BidOperations>["adminBidAction"] = (
  sent,
  { caller, store, now },
) => {
  const bid = bidForStaff(store, sent.id, caller);
  const step = { by: staffNameOf(caller), note: cutText(asText(sent.note).trim(), 500), now };
  const { action } = sent;
  // `hasOwn` keeps inherited names such as "toString" from passing as a step.
  if (action !== "won" && !Object.hasOwn(STEPS, action)) {
    reject("invalid-argument", "There is no such step.");
  }
  // Checked before the general rule, so staff learn that they only have to wait.
  if (isTooEarly(action, bid)) {
    reject(
      "failed-precondition",
      "Customers still bid on this lot here. Record this once their bidding has closed.",
    );
  }
  if (!mayStaffRecord(action, bid)) {
    // A repeated click ends here with success, so neither the step nor the staff work is recorded
    // twice.
    if (isDone(sent, bid, step.by)) return { ok: true };
    reject("failed-precondition", movedOnText(bid));
  }
  const { depositBdt } = bid;
  // `amountBdt` is the sum the staff member acted on. If 2,000 was sent but 3,000 is due by now,
  // the step is refused; without an amount, the check passes.
  if (sent.action === "refund_sent" && (sent.amountBdt ?? depositBdt) !== depositBdt) {
    const due = formatTakaRounded(depositBdt);
    reject("failed-precondition", `${due} has to go back now. Look at this request again.`);
  }
  store.write((batch) => {
    if (action === "won") win(batch, bid, sent, step);
    else STEPS[action](batch, bid, step);
    // Counted in the same write as the step itself.
    countStaffWork(batch, caller.uid, "bid", now);
  });
  return { ok: true };
};
