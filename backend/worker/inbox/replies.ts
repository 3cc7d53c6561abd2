/*
 * Lets staff answer customers, either in their own words or through a reply that the assistant
 * prepared. A suggestion is only stored on the thread as pending; approving delivers it, with any
 * edits, and discarding drops it. Both of these clear the pending reply and settle a follow-up
 * that was drafted with it. Because several people may work on one thread, sending and approving
 * first check that the writer has seen its latest state.
 */
import { shopPaths } from "../../../src/base/paths";
import { asText, asTexts } from "../../../src/lib/records";
import { effectivePrice } from "../../../src/pricing/sale";
import { isPurchasable, toShopProduct } from "../../../src/shop/shop-product";
import { reject } from "../../errors";
import { isRequestId } from "../../operations/run-once";
import { requireManager, requireViewer } from "../../operations/staff-call";
import type { Plain } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { newId, type Store } from "../../store";
import type { Endpoint } from "../endpoint";
import { composeThreadReply, pendingReply } from "./answer-customer";
import { deliver, type Outgoing } from "./deliver";
import { followupIdOf, settleDraftedFollowup } from "./follow-ups";
import { learnFromEdit } from "./learn";
import { isAnswer, messagesOf, openQuestions } from "./open-questions";
import { addEvent, NOTHING_PENDING, storedThread, threadPath } from "./thread-store";

/** Product cards for a conversation, at today's prices and without sold-out products. */
const productCards = ({ get }: Pick<Store, "get">, ids: readonly string[], now: number): Plain[] =>
  ids
    .map((id) => toShopProduct(id, get(`v4SellerProducts/${id}`) ?? {}))
    .filter(isPurchasable)
    .map((product) => ({
      id: product.id,
      title: product.title,
      image: product.images[0] ?? "",
      url: shopPaths.product(product.id),
      priceBdt: effectivePrice(product, product.priceBdt, now).price,
    }));

/** Refuses a message if somebody else has answered since its writer looked. */
function requireAnswersSeen(store: Store, threadId: string, id: string, answeredAt: unknown): void {
  const answers = messagesOf(store, threadId).filter(isAnswer);
  // Taking the last entry as the latest relies on messagesOf returning the oldest message first.
  const latest = answers.at(-1);
  // After a lost connection, the message may be there already.
  if (!latest || answers.some((answer) => answer.id === id)) return;
  // If the writer last saw an answer from time 900 and the latest is from 1,000, the message is
  // refused; with 1,000 it passes. A request without a numeric time is not checked.
  if (typeof answeredAt !== "number" || latest.at <= answeredAt) return;
  const name = latest.byName || "Somebody";
  reject(
    "failed-precondition",
    `${name} has just answered. Read that first, then send yours if it is still needed.`,
  );
}

/** Sends a message to a customer. */
export const sendEndpoint: Endpoint = (input, { caller, store, outbox, now }) => {
  requireManager(caller, ["messenger", "marketplace"], "write to customers");
  const text = asText(input.text).trim();
  if (!text) reject("invalid-argument", "Write the message first.");
  const named = asText(input.messageId);
  // Keeping the id from the request lets requireAnswersSeen recognise a repeated send. A fresh id
  // would make the sender's own message look like somebody else's answer.
  const id = isRequestId(named) ? named : newId();
  const thread = storedThread(store, asText(input.threadId));
  requireAnswersSeen(store, thread.id, id, input.answeredAt);
  const message = { by: "staff", byName: staffNameOf(caller), text, id } as const;
  deliver(store, outbox, thread, [message], now);
  return { body: { success: true } };
};

/**
 * Stands in for a suggestion when the assistant has nothing helpful, chosen by the thread's
 * language.
 */
const HOLDING = {
  bn: "আপনার মেসেজের জন্য ধন্যবাদ। টিমের সাথে কথা বলে আজই এখানে জানাচ্ছি।",
  banglish: "Apnar message er jonno dhonnobad. Team er sathe kotha bole aj-i ekhane janacchi.",
  en: "Thank you for your message. I am asking our team and write to you here today.",
};

