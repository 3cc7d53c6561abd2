import { accountPaths, withQuery } from "../../../src/base/paths";
import { type DirectChat, toDirectChat } from "../../../src/chat/direct/direct-chat";
import type { Store, StoredRow } from "../../store";

export const chatPath = (id: string): string => `v4Chats/${id}`;

/** The conversation, or null if the person isn't part of it. */
export function ownChat({ get }: Pick<Store, "get">, id: string, uid: string): DirectChat | null {
  const data = get(chatPath(id));
  const chat = data && toDirectChat(id, data);
  return chat?.participants.includes(uid) ? chat : null;
}

/** Target of the notices about new messages. */
export const chatLink = (id: string): string => withQuery(accountPaths.messages, { chat: id });

/** A user's unread notices about a conversation. */
export const unreadNotices = (
  { find }: Pick<Store, "find">,
  chatId: string,
  uid: string,
): StoredRow[] =>
  find({
    collection: "v4Notifications",
    where: [
      { field: "userId", op: "==", value: uid },
      { field: "link", op: "==", value: chatLink(chatId) },
      { field: "read", op: "==", value: false },
    ],
  });
