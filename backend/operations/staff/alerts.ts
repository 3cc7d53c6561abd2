import { consolePaths, withQuery } from "../../../src/base/paths";
import { KNOWLEDGE_ENTRY } from "../../../src/chat/inbox/knowledge";
import { canZemoraBid, parseBidRequest } from "../../../src/japan-bids/bid-request";
import { formatTakaRounded, formatYen } from "../../../src/lib/money";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS, toMillis } from "../../../src/lib/time";
import { clipText } from "../../../src/lib/words";
import { toPicksOrder } from "../../../src/older/picks/picks-order";
import { toOrder } from "../../../src/order/order";
import { extraAskedBdt, orderMoney } from "../../../src/order/order-money";
import { isHeldForCustoms, isPaymentBeingChecked } from "../../../src/order/payable-orders";
import { enquirerName, toBusinessEnquiry } from "../../../src/quotation/business/enquiry";
import { LEAVE_REQUEST } from "../../../src/staff/leave";
import type { Store, StoredChange } from "../../store";
import {
  type Alert,
  alertMember,
  alertStaff,
  endAlert,
  lastAlert,
  OWNERS_ONLY,
  type Sections,
} from "./alert-staff";

/** False for sample data and other records that are stored late. */
const isRecent = ({ before, data }: StoredChange, madeAt = data.createdAt): boolean =>
  before !== null || Date.now() - toMillis(madeAt) < MINUTE_MS;

/** Limits alerts per person and hour. All requests still appear on the pages. */
const MOST_FROM_ONE = 20;

/** Alerts staff about a user's request, within the limit per user. */
function alertWithinLimit(store: Store, sections: Sections, uid: unknown, alert: Alert): void {
  const by = asText(uid);
  const earlier = store.find({
    collection: "staffAlerts",
    where: [{ field: "by", op: "==", value: by }],
  });
  const latest = earlier.filter(({ data }) => Date.now() - toMillis(data.createdAt) < HOUR_MS);
  if (latest.length < MOST_FROM_ONE) alertStaff(store, sections, alert, {}, { by });
}

const isForTeam = (request: StoredChange["before"]): boolean =>
  request?.status === "pending_review" && asRecord(request.autoQuote).status === "needs_admin";

/**
 * Only requests that staff must price cause an alert, and one for all that were sent together.
 */
export function alertOfRequest({ id, before, data }: StoredChange, store: Store): void {
  const tag = `request-${asText(data.batchId) || id}`;
  const isNew = Date.now() - toMillis(data.createdAt) < HOUR_MS;
  if (!isNew || !isForTeam(data) || isForTeam(before) || lastAlert(store, tag)) return;
  alertWithinLimit(store, "marketplace", data.buyerId, {
    title: "Zem Proxy request to price",
    body: `${asText(data.buyerName)}: ${asText(data.productTitle)}`,
    link: consolePaths.proxyRequests,
    tag,
  });
}

/** Alerts staff about a question, because the customer won't order before the answer. */
export function alertOfQuestion({ id, before, data }: StoredChange, store: Store): void {
  const { status, buyerName, customerQuestion } = data;
  if (status !== "clarification_requested" || before?.status === status) return;
  alertWithinLimit(store, "marketplace", data.buyerId, {
    title: "Question about a Zem Proxy price",
    body: clipText(`${asText(buyerName)}: ${asText(customerQuestion)}`, 160),
    link: consolePaths.proxyRequests,
    tag: `question-${id}`,
  });
}

const reportedTrx = (order: StoredChange["before"]): string =>
  asText(asRecord(order?.paymentReport).trxId);

/**
 * Alerts staff about a reported payment: once if it is for several orders, and again for the rest
 * of an advance.
 */
