import { MINUTE_MS, SECOND_MS } from "../src/lib/time";
import { returnWalletMoney } from "./operations/account/give-back";
import { settlePoints } from "./operations/account/points";
import { rewardReferral } from "./operations/account/referrals";
import { closeDueLots } from "./operations/auction/close-lots";
import { tellOfDeliveryDetails, tellOfRating } from "./operations/auction/deal-notices";
import { tellOfLot } from "./operations/auction/lot-notices";
import { lotQuestionNotices } from "./operations/auction/question-notices";
import { reviewLot } from "./operations/auction/review-lot";
import {
  followUnpaidWins,
  freeUnpaidLot,
  writeToNextBidder,
} from "./operations/auction/unpaid-wins";
import { checkPaidOrder, checkWaitingOrders } from "./operations/japan/check-shop-page";
import { checkWatchedPrices } from "./operations/japan/check-watched-prices";
import { followParcels } from "./operations/japan/follow-parcels";
import { tellOfBid } from "./operations/japan-bids/bid-notices";
import { runDealAlerts } from "./operations/japan-bids/deal-alerts";
import { followDeposit, freeDepositOfWin } from "./operations/japan-bids/deposit";
import { followAuctions } from "./operations/japan-bids/follow-auctions";
import { followBid } from "./operations/japan-bids/live-lots";
import { keepExpectedSum } from "./operations/order/expected-sum";
import {
  tellOfArrival,
  tellOfMissingMoney,
  tellOfMove,
  tellOfNewOrder,
} from "./operations/order/notices";
import { tellOfPrice } from "./operations/order/price-notices";
import { keepReturnSums } from "./operations/order/request-return";
import { tellOfReturn } from "./operations/order/return-notices";
import { cancelForgottenOrders, completeDeliveredOrders } from "./operations/order/schedules";
import { matchArrivedPayment } from "./operations/order/settle-payment";
import { tellOfWeight } from "./operations/order/weight-notices";
import { readPickAuctions } from "./operations/picks/live-auction-pick";
import { checkWatchedPicks, tellOfLowerPrice } from "./operations/picks/price-watch";
import { quoteForgottenRequests, quoteNewRequest } from "./operations/proxy/quote-requests";
import { productQuestionNotices } from "./operations/shop/question-notices";
import { returnCoupons } from "./operations/shop/return-coupons";
import { reviewProduct, tellOfReview } from "./operations/shop/review-product";
import { tellApplicant } from "./operations/shop/seller-applications";
import { followSeller } from "./operations/shop/sellers";
import { tellOfStock } from "./operations/shop/stock-notices";
import {
  alertOfBid,
  alertOfExtra,
  alertOfPayment,
  alertOfRequest,
  alertOfWithdrawal,
} from "./operations/staff/alerts";
import { alertOfChat, alertOfThread, remindOfWaiting } from "./operations/staff/waiting-customers";
import type { Outbox } from "./outbox";
import type { Documents } from "./platform/documents";
import { idOf, type Store, type StoredChange } from "./store";
import { answerCustomer, answerForgottenCustomers } from "./worker/assistant";

type Job = { name: string; run: (store: Store, outbox: Outbox) => void | Promise<void> };

type Trigger = {
  /** A collection, such as "v4Orders" or "chats/*\/messages". */
  on: string;
  name: string;
  run: (change: StoredChange, store: Store, outbox: Outbox) => void | Promise<void>;
};

/** What happens by itself every second. */
const everySecond: Job[] = [{ name: "closing lots", run: (store) => closeDueLots(store) }];

/** What happens by itself every minute. */
const everyMinute: Job[] = [
  { name: "cancelling unpaid orders", run: (store) => cancelForgottenOrders(store) },
  { name: "completing delivered orders", run: (store) => completeDeliveredOrders(store) },
  { name: "wins that nobody has paid for", run: followUnpaidWins },
  { name: "answers that were cut off", run: answerForgottenCustomers },
  { name: "reminding the team of who waits", run: (store) => remindOfWaiting(store) },
  { name: "reading auctions in Japan", run: (store) => readPickAuctions(store) },
  { name: "following what customers bid on", run: (store) => followAuctions(store) },
  { name: "searching for deal alerts", run: (store, outbox) => runDealAlerts(store, outbox) },
  { name: "asking for watched prices", run: (store) => checkWatchedPicks(store) },
  { name: "looking at shops before buying", run: (store) => checkWaitingOrders(store) },
  { name: "following parcels in Japan", run: (store) => followParcels(store) },
  { name: "asking for the team's prices", run: (store) => checkWatchedPrices(store) },
  { name: "pricing requests", run: (store, outbox) => quoteForgottenRequests(store, outbox) },
];

/** What happens by itself when a document is new. */
const onNewDocument: Trigger[] = [
  { on: "v4SellerProducts", name: "the check of a product", run: reviewProduct },
  { on: "chats/*/messages", name: "the assistant's answer", run: answerCustomer },
  {
    on: "v4ProductQuestions",
    name: "the seller's notice of a question",
    run: productQuestionNotices.tellSeller,
  },
  { on: "v4Orders", name: "the notice of a new order", run: tellOfNewOrder },
  { on: "v4Orders", name: "the look at the shop before buying", run: checkPaidOrder },
  { on: "v4Orders", name: "the letter of a second chance", run: writeToNextBidder },
  { on: "v4AuctionListings", name: "the check of a lot", run: reviewLot },
  {
    on: "v4AuctionQuestions",
    name: "the notice of a question about a lot",
    run: lotQuestionNotices.tellSeller,
  },
  { on: "v4Reviews", name: "the notice of a seller's rating", run: tellOfRating("sellerId") },
  { on: "v4BuyerRatings", name: "the notice of a buyer's rating", run: tellOfRating("buyerId") },
  { on: "v4Returns", name: "the notice of a return", run: tellOfReturn },
  { on: "incomingPayments", name: "the match of a payment", run: matchArrivedPayment },
  { on: "v4ProxyRequests", name: "the price of a request", run: quoteNewRequest },
  { on: "v4BidRequests", name: "the team's alert of a bid", run: alertOfBid },
  {
    on: "v4WalletWithdrawals",
    name: "the team's alert of a withdrawal",
    run: alertOfWithdrawal,
  },
  { on: "inboxThreads", name: "the team's alert of a customer", run: alertOfThread },
];

