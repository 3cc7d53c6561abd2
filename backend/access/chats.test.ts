/*
 * Checks the rules for support chats: who reads them, how they start, how messages are added and
 * how unread counts are cleared. The records come from the same functions that build chats and
 * messages in the app, and the cases then spoil single fields. Sending a message writes two
 * records at once, the message and the summary in its chat, and the rules must compare them with
 * each other.
 */
import { expect, test } from "vitest";
import {
  type ChatSide,
  chatSummary,
  GENERAL_SUBJECT,
  newChat,
  newMessage,
} from "../../src/chat/support/support-chat";
import { NO_PERMISSIONS } from "../../src/staff/rules";
import { Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const mina = person("mina", "mina@example.com");
const rafi = person("rafi", "rafi@example.com");
const staff = person("staff", "staff@example.com");
const packer = person("packer", "packer@example.com");

const now = new Time(Date.now());
const customer = { name: "Mina", phone: "", email: "mina@example.com", uid: "mina" };
const chat = newChat(GENERAL_SUBJECT, customer, now);
/**
 * Has no `uid`, so no signed-in person can be recognised as its customer.
 */
const guestChat = newChat(GENERAL_SUBJECT, { name: "", phone: "", email: "" }, now);
/**
 * The two staff members differ only in the `chats` permission, so the packer shows that being
 * staff isn't enough.
 */
const member = (chats: "none" | "view") => ({
  status: "active",
  permissions: { ...NO_PERMISSIONS, chats },
});

const { mayRead, mayList, mayWrite } = accessTo({
  "adminUsers/staff": member("view"),
  "adminUsers/packer": member("none"),
  "orders/o1": { userId: "mina", orderNumber: "ZR-ORD-1" },
  "chats/c1": chat,
  "chats/c1/messages/m1": newMessage("customer", "Mina", "Hi", now),
  "chats/guest": guestChat,
});

// `own` is the expected answer for the single chat and its messages, and `list` the one for all
// chats. Mina may open her chat but not list the collection.
test("only its customer and staff who answer chats can read a chat", () => {
  for (const [who, own, list] of [
    [mina, true, false],
    [rafi, false, false],
    [null, false, false],
    [staff, true, true],
    [packer, false, false],
  ] as const) {
    expect(mayRead(who, "chats/c1")).toBe(own);
    expect(mayList(who, "chats/c1/messages")).toBe(own);
    expect(mayList(who, "chats")).toBe(list);
  }
  expect(mayRead(mina, "chats/guest")).toBe(false);
  expect(mayList(null, "chats/guest/messages")).toBe(false);
});

test("a new chat is empty, under one's own name, and about one's own order", () => {
  const mayStart = (record: typeof chat) => mayWrite(mina, { "chats/new": record });
  // The order number is the same each time, so only the id decides: `o1` is mina's order, and `o2`
  // isn't stored.
  const about = (orderId: string) => ({ type: "order", orderId, orderNumber: "ZR-ORD-1" }) as const;
  expect(mayStart(chat)).toBe(true);
  expect(mayStart(newChat(about("o1"), customer, now))).toBe(true);
  expect(mayStart(newChat(about("o2"), customer, now))).toBe(false);
  expect(mayStart({ ...chat, customer: { ...customer, uid: "rafi" } })).toBe(false);
  expect(mayStart({ ...chat, customer: { ...customer, email: "rafi@example.com" } })).toBe(false);
  // The stored chat has an empty phone number. A number that isn't known to be the customer's own
  // is refused, just like a foreign id or email.
  expect(mayStart({ ...chat, customer: { ...customer, phone: "01811000002" } })).toBe(false);
  // A new chat has no messages, so it can't claim unread ones.
  expect(mayStart({ ...chat, unreadForCustomer: 3 })).toBe(false);
  expect(mayStart(newChat(GENERAL_SUBJECT, customer, new Time(9e12)))).toBe(false);
  // Texts sort before times, so such a chat would be in the wrong place of the team's list.
  expect(mayStart(newChat(GENERAL_SUBJECT, customer, now.text))).toBe(false);
  expect(mayStart(Object.assign({ withPerson: true }, chat))).toBe(false);
});

/**
 * Builds the message and the updated chat as one write. `counts` and `more` come last, so they can
 * replace the correct summary or message fields.
 */
const says = (side: ChatSide, text: string, counts: object, more: object = {}) => ({
  "chats/c1/messages/m2": { ...newMessage(side, "Somebody", text, now), ...more },
  "chats/c1": { ...chat, ...chatSummary(text, now), ...counts },
});

test("both sides write under their own name, and every message is counted", () => {
  // A message raises the count of the other side: from 0 to 1 for staff when the customer writes,
  // and the reverse when staff do.
  const toStaff = { unreadForAdmin: 1 };
  const toCustomer = { unreadForCustomer: 1 };
  expect(mayWrite(mina, says("customer", "Hello", toStaff))).toBe(true);
  expect(mayWrite(staff, says("admin", "Hello", toCustomer))).toBe(true);

  expect(mayWrite(rafi, says("customer", "Hello", toStaff))).toBe(false);
  expect(mayWrite(packer, says("admin", "Hello", toCustomer))).toBe(false);
  expect(mayWrite(mina, says("admin", "Your refund is paid", toCustomer))).toBe(false);
  // The message is valid, but the count stays at 0, so staff would never notice it.
  expect(mayWrite(mina, says("customer", "Hello", {}))).toBe(false);
  expect(mayWrite(mina, says("customer", "  ", toStaff))).toBe(false);
  expect(mayWrite(mina, says("customer", "x".repeat(4_001), toStaff))).toBe(false);
  // A customer's message can't pose as one that came by way of the agent.
  expect(mayWrite(mina, says("customer", "Hello", toStaff, { via: "agent" }))).toBe(false);
  expect(mayWrite(mina, says("customer", "Hello", toStaff, { senderName: "x".repeat(201) }))).toBe(
    false,
  );
  expect(mayWrite(mina, says("customer", "Hello", toStaff, { createdAt: new Time(9e12) }))).toBe(
    false,
  );
  // The empty `lastMessage` replaces the right one, so the chat no longer sums up the message sent
  // with it.
  expect(mayWrite(mina, says("customer", "Hello", { ...toStaff, lastMessage: {} }))).toBe(false);
});

test("reading clears only one's own unread count", () => {
  // Both counts start at 2, which shows that clearing one leaves the other alone. This test needs
  // its own records, so its `mayWrite` hides the shared one.
  const unread = { ...chat, unreadForAdmin: 2, unreadForCustomer: 2 };
  const { mayWrite } = accessTo({ "adminUsers/staff": member("view"), "chats/c1": unread });
  const readByCustomer = { "chats/c1": { ...unread, unreadForCustomer: 0 } };
  const readByStaff = { "chats/c1": { ...unread, unreadForAdmin: 0 } };
  expect(mayWrite(mina, readByCustomer)).toBe(true);
  expect(mayWrite(staff, readByStaff)).toBe(true);
  // If a customer could clear the staff's count, their own unanswered messages would look read.
  expect(mayWrite(mina, readByStaff)).toBe(false);
  expect(mayWrite(staff, readByCustomer)).toBe(false);
});
