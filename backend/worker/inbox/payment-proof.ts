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
import { admit } from "../../admit";
import { isLocalAddress } from "../../http";
import { tellInChat } from "../../operations/inbox/news-for-customers";
import { reportPayment } from "../../operations/order/report-payment";
import { findOrders, orderPath } from "../../operations/order/stored-orders";
import type { Files } from "../../platform/files";
import { type Plain, Time } from "../../platform/values";
import { newId, type Store } from "../../store";
import { fetchPicture, type Picture } from "../fetch-picture";
import { readOwnPicture } from "../own-picture";
import { type ReadPayment, readPayment } from "./read-payment";
import { storedSettings } from "./settings";
import { findThread, threadPath } from "./thread-store";

/** Pictures of the local site come from its own folder: no address of this machine is ever asked. */
async function openPicture(address: string): Promise<Picture> {
  const own = isLocalAddress(address) ? webAddress(address)?.pathname : undefined;
  return (own && (await readOwnPicture(own))) || (await fetchPicture(address));
}

/** What the customer has still to pay for; the one of this very sum if there is one. */
function ordersFor(
  store: Store,
  { uid, phoneKey }: InboxThread,
  amountBdt: number | null,
): Order[] {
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
  const exact = theirs.filter((order) => dueOf([order]) === amountBdt);
  return exact.length > 0 ? exact.slice(0, 1) : theirs;
}

/** Reports the payment for these orders; answers why it can't be, or nothing. */
function report(store: Store, orders: readonly Order[], payment: ReadPayment, now: number): string {
  const { method, trxId, sender4: sender } = payment;
  const [first] = orders;
  if (!first) return "There is no unpaid order of this customer.";
  const request = { orderIds: orders.map(({ id }) => id), phone: first.buyerPhone };
  try {
    reportPayment(
      { ...request, method, trxId, sender },
      { caller: admit(null, store), store, now },
    );
    return "";
  } catch (error) {
    return messageOf(error);
  }
}

/**
 * Notes a payment of which a customer has sent a screenshot on their unpaid order, where it is confirmed
 * once the money has come. The picture is kept where only the team sees it.
 */
export async function keepPaymentProof(
  { store, files }: { store: Store; files: Files },
  threadId: string,
  { text, pictures: [address] }: { text: string; pictures: readonly string[] },
): Promise<void> {
  const payment = address ? readPayment(text) : null;
  const thread = findThread(store, threadId);
  if (!address || !payment || !thread || !storedSettings(store).paymentScreenshots) return;
  const picture = await openPicture(address).catch(() => null);
  const id = newId();
  const imagePath = picture ? `${PAYMENT_PROOFS}/${threadId}/${id}` : "";
  if (picture) {
    const settings = { contentType: picture.type, cacheControl: "private, max-age=0" };
    await files.put(imagePath, picture.bytes, settings);
  }

  const now = Date.now();
  const orders = ordersFor(store, thread, payment.amountBdt);
  const reason = report(store, orders, payment, now);
  const proof: Plain = {
    ...{ threadId, imagePath, ...payment, reason },
    status: reason ? "unmatched" : "reported",
    orderIds: reason ? [] : orders.map((order) => order.id),
    createdAt: new Time(now),
  };
  store.write((batch) => {
    batch.set(`${PAYMENT_PROOFS}/${id}`, proof);
    if (!reason) {
      for (const order of orders) {
        batch.update(orderPath(order.id), { "paymentReport.proofId": id });
      }
      return;
    }
    const attentionReason = `They have sent a payment (TrxID ${payment.trxId}): ${reason}`;
    batch.update(threadPath(threadId), { attention: true, attentionReason });
  });
  if (reason) return;
  const amount = payment.amountBdt ? ` of ${formatTakaRounded(payment.amountBdt)}` : "";
  const said = `Thank you! We have your payment${amount} (TrxID ${payment.trxId}) and are checking it.`;
  const customer = { uid: thread.uid ?? "", phone: thread.phoneKey ?? "" };
  const about = "payment screenshot";
  tellInChat(store, { id: `proof-${id}`, customer, text: said, about }, now);
}
