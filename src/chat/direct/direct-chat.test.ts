/*
 * Checks how stored conversations become names, unread counts and time labels.
 */
import { expect, test } from "vitest";
import { countUnreadChats, directChatTimeLabel, otherPartyOf, toDirectChat } from "./direct-chat";

test("a conversation without its details is still shown, as a new one", () => {
  const chat = toDirectChat("mina_tanvir", { buyerId: "mina", sellerId: "tanvir" });
  expect(otherPartyOf(chat, "tanvir")).toEqual({ uid: "mina", name: "Buyer", role: "Buyer" });
  expect(otherPartyOf(chat, "mina")).toEqual({ uid: "tanvir", name: "Seller", role: "Seller" });
  expect(Date.now() - chat.lastAt).toBeLessThan(1_000);
});

test("unread messages are counted over all conversations", () => {
  const chats = [{ mina: 2, tanvir: 5 }, { mina: 1 }, {}].map((unread) =>
    toDirectChat("c", { unread }),
  );
  expect(countUnreadChats(chats, "mina")).toBe(3);
  // Plain objects inherit a `constructor` property, but a user id with that name must still count
  // as 0.
  expect(countUnreadChats(chats, "constructor")).toBe(0);
});

test("a time is a clock's today, and a date before", () => {
  const at = Date.parse("2026-06-03T09:05+06:00");
  // Less than a day has passed in both cases; the second label changes because midnight in Dhaka
  // lies between.
  expect(directChatTimeLabel(at, false, Date.parse("2026-06-03T23:00+06:00"))).toBe("09:05");
  expect(directChatTimeLabel(at, false, Date.parse("2026-06-04T01:00+06:00"))).toBe("3 Jun");
});
