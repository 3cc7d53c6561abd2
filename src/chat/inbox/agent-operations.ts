import type { LearnState } from "./learning";

/** What can be changed in a conversation, one at a time. */
export type ThreadChange =
  | { read: true }
  /** The channel is asked for the customer's name. */
  | { refreshName: true }
  | { takeOver: true }
  /** A refusal with `needsConfirm` asks whether the assistant is to go on all the same: `force` says so. */
  | { resumeAi: true; force?: true }
  | { aiOff: boolean }
  | { status: "resolved"; attention: false }
  | { status: "open" }
  | { snoozeHours: SnoozeHours }
  | { assignTo: string | null; assignName: string }
  /** Joins the conversation to that customer's orders. */
  | { phone: string }
  | { attention: false }
  /** The whole list, with the one that it was made of: a colleague may have changed it since. */
  | { labels: string[]; seenLabels?: readonly string[] }
  | { orderDraft: "dismiss" }
  | { phone: string; orderDraft: "done"; orderIds: string[] };

export type SnoozeHours = 1 | 4 | 20 | 72 | 168;

export type FollowupHours = 3 | 12 | 20 | 48 | 168;

/** An entry of the knowledge book as it is tried out. */
export type TriedKnowledge = { title: string; body: string; tags: string[] };

/** What the assistant would answer. */
export type PreviewResult = {
  sample: string;
  parts: string[];
  error: string;
  needsApproval: boolean;
  reason: string;
  handoff: boolean;
  /** The part of the question that it can't answer. */
  unanswered: string;
};

export type WhatsAppRequest =
  | { op: "status" | "sync" | "disconnect" }
  | { op: "set-config"; configId: string }
  | { op: "connect"; code: string; wabaId: string; phoneNumberId: string };

export type WhatsAppLinkStatus = {
  connected: boolean;
  display: string;
  verifiedName: string;
  /** The number goes on working in the app on the phone. */
  isOnBizApp: boolean;
  /** "signup" when Meta's embedded sign-up has made the connection. */
  via: string;
  appId: string;
  configId: string;
  lastWebhookAt: number;
  historyChats: number;
  historyReplies: number;
  contacts: number;
  /** How far the history and the contacts have come, in words. */
  sync: Record<string, string>;
  error: string;
};

export type AiHealth = {
  ok: boolean;
  models: { model: string; ok: boolean; ms: number; error: string }[];
};

type Nothing = Record<string, never>;

/** What the team asks of the worker that keeps its conversations with customers. */
export type InboxAgentOperations = {
  thread: (change: { threadId: string } & ThreadChange) => object;
  /** `messageId` names the message, so that it is said once however often it is sent. */
  send: (message: { threadId: string; text: string; messageId?: string }) => object;
  /** Writes a reply that then waits in the conversation. */
  suggest: (thread: { threadId: string }) => object;
  /** `createdAt` names the reply that was read: a newer one is not sent in its place. */
  approve: (reply: {
    threadId: string;
    parts: string[];
    withCards: boolean;
    createdAt?: number;
  }) => object;
  discard: (thread: { threadId: string }) => object;
  /** Takes the place of all that the assistant remembers: never send what was not read before. */
  memory: (memory: { threadId: string; facts: string[] }) => object;
  followup: (followup: {
    threadId: string;
    inHours: FollowupHours;
    note: string;
    kind: "message" | "call";
  }) => object;
  "followup-done": (done: { threadId: string; followupId: string; outcome: string }) => object;
  names: (nothing: Nothing) => { filled: number; tried: number };
  "ai-health": (nothing: Nothing) => AiHealth;
  whatsapp: (request: WhatsAppRequest) => WhatsAppLinkStatus;
  "knowledge-cache": (nothing: Nothing) => object;
  preview: (request: {
    samples: string[];
    knowledge: TriedKnowledge[];
    /** Live entries whose place they take. */
    replaceIds: string[];
    styleNotes?: string;
  }) => { results: PreviewResult[] };
  "learn-history": (request: { op: "status" | "step" } | { op: "start"; sinceDays?: number }) => {
    state: LearnState | null;
  };
  "learn-style": (nothing: Nothing) => { styleNotes: string; drafts: number; basedOn: number };
};
