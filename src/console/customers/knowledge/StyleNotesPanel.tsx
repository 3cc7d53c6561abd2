import { useState } from "react";
import { LONGEST_STYLE_NOTES } from "../../../chat/inbox/agent-settings";
import { useAgentSettings } from "../../../chat/inbox/live-agent-settings";
import { useStyleNoteVersions } from "../../../chat/inbox/live-knowledge";
import { saveStyleNotes } from "../../../chat/inbox/style-notes";
import { useBusy } from "../../../lib/hooks";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";
import { FormTextArea } from "../../../staff/kit/FormText";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import type { BookRights } from "./book-rights";
import { LearnFromChatsCard } from "./LearnFromChatsCard";
import { ReplyPreviewBox } from "./ReplyPreviewBox";
import { StyleVersions } from "./StyleVersions";

type StyleNotesPanelProps = {
  rights: BookRights;
  /** What somebody has written and not made live; null for nothing. */
  change: {
    value: string | null;
    set: (next: (current: string | null) => string | null) => void;
  };
};

/** How the assistant talks. */
export function StyleNotesPanel({ rights, change }: StyleNotesPanelProps) {
  const { isMaster, handle } = rights;
  const agent = useAgentSettings();
  const versions = useStyleNoteVersions();
  const { busy, run } = useBusy();
  const [outcome, setOutcome] = useState<DeskMessage>({ ok: true, text: "" });
  const text = change.value ?? agent.settings.styleNotes;

  const save = (notes: string, onSaved?: () => void) =>
    run(async () => {
      setOutcome({ ok: true, text: "" });
      const saved = await saveStyleNotes(notes, handle);
      if (saved.ok) onSaved?.();
      setOutcome(toMessage(saved, "Live — used from the next message."));
    });
  const drop = () => change.set(() => null);

  function suggest(notes: string) {
    change.set(() => notes.slice(0, LONGEST_STYLE_NOTES));
    setOutcome({
      ok: true,
      text: "Suggested notes are in the box above. Read them, try them with sample messages, then Make live.",
    });
  }

  return (
    <WhenLoaded
      of={{ ...agent, loading: !agent.loaded && !agent.failed }}
      skeleton={<LoadingQueue text="Loading…" />}
    >
      <LearnFromChatsCard isMaster={isMaster} onSuggest={suggest} />
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[1fr_20rem]">
        <AdminCard className="grid grid-cols-1 gap-3 p-4">
          <FormTextArea
            label="How Zemora talks"
            hint='Plain instructions, e.g. "Always mention the 25–30 day delivery when someone asks a Japan price. Never push. Keep it short." Try changes below before making them live.'
            rows={7}
            maxLength={LONGEST_STYLE_NOTES}
            value={text}
            onChange={(next) => change.set(() => next)}
          />
          <div className="flex flex-wrap items-center gap-2">
            {isMaster ? (
              <Button
                primary
                disabled={busy || change.value === null}
                onClick={() =>
                  // What is typed meanwhile is another change.
                  save(text, () => change.set((now) => (now === text ? null : now)))
                }
              >
                Make live
              </Button>
            ) : (
              <p className="text-console-muted">Only a master admin can make this live.</p>
            )}
            {change.value !== null && (
              <Button disabled={busy} onClick={drop}>
                Discard changes
              </Button>
            )}
          </div>
          <OutcomeText outcome={outcome} />
          <ReplyPreviewBox tried={{ knowledge: [], replaceIds: [], styleNotes: text }} />
        </AdminCard>
        <StyleVersions versions={versions} canPutBack={isMaster} busy={busy} onPutBack={save} />
      </div>
    </WhenLoaded>
  );
}
