/*
 * Shows the field for a new message and sends what was typed. The Enter key and the button both
 * end in `send`, which passes the text on with the product, order or conversation it belongs to.
 * On success the draft is emptied and `onSent` gets the conversation's id, which may be new with
 * this message. The notice about contact details is only a forecast: the text is sent as typed.
 */
import { type FormEvent, type KeyboardEvent, useState } from "react";
import { maskContactDetails } from "../../../base/contact-details";
import { isAddressAhead } from "../../../base/current-search";
import { useLang } from "../../../base/lang";
import { useDraftText } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { TextArea } from "../../../widgets/TextArea";
import { isSendKey } from "../../is-send-key";
import { useMessageId } from "../../use-message-id";
import { MAX_DIRECT_MESSAGE_LENGTH } from "../direct-chat";
import { sendDirectMessage } from "../send-direct-message";
import { RefChip } from "./RefChip";
import type { OpenConversation } from "./use-open-conversation";

type ComposerProps = { conversation: OpenConversation; onSent: (chatId: string) => void };

/** The message field. It keeps the text until the message has been sent. */
export function Composer({ conversation, onSent }: ComposerProps) {
  const { id, chat, other, ref } = conversation;
  // The draft is named after the conversation, so text meant for one person doesn't turn up in the
  // field for another.
  const [text, setText] = useDraftText(`message ${id}`);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { t } = useLang();
  const { idOf, settle } = useMessageId();

  function send() {
    // Enter gets here even while the button is disabled for blank text, so the text is checked
    // again.
    if (!text.trim() || isAddressAhead("chat", id)) return;
    run(async () => {
      setProblem("");
      // At most one of the three ids goes along. A product or order comes first; the
      // conversation's id is sent only without such a reference and once the conversation is
      // stored.
      const result = await sendDirectMessage({
        toUid: other.uid,
        text,
        messageId: idOf(text),
        ...(ref?.kind === "product" && { productId: ref.id }),
        ...(ref?.kind === "order" && { orderId: ref.id }),
        ...(!ref && chat && { chatId: chat.id }),
      });
      // Returning here skips the steps below, so the text stays in the field for another try.
      if (!result.ok) return setProblem(result.reason);
      settle();
      setText("");
      onSent(result.data.chatId);
    });
  }

  function onSubmit(event: FormEvent) {
    event.preventDefault();
    send();
  }

  function onKeyDown(event: KeyboardEvent) {
    if (!isSendKey(event)) return;
    // Otherwise the key would also put a line break into the text area.
    event.preventDefault();
    send();
  }

  // Without a user id there is nobody to write to. This return must stay below the hooks, because
  // React needs the same hooks in the same order on each render.
  if (!other.uid) {
    return (
      <p className="border-line border-t p-4 text-muted text-sm">
        {t("This conversation can't be found.", "এই মেসেজগুলো পাওয়া যায়নি।")}
      </p>
    );
  }
  // The viewer is the seller when the other person is the buyer, hence the comparison for
  // `RefChip`.
  return (
    <form onSubmit={onSubmit} className="grid grid-cols-1 gap-2 border-line border-t p-3">
      {ref && (
        <div>
          <RefChip chatRef={ref} isSeller={other.role === "Buyer"} />
        </div>
      )}
      {maskContactDetails(text).masked && (
        <p role="status" className="text-sm text-warning">
          {t(
            "Phone numbers, emails and links will be hidden. Keep chat and payment on Zemora — buyer protection only covers Zemora orders.",
            "ফোন নম্বর, ইমেইল ও লিংক লুকানো থাকবে। কথাবার্তা ও পেমেন্ট Zemora-র ভিতরেই করুন, ক্রেতার সুরক্ষা পাবেন শুধু Zemora-র অর্ডারে।",
          )}
        </p>
      )}
      <Problem text={problem} />
      <div className="flex items-end gap-2">
        <TextArea
          rows={2}
          maxLength={MAX_DIRECT_MESSAGE_LENGTH}
          value={text}
          readOnly={busy}
          onChange={setText}
          onKeyDown={onKeyDown}
          aria-label={t("Message", "মেসেজ")}
          placeholder={t("Write a message…", "মেসেজ লিখুন…")}
          enterKeyHint="send"
          className="min-w-0 flex-1"
        />
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Sending…", "পাঠানো হচ্ছে…")}
          disabled={!text.trim()}
        >
          {t("Send", "পাঠান")}
        </BusyButton>
      </div>
    </form>
  );
}
