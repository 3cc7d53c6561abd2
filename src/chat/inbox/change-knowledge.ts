import { collection, type DocumentData, doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../../lib/record-edit";
import { attempt, Refused, type Result, refuse } from "../../lib/result";
import { db } from "../../platform/handles";
import { saveEdit } from "../../platform/save-edit";
import { runTransaction } from "../../platform/transaction";
import { addNow, updateNow } from "../../platform/write-now";
import { callInboxAgent } from "./call-inbox-agent";
import {
  AGENT_KNOWLEDGE,
  AGENT_UNANSWERED,
  cleanKnowledgeFields,
  type KnowledgeDraft,
  type KnowledgeEntry,
  type KnowledgeForm,
  knowledgeForm,
  proposedContent,
  normalizeKnowledgeEntry as readEntry,
  readKnowledgeForm,
} from "./knowledge";
import { goLive, rollBack } from "./knowledge-versions";

/** An entry with the draft that the user has read or just written. */
export type ReadDraft = Pick<KnowledgeEntry, "id" | "draft">;

/** Closes an open question. Has no effect when a colleague has already closed it. */
const settle = (id: string, by: string, changes: { status: string; knowledgeId?: string }) =>
  attempt(
    () =>
      updateNow(doc(db, AGENT_UNANSWERED, id), {
        ...changes,
        answeredBy: by,
        answeredAt: Date.now(),
      }),
    { tag: "[knowledge] a question could not be settled:", fallback: "Could not save. Try again." },
  );

type Proposal = {
  /** Null for a new entry. */
  entryId: string | null;
  form: KnowledgeForm;
  /** The changes to an existing entry. */
  edit: Edit<KnowledgeForm>;
  by: string;
  /** The question that the entry answers. */
  questionId?: string | null;
};

/** Saves a draft of an entry. The assistant uses it only after an owner has made it live. */
export async function saveKnowledgeDraft({
  entryId,
  form,
  edit,
  by,
  questionId,
}: Proposal): Promise<Result<ReadDraft>> {
  const clean = cleanKnowledgeFields(readKnowledgeForm(form));
  if (!clean.title || !clean.body) return refuse("Give it a title and the answer.");
  const draft: KnowledgeDraft = { ...clean, by, at: Date.now() };
  const entries = collection(db, AGENT_KNOWLEDGE);
  const updatedAt = serverTimestamp();
  const saved = await attempt(
    async () => {
      if (entryId) {
        await saveEdit(
          {
            record: doc(entries, entryId),
            read: (entry) => knowledgeForm(proposedContent(readEntry(entry))),
            write: () => ({ draft, updatedAt }),
            signedBy: (entry) => readEntry(entry).draft?.by ?? "",
            evenUnchanged: true,
          },
          edit,
        );
        return entryId;
      }
      const entry = {
        ...clean,
        status: "draft",
        version: 0,
        history: [],
        createdBy: by,
        createdAt: updatedAt,
        updatedAt,
      };
      return (await addNow(entries, entry, () => ({ draft }))).id;
    },
    {
      tag: "[knowledge] saveKnowledgeDraft failed:",
      fallback: 'Could not save the draft. You need the inbox "manage" permission.',
    },
  );
  if (!saved.ok) return saved;
  const id = saved.data;
  if (questionId) await settle(questionId, by, { status: "taught", knowledgeId: id });
  return { ok: true, data: { id, draft } };
}

/** Changes a live entry based on its stored version, then tells the assistant to reload. */
async function change(
  id: string,
  next: (entry: KnowledgeEntry) => object,
  { name, fallback }: { name: string; fallback: string },
): Promise<Result> {
  const entry = doc(db, AGENT_KNOWLEDGE, id);
  let sent: DocumentData = {};
  const changed = await attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const stored = await transaction.get(entry);
        if (!stored.exists()) throw new Refused("Entry not found.");
        // The platform repeats a transaction whose answer was lost. Don't apply the change twice.
        const { version, activatedBy } = stored.data();
        if (sent.version && sent.version === version && sent.activatedBy === activatedBy) return;
        sent = next(readEntry(stored));
        transaction.update(entry, { ...sent, updatedAt: serverTimestamp() });
      }),
    { tag: `[knowledge] ${name} failed:`, fallback },
  );
  if (changed.ok) await callInboxAgent("knowledge-cache", {});
  return changed;
}

/** Makes a draft live, unless it has changed since it was read. */
export const makeKnowledgeLive = ({ id, draft }: ReadDraft, by: string): Promise<Result> =>
  change(
    id,
    (entry) => {
      if (entry.draft?.at !== draft?.at) {
        throw new Refused("Somebody has changed this draft meanwhile. Read it, then make it live.");
      }
      return { ...goLive(entry, Date.now()), activatedBy: by };
    },
    { name: "makeKnowledgeLive", fallback: "Only a master admin can make knowledge live." },
  );

export const rollbackKnowledgeEntry = (id: string, version: number, by: string): Promise<Result> =>
  change(id, (entry) => ({ ...rollBack(entry, version, Date.now()), activatedBy: by }), {
    name: "rollbackKnowledgeEntry",
    fallback: "Only a master admin can roll back.",
  });

export const setKnowledgeArchived = (id: string, isArchived: boolean): Promise<Result> =>
  change(id, () => ({ status: isArchived ? "archived" : "active" }), {
    name: "setKnowledgeArchived",
    fallback: "Only a master admin can archive.",
  });

/** Closes a question that the assistant doesn't need to answer. */
export const dismissUnansweredQuestion = (id: string, by: string): Promise<Result> =>
  settle(id, by, { status: "dismissed" });
