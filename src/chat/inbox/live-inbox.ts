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
import { uniqueById } from "../../lib/unique-by-id";
import { comparable } from "../../lib/words";
import { db } from "../../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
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

/** The latest 200 conversations, newest first. */
export const useInboxThreads = (): LiveList<InboxThread> =>
  useLiveQuery(query(threads, orderBy("lastMessageAt", "desc"), limit(200)), toInboxThread, {
    tag: "[inbox] useInboxThreads failed:",
  });

/** One conversation, also if it isn't among the latest. */
export const useInboxThread = (threadId: string | null): LiveDocument<InboxThread> =>
  useLiveDocument(documentRefOrNull(INBOX_THREADS, threadId), toInboxThread, {
    tag: "[inbox] useInboxThread failed:",
  });

/** Conversations that need an answer. They are always listed, however old they are. */
const UNANSWERED = [
  query(threads, where("unread", ">", 0)),
  query(threads, where("pendingAt", ">", 0)),
  query(threads, where("attention", "==", true)),
] as const;

type InboxList = LiveList<InboxThread> & {
  /** The conversations that the back end found by a word, such as an order number. */
  foundIds: ReadonlySet<string>;
};

/**
 * The inbox's list: the latest conversations, all that need an answer, search results, and the
 * open conversation.
 */
export function useInboxList(search: string, open: InboxThread | null): InboxList {
  const latest = useInboxThreads();
  const tag = "[inbox] useInboxList failed:";
  const unread = useLiveQuery(UNANSWERED[0], toInboxThread, { tag }).rows;
  const pending = useLiveQuery(UNANSWERED[1], toInboxThread, { tag }).rows;
  const attention = useLiveQuery(UNANSWERED[2], toInboxThread, { tag }).rows;
  const found = useLiveQuery(searchQuery(search), toInboxThread, { tag }).rows;
  const rows = useMemo(() => {
    const others = [...unread, ...pending, ...attention, ...found, ...(open ? [open] : [])];
    return uniqueById([...others, ...latest.rows]);
  }, [latest.rows, unread, pending, attention, found, open]);
  const foundIds = useMemo(() => new Set(found.map(({ id }) => id)), [found]);
  return { ...latest, rows, foundIds };
}

/** A conversation's latest messages, oldest first. */
export function useThreadMessages(threadId: string | null): LiveList<InboxMessage> {
  const messages = partOf(threadId, "messages");
  return useLiveQuery(
    messages && query(messages, orderBy("at"), limitToLast(150)),
    toInboxMessage,
    { tag: "[inbox] useThreadMessages failed:" },
  );
}

/** A conversation's history, newest first. */
export function useThreadEvents(threadId: string | null): LiveList<InboxEvent> {
  const events = partOf(threadId, "events");
  return useLiveQuery(events && query(events, orderBy("at", "desc"), limit(30)), toInboxEvent, {
    tag: "[inbox] useThreadEvents failed:",
  });
}

/** A conversation's follow-ups, the latest due date first. */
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
 * The assistant's memory of a customer. Null may also mean that it isn't loaded or can't be read:
 * only overwrite it when neither `loading` nor `failed` is true.
 */
export const useCustomerMemory = (customerKey: string | null): LiveDocument<CustomerMemory> =>
  useLiveDocument(
    customerKey && doc(db, CUSTOMER_PROFILES, customerKey),
    (document) => toCustomerMemory(document.data()),
    { tag: "[inbox] useCustomerMemory failed:" },
  );

/**
 * Returns the search word in the format of `searchWords`; empty when the text can't match any.
 */
function inboxSearchWord(search: string): string {
  const word = comparable(search.trim()).replace(/^#/, "");
  return word.length >= 3 && !/\s/.test(word) ? word : "";
}

const searchQuery = (search: string) => {
  const word = inboxSearchWord(search);
  return word && query(threads, where("searchWords", "array-contains", word), limit(50));
};

export type InboxTeamMember = { uid: string; name: string };

function toTeamMember(document: QueryDocumentSnapshot): InboxTeamMember {
  const { displayName, name, email } = document.data();
  const [mailbox] = asText(email).split("@");
  return {
    uid: document.id,
    name: asText(displayName) || asText(name) || mailbox || "Team member",
  };
}

/** The team members to whom a conversation can be assigned. Only owners may read the list. */
export const useInboxTeam = (enabled: boolean): LiveList<InboxTeamMember> =>
  useLiveQuery(
    enabled && query(collection(db, "adminUsers"), where("status", "==", "active")),
    toTeamMember,
    { tag: "[inbox] useInboxTeam failed:" },
  );
