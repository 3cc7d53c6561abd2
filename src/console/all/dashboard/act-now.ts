/*
 * Turns bids, orders, quotations and setup problems into one ranked list of tasks for the
 * dashboard. Small builders each look at one record and return a finished item, or null if nothing
 * has to be done yet. actNowItems runs them, drops the nulls, removes tasks whose page the desk
 * may not open, and sorts by tier and then by sort. Builders that depend on time get the same now,
 * so the deadlines in one list agree with each other.
 */
import {
  CircleDollarSign,
  Flag,
  Gavel,
  type LucideIcon,
  MessageCircle,
  ReceiptText,
  Smartphone,
  TriangleAlert,
  Undo2,
  Unplug,
} from "lucide-react";
import { consolePaths, withQuery } from "../../../base/paths";
import { type BidRequest, canZemoraBid } from "../../../japan-bids/bid-request";
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded, formatYen } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { DAY_MS, HOUR_MS } from "../../../lib/time";
import { counted, cutText } from "../../../lib/words";
import type { Order } from "../../../order/order";
import { dueOf } from "../../../order/order-money";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import { paidTogether } from "../../../order/paid-together";
import { isHeldForCustoms } from "../../../order/payable-orders";
import { refundDueBdt, refundDueSince, refundPromisedBy } from "../../../order/refunds-due";
import type { QuoteLead } from "../../../quotation/quote-lead";
import type { ServiceState } from "../../../staff/operations";
import { deskAllowsPath, type StaffDesk } from "../../desks";
import { agoText, timeLeftText } from "./dashboard-time";
import { isUnpaid } from "./key-numbers";

/**
 * Tones are chosen apart from the tier: a bid with five hours left is in tier 0 but still amber,
 * and turns red below three hours.
 */
const RED = "#F87171";
const AMBER = "#FBBF24";
const ORANGE = "#F5A623";
const BLUE = "#60A5FA";

/**
 * The key joins a prefix for the kind of task with an id, because one record can lead to two
 * tasks, such as an outbid request with a refund due.
 */
export type ActNowItem = {
  key: string;
  /** 0 is the most urgent. */
  tier: 0 | 1 | 2 | 3;
  /** Position within the tier, lowest first. */
  sort: number;
  tone: string;
  icon: LucideIcon;
  title: string;
  sub: string;
  when: string;
  /**
   * Also decides who sees the item: it is dropped when the desk doesn't allow this path.
   */
  to: string;
  cta: string;
  /** WhatsApp link with a prepared message. */
  wa?: string | null;
};

const bidAddress = (id: string) => ({ to: withQuery(consolePaths.bidRequests, { id }) });

/**
 * Covers auctions that are still running; bidResult takes over once a placed bid's auction has
 * ended.
 */
function bidDeadline(bid: BidRequest, now: number): ActNowItem | null {
  const { id, status, endsAtMs, title, buyerName } = bid;
  const isOutbid = status === "outbid";
  // An outbid request stays listed although it may not pass canZemoraBid, because the buyer can
  // still raise the maximum. The check on the end time also drops requests whose end is 0.
  if ((!canZemoraBid(bid) && !isOutbid) || endsAtMs <= now) return null;
  const left = endsAtMs - now;
  const text = `Zemora: আপনার "${cutText(title, 50)}" নিলামে কেউ বেশি দাম দিয়েছে। Max bid বাড়াতে চাইলে জানাবেন?`;
  return {
    ...bidAddress(id),
    key: `bid-${id}`,
    tier: left < DAY_MS ? 0 : 2,
    sort: endsAtMs,
    tone: left < 3 * HOUR_MS ? RED : AMBER,
    icon: isOutbid ? TriangleAlert : Gavel,
    title: `${isOutbid ? "Outbid" : "Place bid"}: ${title}`,
    sub: `${buyerName} · max ${formatYen(bid.maxBidJpy)} · now ${formatYen(bid.currentPriceJpy)}`,
    when: timeLeftText(endsAtMs, now),
    cta: isOutbid ? "Open" : "Bid",
    wa: isOutbid ? whatsappLink(bid.buyerPhone, text) : null,
  };
}

