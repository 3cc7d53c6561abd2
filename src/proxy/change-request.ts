/*
 * Holds the writes of a proxy request's life: customers send, accept, decline or ask; staff quote,
 * mark unavailable, reopen, delete or mark as seen. A request starts as "pending_review", becomes
 * "quoted" and, once accepted, is linked to an order. Sending, accepting and quoting run in
 * transactions, because they depend on what is stored at that moment; the simpler status changes
 * share one update helper. Apart from marking as seen, which rejects on failure, the actions
 * report failure as a Result with a text to show.
 */
import { collection, doc, serverTimestamp } from "firebase/firestore";
import { createV4Notification, newV4Notification } from "../account/notifications";
import { accountPaths } from "../base/paths";
import { trackEvent } from "../base/track-event";
import { attempt, DONE, Refused, type Result, refuse } from "../lib/result";
import { inBengali, inEnglish, joinSentences, type Sentence, untranslated } from "../lib/sentence";
import { cutText } from "../lib/words";
import { buildV4Order } from "../order/build-order";
import { acceptedQuoteInput } from "../order/proxy-order";
import { db } from "../platform/handles";
import { runTransaction } from "../platform/transaction";
import { writeMany } from "../platform/write-many";
import { deleteNow, updateNow } from "../platform/write-now";
import { PROXY_REQUESTS } from "./live-requests";
import { quoteNews } from "./quote-news";
import {
  needsVariantChoice,
  type ProxyRequest,
  type ProxyRequestEstimate,
  toProxyRequest,
} from "./request";

const requestRef = (id: string) => doc(db, PROXY_REQUESTS, id);

const tagOf = (operation: string) => `[v4 proxy requests] ${operation} failed:`;

export type RequestContact = { fullName: string; phone: string; address: string; email: string };

export type RequestedItem = {
  productTitle: string;
  marketplace: string;
  jpyPrice: number;
  quantity: number;
  productUrl?: string;
  variant?: string;
  condition?: string;
  notes?: string;
  imageUrl?: string;
  pricingCategory?: string;
  estimate?: ProxyRequestEstimate;
};

/** The maximum lengths of texts that are only stored when they aren't empty. */
const OPTIONAL_TEXTS = {
  productUrl: 500,
  variant: 500,
  condition: 500,
  notes: 1_000,
  imageUrl: 500,
  pricingCategory: 500,
} as const;

/**
 * Trims each optional text, cuts it to its maximum and drops the empty ones, so a field is either
 * absent or has content. A note of 1,200 letters is stored as 1,000.
 */
function optionalTexts(item: RequestedItem): Partial<RequestedItem> {
  const texts = Object.entries(OPTIONAL_TEXTS).map(([name, longest]) => [
    name,
    cutText(item[name as keyof typeof OPTIONAL_TEXTS]?.trim() ?? "", longest),
  ]);
  return Object.fromEntries(texts.filter(([, text]) => text));
}

/**
 * Creates ids before the requests are sent. They sort in the items' sequence, because lists use
 * the id to sort requests sent at the same moment.
 */
export const newProxyRequestIds = (count: number): string[] =>
  Array.from({ length: count }, () => doc(collection(db, PROXY_REQUESTS)).id).sort();

/**
 * Sends one request per item, all at once. Sending the same `ids` again, after a lost answer,
 * doesn't create duplicates.
 */
