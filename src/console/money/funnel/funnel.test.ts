/*
 * Tests how the funnel assigns channels, counts a period, groups cancel reasons and finds leaks.
 * Small builders fill in valid defaults, so a case names only the fields it is about. `funnel`
 * fixes the period and leaves sources that are not given empty.
 */
import { expect, it, test } from "vitest";
import { toOrder } from "../../../order/order";
import { buildFunnel, channelLabel, funnelPercent } from "./funnel";
import type { FunnelChat, FunnelQuote } from "./live-funnel";
import { moneyLeaks } from "./money-leaks";

/**
 * The start belongs to the period, the end does not: records made at `FROM` count, a chat made at
 * `TO` is left out.
 */
const FROM = 1_000;
const TO = 2_000;

/**
 * By default a paid order of 100 within the period. All share the id "o", which the chat with
 * `orderIds: ["o"]` refers to.
 */
const order = (fields: Record<string, unknown>) =>
  toOrder("o", { createdAt: FROM, status: "confirmed", totalBdt: 100, ...fields });

const chat = (fields: Partial<FunnelChat>): FunnelChat => ({
  id: "c",
  channel: "messenger",
  createdAt: FROM,
  orderIds: [],
  ...fields,
});

const quote = (fields: Partial<FunnelQuote>): FunnelQuote => ({
  id: "q",
  source: "staff",
  channel: "",
  threadId: "",
  createdAt: FROM,
  totalBdt: 10,
  status: "new",
  orderLink: false,
  ...fields,
});

const funnel = (sources: Partial<Parameters<typeof buildFunnel>[0]>) =>
  buildFunnel({ chats: [], quotes: [], orders: [], ...sources }, FROM, TO);

const channelsOf = (sources: Parameters<typeof funnel>[0]) =>
  funnel(sources).rows.map(({ channel }) => channelLabel(channel));

// The last case has a chat from before the period: it adds no row of its own, yet still lends its
// channel to the quotation that names its thread.
test.each([
  ["an older name of the website", { chats: [chat({ channel: "WEB" })] }, ["Website"]],
  ["a channel that nobody knows", { chats: [chat({ channel: "pigeon" })] }, ["Other"]],
  ["an order that tells none", { orders: [order({})] }, ["Website"]],
  ["a quotation made on the website", { quotes: [quote({ source: "website" })] }, ["Website"]],
  ["one that staff have made", { quotes: [quote({})] }, ["Other"]],
  [
    "one that staff have made in an older chat",
    { quotes: [quote({ threadId: "c" })], chats: [chat({ channel: "whatsapp", createdAt: 1 })] },
    ["WhatsApp"],
  ],
])("%s", (_what, sources, channels) => {
  expect(channelsOf(sources)).toEqual(channels);
});

it("follows what has begun in the period, the channel with most sales first", () => {
  // Two of the four quotations count as ordered, one by its status and one by its order link. The
  // contacted one is open, and the lost one is neither.
  const { rows, total } = funnel({
    chats: [chat({}), chat({ orderIds: ["o"] }), chat({ createdAt: TO })],
    quotes: [
      quote({ source: "website", status: "ordered" }),
      quote({ source: "website", orderLink: true }),
      quote({ source: "website", status: "contacted" }),
      quote({ source: "website", status: "lost" }),
    ],
    orders: [
      order({ channel: "messenger" }),
      order({ status: "completed", totalBdt: 900 }),
      order({ status: "awaiting_shurjopay" }),
      order({ status: "refunded", totalBdt: -5 }),
      order({ createdAt: FROM - 1 }),
    ],
  });
  // Website comes first with 900 paid against 100 for Messenger.
  expect(rows.map(({ channel }) => channel)).toEqual(["website", "messenger"]);
  // The order from before `FROM` is missing. The other four add up to 100 + 900 + 100 + 0 = 1,100,
  // as the negative total counts as 0; for the same reason the refunded order is lost with an
  // amount of 0.
  expect(total).toEqual({
    chats: 2,
    chatsOrdered: 1,
    quotes: 4,
    quotesOrdered: 2,
    quotesOpen: 1,
    quotesOpenBdt: 10,
    orders: 4,
    ordersBdt: 1_100,
    paid: 2,
    paidBdt: 1_000,
    delivered: 1,
    unpaid: 1,
    unpaidBdt: 100,
    lost: 1,
    lostBdt: 0,
  });
  // One leak fewer remains without chats, as the one about chats cannot be known.
  const leaks = (hasChats: boolean) => moneyLeaks(total, hasChats).map(({ count }) => count);
  expect(leaks(true)).toEqual([1, 1, 1, 1]);
  expect(leaks(false)).toHaveLength(3);
});

it("tells the most frequent reasons for cancelled orders, however they were typed", () => {
  const cancelled = (cancelReason: string) => order({ status: "cancelled", cancelReason });
  // The reason on a confirmed order must be ignored, since that order was not cancelled.
  const { reasons } = funnel({
    orders: [
      cancelled("x".repeat(70)),
      cancelled("Too  slow "),
      cancelled("too slow"),
      cancelled(""),
      cancelled("payment_overdue"),
      order({ cancelReason: "Paid all the same" }),
    ],
  });
  // Case and extra spaces do not separate reasons, and the first spelling is shown, tidied. Long
  // texts are cut to 60 characters, an empty one gets a label, and a known code becomes a
  // sentence. Equal counts keep the order in which they were met.
  expect(reasons).toEqual([
    { reason: "Too slow", orders: 2 },
    { reason: "x".repeat(60), orders: 1 },
    { reason: "No reason written", orders: 1 },
    { reason: "Payment was not received in time.", orders: 1 },
  ]);
});

it("never tells more than all", () => {
  // 5 of 3 would be 167% and is capped at 100%, and a whole of zero gives a dash instead of a
  // division by zero.
  expect([funnelPercent(1, 3), funnelPercent(5, 3), funnelPercent(1, 0)]).toEqual([
    "33%",
    "100%",
    "—",
  ]);
});
