/*
 * Turns records that are already loaded into the numbers of an overview: messages, conversations,
 * orders, follow-ups and tickets. Nothing here reads from a database or keeps state between calls;
 * each function works only on what it is given. Conversations and orders meet through text keys
 * built from a phone number or an account, so a chat and a purchase match if they share either
 * one. `conversationFigures` needs days from before the selected range as well, because an answer
 * given then can still count towards an order inside it.
 */
import type { AgentDayStats, AgentDayThread } from "../../../chat/inbox/agent-stats";
import type { AgentFollowup } from "../../../chat/inbox/followup";
import { type InboxThread, inboxPhoneKey } from "../../../chat/inbox/inbox-thread";
import type { SupportTicket } from "../../../chat/support/support-ticket";
import { sumOf } from "../../../lib/numbers";
import { DAY_MS, dhakaDayKey } from "../../../lib/time";
import type { Order } from "../../../order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../order/status";
import { DAYS_BEFORE_ORDER, type Days, periodOf } from "./overview-range";

/** The conversations of one day. */
export type DayThreads = { day: string; threads: AgentDayThread[] };

/**
 * Either part may be null. With both missing there are no keys, and the person can't be matched to
 * anything.
 */
type Customer = { phone: string | null; uid: string | null };

/** Keys that identify a person: phone number, account, or both. */
const keysOf = ({ phone, uid }: Customer): string[] => [
  ...(phone ? [`phone ${phone}`] : []),
  ...(uid ? [`user ${uid}`] : []),
];

/**
 * An order whose buyer id starts with "chat_" gets no account key, so it can be matched by phone
 * number alone. The number goes through `inboxPhoneKey` so that it can equal the `phoneKey` of a
 * thread.
 */
const buyerKeys = ({ buyerPhone, buyerId }: Order): string[] =>
  keysOf({
    phone: inboxPhoneKey(buyerPhone),
    uid: buyerId.startsWith("chat_") ? null : buyerId,
  });

const isByStaff = ({ source }: Order): boolean => source === "chat" || source === "quote";

/** Orders in this range, without deposits for bids. */
export function ordersInRange(orders: readonly Order[], days: Days): Order[] {
  // `end` is exclusive: an order made at the very start of the next day belongs to that day and is
  // never counted in two neighbouring ranges.
  const { start, end } = periodOf(days);
  return orders.filter(
    ({ kind, createdAt }) => kind !== "deposit" && createdAt >= start && createdAt < end,
  );
}

/**
 * The type leaves out "id" and "date", which are not figures to add up.
 */
const sum = (days: readonly AgentDayStats[], figure: Exclude<keyof AgentDayStats, "id" | "date">) =>
  sumOf(days, (day) => day[figure]);

export const messageFigures = (days: readonly AgentDayStats[]) => ({
  newThreads: sum(days, "newThreads"),
  inbound: sum(days, "inbound"),
  byAi: sum(days, "out_ai"),
  queued: sum(days, "approvalsQueued"),
  failures: sum(days, "aiFailures"),
});

/**
 * A set, because the same conversation can appear under several days. Its flag need only be true
 * on one of them.
 */
const idsWith = (
  days: readonly DayThreads[],
  flag: "ai" | "inbound" | "handoff",
): ReadonlySet<string> =>
  new Set(days.flatMap(({ threads }) => threads.filter((one) => one[flag]).map(({ id }) => id)));

type Known = {
  /** The days that were counted. */
  counted: readonly DayThreads[];
  days: Days;
  /** For the customers' phone numbers and accounts. */
  threads: readonly InboxThread[];
  /** Orders in the selected range. */
  orders: readonly Order[];
};

