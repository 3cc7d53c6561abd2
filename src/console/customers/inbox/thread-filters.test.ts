/*
 * Runs the list's filters, search, order and counts over one fixed set of conversations, seen by
 * the member "sadia". Each conversation is named after the case that it stands for, and its id is
 * what the expected texts list. The order of those ids matters, since it also checks the sorting.
 */
import { expect, test } from "vitest";
import { toInboxThread } from "../../../chat/inbox/inbox-thread";
import {
  countByFilter,
  countUnreadThreads,
  DEFAULT_THREAD_CHOICES,
  filterThreads,
  type ThreadChoices,
} from "./thread-filters";

/**
 * Counts down from 1000, so "newest" gets 1000, "unnamed" 999 and "done" 993.
 */
let clock = 1_000;

/** Each thread's last message is a moment older than the previous one's. */
const thread = (id: string, fields: object = {}) =>
  toInboxThread({ id, data: () => ({ name: id, lastMessageAt: clock--, ...fields }) });

/**
 * A waiting draft is enough to make a conversation need attention, even a snoozed one.
 */
const reply = { pending: { parts: ["Hello"], createdAt: 1 } };

const THREADS = [
  thread("newest", { lastMessage: "Is it blue?", labels: ["Wholesale"] }),
  thread("unnamed", { name: "", channel: "instagram", externalId: "ig_77-ab12-" }),
  thread("mine", { assignedTo: "sadia", phoneKey: "8801712345678", unread: 1 }),
  thread("flagged", { attention: true, channel: "whatsapp" }),
  thread("drafted", reply),
  thread("asleep", { status: "snoozed", money: { orders: 1, dueBdt: 900 } }),
  thread("awake", { status: "snoozed", ...reply }),
  thread("done", { status: "done", unread: 2, assignedTo: "sadia" }),
];

/**
 * Joins the ids in the order of the list, so one text checks both the choice and the sorting.
 */
const found = (choices: Partial<ThreadChoices>, ids: string[] = []) =>
  filterThreads(THREADS, { ...DEFAULT_THREAD_CHOICES, ...choices }, "sadia", new Set(ids))
    .map(({ id }) => id)
    .join(" ");

// Under "snoozed", "awake" precedes "asleep" although its message is older (994 against 995),
// because its draft waits for somebody.
test.each<[Partial<ThreadChoices>, string]>([
  [{}, "flagged drafted awake newest unnamed mine"],
  [{ show: "needs" }, "flagged drafted awake"],
  [{ show: "unread" }, "mine done"],
  [{ show: "mine" }, "mine"],
  [{ show: "due" }, "asleep"],
  [{ show: "snoozed" }, "awake asleep"],
  [{ show: "resolved" }, "done"],
  [{ channel: "whatsapp" }, "flagged"],
  [{ q: " BLUE " }, "newest"],
  [{ q: "wholes" }, "newest"],
  [{ q: "01712-345" }, "mine"],
  // Too short for a phone number.
  [{ q: "017" }, ""],
  [{ q: "instagram customer · ab12" }, "unnamed"],
])("%j shows %s", (choices, ids) => {
  expect(found(choices)).toBe(ids);
});

test("what the back end finds by an order number is listed, among what the filter shows", () => {
  // "done" is left out by the open filter, and the last id belongs to no conversation in the list.
  expect(found({ q: "#4F2A90BC" }, ["newest", "done", "too-old-for-the-list"])).toBe("newest");
});

test("the counts tell what waits, not all that is shown", () => {
  // "open" is 5 although six are listed: "awake" is shown there, but it is snoozed.
  expect(countByFilter(THREADS, "all", "sadia")).toEqual({
    open: 5,
    needs: 3,
    unread: 2,
    mine: 1,
    due: 1,
    snoozed: 2,
    resolved: 1,
  });
  // "done" has unread messages too, but resolved conversations don't count.
  expect(countUnreadThreads(THREADS, "all")).toBe(1);
  expect(countUnreadThreads(THREADS, "whatsapp")).toBe(0);
});
