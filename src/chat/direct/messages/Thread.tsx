/*
 * Shows one conversation: a header, the scrolling transcript and the composer. The conversation
 * comes in as a prop, while the messages are subscribed to here by its id. Three effects follow
 * the data: one reports unread messages as read, one brings the pane into view on narrow screens,
 * and one keeps the transcript at its end. After a message sent from a product or order link, the
 * address is replaced by one that names the chat itself.
 */
import { ArrowLeft } from "lucide-react";
import { useEffect, useLayoutEffect, useRef } from "react";
import { Link, useSearchParams } from "react-router";
import { useSellerCenterState } from "../../../base/history-state";
import { useLang } from "../../../base/lang";
import { accountPaths } from "../../../base/paths";
import { useMediaQuery } from "../../../lib/hooks";
import { Skeleton } from "../../../widgets/ListStates";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { ROLE_NAMES, unreadOf } from "../direct-chat";
import { useV4ChatMessages } from "../live-direct-chats";
import { markDirectChatRead } from "../send-direct-message";
import { Composer } from "./Composer";
import { DirectMessageBubble } from "./DirectMessageBubble";
import type { OpenConversation } from "./use-open-conversation";

// On phones the conversation fills the window between the header and the tab bar.
const BELOW_SITE_HEADER =
  "scroll-mt-2 max-lg:h-[calc(100dvh-4.5rem)] md:scroll-mt-40 md:max-lg:h-[calc(100dvh-11rem)]";
const BELOW_SELLER_HEADER = "scroll-mt-19 max-lg:h-[calc(100dvh-8.5rem)]";

type ThreadProps = { conversation: OpenConversation; uid: string };

/** One conversation, scrolled to its newest message. */
export function Thread({ conversation, uid }: ThreadProps) {
  const { id, chat, other, ref, loading } = conversation;
  const [, setQuery] = useSearchParams();
  const state = useSellerCenterState();
  const { t, say } = useLang();
  // The second argument is false until the chat exists, as an id can be worked out before the
  // first message has created a chat.
  const messages = useV4ChatMessages(id, chat !== null);
  // Roles are relative: if the other person is the buyer, the user is the seller. This selects the
  // order links in the bubbles and the text of the empty state.
  const isSeller = other.role === "Buyer";
  const count = messages.rows.length;

  const unread = chat ? unreadOf(chat, uid) : 0;
  // The count is a dependency so that each new message marks the chat again while it is open. If
  // marking fails at 1 unread, the change to 2 runs the effect once more; at 0 nothing is sent.
  useEffect(() => {
    if (id && unread > 0) markDirectChatRead(id);
  }, [id, unread]);

  const pane = useRef<HTMLElement>(null);
  // Has to agree with the max-lg classes in the height constants, since Tailwind's default lg
  // breakpoint starts at 1024px.
  const fillsWindow = useMediaQuery("(max-width: 1023px)");
  // Runs on mount and when the width crosses the breakpoint, not on new messages, so the page
  // doesn't jump while somebody is reading.
  useEffect(() => {
    if (fillsWindow) pane.current?.scrollIntoView({ block: "start" });
  }, [fillsWindow]);

  const transcript = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is new comes into view.
  useLayoutEffect(() => {
    // A layout effect scrolls before the browser paints, so the old position isn't seen first. It
    // depends on the number of messages: a change inside an existing message leaves the scroll
    // position alone.
    transcript.current?.scrollTo({ top: transcript.current.scrollHeight });
  }, [count]);

  // The composer waits until loading ends, because the id and the reference may still be unknown
  // before that. Its callback rewrites the address only while there is a reference. Replacing the
  // history entry keeps Back from returning to the product or order query, and passing the state
  // on keeps a seller in the seller centre.
  return (
    <section
      ref={pane}
      aria-label={other.name}
      className={`flex min-h-0 min-w-0 flex-col max-lg:min-h-80 ${state ? BELOW_SELLER_HEADER : BELOW_SITE_HEADER}`}
    >
      <header className="flex items-center gap-3 border-line border-b px-4 py-2">
        <Link
          to={accountPaths.messages}
          state={state}
          className="flex min-h-11 shrink-0 items-center gap-1 font-semibold text-sm lg:hidden"
        >
          <ArrowLeft size={18} aria-hidden="true" />
          {t("Back", "ফিরে যান")}
        </Link>
        <div className="min-w-0">
          <h2 className="truncate text-base">{other.name}</h2>
          <p className="truncate text-muted text-xs">
            {say(ROLE_NAMES[other.role])} ·{" "}
            {t("replies here stay on Zemora", "এখানকার কথা Zemora-র ভিতরেই থাকে")}
          </p>
        </div>
      </header>
      <div
        ref={transcript}
        role="log"
        className="min-h-0 flex-1 overflow-y-auto overscroll-contain p-4"
      >
        <WhenLoaded
          of={[messages, { loading, failed: false }]}
          skeleton={<LoadingBubbles />}
          isEmpty={count === 0}
          empty={
            <p className="py-8 text-center text-muted text-sm">
              {ref && !isSeller
                ? t(
                    "Ask your question below — the seller will get a notification.",
                    "নিচে প্রশ্ন লিখুন, বিক্রেতা নোটিফিকেশন পাবেন।",
                  )
                : t("No messages yet.", "এখনো কোনো মেসেজ নেই।")}
            </p>
          }
        >
          <ol className="flex flex-col gap-3">
            {messages.rows.map((message, at) => (
              <DirectMessageBubble
                key={message.id}
                message={message}
                isOwn={message.senderId === uid}
                isLast={at === count - 1}
                isSeller={isSeller}
              />
            ))}
          </ol>
        </WhenLoaded>
      </div>
      {!loading && (
        <Composer
          conversation={conversation}
          onSent={(chatId) => ref && setQuery({ chat: chatId }, { replace: true, state })}
        />
      )}
    </section>
  );
}

const LoadingBubbles = () => (
  <div className="grid gap-3">
    <Skeleton className="h-14 w-2/3" />
    <Skeleton className="h-10 w-1/2 justify-self-end" />
    <Skeleton className="h-14 w-2/3" />
  </div>
);