export async function submitV4ProxyRequestBatch(
  user: { uid: string },
  contact: RequestContact,
  items: readonly RequestedItem[],
  ids: readonly string[] = newProxyRequestIds(items.length),
): Promise<Result<{ ids: readonly string[] }>> {
  // The first request's id doubles as the id of the batch. Without items the default `ids` is
  // empty, which is how an empty batch is noticed.
  const [batchId] = ids;
  if (!batchId) return refuse({ en: "Add at least one item.", bn: "অন্তত একটি পণ্য যোগ করুন।" });
  const { fullName, phone, address, email } = contact;
  // Spreading false or an empty text adds no field, so address, email and batch details are left
  // out when they don't apply. The batch fields need at least two items.
  const shared = {
    buyerId: user.uid,
    buyerName: fullName,
    buyerPhone: phone,
    ...(address && { buyerAddress: address }),
    ...(email && { buyerEmail: email.slice(0, 200) }),
    ...(items.length > 1 && { batchId, batchSize: items.length }),
    status: "pending_review",
  };
  const sent = await attempt(
    () =>
      runTransaction(db, async (transaction) => {
        // Looking at the first request is enough: the transaction stores all of the batch or none
        // of it. Writing again would reset requests that staff may have priced since.
        if ((await transaction.get(requestRef(batchId))).exists()) return;
        for (const [at, item] of items.entries()) {
          // Ids and items are matched by position, so a caller that passes `ids` must give one per
          // item, in the same sequence.
          const id = ids[at] ?? "";
          transaction.set(requestRef(id), {
            id,
            ...shared,
            productTitle: cutText(item.productTitle, 300),
            marketplace: item.marketplace,
            jpyPrice: item.jpyPrice,
            quantity: item.quantity,
            ...optionalTexts(item),
            ...(item.estimate && { estimate: item.estimate }),
            createdAt: serverTimestamp(),
            updatedAt: serverTimestamp(),
          });
        }
      }),
    {
      tag: tagOf("submitV4ProxyRequestBatch"),
      fallback: {
        en: "Could not send your request. Check your connection and try again.",
        bn: "রিকোয়েস্ট পাঠানো যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
      },
    },
  );
  if (!sent.ok) return sent;
  trackEvent({ name: "proxy_request_sent", items: items.length });
  return { ok: true, data: { ids } };
}

const NO_LONGER_QUOTED: Sentence = {
  en: "This quote is no longer available to accept.",
  bn: "এই কোটেশনটি এখন আর নেওয়া যাচ্ছে না।",
};

const NOT_ACCEPTED: Sentence = {
  en: "Could not accept this quote. Refresh and try again.",
  bn: "কোটেশনটি নেওয়া যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
};

export const NO_CHOICE: Sentence = {
  en: "Write the size or colour you want first.",
  bn: "আগে লিখুন কোন সাইজ বা রং চান।",
};

/**
 * Turns a quote into an order at the stored price. It is refused when the customer saw another
 * price; accepting it twice returns the same order. `variant` is the size or colour, if the
 * request doesn't have one.
 */