export function alertOfPayment({ id, before, data }: StoredChange, store: Store): void {
  const trxId = reportedTrx(data);
  const order = toOrder(id, data);
  const { orderIds = [], expectedBdt = orderMoney(order).dueBdt } = order.paymentCheck ?? {};
  const [first = id] = orderIds;
  const isNew = trxId !== "" && trxId !== reportedTrx(before);
  if (before && isPaymentBeingChecked(toOrder(id, before)) && !isPaymentBeingChecked(order)) {
    endAlert(store, `payment-${reportedTrx(before)}`);
  }
  if (!isNew || !isPaymentBeingChecked(order) || first !== id) return;
  alertStaff(store, "marketplace", {
    title: `Payment to check: ${formatTakaRounded(expectedBdt)}`,
    body: `${order.buyerName} · TrxID ${trxId}`,
    link: consolePaths.order(id),
    tag: `payment-${trxId}`,
  });
}

/** Alerts staff about an order by an older link, and about its reported payment. */
export function alertOfOlderOrder(change: StoredChange, store: Store): void {
  const { id, before, data } = change;
  const { orderNumber, customer, grandTotalBDT, paymentStatus } = toPicksOrder(id, data);
  const isPaid = paymentStatus === "paid";
  if (before ? !isPaid || before.paymentStatus === "paid" : !isRecent(change)) return;
  alertStaff(store, "orders", {
    title: `${isPaid ? "Payment to check" : "Order by an older link"}: ${formatTakaRounded(grandTotalBDT)}`,
    body: `${customer.name} · ${orderNumber}`,
    link: withQuery(consolePaths.olderOrders, { order: id }),
    tag: `older-order-${id}`,
  });
}

/**
 * Alerts staff when customs must be worked out before the customer can pay, once for all items
 * ordered together.
 */
export function alertOfCustoms(change: StoredChange, store: Store): void {
  const order = toOrder(change.id, change.data);
  const tag = `customs-${order.checkoutGroupId || order.id}`;
  if (!isHeldForCustoms(order) || !isRecent(change) || lastAlert(store, tag)) return;
  alertStaff(store, "marketplace", {
    title: "Customs to confirm",
    body: `${order.buyerName}: ${order.itemTitle}`,
    link: consolePaths.order(order.id),
    tag,
  });
}

/** Alerts staff when the delivery of a won lot from Japan has no price yet. */
export function alertOfJapanDelivery(change: StoredChange, store: Store): void {
  const { id, japanDeliveryPending, itemTitle } = toOrder(change.id, change.data);
  if (!japanDeliveryPending || !isRecent(change)) return;
  alertStaff(store, "marketplace", {
    title: "Delivery from Japan to set",
    body: itemTitle,
    link: consolePaths.order(id),
    tag: `japan-delivery-${id}`,
  });
}

const extraTrx = (order: StoredChange["before"]): string =>
  asText(asRecord(asRecord(order?.weighIn).extraReport).trxId);

/**
 * Alerts staff when a customer has paid the extra charge for a parcel's weight, so that it can
 * leave Japan.
 */
export function alertOfExtra({ id, before, data }: StoredChange, store: Store): void {
  const trxId = extraTrx(data);
  const order = toOrder(id, data);
  const isReported = order.weighIn?.extraStatus === "reported";
  if (!isReported && extraTrx(before)) endAlert(store, `extra-${extraTrx(before)}`);
  if (!trxId || trxId === extraTrx(before) || !isReported) return;
  alertStaff(store, "marketplace", {
    title: `Extra for the weight to check: ${formatTakaRounded(extraAskedBdt(order))}`,
    body: `${order.buyerName} · TrxID ${trxId}`,
    link: consolePaths.order(id),
    tag: `extra-${trxId}`,
  });
}

/**
 * Alerts staff when a bid must be placed or raised in Japan. While customers bid against each
 * other, that waits until the highest maximum is known.
 */
export function alertOfBid(change: StoredChange, store: Store): void {
  const { id, data } = change;
  const bid = parseBidRequest(id, data);
  const before = parseBidRequest(id, change.before);
  const isHigher = bid.maxBidJpy > before.maxBidJpy;
  if (!canZemoraBid(bid) || (canZemoraBid(before) && !isHigher) || !isRecent(change)) return;
  const title = canZemoraBid(before) ? "Bid higher in Japan" : "Bid to place in Japan";
  alertStaff(store, "marketplace", {
    title: bid.liveWinner && !before.liveWinner ? "Place Zem Bid now" : title,
    body: `${bid.title} · up to ${formatYen(bid.maxBidJpy)}`,
    link: withQuery(consolePaths.bidRequests, { id }),
    tag: `bid-${id}`,
  });
}

