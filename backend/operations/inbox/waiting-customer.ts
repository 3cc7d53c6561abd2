import { consolePaths, withQuery } from "../../../src/base/paths";
import {
  INBOX_THREADS,
  type InboxThread,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { HOUR_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import type { PermissionSection } from "../../../src/staff/rules";
import type { Store } from "../../store";
import { type OpenQuestion, questionsForTeam } from "../../worker/inbox/open-questions";

export type WaitingCustomer = {
  threadId: string;
  name: string;
  /** All unanswered messages, oldest first. */
  questions: OpenQuestion[];
  /** Staff sections that may answer. */
  sections: readonly PermissionSection[];
  link: string;
  /** The member to whom the conversation is assigned; empty for none. */
  member: string;
};

/** Older messages cause no alerts, for example after the server was off. */
export const MAX_WAITING_MS = HOUR_MS;

/** The customer of this conversation if they wait for the team, or null. */
export function findWaitingCustomer(
  store: Store,
  thread: InboxThread,
  now: number,
): WaitingCustomer | null {
  const { id, name, channel, status, lastInboundAt, assignedTo } = thread;
  if (status !== "open" || now - lastInboundAt > MAX_WAITING_MS) return null;
  const questions = questionsForTeam(store, id);
  if (questions.length === 0) return null;
  return {
    threadId: id,
    questions,
    member: assignedTo ?? "",
    name: cutText(name.trim(), 60) || "A customer",
    // Chats on the website also have their own page in the console.
    sections: channel === "web" ? ["messenger", "chats"] : ["messenger"],
    link: withQuery(consolePaths.inbox, { t: id }),
  };
}

/** Conversations whose customer has written recently enough to wait. */
export const findRecentThreads = ({ find }: Store, now: number): InboxThread[] =>
  find({
    collection: INBOX_THREADS,
    where: [{ field: "lastInboundAt", op: ">", value: now - MAX_WAITING_MS }],
  }).map(({ id, data }) => toInboxThread({ id, data: () => data }));

/** All customers who wait for the team now. */
export const findWaitingCustomers = (store: Store, now: number): WaitingCustomer[] =>
  findRecentThreads(store, now).flatMap((thread) => findWaitingCustomer(store, thread, now) ?? []);
