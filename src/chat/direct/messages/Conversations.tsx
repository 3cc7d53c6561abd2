/*
 * Lays out the list of conversations and, beside it, the open thread or a request to choose one.
 * `useOpenConversation` decides which thread is open, and the rows are links, so choosing one goes
 * through the address and not through state kept here. The list stays mounted behind an open
 * thread, and its subscription goes on.
 */
import { MessageSquare } from "lucide-react";
import { useSellerCenterState } from "../../../base/history-state";
import { useLang } from "../../../base/lang";
import { EmptyState, LoadingStatus, Skeleton } from "../../../widgets/ListStates";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useMyV4Chats } from "../live-direct-chats";
import { ConversationRow } from "./ConversationRow";
import { Thread } from "./Thread";
import { useOpenConversation } from "./use-open-conversation";

/** The list of conversations next to the open one; phones show only one of the two. */
export function Conversations({ uid }: { uid: string }) {
  // The history state is null outside the seller centre. Here it only chooses the advice for an
  // empty list.
  const isSelling = useSellerCenterState() !== null;
  const chats = useMyV4Chats(uid);
  // The open conversation may have no row: before its first message it isn't stored, so nothing in
  // the list is marked as current.
  const open = useOpenConversation(uid);
  const { t } = useLang();
  // Below `lg` an open thread hides the list, and the request to choose is hidden in any case, so
  // one pane remains. From `lg` on, the height is fixed and the list scrolls by itself. The `key`
  // gives each conversation a new `Thread`, so no state inside it carries over to the next.
  return (
    <div className="grid grid-cols-1 overflow-hidden rounded-card border border-line lg:h-[min(70dvh,44rem)] lg:grid-cols-[18rem_minmax(0,1fr)]">
      <section
        aria-labelledby="conversations"
        className={`min-h-0 overflow-y-auto border-line lg:border-r ${open ? "max-lg:hidden" : ""}`}
      >
        <h2 id="conversations" className="border-line border-b px-4 py-3 text-base">
          {t("Conversations", "যাঁদের সাথে কথা হয়েছে")}
        </h2>
        <WhenLoaded
          of={chats}
          skeleton={<LoadingRows />}
          empty={
            <EmptyState
              title={t("No messages yet", "এখনো কোনো মেসেজ নেই")}
              text={
                isSelling
                  ? t(
                      "Buyers can write to you from your products and their orders.",
                      "ক্রেতারা আপনার পণ্যের পেজ বা তাঁদের অর্ডার থেকে মেসেজ দিতে পারেন।",
                    )
                  : t(
                      "Use “Ask the seller” on a product page, or “Message seller” on your order, to ask a question.",
                      "প্রশ্ন থাকলে পণ্যের পেজ বা আপনার অর্ডার থেকে বিক্রেতাকে মেসেজ দিন।",
                    )
              }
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
          <p>{t("Choose a conversation.", "কার মেসেজ দেখবেন, বেছে নিন।")}</p>
        </div>
      )}
    </div>
  );
}

const LoadingRows = () => (
  <div className="grid gap-2 p-2">
    <LoadingStatus />
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
    <Skeleton className="h-20" />
  </div>
);
