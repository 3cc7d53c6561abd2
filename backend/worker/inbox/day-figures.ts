/*
 * Counts a day's new conversations and messages from changes in the store. countThread and
 * countMessage pick the changes that count and pass a figure, and for messages also a flag, to
 * countToday, which puts the day's totals and the conversation's own record into one write.
 */
import {
  AGENT_STATS,
  type AgentDayStats,
  type AgentDayThread,
} from "../../../src/chat/inbox/agent-stats";
import { asNumber, asText } from "../../../src/lib/records";
import { dhakaDayKey, HOUR_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { threadPath } from "./thread-store";

type Figure = Exclude<keyof AgentDayStats, "id" | "date">;

const NO_FIGURES: Record<Figure, number> = {
  newThreads: 0,
  inbound: 0,
  out_ai: 0,
  approvalsQueued: 0,
  aiFailures: 0,
};

/** Adds to today's figures of a conversation. */
export function countToday(
  store: Store,
  threadId: string,
  now: number,
  { figure, flags }: { figure?: Figure; flags?: Partial<Omit<AgentDayThread, "id" | "channel">> },
): void {
  const date = dhakaDayKey(now);
  const day = `${AGENT_STATS}/${date}`;
  store.write((batch) => {
    // The day's first event starts the record with zeros, so figures that nothing has raised yet
    // are stored too.
    const figures: Plain = batch.get(day) ?? { date, ...NO_FIGURES };
    batch.set(day, { ...figures, ...(figure && { [figure]: asNumber(figures[figure]) + 1 }) });
    if (!flags) return;
    const path = `${day}/threads/${threadId}`;
    const channel = asText(batch.get(threadPath(threadId))?.channel);
    // The order matters: a stored channel wins over the one just read, flags set earlier stay, and
    // the new flags come last.
    batch.set(path, { channel, ...batch.get(path), ...flags });
  });
}

/** Old chats imported from a phone don't count towards today's figures. */
const isRecent = (at: unknown): boolean => Date.now() - asNumber(at) < HOUR_MS;

export function countThread({ id, data }: StoredChange, store: Store): void {
  if (isRecent(data.createdAt)) countToday(store, id, Date.now(), { figure: "newThreads" });
}

export function countMessage({ path, data }: StoredChange, store: Store): void {
  // In inboxThreads/t/messages/m1 the second segment, t, is the conversation's id.
  const threadId = path.split("/")[1] ?? "";
  if (!isRecent(data.at)) return;
  if (data.dir === "in") {
    countToday(store, threadId, Date.now(), { figure: "inbound", flags: { inbound: true } });
  } else if (data.by === "ai") {
    countToday(store, threadId, Date.now(), { figure: "out_ai", flags: { ai: true } });
  }
}
