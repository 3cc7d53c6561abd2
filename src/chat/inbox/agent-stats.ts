import { anyNumber, documentOf, flag, record, text } from "../../lib/record-table";

export const AGENT_STATS = "agentStats";

/** The inbox's numbers of one day in Bangladesh, `agentStats/{YYYY-MM-DD}`. */
export const toAgentDayStats = documentOf(
  record({
    /** The same as the document's id. */
    date: text(),
    newThreads: anyNumber,
    /** The number of messages from customers. */
    inbound: anyNumber,
    /** The number of messages sent by the assistant. */
    out_ai: anyNumber,
    /** The number of the assistant's replies that needed approval. */
    approvalsQueued: anyNumber,
    aiFailures: anyNumber,
  }),
);

export type AgentDayStats = ReturnType<typeof toAgentDayStats>;

/** The activity in one conversation on that day, `agentStats/{day}/threads/{threadId}`. */
export const toAgentDayThread = documentOf(
  record({
    /** True when the assistant answered. */
    ai: flag,
    /** True when the customer wrote. */
    inbound: flag,
    /** True when a person took over. */
    handoff: flag,
    channel: text(),
  }),
);

export type AgentDayThread = ReturnType<typeof toAgentDayThread>;
