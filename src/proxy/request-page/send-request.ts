/*
 * Turns the draft list into request items and submits them as one batch. The ids of the batch are
 * kept in session storage with the content they were made for, so a repeated attempt carries the
 * same ids. They are removed after success, so that ordering the same items again counts as a new
 * request.
 */
import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { asRecord, asTexts } from "../../lib/records";
import type { Result } from "../../lib/result";
import {
  newProxyRequestIds,
  type RequestContact,
  type RequestedItem,
  submitV4ProxyRequestBatch,
} from "../change-request";
import type { InstantQuoteLine } from "../instant-quote";
import type { RequestDraftItem } from "../request-draft";

const SENDING_KEY = "zavovado.requestSending.v1";

/** The stored fields of an item, including the price that the customer saw. */
function toRequestedItem(
  item: RequestDraftItem,
  quote: InstantQuoteLine | null,
  rate: number,
): RequestedItem {
  // A missing price is stored as 0. Without a quote the estimate field is left out entirely,
  // because spreading null adds nothing.
  return {
    productUrl: item.url,
    productTitle: item.title.trim(),
    marketplace: item.marketplace,
    jpyPrice: item.priceJpy ?? 0,
    quantity: item.quantity,
    condition: item.condition,
    notes: item.notes,
    imageUrl: item.imageUrl,
    pricingCategory: item.category,
    ...(quote && {
      estimate: {
        itemBdt: quote.itemBdt,
        deliveryBdt: quote.deliveryBdt,
        deliveryMode: quote.deliveryMode,
        feeBdt: quote.feeBdt,
        totalBdt: quote.totalBdt,
        rate,
      },
    }),
  };
}

/** Returns the same ids for every attempt to send the same list, even after a reload. */
function idsFor(uid: string, items: readonly RequestedItem[]): readonly string[] {
  // The estimate is left out, so a changed rate between two attempts keeps the ids. Changing a
  // quantity from 1 to 2, or the user, gives new ones.
  const content = JSON.stringify([uid, items.map(({ estimate: _, ...item }) => item)]);
  const kept = asRecord(readJson(sessionStore, SENDING_KEY));
  if (kept.content === content) return asTexts(kept.ids);
  const ids = newProxyRequestIds(items.length);
  // Stored before the batch is submitted, so the ids survive a reload during the call.
  writeJson(sessionStore, SENDING_KEY, { content, ids });
  return ids;
}

/** Sends the list to Zemora; returns the id of the first request. */
export async function sendRequest(
  user: { uid: string },
  contact: RequestContact,
  list: readonly { item: RequestDraftItem; quote: InstantQuoteLine | null }[],
  rate: number,
): Promise<Result<string>> {
  const items = list.map(({ item, quote }) => toRequestedItem(item, quote, rate));
  const sent = await submitV4ProxyRequestBatch(user, contact, items, idsFor(user.uid, items));
  if (!sent.ok) return sent;
  sessionStore.remove(SENDING_KEY);
  return { ok: true, data: sent.data.ids[0] ?? "" };
}