/** Lets the assistant suggest a reply for the team. */
export const suggestEndpoint: Endpoint = async (input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "ask for a reply");
  const thread = storedThread(store, asText(input.threadId));
  const open = openQuestions(store, thread.id);
  // Only customer messages count here, so the assistant doesn't answer one of the team's own.
  const last = messagesOf(store, thread.id).findLast(({ dir }) => dir === "in");
  if (!last) reject("failed-precondition", "The customer has not written anything yet.");
  // Without an open question, it answers the last message again.
  const asked = open.asked.length > 0 ? open.asked : [last];
  const reply = await composeThreadReply(store, thread, { ...open, asked }, now);
  const isHelpful = reply.helpful.length > 0;
  // There is at least one part either way, so the team gets a text to edit; the reason below tells
  // them which kind it is.
  const parts = isHelpful ? reply.helpful : [HOLDING[thread.lang]];
  const pending = pendingReply(
    { ...reply, parts },
    {
      reason: isHelpful ? "you asked for it" : "the AI has no answer to this yet",
      intent: "suggestion",
      now,
    },
  );
  // Nothing is sent here. The reply waits on the thread until approveEndpoint or discardEndpoint
  // deals with it.
  store.write((batch) => batch.update(threadPath(thread.id), pending));
  return { body: { success: true } };
};

/** Sends the prepared reply, with the team member's edits. */
export const approveEndpoint: Endpoint = (input, { caller, store, outbox, now }) => {
  requireManager(caller, "messenger", "write to customers");
  const thread = storedThread(store, asText(input.threadId));
  const { pending } = thread;
  if (!pending) reject("failed-precondition", "Somebody has dealt with this reply already.");
  // The creation time identifies the draft that the team member read. If they opened one from time
  // 100 and the thread now holds one from 200, approval is refused. Requests that leave it out
  // skip this check.
  if (input.createdAt !== undefined && input.createdAt !== pending.createdAt) {
    reject("failed-precondition", "The AI has written a new reply meanwhile. Read that one first.");
  }
  // Blank parts are dropped, while the others keep their text exactly as edited.
  const parts = asTexts(input.parts).filter((part) => part.trim());
  if (parts.length === 0) reject("invalid-argument", "Write the message first.");
  const messages: Outgoing[] = parts.map((text) => ({ by: "ai", byName: "", text }));
  // The product ids come from the stored reply, not from the request, and prices are worked out
  // again at sending. The list may end up empty if everything has sold out, and then no card
  // message is added.
  const cards = input.withCards === true ? productCards(store, pending.cards, now) : [];
  if (cards.length > 0) messages.push({ by: "ai", byName: "", text: "[Product cards]", cards });
  deliver(store, outbox, thread, messages, now, (batch) => {
    // The follow-up is looked up from the thread before the next update clears the pending reply.
    settleDraftedFollowup(batch, followupIdOf(batch.get(threadPath(thread.id))), "sent");
    batch.update(threadPath(thread.id), NOTHING_PENDING);
    addEvent(batch, thread.id, "approved", { by: staffNameOf(caller), now });
  });
  // Learns only from real edits: a reply approved word for word has nothing new to teach.
  if (parts.join("\n") !== pending.parts.join("\n")) learnFromEdit(store, thread.id, parts, now);
  return { body: { success: true } };
};

export const discardEndpoint: Endpoint = (input, { caller, store, now }) => {
  requireManager(caller, "messenger", "decide about replies");
  const { id, pending } = storedThread(store, asText(input.threadId));
  // Discarding twice succeeds quietly, since the wanted state is already reached; approving twice
  // is refused instead.
  if (!pending) return { body: { success: true } };
  // Remembers the newest message at the time of the decision, or an empty text if there is none,
  // so the thread records up to where it was settled.
  const settledMessage = messagesOf(store, id).at(-1)?.id ?? "";
  store.write((batch) => {
    // Marked as cancelled here, where approval marks it as sent.
    settleDraftedFollowup(batch, followupIdOf(batch.get(threadPath(id))), "cancelled");
    batch.update(threadPath(id), { ...NOTHING_PENDING, settledMessage });
    addEvent(batch, id, "discarded", { by: staffNameOf(caller), now });
  });
  return { body: { success: true } };
};
