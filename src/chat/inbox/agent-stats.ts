import { anyNumber, documentOf, flag, record, text } from "../../lib/record-table";

export const AGENT_STATS = "agentStats";

/** One day of the inbox in Bangladesh, `agentStats/{YYYY-MM-DD}`. */
export const toAgentDayStats = documentOf(
  record({
    /** The document's own name. */
    date: text(),
    newThreads: anyNumber,
    /** Messages of customers. */
    inbound: anyNumber,
    /** Messages that the assistant has sent. */
    out_ai: anyNumber,
    /** Its replies that waited for somebody's approval. */
    approvalsQueued: anyNumber,
    aiFailures: anyNumber,
  }),
);

export type AgentDayStats = ReturnType<typeof toAgentDayStats>;

/** What one conversation saw on that day, `agentStats/{day}/threads/{threadId}`. */
export const toAgentDayThread = documentOf(
  record({
    /** The assistant answered. */
    ai: flag,
    /** The customer wrote. */
    inbound: flag,
    /** It was handed to a person. */
    handoff: flag,
    channel: text(),
  }),
);

export type AgentDayThread = ReturnType<typeof toAgentDayThread>;
