import { type InboxThread, toInboxThread } from "../../../src/chat/inbox/inbox-thread";
import { asNumber } from "../../../src/lib/records";
import { MINUTE_MS, SECOND_MS, toMillis } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import type { Store, StoredChange } from "../../store";
import { isFarewell } from "../../worker/zemu/farewell";
import { alertStaff, lastAlert } from "../staff/alert-staff";
import { assignConversation, findAvailableMember } from "./assign-conversation";
import {
  findRecentThreads,
  findWaitingCustomer,
  MAX_WAITING_MS,
  type WaitingCustomer,
} from "./waiting-customer";

type Step = {
  minutes: number;
  wholeTeam?: true;
  owners?: true;
  /**
   * Assigns the conversation to a member who is online: only if nobody has it, or in any case.
   */
  gives?: "if free" | "on";
};

/**
 * Alerts about a new message at once, and again after these minutes without an answer. Later
 * alerts reach more people.
 */
const STEPS: readonly Step[] = [
  { minutes: 0 },
  { minutes: 2, gives: "if free" },
  { minutes: 5, wholeTeam: true },
  { minutes: 10, wholeTeam: true, owners: true, gives: "on" },
  { minutes: 30, wholeTeam: true, owners: true },
];

/**
 * Customers may split a question over several messages, so the next alert covers those that
 * follow at once.
 */
const PAUSE_MS = 30 * SECOND_MS;

const tagOf = (threadId: string): string => `thread-${threadId}`;

/** Alerts the team about a waiting customer, if an alert is due. */
function alertIfDue(store: Store, customer: WaitingCustomer, now: number): void {
  const { threadId, name, questions, sections, link, member } = customer;
  const latest = questions.at(-1);
  if (!latest) return;
  const { text, at } = latest;
  // The waiting time starts with the first recent message, not with an old one.
  const first = questions.find((one) => at - one.at < MAX_WAITING_MS && !isFarewell(one.text));
  const waited = first ? now - first.at : 0;
  const step = STEPS.findLast(({ minutes }) => waited >= minutes * MINUTE_MS);
  const tag = tagOf(threadId);
  const last = lastAlert(store, tag);
  const isTold = last?.askedAt === at && asNumber(last.minutes) >= (step?.minutes ?? 0);
  const hasJustRung = now - toMillis(last?.createdAt) < PAUSE_MS;
  if (!step || isTold || hasJustRung) return;
  const { minutes, wholeTeam = false, owners = false, gives } = step;
  const isGiven = gives === "on" || (gives === "if free" && !member);
  const taker = isGiven ? findAvailableMember(store, customer, now) : "";
  const said = `“${cutText(text, 140)}”`;
  alertStaff(
    store,
    sections,
    {
      title: minutes === 0 ? `New message from ${name}` : "A customer is waiting",
      body: minutes === 0 ? said : `Nobody has answered ${name} for ${minutes} minutes: ${said}`,
      link,
      tag,
    },
    { member: wholeTeam ? "" : taker || member, masters: owners },
    { askedAt: at, minutes, waitsSince: first?.at ?? at },
  );
  if (taker) assignConversation(store, threadId, taker, now);
}

export function alertOfWaitingCustomer({ id, data }: StoredChange, store: Store): void {
  const now = Date.now();
  const customer = findWaitingCustomer(store, toInboxThread({ id, data: () => data }), now);
  if (customer) alertIfDue(store, customer, now);
}

/** True until the next alert is due, so that the messages needn't be read every minute. */
function hasTimeLeft(store: Store, { id, lastInboundAt }: InboxThread, now: number): boolean {
  const last = lastAlert(store, tagOf(id));
  if (!last || asNumber(last.askedAt) < lastInboundAt) return false;
  const next = STEPS.find(({ minutes }) => minutes > asNumber(last.minutes));
  return !next || now < asNumber(last.waitsSince) + next.minutes * MINUTE_MS;
}

/** Repeats the alerts for all customers who still wait. */
export function repeatWaitingAlerts(store: Store, now = Date.now()): void {
  for (const thread of findRecentThreads(store, now)) {
    if (hasTimeLeft(store, thread, now)) continue;
    const customer = findWaitingCustomer(store, thread, now);
    if (customer) alertIfDue(store, customer, now);
  }
}
