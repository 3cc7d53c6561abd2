/*
 * Stores a direct message between a buyer and a seller, and tells the recipient about it. A
 * message names a product, an order or a conversation, and from that the code works out who buys
 * and who sells. Only then does it choose the path, look for an earlier copy, count the message
 * against the sender's limit and mask contact details. The message, the summary of its
 * conversation and the recipient's notice are saved in one write.
 */
import { maskContactDetails } from "../../../src/base/contact-details";
import {
  type ChatRef,
  type DirectChat,
  directChatId,
  MAX_DIRECT_MESSAGE_LENGTH,
  unreadOf,
} from "../../../src/chat/direct/direct-chat";
import type { DirectMessage } from "../../../src/chat/operations";
import { asText } from "../../../src/lib/records";
import { untranslated } from "../../../src/lib/sentence";
import { cutText } from "../../../src/lib/words";
import { LISTED_STATUSES, toShopProduct } from "../../../src/shop/shop-product";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { createMessageRateLimit } from "../../rate-limits";
import { newId, type Store } from "../../store";
import { notify } from "../account/notifications";
import type { OperationContext } from "../handlers";
import { storedOrder } from "../order/stored-orders";
import { isRequestId } from "../run-once";
import { chatLink, chatPath, ownChat, unreadNotices } from "./stored-chats";

/** Both sides of a message, and its subject. */
type Participants = { buyerId: string; sellerId: string; ref: ChatRef | null };

/**
 * Whoever asks about a product counts as its buyer. Sellers who name their own product are thus
 * both buyer and seller, and checkedParticipants turns them away because the recipient is neither.
 */
function aboutProduct(id: string, uid: string, store: Store): Participants | null {
  const product = toShopProduct(id, store.get(`v4SellerProducts/${id}`) ?? {});
  const { sellerId, title, status } = product;
  // A product that is no longer listed can't start a talk, but an order or an existing
  // conversation still can.
  if (!LISTED_STATUSES.includes(status)) return null;
  return { buyerId: uid, sellerId, ref: { kind: "product", id, title } };
}

function aboutOrder(id: string, store: Store): Participants | null {
  const order = storedOrder(store, id);
  // Both sides come from the order, so its seller can write first too.
  return order && { ...order, ref: { kind: "order", id, title: order.itemTitle } };
}

/** The conversation that a message answers. Without an id, the latest one between the two. */
function findParticipants(
  chatId: string,
  uid: string,
  toUid: string,
  store: Store,
): Participants | null {
  // The id of a conversation depends on who buys, so two people who sell to each other can have
  // two. Without a chat id, both orders are tried.
  const ids = chatId ? [chatId] : [directChatId(uid, toUid), directChatId(toUid, uid)];
  // Conversations that are missing or don't include the caller drop out before the sort, which
  // puts the newest first.
  const [chat] = ids
    .map((id) => ownChat(store, id, uid))
    .filter((found): found is DirectChat => found !== null)
    .sort((a, b) => b.lastAt - a.lastAt);
  return chat ? { ...chat, ref: null } : null;
}

/** Checks that the two may chat: one must sell what the other has bought or could buy. */
function checkedParticipants(message: DirectMessage, uid: string, store: Store): Participants {
  const [toUid, productId, orderId, chatId] = [
    message.toUid,
    message.productId,
    message.orderId,
    message.chatId,
  ].map(asText) as [string, string, string, string];
  // A product takes precedence over an order, and an order over a conversation. If the first one
  // given leads nowhere, the others aren't tried.
  const talk = productId
    ? aboutProduct(productId, uid, store)
    : orderId
      ? aboutOrder(orderId, store)
      : findParticipants(chatId, uid, toUid, store);
  const parties = talk ? [talk.buyerId, talk.sellerId] : [];
  // Both people must be the two sides found above. If Mina asks about Rafi's product, the sides
  // are Mina and Rafi: a message to Rafi passes, one to Sadia doesn't. The same test stops a third
  // person who names somebody else's order.
  const isBetweenThem = uid !== toUid && [uid, toUid].every((one) => parties.includes(one));
  if (!talk || !isBetweenThem || !store.get(`v4Users/${toUid}`))
    reject("permission-denied", {
      en: "You can't write to them from here. Open the product or the order, and write from there.",
      bn: "এখান থেকে মেসেজ পাঠানো যাচ্ছে না। পণ্য বা অর্ডারের পেজ খুলে সেখান থেকে মেসেজ পাঠান।",
    });
  return talk;
}