export async function acceptV4ProxyQuote(
  user: { uid: string },
  { id, status, subtotalBdt }: Pick<ProxyRequest, "id" | "status" | "subtotalBdt">,
  variant = "",
): Promise<Result<{ orderId: string }>> {
  // Answers from what the customer has on screen, without a read. The null check also guarantees a
  // number for the comparison and the event below.
  if (status !== "quoted" || subtotalBdt === null) return refuse(NO_LONGER_QUOTED);

  const accepted = await attempt(
    () =>
      runTransaction(db, async (transaction) => {
        // Read within the transaction, so that Firestore runs the function again if the request
        // changes before the commit. Of two tabs accepting at once, the later one then sees the
        // result of the first.
        const stored = await transaction.get(requestRef(id));
        const data = stored.data();
        if (!data) throw new Refused(NO_LONGER_QUOTED);
        const request = toProxyRequest(stored);
        // Must come before the check for "quoted", which an accepted request would fail. A
        // repeated call thus gets its order id instead of a refusal.
        if (request.status === "accepted" && request.orderId === id) return { orderId: id };
        const isOffered = request.status === "quoted" && request.subtotalBdt !== null;
        if (!isOffered || request.buyerId !== user.uid) throw new Refused(NO_LONGER_QUOTED);
        // Guards against a price that changed after the page was loaded: with 17,251 on screen and
        // 19,000 stored, nothing is ordered and the customer is asked to refresh.
        if (request.subtotalBdt !== subtotalBdt) throw new Refused(NOT_ACCEPTED);
        // A choice written now wins over the stored one; a blank one falls back to it. The result
        // is tested in place of the stored variant, so a choice made at this moment is enough.
        const chosen = cutText(variant.trim(), OPTIONAL_TEXTS.variant) || request.variant;
        if (needsVariantChoice({ ...request, variant: chosen })) throw new Refused(NO_CHOICE);

        // Staff may have sent a new quote after the order was made, which doesn't change the
        // order.
        const orderId = request.orderId || id;
        // A new order is created under the request's own id, so one request can't lead to two
        // orders. It is built from the stored data and not from what the caller passed.
        if (!request.orderId) {
          const { ref, order } = buildV4Order(acceptedQuoteInput(id, data), id);
          transaction.set(ref, order);
        }
        // The variant is written only if it differs from the stored one.
        const changes = {
          status: "accepted",
          orderId,
          ...(chosen !== request.variant && { variant: chosen }),
          updatedAt: serverTimestamp(),
        };
        // Belongs to the same transaction as the new order, so there is never an order whose
        // request still waits for an answer, or the reverse.
        transaction.update(stored.ref, changes);
        return { orderId };
      }),
    { tag: tagOf("acceptV4ProxyQuote"), fallback: NOT_ACCEPTED },
  );
  // The amount on screen can be reported because an order at another price was refused above.
  if (accepted.ok) trackEvent({ name: "order_placed", kind: "proxy", valueBdt: subtotalBdt });
  return accepted;
}

/**
 * Adds the time of the change to a plain update. `operation` only names the call in the failure
 * tag.
 */
const changeRequest = (
  id: string,
  changes: Record<string, unknown>,
  operation: string,
  fallback: Sentence,
): Promise<Result> =>
  attempt(() => updateNow(requestRef(id), { ...changes, updatedAt: serverTimestamp() }), {
    tag: tagOf(operation),
    fallback,
  });

/**
 * The Bengali reason is emptied along with the new one, so that a translation of an earlier reason
 * can't stay beside it.
 */
export const declineV4ProxyQuote = (id: string, declineReason = ""): Promise<Result> =>
  changeRequest(
    id,
    { status: "declined", declineReason, declineReasonBn: "" },
    "declineV4ProxyQuote",
    {
      en: "Could not decline this quote. Refresh and try again.",
      bn: "কোটেশনটি বাতিল করা যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
    },
  );

/**
 * The request is no longer "quoted" after this, so accepting is refused until staff send a quote
 * again, even at the same price.
 */
export const askV4ProxyQuestion = (id: string, customerQuestion: string): Promise<Result> =>
  changeRequest(id, { status: "clarification_requested", customerQuestion }, "askV4ProxyQuestion", {
    en: "Could not send your question. Refresh and try again.",
    bn: "প্রশ্নটি পাঠানো যায়নি। পেজটি রিফ্রেশ করে আবার চেষ্টা করুন।",
  });

/** The customer to notify, and the item. */
type Asked = Pick<ProxyRequest, "buyerId" | "productTitle">;

/**
 * Amounts are in Taka and cover all pieces of the request. Shipping counts as 0 when left out.
 */
export type StaffQuote = {
  productCostBdt: number;
  feeBdt: number;
  shippingBdt?: number;
  quoteNote?: string;
};

/**
 * Sends the customer a price. `seen` is the request as staff saw it, because two of them may work
 * on it.
 */
