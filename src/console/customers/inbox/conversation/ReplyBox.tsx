/*
 * Holds the reply that staff type or that `insertReply` offers, and sends it. Both ways in go
 * through `write`, which also notes the latest outgoing message known at that moment. `send`
 * passes that mark along with the text and its id, and forgets the stored text only after success.
 * The hints above the field depend on the thread, the given `now` and whether there is text.
 */
import { Sparkles } from "lucide-react";
import { type KeyboardEvent, useRef } from "react";
import { isAddressAhead } from "../../../../base/current-search";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import { type InboxThread, replyWindowLeft } from "../../../../chat/inbox/inbox-thread";
import { HOUR_MS, MINUTE_MS } from "../../../../lib/time";
import { Problem } from "../../../../widgets/FormError";
import { TextArea } from "../../../../widgets/TextArea";
import { useUnsent } from "../../unsent";
import { useInsertedReplies } from "./insert-reply";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

type ReplyBoxProps = {
  thread: InboxThread;
  now: number;
  canManage: boolean;
  actions: ThreadActions;
};

/** The reply field. Unsent text is kept with its conversation. */
export function ReplyBox({ thread, now, canManage, actions }: ReplyBoxProps) {
  const { threadId } = actions;
  const { unsent, write: keep, forget } = useUnsent(threadId);
  const text = unsent?.text ?? "";
  /** The latest answer that was there when the text changed; undefined after a refusal. */
  const answeredAt = useRef<number | undefined>(thread.lastOutboundAt);
  // An inserted text replaces what is in the field. `write` can be passed before its definition
  // because function declarations are hoisted.
  useInsertedReplies(threadId, write);

  function write(next: string) {
    // Renewed on each change, so the mark belongs to the text being sent and not to the moment of
    // sending. If an answer from elsewhere arrives after the last keystroke, the mark is still the
    // older one.
    answeredAt.current = thread.lastOutboundAt;
    keep(next);
  }

  async function send() {
    // The blank check is repeated here because the keyboard shortcut doesn't pass through the
    // disabled button.
    if (!unsent?.text.trim() || isAddressAhead("t", threadId)) return;
    const seen = { answeredAt: answeredAt.current };
    const message = { threadId, text: unsent.text, messageId: unsent.id, ...seen };
    const isSent = await actions.run("send", () => callInboxAgent("send", message));
    // After a refusal the text stays in the field. Clearing the mark means that sending again
    // without an edit carries no `answeredAt`, while typing sets it anew.
    if (isSent) forget(unsent.id);
    else answeredAt.current = undefined;
  }

  function onKeyDown({ key, ctrlKey, metaKey }: KeyboardEvent) {
    // A read-only field still receives key events, so the permission is checked here too. Enter
    // alone keeps its normal meaning, a new line.
    if (key === "Enter" && (ctrlKey || metaKey) && canManage) send();
  }

  return (
    <section
      aria-label="Your reply"
      className="grid grid-cols-1 gap-1.5 border-line border-t px-2 py-1.5"
    >
      <p className="font-medium text-warning text-xs empty:hidden">{windowHint(thread, now)}</p>
      {text && (
        <p className="text-console-muted text-xs">
          Your reply pauses the AI in this chat for 4 hours.
        </p>
      )}
      <Problem text={actions.problem} />
      <div className="flex flex-wrap items-end gap-2">
        <TextArea
          rows={1}
          aria-label="Reply"
          value={text}
          readOnly={!canManage || actions.running === "send"}
          onChange={write}
          onKeyDown={onKeyDown}
          placeholder={
            canManage
              ? "Write a reply… (Ctrl/⌘ + Enter to send)"
              : "You can view this inbox but not reply."
          }
          className="min-w-0 flex-1 basis-60 [&_textarea]:field-sizing-content [&_textarea]:block [&_textarea]:max-h-48 [&_textarea]:min-h-11"
        />
        <div className="flex min-h-11 items-center gap-2">
          <ThreadButton
            actions={actions}
            name="suggest"
            onClick={() => actions.run("suggest", () => callInboxAgent("suggest", { threadId }))}
          >
            <Sparkles size={15} aria-hidden="true" />
            Suggest reply
          </ThreadButton>
          <ThreadButton
            actions={actions}
            name="send"
            primary
            disabled={!canManage || !text.trim()}
            onClick={send}
          >
            Send
          </ThreadButton>
        </div>
      </div>
    </section>
  );
}

/** Warns before the channel's time limit for replies, and after it. */
function windowHint(thread: InboxThread, now: number): string {
  // Milliseconds left; zero or less counts as closed.
  const left = replyWindowLeft(thread, now);
  if (left <= 0) {
    const template =
      thread.channel === "whatsapp"
        ? " (a WhatsApp template can still go if one is set in AI settings)"
        : "";
    return `Over 24 hours since their last message — Meta blocks normal replies${template}. Call them, or wait until they write.`;
  }
  if (left >= 3 * HOUR_MS) return "";
  // Reached only with less than three hours left. 90 minutes shows as 90, and 20 seconds would
  // round to 0 but is raised to 1, so an open window never reads "0 min".
  return `Reply window closes in ${Math.max(1, Math.round(left / MINUTE_MS))} min.`;
}