/** Names may contain contact details too. */
const shownName = (name: unknown): string => maskContactDetails(cutText(asText(name), 80)).text;

const nameOf = (uid: string, { get }: Store): string => shownName(get(`v4Users/${uid}`)?.fullName);

function sellerNameOf(uid: string, store: Store): string {
  const shop = store.get(`v4SellerStores/${uid}`);
  // A shop that is unpublished or has no name to show falls back on the name in the seller's
  // account.
  return (shop?.status === "published" && shownName(shop.displayName)) || nameOf(uid, store);
}

const countMessage = createMessageRateLimit();

export function sendMessage(
  message: DirectMessage,
  { caller: { uid }, store, now }: OperationContext,
): { chatId: string } {
  const typed = asText(message.text);
  if (!uid)
    reject("unauthenticated", {
      en: "Sign in to send messages.",
      bn: "মেসেজ পাঠাতে সাইন ইন করুন।",
    });
  // The trimmed text serves only for this test. The length check below still counts outer spaces.
  if (!typed.trim())
    reject("invalid-argument", { en: "Write a message first.", bn: "আগে মেসেজ লিখুন।" });
  if (typed.length > MAX_DIRECT_MESSAGE_LENGTH)
    reject("invalid-argument", {
      en: "This message is too long. Please send it in parts.",
      bn: "মেসেজটি বেশি বড়। কয়েক ভাগে পাঠান।",
    });

  const { buyerId, sellerId, ref } = checkedParticipants(message, uid, store);
  const toUid = uid === buyerId ? sellerId : buyerId;
  const chatId = directChatId(buyerId, sellerId);
  const messageId = asText(message.messageId);
  // A valid id from the sender becomes part of the path, so a repeated request finds its first
  // copy and returns before it is counted or announced again. With any other id, each attempt is a
  // new message.
  const path = `${chatPath(chatId)}/messages/${isRequestId(messageId) ? messageId : newId()}`;
  // The same message again: the first answer was lost.
  if (store.get(path)) return { chatId };
  // A buyer's limit covers all their conversations, because any buyer can write to every seller.
  // A seller's limit is per conversation, because they answer many buyers.
  countMessage(uid === buyerId ? uid : `${uid} ${chatId}`, now);

  // Null before the first message, which makes the recipient's unread count 0 + 1 = 1. Later a
  // stored 2 becomes 3, while the sender's own count is carried over.
  const chat = ownChat(store, chatId, uid);
  // Only the masked text goes into the message, the summary and the notice.
  const { text, masked } = maskContactDetails(typed);
  const buyerName = nameOf(buyerId, store);
  const sellerName = sellerNameOf(sellerId, store);
  const writer = uid === buyerId ? buyerName : sellerName;
  const at = new Time(now);
  // Looked up before the write, so the new notice isn't among those deleted.
  const known = unreadNotices(store, chatId, toUid);
  store.write((batch) => {
    batch.set(path, { senderId: uid, text, masked, ref, createdAt: at });
    batch.set(chatPath(chatId), {
      participants: [buyerId, sellerId],
      buyerId,
      sellerId,
      buyerName,
      sellerName,
      lastMessage: text,
      lastSenderId: uid,
      lastAt: at,
      lastRef: ref,
      unread: { ...chat?.unread, [toUid]: (chat ? unreadOf(chat, toUid) : 0) + 1 },
    });
    // Each conversation has one notice, for its latest message.
    for (const notice of known) batch.delete(notice.path);
    notify(batch, {
      userId: toUid,
      type: "chat_message",
      ...(writer && {
        title: { en: `New message from ${writer}`, bn: `নতুন মেসেজ: ${writer}` },
      }),
      body: untranslated(cutText(text, 200)),
      link: chatLink(chatId),
    });
  });
  return { chatId };
}