/** Counts a conversation once, even if it lasted several days. */
export function conversationFigures({ counted, days, threads, orders }: Known) {
  // Day keys are year, month and day with leading zeros, so comparing them as text compares them
  // in time. The days before the range are dropped for all figures but `assisted`.
  const shown = counted.filter(({ day }) => day >= days.from && day <= days.to);
  const customers = new Map(
    threads.map(({ id, phoneKey, uid }) => [id, keysOf({ phone: phoneKey, uid })]),
  );
  // Orders taken by staff count as purchases here too, unlike in `countAssisted`.
  const buyers = new Set(orders.flatMap(buyerKeys));
  const conversations = [...idsWith(shown, "inbound")];
  const answered = idsWith(shown, "ai");
  // A conversation with no matching thread, or whose thread has neither phone nor account, drops
  // out here and is reported as `unmatched`. With 10 conversations of which 7 have keys,
  // `unmatched` is 3 and `converted` is at most 7.
  const known = conversations
    .map((id) => customers.get(id) ?? [])
    .filter((keys) => keys.length > 0);
  return {
    conversations: conversations.length,
    byAi: conversations.filter((id) => answered.has(id)).length,
    handedOver: idsWith(shown, "handoff").size,
    converted: known.filter((keys) => keys.some((key) => buyers.has(key))).length,
    unmatched: conversations.length - known.length,
    assisted: countAssisted(counted, customers, orders),
  };
}

/** Checkout orders within a week after an answer from the assistant. */
function countAssisted(
  counted: readonly DayThreads[],
  customers: ReadonlyMap<string, string[]>,
  orders: readonly Order[],
): number {
  // From each key of a customer to the days on which the assistant answered them. A day may be
  // listed twice under one key, which does no harm because only its presence is tested.
  const helpedOn = new Map<string, string[]>();
  for (const { day, threads } of counted) {
    for (const { id, ai } of threads) {
      if (!ai) continue;
      for (const key of customers.get(id) ?? []) {
        helpedOn.set(key, [...(helpedOn.get(key) ?? []), day]);
      }
    }
  }
  // For an order placed on 10 March, `first` is 3 March and `last` is 10 March, both included.
  // Whole days are compared, not times. Filtering the orders counts each one once, even if both
  // its phone number and its account match.
  return orders.filter((order) => {
    const last = dhakaDayKey(order.createdAt);
    const first = dhakaDayKey(order.createdAt - DAYS_BEFORE_ORDER * DAY_MS);
    const days = buyerKeys(order).flatMap((key) => helpedOn.get(key) ?? []);
    return !isByStaff(order) && days.some((day) => day >= first && day <= last);
  }).length;
}

export function orderFigures(orders: readonly Order[]) {
  const byStaff = orders.filter(isByStaff).length;
  // Ended orders stay in the total number of orders but add nothing to the sales.
  const kept = orders.filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  return {
    orders: orders.length,
    ended: orders.length - kept.length,
    salesBdt: sumOf(kept, ({ totalBdt }) => totalBdt),
    byStaff,
    atCheckout: orders.length - byStaff,
  };
}

/**
 * The groups overlap: a pending follow-up of the kind "call" is in both `forTeam` and `waiting`.
 * Don't expect the four figures to add up to the number of follow-ups.
 */
export function followupFigures(followups: readonly AgentFollowup[]) {
  const count = (isOne: (followup: AgentFollowup) => boolean) => followups.filter(isOne).length;
  return {
    sent: count(({ status }) => status === "sent"),
    forTeam: count(({ status, kind }) => status === "needs_human" || kind === "call"),
    waiting: count(({ status }) => status === "pending"),
    done: count(({ status }) => status === "done"),
  };
}

/**
 * `openNow` ignores the range and looks at every ticket given, so callers must pass older tickets
 * too. `resolved` covers just those opened within the range, whenever they were resolved.
 */
export function ticketFigures(tickets: readonly SupportTicket[], days: Days) {
  const { start, end } = periodOf(days);
  const opened = tickets.filter(({ createdAt }) => createdAt >= start && createdAt < end);
  return {
    openNow: tickets.filter(({ status }) => ["open", "in_progress"].includes(status)).length,
    opened: opened.length,
    resolved: opened.filter(({ status }) => ["resolved", "closed"].includes(status)).length,
  };
}

/** "42%", or "—" if the whole is 0. */
export const shareText = (part: number, whole: number): string =>
  whole > 0 ? `${Math.round((part / whole) * 100)}%` : "—";
