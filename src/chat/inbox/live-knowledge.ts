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

/** What the assistant may tell, and what is proposed for it; what was changed last comes first. */
export const useKnowledgeEntries = (): LiveList<KnowledgeEntry> =>
  useLiveQuery(
    query(collection(db, AGENT_KNOWLEDGE), orderBy("updatedAt", "desc"), limit(300)),
    normalizeKnowledgeEntry,
    { tag: "[knowledge] useKnowledgeEntries failed:" },
  );

/** What nobody has taught the assistant yet; what is asked most comes first. */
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

/** How the assistant was told to talk; the first one is how it talks now. */
export const useStyleNoteVersions = (): LiveList<AgentStyleVersion> =>
  useLiveQuery(
    query(collection(db, AGENT_STYLE_VERSIONS), orderBy("at", "desc"), limit(15)),
    toStyleVersion,
    { tag: "[knowledge] useStyleNoteVersions failed:" },
  );
