import { formatDayMonth, formatInDhaka } from "../../lib/dhaka-dates";
import { sumOf } from "../../lib/numbers";
import { flag, oneOf, orNull, type ReadBy, record, text, texts } from "../../lib/record-table";
import { asNumber, asRecord, asText, ownValue } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { dhakaDayKey, toMillis } from "../../lib/time";

/** The product or order that a message refers to. */
const CHAT_REF = record({ kind: oneOf("product", "order"), id: text(), title: text() });

export type ChatRef = ReadBy<typeof CHAT_REF>;

const textOr = (otherwise: string) => (stored: unknown) => asText(stored) || otherwise;

/** A time that isn't stored yet means that it has just happened. */
const timeOrNow = (stored: unknown): number => toMillis(stored) || Date.now();

/**
 * A conversation between a buyer and a seller, `v4Chats/{buyerId}_{sellerId}`. Only the back end
 * writes it.
 */
const DIRECT_CHAT = record({
  participants: texts,
  buyerId: text(),
  sellerId: text(),
  buyerName: textOr("Buyer"),
  sellerName: textOr("Seller"),
  lastMessage: text(),
  lastSenderId: text(),
  lastAt: timeOrNow,
  lastRef: orNull(CHAT_REF),
  /** The number of unread messages, by user id. */
  unread: asRecord,
});

export type DirectChat = ReadBy<typeof DIRECT_CHAT> & { id: string };

export const toDirectChat = (id: string, stored: unknown): DirectChat => ({
  ...DIRECT_CHAT(stored),
  id,
});

/** A message of a conversation, `v4Chats/{id}/messages/{id}`. */
export const DIRECT_MESSAGE = record({
  senderId: text(),
  text: text(),
  /** True when contact details were removed from the text. */
  masked: flag,
  ref: orNull(CHAT_REF),
  createdAt: timeOrNow,
});

export type DirectChatMessage = ReadBy<typeof DIRECT_MESSAGE> & { id: string };

export const MAX_DIRECT_MESSAGE_LENGTH = 1_000;

export const directChatId = (buyerId: string, sellerId: string): string => `${buyerId}_${sellerId}`;

export const unreadOf = ({ unread }: Pick<DirectChat, "unread">, uid: string): number =>
  asNumber(ownValue(unread, uid));

export const countUnreadChats = (chats: readonly DirectChat[], uid: string): number =>
  sumOf(chats, (chat) => unreadOf(chat, uid));

export const ROLE_NAMES: Record<"Buyer" | "Seller", Bilingual> = {
  Buyer: { en: "Buyer", bn: "ক্রেতা" },
  Seller: { en: "Seller", bn: "বিক্রেতা" },
};

/** The other person in the viewer's conversation. */
export type OtherParty = { uid: string; name: string; role: keyof typeof ROLE_NAMES };

export const otherPartyOf = (chat: DirectChat, uid: string): OtherParty =>
  uid === chat.sellerId
    ? { uid: chat.buyerId, name: chat.buyerName, role: "Buyer" }
    : { uid: chat.sellerId, name: chat.sellerName, role: "Seller" };

/** "14:05" for today, otherwise "3 Jun", in Bangladesh's time. */
export function directChatTimeLabel(ms: number, bn = false, now = Date.now()): string {
  return dhakaDayKey(ms) === dhakaDayKey(now)
    ? formatInDhaka(
        ms,
        { hour: bn ? "numeric" : "2-digit", minute: "2-digit" },
        bn ? "bn-BD" : "en-GB",
      )
    : formatDayMonth(ms, bn);
}
