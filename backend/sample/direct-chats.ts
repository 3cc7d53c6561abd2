/*
 * Writes sample conversations between a buyer and a seller from short scripts. Each script becomes
 * a chat document and its messages, where the chat repeats the last message and counts what the
 * other person hasn't read. Messages may refer to a product or an order, whose titles are looked
 * up in the sample products and orders. Those documents, and the stores that supply the seller's
 * name, must therefore be complete before this module builds its own.
 */
import { maskContactDetails } from "../../src/base/contact-details";
import { type ChatRef, directChatId } from "../../src/chat/direct/direct-chat";
import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { sampleOrderId } from "./order-progress";
import { orderDocuments } from "./orders";
import { PEOPLE, type SamplePerson } from "./people";
import { productDocuments } from "./products";
import { storeDocuments } from "./stores";

/**
 * The title comes from an untyped document. If the lookup finds nothing, String yields the text
 * "undefined" instead of throwing, so a mistyped name shows up in the chat.
 */
const about = (kind: ChatRef["kind"], id: string, title: unknown): ChatRef => ({
  kind,
  id,
  title: String(title),
});

/**
 * Takes the name without its "sample-" prefix, which is added for both the id and the lookup.
 */
const product = (name: string): ChatRef =>
  about("product", `sample-${name}`, productDocuments[`v4SellerProducts/sample-${name}`]?.title);

/**
 * Refers to the first order of a checkout, since one checkout can be split into several.
 */
function order(checkout: string): ChatRef {
  const id = sampleOrderId(checkout, 0);
  return about("order", id, orderDocuments[`v4Orders/${id}`]?.itemTitle);
}

type Line = [writer: "buyer" | "seller", text: string, ref?: ChatRef];

/**
 * Messages are four minutes apart. Those after a person's own last message are unread for them.
 */
function conversation(
  buyer: SamplePerson,
  seller: SamplePerson,
  hoursAgo: number,
  lines: Line[],
): [string, Plain][] {
  // The id is made from the two people, so a pair has one conversation; a second script for the
  // same pair would overwrite the first.
  const path = `v4Chats/${directChatId(buyer.uid, seller.uid)}`;
  const startedAt = Date.now() - hoursAgo * HOUR_MS;
  // The text comes from maskContactDetails, not straight from the script, and the chat's
  // lastMessage is read from this result. Both places thus show the same wording. A line without a
  // reference stores null.
  const messages = lines.map(([writer, text, ref = null], at): [string, Plain] => [
    `${path}/messages/line-${at}`,
    {
      senderId: writer === "buyer" ? buyer.uid : seller.uid,
      ...maskContactDetails(text),
      ref,
      createdAt: new Time(startedAt + at * 4 * MINUTE_MS),
    },
  ]);
  const last = messages.at(-1)?.[1] ?? {};
  const [lastWriter] = lines.at(-1) ?? [];
  // Counts the messages after the last one by the other person. In the first conversation the
  // writers are buyer, seller, buyer, seller, seller: the buyer's last index is 2, so 5 - 1 - 2 =
  // 2 are unread. If only one person has written, the index is -1 and all lines count, as in the
  // last conversation, where 2 - 1 + 1 = 2.
  const unread = lines.length - 1 - lines.findLastIndex(([writer]) => writer !== lastWriter);
  return [
    [
      path,
      {
        participants: [buyer.uid, seller.uid],
        buyerId: buyer.uid,
        sellerId: seller.uid,
        buyerName: buyer.name,
        sellerName: String(storeDocuments[`v4SellerStores/${seller.uid}`]?.displayName),
        lastMessage: last.text,
        lastSenderId: last.senderId,
        lastAt: last.createdAt,
        lastRef: last.ref,
        unread: { [lastWriter === "buyer" ? seller.uid : buyer.uid]: unread },
      },
    ],
    ...messages,
  ];
}

const { customer, otherCustomer, seller, beautySeller, homeSeller } = PEOPLE;

/** Messages between buyers and sellers. */
export const directChatDocuments: Record<string, Plain> = Object.fromEntries([
  ...conversation(customer, seller, 3, [
    ["buyer", "Hi! Do the headphones fold flat for travelling?", product("headphones")],
    ["seller", "Yes, they do, and a hard case is in the box."],
    ["buyer", "Great. Do you have them in white, too?"],
    ["seller", "The white ones arrive on Thursday. Shall I keep one for you?"],
    ["seller", "It would be the same price."],
  ]),
  ...conversation(customer, homeSeller, 30, [
    ["buyer", "চায়ের পটটা পেয়েছি, খুব সুন্দর। ঢাকনাটা কি ডিশওয়াশারে দেওয়া যাবে?", order("delivered")],
    ["seller", "ধন্যবাদ! হাতে ধুলে বেশি দিন ভালো থাকবে।"],
    ["buyer", "ঠিক আছে, ধন্যবাদ।"],
  ]),
  ...conversation(customer, beautySeller, 9 * 24, [
    ["buyer", "Is the sunscreen fine for a five-year-old?", product("sunscreen")],
    ["seller", "Yes, from three years on. Call me on 01811 000012 if you want to order more."],
  ]),
  ...conversation(otherCustomer, seller, 1, [
    ["buyer", "When do you hand the headphones to the courier?", order("another customer")],
    ["buyer", "I am in the office until six today."],
  ]),
]);
