/*
 * Checks the age texts and the filters of the chat list as plain functions, with fixed times and
 * nothing rendered.
 */
import { expect, test } from "vitest";
import { normaliseChat } from "../../../chat/support/support-chat";
import { DAY_MS, HOUR_MS, SECOND_MS } from "../../../lib/time";
import { chatTimeAgo, filterChats } from "./chat-list";

// Covers each unit and the rounding down: one second short of 3 hours is still "2h ago", and 40
// days stay days because no larger unit exists.
test.each([
  [0, "just now"],
  [90 * SECOND_MS, "1m ago"],
  [3 * HOUR_MS - SECOND_MS, "2h ago"],
  [25 * HOUR_MS, "1d ago"],
  [40 * DAY_MS, "40d ago"],
])("a chat that rests for %i ms was last active %s", (passed, text) => {
  const now = Date.UTC(2027, 0, 7);
  expect(chatTimeAgo({ seconds: (now - passed) / SECOND_MS }, now)).toBe(text);
});

test("chats are told by what they are about, and whether somebody waits", () => {
  const chats = [
    normaliseChat("a", { type: "order", unreadForAdmin: 2 }),
    normaliseChat("b", { type: "general" }),
    normaliseChat("c", {}),
  ];
  const ids = (filter: Parameters<typeof filterChats>[1]) =>
    filterChats(chats, filter).map(({ id }) => id);
  // Chat "c" has no type and no count, so it is general and not unread.
  expect([ids("all"), ids("order"), ids("general"), ids("unread")]).toEqual([
    ["a", "b", "c"],
    ["a"],
    ["b", "c"],
    ["a"],
  ]);
  expect(chatTimeAgo(null, 9)).toBe("—");
});
