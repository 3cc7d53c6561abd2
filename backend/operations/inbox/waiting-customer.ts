import { consolePaths, withQuery } from "../../../src/base/paths";
import {
  INBOX_THREADS,
  type InboxThread,
  toInboxThread,
} from "../../../src/chat/inbox/inbox-thread";
import { HOUR_MS } from "../../../src/lib/time";
import type { PermissionSection } from "../../../src/staff/rules";
import type { Store } from "../../store";
import { type OpenQuestion, questionsForTeam } from "../../worker/inbox/open-questions";

export type WaitingCustomer = {
  threadId: string;
  name: string;
  /** All that nobody has answered yet, oldest first. */
  questions: OpenQuestion[];
  /** Who may answer. */
  sections: readonly PermissionSection[];
  link: string;
  /** The member who has the conversation; empty for none. */
  member: string;
};

/** Whoever has waited for longer is no news, as after the server has stood still. */
export const NEWS_MS = HOUR_MS;

/** Somebody who waits for the team in a conversation; null when nobody does. */
export function waitingIn(store: Store, thread: InboxThread, now: number): WaitingCustomer | null {
  const { id, name, channel, status, lastInboundAt, assignedTo } = thread;
  if (status !== "open" || now - lastInboundAt > NEWS_MS) return null;
  const questions = questionsForTeam(store, id);
  if (questions.length === 0) return null;
  return {
    threadId: id,
    questions,
    member: assignedTo ?? "",
    name: name.trim().slice(0, 60) || "A customer",
    // Chats of the website have a desk of their own as well.
    sections: channel === "web" ? ["messenger", "chats"] : ["messenger"],
    link: withQuery(consolePaths.inbox, { t: id }),
  };
}

/** Everybody who waits at this moment. */
export const allWaiting = (store: Store, now: number): WaitingCustomer[] =>
  store
    .find({
      collection: INBOX_THREADS,
      where: [{ field: "lastInboundAt", op: ">", value: now - NEWS_MS }],
    })
    .flatMap(
      ({ id, data }) => waitingIn(store, toInboxThread({ id, data: () => data }), now) ?? [],
    );
