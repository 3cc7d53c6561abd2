/*
 * Composes a broadcast and either sends it at once or schedules it. The texts live in a draft,
 * while audience and channel are plain state that starts at “all” and “push_email”. Both paths
 * combine these into one message and pass it on with the latest broadcasts. Success empties the
 * texts and reports at the top, while a failure keeps them for another try.
 */
import { Send } from "lucide-react";
import { useState } from "react";
import { useDraftTexts } from "../../../../base/use-draft-state";
import { useBusy } from "../../../../lib/hooks";
import { inEnglish } from "../../../../lib/sentence";
import { formatAmericanDateTime } from "../../../../lib/time-text";
import { counted } from "../../../../lib/words";
import type { LiveList } from "../../../../platform/live";
import {
  AUDIENCES,
  type Audience,
  type Broadcast,
  CHANNELS,
  type Channel,
} from "../../../../staff/broadcast";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { DeskNotice, useDeskMessage } from "../../../../staff/kit/DeskNotice";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Notice } from "../../../../widgets/Notice";
import { RadioGroup } from "../../../../widgets/RadioGroup";
import { TextArea } from "../../../../widgets/TextArea";
import { TextField } from "../../../../widgets/TextField";
import { AudienceCount } from "./AudienceCount";
import { BroadcastPreview } from "./BroadcastPreview";
import { ScheduleDialog } from "./ScheduleDialog";
import { type BroadcastOutcome, scheduleBroadcast, sendBroadcast } from "./send-broadcast";

/**
 * Serves as the starting text and as the reset after a success. Audience and channel aren't part
 * of it, so they stay as chosen.
 */
const BLANK = { title: "", message: "", userIds: "" };

/**
 * Turns a record of labels into pairs of key and compose text for a RadioGroup. The options appear
 * in the order of the record's keys. The cast is needed because Object.keys returns plain strings.
 */
const choicesOf = <Key extends string>(labels: Record<Key, { compose: string }>) =>
  (Object.keys(labels) as Key[]).map((key) => [key, labels[key].compose] as const);

/**
 * One recipient gives “1 user”, and 0 or 2 give “users”. The number of emails is added only for a
 * channel that sends by email.
 */
function outcomeText({ recipients, emailed }: BroadcastOutcome, channel: Channel): string {
  const sent = `✓ Broadcast sent to ${recipients.toLocaleString()} ${recipients === 1 ? "user" : "users"}`;
  if (!CHANNELS[channel].byEmail) return sent;
  return `${sent}. By email it went to ${counted(emailed, "reader")} who agreed to get emails, and to you.`;
}

export function BroadcastComposer({ latest }: { latest: LiveList<Broadcast> }) {
  const { typed, type } = useDraftTexts("broadcast", BLANK);
  const [audience, setAudience] = useState<Audience>("all");
  const [channel, setChannel] = useState<Channel>("push_email");
  const [notice, report] = useDeskMessage();
  const { busy, run } = useBusy();
  const [isPlanning, setIsPlanning] = useState(false);
  const { title, message, userIds } = typed;
  // Spaces alone don't count as a title or message. Both buttons also wait for the latest
  // broadcasts, since sending and scheduling pass those rows along and would otherwise work from
  // an incomplete list.
  const isUnready = !title.trim() || !message.trim() || latest.loading;

  const send = () =>
    run(async () => {
      // Clears the previous notice first, so an old success isn't still on screen while this
      // broadcast is going out.
      report(null);
      // The typed user IDs go along whatever the audience is. The values are those from the moment
      // of the click, and the report below uses the same channel even if another is picked
      // meanwhile.
      const answer = await sendBroadcast({ ...typed, audience, channel }, latest.rows);
      // Only after a success. Clearing earlier would lose the text when sending fails.
      if (answer.ok) type(BLANK);
      report(
        answer.ok
          ? { ok: true, text: outcomeText(answer.data, channel) }
          : { ok: false, text: inEnglish(answer.reason) },
      );
    });

  // Called by ScheduleDialog with the chosen time in milliseconds. Unlike send, it reports only a
  // success on this page and hands the answer back, so a failure is left to the dialog, which
  // stays open.
  const plan = async (atMs: number) => {
    const answer = await scheduleBroadcast({ ...typed, audience, channel }, atMs, latest.rows);
    if (answer.ok) {
      type(BLANK);
      // Closes the dialog, so the notice about the planned time is seen on the page itself.
      setIsPlanning(false);
      const when = formatAmericanDateTime(atMs);
      report({ ok: true, text: `✓ Goes out on ${when}. You can cancel it in Recent Logs.` });
    }
    // Returned in both cases, because the dialog has no other way to learn of a failure.
    return answer;
  };

  // The box for user IDs shows only for the targeted audience, but its text stays in the draft.
  // Switching to another audience and back brings it up again. The same text feeds AudienceCount,
  // so the number changes while typing.
  return (
    <>
      <DeskNotice message={notice} onClose={() => report(null)} />
      {isPlanning && <ScheduleDialog onPlan={plan} onClose={() => setIsPlanning(false)} />}
      <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_320px]">
        <AdminCard title="Compose Message" className="grid grid-cols-1 gap-4 p-4">
          <TextField
            label="Broadcast Title"
            placeholder="e.g. System Maintenance Alert"
            value={title}
            onChange={(text) => type({ title: text })}
          />
          <TextArea
            label="Message Body"
            rows={5}
            placeholder="Write your platform announcement here..."
            value={message}
            onChange={(text) => type({ message: text })}
          />
          <div className="grid grid-cols-1 justify-items-start gap-2">
            <p className="font-semibold">Target Audience</p>
            <RadioGroup
              aria-label="Target Audience"
              value={audience}
              options={choicesOf(AUDIENCES)}
              onChange={setAudience}
            />
            <AudienceCount audience={audience} userIds={userIds} />
          </div>
          {audience === "targeted" && (
            <TextArea
              label="User IDs (comma-separated)"
              placeholder="uid1, uid2, uid3..."
              value={userIds}
              onChange={(text) => type({ userIds: text })}
            />
          )}
          <div className="grid grid-cols-1 justify-items-start gap-2">
            <p className="font-semibold">Delivery Channel</p>
            <RadioGroup
              aria-label="Delivery Channel"
              value={channel}
              options={choicesOf(CHANNELS)}
              onChange={setChannel}
            />
            {CHANNELS[channel].byEmail && (
              <p className="text-console-muted text-xs">
                Emails go only to those who agreed to get them.
              </p>
            )}
          </div>
          <div className="flex flex-wrap gap-2">
            <BusyButton look={BUTTON_PRIMARY_CLASS} busy={busy} disabled={isUnready} onClick={send}>
              <Send size={16} aria-hidden="true" /> Send Broadcast Now
            </BusyButton>
            <Button disabled={isUnready || busy} onClick={() => setIsPlanning(true)}>
              Schedule Later
            </Button>
          </div>
        </AdminCard>
        <div className="grid grid-cols-1 gap-4">
          <BroadcastPreview title={title} message={message} />
          <Notice tone="info">
            <p className="font-semibold">Best Practices</p>
            Avoid mass broadcasts more than once a week. Carriers respond best to alerts at 6 PM
            JST. Keep messages under 160 characters for push.
          </Notice>
        </div>
      </div>
    </>
  );
}
