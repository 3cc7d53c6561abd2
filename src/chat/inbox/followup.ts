import { anyNumber, documentOf, oneOf, record, text } from "../../lib/record-table";

export const AGENT_FOLLOWUPS = "agentFollowups";

export type FollowupStatus =
  /** It waits for its time. */
  | "pending"
  /** It is being sent. */
  | "working"
  | "sent"
  /** It stands in the conversation as a ready reply. */
  | "drafted"
  | "needs_human"
  | "done"
  /** The customer wrote first. */
  | "skipped"
  | "replaced"
  | "cancelled";

/** What somebody is to be asked later, `agentFollowups/{id}`. */
export const toAgentFollowup = documentOf(
  record({
    threadId: text(),
    dueAt: anyNumber,
    /** What to ask. */
    note: text(),
    status: text(),
    /** "ai" when the assistant has booked it. */
    createdBy: text(),
    /** "call" reminds the team to ring the customer up. */
    kind: oneOf("message", "call"),
    /** What has come of it. */
    outcome: text(),
  }),
);

export type AgentFollowup = ReturnType<typeof toAgentFollowup>;
