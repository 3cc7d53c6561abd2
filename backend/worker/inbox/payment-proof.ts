/*
 * Turns the text of a payment screenshot into a payment report on the customer's unpaid orders.
 * The picture is fetched and stored first, then the matching orders are looked up and reported,
 * and the outcome is written as a proof record. That record is kept whether or not the report
 * succeeds: on success the orders point to it and the customer gets a confirmation, on failure the
 * thread is flagged for attention with the reason.
 */
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { webAddress } from "../../../src/lib/links";
import { formatTakaRounded } from "../../../src/lib/money";
import { messageOf } from "../../../src/lib/result";
import { PAYMENT_PROOFS } from "../../../src/order/chat-order-draft";
import type { Order } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { splitUnpaidOrders } from "../../../src/order/payable-orders";
import { UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { authorize } from "../../authorize";
import { isLocalAddress } from "../../http";
import { notifyInChat } from "../../operations/inbox/chat-notices";
import { reportPayment } from "../../operations/order/report-payment";
import { findOrders, orderPath } from "../../operations/order/stored-orders";
import type { FileStore } from "../../platform/files";
import { Time } from "../../platform/values";
import { newId, type Store } from "../../store";
import { fetchPicture, type Picture } from "../fetch-picture";
import { readOwnPicture } from "../own-picture";
import { type ReadPayment, readPayment } from "./read-payment";
import { storedAgentSettings } from "./settings";
import { findThread, threadPath } from "./thread-store";

/**
 * Reads pictures of the local site from its own folder, so that no address on this machine is
 * requested.
 */
async function openPicture(address: string): Promise<Picture> {
  const own = isLocalAddress(address) ? webAddress(address)?.pathname : undefined;
  return (own && (await readOwnPicture(own))) || (await fetchPicture(address));
}

/** The customer's unpaid orders. If one has exactly this total, only that one. */
function ordersFor(
  store: Store,
  { uid, phoneKey }: InboxThread,
  amountBdt: number | null,
): Order[] {
  // Matches by account or by phone key, either of which may be null on the thread. The null checks
  // matter: without them, a thread with no account would match orders that have no buyer id
  // either.
  const unpaid = findOrders(store, {
    field: "status",
    op: "in",
    value: [...UNPAID_ORDER_STATUSES],
  });
  const theirs = splitUnpaidOrders(unpaid).payable.filter(
    ({ buyerId, buyerPhone }) =>
      (uid !== null && buyerId === uid) ||
      (phoneKey !== null && inboxPhoneKey(buyerPhone) === phoneKey),
  );
  // With orders due 1,500 and 2,000, an amount of 2,000 selects the second alone, while 3,500 or
  // an unread amount (null) matches neither and returns both. If two orders have the same total,
  // the first one is taken.
  const exact = theirs.filter((order) => dueOf([order]) === amountBdt);
  return exact.length > 0 ? exact.slice(0, 1) : theirs;
}

/** Reports the payment for these orders. Returns why that failed, or an empty text. */
function report(store: Store, orders: readonly Order[], payment: ReadPayment, now: number): string {
  const { method, trxId, sender4: sender } = payment;
  const [first] = orders;
  // The check comes before the request is built, because the buyer's phone is taken from the first
  // order.
  if (!first) return "There is no unpaid order of this customer.";
  const request = { orderIds: orders.map(({ id }) => id), phone: first.buyerPhone };
  // A refusal becomes text instead of an exception, so the caller can still store the proof and
  // show the team why it did not match.
  try {
    reportPayment(
      { ...request, method, trxId, sender },
      { caller: authorize(null, store), store, now },
    );
    return "";
  } catch (error) {
    return messageOf(error);
  }
}

/**
 * Stores the picture where only the team can see it. Returns its path, or an empty text if it
 * can't be fetched.
 */
async function storePicture(files: FileStore, path: string, address: string): Promise<string> {
  // Only a failed fetch is tolerated, and the proof is then recorded with an empty image path. An
  // error while storing the bytes goes on to the caller.
  const picture = await openPicture(address).catch(() => null);
  if (!picture) return "";
  const settings = { contentType: picture.type, cacheControl: "private, max-age=0" };
  await files.put(path, picture.bytes, settings);
  return path;
}

/** Confirms to the customer that the payment was noted. */
function confirmToCustomer(
  store: Store,
  { uid, phoneKey }: InboxThread,
  proofId: string,
  payment: ReadPayment,
) {
  const { amountBdt, trxId } = payment;
  // An amount that could not be read leaves this empty, and both sentences below then drop their
  // amount part without leaving a gap.
  const amount = amountBdt ? formatTakaRounded(amountBdt) : "";
  const news = {
    id: `proof-${proofId}`,
    about: "payment screenshot",
    customer: { uid: uid ?? "", phone: phoneKey ?? "" },
    text: {
      en: `Thank you! We have your payment${amount && ` of ${amount}`} (TrxID ${trxId}) and are checking it.`,
      bn: `ধন্যবাদ! আপনার ${amount && `${amount} `}পেমেন্টের তথ্য পেয়েছি (TrxID ${trxId}), এখন মিলিয়ে দেখছি।`,
    },
  };
  notifyInChat(store, news, Date.now());
}

/**
 * Reports a payment on the customer's unpaid order when they send a screenshot of it. It is
 * confirmed once the money arrives.
 */
export async function reportPaymentProof(
  { store, files }: { store: Store; files: FileStore },
  threadId: string,
  { text, pictures: [address] }: { text: string; pictures: readonly string[] },
): Promise<void> {
  // Only the first picture of the message counts. Without a picture or a transaction id in the
  // text there is nothing to report.
  const payment = address ? readPayment(text) : null;
  const thread = findThread(store, threadId);
  if (!address || !payment || !thread || !storedAgentSettings(store).paymentScreenshots) return;
  const id = newId();
  const imagePath = await storePicture(files, `${PAYMENT_PROOFS}/${threadId}/${id}`, address);

  // Taken after the awaited download. From here on nothing is awaited, so finding the orders,
  // reporting and writing run in one go.
  const now = Date.now();
  const orders = ordersFor(store, thread, payment.amountBdt);
  const reason = report(store, orders, payment, now);
  // A non-empty reason means failure. Clearing the ids then keeps the proof from claiming orders,
  // and the loop below updates none.
  const orderIds = reason ? [] : orders.map((order) => order.id);
  const status = reason ? "unmatched" : "reported";
  store.write((batch) => {
    const proof = { threadId, imagePath, ...payment, reason, status, orderIds };
    batch.set(`${PAYMENT_PROOFS}/${id}`, { ...proof, createdAt: new Time(now) });
    for (const order of orderIds) batch.update(orderPath(order), { "paymentReport.proofId": id });
    const attentionReason = `They have sent a payment (TrxID ${payment.trxId}): ${reason}`;
    if (reason) batch.update(threadPath(threadId), { attention: true, attentionReason });
  });
  // Runs after the write, and only on success; a failed report is left to the team through the
  // attention flag.
  if (!reason) confirmToCustomer(store, thread, id, payment);
}