export function alertOfWithdrawal(change: StoredChange, store: Store): void {
  const { id, data } = change;
  if (data.status !== "requested" || !isRecent(change)) return;
  alertWithinLimit(store, "marketplace", data.uid, {
    title: `Money to send: ${formatTakaRounded(asNumber(data.amountBdt))}`,
    body: `From a customer's wallet to ${asText(data.accountMasked)}`,
    link: consolePaths.wallet,
    tag: `withdrawal-${id}`,
  });
}

export function alertOfEnquiry(change: StoredChange, store: Store): void {
  const { id, data } = change;
  if (!isRecent(change)) return;
  const enquiry = toBusinessEnquiry(id, data);
  alertWithinLimit(store, OWNERS_ONLY, data.customerId, {
    title: `Business enquiry: ${enquirerName(enquiry)}`,
    body: clipText(enquiry.item, 120),
    link: `${consolePaths.b2bDesk}&tab=enquiries`,
    tag: `enquiry-${id}`,
  });
}

export function alertOfAffiliate(change: StoredChange, store: Store): void {
  const { id, before, data } = change;
  if (data.status !== "pending" || before?.status === "pending" || !isRecent(change)) return;
  alertStaff(store, "marketplace", {
    title: `${asText(data.name)} wants to join Zem Affiliate`,
    body: asText(data.channelUrl) || asText(data.audience) || "They have named no page.",
    link: consolePaths.affiliates,
    tag: `affiliate-${id}`,
  });
}

export function alertOfAffiliatePayout(change: StoredChange, store: Store): void {
  const { id, data } = change;
  if (data.status !== "requested" || !isRecent(change)) return;
  alertStaff(store, OWNERS_ONLY, {
    title: `Affiliate payout to send: ${formatTakaRounded(asNumber(data.amountBdt))}`,
    body: `To bKash ${asText(data.bkash)}`,
    link: withQuery(consolePaths.affiliates, { tab: "payouts" }),
    tag: `affiliate-payout-${id}`,
  });
}

/** Alerts the owners about an answer for the assistant: customers get it once an owner makes it live. */
export function alertOfTaughtAnswer(change: StoredChange, store: Store): void {
  const { draft } = KNOWLEDGE_ENTRY(change.data);
  const isKnown = draft?.at === KNOWLEDGE_ENTRY(change.before).draft?.at;
  if (!draft) endAlert(store, `answer-${change.id}`);
  if (!draft || isKnown || !isRecent(change)) return;
  alertStaff(store, OWNERS_ONLY, {
    title: `Answer to check, taught by ${draft.by}`,
    body: clipText(`${draft.title}: ${draft.body}`, 160),
    link: withQuery(consolePaths.inboxKnowledge, { show: "drafts" }),
    tag: `answer-${change.id}`,
  });
}

/** Alerts the owners about a request for leave, and the member about their decision. */
export function alertOfLeave(change: StoredChange, store: Store): void {
  const { id, before, data } = change;
  const { adminUid, adminName, startDate, endDate, reason, status } = LEAVE_REQUEST(data);
  const days = startDate === endDate ? startDate : `${startDate} → ${endDate}`;
  const tag = `leave-${id}`;
  if (!isRecent(change, data.requestedAt) || before?.status === status) return;
  if (status === "pending") {
    alertStaff(store, OWNERS_ONLY, {
      title: `${adminName} asks for leave`,
      body: clipText(`${days}: ${reason}`, 160),
      link: consolePaths.teamActivity,
      tag,
    });
  } else {
    alertMember(store, adminUid, {
      title: `Your leave was ${status}`,
      body: days,
      link: withQuery(consolePaths.myWorkspace, { tab: "leave" }),
      tag,
    });
  }
}
