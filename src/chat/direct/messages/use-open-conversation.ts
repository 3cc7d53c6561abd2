/*
 * Works out which conversation the query string asks for and joins it with live data. The address
 * holds either a chat id or a person together with a product or order. From these come first the
 * chat id and the reference, then the stored chat, and last the other party.
 */
import { useSearchParams } from "react-router";
import { useV4Order } from "../../../order/live-orders";
import { combineStates } from "../../../platform/live";
import { useV4ShopProduct } from "../../../shop/live-products";
import {
  type ChatRef,
  type DirectChat,
  directChatId,
  type OtherParty,
  otherPartyOf,
} from "../direct-chat";
import { useV4Chat } from "../live-direct-chats";

export type OpenConversation = {
  /** Null until the other person is known. */
  id: string | null;
  /** Null before the first message. */
  chat: DirectChat | null;
  other: OtherParty;
  /** The product or order whose page opened the conversation. */
  ref: ChatRef | null;
  loading: boolean;
};

/** Returns the conversation in the page's address; null when there is none. */
export function useOpenConversation(uid: string): OpenConversation | null {
  const [query] = useSearchParams();
  const to = query.get("to") ?? "";
  const productId = query.get("product");
  const product = useV4ShopProduct(productId);
  const order = useV4Order(query.get("order"));

  // An explicit chat id wins over the rest: with both "chat" and "to" present, "to" isn't used for
  // the id. For an order, the id is built from the order's own buyer and seller, so it stays null
  // until the order has loaded.
  function findId(): string | null {
    const chatId = query.get("chat");
    if (chatId) return chatId;
    if (!to) return null;
    if (productId) return directChatId(uid, to);
    return order.value && directChatId(order.value.buyerId, order.value.sellerId);
  }

  function findRef(): ChatRef | null {
    if (product.value) {
      return { kind: "product", id: product.value.id, title: product.value.title };
    }
    return order.value && { kind: "order", id: order.value.id, title: order.value.itemTitle };
  }

  const id = findId();
  const ref = findRef();
  const stored = useV4Chat(id);
  const chat = stored.value;
  const { loading } = combineStates(product, order, stored);
  // With "to" and an order that is still loading there is no id yet, but the conversation counts
  // as open so that a loading state can show. If loading ends without an order, the result becomes
  // null.
  if (!id && !(to && (ref || loading))) return null;
  // Without an order that the user sells, the other person is taken to be the seller. This role
  // also serves as the name until a stored chat supplies the real party.
  const role: OtherParty["role"] = order.value?.sellerId === uid ? "Buyer" : "Seller";
  const other = chat ? otherPartyOf(chat, uid) : { uid: to, name: role, role };
  return { id, chat, other, ref, loading };
}
