/*
 * Sends chat messages through the shop's public calls and then looks at the stored chat, messages
 * and notices. The tests cover who may write to whom, which conversation a message lands in, what
 * is hidden in it, and how often one sender may write. Every test has a shop of its own, in which
 * tanvir sells the kettle.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;

// Mina's name contains a phone number on purpose, and the product `new` is not yet published. The
// kettle isn't listed here because `openShop` brings it along.
beforeEach(() => {
  shop = openShop({
    "v4Users/mina": { email: "mina@example.com", fullName: "Mina 01711000001" },
    "v4Users/rafi": { email: "rafi@example.com", fullName: "Rafi" },
    "v4SellerStores/tanvir": { displayName: "Kettles & Co", status: "published" },
    "v4SellerProducts/new": { sellerId: "tanvir", title: "Secret", status: "pending_review" },
  });
});
afterEach(() => shop.close());

type Message = Parameters<typeof shop.call<"sendV4ChatMessage">>[2];

/**
 * The message is spread last, so a test's own text replaces "Hello".
 */
const say = (uid: string | null, message: Omit<Message, "text"> & { text?: string }) =>
  shop.call(uid, "sendV4ChatMessage", { text: "Hello", ...message });
const chat = () => shop.store.get("v4Chats/mina_tanvir");
const messages = () =>
  shop.store.find({ collection: "v4Chats/mina_tanvir/messages" }).map(({ data }) => data);
const notices = (uid: string) =>
  shop.store
    .find({ collection: "v4Notifications" })
    .map(({ data }) => data)
    .filter(({ userId, type }) => userId === uid && type === "chat_message");

test("a buyer asks about a product, the seller answers, and phone numbers stay hidden", async () => {
  // The number is in Bengali digits with a space inside. It must be masked as a whole, while the
  // spaces around it stay.
  const ask = { toUid: "tanvir", productId: "kettle", text: " Call ০১৭১১ ০০০০০১ " };
  expect(await say("mina", ask)).toEqual({ chatId: "mina_tanvir" });
  expect(chat()).toMatchObject({
    participants: ["mina", "tanvir"],
    buyerId: "mina",
    sellerId: "tanvir",
    buyerName: "Mina •••",
    sellerName: "Kettles & Co",
    lastMessage: " Call ••• ",
    lastSenderId: "mina",
    unread: { tanvir: 1 },
    lastRef: { kind: "product", id: "kettle", title: "Kettle" },
  });
  expect(messages()).toMatchObject([{ senderId: "mina", text: " Call ••• ", masked: true }]);

  // No product is named this time. That is enough once the two have a conversation, and it clears
  // `lastRef`.
  await say("mina", { toUid: "tanvir" });
  expect(chat()).toMatchObject({ lastRef: null, unread: { tanvir: 2 } });
  // Two messages have led to a single notice, which shows the later text, while the unread count
  // is 2.
  expect(notices("tanvir")).toMatchObject([
    {
      title: "New message from Mina •••",
      body: "Hello",
      read: false,
      link: "/account/messages?chat=mina_tanvir",
    },
  ]);

  // Rafi isn't part of this chat. His call doesn't fail, but it must leave the seller's count as
  // it is.
  await shop.call("rafi", "markV4ChatRead", { chatId: "mina_tanvir" });
  expect(chat()?.unread).toEqual({ tanvir: 2 });
  await shop.call("tanvir", "markV4ChatRead", { chatId: "mina_tanvir" });
  await say("tanvir", { toUid: "mina", chatId: "mina_tanvir" });
  expect(chat()?.unread).toEqual({ tanvir: 0, mina: 1 });
  expect(notices("tanvir")).toMatchObject([{ read: true }]);
});

