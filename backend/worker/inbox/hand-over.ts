import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Plain } from "../../platform/values";
import type { Store } from "../../store";
import type { Reply } from "./compose";
import { countToday } from "./day-figures";
import type { OpenQuestions } from "./open-questions";
import { openTicket } from "./open-ticket";
import { threadPath } from "./thread-store";
import { countUnanswered } from "./unanswered";

/** What the assistant has to leave to the team, and why: answers how that changes the conversation. */
export function handOver(
  store: Store,
  thread: InboxThread,
  { asked }: OpenQuestions,
  { forTeam, unanswered, complaints }: Reply,
  now: number,
): Plain {
  // While a reply waits for somebody, what was asked before it is there again.
  const handedOverTo = store.get(threadPath(thread.id))?.handedOverTo;
  const fresh = asked.slice(asked.findIndex(({ id }) => id === handedOverTo) + 1);
  const isFresh = (text: string) => fresh.some((message) => text.includes(message.text));

  const questions = unanswered.filter(isFresh);
  const [first] = forTeam.filter(({ text }) => isFresh(text));
  if (complaints.some(isFresh)) openTicket(store, thread, complaints.join("\n"), now);
  for (const question of questions) countUnanswered(store, question, thread.id, now);
  if (!first && questions.length === 0) return {};
  countToday(store, thread.id, now, { flags: { handoff: true } });
  const unknown = `They ask something that the AI doesn’t know: “${questions.join(" ").slice(0, 140)}”`;
  return {
    handedOverTo: asked.at(-1)?.id ?? "",
    attention: true,
    attentionReason: first?.reason ?? unknown,
    ...(first && { teamAskedAt: now }),
  };
}
