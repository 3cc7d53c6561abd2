import { Refused } from "../../lib/result";
import {
  cleanKnowledgeFields,
  type KnowledgeEntry,
  type KnowledgeVersion,
  MOST_KNOWLEDGE_VERSIONS,
} from "./knowledge";

/** Converts an entry's current content to an entry of its history. */
const asVersion = (entry: KnowledgeEntry, at: number, by: string): KnowledgeVersion => ({
  ...cleanKnowledgeFields(entry),
  version: entry.version,
  at,
  by,
});

type LiveChange = Pick<
  KnowledgeEntry,
  "title" | "body" | "tags" | "status" | "version" | "history"
>;

const nextVersion = (
  { version }: KnowledgeEntry,
  content: Parameters<typeof cleanKnowledgeFields>[0],
  history: KnowledgeVersion[],
): LiveChange => ({
  ...cleanKnowledgeFields(content),
  status: "active",
  version: version + 1,
  history: history.slice(0, MOST_KNOWLEDGE_VERSIONS),
});

/** Replaces an entry's content with its draft. An entry without a draft goes live as it is. */
export function goLive(entry: KnowledgeEntry, now: number): LiveChange & { draft: null } {
  const { draft, status, history, updatedAt } = entry;
  const replaced = status === "active" ? [asVersion(entry, updatedAt || now, "live")] : [];
  return { ...nextVersion(entry, draft ?? entry, [...replaced, ...history]), draft: null };
}

/** Restores an earlier version. A waiting draft is kept. */
export function rollBack(entry: KnowledgeEntry, version: number, now: number): LiveChange {
  const chosen = entry.history.find((one) => one.version === version);
  if (!chosen) throw new Refused("That version is not in the history.");
  const others = entry.history.filter((one) => one !== chosen);
  return nextVersion(entry, chosen, [asVersion(entry, now, "rolled back"), ...others]);
}
