/*
 * Lays out the staff page for website chats, with a filtered list beside the selected
 * conversation. The selected id comes from the page's address, and its chat is looked up again in
 * the loaded rows on each render, so `OpenChat` receives the current data. A click on a row
 * changes the address through `open`, which leads back here with a new `threadId`. Below the `lg`
 * width only the list or the conversation is visible.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { useRecentChats } from "../../../chat/support/chat-service";
import { useNow } from "../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { counted } from "../../../lib/words";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useOpenThread } from "../use-open-thread";
import { ChatRow } from "./ChatRow";
import { CHAT_FILTERS, filterChats, isUnread } from "./chat-list";
import { OpenChat } from "./OpenChat";

/**
 * Needs an entry for each key in `CHAT_FILTERS`, because the tabs look their labels up here.
 */
const FILTER_LABELS = { all: "All", order: "Order", general: "General", unread: "Unread" };

/** Messages from the website's chat. */
export function ChatsAdmin() {
  const chats = useRecentChats();
  const now = useNow();
  const [filter, setFilter] = useAddressChoice("filter", CHAT_FILTERS);
  const { threadId, open, close } = useOpenThread();
  // Counts all loaded rows, not the filtered ones, so the number stays the same whichever tab is
  // chosen.
  const unread = chats.rows.filter(isUnread).length;
  const shown = filterChats(chats.rows, filter);
  // Searches all rows and not `shown`. Under "unread", opening a chat marks it as read and its row
  // leaves the list, but the conversation must stay open.
  const chat = chats.rows.find(({ id }) => id === threadId);
  // Depends on the chat that was found, not on `threadId`: an id without a loaded row would
  // otherwise hide the list on a phone and leave nothing in its place.
  const onPhone = chat ? "max-lg:hidden" : "";

  // The `key` on `OpenChat` mounts it anew for each chat, so a pending send or an error message
  // can't carry over to another customer.
  return (
    <AdminFrame title="Messages">
      <div className={onPhone}>
        <AdminPageHeader
          title="💬 Messages"
          subtitle={`Order chats and general questions from customers, in real time.${unread > 0 ? ` ${counted(unread, "thread")} unread.` : ""}`}
        />
      </div>
      <div className="flex overflow-hidden rounded-2xl border border-line bg-white max-lg:h-[calc(100dvh-9.5rem)] lg:h-[calc(100dvh-14rem)] lg:min-h-[28rem]">
        <section
          aria-label="Chats"
          className={`flex w-full min-w-0 shrink-0 flex-col border-line lg:w-80 lg:border-r ${onPhone}`}
        >
          <div className="border-line border-b px-3 py-1">
            <SegmentedTabs
              label="Show"
              value={filter}
              onChange={setFilter}
              options={CHAT_FILTERS.map((key) => ({
                key,
                label:
                  key === "unread" && unread > 0
                    ? `${FILTER_LABELS[key]} (${unread})`
                    : FILTER_LABELS[key],
              }))}
            />
          </div>
          <div className="min-h-0 grow overflow-y-auto overscroll-contain">
            <WhenLoaded
              of={chats}
              failure="Could not load the chats."
              isEmpty={shown.length === 0}
              empty={<p className="py-10 text-center text-console-muted">No threads here.</p>}
            >
              <ul ref={ignoreDoubleTaps}>
                {shown.map((one) => (
                  <ChatRow
                    key={one.id}
                    chat={one}
                    now={now}
                    isOpen={one.id === threadId}
                    onOpen={open}
                  />
                ))}
              </ul>
            </WhenLoaded>
          </div>
        </section>
        {chat ? (
          <OpenChat key={chat.id} chat={chat} onClose={close} />
        ) : (
          <p className="grow self-center text-center text-console-muted max-lg:hidden">
            Select a thread
          </p>
        )}
      </div>
    </AdminFrame>
  );
}
