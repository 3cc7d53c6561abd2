import { MessageSquare } from "lucide-react";
import { EmptyState, Skeleton } from "../../../widgets/ListStates";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useMyV4Chats } from "../live-direct-chats";
import { ConversationRow } from "./ConversationRow";
import { Thread } from "./Thread";
import { useOpenConversation } from "./use-open-conversation";

/** All conversations beside the open one; a phone shows one of the two. */
export function Conversations({ uid }: { uid: string }) {
  const chats = useMyV4Chats(uid);
  const open = useOpenConversation(uid);
  return (
    <div className="grid grid-cols-1 overflow-hidden rounded-card border border-line lg:h-[min(70dvh,44rem)] lg:grid-cols-[18rem_minmax(0,1fr)]">
      <section
        aria-labelledby="conversations"
        className={`min-h-0 overflow-y-auto border-line lg:border-r ${open ? "max-lg:hidden" : ""}`}
      >
        <h2 id="conversations" className="border-line border-b px-4 py-3 text-base">
          Conversations
        </h2>
        <WhenLoaded
          of={chats}
          skeleton={<LoadingRows />}
          empty={
            <EmptyState
              title="No messages yet"
              text="Use “Ask the seller” on a product page, or “Message seller” on your order, to ask a question."
            />
          }
        >
          <ul>
            {chats.rows.map((chat) => (
              <li key={chat.id} className="border-line border-b">
                <ConversationRow chat={chat} uid={uid} isOpen={chat.id === open?.id} />
              </li>
            ))}
          </ul>
        </WhenLoaded>
      </section>
      {open ? (
        <Thread key={open.id} conversation={open} uid={uid} />
      ) : (
        <div className="flex flex-col items-center justify-center gap-2 text-muted max-lg:hidden">
          <MessageSquare size={32} aria-hidden="true" />
          <p>Choose a conversation.</p>
        </div>
      )}
    </div>
  );
}

const LoadingRows = () => (
  <div className="grid gap-2 p-2">
    <p role="status" className="sr-only">
      Loading…
    </p>
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
  </div>
);
