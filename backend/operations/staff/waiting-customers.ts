import { consolePaths } from "../../../src/base/paths";
import { INBOX_THREADS } from "../../../src/chat/inbox/inbox-thread";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "../../../src/lib/time";
import type { PermissionSection } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { type OpenQuestion, questionsForTeam } from "../../worker/assistant";
import { isFarewell } from "../../worker/zemu/farewell";
import { alertStaff, lastAlert } from "./alert-staff";

type WaitingCustomer = {
  tag: string;
  name: string;
  /** All that nobody has answered yet, oldest first. */
  questions: OpenQuestion[];
  section: PermissionSection;
  link: string;
  /** The member who has taken the conversation over; empty for none. */
  member: string;
};

/**
 * A message rings at once. After so many minutes without an answer the alert comes again, and reaches more
 * people.
 */
const REMINDERS = [
  { minutes: 0, wholeTeam: false, owners: false },
  { minutes: 2, wholeTeam: false, owners: false },
  { minutes: 5, wholeTeam: true, owners: false },
  { minutes: 10, wholeTeam: true, owners: true },
  { minutes: 30, wholeTeam: true, owners: true },
];

/** Whoever has waited for longer is no news, as after the server has stood still. */
const NEWS_MS = HOUR_MS;

/** Some people write one question in several messages: what follows at once comes with the next round. */
const PAUSE_MS = 30 * SECOND_MS;

function alertOf(store: Store, customer: WaitingCustomer, now: number): void {
  const { tag, name, questions, section, link, member } = customer;
  const latest = questions.at(-1);
  if (!latest || now - latest.at > NEWS_MS) return;
  const { text, at } = latest;
  // Who writes again has waited since the first message, but not since yesterday's.
  const first = questions.find((one) => at - one.at < NEWS_MS && !isFarewell(one.text));
  const waited = first ? now - first.at : 0;
  const step = REMINDERS.findLast(({ minutes }) => waited >= minutes * MINUTE_MS);
  const last = lastAlert(store, tag);
  const isTold = last?.askedAt === at && asNumber(last.minutes) >= (step?.minutes ?? 0);
  const hasJustRung = now - toMillis(last?.createdAt) < PAUSE_MS;
  if (!step || isTold || hasJustRung) return;
  const { minutes, wholeTeam, owners } = step;
  const said = `“${text.slice(0, 140)}”`;
  alertStaff(
    store,
    section,
    {
      title: minutes === 0 ? `New message from ${name}` : "A customer is waiting",
      body: minutes === 0 ? said : `Nobody has answered ${name} for ${minutes} minutes: ${said}`,
      ...{ link, tag },
    },
    { member: wholeTeam ? "" : member, masters: owners },
    { askedAt: at, minutes },
  );
}

const nameOr = (name: unknown): string => asText(name).trim().slice(0, 60) || "A customer";

/** A chat on the website, which the assistant may have left to the team. */
function remindOfChat(store: Store, id: string, chat: Plain, now: number): void {
  const customer: WaitingCustomer = {
    questions: questionsForTeam(store, id),
    tag: `chat-${id}`,
    name: nameOr(asRecord(chat.customer).name),
    ...{ section: "chats", link: consolePaths.chats, member: "" },
  };
  alertOf(store, customer, now);
}

const PUT_ASIDE = ["snoozed", "resolved", "done"];

/** What a customer has written on another channel since the last answer. */
function questionsOfThread({ find }: Store, id: string, thread: Plain): OpenQuestion[] {
  const answeredAt = asNumber(thread.lastOutboundAt);
  const latest = { text: asText(thread.lastMessage), at: asNumber(thread.lastInboundAt) };
  if (latest.at <= answeredAt) return [];
  const earlier = find({
    collection: `${INBOX_THREADS}/${id}/messages`,
    where: [{ field: "at", op: ">", value: answeredAt }],
    orderBy: [{ field: "at" }],
  })
    .map(({ data }) => ({ text: asText(data.text), at: asNumber(data.at) }))
    .filter(({ at }) => at < latest.at);
  return [...earlier, latest];
}

/** A conversation on another channel; those of the website are chats as well. */
function remindOfThread(store: Store, id: string, thread: Plain, now: number): void {
  if (thread.channel === "web" || PUT_ASIDE.includes(asText(thread.status))) return;
  const customer: WaitingCustomer = {
    ...{ tag: `thread-${id}`, name: nameOr(thread.name) },
    questions: questionsOfThread(store, id, thread),
    ...{ section: "messenger", link: consolePaths.inbox, member: asText(thread.assignedTo) },
  };
  alertOf(store, customer, now);
}

export const alertOfChat = ({ id, data }: StoredChange, store: Store): void =>
  remindOfChat(store, id, data, Date.now());

export const alertOfThread = ({ id, data }: StoredChange, store: Store): void =>
  remindOfThread(store, id, data, Date.now());

/** Tells the team again of everybody whom nobody has answered yet. */
export function remindOfWaiting(store: Store, now = Date.now()): void {
  const newsSince = (field: string, value: unknown) => [{ field, op: ">", value } as const];
  const chats = store.find({
    collection: "chats",
    where: newsSince("lastMessageAt", new Time(now - NEWS_MS)),
  });
  const threads = store.find({
    collection: INBOX_THREADS,
    where: newsSince("lastInboundAt", now - NEWS_MS),
  });
  for (const { id, data } of chats) remindOfChat(store, id, data, now);
  for (const { id, data } of threads) remindOfThread(store, id, data, now);
}
