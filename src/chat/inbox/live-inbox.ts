import {
  collection,
  doc,
  limit,
  limitToLast,
  orderBy,
  type QueryDocumentSnapshot,
  query,
  where,
} from "firebase/firestore";
import { useMemo } from "react";
import { asText } from "../../lib/records";
import { comparable } from "../../lib/words";
import { db } from "../../platform/handles";
import {
  type LiveDocument,
  type LiveList,
  recordAt,
  useLiveDocument,
  useLiveQuery,
} from "../../platform/live";
import { CUSTOMER_PROFILES, type CustomerMemory, toCustomerMemory } from "./customer-memory";
import { AGENT_FOLLOWUPS, type AgentFollowup, toAgentFollowup } from "./followup";
import { type InboxEvent, type InboxMessage, toInboxEvent, toInboxMessage } from "./inbox-message";
import { INBOX_THREADS, type InboxThread, toInboxThread } from "./inbox-thread";

const threads = collection(db, INBOX_THREADS);

const partOf = (threadId: string | null, part: "messages" | "events") =>
  threadId ? collection(db, INBOX_THREADS, threadId, part) : null;

export const CANNOT_LOAD_INBOX = "Could not load the inbox. Check your permission or connection.";

/** The conversations with the latest word, newest first. */
export const useInboxThreads = (): LiveList<InboxThread> =>
  useLiveQuery(query(threads, orderBy("lastMessageAt", "desc"), limit(200)), toInboxThread, {
    tag: "[inbox] useInboxThreads failed:",
  });

/** One conversation, however long ago its latest word was. */
export const useInboxThread = (threadId: string | null): LiveDocument<InboxThread> =>
  useLiveDocument(recordAt(INBOX_THREADS, threadId), toInboxThread, {
    tag: "[inbox] useInboxThread failed:",
  });

/** Of these nobody may lose sight, however long their customers have waited. */
const UNANSWERED = [
  query(threads, where("unread", ">", 0)),
  query(threads, where("pendingAt", ">", 0)),
  query(threads, where("attention", "==", true)),
] as const;

/**
 * What the inbox shows: the latest conversations, all that still need somebody, those that a search
 * finds, and the one that is open.
 */
export function useInboxList(search: string, open: InboxThread | null): LiveList<InboxThread> {
  const latest = useInboxThreads();
  const tag = "[inbox] useInboxList failed:";
  const unread = useLiveQuery(UNANSWERED[0], toInboxThread, { tag }).rows;
  const pending = useLiveQuery(UNANSWERED[1], toInboxThread, { tag }).rows;
  const attention = useLiveQuery(UNANSWERED[2], toInboxThread, { tag }).rows;
  const found = useLiveQuery(searchQuery(search), toInboxThread, { tag }).rows;
  const rows = useMemo(() => {
    const others = [...unread, ...pending, ...attention, ...found, ...(open ? [open] : [])];
    const all = new Map([...others, ...latest.rows].map((thread) => [thread.id, thread]));
    return [...all.values()];
  }, [latest.rows, unread, pending, attention, found, open]);
  return { ...latest, rows };
}

/** A conversation's newest messages, oldest first. */
export function useThreadMessages(threadId: string | null): LiveList<InboxMessage> {
  const messages = partOf(threadId, "messages");
  return useLiveQuery(
    messages && query(messages, orderBy("at"), limitToLast(150)),
    toInboxMessage,
    { tag: "[inbox] useThreadMessages failed:" },
  );
}

/** What has happened in a conversation, newest first. */
export function useThreadEvents(threadId: string | null): LiveList<InboxEvent> {
  const events = partOf(threadId, "events");
  return useLiveQuery(events && query(events, orderBy("at", "desc"), limit(30)), toInboxEvent, {
    tag: "[inbox] useThreadEvents failed:",
  });
}

/** A conversation's follow-ups, the latest due first. */
export const useThreadFollowups = (threadId: string | null): LiveList<AgentFollowup> =>
  useLiveQuery(
    threadId &&
      query(
        collection(db, AGENT_FOLLOWUPS),
        where("threadId", "==", threadId),
        orderBy("dueAt", "desc"),
        limit(20),
      ),
    toAgentFollowup,
    { tag: "[inbox] useThreadFollowups failed:" },
  );

/**
 * What the assistant remembers of a customer. Null stands for "not read yet", for "could not be read"
 * and for "nothing": only the last one, with neither `loading` nor `failed`, may be written over.
 */
export const useCustomerMemory = (customerKey: string | null): LiveDocument<CustomerMemory> =>
  useLiveDocument(
    customerKey && doc(db, CUSTOMER_PROFILES, customerKey),
    (document) => toCustomerMemory(document.data()),
    { tag: "[inbox] useCustomerMemory failed:" },
  );

/** The one word that conversations can be looked up by; empty when the text is none. */
function inboxSearchWord(search: string): string {
  const word = comparable(search.trim()).replace(/^#/, "");
  return word.length >= 3 && !/\s/.test(word) ? word : "";
}

const searchQuery = (search: string) => {
  const word = inboxSearchWord(search);
  return word && query(threads, where("searchWords", "array-contains", word), limit(50));
};

/** The conversations that the back end finds by a word, such as an order number; null without a search. */
export function useInboxSearch(search: string): { ids: ReadonlySet<string> | null } {
  const wanted = searchQuery(search);
  const { rows, loading } = useLiveQuery(wanted, ({ id }) => id, {
    tag: "[inbox] useInboxSearch failed:",
  });
  return { ids: wanted && !loading ? new Set(rows) : null };
}

export type InboxTeamMember = { uid: string; name: string };

function toTeamMember(document: QueryDocumentSnapshot): InboxTeamMember {
  const { displayName, name, email } = document.data();
  const [mailbox] = asText(email).split("@");
  return {
    uid: document.id,
    name: asText(displayName) || asText(name) || mailbox || "Team member",
  };
}

/** Whom a conversation can be assigned to. Only owners may see the team. */
export const useInboxTeam = (enabled: boolean): LiveList<InboxTeamMember> =>
  useLiveQuery(
    enabled && query(collection(db, "adminUsers"), where("status", "==", "active")),
    toTeamMember,
    { tag: "[inbox] useInboxTeam failed:" },
  );
