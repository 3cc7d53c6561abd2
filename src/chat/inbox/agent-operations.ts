import type { LearnState } from "./learning";

/** A change to a conversation. Each request makes only one. */
export type ThreadChange =
  | { read: true }
  /** Loads the customer's name from the channel again. */
  | { refreshName: true }
  | { takeOver: true }
  /** The back end may answer with `needsConfirm`. Send `force` after the user has confirmed. */
  | { resumeAi: true; force?: true }
  | { aiOff: boolean }
  | { status: "resolved"; attention: false }
  | { status: "open" }
  | { snoozeHours: SnoozeHours }
  | { assignTo: string | null; assignName: string }
  /** Connects the conversation with the orders of this phone number. */
  | { phone: string }
  | { attention: false }
  /** The new list, and the list that the user saw: a colleague may have changed it since. */
  | { labels: string[]; seenLabels?: readonly string[] }
  | { orderDraft: "dismiss" }
  | { phone: string; orderDraft: "done"; orderIds: string[] };

export type SnoozeHours = 1 | 4 | 20 | 72 | 168;

export type FollowupHours = 3 | 12 | 20 | 48 | 168;

/** A knowledge entry to test before it is saved. */
export type TriedKnowledge = { title: string; body: string; tags: string[] };

/** The assistant's answer to a test question. */
export type PreviewResult = {
  sample: string;
  parts: string[];
  error: string;
  needsApproval: boolean;
  reason: string;
  handoff: boolean;
  /** The part of the question that the assistant couldn't answer. */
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
  /** True when the number also stays connected to the WhatsApp Business app on a phone. */
  isOnBizApp: boolean;
  /** "signup" when it was connected through Meta's embedded sign-up. */
  via: string;
  appId: string;
  configId: string;
  lastWebhookAt: number;
  historyChats: number;
  historyReplies: number;
  contacts: number;
  /** The progress of importing the history and the contacts, as texts. */
  sync: Record<string, string>;
  error: string;
};

export type AiHealth = {
  ok: boolean;
  models: { model: string; ok: boolean; ms: number; error: string }[];
};

type Nothing = Record<string, never>;

/** The assistant worker's operations for the team inbox. */
export type InboxAgentOperations = {
  thread: (change: { threadId: string } & ThreadChange) => object;
  /**
   * With the same `messageId`, the message is sent only once. `answeredAt` is the time of the latest
   * answer that the user has seen: if somebody has answered since, nothing is sent.
   */
  send: (message: {
    threadId: string;
    text: string;
    messageId?: string;
    answeredAt?: number;
  }) => object;
  /** Lets the assistant write a reply, which then waits for approval. */
  suggest: (thread: { threadId: string }) => object;
  /**
   * `createdAt` identifies the reply that the user has read, so that a newer one isn't sent
   * instead.
   */
  approve: (reply: {
    threadId: string;
    parts: string[];
    withCards: boolean;
    createdAt?: number;
  }) => object;
  discard: (thread: { threadId: string }) => object;
  /**
   * Replaces everything that the assistant remembers. Only send a list that was based on the
   * loaded one.
   */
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
    /** The live entries that this one replaces. */
    replaceIds: string[];
    styleNotes?: string;
  }) => { results: PreviewResult[] };
  "learn-history": (request: { op: "status" | "step" } | { op: "start"; sinceDays?: number }) => {
    state: LearnState | null;
  };
  "learn-style": (nothing: Nothing) => { styleNotes: string; drafts: number; basedOn: number };
};
