import { consolePaths } from "../../../src/base/paths";
import { INBOX_THREADS } from "../../../src/chat/inbox-thread";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import type { PermissionSection } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { questionForTeam } from "../../worker/assistant";
import { alertStaff, lastAlert } from "./alert-staff";

type WaitingCustomer = {
  tag: string;
  name: string;
  text: string;
  since: number;
  section: PermissionSection;
  link: string;
  /** The member who has taken the conversation over; empty for none. */
  member: string;
};

/** After so many minutes the alert comes again, and reaches more people, until somebody answers. */
const REMINDERS = [
  { minutes: 0, wholeTeam: false, owners: false },
  { minutes: 2, wholeTeam: false, owners: false },
  { minutes: 5, wholeTeam: true, owners: false },
  { minutes: 10, wholeTeam: true, owners: true },
  { minutes: 30, wholeTeam: true, owners: true },
];

/** Whoever has waited for longer is no news, as after the server has stood still. */
const NEWS_MS = HOUR_MS;

function alertOf(store: Store, customer: WaitingCustomer, now: number): void {
  const { tag, name, text, since, section, link, member } = customer;
  const step = REMINDERS.findLast(({ minutes }) => now - since >= minutes * MINUTE_MS);
  const last = lastAlert(store, tag);
  const isTold = last?.since === since && asNumber(last.minutes) >= (step?.minutes ?? 0);
  if (!step || isTold || now - since > NEWS_MS) return;
  const { minutes, wholeTeam, owners } = step;
  const said = `“${text.slice(0, 140)}”`;
  alertStaff(
    store,
    section,
    {
      title: minutes === 0 ? `${name} is waiting for an answer` : "A customer is waiting",
      body: minutes === 0 ? said : `Nobody has answered ${name} for ${minutes} minutes: ${said}`,
      ...{ link, tag },
    },
    { member: wholeTeam ? "" : member, masters: owners },
    { since, minutes },
  );
}

const nameOr = (name: unknown): string => asText(name).trim().slice(0, 60) || "A customer";

/** A chat on the website, which the assistant may have left to the team. */
function remindOfChat(store: Store, id: string, chat: Plain, now: number): void {
  const question = questionForTeam(store, id);
  if (!question) return;
  const customer: WaitingCustomer = {
    ...question,
    tag: `chat-${id}`,
    name: nameOr(asRecord(chat.customer).name),
    ...{ section: "chats", link: consolePaths.chats, member: "" },
  };
  alertOf(store, customer, now);
}

const PUT_ASIDE = ["snoozed", "resolved", "done"];

/** A conversation on another channel; those of the website are chats as well. */
function remindOfThread(store: Store, id: string, thread: Plain, now: number): void {
  const since = asNumber(thread.lastInboundAt);
  const isAnswered = since <= asNumber(thread.lastOutboundAt);
  const isPutAside = PUT_ASIDE.includes(asText(thread.status));
  if (thread.channel === "web" || isAnswered || isPutAside) return;
  const customer: WaitingCustomer = {
    ...{ tag: `thread-${id}`, since, name: nameOr(thread.name), text: asText(thread.lastMessage) },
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
