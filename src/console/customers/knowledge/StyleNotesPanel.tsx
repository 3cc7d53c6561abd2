/*
 * Edits the style notes that shape how the agent writes, with a preview, earlier versions and
 * suggestions from past chats around one text box. The text lives in the form that the parent
 * passes in, so typing, suggestions and the preview share one value. Making it live saves that
 * form, while putting an earlier version back writes the old text directly. Both writes go through
 * one local function with a shared busy state and message, and only a master is offered them.
 */
import { useState } from "react";
import type { RecordForm } from "../../../base/use-record-form";
import { type AgentSettings, LONGEST_STYLE_NOTES } from "../../../chat/inbox/agent-settings";
import type { useAgentSettings } from "../../../chat/inbox/live-agent-settings";
import { useStyleNoteVersions } from "../../../chat/inbox/live-knowledge";
import { saveStyleNotes } from "../../../chat/inbox/style-notes";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import { cutText } from "../../../lib/words";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { TextArea } from "../../../widgets/TextArea";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { KnowledgeRights } from "./knowledge-rights";
import { LearnFromChatsCard } from "./LearnFromChatsCard";
import { ReplyPreviewBox } from "./ReplyPreviewBox";
import { StyleVersions } from "./StyleVersions";

type StyleNotesPanelProps = {
  rights: KnowledgeRights;
  /**
   * Supplies the live notes and also decides when the panel counts as loaded.
   */
  agent: ReturnType<typeof useAgentSettings>;
  /** The live text, or the member's unpublished edits. */
  form: RecordForm<Pick<AgentSettings, "styleNotes">>;
};

/**
 * The preview gets the text in the box and not the live notes, so edits can be tried by members
 * who can't publish. Make live also needs a changed form, as there is nothing to save otherwise.
 */
export function StyleNotesPanel({ rights, agent, form }: StyleNotesPanelProps) {
  const { isMaster, handle } = rights;
  // Loaded apart from the settings. The version list has its own loading state, so the text box
  // need not wait for it.
  const versions = useStyleNoteVersions();
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  // live is the text in use and serves as the `was` side when an earlier version is put back. text
  // is what the box holds, which may include unpublished edits.
  const { styleNotes: live } = agent.settings;
  const { styleNotes: text } = form.typed;

  // Takes the write as a function, so that it starts after the old message is cleared. Make live
  // and putting a version back share its busy state, and each disables the other while it runs.
  const save = (work: () => Promise<Result>) =>
    run(async () => {
      setOutcome({ ok: true, text: "" });
      setOutcome(toMessage(await work(), "Live — used from the next message."));
    });

  // Replaces the whole text in the box but publishes nothing. The cut is needed because maxLength
  // limits typing and not a value set by code.
  function suggest(notes: string) {
    form.change({ styleNotes: cutText(notes, LONGEST_STYLE_NOTES) });
    setOutcome({
      ok: true,
      text: "Suggested notes are in the box above. Read them, try them with sample messages, then Make live.",
    });
  }

  // The loading flag is derived: a list that is neither loaded nor failed is still loading, so a
  // failure ends the skeleton. Putting a version back compares with the live notes and leaves the
  // form's typed text out of the write.
  return (
    <WhenLoaded
      of={{ ...agent, loading: !agent.loaded && !agent.failed }}
      skeleton={<LoadingQueue text="Loading…" />}
    >
      <LearnFromChatsCard isMaster={isMaster} onSuggest={suggest} />
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[1fr_20rem]">
        <AdminCard className="grid grid-cols-1 gap-3 p-4">
          <TextArea
            label="How Zemora talks"
            hint='Plain instructions, e.g. "Always mention the 25–30 day delivery when someone asks a Japan price. Never push. Keep it short." Try changes below before making them live.'
            rows={7}
            maxLength={LONGEST_STYLE_NOTES}
            value={text}
            onChange={(styleNotes) => form.change({ styleNotes })}
          />
          <div className="flex flex-wrap items-center gap-2">
            {isMaster ? (
              <Button
                primary
                disabled={busy || !form.isChanged}
                onClick={() => save(() => form.save((edit) => saveStyleNotes(edit, handle)))}
              >
                Make live
              </Button>
            ) : (
              <p className="text-console-muted">Only a master admin can make this live.</p>
            )}
            {form.isChanged && (
              <Button disabled={busy} onClick={form.discard}>
                Discard changes
              </Button>
            )}
          </div>
          <ChangedByColleague form={form} names={{}} />
          <OutcomeText outcome={outcome} />
          <ReplyPreviewBox tried={{ knowledge: [], replaceIds: [], styleNotes: text }} />
        </AdminCard>
        <StyleVersions
          versions={versions}
          canPutBack={isMaster}
          busy={busy}
          onPutBack={(styleNotes) =>
            save(() => saveStyleNotes({ was: { styleNotes: live }, now: { styleNotes } }, handle))
          }
        />
      </div>
    </WhenLoaded>
  );
}