function bidResult({ id, status, endsAtMs, title, buyerName }: BidRequest, now: number) {
  // An end of 0 means that no time is known. Without the middle check it would count as long past
  // and ask for a result.
  if (status !== "bid_placed" || !endsAtMs || endsAtMs > now) return null;
  return {
    ...bidAddress(id),
    key: `res-${id}`,
    tier: 1,
    sort: endsAtMs,
    tone: BLUE,
    icon: Flag,
    title: `Mark result: ${title}`,
    sub: `${buyerName} · auction ended — won or lost?`,
    when: "ended",
    cta: "Open",
  } satisfies ActNowItem;
}

/**
 * Independent of the auction's state, so it can appear next to the bid's other task. Sorting by
 * now puts it ahead of the tier 2 bids, which end at least a day later.
 */
function bidRefund({ id, refundDue, title, buyerName }: BidRequest, now: number) {
  if (!refundDue) return null;
  return {
    ...bidAddress(id),
    key: `ref-${id}`,
    tier: 2,
    sort: now,
    tone: ORANGE,
    icon: Undo2,
    title: `Send deposit back: ${title}`,
    sub: buyerName,
    when: "refund due",
    cta: "Refund",
  } satisfies ActNowItem;
}

/** How urgent an order is that has waited at least since yesterday; null for newer ones. */
function lateness({ createdAt }: Order, now: number, word: "unpaid" | "waiting") {
  if (now - createdAt < DAY_MS) return null;
  // The rounded hours decide, so 47 h 40 min already counts as 48: tier 1, red and "2 days". An
  // age of exactly 24 hours gives tier 2 and "24h". Adding three days to the creation time makes a
  // deadline that compares with the end of an auction: an order 30 hours old ranks as due in 42
  // hours, before a bid that ends in 50.
  const hours = Math.round((now - createdAt) / HOUR_MS);
  const isVeryLate = hours >= 48;
  return {
    tier: isVeryLate ? 1 : 2,
    sort: createdAt + 3 * DAY_MS,
    tone: isVeryLate ? RED : AMBER,
    when: isVeryLate ? `${Math.round(hours / 24)} days ${word}` : `${hours}h ${word}`,
  } satisfies Partial<ActNowItem>;
}

/** The customer can't pay until staff have entered the customs costs. */
function lateCustoms(order: Order, now: number): ActNowItem | null {
  const late = lateness(order, now, "waiting");
  if (!late) return null;
  return {
    ...late,
    key: `customs-${order.id}`,
    icon: ReceiptText,
    title: `Confirm customs: ${order.itemTitle}`,
    sub: `${order.buyerName || "Guest"} · ${orderShortRef(order.id)}`,
    to: consolePaths.order(order.id),
    cta: "Open",
  };
}

/** One transfer pays all unpaid parcels of a checkout, so only the first is listed. */
function latePayment(order: Order, orders: readonly Order[], now: number): ActNowItem | null {
  const late = lateness(order, now, "unpaid");
  if (!late) return null;
  const together = paidTogether(order, orders);
  // The parcel with the lowest id speaks for the whole checkout; the others return null here.
  // Dropping this check would ask the customer for the same sum once per parcel.
  if (together.some(({ id }) => id < order.id)) return null;
  // A reported transaction id is shown to staff and switches off the WhatsApp reminder, as the
  // customer says they have paid. Empty strings fall through to the second source.
  const trxId = order.paymentReport?.trxId || order.bkashTrxId;
  const sum = formatTakaRounded(dueOf(together));
  const others = together.length - 1;
  const more = others > 0 ? ` and ${counted(others, "more item")}` : "";
  const text = `Zemora: আপনার অর্ডার #${orderRef(order.id)} (${sum}) এর পেমেন্ট এখনো পাইনি। bKash/Nagad করে TrxID পাঠাবেন?`;
  return {
    ...late,
    key: `pay-${order.id}`,
    icon: CircleDollarSign,
    title: `Chase payment: ${order.itemTitle}${more}`,
    sub: `${order.buyerName || "Guest"} · ${sum} · ${orderShortRef(order.id)}${trxId ? ` · TrxID ${trxId}` : ""}`,
    to: consolePaths.order(order.id),
    cta: "Open",
    wa: trxId ? null : whatsappLink(order.buyerPhone, text),
  };
}

function latePayments(orders: readonly Order[], now: number) {
  // latePayment gets this filtered list, not all orders, so paid parcels of the same checkout
  // don't enter the sum. Orders held for customs become a task for staff instead of a reminder to
  // the customer.
  const unpaid = orders.filter(isUnpaid);
  return unpaid.map((order) =>
    isHeldForCustoms(order) ? lateCustoms(order, now) : latePayment(order, unpaid, now),
  );
}

