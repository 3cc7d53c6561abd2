/*
 * Shows a conversation above its message field and keeps unsent texts visible. Texts from the
 * composer and from tapped suggestions enter the same queue; those still waiting are turned into
 * temporary messages behind the stored ones, and `toBubbles` groups and labels them all together.
 * The queue's answer goes back to the composer, which restores a refused text. The last bubble of
 * the viewer's own decides where the status stands and whether suggestions are still offered.
 */
import { type ComponentProps, Fragment, type ReactNode, useEffect, useRef } from "react";
import { useLang } from "../../base/lang";
import { linkifyText } from "../linkify";
import { type Bubble, toBubbles } from "./bubbles";
import { ChatComposer } from "./ChatComposer";
import { CHAT_REPLY_NOTE, type SupportChatMessage } from "./support-chat";
import { useSendQueue } from "./use-send-queue";

type ChatThreadProps = {
  /** Oldest first. Ids of messages that are still being sent begin with "local-". */
  messages: SupportChatMessage[];
  /** Returns true when the text was sent. Otherwise it returns to the message field. */
  onSend: (text: string) => Promise<boolean>;
  /**
   * True while the caller is sending a text. The queue receives it too, and suggestions can't be
   * tapped meanwhile.
   */
  sending: boolean;
  /**
   * Makes staff the viewer's own side: waiting texts count as theirs, and no status is shown.
   */
  viewerIsAdmin?: boolean;
  /** Uses smaller gaps, for small panels. */
  compact?: boolean;
  /** True while the other side is writing. */
  typing?: boolean;
  /** A greeting from the other side. */
  intro?: string;
  /** Texts to send with one tap, shown until the viewer has written. */
  suggestions?: readonly string[];
  replyNote?: boolean;
  /**
   * Names the greeting and the typing bubble, and is passed on for the labels of the messages.
   */
  otherName?: string;
  placeholder?: string;
  /**
   * Passed through to the composer; with state from outside, a text refused after this chat has
   * closed is not lost.
   */
  typed?: ComponentProps<typeof ChatComposer>["typed"];
};

