/*
 * Handles invitations by code in two stages that may lie far apart. When a new customer enters a
 * friend's code, redeemReferral credits the customer and stores the code in the customer's wallet.
 * When an order of that customer arrives, rewardReferral finds the friend through the stored code
 * and pays the reward. The customer's wallet holds the state of both stages: referredByCode allows
 * one code per account, and referralRewardedAt allows one reward per customer. The friend's wallet
 * counts the invitations of the day.
 */
import type { AccountOperations } from "../../../src/account/operations";
import { FRIENDS_FIRST_ORDER } from "../../../src/account/wallet-ledger";
import {
  REFERRAL_REWARD_MONEY_BDT,
  REFERRAL_WELCOME_LITE_BDT,
  REFERRALS_PER_DAY,
} from "../../../src/account/wallet-rules";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import { refuse } from "../../../src/lib/result";
import { dhakaDayKey } from "../../../src/lib/time";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { Time } from "../../platform/values";
import { isSamePerson } from "../../same-person";
import type { Store, StoredChange } from "../../store";
import type { OperationContext } from "../handlers";
import { findOrders, hasArrived } from "../order/stored-orders";
import { ordersByPhone } from "../order/tracking-keys";
import { notify } from "./notifications";
import { findWalletOwner, moveWalletMoney, storedWallet, walletOwner, walletPath } from "./wallet";

type Redeem = AccountOperations["redeemV4Referral"];

/** All orders that this buyer has received. */
const deliveredOrdersOf = (store: Store, buyerId: string): Order[] =>
  findOrders(store, { field: "buyerId", op: "==", value: buyerId }).filter((order) =>
    isAt(DELIVERED_ORDER_STATUSES, order),
  );

/** Gives a new customer a one-time welcome credit for a friend's code. */
export function redeemReferral(
  { code }: Parameters<Redeem>[0],
  { caller, store, now }: OperationContext,
): ReturnType<Redeem> {
  const uid = walletOwner(caller);
  // Codes are compared in capitals without outer spaces, so " ab12 " finds the owner of AB12. An
  // empty code skips the search and is refused like an unknown one.
  const friendsCode = asText(code).trim().toUpperCase();
  const friend = friendsCode && findWalletOwner(store, friendsCode);
  if (!friend) {
    return refuse({
      en: "Nobody has this code. Check it with your friend.",
      bn: "এই কোডটি কারও নয়। বন্ধুর সাথে মিলিয়ে দেখুন।",
    });
  }
  // Comes before the wider check for the same person, so that somebody who enters their own code
  // gets the plainer message.
  if (friend === uid) {
    return refuse({
      en: "This is your own code. Share it with your friends.",
      bn: "এটি আপনার নিজের কোড। বন্ধুদের সাথে শেয়ার করুন।",
    });
  }
  if (isSamePerson(store, friend, uid)) {
    return refuse({
      en: "This code belongs to your own phone number or address. Is it a relative's? Write to us: we check it and add your credit.",
      bn: "এই কোডের ফোন নম্বর বা ঠিকানা আপনারটির সাথে মিলে যায়। কোডটি পরিবারের কারও? আমাদের লিখুন, দেখে আপনার ক্রেডিট যোগ করে দেব।",
    });
  }
  if (storedWallet(store, uid).referredByCode) {
    return refuse({
      en: "You have already used a friend’s code.",
      bn: "আপনি আগেই একজন বন্ধুর কোড ব্যবহার করেছেন।",
    });
  }
  // Only delivered orders count here. A customer whose first order is still on its way can use a
  // code.
  if (deliveredOrdersOf(store, uid).length > 0) {
    return refuse({
      en: "A friend’s code is for new customers, before their first order is delivered.",
      bn: "বন্ধুর কোড শুধু নতুন কাস্টমারদের জন্য, প্রথম অর্ডার ডেলিভারির আগে।",
    });
  }
  const today = dhakaDayKey(now);
  const { invitedDay, invitedToday } = storedWallet(store, friend);
  // The counter belongs to the day stored beside it. If the friend's wallet has 3 invitations from
  // yesterday, today starts at 0 and the write below stores 1 with today's date, so nothing has to
  // reset it at midnight.
  const invited = invitedDay === today ? invitedToday : 0;
  if (invited >= REFERRALS_PER_DAY) {
    return refuse({
      en: "This code has welcomed many new customers today. Try it again tomorrow.",
      bn: "এই কোড আজ অনেকে ব্যবহার করেছেন। আগামীকাল আবার চেষ্টা করুন।",
    });
  }
  // Every refusal returns before this write, so a refused code changes neither wallet and doesn't
  // use up one of the friend's invitations.
  store.write((batch) => {
    batch.update(walletPath(friend), { invitedDay: today, invitedToday: invited + 1 });
    // The same amount goes into both fields because the welcome credit is included in Zem Lite.
    // The welcome part is tracked so that it can be withheld if another account with the same
    // phone number has already used one.
    moveWalletMoney(batch, uid, {
      lite: REFERRAL_WELCOME_LITE_BDT,
      welcome: REFERRAL_WELCOME_LITE_BDT,
      type: "referral_welcome_bonus",
      note: { en: `Code ${friendsCode}`, bn: `কোড ${friendsCode}` },
      now,
    });
    // Blocks a second code for this account, and is what later leads from an arrived order to the
    // friend.
    batch.update(walletPath(uid), { referredByCode: friendsCode });
  });
  return { ok: true, creditedBdt: REFERRAL_WELCOME_LITE_BDT };
}

