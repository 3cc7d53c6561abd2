import {
  anyNumber,
  documentOf,
  type FieldReader,
  oneOf,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../../lib/record-table";
import { asList, isRecord } from "../../lib/records";
import { cutText } from "../../lib/words";

export const AGENT_KNOWLEDGE = "agentKnowledge";
export const AGENT_UNANSWERED = "agentUnanswered";
export const AGENT_STYLE_VERSIONS = "agentSettingsVersions";

export const LONGEST_TITLE = 120;
export const LONGEST_BODY = 4_000;
const MOST_TAGS = 12;
export const MOST_KNOWLEDGE_VERSIONS = 10;

/** The assistant gets entries with this tag in every conversation. */
export const ALWAYS_TAG = "always";

const tags: FieldReader<string[]> = (stored) =>
  asList(stored).map(String).filter(Boolean).slice(0, MOST_TAGS);

const CONTENT = record({ title: text(LONGEST_TITLE), body: text(LONGEST_BODY), tags });

export type KnowledgeContent = ReadBy<typeof CONTENT>;

const VERSION = record({ ...CONTENT.fields, version: anyNumber, at: time, by: text() });

/** An earlier version of an entry. */
export type KnowledgeVersion = ReadBy<typeof VERSION>;

const DRAFT = record({ ...CONTENT.fields, by: text(), at: time });

/** A proposed new version of an entry. */
export type KnowledgeDraft = ReadBy<typeof DRAFT>;

/** Knowledge that the assistant may use in answers, `agentKnowledge/{id}`. */
export const KNOWLEDGE_ENTRY = record({
  ...CONTENT.fields,
  status: oneOf("draft", "active", "archived"),
  /**
   * 0 before the entry first goes live. It increases each time that it goes live or is rolled
   * back.
   */
  version: anyNumber,
  /** Newest first. */
  history: (stored: unknown) => asList(stored).map(VERSION),
  draft: (stored: unknown) => (isRecord(stored) ? DRAFT(stored) : null),
  createdBy: text(),
  createdAt: time,
  activatedBy: text(),
  updatedAt: time,
});

export const normalizeKnowledgeEntry = documentOf(KNOWLEDGE_ENTRY);

export type KnowledgeEntry = ReturnType<typeof normalizeKnowledgeEntry>;

/** Returns the draft of an entry, or its current content when there is no draft. */
export const proposedContent = ({ draft, ...entry }: KnowledgeEntry): KnowledgeContent =>
  CONTENT(draft ?? entry);

/**
 * The form of an entry. All fields count as one value, so that an owner who makes it live has
 * read all of it, including a colleague's recent changes.
 */
export type KnowledgeForm = { entry: [{ title: string; body: string; tags: string }] };

export const knowledgeForm = ({ title, body, tags }: KnowledgeContent): KnowledgeForm => ({
  entry: [{ title, body, tags: tags.join(", ") }],
});

export const readKnowledgeForm = ({ entry: [{ tags, ...texts }] }: KnowledgeForm) => ({
  ...texts,
  tags: tags.split(","),
});

/** Cleans up the typed texts before they are stored. */
export function cleanKnowledgeFields({ title, body, tags }: KnowledgeContent): KnowledgeContent {
  const words = tags.map((tag) => tag.trim().toLowerCase()).filter(Boolean);
  return {
    title: cutText(title.trim(), LONGEST_TITLE),
    body: cutText(body.trim(), LONGEST_BODY),
    tags: [...new Set(words)].slice(0, MOST_TAGS),
  };
}

/** A question that the assistant couldn't answer, `agentUnanswered/{id}`. */
export const UNANSWERED_QUESTION = record({
  question: text(),
  /** How many times customers have asked it. */
  count: anyNumber,
  /** The customers' own wordings. */
  examples: texts,
  lastAt: time,
  lastThreadId: text(),
  /** First "open", then "taught" or "dismissed". */
  status: text(),
  answeredBy: text(),
  answeredAt: anyNumber,
  /** The id of the entry that answers it. */
  knowledgeId: text(),
});

export const toUnansweredQuestion = documentOf(UNANSWERED_QUESTION);

export type UnansweredQuestion = ReturnType<typeof toUnansweredQuestion>;

/** An earlier version of the assistant's style notes, `agentSettingsVersions/{id}`. */
const STYLE_VERSION = record({ styleNotes: text(), by: text(), at: anyNumber });

export const toStyleVersion = documentOf(STYLE_VERSION);

export type AgentStyleVersion = ReturnType<typeof toStyleVersion>;
