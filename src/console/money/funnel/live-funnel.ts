/*
 * Reads chats and quotations from Firestore and keeps them live for the funnel. useFunnelRecords
 * settles the start of the period, opens two limited queries from it and passes each document
 * through a reader. The return types of those readers are the record types that the counting works
 * with.
 */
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
import { lastDays } from "../../../staff/orders/period";

const MOST_READ = 3_000;

const readChat = documentOf(record({ channel: text(), createdAt: anyNumber, orderIds: texts }));

/**
 * `||` gives the default for an empty text too, not just for a missing field.
 */
const wordOr =
  (missing: string): FieldReader<string> =>
  (stored) =>
    asText(stored) || missing;

const readQuote = documentOf(
  record({
    /** "staff" for quotations by the team. */
    source: wordOr("website"),
    channel: text(),
    /** Id of the related chat. */
    threadId: text(),
    createdAt: time,
    totalBdt: number(),
    status: wordOr("new"),
    /** True if it has become an order. */
    orderLink: (stored: unknown) => isRecord(stored),
  }),
);

export type FunnelChat = ReturnType<typeof readChat>;
export type FunnelQuote = ReturnType<typeof readQuote>;

/** Records for the 90 days before `now`: quotations, and chats with a message in that time. */
export function useFunnelRecords(now: number) {
  // The initializer runs on the first render only, so a later `now` doesn't move the start and
  // open new queries.
  const [{ from }] = useState(() => lastDays(now, 90));
  const chats = useLiveQuery(
    query(collection(db, INBOX_THREADS), where("lastMessageAt", ">=", from), limit(MOST_READ)),
    readChat,
    { tag: "[funnel] the chats could not be read:" },
  );
  // Firestore's range filters match only values of the same type, hence a Timestamp here and a
  // plain number for lastMessageAt above. Newest come first, so beyond 3,000 quotations the oldest
  // are left out.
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
