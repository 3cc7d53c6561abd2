import { number, type ReadBy, record, text, texts, time } from "../lib/record-table";

type Labels = { compose: string; history: string };

export const AUDIENCES = {
  all: { compose: "All Users", history: "All Users" },
  carriers: { compose: "Carriers Only", history: "Carriers" },
  senders: { compose: "Senders Only", history: "Senders" },
  targeted: { compose: "Targeted List", history: "Targeted" },
} satisfies Record<string, Labels>;

export type Audience = keyof typeof AUDIENCES;

export const CHANNELS = {
  push_email: { compose: "Push & Email", history: "Push & Email", inApp: true, byEmail: true },
  inapp: { compose: "In-App Push Only", history: "In-App Only", inApp: true, byEmail: false },
  email: { compose: "Email Only", history: "Email Only", inApp: false, byEmail: true },
} satisfies Record<string, Labels & { inApp: boolean; byEmail: boolean }>;

export type Channel = keyof typeof CHANNELS;

/**
 * An account belongs to an audience if any of its filters matches. Without filters, everybody
 * does.
 */
export const AUDIENCE_FILTERS = {
  all: [],
  carriers: [
    { field: "role", op: "in", value: ["carrier", "both"] },
    { field: "isVerifiedCarrier", op: "==", value: true },
  ],
  senders: [{ field: "role", op: "in", value: ["sender", "both"] }],
} satisfies Record<
  Exclude<Audience, "targeted">,
  { field: string; op: "in" | "=="; value: unknown }[]
>;

export const BROADCAST = record({
  title: text(),
  message: text(),
  targetAudience: text(),
  targetUserIds: texts,
  deliveryChannel: text(),
  /** "scheduled", then "sending", then "sent" or "failed"; or "cancelled" before its time. */
  status: text(),
  recipientCount: number(),
  /** Of a scheduled broadcast: when it will go out. */
  sentAt: time,
});

export type Broadcast = ReadBy<typeof BROADCAST> & { id: string };

/** A fixed id, so that sending again doesn't create a second notice. */
export const broadcastNoticeId = (broadcastId: string, userId: string): string =>
  `${broadcastId}-${encodeURIComponent(userId)}`;