test("buyer and seller can chat about their order", async () => {
  const [orderId = ""] = await order(shop);
  // The seller writes first here, and the id still has the buyer in front.
  expect(await say("tanvir", { toUid: "mina", orderId })).toEqual({ chatId: "mina_tanvir" });
  expect(chat()).toMatchObject({ lastRef: { kind: "order", id: orderId, title: "Kettle" } });
  await expect(say("rafi", { toUid: "tanvir", orderId })).rejects.toThrow("can't write");
  // Mina is the buyer, but farzana has no part in the order, so it doesn't open a chat between
  // them.
  await expect(say("mina", { toUid: "farzana", orderId })).rejects.toThrow("can't write");
});

test("a repeated message is stored once", async () => {
  // Both calls carry the same `messageId`. The second gets the normal answer, but neither the
  // messages nor the unread count grow.
  const again = { toUid: "tanvir", productId: "kettle", messageId: "message-1" };
  await say("mina", again);
  expect(await say("mina", again)).toEqual({ chatId: "mina_tanvir" });
  expect(messages()).toHaveLength(1);
  expect(chat()?.unread).toEqual({ tanvir: 1 });
});

test("two members who sell to each other answer in the right conversation", async () => {
  // Farzana needs a product of her own, so that each of the two can be the buyer in one
  // conversation.
  shop.store.write((batch) => batch.set("v4SellerProducts/pen", { ...kettleOf("farzana") }));
  await say("tanvir", { toUid: "farzana", productId: "pen" });
  await say("farzana", { toUid: "tanvir", productId: "kettle" });
  // Tanvir is the buyer in this chat and the seller in `farzana_tanvir`, so the id tells which of
  // the two is meant.
  const answer = { toUid: "farzana", chatId: "tanvir_farzana" };
  expect(await say("tanvir", answer)).toEqual({ chatId: "tanvir_farzana" });
  expect(await say("tanvir", { toUid: "farzana" })).toEqual({ chatId: "tanvir_farzana" });
});

test("buyers can't flood sellers with messages, and sellers can still answer", async () => {
  const ask = () => say("rafi", { toUid: "tanvir", productId: "kettle" });
  // The messages go one after another: 30 pass and the next is refused. The seller's answer is
  // from another sender and isn't held back by them.
  for (let count = 0; count < 30; count++) await ask();
  await expect(ask()).rejects.toMatchObject({ code: "resource-exhausted" });
  expect(await say("tanvir", { toUid: "rafi" })).toEqual({ chatId: "rafi_tanvir" });
});

/**
 * Reads the current shop, so it can be called only while a test is running.
 */
const kettleOf = (sellerId: string) => ({
  ...shop.store.get("v4SellerProducts/kettle"),
  sellerId,
});

// Each row has a name, the sender, the message and a part of the expected error. The row with the
// product `new` names its real seller, so the unpublished product is what gets it refused.
test.each([
  ["without signing in", null, { toUid: "tanvir", productId: "kettle" }, "Sign in"],
  ["nothing", "mina", { toUid: "tanvir", productId: "kettle", text: " \n" }, "Write a message"],
  ["too much", "mina", { toUid: "tanvir", productId: "kettle", text: "a".repeat(1_001) }, "long"],
  ["to a stranger", "mina", { toUid: "rafi" }, "can't write"],
  ["to somebody who doesn't sell it", "mina", { toUid: "rafi", productId: "kettle" }, "can't"],
  ["to oneself", "tanvir", { toUid: "tanvir", productId: "kettle" }, "can't write"],
  ["about what isn't on the shop", "mina", { toUid: "tanvir", productId: "new" }, "can't write"],
  ["in the conversation of others", "rafi", { toUid: "tanvir", chatId: "mina_tanvir" }, "can't"],
])("a message is refused %s", async (_what, uid, message, reason) => {
  // This message is allowed. It creates the chat that rafi tries to enter, and it leaves one
  // stored message, so a count of 1 at the end proves that the refused one was not kept.
  await say("mina", { toUid: "tanvir", productId: "kettle" });
  await expect(say(uid, message)).rejects.toThrow(reason);
  expect(messages()).toHaveLength(1);
});
