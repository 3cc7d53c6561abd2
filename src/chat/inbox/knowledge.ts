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

export const AGENT_KNOWLEDGE = "agentKnowledge";
export const AGENT_UNANSWERED = "agentUnanswered";
export const AGENT_STYLE_VERSIONS = "agentSettingsVersions";

export const LONGEST_TITLE = 120;
export const LONGEST_BODY = 4_000;
const MOST_TAGS = 12;
export const MOST_KNOWLEDGE_VERSIONS = 10;

/** An entry with this tag goes to the assistant in every conversation. */
export const ALWAYS_TAG = "always";

const tags: FieldReader<string[]> = (stored) =>
  asList(stored).map(String).filter(Boolean).slice(0, MOST_TAGS);

const CONTENT = record({ title: text(LONGEST_TITLE), body: text(LONGEST_BODY), tags });

export type KnowledgeContent = ReadBy<typeof CONTENT>;

const VERSION = record({ ...CONTENT.fields, version: anyNumber, at: time, by: text() });

/** What an entry said before. */
export type KnowledgeVersion = ReadBy<typeof VERSION>;

const DRAFT = record({ ...CONTENT.fields, by: text(), at: time });

/** What somebody proposes that an entry should say. */
export type KnowledgeDraft = ReadBy<typeof DRAFT>;

/** Something that the assistant may tell customers, `agentKnowledge/{id}`. */
export const KNOWLEDGE_ENTRY = record({
  ...CONTENT.fields,
  status: oneOf("draft", "active", "archived"),
  /** 0 until it has first been live; one more each time it goes live or back. */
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

/** What an entry says, or will say once an owner has made its draft live. */
export const proposedContent = ({ draft, ...entry }: KnowledgeEntry): KnowledgeContent =>
  CONTENT(draft ?? entry);

/**
 * An entry as it is typed. It is changed as one value: an owner who makes it live has read all of it,
 * also what a colleague has proposed meanwhile.
 */
export type KnowledgeForm = { entry: [{ title: string; body: string; tags: string }] };

export const knowledgeForm = ({ title, body, tags }: KnowledgeContent): KnowledgeForm => ({
  entry: [{ title, body, tags: tags.join(", ") }],
});

export const readKnowledgeForm = ({ entry: [{ tags, ...texts }] }: KnowledgeForm) => ({
  ...texts,
  tags: tags.split(","),
});

/** The content as it is stored, whoever has typed it. */
export function cleanKnowledgeFields({ title, body, tags }: KnowledgeContent): KnowledgeContent {
  const words = tags.map((tag) => tag.trim().toLowerCase()).filter(Boolean);
  return {
    title: title.trim().slice(0, LONGEST_TITLE),
    body: body.trim().slice(0, LONGEST_BODY),
    tags: [...new Set(words)].slice(0, MOST_TAGS),
  };
}

/** A question that the assistant has had to pass on, `agentUnanswered/{id}`. */
export const UNANSWERED_QUESTION = record({
  question: text(),
  /** How often customers have asked it. */
  count: anyNumber,
  /** The words in which they did. */
  examples: texts,
  lastAt: time,
  lastThreadId: text(),
  /** "open", then "taught" or "dismissed". */
  status: text(),
  answeredBy: text(),
  answeredAt: anyNumber,
  /** The entry that answers it now. */
  knowledgeId: text(),
});

export const toUnansweredQuestion = documentOf(UNANSWERED_QUESTION);

export type UnansweredQuestion = ReturnType<typeof toUnansweredQuestion>;

/** How the assistant was told to talk at some time, `agentSettingsVersions/{id}`. */
const STYLE_VERSION = record({ styleNotes: text(), by: text(), at: anyNumber });

export const toStyleVersion = documentOf(STYLE_VERSION);

export type AgentStyleVersion = ReturnType<typeof toStyleVersion>;
