/*
 * Checks the overview's counting rules and the chart's buckets on small hand-made records. The
 * helpers pass plain fields through the same converters that stored documents use, so the tests
 * also depend on how those read a record. All dates are fixed, and several lie a minute or a day
 * beside a limit, with days beginning at midnight in Bangladesh.
 */
import { expect, test } from "vitest";
import { toAgentDayThread } from "../../../chat/inbox/agent-stats";
import { toAgentFollowup } from "../../../chat/inbox/followup";
import { toInboxThread } from "../../../chat/inbox/inbox-thread";
import { toSupportTicket } from "../../../chat/support/support-ticket";
import { toOrder } from "../../../order/order";
import { chartBuckets } from "../../../staff/orders/order-chart";
import {
  conversationFigures,
  followupFigures,
  orderFigures,
  ordersInRange,
  shareText,
  ticketFigures,
} from "./overview-figures";

const DAYS = { from: "2027-03-04", to: "2027-03-10" };
/**
 * 06:00 UTC is 12:00 in Bangladesh. Months count from 0, so the default 2 is March and 1 is
 * February.
 */
const noon = (day: number, month = 2) => Date.UTC(2027, month, day, 6);

const document = (id: string, fields: object) => ({ id, data: () => fields });
/**
 * By default a confirmed shop order of 100 taka from 8 March; a test names only what differs.
 */
const order = (id: string, fields: object) =>
  toOrder(id, { kind: "shop", status: "confirmed", totalBdt: 100, createdAt: noon(8), ...fields });

const thread = (id: string, phoneKey: string | null, uid: string | null = null) =>
  toInboxThread(document(id, { phoneKey, uid }));
/**
 * Makes a thread's record for one day, with just the named flags set to true.
 */
const seen = (id: string, ...flags: ("ai" | "inbound" | "handoff")[]) =>
  toAgentDayThread(document(id, Object.fromEntries(flags.map((flag) => [flag, true]))));

test("each conversation counts once, and is an order's by phone or by account", () => {
  const orders = [
    order("by-phone", { buyerPhone: "01711-000001", buyerId: "chat_1", source: "chat" }),
    order("by-account", { buyerPhone: "01999000009", buyerId: "rafi" }),
  ];
  // The four conversations are mina, shila, rafi and gone. Mina wrote on two days but counts once,
  // old has only an AI message and no inbound one, and early lies before the range.
  const figures = conversationFigures({
    counted: [
      { day: "2027-03-10", threads: [seen("mina", "inbound", "ai"), seen("old", "ai")] },
      {
        day: "2027-03-09",
        threads: [seen("mina", "inbound"), seen("shila", "inbound", "handoff")],
      },
      { day: "2027-03-05", threads: [seen("rafi", "inbound", "ai"), seen("gone", "inbound")] },
      { day: "2027-03-01", threads: [seen("early", "inbound")] },
    ],
    days: DAYS,
    threads: [
      thread("mina", "8801711000001"),
      thread("rafi", null, "rafi"),
      thread("shila", "8801811000002"),
    ],
    orders,
  });
  // Mina converts by phone although the two numbers are written differently, and rafi converts by
  // account. Gone has no thread record, so it is unmatched. Only rafi's order is assisted: it came
  // three days after the AI answer, while mina's has the source chat.
  expect(figures).toEqual({
    conversations: 4,
    byAi: 2,
    handedOver: 1,
    converted: 2,
    unmatched: 1,
    assisted: 1,
  });
  // No conversations gives a dash instead of a division by zero.
  expect([shareText(2, 4), shareText(1, 3), shareText(0, 0)]).toEqual(["50%", "33%", "—"]);
});

