/*
 * Runs the chat functions as different signed-in people and compares what they report with the
 * documents in `backend.store`. Accounts, staff permissions and one order are set up once, and
 * each test then starts signed out and makes its own chats. Signing in as someone else in the
 * middle of a test changes what the backend allows. The transaction module is wrapped, so that a
 * test can lose an answer through `connection`.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { PEOPLE, SAMPLE_PASSWORD } from "../../../backend/sample/people";
import { connection } from "../../../backend/testing/network-faults";
import { auth } from "../../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../../staff/rules";
import {
  createGeneralChat,
  ensureOrderChat,
  markChatRead,
  sendChatMessage,
  subscribeChat,
  subscribeChatMessages,
  useRecentChats,
} from "./chat-service";
import type { SupportChatMessage } from "./support-chat";

// Vitest moves this call above the imports, so the factory loads its helper itself instead of
// using an imported name.
vi.mock("../../platform/transaction", async (importOriginal) =>
  (await import("../../../backend/testing/network-faults")).dropResponses(importOriginal),
);

const { customer, otherCustomer, staff } = PEOPLE;
const signIn = ({ email }: { email: string }) =>
  signInWithEmailAndPassword(auth, email, SAMPLE_PASSWORD);
const contact = ({ uid, name, email }: { uid: string; name: string; email: string }) => ({
  uid,
  name,
  email,
  phone: "",
});
const stored = (chatId: string) => backend.store.get(`chats/${chatId}`);

beforeAll(async () => {
  for (const { uid, email, name } of [customer, otherCustomer, staff]) {
    await backend.accounts.create({
      uid,
      email,
      name,
      password: SAMPLE_PASSWORD,
      emailVerified: true,
    });
  }
  backend.store.write((batch) => {
    batch.set(`adminUsers/${staff.uid}`, { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
    batch.set("orders/o1", { userId: customer.uid, orderNumber: "ZR-1" });
  });
});
beforeEach(async () => {
  await signOut(auth);
  vi.spyOn(console, "error").mockImplementation(() => {});
});

test("a customer and the team write to each other", async () => {
  await signIn(customer);
  const chatId = await createGeneralChat(contact(customer));
  // The text is 329 characters long after trimming, 30 times 11 less the last space, so the
  // summary has to be cut to 140.
  await sendChatMessage(chatId, "customer", customer.name, `  ${"কেমন আছেন? ".repeat(30)}`);
  // Nothing is left of this text after trimming, so it returns before the transaction and the
  // unread count stays at 1.
  await sendChatMessage(chatId, "customer", customer.name, " \n ");
  expect(stored(chatId)).toMatchObject({ unreadForAdmin: 1, unreadForCustomer: 0 });
  expect(stored(chatId)?.lastMessage).toHaveLength(140);

  await signIn(staff);
  const { result: chats, unmount: stopChats } = renderHook(useRecentChats);
  await waitFor(() =>
    expect(chats.current.rows).toMatchObject([{ id: chatId, unreadForAdmin: 1 }]),
  );
  // Sets the team's count to 0. The reply that follows raises only the customer's count, so the
  // list still shows 0.
  await markChatRead(chatId, "admin");
  await sendChatMessage(chatId, "admin", "Zemora", "Very well!");
  await waitFor(() =>
    expect(chats.current.rows).toMatchObject([{ lastMessage: "Very well!", unreadForAdmin: 0 }]),
  );
  stopChats();

  await signIn(customer);
  const messages: SupportChatMessage[][] = [];
  const stopMessages = subscribeChatMessages(chatId, (list) => messages.push(list));
  await waitFor(() =>
    expect(messages.at(-1)).toMatchObject([
      { sender: "customer", read: false },
      { sender: "admin", senderName: "Zemora", text: "Very well!" },
    ]),
  );
  stopMessages();
});

test("a message whose answer was lost is there once, and one that was refused isn't sent", async () => {
  await signIn(customer);
  const chatId = await createGeneralChat(contact(customer));
  // The fixed id makes each call an attempt at the same message; without it, every call would get
  // a random one.
  const send = () => sendChatMessage(chatId, "customer", customer.name, "Hello?", "hello-1");
  connection.dropsResponses = true;
  // The message is stored although the call fails, and `sendChatMessage` remembers its path as
  // unanswered.
  await expect(send()).rejects.toThrow("The connection broke.");
  connection.dropsResponses = false;
  // This attempt is denied because the message exists, but its path is remembered, so it counts as
  // sent. The denied transaction changes nothing, which keeps the unread count at 1.
  await send();
  expect(stored(chatId)).toMatchObject({ unreadForAdmin: 1 });

  await signIn(otherCustomer);
  const sendAsStranger = () => sendChatMessage(chatId, "customer", "Eve", "Hi", "hi-1");
  // The second attempt matters: a refusal must not be remembered as a lost answer, or the repeat
  // would seem to succeed.
  for (const attempt of [sendAsStranger, sendAsStranger])
    await expect(attempt()).rejects.toMatchObject({ code: "permission-denied" });
});

test("a chat is given up only when the server says that it isn't there for this person", async () => {
  await signIn(customer);
  const chatId = await createGeneralChat(contact(customer));
  const news = vi.fn();
  const stop = subscribeChat(chatId, news);
  await waitFor(() =>
    expect(news).toHaveBeenLastCalledWith(expect.objectContaining({ id: chatId })),
  );
  backend.store.write((batch) => batch.delete(`chats/${chatId}`));
  await waitFor(() => expect(news).toHaveBeenLastCalledWith(null));
  stop();

  const other = await createGeneralChat(contact(customer));
  await signIn(otherCustomer);
  const refused = vi.fn();
  subscribeChat(other, refused);
  // Here null comes from the refused subscription, whereas above it came from a snapshot without a
  // document.
  await waitFor(() => expect(refused).toHaveBeenCalledExactlyOnceWith(null));
  await expect(sendChatMessage(other, "customer", "Eve", "Hi")).rejects.toMatchObject({
    code: "permission-denied",
  });
});

test("an order keeps its chat in every browser, and gets a new one when that is gone", async () => {
  await signIn(customer);
  const open = () => ensureOrderChat("ZR-1", "o1", contact(customer));
  // The second call starts while the first is still running and gets its promise from `opening`,
  // so only one chat is created.
  const [first, again] = await Promise.all([open(), open()]);
  expect(again).toBe(first);
  expect(await ensureOrderChat("ZR-1", "o1", contact(customer))).toBe(first);
  expect(stored(first)).toMatchObject({ type: "order", orderId: "o1", orderNumber: "ZR-1" });
  // Without the stored id, the chat is found by the customer's uid and the order's id, as in
  // another browser.
  localStorage.clear();
  expect(await ensureOrderChat("ZR-1", "o1", contact(customer))).toBe(first);
  backend.store.write((batch) => batch.delete(`chats/${first}`));
  // The stored id now leads to no chat and the search finds none, so a new chat is created and its
  // id replaces the old one.
  const second = await ensureOrderChat("ZR-1", "o1", contact(customer));
  expect(second).not.toBe(first);
  expect(localStorage.getItem("zemora_chat_order_ZR-1")).toBe(second);
});