/**
 * Whether the order counts for the referral: it was paid with money from outside, its buyer is
 * really new, and buyer, friend and seller are different people.
 */
function countsForReferral(store: Store, order: Order, friend: string): boolean {
  const { buyerId, sellerId, buyerPhone } = order;
  // Compares all three pairs: friend and buyer, seller and friend, seller and buyer. One match is
  // enough to rule the order out.
  const isOwn =
    isSamePerson(store, friend, buyerId) ||
    [friend, buyerId].some((uid) => isSamePerson(store, sellerId, uid));
  // The phone number shows whether the buyer has received orders before under another account.
  // Orders of this same account are left out, since the one that has just arrived is among them.
  const isKnown = ordersByPhone(store, buyerPhone).some(
    (other) => other.buyerId !== buyerId && isAt(DELIVERED_ORDER_STATUSES, other),
  );
  return orderMoney(order).receivedBdt > 0 && !isOwn && !isKnown;
}

/** Rewards the friend who invited the buyer, once, when the first such order arrives. */
export function rewardReferral(change: StoredChange, store: Store): void {
  const buyerId = asText(change.data.buyerId);
  if (!hasArrived(change) || !buyerId) return;
  const { referredByCode, referralRewardedAt } = storedWallet(store, buyerId);
  // Stays empty if the buyer used no code, if the reward was already paid, or if nobody owns the
  // code now.
  const friend = referredByCode && !referralRewardedAt && findWalletOwner(store, referredByCode);
  if (!friend) return;
  // Looks the order up among the delivered ones in the store instead of relying on the change, so
  // an order that has moved on to another state since then earns nothing.
  const order = deliveredOrdersOf(store, buyerId).find(({ id }) => id === change.id);
  // An order that doesn't count leaves referralRewardedAt unset, so a later order of this buyer
  // can still bring the reward.
  if (!order || !countsForReferral(store, order, friend)) return;

  const now = Date.now();
  const amount = formatTakaRounded(REFERRAL_REWARD_MONEY_BDT);
  store.write((batch) => {
    moveWalletMoney(batch, friend, {
      money: REFERRAL_REWARD_MONEY_BDT,
      type: "referral_completed_bonus",
      note: FRIENDS_FIRST_ORDER,
      now,
    });
    // Marks the buyer's wallet, not the friend's, because a friend can earn a reward for each
    // customer invited. It belongs in the same write as the money: without the mark, the buyer's
    // next order would pay again.
    batch.update(walletPath(buyerId), { referralRewardedAt: new Time(now) });
    // Without a title, the notice takes the name of its type, and without byLetter no email is
    // queued.
    notify(batch, {
      userId: friend,
      type: "wallet_received",
      body: {
        en: `${amount} Zem Money: the first order of a friend you invited was delivered.`,
        bn: `${amount} Zem Money: আপনার বন্ধুর প্রথম অর্ডার ডেলিভারি হয়েছে।`,
      },
      link: accountPaths.wallet,
    });
  });
}
