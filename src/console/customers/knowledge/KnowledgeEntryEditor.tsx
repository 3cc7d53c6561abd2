/*
 * Shows a drawer in which a member writes one knowledge entry and can try it out before it is
 * published. The form starts from the stored entry's proposed content, or from the passed start
 * values while no such entry is found. Both save buttons use one function, which stores a draft,
 * remembers its id and, for a master, can go on to publish that same draft. The cleaned form
 * content also feeds the preview, so replies can be tried without saving.
 */
import { useState } from "react";
import { useRecordForm } from "../../../base/use-record-form";
import {
  makeKnowledgeLive,
  type ReadDraft,
  saveKnowledgeDraft,
} from "../../../chat/inbox/change-knowledge";
import {
  cleanKnowledgeFields,
  type KnowledgeContent,
  type KnowledgeEntry,
  knowledgeForm,
  LONGEST_BODY,
  LONGEST_TITLE,
  proposedContent,
  readKnowledgeForm,
} from "../../../chat/inbox/knowledge";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { Button } from "../../../staff/kit/Button";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import type { KnowledgeRights } from "./knowledge-rights";
import { ReplyPreviewBox } from "./ReplyPreviewBox";

/** The edited entry and the initial values of the form. */
export type EditorStart = {
  /** Null for a new entry. */
  entryId: string | null;
  /**
   * Used while no stored entry has the edited id. Once one is found in the list, its proposed
   * content takes over.
   */
  content: KnowledgeContent;
  /** Id of the question that this entry answers. */
  questionId: string | null;
};

/**
 * Start values for an entry written from scratch, tied to neither a stored entry nor a question.
 */
export const NEW_ENTRY: EditorStart = {
  entryId: null,
  content: { title: "", body: "", tags: [] },
  questionId: null,
};

type KnowledgeEntryEditorProps = {
  start: EditorStart;
  /**
   * Searched by id for the stored version of the edited entry, so it must not be narrowed to the
   * view on screen.
   */
  entries: readonly KnowledgeEntry[];
  rights: KnowledgeRights;
  onClose: () => void;
};

/** Edits an entry. Saving creates a draft, which only an owner can publish. */
export function KnowledgeEntryEditor({
  start,
  entries,
  rights,
  onClose,
}: KnowledgeEntryEditorProps) {
  const { isMaster, handle } = rights;
  /** After the first save, a new entry keeps its id, so that saving again updates it. */
  const [savedId, setSavedId] = useState(start.entryId);
  // Undefined for a new entry, and also for a just saved one that has not reached the list yet.
  // The form keeps start.content as its base until then.
  const stored = entries.find(({ id }) => id === savedId);
  // The key is built from start and not from savedId, so it stays the same when the first save
  // gives a new entry its id. An entry id wins over a question id; with neither, the key is
  // `knowledge new`.
  const form = useRecordForm(
    knowledgeForm(stored ? proposedContent(stored) : start.content),
    `knowledge ${start.entryId ?? start.questionId ?? "new"}`,
  );
  // The form keeps its fields as a list under `entry`, and this editor puts exactly one item in
  // it.
  const [typed] = form.typed.entry;
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  // Serves the preview only. Saving hands over the typed form itself.
  const content = cleanKnowledgeFields(readKnowledgeForm(form.typed));
  // Merges into a copy of the one item, so a new title keeps the typed body and tags.
  const change = (changes: Partial<typeof typed>) =>
    form.change({ entry: [{ ...typed, ...changes }] });

  // Stores the draft and then runs next, if given, on what the save returned. Publishing uses that
  // returned draft and not the entry from the list, which may still lack the new text.
  const save = (done: string, next?: (draft: ReadDraft) => Promise<Result>) =>
    run(async () => {
      // Clears the earlier message, so that it can't be read as the result of this save.
      setOutcome({ ok: true, text: "" });
      // Sends the question with the first save only. For a new entry both ids are null at first,
      // so they match and questionId goes along; after that savedId holds the new id, they differ,
      // and null is sent.
      const questionId = savedId === start.entryId ? start.questionId : null;
      const saved = await form.save((edit) =>
        saveKnowledgeDraft({
          entryId: savedId,
          form: form.typed,
          edit,
          by: handle,
          questionId,
        }),
      );
      // Comes before next, so that the id is kept even if publishing fails and a second try
      // updates the same draft.
      if (saved.ok) setSavedId(saved.data.id);
      // A failed save skips next and gives its own message. When next runs, its result decides the
      // message, so a stored draft that could not be published is reported as a failure.
      setOutcome(toMessage(saved.ok && next ? await next(saved.data) : saved, done));
    });

  return (
    <AdminDrawer
      open
      onClose={onClose}
      title={start.entryId ? "Edit entry (as a draft)" : "New knowledge entry"}
      footer={
        <>
          <Button
            primary={!isMaster}
            disabled={busy}
            onClick={() => save("Draft saved. A master makes it live.")}
          >
            Save draft
          </Button>
          {isMaster && (
            <Button
              primary
              disabled={busy}
              onClick={() =>
                save("Live — the AI uses it from the next message.", (draft) =>
                  makeKnowledgeLive(draft, handle),
                )
              }
            >
              Save &amp; make live
            </Button>
          )}
          <Button onClick={onClose}>Close</Button>
          <OutcomeText outcome={outcome} />
        </>
      }
    >
      <div className="grid grid-cols-1 gap-4">
        <ChangedByColleague form={form} names={{ entry: "Entry" }} />
        <TextField
          label="Title"
          value={typed.title}
          onChange={(title) => change({ title })}
          maxLength={LONGEST_TITLE}
          placeholder="e.g. Delivery to Sylhet"
        />
        <TextArea
          label="The answer (facts only — the AI writes the reply in the customer's language)"
          rows={8}
          value={typed.body}
          onChange={(body) => change({ body })}
          maxLength={LONGEST_BODY}
          placeholder="e.g. We deliver to every district. Sylhet: 2–4 days by courier after the parcel reaches Dhaka. Charge: shown at checkout."
        />
        <TextField
          label="Tags (comma separated)"
          hint='Words customers use, in Bangla or English. Add "always" to send this entry with every chat.'
          value={typed.tags}
          onChange={(tags) => change({ tags })}
          placeholder="sylhet, delivery, ডেলিভারি"
        />
        <ReplyPreviewBox tried={{ knowledge: [content], replaceIds: savedId ? [savedId] : [] }} />
      </div>
    </AdminDrawer>
  );
}