/** A chat with bubbles and a message field. */
export function ChatThread({
  messages,
  onSend,
  sending,
  viewerIsAdmin = false,
  compact = false,
  typing = false,
  intro,
  suggestions = [],
  replyNote = true,
  otherName = "Zemora",
  placeholder,
  typed,
}: ChatThreadProps) {
  const { bn, t } = useLang();
  const transcript = useRef<HTMLDivElement>(null);
  const { waiting, send } = useSendQueue(onSend, sending);
  // The "local-" prefix makes `statusOf` treat these as not yet stored, and a `createdAt` of 0
  // gives them no time label. The index is enough to tell them apart, even when two have the same
  // text.
  const written = waiting.map(
    (text, at): SupportChatMessage => ({
      id: `local-waiting-${at}`,
      sender: viewerIsAdmin ? "admin" : "customer",
      senderName: "",
      text,
      createdAt: 0,
      read: false,
    }),
  );
  const bubbles = toBubbles([...messages, ...written], viewerIsAdmin, otherName, bn);
  // Undefined until the viewer has written something; a waiting text counts as well.
  const lastOwn = bubbles.findLast(({ own }) => own);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is new comes into view.
  useEffect(() => {
    // The messages are laid out in reverse, so 0 is the end of the chat.
    if (transcript.current) transcript.current.scrollTop = 0;
  }, [bubbles.length, typing]);

  // Applies to the viewer's last message. An id such as "m1" reads as delivered; "local-1" reads
  // as being sent while a sending runs or texts wait, and as sent after that.
  const statusOf = ({ id }: SupportChatMessage) => {
    if (!id.startsWith("local-")) return t("Delivered", "পৌঁছেছে");
    return sending || waiting.length > 0 ? t("Sending…", "পাঠানো হচ্ছে…") : t("Sent", "পাঠানো হয়েছে");
  };

  // The scrolling box is reversed but has a single child, so the messages inside keep their normal
  // order while scrolling starts from the bottom. The child's automatic bottom margin moves a
  // short chat up to the top. Suggestions use their text as key, so no two may be the same.
  return (
    <div className="flex h-full min-h-0 flex-col">
      <div
        ref={transcript}
        role="log"
        className={`flex min-h-0 flex-1 flex-col-reverse overflow-y-auto overscroll-contain ${bubbles.length > 1 ? "scroll-smooth" : ""}`}
      >
        <div className={`mb-auto flex flex-col ${compact ? "px-3 py-3 text-sm" : "px-4 py-4"}`}>
          {intro && (
            <Line name={otherName} startsGroup endsGroup>
              {intro}
            </Line>
          )}
          {!intro && bubbles.length === 0 && !typing && (
            <p className="py-8 text-center text-muted">
              {t("No messages yet — say hello 👋", "এখনো কোনো মেসেজ নেই — হ্যালো বলুন 👋")}
            </p>
          )}
          {bubbles.map((bubble) => (
            <Fragment key={bubble.message.id}>
              {bubble.timeLabel && (
                <p className="pt-4 pb-1 text-center text-muted text-xs">{bubble.timeLabel}</p>
              )}
              <Line {...bubble}>{linkifyText(bubble.message.text)}</Line>
              {bubble === lastOwn && !viewerIsAdmin && (
                <p className="mt-0.5 pr-1 text-right text-muted text-xs">
                  {statusOf(bubble.message)}
                </p>
              )}
            </Fragment>
          ))}
          {typing && <TypingBubble name={otherName} />}
        </div>
      </div>

      {replyNote && (
        <p className="px-4 pb-2 text-center text-muted text-xs">
          {t(CHAT_REPLY_NOTE, "Zemora সাধারণত কয়েক ঘণ্টার মধ্যে উত্তর দেয়।")}
        </p>
      )}
      {suggestions.length > 0 && !lastOwn && (
        <fieldset
          aria-label={t("Suggested messages", "প্রস্তাবিত মেসেজ")}
          className="flex shrink-0 gap-2 overflow-x-auto px-3 pb-2 [scrollbar-width:none]"
        >
          {suggestions.map((text) => (
            <button
              key={text}
              type="button"
              disabled={sending}
              onClick={() => send(text)}
              className="min-h-11 shrink-0 rounded-full border border-accent/30 bg-accent-surface px-4 font-semibold text-accent text-sm hover:border-accent disabled:opacity-60"
            >
              {text}
            </button>
          ))}
        </fieldset>
      )}
      <ChatComposer
        onSend={send}
        placeholder={placeholder ?? t("Message", "মেসেজ")}
        {...(typed && { typed })}
      />
    </div>
  );
}

type LineProps = Pick<Bubble, "name" | "startsGroup" | "endsGroup"> & {
  /**
   * Left out for the greeting and so false there, which puts it on the other side.
   */
  own?: boolean;
  children: ReactNode;
};

/** A message bubble. The first one of a group has its author's name. */
function Line({ own = false, startsGroup, endsGroup, name, children }: LineProps) {
  // The last bubble of a group gets a sharper lower corner on its writer's side.
  const side = own
    ? `self-end bg-accent text-white ${endsGroup ? "rounded-br-sm" : ""}`
    : `self-start bg-image-surface ${endsGroup ? "rounded-bl-sm" : ""}`;
  // The gap above a group belongs to the name. Without a name the bubble itself takes it, as
  // groups would otherwise run together; bubbles within a group are 3 pixels apart.
  return (
    <>
      {startsGroup && name && <p className="mt-2 mb-0.5 px-1 text-muted text-xs">{name}</p>}
      <div
        className={`max-w-[84%] whitespace-pre-wrap rounded-2xl px-3.5 py-2 ${side} ${startsGroup && !name ? "mt-2" : "mt-[3px]"}`}
      >
        {children}
      </div>
    </>
  );
}

function TypingBubble({ name }: { name: string }) {
  const { t } = useLang();
  // An `output` element is a live region, so screen readers can announce the label. The dots start
  // 0, 150 and 300 ms late, which makes them move as a wave.
  return (
    <output
      aria-label={t(`${name} is typing`, `${name} লিখছেন`)}
      className="mt-2 flex gap-1 self-start rounded-2xl rounded-bl-sm bg-image-surface px-4 py-3.5"
    >
      {[0, 1, 2].map((dot) => (
        <span
          key={dot}
          className="size-1.5 animate-bounce rounded-full bg-muted"
          style={{ animationDelay: `${dot * 150}ms` }}
        />
      ))}
    </output>
  );
}