/** What happens by itself when a document changes. */
const onChangedDocument: Trigger[] = [
  { on: "v4SellerProducts", name: "the check of a product", run: reviewProduct },
  { on: "v4SellerProducts", name: "the notice of a product's check", run: tellOfReview },
  { on: "v4SellerProducts", name: "the warning of little stock", run: tellOfStock },
  {
    on: "v4ProductQuestions",
    name: "the asker's notice of an answer",
    run: productQuestionNotices.tellAsker,
  },
  { on: "v4Orders", name: "the notice of an order's move", run: tellOfMove },
  { on: "v4Orders", name: "the notice of an arrival in Japan", run: tellOfArrival },
  { on: "v4Orders", name: "the look at the shop before buying", run: checkPaidOrder },
  { on: "v4Orders", name: "the notice of missing money", run: tellOfMissingMoney },
  { on: "v4Orders", name: "the notice of a new price", run: tellOfPrice },
  { on: "v4Orders", name: "the notice of a parcel's weight", run: tellOfWeight },
  { on: "v4Orders", name: "the way back of a wallet's money", run: returnWalletMoney },
  { on: "v4Orders", name: "the sum of an open return", run: keepReturnSums },
  { on: "v4Orders", name: "the sum of a reported payment", run: keepExpectedSum },
  { on: "v4Orders", name: "the points of an order", run: settlePoints },
  { on: "v4Orders", name: "the reward for an invitation", run: rewardReferral },
  { on: "v4Orders", name: "the way back of a coupon", run: returnCoupons },
  { on: "v4Orders", name: "the notice of a winner's address", run: tellOfDeliveryDetails },
  { on: "v4Orders", name: "the end of a lot that nobody pays for", run: freeUnpaidLot },
  { on: "v4Orders", name: "the deposit of a bid", run: followDeposit },
  { on: "v4Orders", name: "the deposit of a win that came to nothing", run: freeDepositOfWin },
  { on: "v4Orders", name: "the team's alert of a payment", run: alertOfPayment },
  { on: "v4Orders", name: "the team's alert of an extra", run: alertOfExtra },
  { on: "v4ProxyRequests", name: "the team's alert of a request", run: alertOfRequest },
  { on: "v4BidRequests", name: "the team's alert of a bid", run: alertOfBid },
  { on: "v4BidRequests", name: "the standing of a lot in Japan", run: followBid },
  { on: "v4BidRequests", name: "the notice of a bid's step", run: tellOfBid },
  { on: "v4AuctionListings", name: "the check of a lot", run: reviewLot },
  { on: "v4AuctionListings", name: "the notice of what becomes of a lot", run: tellOfLot },
  {
    on: "v4AuctionQuestions",
    name: "the notice of an answer about a lot",
    run: lotQuestionNotices.tellAsker,
  },
  { on: "chats", name: "the team's alert of a customer", run: alertOfChat },
  { on: "inboxThreads", name: "the team's alert of a customer", run: alertOfThread },
  { on: "dailyItems", name: "the letter of a lower price", run: tellOfLowerPrice },
  { on: "users", name: "the goods of a closed account", run: followSeller },
  { on: "v4Users", name: "the goods of a seller", run: followSeller },
  { on: "v4Users", name: "the news of an application", run: tellApplicant },
  { on: "v4Returns", name: "the notice of a return's step", run: tellOfReturn },
];

const isCollection = (path: string, pattern: string): boolean => {
  const names = path.split("/");
  const wanted = pattern.split("/");
  return (
    names.length === wanted.length && wanted.every((name, at) => name === "*" || name === names[at])
  );
};

async function guarded(name: string, work: () => void | Promise<void>) {
  try {
    await work();
  } catch (error) {
    console.error(`[jobs] ${name} failed:`, error);
  }
}

export type Jobs = {
  everySecond: Job[];
  everyMinute: Job[];
  onNewDocument: Trigger[];
  onChangedDocument: Trigger[];
};

/** Starts schedules and triggers; answers the way to stop them. */
export function startJobs(
  documents: Documents,
  store: Store,
  outbox: Outbox,
  jobs: Jobs = { everySecond, everyMinute, onNewDocument, onChangedDocument },
): () => void {
  const stopFollowing = documents.follow((changes) => {
    for (const { path, before, after } of changes) {
      if (!after) continue;
      const change = { path, id: idOf(path), before: before?.fields ?? null, data: after.fields };
      for (const trigger of before ? jobs.onChangedDocument : jobs.onNewDocument) {
        if (!isCollection(after.collection, trigger.on)) continue;
        guarded(trigger.name, () => trigger.run(change, store, outbox));
      }
    }
  });
  const repeat = (work: Job[], period: number) =>
    setInterval(() => {
      for (const job of work) guarded(job.name, () => job.run(store, outbox));
    }, period).unref();
  const timers = [repeat(jobs.everySecond, SECOND_MS), repeat(jobs.everyMinute, MINUTE_MS)];
  return () => {
    stopFollowing();
    for (const timer of timers) clearInterval(timer);
  };
}
