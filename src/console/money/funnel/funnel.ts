/*
 * Turns lists of chats, quotations and orders into counts and taka sums, for each order channel
 * and for all channels together. buildFunnel keeps the records created in the period, byChannel
 * splits them, and count then runs once for every channel and once over the whole set. Progress is
 * read from the present state of a record, so an order placed in the period and paid after its end
 * still counts as paid. Nothing is stored or fetched here: the result depends on the arguments
 * alone.
 */
import { groupBy } from "../../../lib/group-by";
import { roundHalfUp } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { ownValue } from "../../../lib/records";
import { cutText } from "../../../lib/words";
import { CANCEL_REASON_TEXTS } from "../../../order/cancel-reasons";
import {
  normalizeOrderChannel,
  ORDER_CHANNEL_LABELS,
  ORDER_CHANNELS,
  type OrderChannel,
} from "../../../order/channels";
import type { Order } from "../../../order/order";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
  UNPAID_ORDER_STATUSES,
} from "../../../order/status";
import { OPEN_LEAD_STATUSES } from "../../../quotation/quote-lead";
import type { FunnelChat, FunnelQuote } from "./live-funnel";

export type FunnelSources = {
  chats: readonly FunnelChat[];
  quotes: readonly FunnelQuote[];
  orders: readonly Order[];
};

/**
 * A negative total counts as 0, so that one odd record can't lower the sum: 500 and -200 give 500,
 * not 300.
 */
const moneyOf = (rows: readonly { totalBdt: number }[]): number =>
  sumOf(rows, ({ totalBdt }) => Math.max(0, totalBdt));

/**
 * Widened to plain strings so that `includes` accepts a quotation's status, which can be any
 * stored text.
 */
const OPEN: readonly string[] = OPEN_LEAD_STATUSES;

/**
 * Either sign is enough: a quotation linked to an order counts as ordered even if its status was
 * never moved on.
 */
const wasOrdered = ({ orderLink, status }: FunnelQuote): boolean =>
  orderLink || status === "ordered";

/** Counts how many chats, quotations and orders reached each step. */
function count({ chats, quotes, orders }: FunnelSources) {
  // Each group is filtered from the full list on its own. Nothing here makes paid, unpaid and lost
  // add up to the number of orders.
  const at = (statuses: Parameters<typeof isAt>[0]) =>
    orders.filter((order) => isAt(statuses, order));
  const paid = at(PAID_ORDER_STATUSES);
  const unpaid = at(UNPAID_ORDER_STATUSES);
  const lost = at(ENDED_ORDER_STATUSES);
  // A quotation with an order link may still have an open status. Without the first test it would
  // count as both ordered and open, and its amount would show as still to be won.
  const openQuotes = quotes.filter((quote) => !wasOrdered(quote) && OPEN.includes(quote.status));
  return {
    chats: chats.length,
    chatsOrdered: chats.filter(({ orderIds }) => orderIds.length > 0).length,
    quotes: quotes.length,
    quotesOrdered: quotes.filter(wasOrdered).length,
    quotesOpen: openQuotes.length,
    quotesOpenBdt: moneyOf(openQuotes),
    orders: orders.length,
    ordersBdt: moneyOf(orders),
    paid: paid.length,
    paidBdt: moneyOf(paid),
    delivered: at(DELIVERED_ORDER_STATUSES).length,
    unpaid: unpaid.length,
    unpaidBdt: moneyOf(unpaid),
    lost: lost.length,
    lostBdt: moneyOf(lost),
  };
}

export type FunnelCounts = ReturnType<typeof count>;

export type FunnelRow = FunnelCounts & { channel: OrderChannel };

/** Records without a channel come from the website. */
const channelOf = (name: string): OrderChannel => normalizeOrderChannel(name || "website");

export const channelLabel = (channel: OrderChannel): string =>
  channel === "website" ? "Website" : ORDER_CHANNEL_LABELS[channel];

/** Quotations by staff may have no channel of their own: take that of their chat. */
function byChannel({ chats, quotes, orders }: FunnelSources, allChats: readonly FunnelChat[]) {
  // Built from the chats of all times, since a quotation of this period may belong to a chat that
  // began before it.
  const channelOfChat = new Map(allChats.map(({ id, channel }) => [id, channel]));
  const chatsOf = groupBy(chats, ({ channel }) => channelOf(channel));
  const ordersOf = groupBy(orders, ({ channel }) => channelOf(channel));
  // The source "website" wins over a stored channel. Other quotations take their own channel, then
  // that of their chat, then "other". `||` also passes over empty texts, so channelOf never gets
  // an empty name here and its website default can't claim a staff quotation.
  const quotesOf = groupBy(quotes, ({ source, channel, threadId }) =>
    channelOf(source === "website" ? source : channel || channelOfChat.get(threadId) || "other"),
  );
  // A channel without records gets empty lists, for which count gives zeros.
  return (channel: OrderChannel): FunnelSources => ({
    chats: chatsOf.get(channel) ?? [],
    quotes: quotesOf.get(channel) ?? [],
    orders: ordersOf.get(channel) ?? [],
  });
}

const MOST_REASONS = 5;
/**
 * The cut comes after runs of white space are reduced to one space. Own texts that are alike up to
 * the cut count as one reason.
 */
const LONGEST_REASON = 60;

/** The team's own text, or the standard reason as the buyer reads it. */
const reasonOf = ({ cancelReason }: Order): string =>
  ownValue(CANCEL_REASON_TEXTS, cancelReason)?.en ??
  (cutText(cancelReason.trim().replace(/\s+/g, " "), LONGEST_REASON) || "No reason written");

/** Reasons for lost orders, most frequent first. */
function reasonsOf(orders: readonly Order[]): { reason: string; orders: number }[] {
  const reasons = orders.filter((order) => isAt(ENDED_ORDER_STATUSES, order)).map(reasonOf);
  // Case is ignored, and the first text of a group is the one shown: "Too late" and "too late"
  // become one reason with 2 orders.
  return [...groupBy(reasons, (reason) => reason.toLowerCase()).values()]
    .map((same) => ({ reason: same[0] ?? "", orders: same.length }))
    .sort((a, b) => b.orders - a.orders)
    .slice(0, MOST_REASONS);
}

/** Everything that began in a period and its later progress, by channel. */
export function buildFunnel(all: FunnelSources, from: number, to: number) {
  // The start belongs to the period and the end doesn't, so a record on the border of two
  // adjoining periods counts once.
  const isIn = ({ createdAt }: { createdAt: number }) => createdAt >= from && createdAt < to;
  const begun = {
    chats: all.chats.filter(isIn),
    quotes: all.quotes.filter(isIn),
    orders: all.orders.filter(isIn),
  };
  const sourcesOf = byChannel(begun, all.chats);
  // A channel with a single chat and no order keeps its row; one with nothing at all is dropped.
  // Equal paid amounts are decided by the number of orders, then by chats.
  const rows: FunnelRow[] = ORDER_CHANNELS.map((channel) => ({
    channel,
    ...count(sourcesOf(channel)),
  }))
    .filter(({ chats, quotes, orders }) => chats + quotes + orders > 0)
    .sort((a, b) => b.paidBdt - a.paidBdt || b.orders - a.orders || b.chats - a.chats);
  // The total is counted from the records and not added up from the rows, so it doesn't depend on
  // which rows are shown.
  return { rows, total: count(begun), reasons: reasonsOf(begun.orders) };
}

/** "35%", at most 100 %. */
export const funnelPercent = (part: number, whole: number): string =>
  whole > 0 ? `${roundHalfUp((Math.min(part, whole) / whole) * 100)}%` : "—";
