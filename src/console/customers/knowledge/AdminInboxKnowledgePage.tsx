/*
 * Puts together the knowledge page: three tabs over the entries, the open questions and the style
 * notes, with one editor on top. The page loads the data and works out the member's rights once,
 * then hands both down to the panels. Panels don't open the editor themselves but pass a starting
 * point up to the page, so a new entry, an existing one and an unanswered question all end in the
 * same editor. The style form is also kept here, above the tabs.
 */
import type { User } from "firebase/auth";
import { useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useRecordForm } from "../../../base/use-record-form";
import { useAgentSettings } from "../../../chat/inbox/live-agent-settings";
import { useKnowledgeEntries, useUnansweredQuestions } from "../../../chat/inbox/live-knowledge";
import { useAdminContext } from "../../../staff/context";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { useSectionAccess } from "../../../staff/section-access";
import { FailedState } from "../../../widgets/ListStates";
import { BackToInbox } from "../BackToInbox";
import { KnowledgeEntries } from "./KnowledgeEntries";
import { type EditorStart, KnowledgeEntryEditor, NEW_ENTRY } from "./KnowledgeEntryEditor";
import { StyleNotesPanel } from "./StyleNotesPanel";
import { UnansweredQuestions } from "./UnansweredQuestions";

/** The name under which the knowledge base stores its authors. */
const staffHandle = (user: Pick<User, "email" | "uid"> | null): string =>
  user?.email?.split("@")[0] || user?.uid || "staff";

/**
 * These keys are the values that `tab` can have in the page's address, as in `?tab=questions`, so
 * renaming one breaks saved links.
 */
const TABS = ["entries", "questions", "style"] as const;

/** The assistant's knowledge, questions that it couldn't answer, and its writing style. */
export function AdminInboxKnowledgePage() {
  const { user } = useAdminContext();
  const { isMaster, canManage } = useSectionAccess("messenger");
  // Loaded whatever tab is open, because the tab shows a count and the editor gets the rows too.
  // If loading fails, the message appears above every tab, but only the entries panel is hidden.
  const entries = useKnowledgeEntries();
  const questions = useUnansweredQuestions();
  const [tab, setTab] = useAddressChoice("tab", TABS);
  // Null means closed. Otherwise it holds what the editor starts with, set by the New entry button
  // or by one of the panels.
  const [editor, setEditor] = useState<EditorStart | null>(null);
  // Loaded here, because a style suggestion can arrive while another tab is open.
  const agent = useAgentSettings();
  const { styleNotes } = agent.settings;
  // The panel is unmounted when another tab opens. Holding the form in the page keeps its state
  // through that change.
  const notes = useRecordForm({ styleNotes }, "style-notes");
  // The handle is the part of the email before the @, then the uid, then "staff". An empty part
  // counts as missing, so the handle is not blank.
  const rights = { isMaster, canManage, handle: staffHandle(user) };
  // The Entries tab counts live entries, not rows: a live entry with a waiting draft counts once,
  // and one that is still a draft doesn't count. Both counts are left out while loading, so that
  // no false zero appears.
  const live = entries.rows.filter(({ status }) => status === "active");

  return (
    <AdminFrame title="Knowledge book">
      <BackToInbox />
      <AdminPageHeader
        title="Knowledge book"
        subtitle="What the AI is allowed to tell customers. Drafts don't reach customers until a master makes them live; every live version can be rolled back."
        actions={
          canManage && (
            <Button primary onClick={() => setEditor(NEW_ENTRY)}>
              New entry
            </Button>
          )
        }
      />
      <SegmentedTabs
        label="Knowledge book"
        value={tab}
        onChange={setTab}
        options={[
          { key: "entries", label: "Entries", ...(!entries.loading && { count: live.length }) },
          {
            key: "questions",
            label: "Unanswered questions",
            ...(!questions.loading && { count: questions.rows.length }),
          },
          { key: "style", label: "How Zemora talks" },
        ]}
      />
      {entries.failed && (
        <FailedState text="Could not load the knowledge book." onRetry={entries.retry} />
      )}
      {tab === "entries" && !entries.failed && (
        <KnowledgeEntries entries={entries} rights={rights} onEdit={setEditor} />
      )}
      {tab === "questions" && (
        <UnansweredQuestions questions={questions} rights={rights} onTeach={setEditor} />
      )}
      {tab === "style" && <StyleNotesPanel rights={rights} agent={agent} form={notes} />}
      {editor && (
        <KnowledgeEntryEditor
          start={editor}
          entries={entries.rows}
          rights={rights}
          onClose={() => setEditor(null)}
        />
      )}
    </AdminFrame>
  );
}
