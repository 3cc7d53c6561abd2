/*
 * Counts the conversations per day in Dhaka and returns one document of figures for each day that
 * has any, followed by one document of flags per conversation. A conversation counts whole on the
 * day of its last message, even if it began before midnight.
 */
import { AGENT_STATS } from "../../../src/chat/inbox/agent-stats";
import { dhakaDayKey, MINUTE_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { type Conversation, NOW, type Speaker } from "./conversation";

type Day = { figures: Record<string, number>; threads: Map<string, Plain> };

/** The inbox's daily figures for these conversations. */
export function dayFigureDocuments(conversations: readonly Conversation[]): [string, Plain][] {
  const days = new Map<string, Day>();
  const dayOf = (at: number): Day => {
    const key = dhakaDayKey(at);
    const day = days.get(key) ?? {
      figures: { newThreads: 0, inbound: 0, out_ai: 0, approvalsQueued: 0, aiFailures: 0 },
      threads: new Map(),
    };
    days.set(key, day);
    return day;
  };
  const add = (day: Day, figure: string) => {
    day.figures[figure] = (day.figures[figure] ?? 0) + 1;
  };

  for (const [at, { id, channel, minutesAgo, lines, state }] of conversations.entries()) {
    const day = dayOf(NOW - minutesAgo * MINUTE_MS);
    const spoke = (who: Speaker) => lines.some(([by]) => by === who);
    add(day, "newThreads");
    for (const [by] of lines) {
      if (by === "customer") add(day, "inbound");
      if (by === "ai") add(day, "out_ai");
    }
    // Besides real pending drafts, every third position with an AI line counts, so that past days
    // have figures too. Inserting a conversation shifts these positions.
    if (state?.pending || (spoke("ai") && at % 3 === 0)) add(day, "approvalsQueued");
    // Positions 11, 40, 69 and so on count as failures, whatever the conversation holds.
    if (at % 29 === 11) add(day, "aiFailures");
    const handoff = state?.attention === true || (spoke("ai") && spoke("staff"));
    day.threads.set(id, { ai: spoke("ai"), inbound: spoke("customer"), handoff, channel });
  }
  return [...days].flatMap(([date, { figures, threads }]) => [
    [`${AGENT_STATS}/${date}`, { date, ...figures }] as [string, Plain],
    ...[...threads].map(([id, flags]): [string, Plain] => [
      `${AGENT_STATS}/${date}/threads/${id}`,
      flags,
    ]),
  ]);
}
