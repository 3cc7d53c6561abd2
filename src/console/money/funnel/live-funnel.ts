import { collection, limit, orderBy, query, Timestamp, where } from "firebase/firestore";
import { useState } from "react";
import { INBOX_THREADS } from "../../../chat/inbox/inbox-thread";
import {
  anyNumber,
  documentOf,
  type FieldReader,
  number,
  record,
  text,
  texts,
  time,
} from "../../../lib/record-table";
import { asText, isRecord } from "../../../lib/records";
import { db } from "../../../platform/handles";
import { useLiveQuery } from "../../../platform/live";
import { lastDays } from "../reports/period";

const MOST_READ = 3_000;

const readChat = documentOf(record({ channel: text(), createdAt: anyNumber, orderIds: texts }));

const wordOr =
  (missing: string): FieldReader<string> =>
  (stored) =>
    asText(stored) || missing;

const readQuote = documentOf(
  record({
    /** "staff" where Zemora has made it. */
    source: wordOr("website"),
    channel: text(),
    /** The chat in which it was asked for. */
    threadId: text(),
    createdAt: time,
    totalBdt: number(),
    status: wordOr("new"),
    /** Where its order is. */
    orderLink: (stored: unknown) => isRecord(stored),
  }),
);

export type FunnelChat = ReturnType<typeof readChat>;
export type FunnelQuote = ReturnType<typeof readQuote>;

/** What may have begun in the 90 days before `now`: chats with a word since then, and quotations. */
export function useFunnelRecords(now: number) {
  const [{ from }] = useState(() => lastDays(now, 90));
  const chats = useLiveQuery(
    query(collection(db, INBOX_THREADS), where("lastMessageAt", ">=", from), limit(MOST_READ)),
    readChat,
    { tag: "[funnel] the chats could not be read:" },
  );
  const quotes = useLiveQuery(
    query(
      collection(db, "proxyQuoteLeads"),
      where("createdAt", ">=", Timestamp.fromMillis(from)),
      orderBy("createdAt", "desc"),
      limit(MOST_READ),
    ),
    readQuote,
    { tag: "[funnel] the quotations could not be read:" },
  );
  return { chats, quotes };
}
