import { collection, limit, orderBy, query, where } from "firebase/firestore";
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery } from "../../platform/live";
import {
  AGENT_KNOWLEDGE,
  AGENT_STYLE_VERSIONS,
  AGENT_UNANSWERED,
  type AgentStyleVersion,
  type KnowledgeEntry,
  normalizeKnowledgeEntry,
  toStyleVersion,
  toUnansweredQuestion,
  type UnansweredQuestion,
} from "./knowledge";

/** The assistant's knowledge with its drafts, last changed first. */
export const useKnowledgeEntries = (): LiveList<KnowledgeEntry> =>
  useLiveQuery(
    query(collection(db, AGENT_KNOWLEDGE), orderBy("updatedAt", "desc"), limit(300)),
    normalizeKnowledgeEntry,
    { tag: "[knowledge] useKnowledgeEntries failed:" },
  );

/** Questions without an answer, most frequent first. */
export const useUnansweredQuestions = (): LiveList<UnansweredQuestion> =>
  useLiveQuery(
    query(
      collection(db, AGENT_UNANSWERED),
      where("status", "==", "open"),
      orderBy("count", "desc"),
      limit(50),
    ),
    toUnansweredQuestion,
    { tag: "[knowledge] useUnansweredQuestions failed:" },
  );

/** Versions of the style notes, current one first. */
export const useStyleNoteVersions = (): LiveList<AgentStyleVersion> =>
  useLiveQuery(
    query(collection(db, AGENT_STYLE_VERSIONS), orderBy("at", "desc"), limit(15)),
    toStyleVersion,
    { tag: "[knowledge] useStyleNoteVersions failed:" },
  );
