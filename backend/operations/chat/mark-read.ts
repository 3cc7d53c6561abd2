/*
 * Sets the caller's unread count in one conversation to zero and marks the matching notices as
 * read, in a single write.
 */
import { unreadOf } from "../../../src/chat/direct/direct-chat";
import { asText } from "../../../src/lib/records";
import type { OperationContext } from "../handlers";
import { chatPath, ownChat, unreadNotices } from "./stored-chats";

/** Marks the conversation and its notices as read for the caller. */
export function markRead(
  { chatId }: { chatId: string },
  { caller, store }: OperationContext,
): void {
  const { uid } = caller;
  const chat = uid && ownChat(store, asText(chatId), uid);
  // Signed-out callers, outsiders and repeated calls end here, without an error or a write.
  if (!chat || unreadOf(chat, uid) === 0) return;
  const notices = unreadNotices(store, chat.id, uid);
  store.write((batch) => {
    // The spread keeps the other person's count.
    const unread = { ...chat.unread, [uid]: 0 };
    batch.update(chatPath(chat.id), { unread });
    for (const { path } of notices) batch.update(path, { read: true });
  });
}
