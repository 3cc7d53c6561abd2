/*
 * Moves deposit money between a customer's wallet and the order behind the bid's deposit. Paying
 * takes the whole sum due, pays the order and activates the bid in one write. Refunding books the
 * free part of the deposit on the order and holds in the wallet what staff would otherwise send.
 * Both handlers answer a repeated request from the stored bid, without moving money again.
 */
import { HOLD_MS, heldMoneyText } from "../../../src/account/held-money";
import { payFromPockets } from "../../../src/account/wallet-payment";
import { depositDeadlineMs } from "../../../src/japan-bids/bid-steps";
import type { BidOperations } from "../../../src/japan-bids/operations";
import { untranslated } from "../../../src/lib/sentence";
import { orderMoney } from "../../../src/order/order-money";
import { canPayFromWallet } from "../../../src/order/payable-orders";
import { reject } from "../../errors";
import { payOrder, spendableWallet } from "../account/pay-from-wallet";
import { holdMoney, moveWalletMoney, storedWallet, walletOwner } from "../account/wallet";
import type { Handlers } from "../handlers";
import { storedOrder } from "../order/stored-orders";
import { freeForWalletBdt } from "../order/typed-money";
import { recordDeposit } from "./deposit";
import { recordDepositRefund, refundableDeposit } from "./deposit-refund";
import { bidPath, ownBid } from "./stored-bids";

const rejectUnpayable = (): never =>
  reject("failed-precondition", {
    en: "This deposit can’t be paid any more.",
    bn: "এই ডিপোজিট এখন আর দেওয়া যাবে না।",
  });

/** Pays a deposit from the customer's wallet, using Zem Lite first. */
export const payBidDepositFromWallet: Handlers<BidOperations>["payBidDepositFromWallet"] = (
  { id },
  { caller, store, now },
) => {
  const uid = walletOwner(caller);
  const bid = ownBid(store, id, caller);
  // The same request again: the first answer was lost.
  if (bid.depositPaid) return { ok: true };
  const order = storedOrder(store, bid.depositOrderId);
  // The comparison is strict: a payment at the exact deadline is already too late.
  const isInTime = now < depositDeadlineMs(bid, now);
  if (!order || bid.status !== "awaiting_deposit" || !isInTime) return rejectUnpayable();
  if (!canPayFromWallet(order)) {
    reject("failed-precondition", {
      en: "You have already reported a payment for this deposit. Zemora is checking it.",
      bn: "এই ডিপোজিটের পেমেন্টের তথ্য আগেই দিয়েছেন। Zemora মিলিয়ে দেখছে।",
    });
  }
  store.write((batch) => {
    const wallet = storedWallet(batch, uid);
    const [part] = payFromPockets(spendableWallet(store, wallet, [order], now), [order]);
    // Part payments aren't taken: with 3,000 due and 2,999 spendable, this rejects before anything
    // is written to the batch.
    if (!part || part.total < orderMoney(order).dueBdt) {
      const isTooLittle = {
        en: "There is not enough money in your Zem Wallet.",
        bn: "আপনার Zem Wallet-এ যথেষ্ট টাকা নেই।",
      };
      reject("failed-precondition", heldMoneyText(wallet, now) || isTooLittle);
    }
    payOrder(batch, order, part, now);
    moveWalletMoney(batch, uid, {
      lite: -part.lite,
      welcome: -part.welcome,
      money: -part.money,
      type: "bid_deposit_paid",
      note: untranslated(bid.title),
      now,
    });
    // The order is read again through the batch because payOrder has just changed it, and
    // recordDeposit takes both the sum and the payment source from what it is given.
    recordDeposit(batch, bid, storedOrder(batch, order.id) ?? order, { by: "customer", now });
  });
  return { ok: true };
};

/** Refunds a deposit to the customer's wallet, so that staff needn't send it. */
export const bidRefundToWallet: Handlers<BidOperations>["bidRefundToWallet"] = (
  { id },
  { caller, store, now },
) => {
  const bid = ownBid(store, id, caller);
  if (!bid.refundDue && bid.refundedTo === "wallet") return { creditedBdt: bid.depositBdt };
  if (!bid.refundDue) {
    reject("failed-precondition", {
      en: "No deposit is waiting to be returned for this bid.",
      bn: "এই বিডের কোনো ডিপোজিট ফেরত দেওয়া বাকি নেই।",
    });
  }
  return store.write((batch) => {
    // Both sums are fixed before the loop, since each recorded refund lowers what is still
    // refundable. With 1,000 from the wallet and 2,000 by hand, the first pass leaves a rest and
    // the second ends the order. A sum of 0 is skipped by recordDepositRefund.
    const { walletBdt, byHandBdt } = refundableDeposit(batch, bid);
    const order = storedOrder(batch, bid.depositOrderId);
    if (order && byHandBdt > freeForWalletBdt(store, order)) {
      reject("failed-precondition", {
        en: "Zemora sends this deposit back to the account that it came from, within 24 hours.",
        bn: "যে অ্যাকাউন্ট থেকে ডিপোজিট দিয়েছেন, Zemora ২৪ ঘণ্টার মধ্যে সেখানেই ফেরত পাঠাবে।",
      });
    }
    for (const amountBdt of [walletBdt, byHandBdt]) {
      recordDepositRefund(batch, bid, { amountBdt, mode: "wallet" }, now);
    }
    // The bid's id is the key of the hold: takeRefundOutAgain releases the money by it if staff
    // had already sent the refund.
    holdMoney(batch, bid.buyerId, { source: bid.id, amountBdt: byHandBdt, now });
    const heldUntilMs = now + HOLD_MS;
    batch.update(bidPath(bid.id), { refundDue: false, refundedTo: "wallet", heldUntilMs });
    return { creditedBdt: walletBdt + byHandBdt };
  });
};
