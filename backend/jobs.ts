import { MINUTE_MS } from "../src/lib/time";
import { returnWalletMoney } from "./operations/account/give-back";
import { settlePoints } from "./operations/account/points";
import { rewardReferral } from "./operations/account/referrals";
import { tellOfMissingMoney, tellOfMove, tellOfNewOrder } from "./operations/order/notices";
import { tellOfReturn } from "./operations/order/return-notices";
import { cancelForgottenOrders, completeDeliveredOrders } from "./operations/order/schedules";
import { matchArrivedPayment } from "./operations/order/settle-payment";
import { readPickAuctions } from "./operations/picks/live-auction-pick";
import { checkWatchedPicks, tellOfLowerPrice } from "./operations/picks/price-watch";
import { quoteForgottenRequests, quoteNewRequest } from "./operations/proxy/quote-requests";
import { tellAsker, tellSeller } from "./operations/shop/question-notices";
import { returnCoupons } from "./operations/shop/return-coupons";
import { followSeller } from "./operations/shop/sellers";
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

/** What happens by itself every minute. */
const everyMinute: Job[] = [
  { name: "cancelling unpaid orders", run: (store) => cancelForgottenOrders(store) },
  { name: "completing delivered orders", run: (store) => completeDeliveredOrders(store) },
  { name: "answers that were cut off", run: answerForgottenCustomers },
  { name: "reading auctions in Japan", run: (store) => readPickAuctions(store) },
  { name: "asking for watched prices", run: (store) => checkWatchedPicks(store) },
  { name: "pricing requests", run: (store, outbox) => quoteForgottenRequests(store, outbox) },
];

/** What happens by itself when a document is new. */
const onNewDocument: Trigger[] = [
  { on: "chats/*/messages", name: "the assistant's answer", run: answerCustomer },
  { on: "v4ProductQuestions", name: "the seller's notice of a question", run: tellSeller },
  { on: "v4Orders", name: "the notice of a new order", run: tellOfNewOrder },
  { on: "v4Returns", name: "the notice of a return", run: tellOfReturn },
  { on: "incomingPayments", name: "the match of a payment", run: matchArrivedPayment },
  { on: "v4ProxyRequests", name: "the price of a request", run: quoteNewRequest },
];

/** What happens by itself when a document changes. */
const onChangedDocument: Trigger[] = [
  { on: "v4ProductQuestions", name: "the asker's notice of an answer", run: tellAsker },
  { on: "v4Orders", name: "the notice of an order's move", run: tellOfMove },
  { on: "v4Orders", name: "the notice of missing money", run: tellOfMissingMoney },
  { on: "v4Orders", name: "the way back of a wallet's money", run: returnWalletMoney },
  { on: "v4Orders", name: "the points of an order", run: settlePoints },
  { on: "v4Orders", name: "the reward for an invitation", run: rewardReferral },
  { on: "v4Orders", name: "the way back of a coupon", run: returnCoupons },
  { on: "dailyItems", name: "the letter of a lower price", run: tellOfLowerPrice },
  { on: "users", name: "the goods of a closed account", run: followSeller },
  { on: "v4Users", name: "the goods of a seller", run: followSeller },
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

export type Jobs = { everyMinute: Job[]; onNewDocument: Trigger[]; onChangedDocument: Trigger[] };

/** Starts schedules and triggers; answers the way to stop them. */
export function startJobs(
  documents: Documents,
  store: Store,
  outbox: Outbox,
  jobs: Jobs = { everyMinute, onNewDocument, onChangedDocument },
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
  const timer = setInterval(() => {
    for (const job of jobs.everyMinute) guarded(job.name, () => job.run(store, outbox));
  }, MINUTE_MS);
  timer.unref();
  return () => {
    stopFollowing();
    clearInterval(timer);
  };
}
