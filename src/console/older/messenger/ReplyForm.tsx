/*
 * Lets staff write a reply to one Messenger conversation, ask the AI for a draft, and send the
 * result. Typed text and drafts both go through `write` into the unsent text, which is also where
 * `send` takes the message and its id from. Sending, logging, telling the parent and forgetting
 * the text follow in that order, and a refusal stops the chain before the log. While one of the
 * two requests runs, the text is read-only and the other button is disabled.
 */
import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { logAdminActivity } from "../../../staff/activity";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { TextArea } from "../../../widgets/TextArea";
import { useUnsent } from "../../customers/unsent";
import {
  draftMessengerReply,
  type MessengerConversation,
  sendMessengerReply,
} from "./ask-messenger";

type ReplyFormProps = {
  conversation: MessengerConversation;
  onSent: (text: string) => void;
};

/**
 * Typed text and drafts stay with their conversation, even if a draft arrives after switching to
 * another one.
 */
export function ReplyForm({ conversation: { id, name }, onSent }: ReplyFormProps) {
  // The key holds the conversation id, so id "a1" keeps its text under "messenger a1", apart from
  // other conversations.
  const { unsent, write, forget } = useUnsent(`messenger ${id}`);
  const text = unsent?.text ?? "";
  const drafting = useBusy();
  const sending = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  const draft = () =>
    drafting.run(async () => {
      setProblem("");
      const answer = await draftMessengerReply(id);
      // There are three outcomes: a refusal shows its reason, a draft replaces the text, and a
      // missing or empty draft shows a message and leaves the text as it was.
      if (!answer.ok) setProblem(answer.reason);
      else if (answer.data.draft) write(answer.data.draft);
      else setProblem("The AI has no answer to this yet.");
    });

  const send = () =>
    sending.run(async () => {
      // Nothing typed, or just spaces, ends here without a request.
      if (!unsent?.text.trim()) return;
      setProblem("");
      // `unsent` is the value from the render in which Send was clicked, so the text sent,
      // reported and forgotten is the same one. A refusal returns before `forget`, which leaves
      // the text and its id for another try.
      const answer = await sendMessengerReply(id, unsent.text, unsent.id);
      if (!answer.ok) return setProblem(answer.reason);
      logAdminActivity({
        action: "messenger.reply_sent",
        entityType: "messengerConversation",
        entityId: id,
        summary: `Replied to ${name} on Messenger`,
      });
      onSent(unsent.text);
      forget(unsent.id);
    });

  return (
    <div className="grid grid-cols-1 gap-2">
      <Problem text={problem} />
      <TextArea
        rows={3}
        aria-label="Reply"
        placeholder="Draft a reply, or click 'Draft Reply' for an AI suggestion…"
        value={text}
        readOnly={drafting.busy || sending.busy}
        onChange={write}
      />
      <div className="flex flex-wrap gap-2">
        <BusyButton
          busy={drafting.busy}
          busyText="Drafting…"
          onClick={draft}
          disabled={sending.busy}
          look={BUTTON_SECONDARY_CLASS}
        >
          Draft Reply
        </BusyButton>
        <BusyButton
          busy={sending.busy}
          busyText="Sending…"
          onClick={send}
          disabled={drafting.busy || !text.trim()}
          look={BUTTON_PRIMARY_CLASS}
        >
          Send
        </BusyButton>
      </div>
    </div>
  );
}