export async function quoteV4ProxyRequest(
  id: string,
  { productCostBdt, feeBdt, shippingBdt = 0, quoteNote = "" }: StaffQuote,
  { buyerId, productTitle, subtotalBdt: seenBdt }: Asked & Pick<ProxyRequest, "subtotalBdt">,
): Promise<Result> {
  // The subtotal is calculated here and not taken from the caller: 1,000 + 100 without shipping
  // gives 1,100.
  const subtotalBdt = productCostBdt + feeBdt + shippingBdt;
  if (subtotalBdt <= 0) return refuse("Enter what it costs: a quote can't be ৳0.");
  const sums = { productCostBdt, feeBdt, shippingBdt, subtotalBdt };
  const quote = { ...sums, quoteNote, quoteNoteBn: "" };
  const { title, body } = quoteNews(untranslated(`"${productTitle}"`));
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const stored = toProxyRequest(await transaction.get(requestRef(id)));
        // The price serves as the version of the request. If staff saw 17,251 and 1,100 is stored
        // by now, a colleague was faster, and a new price of 1,200 must not replace theirs unseen.
        // The status isn't compared, so a question asked in the meantime doesn't block the quote.
        if (stored.subtotalBdt !== seenBdt) {
          // The same price is already stored: its answer got lost.
          if (stored.status === "quoted" && stored.subtotalBdt === subtotalBdt) return;
          // The thrown Refused carries its own text to the caller in place of the fallback below.
          throw new Refused(
            "Somebody has sent another price meanwhile. Look at it before you go on.",
          );
        }
        // The price and its notification are stored together, so the customer is never told of a
        // quote that wasn't saved.
        const changes = { status: "quoted", ...quote, updatedAt: serverTimestamp() };
        transaction
          .update(requestRef(id), changes)
          .set(
            ...newV4Notification(buyerId, "proxy_quote_ready", title, body, accountPaths.quotes),
          );
      }),
    {
      tag: tagOf("quoteV4ProxyRequest"),
      fallback: "Could not save this quote. Refresh and try again.",
    },
  );
}

/** Tells the customer that the item can't be bought. */
export async function markV4ProxyRequestUnavailable(
  id: string,
  note: Sentence,
  { buyerId, productTitle }: Asked,
): Promise<Result> {
  // Saved before the customer is notified; if it fails, no notification goes out.
  const saved = await changeRequest(
    id,
    {
      status: "unavailable",
      unavailableNote: inEnglish(note),
      unavailableNoteBn: inBengali(note),
    },
    "markV4ProxyRequestUnavailable",
    "Could not update this request. Refresh and try again.",
  );
  if (!saved.ok) return saved;
  // Not awaited: the result says that the request was updated, not that the notification has
  // arrived.
  createV4Notification(
    buyerId,
    "proxy_request_unavailable",
    {
      en: "Your Zem Proxy request can’t be sourced",
      bn: "দুঃখিত, আপনার Zem Proxy রিকোয়েস্টের পণ্যটি পাইনি",
    },
    joinSentences(
      {
        en: `Zemora couldn't source "${productTitle}".`,
        bn: `"${productTitle}": Zemora পণ্যটি জোগাড় করতে পারেনি।`,
      },
      note,
    ),
    accountPaths.quotes,
  );
  return DONE;
}

/**
 * Also sets the time staff saw it, so that a request they reopen themselves doesn't count as new.
 */
export const reopenV4ProxyRequest = (id: string): Promise<Result> =>
  changeRequest(
    id,
    { status: "pending_review", staffSeenAt: serverTimestamp() },
    "reopen",
    "Could not reopen this request. Refresh and try again.",
  );

export const deleteV4ProxyRequest = (id: string): Promise<Result> =>
  attempt(() => deleteNow(requestRef(id)), {
    tag: tagOf("delete"),
    fallback: "Could not delete. Only sold-out or closed requests can be deleted.",
  });

/** Marks requests as seen, which reduces the count of new ones. Rejects when a write fails. */
export const markV4ProxyRequestsSeen = (ids: readonly string[]): Promise<void> =>
  writeMany(ids, (batch, id) => batch.update(requestRef(id), { staffSeenAt: serverTimestamp() }));
