import { collection, limit, orderBy, query } from "firebase/firestore";
import {
  documentOf,
  number,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../../../../lib/record-table";
import { ownValue } from "../../../../lib/records";
import { db } from "../../../../platform/handles";
import { type LiveList, useLiveQuery } from "../../../../platform/live";

type Labels = { compose: string; history: string };

/** Whom a broadcast goes to. */
export const AUDIENCES = {
  all: { compose: "All Users", history: "All Users" },
  carriers: { compose: "Carriers Only", history: "Carriers" },
  senders: { compose: "Senders Only", history: "Senders" },
  targeted: { compose: "Targeted List", history: "Targeted" },
} satisfies Record<string, Labels>;

export type Audience = keyof typeof AUDIENCES;

/** How it gets there. */
export const CHANNELS = {
  push_email: { compose: "Push & Email", history: "Push & Email", inApp: true, byEmail: true },
  inapp: { compose: "In-App Push Only", history: "In-App Only", inApp: true, byEmail: false },
  email: { compose: "Email Only", history: "Email Only", inApp: false, byEmail: true },
} satisfies Record<string, Labels & { inApp: boolean; byEmail: boolean }>;

export type Channel = keyof typeof CHANNELS;

/** As the history names them; a value that nobody knows any more is shown as it is. */
export const historyLabel = (labels: Record<string, Labels>, value: string): string =>
  ownValue(labels, value)?.history ?? value;

const BROADCAST = record({
  title: text(),
  message: text(),
  targetAudience: text(),
  targetUserIds: texts,
  deliveryChannel: text(),
  /** "sent" once everybody has it; "sending" until then, or "failed". */
  status: text(),
  /** How many have it. */
  recipientCount: number(),
  sentAt: time,
});

export type Broadcast = ReadBy<typeof BROADCAST> & { id: string };

export const BROADCASTS = collection(db, "broadcasts");

export const useLatestBroadcasts = (): LiveList<Broadcast> =>
  useLiveQuery(query(BROADCASTS, orderBy("sentAt", "desc"), limit(20)), documentOf(BROADCAST), {
    tag: "[Broadcasts]",
  });

/** "Jan 5, 2026, 03:07 PM" */
export const formatBroadcastDate = (atMs: number): string =>
  atMs
    ? new Date(atMs).toLocaleString("en-US", {
        ...{ month: "short", day: "numeric", year: "numeric" },
        ...{ hour: "2-digit", minute: "2-digit" },
      })
    : "—";
