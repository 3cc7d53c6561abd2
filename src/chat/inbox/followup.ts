import { anyNumber, documentOf, oneOf, record, text } from "../../lib/record-table";

export const AGENT_FOLLOWUPS = "agentFollowups";

export type FollowupStatus =
  /** Due later. */
  | "pending"
  /** Being sent. */
  | "working"
  | "sent"
  /** Waits in the conversation for approval. */
  | "drafted"
  | "needs_human"
  | "done"
  /** Not needed, because the customer wrote first. */
  | "skipped"
  | "replaced"
  | "cancelled";

/** A scheduled follow-up with a customer, `agentFollowups/{id}`. */
export const toAgentFollowup = documentOf(
  record({
    threadId: text(),
    dueAt: anyNumber,
    /** The question for the customer. */
    note: text(),
    status: text(),
    /** "ai" when the assistant scheduled it. */
    createdBy: text(),
    /** "call" reminds the team to phone the customer. */
    kind: oneOf("message", "call"),
    /** The result of the follow-up. */
    outcome: text(),
  }),
);

export type AgentFollowup = ReturnType<typeof toAgentFollowup>;
