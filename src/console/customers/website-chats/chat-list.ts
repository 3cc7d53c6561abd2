/*
 * Holds the filters of the chat list and the wording of a message's age, as pure functions that
 * get the current time passed in.
 */
import type { SupportChat } from "../../../chat/support/support-chat";
import { DAY_MS, HOUR_MS, MINUTE_MS, toMillis } from "../../../lib/time";

export const CHAT_FILTERS = ["all", "order", "general", "unread"] as const;

type ChatFilter = (typeof CHAT_FILTERS)[number];

export const isUnread = ({ unreadForAdmin }: SupportChat): boolean => unreadForAdmin > 0;

export function filterChats(chats: SupportChat[], filter: ChatFilter): SupportChat[] {
  if (filter === "all") return chats;
  if (filter === "unread") return chats.filter(isUnread);
  // Compares two booleans, so "general" keeps everything that isn't an order, even an unexpected
  // type.
  return chats.filter(({ type }) => (type === "order") === (filter === "order"));
}

/** Full minutes, hours or days; "—" without a time. */
export function chatTimeAgo(time: unknown, now: number): string {
  const then = toMillis(time);
  if (!then) return "—";
  const passed = now - then;
  // A time slightly ahead of `now` gives a negative difference and also lands here.
  if (passed < MINUTE_MS) return "just now";
  if (passed < HOUR_MS) return `${Math.floor(passed / MINUTE_MS)}m ago`;
  if (passed < DAY_MS) return `${Math.floor(passed / HOUR_MS)}h ago`;
  return `${Math.floor(passed / DAY_MS)}d ago`;
}
