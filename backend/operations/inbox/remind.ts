import { toInboxThread } from "../../../src/chat/inbox/inbox-thread";
import { asNumber } from "../../../src/lib/records";
import { MINUTE_MS, SECOND_MS, toMillis } from "../../../src/lib/time";
import type { Store, StoredChange } from "../../store";
import { isFarewell } from "../../worker/zemu/farewell";
import { alertStaff, lastAlert } from "../staff/alert-staff";
import { findTaker, giveConversation } from "./give-conversation";
import { allWaiting, NEWS_MS, type WaitingCustomer, waitingIn } from "./waiting-customer";

type Step = {
  minutes: number;
  wholeTeam?: true;
  owners?: true;
  /** The conversation goes to somebody who is there: when nobody has it, or in any case. */
  gives?: "if free" | "on";
};

/**
 * A message rings at once. After so many minutes without an answer the alert comes again, and reaches more
 * people.
 */
const STEPS: readonly Step[] = [
  { minutes: 0 },
  { minutes: 2, gives: "if free" },
  { minutes: 5, wholeTeam: true },
  { minutes: 10, wholeTeam: true, owners: true, gives: "on" },
  { minutes: 30, wholeTeam: true, owners: true },
];

/** Some people write one question in several messages: what follows at once comes with the next round. */
const PAUSE_MS = 30 * SECOND_MS;

/** Tells the team of somebody who waits, if that is due. */
function remindOf(store: Store, customer: WaitingCustomer, now: number): void {
  const { threadId, name, questions, sections, link, member } = customer;
  const latest = questions.at(-1);
  if (!latest) return;
  const { text, at } = latest;
  // Who writes again has waited since the first message, but not since yesterday's.
  const first = questions.find((one) => at - one.at < NEWS_MS && !isFarewell(one.text));
  const waited = first ? now - first.at : 0;
  const step = STEPS.findLast(({ minutes }) => waited >= minutes * MINUTE_MS);
  const tag = `thread-${threadId}`;
  const last = lastAlert(store, tag);
  const isTold = last?.askedAt === at && asNumber(last.minutes) >= (step?.minutes ?? 0);
  const hasJustRung = now - toMillis(last?.createdAt) < PAUSE_MS;
  if (!step || isTold || hasJustRung) return;
  const { minutes, wholeTeam = false, owners = false, gives } = step;
  const isGiven = gives === "on" || (gives === "if free" && !member);
  const taker = isGiven ? findTaker(store, customer, now) : "";
  const said = `“${text.slice(0, 140)}”`;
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
    { askedAt: at, minutes },
  );
  if (taker) giveConversation(store, threadId, taker, now);
}

export function remindOfThread({ id, data }: StoredChange, store: Store): void {
  const now = Date.now();
  const customer = waitingIn(store, toInboxThread({ id, data: () => data }), now);
  if (customer) remindOf(store, customer, now);
}

/** Tells the team again of everybody whom nobody has answered yet. */
export function remindOfWaiting(store: Store, now = Date.now()): void {
  for (const customer of allWaiting(store, now)) remindOf(store, customer, now);
}
