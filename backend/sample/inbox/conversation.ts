/*
 * Turns a short description of a chat into the path and data pairs that a document store takes.
 * The types describe the input; conversationDocuments works out the times, the last message of
 * either side and the unread count from the lines. It returns the thread, its messages and events,
 * a customer profile if there is memory, and the follow-ups. The input is read and not changed, so
 * several conversations can share the same lines.
 */
import type { InboxChannel } from "../../../src/chat/inbox/channels";
import {
  CUSTOMER_PROFILES,
  type CustomerMemory,
  memoryKeyOf,
} from "../../../src/chat/inbox/customer-memory";
import { AGENT_FOLLOWUPS, type AgentFollowup } from "../../../src/chat/inbox/followup";
import type { InboxEventType } from "../../../src/chat/inbox/inbox-message";
import { INBOX_THREADS, inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { firstNameOf } from "../../../src/lib/names";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";

/**
 * Read once on load, so that times in conversations, day figures and tickets keep their exact
 * distances from one another.
 */
export const NOW = Date.now();

export type Speaker = "customer" | "staff" | "ai" | "bot" | "system";

/** A message, with optional extra fields. */
export type Line = [by: Speaker, text: string, more?: Plain];

export type Conversation = {
  id: string;
  channel: InboxChannel;
  /** Empty until the channel has sent it. */
  name: string;
  phone?: string;
  uid?: string;
  lang?: "bn" | "banglish" | "en";
  /** Time of the last message. */
  minutesAgo: number;
  lines: Line[];
  /** The team member who writes in the conversation. */
  staff?: string;
  /** More stored fields, beside those that follow from the messages. */
  state?: Plain;
  events?: [type: InboxEventType, by: string, minutesAgo: number, more?: Plain][];
  memory?: Partial<CustomerMemory>;
  followups?: Partial<AgentFollowup>[];
};

/** Pause between messages. */
const PAUSE_MS = 2 * MINUTE_MS;

/**
 * The empty strings are kept, since ?? gives way only to null and undefined. Customer and staff
 * are left out so that they fall through to the conversation's own names.
 */
const WRITERS: Partial<Record<Speaker, string>> = { ai: "Zemu", bot: "", system: "" };

/**
 * Follow-ups of all conversations share one collection, so they pass the conversation's id as
 * name; otherwise two conversations would write to the same path.
 */
const rows = (path: string, name: string, documents: Plain[]): [string, Plain][] =>
  documents.map((data, at) => [`${path}/${name}-${at}`, data]);

/** The customer's id for `npm run message`: a phone number, or a first name. */
const channelIdOf = ({
  id,
  channel,
  name,
  phone = "",
}: Pick<Conversation, "id" | "channel" | "name" | "phone">): string => {
  if (channel === "whatsapp") return inboxPhoneKey(phone) ?? id;
  const isPast = id.startsWith("sample-past");
  return isPast ? id : firstNameOf(name).toLowerCase() || "user4417";
};

/** The documents of one conversation, as the worker would store them. */
export function conversationDocuments({
  id,
  channel,
  name,
  phone = "",
  uid = "",
  lang = "en",
  minutesAgo,
  lines,
  staff = "Sadia Rahman",
  state = {},
  events = [],
  memory,
  followups = [],
}: Conversation): [string, Plain][] {
  const path = `${INBOX_THREADS}/${id}`;
  const endedAt = NOW - minutesAgo * MINUTE_MS;
  // Counts back from the last line: three lines that end 180 minutes ago get the times 184, 182
  // and 180 minutes ago.
  const timeOf = (at: number) => endedAt - (lines.length - 1 - at) * PAUSE_MS;
  const startedAt = timeOf(0);
  const lastOf = (isOne: (by: Speaker) => boolean) => lines.findLastIndex(([by]) => isOne(by));
  // Bot and system lines count as answers too. An index is -1 if that side never wrote: its time
  // then becomes 0, and without an answer unread is the full number of lines.
  const [asked, answered] = [lastOf((by) => by === "customer"), lastOf((by) => by !== "customer")];
  const phoneKey = inboxPhoneKey(phone);
  const customerKey = memoryKeyOf({ id, phoneKey });

  const messages = lines.map(([by, text, more], at): Plain => {
    const isIn = by === "customer";
    const byName = WRITERS[by] ?? (isIn ? name : staff);
    const told = { dir: isIn ? "in" : "out", by, byName, text, at: timeOf(at) };
    return { ...told, status: isIn ? "" : "sent", mid: `mid.${id}.${at}`, ...more };
  });
  // The state is spread last and can replace a derived value: customer, staff, customer gives
  // unread 1, unless the state says 0.
  const thread: Plain = {
    channel,
    externalId: channelIdOf({ id, channel, name, phone }),
    name,
    phoneKey,
    uid: uid || null,
    customerKey,
    lang,
    lastMessage: lines.at(-1)?.[1] ?? "",
    lastMessageAt: endedAt,
    lastInboundAt: asked < 0 ? 0 : timeOf(asked),
    lastOutboundAt: answered < 0 ? 0 : timeOf(answered),
    lastOutboundBy: lines[answered]?.[0] ?? "",
    unread: lines.length - 1 - answered,
    status: "open",
    orderIds: [],
    labels: [],
    createdAt: startedAt,
    ...state,
  };
  const remembered: Plain = {
    name,
    phoneKey,
    facts: [],
    interests: [],
    summary: "",
    city: "",
    lastIntent: "",
    threads: [id],
    firstContactAt: startedAt,
    ...memory,
  };
  return [
    [path, thread],
    ...rows(`${path}/messages`, "line", messages),
    ...rows(
      `${path}/events`,
      "event",
      events.map(([type, by, ago, more]) => ({ type, by, at: NOW - ago * MINUTE_MS, ...more })),
    ),
    ...(memory ? [[`${CUSTOMER_PROFILES}/${customerKey}`, remembered] as [string, Plain]] : []),
    ...rows(
      AGENT_FOLLOWUPS,
      id,
      followups.map((followup) => ({
        threadId: id,
        dueAt: NOW + 3 * HOUR_MS,
        note: "",
        status: "pending",
        createdBy: "ai",
        kind: "message",
        outcome: "",
        ...followup,
      })),
    ),
  ];
}
