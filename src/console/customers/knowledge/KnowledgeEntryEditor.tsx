import { useState } from "react";
import {
  makeKnowledgeLive,
  type ReadDraft,
  saveKnowledgeDraft,
} from "../../../chat/inbox/change-knowledge";
import { type KnowledgeContent, LONGEST_BODY, LONGEST_TITLE } from "../../../chat/inbox/knowledge";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { FormText, FormTextArea } from "../../../staff/kit/FormText";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import type { BookRights } from "./book-rights";
import { ReplyPreviewBox } from "./ReplyPreviewBox";

/** What is edited, and what stands in the fields first. */
export type EditorStart = {
  /** Null for a new entry. */
  entryId: string | null;
  content: KnowledgeContent;
  /** The question that it is to answer. */
  questionId: string | null;
};

export const NEW_ENTRY: EditorStart = {
  entryId: null,
  content: { title: "", body: "", tags: [] },
  questionId: null,
};

const splitTags = (text: string): string[] =>
  text
    .split(",")
    .map((tag) => tag.trim())
    .filter(Boolean);

type KnowledgeEntryEditorProps = {
  start: EditorStart;
  rights: BookRights;
  onClose: () => void;
};

/** Writes an entry. Whatever is saved is a draft, until an owner makes it live. */
export function KnowledgeEntryEditor({ start, rights, onClose }: KnowledgeEntryEditorProps) {
  const { isMaster, handle } = rights;
  const [title, setTitle] = useState(start.content.title.slice(0, LONGEST_TITLE));
  const [body, setBody] = useState(start.content.body);
  const [tags, setTags] = useState(start.content.tags.join(", "));
  /** A new entry that is saved once more stays the same one. */
  const [savedId, setSavedId] = useState(start.entryId);
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  const content = { title, body, tags: splitTags(tags) };

  const save = (done: string, next?: (draft: ReadDraft) => Promise<Result>) =>
    run(async () => {
      setOutcome({ ok: true, text: "" });
      const questionId = savedId === start.entryId ? start.questionId : null;
      const saved = await saveKnowledgeDraft({ entryId: savedId, content, by: handle, questionId });
      if (saved.ok) setSavedId(saved.data.id);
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
        <FormText
          label="Title"
          value={title}
          onChange={setTitle}
          maxLength={LONGEST_TITLE}
          placeholder="e.g. Delivery to Sylhet"
        />
        <FormTextArea
          label="The answer (facts only — the AI writes the reply in the customer's language)"
          rows={8}
          value={body}
          onChange={setBody}
          maxLength={LONGEST_BODY}
          placeholder="e.g. We deliver to every district. Sylhet: 2–4 days by courier after the parcel reaches Dhaka. Charge: shown at checkout."
        />
        <FormText
          label="Tags (comma separated)"
          hint='Words customers use, in Bangla or English. Add "always" to send this entry with every chat.'
          value={tags}
          onChange={setTags}
          placeholder="sylhet, delivery, ডেলিভারি"
        />
        <ReplyPreviewBox tried={{ knowledge: [content], replaceIds: savedId ? [savedId] : [] }} />
      </div>
    </AdminDrawer>
  );
}