/** Refunds are for owners only. */
function refund(order: Order): ActNowItem {
  // The same moment sets the rank and the promised date, so the refund that has been due longest
  // comes first in its tier.
  const since = refundDueSince(order);
  return {
    key: `back-${order.id}`,
    tier: 2,
    sort: since,
    tone: ORANGE,
    icon: Undo2,
    title: `Send money back: ${order.itemTitle}`,
    sub: `${order.buyerName || "Guest"} · ${formatTakaRounded(refundDueBdt(order))} · ${orderShortRef(order.id)}`,
    when: `by ${formatDayMonth(refundPromisedBy(since))}`,
    to: withQuery(consolePaths.orders, { show: "refunds" }),
    cta: "Refund",
  };
}

/** Customers are asked to pay, but don't see where to. */
const missingAccount = (account: string): ActNowItem => ({
  key: `account-${account}`,
  tier: 0,
  sort: 0,
  tone: RED,
  icon: Smartphone,
  title: `Add your ${account}`,
  sub: "customers can't pay this way without it",
  when: "missing",
  to: withQuery(consolePaths.masterSettings, { tab: "payment" }),
  cta: "Add",
});

/**
 * Sort 1 places these after missing accounts, which have 0, and before the urgent bids of tier 0,
 * whose sort is a timestamp.
 */
const brokenService = ({ name, problem }: ServiceState): ActNowItem => ({
  key: `service-${name}`,
  tier: 0,
  sort: 1,
  tone: RED,
  icon: Unplug,
  title: name,
  sub: problem,
  when: "to set up",
  to: withQuery(consolePaths.masterSettings, { tab: "keys" }),
  cta: "Open",
});

function quietLead(lead: QuoteLead, now: number): ActNowItem | null {
  const age = now - lead.createdAtMs;
  // Both limits are inclusive: a quotation is followed up from exactly 12 hours to exactly 7 days
  // after it was made.
  if (lead.status !== "new" || lead.ordered || age < 12 * HOUR_MS || age > 7 * DAY_MS) return null;
  const origin = lead.source === "staff" ? "made by Zemora" : "website";
  const text = `Zemora: আপনার কোটেশন ${lead.quoteNumber} (${formatTakaRounded(lead.totalBdt)}) দেখেছেন? অর্ডার করতে চাইলে জানাবেন, কোনো প্রশ্ন থাকলে বলবেন।`;
  // The negative time turns the order around, so the newest quotation comes first in tier 3.
  return {
    key: `lead-${lead.quoteId}`,
    tier: 3,
    sort: -lead.createdAtMs,
    tone: BLUE,
    icon: MessageCircle,
    title: `Follow up quotation ${lead.quoteNumber}`,
    sub: [lead.name, formatTakaRounded(lead.totalBdt), origin].join(" · "),
    when: agoText(lead.createdAtMs, now),
    to: consolePaths.quotation(lead.quoteId),
    cta: "Open",
    wa: whatsappLink(lead.phone, text),
  };
}

/**
 * The lists arrive ready made; the builders don't check whether a refund is really due or a
 * service really broken.
 */
type ActNowSource = {
  bids: readonly BidRequest[];
  orders: readonly Order[];
  leads: readonly QuoteLead[];
  /** Empty for members, because only owners can refund. */
  toRefund: readonly Order[];
  /** Accounts that customers can't pay to yet, such as "number for bKash and Nagad". */
  unpayable: readonly string[];
  /** Outside services that don't work. */
  broken: readonly ServiceState[];
  desk: StaffDesk;
  now: number;
};

/** Tasks with a deadline, most urgent first. */
export const actNowItems = ({
  bids,
  orders,
  leads,
  toRefund,
  unpayable,
  broken,
  desk,
  now,
}: ActNowSource): ActNowItem[] =>
  [
    ...unpayable.map(missingAccount),
    ...broken.map(brokenService),
    ...bids.flatMap((bid) => [bidDeadline(bid, now), bidResult(bid, now), bidRefund(bid, now)]),
    ...latePayments(orders, now),
    ...toRefund.map(refund),
    ...leads.map((lead) => quietLead(lead, now)),
  ]
    .filter((item) => item !== null)
    .filter(({ to }) => deskAllowsPath(desk, to))
    .sort((a, b) => a.tier - b.tier || a.sort - b.sort);