// For an order of 8 March, 1 March is seven days before and still counts, 28 February is eight
// days before, and 9 March comes after the order. The first case also shows that an answer from
// before the range can count.
test.each([
  ["2027-03-01", 1],
  ["2027-02-28", 0],
  ["2027-03-09", 0],
])("an answer of %s helps %i order of 8 March", (day, assisted) => {
  // Both orders belong to rafi, but the quote is not a website checkout, so the result is 1 at
  // most.
  const counted = [{ day, threads: [seen("rafi", "ai")] }];
  const orders = [
    order("a", { buyerId: "rafi" }),
    order("b", { buyerId: "rafi", source: "quote" }),
  ];
  const threads = [thread("rafi", null, "rafi")];
  expect(conversationFigures({ counted, days: DAYS, threads, orders }).assisted).toBe(assisted);
});

test("orders, follow-ups and tickets of the days", () => {
  // The last order was placed at 23:59 on 3 March in Bangladesh, one minute before the range
  // begins.
  const orders = [
    order("a", {}),
    order("b", { status: "refunded" }),
    order("c", { source: "quote" }),
    order("deposit", { kind: "deposit" }),
    order("before", { createdAt: Date.UTC(2027, 2, 3, 17, 59) }),
  ];
  // The deposit is no order here, leaving a, b and c. The refunded b still counts as an order and
  // a checkout but adds no sales, so a and c make 200.
  expect(orderFigures(ordersInRange(orders, DAYS))).toEqual({
    orders: 3,
    ended: 1,
    salesBdt: 200,
    byStaff: 1,
    atCheckout: 2,
  });
  const followups = [
    { status: "sent" },
    { status: "done", kind: "call" },
    { status: "needs_human" },
  ];
  // Both the finished call and the one that needs a person are for the team.
  expect(followupFigures(followups.map((one) => toAgentFollowup(document("f", one))))).toEqual({
    sent: 1,
    forTeam: 2,
    waiting: 0,
    done: 1,
  });
  const tickets = [
    { status: "open", createdAt: 1 },
    { status: "closed", createdAt: 1 },
    { status: "resolved", createdAt: noon(8) },
  ];
  // The open ticket counts although it is far older than the range, while the equally old closed
  // one counts nowhere.
  expect(
    ticketFigures(
      tickets.map((one) => toSupportTicket(document("t", one))),
      DAYS,
    ),
  ).toEqual({
    openNow: 1,
    opened: 1,
    resolved: 1,
  });
});

test("the chart has twelve months, and twelve weeks that begin on Saturday", () => {
  // The first two orders are a minute apart, at 00:00 on Saturday 6 March and 23:59 on Friday in
  // Bangladesh, so they fall into different weeks.
  const orders = [
    order("now", { createdAt: Date.UTC(2027, 2, 5, 18) }),
    order("just-before", { createdAt: Date.UTC(2027, 2, 5, 17, 59) }),
    order("cancelled", { createdAt: noon(28, 1), status: "cancelled" }),
    order("long-ago", { createdAt: Date.UTC(2025, 0) }),
    order("deposit", { kind: "deposit" }),
  ];
  // A Saturday in Bangladesh.
  const now = Date.UTC(2027, 2, 6, 2);
  const read = (view: "month" | "week") =>
    chartBuckets(orders, view, now)
      .filter((bucket) => bucket.orders > 0)
      .map(({ label, orders: count, salesBdt }) => [label, count, salesBdt]);
  // The cancelled order of 28 February is counted but brings no sales, hence 1 and 0.
  expect(read("month")).toEqual([
    ["Feb 27", 1, 0],
    ["Mar 27", 2, 200],
  ]);
  // The week from 27 February holds the Friday order and the cancelled one: two orders, but 100 in
  // sales.
  expect(read("week")).toEqual([
    ["27 Feb", 2, 100],
    ["6 Mar", 1, 100],
  ]);
  // Without orders there are still twelve buckets, oldest first and ending with the current month.
  expect(chartBuckets([], "month", now).map(({ label }) => label)).toEqual([
    ...["Apr 26", "May 26", "Jun 26", "Jul 26", "Aug 26", "Sept 26"],
    ...["Oct 26", "Nov 26", "Dec 26", "Jan 27", "Feb 27", "Mar 27"],
  ]);
});
