import { Refused } from "../../lib/result";
import {
  cleanKnowledgeFields,
  type KnowledgeEntry,
  type KnowledgeVersion,
  MOST_KNOWLEDGE_VERSIONS,
} from "./knowledge";

/** What an entry says now, as its history keeps it. */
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

/** The draft takes the place of what an entry says; without one, the entry itself goes live. */
export function goLive(entry: KnowledgeEntry, now: number): LiveChange & { draft: null } {
  const { draft, status, history, updatedAt } = entry;
  const replaced = status === "active" ? [asVersion(entry, updatedAt || now, "live")] : [];
  return { ...nextVersion(entry, draft ?? entry, [...replaced, ...history]), draft: null };
}

/** An earlier version takes its place; a draft goes on waiting. */
export function rollBack(entry: KnowledgeEntry, version: number, now: number): LiveChange {
  const chosen = entry.history.find((one) => one.version === version);
  if (!chosen) throw new Refused("That version is not in the history.");
  const others = entry.history.filter((one) => one !== chosen);
  return nextVersion(entry, chosen, [asVersion(entry, now, "rolled back"), ...others]);
}
